namespace Server;

/// <summary>Where things stand on the island.</summary>
public sealed class Places(Player player)
{
    /// <summary>The cells below something. Floors lie in a layer of their own.</summary>
    readonly record struct Footprint(int ParkId, Vector2Int Start, Vector2Int Size, bool IsFloor)
    {
        public bool Overlaps(Footprint other)
            => ParkId == other.ParkId && IsFloor == other.IsFloor
            && Start.X < other.Start.X + other.Size.X && other.Start.X < Start.X + Size.X
            && Start.Y < other.Start.Y + other.Size.Y && other.Start.Y < Start.Y + Size.Y;
    }

    static readonly ObjectSize visitorSize = new() { X = 2, Y = 2 };

    public Placement Put(AreaPositionObjectType type, int areaId, string id, PositionInfo? where)
    {
        player.Area(areaId);
        var placement = new Placement
        {
            Type = type, AreaId = areaId, Id = id, Position = Copy(where ?? throw NoRoom(), Belongings.NewId()),
        };
        CheckRoom(placement);
        player.Placements.Add(placement);
        return placement;
    }

    public void Move(Placement placement, PositionInfo? to)
    {
        placement.Position = Copy(to ?? throw NoRoom(), placement.Position.UserAreaPositionId!);
        CheckRoom(placement);
    }

    /// <summary>What the request means by a position: the object with that placement, or else the one on that cell.</summary>
    public Placement Find(AreaPositionObjectType type, PositionInfo? position)
        => TryFind(type, position) ?? throw Refusal.NotFound();

    public Placement? TryFind(AreaPositionObjectType type, PositionInfo? position) => position switch
    {
        null => null,
        { UserAreaPositionId: { Length: > 0 } id } => player.Placements.Find(id) is { } found && found.Type == type ? found : null,
        _ => player.Placements.FirstOrDefault(other => other.Type == type && other.AreaId == player.User.CurrentAreaId
            && other.Position.ParkId == position.ParkId && other.Position.IsEqual(position)),
    };

    public IEnumerable<Placement> All(AreaPositionObjectType type, int areaId)
        => player.Placements.Where(placement => placement.Type == type && placement.AreaId == areaId);

    public UserFacilityPosition PositionOf(UserFacility facility) => new()
    {
        UserFacilityId = facility.UserFacilityId,
        PositionInfo = [.. PlotsOf(facility).Select(plot => plot.Position)],
    };

    /// <summary>A farm stands on as many places as it has plots; everything else on one.</summary>
    public IEnumerable<Placement> PlotsOf(UserFacility facility)
        => player.Placements.Where(
            placement => placement.Type == AreaPositionObjectType.Facility && placement.Id == facility.UserFacilityId);

    /// <summary>Nothing stands beyond its park or on something else.</summary>
    void CheckRoom(Placement placement)
    {
        // Weeds and rubble make room.
        var size = FootprintOf(placement) ?? new Footprint(placement.Position.ParkId, placement.Position.Point, default, IsFloor: false);
        if (!HasRoom(placement.AreaId, size, placement) || placement.Position.Direction is not (0 or 90 or 180 or 270))
            throw NoRoom();
    }

    /// <summary>Whether something of that size could stand there.</summary>
    public bool HasRoom(int areaId, PositionInfo where, ObjectSize size) => HasRoom(areaId, FootprintOf(where, size), null);

    bool HasRoom(int areaId, Footprint wanted, Placement? self)
        => Array.Find(player.Tables.Parks, park => park.ParkId == wanted.ParkId && park.AreaId == areaId) is { } park
        && wanted.Start.X >= 0 && wanted.Start.Y >= 0 && wanted.Start.X <= park.Columns - wanted.Size.X
        && wanted.Start.Y <= park.Rows - wanted.Size.Y
        && !player.Placements.Any(
            other => other != self && other.Position.ParkId == park.ParkId && FootprintOf(other)?.Overlaps(wanted) == true)
        && !VisitorsAtHome()
            .Any(visitor => $"{visitor.NpcId}" != self?.Id && FootprintOf(visitor.PositionInfo, visitorSize).Overlaps(wanted));

