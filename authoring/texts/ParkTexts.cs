using Multilingual;
using static Multilingual.TextIdPark;

namespace Authoring.Texts;

sealed class ParkTexts : IContent
{
    internal static readonly Dictionary<TextIdPark, string> All = new()
    {
        [EditParkTitle] = "もようがえ",
        [CanNotDeploymentDecoTitle] = "おけません",
        [CanNotDeploymentDecoBody] = "かざりを おく 場所が ありません。\nほかの かざりを しまって、場所を あけましょう。",
        [CanNotBuildDialogTitle] = "たてられません",
        [CanNotBuildDialogMessage] = "たてものを おく 場所が ありません。\n島を かたづけて、場所を あけましょう。",

        // Spare: nothing says these.
        [OpenDecoAreaBlockTitle] = "ひろばを ひろげる",
        [OpenDecoAreaBlockBody] = "ここに かざりを おけるように しますか？",
        [PleaseOpeningBlock] = "さきに ひろばを ひろげましょう",
        [EditParkDecoTitle] = "かざりを おく",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Park, All);
}
