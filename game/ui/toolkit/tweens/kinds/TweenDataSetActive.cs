namespace UI.TweenAnimation;

/// <summary>Shows the target while the curve is above a half.</summary>
public sealed class TweenDataSetActive : TweenDataActionBase<TweenDataSetActiveManeuver>;

public sealed class TweenDataSetActiveManeuver : TweenActionManeuverBase<TweenDataSetActive, bool>
{
    /// <summary>A reset shows the target in any case.</summary>
    protected override bool GetValue() => true;

    protected override void SetValue(bool value) => target.Owner.SetActiveCheck(value);
    protected override bool GetStartValue(float value) => value > 0.5f;
    protected override void Animate(float value) => SetValue(GetStartValue(value));
}
