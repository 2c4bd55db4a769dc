/*
 * Sets anchors beyond the parent's edges so that the rect covers the display and not just the safe
 * area. Init stores the layout's anchors once and applies; after OnStart, every resize applies
 * again. Sides that are not stretched keep the stored anchors.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Lets something within the safe area reach the edges of the display again.</summary>
public sealed class UIStretchFullScreen : Component
{
    public bool isEnableWidth = true, isEnableHeight = true, isIgnoreLeft, isIgnoreRight;

    Vector2 defaultAnchorMin, defaultAnchorMax;
    bool isInitialized;

    protected override void OnStart()
    {
        Init();
        Display.Resized += Apply;
    }

    protected override void OnDestroy() => Display.Resized -= Apply;

    public void Init()
    {
        // Measured only once, since Apply overwrites these anchors.
        if (!isInitialized)
            (defaultAnchorMin, defaultAnchorMax, isInitialized) = (Owner.RectTransform.AnchorMin, Owner.RectTransform.AnchorMax, true);
        Apply();
    }

    public void Reload() => Init();

    public void Apply()
    {
        var own = Owner.RectTransform;
        if (Owner.FindInParents<CanvasAdjuster>(inactive: true)?.m_Canvas?.Area is not { } area)
        {
            Cover(own);
            return;
        }
        // The area is in fractions of the display. From 0.1 with a size of 0.8, the anchors become
        // -0.125 and 1.125.
        var (min, max) = (-area.Min / area.Size, (Vector2.One - area.Min) / area.Size);
        own.AnchorMin = new Vector2(
            isEnableWidth && !isIgnoreLeft ? min.X : defaultAnchorMin.X, isEnableHeight ? min.Y : defaultAnchorMin.Y);
        // isIgnoreRight counts only while isIgnoreLeft is off; with both set, the right side still
        // stretches.
        own.AnchorMax = new Vector2(
            isEnableWidth && (!isIgnoreRight || isIgnoreLeft) ? max.X : defaultAnchorMax.X,
            isEnableHeight ? max.Y : defaultAnchorMax.Y);
    }

    /// <summary>Where nothing keeps to the safe area, the canvas is the whole display.</summary>
    static void Cover(RectTransform own)
    {
        // Takes the canvas's size around a middle anchor, whatever the flags say.
        if (Canvas.Above(own) is { } canvas)
            (own.AnchorMin, own.AnchorMax, own.SizeDelta) = (new Vector2(0.5f), new Vector2(0.5f), canvas.Root.Rect.Rect.Size);
    }
}
