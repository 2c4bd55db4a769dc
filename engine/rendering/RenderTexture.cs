namespace Engine.Rendering;

public enum PixelFormat
{
    Color,
    /// <summary>One part of a byte, for masks.</summary>
    Mask,
    /// <summary>Only depth; sampled with comparison, for shadows.</summary>
    Depth,
    /// <summary>Half floats that may exceed 1.</summary>
    HighRange,
}

/// <summary>A texture that cameras draw into. Its content lives on the graphics side only.</summary>
public sealed class RenderTexture(int width, int height, PixelFormat format = PixelFormat.Color, bool depth = true) : Texture(width, height)
{
    public PixelFormat Format { get; } = format;

    /// <summary>Whether a depth and stencil buffer belongs to it.</summary>
    public bool HasDepth { get; } = depth && format != PixelFormat.Depth;

    internal uint FrameBuffer;
    internal uint DepthHandle;

    /// <summary>Another size drops the content.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        Changed();
    }
}
