using Multilingual;
using static Multilingual.TextIdRubyShop;

namespace Authoring.Texts;

sealed class RubyShopTexts : IContent
{
    internal static readonly Dictionary<TextIdRubyShop, string> All = new()
    {
        [Title_Top] = "ルビーの あつめかた",
        [Stopper_Confirm_Message] = "「つかいすぎストッパー」が ついています。\nこのまま 買いますか？",
        [AgeVerification_Confirm_Birthday] = "{0}年{1}月生まれで いいですか？\nあとから かえられません。",
        [AgeVerification_AboveThreshold_Limit] = "この島では お金は つかいません。\nあんしんして あそんでください。",
        [AgeVerification_AboveThreshold_NoLimit] = "この島では お金は つかいません。\nあんしんして あそんでください。",
        [AgeVerification_PurchaseAge_Below] = "{0}さいまで",
        [AgeVerification_PurchaseAge_Above] = "{0}さいから",
        [AgeVerification_PurchaseLimitation_Below] = "お金は いりません",
        [AgeVerification_PurchaseLimitation_Above] = "お金は いりません",
        [Overcharge_Confirm_Message] = "今月 つかえる お金を こえています。\nおとなの人と いっしょに\nおといあわせの ページを 見ますか？",
        [AgeInputConfirm_Below] = "この島では お金は つかいません。\nこのまま つづけますか？",

        // Spare: nothing says these.
        [Dialog_Complete] = "スタールビーを {0}こ 買いました！\nおまけに {1}こ もらいました。",
        [Text_Free] = "おまけ {0}こ",
        [Ruby_Count] = "{0}こ",
        [AgeBelow_NonPurchasable] = "おとなの人と いっしょに 見てください。",
        [StarRuby_Count] = "スタールビー {0}こ",
        [Dialog_Complete_Simple] = "スタールビーを {0}こ 買いました！",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.RubyShop, All);
}
