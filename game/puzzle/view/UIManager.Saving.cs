using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// The game is kept from its first moment until the server knows its end, so that it goes on wherever it was left.
public sealed partial class UIManager
{
    PuzzleSaveData? _saveData;

    /// <summary>What is kept of the present game.</summary>
    public PuzzleSaveData? Kept => _saveData;

    public void SetSaveData(PuzzleSaveData? data) => _saveData = data;

    public void Save(PuzzleSaveData data)
    {
        _saveData = data;
        Write();
    }

    void Write()
    {
        if (_saveData is { } data)
            SaveData.Save(PuzzleSaveData.Key, data);
    }

    /// <summary>The game as it stands. Called as soon as a move is decided: its pieces may still be on their way.</summary>
    public void Save()
    {
        if (_saveData is not { } data)
            return;
        var totals = _manager.GetRewardTotals();
        data.Score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        data.MapData = Utility.FlattenArray(_manager.Board.Map);
        data.UniqueIds = BoardView?.GetUniqueIds() is { } ids ? Utility.FlattenArray(ids) : [];
        data.Process = [.. _manager.ProcessList];
        data.LocalProcess = [.. _manager.LocalProcessList];
        data.RewardCoinCount = totals.Find(static reward => reward.Type == ItemCategory.Coin)?.Amount ?? 0;
        data.RewardItems = [.. totals.Where(static reward => reward.Type != ItemCategory.Coin)];
        data.CurrentStep = _manager.ForProblem?.CurrentStep ?? data.CurrentStep;
        data.IsAllDelete = _manager.IsAllDelete;
        Write();
    }

    /// <summary>The game begins anew, on this board. Nothing of the moves so far counts.</summary>
    public void SaveBeginning(PuzzleStartResponse response, int[] skillUsableCounts)
    {
        if (_saveData is not { } data)
            return;
        data.ForgetMoves();
        (data.StartResponse, data.SkillUsableCounts, data.CurrentStep) = (response, skillUsableCounts, response.ForProblem?.Step ?? 0);
        data.MapData = data.InitialMapData = Utility.FlattenArray(_manager.Board.InitialMap);
        Write();
    }

    /// <summary>The server dealt the problem anew.</summary>
    public void SaveRetry(int retryCount, int step)
    {
        if (_saveData is { } data)
            (data.CurrentRetryCount, data.CurrentStep) = (retryCount, step);
        Write();
    }

    public void SaveSkillUsableCount(int[] counts)
    {
        if (_saveData is { } data)
            data.SkillUsableCounts = counts;
        Write();
    }

    public void SaveFinish(bool flag)
    {
        if (_saveData is { } data)
            data.IsFinish = flag;
        Write();
    }

    public void SaveAllDelete(bool flag)
    {
        if (_saveData is { } data)
            data.IsAllDelete = flag;
        Write();
    }

    public void SaveInitialMapData(int[,] map)
    {
        if (_saveData is { } data)
            data.InitialMapData = Utility.FlattenArray(map);
        Write();
    }

    public void DeleteSaveData()
    {
        _saveData = null;
        SaveData.Delete(PuzzleSaveData.Key);
    }
}
