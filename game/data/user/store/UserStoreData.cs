using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player's stores. Between responses the client itself follows the coming and going of customers.</summary>
public class UserStoreData : ServerDataModel<UserStore, string>
{
    /// <summary>Orders whose customer has no place in the line yet stand behind the others.</summary>
    const int OutOfLineSortOrder = 100;

    static IStoreCustomers? Customers => ServiceLocator<IStoreCustomers>.Instance;

    public UserStore? GetStore(int storeId)
    {
        for (var i = 0; i < Count; i++)
            if (this[i].StoreId == storeId)
                return this[i];
        return null;
    }

    /// <summary>None where there is no store, and before the player knows it.</summary>
    public UserStore? GetByArea(int areaId)
    {
        // A store that the player doesn't know yet asks in every frame, so the search makes nothing.
        var kinds = ServerDataManager.I.Store.GetAllByList();
        for (var i = kinds.Count - 1; i >= 0; i--)
            if (kinds[i].AreaId == areaId)
                return GetStore(kinds[i].StoreId);
        return null;
    }

    public UserStore? GetStoreByUserStoreOrderId(string userStoreOrderId) =>
        Find(store => Array.Exists(store.Orders ?? [], order => order.UserStoreOrderId == userStoreOrderId));

    /// <summary>Each customer asks for its own in every frame, so the search makes nothing.</summary>
    public UserStoreOrder? GetOrder(string userStoreOrderId)
    {
        for (var i = 0; i < Count; i++)
            foreach (var order in this[i].Orders ?? [])
                if (order.UserStoreOrderId == userStoreOrderId)
                    return order;
        return null;
    }

    public bool HasClerk(string userCharaId)
        => Find(store => Array.Exists(store.Slots ?? [], slot => slot.UserCharaId == userCharaId)) is not null;

    public UserStoreOrder[]? GetStoreOrders(int storeId) => GetStore(storeId)?.Orders;

    public void AddOrder(UserStoreOrder order, int storeId)
    {
        var store = RequireStore(storeId);
        store.Orders = [.. store.Orders ?? [], order];
        Save(store, single: true);
        Customers?.CreateData(order.UserStoreOrderId);
    }

    public void RemoveOrder(UserStoreOrder order, int storeId)
    {
        var store = RequireStore(storeId);
        store.Orders = Array.FindAll(store.Orders ?? [], other => other.UserStoreOrderId != order.UserStoreOrderId);
        Save(store, single: true);
        Customers?.Remove(order.UserStoreOrderId);
    }

    public void AddOrderReserve(UserStoreOrderReserve reserve, int storeId)
    {
        var store = RequireStore(storeId);
        if (Array.Exists(store.OrderReserves ?? [], other => other.UserStoreOrderReserveId == reserve.UserStoreOrderReserveId))
            return;
        store.OrderReserves = [.. store.OrderReserves ?? [], reserve];
        Save(store, single: true);
        Customers?.ReloadUnOpenOrders();
    }

    public void RemoveOrderReserve(UserStoreOrderReserve reserve, int storeId)
    {
        var store = RequireStore(storeId);
        store.OrderReserves = Array.FindAll(store.OrderReserves ?? [],
            other => other.UserStoreOrderReserveId != reserve.UserStoreOrderReserveId);
        Save(store, single: true);
    }

    /// <summary>A customer leaves and the next one is on the way.</summary>
    public void ChangeOrder(int storeId, UserStoreOrder prev, UserStoreOrderReserve next)
    {
        RemoveOrder(prev, storeId);
        AddOrderReserve(next, storeId);
        SortOrder(RequireStore(storeId));
    }

    /// <summary>
    /// Orders the store's orders by their customers' places in the line. Nothing
    /// is made or saved while they stand so already.
    /// </summary>
    public void SortOrder(UserStore store)
    {
        var orders = store.Orders ?? [];
        for (var place = 0; place < orders.Length; place++)
        {
            var index = orders[place].Index;
            orders[place].SortOrder = index >= 0 ? index : place + OutOfLineSortOrder + index;
        }
        if (IsInOrder(orders))
            return;
        store.Orders = [.. orders.OrderBy(order => order.SortOrder)];
        Save(store, single: true);
    }

    static bool IsInOrder(UserStoreOrder[] orders)
    {
        for (var place = 1; place < orders.Length; place++)
            if (orders[place].SortOrder < orders[place - 1].SortOrder)
                return false;
        return true;
    }

    /// <summary>The customer who comes next. A store without customers asks in every frame, so the search makes nothing.</summary>
    public UserStoreOrderReserve? GetFirstReserveOrder(int storeId)
    {
        UserStoreOrderReserve? first = null;
        foreach (var reserve in RequireStore(storeId).OrderReserves ?? [])
            if (first is null || reserve.StartAt < first.StartAt)
                first = reserve;
        return first;
    }

    /// <summary>The known entries, followed by the incoming ones that are not among them.</summary>
    public T[] ReplaceOrderData<T>(T[] previous, T[] incoming) where T : IStoreOrderData =>
        [.. previous.Concat(incoming).DistinctBy(order => order.GetUserStoreOrderId())];

    protected override void OnSaveItem(UserStore store) => ServiceLocator<IFacilityManager>.Instance?.ReloadStoreData();

    UserStore RequireStore(int storeId) => GetStore(storeId) ?? throw new KeyNotFoundException($"the player has no store {storeId}");
}
