/*
 * Fills one list cell from a Data entry, which joins a player's item with the callbacks for tap,
 * press and release. A cell can be given another entry later, so UpdateData stores the entry and
 * sets id, amount, mark, icon and ground anew. The touch handlers read the stored entry at the
 * moment of the event and thus act on the item shown then. Subclasses change the look by
 * overriding UpdateData and OnSelectedValueChange.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One of the player's items in a list.</summary>
public class UIItemListItem : ScrollViewItemBase<UIItemListItem.Data>
{
    public sealed class Data(
        UserItem item, Action<UIItemListItem>? onClick, Action<UIItemListItem>? onPointerDown = null,
        Action<UIItemListItem>? onPointerUp = null) : ISortableData
    {
        public UserItem Item { get; } = item;
        public Action<UIItemListItem>? OnClick { get; } = onClick;
        public Action<UIItemListItem>? OnPointerDown { get; } = onPointerDown;
        public Action<UIItemListItem>? OnPointerUp { get; } = onPointerUp;

        public int SortId => Item.ItemId;
        public string SortName => Item.SortName;
        public int SortNum => Item.UsableAmount;
        /// <summary>
        /// Items offer no date, rarity or single parameter; the fixed values make all entries equal
        /// in those orders.
        /// </summary>
        public DateTime SortDate => DateTime.MinValue;
        public int SortRarity => 0;
        public int SortParamTotal => Item.Item?.ItemType ?? 0;
        public int SortParam(int id) => 0;
    }

    public SceneObject contentsRoot = null!;
    public Label? nameText;
    public Image? selected;

    /// <summary>The ground that only some kinds of items have.</summary>
    public Image? bgImage;
    public UIThumbnailBase image = null!;
    public UIItemAmount? uiItemAmount;
    public Label? numberText;
    public ButtonHandler? buttonHandler;

    UIItemListContent? parent;
    Data? data;

    public int ItemId { get; private set; } = -1;
    public int Amount { get; private set; }
    public string ItemName { get; private set; } = "";
    public UserItem? UserItem => data?.Item;

    /// <summary>The list around it, which knows what is chosen.</summary>
    protected UIItemListContent? Parent => parent ??= Owner.FindInParents<UIItemListContent>(inactive: true);

    public bool IsSelected
    {
        // The mark has no field of its own but is read back from the picture, so without one this
        // is always false.
        get => selected is { Enabled: true };
        set => OnSelectedValueChange(value);
    }

    protected override void OnCreate()
    {
        if (buttonHandler is null)
            return;
        buttonHandler.OnPointerDownAction += _ => data?.OnPointerDown?.Invoke(this);
        buttonHandler.OnPointerUpAction += _ => data?.OnPointerUp?.Invoke(this);
    }

    public override bool UpdateData(Data? data)
    {
        this.data = data;
        contentsRoot.SetActive(data is not null);
        if (data is null)
        {
            // An empty cell gives up its id, so a search by id can't find it under the item it
            // showed before.
            ItemId = -1;
            IsSelected = false;
            return false;
        }
        (ItemId, Amount, ItemName) = (data.Item.ItemId, data.Item.Amount, data.Item.Item?.Name ?? "---");
        // Without a list around it, null is compared with the id, which gives false.
        IsSelected = Parent?.SelectedItemId == ItemId;
        if (nameText is not null)
            nameText.Text = ItemName;
        image.SetIconByItemID(ItemId);
        ShowGround(data.Item.Item);
        ShowAmount(0);
        return false;
    }

    void ShowGround(Item? item)
    {
        if (bgImage is null)
            return;
        // Switched off first, so a cell used again doesn't show the ground of an earlier ticket
        // while the new one loads.
        bgImage.Enabled = false;
        if (item is not { IsTicket: true })
            return;
        item.LoadTicketBG(ground =>
        {
            // By the time the picture arrives the cell may be gone or show another item, and the
            // ground would be wrong there.
            if (ground is null || !this.IsAlive() || data?.Item.Item != item)
                return;
            (bgImage.Sprite, bgImage.Enabled) = (ground, true);
        });
    }

    protected void ShowAmount(int needed)
    {
        if (uiItemAmount is not null)
            uiItemAmount.UpdateData(Amount, needed, 0f);
        else if (numberText is not null)
            numberText.Text = Amount.ToString();
    }

    protected virtual void OnSelectedValueChange(bool isSelected)
    {
        if (selected is not null)
            selected.Enabled = isSelected;
    }

    public void OnClick() => data?.OnClick?.Invoke(this);
}
