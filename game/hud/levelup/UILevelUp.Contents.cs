using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// What stands on the pages.
public sealed partial class UILevelUp
{
    /// <summary>More than these wouldn't fit.</summary>
    public const int DefaultMaxReward = 8;

    /// <summary>From so many on they take two lines, and are smaller.</summary>
    const int TwoLines = 5;

    public Label title = null!;

    /// <summary>The island on which the player has risen.</summary>
    public Image areaIcon = null!;

    /// <summary>What the gifts lie on, hanging from its ribbon.</summary>
    public RectTransform rewardImageParent = null!;

    public GridLayout rewardItemGridLayoutGroup = null!;
    public UILevelUpReward rewardTemplate = null!;
    public float oneLineItemScale = 1f, twoLineItemScale = 0.8f;

    /// <summary>One line of them needs less room.</summary>
    public float oneLineHeight = 640f;

    // The second page: a thing of the island, how many more there are, or both.
    public Label popup2Message = null!;
    public UIThumbnailBase popup2Thumbnail = null!;
    public SceneObject popup2Customers = null!;
    public Label popup2Count = null!;
    public Label popup2Name = null!;

    readonly List<UILevelUpReward> thumbnails = [];

    static ServerDataManager Data => ServerDataManager.I;

    void SetupPopup1()
    {
        var news = param.levelUpData;
        (title.Text, levelText.Text) = (news.TopMessage ?? "", $"{param.level - 1}");
        ShowAreaIcon(Data.Area.Get(news.AreaId)).Forget();
        Reward[] gifts = news.Reward ?? [];
        Expedition[] places = [.. (news.OpenExpeditionIds ?? []).Select(static id => Data.Expedition.Get(id)).OfType<Expedition>()];
        Reward[] shipments = [.. GetShipments(news).DistinctBy(static thing => (thing.Type, thing.Id))];
        // What has just been given, or comes by ship, needn't be told as for sale.
        Reward[] wares =
        [
            .. GetShopItems(news).Where(ware => !gifts.Concat(shipments).Any(told => told.Type == ware.Type && told.Id == ware.Id)),
        ];
        var scale = wares.Length + gifts.Length + places.Length + shipments.Length < TwoLines ? oneLineItemScale : twoLineItemScale;
        rewardItemGridLayoutGroup.CellSize *= scale;
        // Every gift is shown, since nothing else tells of it. Where they leave room, one of each other kind tells that there is something new.
        var (aPlace, aShipment) = (Math.Min(places.Length, 1), Math.Min(shipments.Length, 1));
        foreach (var ware in wares.Take(RoomBefore(gifts.Length + aPlace + aShipment)))
            Add(place => place.Setup(ware, scale, isForSale: true));
        foreach (var gift in gifts.Take(RoomBefore(0)))
            Add(place => place.Setup(gift, scale));
        foreach (var place in places.Take(RoomBefore(aShipment)))
            Add(gift => gift.Setup(place, scale));
        foreach (var shipment in shipments.Take(RoomBefore(0)))
            Add(gift => gift.Setup(shipment, scale, isShipped: true));
        if (thumbnails.Count < TwoLines)
            rewardImageParent.SizeDelta = rewardImageParent.SizeDelta with { Y = oneLineHeight };
    }

    async Task ShowAreaIcon(Area? area)
    {
        areaIcon.Enabled = false;
        if (area is not null && await area.LoadIconAsync() is { } icon && areaIcon.IsAlive())
            (areaIcon.Sprite, areaIcon.Enabled) = (icon, true);
    }

    int RoomBefore(int others) => DefaultMaxReward - thumbnails.Count - others;

    void Add(Action<UILevelUpReward> setUp)
    {
        var gift = rewardTemplate.Owner.Copy(rewardItemGridLayoutGroup.Transform).Get<UILevelUpReward>()!;
        gift.Owner.SetActive(true);
        gift.OnTouch = OnTouchGift;
        setUp(gift);
        thumbnails.Add(gift);
    }

