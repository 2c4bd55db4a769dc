using Engine.Input;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The buttons around what the player has taken up: put it down, put it back, turn it, put it away.</summary>
public sealed partial class UIEditButtons : Component
{
    /// <summary>From the object to the middle of the buttons, in units of the interface.</summary>
    public Vector2 screenOffset;

    /// <summary>So much of the screen's edges stays free of them.</summary>
    public Vector2 screenMargin;

    /// <summary>Hidden while a finger moves the object.</summary>
    public SceneObject buttonRoot = null!;

    public Button applyButton = null!;
    public Button cancelButton = null!;
    public Button stockButton = null!;
    public Button rotateButton = null!;
    public UITransitionTweenAnimation transition = null!;
    public CanvasGroup canvasGroup = null!;

    /// <summary>How many more of the same can be put up from the storage.</summary>
    public Label canPutCount = null!;
    public SceneObject canPutCountRoot = null!;

    /// <summary>At the top of the screen, as long as the object can't stay where it is held.</summary>
    public Label noRoomText = null!;
    public SceneObject noRoomRoot = null!;

    /// <summary>How things blink that have no way of their own.</summary>
    public BlinkData? blinkData;

    IGridObject? targetObj;

    // Putting down several in a row.
    int continuousCount, cacheBuildableCount;
    Vector2Int continuousDirection;

    IGridObject? lastCopy;

    /// <summary>For the screen on which many things are rearranged.</summary>
    [NotSaved] public Action? OnSetTarget;

    /// <inheritdoc cref="OnSetTarget"/>
    [NotSaved] public Action? OnUnsetTarget;

    public EditModeParam? EditModeParam { get; private set; }
    public IGridObject? TargetObj => targetObj.OrNull();

    /// <summary>The copy that was put down last, when the one in hand follows it.</summary>
    public IGridObject? LastCopy => EditModeParam?.Flag.IsNewPlacement() == true ? lastCopy.OrNull() : null;

    /// <summary>Something is being edited.</summary>
    public bool HasTargettingObj => TargetObj is not null;

    public bool IsShow => transition.CurrentState == UITransitionState.Show;
    public bool IsAvailableMovePos => TargetObj?.EditParam is { IsAvailableMovePos: true };

    static DecoMoveControl Mover => DecoManager.I.MoveControl;
    static bool IsSingleEdit => FieldManager.I.CurrentEditModeType == MultipleEditModeUtility.EditModeType.None;

    protected override void OnCreate() => SetTouchable(false);

    public void Show(bool isImmediate)
    {
        canvasGroup.Alpha = 1f;
        ChangeShowButtons(true);
        transition.Show();
        if (isImmediate)
            transition.Skip();
        SetTouchable(true);
    }

    public void Hide(bool isImmediate)
    {
        SetTouchable(false);
        transition.Hide();
        if (isImmediate)
            transition.Skip();
    }

    void SetTouchable(bool isTouchable) => (canvasGroup.BlocksTouches, canvasGroup.Interactable) = (isTouchable, isTouchable);

    public void ChangeShowButtons(bool isShow) => buttonRoot.SetActiveCheck(isShow);

    /// <summary>The player takes something up.</summary>
    public void SetTarget(IGridObject obj, EditModeParam param)
    {
        EditModeParam = param;
        if (continuousCount == 0)
        {
            ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
            ServiceLocator<IGameHud>.Instance?.Show(false);
            cacheBuildableCount = obj.UsableAmount;
        }
        var (prevTargetObj, isNew) = (TargetObj, param.Flag.IsNewPlacement());
        targetObj = obj;
        // Why a house can't be put away now, it says itself.
        stockButton.Interactable = !isNew && param.Flag.IsEnableStock() && (obj.CanStorage || obj is FacilityControl);
        rotateButton.Interactable = param.Flag.IsEnableRotation() && !param.Flag.IsFirstBuyFacility();
        ShowCanPutCount(obj);
        ShowPrice();
        ApplyFieldModes(obj, prevTargetObj);
        ParkControlProcess(park => park.ShowGridFixBG(obj));
        if (IsSingleEdit && CameraManager.IsValid)
            CameraManager.I.Control.StartEditMode(obj, LastCopy);
        InputManager.OnTapLeaveGlobal -= OnTapLeave;
        InputManager.OnTapLeaveGlobal += OnTapLeave;
        if (!param.IsFromShop)
            SoundEffects.Play(SE_ID.UI_FacilityTap);
        OnSetTarget?.Invoke();
    }

    void ShowCanPutCount(IGridObject obj)
    {
        canPutCountRoot.SetActiveCheck(EditModeParam!.Flag.IsPlacedFromStock() && ComesInNumbers(obj));
        canPutCount.Text = $"{cacheBuildableCount}";
    }

