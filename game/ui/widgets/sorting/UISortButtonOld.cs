/*
 * Connects a screen's sort button to UISortDialog or UISortFilterDialog_Old, and a second button
 * to the direction. Both public Setup methods hook into OnClose of their parameter object and
 * write the choice back into it, and OnClickSort pushes that same object the next time.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Opens one of the sort dialogs for a screen that sorts its list itself, and turns the order round.</summary>
public sealed class UISortButtonOld : Component
{
    public enum Type
    {
        Sort = 0,
        SortFilter = 1,
    }

    public Type sortType;
    public Label textSortName = null!;
    public Image descendingIcon = null!;
    public Image ascendingIcon = null!;
    public bool isAscending;

    UIStacker? stacker;
    UISortDialog.Param? sortParam;
    UISortFilterDialog_Old.Param? sortFilterParam;
    Action<bool>? onClickOrder;

    public string SortName { get => textSortName.Text; set => textSortName.Text = value; }

    protected override void OnCreate() => SetOrderIcon(isAscending);

    /// <summary>The next opening begins with what was chosen last.</summary>
    public void Setup(UIStacker stacker, UISortDialog.Param param, Action<bool>? onClickOrder, bool isSortAscending)
    {
        // This overload doesn't set sortType, which has to be Sort for OnClickSort to use this
        // parameter.
        sortParam = param;
        // Handlers that were added earlier stay and run first, so they still find the previous
        // choice in SelectedInfo.
        param.OnClose += info =>
        {
            param.SelectedInfo = info;
            SortName = info.Name;
        };
        Setup(stacker, param.SelectedInfo.Name, onClickOrder, isSortAscending);
    }

    public void Setup(UIStacker stacker, UISortFilterDialog_Old.Param param, Action<bool>? onClickOrder, bool isSortAscending)
    {
        (sortFilterParam, sortType) = (param, Type.SortFilter);
        param.OnClose += (sort, filter) =>
        {
            (param.SortSelectedInfo, param.FilterSelectedInfo) = (sort, filter);
            SortName = sort.Name;
        };
        Setup(stacker, param.SortSelectedInfo.Name, onClickOrder, isSortAscending);
    }

    void Setup(UIStacker stacker, string? name, Action<bool>? onClickOrder, bool isSortAscending)
    {
        (this.stacker, SortName, this.onClickOrder) = (stacker, name ?? "", onClickOrder);
        // Only true is applied here; with false, the field and the icons stay as they are.
        if (isSortAscending)
            SetOrderIcon(isAscending = true);
    }

    /// <summary>
    /// Changes the icons alone. The parameter hides the field of the same name, so callers that
    /// turn the order assign the field themselves.
    /// </summary>
    public void SetOrderIcon(bool isAscending) => (descendingIcon.Enabled, ascendingIcon.Enabled) = (!isAscending, isAscending);

    public void OnClickSort()
    {
        if (sortType == Type.Sort)
            stacker?.Push<UISortDialog>(UISortDialog.AssetPath, sortParam);
        else
            stacker?.Push<UISortFilterDialog_Old>(UISortFilterDialog_Old.AssetPath, sortFilterParam);
    }

    public void OnClickOrder()
    {
        // The field changes before the callback, so the screen is told the new direction: from
        // false, it gets true.
        SetOrderIcon(isAscending = !isAscending);
        onClickOrder?.Invoke(isAscending);
    }
}
