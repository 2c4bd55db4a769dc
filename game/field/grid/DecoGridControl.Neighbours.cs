namespace Mewkin2;

// Where the next copy goes when the player puts down several in a row.
public sealed partial class DecoGridControl
{
    /// <summary>Nearer to the player first.</summary>
    static readonly Vector2Int[] sides = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    /// <summary>A free place beside a thing of the same kind.</summary>
    /// <param name="point">Where that thing begins.</param>
    /// <param name="dir">The side that is tried first, as a step; none for any.</param>
    /// <param name="searchSameObjectName">Where that thing is surrounded, the others with this name are tried, the nearest first.</param>
    /// <param name="isSeen">Whether a place beside one of those will do.</param>
    public DecoGrid? GetFourSidesByPoint(
        IGridObject obj, Vector2Int point, Vector2Int dir, string searchSameObjectName, Func<DecoGrid, bool> isSeen)
        => FindBeside(obj, point, dir, isTaken: false)
        ?? GetSameFourSidesBySameUseDeco(obj, point, dir, searchSameObjectName).FirstOrDefault(isSeen);

    IEnumerable<DecoGrid> GetSameFourSidesBySameUseDeco(IGridObject obj, Vector2Int point, Vector2Int dir, string searchSameObjectName)
        => GetSameUseDecoGrids(obj, searchSameObjectName).OrderBy(start => ((Vector2)(start - point)).LengthSquared())
            .Select(start => FindBeside(obj, start, dir, isTaken: false)).OfType<DecoGrid>();

    /// <summary>Taken places are better than none: the player moves it from there.</summary>
    public DecoGrid? GetTakenSide(IGridObject obj, Vector2Int point, Vector2Int dir) => FindBeside(obj, point, dir, isTaken: true);

    DecoGrid? FindBeside(IGridObject obj, Vector2Int point, Vector2Int dir, bool isTaken)
    {
        var (size, other) = (obj.EditParam!.Size, (DecoGrid?)null);
        foreach (var side in sides)
        {
            var start = point + new Vector2Int(side.X * size.X, side.Y * size.Y);
            if (!(isTaken
                ? IsFreeGridBySize(start, size, obj.IsFloor, isCheckUsing: false, isCheckUsable: true)
                // The first row stays free as a way along the park, unless the player has begun to fill it.
                : (start.Y > 0 || point.Y == 0) && IsFree(start, obj)))
                continue;
            if (dir == default || dir == side)
                return Get(start);
            other ??= Get(start);
        }
        return other;
    }

    /// <summary>Where the things with that name begin.</summary>
    IEnumerable<Vector2Int> GetSameUseDecoGrids(IGridObject obj, string name)
    {
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (this[x, y]![obj.IsFloor] is { } placed && placed.name == name && placed.EditParam!.Point == new Vector2Int(x, y))
                    yield return new Vector2Int(x, y);
    }
}
