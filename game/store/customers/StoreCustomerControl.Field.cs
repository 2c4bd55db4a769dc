using Mewkin2.Net;

namespace Mewkin2;

// The customers themselves, and their way to the line.
public sealed partial class StoreCustomerControl
{
    const float Interval_Mewkin_Start_Run_Min = 0.5f, Interval_Mewkin_Start_Run_Max = 1f;

    /// <summary>Out of sight, until it is their turn to walk up.</summary>
    readonly List<StoreCustomerMewkin> reserveRunWaitMewkins = [];

    /// <summary>Whoever is being made; leaving the area calls all of them off.</summary>
    CancellationTokenSource? createMewkinCancellationToken;
    float intervalRunTime;

    public void RequestCreateMewkin(string userStoreOrderId)
        => CreateCustomerMewkin(
            userStoreOrderId, (createMewkinCancellationToken ??= CancellationTokenSource.CreateLinkedTokenSource(life)).Token,
            null).Forget();

    /// <summary>Each order has one customer, however many ask for them. Null when the order is gone, or the player.</summary>
    public async Task<StoreCustomerMewkin?> CreateCustomerMewkin(
        string userStoreOrderId, CancellationToken token, Action<StoreCustomerMewkin>? onComplete)
    {
        if (ServerDataManager.I.UserStore.GetOrder(userStoreOrderId) is not { } order)
            return null;
        try
        {
            if (order.Mewkin is not null || order.IsCreateMewkin)
            {
                await Wait.Until(() => order.Mewkin is not null || !order.IsCreateMewkin, token);
                return order.Mewkin as StoreCustomerMewkin;
            }
            order.IsCreateMewkin = true;
            var customer = await ServiceLocator<ICharaManager>.Instance.CreateStoreCustomerMewkin(order, token);
            order.Mewkin = customer;
            mewkins.Add(customer);
            mewkins.Sort(static (one, other) => PlaceOf(one).CompareTo(PlaceOf(other)));
            Send(customer, order);
            onComplete?.Invoke(customer);
            return customer;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch
        {
            order.IsCreateMewkin = false;
            throw;
        }
    }

    static int PlaceOf(StoreCustomerMewkin customer) => customer.UserStoreOrder?.Index ?? int.MaxValue;

    void Send(StoreCustomerMewkin customer, UserStoreOrder order)
    {
        if (Screen is { StoreControl: { } shown } screen)
        {
            shown.Visit(customer, isForUI: true, isWarp: false);
            screen.Welcome(customer);
            if (screen.StoreOrderData is null)
                screen.ChangeStoreOrder(order);
            return;
        }
        if (Store is not { } store)
            return;
        store.Visit(customer, isForUI: false, isWarp: false);
        AddRunWaitMewkin(customer);
    }

    public void AddRunWaitMewkin(StoreCustomerMewkin customer)
    {
        if (!reserveRunWaitMewkins.Contains(customer))
            reserveRunWaitMewkins.Add(customer);
    }

    public void RemoveRunWaitMewkin(StoreCustomerMewkin customer) => reserveRunWaitMewkins.Remove(customer);

    /// <summary>One after the other, at some distance, and nobody before their time.</summary>
    void CheckRunStartMewkin()
    {
        if (intervalRunTime > 0f && (intervalRunTime -= Time.deltaTime) > 0f)
            return;
        reserveRunWaitMewkins.RemoveAll(static customer => !customer.IsAlive());
        if (reserveRunWaitMewkins.Count == 0)
            return;
        var first = reserveRunWaitMewkins.MinBy(PlaceOf)!;
        if (first.UserStoreOrder?.StartAt is { } start && TimeUntil(start) > TimeSpan.Zero)
        {
            ReloadIntervalRunTime(start);
            return;
        }
        reserveRunWaitMewkins.Remove(first);
        first.StateStore?.RunStart();
        ReloadIntervalRunTime(reserveRunWaitMewkins.MinBy(PlaceOf)?.UserStoreOrder?.StartAt);
    }

    void ReloadIntervalRunTime(DateTime? start) => intervalRunTime = start is { } time
        ? Math.Max((int)TimeUntil(time).TotalSeconds, Interval_Mewkin_Start_Run_Min)
        : GlobalRandom.Range(Interval_Mewkin_Start_Run_Min, Interval_Mewkin_Start_Run_Max);

    public void OnMovedArea() => InitField(life).Forget();

    /// <summary>The player has come to the area: whoever has an order stands in the line already.</summary>
    public async Task InitField(CancellationToken token)
    {
        CheckAllOrderMewkin();
        reserveRunWaitMewkins.Clear();
        early.Clear();
        foreach (var store in StoresHere)
        {
            AddUnOpenOrders(store);
            var isToCome = (store.Orders ?? []).ToLookup(static order => order.IsToCome);
            early.AddRange(isToCome[true].OrderBy(static order => order.ComesAt).Select(order => new UserStoreOrderReserve
            {
                UserStoreId = store.UserStoreId, UserStoreOrderReserveId = order.UserStoreOrderId, StartAt = order.ComesAt,
                CreatedAt = ServerDataManager.I.Time.Now,
            }));
            foreach (var order in store.Orders ?? [])
                CreateData(order.UserStoreOrderId);
            // Somebody may come while these are still being made.
            foreach (var (place, order) in isToCome[false].Index())
                order.Index = place;
            foreach (var order in isToCome[false])
            {
                if (order.Mewkin is not null || order.IsCreateMewkin)
                    continue;
                var customer = await CreateCustomerMewkin(
                    order.UserStoreOrderId,
                    (createMewkinCancellationToken ??= CancellationTokenSource.CreateLinkedTokenSource(life)).Token, null);
                if (Store is not { } control || token.IsCancellationRequested)
                    return;
                if (customer is null || Screen is not null)
                    continue;
                control.Visit(customer, isForUI: false, isWarp: true);
                RemoveRunWaitMewkin(customer);
            }
        }
    }

    /// <summary>Back in the line on the field, without gaps.</summary>
    public void ResetField()
    {
        var isDone = false;
        if (Store is { } control)
            foreach (var store in StoresHere)
            {
                isDone = true;
                control.Clearn();
                foreach (var order in store.Orders ?? [])
                    CreateData(order.UserStoreOrderId);
                foreach (var (place, order) in (store.Orders ?? []).Where(static order => !order.IsToCome)
                    .OrderBy(static order => order.Index).ToArray().Index())
                {
                    order.Index = place;
                    if (order.Mewkin is StoreCustomerMewkin customer)
                        control.Visit(customer, isForUI: false, isWarp: true);
                }
            }
        if (!isDone)
            AllStoreMewkinHidden();
    }
}
