using System.Numerics;

namespace Engine.Rendering;

/// <summary>What a hook may change or use while one camera's picture is drawn.</summary>
public sealed class CameraFrame
{
    public Camera Camera { get; internal set; } = null!;
    public GraphicsDevice Device { get; internal init; } = null!;

    /// <summary>The sun's shadows in this picture; changes count for this picture only.</summary>
    public ShadowSettings Shadows;

    /// <summary>Where the picture is drawn.</summary>
    public RenderTexture Color { get; internal set; } = null!;
}

/// <summary>The pictures of the frame before they become one.</summary>
public sealed class CompositeFrame
{
    public GraphicsDevice Device { get; internal init; } = null!;

    /// <summary>The world without the interface; null when no camera shows it.</summary>
    public RenderTexture? World { get; internal set; }

    /// <summary>What the player will see. After the world came onto it, it holds that alone, with all effects.</summary>
    public RenderTexture Display { get; internal init; } = null!;
}

/// <summary>Draws further things into a picture, after its objects: the canvases of the interface.</summary>
public interface IPicturePainter
{
    /// <summary>Sends what it will draw with, before the world is drawn: the driver's queue is short then, and later the game would have to wait.</summary>
    void Send(GraphicsDevice device) { }

    void Paint(in Picture picture);

    /// <summary>
    /// The largest part of the display, in its pixels, on which it will draw something opaque: what of the world lies
    /// there is not drawn.
    /// </summary>
    Rect FindCover() => default;
}

/// <param name="Device">What to draw with; the target is set.</param>
/// <param name="Camera">Whose picture it is; null for the display itself, one unit a pixel, over everything.</param>
/// <param name="View">From the world to the camera.</param>
/// <param name="Projection">From the camera to the picture.</param>
/// <param name="Target">The picture, as far as it is drawn.</param>
public readonly record struct Picture(GraphicsDevice Device, Camera? Camera, Matrix4x4 View, Matrix4x4 Projection, RenderTexture Target);

/// <summary>Where others take part in the drawing of a frame.</summary>
public static class RenderHooks
{
    /// <summary>A photograph that was about to be taken ends with its world.</summary>
    static RenderHooks() => World.Ended += static () => (AfterCamera, BeforeComposite, AfterComposite) = (null, null, null);

    /// <summary>All that moves has moved; nothing is drawn yet.</summary>
    public static event Action? Beginning;

    public static event Action<CameraFrame>? BeforeCamera;
    public static event Action<CameraFrame>? AfterCamera;

    /// <summary>The world's picture is finished and the interface comes next.</summary>
    public static event Action<CompositeFrame>? BeforeComposite;

    /// <summary>The world is on the display, with its effects, and the interface comes next.</summary>
    public static event Action<CompositeFrame>? AfterComposite;

    public static List<IPicturePainter> Painters { get; } = [];

    /// <summary>Somebody takes a photograph or a film of what is drawn next.</summary>
    internal static bool IsWatched => AfterCamera is not null || BeforeComposite is not null || AfterComposite is not null;

    internal static void Begin() => Guard(static _ => Beginning?.Invoke(), 0);
    internal static void Before(CameraFrame frame) => Guard(static f => BeforeCamera?.Invoke(f), frame);
    internal static void After(CameraFrame frame) => Guard(static f => AfterCamera?.Invoke(f), frame);
    internal static void Before(CompositeFrame frame) => Guard(static f => BeforeComposite?.Invoke(f), frame);
    internal static void After(CompositeFrame frame) => Guard(static f => AfterComposite?.Invoke(f), frame);

    /// <summary>Empty too while somebody takes the world's picture by itself: he wants it whole.</summary>
    internal static Rect FindCover()
    {
        var largest = default(Rect);
        if (BeforeComposite is null && AfterComposite is null)
            foreach (var painter in Painters)
                if (painter.FindCover() is var cover && cover.Width * cover.Height > largest.Width * largest.Height)
                    largest = cover;
        return largest;
    }

    internal static void Send(GraphicsDevice device)
    {
        foreach (var painter in Painters)
            Guard(static p => p.Painter.Send(p.Device), (Painter: painter, Device: device));
    }

    internal static void Paint(in Picture picture)
    {
        foreach (var further in Painters)
            Guard(static p => p.Painter.Paint(p.Picture), (Painter: further, Picture: picture));
    }

    /// <summary>Whoever fails here misses this frame, and the others go on.</summary>
    static void Guard<T>(Action<T> call, T with)
    {
        try
        {
            call(with);
        }
        catch (Exception error)
        {
            Faults.Report($"while drawing: {error}");
        }
    }
}
