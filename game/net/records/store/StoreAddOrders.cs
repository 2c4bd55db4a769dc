namespace Mewkin2.Net;

[Serializable]
public partial class StoreAddOrdersRequest
{
    public string UserStoreId;
    public string[]? UserStoreOrderReserveIds;
}

[Serializable]
public partial class StoreAddOrdersResponse : AppResponse
{
    /// <summary>In the order of the request's ids.</summary>
    public UserStoreOrder[]? UserStoreOrders;
}
