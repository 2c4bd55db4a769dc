using Engine.UI;

namespace Mewkin2;

/// <summary>
/// A button that leads to a screen by its name in <see cref="UIOpen"/>. From the
/// menu it says whether the menu comes back afterwards.
/// </summary>
public sealed class OpenUIButton : Component
{
    public Button button = null!;
    public string action = "";
    public bool isInMenuWindow, needMenuHide, isAutoCloseMenu;

    protected override void OnCreate() => button.Click.Add(OnClick);

    void OnClick()
    {
        if (action == "")
            return;
        var menu = GameUI.I.Top.Menu;
        if (isInMenuWindow && (!isAutoCloseMenu || needMenuHide))
            menu.IsFromMenu = true;
        if (isAutoCloseMenu || needMenuHide)
            menu.Close(isOpenOtherUI: true);
        UIOpen.Open(action);
        if (isInMenuWindow && (isAutoCloseMenu || needMenuHide))
            menu.ReturnFromNotice().Forget();
    }
}
