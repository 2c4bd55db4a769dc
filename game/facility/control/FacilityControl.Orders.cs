using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

// What the player has ordered, and how the server hears of it.
public partial class FacilityControl
{
    OrderPool OrderPool => field ??= new OrderPool(this);

    /// <summary>Orders are collected or on their way. The work doesn't end meanwhile.</summary>
    public bool IsCreationRequesting => OrderPool.ReserveRequestNum > 0;

    public int RequestCreatePoolCount => OrderPool.Count;

    /// <summary>What the player has ordered and the server hasn't answered yet.</summary>
    public IEnumerable<CreateData> PendingOrders => OrderPool.Pending;

    /// <param name="enableRequestPool">Counts also what the server hasn't heard of yet.</param>
    public int GetReserveCount(bool enableRequestPool)
    {
        var count = enableRequestPool ? OrderPool.PendingCount : 0;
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
        OrderPool.Add(createData, deck, onSuccessAddCreationRequest);
        SubMaterialItemAmount(createData);
    }

    /// <summary>Sends at once what was ordered so far.</summary>
    public void TryRequestCreationReserveWithPool(Action? onSuccessAddCreationRequest = null)
        => OrderPool.Send(onSuccessAddCreationRequest);

    /// <summary>The player leaves, and finds all that was ordered when the game begins again.</summary>
    async Task SendLastOrders()
    {
        TryRequestCreationReserveWithPool();
        await Wait.Until(() => !IsCreationRequesting, DestroyToken);
    }

    /// <summary>The Mewkins go to work while the order is under way.</summary>
    /// <returns>False when the server refused it, which the player has read by then.</returns>
    internal async Task<bool> StartWorkRequest(IReadOnlyList<PlayerMewkin?> deck, CreateData[] createData)
    {
        isRequestEndCreationAll = isForceClose = false;
        IsAddCreateRequest = true;
        try
        {
            if (!isWorking)
            {
                PrepareWork(isForce: true).Forget();
                await TellWhoWorks();
            }
            await SendOrders(deck, createData);
            Hud?.ReloadNoticeBar();
            return true;
        }
        catch (NetworkManager.NotifyException)
        {
            Array.ForEach(createData, GiveBackMaterials);
            OnErrorFacilityAddStockApi();
            if (OrderPool.ReserveRequestNum == 1 && Data is { IsWorking: false })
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
