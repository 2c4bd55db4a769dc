using Multilingual;
using static Multilingual.TextIdMewkinShopUI;

namespace Authoring.Texts;

sealed class MewkinShopUITexts : IContent
{
    internal static readonly Dictionary<TextIdMewkinShopUI, string> All = new()
    {
        [Title] = "なかまを むかえる",

        // Spare: nothing says these.
        [Error_Coin_Body] = "コインが あと {0:#,0}まい たりません。",
        [Error_Coin_Title] = "コインが たりません",
        [Error_Ruby_Body] = "スタールビーが あと {0:#,0}こ たりません。",
        [Error_Ruby_Title] = "スタールビーが たりません",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.MewkinShopUI, All);
}
