/*
 * Holds the sorted and filtered view of one list and stores the player's choices under keys made
 * from its ViewType. Setup comes first: it restores the choices, builds the Param for the sort
 * dialog and applies both steps. Later the dialog calls back into CheckFilter and DecideSort, and
 * the order button into OnClickOrder. Filtering always begins at the full DataList and leaves its
 * result in filteredList, which DecideSort sorts and hands to the owner.
 */
using static Mewkin2.UISortFilterDialog;

namespace Mewkin2;

/// <summary>Keeps a list sorted and filtered as the player likes it, and remembers that for the next time.</summary>
public sealed class SortFilterListManager : Component
{
    /// <summary>
    /// Lists of the same ViewType share their choices. These strings name data already saved, so
    /// changing one, even its spelling, loses what players chose.
    /// </summary>
    const string Format_Key_SelectedSortType = "SortFilterButton_{0}_SelectedSortType",
        Format_Key_SelectedFilerTypes = "SortFilterButton_{0}_SelectedFilterTypes",
        Format_Key_IsAscending = "SortFilterButton_{0}_IsAscending";

    public sealed class Param
    {
        public ViewType ViewType { get; set; }

        /// <summary>All that the list could show.</summary>
        public List<ISortableData>? DataList { get; set; }

        /// <summary>Gets what the list is to show now.</summary>
        public Action<List<ISortableData>>? OnDecideSort { get; set; }
    }

    [Serializable]
    public class FilterSaveData
    {
        public CategoryListPair[] DataList = [];
    }

    [Serializable]
    public class CategoryListPair
    {
        /// <summary>
        /// Saved as a number, as the filter ids are: renumbering FilterUserData.Category would give
        /// stored choices another meaning.
        /// </summary>
        public int Category;
        public int[] Filters = [];
    }

    Param param = new();
    UISortFilterDialog.Param dialogParam = new();
    bool isAscending;
    List<ISortableData> filteredList = [];

    /// <summary>With the direction, and whether there is anything to sort.</summary>
    public event Action<bool, bool, UISortFilterDialog.Param>? OnSetup;

    public event Action<bool>? OnSetFilterActive;

    /// <summary>With the direction and the name of the order.</summary>
    public event Action<bool, string>? OnDecideSort;

    string KeyOf(string format) => string.Format(format, param.ViewType);

    /// <summary>Applies what the player chose last; called again whenever the list holds other things.</summary>
    public void Setup(Param param)
    {
        // Must be stored before any key is made, since KeyOf reads the ViewType from it.
        this.param = param;
        var (fixedDirection, sorts, filters) = GetSortFilterTemplete(param.ViewType);
        // A direction fixed by the view wins over the saved one.
        isAscending = fixedDirection ?? SaveData.LoadFlag(KeyOf(Format_Key_IsAscending));
        dialogParam = new UISortFilterDialog.Param
        {
            SortInfos = sorts,
            SelectedSortInfo = LoadSort(sorts) ?? sorts.FirstOrDefault(),
            FilterCategoryInfos = filters,
            SelectedFilterInfos = LoadFilters(filters),
            CheckFilter = CheckFilter,
            OnClose = DecideSort,
        };
        // With a null or empty list nothing is filtered or sorted and the owner gets no list, but
        // OnSetup is still raised so that the button can show this.
        var isAnyData = param.DataList is { Count: > 0 };
        if (isAnyData)
        {
            // Filtering goes first, because DecideSort works on what it leaves in filteredList.
            Filter(dialogParam.SelectedFilterInfos);
            if (dialogParam.SelectedSortInfo is { } sort)
                DecideSort(sort);
        }
        OnSetup?.Invoke(isAscending, isAnyData, dialogParam);
    }

    /// <summary>
    /// Null if nothing readable is saved or the view doesn't offer that order; Setup then takes the
    /// first one offered.
    /// </summary>
    SortInfo? LoadSort(List<SortInfo> sorts)
        => Enum.TryParse<SortUserData.Type>(SaveData.Load(KeyOf(Format_Key_SelectedSortType)), out var type)
            ? sorts.Find(sort => sort.SortType == type)
            : null;

