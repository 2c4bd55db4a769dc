namespace Mewkin2.Net;

[Serializable]
public partial class Facility : IServerData<(TypeOfIFacility, int)>, IFixedData
{
    public int FacilityId;
    public int AreaId; // 0: none
    public int AssetPrefixId;
    public int SkinId;
    public string Name;
    public string Description;
    public int FacilityType; // a FacilityType value
    public ObjectSize ObjectSize;
    public int CreationCount; // production slots
    public int AssignCount; // Mewkins that can work here
    public int FacilityCharaModelSeriesId; // 0: no costume series

    public (TypeOfIFacility, int) GetKey() => (TypeOfIFacility.Facility, FacilityId);
}

/// <summary>Keeps facilities and fishing spots of the same number apart in the stores they share.</summary>
public enum TypeOfIFacility
{
    Facility = 1,
    Fishing = 2,
}

public enum FacilityType
{
    Default = 1,
    Farmland = 2,
    AnimalFarm = 3,
    Building = 4,
    Store = 5,
}

/// <summary>A work ability of Mewkins.</summary>
public enum CharaParam
{
    COOK = 1,
    RECEPTION = 2,
    PHYSICAL = 3,
    PRODUCTION = 4,
    CRAFT = 5,
    DESK = 6,
}
