/*
 * Swaps the screen's panels for the list of workers and back again. Opening goes from the button
 * through OpenWorkerList to OpenWorkers, which sends the panels out, puts an icon on each free
 * place, then opens the list and moves the camera. The way back runs through CloseWorkerListImpl,
 * in a short form when the whole screen closes. IsOpenPlacementUI holds off a second opening, and
 * the icon array, indexed by slot, is sized anew at each opening.
 */
namespace Mewkin2;

// The list of those who could work here.
public abstract partial class UIAssignBase
{
    public UIPlacement uIPlacement = null!;

    /// <summary>One for each place where nobody works yet; they float over the house.</summary>
    UIAssignMewkinSlotIcon?[] assignMewkinSlotIcons = [];

    public bool IsOpenPlacementUI { get; private set; }

    /// <summary>A Mewkin hangs from the player's finger.</summary>
    public bool IsPickingMewkin { get; private set; }

    public virtual void OnClickWorkerSelectBtn()
    {
        // Ignored while the shield is filled or the panels still move, so a tap can't start one
        // change in the middle of another.
        if (CommonUI.IsValid && CommonUI.I.Shield.IsFilled || !isTransitionEnd)
            return;
        if (IsOpenPlacementUI)
            CloseWorkerList();
        else
            LookForWorkers().Forget();
    }

    /// <summary>Whoever only looked at the house has the panels back first.</summary>
    async Task LookForWorkers()
    {
        await SetEnableViewMode(false);
        OpenWorkerList(null);
    }

    public void OnClickWorkerSelectByTapFacility()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        OnClickWorkerSelectBtn();
    }

    /// <param name="onCompliteMoveCamera">Called when the house and its places are in view.</param>
    public virtual void OpenWorkerList(Action? onCompliteMoveCamera)
    {
        if (!IsOpenPlacementUI && !IsCloseUI)
            OpenWorkers(onCompliteMoveCamera).Forget();
    }

    async Task OpenWorkers(Action? onCameraArrived)
    {
        // Set before the first await, so a second call is turned away while the panels are still
        // leaving.
        IsOpenPlacementUI = true;
        using var hold = CommonUI.KeepTouchesOff();
        UpdateReserveViewButtonVisible(false);
        Gathering?.ChangeVisible(isShow: false, isImmediate: false);
        await Transition(AnimIndex_Out);
        OpenSlotIconAll();
        // MoveCamera gives up after CameraPatience, so a camera that never reports its arrival
        // can't hold back the callback, which UIAssign needs to reach the state from which the
        // list may be closed.
        await Task.WhenAll(uIPlacement.Open(CreatePlacementParam()), MoveCamera(FacilityViewScene.ViewModeType.AssignView));
        onCameraArrived?.Invoke();
    }

    /// <summary>
    /// Placing a Mewkin takes away the icon of its slot, and removing one brings the icon back.
    /// </summary>
    UIPlacement.Param CreatePlacementParam() => new()
    {
        TargetFacility = target,
        OnStartPlaceMewkin = CloseSlotIcon,
        OnTapAssignMewkinRemovalIcon = OpenSlotIcon,
        OnClickChangeProductionUIButtonAction = CloseWorkerList,
        OnClickWorkerSelectByTapFacility = OnClickWorkerSelectByTapFacility,
        OnPickMewkin = OnPickMewkin,
        OnDropMewkin = OnDropMewkin,
        CloseAssignUI = next => Close(next),
        RequestOpenAlertDialog = OpenAlertDialog,
    };

    public abstract void CloseWorkerList();

    /// <param name="isCloseUI">The whole screen goes. Otherwise the recipes come back.</param>
    protected async Task CloseWorkerListImpl(bool isCloseUI = false)
    {
        CloseSlotIconAll();
        if (isCloseUI)
        {
            // Nothing comes back into view here, so the flag falls at once and neither camera nor
            // panels are awaited.
            IsOpenPlacementUI = false;
            await uIPlacement.Close();
            return;
        }
        using var hold = CommonUI.KeepTouchesOff();
        await Task.WhenAll(uIPlacement.Close(), MoveCameraBack(FacilityViewScene.ViewModeType.Default));
        // Cleared only when list and camera are done; until then OpenWorkerList refuses to open
        // again.
        IsOpenPlacementUI = false;
        Gathering?.ChangeVisible(isShow: true, isImmediate: false);
        UpdateReserveViewButtonVisible(true);
        await Transition(AnimIndex_In);
    }

    void OpenSlotIconAll()
    {
        FacilityManager.I.OpenAssignFacilityObjects(target);
        // With three slots and a worker in slot 1, icons stand at 0 and 2 and entry 1 stays null.
        // Without slots the array is empty and the loop does nothing.
        assignMewkinSlotIcons = new UIAssignMewkinSlotIcon?[Facility.Slots?.Length ?? 0];
        for (var slot = 0; slot < assignMewkinSlotIcons.Length; slot++)
            OpenSlotIcon(slot);
    }

    void OpenSlotIcon(int slot)
    {
        // The range check must come first: an index that passes it shows that Slots was there when
        // the array was sized. A living icon isn't opened twice.
        if (slot < 0 || slot >= assignMewkinSlotIcons.Length || assignMewkinSlotIcons[slot].IsAlive()
            || Facility.Slots![slot].IsAssignedMewkin
            || target.Playable?.WorkStartPoint(slot) is not { } place)
            return;
        var param = new UIAssignMewkinSlotIcon.Param(
            place.Position + target.Playable.AssignSlotPositionOffset(slot), slot, OnPointerDownSlotIcon);
        assignMewkinSlotIcons[slot] = GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.AssignMewkinSlotIcon, param) as UIAssignMewkinSlotIcon;
    }

    void CloseSlotIcon(int slot)
    {
        if (slot < 0 || slot >= assignMewkinSlotIcons.Length)
            return;
        assignMewkinSlotIcons[slot].OrNull()?.Close();
        // Emptied so that OpenSlotIcon can fill the place again.
        assignMewkinSlotIcons[slot] = null;
    }

    void CloseSlotIconAll()
    {
        FacilityManager.GetInstance()?.CloseAllAssignFacilityObject();
        for (var slot = 0; slot < assignMewkinSlotIcons.Length; slot++)
            CloseSlotIcon(slot);
    }

    /// <summary>Of two hints only the newer one is read.</summary>
    void OnPointerDownSlotIcon(UIAssignMewkinSlotIcon pressed)
    {
        foreach (var icon in assignMewkinSlotIcons)
            if (icon != pressed)
                icon.OrNull()?.CloseAlertWindow();
    }

    /// <summary>The house is half seen through, so that its places are easy to find.</summary>
    void OnPickMewkin()
    {
        // While this is set, UIAssign won't close the list.
        IsPickingMewkin = true;
        target.VanishTargetValue = 0.5f;
        target.StartVanish(isImmediate: false, isDistanceReason: false);
    }

    void OnDropMewkin()
    {
        IsPickingMewkin = false;
        target.VanishTargetValue = 0f;
        target.EndVanish(isImmediate: false);
    }
}
