using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.SimpleEvent;
using static Mewkin2.IAssignGradeupableUI;

namespace Mewkin2;

/// <summary>The screen of a house that makes things: its recipes, its queue, and those who work there.</summary>
public sealed partial class UIAssign : UIAssignBase, IAssignGradeupableUI
{
    public const string AssetPath = "UI/Assign/Assign";

    /// <summary>What the widgets tell the screen through the island's stacker.</summary>
    public enum Event
    {
        SelectRecipe = 0,
        TryReserveCreatin = 1,
        TransitionAssign = 2,
    }

    public CanvasGroup allCanvasGroup = null!;
    public UICreationList uiCreationSelect = null!;
    public UICreateDetail uiCreationDetail = null!;
    public UICreateReserve uiCreationReserve = null!;
    public UICreateReserveButton reserveButton = null!;
    public UIAssignItemInventory uiAssignItemInventory = null!;
    public UINotEnoughMewkinInfo uiNotEnoughMewkin = null!;
    public Button cancelButton = null!, reserveBtn = null!;
    public SceneObject uiNotEnoughMaterialBadge = null!;

    /// <summary>Where hints stand: at the queue, and at the recipes.</summary>
    public RectTransform fullHintPos = null!, recipeHintPos = null!;

    State currentState = State.Init;

    public State CurrentState => currentState;

    protected override void OnCreate() => allCanvasGroup.Alpha = 0f;

    protected override void AddEventImpl()
    {
        ServerDataManager.I.UserFacility.OnSave += OnSaveUserFacility;
        InputManager.OnTapUpGlobal += OnTapUp;
        itemCollectCtrl?.OnSuccessCollectItems += RefreshReserveUI;
    }

    protected override void RemoveEventImpl()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        if (ServerDataManager.IsValid)
            ServerDataManager.I.UserFacility.OnSave -= OnSaveUserFacility;
        itemCollectCtrl?.OnSuccessCollectItems -= RefreshReserveUI;
    }

    protected override IEnumerator? OnOpenImpl()
    {
        Facility.UpdateUserRecipesCache();
        header.Show();
        uiCreationReserve.Setup(target);
        uiCreationSelect.Setup(Facility);
        uiAssignItemInventory.Setup(Facility, null, show: false);
        RefreshReserveUI();
        UpdateWarning();
        UpdateCancelBtn();
        InitLevelUpState();
        CheckEnoughWorkerMewkin();
        return null;
    }

    /// <summary>How it looked before another screen covered it: that one may have no ground of its own.</summary>
    float? coveredAlpha;

    public override IEnumerator? OnHide()
    {
        coveredAlpha = allCanvasGroup.Alpha;
        allCanvasGroup.Alpha = 0f;
        return base.OnHide();
    }

    public override IEnumerator? OnShow()
    {
        base.OnShow();
        allCanvasGroup.Alpha = coveredAlpha ?? allCanvasGroup.Alpha;
        coveredAlpha = null;
        if (IsCloseUI || IsOpenPlacementUI || isNotEnoughWorkerMewkin || currentState is State.ToCreateAssign || !LevelUp.IsOver)
            return null;
        RefreshReserveUI();
        allCanvasGroup.Alpha = 1f;
        ComeIn().Forget();
        return null;
    }

    async Task ComeIn()
    {
        currentState = State.ToCreateAssign;
        UpdateReserveViewButtonVisible(true);
        uiCreationSelect.Show();
        await Transition(AnimIndex_In);
        BeReady();
    }

    /// <summary>The recipes are there and can be chosen.</summary>
    void BeReady()
    {
        currentState = State.CreateAssign;
        UpdateReserveBtn();
        if (param.OpenRecipeId is not { } recipe)
            return;
        param.OpenRecipeId = null;
        // The player may have been quicker.
        if (!IsSelectedCreation)
            OnSelectRecipe(recipe);
    }

    protected override void OnCloseImpl()
    {
        fullHint.OrNull()?.Close();
        if (!target.IsAlive())
            return;
        // Those who came only because the player looked in go home again.
        if (!Facility.IsWorking && !target.IsCreationRequesting)
            target.EmptySlotAll(isPlayeSE: false, isRequest: false).Forget();
        target.TryRequestCreationReserveWithPool();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        LevelUp.Release();
    }

    void OnSaveUserFacility(IUserFacility record)
    {
        if (record.UserFacilityId == Facility.UserFacilityId)
            UpdateCancelBtn();
    }

    void UpdateCancelBtn() => cancelButton.Interactable = Facility.IsWorking;

    /// <summary>
    /// The new level of the house is seen to its end first, and from the list of workers the way leads back to the recipes.
    /// </summary>
    public override void OnEscape(Action? onComplete)
    {
        if (LevelUp.TakesBack(onComplete))
            return;
        if (currentState != State.MewkinPlacement)
        {
            base.OnEscape(onComplete);
            return;
        }
        CloseWorkerList();
        onComplete?.Invoke();
    }

    public override void OnClickClose(Action? onComplete)
    {
        if (LevelUp.TakesBack(onComplete))
            return;
        HideInventory(IsPlayCancelSE);
        base.OnClickClose(onComplete);
    }

    /// <summary>A tap on the island means the nearest way back; what stands in the house, and who works there, answers by itself.</summary>
    void OnTapUp(Vector2 position, SceneObject? touched)
    {
        if (CommonUI.IsValid && CommonUI.I.Shield.IsFilled || IsWorker(touched) || touched.OrNull()?.Get<FacilityObject>() is not null)
            return;
        if (currentState == State.FacilityLevelUp)
            LevelUp.OnTap(position);
        else if (IsOpenPlacementUI)
            CloseWorkerList();
        else if (IsViewMode)
            SetEnableViewMode(false).Forget();
        else if (Stacker?.Peek == this && isTransitionEnd && header.CanGoBack)
            OnClickClose(null);
    }

    public override void OnClickWorkerSelectBtn()
    {
        // The list of things lies where the workers would come.
        HideInventory();
        base.OnClickWorkerSelectBtn();
    }

    public override void OpenWorkerList(Action? onCompliteMoveCamera)
    {
        currentState = State.ToMewkinPlacement;
        uiAssignItemInventory.Owner.SetActive(false);
        base.OpenWorkerList(() =>
        {
            currentState = State.MewkinPlacement;
            onCompliteMoveCamera?.Invoke();
        });
    }

    public override void CloseWorkerList()
    {
        if (currentState == State.MewkinPlacement && !IsPickingMewkin)
            ComeBackFromWorkers().Forget();
    }

    async Task ComeBackFromWorkers()
    {
        currentState = State.ToCreateAssign;
        await CloseWorkerListImpl();
        uiAssignItemInventory.Owner.SetActive(true);
        UpdateWarning();
        BeReady();
    }

    [EventHandler(Event.TransitionAssign)]
    public void OnTransitionAssign() => OnClickClose(GameManager.StartPlacement);

    protected override async Task StartViewMode()
    {
        uiCreationSelect.Hide();
        uiAssignItemInventory.Owner.SetActive(false);
        header.ChangeVisible(false);
        await Task.WhenAll(Transition(AnimIndex_Out), MoveCamera(FacilityViewScene.ViewModeType.ViewMode));
    }

    protected override async Task EndViewMode()
    {
        PlayCancelSE();
        uiCreationSelect.Show();
        uiAssignItemInventory.Owner.SetActive(true);
        header.ChangeVisible(true);
        await Task.WhenAll(Transition(AnimIndex_In), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        currentState = State.CreateAssign;
    }
}
