using Multilingual;
using static Multilingual.TextIdBuildingMenu;

namespace Authoring.Texts;

sealed class BuildingMenuTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.BuildingMenu, new Dictionary<TextIdBuildingMenu, string>
    {
        [CanNotBuildDialogTitle] = "たてられません",
        [CanNotBuildDialogMessage] = "たてものを おく 場所が ありません。\n島を かたづけて、場所を あけましょう。",
    });
}
