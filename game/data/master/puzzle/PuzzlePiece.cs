namespace Mewkin2.Net;

/// <summary>A kind of piece and what clearing it brings.</summary>
[Serializable]
public partial class PuzzlePiece : IServerData<int>, IFixedData
{
    public int PuzzlePieceId;
    public PuzzlePieceType PuzzlePieceType;
    public ItemCategory RewardType;
    public int RewardId;

    public int GetKey() => PuzzlePieceId;
}

public enum PuzzlePieceType
{
    FacilityProduct = 1,
    Any = 2,
    Removal = 3,
    Coin = 4,
    AreaOpenToken = 5,
    Other = 99,
}
