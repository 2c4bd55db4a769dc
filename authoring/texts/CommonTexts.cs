using Multilingual;
using static Multilingual.TextIdCommon;

namespace Authoring.Texts;

sealed class CommonTexts : IContent
{
    internal static readonly Dictionary<TextIdCommon, string> All = new()
    {
        [CoinName] = "コイン",
        [GoldName] = "スタールビー",
        [ToAssignUIButton] = "おねがいする",
        [CommonDialogTitle] = "あのね",
        [LotteryTicketName] = "ふくびきチケット",
        [ExpName] = "けいけんち",
        [Return] = "もどる",
        [OK] = "OK",
        [OpenAreaTokenName] = "船の きっぷ",
        [Next] = "つぎへ",
        [ComingSoon] = "この島では お金は つかいません。\nスタールビーは、あそぶと あつまります。",
        [LocalNotification_Body_Letter] = "村長の てがみが とどいたニャ！",

        // Spare: nothing says these.
        [RequestCoinTitle] = "コインが たりません",
        [RequestCoinNotEnough] = "コインが あと {0:#,0}まい たりません。",
        [PleaseRaiseUserLevel] = "レベル{0}に なると つかえます。",
        [FreeGoldName] = "むりょうスタールビー",
        [DateFormatMonthDay] = "{0}月{1}日",
        [ToMewkinShopIUButton] = "なかまを さがす",
        [RecipeName] = "{0}の レシピ",
        [FacilityName] = "{0}",
        [CoinCount] = "{0}コイン",
        [LocalNotification_Body_AllEnd] = "みんなの おしごとが おわったニャ！ ようすを みにきてニャ。",
        [Using] = "つかっています",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Common, All);
}
