using Multilingual;
using static Multilingual.TextIdRubyItemShop;

namespace Authoring.Texts;

sealed class RubyItemShopTexts : IContent
{
    internal static readonly Dictionary<TextIdRubyItemShop, string> All = new()
    {
        [Title] = "とくべつショップ",
        [Title_ValuePackTab] = "おとくパック",
        [Title_PazzleSkillTab] = "おたすけ",
        [RemainingPurchases_Label] = "あと {0}かい 買えます",
        [ConfirmTitle] = "ありがとうございます",
        [BuySuccessMessage] = "{0}を 買いました！",
        [Title_TokenTab] = "船の きっぷ",
        [Title_SubscriptionTab] = "14日パス",
        [Info_Dialog_Title] = "くわしい せつめい",
        [Subscription_Unavairable_Hint] = "{0}を つかっているあいだは 買えません",
        [RemainingTime_Label] = "あと {0}",
        [RemainingTime_Finish] = "おわりました",

        // Spare: nothing says these.
        [Title_PassTab] = "パス",
        [Title_ElixirTab] = "げんきのもと",
        [PurchaseBtnLabel] = "買う",
        [Elixir_Amount] = "{0}こ",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.RubyItemShop, All);
}
