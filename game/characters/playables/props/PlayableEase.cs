namespace Mewkin2;

/// <summary>A prop that comes to life and to rest by degrees; a stop on the way goes back from where it is.</summary>
public abstract class PlayableEase : PlayableObjectBase
{
    public float startDuration, endDuration;
    public Curve startEase = Curve.Linear(0, 0, 1, 1), endEase = Curve.Linear(0, 0, 1, 1);

    Tween? tween;

    /// <summary>From 0 at rest to 1 in full swing.</summary>
    protected abstract float Rate { get; set; }

    public override void OnRun() => Go(1f, startDuration, startEase);
    public override void OnStop() => Go(0f, endDuration, endEase);

    protected void Hold() => tween?.Kill();

    void Go(float to, float duration, Curve ease)
    {
        Hold();
        tween = Tweens.To(() => Rate, rate => Rate = rate, to, duration).Ease(ease).EndWith(this);
    }
}
