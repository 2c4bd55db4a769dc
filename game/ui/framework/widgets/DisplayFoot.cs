using Engine.UI;

namespace Mewkin2;

/// <summary>Keeps something at the display's lower edge though its holder stands in the middle, however long the display is.</summary>
public sealed class DisplayFoot : FitsWindow
{
    /// <summary>From the edge up to its middle; less in windows wider than high, where every bit of room counts.</summary>
    public float up = 110f, wideUp = 72f;

    /// <summary>How high it may be there.</summary>
    public float wideHeight = 118f;

    float height;

    protected override void OnCreate()
    {
        height = Owner.RectTransform.SizeDelta.Y;
        base.OnCreate();
    }

    protected override void Fit()
    {
        if (Canvas.Above(Transform)?.Root is not { } canvas)
            return;
        var rect = Owner.RectTransform;
        rect.SizeDelta = rect.SizeDelta with { Y = Display.IsWide ? Math.Min(height, wideHeight) : height };
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = (Display.IsWide ? wideUp : up) - canvas.Room.Y / 2f };
    }
}
