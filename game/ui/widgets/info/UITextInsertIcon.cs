using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A line with an icon among its words, where the text says so.</summary>
public sealed class UITextInsertIcon : Component
{
    public const string Format_Split = "<item>";

    /// <summary>Holds both texts and the icon between them.</summary>
    public HorizontalLayout layoutGroup = null!;
    public Label textLeft = null!;
    public Label textRight = null!;
    public ImageWithLoading Icon = null!;

    public void Setup(string text, string iconPath)
    {
        var hasIcon = SetupText(text) && iconPath.Length > 0;
        Icon.Owner.SetActive(hasIcon);
        if (hasIcon)
            Icon.LoadIcon(iconPath);
        Apply();
    }

    public void Setup(string text, Sprite? sprite)
    {
        Icon.Owner.SetActive(SetupText(text) && sprite is not null);
        Icon.SetSprite(sprite);
        Apply();
    }

    /// <returns>Whether the text has a place for the icon.</returns>
    public bool SetupText(string text)
    {
        var pieces = text.Split(Format_Split);
        (textLeft.Text, textRight.Text) = (pieces[0], pieces.ElementAtOrDefault(1) ?? "");
        return pieces.Length > 1;
    }

    public void ForceShowImage()
    {
        Icon.Owner.SetActive(true);
        Apply();
    }

    /// <summary>Each text is as wide as its words.</summary>
    public void Apply()
    {
        Fit(textLeft);
        Fit(textRight);
        Layout.RebuildNow(layoutGroup.Owner.RectTransform);
    }

    static void Fit(Label text) => text.Rect.SizeDelta = text.Rect.SizeDelta with { X = text.PreferredWidth };
}
