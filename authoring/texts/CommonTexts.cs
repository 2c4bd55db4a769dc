using Multilingual;
using static Multilingual.TextIdCommon;

namespace Authoring.Texts;

sealed class CommonTexts : IContent
{
    internal static readonly Dictionary<TextIdCommon, string> All = new()
    {
        [RequestCoinTitle] = "コインが たりません",
        [RequestCoinNotEnough] = "コインが あと {0:#,0}まい たりません。",
        [PleaseRaiseUserLevel] = "レベル{0}に なると つかえます。",
        [CoinName] = "コイン",
        [GoldName] = "スタールビー",
        [FreeGoldName] = "むりょうスタールビー",
        [DateFormatMonthDay] = "{0}月{1}日",
        [ToMewkinShopIUButton] = "なかまを さがす",
        [ToAssignUIButton] = "おねがいする",
        [CommonDialogTitle] = "あのね",
        [LotteryTicketName] = "くじびきけん",
        [RecipeName] = "{0}の レシピ",
        [FacilityName] = "{0}",
        [CoinCount] = "{0}コイン",
        [ExpName] = "けいけんち",
        [Return] = "もどる",
        [OK] = "OK",
        [OpenAreaTokenName] = "船の きっぷ",
        [LocalNotification_Body_AllEnd] = "みんなの おしごとが おわったニャ！ ようすを 見にきてニャ。",
        [Next] = "つぎへ",
        [ComingSoon] = "この島では お金は つかいません。\nスタールビーは、あそぶと あつまります。",
        [Using] = "つかっています",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Common, All);
}
