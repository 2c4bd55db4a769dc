/*
 * Uses a plan item on one facility; the answer returns positions for facilities, possibly null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityUsePlanItemRequest
{
    public string UserFacilityId;
}

[Serializable]
public partial class FacilityUsePlanItemResponse : AppResponse
{
    public UserFacilityPosition[]? UserFacilityPositions;
}
