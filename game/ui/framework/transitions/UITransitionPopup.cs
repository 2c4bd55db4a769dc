/*
 * Plays a tween sequence for each direction, then settles alpha, input and state on the end look.
 * Begin keeps a request that comes before OnStart, which runs it, and passes later ones straight
 * to Play. Overlapping plays are told apart by a running number, and just the newest may settle
 * and call back.
 */
using Engine.UI;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Plays the first of a player's sequences to appear and the second to leave.</summary>
public sealed class UITransitionPopup : UITransitionBase
{
    public bool isInitialShow;
    public SimpleTweenSequencePlayer? m_Animation;

    UITransitionState currentState = UITransitionState.Hide;
    CanvasGroup canvasGroup = null!;
    Action? waitingForStart;
    bool isStarted;
    int plays;

    public override UITransitionState CurrentState => currentState;

    protected override void OnCreate()
    {
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
        Settle(isInitialShow);
    }

    protected override void OnStart()
    {
        isStarted = true;
        var asked = waitingForStart;
        waitingForStart = null;
        asked?.Invoke();
    }

    public override void Show(OnCompleteTransotion? onComplete = null) => Begin(isShow: true, onComplete);
    public override void Hide(OnCompleteTransotion? onComplete = null) => Begin(isShow: false, onComplete);

    /// <summary>Before the start the animation has nothing to move; the latest wish is followed then.</summary>
    void Begin(bool isShow, OnCompleteTransotion? onComplete)
    {
        if (isStarted)
            Play(isShow, onComplete).Forget();
        else
            waitingForStart = () => Play(isShow, onComplete).Forget();
    }

    async Task Play(bool isShow, OnCompleteTransotion? onComplete)
    {
        NoteInterruption();
        var mine = ++plays;
        currentState = isShow ? UITransitionState.Showing : UITransitionState.Hiding;
        // Settle leaves alpha at 0 after a hide, so the sequence of a show would otherwise run
        // unseen.
        canvasGroup.Alpha = 1f;
        if (!isShow)
            canvasGroup.Interactable = false;
        if (m_Animation is not null)
            await m_Animation.PlayAsync(isShow ? 0 : 1, token: DestroyToken);
        // Without a player a hide settles within this call, but a show still takes a frame.
        if (isShow)
            await Wait.NextFrame(DestroyToken);
        // If a show took number 1 and a hide then took 2, the show wakes up, finds 1 against 2,
        // and leaves without settling or calling onComplete.
        if (mine != plays)
            return;
        Settle(isShow);
        onComplete?.Invoke();
    }

    void Settle(bool isShown)
    {
        currentState = isShown ? UITransitionState.Show : UITransitionState.Hide;
        (canvasGroup.Alpha, canvasGroup.Interactable) = (isShown ? 1f : 0f, isShown);
    }
}
