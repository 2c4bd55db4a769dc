/*
 * Turns the target about one axis by adding the curve's value to angles stored in OnInit. Each
 * step writes all three angles, so the other two return to their stored values.
 */
namespace UI.TweenAnimation;

/// <summary>The angle about one axis, in degrees.</summary>
public sealed class TweenDataRotateAxis : TweenDataActionBase<TweenRotateManeuver>
{
    [field: Saved] public Axis TargetAxis { get; set; }

    /// <summary>Counts from the angle that the target had at first.</summary>
    [field: Saved] public bool IsRelative { get; set; } = true;
}

public sealed class TweenRotateManeuver : TweenActionManeuverBase<TweenDataRotateAxis, Vector3>
{
    Vector3 baseEulerAngles;

    protected override void OnInit()
        => baseEulerAngles = data.IsRelative ? target.LocalEuler : target.LocalEuler.With(data.TargetAxis, 0f);

    protected override Vector3 GetValue() => target.LocalEuler;
    protected override void SetValue(Vector3 value) => target.LocalEuler = value;

    /// <summary>
    /// Adds to the stored angle, not the present one, so steps don't pile up: 30 and 45 give 75
    /// every time.
    /// </summary>
    protected override Vector3 GetStartValue(float value)
        => baseEulerAngles.With(data.TargetAxis, baseEulerAngles[(int)data.TargetAxis] + value);

    protected override void Animate(float value) => SetValue(GetStartValue(value));
}
