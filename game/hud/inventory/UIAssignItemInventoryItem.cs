using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A thing that the player has, or would need. What is needed now pulses.</summary>
public sealed class UIAssignItemInventoryItem : ScrollViewItemBase<UIAssignItemInventoryItem.Data>
{
    /// <param name="uItem">Null for a place that stays free.</param>
    /// <param name="useCount">So many are needed.</param>
    /// <param name="isNeedItem">The chosen recipe takes it.</param>
    /// <param name="StockOf">How many of an item are left, where some are spoken for.</param>
    public sealed record Data(UserItem? uItem, int useCount, bool isNeedItem, Func<int, int>? StockOf = null);

    const float PulseTime = 0.75f;

    public UIThumbnailBase itemIcon = null!;
    public Image itemCover = null!;
    public SceneObject hasAmountRoot = null!;
    public Label hasAmountLabel = null!;

    Item? item;
    Tween? sequence;

    public override bool UpdateData(Data? data)
    {
        item = data?.uItem?.Item;
        hasAmountRoot.SetActive(item is not null);
        itemIcon.Owner.SetActive(item is not null);
        ShowCover(data is { uItem: not null, isNeedItem: true });
        if (item is null)
            return false;
        itemIcon.SetIconByItemID(item.ItemId);
        var amount = data!.StockOf?.Invoke(item.ItemId) ?? ServerDataManager.I.UserItem.Get(item.ItemId)?.Amount ?? 0;
        hasAmountLabel.Text = amount < Math.Max(1, data.useCount) ? $"<color=#ff0000>{amount}</color>" : $"{amount}";
        return true;
    }

    public void OnClick()
    {
        if (item is not null)
            GameUI.I.Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }

    void ShowCover(bool isNeeded)
    {
        sequence?.Kill();
        itemCover.Owner.SetActive(isNeeded);
        if (!isNeeded)
            return;
        itemCover.Color = Color.White;
        sequence = itemCover.FadeTo(0f, PulseTime).Ease(Engine.Ease.InOutQuad).Loops(Tween.Endless, TweenLoop.Yoyo);
    }
}
