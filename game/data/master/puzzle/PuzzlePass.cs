namespace Mewkin2.Net;

/// <summary>A ticket that starts a puzzle.</summary>
[Serializable]
public partial class PuzzlePass : IServerData<int>, IFixedData
{
    public int PuzzlePassId;
    public int AreaId; // 0: every area
    public string Name;
    public PuzzlePassType PuzzlePassType;
    public string AssetName;
    public PuzzlePassRarity Rarity;
    public int MainPuzzlePieceId; // what the puzzle mainly yields
    public int UpgradePuzzlePassId; // 0: the highest grade
    public ObjectAmount[] UpgradeCosts;

    public int GetKey() => PuzzlePassId;
}

public enum PuzzlePassType
{
    Removal = 1,
    FacilityProduct = 2,
    TutorialFacilityProduct = 3,
    Coin = 4,
    ComboProblem = 5,
    ErasingAllProblem = 6,
    AreaOpenToken = 7,
    Tutorial = 8,
}

public enum PuzzlePassRarity
{
    Normal = 1,
    Silver = 2,
    Gold = 3,
    Rainbow = 4,
}
