namespace Server;

/// <summary>Weeds grow where nobody looks, rubble lies where it always lay, and both can be cleared.</summary>
public sealed class Wastelands(Player player)
{
    const int MostWeeds = 12;
    static readonly TimeSpan GrowthTime = TimeSpan.FromMinutes(2);
    static readonly ObjectSize Sprout = new() { X = 2, Y = 2 }, Cell = new() { X = 1, Y = 1 };

    readonly Places places = new(player);

    GameTables Tables => player.Tables;

    public WastelandInfo[] WeedsOf(int areaId) => [.. places.All(AreaPositionObjectType.Removal, areaId).Select(Describe)];

    /// <summary>
    /// Some of the places that the client found free, and that still are, get a weed: as many as have had the time to grow. They
    /// leave the next houses their room as far as they can.
    /// </summary>
    public WastelandInfo[] Grow(int areaId, PositionInfo?[]? free)
    {
        player.Area(areaId);
        var kinds = Array.FindAll(Tables.Weeds, kind => kind.AreaId == areaId);
        int grown = (int)Math.Min(
            (player.Clock.Now - GrownAt(areaId)) / GrowthTime,
            MostWeeds - places.All(AreaPositionObjectType.Removal, areaId).Count());
        if (kinds.Length == 0 || grown <= 0 || free is not { Length: > 0 })
            return [];
        player.Diary.WeedsGrownIn =
        [
            .. (player.Diary.WeedsGrownIn ?? []).Where(growth => growth.AreaId != areaId),
            new AreaDate { AreaId = areaId, At = player.Clock.Now },
        ];
        var offered = free.OfType<PositionInfo>().Where(place => places.HasRoom(areaId, place, Sprout)).ToList();
        var weeds = new List<WastelandInfo>();
        while (weeds.Count < grown && offered.MinBy(places.CountLostHouses(areaId, Sprout)) is { } place)
        {
            offered.Remove(place);
            weeds.Add(Describe(places.Put(
                AreaPositionObjectType.Removal, areaId,
                $"{player.Island.Luck.Draw(kinds, static kind => kind.Weight).RemovalObjectId}", place)));
        }
        return [.. weeds];
    }

    DateTime GrownAt(int areaId)
        => Array.Find(player.Diary.WeedsGrownIn ?? [], growth => growth.AreaId == areaId)?.At ?? player.Diary.WeedsGrownAt;

    /// <summary>Nobody has weeded here before.</summary>
    public void Sow(int areaId)
    {
        foreach (var kind in Tables.Weeds.Where(kind => kind.AreaId == areaId))
            LayOut(kind);
    }

    /// <summary>
    /// Some things were hidden only after the player had come, and some wait
    /// until their place is free. There is one of each.
    /// </summary>
    public void Bury(int areaId)
    {
        foreach (var kind in Tables.Weeds.Where(
            kind => kind.AreaId == areaId && IsHidden(kind) && !player.Diary.Buried.Contains(kind.RemovalObjectId)))
            if (places.All(AreaPositionObjectType.Removal, areaId).Any(weed => weed.Id == $"{kind.RemovalObjectId}"))
                player.Diary.Buried.Add(kind.RemovalObjectId);
            else
                LayOut(kind);
    }

    void LayOut(Weed kind)
    {
        foreach (var place in kind.First.Where(place => places.HasRoom(kind.AreaId, place, Sprout)))
        {
            places.Put(AreaPositionObjectType.Removal, kind.AreaId, $"{kind.RemovalObjectId}", place);
            if (IsHidden(kind))
                player.Diary.Buried.Add(kind.RemovalObjectId);
        }
    }

    static bool IsHidden(Weed kind) => kind.Weight == 0;

    WastelandInfo Describe(Placement placement)
    {
        var kind = Tables.Weed(int.Parse(placement.Id));
        return new WastelandInfo
        {
            RemovalObjectId = kind.RemovalObjectId, AreaId = placement.AreaId, AssetName = kind.AssetName,
            RemovalItemAmount = new ItemAmount { ItemId = kind.ItemId, Amount = kind.Amount }, RequiredCoin = kind.Coin,
            PositionInfo = placement.Position,
        };
    }

