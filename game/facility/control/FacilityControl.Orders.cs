using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

// Orders that the player taps one after another go to the server together.
public partial class FacilityControl
{
    const float RequestWaitTime = 0.8f, RequestLimitWaitTime = 2f;

    readonly List<CreateData> requestCreateDataPool = [], ordersOnTheirWay = [];
    IReadOnlyList<PlayerMewkin?> requestWorkDeck = [];
    int reserveRequestNum;
    CancellationTokenSource? requestReserveCancelToken, requestReserveLimitCancelToken;

    /// <summary>Orders are collected or on their way. The work doesn't end meanwhile.</summary>
    public bool IsCreationRequesting => reserveRequestNum > 0;

    public int RequestCreatePoolCount => requestCreateDataPool.Count;

    /// <summary>What the player has ordered and the server hasn't answered yet.</summary>
    public IEnumerable<CreateData> PendingOrders => ordersOnTheirWay.Concat(requestCreateDataPool);

    /// <param name="enableRequestPool">Counts also what the server hasn't heard of yet.</param>
    public int GetReserveCount(bool enableRequestPool)
    {
        var count = enableRequestPool ? ordersOnTheirWay.Count + requestCreateDataPool.Count : 0;
        foreach (var creation in Data?.Creation ?? [])
            if (!creation.IsCollecting)
                count++;
        return count;
    }

    /// <inheritdoc cref="GetReserveCount"/>
    public bool IsCreationReserveMax(bool enableRequestPool) => GetReserveCount(enableRequestPool) >= (Data?.CreationCount ?? 0);

    /// <summary>Sent when the taps pause, or soon after the first of them.</summary>
    /// <param name="createData">The order.</param>
    /// <param name="deck">Those who work here.</param>
    /// <param name="onSuccessAddCreationRequest">Called once the server has taken it.</param>
    public virtual void AddCreationReserve(
        CreateData createData, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccessAddCreationRequest = null)
    {
        requestWorkDeck = deck;
        if (requestCreateDataPool.Count == 0)
        {
            reserveRequestNum++;
            TryRequestCreationReserveLimitWait(onSuccessAddCreationRequest);
        }
        requestCreateDataPool.Add(createData);
        SubMaterialItemAmount(createData);
        TryRequestCreationReserveWait(onSuccessAddCreationRequest);
    }

    /// <summary>Each order puts this off.</summary>
    void TryRequestCreationReserveWait(Action? onSuccess) => SendAfter(RequestWaitTime, ref requestReserveCancelToken, onSuccess);

    /// <summary>Nothing puts this off.</summary>
    void TryRequestCreationReserveLimitWait(Action? onSuccess)
        => SendAfter(RequestLimitWaitTime, ref requestReserveLimitCancelToken, onSuccess);

    void SendAfter(float seconds, ref CancellationTokenSource? running, Action? onSuccess)
    {
        running?.Cancel();
        running = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        WaitAndSend(seconds, onSuccess, running.Token).Forget();
    }

    async Task WaitAndSend(float seconds, Action? onSuccess, CancellationToken token)
    {
        await Wait.Seconds(seconds, token);
        TryRequestCreationReserveWithPool(onSuccess);
    }

    /// <summary>Sends at once what was ordered so far.</summary>
    public void TryRequestCreationReserveWithPool(Action? onSuccessAddCreationRequest = null)
    {
        requestReserveCancelToken?.Cancel();
        requestReserveLimitCancelToken?.Cancel();
        (requestReserveCancelToken, requestReserveLimitCancelToken) = (null, null);
        if (requestCreateDataPool.Count == 0)
            return;
        CreateData[] orders = [.. requestCreateDataPool];
        requestCreateDataPool.Clear();
        RequestReserveCreation(orders, onSuccessAddCreationRequest).Forget();
    }

    /// <summary>The player leaves, and finds all that was ordered when the game begins again.</summary>
    async Task SendLastOrders()
    {
        TryRequestCreationReserveWithPool();
        await Wait.Until(() => !IsCreationRequesting, DestroyToken);
    }

    async Task RequestReserveCreation(CreateData[] orders, Action? onSuccess)
    {
        isRequestEndCreationAll = isForceClose = false;
        ordersOnTheirWay.AddRange(orders);
        try
        {
            if (!await StartWorkRequest(requestWorkDeck, orders))
                return;
            Hud?.ReloadNoticeBar();
        }
        finally
        {
            // Whatever became of it, the house may end its work again.
            reserveRequestNum--;
            ordersOnTheirWay.RemoveAll(orders.Contains);
        }
        onSuccess?.Invoke();
    }

    /// <summary>The Mewkins go to work while the order is under way.</summary>
    /// <returns>False when the server refused it, which the player has read by then.</returns>
    async Task<bool> StartWorkRequest(IReadOnlyList<PlayerMewkin?> deck, CreateData[] createData)
    {
        IsAddCreateRequest = true;
        try
        {
            if (!isWorking)
            {
                PrepareWork(isForce: true).Forget();
                await TellWhoWorks();
            }
            await SendOrders(deck, createData);
            return true;
        }
        catch (NetworkManager.NotifyException)
        {
            Array.ForEach(createData, GiveBackMaterials);
            OnErrorFacilityAddStockApi();
            if (reserveRequestNum == 1 && Data is { IsWorking: false })
                CompleteWork(isForce: true);
            TellRefusal();
            return false;
        }
        finally
        {
            IsAddCreateRequest = false;
        }
    }

    protected virtual async Task SendOrders(IReadOnlyList<PlayerMewkin?> deck, CreateData[] orders)
    {
        var api = new FacilityAddCreateStockApi
        {
            TellRefusal = RefusalDialog,
            Param =
            {
                UserFacilityId = Data!.UserFacilityId,
                UserCharaId = deck.FirstOrDefault(static worker => worker is not null)?.Data.UserCharaId,
                CreateData = orders,
            },
        };
        await Send(api, orders);
    }

    /// <summary>Opens when the server refuses an order. Without it, the player reads the server's words.</summary>
    protected virtual Func<Task>? RefusalDialog => null;

    /// <summary>The answer tells what the materials have become, but not what was ordered since.</summary>
    protected static async Task Send<TRequest, TResponse>(Api<TRequest, TResponse> call, CreateData[] orders) where TRequest : new()
    {
        call.BeforeAnswer(() => Array.ForEach(orders, GiveBackMaterials));
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(call, isSheild: false);
    }

    /// <summary>The orders are lost.</summary>
    protected virtual void OnErrorFacilityAddStockApi() => Data?.ReloadUserCreations();
}
