using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The shelf of the bag.</summary>
public sealed class UIItemDialog_Body : UIDialogSortShelfBase
{
    public SceneObject empty = null!;
    public UIItemInventoryInfo? info;
    public SortFilterListManager sortFilterListManager = null!;
    public InputField searchInput = null!;

    /// <summary>Nothing has a name like that.</summary>
    public SceneObject notFound = null!;

    bool isInitialized;
    List<UIItemListItem.Data> dataList = [], sorted = [];

    public override void Initiazlie()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        info?.Owner.SetActive(false);
        dataList = [.. ServerDataManager.I.UserItem.GetAllForInventory().Select(item => new UIItemListItem.Data(item, OnClick))];
        empty.SetActive(dataList.Count == 0);
        UpdateAmount(dataList.Count);
        // Sorting fills the list; without anything to sort it stays empty.
        sortFilterListManager.Setup(new SortFilterListManager.Param
        {
            ViewType = UISortFilterDialog.ViewType.Item,
            DataList = [.. dataList],
            OnDecideSort = OnDecideSort,
        });
    }

    void OnDecideSort(List<ISortableData> list)
    {
        sorted = [.. list.Cast<UIItemListItem.Data>()];
        Search(searchInput.Text);
        ServiceLocator<IGameHud>.Instance?.UpdateAssignItemInventory();
    }

    /// <param name="text">A part of the names; empty for everything.</param>
    public void Search(string text)
    {
        UIItemListItem.Data[] found = [.. sorted.Where(data => text == "" || JapaneseSearch.Contains(data.Item.Item?.Name ?? "", text))];
        notFound.SetActive(found.Length == 0 && dataList.Count > 0);
        scrollView.Build(found, listItem.Root, DefaultListPool, ScrollView.DefaultScrollPosition);
    }

    /// <summary>The cross in the search field.</summary>
    public void OnClickDelete()
    {
        searchInput.SetWithoutEvent("");
        Search("");
    }

    void OnClick(UIItemListItem cell)
    {
        if (cell.UserItem?.Item is { } item)
            GameUI.I.Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }

    public override void UpdateSortOrder(bool isAscending) { }
    public override void Close() { }
    public override void OnClickSort(UISortButton.SortType sortType) { }
}
