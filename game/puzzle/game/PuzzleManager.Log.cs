using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// What the game remembers of its moves, and what follows from that.
public sealed partial class PuzzleManager
{
    /// <summary>
    /// One group took all that the board had of what the ticket is about, or of an
    /// item. A move that was taken back doesn't count.
    /// </summary>
    public bool IsAllDelete
        => !PuzzlePass.IsProblem && _localProcessList.Zip(_processList).Any(move => move.First.IsGroup(move.Second) && IsAll(move.Second));

    bool IsAll(PuzzleProcess move) => IsAll(ServerDataManager.I.PuzzlePiece.Get(move.PuzzlePieceId), move.DeleteAmount);

    /// <summary>Whether a group of this size is all that the board had of an item, or of the coins that the ticket is about.</summary>
    public bool IsAll(PuzzlePiece? piece, int count)
        => piece is not null
            && (piece.IsItem
                || piece.PuzzlePieceType == PuzzlePieceType.Coin
                    && PuzzlePass.GetMainPuzzlePiece() is { PuzzlePieceType: PuzzlePieceType.Coin })
            && count >= Board.GetInitialPieceCount(piece.PuzzlePieceId);

    void DeleteCells(DeleteInfo info)
    {
        if (UIManager.BoardView is not { } view || Board.PrevMap is not { } before)
            return;
        _processList.Add(new PuzzleProcess
        {
            Order = _processList.Count + 1, PuzzlePieceId = info.PieceId, DeleteAmount = Board.IsSkill ? 0 : info.DeleteCount,
            XPos = info.TapPosition.x, YPos = info.TapPosition.y,
        });
        _localProcessList.Add(new PuzzleLocalProcess
        {
            Score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score), MapData = Utility.FlattenArray(before),
            PieceUniqueIds = Utility.FlattenArray(PuzzleUtility.CreatePieceUniqueIds(view.Cells, before)),
            DeleteCells = info.Cells, Reward = Board.IsSkill ? null : RewardOf(info),
        });
        if (PuzzlePass.IsProblem && ForProblem is { } problem)
            problem.CurrentStep--;
    }

    PuzzleReward? RewardOf(DeleteInfo info)
    {
        var steps = Array.Find(_puzzleData.PuzzlePieceRewardInfo ?? [], steps => steps.PuzzlePieceId == info.PieceId);
        return steps is null ? null : new PuzzleReward
        {
            Reward = steps.GetReward(info.DeleteCount)!,
            Combo = new PuzzlePieceCombo { PuzzlePieceId = info.PieceId, Amount = info.DeleteCount },
        };
    }

    /// <summary>A problem may be decided by this move. Everybody has seen and saved it by now.</summary>
    public void CheckProblemClear(DeleteInfo info)
    {
        if (UIManager.BoardView is not { } view || !PuzzlePass.IsProblem)
            return;
        var isOver = PuzzlePass.PuzzlePassType == PuzzlePassType.ErasingAllProblem
            ? view.Cells.Count == 0
            : info.PieceId == PuzzlePass.MainPuzzlePieceId || !view.IsExitEnablePiece(PuzzlePass.MainPuzzlePieceId)
                || ForProblem is { CurrentStep: <= 0 };
        if (isOver)
            Board.Finish();
    }

    public PuzzleReward[] GetRewardData() => [.. _localProcessList.Select(static move => move.Reward).OfType<PuzzleReward>()];

    /// <summary>All that the game has brought so far, each thing once.</summary>
    public List<Reward> GetRewardTotals()
    {
        var totals = new List<Reward>();
        foreach (var move in GetRewardData())
            PuzzleFinishResponse.AddRewardAction(totals, move.Reward);
        return totals;
    }

    /// <summary>Goes on with the log of a game that was left.</summary>
    public void SetProcess(PuzzleProcess[] processes, PuzzleLocalProcess[] localProcesses)
    {
        _processList.AddRange(processes);
        foreach (var move in localProcesses)
            if (move.Reward is not { Reward.Id: not 0 })
                move.Reward = null;
        _localProcessList.AddRange(localProcesses);
    }

    public void AddProcess(PuzzleProcess process, PuzzleLocalProcess localProcess)
    {
        _processList.Add(process);
        _localProcessList.Add(localProcess);
    }

    public void SetUniqueIds(int[] ids)
    {
        if (ids.Length > 0 && UIManager.BoardView is { } view)
            view.SetUniqueIds(Utility.UnflattenArray(ids, Board.Map.Columns(), Board.Map.Rows())).Forget();
    }
}
