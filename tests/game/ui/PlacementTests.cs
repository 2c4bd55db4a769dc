/*
 * Checks two placement helpers: the margin that keeps a screen inside the safe area, and
 * ApplyRect, which lays an object over a rectangle given in its parent's space.
 */
using System.Numerics;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class PlacementTests
{
    [Fact]
    public void A_screen_keeps_clear_of_notches_also_when_it_turns()
    {
        // The safe area leaves 100 pixels free below and 2340 - 2240 = 100 above. The canvas has
        // half the window's resolution, so the offsets are 50. Turned, 120 pixels on the left
        // become 60.
        Display.Set(1080, 2340, safeArea: new Rect(0, 100, 1080, 2140));
        var world = new World();
        var canvas = SceneObject.Rect("canvas").Add<Canvas>();
        canvas.Reference = new Vector2(540, 1170);
        var screen = SceneObject.Rect("screen", canvas.Transform).RectTransform;
        screen.Stretch();
        screen.Owner.Add<SafeAreaMargin>();
        Assert.Equal("<0, 50> <0, -50>", Margins());
        Display.Set(2340, 1080, safeArea: new Rect(120, 0, 2220, 1080));
        canvas.Reference = new Vector2(1170, 540);
        Assert.Equal("<60, 0> <0, 0>", Margins());

        string Margins()
        {
            world.Step(0.1f);
            world.Step(0.1f);
            return $"{screen.OffsetMin} {screen.OffsetMax}";
        }
    }

    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f)]
    [InlineData(0, 1, 0.2f)]
    public void An_object_covers_a_rectangle_whatever_its_anchors(float anchorMin, float anchorMax, float pivot)
    {
        _ = new World();
        var parent = SceneObject.Rect("parent").RectTransform;
        parent.SizeDelta = new Vector2(300, 200);
        var target = SceneObject.Rect("target", parent).RectTransform;
        (target.AnchorMin, target.AnchorMax, target.Pivot) = (new Vector2(anchorMin), new Vector2(anchorMax), new Vector2(pivot));
        target.ApplyRect(new Rect(-100, 20, 50, 60), parent);
        Assert.Equal(new Vector2(50, 60), target.Size);
        // Position plus the rectangle's own minimum gives the lower left corner whatever the
        // pivot, so one expectation serves both cases.
        Assert.Equal(new Vector2(-100, 20), target.LocalPosition.ToVector2() + target.Rect.Min);
    }
}
