/*
 * Writes the curve's value straight to the alpha of the target's CanvasGroup.
 */
using Engine.UI;

namespace UI.TweenAnimation;

/// <summary>The transparency of a group.</summary>
public sealed class TweenDataFade : TweenDataActionBase<TweenFadeManeuver>
{
    /// <summary>
    /// Flat at 1, so a new fade keeps the group opaque; the inherited curve is 0 throughout.
    /// </summary>
    public override Curve GetDefaultCurve() => Curve.Linear(0f, 1f, 0.1f, 1f);
}

public sealed class TweenFadeManeuver : TweenActionManeuverFloat<TweenDataFade>
{
    CanvasGroup group = null!;
    protected override void OnInit() => group = target.Owner.GetOrAdd<CanvasGroup>();
    protected override float GetValue() => group.Alpha;
    protected override void SetValue(float value) => group.Alpha = value;
}
