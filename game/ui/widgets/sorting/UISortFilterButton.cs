/*
 * Shows the state of a SortFilterListManager and passes the taps on both halves to it. OnCreate
 * subscribes to the owner's events, which from then on drive Setup, SetFilterActive and
 * DecideSort; the direction and the choice aren't stored here.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Stands above a list: its left half opens the dialog, its right half turns the order round.</summary>
public sealed class UISortFilterButton : Component
{
    public SortFilterListManager? owner;

    /// <summary>None where there is no room for the name.</summary>
    public Label? textSortName;

    public SceneObject descendingIcon = null!;
    public SceneObject ascendingIcon = null!;
    public SceneObject filterActiveImage = null!;
    public Button buttonLeft = null!;
    public Button buttonRight = null!;

    protected override void OnCreate()
    {
        // Without an owner nothing is connected, and the display changes only when other code
        // calls the public methods.
        if (owner is null)
            return;
        owner.OnSetup += Setup;
        owner.OnSetFilterActive += SetFilterActive;
        owner.OnDecideSort += DecideSort;
        buttonLeft.Click.Add(owner.OnClickSort);
        buttonRight.Click.Add(owner.OnClickOrder);
    }

    /// <summary>
    /// Without a chosen order the name is empty, and without any data both halves are locked.
    /// </summary>
    public void Setup(bool isAscending, bool isAnyData, UISortFilterDialog.Param dialogParam)
    {
        DecideSort(isAscending, dialogParam.SelectedSortInfo?.Name ?? "");
        SetFilterActive(dialogParam.SelectedFilterInfos.Count > 0);
        (buttonLeft.Interactable, buttonRight.Interactable) = (isAnyData, isAnyData);
    }

    public void SetOrderIcon(bool isAscending)
    {
        descendingIcon.SetActive(!isAscending);
        ascendingIcon.SetActive(isAscending);
    }

    public void SetFilterActive(bool isFilterActive) => filterActiveImage.SetActive(isFilterActive);

    public void DecideSort(bool isAscending, string sortName)
    {
        SetOrderIcon(isAscending);
        // The assignment is skipped where there is no label.
        textSortName?.Text = sortName;
    }
}
