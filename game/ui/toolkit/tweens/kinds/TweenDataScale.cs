/*
 * Scales the target along all axes or along one. Both maneuvers take their base in OnInit, the
 * present scale if relative and 1 if not, and multiply it by the curve's value, so steps don't
 * pile up.
 */
namespace UI.TweenAnimation;

/// <summary>A factor on the size along all axes.</summary>
public sealed class TweenDataScale : TweenDataActionBase<TweenScaleManeuver>
{
    /// <summary>Multiplies the size that the target had at first.</summary>
    [field: Saved] public bool IsRelative { get; set; } = true;

    /// <summary>
    /// Flat at 1 keeps the size; the inherited curve of 0 would shrink the target to nothing.
    /// </summary>
    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

public sealed class TweenScaleManeuver : TweenActionManeuverBase<TweenDataScale, Vector3>
{
    Vector3 baseScale;

    protected override void OnInit() => baseScale = data.IsRelative ? target.LocalScale : Vector3.One;
    protected override Vector3 GetValue() => target.LocalScale;
    protected override void SetValue(Vector3 value) => target.LocalScale = value;
    /// <summary>
    /// A base of (2, 1, 1) and a value of 0.5 give (1, 0.5, 0.5).
    /// </summary>
    protected override Vector3 GetStartValue(float value) => baseScale * value;
    protected override void Animate(float value) => SetValue(baseScale * value);
}

/// <summary>A factor on the size along one axis.</summary>
public sealed class TweenDataScaleAxis : TweenDataActionBase<TweenScaleAxisManeuver>
{
    [field: Saved] public Axis TargetAxis { get; set; }

    /// <summary>Multiplies the size that the target had at first.</summary>
    [field: Saved] public bool IsRelative { get; set; } = true;

    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

public sealed class TweenScaleAxisManeuver : TweenActionManeuverBase<TweenDataScaleAxis, float>
{
    float axisBase;

    /// <summary>
    /// A relative base of 0 stays 0 whatever the curve says.
    /// </summary>
    protected override void OnInit() => axisBase = data.IsRelative ? GetValue() : 1f;
    protected override float GetValue() => target.LocalScale[(int)data.TargetAxis];
    /// <summary>
    /// Reads the other two axes afresh, so they keep what another tween wrote.
    /// </summary>
    protected override void SetValue(float value) => target.LocalScale = target.LocalScale.With(data.TargetAxis, value);
    protected override float GetStartValue(float value) => axisBase * value;
    protected override void Animate(float value) => SetValue(axisBase * value);
}