    public Reward[] Weed(int areaId, PositionInfo? position)
    {
        var placement = places.Find(AreaPositionObjectType.Removal, position);
        if (placement.AreaId != areaId)
            throw Refusal.NotFound();
        var kind = Tables.Weed(int.Parse(placement.Id));
        player.Placements.Remove(placement);
        player.Diary.Weeded++;
        return Clear(areaId, [new ItemAmount { ItemId = kind.ItemId, Amount = kind.Amount }], kind.Coin, kind.Exp, kind.Rewards);
    }

    /// <summary>
    /// What of the area's rubble still lies there. The player's placements tell what is gone.
    /// Where something else has stood before it, it takes no room.
    /// </summary>
    public DismantlingObject[] RubbleOf(int areaId)
    {
        var left = Tables.Rubble.Where(rubble => rubble.AreaId == areaId && !IsCleared(areaId, rubble.DismantlingObjectId));
        return [.. left.Select(rubble => rubble.On(Array.FindAll(
            rubble.UsePositionInfos ?? (rubble.UseUniquePos ? [] : CellsOf(rubble)),
            cell => places.HasRoom(areaId, cell, Cell) && (!rubble.UseUniquePos || HidesSomething(areaId, cell)))))];
    }

    /// <summary>
    /// What stands beside the parks bars none of their ground: only what has
    /// been hidden there from the start waits below it.
    /// </summary>
    bool HidesSomething(int areaId, PositionInfo cell)
        => places.All(AreaPositionObjectType.Removal, areaId).Any(weed => weed.Position.ParkId == cell.ParkId
            && weed.Position.Point == cell.Point && IsHidden(Tables.Weed(int.Parse(weed.Id))));

    public bool IsCleared(int areaId, int id)
        => places.All(AreaPositionObjectType.Dismantling, areaId).Any(placement => placement.Id == $"{id}");

    /// <summary>Every cell below it.</summary>
    static PositionInfo[] CellsOf(Rubble rubble)
    {
        var (start, size) = (rubble.PositionInfo, (rubble.ObjectSize ?? Sprout).ToCells(rubble.PositionInfo.Direction));
        return [.. Enumerable.Range(0, size.X * size.Y)
            .Select(i => new PositionInfo(start.Point + new Vector2Int(i % size.X, i / size.X), 0, start.ParkId))];
    }

    public Reward[] Dismantle(int areaId, PositionInfo? position)
    {
        var lying = RubbleOf(areaId).Cast<Rubble>().ToArray();
        var rubble = Array.Find(
            lying,
            rubble => position is not null && rubble.PositionInfo.ParkId == position.ParkId && rubble.PositionInfo.IsEqual(position))
            ?? throw Refusal.NotFound();
        if (player.Area(areaId).Level < rubble.RequiredUserLevel)
            throw new Refusal($"レベル{rubble.RequiredUserLevel}に なったら かたづけられます。");
        if (lying.Any(other => rubble.PreviousUserAreaPositionIds?.Contains(other.PositionInfo.UserAreaPositionId) == true))
            throw new Refusal("さきに まえの ものを かたづけましょう。");
        // A mark that it is gone: it takes no room, and needs none.
        player.Placements.Add(new Placement
        {
            Type = AreaPositionObjectType.Dismantling,
            AreaId = areaId,
            Id = $"{rubble.DismantlingObjectId}",
            Position = new PositionInfo(
                rubble.PositionInfo.Point, 0, rubble.PositionInfo.ParkId) { UserAreaPositionId = Belongings.NewId() },
        });
        var gains = Clear(areaId, rubble.RequiredItemAmounts, rubble.RequiredCoin, rubble.Exp, rubble.Rewards);
        new Repairs(player).Unlock();
        return gains;
    }

    Reward[] Clear(int areaId, ItemAmount[]? items, int coins, int experience, Reward[]? rewards)
    {
        var belongings = new Belongings(player, areaId);
        belongings.Pay(items, coins);
        belongings.Give(rewards);
        belongings.Learn(experience);
        player.MissionBoard.Count(MissionGoal.Clear, 0);
        return rewards ?? [];
    }
}
