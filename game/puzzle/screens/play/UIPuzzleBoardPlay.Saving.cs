using Mewkin2.Puzzle;

namespace Mewkin2;

// A game that was left goes on exactly there.
public sealed partial class UIPuzzleBoardPlay
{
    async Task InitSaveData(CancellationToken token)
    {
        var kept = SaveData.Load<PuzzleSaveData>(PuzzleSaveData.Key);
        Board.IsResume = kept is { InitialMapData.Length: > 0 };
        if (kept is null || !Board.IsResume)
        {
            Board.Save(NewRecord());
            return;
        }
        // Before the pieces are laid out, which happens in the next frame.
        kept.StartResponse = param.Data;
        Game.SetProcess(kept.Process, kept.LocalProcess);
        if (kept.MapData.Length > 0)
            Game.Board.SetMap(kept.MapData);
        if (kept.InitialMapData.Length > 0)
            Game.Board.SetInitialMap(kept.InitialMapData);
        Game.SetUniqueIds(kept.UniqueIds);
        Board.SetSaveData(kept);
        await Wait.Until(() => !Board.Header.IsInit, token);
        if (Ticket.IsProblem)
            RestoreProblem(kept);
        else
            RestoreCounters(kept);
    }

    PuzzleSaveData NewRecord() => new()
    {
        StartResponse = param.Data, SelectedPass = param.UserPuzzlePass,
        InitialMapData = Utility.FlattenArray(Game.Board.InitialMap), SkillUsableCounts = Board.Header.GetSkillUsableCounts(),
        RandomSeed = unchecked((int)DateTime.Now.Ticks), CurrentRetryCount = param.Data.ForProblem?.RetryCount ?? 0,
        CurrentStep = param.Data.ForProblem?.Step ?? 0,
    };

    void RestoreCounters(PuzzleSaveData kept)
    {
        PuzzleValue<PuzzleKey>.Set(PuzzleKey.Score, kept.Score, int.MaxValue);
        Board.Header.UpdateScore();
        foreach (var reward in Game.GetRewardTotals())
            Board.Header.AddRewardCount(reward.Id, reward.Amount);
        Board.Header.SetSkillUsableCounts(kept.SkillUsableCounts);
    }

    void RestoreProblem(PuzzleSaveData kept)
    {
        if (param.Data.ForProblem is not { } problem)
            return;
        (problem.RetryCount, problem.CurrentStep) = (kept.CurrentRetryCount, kept.CurrentStep);
        if (Ticket.IsExistStepLimit)
            Board.Header.ShowMewkinBalloon(problem);
        Board.Header.SetRetryCount(problem.RetryCount, problem.RubyForRetry);
    }
}
