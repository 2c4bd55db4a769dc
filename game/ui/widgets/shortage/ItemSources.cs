using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Where a thing can be had now, by this player, from the island that they are on.</summary>
static class ItemSources
{
    /// <summary>What the player has comes before what still has to be built or repaired.</summary>
    public enum HouseState { Here, OnOtherIsland, Stored, Site, Ruin, None }

    /// <param name="Facility">The house, or the building site in storage that becomes it.</param>
    /// <param name="State">What the player has of it.</param>
    /// <param name="Planned">The house that the site becomes.</param>
    public sealed record Maker(IFacility Facility, HouseState State, IFacility? Planned = null)
    {
        public bool IsOwn => State <= HouseState.Stored;
    }

    static ServerDataManager Data => ServerDataManager.I;

    /// <summary>The house that can make it soonest.</summary>
    public static Maker? FindMaker(int itemId)
        => GetMakers(itemId).Where(static maker => maker.State != HouseState.None).MinBy(static maker => maker.State);

    /// <summary>The house that pages name, also while the player has none of those that make it.</summary>
    public static IFacility? FindHouse(int itemId)
        => GetMakers(itemId).MinBy(static maker => maker.State) is { } maker ? maker.Planned ?? maker.Facility : null;

    /// <summary>The house of this island that will make it one day.</summary>
    public static IFacility? FindMakerToCome(int itemId)
        => GetMakers(itemId).LastOrDefault(static maker => !maker.Facility.IsOtherAreaFacility)?.Facility;

    static IEnumerable<Maker> GetMakers(int itemId)
        => (Data.Item.Get(itemId)?.GetCreateFacilityIds() ?? []).Order().Select(GetFacility).OfType<IFacility>().Select(Find);

    static Maker Find(IFacility house)
    {
        var id = house.FacilityId;
        if (Data.UserFacility.GetAllByFacilityId(id) is [_, ..] own)
            return new(house, own.Exists(static built => !PlayerArea.IsOther(built.AreaId)) ? HouseState.Here : HouseState.OnOtherIsland);
        if (IsInStorage(id))
            return new(house, HouseState.Stored);
        if (Data.UserFacility.GetBuildingFacilityById(id).Count > 0)
            return new(house, HouseState.Site);
        if (Data.FacilityPlan.Find(plan => plan.CreateFacilityId == id) is { } plan && IsInStorage(plan.FacilityId)
            && GetFacility(plan.FacilityId) is { } site)
            return new(site, HouseState.Stored, house);
        var isRuin = FixedAreaFacility.GetByAfterObject(
            FixedAreaFacilityAfterObjectType.Facility, id) is { Record.Status: FixedAreaFacilityStatus.Broken } ruin
            && !PlayerArea.IsOther(ruin.AreaId);
        return new(house, isRuin ? HouseState.Ruin : HouseState.None);
    }

    /// <summary>It can be put up on this island.</summary>
    static bool IsInStorage(int facilityId) => Data.UserFacilityPossession.Get(facilityId) is { Facility.IsOtherAreaFacility: false } own
        && own.BuildCount < own.PossessionCount;

    static IFacility? GetFacility(int id) => Data.Facility.Get((TypeOfIFacility.Facility, id));

    public static bool IsCaught(int itemId) => Data.Item.Get(itemId) is { ItemType: (int)ItemType.Fish }
        && Data.LureReward.Find(reward => reward.Reward.Id == itemId) is not null;

    public static bool IsOnSale(ShopItemCategory category, int id)
        => Data.UserShopItemPackages.GetOnSale(category).Any(package => package.Sells(id));

    /// <summary>From there a ship of this island brings it in return for something that the player has, or can make.</summary>
    public static ShippingDestination? FindOrigin(int itemId)
        => Port is { Record.IsRepaired: true } && GetTrades(itemId).FirstOrDefault(IsOpen) is { ShippingDestinationId: var origin }
            ? Data.ShippingDestination.Get(origin)
            : null;

    /// <summary>What a ship wants for it: one of this island, if any brings it.</summary>
    public static ShippingReward? FindTrade(int itemId)
        => GetTrades(itemId).FirstOrDefault() ?? ShippingReward.GetByRewardItemId(itemId);

    static FixedAreaFacility? Port => Data.FixedAreaFacility.Find(
        static place => place.Type == FixedAreaFacilityType.Shipping && !PlayerArea.IsOther(place.AreaId));

    /// <summary>Those of this island's port.</summary>
    static IEnumerable<ShippingReward> GetTrades(int itemId) => Data.ShippingReward.GetAllByList().Where(
        trade => trade.Reward is { Type: ItemCategory.Item } reward && reward.Id == itemId
            && Data.ShippingDestination.Get(trade.ShippingDestinationId) is { } destination
            && Array.Exists(Port?.AfterObjects ?? [], port => port.AfterObjectId == destination.ShippingId));

    static bool IsOpen(ShippingReward trade)
        => Data.ShippingDestination.Get(trade.ShippingDestinationId) is { } destination
            && Math.Max(destination.RequiredUserLevel, trade.RequiredUserLevel) <= PlayerArea.Level
            && Array.TrueForAll(
                trade.RequiredItems ?? [],
                static cargo => Data.UserItem.Get(cargo.ItemId)?.UsableAmount >= cargo.Amount
                    || FindMaker(cargo.ItemId) is { IsOwn: true });

    /// <summary>Those who fly out find it.</summary>
    public static bool IsFoundAfar(int itemId)
        => FixedAreaFacility.GetNearestByType(FixedAreaFacilityType.Expedition) is { Record.Status: not FixedAreaFacilityStatus.Locked }
            && Data.ExpeditionReward.Find(reward => reward.RewardType == ItemCategory.Item && reward.RewardId == itemId) is not null;
}
