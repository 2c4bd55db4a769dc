/*
 * Stacks items downwards from the content's upper left corner, in a space where Y grows upwards.
 * Alignment places everything in one pass, while CalculateNextRect and CalculatePrevRect work from
 * the rectangle of a single item. Both ways must keep the same gap, spacing.Y between neighbouring
 * edges.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>One item below the other.</summary>
public sealed class VerticalScrollViewLayoutHelper : ScrollViewLayoutHelper
{
    public enum Anchor { Left, Center, Right }

    public Anchor m_Anchor;

    public override int IndexShiftCount => 1;

    public override Vector2 Alignment<T>(RectTransform content, CircularList<T> items)
    {
        var (cursor, total) = (Start(content), PaddingSize);
        for (var i = 0; i < items.Count; i++)
        {
            // The item is centred in a room that is larger by the spacing. With a top padding of
            // 5, a spacing of 10 and heights of 40, the item tops lie 10 and 60 below the
            // content's top.
            var room = items[i].Rect.Size + spacing;
            items[i].SetPosition(Anchored(cursor + room * new Vector2(0.5f, -0.5f), items[i].Rect, content.Rect), content);
            total = new Vector2(Math.Max(total.X, room.X), total.Y + room.Y);
            cursor.Y -= room.Y;
        }
        return total;
    }

    Vector2 Anchored(Vector2 center, Rect item, Rect content) => m_Anchor switch
    {
        Anchor.Center => center with { X = content.Center.X },
        Anchor.Right => center with { X = content.Right - padding.right - item.Width / 2 },
        _ => center,
    };

    public override Rect CalculateNextRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var item = items[index].Rect;
        return WithLeftTop(items[items.WrapIndex(index, 1)].Rect, item.X, item.Y - spacing.Y);
    }

    public override Rect CalculatePrevRect<T>(CircularList<T> items, int index, RectTransform content)
    {
        var item = items[index].Rect;
        // Y is a lower edge, so no height is needed here, unlike for the next item.
        return items[items.WrapIndex(index, -1)].Rect with { X = item.X, Y = item.Top + spacing.Y };
    }
}
