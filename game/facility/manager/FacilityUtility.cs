using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Finds places where houses, or things as large as some, can be put up.</summary>
public static class FacilityUtility
{
    /// <summary>So many random places may be refused, one after the other, before there is none.</summary>
    const int MostSearches = 5;

    /// <summary>
    /// Where there is room near a place. When all is full, the best place of all: the player moves the house on from there.
    /// </summary>
    public static PositionInfo? CreatePositionInfoByFree(IFacility facility, Vector3 target)
        => ParkControl.FindFree(
            FieldManager.I.CurrentArea!.GetParkAll(), target, park => MakeWanted(facility, park),
            ParkControl.CountFlaws(facility.ObjectSize.ToCells())) is var (park, cell)
            ? PlaceOf(park, cell) : CreatePositionInfo(facility, target);

    /// <summary>Where houses may stand, taken or not.</summary>
    static PositionInfo? CreatePositionInfo(IFacility facility, Vector3 target)
        => ParkControl.FindUsable(
            FieldManager.I.CurrentArea!.GetParkAll(), target, park => MakeWanted(facility, park),
            ParkControl.CountFlaws(facility.ObjectSize.ToCells())) is var (park, cell)
            ? PlaceOf(park, cell)
            : null;

    /// <summary>Where the next copy goes: beside the last one, if there is room.</summary>
    /// <param name="dir">The side that is tried first, as a step.</param>
    /// <returns>The place, and the side where it is.</returns>
    public static (PositionInfo Place, Vector2Int Side)? CreatePositionInfoByFreeFourSides(FacilityControl last, Vector2Int dir)
        => ParkControl.FindNext(
            last, dir, park => MakeWanted(last.Data!.Facility, park),
            ParkControl.CountFlaws(last.Data!.Facility.ObjectSize.ToCells(), isNext: true)) is var (park, cell)
            ? (PlaceOf(park, cell), ParkControl.SideOf(last, park, cell.Point)) : null;

    static DummyGridObject MakeWanted(IFacility facility, ParkControl park)
        => new(park, facility.ObjectSize.ToCells(), park.Area.DefaultFacilityDirectionType);
    static PositionInfo PlaceOf(ParkControl park, DecoGrid cell) => new(cell.Point, park.Area.DefaultFacilityDirectionType, park.ParkId);

    /// <summary>Anywhere near a point where somebody could stand, facing anywhere.</summary>
    /// <param name="isSeen">Refuses places that the player would overlook.</param>
    public static PositionInfo? CreatePositionInfoByRandom(AreaControl area, Vector2Int size, Func<ParkControl, DecoGrid, bool> isSeen)
    {
        for (var search = 0; search < MostSearches; search++)
        {
            if (FieldManager.I.Path.GetRandomFreePoint() is not { } point)
                return null;
            var direction = (DecoManager.DirectionType)GlobalRandom.Range(0, 4);
            var near = area.GetParkAll().Select(park => (Park: park, Cell: park.GetFreeGrid(
                new DummyGridObject(park, size, direction), point.WorldPos, shouldLimitSearchRange: true, floorCheck: true)))
                .FirstOrDefault(static place => place.Cell is not null);
            if (near.Cell is { } cell && isSeen(near.Park, cell))
                return new PositionInfo(cell.Point, direction, near.Park.ParkId);
        }
        return null;
    }
}
