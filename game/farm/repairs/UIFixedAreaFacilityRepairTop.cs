using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The player hands over what a broken place takes. The way to the next island shows where it leads.</summary>
public sealed class UIFixedAreaFacilityRepairTop : UIBuildTopBase
{
    public const string AssetPath = "UI/FixedFacility/FixedAreaFacilityRepairTop",
        MoveAreaAssetPath = "UI/FixedFacility/MoveAreaFacilityRepairTop";

    /// <summary>The next island; on other screens there is none.</summary>
    public SceneObject? moveAreaInfo;
    public ImageWithLoading? moveAreaLoading;
    public Label? moveAreaName;

    FixedAreaFacilityPlaningBase Target => (FixedAreaFacilityPlaningBase)TargetFacility;
    FixedAreaFacility Facility => (FixedAreaFacility)Planning!;
    MoveAreaPlanningControl? Way => TargetFacility as MoveAreaPlanningControl;
    UIGameTopHeader.ViewType HeaderViewType => Way is null ? UIGameTopHeader.ViewType.Coin : UIGameTopHeader.ViewType.AreaOpenToken;

    protected override string GetTitle() => Target.RepairUITitle;
    protected override int[] GetDropItemIds() => Planning!.GetPlanningRequireItemIds();

    /// <summary>The ferryman wants to see that.</summary>
    protected override bool IsNoIgnoreHide(MewkinBase mewkin) => Way is not null && mewkin is UniqueNPC { Id: NPCID.FERRYMAN_ID };

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        Planning = Target.PlanningData;
        yield return base.OnOpen(param);
        if (Way is null)
            yield break;
        info.ChangeCostLabel(Text(TextIdWasteland.MoveAreaRepair_Cost));
        SetupMoveAreaInfo();
    }

    void SetupMoveAreaInfo()
    {
        var next = ServerDataManager.I.Area.Get(Facility.AfterObjects is [var first, ..] ? first.AfterObjectId : 0);
        moveAreaInfo.SetActiveCheck(next is not null);
        if (next is null)
            return;
        moveAreaLoading?.LoadIcon($"ui/areaicon/ui_areaicon_{next.AreaId:D4}");
        moveAreaName?.Text = next.Name;
    }

    /// <summary>Some places can be mended from a certain level on.</summary>
    protected override UIDropItem.Param GetDropParam(UIDropItem.Param param)
    {
        if (Facility.UnlockConditionType == Net.ConditionType.UserLevel)
            param.UserLevelLimit = Facility.UnlockConditionParameter;
        if (Target.CheckLocked || ServerDataManager.I.UserArea.Level < param.UserLevelLimit)
            dropItem.hintText.Text = Facility.LockText;
        return param;
    }

    protected override UIItemLackDialog.Param OnCreateItemLaciDialogParam(UIItemLackDialog.Param param)
    {
        if (Way is not null)
            param.Type = UIItemLackDialog.Type.MoveArea;
        return param;
    }

    protected override void UpdateHeaderVisible()
    {
        if (Way is null)
        {
            base.UpdateHeaderVisible();
            return;
        }
        Hud?.Header.ChangeVisible(HeaderViewType, isImmediate: false);
        OnUpdateTokenAmount();
    }

    /// <summary>The player may have bought some.</summary>
    public void OnUpdateTokenAmount()
        => Hud?.Header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.AreaOpenToken, Facility.TokenAmount, isShowBadge: true);

    protected override bool EnableCurrencyEnough()
    {
        if (Way is null)
            return base.EnableCurrencyEnough();
        if (Way.HasTokens)
            return true;
        GameUI.I.Stacker.Open<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Token, Type = UIItemLackDialog.Type.MoveArea,
            ItemId = ServerDataManager.I.Token.GetAll().First(token => (int)token.Type == Facility.TokenType).TokenId,
            NeedCount = Facility.TokenAmount, OnClickOK = OnTapLackExplanationDialogMove, OnClose = OnCloseLackDialog,
        }).Forget();
        return false;
    }

    protected override async Task<bool> RequestCompleteApi(CancellationToken token)
    {
        using var header = new FrozenHeader(HeaderViewType);
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new FixedAreaFacilityRepairApi { Param = { UserFixedAreaFacilityId = Target.UserAreaFixedFacility!.UserFixedAreaFacilityId } },
            isSheild: true);
        header.Keep();
        PlaySubCurrency().Forget();
        return true;
    }

    protected override Task PlaySubCurrency()
        => Hud?.Header.CurrencyUIUpdateAnim(HeaderViewType, coinUIScaleDuration, coinUIStartDelay, DestroyToken) ?? Task.CompletedTask;

    public override void OnEscape(Action? onComplete)
    {
        if (Way is not null)
            Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin, isImmediate: false);
        base.OnEscape(onComplete);
    }

    /// <summary>A look at the map; the repair can wait.</summary>
    public void OnPushNextAreaInfo()
    {
        if (!isDelivering)
            OnEscape(static () => UIOpen.OpenMapView());
    }
}
