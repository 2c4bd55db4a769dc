/*
 * Lays its own rect over a target, or over a given place in its parent, widened by the padding.
 * The target is remembered, so enabling, a new padding or, if asked for, each late update fits the
 * frame again. Both ways end in Resize, after the position is set.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Frames something of the interface, or a place in its own parent.</summary>
public sealed class TargetRectFitter : Component
{
    static readonly Vector2 Center = new(0.5f);

    RectTransform? targetRect;

    /// <summary>Left, right, top and bottom, in units of the layout.</summary>
    [Saved] Vector4 padding;

    /// <summary>The target moves.</summary>
    [field: Saved] public bool FitOnLateUpdate { get; set; }

    public Vector4 Padding
    {
        get => padding;
        set
        {
            padding = value;
            Refit();
        }
    }

    protected override void OnEnable() => Refit();

    protected override void OnLateUpdate()
    {
        if (FitOnLateUpdate)
            Refit();
    }

    void Refit() => FitTo(targetRect.OrNull());

    public void FitTo(RectTransform? target)
    {
        targetRect = target;
        if (target is null || Transform.Parent is not { } parent)
            return;
        var (rect, scale) = (target.Rect, target.LossyScale);
        // Uneven padding shifts the middle by half the difference: with 10 left and 30 right it
        // moves 10 to the right, while Resize adds 40 to the width.
        var middle = new Vector3(rect.Center + new Vector2(padding.Y - padding.X, padding.Z - padding.W) / 2, 0);
        Transform.Position = target.TransformPoint(middle);
        Transform.Rotation = target.Rotation;
        // Turns the target's units into the parent's: a width of 100 at scale 2 under a parent of
        // scale 0.5 becomes 400.
        Resize(rect.Size * new Vector2(scale.X / parent.LossyScale.X, scale.Y / parent.LossyScale.Y));
    }

    /// <param name="place">In the parent's own units.</param>
    public void FitTo(Rect place)
    {
        // Otherwise the next refit would pull the frame back to the earlier target.
        targetRect = null;
        Transform.LocalPosition = new Vector3(place.Center + new Vector2(padding.Y - padding.X, padding.Z - padding.W) / 2, 0);
        Resize(place.Size);
    }

    void Resize(Vector2 size)
    {
        var own = Owner.RectTransform;
        // Changing the anchors can move the rect, so its position is kept and put back.
        var place = own.LocalPosition;
        (own.AnchorMin, own.AnchorMax, own.SizeDelta) = (Center, Center, size + new Vector2(padding.X + padding.Y, padding.Z + padding.W));
        own.LocalPosition = place;
    }
}