    /// <summary>While gifts still come up, a touch of one means the same as beside it.</summary>
    void OnTouchGift(UILevelUpReward gift)
    {
        if (tapHint.ActiveSelf
            && gift.Reward is { Type: ItemCategory.Item or ItemCategory.Recipe or ItemCategory.Deco or ItemCategory.Facility
                or ItemCategory.FacilityPlan or ItemCategory.FacilityAnimal } reward)
            CommonUI.I.OpenItemDetailDialog(reward);
        else if (tapHint.ActiveSelf && gift.Destination is { } place)
            CommonUI.I.Stacker.Open<UIExpeditionRewardInfo>(UIExpeditionRewardInfo.AssetPath, new UIExpeditionRewardInfo.Param
            {
                RewardItems = [.. Data.ExpeditionReward.GetByExpeditionIdExclusionSecret(place.ExpeditionId) ?? []], IsDialog = true,
            }).Forget();
        else
            OnTapToClose();
    }

    /// <summary>Of what can be bought from now on, what the island is made of.</summary>
    static IEnumerable<Reward> GetShopItems(UserLevelUpPopup news) => (news.OpenShopItems ?? [])
        .Select(static item => new Reward { Type = (ItemCategory)item.ItemCategory, Id = item.ContentId })
        .Where(static ware => ware.Type is ItemCategory.Item or ItemCategory.Deco or ItemCategory.Facility
            or ItemCategory.FacilityPlan or ItemCategory.FacilityAnimal);

    /// <summary>What ships bring home from now on looks like a gift, without an amount.</summary>
    static IEnumerable<Reward> GetShipments(UserLevelUpPopup news)
    {
        foreach (var id in news.OpenShippingRewardIds ?? [])
            if (Data.ShippingReward.Get(id) is { } shipment)
                yield return new Reward { Type = shipment.Reward.Type, Id = shipment.Reward.Id };
    }

    /// <summary>The thing and the number stand side by side; one alone has the middle.</summary>
    bool SetupPopup2()
    {
        var isNeeded = FindNews();
        popup2Count.Owner.SetActive(popup2Count.Text != "");
        return isNeeded;
    }

    bool FindNews()
    {
        var news = param.levelUpData;
        popup2Thumbnail.Owner.SetActive(false);
        popup2Customers.SetActive(false);
        popup2Count.Text = popup2Name.Text = "";
        if (news.RepairableMessage is { Length: > 0 } repairable)
        {
            popup2Message.Text = repairable;
            if (news.RepairableFixedAreaFacilityIds is [var id, ..] && Data.FixedAreaFacility.Get(id) is { } broken)
            {
                popup2Name.Text = NameOf(broken);
                broken.LoadIcon(ShowPopup2Icon);
            }
            return true;
        }
        if (news is { AddMaxOrderCountMessage: { Length: > 0 } customers, AddMaxOrderCount: > 0 })
        {
            (popup2Message.Text, popup2Count.Text) = (customers, $"+{news.AddMaxOrderCount}");
            popup2Customers.SetActive(true);
            return true;
        }
        if (news.OpenFishingLevelMessage is not { Length: > 0 } fishing)
            return false;
        popup2Message.Text = fishing;
        ShowFishing(news);
        return true;
    }

    static string NameOf(FixedAreaFacility place) => place.Description is { Length: > 0 } words
        ? words
        : Data.Facility.Get((TypeOfIFacility.Facility, place.AfterObjects[0].AfterObjectId))?.Name ?? "";

    /// <summary>The fishing ground, and how many more can fish there.</summary>
    void ShowFishing(UserLevelUpPopup news)
    {
        if (Data.UserFacility.GetAll().OfType<UserFishing>().FirstOrDefault() is not { } ground
            || news.OpenFishingLevelIds is not [var id, ..])
            return;
        popup2Name.Text = ground.Facility.Name;
        ground.Facility.LoadIcon(ShowPopup2Icon);
        if (Data.FacilityLevel.GetAll().OfType<FishingLevel>().FirstOrDefault(level => level.FacilityLevelId == id) is { } next)
            popup2Count.Text = $"+{next.SpotCount - ground.Facility.AssignCount}";
    }

    void ShowPopup2Icon(Sprite? icon)
    {
        popup2Thumbnail.Owner.SetActive(icon is not null);
        popup2Thumbnail.SetIcon(icon);
    }

    bool SetupPopup3()
    {
        infoMessage.Text = param.levelUpData.PuzzleCoinBonusMessage ?? "";
        return infoMessage.Text != "";
    }
}
