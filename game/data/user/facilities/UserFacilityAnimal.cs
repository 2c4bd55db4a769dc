namespace Mewkin2.Net;

[Serializable]
public partial class UserFacilityAnimal
{
    public int FacilityAnimalId;
    public int Amount;
}
