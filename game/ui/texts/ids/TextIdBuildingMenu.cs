namespace Multilingual;

public enum TextIdBuildingMenu
{
    CanNotBuildDialogTitle = 0,
    CanNotBuildDialogMessage,
}
