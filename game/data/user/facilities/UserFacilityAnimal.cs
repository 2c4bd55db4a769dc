/*
 * Holds one Amount for each FacilityAnimalId, which is the record's key.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserFacilityAnimal : IServerData<int>
{
    public int FacilityAnimalId;
    public int Amount;

    public int GetKey() => FacilityAnimalId;
}
