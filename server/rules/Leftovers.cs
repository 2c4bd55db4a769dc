namespace Server;

/// <summary>
/// Another version of the game, older or newer, may have things that these tables lack. They are put aside, and come back with
/// that version; friends stay friends, and travellers come home.
/// </summary>
public sealed class Leftovers(Player player)
{
    GameTables Tables => player.Tables;
    FixedDataList Records => player.Tables.Fixed;

    public void Clear()
    {
        FindAreas();
        player.User.IsTutorialEnd |= !Array.Exists(Records.Tutorial ?? [], lesson => lesson.Id == player.User.CurrentTutorialId);
        Sort(player.Missions, state => Array.Exists(Tables.Missions, mission => mission.MissionId == state.MissionId));
        // One is told at a time.
        Sort(
            player.Stories,
            told => Array.Exists(Tables.Master.Conversation!, story => story.ConversationId == told.ConversationId),
            _ => player.Stories.Count == 0);
        Sort(player.Items, held => IsKnown(ItemCategory.Item, held.ItemId));
        Sort(player.Lures, held => IsKnown(ItemCategory.Item, held.LureId));
        new PresentBox(player).KeepOpen(Sort(player.Presents, present => IsKnown(present.Reward)));
        Sort(player.PuzzlePasses, held => IsKnown(ItemCategory.PuzzlePass, held.PuzzlePassId));
        Sort(
            player.PuzzleGames, game => IsKnown(ItemCategory.PuzzlePass, game.PassId),
            game => player.PuzzleGames.All(other => other.AreaId != game.AreaId));
        Sort(player.Passes, pass => Array.Exists(Records.SubscriptionPass!, kind => kind.SubscriptionPassId == pass.SubscriptionPassId));
        ClearField();
        ClearWork();
        SendCustomersHome();
        CallTravellersHome();
        Sort(player.Costumes, owned => IsKnown(ItemCategory.CharaModel, owned.CharaModelId));
        Sort(player.Coats, owned => IsKnown(ItemCategory.CharaSkin, owned.CharaSkinId));
        Recognise();
        foreach (var mewkin in player.Mewkins)
            Dress(mewkin);
    }

    /// <summary>Where something stands the player has been, whatever became of the record: without it, there would be no way in.</summary>
    void FindAreas()
    {
        var level = Math.Clamp(player.User.MaxAreaLevel, 1, Tables.Levels[^1].Level);
        foreach (var areaId in player.Placements.Select(static place => place.AreaId).Append(Arrival.FirstArea).Distinct().ToArray())
            if (player.Areas.Find(areaId) is null && Array.Exists(Records.Area!, area => area.AreaId == areaId)
                && player.Areas.Recover($"{areaId}") is null)
                player.Areas.Add(new UserArea
                {
                    UserAreaId = Belongings.NewId(), AreaId = areaId, Level = level, NextExp = Tables.Level(level).NextExp,
                    Visited = true,
                });
        if (player.Areas.Find(player.User.CurrentAreaId) is null)
            player.User.CurrentAreaId = Arrival.FirstArea;
    }

    /// <returns>Those that are back again.</returns>
    static T[] Sort<T>(Shelf<T> shelf, Func<T, bool> isKnown, Func<T, bool>? hasRoom = null) where T : class
    {
        foreach (var record in shelf.Where(record => !isKnown(record)).ToArray())
            shelf.PutAside(record);
        return shelf.BringBack(record => isKnown(record) && hasRoom?.Invoke(record) != false);
    }

    bool IsKnown(Reward reward) => IsKnown(reward.Type, reward.Id);

    bool IsKnown(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Array.Exists(Records.Items!, item => item.ItemId == id)
            || Array.Exists(Records.Lure!, lure => lure.LureId == id),
        ItemCategory.Deco => Array.Exists(Records.Deco!, deco => deco.DecoId == id),
        ItemCategory.Facility => Array.Exists(Records.Facilities!, kind => kind.FacilityId == id),
        ItemCategory.Chara => Array.Exists(Tables.Master.Chara!, kind => kind.CharaId == id),
        ItemCategory.CharaModel => Array.Exists(Records.CharaModel!, clothes => clothes.CharaModelId == id),
        ItemCategory.CharaSkin => Array.Exists(Tables.Coats, coat => coat.CharaSkinId == id),
        ItemCategory.PuzzlePass => Array.Exists(Records.PuzzlePass!, pass => pass.PuzzlePassId == id),
        _ => true,
    };

