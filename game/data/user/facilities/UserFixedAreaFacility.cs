namespace Mewkin2.Net;

/// <summary>The player's state of a facility that belongs to an area's fixed layout: port, fishing spot, expedition base.</summary>
[Serializable]
public partial class UserFixedAreaFacility : IServerData<string>
{
    public string UserFixedAreaFacilityId;
    public int FixedAreaFacilityId;
    public FixedAreaFacilityStatus Status;

    public string GetKey() => UserFixedAreaFacilityId;
}

public enum FixedAreaFacilityStatus
{
    Locked = 1,
    Broken = 2,
    Repaired = 3,
}
