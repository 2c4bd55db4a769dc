using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Draws what the sun sees into a depth map, around the part of the world that a camera shows.</summary>
sealed class ShadowPass(GraphicsDevice device, ListPainter painter, BoneBuffer bones)
{
    /// <summary>How far towards the sun things still cast shadows into the picture.</summary>
    const float Reach = 60f;

    /// <summary>Edges of shadows are soft over some pixels of the map, and hide faults that would show in a picture.</summary>
    const float Sharpness = 0.5f;

    /// <summary>A view that changes by less is taken for the same: a small part of a pixel.</summary>
    const float Creeping = 2e-5f;

    readonly RenderTexture map = new(1024, 1024, PixelFormat.Depth) { Name = "Shadows" };
    readonly RenderTexture stillMap = new(1, 1, PixelFormat.Depth) { Name = "Still shadows" };
    readonly Material material = new("Shadow");
    readonly StillCasters still = new();
    readonly List<Renderer> found = new(DrawList.UsualRoom);
    Matrix4x4 toSun;

    /// <summary>The heights between which shadows show.</summary>
    (float Bottom, float Top) layer;
    bool isOn;

    public DrawList Casters { get; } = new(bones, DrawList.UsualRoom);

    /// <summary>Finds out what casts shadows into a picture, and where they lie.</summary>
    /// <param name="camera">Whose picture it is.</param>
    /// <param name="light">The sun's rotation.</param>
    /// <param name="settings">How to draw them.</param>
    /// <param name="shown">All that the camera shows.</param>
    /// <param name="hidden">What of its view something covers.</param>
    /// <param name="values">Learns how to find a shadow.</param>
    public void Collect(
        Camera camera, Quaternion light, in ShadowSettings settings, DrawList shown, Frustum? hidden, ref FrameValues values)
    {
        painter.ShadowMap = map;
        isOn = settings.On && !shown.Seen.IsEmpty;
        values.Sun.W = isOn ? settings.Strength : 0;
        if (!isOn)
        {
            Casters.Clear();
            return;
        }
        var size = Math.Clamp(Math.Min(settings.MapSize, FinestSize), 64, 4096);
        FollowLayer(shown.Seen);
        var (view, projection, depth) = Fit(camera, light, settings.Distance, layer, size);
        var sun = new CameraView(null, view, projection, camera.LayerMask);
        if (!device.Way.KeepsShadows || size != map.Width || Projections.Difference(sun.ViewProjection, toSun) > Creeping)
        {
            still.Forget();
            toSun = sun.ViewProjection;
        }
        map.Resize(size, size);
        var shadows = new HiddenShadows(new Frustum(camera.ViewProjection), hidden, Vector3.Transform(Vector3.UnitZ, light), layer.Bottom);
        shown.FindCasters(sun.Frustum, shadows, found);
        var pixelsPerUnit = size * projection.M11 / 2 * Sharpness;
        if (still.TakeFrom(found) is { Count: > 0 } toKeep)
            Keep(toKeep, sun, pixelsPerUnit);
        Casters.CollectCasters(CollectionsMarshal.AsSpan(found), sun, pixelsPerUnit);
        found.Clear();

        // From -1..1 to the 0..1 of texture places and stored depths, a little towards the sun.
        var toMap = Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f - settings.Bias / depth);
        values.ShadowProjection = toSun * toMap;
        // One pixel of the map.
        values.Ranges.Z = 2 / (size * Math.Min(projection.M11, projection.M22));
    }

    /// <summary>With room above, so that it needn't change with each puff of smoke.</summary>
    void FollowLayer(in Bounds seen)
    {
        const float room = 0.25f, mostRoom = 2f;
        if (seen.Min.Y - layer.Bottom is < 0 or > mostRoom || layer.Top - seen.Max.Y is < 0 or > mostRoom)
            layer = (seen.Min.Y, seen.Max.Y + room);
    }

    void Keep(List<Renderer> casters, in CameraView sun, float pixelsPerUnit)
    {
        Casters.CollectCasters(CollectionsMarshal.AsSpan(casters), sun, pixelsPerUnit);
        casters.Clear();
        stillMap.Resize(map.Width, map.Height);
        painter.Upload(Casters);
        device.SetTarget(stillMap);
        device.Clear(null);
        DrawCasters();
    }

    int FinestSize => device.Way.ShadowFineness * (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(Display.Width, Display.Height));

    public void Draw()
    {
        if (!isOn)
            return;
        if (still.AreKept)
            device.Copy(stillMap, map, map.Width, map.Height);
        device.SetTarget(map);
        if (!still.AreKept)
            device.Clear(null);
        DrawCasters();
    }

    void DrawCasters()
    {
        painter.Begin(new FrameValues { ViewProjection = toSun });
        painter.Draw(Casters.Opaque, material);
    }

    /// <summary>A box along the light around the part of the world that can show shadows.</summary>
    static (Matrix4x4 View, Matrix4x4 Projection, float Depth) Fit(
        Camera camera, Quaternion light, float distance, (float Bottom, float Top) layer, int size)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(light));
        Span<Vector3> corners = stackalloc Vector3[8];
        GetCorners(camera, distance, layer, corners);
        var box = Bounds.Empty;
        foreach (var corner in corners)
            box = box.With(Vector3.Transform(corner, turn));
        // Sizes change in steps and places in whole pixels, so that edges don't crawl while the camera moves.
        var half = new Vector2(Step(box.Extents.X), Step(box.Extents.Y));
        var pixel = 2 * half / size;
        var center = new Vector3(
            MathF.Floor(box.Center.X / pixel.X) * pixel.X, MathF.Floor(box.Center.Y / pixel.Y) * pixel.Y, box.Center.Z);
        var view = turn * Matrix4x4.CreateTranslation(-center);
        var reach = box.Extents.Z + 1;
        return (view, Projections.Orthographic(half.X, half.Y, -reach - Reach, reach), 2 * reach + Reach);
    }

    static float Step(float extent) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(extent * 1.02f + 0.1f) * 4) / 4);

    /// <summary>Where the picture's corner rays enter and leave the layer that holds everything seen, at most at the distance.</summary>
    static void GetCorners(Camera camera, float distance, (float Bottom, float Top) layer, Span<Vector3> corners)
    {
        Matrix4x4.Invert(camera.ViewProjection, out var back);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i % 2 * 2 - 1, i / 2 * 2 - 1);
            var (near, far) = (Projections.Unproject(x, y, -1, back), Projections.Unproject(x, y, 1, back));
            far = near + (far - near) * Math.Min(1, distance / Math.Max(1e-4f, Vector3.Distance(near, far)));
            var (enter, leave) = Within(near.Y, far.Y, layer.Bottom, layer.Top);
            (corners[i], corners[i + 4]) = (Vector3.Lerp(near, far, enter), Vector3.Lerp(near, far, leave));
        }
    }

    /// <summary>The part of a way from one height to another that lies between two heights.</summary>
    static (float Enter, float Leave) Within(float from, float to, float bottom, float top)
    {
        if (Math.Abs(to - from) < 1e-4f)
            return (0, 1);
        var (a, b) = ((bottom - from) / (to - from), (top - from) / (to - from));
        return (Math.Clamp(Math.Min(a, b), 0, 1), Math.Clamp(Math.Max(a, b), 0, 1));
    }
}
