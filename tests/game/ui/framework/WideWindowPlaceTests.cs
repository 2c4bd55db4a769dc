/*
 * Moves a sheet 1200 below its place and turns the display from tall to wide and back; its anchor
 * may change, its offset may not.
 */
using System.Numerics;

namespace Game.Tests.Ui;

public class WideWindowPlaceTests
{
    [Fact]
    public void What_has_sunk_out_of_sight_stays_there_when_the_window_changes_its_shape()
    {
        Display.Set(540, 960);
        _ = new World();
        var sheet = SceneObject.Rect("Sheet").Add<WideWindowPlace>();
        var rect = sheet.Owner.RectTransform;
        rect.AnchoredPosition += new Vector2(0, -1200);
        Display.Set(1280, 720);
        Assert.Equal((1f, new Vector2(0, -1200)), (rect.AnchorMin.X, rect.AnchoredPosition));
        // Lifting it by the same 1200 must land on exactly zero.
        rect.AnchoredPosition += new Vector2(0, 1200);
        Display.Set(540, 960);
        Assert.Equal((0.5f, Vector2.Zero), (rect.AnchorMin.X, rect.AnchoredPosition));
    }
}
