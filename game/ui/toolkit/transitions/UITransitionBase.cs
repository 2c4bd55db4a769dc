using System.Collections;

namespace Vorneth.CanvasUIExtension;

public enum UITransitionState { None, Showing, Show, Hiding, Hide }

/// <summary>
/// Shows and hides a piece of the interface over time. Subclasses say what changes; the base runs a value from one end
/// to the other.
/// </summary>
public abstract class UITransitionBase : Component
{
    public delegate void OnStartTransotion();
    public delegate void OnUpdateTransotion(float value);
    public delegate void OnCompleteTransotion();

    Routine? run;
    int interruptions;
    bool isCutOff;

    public abstract UITransitionState CurrentState { get; }
    public virtual bool CanShow => !IsOnTheWay(UITransitionState.Showing) && (IsPartial || CurrentState != UITransitionState.Show);
    public virtual bool CanHide => !IsOnTheWay(UITransitionState.Hiding) && (IsPartial || CurrentState != UITransitionState.Hide);

    /// <summary>Only some parts come and go: another set of them may be asked for at any time.</summary>
    protected virtual bool IsPartial => false;

    /// <summary>Somebody asked for it before it started: that counts more than its first look.</summary>
    protected bool HasRun { get; private set; }

    /// <summary>A run that was cut off keeps its state, but arrives nowhere: it may be asked for again.</summary>
    protected bool IsOnTheWay(UITransitionState direction) => CurrentState == direction && !isCutOff;

    /// <summary>The callback comes once the final state is reached; never when another run takes over.</summary>
    public abstract void Show(OnCompleteTransotion? onComplete = null);

    /// <inheritdoc cref="Show"/>
    public abstract void Hide(OnCompleteTransotion? onComplete = null);

    /// <summary>What is so already, or on its way there, stays as it is.</summary>
    public void ChangeShowAnimation(bool isShown)
    {
        if (isShown && CanShow)
            Show();
        else if (!isShown && CanHide)
            Hide();
    }

    /// <summary>Shows, if it can, and waits for the end. A run that is cut off ends the wait too, so that nobody waits for ever.</summary>
    public IEnumerator ShowAndWait() => PlayAndWait(CanShow ? Show : null);

    /// <inheritdoc cref="ShowAndWait"/>
    public IEnumerator HideAndWait() => PlayAndWait(CanHide ? Hide : null);

    IEnumerator PlayAndWait(Action<OnCompleteTransotion>? play)
    {
        if (play is null)
            yield break;
        var completed = false;
        play(() => completed = true);
        var before = interruptions;
        yield return new WaitUntil(() => completed || interruptions != before || !ActiveAndEnabled);
    }

    /// <summary>For subclasses with a player of their own: the running transition won't report its end.</summary>
    protected void NoteInterruption()
    {
        interruptions++;
        isCutOff = false;
    }

    /// <summary>Runs a value along an easing curve. Without a duration all callbacks come at once, and another run goes on.</summary>
    public void Fade(
        float duration, float from, float to, Ease.Type ease, OnStartTransotion? onStart, OnUpdateTransotion? onUpdate,
        OnCompleteTransotion? onComplete)
    {
        var shape = Ease.Resolve(ease);
        Run(duration, share => shape(from, to, share), to, onStart, onUpdate, onComplete);
    }

    public void FadeWithAnimationCurve(
        float duration, float from, float to, Curve curve, OnStartTransotion? onStart, OnUpdateTransotion? onUpdate,
        OnCompleteTransotion? onComplete)
        => Run(duration, share => from + (to - from) * curve.Evaluate(share), to, onStart, onUpdate, onComplete);

    void Run(
        float duration, Func<float, float> valueAt, float end, OnStartTransotion? onStart, OnUpdateTransotion? onUpdate,
        OnCompleteTransotion? onComplete)
    {
        if (duration > 0f)
            Kill();
        (isCutOff, HasRun) = (false, true);
        // What nobody sees needs no time; it could not run there either.
        if (duration <= 0f || !ActiveAndEnabled)
        {
            onStart?.Invoke();
            onUpdate?.Invoke(end);
            onComplete?.Invoke();
            return;
        }
        run = StartRoutine(Steps(duration, valueAt, end, onStart, onUpdate, onComplete));
    }

    static IEnumerator Steps(
        float duration, Func<float, float> valueAt, float end, OnStartTransotion? onStart, OnUpdateTransotion? onUpdate,
        OnCompleteTransotion? onComplete)
    {
        onStart?.Invoke();
        for (var timer = 0f; timer <= duration; timer += Clock.Delta)
        {
            onUpdate?.Invoke(valueAt(timer / duration));
            yield return null;
        }
        onUpdate?.Invoke(end);
        onComplete?.Invoke();
    }

    /// <summary>Leaves everything as it stands; the run's callbacks don't come any more.</summary>
    public void Kill()
    {
        if (run is not { Done: false })
            return;
        run.Stop();
        run = null;
        isCutOff = true;
        interruptions++;
    }

    protected override void OnDisable()
    {
        Kill();
        isCutOff = true;
    }
}
