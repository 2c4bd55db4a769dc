using Authoring.Clay;

namespace Authoring.Models.Islands;

/// <summary>A flat lawn to build on. Sizes count the squares of 0.5 units on which things are placed.</summary>
public sealed record Park(int Id, Vector2 Middle, int Columns, int Rows)
{
    public Vector2 Size => new Vector2(Columns, Rows) * 0.5f;

    /// <summary>How far a point lies outside; negative within.</summary>
    public float Distance(Vector2 p, float round = 0f)
    {
        var q = Vector2.Abs(p - Middle) - Size / 2f + new Vector2(round);
        return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0f) - round;
    }
}

/// <summary>
/// The plan of an island, seen from above: its shore, its steps, its parks and the paths between them. The ground, its
/// picture, the sea and everything that is placed follow from it.
/// </summary>
public sealed record Island(float Radius, Park[] Parks, Vector2[][] Paths, Func<Vector2, float>[] Steps)
{
    public const float PathWidth = 1.5f;
    const float Lawn = 0.45f, Step = 0.7f;

    public static readonly Island First = new(18.6f,
        [
            new(101001, new(-7f, 3f), 20, 16),
            new(101002, new(7f, 3f), 20, 16),
            new(101003, new(-6.4f, -7.9f), 16, 10),
            new(101004, new(6.4f, -7.9f), 16, 10),
            new(101005, new(2.7f, 11.9f), 26, 8),
        ],
        [
            [new(0.2f, -17.2f), new(-0.5f, -13.5f), new(0.4f, -10f), new(0, -6f), new(0, -2.6f), new(0.2f, 2f), new(-0.1f, 9f)],
            [new(-13.6f, 0.5f), new(-12.6f, -2.3f), new(-8f, -2.7f), new(0, -2.6f), new(8f, -2.7f), new(12.6f, -2.3f), new(13.6f, 0.5f)],
            [new(-0.1f, 9f), new(-5.4f, 9f), new(-9.5f, 9.1f), new(-13f, 9f), new(-13.8f, 5f), new(-13.6f, 0.5f)],
            [new(-0.1f, 9f), new(5.4f, 9f), new(9.5f, 9.1f), new(13f, 9f), new(13.8f, 5f), new(13.6f, 0.5f)],
        ],
        [p => p.Y + 4.5f - 0.012f * p.X * p.X + 0.35f * MathF.Sin(p.X * 0.5f), p => p.Y - 7.85f + 0.08f * MathF.Sin(p.X * 0.8f)]);

    /// <summary>Three terraces above a wide bay, and a pool of hot water on the uppermost.</summary>
    public static readonly Island Second = new(19f,
        [
            new(102001, new(-7.2f, 2.6f), 22, 16),
            new(102002, new(7.2f, 2.6f), 22, 16),
            new(102003, new(-4.5f, -7.9f), 24, 10),
            new(102004, new(5.7f, 12f), 16, 8),
        ],
        [
            [
                new(5.6f, -14.6f), new(4.7f, -12f), new(4.3f, -9.4f), new(3f, -7f), new(3f, -3.1f), new(0.2f, -3.2f),
                new(0, 1.6f), new(0, 8.7f), new(-1.6f, 11.4f),
            ],
            [new(-14.3f, -1.3f), new(-12f, -3.1f), new(-5f, -3.1f), new(0.2f, -3.2f), new(5f, -3f), new(12f, -3f), new(14.3f, -1.1f)],
            [
                new(-14.3f, -1.3f), new(-14.3f, 3.2f), new(-14.5f, 8.4f), new(-10.8f, 8.8f), new(-5f, 8.6f), new(0, 8.7f),
                new(5f, 8.7f), new(10.8f, 8.8f), new(14.5f, 8.4f), new(14.3f, 3.2f), new(14.3f, -1.1f),
            ],
        ],
        [
            static p => p.Y + 4.75f - 0.006f * p.X * p.X + 0.12f * MathF.Sin(p.X * 0.7f),
            static p => p.Y - 7.3f + 0.07f * MathF.Sin(p.X * 0.9f),
            static p => p.Y - 15.4f + 0.004f * p.X * p.X,
        ])
    {
        // Broad, highest in the north, with a bay in the south-east.
        Coast = static angle => 0.963f + 0.048f * MathF.Cos(angle * 2f) + 0.021f * MathF.Sin(angle * 3f + 0.7f)
            + 0.0135f * MathF.Sin(angle * 7f)
            + 0.18f * Bump(angle, 1.57f, 0.8f) - 0.1445f * Bump(angle, -1.16f, 0.3f) + 0.058f * Bump(angle, -0.62f, 0.2f),
        Soil = Soil.Autumn,
        Pool = (new(-5.4f, 12.2f), 2.5f),
    };

