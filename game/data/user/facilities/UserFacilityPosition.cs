namespace Mewkin2.Net;

/// <summary>Where a facility stands.</summary>
[Serializable]
public class UserFacilityPosition
{
    public string UserFacilityId;
    public PositionInfo[]? PositionInfo;
}