    /// <summary>Somewhere nothing stands, not even a path: weeds come up there, and things land.</summary>
    public bool HasWildCorner(int areaId)
    {
        foreach (var park in player.Tables.Parks.Where(park => park.AreaId == areaId))
            for (var y = 0; y < park.Rows; y += FieldSpawnObject.Size.Y)
                for (var x = 0; x < park.Columns; x += FieldSpawnObject.Size.X)
                    if (new Footprint(park.ParkId, new Vector2Int(x, y), FieldSpawnObject.Size, IsFloor: false) is var corner
                        && HasRoom(areaId, corner, null) && HasRoom(areaId, corner with { IsFloor = true }, null))
                        return true;
        return false;
    }

    /// <summary>Tells of a place how many houses would have no room any more, beside each other, if a weed grew there.</summary>
    public Func<PositionInfo, int> CountLostHouses(int areaId, ObjectSize weed)
    {
        var weeds = All(AreaPositionObjectType.Removal, areaId).Select(other => FootprintOf(other.Position, weed)).ToArray();
        var plots = player.Tables.Parks.Where(park => park.AreaId == areaId)
            .ToDictionary(static park => park.ParkId, park => FindPlots(park, weeds));
        return where => plots.GetValueOrDefault(where.ParkId) is { } found
            ? DecoGridControl.CountHouses(found) - DecoGridControl.CountHouses(found, where.Point, weed.ToCells(where.Direction))
            : 0;
    }

    /// <summary>Where a house could stand; these places may overlap.</summary>
    List<Vector2Int> FindPlots(ParkRow park, Footprint[] weeds)
    {
        const int step = 2;
        var (house, plots) = (DecoGridControl.HousePlot, new List<Vector2Int>());
        for (var y = park.Rows - house.Y; y >= 0; y -= step)
            for (var x = 0; x <= park.Columns - house.X; x += step)
                if (new Footprint(park.ParkId, new Vector2Int(x, y), house, IsFloor: false) is var plot
                    && !Array.Exists(weeds, plot.Overlaps) && HasRoom(park.AreaId, plot, null))
                    plots.Add(plot.Start);
        return plots;
    }

    /// <summary>Those whom the player hasn't led elsewhere.</summary>
    IEnumerable<NpcPosition> VisitorsAtHome()
        => player.Tables.Visitors.Where(visitor => !player.Placements.Any(placement => IsOf(placement, visitor)));

    /// <summary>Somebody of the same name may live in each area.</summary>
    public bool IsOf(Placement placement, NpcPosition visitor)
        => placement.Type == AreaPositionObjectType.Npc && placement.Id == $"{visitor.NpcId}" && placement.AreaId == AreaOf(visitor);

    public int AreaOf(NpcPosition visitor)
        => Array.Find(player.Tables.Parks, park => park.ParkId == visitor.PositionInfo.ParkId)?.AreaId ?? 0;

    static Refusal NoRoom() => new("そこには おけません。");

    Footprint? FootprintOf(Placement placement) => placement.Type switch
    {
        AreaPositionObjectType.Deco => FootprintOf(placement.Position, player.Tables.Deco(player.Decos.Get(placement.Id).DecoId)),
        AreaPositionObjectType.Facility => FootprintOf(
            placement.Position, player.Tables.Facility(player.Facilities.Get(placement.Id).FacilityId).ObjectSize),
        AreaPositionObjectType.Npc => FootprintOf(placement.Position, visitorSize),
        _ => null,
    };

    static Footprint FootprintOf(PositionInfo position, Deco kind)
        => FootprintOf(position, kind.ObjectSize) with { IsFloor = kind.GetCategory() == DecoCategory.Floor };
    static Footprint FootprintOf(PositionInfo position, ObjectSize size)
        => new(position.ParkId, position.Point, size.ToCells(position.Direction), IsFloor: false);

    static PositionInfo Copy(PositionInfo from, string id) => new()
    {
        PosX = from.PosX, PosY = from.PosY, Direction = from.Direction, ParkId = from.ParkId, UserAreaPositionId = id,
    };
}
