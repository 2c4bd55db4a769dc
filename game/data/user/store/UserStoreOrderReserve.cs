namespace Mewkin2.Net;

/// <summary>An order whose customer is still to come.</summary>
[Serializable]
public partial class UserStoreOrderReserve
{
    public string UserStoreId;
    public string UserStoreOrderReserveId;

    /// <summary>When the customer comes.</summary>
    public DateTime StartAt;

    public DateTime CreatedAt;
}
