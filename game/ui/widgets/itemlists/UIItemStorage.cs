/*
 * Shows the whole inventory in a window that can only be closed, not confirmed. OnOpen sets up the
 * window and fills the list, and a tap on a cell pushes the detail dialog of its item.
 */
using System.Collections;

namespace Mewkin2;

/// <summary>The storehouse: all items that the player has here.</summary>
public sealed class UIItemStorage : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/ItemList/ItemStorage";
    public const string StorageTitle = "アイテム倉庫";

    public UIItemListContent listContent = null!;
    public UIWindow window = null!;

    public string Title => StorageTitle;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(Title, "", null, OnClickClose);
        // The list keeps this array and builds its cells from it again in OnCompleteTrash.
        listContent.Setup(ServerDataManager.I.UserItem.GetAllForInventory(), onClickItem: OnClickItem);
        return null;
    }

    /// <summary>Tells all about the item.</summary>
    public void OnClickItem(UIItemListItem cell)
    {
        // An empty cell, or an item without an Item record, opens nothing.
        if (cell.UserItem?.Item is { } item)
            Stacker?.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }

    /// <summary>Something was thrown away.</summary>
    public void OnCompleteTrash() => listContent.UpdateList();

    public void OnClickClose() => OnEscape(null);
}
