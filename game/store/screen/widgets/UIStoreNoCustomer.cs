/*
 * Runs the notice of an empty store: its way in and out, and a countdown to the next reserved
 * customer. PlayAnimation and EndAnimation can be asked for repeatedly, because transitionState
 * lets a request through only when it changes something. SetupStoreOrder hands over the
 * reservation that OnUpdate counts down, and the end of the way out clears it. Setup has to come
 * first, since the store is looked up by the id it keeps.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Nobody is at the store. The notice counts the time until somebody comes.</summary>
public sealed class UIStoreNoCustomer : Component
{
    const int Index_NoOrderTalk_In = 0, Index_NoOrderTalk_Out = 1, Index_NoOrderTalk_Idle = 2;

    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public Label coundDownText = null!;

    /// <summary>The words before the time that is left, and before what is said when it has passed.</summary>
    public SceneObject untilWords = null!, soonWords = null!;

    public UISlider slider = null!;

    UITransitionState transitionState = UITransitionState.Hide;
    int storeId;
    UserStoreOrderReserve? reserveOrder;
    /// <summary>
    /// The whole seconds last written to the label. Null makes the next countdown frame write it
    /// anew.
    /// </summary>
    int? shownSeconds;

    public void Setup(int storeId)
    {
        this.storeId = storeId;
        Init();
    }

    public void Init()
    {
        Owner.SetActive(false);
        transitionState = UITransitionState.Hide;
    }

    /// <summary>Asked for in every frame, and nothing is made while it is there already.</summary>
    public void PlayAnimation(Action? onComplete)
    {
        if (transitionState is UITransitionState.Hiding or UITransitionState.Hide)
            Appear(onComplete);
    }

    void Appear(Action? onComplete)
    {
        transitionState = UITransitionState.Showing;
        Owner.SetActive(true);
        // The idle entry has to wait for the end of the entrance, and the state is Show before the
        // caller hears of it.
        Play(Index_NoOrderTalk_In, () =>
        {
            transitionState = UITransitionState.Show;
            sequencePlayer.Play(Index_NoOrderTalk_Idle);
            onComplete?.Invoke();
        });
    }

    /// <inheritdoc cref="PlayAnimation"/>
    public void EndAnimation(Action? onComplete)
    {
        if (transitionState is UITransitionState.Showing or UITransitionState.Show)
            Disappear(onComplete);
    }

    void Disappear(Action? onComplete)
    {
        transitionState = UITransitionState.Hiding;
        Play(Index_NoOrderTalk_Out, () =>
        {
            (transitionState, reserveOrder) = (UITransitionState.Hide, null);
            // With the reservation cleared, the countdown rests and the same one can be set up
            // again later. The callback still finds the object active.
            onComplete?.Invoke();
            Owner.SetActive(false);
        });
    }

    void Play(int entry, Action onEnd)
    {
        sequencePlayer.Skip();
        sequencePlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = entry, onEnd = onEnd });
    }

    /// <summary>Who comes next, if nobody is there yet.</summary>
    public void SetupStoreOrder(UserStoreOrderReserve? reserve)
    {
        // Setting up the same reservation again would throw the slider back to zero, and a first
        // order in the store means that somebody is there already.
        if (reserve == reserveOrder || ServerDataManager.I.UserStore.GetStore(storeId)?.GetFirst() is not null)
            return;
        (reserveOrder, shownSeconds) = (reserve, null);
        SayWhetherSoon(false);
        slider.SetFillRate(0f, isImmediate: true);
    }

    void SayWhetherSoon(bool isSoon)
    {
        untilWords.SetActiveCheck(!isSoon);
        soonWords.SetActiveCheck(isSoon);
    }

    protected override void OnUpdate()
    {
        if (reserveOrder is not { } reserve)
            return;
        var (now, start) = (ServerDataManager.I.Time.Now, reserve.StartAt);
        if (now >= start)
        {
            SayWhetherSoon(true);
            coundDownText.Text = Text(TextIdStoreUI.NoCustomer_Soon);
            slider.SetFillRate(1f, isImmediate: true);
            return;
        }
        var left = start - now;
        // The share of the wait that has passed: created at 0 s and starting at 120 s, it is 0.25
        // at 30 s.
        slider.SetFillRate((float)((now - reserve.CreatedAt) / (start - reserve.CreatedAt)), isImmediate: true);
        var seconds = (int)left.TotalSeconds;
        // The slider moves in each frame, the text only with the whole second: 90.5 s left gives
        // 90 and "01:30".
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        coundDownText.Text = $"{left.Minutes:D2}:{left.Seconds:D2}";
    }
}
