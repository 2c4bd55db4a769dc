/*
 * Fires OnEvent once, after the data's delay times timeScale: 0.5 seconds at a scale of 2 makes 1.
 * Init must run before GetTween, which reads the stored data.
 */
using System.Collections;

namespace UI.TweenAnimation;

/// <summary>Lets something happen once, after the data's delay.</summary>
public abstract class TweenEventManeuverBase<DATA> : ITweenManeuver where DATA : AbstractTweenData
{
    protected DATA data = null!;
    protected Transform target = null!;

    protected abstract void OnEvent();
    protected virtual void OnInit() { }

    public virtual void Init(AbstractTweenData data, Transform target)
    {
        (this.data, this.target) = ((DATA)data, target);
        // Runs after both fields are set, so an override may use them.
        OnInit();
    }

    public virtual void Reset() { }
    public virtual void UpdateBasePosition() { }
    public virtual void Start() { }
    public virtual void OnRequestPlay() { }
    public virtual bool IsRequireLoad => false;

    public virtual IEnumerator Load(Action onComplete)
    {
        // Reports at once, so a caller that waits for the load can go on.
        onComplete();
        yield break;
    }

    public Tween GetTween(float timeScale) => new TweenSequence().Interval(data.Delay * timeScale).Call(OnEvent);

    public virtual void StepComplete() { }
    public virtual void End() { }
    public virtual void OnDestroy() { }
}
