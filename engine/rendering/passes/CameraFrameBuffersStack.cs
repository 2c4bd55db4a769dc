namespace Engine.Rendering;

/// <summary>The pictures of the frame before they become one.</summary>
public sealed class CameraFrameBuffersStack
{
    public GraphicsDevice Device { get; internal init; } = null!;

    /// <summary>The world without the interface; null when no camera shows it.</summary>
    public RenderTexture? World { get; internal set; }

    /// <summary>What the player will see. After the world came onto it, it holds that alone, with all effects.</summary>
    public RenderTexture Display { get; internal init; } = null!;
}
