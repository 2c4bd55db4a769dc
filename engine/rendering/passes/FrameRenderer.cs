using System.Diagnostics;
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws one frame: every camera in its order, then the world and the interface as one picture.</summary>
public sealed class FrameRenderer
{
    /// <summary>In pictures no higher than this, thin lines are faint, and sharpening would cut them.</summary>
    const int CoarseHeight = 480;

    /// <summary>So many pixels the effects look beneath a cover.</summary>
    const int MeanMargin = 12;

    /// <summary>So long each picture may be held up by what is translated ahead.</summary>
    static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(20);

    readonly GraphicsDevice device;
    readonly BoneBuffer bones;
    readonly AllInOneDrawObjectsPass pass;
    readonly CameraFrameBuffersStack buffers;
    readonly Composer composer;
    readonly FrameMean mean;
    readonly Queue<Action> ahead;
    readonly RenderTexture world = new(540, 960) { Name = "World" };
    readonly RenderTexture display = new(540, 960) { Name = "Display", IsLikeWindow = true };

    /// <summary>What of the display something opaque will lie on.</summary>
    Rect cover;

    Action? showLast;

    public FrameRenderer(GraphicsDevice device)
    {
        this.device = device;
        bones = new BoneBuffer(device);
        buffers = new CameraFrameBuffersStack { Device = device, Display = display };
        var fullScreen = new FullScreen(device);
        pass = new AllInOneDrawObjectsPass(device, bones, fullScreen, LetLastGo);
        composer = new Composer(device, fullScreen);
        mean = new FrameMean(fullScreen);
        ahead = new(BuiltinShaders.Ahead.Select(next => (Action)(() => next.Shader.Variant(device, next.Keywords))).Append(ScaleImage));
    }

    /// <summary>The finished picture.</summary>
    public RenderTexture Display => display;

    /// <param name="showLast">Called once while the last picture is still there, as late as it can be without holding up this one.</param>
    public void Draw(Action? showLast = null)
    {
        this.showLast = showLast;
        if (display.Width != Engine.Display.Width || display.Height != Engine.Display.Height)
            LetLastGo();
        device.BeginFrame();
        MWExt_RenderingHookPoint.Begin();
        Effects.Blend(RenderWorld.Current.Volumes);
        bones.Begin();
        display.Resize(Engine.Display.Width, Engine.Display.Height);
        cover = MWExt_RenderingHookPoint.FindCover();
        var cameras = RenderWorld.Current.Cameras;
        var worldDrawn = false;
        for (var i = 0; i < cameras.Count; i++)
            if (!cameras[i].IsInterface)
                worldDrawn |= DrawWorld(cameras[i], worldDrawn);
        LetLastGo();
        Compose(worldDrawn);
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].IsInterface)
                DrawCamera(cameras[i], cameras[i].Target ?? display);
        MWExt_RenderingHookPoint.Paint(new Picture(device, null, Matrix4x4.Identity, DisplayProjection(), display));
        composer.Glow(cameras, display);
    }

    /// <summary>
    /// For moments when the player waits anyhow: the first look at a screen then takes no longer than the second. The clock on the
    /// wall counts, since drivers may translate in a thread of their own.
    /// </summary>
    public void TranslateAhead()
    {
        var begun = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(begun) < Moment && ahead.TryDequeue(out var next))
            next();
    }

    /// <summary>Films come into their picture in another size, for which drivers have a shader of their own.</summary>
    void ScaleImage()
    {
        var (film, picture) = (new Texture(3, 3), new RenderTexture(2, 2, depth: false));
        device.Copy(film, picture);
        film.Destroy();
        picture.Destroy();
    }

    /// <summary>Brings the finished picture into the window.</summary>
    public void Show(int width, int height) => composer.ShowInWindow(display, width, height);

    void LetLastGo()
    {
        (var show, showLast) = (showLast, null);
        show?.Invoke();
    }

    /// <summary>Cameras of the world share one picture, in the size that the first one wants.</summary>
    bool DrawWorld(Camera camera, bool worldDrawn)
    {
        if (camera.Target is null && !camera.Sleeping && !worldDrawn)
        {
            world.Resize((int)camera.PixelSize.X, (int)camera.PixelSize.Y, device.Way.Samples);
            mean.Begin(camera.ViewProjection, world);
        }
        DrawCamera(camera, camera.Target ?? world);
        return camera.Target is null;
    }

    void DrawCamera(Camera camera, RenderTexture target)
    {
        if (!camera.Sleeping)
            pass.Execute(target == world
                ? new(
                    camera, world, IsWorld: true, Composer.CoverIn(world, cover),
                    device.Way.MeansOverFrames ? mean.Shift : Matrix4x4.Identity)
                : new(camera, target, IsWorld: false, default, Matrix4x4.Identity));
        else if (camera.IsWaking)
            camera.IsWaking = !pass.BringBack(camera, target);
    }

    void Compose(bool worldDrawn)
    {
        buffers.World = worldDrawn ? world : null;
        MWExt_RenderingHookPoint.Before(buffers);
        if (worldDrawn)
            composer.ShowWorld(
                device.Way.MeansOverFrames ? mean.Add(world, Composer.CoverIn(world, cover, MeanMargin)) : world, display,
                Composer.CoverIn(display, cover), isCoarse: world.Height <= CoarseHeight);
        else
            composer.ShowNothing(display);
        device.SetTarget(display);
        MWExt_RenderingHookPoint.After(buffers);
        device.SetTarget(display);
    }

    /// <summary>One unit a pixel, from the bottom left, with room for models in front and behind.</summary>
    static Matrix4x4 DisplayProjection()
    {
        var size = Engine.Display.Size;
        return Matrix4x4.CreateTranslation(-size.X / 2, -size.Y / 2, 0) * Projections.Orthographic(size.X / 2, size.Y / 2, -2000, 2000);
    }
}
