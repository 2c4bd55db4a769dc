namespace Mewkin2.Net;

/// <summary>The player's best results in the puzzle.</summary>
[Serializable]
public class UserPuzzle
{
    public string UserId;
    public int HighScore;
    public int MaxCombo;
    public int MaxComboPuzzlePieceId;
    public int ClearErasingAllProblemCount;
    public int ClearComboProblemCount;
}
