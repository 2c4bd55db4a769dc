namespace Mewkin2;

/// <summary>Lets something within the safe area reach the edges of the display again.</summary>
public sealed class UIStretchFullScreen : Component
{
    public bool isEnableWidth = true, isEnableHeight = true, isIgnoreLeft, isIgnoreRight;

    protected override void OnStart()
    {
        Apply();
        Display.Resized += Apply;
    }

    protected override void OnDestroy() => Display.Resized -= Apply;

    public void Apply()
    {
        if (Owner.FindInParents<CanvasAdjuster>(inactive: true)?.m_Canvas?.Area is not { } area)
            return;
        var own = Owner.RectTransform;
        var (min, max) = (-area.Min / area.Size, (Vector2.One - area.Min) / area.Size);
        own.AnchorMin = new Vector2(isEnableWidth && !isIgnoreLeft ? min.X : own.AnchorMin.X, isEnableHeight ? min.Y : own.AnchorMin.Y);
        own.AnchorMax = new Vector2(isEnableWidth && !isIgnoreRight ? max.X : own.AnchorMax.X, isEnableHeight ? max.Y : own.AnchorMax.Y);
    }
}
