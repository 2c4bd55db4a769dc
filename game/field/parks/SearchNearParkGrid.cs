namespace Mewkin2;

/// <summary>Finds the cells that are nearest to a place, in whichever park of the area.</summary>
public static class SearchNearParkGrid
{
    public readonly record struct Data(ParkControl Park, Vector2Int Start);

    /// <param name="place">The middle of what wants to stand there.</param>
    /// <param name="size">In cells.</param>
    /// <param name="moveValue">How many cells it moves at a time.</param>
    public static Data? GetNearParkGridData(Vector3 place, Vector2Int size, int moveValue)
    {
        var (least, nearest) = (float.MaxValue, (Data?)null);
        foreach (var park in FieldManager.Here?.GetParkAll() ?? [])
            if (park.Grid.GetNearByPositionUsable(place, size, moveValue, isCenter: true) is { } cell
                && Vector3.DistanceSquared(cell.WorldPos, place) is var distance && distance <= least)
                (least, nearest) = (distance, new Data(park, cell.Point - new Vector2Int(size.X / 2, size.Y / 2)));
        return nearest;
    }
}
