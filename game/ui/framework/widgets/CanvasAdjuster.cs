using Engine.UI;

/// <summary>The part of the screen that no notch covers.</summary>
public static class SafeAreaUtility
{
    /// <summary>In pixels from the bottom left.</summary>
    public static Rect GetSafeArea() => Display.SafeArea;
}

/// <summary>Keeps a canvas within the safe part of the screen, where the layout finds the size that it expects.</summary>
public sealed class CanvasAdjuster : Component
{
    public Canvas? m_Canvas;
    public Vector2 m_BaseResolution = new(1080, 1920);

    protected override void OnStart()
    {
        m_Canvas ??= Get<Canvas>();
        ApplySafeArea();
        Display.Resized += ApplySafeArea;
    }

    protected override void OnDestroy() => Display.Resized -= ApplySafeArea;

    public void ApplySafeArea()
    {
        if (m_Canvas is null)
            return;
        var safe = SafeAreaUtility.GetSafeArea();
        m_Canvas.Area = Rect.FromMinMax(safe.Min / Display.Size, safe.Max / Display.Size);
        m_Canvas.Reference = m_BaseResolution / m_Canvas.Area.Size;
    }
}
