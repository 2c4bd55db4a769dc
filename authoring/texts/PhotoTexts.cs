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
        [FailedSave] = "しゃしんを のこせませんでした。\nコンピューターの 空きを たしかめてください。",
        [FailedUnknown] = "うまくいきませんでした。もういちど ためしてください。",
        [ShareGuidance] = "みんなに 見せよう！\nフォルダーに のこして、ことばも コピーしました。\nメッセージに はりつけられます。",

        // Spare: nothing says these.
        [PreConfirmGalary] = "とった しゃしんは、アルバムに 入ります。",
        [ExplainConfirmGalary] = "しゃしんを アルバムに 入れても いいですか？\nつぎの がめんで「きょか」を えらんでください。",
        [OpenOsPermissionSetting] = "アルバムを つかう きょかが ありません。\nコンピューターの せっていを ひらきますか？",
        [ExplainConfirmGalaryNo] = "やめておく",
        [OpenOsPermissionSettingYes] = "ひらく",
        [OpenOsPermissionSettingNo] = "ひらかない",
        [FailedSavePermission] = "きょかが ないので、アルバムに 入れられませんでした。",
        [SystemPrmissionDIalog] = "とった しゃしんを アルバムに 入れるために つかいます。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Photo, All);
}
