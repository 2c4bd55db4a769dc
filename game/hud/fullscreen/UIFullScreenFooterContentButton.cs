/*
 * Fills a footer button with the text and action of its Param, while the asset path chosen by the
 * caller decides the colour.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A button at the bottom of a full-screen frame, in one of three colours.</summary>
public sealed class UIFullScreenFooterContentButton : UIFullScreenFooterContentBase<UIFullScreenFooterContentButton.Param>
{
    const string Folder = "UI/FullScreenFooterContent/FullScreenFooterContentButton";
    public const string AssetPath_Normal = Folder + "Normal";
    public const string AssetPath_Sub = Folder + "Sub";
    public const string AssetPath_Alert = Folder + "Alert";

    public sealed class Param : DefaultParam
    {
        public string Text = "";
        public Action? OnClick;
    }

    public Label text = null!;
    public Button button = null!;

    protected override void OnInitialize(Param param)
    {
        text.Text = param.Text;
        // OnClick is read at each click, so a later change to the same Param counts, and null does
        // nothing.
        button.Click.Add(() => param.OnClick?.Invoke());
    }
}
