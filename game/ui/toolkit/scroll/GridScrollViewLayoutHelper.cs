/*
 * Places items in lines of m_ColumnCount for a ScrollView, in two ways. Alignment lays out the
 * whole list from the content's start and returns the room it takes. CalculateNextRect and
 * CalculatePrevRect derive one item's rect from items already placed, which lets a wrapping list
 * grow from whichever item is in view. Both work out where a line begins from the index modulo
 * m_ColumnCount.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>Lines of several items each.</summary>
public sealed class GridScrollViewLayoutHelper : ScrollViewLayoutHelper
{
    public enum Anchor { Left, Center, Right }

    /// <summary>The way in which a line runs; the lines follow each other along the other one.</summary>
    public enum Axis { Vertical, Horizontal }

    public Anchor m_Anchor;
    public Axis m_Axis;

    /// <summary>Items a line.</summary>
    public int m_ColumnCount = 5;

    public bool IsVertival => m_Axis == Axis.Vertical;
    /// <summary>
    /// A wrapping list is turned by a whole line at a time, so items keep their column: with 5 a
    /// line, index 7 becomes 2.
    /// </summary>
    public override int IndexShiftCount => m_ColumnCount;

    public override Vector2 Alignment<T>(RectTransform content, CircularList<T> items)
    {
        var (lineStart, total) = (Start(content), PaddingSize);
        for (var first = 0; first < Math.Max(1, items.Count); first += m_ColumnCount)
        {
            var (cursor, largest) = (lineStart, Vector2.Zero);
            for (var i = first; i < Math.Min(first + m_ColumnCount, items.Count); i++)
            {
                var room = items[i].Rect.Size + spacing;
                items[i].SetPosition(cursor + room * new Vector2(0.5f, -0.5f), content);
                largest = Vector2.Max(largest, room);
                cursor += IsVertival ? new Vector2(0, -room.Y) : new Vector2(room.X, 0);
            }
            // Adds up line by line, so it measures the content across the lines, not along them.
            total += largest;
            lineStart += IsVertival ? new Vector2(largest.X, 0) : new Vector2(0, -largest.Y);
        }
        return total;
    }

    public override Rect CalculateNextRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var next = items.WrapIndex(index, 1);
        var (item, rect) = (items[index].Rect, items[next].Rect);
        if (next % m_ColumnCount != 0)
            return IsVertival ? WithLeftTop(rect, item.X, item.Y - spacing.Y) : WithLeftTop(rect, item.Right + spacing.X, item.Top);
        // With 5 a line, index 4 leads to 5, which opens a line beside item 0, the first of the
        // old one.
        var first = items[index - index % m_ColumnCount].Rect;
        return IsVertival ? WithLeftTop(rect, first.Right + spacing.X, first.Top) : WithLeftTop(rect, first.X, first.Y - spacing.Y);
    }

    public override Rect CalculatePrevRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var (item, rect) = (items[index].Rect, items[items.WrapIndex(index, -1)].Rect);
        if (index % m_ColumnCount != 0)
            return IsVertival ? WithRightBottom(rect, item.Right, item.Top + spacing.Y) : WithRightBottom(rect, item.X - spacing.X, item.Y);
        // The line before ends where this one would end if it were full.
        var lineEnd = index + m_ColumnCount - 1;
        // With 12 items, 5 a line and index 10, lineEnd is 14 and missing 3: the edge comes from
        // item 11, moved on by three rooms of this item's size.
        var missing = Math.Max(0, lineEnd - items.Count + 1);
        var last = items[lineEnd - missing].Rect;
        var extra = missing * (item.Size + spacing);
        return IsVertival
            ? WithRightBottom(rect, last.X - spacing.X, last.Y - extra.Y)
            : WithRightBottom(rect, last.Right + extra.X, last.Top + spacing.Y);
    }
}
