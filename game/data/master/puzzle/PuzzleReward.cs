namespace Mewkin2.Net;

/// <summary>What clearing a group of at least so many pieces of a kind brings.</summary>
[Serializable]
public partial class PuzzlePieceReward
{
    public int PuzzlePieceId;
    public int PieceCount;
    public Reward Reward;
}

/// <summary>The reward steps of one kind of piece, smallest group first.</summary>
[Serializable]
public partial class PuzzlePieceRewardInfo
{
    public int PuzzlePieceId;
    public PuzzlePieceReward[] PuzzlePieceRewards;

    /// <summary>The piece's record, linked when the play starts.</summary>
    public PuzzlePiece? Piece { get; set; }
}

[Serializable]
public class PuzzlePieceCombo
{
    public int PuzzlePieceId;
    public int Amount;
}

/// <summary>A reward earned in a play.</summary>
[Serializable]
public class PuzzleReward
{
    public Reward Reward;
    public PuzzlePieceCombo Combo;
}

/// <summary>What a play grants from this score on.</summary>
[Serializable]
public class PuzzleScoreInfo
{
    public int Score;
    public Reward[] AdditionalReward;
}
