namespace Mewkin2.Net;

/// <summary>Something broken that stands in an area from the start, and what repairing it costs and brings.</summary>
[Serializable]
public partial class FixedAreaFacility : IServerData<int>
{
    public int FixedAreaFacilityId;
    public int AreaId;
    public string BeforeAssetName; // number of the unrepaired look
    public string LockText;
    public FixedAreaFacilityType Type;
    public FixedAreaAfterObject[] AfterObjects;
    public ItemAmount[] RepairItemAmount;
    public int Exp;
    public int Coin;
    public int TokenType; // a TokenType value
    public int TokenAmount;
    public ConditionType UnlockConditionType;
    public int UnlockConditionParameter;
    public string Description;

    public int GetKey() => FixedAreaFacilityId;
}

/// <summary>One object that the repaired facility becomes; its type says which master the id belongs to.</summary>
[Serializable]
public class FixedAreaAfterObject
{
    public FixedAreaFacilityAfterObjectType Type;
    public int AfterObjectId;
}

public enum FixedAreaFacilityType
{
    Facility = 1,
    Expedition = 2,
    Fishing = 3,
    Shipping = 4,
    AreaMoveSymbol = 5,
}

public enum FixedAreaFacilityAfterObjectType
{
    Facility = 1,
    Expedition = 2,
    Fishing = 3,
    Shipping = 4,
    AreaMoveSymbol = 5,
}

public enum ConditionType
{
    None = 0,
    UserLevel = 1,
    MissionAchieved = 2,
    Dismantled = 3,
    RepairFixedAreaFacility = 4,
    ResearchAchieved = 5,
    ResearchRegistered = 6,
    UnlockedArea = 10,
    EdgeUnlockedArea = 11,
}
