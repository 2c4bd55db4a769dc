using Mewkin2.Net;

namespace Mewkin2;

// Who is served, and who comes next.
public sealed partial class UIStoreTop
{
    UserStoreOrder? storeOrderData;
    StoreCustomerMewkin? targetMewkin;
    readonly List<StoreCustomerMewkin> customerMewkins = [];
    bool isExchanging;

    /// <summary>That of whoever is at the counter, or on the way there.</summary>
    public UserStoreOrder? StoreOrderData => storeOrderData;

    /// <summary>The line as the player's record has it. Who was served, and only waits for the server's answer, is on the way home.</summary>
    void ReloadData(bool isFirst)
    {
        var stores = ServerDataManager.I.UserStore;
        if (stores.GetStore(StoreId) is not { } store)
            return;
        stores.SortOrder(store);
        storeControl.Clearn();
        customerMewkins.Clear();
        foreach (var (place, order) in (store.Orders ?? [])
            .Where(static order => order is { IsComplete: false, IsToCome: false }).ToArray().Index())
        {
            order.Index = place;
            InviteOrderMewkin(order, isWarp: true, isFirst);
        }
        ChangeStoreOrder(store.GetFirst());
    }

    public void InviteOrderMewkin(UserStoreOrder order, bool isWarp, bool isFirst)
    {
        if (order.Mewkin is not StoreCustomerMewkin customer || customerMewkins.Contains(customer))
            return;
        storeControl.Visit(customer, isForUI: true, customerMewkins.Count == 0 ? !param.IsFromList : isWarp);
        Welcome(customer);
        if (isFirst || !storeNoCustomer.Owner.ActiveSelf)
            return;
        storeNoCustomer.EndAnimation(() => SetNoCustomerMode(false));
        ChangeStoreOrder(order);
    }

    /// <summary>Somebody who has just arrived.</summary>
    public void Welcome(StoreCustomerMewkin customer)
    {
        customerMewkins.Add(customer);
        customer.SetVisibleAllHoldObject(true);
    }

    void SetNoCustomerMode(bool isNobodyThere) => WorkerMewkin?.StateStore?.SetBoolBlackboard(BlackboardKey_NoCustomerMode, isNobodyThere);

    public void ChangeStoreOrder(UserStoreOrder? order)
    {
        isDelivering = false;
        // First what was set aside for the former customer comes back, then whatever still is of what the next one wants.
        reserve.Reset();
        targetMewkin.OrNull()?.ResetBagItems();
        storeOrderData = order;
        reserve.Reset();
        targetMewkin = order?.Mewkin as StoreCustomerMewkin;
        if (order is null)
            SetNoCustomerMode(true);
    }

    /// <summary>The next one in the line who still waits for something.</summary>
    public UserStoreOrder? GetFirstOrder() => storeControl.InStoreMewkins.Select(static customer => customer.UserStoreOrder)
        .FirstOrDefault(static order => order is { IsComplete: false });

    /// <summary>Whoever has reached the counter says what they wish for.</summary>
    public async Task ShowInfo(string userStoreOrderId)
    {
        if (storeOrderData is not { IsComplete: false } || isExitView)
            return;
        await Wait.Until(() => dropItem.IsInited, DestroyToken);
        if (isExitView)
            return;
        if (ServerDataManager.I.UserStore.GetOrder(userStoreOrderId) is not { } order)
        {
            OnEscape(null);
            return;
        }
        ChangeStoreOrder(order);
        await storeInfo.ReloadInfoWindowWithShowHide(order, isAutoShow: true, DestroyToken);
        if (isExitView)
            return;
        await SetupDropItems(order, DestroyToken);
        SetNoCustomerMode(false);
        isExchanging = false;
        storeInfo.Show(isImmidiate: false);
        dropItem.ShowAllCell(DestroyToken).Forget();
        SetEnableStoreShield(false);
    }

