/*
 * Moves a facility the player already has, hence UserFacilityId where building takes FacilityId;
 * old and new positions both go along.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityRebuildRequest
{
    public string UserFacilityId;
    public int AreaId;
    public PositionInfo PositionInfo;
    public PositionInfo PositionInfoFrom;
}

[Serializable]
public partial class FacilityRebuildResponse : AppResponse
{
    public UserFacilityPosition[]? UserFacilityPositions;
}
