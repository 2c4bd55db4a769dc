/*
 * Holds what a list hands to the sort and filter dialog and what it gets back. The dialog writes
 * into the same Param: SelectedSortInfo by assignment, SelectedFilterInfos by adding and removing.
 * CheckFilter is asked before closing, and OnClose then reports the order.
 */
namespace Mewkin2;

/// <summary>What a list offers to sort and filter by.</summary>
public sealed partial class UISortFilterDialog
{
    public enum ViewType
    {
        Facility = 0,
        Deco = 1,
        Puzzle = 2,
        Item = 3,
        Clothes = 4,
    }

    public sealed class SortInfo(SortUserData.Type type, bool shouldSave, ViewType viewType, params SortUserData.Type[] subTypes)
    {
        /// <summary>
        /// The text is fetched once, on construction. The 0 counts only for the type Param, which
        /// is named after parameter 0.
        /// </summary>
        public string Name { get; } = SortUserData.GetSortName(type, 0, viewType);
        public SortUserData.Type SortType { get; } = type;

        /// <summary>Decide between equals.</summary>
        public SortUserData.Type[] SubTypes { get; } = subTypes;

        /// <summary>The list is sorted like this also the next time.</summary>
        public bool ShouldSave { get; } = shouldSave;
    }

    /// <summary>
    /// Has no equality of its own, so lists find it by reference: two objects with the same id are
    /// different filters.
    /// </summary>
    public sealed class FilterInfo(int id, string name)
    {
        public string Name { get; } = name;
        public int FilterId { get; } = id;
        public FilterUserData.Category Category { get; internal set; }
    }

    public sealed class FilterCategoryInfo
    {
        public string Name { get; }
        public FilterUserData.Category Category { get; }
        public FilterInfo[] FilterInfos { get; }

        public FilterCategoryInfo(FilterUserData.Category category, params FilterInfo[] filterInfos)
        {
            (Name, Category, FilterInfos) = (FilterUserData.GetFilterCategoryName(category), category, filterInfos);
            // Filters are made before their category, so they learn it here. One that is put into
            // two categories keeps the later one.
            foreach (var info in filterInfos)
                info.Category = category;
        }
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public List<SortInfo> SortInfos { get; set; } = [];
        public SortInfo? SelectedSortInfo { get; set; }
        public List<FilterCategoryInfo> FilterCategoryInfos { get; set; } = [];

        /// <summary>The dialog changes this very list.</summary>
        public List<FilterInfo> SelectedFilterInfos { get; set; } = [];

        /// <summary>Applies the filters; false when they leave nothing.</summary>
        public Func<List<FilterInfo>, bool>? CheckFilter { get; set; }
        public Action<SortInfo>? OnClose { get; set; }

        /// <summary>
        /// OnOpen builds the filters only if this is true.
        /// </summary>
        public bool IsFilter => FilterCategoryInfos.Count > 0;

        public Param() => (canHideAnimation, canHideCallback) = (false, false);
    }
}
