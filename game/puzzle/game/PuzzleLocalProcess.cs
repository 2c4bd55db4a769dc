using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>One move as the device keeps it: all that is needed to take it back.</summary>
[Serializable]
public sealed class PuzzleLocalProcess
{
    /// <summary>Before the move, like the map and the ids.</summary>
    public int Score;

    public int[] MapData = [];
    public int[] PieceUniqueIds = [];
    public BoardPosition[]? DeleteCells;
    public PuzzleReward? Reward;

    /// <summary>0 for a tap.</summary>
    public SkillType SkillType;

    /// <summary>A group of pieces vanished: neither a skill's step nor a piece that a skill broke.</summary>
    public bool IsGroup(PuzzleProcess process) => SkillType == 0 && process.DeleteAmount > 0 && DeleteCells is { Length: > 0 };
}
