namespace Mewkin2.Net;

/// <summary>A fishing spot; the rest of the game treats it as a facility.</summary>
[Serializable]
public partial class Fishing : IServerData<(TypeOfIFacility, int)>, IFixedData
{
    public int FishingId;
    public string Name;
    public int SpotCount; // places before any level

    public (TypeOfIFacility, int) GetKey() => (TypeOfIFacility.Fishing, FishingId);
}

[Serializable]
public partial class FishingLevel : IServerData<(TypeOfIFacility, int)>, IFixedData
{
    public int FishingLevelId;
    public int FishingId;
    public int Level;
    public int SpotCount;
    public int RequiredUserLevel;
    public int RequiredCoin;
    public ItemAmount[] RequiredItems;
    public int Exp;

    public (TypeOfIFacility, int) GetKey() => (TypeOfIFacility.Fishing, FishingLevelId);
}

/// <summary>Puts a Mewkin at a fishing place.</summary>
[Serializable]
public class FishingAssign
{
    public int SpotNo;
    public string? UserCharaId; // nobody, when absent
}

/// <summary>Starts fishing at a place.</summary>
[Serializable]
public class FishingStart
{
    public int SpotNo;
    public int LureId;
    public string UserCharaId;
}
