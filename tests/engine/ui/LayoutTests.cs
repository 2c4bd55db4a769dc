/*
 * Checks how rows, columns and grids place and size their children. The tests build a group at the
 * lower left corner of the canvas, fill it, and let a frame pass so that the layout has run before
 * rectangles are read; the rebuild test does without the frame. Y counts upwards, so the first row
 * of a grid has the highest Y.
 */
using System.Numerics;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

public class LayoutTests
{
    readonly Stage stage = new(1000, 1000);

    T Group<T>(float width = 500, float height = 200) where T : LayoutGroup => stage.Box<T>("Group", 0, 0, width, height);

    /// <summary>
    /// The size is given twice: SizeDelta holds where the group leaves sizes alone, Preferred
    /// counts where it controls them.
    /// </summary>
    static RectTransform Child(LayoutGroup group, float width, float height, float min = -1, float flexible = -1)
    {
        var rect = SceneObject.Rect("Child", group.Transform).RectTransform;
        rect.SizeDelta = new Vector2(width, height);
        var element = rect.Owner.Add<LayoutElement>();
        (element.Min, element.Preferred, element.Flexible) = (new Vector2(min), new Vector2(width, height), new Vector2(flexible));
        return rect;
    }

    [Fact]
    public void A_row_places_its_children_one_after_the_other()
    {
        var row = Group<HorizontalLayout>();
        (row.Padding, row.Spacing, row.Align) = (new Vector4(10, 0, 10, 0), 5, new Vector2(0, 0.5f));
        var (a, b) = (Child(row, 100, 50), Child(row, 60, 100));

        stage.Step();

        // The first starts at the padding of 10, the second at 10 + 100 + 5 = 115. Centred in a
        // height of 200 they stand at (200 - 50) / 2 = 75 and (200 - 100) / 2 = 50.
        Assert.Equal(new Rect(10, 75, 100, 50), a.WorldRect);
        Assert.Equal(new Rect(115, 50, 60, 100), b.WorldRect);
    }

    /// <summary>
    /// At 120 the minimums take 40, and the other 80 are half of the 160 wanted beyond them, so
    /// each gets 20 + 40 = 60.
    /// </summary>
    [Theory]
    [InlineData(500, 100, 400)] // the flexible one takes what is left
    [InlineData(200, 100, 100)] // both as they like
    [InlineData(120, 60, 60)] // both give way alike between 20 and 100
    public void Controlled_children_share_the_room(float width, float first, float second)
    {
        var row = Group<HorizontalLayout>(width);
        row.ControlWidth = true;
        var (a, b) = (Child(row, 100, 50, min: 20), Child(row, 100, 50, min: 20, flexible: 1));

        stage.Step();

        Assert.Equal((first, second), (a.Size.X, b.Size.X));
    }

    [Fact]
    public void A_panel_grows_with_the_text_in_its_column()
    {
        var column = Group<VerticalLayout>(300, 10);
        (column.ControlWidth, column.ControlHeight) = (true, true);
        column.Owner.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var label = SceneObject.Rect("Label", column.Transform).Add<Label>();
        label.Text = "ねこ";
        stage.Step();
        var oneLine = column.Owner.RectTransform.Size.Y;

        label.Text = string.Concat(Enumerable.Repeat("ねこのしま", 10));
        stage.Step();

        Assert.True(oneLine > 30);
        // The height of one line, measured first, is the unit: the panel must be as many times
        // higher as the label has lines.
        Assert.Equal(Math.Round(oneLine * label.Block.LineCount), Math.Round(column.Owner.RectTransform.Size.Y));
        Assert.True(label.Block.LineCount > 3);
    }

    [Fact]
    public void A_grid_wraps_where_its_room_ends()
    {
        var grid = Group<GridLayout>(250, 400);
        (grid.CellSize, grid.Spacing) = (new Vector2(100, 50), new Vector2(10));
        var cells = Enumerable.Range(0, 5).Select(_ => Child(grid, 1, 1)).ToArray();

        stage.Step();

        // Two cells and a gap take 210 of 250, a third would need 320. Rows go down from 400 - 50
        // = 350 in steps of 60.
        Assert.Equal([new(0, 350), new(110, 350), new(0, 290), new(110, 290), new(0, 230)], cells.Select(c => c.WorldRect.Min));
    }

    [Fact]
    public void A_last_row_that_is_not_full_stands_in_the_middle_with_the_rest()
    {
        var grid = Group<GridLayout>(250, 400);
        (grid.CellSize, grid.Spacing, grid.Align) = (new Vector2(100, 50), new Vector2(10), new Vector2(0.5f, 1));
        var cells = Enumerable.Range(0, 3).Select(_ => Child(grid, 1, 1)).ToArray();

        stage.Step();

        // The full row leaves 40, so it starts at 20; the single cell below is centred for itself
        // at (250 - 100) / 2 = 75.
        Assert.Equal([20, 130, 75], cells.Select(c => c.WorldRect.X));
    }

    [Fact]
    public void Hidden_and_ignored_children_leave_no_gap()
    {
        var row = Group<HorizontalLayout>();
        var (a, b, c) = (Child(row, 100, 50), Child(row, 100, 50), Child(row, 100, 50));
        // This frame lays out all three, so the next one has to notice the changes.
        stage.Step();

        a.Owner.SetActive(false);
        b.Owner.Get<LayoutElement>()!.Ignore = true;
        stage.Step();

        Assert.Equal(0, c.WorldRect.X);
    }

    [Fact]
    public void A_rebuild_takes_effect_within_the_call()
    {
        var column = Group<VerticalLayout>();
        var inner = SceneObject.Rect("Inner", column.Transform).Add<HorizontalLayout>();
        inner.Owner.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        inner.Spacing = 10;
        Child(inner, 100, 50);
        Child(inner, 100, 50);

        // No frame passes here, so the width of 100 + 10 + 100 must come from this call, also for
        // a group nested in the given one.
        Layout.RebuildNow(column.Owner.RectTransform);

        Assert.Equal(210, inner.Owner.RectTransform.Size.X);
    }
}
