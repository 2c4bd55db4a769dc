using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws what the sun sees into a depth map, around the part of the world that a camera shows.</summary>
sealed class ShadowPass(GraphicsDevice device, ListPainter painter, BoneBuffer bones)
{
    /// <summary>How far towards the sun things still cast shadows into the picture.</summary>
    const float Reach = 60f;

    readonly DrawList casters = new(bones);
    readonly RenderTexture map = new(1024, 1024, PixelFormat.Depth) { Name = "Shadows" };
    readonly Material material = new("Shadow");

    public void Draw(Camera camera, Quaternion light, in ShadowSettings settings, ref FrameValues values)
    {
        painter.ShadowMap = map;
        values.Sun.W = settings.On ? settings.Strength : 0;
        if (!settings.On)
            return;
        var size = Math.Clamp(settings.MapSize, 64, 4096);
        map.Resize(size, size);
        var (view, projection, radius) = Fit(camera, light, settings.Distance, size);
        var seen = new CameraView(null, view, projection, camera.LayerMask);
        casters.CollectCasters(RenderWorld.Current.Renderers, seen);

        painter.Begin(new FrameValues { ViewProjection = seen.ViewProjection });
        painter.Upload(casters);
        device.SetTarget(map);
        device.Clear(null);
        painter.Draw(casters.Opaque, material);

        // From -1..1 to the 0..1 of texture places and stored depths, a little towards the sun.
        var toMap = Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f - settings.Bias / (2 * radius + Reach));
        values.ShadowProjection = seen.ViewProjection * toMap;
        values.Ranges.Z = 1f / size;
        values.Ranges.W = 1f;
    }

    /// <summary>A box along the light around what the camera sees up to the distance. It moves in whole pixels, so that edges don't crawl.</summary>
    static (Matrix4x4 View, Matrix4x4 Projection, float Radius) Fit(Camera camera, Quaternion light, float distance, int size)
    {
        var (center, radius) = Sphere(camera, distance);
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(light));
        var place = Vector3.Transform(center, turn);
        var pixel = 2 * radius / size;
        place = new Vector3(MathF.Floor(place.X / pixel) * pixel, MathF.Floor(place.Y / pixel) * pixel, place.Z);
        var view = turn * Matrix4x4.CreateTranslation(-place);
        return (view, Projections.Orthographic(radius, radius, -radius - Reach, radius), radius);
    }

    static (Vector3 Center, float Radius) Sphere(Camera camera, float distance)
    {
        Matrix4x4.Invert(camera.Projection, out var back);
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i % 2 * 2 - 1, i / 2 * 2 - 1);
            var near = Unproject(x, y, -1, back);
            var far = Unproject(x, y, 1, back);
            corners[i] = near;
            corners[i + 4] = far.Z <= distance ? far : Vector3.Lerp(near, far, (distance - near.Z) / Math.Max(1e-4f, far.Z - near.Z));
        }
        var center = Vector3.Zero;
        foreach (var corner in corners)
            center += corner / 8;
        var radius = 0f;
        foreach (var corner in corners)
            radius = Math.Max(radius, Vector3.Distance(center, corner));
        Matrix4x4.Invert(camera.View, out var toWorld);
        return (Vector3.Transform(center, toWorld), MathF.Ceiling(radius * 4) / 4);
    }

    static Vector3 Unproject(float x, float y, float depth, in Matrix4x4 back)
    {
        var point = Vector4.Transform(new Vector4(x, y, depth, 1), back);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }
}
