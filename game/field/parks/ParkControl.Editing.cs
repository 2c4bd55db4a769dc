using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

// What changes here while the player rearranges things.
public sealed partial class ParkControl
{
    public void OnStartMultipleEditMode()
    {
        IsActiveGridLine = true;
        OnChangeMultipleEditModeType(EditModeType.Remodeling);
    }

    public void OnEndMultipleEditMode()
    {
        IsActiveGridLine = false;
        HideGridFixBG();
        Each(static placed => placed.OnChangeMultipleEditModeType(EditModeType.None));
    }

    public void OnChangeMultipleEditModeType(EditModeType type)
    {
        ShowGridFixBG(null);
        Each(placed => placed.OnChangeMultipleEditModeType(type));
    }

    public void OnChangeHideMode(bool isHideMode) => Each(placed => placed.OnChangeHideMode(isHideMode));

    public void OnChangeFloorMode(bool isFloorMode)
    {
        Each(placed => placed.OnChangeFloorMode(isFloorMode));
        ShowGridFixBG(null);
    }

    /// <summary>Shows which cells are taken.</summary>
    /// <param name="moveTarget">What is being moved: it stands out from the rest.</param>
    public void ShowGridFixBG(IGridObject? moveTarget)
    {
        var isFloorMode = FieldManager.GetInstance()?.IsFloorMode == true;
        foreach (var placed in objectList)
            if (placed != moveTarget)
                placed.EditParam?.ShowGrid(isDarken: moveTarget is not null || isFloorMode && !placed.IsFloor);
    }

    public void HideGridFixBG()
    {
        foreach (var placed in objectList)
            placed.EditParam?.HideGrid();
    }

    /// <summary>What was kept from taps can be tapped again.</summary>
    public void EnableTapTarget()
    {
        foreach (var placed in objectList)
            (placed as ObjectBase)?.SetEnableCollider(true);
    }
}
