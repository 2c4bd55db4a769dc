using Engine.UI;

namespace Mewkin2;

/// <summary>Keeps something at the display's lower edge though its holder stands in the middle, however long the display is.</summary>
public sealed class DisplayFoot : Component
{
    /// <summary>From the edge up to its middle; less in windows wider than high, where every bit of room counts.</summary>
    public float up = 110f, wideUp = 72f;

    protected override void OnCreate()
    {
        Place();
        Display.Resized += Place;
    }

    protected override void OnDestroy() => Display.Resized -= Place;

    void Place()
    {
        if (Canvas.Above(Transform)?.Root is not { } canvas)
            return;
        var isWide = Display.Size.X > Display.Size.Y;
        var height = canvas.Owner.RectTransform.Rect.Size.Y;
        var rect = Owner.RectTransform;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = (isWide ? wideUp : up) - height / 2f };
    }
}
