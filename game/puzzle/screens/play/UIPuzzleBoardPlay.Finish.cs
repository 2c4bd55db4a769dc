using Mewkin2.Net;
using Mewkin2.Puzzle;
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2;

// The end of a game, and what comes after it.
public sealed partial class UIPuzzleBoardPlay
{
    void FinishGame(FinishEvent e)
    {
        Board.BlockEnable(true);
        Board.Header.SetEnable(false);
        isFinish = true;
        Board.SaveFinish(true);
        if (Ticket.IsProblem)
            FinishGameProblem(e);
        else
            FinishGameNormal();
    }

    void FinishGameNormal()
    {
        Board.Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.Reward);
        Board.Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.RewardProblem);
        FinishAnimation(isSuccess: true);
    }

    void FinishGameProblem(FinishEvent e)
    {
        Board.Header.SetObjectEnable(true, CanvasUIPuzzleHeader.EnableObjectType.MsgBalloon);
        if (Ticket.PuzzlePassType == PuzzlePassType.ErasingAllProblem ? e.IsAllDelete : IsMainClearedAtOnce())
            FinishAnimation(isSuccess: true);
        else
            OpenRetryDialog(isImmediate: false).Forget();
        Board.Header.FinishMewkinAnimation();
    }

    /// <summary>The first group of main pieces must be all of them.</summary>
    bool IsMainClearedAtOnce()
    {
        var main = Ticket.MainPuzzlePieceId;
        return Game.ProcessList.FirstOrDefault(move => move.PuzzlePieceId == main)?.DeleteAmount == Game.Board.GetInitialPieceCount(main);
    }

    void FinishAnimation(bool isSuccess)
    {
        var (clear, loop) = Ticket.IsProblem
            ? (AnimationType.ProblemClear, AnimationType.ProblemClearLoop)
            : (AnimationType.Clear, AnimationType.ClearLoop);
        Board.Header.PlayMewkinAnimation(clear, isLoop: false, changeLoop: true, loop);
        effectManager.PlayClear(Ticket.IsProblem, () =>
        {
            CallFinishApi(isSuccess).Forget();
            Board.BlockForceDisable();
        }, DestroyToken).Forget();
    }

    /// <summary>Tells the server the end, once. What the game has brought is what the server says.</summary>
    async Task CallFinishApi(bool isSuccess)
    {
        if (isCallingFinishApi)
            return;
        isCallingFinishApi = true;
        if (isSuccess && Ticket.IsProblem)
            StoreReviewUtil.AchieveCondition(StoreReviewUtil.Conditions.ClearProblemPuzzle);
        var score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        var (header, collecting) = (GameUI.I.Top?.Header, GameUI.I.Top?.ItemCollecting);
        collecting?.IgnoreUpdate = true;
        header?.IsDisableUpdateCoinAmount = true;
        var api = new PuzzleFinishApi
        {
            Param =
            {
                UserPuzzleId = param.UserPuzzleId, Score = score, PuzzleProcess = [.. Game.ProcessList],
                ErasingAll = Game.IsAllDelete, IsClear = isSuccess, PuzzleReward = Game.GetRewardData(),
            },
        };
        try
        {
            var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
            Board.DeleteSaveData();
            (answer.IsSuccess, answer.PuzzlePass) = (isSuccess, param.Data.PuzzlePass);
            OpenResult(score, answer);
        }
        catch (Exception) when (this.IsAlive())
        {
            // The game is kept: it ends again when the player comes back.
            isCallingFinishApi = false;
            collecting?.IgnoreUpdate = false;
            await OnPauseImpl();
        }
        finally
        {
            header?.IsDisableUpdateCoinAmount = false;
            header?.UpdateCoinNum(isAnimation: false, 1f);
        }
    }

    void OpenResult(int score, PuzzleFinishResponse answer)
        => Stacker!.Open<UIPuzzleResult>(UIPuzzleResult.AssetPath, new UIPuzzleResult.Param
        {
            Score = score, FinishResponse = answer, UserPuzzlePass = param.UserPuzzlePass, OnCompletePuzzle = FinishPuzzle,
            OnPlayAgain = PlayAgain,
            PuzzleBgs = param.PuzzleBgs, PuzzleChainRewardInfo = param.Data.PuzzlePieceRewardInfo, isForegroundTopUI = true,
        }).Forget();

    /// <summary>The result closes onto this screen, which is about to close as well.</summary>
    public void PrePuzzleEnd() => isLeavingResult = true;

    async Task FinishPuzzle()
    {
        try
        {
            if (OnCompletePuzzle is { } tell)
                await tell();
        }
        finally
        {
            await CloseAsync();
        }
        // Behind the curtain: pieces and effects are seen no more.
        Assets.DropUnused();
    }
}
