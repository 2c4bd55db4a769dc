namespace Mewkin2.Net;

[Serializable]
public partial class FacilityAddCreateStockRequest
{
    public string UserFacilityId;

    /// <summary>The first of the Mewkins that start the work.</summary>
    public string? UserCharaId;

    public CreateData[]? CreateData;
}

[Serializable]
public partial class FacilityAddCreateStockResponse : AppResponse;