    /// <summary>What the list no longer offers is forgotten.</summary>
    List<FilterInfo> LoadFilters(List<FilterCategoryInfo> offered)
    {
        var saved = SaveData.Load<FilterSaveData>(KeyOf(Format_Key_SelectedFilerTypes))?.DataList ?? [];
        return
        [
            .. from pair in saved
               let category = offered.Find(category => (int)category.Category == pair.Category)
               where category is not null
               from id in pair.Filters
               let info = Array.Find(category.FilterInfos, info => info.FilterId == id)
               where info is not null
               select info,
        ];
    }

    /// <summary>Applies the filters and remembers them, unless they leave nothing.</summary>
    public bool CheckFilter(List<FilterInfo> filterInfos)
    {
        if (!Filter(filterInfos))
            return false;
        // Rarity 3, rarity 4 and color 2 become two pairs: category 0 with 3 and 4, and category 2
        // with 2.
        SaveData.Save(KeyOf(Format_Key_SelectedFilerTypes), new FilterSaveData
        {
            DataList =
            [
                .. filterInfos.GroupBy(
                    static info => info.Category,
                    static (category, infos) => new CategoryListPair
                    {
                        Category = (int)category,
                        Filters = [.. infos.Select(static info => info.FilterId)],
                    }),
            ],
        });
        return true;
    }

    /// <summary>Returns false when they leave nothing.</summary>
    bool Filter(List<FilterInfo> filterInfos)
    {
        var chosen = filterInfos.GroupBy(static info => (int)info.Category)
            .ToDictionary(static infos => infos.Key, static infos => infos.Select(static info => info.FilterId).ToList());
        // Starting from all the data lets records return when a filter is loosened. With no filter
        // chosen, this is DataList itself and not a copy.
        filteredList = FilterUserData.Filter(param.DataList ?? [], chosen);
        if (filteredList.Count == 0)
            return false;
        OnSetFilterActive?.Invoke(filterInfos.Count > 0);
        return true;
    }

    public void DecideSort(SortInfo sortInfo)
    {
        var sorter = new SortUserData();
        // The main order stands before the subordinate ones, and all of them share one direction.
        filteredList = sortInfo.SubTypes.Length > 0
            ? sorter.Sort(filteredList, [
                .. sortInfo.SubTypes.Prepend(sortInfo.SortType).Select(type => new SortUserData.Param(type, isAscending)),
            ])
            : sorter.Sort(filteredList, sortInfo.SortType, -1, isAscending);
        // Stored by name, so LoadSort still finds it if the enumeration is renumbered, but not if
        // the member is renamed.
        if (sortInfo.ShouldSave)
            SaveData.Save(KeyOf(Format_Key_SelectedSortType), sortInfo.SortType.ToString());
        param.OnDecideSort?.Invoke(filteredList);
        OnDecideSort?.Invoke(isAscending, sortInfo.Name);
    }

    /// <summary>The left half of the list's button.</summary>
    public void OnClickSort() => GameUI.I.Stacker.Push<UISortFilterDialog>(dialogParam.IsFilter ? AssetFilterPath : AssetPath, dialogParam);

    /// <summary>The right half.</summary>
    public void OnClickOrder()
    {
        if (dialogParam.SelectedSortInfo is not { } sort)
            return;
        isAscending = !isAscending;
        // For an order that isn't saved, the new direction lasts only until the next Setup.
        if (sort.ShouldSave)
            SaveData.Save(KeyOf(Format_Key_IsAscending), isAscending);
        DecideSort(sort);
    }

    /// <summary>
    /// Forgets the three choices of the current ViewType only. The list on show stays as it is
    /// until Setup runs again.
    /// </summary>
    public void DeleteAllSaveData()
    {
        foreach (var format in new[] { Format_Key_SelectedSortType, Format_Key_SelectedFilerTypes, Format_Key_IsAscending })
            SaveData.Delete(KeyOf(format));
    }
}
