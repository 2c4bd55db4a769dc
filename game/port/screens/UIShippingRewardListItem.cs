/*
 * Shows one trade with its materials, its reward and the number of loads chosen, and lets the
 * player change that number. The buttons only dispatch an event with the trade; the screen changes
 * ReserveData, whose OnChangeReserve then calls Refresh, which reckons the count and the look of
 * the buttons anew. A second, smaller cell shows a single item with its amount and serves for the
 * materials.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A trade: what the ship takes along, what it brings back, and how often.</summary>
public sealed class UIShippingRewardListItem : ScrollViewItemBase<UIShippingRewardListItem.Param>
{
    public sealed record Param(ShippingReward ShippingReward, int CargoCount, UIShippingTop.ReserveData ReserveData);

    const string Format_Amount = "<size=30>×</size>{0}";
    const int MostLoads = 999;

    public ImageWithLoading itemThumbnail = null!;
    public UIStoreBadge? storeBadge;
    public UIItemAmountListItem[] requiredItems = [];
    public Label amountText = null!, rewardAmountText = null!, rewardItemNameText = null!, lockLvText = null!;
    public Button minusButton = null!;

    /// <summary>Pale while no more can be taken; a tap on it tells why.</summary>
    public CanvasGroup plusButtonGroup = null!;
    public SceneObject lockRoot = null!;

    Param param = null!;
    bool init;

    public override bool UpdateData(Param? data)
    {
        if (data is null)
            return false;
        param = data;
        // A cell may be given data more than once, and a second subscription would refresh it
        // twice for one change. Refresh reads param when it is called, so the one handler serves
        // whichever trade the cell shows by then.
        if (!init)
            param.ReserveData.OnChangeReserve += Refresh;
        init = true;
        Setup();
        return true;
    }

    void Setup()
    {
        var (reward, materials) = (param.ShippingReward.Reward, param.ShippingReward.RequiredItems);
        rewardItemNameText.Text = reward.GetName() ?? "";
        rewardAmountText.Text = string.Format(Format_Amount, reward.Amount);
        itemThumbnail.Owner.SetActive(reward.RewardItem is not null);
        if (reward.RewardItem is { } item)
            itemThumbnail.LoadItemIcon(item);
        storeBadge?.Setup(reward.RewardItem?.ItemId ?? -1);
        for (var i = 0; i < requiredItems.Length; i++)
        {
            requiredItems[i].Owner.SetActive(i < materials.Length);
            if (i < materials.Length)
                requiredItems[i].Setup(materials[i]);
        }
        // The lock is only shown here; OnAddReward compares the levels again before it takes a
        // load.
        lockRoot.SetActive(ServerDataManager.I.UserArea.Level < param.ShippingReward.RequiredUserLevel);
        lockLvText.Text = $"Lv.{param.ShippingReward.RequiredUserLevel}";
        Refresh();
    }

    public void Refresh()
    {
        // ReserveData can outlive the cell and still call it, so a cell that is gone must not
        // touch its labels.
        if (IsGone)
            return;
        UpdateAmount();
        UpdateButtonStatus();
    }

    void UpdateAmount() => amountText.Text = $"{GetCurrentReserveAmount()}";

    void UpdateButtonStatus()
    {
        var count = GetCurrentReserveAmount();
        minusButton.Interactable = count > 0;
        plusButtonGroup.Alpha = count < GetReservableMaxCount() ? 1f : 0.45f;
    }

    int GetCurrentReserveAmount() => param.ReserveData.CountOf(param.ShippingReward);

    /// <summary>With what is loaded already.</summary>
    int GetReservableMaxCount()
    {
        var (load, reserve, count) = (param.ShippingReward, param.ReserveData, GetCurrentReserveAmount());
        // GetStock has already taken off the chosen loads, so count is added back. With 45 owned,
        // 10 needed for a load, 1 such load chosen and no other use, 35 / 10 + 1 gives 4. The
        // scarcest material decides; one with amount 0 brings the limit to 0, and without
        // materials MostLoads stays.
        var most = load.RequiredItems.Aggregate(
            MostLoads,
            (least, item) => Math.Min(least, item.Amount > 0 ? reserve.GetStock(item.ItemId) / item.Amount + count : 0));
        // Places taken by other trades are not free for this one: 5 places and 3 loads, 1 of them
        // this trade, leave 5 - (3 - 1) = 3.
        return Math.Min(most, param.CargoCount - (reserve.List.Count - count));
    }

    public void OnTapAdd() => GameUI.I.Stacker.Dispatch(UIShippingTop.Event.AddReward, param.ShippingReward);
    public void OnTapSub() => GameUI.I.Stacker.Dispatch(UIShippingTop.Event.SubReward, param.ShippingReward);
}

/// <summary>A thing and how many of it.</summary>
public sealed class UIItemAmountListItem : ScrollViewItemBase<UIItemAmountListItem.Param>, IItemInfoSource
{
    public sealed record Param(ItemAmount ItemAmount);

    public ImageWithLoading icon = null!;
    public Label amountText = null!;

    [field: NotSaved] public IItemInfo? ShownItem { get; private set; }

    public override bool UpdateData(Param? data)
    {
        if (data is not null)
            Setup(data.ItemAmount);
        return data is not null;
    }

    public void Setup(ItemAmount itemAmount)
    {
        // An id that the item table doesn't hold leaves icon, amount and ShownItem as they were.
        if (ServerDataManager.I.Item.Get(itemAmount.ItemId) is not { } item)
            return;
        ShownItem = item;
        icon.LoadItemIcon(item);
        amountText.Text = $"{itemAmount.Amount}";
    }
}
