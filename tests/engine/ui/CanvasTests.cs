/*
 * Checks what a canvas hands to the renderer, by reading its vertices, indices and batches instead
 * of pixels. Each test puts elements on a Stage, calls Step to bring the canvas up to date and
 * then looks at Canvas.Content or at the Rebuilds counter. A change shows in Content after the
 * next Step, so the order of change, step and check matters. Picture and Text build the usual
 * elements, and all pictures share one sprite so that they can share a draw call.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

public class CanvasTests
{
    readonly Stage stage = new();
    readonly Sprite sprite = new(new Texture(8, 8));

    Image Picture(string name, float x, float y, float size = 20, Transform? parent = null)
    {
        var image = stage.Box<Image>(name, x, y, size, size, parent);
        image.Sprite = sprite;
        return image;
    }

    Label Text(string text, float x, float y, Transform? parent = null)
    {
        var label = stage.Box<Label>(text, x, y, 100, 50, parent);
        label.Text = text;
        return label;
    }

    /// <summary>
    /// The reference is 1000 by 2000. A narrow screen keeps the width of 1000 and gains height: 500
    /// by 1100 gives 2200. A wide one keeps the full height at first (1100 by 1000), then gives up
    /// some of it (1600 for 1500 by 1000), down to 0.6 of 2000 = 1200 for 2000 by 1000.
    /// </summary>
    [Theory]
    [InlineData(500, 1000, 1000, 2000)]
    [InlineData(500, 1100, 1000, 2200)]
    [InlineData(2000, 1000, 2400, 1200)]
    [InlineData(1500, 1000, 2400, 1600)]
    [InlineData(1100, 1000, 2200, 2000)]
    public void A_wide_picture_shows_less_height_but_larger_things(int width, int height, float layoutWidth, float layoutHeight)
    {
        var stage = new Stage(width, height);
        (stage.Canvas.Reference, stage.Canvas.WideShare) = (new Vector2(1000, 2000), 0.6f);
        stage.Step();
        Assert.Equal(new Vector2(layoutWidth, layoutHeight), stage.Canvas.Rect.Size);
    }

    [Fact]
    public void An_untouched_canvas_rebuilds_nothing()
    {
        var image = Picture("A", 0, 0);
        Text("ねこ", 50, 0);
        stage.Step();
        // Taken after the first step, which has to build everything once.
        var before = stage.Canvas.Rebuilds;

        stage.Step(5);
        Assert.Equal(before, stage.Canvas.Rebuilds);

        image.Color = Color.Black;
        stage.Step(5);
        // One change costs one rebuild, however many steps follow it.
        Assert.Equal(before + 1, stage.Canvas.Rebuilds);
    }

    [Fact]
    public void A_text_that_changes_in_every_frame_takes_no_memory()
    {
        var label = stage.Box<Label>("Counter", 0, 0, 200, 50);
        Assert.Equal(0, Timing.BytesOf(20, () =>
        {
            // Switches between two literals of the same length, so the test itself makes no new
            // string.
            label.Text = label.Text == "021" ? "120" : "021";
            stage.Step();
        }));
    }

    [Fact]
    public void A_thousand_spinning_elements_take_little_time_and_no_memory()
    {
        var images = Enumerable.Range(0, 1000).Select(i => Picture("Spinner", i % 40 * 25, i / 40 * 25)).ToArray();
        stage.Step(3);
        var angle = 0f;

        Assert.Equal(0, Timing.BytesOf(20, Spin));
        Timing.AssertWithin(4, Spin);
        // The images share a sprite, so their different rotations must not split the draw call.
        Assert.Equal(1, stage.Canvas.Content.Batches.Count);

        void Spin()
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle += 0.1f);
            foreach (var image in images)
                image.Rect.LocalRotation = turn;
            stage.Step();
        }
    }

    [Fact]
    public void Rows_of_a_list_share_their_draw_calls()
    {
        // Rows are 45 high and stand 50 apart, so no picture covers another. All pictures can go
        // first and all texts after them, which makes two draw calls instead of two for each row.
        for (var row = 0; row < 20; row++)
        {
            var panel = Picture("Row", 0, row * 50, 45);
            Text($"{row}", 2, 2, panel.Transform);
        }
        stage.Step();
        Assert.Equal(2, stage.Canvas.Content.Batches.Count);

        // A picture that lies on a text must be drawn after it.
        Picture("Badge", 0, 0, 45);
        stage.Step();
        Assert.Equal(3, stage.Canvas.Content.Batches.Count);
    }

    [Fact]
    public void Cells_of_a_grid_share_their_draw_calls()
    {
        for (var cell = 0; cell < 24; cell++)
        {
            var panel = Picture("Cell", cell % 4 * 110, cell / 4 * 110, 100);
            Text($"{cell}", 0, 0, panel.Transform);
            Picture("Badge", 0, 0, 30, panel.Transform);
        }
        stage.Step();

        // Within a cell the badge lies on the text and the text on the panel, but the cells don't
        // touch. So there is one draw call for each of the three layers and not for each cell.
        Assert.Equal(3, stage.Canvas.Content.Batches.Count);
    }

    [Fact]
    public void Siblings_that_change_places_each_frame_are_drawn_in_order_and_rebuild_nothing()
    {
        var (red, blue) = (Picture("Red", 0, 0), Picture("Blue", 10, 10));
        stage.Step();
        Assert.Equal([0, 10], DrawnAt());

        var before = stage.Canvas.Rebuilds;
        foreach (var last in new[] { red, blue, red })
        {
            last.Transform.SetAsLastSibling();
            stage.Step();
            // The last sibling is drawn last: with red at the end, blue with its left edge at 10
            // comes first.
            Assert.Equal(last == red ? [10, 0] : [0, 10], DrawnAt());
        }
        Assert.Equal(before, stage.Canvas.Rebuilds);

        // The left edges of the images, the first drawn first.
        float[] DrawnAt()
        {
            var content = stage.Canvas.Content;
            // A plain image takes six indices, so index 6 begins the second one.
            return [content.Vertices[content.Batches.Indices[0]].Position.X, content.Vertices[content.Batches.Indices[6]].Position.X];
        }
    }

    [Fact]
    public void What_comes_grows_and_goes_leaves_the_rest_where_it_is_and_no_waste_behind()
    {
        var label = Text("0", 0, 0);
        var still = Picture("Still", 50, 50);
        for (var i = 1; i < 200; i++)
        {
            // The length runs through 1 to 40, so the text keeps outgrowing its room and shrinking
            // again, while a picture comes and goes beside it.
            label.Text = new string('0', i % 40 + 1);
            var passing = Picture("Passing", 10, 10);
            stage.Step();
            passing.Owner.Destroy();
        }
        stage.Step();

        var content = stage.Canvas.Content;
        // The last six indices belong to the picture that stayed.
        Assert.Equal(50, content.Vertices[content.Batches.Indices[^6]].Position.X);
        Assert.Equal(still, content.Pieces[1].Graphic);
        // The last text has 40 characters, so 40 * 4 vertices and 4 for the picture are the least
        // that is needed. Up to twice that may be kept in reserve.
        Assert.InRange(content.Vertices.Length, 40 * 4 + 4, 2 * (40 * 4 + 4));
    }

    [Fact]
    public void A_touch_between_a_change_and_its_drawing_spoils_nothing()
    {
        var group = stage.Box<CanvasGroup>("Group", 0, 0, 100, 100);
        Picture("A", 0, 0, 20, group.Transform);
        stage.Step();
        group.Alpha = 0.5f;
        Picture("B", 50, 50, 20, group.Transform);

        // Asks for what lies at a point while the new alpha and the second picture are still
        // waiting for their step. The query must not use up these changes before they are drawn.
        Touchables.At(new Vector2(5));
        stage.Step();

        var vertices = stage.Canvas.Content.Vertices;
        Assert.Equal((0, 50), (vertices[0].Position.X, vertices[4].Position.X));
        Assert.Equal(Color.White.WithAlpha(0.5f).Packed(), vertices[0].Color);
    }

    [Fact]
    public void A_text_is_drawn_for_its_real_size_once_it_stands_still()
    {
        var label = Text("ねこ", 0, 0);
        stage.Step();
        var glyph = Uvs();

        label.Rect.LocalScale = new Vector3(2);
        stage.Step();
        // Right after the scaling the old glyph is still in use, so an element that changes its
        // size doesn't need a new glyph in every frame.
        Assert.Equal(glyph, Uvs());

        stage.Step(5);
        // After a few steps at rest the glyph takes twice the room in its texture. The tolerance
        // of a fifth leaves space for rounding to whole pixels.
        Assert.Equal(glyph.X * 2, Uvs().X, glyph.X * 0.2f);

        Vector2 Uvs()
        {
            // Vertices 0 and 2 are opposite corners of the first glyph.
            var vertices = stage.Canvas.Content.Vertices;
            return new Vector2(vertices[2].Uv.X - vertices[0].Uv.X, vertices[2].Uv.Y - vertices[0].Uv.Y);
        }
    }

    [Fact]
    public void Groups_and_tints_fade_without_touching_the_color()
    {
        var group = stage.Box<CanvasGroup>("Group", 0, 0, 100, 100);
        var image = Picture("A", 0, 0, 20, group.Transform);
        (image.Color, image.Tint) = (new Color(1, 1, 1, 0.8f), new Color(0.5f, 1, 1));
        group.Alpha = 0.5f;

        stage.Step();

        // The three are multiplied: red is 1 * 0.5 and alpha 0.8 * 0.5 = 0.4.
        Assert.Equal(new Color(0.5f, 1, 1, 0.4f).Packed(), stage.Canvas.Content.Vertices[0].Color);
        Assert.Equal(new Color(1, 1, 1, 0.8f), image.Color);
    }

    [Fact]
    public void Sliced_borders_keep_their_size_until_there_is_no_room()
    {
        var panel = new Sprite(new Texture(100, 100)) { Border = new Vector4(40), PixelsPerUnit = 2 };
        var image = stage.Box<Image>("Panel", 0, 0, 200, 200);
        (image.Sprite, image.Kind) = (panel, ImageKind.Sliced);
        stage.Step();
        // A border of 40 pixels at 2 pixels per unit is 20 wide.
        Assert.Equal([0, 20, 180, 200], Columns());

        image.Rect.SizeDelta = new Vector2(30, 200);
        stage.Step();
        // Two borders of 20 don't fit into 30, so each shrinks to 15 and nothing is left for the
        // middle.
        Assert.Equal([0, 15, 15, 30], Columns());

        float[] Columns() => [.. stage.Canvas.Content.Vertices[..4].ToArray().Select(v => MathF.Round(v.Position.X, 3))];
    }

    [Theory]
    [InlineData(FillWay.Right, 0.25f, 25 * 100)]
    [InlineData(FillWay.Up, 0.5f, 50 * 100)]
    [InlineData(FillWay.Clockwise, 0.25f, 50 * 50)]
    [InlineData(FillWay.CounterClockwise, 0.6875f, 6875)]
    [InlineData(FillWay.Clockwise, 1f, 100 * 100)]
    public void A_filled_image_covers_its_part(FillWay way, float amount, float area)
    {
        var image = Picture("Gauge", 0, 0, 100);
        (image.Kind, image.FillWay, image.FillAmount) = (ImageKind.Filled, way, amount);
        stage.Step();

        var covered = 0f;
        var vertices = stage.Canvas.Content.Vertices;
        var indices = stage.Canvas.Content.Batches.Indices;
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position);
            // The area has a sign, so a triangle wound the wrong way would be subtracted, and one
            // that overlaps another would be counted twice.
            covered += Vector3.Cross(c - a, b - a).Z / 2;
        }
        // A round fill goes by angle, and the corners of the square make its area differ a little
        // from amount * 10000: by about 107 for 0.6875, where 3 percent allow about 206.
        Assert.Equal(area, covered, area * 0.03f);
    }
}
