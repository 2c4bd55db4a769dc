/*
 * Shows the ways to sort and, if there are any, the filters, and works directly on the caller's
 * Param. Taps write into it at once, so closing doesn't undo anything. OnClickClose goes through
 * OnEscape, which has CheckFilter apply the filters and then reports the order through OnClose.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lets the player choose an order and filters. What is chosen holds as soon as the dialog closes.</summary>
public sealed partial class UISortFilterDialog : AppStackableUIBase<UISortFilterDialog.Param>
{
    /// <summary>Without and with filters.</summary>
    public const string AssetPath = "UI/Common/Dialog/Dialog_Sort/Dialog_Sort_S",
        AssetFilterPath = "UI/Common/Dialog/Dialog_Sort/Dialog_Sort_Tab";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public SceneObject sortButtonsRoot = null!;
    /// <summary>
    /// May be null, like the template below; ShowFilters then does nothing.
    /// </summary>
    public ScrollRect? scrollRect;
    public Template? filterCategoryItem;

    /// <summary>Names all chosen filters.</summary>
    public Label? filterText;

    readonly List<UIFilterCategoryListItem> filterItems = [];
    UISortFilterDialogButton[] sortButtons = [];
    Param param = new();

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>
    /// The inactive ones are needed too, because ShowSorts decides which of them appear.
    /// </summary>
    protected override void OnCreate() => sortButtons = [.. sortButtonsRoot.FindAll<UISortFilterDialogButton>(inactive: true)];

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(null, OnClickClose);
        ShowSorts();
        if (this.param.IsFilter)
            ShowFilters();
        return null;
    }

    /// <summary>
    /// Uses the buttons that exist and makes none: with six buttons and three orders, the first
    /// three are filled and the others hidden. Orders beyond the last button don't appear.
    /// </summary>
    void ShowSorts()
    {
        for (var i = 0; i < sortButtons.Length; i++)
        {
            var isOffered = i < param.SortInfos.Count;
            sortButtons[i].Owner.SetActive(isOffered);
            if (!isOffered)
                continue;
            sortButtons[i].Setup(param.SortInfos[i], OnClickSortButton);
            // Compares the type and not the object, so a SelectedSortInfo that was made separately
            // still marks its button; null marks none.
            sortButtons[i].SetActive(param.SortInfos[i].SortType == param.SelectedSortInfo?.SortType);
        }
    }

    void ShowFilters()
    {
        if (scrollRect?.Content is not { } content || filterCategoryItem is null)
            return;
        foreach (var category in param.FilterCategoryInfos)
        {
            var item = filterCategoryItem.Instantiate<UIFilterCategoryListItem>(content);
            item.Setup(new()
            {
                FilterCategoryInfo = category,
                SelectedFilterInfos = param.SelectedFilterInfos,
                OnFilterChanged = UpdateFilterText,
            });
            filterItems.Add(item);
        }
        // Setup of the items doesn't call OnFilterChanged, so the first text has to be set here.
        UpdateFilterText();
    }

    public void OnClickSortButton(UISortFilterDialogButtonBase selected)
    {
        param.SelectedSortInfo = selected.SortInfo;
        foreach (var button in sortButtons)
            if (button.Owner.Active)
                button.SetActive(button == selected);
    }

    void UpdateFilterText()
    {
        if (filterText is null)
            return;
        // The names follow the order of the categories, not of the taps: choosing B and then A
        // still gives "A, B".
        filterText.Text = param.SelectedFilterInfos.Count == 0
            ? Text(TextIdSortFilter.Fillter_DisplayAll)
            : string.Join(", ", param.FilterCategoryInfos.SelectMany(static category => category.FilterInfos)
                .Where(param.SelectedFilterInfos.Contains).Select(static info => info.Name));
    }

    public void OnClickFilterReset()
    {
        // The list is emptied and not replaced, because the category items hold this same object
        // and would go on editing the old one.
        param.SelectedFilterInfos.Clear();
        UpdateFilterText();
        foreach (var item in filterItems)
            item.OnReset();
    }

    public void OnClickClose() => OnEscape(null);

    /// <summary>Filters that leave nothing keep the dialog open.</summary>
    public override void OnEscape(Action? onComplete)
    {
        // The check also applies the filters, so it runs at each attempt to close. Without a
        // CheckFilter nothing holds the dialog open.
        if (param.CheckFilter is { } check && !check(param.SelectedFilterInfos))
        {
            OpenDialog(
                UIDialog.Param.Create(UIDialog.Type.OK, Text(TextIdCommon.CommonDialogTitle), Text(TextIdSortFilter.Filter_NoContent)));
            // Whoever called gets its completion here too, although the dialog stays open and
            // OnClose isn't called.
            onComplete?.Invoke();
            return;
        }
        base.OnEscape(() =>
        {
            // Without a chosen order OnClose isn't called; the filters have already been applied
            // by CheckFilter.
            if (param.SelectedSortInfo is { } sort)
                param.OnClose?.Invoke(sort);
            onComplete?.Invoke();
        });
    }
}
