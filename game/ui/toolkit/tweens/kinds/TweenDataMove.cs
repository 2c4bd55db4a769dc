/*
 * Moves the target along one axis. OnInit stores the base, which is the present place if relative
 * and 0 if not. Each step reads the position afresh and replaces one axis, so tweens on different
 * axes can run side by side.
 */
using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>The place on one axis; the others are left alone.</summary>
public sealed class TweenDataMove : TweenDataActionBase<TweenMoveManeuver>
{
    [field: Saved] public Axis TargetAxis { get; set; }

    /// <summary>Counts from where the target stood at first.</summary>
    [field: Saved] public bool IsRelative { get; set; } = true;
}

public sealed class TweenMoveManeuver : TweenActionManeuverBase<TweenDataMove, Vector3>
{
    float baseAxisPosition;

    protected override void OnInit() => OnUpdateBasePosition();

    protected override void OnUpdateBasePosition()
        => baseAxisPosition = data.IsRelative ? GetValue()[(int)data.TargetAxis] : 0f;

    /// <summary>Interface objects count from their anchors.</summary>
    protected override Vector3 GetValue()
        => target is RectTransform rect ? new Vector3(rect.AnchoredPosition, rect.LocalPosition.Z) : target.LocalPosition;

    protected override void SetValue(Vector3 value)
    {
        if (target is not RectTransform rect)
        {
            target.LocalPosition = value;
            return;
        }
        // Only Z goes through the local position; X and Y are anchored values.
        rect.LocalPosition = rect.LocalPosition with { Z = value.Z };
        rect.AnchoredPosition = new Vector2(value.X, value.Y);
    }

    /// <summary>
    /// A base of 100 and a curve value of -20 give 80, or -20 when not relative.
    /// </summary>
    protected override Vector3 GetStartValue(float value) => GetValue().With(data.TargetAxis, baseAxisPosition + value);
    protected override void Animate(float value) => SetValue(GetStartValue(value));
}
