using System.Collections;

namespace UI.TweenAnimation;

/// <summary>
/// Brings the curve's value to a property of the target, moment by moment. Subclasses read and write the property and
/// say what a value of the curve means for it.
/// </summary>
public abstract class TweenActionManeuverBase<DATA, VALUE> : ITweenManeuver where DATA : TweenDataActionBase
{
    protected DATA data = null!;
    protected Transform target = null!;
    protected VALUE initialValue = default!;

    /// <summary>Made for the first play, and the same in all others.</summary>
    Action<float>? animate;
    Func<float, float>? curveAt;

    protected abstract VALUE GetValue();
    protected abstract void SetValue(VALUE value);

    /// <summary>What the target has while the curve stands at its first value.</summary>
    protected abstract VALUE GetStartValue(float value);

    /// <summary>The curve's value of this moment.</summary>
    protected abstract void Animate(float value);

    protected virtual void OnInit() { }
    protected virtual void OnReset() { }
    protected virtual void OnUpdateBasePosition() { }
    protected virtual void OnStart() { }
    protected virtual void OnRequestPlay() { }
    protected virtual bool IsRequireLoad => false;
    protected virtual IEnumerator? OnLoad() => null;
    protected virtual Tween? CreateTween(float duration) => Tweens.FromTo(0f, 1f, duration, animate ??= AnimateLiving).EndWith(target);
    protected virtual void OnStepComplete() { }
    protected virtual void OnEnd() { }
    protected virtual void OnDestroy() { }

    void AnimateLiving(float value)
    {
        if (target.IsAlive())
            Animate(value);
    }

    void ITweenManeuver.Init(AbstractTweenData data, Transform target)
    {
        (this.data, this.target) = ((DATA)data, target);
        OnInit();
        initialValue = GetValue();
    }

    void ITweenManeuver.Reset()
    {
        SetValue(initialValue);
        OnReset();
    }

    void ITweenManeuver.Start()
    {
        if (data.Curve.Keys is [var first, ..])
            SetValue(GetStartValue(first.Value));
        OnStart();
    }

    void ITweenManeuver.UpdateBasePosition() => OnUpdateBasePosition();
    void ITweenManeuver.OnRequestPlay() => OnRequestPlay();
    bool ITweenManeuver.IsRequireLoad => IsRequireLoad;
    void ITweenManeuver.StepComplete() => OnStepComplete();
    void ITweenManeuver.End() => OnEnd();
    void ITweenManeuver.OnDestroy() => OnDestroy();

    IEnumerator ITweenManeuver.Load(Action onComplete)
    {
        if (OnLoad() is { } steps)
            yield return steps;
        onComplete();
    }

    Tween? ITweenManeuver.GetTween(float timeScale)
        => CreateTween(data.Duration * timeScale)?.Ease(curveAt ??= CurveAt).Delay(data.Delay * timeScale);

    float CurveAt(float share) => data.Curve.Evaluate(data.Delay + share * data.Duration);
}

/// <summary>For properties that are a number and take the curve's value as it is.</summary>
public abstract class TweenActionManeuverFloat<DATA> : TweenActionManeuverBase<DATA, float> where DATA : TweenDataActionBase
{
    protected override float GetStartValue(float value) => value;
    protected override void Animate(float value) => SetValue(value);
}
