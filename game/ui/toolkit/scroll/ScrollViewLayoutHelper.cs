using Engine.UI;

namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>Something that a scroll layout places. Its rectangle counts in the content's own space.</summary>
public interface IScrollViewLayoutItem
{
    Rect Rect { get; }
    void SetPosition(Vector2 center, RectTransform content);
}

/// <summary>Arranges the items of the scroll view on the same object.</summary>
public abstract class ScrollViewLayoutHelper : Component
{
    [Serializable]
    public record struct Padding(int left, int right, int top, int bottom)
    {
        public int left = left;
        public int right = right;
        public int top = top;
        public int bottom = bottom;
    }

    /// <summary>Between neighbours; half of it belongs to each.</summary>
    public Vector2 spacing;
    public Padding padding;

    /// <summary>How many items make a line.</summary>
    public abstract int IndexShiftCount { get; }

    /// <summary>Places all items and gives the size that the content needs.</summary>
    public abstract Vector2 Alignment<T>(RectTransform content, CircularList<T> items) where T : IScrollViewLayoutItem;

    /// <summary>Where the item after this one belongs.</summary>
    public abstract Rect CalculateNextRect<T>(CircularList<T> items, int index, RectTransform content) where T : IScrollViewLayoutItem;

    /// <summary>Where the item before this one belongs.</summary>
    public abstract Rect CalculatePrevRect<T>(CircularList<T> items, int index, RectTransform content) where T : IScrollViewLayoutItem;

    protected Vector2 PaddingSize => new(padding.left + padding.right, padding.top + padding.bottom);

    /// <summary>Where the first item's room begins.</summary>
    protected Vector2 Start(RectTransform content) => content.Rect.LeftTop() + new Vector2(padding.left, -padding.top);

    protected static Rect WithLeftTop(Rect item, float left, float top) => item with { X = left, Y = top - item.Height };
    protected static Rect WithRightBottom(Rect item, float right, float bottom) => item with { X = right - item.Width, Y = bottom };
}
