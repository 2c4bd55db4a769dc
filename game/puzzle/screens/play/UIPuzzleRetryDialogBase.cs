using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Asks whether a problem is to be tried again, and says what that costs.</summary>
public abstract class UIPuzzleRetryDialogBase : AppStackableUIBase<UIPuzzleRetryDialogBase.Param>
{
    public class Param : AppUIStackerDefaultParam
    {
        public PuzzleStartResponse Data = null!;
        public Action? OnRetry;
        public Action? OnCancel;

        /// <summary>The balance arrives with a flourish.</summary>
        public bool NeedGoldAnimation = true;

        /// <summary>The board would hide the balance.</summary>
        public Param() => isForegroundTopUI = true;
    }

    const int Opening = 0, Closing = 1;

    public UIWindow window = null!;
    public Label body = null!;
    public CanvasUIPuzzleHeaderRetryButton retryButton = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    protected Param param = null!;
    bool isClose;

    protected PuzzleProblem Problem => param.Data.ForProblem!;
    protected abstract string Title { get; }
    protected abstract string Body { get; }

    public override IEnumerator? OnOpen(Param? param)
    {
        (this.param, isClose, IsPlayCancelSE) = (param!, false, false);
        window.Setup(Title, null, null, OnClickCancel);
        body.Text = Body;
        retryButton.Setup(Problem.RetryCount, Problem.RubyForRetry);
        if (Problem.RetryCount == 0)
            ShowRubies(true);
        sequencePlayer.Play(Opening);
        return null;
    }

    protected override void OnDestroy() => ShowRubies(false);

    /// <summary>Whoever is to pay sees what there is.</summary>
    static void ShowRubies(bool on)
    {
        if (!GameUI.IsValid || GameUI.I.Top is not { } top)
            return;
        top.ChangeVisible(on ? TransitionAnchor.Header : TransitionAnchor.None);
        top.Header.ChangeVisible(on ? UIGameTopHeader.ViewType.Gold : UIGameTopHeader.ViewType.None, isImmediate: true);
    }

    public void OnClickRetry()
    {
        if (isClose)
            return;
        isClose = true;
        Retry();
    }

    protected virtual void Retry() => param.OnRetry?.Invoke();

    public void OnClickCancel()
    {
        if (isClose)
            return;
        isClose = true;
        Cancel().Forget();
    }

    /// <summary>Whoever is led elsewhere doesn't wait for its last motion, and hasn't answered: the game waits as it is.</summary>
    async Task Cancel()
    {
        using (CommonUI.KeepTouchesOff())
            await sequencePlayer.PlayAsync(Closing);
        base.OnEscape(param.OnCancel);
    }

    public override void OnEscape(Action? onComplete)
    {
        onComplete?.Invoke();
        OnClickCancel();
    }
}
