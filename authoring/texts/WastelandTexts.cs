using Multilingual;
using static Multilingual.TextIdWasteland;

namespace Authoring.Texts;

sealed class WastelandTexts : IContent
{
    internal static readonly Dictionary<TextIdWasteland, string> All = new()
    {
        [Scene_Title] = "かたづけ",
        [Error_Dialog_NoCoin] = "コインが あと {0:#,0}まい たりません。",
        [PreviousDismantlingAlert] = "さきに「{0}」を\nかたづけましょう",
        [MoveAreaRepair_Cost] = "なおすのに いるもの",
        [BuildingRepair_Cost] = "いるもの",

        // Spare: nothing says these.
        [Error_Dialog_NoItem] = "どうぐが たりません。",
        [LimitOpenLevelAlert] = "レベル{0}に なると かたづけられます",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Wasteland, All);
}
