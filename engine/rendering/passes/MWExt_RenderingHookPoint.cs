using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws further things into a picture, after its objects: the canvases of the interface.</summary>
public interface IPicturePainter
{
    /// <summary>
    /// Sends what it will draw with, before the world is drawn: the driver's queue is
    /// short then, and later the game would have to wait.
    /// </summary>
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
public static class MWExt_RenderingHookPoint
{
    /// <summary>A photograph that was about to be taken ends with its world.</summary>
    static MWExt_RenderingHookPoint() => World.Ended += static () => (AfterCamera, OnBeforeComposit, OnAfterComposit) = (null, null, null);

    /// <summary>All that moves has moved; nothing is drawn yet.</summary>
    public static event Action? Beginning;

    public static event Action<CameraFrame>? AfterCamera;

    /// <summary>The world's picture is finished and the interface comes next.</summary>
    public static event Action<CameraFrameBuffersStack>? OnBeforeComposit;

    /// <summary>The world is on the display, with its effects, and the interface comes next.</summary>
    public static event Action<CameraFrameBuffersStack>? OnAfterComposit;

    public static List<IPicturePainter> Painters { get; } = [];

    /// <summary>Somebody takes a photograph or a film of what is drawn next.</summary>
    internal static bool IsWatched => AfterCamera is not null || OnBeforeComposit is not null || OnAfterComposit is not null;

    internal static void Begin() => Guard(static _ => Beginning?.Invoke(), 0);
    internal static void After(CameraFrame frame) => Guard(static f => AfterCamera?.Invoke(f), frame);
    internal static void Before(CameraFrameBuffersStack frame) => Guard(static f => OnBeforeComposit?.Invoke(f), frame);
    internal static void After(CameraFrameBuffersStack frame) => Guard(static f => OnAfterComposit?.Invoke(f), frame);

    /// <summary>Empty too while somebody takes the world's picture by itself: he wants it whole.</summary>
    internal static Rect FindCover()
    {
        var largest = default(Rect);
        if (OnBeforeComposit is null && OnAfterComposit is null)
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
    internal static void Guard<T>(Action<T> call, T with)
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