    /// <summary>1 in one direction, and less beside it.</summary>
    static float Bump(float angle, float at, float width)
    {
        var off = MathF.IEEERemainder(angle - at, MathF.Tau) / width;
        return MathF.Exp(-off * off);
    }

    /// <summary>The share of the radius at which the shore lies in each direction.</summary>
    public Func<float, float> Coast { get; init; }
        = static angle => 1f + 0.035f * MathF.Sin(angle * 2f + 0.6f) + 0.03f * MathF.Sin(angle * 3f - 1f)
            + 0.018f * MathF.Sin(angle * 5f + 2f) + 0.008f * MathF.Sin(angle * 11f);

    public Soil Soil { get; init; } = Soil.Spring;

    /// <summary>A round basin, if its radius is above 0.</summary>
    public (Vector2 Middle, float Radius) Pool { get; init; }

    const float Basin = 0.55f;

    const int GridSize = 500;
    const float GridCell = 0.1f, GridReach = GridSize * GridCell / 2f;
    readonly Lazy<float[,]> pathGrid = new(() => MeasurePaths([.. Paths.Select(Smooth)]));

    /// <summary>The distance from the middle to the shore.</summary>
    public float Shore(float angle) => Radius * Coast(angle);

    /// <summary>How far inland a point lies; negative in the sea.</summary>
    public float Inland(Vector2 p) => Shore(MathF.Atan2(p.Y, p.X)) - p.Length();

    /// <summary>How far a point lies from the rim of the nearest path; negative on it.</summary>
    public float FromPath(Vector2 p)
    {
        // Read from a grid: the picture alone asks for millions of points.
        var at = Vector2.Clamp((p + new Vector2(GridReach)) / GridCell, Vector2.Zero, new Vector2(GridSize - 1.001f));
        var (x, y) = ((int)at.X, (int)at.Y);
        var (fx, fy) = (at.X - x, at.Y - y);
        var grid = pathGrid.Value;
        return float.Lerp(float.Lerp(grid[x, y], grid[x + 1, y], fx), float.Lerp(grid[x, y + 1], grid[x + 1, y + 1], fx), fy);
    }

    static float[,] MeasurePaths(Vector2[][] curves)
    {
        var grid = new float[GridSize, GridSize];
        Parallel.For(0, GridSize, x =>
        {
            for (var y = 0; y < GridSize; y++)
                grid[x, y] = MeasurePath(curves, new Vector2(x, y) * GridCell - new Vector2(GridReach));
        });
        return grid;
    }

    static float MeasurePath(Vector2[][] curves, Vector2 p)
    {
        var nearest = float.MaxValue;
        foreach (var curve in curves)
            for (var i = 1; i < curve.Length; i++)
            {
                var (edge, w) = (curve[i] - curve[i - 1], p - curve[i - 1]);
                nearest = MathF.Min(nearest, (w - edge * Math.Clamp(Vector2.Dot(w, edge) / edge.LengthSquared(), 0f, 1f)).LengthSquared());
            }
        return MathF.Sqrt(nearest) - PathWidth / 2f;
    }

    /// <summary>Above the uppermost lawn.</summary>
    public float Top => Lawn + Step * Steps.Length + 0.1f;

    public float Height(Vector2 p)
    {
        var inland = Inland(p);
        var beach = -0.75f + 1.1f * Rise(-2.2f, 2f, inland);
        var height = beach + (Lawn - 0.35f) * Rise(1.9f, 2.6f, inland);
        // Towards the beach the steps fade away.
        var width = StepWidth(p);
        foreach (var step in Steps)
            height += Step * Rise(-width, width, step(p)) * Rise(2.1f, 3.2f, inland);
        return Pool.Radius > 0f ? height - Basin * Rise(Pool.Radius + 0.1f, Pool.Radius - 0.5f, Vector2.Distance(p, Pool.Middle)) : height;
    }

    /// <summary>Half the way from a step's foot to its crest: where a path crosses, it runs out into a ramp.</summary>
    public float StepWidth(Vector2 p) => 0.3f + 1.3f * Rise(0.55f, -0.3f, FromPath(p));

    public Vector3 Place(float x, float z) => new(x, Height(new Vector2(x, z)), z);

    static float Rise(float from, float to, float x) => Soft.Step(from, to, x);

    /// <summary>Rounds the corners of a path off.</summary>
    static Vector2[] Smooth(Vector2[] corners)
    {
        for (var round = 0; round < 3; round++)
        {
            var next = new List<Vector2> { corners[0] };
            for (var i = 1; i < corners.Length; i++)
                next.AddRange([Vector2.Lerp(corners[i - 1], corners[i], 0.25f), Vector2.Lerp(corners[i - 1], corners[i], 0.75f)]);
            next.Add(corners[^1]);
            corners = [.. next];
        }
        return corners;
    }
}
