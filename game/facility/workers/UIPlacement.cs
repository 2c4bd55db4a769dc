using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Who works in a house: its places, and a deck of those who could come.</summary>
public sealed class UIPlacement : Component
{
    /// <summary>The same as a screen of its own, for all houses.</summary>
    public const string AssetPath = "UI/Assign/Placement/PlacementMenu";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public FacilityControl TargetFacility = null!;
        public Action? OnOpenComplete;

        /// <summary>Somebody is on the way to this place.</summary>
        public Action<int>? OnStartPlaceMewkin;

        /// <summary>Nobody works in this place any more.</summary>
        public Action<int>? OnTapAssignMewkinRemovalIcon;

        public Action? OnClickChangeProductionUIButtonAction;
        public Action? OnPickMewkin, OnDropMewkin;
    }

    public UITransitionBase transition = null!;
    public UIPlacementMewkin uiPlacementMewkin = null!;

    Param? param;

    protected override void OnCreate() => Owner.SetActive(false);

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
    }

    public void OnClickChangeProductionUI() => param?.OnClickChangeProductionUIButtonAction?.Invoke();
}
