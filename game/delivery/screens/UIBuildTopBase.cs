using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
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

    /// <summary>What is heard on such screens, and on the store's.</summary>
    public static readonly int[] Sounds =
    [
        SE_ID.UI_ProductionBeginDrag, SE_ID.UI_ItemGiving, SE_ID.Store_RewardCoin, SE_ID.UI_CoinCountUp, SE_ID.UI_GetExp, SE_ID.Store_ItemSelect,
        SE_ID.Store_RewardTicket, SE_ID.Store_RewardTicket_In, SE_ID.Store_RewardToken,
    ];

    static readonly Category[] texts = [Category.Wasteland, Category.StoreUI];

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

    protected readonly DeliveryReserve reserve;
    protected Param param = null!;
    int dropItemIndex;

    protected UIBuildTopBase() => reserve = new DeliveryReserve(() => Planning);

    /// <summary>Set by the screen before it opens.</summary>
    public IPlanningData? Planning { get; protected set; }

    protected IPlanningControl TargetFacility => param.TargetFacility;

    /// <summary>Whoever builds there, if anybody is there yet.</summary>
    public MewkinBase? GetMewkin => param is null ? null : TargetFacility.OrNull()?.Mewkin.OrNull();

    protected static UIGameTop? Hud => GameUI.IsValid ? GameUI.I.Top.OrNull() : null;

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

    protected virtual void InitBalloon()
    {
        info.Setup(reserve.GetArrived);
        UpdateInfo();
        info.Show(isShow: true, isImmediate: false, DestroyToken).Forget();
    }

    public void UpdateInfo() => info.ReloadInfoContents(Planning!, isDelivering);

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        TargetFacility.SetEnableCollider(false);
        MoveCamera();
        if (balloonRoot is not null)
            balloonRoot.Owner.SetActive(false);
        headerFooter?.ChangeTitleImmidiate(GetTitle());
        headerFooter?.Show();
        foreach (var sound in Sounds)
            SoundEffects.Prepare(sound);
        HideFieldObjects();
        UpdateHeaderVisible();
        yield return TaskSteps.Run(LoadTexts);
        InitBalloon();
        yield return TaskSteps.Run(dropItem.Init);
        InitDropItem().Forget();
        mainTransition.Play((int)AnimType.In);
        InputManager.OnTapUpGlobal += OnTapUp;
        TargetFacility.OnOpenUIScene();
    }

    /// <summary>Without its words the screen can still be used.</summary>
    static async Task LoadTexts()
    {
        if (!TextHolder.I.IsLoaded(Category.Wasteland))
            await TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message));
    }

    async Task InitDropItem()
    {
        await dropItem.Setup(GetDropParam(new UIDropItem.Param
        {
            DropItems = reserve.GetDropItems(GetDropItemIds()), Mewkin = GetMewkin, Stacker = Stacker, OnLastItemDropped = OnLastItemDropped, OnSelect = OnSelect,
            GetNeedCount = reserve.GetNeed, GetNeedDeliverCount = reserve.GetNeedDeliver, IsDeliveried = id => isDelivering || reserve.GetReserved(id) > 0,
            CanDrop = CanDrop, OnTapLackExplanationDialogMove = OnTapLackExplanationDialogMove, IsDeilivering = () => isDelivering,
            OnCreateItemLaciDialogParam = OnCreateItemLaciDialogParam,
        }), DestroyToken);
        await dropItem.ShowAllCell(DestroyToken);
    }

    public void ReloadDrop()
    {
        dropItem.Reload(isUpdate: true);
        dropItem.ShowAllCellImmidate();
    }

    /// <summary>The player has everything back that was set aside.</summary>
    public void ResetReserveItemCount()
    {
        reserve.Reset();
        dropItem.CancelDrop();
    }

    /// <summary>A material counts as handed over from here on, though it flies yet.</summary>
    bool CanDrop(UIDropItemCellBase cell, bool isClick)
    {
        if (!reserve.CanReserve(cell.ItemId))
            return false;
        if (!reserve.IsRequired(cell.ItemId))
            return true;
        ReserveDeliverItem(cell.ItemId);
        // Without enough coins everything has gone back at once.
        return reserve.GetReserved(cell.ItemId) > 0;
    }

    void ReserveDeliverItem(int itemId)
    {
        var amount = reserve.Reserve(itemId);
        ReloadDrop();
        if (dropItemIndex < dropItemAmount.Length)
        {
            var label = dropItemAmount[dropItemIndex++];
            label.Owner.SetActive(true);
            label.UpdateData(amount, 0, dropItemAmountCountUpDuration);
        }
        if (!isDelivering)
            CheckDeliverReserve();
    }

    void HideAmounts()
    {
        foreach (var label in dropItemAmount)
            label.Owner.SetActive(false);
    }

    protected override void OnDestroy()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        ReleaseHolds();
    }
}
