namespace Mewkin2.Net;

/// <summary>One move of a play, as the server gets it at the end.</summary>
[Serializable]
public class PuzzleProcess
{
    public int Order;
    public int PuzzlePieceId;
    public int XPos;
    public int YPos;
    public int DeleteAmount;
    public int PuzzleSkillId; // 0: none
}
