namespace Server;

/// <summary>An area as the player enters it, and what happens to it as a whole.</summary>
public sealed class Field(Player player)
{
    static readonly TimeSpan SetupInterval = TimeSpan.FromMinutes(10);

    readonly Places places = new(player);
    readonly Wastelands wastelands = new(player);

    public AreaTopResponse Enter(int areaId)
    {
        if (player.Area(areaId) is { Visited: false } area)
        {
            area.Visited = true;
            wastelands.Sow(areaId);
            if (areaId == Arrival.FirstArea)
                Arrival.Welcome(player);
            else
                Settle(areaId);
        }
        wastelands.Bury(areaId);
        if (areaId != player.User.CurrentAreaId)
            player.Areas.Find(player.User.CurrentAreaId)?.ExitAt = player.Clock.Second;
        player.User.CurrentAreaId = areaId;
        player.TellsGoods = player.TellsBanners = true;
        return new AreaTopResponse
        {
            AreaMissionSummary = player.MissionBoard.SummaryOf(areaId),
            WastelandInfo = wastelands.WeedsOf(areaId),
            DismantlingObjects = wastelands.RubbleOf(areaId),
            DecoPositionInfo = [.. places.All(AreaPositionObjectType.Deco, areaId).Select(Decorations.Describe)],
            NpcPositionInfo = [.. player.Tables.Visitors.Where(visitor => IsIn(visitor, areaId)).Select(visitor => PositionOf(visitor))],
            UserPuzzleId = new PuzzleGames(player).Current?.Id,
            FacilityPositionInfo = [.. player.Facilities.Where(facility => facility.AreaId == areaId).Select(places.PositionOf)],
        };
    }

    /// <summary>The neighbours have put up a house or two.</summary>
    void Settle(int areaId)
    {
        Arrival.Unpack(player, areaId);
        new Customers(player).FillUp();
        new Repairs(player).Unlock();
        player.MissionBoard.Unlock();
    }

    public WastelandInfo[] SetUp(int areaId, PositionInfo?[]? free)
    {
        if (!player.Clock.HasPassed(player.User.AreaNextSetupAt))
            return [];
        player.User.AreaNextSetupAt = player.Clock.Now + SetupInterval;
        return wastelands.Grow(areaId, free);
    }

    /// <summary>Takes things off the field, whatever they are.</summary>
    public void Store(PositionInfo?[]? positions)
    {
        foreach (var position in positions ?? [])
        {
            if (places.TryFind(AreaPositionObjectType.Deco, position) is { } deco)
                new Decorations(player).Store(deco);
            else
                new Construction(player).Store(places.Find(AreaPositionObjectType.Facility, position));
        }
    }

    /// <summary>Visitors stand where their table says until the player leads them elsewhere.</summary>
    public NpcPosition Lead(int visitorId, PositionInfo? to)
    {
        int areaId = player.User.CurrentAreaId;
        var visitor = Array.Find(player.Tables.Visitors, visitor => visitor.NpcId == visitorId && IsIn(visitor, areaId))
            ?? throw Refusal.NotFound();
        if (PlaceOf(visitor) is { } place)
            places.Move(place, to);
        else
            places.Put(AreaPositionObjectType.Npc, areaId, $"{visitorId}", to);
        return PositionOf(visitor);
    }

    bool IsIn(NpcPosition visitor, int areaId) => places.AreaOf(visitor) == areaId;

    Placement? PlaceOf(NpcPosition visitor) => player.Placements.FirstOrDefault(place => places.IsOf(place, visitor));

    NpcPosition PositionOf(NpcPosition visitor)
        => new() { NpcId = visitor.NpcId, PositionInfo = PlaceOf(visitor)?.Position ?? visitor.PositionInfo };
}
