using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The screen of fields and barns: the player takes seeds or feed from a tray and drops them where they belong.</summary>
public sealed partial class UIAssign_Grid : UIAssignBase, IProductionScreen
{
    public const string AssetPath = "UI/Assign/Assign_Grid";
    const int CompensationDelayFrames = 3;

    public CanvasGroup allCanvasGroup = null!;

    /// <summary>The smallest that holds all recipes is used.</summary>
    public UIProductionPallet[] pallets = [];

    public Label palletInfoTypeText = null!;
    public Button palletInfoButton = null!;

    /// <summary>From the facility to the middle of the view, so that the tray doesn't cover it.</summary>
    public Vector2 baseOffset;

    UIProductionPallet? pallet;
    UIProductionPallet.InfoType infoType;
    Recipe? dragStartRecipe;
    bool isShow, isDoNotItem;

    FacilityProductionControl Farm => (FacilityProductionControl)target;
    FacilityProductionCellBase? Cell => param.Cell as FacilityProductionCellBase;
    string InfoTypeKey => $"PalletInfoType_{(target is GridManager ? "Farmland" : "AnimalFarm")}_{Facility.FacilityId}";

    public bool IsExistUsePalletData => pallet is not null;
    public Vector2 BaseOffset => baseOffset;

    protected override void OnCreate() => allCanvasGroup.Alpha = 0f;

    protected override IEnumerator? OnOpenImpl()
    {
        header.Show();
        InputManager.OnTapUpGlobal += OnTapUp;
        SoundEffects.Prepare(SE_ID.UI_ProductionBeginDrag);
        Facility.UpdateUserRecipesCache();
        foreach (var tray in pallets)
            tray.Owner.SetActive(false);
        var recipes = Facility.UnlockRecipeIds?.Length ?? 0;
        pallet = Array.Find(pallets, tray => tray.palletItems.Length >= recipes) ?? pallets[^1];
        pallet.Setup(Farm, this);
        ChangeInfoType(SaveData.Load<UIProductionPallet.InfoType>(InfoTypeKey));
        UpdateWarning();
        CheckEnoughWorkerMewkin();
        if (target is GridManager field && field.GetDoNotHaveItemID() is > 0 and var missing)
            CompensateSeedling(missing).Forget();
        return null;
    }

