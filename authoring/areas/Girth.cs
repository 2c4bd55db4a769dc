using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>How much room a model takes: below, where Mewkins walk, above them in layers, and as a whole.</summary>
public sealed record Girth(Bounds Low, IReadOnlyList<Bounds> High, Bounds Whole)
{
    /// <summary>A Mewkin fits below what begins higher.</summary>
    const float HeadHeight = 1.05f;

    /// <summary>About as thick is a layer: beside a ridge or a trunk, one taps what lies behind.</summary>
    const float LayerHeight = 0.7f;

    /// <summary>Who goes around a corner keeps this far off.</summary>
    const float Margin = 0.08f;

    public static Girth Of(SceneObject model)
    {
        var triangles = model.FindAll<MeshRenderer>(inactive: true)
            .SelectMany(renderer => Triangles(renderer.Mesh!, renderer.Transform.LocalToWorld * model.Transform.WorldToLocal)).ToList();
        var whole = Bounds.Empty;
        foreach (var (a, b, c) in triangles)
            whole = whole.With(a).With(b).With(c);
        var layers = (int)MathF.Ceiling((whole.Max.Y - HeadHeight) / LayerHeight);
        return new Girth(
            Between(triangles, float.MinValue, HeadHeight),
            [.. Enumerable.Range(0, Math.Max(layers, 0))
                .Select(layer => Between(triangles, HeadHeight + layer * LayerHeight, HeadHeight + (layer + 1) * LayerHeight))
                .Where(static box => !box.IsEmpty)],
            whole);
    }

    /// <summary>What lies between two heights, also of triangles that have no corner there.</summary>
    static Bounds Between(List<(Vector3 A, Vector3 B, Vector3 C)> triangles, float from, float to)
    {
        var box = Bounds.Empty;
        foreach (var (a, b, c) in triangles)
        {
            Take(a, b);
            Take(b, c);
            Take(c, a);
        }
        return box;

        void Take(Vector3 a, Vector3 b)
        {
            if (Math.Max(a.Y, b.Y) < from || Math.Min(a.Y, b.Y) >= to)
                return;
            box = box.With(AtHeight(a, b, from)).With(AtHeight(a, b, to));
        }
    }

    /// <summary>Where an edge passes a height, or its end towards it.</summary>
    static Vector3 AtHeight(Vector3 a, Vector3 b, float height)
    {
        var rise = b.Y - a.Y;
        return Math.Abs(rise) < 1e-5f ? a : Vector3.Lerp(a, b, Math.Clamp((height - a.Y) / rise, 0f, 1f));
    }

    static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangles(Mesh mesh, Matrix4x4 place)
    {
        var points = Array.ConvertAll(mesh.Positions, point => Vector3.Transform(point, place));
        return mesh.Triangles.Chunk(3).Select(corner => (points[corner[0]], points[corner[1]], points[corner[2]]));
    }

    /// <summary>What is slim at its foot or its top takes no more room there; one can walk below a high crown.</summary>
    public void Enclose(SceneObject target, bool isPassable)
    {
        Add(target, Low.Grown(new Vector3(Margin, 0, Margin)), isPassable);
        foreach (var layer in High)
            Add(target, layer, isPassable);
    }

    static void Add(SceneObject target, Bounds box, bool isPassable)
    {
        var collider = target.Add<BoxCollider>();
        (collider.Center, collider.Size, collider.IsTrigger) = (box.Center, box.Size, isPassable);
    }
}
