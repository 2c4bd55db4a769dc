namespace Mewkin2.Net;

/// <summary>A store of the player, with the orders of its customers.</summary>
[Serializable]
public partial class UserStore : IServerData<string>
{
    public string UserStoreId;
    public int StoreId;
    public UserStoreOrder[]? Orders;

    /// <summary>Orders whose customers are still to come.</summary>
    public UserStoreOrderReserve[]? OrderReserves;

    public int MaxOrderCount;
    public UserStoreSlot[]? Slots;

    public string GetKey() => UserStoreId;
}
