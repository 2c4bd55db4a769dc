/*
 * Draws one item in a scrolling list with its picture, ground, name, amount and selection frame.
 * UpdateData sets name and ground first; then an item gets its picture and amount, while an empty
 * cell goes to Blank, which stops the loading and hides the rest. The picture comes through
 * iconLoading where the template has one, otherwise through latest. SetName, SetupAmount and
 * RefreshAmount can change single pieces afterwards.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>An item in a list, with how many the player has.</summary>
public sealed class UIThumbnailItem : ScrollViewItemBase<UIThumbnailItem.Data>
{
    public sealed class Data(
        Item? item, UserItem? userItem, bool isHideAmount = false, Action<UIThumbnailItem>? onClick = null,
        Action<UIThumbnailItem>? onSelectedItem = null)
    {
        public Item? Item { get; } = item;
        public UserItem? UserItem { get; } = userItem;
        public bool IsHideAmount { get; } = isHideAmount;
        public Action<UIThumbnailItem>? OnClick { get; } = onClick;
        public Action<UIThumbnailItem>? OnSelectedItem { get; } = onSelectedItem;
    }

    /// <summary>The ground that only some kinds of items have.</summary>
    public Image? iconBGImage;
    public Image iconImage = null!;
    public ImageWithLoading? iconLoading;
    public Button? btn;
    public Label? itemName;
    public bool isHideName;
    public UIItemAmount uiItemAmount = null!;
    public bool isHideAmount;
    public Image? selectFrame;

    readonly LatestIcon latest = new();

    public Data? CurrentData { get; private set; }
    public Item? ItemInfo => CurrentData?.Item;
    public Image IconImage => iconImage;

    bool isHideItemAmount => isHideAmount || CurrentData is { IsHideAmount: true };

    /// <summary>Whoever selects the cell is told each time.</summary>
    public bool IsSelected
    {
        // The frame itself holds the state: without a selectFrame this stays false even after
        // setting true, though the callback is still called.
        get => selectFrame is { Enabled: true };
        set
        {
            if (value)
                CurrentData?.OnSelectedItem?.Invoke(this);
            if (selectFrame is not null)
                selectFrame.Enabled = value;
        }
    }

    protected override void OnCreate()
    {
        if (selectFrame is not null)
            selectFrame.Enabled = false;
    }

    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        if (btn is not null)
            btn.Interactable = ItemInfo is not null;
        SetName(ItemInfo?.Name ?? "");
        ShowGround();
        if (ItemInfo is null)
        {
            // Name and ground are empty by now, as both were set from the same missing item.
            Blank();
            return false;
        }
        ShowIcon(ItemInfo);
        Owner.SetActive(true);
        // Without a UserItem this shows 0, whereas RefreshAmount hides the number in that case.
        SetupAmount(data!.UserItem?.Amount ?? 0);
        return false;
    }

    void Blank()
    {
        // Both ways of loading are stopped before the picture goes out, or a late one could bring
        // it back.
        latest.Cancel();
        iconLoading?.Cancel();
        iconImage.Enabled = false;
        uiItemAmount.Owner.SetActive(false);
    }

    void ShowIcon(Item item)
    {
        if (iconLoading is not null)
        {
            // This component loads and shows the picture by itself, so iconImage and latest are
            // left alone.
            iconLoading.LoadItemIcon(item);
            return;
        }
        iconImage.Enabled = false;
        latest.Load(item, iconImage.ShowLoaded);
    }

    void ShowGround()
    {
        if (iconBGImage is null)
            return;
        // Put out for each new item, since only a ticket gets a ground again; otherwise a ticket's
        // ground would stay under the next item.
        iconBGImage.Enabled = false;
        if (ItemInfo is { IsTicket: true } ticket)
            ticket.LoadTicketBG(ground =>
            {
                // The ground may arrive when the cell has moved on. If ticket A was replaced by
                // ticket B meanwhile, A's ground is dropped.
                if (ItemInfo == ticket)
                    iconBGImage.ShowLoaded(ground);
            });
    }

    public void SetName(string text)
    {
        if (itemName is null)
            return;
        // isHideName wins over any text, and the label is switched off for an empty text as well.
        itemName.Text = isHideName ? "" : text;
        itemName.Enabled = !isHideName && text.Length > 0;
    }

    public void SetupAmount(int amount)
    {
        uiItemAmount.Owner.SetActive(!isHideItemAmount);
        if (!isHideItemAmount)
            SetForceAmount(amount);
    }

    /// <summary>Also into a hidden amount.</summary>
    public void SetForceAmount(int amount) => uiItemAmount.UpdateData(amount, 0, 0f);

    /// <summary>The player has more or fewer of it by now.</summary>
    public void RefreshAmount()
    {
        if (CurrentData?.UserItem is { } held)
            SetupAmount(held.Amount);
        else
            uiItemAmount.Owner.SetActive(false);
    }

    public void OnClick() => CurrentData?.OnClick?.Invoke(this);
}
