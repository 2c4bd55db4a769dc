/*
 * Handles the ways out of the result: close, retry, and return to where an item is being
 * collected. They run through Leave, which lets one through at a time and holds touches off.
 * Inside, the curtain closes first, CloseSelf gives back the effect and pops the screen, and the
 * callbacks in param follow. Closing and collecting open the curtain again at the end; a retry
 * opens it here only when the request fails.
 */
using Mewkin2.Net;

namespace Mewkin2;

// Back to the tickets, another game, or home with what was collected.
public sealed partial class UIPuzzleResult
{
    bool isLeaving;

    public override void OnEscape(Action? onComplete)
    {
        // While the show runs the key closes nothing, but onComplete is still called.
        if (directorCancellation is null)
            OnPushClose();
        onComplete?.Invoke();
    }

    async Task CloseSelf()
    {
        RetrunClearEffect();
        GameUI.I.Stacker.Get<UIPuzzleBoardPlay>()?.PrePuzzleEnd();
        await Stacker!.Pop();
    }

    /// <summary>
    /// Covers a screen destroyed without CloseSelf; after CloseSelf there is no effect left to
    /// return.
    /// </summary>
    protected override void OnDestroy() => RetrunClearEffect();

    public void OnPushClose() => Leave(async () =>
    {
        await PuzzleCurtain.Close(param.UserPuzzlePass.PuzzlePass, UILoadingAnimation.Type.End, param.PuzzleBgs);
        await CloseSelf();
        if (param.OnCompletePuzzle is { } tell)
            await tell();
        await PuzzleCurtain.Open();
    }).Forget();

    /// <summary>One way out at a time.</summary>
    async Task Leave(Func<Task> way)
    {
        if (isLeaving)
            return;
        // Set before the first await, so a second tap meanwhile returns above; finally clears it
        // even when the way throws.
        isLeaving = true;
        using var hold = CommonUI.KeepTouchesOff();
        try
        {
            await way();
        }
        finally
        {
            isLeaving = false;
        }
    }

    public void OnPushRetry() => Leave(PlayAgain).Forget();

    async Task PlayAgain()
    {
        GameUI.I.Top?.ItemCollecting?.ChangeVisible(false, false);
        await PuzzleCurtain.Close(param.UserPuzzlePass.PuzzlePass, UILoadingAnimation.Type.Start, param.PuzzleBgs);
        PuzzleStartResponse start;
        try
        {
            // Asked before CloseSelf, so that a failed start leaves this screen on the stack.
            start = await UIPuzzleTop.RequestStartApi(param.UserPuzzlePass);
        }
        catch (Exception) when (this.IsAlive())
        {
            // The result stays, with its other ways out.
            await PuzzleCurtain.Open();
            return;
        }
        await CloseSelf();
        param.OnPlayAgain?.Invoke(new UIPuzzleBoardPlay.Param
        {
            Data = start,
            UserPuzzleId = start.UserPuzzleId,
            UserPuzzlePass = param.UserPuzzlePass,
            PuzzleBgs = param.PuzzleBgs,
        }, true);
    }

    /// <summary>What was to be collected is there: back to where it is needed.</summary>
    public Task OnPushItemCollecting() => Leave(async () =>
    {
        var stacker = GameUI.I.Stacker;
        await PuzzleCurtain.Close(param.UserPuzzlePass.PuzzlePass, UILoadingAnimation.Type.End, param.PuzzleBgs);
        await CloseSelf();
        if (param.OnCompletePuzzle is { } tell)
            await tell();
        if (stacker.Get<UIPuzzleTop>() is { } top)
            await top.Leave();
        await PuzzleCurtain.Open();
    });
}
