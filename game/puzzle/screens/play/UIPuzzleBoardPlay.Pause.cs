using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// Ways out of a game before its end.
public sealed partial class UIPuzzleBoardPlay
{
    void Ask(UIDialog.Type type, string title, string body, string? yes, Action onYes, Action? onNo = null)
    {
        var question = UIDialog.Param.Create(type, title, body, yes);
        question.OnClosed = result =>
        {
            if (result == UIDialog.Result.YES)
                onYes();
            else
                onNo?.Invoke();
        };
        OpenDialog(question);
    }

    /// <summary>The game waits until the player comes back.</summary>
    public void OnClickPause()
    {
        if (isOpenPause || isFinish || IsEntryWait)
            return;
        isOpenPause = true;
        Ask(
            UIDialog.Type.YesNo,
            Text(TextIdCommon.CommonDialogTitle),
            Text(TextIdPuzzleUI.Dialog_Pause_Body),
            Text(TextIdPuzzleUI.Dialog_Pause_OK),
            () => OnPauseImpl().Forget(), () => isOpenPause = false);
    }

    /// <summary>Back to the island, behind the curtain.</summary>
    async Task OnPauseImpl()
    {
        using var hold = CommonUI.KeepTouchesOff();
        var stacker = GameUI.I.Stacker;
        await PuzzleCurtain.Close(param.Data.PuzzlePass, UILoadingAnimation.Type.End, param.PuzzleBgs);
        try
        {
            await CloseAsync();
            if (stacker.Get<UIPuzzleTop>() is { } top)
                await top.Leave();
        }
        finally
        {
            await PuzzleCurtain.Open();
        }
    }

    /// <summary>Gives a problem up. The ticket is used.</summary>
    public void OnClickCancel() => Ask(
        UIDialog.Type.YesNoNegative, Text(TextIdCommon.CommonDialogTitle),
        "<color=#ff8400>パズル</color>をおわりますか？\n※つかったチケットはなくなります。", "おわる", () =>
        {
            Board.Header.Etc.OnClickClose();
            CallFinishApi(isSuccess: false).Forget();
        });

    /// <summary>The same board from its beginning. Problems have their price for that: see <see cref="OnClickRetry"/>.</summary>
    public void OnClickReload() => Ask(UIDialog.Type.YesNo, "かくにん", "やりなおしますか？", "はい", () => Reload().Forget());

    async Task Reload()
    {
        await PuzzleCurtain.Close(param.Data.PuzzlePass, UILoadingAnimation.Type.Start, param.PuzzleBgs);
        GameUI.I.Stacker.Get<UIPuzzlePause>()?.OnClickClose();
        PlayAgain(param, isInitSave: false);
    }

    /// <summary>What the game has brought so far, and the way to begin anew.</summary>
    public void OnClickOverview()
    {
        if (IsEntryWait || isFinish || !Stacker.IsAlive())
            return;
        Stacker.Open<UIPuzzlePause>(UIPuzzlePause.AssetPath, new UIPuzzlePause.Param
        {
            IsDialog = true, ScoreInfo = param.Data.PuzzleScoreInfo ?? [], PuzzleBgs = param.PuzzleBgs, OnReloadAction = OnClickReload,
            CombinationDataList = [.. Game.GetRewardTotals().Select(static reward => new PuzzlePieceReward { Reward = reward })],
        }).Forget();
    }
}
