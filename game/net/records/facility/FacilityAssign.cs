/*
 * Assigns facility slots within one area, several at once if need be.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityAssignRequest
{
    public int AreaId;
    public UserFacilitySlot[]? UserFacilitySlots;
}

[Serializable]
public partial class FacilityAssignResponse : AppResponse;
