/*
 * Builds one toggle button for each filter of a category and keeps the buttons in step with a list
 * of chosen filters that belongs to the caller. Setup picks buttons with words or with colours by
 * the category. A tap goes through OnClickFilterButton, which edits the shared list before it
 * calls OnFilterChanged, while OnReset only changes the look.
 */
using Engine.UI;
using static Mewkin2.UISortFilterDialog;

namespace Mewkin2;

/// <summary>The filters of one category below their heading.</summary>
public sealed class UIFilterCategoryListItem : Component
{
    public sealed class Data
    {
        public FilterCategoryInfo FilterCategoryInfo { get; set; } = null!;

        /// <summary>Changed by every tap.</summary>
        public List<FilterInfo> SelectedFilterInfos { get; set; } = [];
        public Action? OnFilterChanged { get; set; }
    }

    public Label headerText = null!;
    public SceneObject headerTextBase = null!;
    public SceneObject filterButtonsRoot = null!;
    public Template filterButton = null!;
    public SceneObject filterColorButtonsRoot = null!;
    public Template filterColorButton = null!;

    readonly List<UISortFilterDialogButtonBase> filterButtons = [];
    Data data = new();

    public void Setup(Data data)
    {
        this.data = data;
        var category = data.FilterCategoryInfo;
        headerTextBase.SetActive(category.Name.Length > 0);
        headerText.Text = category.Name;
        var isColor = category.Category == FilterUserData.Category.Color;
        // A category has buttons of one kind, so the root of the other kind is hidden.
        filterButtonsRoot.SetActive(!isColor);
        filterColorButtonsRoot.SetActive(isColor);
        foreach (var info in category.FilterInfos)
        {
            var (template, root) = isColor ? (filterColorButton, filterColorButtonsRoot) : (filterButton, filterButtonsRoot);
            var button = template.Instantiate<UISortFilterDialogButtonBase>(root.Transform);
            button.Setup(info, OnClickFilterButton);
            button.SetActive(data.SelectedFilterInfos.Contains(info));
            filterButtons.Add(button);
        }
    }

    public void OnClickFilterButton(UISortFilterDialogButtonBase button)
    {
        // Remove answers true if the filter was in the list, so one call both tests and takes it
        // out. With A and B chosen, a tap on A leaves B; another tap gives B, A.
        var isChosen = !data.SelectedFilterInfos.Remove(button.FilterInfo!);
        if (isChosen)
            data.SelectedFilterInfos.Add(button.FilterInfo!);
        button.SetActive(isChosen);
        data.OnFilterChanged?.Invoke();
    }

    /// <summary>
    /// Leaves SelectedFilterInfos alone and calls nobody, so the caller has to empty the list
    /// itself.
    /// </summary>
    public void OnReset()
    {
        foreach (var button in filterButtons)
            if (button.Owner.ActiveSelf)
                button.SetActive(false);
    }
}
