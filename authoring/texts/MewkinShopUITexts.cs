using Multilingual;
using static Multilingual.TextIdMewkinShopUI;

namespace Authoring.Texts;

sealed class MewkinShopUITexts : IContent
{
    internal static readonly Dictionary<TextIdMewkinShopUI, string> All = new()
    {
        [Title] = "なかまを むかえる",
        [Clerk_Nobody] = "もう みんな なかまニャ。",
        [Clerk_Welcome] = "この しまに すみたい こたちニャ！",
        [Clerk_ComeLater] = "しまが にぎやかに\nなったニャ。",
        [Clerk_Praise] = "みんな いいこニャよ。",
        [Clerk_LevelAnywhere] = "どこかの しまが レベル{0}に なったら くるニャ！",
        [Clerk_LevelHere] = "この しまが レベル{0}に なったら くるニャ！",

        // Spare: nothing says these.
        [Error_Coin_Body] = "コインが あと {0:#,0}まい たりません。",
        [Error_Coin_Title] = "コインが たりません",
        [Error_Ruby_Body] = "スタールビーが あと {0:#,0}こ たりません。",
        [Error_Ruby_Title] = "スタールビーが たりません",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.MewkinShopUI, All);
}
