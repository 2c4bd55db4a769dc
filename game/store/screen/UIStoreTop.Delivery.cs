using Mewkin2.Net;

namespace Mewkin2;

// From the bar into the customer's bag. Nobody is thanked for what the server doesn't know of.
public sealed partial class UIStoreTop
{
    const float ReactionDelay = 0.1f;

    readonly DeliveryReserve reserve;

    /// <summary>Everything is given, and the server is asked.</summary>
    bool isDelivering;
    bool isAccepted;
    float delayCheckDeliverReaction;
    CancellationTokenSource? completeDirectorCancellation;

    public UIStoreTop() => reserve = new DeliveryReserve(() => storeOrderData);

    public delegate void CompleteDeliverEvent(UserStoreOrder order);

    /// <summary>Told of each delivery that the server has accepted.</summary>
    public event CompleteDeliverEvent? OnCompleteDeliver;

    async Task SetupDropItems(UserStoreOrder order, CancellationToken token)
    {
        await dropItem.Setup(new UIDropItem.Param
        {
            Mewkin = targetMewkin, Stacker = Stacker, DropItems = reserve.GetDropItems(order.DeliverItems!.Select(static item => item.Id)),
            GetNeedCount = reserve.GetNeedCount, GetNeedDeliverCount = GetNeedDeliverCount,
            IsDeliveried = id => isDelivering || reserve.GetReserved(id) > 0,
            OnSelect = OnSelect, CanDrop = CanDrop, OnTapLackExplanationDialogMove = OnTapLackExplanationDialogMove,
            IsDeilivering = () => isDelivering,
        }, token);
        dropItem.SetTouchEnabled(true);
        CompleteStartDirector = true;
    }

    int GetNeedDeliverCount(int itemId) => storeOrderData is null ? int.MaxValue : reserve.GetNeedDeliverCount(itemId);

    /// <summary>A thing is set aside as a whole, as far as the player has so much of it.</summary>
    bool CanDrop(UIDropItemCellBase cell, bool isClick)
    {
        if (!reserve.IsRequired(cell.ItemId) || !reserve.CanReserve(cell.ItemId) || isDelivering)
            return false;
        reserve.Reserve(cell.ItemId);
        ReloadDrop();
        delayCheckDeliverReaction = ReactionDelay;
        if (reserve.IsAllReserved)
            CallDeliverApi(storeOrderData!).Forget();
        return true;
    }

    void ReloadDrop()
    {
        dropItem.Reload(isUpdate: true);
        dropItem.ShowAllCellImmidate();
    }

    /// <summary>The customer is glad of each thing.</summary>
    void DeliverReaction()
    {
        if (delayCheckDeliverReaction <= 0f || (delayCheckDeliverReaction -= Time.deltaTime) > 0f)
            return;
        delayCheckDeliverReaction = 0f;
        targetMewkin.OrNull()?.StateStore?.SetBoolBlackboard(BlackboardKey_IsGetAction, true);
    }

    async Task CallDeliverApi(UserStoreOrder order)
    {
        (isDelivering, isAccepted, delayCheckDeliverReaction) = (true, false, 0f);
        dropItem.SetTouchEnabled(false);
        storeInfo.ChangeRemoveEnable(false);
        HoldCounters(true);
        order.IsComplete = true;
        var isDone = false;
        try
        {
            isDone = await storeControl.RequestDeliveryApi(order.UserStoreOrderId);
        }
        finally
        {
            if (!isDone)
                TakeBack(order);
        }
        if (!isDone)
            return;
        customerMewkins.RemoveAll(customer => !customer.IsAlive() || customer.userStoreOrderId == order.UserStoreOrderId);
        OnCompleteDeliver?.Invoke(order);
        if (!this.IsAlive() || isExitView)
            return;
        storeSlide.UpdateArrowVisible();
        isAccepted = true;
        CompleteIfArrived(order);
    }

    /// <summary>Refused: as if nothing had been handed over.</summary>
    void TakeBack(UserStoreOrder order)
    {
        order.IsComplete = false;
        HoldCounters(false);
        if (!this.IsAlive())
            return;
        isDelivering = false;
        reserve.Reset();
        dropItem.CancelDrop();
        targetMewkin.OrNull()?.ResetBagItems();
        ReloadDrop();
        dropItem.SetTouchEnabled(true);
        storeInfo.ReloadInfoContents(order);
        storeInfo.ChangeRemoveEnable(true);
    }

    /// <summary>Coins and experience count up only when they have flown there.</summary>
    static void HoldCounters(bool isHeld)
    {
        if (Hud is not { } hud)
            return;
        hud.Header.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.AreaOpenToken, isHeld);
        hud.Header.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.Coin, isHeld);
        hud.UIExp.EnableUpdate = !isHeld;
    }

    /// <summary>All of a thing is in the bag.</summary>
    void OnSelect(Item? item, bool isClick)
    {
        if (item is null || storeOrderData is not { } order)
            return;
        SoundEffects.Play((int)SE.ItemBagIn);
        reserve.Arrive(item.ItemId);
        storeInfo.ReloadInfoContents(order);
        ReloadDrop();
        if (isAccepted)
            CompleteIfArrived(order);
    }

    void CompleteIfArrived(UserStoreOrder order)
    {
        if (!isDelivering || isExitView || order != storeOrderData || !reserve.IsAllArrived)
            return;
        isAccepted = false;
        completeDirectorCancellation ??= CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        CompleteDeliver(order, completeDirectorCancellation.Token).Forget();
    }

    async Task CompleteDeliver(UserStoreOrder order, CancellationToken token)
    {
        targetMewkin.OrNull()?.StartCompleteLoopAction();
        storeInfo.Hide(isImmidiate: false);
        RewardDirecter(order, token).Forget();
        await dropItem.HideAllCell(needClearItems: true, token);
        foreach (var balloon in orderBalloons ?? [])
            balloon.UpdateItemCells();
        SetEnableStoreShield(GetFirstOrder() is not null);
        TurnToNext();
    }

    /// <summary>Whatever is still on its way when the player leaves is counted at once.</summary>
    void SafetyExit()
    {
        rewardDirectorRoot.SetActive(false);
        if (!isDelivering)
            reserve.Reset();
        if (completeDirectorCancellation is not null)
        {
            completeDirectorCancellation.Cancel();
            completeDirectorCancellation = null;
            rewardDirectionCount = 0;
        }
        HoldCounters(false);
        if (Hud is not { } hud)
            return;
        hud.SkipChangeVisible();
        hud.Header.ResetAllUI();
        hud.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin, isImmediate: true);
        hud.Header.GetViewData(UIGameTopHeader.ViewType.AreaOpenToken)?.CurrencyUI.SetVisibleAddButton(true);
        hud.UIExp.UpdateExp(isImmediate: false);
        hud.Header.UpdateCoinNum(isAnimation: true, CountUpTime);
    }
}
