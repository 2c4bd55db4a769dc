using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Children of one size in rows, or in columns when <see cref="Vertical"/>,
/// wrapped where the room ends or after a fixed number.
/// </summary>
public sealed class GridLayout : LayoutGroup
{
    [Saved] Vector2 cellSize = new(100);
    [Saved] Vector2 spacing;
    [Saved] bool vertical;
    [Saved] int count;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Fills column after column instead of row after row.</summary>
    public bool Vertical { get => vertical; set => Set(ref vertical, value); }

    /// <summary>How many stand in a row (or column); 0 as many as fit.</summary>
    public int Count { get => count; set => Set(ref count, value); }

    int MainAxis => vertical ? 1 : 0;

    int Fitting(int axis)
        => Math.Max(1, (int)((Rect.Size[axis] - PaddingAlong(axis) + spacing[axis] + 0.001f) / (cellSize[axis] + spacing[axis])));

    (int Columns, int Rows) Shape()
    {
        var total = Children(refresh: false).Count;
        var main = Math.Max(1, Math.Min(count > 0 ? count : Fitting(MainAxis), Math.Max(1, total)));
        var cross = (total + main - 1) / main;
        return vertical ? (cross, main) : (main, cross);
    }

    float Room(int axis, int cells) => cells == 0 ? 0 : cells * (cellSize[axis] + spacing[axis]) - spacing[axis];

    public override void Measure(int axis)
    {
        var total = Children(refresh: false).Count;
        var (columns, rows) = Shape();
        var wanted = axis == 0 ? columns : rows;
        if (axis == MainAxis && count == 0)
        {
            // Free to wrap, it needs one cell and would like a square.
            MinTotal[axis] = Room(axis, Math.Min(1, total)) + PaddingAlong(axis);
            wanted = (int)MathF.Ceiling(MathF.Sqrt(total));
            PreferredTotal[axis] = Room(axis, wanted) + PaddingAlong(axis);
        }
        else
            MinTotal[axis] = PreferredTotal[axis] = Room(axis, wanted) + PaddingAlong(axis);
        FlexibleTotal[axis] = -1;
    }

    protected internal override void Arrange(int axis)
    {
        var children = Children(refresh: false);
        var (columns, rows) = Shape();
        var cells = axis == 0 ? columns : rows;
        for (var i = 0; i < children.Count; i++)
        {
            var place = axis == MainAxis ? i % cells : i / (axis == 0 ? rows : columns);
            // A last line that isn't full keeps to the same side, or to the middle, as the whole.
            var together = axis == MainAxis ? Math.Min(cells, children.Count - i + place) : cells;
            var first = PaddingBefore(axis) + (Rect.Size[axis] - PaddingAlong(axis) - Room(axis, together)) * AlignBefore(axis);
            Place(children[i], axis, first + place * (cellSize[axis] + spacing[axis]), cellSize[axis]);
        }
    }
}
