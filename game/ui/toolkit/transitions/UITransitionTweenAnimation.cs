/*
 * Plays showAnimation or hideAnimation through Plays and turns their start and end into transition
 * states and callbacks. Show and Hide meet in the private Play, which hands the sequence to the
 * public one; its onEnd sets the final state and calls back. Until the first Show or Hide the
 * state is None, by which OnEnable and OnStart know that the first look is still theirs to give.
 * Skip acts on a sequence that exists, or leaves a wish that onPlay picks up.
 */
using UI.TweenAnimation;

namespace Vorneth.CanvasUIExtension;

/// <summary>Shows and hides by authored sequences.</summary>
public sealed class UITransitionTweenAnimation : UITransitionBase, ITweenAnimationPlayer
{
    const int ShowIndex = 0, HideIndex = 1;

    public TweenDataSequence? showAnimation;
    public TweenDataSequence? hideAnimation;
    public bool isInitialShow;

    UITransitionState currentState;
    bool isSkipWanted;
    Action? onStartShow, onCompleteShow, onStartHide, onCompleteHide;

    public UITransitionTweenAnimation() => Plays = new TweenPlays(this);

    public TweenPlays Plays { get; }
    public TweenDataSequence?[] Data => [showAnimation, hideAnimation];
    public Transform Root => Transform;
    public override UITransitionState CurrentState => currentState;

    /// <summary>The first look has been applied.</summary>
    public bool IsStarted { get; private set; }

    protected override void OnCreate() => Init();

    /// <summary>The first picture may come before the start. What waits hidden keeps its own look, for copies to be made of it.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (!isInitialShow && currentState == UITransitionState.None)
            Plays.Find(ShowIndex)?.OnStart();
    }

    protected override void OnStart()
    {
        // Somebody may have been quicker.
        if (currentState == UITransitionState.None)
        {
            if (isInitialShow)
                Show();
            else
                Hide();
            // Without a sequence, Skip would only leave isSkipWanted set.
            if (Plays.Sequence is not null)
                Skip();
        }
        IsStarted = true;
    }

    protected override void OnDisable()
    {
        // Must come before the base: Stop clears isCutOff and the base sets it again. The other
        // way round, a stopped Showing would still count as on its way, and CanShow would stay
        // false.
        Stop();
        base.OnDisable();
    }

    protected override void OnDestroy() => Plays.Destroy();

    public void Init() => Plays.Init(Data);

    /// <summary>
    /// The handlers are taken as they are at this call, so one added to onCompleteShow during the
    /// run isn't called at its end.
    /// </summary>
    public override void Show(OnCompleteTransotion? onComplete = null)
        => Play(ShowIndex, UITransitionState.Showing, UITransitionState.Show, onStartShow, onComplete, onCompleteShow);

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Play(HideIndex, UITransitionState.Hiding, UITransitionState.Hide, onStartHide, onComplete, onCompleteHide);

    void Play(
        int index, UITransitionState during, UITransitionState after, Action? started, OnCompleteTransotion? onComplete,
        Action? completed)
    {
        // On an inactive object nothing happens: no state change and no callbacks.
        if (!Owner.Active)
            return;
        started?.Invoke();
        // Drops a wish left from an earlier run; one made from here until onPlay counts for this
        // run.
        isSkipWanted = false;
        currentState = during;
        if (Plays.Find(index) is null)
            End();
        else
            Play(new TweenAnimationPlayParameter { targetDataIndex = index, onPlay = _ => SkipIfWanted(), onEnd = End });

        void End()
        {
            currentState = after;
            onComplete?.Invoke();
            completed?.Invoke();
        }
    }

    public void Play(TweenAnimationPlayParameter? parameter = null)
    {
        // Ends the wait of an earlier ShowAndWait or HideAndWait. PlayAndWait reads the counter
        // only after its own play has begun, so this call doesn't end the new wait.
        NoteInterruption();
        Plays.Play(parameter);
    }

    public void Stop()
    {
        NoteInterruption();
        Plays.Stop();
    }

    /// <summary>
    /// The end is there at once, or as soon as the running transition has loaded; its callbacks follow with the next step.
    /// </summary>
    public void Skip()
    {
        if (Plays.Sequence is not null || currentState == UITransitionState.None && showAnimation is not null)
            Plays.Skip();
        else
            isSkipWanted = true;
    }

    void SkipIfWanted()
    {
        if (!isSkipWanted)
            return;
        isSkipWanted = false;
        Plays.Skip();
    }

    public void Reset(int index = 0) => Plays.Find(index)?.Reset();

    /// <summary>
    /// These handlers stay for later runs, unlike the onComplete given to a single Show or Hide.
    /// </summary>
    public void AddStartShowEvent(Action call) => onStartShow += call;
    public void RemoveStartShowEvent(Action call) => onStartShow -= call;
    public void DeleteStartShowEvent() => onStartShow = null;
    public void AddCompleteShowEvent(Action call) => onCompleteShow += call;
    public void RemoveCompleteShowEvent(Action call) => onCompleteShow -= call;
    public void DeleteCompleteShowEvent() => onCompleteShow = null;
    public void AddStartHideEvent(Action call) => onStartHide += call;
    public void RemoveStartHideEvent(Action call) => onStartHide -= call;
    public void DeleteStartHideEvent() => onStartHide = null;
    public void AddCompleteHideEvent(Action call) => onCompleteHide += call;
    public void RemoveCompleteHideEvent(Action call) => onCompleteHide -= call;
    public void DeleteCompleteHideEvent() => onCompleteHide = null;
}
