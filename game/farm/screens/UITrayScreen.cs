using System.Collections;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A work screen with a tray of cards, which the player drags to where they belong: to plots, animals or fishing spots.</summary>
public abstract class UITrayScreen : UIAssignBase, IProductionScreen
{
    public CanvasGroup allCanvasGroup = null!;

    /// <summary>The smallest that holds all cards is used.</summary>
    public UIProductionPallet[] pallets = [];

    public Label palletInfoTypeText = null!;
    public Button palletInfoButton = null!;

    /// <summary>From the facility to the middle of the view, so that a tray with one row of cards doesn't cover it.</summary>
    public Vector2 baseOffset;

    protected UIProductionPallet? uiProductionPallet;
    UIProductionPallet.InfoType currentPalletInfoType;
    bool isShow;

    /// <summary>Since the player took the card.</summary>
    bool isBegun;

    /// <summary>The player came to see it grow; none when something is to be begun.</summary>
    FacilityProductionCellBase? watched;

    protected FacilityProductionControl Farm => (FacilityProductionControl)target;
    /// <summary>Where the player's choice of <see cref="InfoTypes"/> is kept.</summary>
    protected abstract string CreatePalletInfoTypeKey();

    /// <summary>What may stand below the cards, in turn.</summary>
    protected abstract UIProductionPallet.InfoType[] InfoTypes { get; }

    protected abstract int CardCount { get; }

    /// <summary>The tray must not open yet.</summary>
    protected virtual bool IsHeldBack => false;

    /// <summary>Nobody is taken away from a card in hand.</summary>
    protected override bool CanCloseByItself => uiProductionPallet is not { IsPalletDragging: true } && base.CanCloseByItself;

    public bool IsExistUsePalletData => uiProductionPallet is not null;
    public virtual Vector2 BaseOffset => baseOffset;

    /// <summary>In wide windows buttons lie above the tray, and there is room beside it.</summary>
    public override UIItemCollecting.PositionAnchor GatheringPlace
        => Display.IsWide ? UIItemCollecting.PositionAnchor.CenterBottom : base.GatheringPlace;

    protected override void OnCreate() => allCanvasGroup.Alpha = 0f;

    protected abstract void SetupPallet(UIProductionPallet pallet);

    protected override void AddEventImpl() => InputManager.OnTapUpGlobal += OnTapUp;
    protected override void RemoveEventImpl() => InputManager.OnTapUpGlobal -= OnTapUp;

    protected override IEnumerator? OnOpenImpl()
    {
        header.Show();
        SoundEffects.Prepare(SE_ID.UI_ProductionBeginDrag);
        foreach (var tray in pallets)
            tray.Owner.SetActive(false);
        var cards = CardCount;
        uiProductionPallet = Array.Find(pallets, tray => tray.palletItems.Length >= cards) ?? pallets[^1];
        SetupPallet(uiProductionPallet);
        SetupPalletInfoType();
        UpdateWarning();
        watched = param.Cell is FacilityProductionCellBase { IsGrowth: true } cell ? cell : null;
        return null;
    }

    public override IEnumerator? OnShow()
    {
        base.OnShow();
        if (IsHeldBack || IsCloseUI || IsOpenPlacementUI || isNotEnoughWorkerMewkin)
            return null;
        allCanvasGroup.Alpha = 1f;
        if (!isShow)
            OfferOrWatch();
        isShow = true;
        UpdateReserveViewButtonVisible(true);
        Transition(AnimIndex_In).Forget();
        return null;
    }

    void OfferOrWatch()
    {
        if (watched is { IsGone: false, IsGrowth: true })
            Watch(watched).Forget();
        else
            OpenPallet();
    }

    /// <summary>How long it still takes is told once the camera is there.</summary>
    async Task Watch(FacilityProductionCellBase cell)
    {
        watched = cell;
        ClosePallet();
        Farm.OnCloseAssignGrid();
        await Wait.Until(static () => CameraManager.I.Control.CurrentState is IFacilityViewCamera { IsZooming: false }, DestroyToken);
        if (watched == cell && !IsCloseUI && !IsOpenPlacementUI && !IsViewMode)
            Farm.ShowProgressTime(cell);
    }

    public virtual void OpenPallet()
    {
        Farm.CloseProgressUI();
        uiProductionPallet!.Open();
        palletInfoButton.Interactable = true;
        Farm.OnOpenAssignGrid();
    }

    public virtual void ClosePallet()
    {
        uiProductionPallet?.Close();
        palletInfoButton.Interactable = false;
    }

    public void OnClickChangeInfoType()
    {
        var types = InfoTypes;
        ChangeInfoType(types[(Array.IndexOf(types, currentPalletInfoType) + 1) % types.Length]);
        SaveData.Save(CreatePalletInfoTypeKey(), currentPalletInfoType);
    }

    void SetupPalletInfoType() => ChangeInfoType(SaveData.Load<UIProductionPallet.InfoType>(CreatePalletInfoTypeKey()));

    void ChangeInfoType(UIProductionPallet.InfoType type)
    {
        currentPalletInfoType = type;
        uiProductionPallet!.ChangeInfoType(type);
        palletInfoTypeText.Text = UIProductionPallet.GetInfoName(type);
    }

    /// <summary>The player has taken something from the tray, and sees where it can go.</summary>
    public void OnDragBeginPalletItem(Recipe recipe)
    {
        Farm.CloseProgressUI();
        Farm.OnOffer(recipe);
        uiProductionPallet!.Close();
    }

