namespace Mewkin2.Net;

/// <summary>How many facilities of one kind the player owns, built or not.</summary>
[Serializable]
public partial class UserFacilityPossession : IServerData<int>
{
    public int FacilityId;
    public int PossessionCount;
    public int BuildCount;

    /// <summary>The count that the collection book shows.</summary>
    public int CreatedCount;

    public int Level;
    public DateTime LastObtainedAt;

    public int GetKey() => FacilityId;
}
