using Engine.UI;

namespace Mewkin2;

/// <summary>Keeps something at the display's lower edge though its holder stands in the middle, however long the display is.</summary>
public sealed class DisplayFoot : FitsWindow
{
    /// <summary>From the edge up to its middle; less in windows wider than high, where every bit of room counts.</summary>
    public float up = 110f, wideUp = 72f;

    protected override void Fit()
    {
        if (Canvas.Above(Transform)?.Root is not { } canvas)
            return;
        var rect = Owner.RectTransform;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = (IsWide ? wideUp : up) - canvas.Room.Y / 2f };
    }
}
