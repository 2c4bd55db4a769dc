using Multilingual;
using static Multilingual.TextIdPhoto;

namespace Authoring.Texts;

sealed class PhotoTexts : IContent
{
    internal static readonly Dictionary<TextIdPhoto, string> All = new()
    {
        [DialogTitle] = "しゃしん",
        [DialogOkButton] = "OK",
        [ShareMessage] = "みゅーきんたちと くらしています！",
        [ExplainConfirmGalaryYes] = "つぎへ",
        [FailedSave] = "しゃしんを のこせませんでした。\nコンピューターの あきを たしかめてください。",
        [FailedUnknown] = "うまくいきませんでした。もういちど ためしてください。",
        [ShareGuidance] = "みんなに 見せよう！\nフォルダに のこして、ことばも コピーしました。\nメッセージに はりつけられます。",

        // Spare: nothing says these.
        [PreConfirmGalary] = "とった しゃしんは、端末の アルバムに 入ります。",
        [ExplainConfirmGalary] = "しゃしんを アルバムに 入れても いいですか？\nつぎの画面で「許可」を えらんでください。",
        [OpenOsPermissionSetting] = "アルバムを つかう 許可が ありません。\n端末の せっていを ひらきますか？",
        [ExplainConfirmGalaryNo] = "やめておく",
        [OpenOsPermissionSettingYes] = "ひらく",
        [OpenOsPermissionSettingNo] = "ひらかない",
        [FailedSavePermission] = "許可が ないので、アルバムに 入れられませんでした。",
        [SystemPrmissionDIalog] = "とった しゃしんを アルバムに 入れるために つかいます。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Photo, All);
}
