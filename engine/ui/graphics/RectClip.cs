using System.Numerics;

namespace Engine.UI;

/// <summary>Shows what lies below its object only within its rectangle, which must be upright on the screen.</summary>
public sealed class RectClip : Component, IClip
{
    /// <summary>Moves the edges inwards: left, bottom, right, top.</summary>
    public Vector4 Padding;

    /// <summary>How far the edges fade out, in layout units across and up.</summary>
    public Vector2 Softness;

    bool IClip.HoldsBelow => true;

    Rect IClip.Area
    {
        get
        {
            var area = Owner.RectTransform.WorldRect;
            if (Padding == Vector4.Zero)
                return area;
            var scale = Transform.LossyScale.X;
            return Rect.FromMinMax(
                area.Min + new Vector2(Padding.X, Padding.Y) * scale,
                Vector2.Max(area.Min, area.Max - new Vector2(Padding.Z, Padding.W) * scale));
        }
    }

    bool IClip.LetsThrough(Vector2 world) => ((IClip)this).Area.Contains(world);

    protected override void OnEnable() => Canvas.MarkOrder(Transform);
    protected override void OnDisable() => Canvas.MarkOrder(Transform);
}
