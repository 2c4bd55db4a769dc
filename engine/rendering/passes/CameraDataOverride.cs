namespace Engine.Rendering;

/// <summary>What a hook may change or use while one camera's picture is drawn.</summary>
public sealed class CameraFrame
{
    public Camera Camera { get; internal set; } = null!;
    public GraphicsDevice Device { get; internal init; } = null!;

    /// <summary>The sun's shadows in this picture; changes count for this picture only.</summary>
    public ShadowSettings Shadows;

    /// <summary>Where the picture is drawn.</summary>
    public RenderTexture ColorRT { get; internal set; } = null!;
}

/// <summary>For whoever has all pictures drawn another way. Comes first.</summary>
public static class RenderingDataOverride
{
    public delegate void ApplyAction(CameraFrame frame);

    public static event ApplyAction? OnApply;

    internal static void Apply(CameraFrame frame) => MWExt_RenderingHookPoint.Guard(static f => OnApply?.Invoke(f), frame);
}

/// <summary>For a screen or scene that needs something of a camera as long as it is open.</summary>
public static class CameraDataOverride
{
    public delegate void ApplyAction(CameraFrame frame);

    public static event ApplyAction? OnApply;

    internal static void Apply(CameraFrame frame) => MWExt_RenderingHookPoint.Guard(static f => OnApply?.Invoke(f), frame);
}
