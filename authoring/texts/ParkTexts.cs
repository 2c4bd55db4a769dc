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
        [NoRoomHere] = "ここには おけません。\nあいている 場所へ うごかしてね。",
        [NoRoomForWeeds] = "おける 場所が ありません。\n草むしりか「もようがえ」を してね。",
        [NoRoomAnywhere] = "おける 場所が ありません。\n「もようがえ」で 場所を あけてね。",

        // Spare: nothing says these.
        [OpenDecoAreaBlockTitle] = "ひろばを ひろげる",
        [OpenDecoAreaBlockBody] = "ここに かざりを おけるように しますか？",
        [PleaseOpeningBlock] = "さきに ひろばを ひろげましょう",
        [EditParkDecoTitle] = "かざりを おく",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Park, All);
}
