namespace Mewkin2.Net;

/// <summary>How many facilities of one kind the player owns, built or not.</summary>
[Serializable]
public partial class UserFacilityPossession : IServerData<int>
{
    public int FacilityId;
    public int PossessionCount;
    public int BuildCount;

    /// <summary>How often one was set up; 0 as long as the player has never seen it stand.</summary>
    public int CreatedCount;

    public int Level;
    public DateTime LastObtainedAt;

    public int GetKey() => FacilityId;
}
