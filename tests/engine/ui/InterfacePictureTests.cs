/*
 * Builds a scene on a Stage of 100 by 100, lets the GameLoop render it into a window of the same
 * size and compares single pixels, so one layout unit is one pixel. Area, Model and SpriteMask
 * place the content; Look renders a frame and returns the colours at the given places as hex text.
 * Later siblings lie over earlier ones, so the order in which a test creates its areas is part of
 * what it checks. Full red, green and blue keep the expected values easy to tell apart.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

/// <summary>Draws small canvases and looks at the pixels.</summary>
public sealed class InterfacePictureTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    /// <summary>
    /// Field initialisers run before the constructor, so the window exists before the stage and the
    /// loop are made.
    /// </summary>
    readonly Window window = new("test", 100, 100);
    readonly Stage stage;
    readonly GameLoop loop;

    public InterfacePictureTests()
    {
        stage = new Stage(100, 100);
        loop = new GameLoop(window);
    }

    /// <summary>
    /// xUnit makes an instance for each test and disposes it afterwards, so each test gets a window
    /// of its own.
    /// </summary>
    public void Dispose() => window.Dispose();

    Image Area(float x, float y, float width, float height, Color color, Transform? parent = null)
    {
        var image = stage.Box<Image>("Area", x, y, width, height, parent);
        image.Color = color;
        return image;
    }

    /// <summary>
    /// Each call renders one more frame of 1/30 second, even without places, so animations move on
    /// and pending changes are applied.
    /// </summary>
    string[] Look(params (int X, int Y)[] places)
    {
        loop.Frame(1 / 30f);
        var picture = loop.Picture();
        // Places count from the bottom but the rows of the picture from the top, hence the flip.
        // With a size of 100 by 100, (30, 50) is in row 49 and starts at byte (49 * 100 + 30) * 4
        // = 19720. Three of the four bytes are taken, which leaves out alpha.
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
        Model(holder, new Vector3(50, 50, 5), 80, Green);
        Area(0, 0, 50, 100, Blue);

        // The model covers 10 to 90 and is cut at a height of 70. So the places show the blue area
        // over it, the model itself, the ground above the cut and the ground beside the model.
        Assert.Equal(["0000FF", "00FF00", "FF0000", "FF0000"], Look((30, 50), (70, 50), (70, 80), (95, 50)));

        holder.Alpha = 0.5f;
        // Half of 255 can be rounded to 7F or 80, and both count as right.
        Assert.Equal(["808000"], Look((70, 50)).Select(c => c.Replace("7F", "80")));
    }

    /// <summary>The body stands on its shadow, which reaches below a neighbour; the head doesn't, and is before the body.</summary>
    [Fact]
    public void A_live_model_keeps_its_head_before_its_body()
    {
        Model(stage.Box<CanvasGroup>("Neighbour", 0, 0, 100, 100), new Vector3(90, 90, 5), 20, Red);
        Area(40, 80, 45, 10, Blue);
        var holder = stage.Box<CanvasGroup>("Holder", 0, 0, 100, 100);
        Model(holder, new Vector3(50, 50, 0), 20, Green);
        Model(holder, new Vector3(50, 70, 5), 40, Red);

        // Both models of the holder cover (50, 55). Green has to win there although it was added
        // first, because its z of 0 is nearer than the 5 of red. The red one also reaches over the
        // blue area, which green doesn't, so the two meet different neighbours and must still keep
        // their order.
        Assert.Equal(["00FF00", "FF0000"], Look((50, 55), (50, 70)));
    }

    /// <summary>
    /// Places a flat square of the given size, centred on its position, as a child of the holder,
    /// so that the holder's alpha and clip apply to it.
    /// </summary>
    static void Model(Component holder, Vector3 place, float size, Color color)
    {
        var model = new SceneObject("Model", holder.Transform).Add<MeshRenderer>();
        var half = size / 2;
        model.Mesh = new Mesh
        {
            Positions = [new(-half, -half, 0), new(-half, half, 0), new(half, half, 0), new(half, -half, 0)],
            Triangles = [0, 1, 2, 2, 3, 0],
        };
        model.Mesh.Changed();
        model.Transform.LocalPosition = place;
        model.SharedMaterial = new Material("Sprite") { Color = color };
    }

    [Fact]
    public void What_moves_is_drawn_in_its_new_place_also_when_nobody_saw_it_go()
    {
        Area(0, 0, 100, 100, Red);
        var group = stage.Box<CanvasGroup>("Group", 0, 0, 100, 100);
        var (hidden, seen) = (Area(0, 0, 20, 20, Green, group.Transform), Area(0, 40, 20, 20, Blue));
        (int, int)[] places = [(10, 10), (70, 10), (10, 50), (70, 50)];
        Assert.Equal(["00FF00", "FF0000", "0000FF", "FF0000"], Look(places));

        group.Alpha = 0f;
        // Renders a frame with the group invisible, so that both areas move after the canvas has
        // already left the group out.
        Look();
        hidden.Rect.AnchoredPosition += new Vector2(60, 0);
        seen.Rect.AnchoredPosition += new Vector2(60, 0);
        Assert.Equal(["FF0000", "FF0000", "FF0000", "0000FF"], Look(places));

        group.Alpha = 1f;
        // The green area was moved while it was hidden and has to appear in its new place, not
        // where it was last seen.
        Assert.Equal(["FF0000", "00FF00", "FF0000", "0000FF"], Look(places));
    }

    /// <summary>Stripes of a pixel over a red field.</summary>
    [Fact]
    public void A_large_image_is_as_fine_as_it_is_shown()
    {
        const int width = 1300, height = 4;
        var pixels = new byte[width * height * 4];
        // Alpha is full everywhere. The first half of the pixels, two rows, alternates between
        // black and white, and the other half is red. The width is even, so the stripes stand
        // upright.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = i % 4 == 3 || (i / 4 < width * height / 2 ? i / 4 % 2 == 1 : i % 4 == 0) ? (byte)255 : (byte)0;
        var image = Area(0, 0, width / 2, 100, Color.White);
        image.Sprite = new Sprite(new Texture(width, height, pixels) { Filter = TextureFilter.Sharp }.Packed());
        // At 650 units each pixel covers two stripes, so it has to show their average of grey and
        // not one of the two.
        Assert.Equal(["808080", "808080", "FF0000"], Look((10, 75), (11, 75), (10, 25)));

        image.Rect.SizeDelta = new Vector2(width, 100);
        // At full width a pixel shows a single stripe, so of two neighbours one is black and one
        // white. Which is which doesn't matter: white is filtered out, and one black must remain
        // beside the red.
        Assert.Equal(["000000", "FF0000"], [.. Look((10, 75), (11, 75), (10, 25)).Order().Where(static color => color != "FFFFFF")]);
    }

    [Theory]
    [InlineData("rests", "FF0000", false)]
    [InlineData("slides away", "0000FF", true)]
    [InlineData("fades", "800080", true)]
    [InlineData("turns", "0000FF", true)]
    [InlineData("is cut", "0000FF", true)]
    [InlineData("loses its camera", "0000FF", true)]
    [InlineData("has glass around it", "FF0000", true)]
    [InlineData("is left out of a photograph", "FF0000", true)]
    public void The_world_behind_an_opaque_panel_is_drawn_again_as_soon_as_it_can_be_seen(string panelThat, string color, bool isDrawn)
    {
        // An orthographic size of 50 is half the height of the view, so a unit is a pixel here and
        // the thing covers 40 to 60, wholly behind the panel at 20 to 80.
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.Transform.Position) = (true, 50, new Vector3(0, 0, -10));
        var thing = new SceneObject("thing").Add<MeshRenderer>();
        thing.Mesh = new Mesh
        {
            Positions = [new(-10, -10, 0), new(-10, 10, 0), new(10, 10, 0), new(10, -10, 0)],
            Triangles = [0, 1, 2, 2, 3, 0],
        };
        thing.Mesh.Changed();
        thing.SharedMaterial = new Material("Sprite") { Color = Green };
        var drawings = 0;
        // Counts how often the thing is drawn, which the pixels can't tell while the panel hides
        // it.
        thing.Drawing += _ => drawings++;
        stage.Canvas.Camera = InterfaceCamera.Create("interface");
        var clip = stage.Box<RectClip>("Clip", 0, 0, 100, 100);
        var panel = Area(20, 20, 60, 60, Red, clip.Transform);
        // Switched off at first, so that "is cut" can bring it into play later.
        clip.Enabled = false;
        Assert.Equal(["FF0000"], Look((50, 50)));
        // The opaque panel hides the thing, so the world behind it isn't drawn at all.
        Assert.Equal(0, drawings);

        // Changed while nothing of it is drawn: an old picture of the world would show green, so
        // blue proves a new one.
        thing.SharedMaterial.Color = Blue;
        MWExt_RenderingHookPoint.OnAfterComposit += Photograph;
        // In this case the handler stays, and its mere presence has to cause the drawing, although
        // the panel still covers the pixel.
        if (panelThat != "is left out of a photograph")
            MWExt_RenderingHookPoint.OnAfterComposit -= Photograph;
        switch (panelThat)
        {
            case "slides away": panel.Rect.AnchoredPosition += new Vector2(0, 50); break;
            case "fades": panel.Tint = Color.White.WithAlpha(0.5f); break;
            case "turns": panel.Rect.LocalEuler = new Vector3(0, 0, 45); break;
            // The clip ends at 45, which leaves the pixel at 50 uncovered.
            case "is cut": (clip.Enabled, clip.Owner.RectTransform.SizeDelta) = (true, new Vector2(45, 100)); break;
            case "has glass around it":
                // Invisible by its colour and moved behind the panel, so the pixel stays red. The
                // world must be drawn all the same, because this material uses what lies beneath
                // it.
                var glass = Area(0, 0, 100, 100, Color.White.WithAlpha(0));
                glass.Material = new Material("Canvas");
                glass.Material.Set("_Depth", 255f);
                glass.Transform.SetAsFirstSibling();
                break;
            case "loses its camera": stage.Canvas.Camera.Enabled = false; break;
        }
        var seen = Look((50, 50));
        // The event is static and outlives the test, so the handler is taken off in each case.
        // Removing one that isn't there does nothing.
        MWExt_RenderingHookPoint.OnAfterComposit -= Photograph;
        Assert.Equal((color, isDrawn), (seen[0].Replace("7F", "80"), drawings > 0));

        static void Photograph(CameraFrameBuffersStack frame) { }
    }

    [Fact]
    public void A_picture_of_several_samples_is_whole_for_all_who_show_it_when_the_first_one_is_clipped()
    {
        var picture = new RenderTexture(1, 1);
        picture.Resize(100, 100, samples: 4);
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Target, camera.Clear, camera.Background) = (picture, ClearRule.Color, Green);
        var clip = stage.Box<RectClip>("Clip", 0, 0, 20, 100);
        // This image shows a strip of 20 of the picture. The second one needs all of it, so what
        // the first one prepares must not be limited to its own clip.
        stage.Box<RawImage>("Clipped", 0, 0, 50, 100, clip.Transform).Source = picture;
        stage.Box<RawImage>("Whole", 50, 0, 50, 100).Source = picture;

        Assert.Equal(["00FF00", "00FF00"], Look((10, 50), (90, 50)));
    }

    [Fact]
    public void A_wide_film_on_a_tall_screen_keeps_its_shape()
    {
        var film = new RenderTexture(80, 20);
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Target, camera.Clear, camera.Background) = (film, ClearRule.Color, Green);
        Area(0, 0, 100, 100, Red);
        var screen = stage.Box<RawImage>("Film", 0, 0, 100, 100);
        (screen.Source, screen.KeepAspect) = (film, true);

        // At a width of 100 a film of 80 by 20 is 25 high and stands from 37.5 to 62.5, so 34 and
        // 66 show the ground while 50 and 60 show the film.
        Assert.Equal(["FF0000", "00FF00", "00FF00", "FF0000"], Look((50, 34), (2, 50), (50, 60), (50, 66)));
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
        // Larger than its mask on every side, so that (2, 98) and (75, 75) would be green if the
        // round corner or the edge of the mask didn't cut.
        Area(-10, -10, 100, 100, Green, mask.Transform);

        Assert.Equal(["FF0000", "0000FF", "00FF00", "0000FF", "0000FF"], Look((75, 25), (52, 2), (25, 75), (2, 98), (75, 75)));
        // A touch goes through the hole as well and reaches the ground.
        Assert.Equal(ground, Touchables.At(new Vector2(75, 25)));
    }

    [Fact]
    public void Masks_by_sprites_hold_one_within_the_other()
    {
        Area(0, 0, 100, 100, Red);
        var outer = SpriteMask("Left", (x, _) => x < 4, null);
        var inner = SpriteMask("Lower", (_, y) => y >= 4, outer);
        Area(0, 0, 100, 100, Green, inner);

        // The outer mask leaves the left half and the inner one the lower half, so what remains is
        // the quarter where both are open.
        Assert.Equal(["00FF00", "FF0000", "FF0000", "FF0000"], Look((25, 25), (75, 25), (25, 75), (75, 75)));
    }

    /// <summary>Over the whole stage; rows count from the top.</summary>
    RectTransform SpriteMask(string name, Func<int, int, bool> isOpaque, Transform? parent)
    {
        var pixels = new byte[8 * 8 * 4];
        for (var i = 0; i < 64; i++)
            pixels[i * 4 + 3] = isOpaque(i % 8, i / 8) ? (byte)255 : (byte)0;
        var mask = stage.Box<Mask>(name, 0, 0, 100, 100, parent);
        (mask.Shape, mask.Sprite) = (MaskShape.Sprite, new Sprite(new Texture(8, 8, pixels)));
        return mask.Rect;
    }

    [Fact]
    public void A_row_that_fades_sideways_fades_upwards_too_in_a_list_that_does()
    {
        Area(0, 0, 100, 100, Color.Black);
        var list = stage.Box<RectClip>("List", 0, 0, 100, 100);
        list.Softness = new Vector2(0, 50);
        var row = stage.Box<RectClip>("Row", 0, 0, 100, 100, list.Transform);
        row.Softness = new Vector2(50, 0);
        Area(0, 0, 100, 100, Green, row.Transform);

        var greens = Look((50, 50), (12, 50), (50, 12), (12, 12)).Select(c => Convert.ToInt32(c[2..4], 16)).ToArray();
        Assert.True(greens[0] > 240, $"{greens[0]}");
        // At 12 the pixel's centre is 12.5 of 50 into the soft edge, a quarter of 255 or about 64.
        // In the corner both fades are multiplied: a sixteenth, about 16.
        Assert.Equal([64, 64, 16], greens[1..], (a, b) => Math.Abs(a - b) <= 3);
    }

    [Fact]
    public void A_screen_that_blurs_covers_what_lies_beneath_with_a_soft_copy()
    {
        Area(0, 0, 50, 100, Red);
        Area(50, 0, 50, 100, Blue);
        // Has no colour of its own, so what is seen there comes from its material.
        var curtain = Area(0, 0, 100, 50, Color.White.WithAlpha(0));
        curtain.Material = new Material("Canvas");
        curtain.Material.Set("_Depth", 255f);

        var seen = Look((48, 75), (48, 25), (2, 25));
        // Above the curtain, two pixels from the border, the red stays pure. At the same distance
        // below it some blue has mixed in, and far from the border the blur finds nothing but red.
        Assert.Equal("FF0000", seen[0]);
        Assert.InRange(Convert.ToInt32(seen[1][4..], 16), 30, 220);
        Assert.Equal("FF", seen[2][..2]);
    }

    [Fact]
    public void A_faulty_material_costs_its_own_image_only()
    {
        Area(0, 0, 100, 100, Red);
        Area(0, 0, 50, 100, Green).Material = new Material(
            new Shader("broken", "[vertex] void vertex() { oops; } [fragment] void main() { }"));
        Area(50, 0, 50, 100, Blue);
        using var reports = new Hearing();

        // A first frame before the one that is checked: with two frames drawn, the single report
        // also shows that the fault isn't reported again in each.
        Look((0, 0));
        // The image with the broken shader is left out, so the ground shows in its place, and the
        // one after it is drawn as usual.
        Assert.Equal(["FF0000", "0000FF"], Look((25, 50), (75, 50)));
        Assert.Contains("'broken' does not compile", Assert.Single(reports));
    }

    [Fact]
    public void A_journey_touches_what_is_in_reach_and_waits_for_the_rest()
    {
        var curtain = Area(0, 0, 100, 100, Red);
        var button = Area(10, 10, 40, 40, Blue).Owner.Add<Button>();
        button.Owner.Name = "Open";
        button.Click.Add(() => button.Owner.Name = "Opened");
        // Now the curtain covers the button and keeps touches away until it has faded and is
        // switched off.
        curtain.Transform.SetAsLastSibling();
        curtain.FadeTo(0, 0.3f).OnComplete(() => curtain.Owner.SetActive(false));

        // Nothing else in this test runs the loop, so Tap itself has to let frames pass until the
        // button can be reached.
        new Journey(loop).Tap("Open");

        Assert.Equal("Opened", button.Owner.Name);
        // No element has this name, so the wait ends with an exception once the patience of 50
        // milliseconds is used up.
        Assert.Throws<TimeoutException>(() => new Journey(loop) { Patience = TimeSpan.FromMilliseconds(50) }.Tap("Closed"));
    }
}
