using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// Who works in a house, and a deck of those who could come. It is part of the
/// house's own screen, or a screen over the whole island.
/// </summary>
public sealed class UIPlacement : AppStackableUIBase<UIPlacement.Param>
{
    public const string AssetPath = "UI/Assign/Placement/PlacementMenu";

    /// <summary>The share of the screen along its edges where a drag takes the view along, and how fast, in units a second.</summary>
    const float DragCameraMoveThresholdRatio = 0.1f, DragCameraMoveSpeed = 8f;

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>None over the whole island: each Mewkin goes to the house that it is dropped on.</summary>
        public IAssignableFacilityControl? TargetFacility;

        public Action? OnOpenComplete;

        /// <summary>Somebody is on the way to this place.</summary>
        public Action<int>? OnStartPlaceMewkin;

        /// <summary>Somebody has been given a place.</summary>
        public Action? OnPlaceMewkin;

        /// <summary>Nobody works in this place any more.</summary>
        public Action<int>? OnTapAssignMewkinRemovalIcon;

        public Action? OnClickChangeProductionUIButtonAction;
        public Action? OnPickMewkin, OnDropMewkin;

        /// <summary>The house itself was touched.</summary>
        public Action? OnClickWorkerSelectByTapFacility;

        /// <summary>Leaves the screen, and goes on with what it is given.</summary>
        public Action<Action>? CloseAssignUI;

        /// <summary>Tells why somebody can't come.</summary>
        public Action<UIAssignAlertDialog.Param, Action?>? RequestOpenAlertDialog;
    }

    public UITransitionBase transition = null!;
    public UIPlacementMewkin uiPlacementMewkin = null!;

    Param? param;

    protected override void OnCreate()
    {
        if (Owner.FindInParents<UIAssignBase>(inactive: true) is not null)
            Owner.SetActive(false);
    }

    /// <summary>Ends when the player can choose.</summary>
    public async Task Open(Param param)
    {
        this.param = param;
        Owner.SetActive(true);
        uiPlacementMewkin.Open(param);
        await TaskSteps.Await(this, transition.ShowAndWait());
        param.OnOpenComplete?.Invoke();
    }

    /// <summary>Ends when nothing of it is to be seen any more.</summary>
    public async Task Close()
    {
        uiPlacementMewkin.Close();
        await TaskSteps.Await(this, transition.HideAndWait());
        Owner.SetActive(false);
        await uiPlacementMewkin.SendPlacementMewkinData();
    }

    public override IEnumerator? OnOpen(Param? param) => TaskSteps.Run(() => Open(param!));
    public override IEnumerator? OnClose() => TaskSteps.Run(Close);

    public void OnClickChangeProductionUI()
    {
        if (Stacker is not null)
            OnEscape(null);
        else
            param?.OnClickChangeProductionUIButtonAction?.Invoke();
    }

    /// <summary>Takes the view along while a finger that drags something is near an edge of the screen, and holds it otherwise.</summary>
    public static void MoveCameraOnDrag(Vector2 position)
    {
        if (!CameraManager.IsValid)
            return;
        var place = position / Display.Size;
        CameraManager.I.Control.DragOnPlacement(
            CameraManager.I.Control.ToGround(new Vector2(Side(place.X), Side(place.Y))) * DragCameraMoveSpeed);

        static int Side(float share) => share <= DragCameraMoveThresholdRatio ? -1 : share >= 1f - DragCameraMoveThresholdRatio ? 1 : 0;
    }
}
