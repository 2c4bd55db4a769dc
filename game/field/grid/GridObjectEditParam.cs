using DirectionType = Mewkin2.DecoManager.DirectionType;

namespace Mewkin2;

/// <summary>How an object stands on the cells of a park, and how it stood before the player took it up.</summary>
/// <param name="defaultSize">In cells, as it looks forward.</param>
public sealed partial class GridObjectEditParam(Vector2Int defaultSize) : IDisposable
{
    /// <summary>None for what only looks for a place.</summary>
    public IGridObject GridObject { get; private set; } = null!;

    public ParkControl Park { get; private set; } = null!;
    public DecoGridControl Grid => Park.Grid;

    public Vector2Int DefaultSize { get; } = defaultSize;

    /// <summary>In cells, as it is turned now.</summary>
    public Vector2Int Size { get; private set; } = defaultSize;

    /// <summary>Its first column and row.</summary>
    public Vector2Int Point { get; private set; }

    public DecoGrid? StartDecoGrid => Grid.Get(Point);

    public DirectionType Direction { get; private set; }

    /// <summary>The player has moved it, and it stays there.</summary>
    public Action? OnMoved { get; set; }

    /// <summary>For what only looks for a place.</summary>
    public void SetUpDummy(ParkControl park, DirectionType direction)
    {
        (Park, Direction) = (park, direction);
        Size = Turned(direction);
    }

    /// <summary>Puts the object on its cells. It takes them when its paths are closed.</summary>
    /// <param name="degrees">Where it faces; the nearest quarter turn is taken.</param>
    public void SetUp(IGridObject gridObject, ParkControl park, Vector2Int startPoint, int degrees)
    {
        SetUpDummy(park, DecoManager.GetGridDirectionType(degrees));
        (GridObject, Point) = (gridObject, startPoint);
        if (!gridObject.IsNonInstallableAreaDeco)
            CreateGridDisplay();
        ApplyPosition();
    }

    Vector2Int Turned(DirectionType direction) => (int)direction % 2 == 0 ? DefaultSize : new(DefaultSize.Y, DefaultSize.X);

    /// <summary>The middle of its cells, if it began there.</summary>
    public Vector3 PlaceAt(ParkControl park, Vector2Int start)
        => park.CachedTransform.TransformPoint(park.CalculatePosition(start, Size)) + new Vector3(0, GridObject.OffsetHeight, 0);

    /// <summary>Puts the object where it belongs, and turns it as it stands there.</summary>
    public void ApplyPosition()
    {
        GridObject.CachedTransform.Position = PlaceAt(Park, Point);
        ApplyRotation();
    }

    void ApplyRotation()
        => GridObject.CachedTransform.Euler = new Vector3(0, Park.CachedTransform.Euler.Y + (int)Direction * 90 + GridObject.ModelYaw, 0);

    /// <summary>For what waits until it is needed again: its island would stay in memory for it after the player has left.</summary>
    public void LeavePark() => Park = null!;

    public void CloseGrid() => Grid.Close(GridObject, Point, Size);
    public void OpenGrid() => Grid.Open(GridObject);

    /// <summary>Whether a decoration or the park's edge is that many cells in front of it.</summary>
    public bool IsExistDecoInFront(int distance)
    {
        var (low, high) = (Point + new Vector2Int((Size.X - 1) / 2, (Size.Y - 1) / 2), Point + new Vector2Int(Size.X / 2, Size.Y / 2));
        var step = DecoManager.GetStep(Direction) * distance;
        for (var x = Math.Min(low.X, low.X + step.X); x <= Math.Max(high.X, high.X + step.X); x++)
            for (var y = Math.Min(low.Y, low.Y + step.Y); y <= Math.Max(high.Y, high.Y + step.Y); y++)
                if (Grid[x, y] is not { } cell || cell.UseDeco is DecoControl other && other != GridObject)
                    return true;
        return false;
    }

    public void Dispose() => display?.Dispose();
}
