/*
 * Fills the band that opens a problem and plays it. Show sets title, quota, backgrounds and
 * reward, then starts PlayDirector: in, reward, pause, out, close. OnTap may cut this short; it
 * cancels the run and leads through Out to Close itself. The cancellation field marks a run that
 * can still be skipped, and both ways clear it before Close.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>Opens a problem with its task and its prize.</summary>
public sealed class CanvasUIPuzzleStartBand : Component
{
    public enum AnimIndex
    {
        In = 0,
        Out = 1,
    }

    public sealed class Param
    {
        public PuzzleStartResponse Data = null!;
        public Action? OnClose;
        public bool CanSkip;
    }

    const float ErasingAllProblemQuotaOffsetY = -50f;

    public float delayTime = 3f;
    public float delayRewardShow;
    public SimpleTweenSequencePlayer transition = null!;
    public UITextInsertIcon textQuota = null!;
    public Label textQuotaLeft = null!;
    public Label labelReward = null!;
    public UIPuzzleRewardItem rewardItem = null!;
    public SceneObject comboBg = null!;
    public SceneObject allEraseBg = null!;

    /// <summary>They leave the words free.</summary>
    const float PetalsAbove = 260;

    readonly LatestIcon icon = new();
    Param param = null!;
    float? quotaLeftY;
    CancellationTokenSource? cancellation;

    static string TextFormat_Title_Combo => Text(TextIdPuzzleUI.Start_Band_Title_ComboProblem);
    static string TextFormat_Title_All => Text(TextIdPuzzleUI.Start_Band_Title_AllEraseProblem);
    static string Text_RewardLabel => Text(TextIdPuzzleUI.Start_Band_Label_Reward);

    public void Show(Param param)
    {
        this.param = param;
        // Both have to be there; a start without them fails in the lines below.
        var (ticket, problem) = (param.Data.PuzzlePass!, param.Data.ForProblem!);
        var isAll = ticket.PuzzlePassType == PuzzlePassType.ErasingAllProblem;
        var title = string.Format(
            isAll ? TextFormat_Title_All : ticket.PuzzlePassType == PuzzlePassType.ComboProblem ? TextFormat_Title_Combo : "",
            problem.Step);
        icon.Load(ticket.GetMainPuzzlePiece(), sprite => textQuota.Setup(title, sprite));
        labelReward.Text = Text_RewardLabel;
        var rect = textQuotaLeft.Rect;
        // Remembered at the first Show only: added to the current Y, the -50 would grow to -100 at
        // the second.
        quotaLeftY ??= rect.AnchoredPosition.Y;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = quotaLeftY.Value + (isAll ? ErasingAllProblemQuotaOffsetY : 0) };
        comboBg.SetActive(ticket.PuzzlePassType == PuzzlePassType.ComboProblem);
        allEraseBg.SetActive(isAll);
        InitRewardList(problem.Reward);
        // Linked, so that the run ends with a tap as well as with the component.
        cancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        PlayDirector(param.OnClose, cancellation.Token).Forget();
    }

    void InitRewardList(Reward reward)
    {
        rewardItem.UpdateData(new UIPuzzleRewardItem.Param(reward));
        // Hidden until PlayDirector or OnTap brings it in.
        rewardItem.Owner.SetActive(false);
    }

    async Task PlayDirector(Action? onClose, CancellationToken token)
    {
        SoundEffects.Play(SE_ID.Puzzle_ProblemStart_Mission);
        await PlayAnimation(AnimIndex.In, token);
        PuzzleEffectManager.PlayShared(EffectId.Puzzle_Start, Transform.Parent!, new Vector3(0, PetalsAbove, 0));
        await Wait.Seconds(delayRewardShow, token);
        SoundEffects.Play(SE_ID.Puzzle_ProblemStart_Reward);
        rewardItem.Owner.SetActive(true);
        await Wait.For(done => rewardItem.Show(done), token);
        await Wait.Seconds(delayTime, token);
        SoundEffects.Play(SE_ID.Puzzle_ProblemStart_Clear);
        await PlayAnimation(AnimIndex.Out, token);
        // From here a tap finds nothing to skip, so the band is not closed twice.
        cancellation = null;
        Close(onClose);
    }

    void Close(Action? onClose)
    {
        // The callback runs while the band is still active.
        onClose?.Invoke();
        Owner.SetActive(false);
    }

    async Task PlayAnimation(AnimIndex index, CancellationToken token)
    {
        // Touches come back when the animation ends, and also when it is cancelled or fails.
        using var hold = CommonUI.KeepTouchesOff();
        await transition.PlayAsync((int)index, token: token);
    }

    /// <summary>Who knows the task already doesn't have to read it again.</summary>
    public void OnTap()
    {
        if (!param.CanSkip || cancellation is not { } running)
            return;
        // Cleared before anything else, so that a second tap does nothing.
        cancellation = null;
        running.Cancel();
        // The run may have been stopped before the reward appeared, so it is shown here in any
        // case.
        rewardItem.Owner.SetActive(true);
        rewardItem.Show(null);
        rewardItem.ShowSkip();
        Leave().Forget();

        async Task Leave()
        {
            // The run's own token is cancelled by now and would stop this too.
            await PlayAnimation(AnimIndex.Out, DestroyToken);
            Close(param.OnClose);
        }
    }
}
