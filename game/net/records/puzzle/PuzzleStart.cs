/*
 * Starts a game with one of the player's tickets and brings the board, reward tables and, for a
 * problem puzzle, ForProblem.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleStartRequest
{
    public string UserPuzzlePassId;
}

[Serializable]
public partial class PuzzleStartResponse : AppResponse
{
    /// <summary>
    /// Once PuzzlePass has found its ticket it keeps it, so a later change here goes unnoticed.
    /// </summary>
    public int PuzzlePassId;
    public PuzzleScoreInfo[]? PuzzleScoreInfo;

    /// <summary>Goes back with every later request of this game.</summary>
    public string UserPuzzleId;

    public PuzzlePieceRewardInfo[]? PuzzlePieceRewardInfo;
    public PuzzleBoard PuzzleBoard;
    public Reward? EraseAllReward;
    /// <summary>
    /// Must be set before RetryProblem runs, which updates its retry counts.
    /// </summary>
    public PuzzleProblem? ForProblem;
}
