using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// The screen by which a house is put to work. It lies around the house, which the camera has come near to, and the rest
/// of the island steps back meanwhile.
/// </summary>
public abstract partial class UIAssignBase : AppStackableUIBase<UIAssignBase.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public FacilityControl TargetFacility = null!;
        public Action? OnClose;

        /// <summary>The plot, animal or fishing spot that was tapped, where there are any.</summary>
        public object? Cell;

        /// <summary>Chosen once the screen is there.</summary>
        public int? OpenRecipeId;
    }

    public SceneObject root = null!;
    public UIAssignWarningInfo uiWarningInfo = null!;
    public CanvasGroup reserveViewButtonCanvasGroup = null!;
    public UIHeaderFooter header = null!;
    public Button buttonView = null!, buttonPlacement = null!;

    protected Param param = null!;
    protected FacilityControl target = null!;

    /// <summary>So long the player's hands rest before the screen says that something is done, and before it closes by itself.</summary>
    const float RestBeforeWord = 1.5f, RestBeforeClose = 3f;

    bool isReservedClose, isSayingDone;
    double doneAt;
    Action? onForceClose, closed;

    public FacilityControl Target => target;
    protected IUserFacility Facility => target.Data!;
    public bool IsCloseUI { get; private set; }

    /// <summary>-1 while none is chosen.</summary>
    public int SelectedRecipeId { get; protected set; } = -1;

    public bool IsSelectedCreation => SelectedRecipeId > 0;

    protected static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    /// <summary>What the player is gathering, perhaps here.</summary>
    static UIItemCollecting? Gathering => GameUI.IsValid ? GameUI.I.Top.OrNull()?.ItemCollecting : null;

    protected virtual bool IsNeedAutoClose => isReservedClose && !isViewMode;

    /// <summary>Nothing goes on that must be seen to its end.</summary>
    protected virtual bool CanCloseByItself => !IsCloseUI && !IsOpenPlacementUI && !target.IsCreationRequesting
        && isTransitionEnd && Stacker.OrNull()?.Peek == this && CommonUI.I is { Stacker.IsEmpty: true, Shield.IsFilled: false };

    /// <summary>Where the slip of what is being gathered covers nothing that the player needs here.</summary>
    public virtual UIItemCollecting.PositionAnchor GatheringPlace => UIItemCollecting.PositionAnchor.FacilityAssign;

    /// <summary>Whoever works here answers a tap, which doesn't mean the way back then.</summary>
    protected static bool IsWorker(SceneObject? touched) => touched.OrNull()?.FindInParents<PlayerMewkin>() is { IsWorking: true };

    protected virtual IEnumerator? OnOpenImpl() => null;
    protected virtual void OnRefresh() { }
    protected virtual void OnCloseImpl() { }
    protected abstract void OnSuccessCreationCancelAll();
    protected abstract void UpdateWarning();

    public sealed override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        target = param!.TargetFacility;
        AddEvent();
        Hud?.ChangeVisible(TransitionAnchor.None);
        if (Gathering is { } panel)
        {
            panel.IsIgnoreClose = false;
            panel.Transform.SetAsLastSibling();
            panel.ChangePositionAnchor(GatheringPlace);
        }
        UpdateOpenAssignUIButton(target.IsWorking);
        header.ChangeTitleImmidiate(Facility.Facility.Name);
        for (var slot = 0; slot < target.MaxSlot; slot++)
            target.LookAtCamera(slot);
        HideFieldObjects();
        OnRefresh();
        return OnOpenImpl();
    }

    public sealed override IEnumerator? OnClose()
    {
        RemoveEvent();
        HideMewkinInfo();
        OnCloseImpl();
        param.OnClose?.Invoke();
        return null;
    }

    protected override void OnDestroy() => RemoveEvent();

    void AddEvent()
    {
        target.AddListenerOnSetMewkinToSlot(SetMewkinSlot);
        target.AddListenerOnUpdateWoking(UpdateOpenAssignUIButton);
        AddEventImpl();
    }

    void RemoveEvent()
    {
        RemoveEventImpl();
        if (!target.IsAlive())
            return;
        target.RemoveListenerOnSetMewkinToSlot(SetMewkinSlot);
        target.RemoveListenerOnUpdateWoking(UpdateOpenAssignUIButton);
    }

    /// <summary>What else a screen listens to while it is open.</summary>
    protected abstract void AddEventImpl();

    protected abstract void RemoveEventImpl();

    public override void OnEscape(Action? onComplete) => Close(onComplete);

    /// <summary>Leads back to the island. Asked again meanwhile, it only tells when that is done.</summary>
    public virtual void Close(Action? onComplete)
    {
        closed += onComplete;
        if (IsCloseUI)
            return;
        IsCloseUI = true;
        HideMewkinInfo();
        ShowFieldObjects();
        if (FacilityManager.IsValid)
        {
            FacilityManager.I.UpdatePlacementAssignAlertIconAll();
            FacilityManager.I.UpdateCanBuildingIconAll();
        }
        if (IsOpenPlacementUI)
            CloseWorkerListImpl(isCloseUI: true).Forget();
        RemoveEvent();
        root.SetActive(false);
        CloseAllSceneAndAllUI(() => closed?.Invoke());
    }

    public virtual void OnClickClose(Action? onComplete) => Close(onComplete);

    public void OnClickClose() => OnClickClose(null);

    protected virtual void OnForceClose() => OnClickClose(null);

    /// <summary>A product is done: the player is taken back to it, but not out of the middle of something else.</summary>
    /// <param name="onForceClose">Called when the screen closes for it.</param>
    public void TryAutoClose(Action? onForceClose)
    {
        if (!isReservedClose)
            doneAt = Clock.Now;
        (isReservedClose, this.onForceClose) = (true, onForceClose);
    }

    protected override void OnUpdate()
    {
        // The player may have taken it already.
        if (isReservedClose && !target.CheckCollectMadeItem)
            isReservedClose = false;
        var rest = IsNeedAutoClose && CanCloseByItself ? Math.Min(InputManager.I.NoTouchTime, Clock.Now - doneAt) : 0;
        SayDone(rest >= RestBeforeWord);
        if (rest < RestBeforeClose)
            return;
        (isReservedClose, IsPlayCancelSE) = (false, false);
        onForceClose?.Invoke();
        OnForceClose();
    }

    void SayDone(bool isDone)
    {
        if (isDone == isSayingDone)
            return;
        isSayingDone = isDone;
        header.ChangeTitleImmidiate(isDone ? Text(TextIdFacilityAndExpedition.Assign_Title_Done) : Facility.Facility.Name);
    }

    /// <summary>Only the house and those who work there stay in sight.</summary>
    protected void HideFieldObjects()
    {
        FacilityManager.GetInstance()?.HideAll(facility => facility != target && facility is not IFixedAreaFacilityTarget);
        FacilityManager.GetInstance()?.GetStoreControl()?.Hide(isImmediate: false);
        ServiceLocator<ICharaManager>.Instance?.HideAllMewkin(mewkin => !IsWorker(mewkin));
        FieldManager.Here?.HideAllDeco(isImmediate: false, ignore: null);
    }

    protected void ShowFieldObjects()
    {
        FacilityManager.GetInstance()?.ShowAll();
        FacilityManager.GetInstance()?.GetStoreControl()?.Show(isImmediate: false);
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin(
            mewkin => mewkin is not PlayerMewkin { WorkingFacility: { } facility } || facility == target);
        FieldManager.Here?.ShowAllDeco(isImmediate: false, ignore: null);
    }

    bool IsWorker(MewkinBase mewkin) => mewkin is PlayerMewkin worker && worker.WorkingFacility == target;

    protected void UpdateReserveViewButtonVisible(bool visible)
        => (reserveViewButtonCanvasGroup.Alpha, reserveViewButtonCanvasGroup.BlocksTouches) = (visible ? 1f : 0f, visible);

    /// <summary>The first lesson leads elsewhere.</summary>
    void UpdateOpenAssignUIButton(bool isWorking)
        => buttonPlacement.Interactable = buttonView.Interactable = ServerDataManager.I.User is { IsTutorialEnd: true };

    void SetMewkinSlot(int slot) => target.LookAtCamera(slot);
}
