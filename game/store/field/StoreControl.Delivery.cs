using Mewkin2.Net;

namespace Mewkin2;

// What the player hands over goes to the server. The player may have left the store when it answers.
public sealed partial class StoreControl
{
    const float CountUpTime = 1f;

    readonly List<UserStoreOrder> currentApiConnectionOrders = [];

    /// <summary>Those that the server hasn't answered yet.</summary>
    public IReadOnlyList<UserStoreOrder> CurrentApiConnectionOrders => currentApiConnectionOrders;

    /// <summary>How many of these things are as good as gone.</summary>
    public int CurrentApiConnectionOrdersCount(int itemId)
        => currentApiConnectionOrders.SelectMany(static order => order.DeliverItems ?? [])
            .Where(item => item.Category == ItemCategory.Item && item.Id == itemId).Sum(static item => item.Amount);

    /// <returns>False when the server has refused it; the order stays then.</returns>
    public async Task<bool> RequestDeliveryApi(string userStoreOrderId)
    {
        if (ServerDataManager.I.UserStore.GetOrder(userStoreOrderId) is not { } order || Data is not { } store)
            return false;
        currentApiConnectionOrders.Add(order);
        StoreDeliverResponse response;
        try
        {
            response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new StoreDeliverApi { Param = { UserStoreId = store.UserStoreId, UserStoreOrderId = userStoreOrderId } }, isSheild: false);
        }
        catch (NetworkManager.NotifyException)
        {
            return false;
        }
        finally
        {
            currentApiConnectionOrders.Remove(order);
            order.ClearAllReserveCount();
        }
        var customer = GetTargetMewkin(userStoreOrderId);
        // Whoever has left the store and come back finds only those in the line who still wait.
        var isAtCounter = IsScreenOpen && (customer is null || inStoreMewkins.Contains(customer));
        if (response.UserStoreOrderReserve is { } next)
            ServerDataManager.I.UserStore.ChangeOrder(store.StoreId, order, next);
        Customers?.ReloadUnOpenOrders();
        ServiceLocator<IGameHud>.Instance?.UpdateItemCollecting();
        if (!isAtCounter)
            ShowGainsOnField(customer, userStoreOrderId);
        return true;
    }

    void ShowGainsOnField(StoreCustomerMewkin? customer, string userStoreOrderId)
    {
        ServiceLocator<IGameHud>.Instance?.UpdateCoinNum(isAnimation: true, CountUpTime);
        ServiceLocator<IGameHud>.Instance?.UpdateTokenNum(isImmediate: false);
        if (GameUI.IsValid && GameUI.I.Top.OrNull()?.UIExp is { } gauge)
        {
            gauge.UpdateExp(isImmediate: false);
            gauge.PlayExpAddAnimation();
            gauge.DelayedPlayExpCollectSE();
        }
        if (!this.IsAlive())
            return;
        customer.OrNull()?.StateStore?.Exit();
        CompleteDeliver(userStoreOrderId);
    }
}
