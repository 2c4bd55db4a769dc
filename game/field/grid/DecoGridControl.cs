namespace Mewkin2;

/// <summary>The cells of a park: what stands on them, and where there is room.</summary>
public sealed partial class DecoGridControl : DecoGridControlBase
{
    public const float DefaultGridSize = 0.5f;

    /// <summary>The cells that a house takes.</summary>
    public static readonly Vector2Int HousePlot = new(8, 8);

    /// <summary>From the corner of a cell to its middle, in cells.</summary>
    static readonly Vector3 StartPosOffset = new(0.5f, 0, 0.5f);

    /// <summary>The corners of a square of two by two cells.</summary>
    static readonly Vector2Int[] cornerCrossGridOffsets = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    /// <summary>How far from a wished place a search still looks.</summary>
    const float SearchRange = 10f;

    public DecoGridControl(Transform transform, int height, int width, Vector3 start, DecoCrossGridControl corners)
        : base(transform, height, width, start + StartPosOffset * DefaultGridSize, DefaultGridSize)
        => SetUpUsable(corners);

    /// <summary>A square can be used when all its corners can.</summary>
    void SetUpUsable(DecoCrossGridControl corners)
    {
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                this[x, y]!.IsPlacement = Array.TrueForAll(
                    cornerCrossGridOffsets, offset => corners[x / 2 + offset.X, y / 2 + offset.Y]!.IsPlacement);
    }

    /// <summary>Whether a rectangle of cells lies on the grid and has room.</summary>
    public bool IsFreeGridBySize(Vector2Int start, Vector2Int size, bool isFloor, bool isCheckUsing, bool isCheckUsable)
    {
        for (var y = start.Y; y < start.Y + size.Y; y++)
            for (var x = start.X; x < start.X + size.X; x++)
                if (this[x, y] is not { } cell || isCheckUsing && cell.IsUsing(isFloor) || isCheckUsable && !cell.IsPlacement)
                    return false;
        return true;
    }

    /// <summary>Whether the object has room when it begins there.</summary>
    public bool IsFree(Vector2Int start, IGridObject obj)
        => IsFreeGridBySize(start, obj.EditParam!.Size, obj.IsFloor, isCheckUsing: true, isCheckUsable: true) && obj.IsCanMove(start);

    /// <summary>
    /// Whether the object may stay when it begins there: nothing is in the way, or only what goes into storage for it with the
    /// player's leave.
    /// </summary>
    public bool IsAvailable(Vector2Int start, IGridObject obj)
    {
        var size = obj.EditParam!.Size;
        for (var x = start.X; x < start.X + size.X; x++)
            for (var y = start.Y; y < start.Y + size.Y; y++)
                if (this[x, y] is not { IsPlacement: true } cell
                    || cell[obj.IsFloor] is { CanOverride: false } other && other != obj
                    || obj.IsFloor && cell.UseDeco is { CanPutFloor: false })
                    return false;
        return obj.IsCanMove(start);
    }

    /// <summary>
    /// Where the object could begin. What comes up by itself leaves the first row free, so that there is a way along the park, and
    /// doesn't keep to the places that a lesson has chosen for the player's next thing.
    /// </summary>
    public List<DecoGrid> GetFreeGrids(IGridObject obj, bool isForPlayer = false)
    {
        var free = new List<DecoGrid>();
        AddFreeGrids(obj, free, isForPlayer);
        return free;
    }

    /// <inheritdoc cref="GetFreeGrids"/>
    public void AddFreeGrids(IGridObject obj, List<DecoGrid> free, bool isForPlayer = false)
    {
        if (isForPlayer && ServiceLocator<ITutorials>.Instance?.ReserveNextPositions is { Count: > 0 } reserved)
        {
            AddReserved(reserved, obj, free);
            return;
        }
        var step = obj.GridMoveValue;
        for (var y = isForPlayer ? 0 : step; y < Height; y += step)
            for (var x = 0; x < Width; x += step)
                if (IsFree(new Vector2Int(x, y), obj))
                    free.Add(this[x, y]!);
    }

    void AddReserved(IReadOnlyList<Vector2Int> reserved, IGridObject obj, List<DecoGrid> free)
        => free.AddRange(reserved.Where(cell => IsFree(cell, obj)).Select(Get).OfType<DecoGrid>().Take(1));

    /// <summary>Where something of that size would have room; these places may overlap.</summary>
    public List<Vector2Int> FindPlots(Vector2Int size, int step)
    {
        var plots = new List<Vector2Int>();
        for (var y = Height - size.Y; y >= 0; y -= step)
            for (var x = 0; x <= Width - size.X; x += step)
                if (IsFreeGridBySize(new Vector2Int(x, y), size, isFloor: false, isCheckUsing: true, isCheckUsable: true))
                    plots.Add(new Vector2Int(x, y));
        return plots;
    }

