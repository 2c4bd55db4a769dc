using Mewkin2.Net;

namespace Mewkin2;

// From somebody who is still to come to somebody who is there.
public sealed partial class StoreCustomerControl
{
    /// <summary>Whoever comes so many seconds after another one is let in together with them.</summary>
    const float GroupingTime = 30f;
    const float Interval_FailApiTime = 30f;

    /// <summary>Others who come just now are waited for.</summary>
    const float SettleTime = 1f;

    /// <summary>Still to come, the next one first.</summary>
    List<UserStoreOrderReserve> unOpenOrders = [];

    /// <summary>Their time has come, and the server is to hear of it.</summary>
    readonly List<UserStoreOrderReserve> orderReserves = [];
    readonly Dictionary<UserStoreOrderReserve, CancellationTokenSource> prepareOpenCancellationDict = [];

    /// <summary>The ids of all whose time has come. A new level brings the store's records anew, and those know nothing of it.</summary>
    readonly HashSet<string> opening = [];

    /// <summary>Let in before their time, together with somebody else. They are made and take their place when it has come.</summary>
    readonly List<UserStoreOrderReserve> early = [];

    bool isConnectingApis;
    float intervalApiConnectionTime;

    static TimeSpan TimeUntil(DateTime time) => ServerDataManager.I.Time.GetRemainingTime(time);

    void PrepareDueOrders()
    {
        for (var i = unOpenOrders.Count - 1; i >= 0; i--)
            if (!unOpenOrders[i].IsOpening && TimeUntil(unOpenOrders[i].StartAt) <= TimeSpan.Zero)
                PrepareOpen(unOpenOrders[i]).Forget();
    }

    void AwaitEarlyOnes()
    {
        while (early.Count > 0 && TimeUntil(early[0].StartAt) <= TimeSpan.Zero)
        {
            var id = early[0].UserStoreOrderReserveId;
            early.RemoveAt(0);
            Join(id);
        }
    }

    void Join(string userStoreOrderId)
    {
        if (ServerDataManager.I.UserStore.GetOrder(userStoreOrderId) is not { } order)
            return;
        // The player may have looked in just now, and found them in the line.
        if (order.Index < 0)
            order.Index = GetMaxOrder() + 1;
        RequestCreateMewkin(userStoreOrderId);
    }

    /// <summary>Who comes to a store next, whether or not they have been let in.</summary>
    public UserStoreOrderReserve? GetNext(int storeId)
    {
        var next = ServerDataManager.I.UserStore.GetFirstReserveOrder(storeId);
        return early is [var first, ..] && (next is null || first.StartAt < next.StartAt) ? first : next;
    }

    void BeginToOpen(UserStoreOrderReserve order)
    {
        order.PrepareOpen();
        opening.Add(order.UserStoreOrderReserveId);
    }

    async Task PrepareOpen(UserStoreOrderReserve order)
    {
        BeginToOpen(order);
        var settling = prepareOpenCancellationDict[order] = CancellationTokenSource.CreateLinkedTokenSource(life);
        try
        {
            await Wait.Seconds(SettleTime, settling.Token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        AddOpenOrderReserveList(order);
        unOpenOrders.Remove(order);
    }

    void AddOpenOrderReserveList(UserStoreOrderReserve order)
    {
        if (!orderReserves.Contains(order))
            orderReserves.Add(order);
    }

    public void ReloadUnOpenOrders()
    {
        unOpenOrders.Clear();
        foreach (var store in StoresHere)
            AddUnOpenOrders(store);
    }

    void AddUnOpenOrders(UserStore store)
        => unOpenOrders = [.. unOpenOrders
            .Concat((store.OrderReserves ?? []).Where(order => !opening.Contains(order.UserStoreOrderReserveId)))
            .DistinctBy(static order => order.UserStoreOrderReserveId).OrderBy(static order => order.StartAt)];

    public void ReloadMaxOrderCount() => ReloadUnOpenOrders();

    void RequestOrderOpenIfNeeded()
    {
        if (intervalApiConnectionTime <= 0f && !isConnectingApis && orderReserves.Count > 0)
            RequestOrderOpen().Forget();
    }

    async Task RequestOrderOpen()
    {
        var batch = TakeBatch();
        if (batch.Length == 0)
            return;
        isConnectingApis = true;
        try
        {
            var opened = await AskServer(batch);
            if (opened is null)
                FailRequestOpenStoreOrder(batch);
            else
                for (var i = 0; i < opened.Length; i++)
                    Open(opened[i], batch.ElementAtOrDefault(i));
        }
        finally
        {
            isConnectingApis = false;
        }
    }

    /// <summary>Those of one store: after a move to another area, orders of the old one may still be waiting.</summary>
    UserStoreOrderReserve[] TakeBatch()
    {
        var due = orderReserves.Concat(unOpenOrders.Where(static order => TimeUntil(order.StartAt).TotalSeconds <= GroupingTime));
        var storeId = orderReserves.FirstOrDefault()?.UserStoreId;
        UserStoreOrderReserve[] batch = [.. due.Where(order => order.UserStoreId == storeId)
            .OrderBy(static order => order.StartAt).DistinctBy(static order => order.UserStoreOrderReserveId)];
        foreach (var order in batch)
        {
            BeginToOpen(order);
            unOpenOrders.Remove(order);
            orderReserves.Remove(order);
            if (prepareOpenCancellationDict.Remove(order, out var settling))
                settling.Cancel();
        }
        orderReserves.RemoveAll(other => Array.Exists(batch, order => order.UserStoreOrderReserveId == other.UserStoreOrderReserveId));
        return batch;
    }

    /// <summary>Null when it failed, which the player needn't know: it is tried again later.</summary>
    static async Task<UserStoreOrder[]?> AskServer(UserStoreOrderReserve[] batch)
    {
        try
        {
            var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new StoreAddOrdersApi
            {
                IgnoreError = true,
                Param =
                {
                    UserStoreId = batch[0].UserStoreId,
                    UserStoreOrderReserveIds = [.. batch.Select(static order => order.UserStoreOrderReserveId)],
                },
            }, isSheild: false);
            return answer?.UserStoreOrders;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            return null;
        }
    }

    /// <summary>Whoever isn't expected any more would keep the others away for good.</summary>
    void FailRequestOpenStoreOrder(UserStoreOrderReserve[] batch)
    {
        intervalApiConnectionTime = Interval_FailApiTime;
        var expected = ServerDataManager.I.UserStore.Get(batch[0].UserStoreId)?.OrderReserves ?? [];
        foreach (var order in batch)
            if (Array.Exists(expected, other => other.UserStoreOrderReserveId == order.UserStoreOrderReserveId))
                AddOpenOrderReserveList(order);
    }

    void Open(UserStoreOrder order, UserStoreOrderReserve? coming)
    {
        var stores = ServerDataManager.I.UserStore;
        if (coming is null || stores.Get(coming.UserStoreId) is not { } store)
            return;
        stores.RemoveOrderReserve(coming, store.StoreId);
        opening.Remove(coming.UserStoreOrderReserveId);
        if (stores.GetOrder(order.UserStoreOrderId) is null)
            stores.AddOrder(order, store.StoreId);
        order.StartAt = coming.StartAt;
        if (store.AreaId != CurrentAreaId)
            return;
        if (order.IsToCome)
        {
            early.Add(coming);
            early.Sort(static (one, other) => one.StartAt.CompareTo(other.StartAt));
        }
        else
            Join(order.UserStoreOrderId);
    }
}
