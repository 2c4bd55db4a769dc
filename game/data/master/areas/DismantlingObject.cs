namespace Mewkin2.Net;

/// <summary>A wreck or rubble that the player clears for materials and coins.</summary>
[Serializable]
public partial class DismantlingObject
{
    public int DismantlingObjectId;
    public int AreaId;
    public string Name;
    public string AssetName;
    public ItemAmount[] RequiredItemAmounts;
    public int RequiredCoin;
    public int RequiredUserLevel;
    public bool UseUniquePos; // it covers UsePositionInfos, not its footprint
    public PositionInfo PositionInfo;
    public PositionInfo[] UsePositionInfos;
    public FacilitySize Size; // nobody reads it
    public ObjectSize ObjectSize;
    public string[] PreviousUserAreaPositionIds; // what must be cleared first
}

/// <summary>A place of a dismantling object, for the wasteland editor.</summary>
[Serializable]
public partial class DismantlingObjectPosition
{
    public int Id;
    public int DismantlingObjectId;
    public PositionInfo PositionInfo;
    public bool UseUniquePos;
    public PositionInfo[] UsePositionInfos;
    public AreaPositionObject[] PreviousObjects;
}

[Serializable]
public class AreaPositionObject
{
    public AreaPositionObjectType AreaPositionObjectType;
    public int AreaPositionObjectId;
}

public enum AreaPositionObjectType
{
    Facility = 1,
    Deco = 2,
    Dismantling = 3,
    Removal = 4,
    Npc = 6,
}

public enum DirectionType
{
    Specify = 1,
    FourAnglePatternRandom = 2,
    AngleRandom = 3,
}
