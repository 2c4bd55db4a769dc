/*
 * Builds a facility of a given kind; the player's own facility id exists only afterwards, in the
 * answer's data.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityBuildRequest
{
    public int FacilityId;
    public int AreaId;
    public PositionInfo PositionInfo;
}

[Serializable]
public partial class FacilityBuildResponse : AppResponse
{
    public UserFacilityPosition[]? UserFacilityPositions;
}
