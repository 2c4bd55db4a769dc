using Engine.UI;

/// <summary>Brings an entry of a scrolling list into sight. The entry hangs directly below the content.</summary>
public static class ScrollRectExtension
{
    const int Across = 0, Up = 1;
    const float BeLeft = 0, BeBottom = 0, BeRight = 1, BeTop = 1, Centering = 0.5f;

    public static float ScrollToHorizontalBeLeft(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToHorizontalCore(target, BeLeft, isApply);

    public static float ScrollToHorizontalBeRight(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToHorizontalCore(target, BeRight, isApply);

    public static float ScrollToHorizontalCentering(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToHorizontalCore(target, Centering, isApply);

    public static float ScrollToVerticalBeBottom(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToVerticalCore(target, BeBottom, isApply);

    public static float ScrollToVerticalBeTop(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToVerticalCore(target, BeTop, isApply);

    public static float ScrollToVerticalCentering(this ScrollRect view, RectTransform target, bool isApply = true)
        => view.ScrollToVerticalCore(target, Centering, isApply);

    /// <param name="align">Where the entry comes to lie: 0 at the near edge, 1 at the far one.</param>
    /// <returns>The normalised position for that; 0 when there is nothing to scroll.</returns>
    public static float ScrollToHorizontalCore(this ScrollRect view, RectTransform target, float align, bool isApply)
        => Scroll(view, target, Across, align, isApply);

    /// <inheritdoc cref="ScrollToHorizontalCore"/>
    public static float ScrollToVerticalCore(this ScrollRect view, RectTransform target, float align, bool isApply)
        => Scroll(view, target, Up, align, isApply);

    public static bool IsInRectHorizontal(this ScrollRect view, RectTransform target) => IsInRect(view, target, Across);
    public static bool IsInRectVertical(this ScrollRect view, RectTransform target) => IsInRect(view, target, Up);

    /// <summary>The rectangle's left edge in its parent's space.</summary>
    public static float GetPosX(this RectTransform r) => r.LocalPosition.X + r.Rect.X;

    /// <summary>The rectangle's lower edge in its parent's space.</summary>
    public static float GetPosY(this RectTransform r) => r.LocalPosition.Y + r.Rect.Y;

    static float Scroll(ScrollRect view, RectTransform target, int axis, float align, bool isApply)
    {
        if (!IsScrollable(view, axis))
            return 0;
        var position = PositionFor(view, target, axis, align);
        if (isApply)
            view.SetNormalized(axis, position);
        return position;
    }

    /// <summary>Whole or in part: the view stands between the places where the entry touches its edges.</summary>
    static bool IsInRect(ScrollRect view, RectTransform target, int axis)
    {
        if (!IsScrollable(view, axis))
            return true;
        var current = Math.Clamp(view.NormalizedPosition[axis], 0, 1);
        return PositionFor(view, target, axis, 1) <= current && current <= PositionFor(view, target, axis, 0);
    }

    static bool IsScrollable(ScrollRect view, int axis)
        => view.Content.IsAlive() && view.Content.Size[axis] > ViewSize(view, axis);

    static float PositionFor(ScrollRect view, RectTransform target, int axis, float align)
    {
        var content = view.Content!;
        var size = ViewSize(view, axis);
        var edge = (axis == Across ? target.GetPosX() : target.GetPosY()) - content.Rect.Min[axis];
        return Math.Clamp((edge + (target.Size[axis] - size) * align) / (content.Size[axis] - size), 0, 1);
    }

    static float ViewSize(ScrollRect view, int axis) => (view.Viewport.OrNull() ?? view.Owner.RectTransform).Size[axis];
}