    /// <summary>The hand is free again. Whoever has begun something wants to watch it.</summary>
    public void OnReleasePalletItem(bool isUsed)
    {
        var hasBegun = isBegun;
        isBegun = false;
        Farm.OnOffer(null);
        if (IsOpenAlertDialog || isUsed && !hasBegun && !HasWorkers())
            return;
        if (isUsed && !IsMoreToBegin)
            Close(null);
        else if (isUsed)
            ResetPallet();
    }

    /// <summary>There is room left, and something that fits.</summary>
    bool IsMoreToBegin => uiProductionPallet!.PalletItems.Any( static card => card.IsWanted);

    /// <summary>It was dropped on a cell, or passed over it.</summary>
    public void OnCollisionCellAndPallet(FacilityProductionCellBase.ProductionRequestParam request)
    {
        var cell = request.Cell;
        if (!cell.CanRequestProduct || ServerDataManager.I.Recipe.Get(request.RecipeId) is not { } recipe || !HasWorkers()
            || !CanSpare(recipe))
            return;
        if (request.IsNotEnoughSeedling)
        {
            TellShortage(recipe);
            return;
        }
        cell.IsProductRequested = true;
        Farm.GrowStart(cell, recipe);
        SoundEffects.Play(SE_ID.UI_FacilityCreateReserveItem);
        request.OnSuccess();
        isBegun = true;
        Farm.AddCreationReserve(recipe.RecipeId, GetSlotWorkers(), OnAccepted, cell.GridNo, cell.UserAreaPositionId);
        recipe.GetMaterials().FirstOrDefault(recipe.GetCreateItem()).LoadIconOrNone(cache: true)
            .HandTo(icon => PlayStartProductEffect(cell, icon));
    }

    /// <returns>False when nobody can begin; the player was told.</returns>
    protected virtual bool HasWorkers() => true;

    /// <returns>False when what is dragged is needed elsewhere; the player was told.</returns>
    protected virtual bool CanSpare(Recipe recipe) => true;

    /// <summary>The last one has just been used.</summary>
    public abstract void TellShortage(Recipe recipe);

    protected void OnAccepted()
    {
        if (Farm.IsAlive())
            Farm.OnSuccessAddCreationRequest();
    }

    static void PlayStartProductEffect(FacilityProductionCellBase cell, Engine.Rendering.Sprite? icon)
    {
        if (cell.IsAlive() && GameUI.IsValid)
            GameUI.I.WorldSpaceUI.OpenFarmlandPlantingEffect(cell.Owner, icon);
    }

    protected void ResetPallet()
    {
        SetupPallet(uiProductionPallet!);
        uiProductionPallet!.Open();
    }

    /// <summary>Whoever got nothing asks for something again.</summary>
    public override void OnRefusedOrder()
    {
        base.OnRefusedOrder();
        if (!IsCloseUI && !IsOpenPlacementUI && !IsViewMode && watched is null)
            Farm.OnOpenAssignGrid();
    }

    protected override void OnRefresh() => CountCards();

    /// <summary>The player has more or less of something.</summary>
    public void CountCards() => uiProductionPallet?.UpdateUserItemAmount();

    protected override void OnSuccessCreationCancelAll() { }

    protected override void OnCloseImpl()
    {
        if (!target.IsAlive())
            return;
        Farm.OnCloseAssignGrid();
        Farm.TryRequestCreationReserveWithPool(OnAccepted);
        ReleaseIdle();
    }

    /// <summary>Those who came only because the player looked in go home again.</summary>
    protected virtual void ReleaseIdle()
    {
        if (!Facility.IsWorking && !target.IsCreationRequesting)
            target.EmptySlotAll(isPlayeSE: false, isRequest: false).Forget();
    }

    /// <summary>
    /// A tap on what is ready takes it, one on what grows tells how long it takes,
    /// and one on what is free brings the tray; a tap elsewhere means the way back.
    /// </summary>
    protected virtual void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (CommonUI.I.Shield.IsFilled || IsOpenAlertDialog)
            return;
        if (IsOpenPlacementUI)
            CloseWorkerList();
        else if (IsViewMode)
            SetEnableViewMode(false).Forget();
        else if (Stacker?.Peek != this || !isTransitionEnd)
            return;
        else if (FacilityProductionCellBase.FindAt(Farm.ProductionCells, position) is { } cell)
            OnTapCell(cell);
        else if (header.CanGoBack && !IsAtWork(position) && !IsWorker(touched)
            && ServiceLocator<ITutorials>.Instance is not { IsShowingGesture: true })
            OnClickClose(null);
    }

    /// <summary>Whoever misses what is tended here doesn't want to leave.</summary>
    protected virtual bool IsAtWork(Vector2 position) => false;

    void OnTapCell(FacilityProductionCellBase cell)
    {
        if (cell.IsHervest)
            Farm.Gather(cell);
        else if (cell.IsGrowth)
            Watch(cell).Forget();
        else if (cell.IsWaiting && uiProductionPallet!.IsShowed)
            uiProductionPallet.AnswerFor(cell);
        else if (cell.IsWaiting)
        {
            watched = null;
            OpenPallet();
        }
        Farm.GoOnTo(cell);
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
        await CloseWorkerListImpl();
        UpdateWarning();
        uiProductionPallet!.UpdateUserItemAmount();
        OfferOrWatch();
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
        OfferOrWatch();
    }
}
