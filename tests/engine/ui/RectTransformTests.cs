/*
 * Checks how anchors, pivot, offsets and size turn into a rectangle in the world. Rectangles are
 * placed by the lower left corner with Stage.Box or by anchors with Pin and Stretch, then one
 * thing is changed and WorldRect is read. Most changes show at once; the canvas test lets a frame
 * pass after the display has changed.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests.UI;

public class RectTransformTests
{
    readonly Stage stage = new(1000, 1000);

    [Theory]
    [InlineData(0, 0, 1, 1, 10, 10, 380, 180)] // stretched both ways with margins of 10
    [InlineData(1, 1, 1, 1, 300, 100, 100, 100)] // held by the upper right corner
    [InlineData(0, 0.5f, 1, 0.5f, 10, 50, 380, 100)] // across the middle
    public void Anchors_hold_the_rectangle_in_its_parent(
        float minX, float minY, float maxX, float maxY, float x, float y, float width, float height)
    {
        var panel = stage.Box("Panel", 100, 100, 400, 200);
        var rect = SceneObject.Rect("Part", panel).RectTransform;
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(minX, minY), new Vector2(maxX, maxY));
        // Held at one point, the rectangle hangs by its upper right corner; otherwise its pivot is
        // the middle.
        rect.Pivot = new Vector2(maxX, maxY) == new Vector2(minX, minY) ? Vector2.One : new Vector2(0.5f);
        // SizeDelta is added to the distance between the anchors. Where they coincide it is the
        // size itself, where they span the parent -20 leaves a margin of 10 on each side: 400 - 20
        // = 380.
        rect.SizeDelta = new Vector2(minX == maxX ? 100 : -20, minY == maxY ? 100 : -20);

        var world = rect.WorldRect;

        Assert.Equal(new Rect(100 + x, 100 + y, width, height), world);
    }

    [Fact]
    public void Resizing_a_parent_moves_what_is_anchored_below()
    {
        var panel = stage.Box("Panel", 0, 0, 400, 200);
        var corner = SceneObject.Rect("Corner", panel).RectTransform;
        corner.Pin(Vector2.One, new Vector2(-10, -20), new Vector2(50, 50));
        var inner = SceneObject.Rect("Inner", corner).RectTransform;
        inner.Stretch();

        panel.SizeDelta = new Vector2(600, 300);

        // The distances to the upper right corner stay, so X is 600 - 10 - 50 = 540 and Y is 300 -
        // 20 - 50 = 230.
        Assert.Equal(new Rect(540, 230, 50, 50), corner.WorldRect);
        Assert.Equal(corner.WorldRect, inner.WorldRect);
        Assert.Equal(new Vector2(-10, -20), corner.AnchoredPosition);
    }

    [Fact]
    public void Offsets_move_one_edge_and_leave_the_other()
    {
        var rect = stage.Box("Box", 100, 100, 200, 200);
        rect.Pivot = new Vector2(0.25f, 0.75f);
        // Read after the pivot is set, so that the comparison shows the effect of the offset
        // alone. The uneven pivot would reveal an edge that moves along.
        var before = rect.WorldRect;

        rect.OffsetMin -= new Vector2(30, 10);

        Assert.Equal(Rect.FromMinMax(before.Min - new Vector2(30, 10), before.Max), rect.WorldRect);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_parent_keeps_the_world_place_or_the_anchored_one(bool keepWorld)
    {
        var (left, right) = (stage.Box("Left", 0, 0, 100, 100), stage.Box("Right", 500, 0, 300, 300));
        var rect = SceneObject.Rect("Moved", left).RectTransform;
        rect.Pin(Vector2.One, new Vector2(-5, -5), new Vector2(20, 20));

        rect.SetParent(right, keepWorld);

        // In the old parent the corner is at 100 - 5 - 20 = 75. The same anchored place in the new
        // one gives 800 - 25 = 775 and 300 - 25 = 275.
        Assert.Equal(keepWorld ? new Vector2(75, 75) : new Vector2(775, 275), rect.WorldRect.Min);
    }

    [Fact]
    public void The_canvas_scales_its_layout_to_fit_and_gives_the_longer_side_more_room()
    {
        stage.Canvas.Reference = new Vector2(1080, 1920);
        Display.Set(540, 1200);
        stage.Step();

        // The width allows a scale of 540 / 1080 = 0.5, the height 0.625. The smaller one counts,
        // so the height becomes 1200 / 0.5 = 2400 units.
        Assert.Equal(new Vector2(1080, 2400), stage.Canvas.Rect.Size);
        Assert.Equal(new Rect(0, 0, 540, 1200), stage.Canvas.Rect.WorldRect);
    }

    [Fact]
    public void A_copy_under_another_parent_is_placed_by_its_anchors_there()
    {
        var (small, large) = (stage.Box("Small", 0, 0, 100, 100), stage.Box("Large", 200, 0, 400, 400));
        var original = SceneObject.Rect("Full", small).RectTransform;
        original.Stretch();

        var copy = original.Owner.Copy(large).RectTransform;

        Assert.Equal(large.WorldRect, copy.WorldRect);
    }
}
