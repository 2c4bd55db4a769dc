/*
 * Passes one call on to the houses in FacilityList, and for the building balloons also to the
 * fixed-area plannings and the field's wastelands. ShowAll and HideAll leave wasteland out. The
 * list is walked live, without a copy, so a house that is called here must not add to it or remove
 * from it meanwhile.
 */
namespace Mewkin2;

// To all houses at once.
public sealed partial class FacilityManager
{
    public void ShowAll(bool isImmediate = false, FacilityControlBase? ignore = null, Action<ObjectBase>? onComplete = null)
    {
        // A house without Data is shown too, since null != true holds. onComplete is handed to
        // each house shown, not called once for them all.
        foreach (var facility in FacilityList)
            if (facility != ignore && facility.Data?.Facility.IsWasteland != true)
                facility.Show(isImmediate, onComplete);
    }

    /// <param name="compare">Which ones; all without it.</param>
    public void HideAll(Predicate<FacilityControlBase>? compare = null, bool isImmediate = false)
    {
        // Without a predicate the call gives null, and null != false lets the house through.
        foreach (var facility in FacilityList)
            if (facility.Data?.Facility.IsWasteland != true && compare?.Invoke(facility) != false)
                facility.Hide(isImmediate);
    }

    public void UpdatePlacementAssignAlertIconAll()
    {
        foreach (var facility in FacilityList)
            facility.UpdatePlacementAssignAlertIcon();
    }

    public void ClosePlacementAssignAlertIconAll()
    {
        foreach (var facility in FacilityList)
            facility.ClosePlacementAssignAlertIcon();
    }

    /// <summary>Above each place where something can be built now, a balloon says so.</summary>
    public void UpdateCanBuildingIconAll()
    {
        foreach (var facility in FacilityList)
            (facility as FacilityPlaningBase)?.UpdateCanBuildingIcon();
        fixedAreaFacilityPlanningList.ForEach(static planning => planning.UpdateCanBuildingIcon());
        FieldManager.Here?.UpdateWastelandCanBuildingIconAll();
    }

    public void CloseCanBuildingIconAll()
    {
        foreach (var facility in FacilityList)
            (facility as FacilityPlaningBase)?.CloseCanBuildingIcon(isImmediate: false);
        fixedAreaFacilityPlanningList.ForEach(static planning => planning.CloseCanBuildingIcon());
    }
}