    /// <summary>The next copy follows by itself; houses are put up one by one.</summary>
    static bool ComesInNumbers(IGridObject obj) => obj is DecoControl or FacilityGrid;

    /// <summary>What is being moved is always seen and touched, whatever is hidden at the moment.</summary>
    static void ApplyFieldModes(IGridObject? taken, IGridObject? left)
    {
        if (FieldManager.I.IsHideMode)
        {
            taken?.OnChangeHideMode(false);
            left?.OnChangeHideMode(true);
        }
        if (FieldManager.I.IsFloorMode)
        {
            taken?.OnChangeFloorMode(true);
            left?.OnChangeFloorMode(true);
        }
    }

    /// <summary>Screens answer the back key themselves; on the bare island it means the cross.</summary>
    protected override void OnUpdate()
    {
        if (PlayerInput.BackPressed && IsShow && GameUI.I.Stacker.IsEmpty
            && (CommonUI.I.Stacker.IsEmpty || CommonUI.I.IsLetThrough) && !CommonUI.I.IsIgnoreEscapeKey)
            OnClickCancel();
    }

    protected override void OnLateUpdate()
    {
        TellWhyNot();
        if (TargetObj is not { EditParam: { } place } target || !CameraManager.IsValid)
            return;
        applyButton.Interactable = place.IsAvailableMovePos;
        var foot = target.CachedTransform.Position - CameraManager.I.Control.WayLeft;
        var (screen, scale) = (CameraManager.I.Main.OnScreen(foot), Transform.LossyScale.X);
        var (wished, margin) = (screen + screenOffset * scale, screenMargin * scale);
        var held = Vector2.Clamp(wished, margin, Vector2.Max(margin, Display.Size - margin));
        Owner.RectTransform.Position = new Vector3(held, 0);
    }

    /// <summary>The pale tick alone says neither why nor what to do.</summary>
    void TellWhyNot()
    {
        var isStuck = IsShow && buttonRoot.Active && HasTargettingObj && !IsAvailableMovePos;
        if (isStuck && !noRoomRoot.Active)
            noRoomText.Text = Text(
                HasRoomElsewhere(TargetObj!) ? TextIdPark.NoRoomHere : HasWeeds ? TextIdPark.NoRoomForWeeds : TextIdPark.NoRoomAnywhere);
        noRoomRoot.SetActiveCheck(isStuck);
    }

    static bool HasWeeds => FieldManager.I.CurrentArea!.GetWastelands().Any(static wild => wild is DecoWasteland { IsBreakable: true });

    static bool HasRoomElsewhere(IGridObject target)
        => ParkControl.HasRoom(
            FieldManager.I.CurrentArea!.GetParkAll(),
            park => new DummyGridObject(park, target.EditParam!.DefaultSize, target.EditParam.Direction, target));

    public void OnClickFlip() => TargetObj?.AddRotation();

    /// <summary>
    /// A tap on empty ground means that everything is fine as it is: a further copy that came by itself isn't wanted, and what costs
    /// something is never bought that way.
    /// </summary>
    void OnTapLeave()
    {
        if (!InputManager.I.IsGroundTap || Mover.IsMoveDrag || EditModeParam?.Flag.IsBuy() != false)
            return;
        if (continuousCount > 0 && !Mover.HasMoved)
            Decide(LeaveRest);
        else
            OnClickApply();
    }

    /// <summary>The player is through.</summary>
    void Exit()
    {
        var former = TargetObj;
        if (Package is { } package)
            PutPurseAway(package).Forget();
        (targetObj, EditModeParam) = (null, null);
        (continuousCount, cacheBuildableCount, continuousDirection, lastCopy) = (0, 0, default, null);
        InputManager.OnTapLeaveGlobal -= OnTapLeave;
        FieldManager.I.Path.IsLockPath = false;
        if (IsSingleEdit)
        {
            ParkControlProcess(static park => park.HideGridFixBG());
            ServiceLocator<IGameHud>.Instance?.Show(true);
            if (CameraManager.IsValid)
                CameraManager.I.Control.SetDefaultState();
        }
        else
            ParkControlProcess(static park => park.ShowGridFixBG(null));
        ApplyFieldModes(null, former);
        OnUnsetTarget?.Invoke();
        // What it brought may be enough for a level.
        GameManager.GetInstance()?.TryShowFieldPopup().Forget();
    }

    static void ParkControlProcess(Action<ParkControl> call)
    {
        foreach (var park in FieldManager.Here?.GetParkAll() ?? [])
            call(park);
    }

    protected override void OnDestroy() => InputManager.OnTapLeaveGlobal -= OnTapLeave;
}
