using Multilingual;
using static Multilingual.TextIdBuildingMenu;

namespace Authoring.Texts;

sealed class BuildingMenuTexts : IContent
{
    internal static readonly Dictionary<TextIdBuildingMenu, string> All = new()
    {
        // Spare: nothing says these.
        [CanNotBuildDialogTitle] = "たてられません",
        [CanNotBuildDialogMessage] = "たてものを おく 場所が ありません。\n島を かたづけて、場所を あけましょう。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.BuildingMenu, All);
}
