using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws one frame: every camera in its order, then the world and the interface as one picture.</summary>
public sealed class FrameRenderer
{
    /// <summary>Graphics cards look at several points of each pixel in passing. A processor gets the mean of several frames.</summary>
    const int Samples = 4;

    /// <summary>One core of the processor prepares all triangles, and their number decides how long a picture takes.</summary>
    const float SoftwareFineness = 0.8f;

    /// <summary>In pictures no higher than this, thin lines are faint, and sharpening would cut them.</summary>
    const int CoarseHeight = 480;

    /// <summary>So many pixels the effects look beneath a cover.</summary>
    const int MeanMargin = 12;

    readonly GraphicsDevice device;
    readonly BoneBuffer bones;
    readonly ListPainter painter;
    readonly ShadowPass shadows;
    readonly DrawList list;
    readonly CameraFrame cameraFrame;
    readonly CompositeFrame compositeFrame;
    readonly Composer composer;
    readonly FullScreen fullScreen;
    readonly FrameMean mean;
    readonly Queue<(Shader Shader, ulong Keywords)> ahead = new(BuiltinShaders.Ahead);
    readonly RenderTexture world = new(540, 960) { Name = "World" };
    readonly RenderTexture display = new(540, 960) { Name = "Display", IsLikeWindow = true };

    /// <summary>What of the display something opaque will lie on.</summary>
    Rect cover;

    Action? showLast;

    public FrameRenderer(GraphicsDevice device)
    {
        this.device = device;
        bones = new BoneBuffer(device);
        list = new DrawList(bones) { Fineness = device.IsSoftware ? SoftwareFineness : 1f };
        painter = new ListPainter(device, bones);
        shadows = new ShadowPass(device, painter, bones);
        cameraFrame = new CameraFrame { Device = device };
        compositeFrame = new CompositeFrame { Device = device, Display = display };
        fullScreen = new FullScreen(device);
        composer = new Composer(device, fullScreen);
        mean = new FrameMean(fullScreen);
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
        RenderHooks.Begin();
        Effects.Blend(RenderWorld.Current.Volumes);
        bones.Begin();
        display.Resize(Engine.Display.Width, Engine.Display.Height);
        cover = RenderHooks.FindCover();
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
        Paint(null, Matrix4x4.Identity, DisplayProjection(), display);
        composer.Glow(cameras, display);
    }

    /// <summary>For moments when the player waits anyhow: the first look at a screen then takes no longer than the second.</summary>
    public void TranslateAhead()
    {
        if (ahead.TryDequeue(out var next))
            next.Shader.Variant(device, next.Keywords);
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
            world.Resize((int)camera.PixelSize.X, (int)camera.PixelSize.Y, device.IsSoftware ? 1 : Samples);
            mean.Begin(camera.ViewProjection, world);
        }
        DrawCamera(camera, camera.Target ?? world);
        return camera.Target is null;
    }

    void DrawCamera(Camera camera, RenderTexture target)
    {
        if (camera.Sleeping)
            return;
        var light = Light.Main;
        (cameraFrame.Camera, cameraFrame.Color, cameraFrame.Shadows) = (camera, target, light?.Shadows ?? default);
        painter.IsUnderClouds = camera.Clouds && !camera.IsInterface;
        cameraFrame.Shadows.On &= camera.Shadows && !camera.IsInterface;
        RenderHooks.Before(cameraFrame);

        var hidden = target == world ? Composer.CoverIn(world, cover) : default;
        var view = new CameraView(camera, camera.View, camera.Projection, camera.LayerMask, target.Height) { Hidden = BehindCover(hidden, camera) };
        var values = ValuesFor(camera, view, target);
        values.SetEye(camera, view.ViewProjection, target);
        if (target == world && device.IsSoftware)
            values.ViewProjection *= mean.Shift;
        values.SetLight(light, 1f - Effects.Now.Darkness);
        list.CollectParts(RenderWorld.Current.Renderers, view);
        shadows.Collect(camera, light?.Transform.Rotation ?? Light.UsualRotation, cameraFrame.Shadows, list, view.Hidden, ref values);
        painter.Upload(list, shadows.Casters);
        if (target == world)
            RenderHooks.Send(device);
        shadows.Draw();
        // What follows waits for the shadows anyway.
        LetLastGo();
        painter.Begin(values);
        device.SetTarget(target);
        ClearPicture(camera, values);
        device.Hide(hidden);
        painter.Draw(list.Opaque);
        if (camera.Clear == ClearRule.Sky && values.LooksUp)
            fullScreen.Draw(Sky.Material);
        painter.Draw(list.Transparent);
        Paint(camera, view.View, view.Projection, target);
        RenderHooks.After(cameraFrame);
    }

    Frustum? BehindCover(Rect pixels, Camera camera)
    {
        if (pixels.IsEmpty)
            return null;
        var size = new Vector2(world.Width, world.Height);
        return Frustum.Through(Rect.FromMinMax(pixels.Min / size, pixels.Max / size), camera.ViewProjection);
    }

    void ClearPicture(Camera camera, in FrameValues values)
    {
        if (camera.Clear == ClearRule.Sky && !values.LooksUp)
            device.Clear(Sky.Horizon(brightness: values.SunDirection.W));
        else if (camera.Clear != ClearRule.Nothing)
            device.Clear(camera.Clear == ClearRule.Color ? camera.Background : null);
    }

    static FrameValues ValuesFor(Camera camera, in CameraView view, RenderTexture target) => new()
    {
        ViewProjection = view.ViewProjection,
        CameraPlace = new Vector4(camera.Transform.Position, (float)(Clock.Now % 3600)),
        Haze = new Vector4(Sky.Haze.R, Sky.Haze.G, Sky.Haze.B, camera.Clear == ClearRule.Sky ? Sky.Haze.A : 0),
        Ranges = new Vector4(Sky.HazeStart, 1f / Math.Max(0.01f, Sky.HazeLength), 0, 0),
        PictureSize = FrameValues.SizeOf(target),
    };

    void Compose(bool worldDrawn)
    {
        compositeFrame.World = worldDrawn ? world : null;
        RenderHooks.Before(compositeFrame);
        if (worldDrawn)
            composer.ShowWorld(device.IsSoftware ? mean.Add(world, Composer.CoverIn(world, cover, MeanMargin)) : world, display, Composer.CoverIn(display, cover), isCoarse: world.Height <= CoarseHeight);
        else
            composer.ShowNothing(display);
        device.SetTarget(display);
        RenderHooks.After(compositeFrame);
        device.SetTarget(display);
    }

    void Paint(Camera? camera, in Matrix4x4 view, in Matrix4x4 projection, RenderTexture target)
        => RenderHooks.Paint(new Picture(device, camera, view, projection, target));

    /// <summary>One unit a pixel, from the bottom left, with room for models in front and behind.</summary>
    static Matrix4x4 DisplayProjection()
    {
        var size = Engine.Display.Size;
        return Matrix4x4.CreateTranslation(-size.X / 2, -size.Y / 2, 0) * Projections.Orthographic(size.X / 2, size.Y / 2, -2000, 2000);
    }
}
