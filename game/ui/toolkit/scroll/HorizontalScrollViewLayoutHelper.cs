/*
 * Sets items in one row from left to right for a ScrollView. Alignment walks the whole list with a
 * cursor and returns the room needed, while CalculateNextRect and CalculatePrevRect place one item
 * against its neighbour, as a wrapping list needs.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>One item beside the other.</summary>
public sealed class HorizontalScrollViewLayoutHelper : ScrollViewLayoutHelper
{
    public enum Anchor { Top, Center, Bottom }

    public Anchor m_Anchor;

    public override int IndexShiftCount => 1;

    public override Vector2 Alignment<T>(RectTransform content, CircularList<T> items)
    {
        var (cursor, total) = (Start(content), PaddingSize);
        for (var i = 0; i < items.Count; i++)
        {
            var room = items[i].Rect.Size + spacing;
            // Half the spacing goes to either side: a width of 100 with spacing 10 puts the middle
            // 55 past the cursor.
            items[i].SetPosition(Anchored(cursor + room * new Vector2(0.5f, -0.5f), items[i].Rect, content.Rect), content);
            total = new Vector2(total.X + room.X, Math.Max(total.Y, room.Y));
            cursor.X += room.X;
        }
        return total;
    }

    Vector2 Anchored(Vector2 center, Rect item, Rect content) => m_Anchor switch
    {
        Anchor.Center => center with { Y = content.Center.Y },
        Anchor.Bottom => center with { Y = content.Y + padding.bottom + item.Height / 2 },
        _ => center,
    };

    public override Rect CalculateNextRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var item = items[index].Rect;
        return WithLeftTop(items[items.WrapIndex(index, 1)].Rect, item.Right + spacing.X, item.Top);
    }

    public override Rect CalculatePrevRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var (item, previous) = (items[index].Rect, items[items.WrapIndex(index, -1)].Rect);
        // WithLeftTop wants the left edge, so the previous item's width comes off too: 300 - 10 -
        // 80 = 210.
        return WithLeftTop(previous, item.X - spacing.X - previous.Width, item.Top);
    }
}
