using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The customers of the store: they open their orders with the server when their time has come, walk up one by one, and stand
/// in the line until they are served. What only this client knows of their orders is kept here as well.
/// </summary>
public sealed partial class StoreCustomerControl : IStoreCustomers
{
    readonly CancellationToken life;
    readonly List<StoreCustomerMewkin> mewkins = [];

    /// <param name="life">Ends with the field.</param>
    public StoreCustomerControl(CancellationToken life)
    {
        this.life = life;
        ServiceLocator<IStoreCustomers>.Bind(this);
        life.Register(() => ServiceLocator<IStoreCustomers>.Unbind(this));
    }

    public static StoreCustomerControl? Current => ServiceLocator<IStoreCustomers>.Instance as StoreCustomerControl;

    public ServerDataModel<OrderData, string> OrderDatas { get; } = new();
    public int OrderDatasCount => OrderDatas.Count;

    static StoreControl? Store => (ServiceLocator<IFacilityManager>.Instance as FacilityManager)?.GetStoreControl();
    static UIStoreTop? Screen => GameUI.IsValid && GameUI.I.Stacker.Get<UIStoreTop>() is { IsExitView: false } screen ? screen : null;
    static int CurrentAreaId => FieldManager.Here?.AreaId ?? 0;
    static UserStore[] StoresHere => [.. ServerDataManager.I.UserStore.GetAllByList().Where(static store => store.AreaId == CurrentAreaId)];

    /// <summary>Once a frame, unless the field stands still.</summary>
    public void Update()
    {
        PrepareDueOrders();
        AwaitEarlyOnes();
        if (intervalApiConnectionTime > 0f)
            intervalApiConnectionTime -= Time.deltaTime;
    }

    public void LateUpdate()
    {
        RequestOrderOpenIfNeeded();
        CheckRunStartMewkin();
    }

    public OrderData? GetData(string userStoreOrderId) => OrderDatas.Get(userStoreOrderId);

    public void CreateData(string userStoreOrderId)
    {
        if (!OrderDatas.ContainsKey(userStoreOrderId))
            OrderDatas.Save(new OrderData { UserStoreOrderId = userStoreOrderId }, single: true);
    }

    public void SaveData(OrderData data) => OrderDatas.Save(data, single: true);
    public void Remove(string userStoreOrderId) => OrderDatas.Remove(userStoreOrderId, single: true);

    public StoreCustomerMewkin? GetMewkin(string userStoreOrderId)
        => mewkins.Find(mewkin => mewkin.IsAlive() && mewkin.userStoreOrderId == userStoreOrderId);
    IStoreCustomerMewkin? IStoreCustomers.GetMewkin(string userStoreOrderId) => GetMewkin(userStoreOrderId);

    /// <summary>The highest place that is taken in the line; -1 when nobody is there.</summary>
    int GetMaxOrder() => OrderDatas.GetAllByList().Where(static data => !data.IsComplete && data.AreaId == CurrentAreaId)
        .Select(static data => data.Index).DefaultIfEmpty(-1).Max();

    public void Remove(StoreCustomerMewkin? customer)
    {
        if (!customer.IsAlive())
            return;
        mewkins.Remove(customer);
        reserveRunWaitMewkins.Remove(customer);
        customer.UserStoreOrder?.Mewkin = null;
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(customer, isDestroy: true);
    }

    /// <summary>Whoever has no order any more goes home.</summary>
    public void CheckAllOrderMewkin()
    {
        foreach (var customer in mewkins.ToArray())
            if (customer.IsAlive() && customer.UserStoreOrder is not null)
                continue;
            else if (customer.OrNull()?.StateStore is { } state)
                state.Exit();
            else if (!mewkins.Remove(customer) || customer.IsAlive())
                Remove(customer);
    }

    /// <summary>There is no store to stand at.</summary>
    public void AllStoreMewkinHidden()
    {
        foreach (var customer in mewkins.ToArray())
            if (customer.OrNull()?.UserStoreOrder is not null)
                customer.Hidden();
            else
                Remove(customer);
    }

    /// <summary>The player leaves the area. Whoever is still on the way is called anew when the player comes back.</summary>
    public void RemoveAll()
    {
        createMewkinCancellationToken?.Cancel();
        createMewkinCancellationToken = null;
        foreach (var data in OrderDatas.GetAllByList())
            data.IsCreateMewkin = false;
        foreach (var customer in mewkins.ToArray())
            Remove(customer);
        mewkins.Clear();
        reserveRunWaitMewkins.Clear();
        unOpenOrders.Clear();
    }
}
