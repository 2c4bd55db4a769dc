/*
 * Turns a list of points into a flat strip mesh, and does so late: the property setters go through
 * Set, which stores the value and marks the mesh stale, and the next read of CurrentMesh rebuilds
 * it once for all changes. Build places a pair of vertices at each point, SideAt says how far
 * apart they lie, and Direction gives it the ways in and out of that point. The one mesh is
 * refilled in place and destroyed with its renderer.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws a strip through points of the object's space, flat across an axis.</summary>
public sealed class LineRenderer : Renderer
{
    [Saved] Vector3[] points = [];
    [Saved] float width = 0.1f;
    [Saved] Color color = Color.White;
    [Saved] Vector3 facing = Vector3.UnitY;
    [Saved] bool closed;
    readonly Mesh mesh = new() { Name = "Line" };
    /// <summary>
    /// Starts true so that the first read builds. Writing into the array that Points returns
    /// doesn't set it; assigning the array again does.
    /// </summary>
    bool stale = true;

    public LineRenderer() => CastsShadow = false;

    public Vector3[] Points { get => points; set => Set(ref points, value); }
    public float Width { get => width; set => Set(ref width, value); }
    public Color Color { get => color; set => Set(ref color, value); }

    /// <summary>The side that shows; upwards for lines on the ground.</summary>
    public Vector3 Facing { get => facing; set => Set(ref facing, value); }

    /// <summary>The last point leads back to the first.</summary>
    public bool Closed { get => closed; set => Set(ref closed, value); }

    protected internal override Mesh? CurrentMesh
    {
        get
        {
            // Build needs two points, as it divides by count - 1.
            if (points.Length < 2)
                return null;
            if (stale)
                Build();
            return mesh;
        }
    }

    void Set<T>(ref T field, T value) => (field, stale) = (value, true);

    protected override void OnCreate()
    {
        if (SharedMaterial is null)
            SharedMaterial = SpriteMaterial.Shared;
        base.OnCreate();
    }

    protected override void OnDestroy() => mesh.Destroy();

    /// <summary>Two vertices a point, moved along the corner's middle line so that the strip keeps its width.</summary>
    void Build()
    {
        stale = false;
        // A closed strip repeats its first point: 4 points give 5 pairs, so u reaches 1 there
        // instead of falling back to 0.
        var count = points.Length + (closed ? 1 : 0);
        var (positions, uvs, triangles) = (new Vector3[count * 2], new Vector2[count * 2], new int[(count - 1) * 6]);
        for (var i = 0; i < count; i++)
        {
            var at = points[i % points.Length];
            var side = SideAt(i % points.Length) * (width / 2);
            (positions[i * 2], positions[i * 2 + 1]) = (at - side, at + side);
            (uvs[i * 2], uvs[i * 2 + 1]) = (new Vector2(i / (count - 1f), 0), new Vector2(i / (count - 1f), 1));
            if (i == 0)
                continue;
            var first = i * 2 - 2;
            new[] { first, first + 1, first + 3, first + 3, first + 2, first }.CopyTo(triangles, (i - 1) * 6);
        }
        (mesh.Positions, mesh.Uvs, mesh.Triangles) = (positions, uvs, Mesh.Pack(triangles));
        mesh.Normals = Enumerable.Repeat(facing, positions.Length).ToArray();
        mesh.Colors = Enumerable.Repeat(color.Packed(), positions.Length).ToArray();
        mesh.Changed();
    }

    Vector3 SideAt(int i)
    {
        var into = Direction(i - 1, i);
        var away = Direction(i, i + 1);
        // Open ends and doubled points lack a direction and borrow the other one.
        var (a, b) = (Vector3.Cross(facing, into ?? away ?? Vector3.UnitX), Vector3.Cross(facing, away ?? into ?? Vector3.UnitX));
        // With a facing of length 1 at right angles to the line, a straight run sums to length 2
        // and factor 1; a right-angled corner sums to 1.41 and is widened by 1.41.
        var middle = a + b;
        // Sharp turns would reach far out; they are cut at twice the width.
        return middle.LengthSquared() < 1e-4f ? a : Vector3.Normalize(middle) * Math.Min(2f, 2f / middle.Length());
    }

    Vector3? Direction(int from, int to)
    {
        if (!closed && (from < 0 || to >= points.Length))
            return null;
        // Adding the length wraps -1 to the last point.
        var way = points[(to + points.Length) % points.Length] - points[(from + points.Length) % points.Length];
        return way.LengthSquared() < 1e-10f ? null : Vector3.Normalize(way);
    }
}
