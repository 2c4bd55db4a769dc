namespace Engine.Rendering;

public enum PixelFormat
{
    Color,
    /// <summary>One part of a byte, for masks.</summary>
    Mask,
    /// <summary>Only depth; sampled with comparison, for shadows.</summary>
    Depth,
    /// <summary>Only depth; sampled as a number from 0 to 1.</summary>
    Distance,
    /// <summary>Half floats that may exceed 1.</summary>
    HighRange,
}

/// <summary>A texture that cameras draw into. Its content lives on the graphics side only.</summary>
public sealed class RenderTexture(int width, int height, PixelFormat format = PixelFormat.Color, bool depth = true) : Texture(width, height)
{
    public PixelFormat Format { get; } = format;

    /// <summary>Another one of the same size, which takes the depth of all that is drawn here.</summary>
    public RenderTexture? Depths { get; init; }

    /// <summary>Another one of the same size, which takes the second colour that shaders give here.</summary>
    internal RenderTexture? Second { get; init; }

    /// <summary>
    /// Its colours lie in the order that windows have. Between two such pictures, and without depth, a processor stretches
    /// and copies several times as fast.
    /// </summary>
    internal bool IsLikeWindow { get; init; }

    /// <summary>Whoever draws here begins anew each time: while nobody draws or looks, it needs no memory.</summary>
    public bool IsFleeting { get; init; }

    /// <summary>Whether a depth and stencil buffer belongs to it.</summary>
    public bool HasDepth => depth && Depths is null && !IsDepth;

    internal bool IsDepth => Format is PixelFormat.Depth or PixelFormat.Distance;

    /// <summary>How often each pixel is looked at; its colour is the mean. Thin things stay whole that way.</summary>
    public int Samples { get; private set; } = 1;

    /// <summary>The part, in whole pixels, at which anybody looks; null for all of it. Samples are taken only there.</summary>
    public Rect? Seen { get; set; }

    internal uint FrameBuffer;
    internal uint DepthHandle;

    /// <summary>The texture alone, without samples and depth, where that is needed.</summary>
    internal uint ColorBuffer;

    // Where there are several samples, they are drawn elsewhere, and the means are taken when somebody reads the texture.
    internal uint SamplesHandle;
    internal bool IsMeansStale;
    internal Rect Sampled;
    internal uint ReadBuffer => Samples > 1 ? ColorBuffer : FrameBuffer;

    /// <summary>Another size drops the content.</summary>
    public void Resize(int width, int height, int samples = 1)
    {
        if (width == Width && height == Height && samples == Samples)
            return;
        (Width, Height, Samples) = (Math.Max(1, width), Math.Max(1, height), samples);
        Changed();
    }
}
