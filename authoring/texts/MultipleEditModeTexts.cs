using Multilingual;
using static Multilingual.TextIdMultipleEditMode;

namespace Authoring.Texts;

sealed class MultipleEditModeTexts : IContent
{
    internal static readonly Dictionary<TextIdMultipleEditMode, string> All = new()
    {
        [StorageTitleText] = "しまう",
        [RemodelingTitleText] = "もようがえ",
        [ConfilmTitleText] = "あのね",
        [BackTopConfirmMessage] = "えらんだものが あります。\nこのまま もどりますか？",
        [BackTopConfirmButtonText] = "もどる",
        [ChangeRemodelingModeConfirmMessage] = "えらんだものが あります。\nやりかたを かえますか？",
        [ChangeRemodelingModeConfirmButtonText] = "かえる",
        [NotStorageMessage] = "これは しまえません。",
        [NotStorageMessageForWorking] = "おしごと中なので しまえません。",
        [NotStorageMessageForProducts] = "できたものを うけとってから しまってね。",
        [HideModeTitleText] = "たてものを かくす",
        [FloorModeTitleText] = "ゆかだけ",
        [TitleEndText] = "モード",
        [NotRemodelingMessage] = "これは うごかせません。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.MultipleEditMode, All);
}
