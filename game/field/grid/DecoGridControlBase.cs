namespace Mewkin2;

/// <summary>Points on the ground of a park, in rows and columns.</summary>
public abstract class DecoGridControlBase
{
    readonly DecoGrid[,] decoGrids;

    protected DecoGridControlBase(Transform transform, int height, int width, Vector3 start, float gridSize)
    {
        CachedTransform = transform;
        Height = height;
        Width = width;
        GridSize = gridSize;
        decoGrids = new DecoGrid[height, width];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var place = start + new Vector3(x, 0, y) * gridSize;
                decoGrids[y, x] = new DecoGrid(new Vector2Int(x, y), place, transform.TransformPoint(place));
            }
    }

    public Transform CachedTransform { get; }
    public int Height { get; }
    public int Width { get; }

    /// <summary>From one point to the next.</summary>
    public float GridSize { get; }

    /// <summary>None outside the grid.</summary>
    public DecoGrid? this[int x, int y] => IsOutRange(x, y) ? null : decoGrids[y, x];

    bool IsOutRange(int x, int y) => x < 0 || y < 0 || x >= Width || y >= Height;

    public DecoGrid? Get(Vector2Int point) => this[point.X, point.Y];
}
