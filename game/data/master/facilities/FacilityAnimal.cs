/*
 * Holds the animals of the farms and their kinds, each keyed by its own id; an animal's icon comes
 * from its kind's AssetPrefixId.
 */
namespace Mewkin2.Net;

/// <summary>An animal that an animal farm keeps.</summary>
[Serializable]
public partial class FacilityAnimal : IServerData<int>, IFixedData
{
    public int FacilityAnimalId;
    public int FacilityId;
    public int Type; // key of its FacilityAnimalType
    public string Name;
    public DateTime StartAt;

    public int GetKey() => FacilityAnimalId;
}

[Serializable]
public class FacilityAnimalType : IServerData<int>, IFixedData
{
    public int FacilityAnimalTypeId;
    public int AssetPrefixId;
    public DateTime StartAt;

    public int GetKey() => FacilityAnimalTypeId;
}
