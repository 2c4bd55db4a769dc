/*
 * Moves, sizes and scales layout rectangles one axis at a time. Each setter for a single axis
 * copies the current vector, replaces one component and writes the copy back, so the other axis
 * keeps its value.
 */
using Engine.UI;

/// <summary>One coordinate at a time.</summary>
public static class RectTransformExtensions
{
    public static void SetAnchoredPositionX(this RectTransform r, float x) => r.AnchoredPosition = r.AnchoredPosition with { X = x };
    public static void SetAnchoredPositionY(this RectTransform r, float y) => r.AnchoredPosition = r.AnchoredPosition with { Y = y };
    public static void SetSizeDelta(this RectTransform r, float x, float y) => r.SizeDelta = new Vector2(x, y);
    public static void SetSizeDeltaX(this RectTransform r, float x) => r.SizeDelta = r.SizeDelta with { X = x };
    public static void SetSizeDeltaY(this RectTransform r, float y) => r.SizeDelta = r.SizeDelta with { Y = y };
    /// <summary>
    /// Relative, unlike the setters: adding 10 to a width of 50 gives 60, and the zero leaves the
    /// height alone.
    /// </summary>
    public static void AddSizeDeltaX(this RectTransform r, float x) => r.SizeDelta += new Vector2(x, 0);
    public static void AddSizeDeltaY(this RectTransform r, float y) => r.SizeDelta += new Vector2(0, y);

    /// <summary>In width and height.</summary>
    public static void SetTweenScale(this RectTransform r, float scale) => r.LocalScale = r.LocalScale with { X = scale, Y = scale };

    /// <summary>
    /// An empty span does nothing; each Z scale stays, as SetTweenScale replaces only X and Y.
    /// </summary>
    public static void SetTweenScaleList(this ReadOnlySpan<RectTransform> all, float scale)
    {
        foreach (var r in all)
            r.SetTweenScale(scale);
    }
}
