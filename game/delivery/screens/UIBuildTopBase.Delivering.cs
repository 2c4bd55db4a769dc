using Mewkin2.Net;

namespace Mewkin2;

// Once nothing is missing: the request, the last things in the air, and the way back if the server refuses.
public abstract partial class UIBuildTopBase
{
    const int AimOrder_Camera = -10;
    const float AimDuration = 0.3f;

    /// <summary>Seconds to enjoy the sight before the screen leaves.</summary>
    public float delayCompleteBetweenCloseUI = 1f;

    protected bool isDelivering => Desk.IsDelivering;

    /// <summary>Asks the server to complete it. Whatever was frozen for that is free again when it ends.</summary>
    /// <returns>False when the server refused: the player gets everything back.</returns>
    protected virtual async Task<bool> RequestCompleteApi(CancellationToken token)
    {
        await Wait.NextFrame(token);
        return true;
    }

    /// <summary>Everything has arrived, and the server knows.</summary>
    protected virtual void OnCompleteSelect() { }

    protected virtual void OnLastItemDropped() { }

    /// <summary>The header counts down what was paid.</summary>
    protected virtual Task PlaySubCurrency()
        => Hud?.Header.CoinUIUpdateAnim(coinUIScaleDuration, coinUIStartDelay, DestroyToken) ?? Task.CompletedTask;

    /// <summary>Can the player pay? If not, a dialog tells where more is to be had.</summary>
    protected virtual bool EnableCurrencyEnough()
    {
        var cost = Planning!.GetRequireCoin();
        if (ServerDataManager.I.User?.Coin >= cost)
            return true;
        GameUI.I.Stacker.Open<UIItemLackDialog>(UIItemLackDialog.AssetPath, new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Coin, NeedCount = cost, OnClickOK = OnTapLackExplanationDialogMove, OnClose = OnCloseLackDialog,
        }).Forget();
        return false;
    }

    /// <summary>The player can't pay, and goes back to the field.</summary>
    protected void OnCloseLackDialog()
    {
        if (!this.IsAlive() || startEscaping || isMovingOn)
            return;
        GetMewkin?.Model.ForceAimEnd(0f, UIDropItem.AimOrder_Item);
        UpdateInfo();
        TargetFacility.ResetCarry();
        if (!isDelivering)
            OnEscape(null);
    }

    Task<bool> Request()
    {
        TargetFacility.IsStartBuilding = true;
        return RequestCompleteApi(DestroyToken);
    }

    void OnTakenBack()
    {
        TargetFacility.IsStartBuilding = false;
        TargetFacility.ResetCarry();
    }

    /// <summary>A material has arrived.</summary>
    protected virtual void OnSelect(Item item, bool isClick)
    {
        TargetFacility.OnThrowItem(item.ItemId, isClick);
        GetMewkin?.Model.AimStart(new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), AimDuration, AimOrder_Camera);
    }

    /// <summary>There is nothing more to see here.</summary>
    protected virtual bool IsOver => TargetFacility.CompletePlanEndApi;

    async Task Finish()
    {
        if (startEscaping || isFinishing)
            return;
        isFinishing = true;
        OnCompleteSelect();
        await Wait.Until(() => IsOver, DestroyToken);
        if (GetMewkin is not null)
            await Wait.Seconds(delayCompleteBetweenCloseUI, DestroyToken);
        OnEscape(null);
    }
}
