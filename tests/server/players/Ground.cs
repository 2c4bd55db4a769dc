namespace Server.Tests;

/// <summary>What stands on the lawns of an area, as the player sees it.</summary>
public sealed class Ground(GameTables tables, Notebook notes, int areaId)
{
    readonly record struct Plot(int ParkId, int X, int Y, int Width, int Height)
    {
        public bool Overlaps(Plot other)
            => ParkId == other.ParkId && X < other.X + other.Width && other.X < X + Width && Y < other.Y + other.Height
                && other.Y < Y + Height;
    }

    /// <summary>By their places: those without one stand where they stand.</summary>
    readonly Dictionary<PositionInfo, Plot> taken = [];

    /// <summary>They can be put away when a house needs the room.</summary>
    public List<DecoPosition> Decos { get; } = [];

    public List<WastelandInfo> Weeds { get; } = [];
    public Dictionary<string, PositionInfo[]> PlotsOf { get; } = [];

    public void Fill(AreaTopResponse area)
    {
        taken.Clear();
        Decos.Clear();
        Weeds.Clear();
        foreach (var deco in area.DecoPositionInfo ?? [])
            Put(deco);
        foreach (var house in area.FacilityPositionInfo ?? [])
            Put(house);
        foreach (var visitor in area.NpcPositionInfo ?? [])
            Take(visitor.PositionInfo, new ObjectSize { X = 2, Y = 2 });
        Weeds.AddRange(area.WastelandInfo ?? []);
    }

    public void Put(UserFacilityPosition house)
    {
        PlotsOf[house.UserFacilityId] = house.PositionInfo!;
        foreach (var place in house.PositionInfo!)
            Take(place, tables.Facility(notes.Houses.Find(house.UserFacilityId)!.FacilityId).ObjectSize);
    }

    public void Put(DecoPosition deco)
    {
        Take(deco.PositionInfo, tables.Deco(notes.Decos.Find(deco.UserDecoId)!.DecoId).ObjectSize);
        Decos.Add(deco);
    }

    void Take(PositionInfo place, ObjectSize size) => taken[place] = PlotAt(place, size);

    static Plot PlotAt(PositionInfo place, ObjectSize size)
        => size.ToCells(place.Direction) is var cells ? new Plot(place.ParkId, place.PosX, place.PosY, cells.X, cells.Y) : default;

    /// <summary>Wall to wall with the next one if possible.</summary>
    public PositionInfo? RoomFor(ObjectSize size) => AllRoomFor(size).FirstOrDefault();

    public IEnumerable<PositionInfo> AllRoomFor(ObjectSize size)
        => PlacesFor(size).Where(place => !taken.Values.Any(PlotAt(place, size).Overlaps));

    IEnumerable<PositionInfo> PlacesFor(ObjectSize size) => tables.Parks.Where(park => park.AreaId == areaId)
        .SelectMany(park => Enumerable.Range(0, park.Columns * park.Rows)
            .Select(cell => new PositionInfo { PosX = cell % park.Columns, PosY = cell / park.Columns, ParkId = park.ParkId })
            .Where(place => place.PosX + size.X <= park.Columns && place.PosY + size.Y <= park.Rows))
        .OrderBy(place => place.PosX % size.X + place.PosY % size.Y);

    /// <summary>The fewest decorations that have to go so that something of this size finds room.</summary>
    public PositionInfo[] InTheWayOf(ObjectSize size) => PlacesFor(size)
        .Select(place => taken.Where(other => other.Value.Overlaps(PlotAt(place, size))).Select(static other => other.Key).ToArray())
        .Where(others => others.All(other => Decos.Exists(deco => deco.PositionInfo == other))).MinBy(static others => others.Length) ?? [];

    public void Clear(PositionInfo[] places)
    {
        foreach (var place in places)
            taken.Remove(place);
        Decos.RemoveAll(deco => places.Contains(deco.PositionInfo));
    }
}