    /// <summary>The player wants to serve somebody else first.</summary>
    public void OnPushCustomer(int index)
    {
        if (ServerDataManager.I.User is not { IsTutorialEnd: true } || isCenter && !storeInfo.IsShow || isDelivering
            || isExchanging || isExitView)
            return;
        if (index == 0)
            storeControl.OnPushCustomer(0);
        else if (index >= FarInLine && isCenter)
            storeSlide.Snap(index);
        else if (storeControl.InStoreMewkins.ElementAtOrDefault(index) is { UserStoreOrder: { } order })
            Exchange(index, order);
    }

    /// <summary>Nothing on the bar can be touched before the next customer is there.</summary>
    void Exchange(int index, UserStoreOrder order)
    {
        isExchanging = true;
        storeInfo.ChangeRemoveEnable(false);
        dropItem.SetTouchEnabled(false);
        // What is still in the air was meant for somebody else.
        dropItem.CancelDrop();
        storeInfo.Hide(isImmidiate: false);
        storeInfo.Reset();
        storeSlide.SnapCenter(isForce: true);
        dropItem.HideAllCell(needClearItems: false, DestroyToken).Forget();
        ChangeStoreOrder(order);
        storeControl.OnPushCustomer(index);
    }

    public void OnPushWorker() => WorkerMewkin?.StateStore?.SetBoolBlackboard(BlackboardKey_TapAction, true);
    public void OnClickInfoCell(int index) => dropItem.OnPushCell(index);

    /// <summary>The player sends the customer away. If the server doesn't agree, everything is as before.</summary>
    public void OnPushRemove()
    {
        if (storeOrderData is { } order && !isDelivering && !isExchanging)
            Remove(order).Forget();
    }

    async Task Remove(UserStoreOrder order)
    {
        storeInfo.ChangeRemoveEnable(false);
        using var hold = CommonUI.KeepTouchesOff();
        dropItem.SetTouchEnabled(false);
        StoreCancelResponse? response;
        try
        {
            response = await NetworkManager.Ask(new StoreCancelApi { Param =
            {
                UserStoreId = ServerDataManager.I.UserStore.GetStore(StoreId)!.UserStoreId,
                UserStoreOrderId = order.UserStoreOrderId,
            } });
        }
        finally
        {
            dropItem.SetTouchEnabled(true);
        }
        if (response is null)
        {
            storeInfo.ChangeRemoveEnable(true);
            return;
        }
        dropItem.SetTouchEnabled(false);
        dropItem.CancelDrop();
        storeInfo.Hide(isImmidiate: false);
        dropItem.HideAllCell(needClearItems: true, DestroyToken).Forget();
        order.IsComplete = true;
        storeControl.CompleteDeliver(order.UserStoreOrderId);
        ServerDataManager.I.UserStore.RemoveOrder(order, StoreId);
        if (response.UserStoreOrderReserve is { } next)
            ServerDataManager.I.UserStore.AddOrderReserve(next, StoreId);
        customerMewkins.RemoveAll(customer => !customer.IsAlive() || customer.userStoreOrderId == order.UserStoreOrderId);
        storeSlide.UpdateArrowVisible();
        TurnToNext();
    }

    void TurnToNext()
    {
        var next = GetFirstOrder();
        if (next?.Mewkin is StoreCustomerMewkin customer)
            dropItem.ChangeMewkin(customer);
        ChangeStoreOrder(next);
    }

    /// <summary>While nobody is there, the player hears when somebody comes.</summary>
    void ChangeNoCustomerFlag(bool isVisible)
    {
        // There is nothing to hand over either.
        dropItem.hintText.Owner.SetActiveCheck(!isVisible);
        if (isVisible)
        {
            storeNoCustomer.SetupStoreOrder(StoreCustomerControl.Current?.GetNext(StoreId));
            storeNoCustomer.PlayAnimation(null);
        }
        else
            storeNoCustomer.EndAnimation(null);
    }
}
