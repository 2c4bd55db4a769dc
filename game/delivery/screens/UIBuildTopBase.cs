using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// The screen on which the player hands over what something on the field needs. The camera frames it, everything else steps
/// back, and whoever builds there catches what is thrown. The server hears of it once, when nothing is missing.
/// </summary>
public abstract partial class UIBuildTopBase : AppStackableUIBase<UIBuildTopBase.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public IPlanningControl TargetFacility = null!;

        public Param() => isForegroundTopUI = true;
    }

    public enum AnimType { In = 0, Out = 1 }

    /// <summary>From the target to where things must be dropped.</summary>
    public Vector3 dropTargetOffset;
    public float coinUIScaleDuration = 0.3f, coinUIStartDelay = 1f, dropItemAmountCountUpDuration = 1f;
    public SimpleTweenSequencePlayer mainTransition = null!;
    public UIBuildTopDropItem dropItem = null!;

    /// <summary>Lies over the target on the screen.</summary>
    public RectTransform dropTargetRect = null!;

    /// <summary>Count what was handed over, one after the other.</summary>
    public UIItemAmount[] dropItemAmount = [];
    public RectTransform? balloonRoot;
    public UIBuildTopInfo info = null!;
    public UIHeaderFooter? headerFooter;

    protected Param param = null!;

    /// <summary>Set by the screen before it opens.</summary>
    public IPlanningData? Planning { get; protected set; }

    protected DeliveryDesk Desk => field ??= new DeliveryDesk(dropItem, info, dropItemAmount, dropItemAmountCountUpDuration);
    protected IPlanningControl TargetFacility => param.TargetFacility;

    /// <summary>Whoever builds there, if anybody is there yet.</summary>
    public MewkinBase? GetMewkin => param is null ? null : TargetFacility.OrNull()?.Mewkin.OrNull();

    protected static UIGameTop? Hud => GameUI.GetInstance()?.Top.OrNull();

    /// <summary>The materials on the bar.</summary>
    protected abstract int[] GetDropItemIds();
    protected abstract string GetTitle();

    protected virtual UIDropItem.Param GetDropParam(UIDropItem.Param param) => param;
    protected virtual UIItemLackDialog.Param OnCreateItemLaciDialogParam(UIItemLackDialog.Param param) => param;

    /// <summary>Somebody who stays in sight while the field steps back.</summary>
    protected virtual bool IsNoIgnoreHide(MewkinBase mewkin) => false;

    /// <summary>The header tells whether the player has enough.</summary>
    protected virtual void UpdateHeaderVisible()
    {
        Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, Planning!.GetRequireCoin(), isShowBadge: true);
        Hud?.ChangeVisible(TransitionAnchor.Header);
    }

    protected virtual void InitBalloon() => Desk.ShowInfo();
    public void UpdateInfo() => Desk.UpdateInfo();
    public void ReloadDrop() => Desk.ReloadDrop();
    public void ResetReserveItemCount() => Desk.ResetReserveItemCount();

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        TargetFacility.SetEnableCollider(false);
        MoveCamera();
        if (balloonRoot is not null)
            balloonRoot.Owner.SetActive(false);
        headerFooter?.ChangeTitleImmidiate(GetTitle());
        headerFooter?.Show();
        HideFieldObjects();
        UpdateHeaderVisible();
        yield return TaskSteps.Run(() => DeliveryResources.Load(GetDropItemIds()));
        Desk.Begin(GetWishes());
        InitBalloon();
        yield return TaskSteps.Run(dropItem.Init);
        Desk.InitDropItem(GetDropItemIds(), DestroyToken).Forget();
        mainTransition.Play((int)AnimType.In);
        InputManager.OnTapUpGlobal += OnTapUp;
        TargetFacility.OnOpenUIScene();
    }

    DeliveryDesk.Wishes GetWishes() => new()
    {
        Plan = Planning!, Receiver = GetMewkin, Stacker = Stacker, CanPay = EnableCurrencyEnough, Request = Request,
        OnArrive = OnSelect, OnDone = () => Finish().Forget(),
        OnTakenBack = OnTakenBack, OnLastItemDropped = OnLastItemDropped, CustomizeBar = GetDropParam,
        OnTapLackExplanationDialogMove = OnTapLackExplanationDialogMove, OnCreateItemLaciDialogParam = OnCreateItemLaciDialogParam,
    };

    /// <summary>All screens may have been taken away at once.</summary>
    public override IEnumerator? OnClose()
    {
        if (startEscaping)
            return null;
        ShowFieldObjects();
        TargetFacility.OrNull()?.SetEnableCollider(true);
        headerFooter?.Hide(isImmidiate: true);
        return null;
    }

    protected override void OnDestroy()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        Desk.Release();
        cameraHold?.Dispose();
    }
}