    void ClearField()
    {
        Sort(player.Decos, owned => IsKnown(ItemCategory.Deco, owned.DecoId));
        Sort(player.Possessions, owned => IsKnown(ItemCategory.Facility, owned.FacilityId));
        var houses = Sort(
            player.Facilities,
            house => IsKnown(ItemCategory.Facility, house.FacilityId) && Array.Exists(Records.Area!, area => area.AreaId == house.AreaId));
        foreach (var place in player.Placements.Where(place => !HasReason(place)).ToArray())
            player.Placements.Remove(place);
        var construction = new Construction(player);
        construction.TakeBack(houses);
        construction.TakeStock();
        new Decorations(player).TakeStock();
    }

    bool HasReason(Placement place) => place.Type switch
    {
        AreaPositionObjectType.Removal => Array.Exists(Tables.Weeds, kind => $"{kind.RemovalObjectId}" == place.Id),
        AreaPositionObjectType.Deco => (player.Decos.Find(place.Id) ?? player.Decos.Recover(place.Id)) is not null,
        AreaPositionObjectType.Facility => (player.Facilities.Find(place.Id) ?? player.Facilities.Recover(place.Id)) is not null,
        _ => true,
    };

    void ClearWork()
    {
        new Production(player).Collect(Sort(player.Runs, run => Array.Exists(Tables.Recipes, recipe => recipe.RecipeId == run.RecipeId)));
        Sort(player.Catches, activity => Array.Exists(Tables.Catches, row => row.LureRewardId == activity.LureRewardId),
            activity => !player.Catches.Any(other => (other.UserFishingId, other.SlotNo) == (activity.UserFishingId, activity.SlotNo)));
    }

    /// <summary>Others follow them.</summary>
    void SendCustomersHome()
    {
        foreach (var store in player.Stores)
            store.Orders = Array.FindAll(
                store.Orders!, order => Array.TrueForAll(order.DeliverItems!, wish => IsKnown(wish.Category, wish.Id)));
    }

    /// <summary>With what they found, as if they had been somewhere else.</summary>
    void CallTravellersHome()
    {
        foreach (var trip in player.Expeditions.Where(
            trip => !Array.Exists(Tables.Destinations, row => row.ExpeditionId == trip.ExpeditionId)))
            trip.ExpeditionId = (Array.Find(Tables.Destinations, row => row.ExpeditionGroupId == trip.ExpeditionGroupId)
                ?? Tables.Destinations[0]).ExpeditionId;
        var ports = Records.ShippingDestination!;
        foreach (var ship in player.Ports.Where(ship => ship.ShippingDestinationId != 0
            && !Array.Exists(ports, row => row.ShippingDestinationId == ship.ShippingDestinationId)))
            ship.ShippingDestinationId = (Array.Find(ports, row => row.ShippingId == ship.ShippingId) ?? ports[0]).ShippingDestinationId;
    }

    /// <summary>Whoever had to look like somebody else here looks like before.</summary>
    void Recognise()
    {
        foreach (var former in player.Mewkins.TakeFromAside(
            former => IsKnown(ItemCategory.Chara, former.CharaId) && IsKnown(ItemCategory.CharaSkin, former.SkinId)))
            if (player.Mewkins.Find(former.UserCharaId) is { } mewkin)
                (mewkin.CharaId, mewkin.SkinId) = (former.CharaId, former.SkinId);
    }

    /// <summary>Clothes wait in the wardrobe.</summary>
    void Dress(UserChara mewkin)
    {
        if (!IsKnown(ItemCategory.Chara, mewkin.CharaId) || !IsKnown(ItemCategory.CharaSkin, mewkin.SkinId))
            player.Mewkins.KeepAside(mewkin);
        if (!IsKnown(ItemCategory.Chara, mewkin.CharaId))
            mewkin.CharaId = Array.Find(Tables.Master.Chara!, static kind => kind.AreaDefault)!.CharaId;
        if (!IsKnown(ItemCategory.CharaSkin, mewkin.SkinId))
            mewkin.SkinId = Array.Find(Tables.Coats, coat => coat.CharaSkinId == Tables.Mewkin(mewkin.CharaId).UseSkinId)?.CharaSkinId
                ?? Tables.Coats[0].CharaSkinId;
        var worn = mewkin.CharaModelSet;
        (worn.HeadModelId, worn.BodyModelId, worn.FaceAccessoryId) =
            (KnownOrNone(worn.HeadModelId), KnownOrNone(worn.BodyModelId), KnownOrNone(worn.FaceAccessoryId));
    }

    int KnownOrNone(int clothes) => IsKnown(ItemCategory.CharaModel, clothes) ? clothes : 0;
}
