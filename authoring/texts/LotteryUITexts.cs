using Multilingual;
using static Multilingual.TextIdLotteryUI;

namespace Authoring.Texts;

sealed class LotteryUITexts : IContent
{
    internal static readonly Dictionary<TextIdLotteryUI, string> All = new()
    {
        [Title_Top] = "ふくびき",
        [Ticket_Confirm_Body1] = "ふくびきチケットを {0}まい つかいます。",
        [Ticket_Confirm_Body2] = "{0}かい ひきますか？",
        [DetailDialog_Title] = "あたるもの",
        [TicketLessAlert] = "ふくびきチケットが たりません。\nおねがいや スタンプで もらえます。",
        [Lottery_Name] = "ふくびき {0}かい",
        [Lottery_Name_Suffix] = "ひきますか？",
        [Lottery_WebViewTitle_OfferRate] = "あたりやすさ",
        [Lottery_WebViewTitle_News] = "ふくびきの おしらせ",
        [Lottery_WebViewTitle_Schedule] = "ふくびきの よてい",
        [Notice_CharaModel_Head] = "あたまに つけるもの",
        [Notice_CharaModel_FaceAccessory] = "かおに つけるもの",
        [Notice_CharaModel_Body] = "からだに きるもの",
        [Notice_CharaModel_HeadWholeBody] = "あたまから からだまで きるもの",
        [Notice_CharaModel_Error] = "ふく",

        // Spare: nothing says these.
        [Lottery_Button_Title_Plus] = "{0}かい ＋ おまけ {1}かい",
        [Lottery_Button_Title_Times] = "{0}かい ひく",
        [Lottery_Button_Title_Value] = "{0}",
        [DetailDialog_Button_Title_ToMewkinShop] = "なかまを さがす",
        [NotEnoughDialog_StarRuby_Body] = "スタールビーが あと {0:#,0}こ たりません。",
        [Trade_DialogBody] = "{0}と こうかんしますか？",
        [Trade_Error_DialogBody] = "こうかんに つかうものが たりません。",
        [Lottery_Button_Result_Plus] = "もう {0}かい ＋ おまけ {1}かい",
        [Lottery_Button_Result_Times] = "もう {0}かい ひく",
        [Lottery_Button_Result_Value] = "{0}",
        [Lottery_Time_Remaining] = "あと {0}",
        [Lottery_Time_Limit] = "{0}まで",
        [Lottery_Count_Sheets] = "{0}まい",
        [Lottery_Count_Pieces] = "{0}こ",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.LotteryUI, All);
}
