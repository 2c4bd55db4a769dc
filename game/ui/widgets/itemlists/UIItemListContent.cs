/*
 * Turns the player's items into cells of a scroll view. Setup stores items and callbacks, and Show
 * builds the view from fresh data entries; UpdateList does the same with the stored items,
 * filtered by a search text. If sorting is wanted, the sort manager gets a copy of the entries and
 * rebuilds the view in its order. Cells read SelectedItemId and RecipeMaterials from here while
 * they are filled, so both must be right before the view is built.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A list of the player's items, which can be searched and sorted.</summary>
public sealed class UIItemListContent : Component, ISearchableScrollView<int>
{
    const int DefaultListPool = 12;

    public ScrollView scrollView = null!;
    public Template itemTemplate = null!;
    public InputField? searchInput;
    public SceneObject? emptyObject;
    public SortFilterListManager? sortFilterListManager;
    public bool needSort;

    UserItem[] itemList = [];
    Action<UIItemListItem>? onClickItem, onPointerDown, onPointerUp;

    /// <summary>The item that is marked, or -1.</summary>
    public int SelectedItemId { get; set; } = -1;

    /// <summary>What a recipe needs; those are marked, too.</summary>
    public RecipeMaterial[]? RecipeMaterials { get; private set; }

    public UIItemListItem.Data[] DataList { get; private set; } = [];

    public int DataListCount => DataList.Length;
    public bool IsInitialized => true;

    public void Setup(
        UserItem[] itemList, RecipeMaterial[]? recipeMaterials = null, Action<UIItemListItem>? onClickItem = null,
        Action<UIItemListItem>? onPointerDown = null, Action<UIItemListItem>? onPointerUp = null)
    {
        (this.itemList, RecipeMaterials) = (itemList, recipeMaterials);
        (this.onClickItem, this.onPointerDown, this.onPointerUp) = (onClickItem, onPointerDown, onPointerUp);
        InitList();
    }

    /// <summary>Shown with the next update.</summary>
    public void SetItemList(UserItem[] itemList) => this.itemList = itemList;

    void InitList()
    {
        Show(MakeData(itemList), null);
        // Must follow Show, because the copy is taken from DataList, which Show replaces.
        if (needSort)
            sortFilterListManager?.Setup(new SortFilterListManager.Param
            {
                ViewType = UISortFilterDialog.ViewType.Item,
                DataList = [.. DataList],
                OnDecideSort = list => scrollView.Rebuild(list.Cast<UIItemListItem.Data>()),
            });
    }

    /// <summary>
    /// The entries carry the callbacks of the last Setup, so UpdateList needs no new ones.
    /// </summary>
    UIItemListItem.Data[] MakeData(IEnumerable<UserItem> items)
        => [.. items.Select(item => new UIItemListItem.Data(item, onClickItem, onPointerDown, onPointerUp))];

    void Show(UIItemListItem.Data[] data, Vector2? position)
    {
        DataList = data;
        emptyObject.SetActiveCheck(data.Length == 0);
        scrollView.Build(data, itemTemplate.Root, DefaultListPool, position);
    }

    /// <param name="searchText">A part of the names; empty for all items.</param>
    /// <param name="position">Where the list begins.</param>
    public void UpdateList(string? searchText = null, Vector2? position = null)
        => Show(MakeData(string.IsNullOrEmpty(searchText)
            ? itemList
            : itemList.Where(item => JapaneseSearch.Contains(item.Item?.Name ?? "", searchText))), position);

    public void OnEndEdit(string text) => UpdateList(text);

    /// <summary>The cross in the search field.</summary>
    public void OnClickDelete()
    {
        // Clears the field without telling its listeners; the call after it brings back all items.
        searchInput?.SetWithoutEvent("");
        UpdateList();
    }

    /// <summary>
    /// Gives the place in DataList, or -1 when the item isn't there, for example because the search
    /// left it out. The listId is ignored.
    /// </summary>
    public int GetIndex(int key, int listId = 0) => Array.FindIndex(DataList, data => data.Item.ItemId == key);

    /// <summary>
    /// Looks only through cells that exist right now, so an item scrolled out of view may give
    /// null.
    /// </summary>
    public RectTransform? GetElement(int key, int listId = 0)
        => scrollView.Owner.FindAll<UIItemListItem>().FirstOrDefault(cell => cell.ItemId == key)?.RectTransform;
}
