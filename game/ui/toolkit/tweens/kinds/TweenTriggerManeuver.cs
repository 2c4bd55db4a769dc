/*
 * Seals the value methods as empty or a constant 0, so a derived kind has to act through other
 * members.
 */
namespace UI.TweenAnimation;

/// <summary>Drives other players instead of a value.</summary>
public abstract class TweenTriggerManeuver<DATA> : TweenActionManeuverBase<DATA, int> where DATA : TweenDataActionBase
{
    protected sealed override int GetValue() => 0;
    protected sealed override void SetValue(int value) { }
    protected sealed override int GetStartValue(float value) => 0;
    protected sealed override void Animate(float value) { }
}
