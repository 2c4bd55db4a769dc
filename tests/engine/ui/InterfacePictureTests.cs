using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

/// <summary>Draws small canvases and looks at the pixels.</summary>
public sealed class InterfacePictureTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    readonly Window window = new("test", 100, 100);
    readonly Stage stage;
    readonly GameLoop loop;

    public InterfacePictureTests()
    {
        stage = new Stage(100, 100);
        loop = new GameLoop(window);
    }

    public void Dispose() => window.Dispose();

    Image Area(float x, float y, float width, float height, Color color, Transform? parent = null)
    {
        var image = stage.Box<Image>("Area", x, y, width, height, parent);
        image.Color = color;
        return image;
    }

    string[] Look(params (int X, int Y)[] places)
    {
        loop.Frame(1 / 30f);
        var picture = loop.Picture();
        return [.. places.Select(p => Convert.ToHexString(picture.Pixels, ((picture.Height - 1 - p.Y) * picture.Width + p.X) * 4, 3))];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_live_model_stands_between_the_images(bool onCamera)
    {
        if (onCamera)
            stage.Canvas.Camera = InterfaceCamera.Create("camera");
        Area(0, 0, 100, 100, Red);
        var clip = stage.Box<RectClip>("Clip", 0, 0, 100, 70);
        var holder = stage.Box<CanvasGroup>("Holder", 0, 0, 100, 100, clip.Transform);
        var model = new SceneObject("Model", holder.Transform).Add<MeshRenderer>();
        model.Mesh = new Mesh { Positions = [new(-40, -40, 0), new(-40, 40, 0), new(40, 40, 0), new(40, -40, 0)], Triangles = [0, 1, 2, 2, 3, 0] };
        model.Mesh.Changed();
        model.Transform.LocalPosition = new Vector3(50, 50, 5);
        model.SharedMaterial = new Material("Sprite") { Color = Green };
        Area(0, 0, 50, 100, Blue);

        Assert.Equal(["0000FF", "00FF00", "FF0000", "FF0000"], Look((30, 50), (70, 50), (70, 80), (95, 50)));

        holder.Alpha = 0.5f;
        Assert.Equal(["808000"], Look((70, 50)).Select(c => c.Replace("7F", "80")));
    }

    [Fact]
    public void Masks_cut_what_lies_below_them_and_holes_what_they_name()
    {
        var ground = Area(0, 0, 100, 100, Red);
        var fade = Area(0, 0, 100, 100, Blue);
        var hole = stage.Box<Mask>("Hole", 50, 0, 50, 50);
        (hole.Shape, hole.Inverse, hole.CutsOnly) = (MaskShape.Circle, true, fade);
        var mask = stage.Box<Mask>("Mask", 0, 50, 50, 50);
        mask.CornerRadius = 20;
        Area(-10, -10, 100, 100, Green, mask.Transform);

        Assert.Equal(["FF0000", "0000FF", "00FF00", "0000FF", "0000FF"], Look((75, 25), (52, 2), (25, 75), (2, 98), (75, 75)));
        Assert.Equal(ground, Touchables.At(new Vector2(75, 25)));
    }

    [Fact]
    public void A_journey_touches_what_is_in_reach_and_waits_for_the_rest()
    {
        var curtain = Area(0, 0, 100, 100, Red);
        var button = Area(10, 10, 40, 40, Blue).Owner.Add<Button>();
        button.Owner.Name = "Open";
        button.Click.Add(() => button.Owner.Name = "Opened");
        curtain.Transform.SetAsLastSibling();
        curtain.FadeTo(0, 0.3f).OnComplete(() => curtain.Owner.SetActive(false));

        new Journey(loop).Tap("Open");

        Assert.Equal("Opened", button.Owner.Name);
        Assert.Throws<TimeoutException>(() => new Journey(loop) { Patience = TimeSpan.FromMilliseconds(50) }.Tap("Closed"));
    }
}