    /// <summary>How many houses can stand on these plots beside each other, when something else takes some cells.</summary>
    public static int CountHouses(List<Vector2Int> plots, Vector2Int takenStart = default, Vector2Int takenSize = default)
    {
        var used = new List<Vector2Int>();
        foreach (var plot in plots)
            if (!Overlap(plot, HousePlot, takenStart, takenSize) && !used.Exists(other => Overlap(plot, HousePlot, other, HousePlot)))
                used.Add(plot);
        return used.Count;
    }

    /// <summary>Whether two things would share a cell.</summary>
    public static bool Overlap(Vector2Int a, Vector2Int sizeOfA, Vector2Int b, Vector2Int sizeOfB)
        => a.X < b.X + sizeOfB.X && b.X < a.X + sizeOfA.X && a.Y < b.Y + sizeOfB.Y && b.Y < a.Y + sizeOfA.Y;

    /// <summary>The nearest place with room; of equally near ones the last.</summary>
    /// <param name="floorCheck">Not on floors.</param>
    public DecoGrid? GetNearByWorldPosition(IGridObject obj, Vector3 start, bool shouldLimitSearchRange, bool floorCheck = false)
    {
        var nearest = new Nearest(start, shouldLimitSearchRange ? SearchRange : float.MaxValue);
        foreach (var cell in GetFreeGrids(obj))
            if (!floorCheck || !cell.IsUsing(isFloor: true))
                nearest.Take(cell);
        return nearest.Cell;
    }

    /// <summary>The nearest place on the grid, whatever stands there.</summary>
    public DecoGrid? GetNearByPositionAll(Vector3 start, Vector2Int size, int gridMoveValue)
        => Search(start, size, gridMoveValue, isCenter: false, size, static (_, _, _) => true);

    /// <summary>The nearest place with room, the first row included.</summary>
    public DecoGrid? GetNearByPositionFree(IGridObject obj, Vector3 start)
        => Search(start, obj.EditParam!.Size, obj.GridMoveValue, isCenter: false, obj, static (grid, cell, obj) => grid.IsFree(cell, obj));

    /// <summary>The nearest place where things may stand, taken or not.</summary>
    /// <param name="isCenter">Measures from the middle of the cells, and answers with that one.</param>
    public DecoGrid? GetNearByPositionUsable(Vector3 start, Vector2Int size, int gridMoveValue, bool isCenter)
        => Search(
            start, size, gridMoveValue, isCenter, size,
            static (grid, cell, size) => grid.IsFreeGridBySize(cell, size, false, isCheckUsing: false, isCheckUsable: true));

    /// <summary>All places where things of that size may stand, taken or not.</summary>
    public List<DecoGrid> GetUsableGrids(Vector2Int size, int step)
    {
        var usable = new List<DecoGrid>();
        for (var y = 0; y <= Height - size.Y; y += step)
            for (var x = 0; x <= Width - size.X; x += step)
                if (IsFreeGridBySize(new Vector2Int(x, y), size, isFloor: false, isCheckUsing: false, isCheckUsable: true))
                    usable.Add(this[x, y]!);
        return usable;
    }

    /// <summary>Asked in every frame of a drag, so the test is handed what it is about instead of keeping it.</summary>
    DecoGrid? Search<T>(Vector3 start, Vector2Int size, int step, bool isCenter, T what, Func<DecoGridControl, Vector2Int, T, bool> fits)
    {
        var nearest = new Nearest(start, float.MaxValue);
        var middle = isCenter ? new Vector2Int(size.X / 2, size.Y / 2) : default;
        for (var y = 0; y <= Height - size.Y; y += step)
            for (var x = 0; x <= Width - size.X; x += step)
                if (fits(this, new Vector2Int(x, y), what))
                    nearest.Take(this[x + middle.X, y + middle.Y]!);
        return nearest.Cell;
    }

    /// <summary>The object takes its cells.</summary>
    public void Close(IGridObject obj, Vector2Int start, Vector2Int size)
    {
        for (var y = start.Y; y < start.Y + size.Y; y++)
            for (var x = start.X; x < start.X + size.X; x++)
                if (this[x, y] is { } cell)
                    cell[obj.IsFloor] = obj;
    }

    /// <summary>The object leaves all its cells, wherever they are.</summary>
    public void Open(IGridObject obj)
    {
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (this[x, y]![obj.IsFloor] == obj)
                    this[x, y]![obj.IsFloor] = null;
    }

    /// <summary>Keeps the nearest of the cells that it is shown; of equally near ones the last.</summary>
    struct Nearest(Vector3 to, float reach)
    {
        float least = reach;

        public DecoGrid? Cell { get; private set; }

        public void Take(DecoGrid cell)
        {
            var distance = Vector3.Distance(cell.WorldPos, to);
            if (distance <= least)
                (Cell, least) = (cell, distance);
        }
    }
}
