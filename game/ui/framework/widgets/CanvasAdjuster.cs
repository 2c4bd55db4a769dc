using Engine.UI;

/// <summary>The part of the screen that no notch covers.</summary>
public static class SafeAreaUtility
{
    /// <summary>In pixels from the bottom left.</summary>
    public static Rect GetSafeArea() => Display.SafeArea;
}

/// <summary>Makes the safe part of the screen as large as the layout expects, whatever notches take away.</summary>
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
        if (m_Canvas is not null)
            m_Canvas.Reference = m_BaseResolution * Display.Size / SafeAreaUtility.GetSafeArea().Size;
    }
}
