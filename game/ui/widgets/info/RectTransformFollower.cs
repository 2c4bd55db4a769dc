using Engine.UI;

namespace Mewkin2;

/// <summary>Stays at a point of another rectangle, and grows with it.</summary>
public sealed class RectTransformFollower : Component
{
    public RectTransform? targetRect;

    /// <summary>In halves of the target's size: (1, 0) is the middle of its right edge.</summary>
    public Vector2 anchor;
    public Vector2 offsetPos;
    public Vector3 localScale = Vector3.One;

    protected override void OnLateUpdate() => UpdateRect();

    public void UpdateRect()
    {
        if (!targetRect.IsAlive())
            return;
        var scale = new Vector2(targetRect.LocalScale.X, targetRect.LocalScale.Y);
        var rect = Owner.RectTransform;
        rect.AnchoredPosition = targetRect.AnchoredPosition + (targetRect.Size * 0.5f * anchor + offsetPos) * scale;
        rect.LocalScale = localScale * new Vector3(scale, 1f);
    }
}
