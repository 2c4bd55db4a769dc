using System.Numerics;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class CameraTests
{
    readonly Camera camera;

    public CameraTests()
    {
        _ = new World();
        Display.Set(540, 960);
        camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(3, 4, -10);
    }

    [Theory]
    [InlineData(0, 0, 0, 270, 480)]
    [InlineData(1, 0, 0, 366, 480)]
    [InlineData(0, 1, 0, 270, 576)]
    public void Points_appear_where_they_are(float right, float up, float yaw, float x, float y)
    {
        (camera.Orthographic, camera.OrthographicSize) = (true, 5);
        camera.Transform.Euler = new Vector3(0, yaw, 0);
        var point = camera.Transform.Position + camera.Transform.Forward * 7 + new Vector3(right, up, 0);
        var screen = camera.WorldToScreen(point);
        Assert.Equal((x, y, 7f), (MathF.Round(screen.X), MathF.Round(screen.Y), MathF.Round(screen.Z, 3)));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Rays_and_points_of_the_screen_lead_back_to_the_world(bool orthographic, bool oblique)
    {
        camera.Orthographic = orthographic;
        camera.Transform.Euler = new Vector3(20, 130, 5);
        if (oblique)
        {
            var shifted = camera.Projection;
            (shifted.M31, shifted.M32) = (0.2f, -0.1f);
            camera.CustomProjection = shifted;
        }
        var point = camera.Transform.TransformPoint(new Vector3(0.4f, -0.7f, 12));
        var screen = camera.WorldToScreen(point);
        var ray = camera.ScreenRay(new Vector2(screen.X, screen.Y));
        Assert.True(Vector3.Cross(point - ray.Origin, ray.Direction).Length() < 0.01f);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(screen)) < 0.01f);
    }

    [Fact]
    public void Cameras_draw_in_their_order()
    {
        var first = new SceneObject("first").Add<Camera>();
        (first.Order, first.IsInterface) = (-1, true);
        Assert.Equal([first, camera], RenderWorld.Current.Cameras);
        Assert.Equal(camera, Camera.Main);
        camera.Enabled = false;
        Assert.Null(Camera.Main);
    }
}
