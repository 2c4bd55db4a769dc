using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Corners and distances of rectangles whose y grows upwards.</summary>
public static class Extensions
{
    public static Vector2 LeftTop(this Rect rect) => new(rect.X, rect.Top);
    public static Vector2 LeftBottom(this Rect rect) => rect.Min;
    public static Vector2 RightTop(this Rect rect) => rect.Max;
    public static Vector2 RightBottom(this Rect rect) => new(rect.Right, rect.Y);

    public static float DistanceAxis(this Vector2 a, Vector2 b, bool isHorizontal)
        => isHorizontal ? Math.Abs(a.X - b.X) : Math.Abs(a.Y - b.Y);

    public static Vector2 ToVector2(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 ToVector3(this Vector2 v) => new(v, 0);
    public static Vector3 XZ(this Vector3 v) => v with { Y = 0 };
    public static Vector2 Abs(this Vector2 v) => Vector2.Abs(v);

    /// <summary>Puts the transform's pivot on the same relative point of a rectangle in its parent's space.</summary>
    public static void ApplyPosition(this RectTransform target, Rect rect)
        => target.LocalPosition = new Vector3(rect.Min + rect.Size * target.Pivot, target.LocalPosition.Z);

    /// <summary>Makes the target cover a rectangle in the parent's own space, whatever its anchors are.</summary>
    public static void ApplyRect(this RectTransform target, Rect rect, RectTransform parent)
    {
        var outer = parent.Rect;
        target.OffsetMin = rect.Min - (outer.Min + outer.Size * target.AnchorMin);
        target.OffsetMax = rect.Max - (outer.Min + outer.Size * target.AnchorMax);
    }
}
