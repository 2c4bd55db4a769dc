/*
 * Opens and closes the deck from which another Mewkin is put on the trip. CurrentState guards the
 * way: CreateAssign allows opening, MewkinPlacement allows closing, and ToCreateAssign lasts until
 * the panels and the camera are back. While a Mewkin is held, the port is half faded and
 * CloseWorkerList does nothing.
 */
namespace Mewkin2;

// Somebody else may make the trip: whoever is dropped on the quay comes along.
public sealed partial class UIShippingTop
{
    /// <summary>The deck of those who could.</summary>
    public UIPlacement uIPlacement = null!;

    /// <summary>A Mewkin hangs from the player's finger.</summary>
    public bool IsPickingMewkin { get; private set; }

    public override void OnClickAssignInfo() => OpenWorkerList(null);

    /// <param name="onCompliteMoveCamera">Called when the quay is in view.</param>
    public void OpenWorkerList(Action? onCompliteMoveCamera)
    {
        if (CurrentState == IAssignGradeupableUI.State.CreateAssign && !IsClosing)
            OpenAssignUI(onCompliteMoveCamera).Forget();
    }

    async Task OpenAssignUI(Action? onCameraArrived)
    {
        using var hold = CommonUI.KeepTouchesOff();
        // Set before the first await, so a second call of OpenWorkerList during the move is turned
        // away.
        CurrentState = IAssignGradeupableUI.State.MewkinPlacement;
        ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
        await Transition(AnimIndex_Out);
        // The spot for the Mewkin is opened only if the port has a playable with an anchor for
        // slot 0.
        if (shippingControl.Playable?.GetBriefingSlotAnchor(0) is { } place)
            FacilityManager.I.OpenAssignFacilityObject(0, place.Position, place.Rotation);
        await Task.WhenAll(uIPlacement.Open(new UIPlacement.Param
        {
            TargetFacility = shippingControl, OnClickChangeProductionUIButtonAction = CloseWorkerList,
            OnClickWorkerSelectByTapFacility = OnTapShip, OnPlaceMewkin = CloseWorkerList,
            OnPickMewkin = () => FadePort(isPicking: true), OnDropMewkin = () => FadePort(isPicking: false),
            CloseAssignUI = OnLeaveForFriends,
            RequestOpenAlertDialog = static (alert, onClose) => UIAssignAlertDialog.Open(alert, onClose),
        }), Frame(ShippingScene.ViewModeType.Assign));
        onCameraArrived?.Invoke();
    }

    /// <summary>Half seen through, it doesn't hide the place.</summary>
    void FadePort(bool isPicking)
    {
        IsPickingMewkin = isPicking;
        shippingControl.VanishTargetValue = isPicking ? 0.5f : 0f;
        if (isPicking)
            shippingControl.StartVanish(isImmediate: false, isDistanceReason: false);
        else
            shippingControl.EndVanish(isImmediate: false);
    }

    void OnTapShip()
    {
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        CloseWorkerList();
    }

    void CloseWorkerList()
    {
        // A call while a Mewkin is held is lost, not kept for later, so the drop must have reached
        // FadePort before.
        if (CurrentState == IAssignGradeupableUI.State.MewkinPlacement && !IsPickingMewkin)
            CloseAssignUI().Forget();
    }

    async Task CloseAssignUI()
    {
        using var hold = CommonUI.KeepTouchesOff();
        CurrentState = IAssignGradeupableUI.State.ToCreateAssign;
        FacilityManager.I.CloseAllAssignFacilityObject();
        await uIPlacement.Close();
        ShowTravellers();
        await Task.WhenAll(Transition(AnimIndex_In), Frame(ShippingScene.ViewModeType.Shipping));
        // Only now can the deck be opened again and do taps on the screen count.
        CurrentState = IAssignGradeupableUI.State.CreateAssign;
    }

    /// <summary>New friends are found elsewhere.</summary>
    void OnLeaveForFriends(Action next)
    {
        FacilityManager.I.CloseAllAssignFacilityObject();
        // The override would still find MewkinPlacement and only close the deck, so the base
        // method is called directly.
        base.OnEscape(next);
    }
}
