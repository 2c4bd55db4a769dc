namespace Mewkin2.Net;

[Serializable]
public partial class FacilityCancelOperationRequest
{
    public string UserFacilityId;

    /// <summary>Where the run to cancel is; absent for the facility's only one.</summary>
    public string? UserAreaPositionId;
}

[Serializable]
public partial class FacilityCancelOperationResponse : AppResponse
{
    public UserFacilityCancel? UserFacilityCancel;
    public int CanCancelCount;
    public string[]? LvUpUserCharaIds;
}
