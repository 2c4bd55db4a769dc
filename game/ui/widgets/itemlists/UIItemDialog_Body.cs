/*
 * Fills the shelf from the player's inventory. Initiazlie makes one data entry for each item and
 * hands a copy to the sort manager, whose OnDecideSort callback then builds the scroll view in the
 * chosen order. A tap on a cell pushes the detail dialog of its item.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The shelf of the bag.</summary>
public sealed class UIItemDialog_Body : UIDialogSortShelfBase
{
    public SceneObject empty = null!;
    public UIItemInventoryInfo? info;
    public SortFilterListManager sortFilterListManager = null!;

    bool isInitialized;
    List<UIItemListItem.Data> dataList = [];

    public override void Initiazlie()
    {
        // A second call returns here, so the entries, the amount and the order of the first one
        // stay.
        if (isInitialized)
            return;
        isInitialized = true;
        info?.Owner.SetActive(false);
        dataList = [.. ServerDataManager.I.UserItem.GetAllForInventory().Select(item => new UIItemListItem.Data(item, OnClick))];
        empty.SetActive(dataList.Count == 0);
        UpdateAmount(dataList.Count);
        // Sorting fills the list; without anything to sort it stays empty.
        sortFilterListManager.Setup(new SortFilterListManager.Param { ViewType = UISortFilterDialog.ViewType.Item, DataList = [.. dataList], OnDecideSort = OnDecideSort });
    }

    void OnDecideSort(List<ISortableData> list)
    {
        scrollView.Build(list.Cast<UIItemListItem.Data>(), listItem.Root, DefaultListPool, Vorneth.CanvasUIExtension.ScrollView.DefaultScrollPosition);
        ServiceLocator<IGameHud>.Instance?.UpdateAssignItemInventory();
    }

    void OnClick(UIItemListItem cell)
    {
        // Nothing opens for a cell without data or for a user item without an Item record.
        if (cell.UserItem?.Item is { } item)
            GameUI.I.Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }

    public override void UpdateSortOrder(bool isAscending) { }
    public override void Close() { }
    public override void OnClickSort(UISortButton.SortType sortType) { }
}
