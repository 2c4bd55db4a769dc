namespace Mewkin2.Net;

[Serializable]
public partial class StoreCancelRequest
{
    public string UserStoreId;
    public string UserStoreOrderId;
}

[Serializable]
public partial class StoreCancelResponse : AppResponse
{
    /// <summary>The customer who comes in place of the one sent away.</summary>
    public UserStoreOrderReserve? UserStoreOrderReserve;
}
