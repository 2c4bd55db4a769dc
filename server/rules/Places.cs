namespace Server;

/// <summary>Where things stand on the island.</summary>
public sealed class Places(Player player)
{
    /// <summary>No park is wider than this.</summary>
    const int Width = 512;

    public Placement Put(AreaPositionObjectType type, int areaId, string id, PositionInfo? where)
    {
        Check(areaId, where);
        var placement = new Placement { Type = type, AreaId = areaId, Id = id, Position = Copy(where!, Belongings.NewId()) };
        player.Placements.Add(placement);
        return placement;
    }

    public void Move(Placement placement, PositionInfo? to)
    {
        Check(placement.AreaId, to);
        placement.Position = Copy(to!, placement.Position.UserAreaPositionId!);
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
        => player.Placements.Where(placement => placement.Type == AreaPositionObjectType.Facility && placement.Id == facility.UserFacilityId);

    void Check(int areaId, PositionInfo? where)
    {
        player.Area(areaId);
        if (where == null || where.PosX is < 0 or >= Width || where.PosY is < 0 or >= Width || where.Direction is < 0 or >= 360
            || !player.Tables.Parks.Any(park => park.ParkId == where.ParkId && park.AreaId == areaId))
            throw new Refusal("そこには おけません。");
    }

    static PositionInfo Copy(PositionInfo from, string id) => new()
    {
        PosX = from.PosX, PosY = from.PosY, Direction = from.Direction, ParkId = from.ParkId, UserAreaPositionId = id,
    };
}
