/*
 * Shows and hides an object by playing one animator state for each direction. Show and Hide only
 * pick a state name and hand it to Change, which plays it, starts a routine that waits out its
 * length and leaves an end callback. That routine or Skip then runs the callback, which sets the
 * final state and tells the caller. OnCreate fetches the Animator and must have run before.
 */
using Engine.Animation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Plays a state of the object's controller each way, and is done when that state has played once.</summary>
public abstract class UITransitionByStates : UITransitionBase
{
    protected const float AnimatorSetupSpeed = 0f, AnimatorPlaySpeed = 1f;

    UITransitionState m_CurrentState = UITransitionState.Hide;
    Routine? changeWait;
    Action? onCompleteCallback;

    public override UITransitionState CurrentState => m_CurrentState;

    protected Animator Animator { get; private set; } = null!;

    protected override void OnCreate() => Animator = Get<Animator>()!;

    /// <param name="key">The state; none jumps to the end at once.</param>
    protected void Change(string? key, UITransitionState during, UITransitionState after, OnCompleteTransotion? onComplete)
    {
        // The one that is cut off doesn't call back.
        StopRoutine(changeWait);
        onCompleteCallback = null;
        NoteInterruption();
        // Here the end comes within the same call: CurrentState goes straight to its final value
        // and onComplete runs before Change returns.
        if (string.IsNullOrEmpty(key) || !Owner.Active)
        {
            End();
            return;
        }
        Transform.LocalScale = Vector3.One;
        m_CurrentState = during;
        Animator.Speed = AnimatorPlaySpeed;
        Animator.Play(key);
        // Must come before the length is read below, which is to be that of the state just asked
        // for.
        Animator.Evaluate(0f);
        onCompleteCallback = End;
        changeWait = StartRoutine(EndAfter(Animator.State().Length));

        void End()
        {
            m_CurrentState = after;
            onComplete?.Invoke();
        }
    }

    System.Collections.IEnumerator EndAfter(float seconds)
    {
        // Unscaled time, so a slowed game doesn't stretch the wait. A length of 0.5 at 0.2 a frame
        // leaves 0.3, 0.1, then -0.1: three frames.
        for (; seconds > 0f; seconds -= Clock.UnscaledDelta)
            yield return null;
        Complete();
    }

    void Complete()
    {
        var ended = onCompleteCallback;
        // Cleared before the call, so that a callback which starts another Change doesn't lose the
        // one set there.
        onCompleteCallback = null;
        ended?.Invoke();
    }

    /// <summary>Jumps to the end; whoever waits is told once.</summary>
    public void Skip()
    {
        StopRoutine(changeWait);
        var layer = Animator.State();
        Animator.Play(layer.Hash, normalizedTime: 1f);
        Animator.Evaluate(0f);
        Complete();
    }
}

public sealed class UITransitionAnimator : UITransitionByStates
{
    public string showKey = "Show";
    public string hideKey = "Hide";
    public bool isInitialShow;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (isInitialShow)
            Show();
        else
            Hide();
        // The first look stands at the end of its state instead of playing, and CurrentState is
        // already Show or Hide when creation is over.
        Skip();
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
        => Change(showKey, UITransitionState.Showing, UITransitionState.Show, onComplete);
    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Change(hideKey, UITransitionState.Hiding, UITransitionState.Hide, onComplete);
}

/// <summary>Brings its own clips for the two states of a shared controller.</summary>
public sealed class UITransitionAnimationClip : UITransitionByStates
{
    const string AnimKey_Hiding = "Hiding", AnimKey_Showing = "Showing";

    public AnimationClip? hidingClip;
    public AnimationClip? showingClip;

    protected override void OnStart()
    {
        SetAnimationClip();
        // It waits in the first picture of its way in.
        Animator.Play(AnimKey_Showing);
        Animator.Evaluate(0f);
        // Holds that picture until Change sets the play speed again.
        Animator.Speed = AnimatorSetupSpeed;
    }

    public void SetAnimationClip()
    {
        if (Animator.Controller is not { } shared)
            return;
        var own = new ControllerOverride(shared);
        if (hidingClip is not null)
            own[AnimKey_Hiding] = hidingClip;
        if (showingClip is not null)
            own[AnimKey_Showing] = showingClip;
        Animator.Controller = own;
    }

    /// <summary>
    /// Without a clip the null key makes Change end at once, and onComplete is still told.
    /// </summary>
    public override void Show(OnCompleteTransotion? onComplete = null)
        => Change(showingClip is null ? null : AnimKey_Showing, UITransitionState.Showing, UITransitionState.Show, onComplete);

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Change(hidingClip is null ? null : AnimKey_Hiding, UITransitionState.Hiding, UITransitionState.Hide, onComplete);
}