    /// <summary>Whoever has used up the last seed of a kind gets a new one.</summary>
    async Task CompensateSeedling(int itemId)
    {
        isDoNotItem = true;
        for (var i = 0; i < CompensationDelayFrames; i++)
            await Wait.NextFrame(DestroyToken);
        var text = WorkTexts.Format(TextIdFacilityAndExpedition.Compensate_Seedling, ServerDataManager.I.Item.Get(itemId)?.Name ?? "");
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, TextHolder.I.Get(Category.Common, TextIdCommon.CommonDialogTitle), text);
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ItemGrantUseUpApi { Param = { ItemId = itemId } }, isSheild: true);
        }
        finally
        {
            isDoNotItem = false;
            if (this.IsAlive())
            {
                pallet!.Setup(Farm, this);
                OnShow();
            }
        }
    }

    public override IEnumerator? OnShow()
    {
        base.OnShow();
        if (isDoNotItem || IsCloseUI || IsOpenPlacementUI || isNotEnoughWorkerMewkin)
            return null;
        allCanvasGroup.Alpha = 1f;
        if (!isShow)
            OpenPallet();
        isShow = true;
        UpdateReserveViewButtonVisible(true);
        Transition(AnimIndex_In).Forget();
        return null;
    }

    public void OpenPallet()
    {
        pallet!.Open();
        palletInfoButton.Interactable = true;
        Farm.OnOpenAssignGrid();
    }

    public void ClosePallet()
    {
        pallet?.Close();
        palletInfoButton.Interactable = false;
    }

    public void OnClickChangeInfoType()
    {
        ChangeInfoType(infoType switch
        {
            UIProductionPallet.InfoType.None => UIProductionPallet.InfoType.Name,
            UIProductionPallet.InfoType.Name => UIProductionPallet.InfoType.UseTime,
            _ => UIProductionPallet.InfoType.None,
        });
        SaveData.Save(InfoTypeKey, infoType);
    }

    void ChangeInfoType(UIProductionPallet.InfoType type)
    {
        infoType = type;
        pallet!.ChangeInfoType(type);
        palletInfoTypeText.Text = UIProductionPallet.GetInfoName(type);
    }

    /// <summary>The player has taken something from the tray.</summary>
    public void OnDragBeginPalletItem(Recipe recipe)
    {
        dragStartRecipe = recipe;
        Farm.CloseProgressUI();
    }

    /// <summary>It was dropped on a cell, or passed over it.</summary>
    public void OnCollisionCellAndPallet(FacilityProductionCellBase.ProductionRequestParam request)
    {
        var cell = request.Cell;
        if (!cell.CanRequestProduct || ServerDataManager.I.Recipe.Get(request.RecipeId) is not { } recipe)
            return;
        if (!Facility.IsFullSlot)
        {
            OpenAlertDialog(IsWorkingEnableByAssignMewkin() ? UIAssignAlertDialog.Type.MewkinAssign : UIAssignAlertDialog.Type.MewkinNeed, ResetPallet);
            return;
        }
        if (request.IsNotEnoughSeedling)
        {
            TellShortage(recipe);
            return;
        }
        cell.IsProductRequested = true;
        Farm.BeginProduction(cell, recipe);
        SoundEffects.Play(SE_ID.UI_FacilityCreateReserveItem);
        request.OnSuccess();
        Farm.AddCreationReserve(recipe.RecipeId, GetSlotWorkers(), OnAccepted, cell.GridNo, cell.UserAreaPositionId);
        recipe.GetMaterials().FirstOrDefault(recipe.GetCreateItem()).LoadIconOrNone(cache: true).HandTo(icon => DropInto(cell, icon));
    }

    void OnAccepted()
    {
        if (Farm.IsAlive())
            Farm.OnSuccessAddCreationRequest();
    }

    static void DropInto(FacilityProductionCellBase cell, Engine.Rendering.Sprite? icon)
    {
        if (cell.IsAlive() && GameUI.IsValid)
            GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.FarmlandPlanting, new UIFarmlandPlantingIcon.Param(cell.Owner, icon, UIFarmlandPlantingIcon.Type.Farmland));
    }

    /// <summary>Feed is grown or made elsewhere; a dialog leads there.</summary>
    void TellShortage(Recipe recipe)
    {
        if (target is not GridManager && recipe.MaterialIds is [var feed, ..])
            OpenAlertDialog(UIItemLackDialog.Type.CropMaterial, feed, way => Close(() => UIOpen.OpenUIFromLackDialog(way)));
    }

    void ResetPallet()
    {
        pallet!.Setup(Farm, this);
        pallet.Open();
    }

    protected override void OnRefresh() => pallet?.UpdateUserItemAmount();
    protected override void OnSuccessCreationCancelAll() { }
    protected override void UpdateWarning() => uiWarningInfo.Setup(new UIAssignWarningInfo.Param { Mewkin_RemainNeedAmount = Facility.GetEmptySlotCount() });

    protected override void OnCloseImpl()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        if (!target.IsAlive())
            return;
        Farm.OnCloseAssignGrid();
        Farm.TryRequestCreationReserveWithPool(OnAccepted);
        // Those who came only because the player looked in go home again.
        if (!Facility.IsWorking && !target.IsCreationRequesting)
            target.EmptySlotAll(isPlayeSE: false, isRequest: false).Forget();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        InputManager.OnTapUpGlobal -= OnTapUp;
    }

    /// <summary>A tap on what grows tells how long it takes; a tap elsewhere means the way back.</summary>
    void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (CommonUI.I.Shield.IsFilled || IsOpenAlertDialog)
            return;
        if (IsOpenPlacementUI)
            CloseWorkerList();
        else if (IsViewMode)
            SetEnableViewMode(false).Forget();
        else if (Stacker?.Peek != this || !isTransitionEnd)
            return;
        else if (Farm.ProductionCells.Where(cell => Vector2.Distance(cell.ScreenPos, position) <= cell.Reach).MinBy(cell => Vector2.Distance(cell.ScreenPos, position)) is { } cell)
            Farm.ShowProgressTime(cell);
        else
            OnClickClose(null);
    }

    public override void OpenWorkerList(Action? onCompliteMoveCamera)
    {
        ClosePallet();
        Farm.OnCloseAssignGrid();
        base.OpenWorkerList(onCompliteMoveCamera);
    }

    public override void CloseWorkerList()
    {
        if (IsOpenPlacementUI && !IsPickingMewkin)
            ComeBackFromWorkers().Forget();
    }

    async Task ComeBackFromWorkers()
    {
        await CloseWorkers();
        UpdateWarning();
        pallet!.UpdateUserItemAmount();
        OpenPallet();
    }

    protected override async Task StartViewMode()
    {
        ClosePallet();
        Farm.OnCloseAssignGrid();
        header.ChangeVisible(false);
        await Task.WhenAll(Transition(AnimIndex_Out), MoveCamera(FacilityViewScene.ViewModeType.ViewMode));
    }

    protected override async Task EndViewMode()
    {
        PlayCancelSE();
        header.ChangeVisible(true);
        await Task.WhenAll(Transition(AnimIndex_In), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        OpenPallet();
    }
}
