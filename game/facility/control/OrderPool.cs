using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Orders that the player taps one after another go to the server together.</summary>
sealed class OrderPool(FacilityControl house)
{
    const float RequestWaitTime = 0.8f, RequestLimitWaitTime = 2f;

    readonly List<CreateData> requestCreateDataPool = [], ordersOnTheirWay = [];
    IReadOnlyList<PlayerMewkin?> requestWorkDeck = [];
    CancellationTokenSource? requestReserveCancelToken, requestReserveLimitCancelToken;

    /// <summary>How many requests are being collected or on their way.</summary>
    public int ReserveRequestNum { get; private set; }

    /// <summary>Orders that have yet to be sent.</summary>
    public int Count => requestCreateDataPool.Count;

    /// <summary>Orders that the server hasn't answered yet.</summary>
    public int PendingCount => ordersOnTheirWay.Count + requestCreateDataPool.Count;

    /// <inheritdoc cref="PendingCount"/>
    public IEnumerable<CreateData> Pending => ordersOnTheirWay.Concat(requestCreateDataPool);

    public void Add(CreateData order, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccess)
    {
        requestWorkDeck = deck;
        if (requestCreateDataPool.Count == 0)
        {
            ReserveRequestNum++;
            TryRequestCreationReserveLimitWait(onSuccess);
        }
        requestCreateDataPool.Add(order);
        TryRequestCreationReserveWait(onSuccess);
    }

    /// <summary>Each order puts this off.</summary>
    void TryRequestCreationReserveWait(Action? onSuccess) => SendAfter(RequestWaitTime, ref requestReserveCancelToken, onSuccess);

    /// <summary>Nothing puts this off.</summary>
    void TryRequestCreationReserveLimitWait(Action? onSuccess)
        => SendAfter(RequestLimitWaitTime, ref requestReserveLimitCancelToken, onSuccess);

    void SendAfter(float seconds, ref CancellationTokenSource? running, Action? onSuccess)
    {
        running?.Cancel();
        running = CancellationTokenSource.CreateLinkedTokenSource(house.DestroyToken);
        WaitAndSend(seconds, onSuccess, running.Token).Forget();
    }

    async Task WaitAndSend(float seconds, Action? onSuccess, CancellationToken token)
    {
        await Wait.Seconds(seconds, token);
        Send(onSuccess);
    }

    /// <summary>At once.</summary>
    public void Send(Action? onSuccess)
    {
        requestReserveCancelToken?.Cancel();
        requestReserveLimitCancelToken?.Cancel();
        (requestReserveCancelToken, requestReserveLimitCancelToken) = (null, null);
        if (requestCreateDataPool.Count == 0)
            return;
        CreateData[] orders = [.. requestCreateDataPool];
        requestCreateDataPool.Clear();
        RequestReserveCreation(orders, onSuccess).Forget();
    }

    async Task RequestReserveCreation(CreateData[] orders, Action? onSuccess)
    {
        ordersOnTheirWay.AddRange(orders);
        try
        {
            if (!await house.StartWorkRequest(requestWorkDeck, orders))
                return;
        }
        finally
        {
            // Whatever became of it, the house may end its work again.
            ReserveRequestNum--;
            ordersOnTheirWay.RemoveAll(orders.Contains);
        }
        onSuccess?.Invoke();
    }
}
