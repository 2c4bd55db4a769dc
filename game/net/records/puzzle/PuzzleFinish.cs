/*
 * Reports a finished game and brings its rewards in separate parts, which the response's other
 * part merges into lists.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleFinishRequest
{
    public string UserPuzzleId;
    public int Score;
    public PuzzleProcess[]? PuzzleProcess;
    public bool ErasingAll;
    public bool IsClear;
    public PuzzleReward[]? PuzzleReward;
}

[Serializable]
public partial class PuzzleFinishResponse : AppResponse
{
    public bool IsHighScore;
    public Reward[]? ScoreRewards;
    public Reward? ErasingAllReward;
    /// <summary>
    /// Becomes a coin reward only above 0; at 0 it adds no entry to the lists.
    /// </summary>
    public int LevelBonusCoin;
    public PuzzlePieceReward[]? PieceReward;
    public PuzzleProblemReward? PuzzleProblemReward;
    public int ClearPuzzleBoardCount;
    public int MaxMainPieceCombo;
}
