using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>The pivot of an interface object across or up.</summary>
public sealed class TweenDataPivot : TweenDataActionBase<TweenPivotManeuver>
{
    [field: Saved] public Axis TargetAxis { get; set; }

    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

public sealed class TweenPivotManeuver : TweenActionManeuverFloat<TweenDataPivot>
{
    /// <summary>None for objects that have no pivot, or along an axis that it lacks.</summary>
    RectTransform? Rect => data.TargetAxis == Axis.Z ? null : target as RectTransform;

    protected override float GetValue() => Rect?.Pivot[(int)data.TargetAxis] ?? 0f;

    protected override void SetValue(float value)
    {
        if (Rect is not { } rect)
            return;
        var pivot = rect.Pivot;
        pivot[(int)data.TargetAxis] = value;
        rect.Pivot = pivot;
    }
}
