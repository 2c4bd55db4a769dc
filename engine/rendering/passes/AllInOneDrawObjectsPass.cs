using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws all that one camera shows into its picture: shadows, what is solid, the sky, and what one sees through.</summary>
sealed class AllInOneDrawObjectsPass
{
    /// <param name="Camera">Whose picture it is.</param>
    /// <param name="Target">Where it is drawn.</param>
    /// <param name="IsWorld">It is the world's, which the display shows.</param>
    /// <param name="Cover">Something opaque will lie over these pixels of it.</param>
    /// <param name="Shift">Moves all that is drawn by a part of a pixel.</param>
    public readonly record struct Argments(Camera Camera, RenderTexture Target, bool IsWorld, Rect Cover, Matrix4x4 Shift);

    readonly GraphicsDevice device;
    readonly FullScreen fullScreen;
    readonly Action onWaiting;
    readonly DrawList list;
    readonly ListPainter painter;
    readonly ShadowPass shadows;
    readonly CameraFrame frame;

    /// <param name="device">Draws it.</param>
    /// <param name="bones">Those of all that moves.</param>
    /// <param name="fullScreen">Draws the sky.</param>
    /// <param name="onWaiting">Called where the drawing has to wait anyway.</param>
    public AllInOneDrawObjectsPass(GraphicsDevice device, BoneBuffer bones, FullScreen fullScreen, Action onWaiting)
    {
        (this.device, this.fullScreen, this.onWaiting) = (device, fullScreen, onWaiting);
        list = new DrawList(bones, DrawList.UsualRoom) { Fineness = device.Way.MeshFineness };
        painter = new ListPainter(device, bones);
        shadows = new ShadowPass(device, painter, bones);
        frame = new CameraFrame { Device = device };
    }

    public void Execute(in Argments argments)
    {
        var (camera, target, light) = (argments.Camera, argments.Target, Light.Main);
        (frame.Camera, frame.ColorRT, frame.Shadows) = (camera, target, light?.Shadows ?? default);
        painter.IsUnderClouds = camera.Clouds && !camera.IsInterface && light is not null;
        frame.Shadows.On &= camera.Shadows && !camera.IsInterface;
        RenderingDataOverride.Apply(frame);
        CameraDataOverride.Apply(frame);

        var view = new CameraView(
            camera, camera.View, camera.Projection, camera.LayerMask, target.Height) { Hidden = BehindCover(argments) };
        var values = ValuesFor(camera, view, target);
        values.SetEye(camera, view.ViewProjection, target);
        values.ViewProjection *= argments.Shift;
        values.SetLight(light, 1f - Effects.Now.Darkness);
        list.CollectParts(RenderWorld.Current.Renderers, view);
        shadows.Collect(camera, light?.Transform.Rotation ?? Light.UsualRotation, frame.Shadows, list, view.Hidden, ref values);
        painter.Upload(list, shadows.Casters);
        if (argments.IsWorld)
            MWExt_RenderingHookPoint.Send(device);
        shadows.Draw();
        onWaiting();
        painter.Begin(values);
        device.SetTarget(target);
        ClearPicture(camera, values);
        device.Hide(argments.Cover);
        painter.Draw(list.Opaque);
        if (camera.Clear == ClearRule.Sky && values.LooksUp)
            fullScreen.Draw(Sky.Material);
        painter.Draw(list.Transparent);
        MWExt_RenderingHookPoint.Paint(new Picture(device, camera, view.View, view.Projection, target));
        MWExt_RenderingHookPoint.After(frame);
    }

    /// <summary>Brings what a camera shows to the graphics side, as much as fits into a moment.</summary>
    /// <returns>Whether all of it is there.</returns>
    public bool BringBack(Camera camera, RenderTexture target)
    {
        // Nobody sees it yet: waters would otherwise look at once for all that lies in them.
        list.CollectParts(
            RenderWorld.Current.Renderers, new CameraView(null, camera.View, camera.Projection, camera.LayerMask, target.Height));
        var begun = ThreadTime.Used;
        return painter.BringBack(list.Opaque, begun) && painter.BringBack(list.Transparent, begun);
    }

    static Frustum? BehindCover(in Argments argments)
    {
        var (cover, size) = (argments.Cover, new Vector2(argments.Target.Width, argments.Target.Height));
        return cover.IsEmpty ? null : Frustum.Through(Rect.FromMinMax(cover.Min / size, cover.Max / size), argments.Camera.ViewProjection);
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
        CameraPlace = new Vector4(camera.Transform.Position, Clock.ForShaders),
        Haze = new Vector4(Sky.Haze.R, Sky.Haze.G, Sky.Haze.B, camera.Clear == ClearRule.Sky ? Sky.Haze.A : 0),
        Ranges = new Vector4(Sky.HazeStart, 1f / Math.Max(0.01f, Sky.HazeLength), 0, 0),
        PictureSize = FrameValues.SizeOf(target),
    };
}
