namespace Mewkin2.Net;

/// <summary>A facility that the player has built.</summary>
[Serializable]
public partial class UserFacility
{
    public string UserFacilityId;
    public int FacilityId;
    public int AreaId;
    public int SkinId;
    public UserFacilitySlot[]? Slots;

    /// <summary>The number of production lines.</summary>
    public int CreationCount;

    public int Level;
}
