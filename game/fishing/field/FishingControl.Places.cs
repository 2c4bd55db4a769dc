namespace Mewkin2;

// Who sits there. As long as there is room for another angler, a balloon above the bridge says so.
public sealed partial class FishingControl
{
    const float AboveAngler = 1.5f;

    UIPlacementAssignAlert? placementAssignAlertIcon;

    public override void UpdatePlacementAssignAlertIcon()
    {
        if (GameUI.IsValid && IsRepaired && Data is not null)
            placementAssignAlertIcon ??= GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.PlacementAssignAlertIcon,
                new UIPlacementAssignAlert.Param(this, productionCells[0].Transform, AboveAngler)) as UIPlacementAssignAlert;
    }

    public override void ClosePlacementAssignAlertIcon()
    {
        placementAssignAlertIcon.OrNull()?.Close();
        placementAssignAlertIcon = null;
    }

    /// <summary>Whoever waits for a lure. The others look at the water.</summary>
    public override void LookAtCamera(int slotId)
    {
        if (FindSpot(slotId) is { IsGrowth: false, IsProductRequested: false, Mewkin: { WorkingFacility: not null } mewkin })
            LookAtCamera(slotId, mewkin);
    }
}
