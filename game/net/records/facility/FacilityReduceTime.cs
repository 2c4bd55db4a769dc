namespace Mewkin2.Net;

[Serializable]
public partial class FacilityReduceTimeRequest
{
    public string UserFacilityId;
    public string[]? UserFacilityCreationIds;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;
}

[Serializable]
public partial class FacilityReduceTimeResponse : AppResponse;
