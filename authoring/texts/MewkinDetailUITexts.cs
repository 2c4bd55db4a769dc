using Multilingual;
using static Multilingual.TextIdMewkinDetailUI;

namespace Authoring.Texts;

sealed class MewkinDetailUITexts : IContent
{
    internal static readonly Dictionary<TextIdMewkinDetailUI, string> All = new()
    {
        [MewkinDetailDataParam] = "とくい",
        [MewkinDetailProfile] = "プロフィール",
        [MewkinDetailProfilePersonaliry] = "せいかく",
        [MewkinDetailProfileMeetAt] = "であった日",
        [MewkinDetailProfileFavorite] = "すきなもの",
        [MewkinDetailCloth] = "ふく",
        [MewkinDetailClothHead] = "あたま",
        [MewkinDetailClothFace] = "かお",
        [MewkinDetailClothBody] = "からだ",
        [MewkinDetailItem] = "もちもの",
        [MewkinDetailNameErrorTitle] = "なまえ",
        [MewkinDetailNameErrorBodyLess] = "なまえを 入れてください。",
        [MewkinDetailNameErrorBodyMore] = "なまえは 8もじまでです。",
        [MewkinDetailPresentItem] = "プレゼント",
        [MewkinDetailClothesTitle] = "きがえ",
        [MewkinDetailClothesAlert] = "えらんだ ふくを まだ きせていません。\nこのまま もどりますか？",
        [MewkinDetailClothesReplaceAlert] = "{0}は ほかの みゅーきんが きています。\nきがえさせますか？",
        [MewkinDetailExpeditioningComment] = "たんけんに いってくるニャ！",
        [MewkinDetailSkinTitle] = "もよう",
        [MewkinDetailSkinAlert] = "えらんだ もようを まだ つけていません。\nこのまま もどりますか？",
        [MewkinDetailSkinAlert_ToMeet] = "えらんだ もようを まだ つけていません。\n会いに いきますか？",
        [MewkinDetailClthesAlert_ToSkin] = "えらんだ ふくを まだ きせていません。\nもようを えらびに いきますか？",
        [MewkinDetailClthesAlert_ToSkin_Button] = "もようを えらぶ",
        [MewkinDetailClthesAlert_ToMeet] = "えらんだ ふくを まだ きせていません。\n会いに いきますか？",
        [MewkinDetailClthesAlert_ToMeet_Button] = "会いにいく",
        [MewkinDetailSkinHint] = "なかよくなると えらべます",

        // Spare: nothing says these.
        [MewkinDetailDataSkill] = "とくぎ",
        [MewkinDetailDataLicense] = "できる おしごと",
        [MewkinDetailProfileComment] = "ひとこと",
        [MewkinDetailProfilePreference] = "このみ",
        [MewkinDetailProfileLoathe] = "にがてなもの",
        [MewkinDetailClothCaption] = "きがえさせてあげましょう",
        [MewkinDetailNameChange] = "なまえを かえる",
        [MewkinFarewellDialogBody] = "{0}と おわかれしますか？\nもう 会えなくなります。",
        [MewkinDetailWorkingComment] = "いま おしごとちゅうだニャ！",
        [MewkinDetailTopSignboard] = "{0}の おうち",
        [MewkinDetailPresentSignboard] = "なにを あげる？",
        [MewkinDetailPresentComment] = "わあ、ありがとうニャ！",
        [MewkinDetailPresentNoThanksComment001] = "いまは おなか いっぱいニャ",
        [MewkinDetailPresentNoThanksComment002] = "きもちだけ もらっておくニャ",
        [MewkinDetailPresentNoThanksComment003] = "それは ちょっと にがてニャ",
        [MewkinDetailNameErrorBodyEmpty] = "なまえが からっぽです。",
        [MewkinDetailNameErrorRetryButton] = "入れなおす",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.MewkinDetailUI, All);
}
