using System.Numerics;
using Engine.Rendering;

namespace Engine.Physics;

/// <summary>
/// Looks for active colliders along a way, by a mask with a bit for each layer. Several hits come nearest first, as many
/// as the buffer holds. A body that touches something at its start meets it after no way, even on a way of no length.
/// </summary>
public static class Cast
{
    public const int AllLayers = -1;

    /// <summary>What the ray starts in is not met.</summary>
    public static int Ray(Ray ray, float length, Span<Hit> hits, int layers = AllLayers)
        => World.Current.Colliders.MeetRay(ray, length, layers, hits);

    public static bool Ray(Ray ray, float length, out Hit hit, int layers = AllLayers)
    {
        hit = default;
        return Ray(ray, length, new Span<Hit>(ref hit), layers) > 0;
    }

    /// <summary>How far away a ray meets what a renderer shows. Looks at every triangle: meant for a finger, not for each frame.</summary>
    public static float? Ray(Ray ray, float length, MeshRenderer shown)
    {
        var toMesh = shown.Transform.WorldToLocal;
        var local = new Ray(Vector3.Transform(ray.Origin, toMesh), Vector3.TransformNormal(ray.Direction, toMesh));
        return shown.Mesh is { } mesh && mesh.Bounds.IsMetBy(local, length) ? MeshTree.Meet(mesh, local, length) : null;
    }

    public static int Sphere(Vector3 center, float radius, Vector3 direction, float length, Span<Hit> hits, int layers = AllLayers)
        => Sweep(ConvexShape.Sphere(center, radius), direction, length, hits, layers);

    public static bool Sphere(Vector3 center, float radius, Vector3 direction, float length, out Hit hit, int layers = AllLayers)
    {
        hit = default;
        return Sphere(center, radius, direction, length, new Span<Hit>(ref hit), layers) > 0;
    }

    public static int Box(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float length, Span<Hit> hits,
        int layers = AllLayers)
        => Sweep(ConvexShape.Box(center, halfSize, rotation), direction, length, hits, layers);

    public static bool Box(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float length, out Hit hit,
        int layers = AllLayers)
    {
        hit = default;
        return Box(center, halfSize, rotation, direction, length, new Span<Hit>(ref hit), layers) > 0;
    }

    static int Sweep(in ConvexShape shape, Vector3 direction, float length, Span<Hit> hits, int layers)
    {
        direction = direction == Vector3.Zero ? Vector3.UnitZ : Vector3.Normalize(direction);
        return World.Current.Colliders.MeetSweep(new Sweep(shape, direction, length), layers, hits);
    }
}

/// <summary>The active colliders that touch a place, in no certain order.</summary>
public static class Overlap
{
    public static int Sphere(Vector3 center, float radius, Span<Collider> found, int layers = Cast.AllLayers)
        => World.Current.Colliders.Touching(ConvexShape.Sphere(center, radius), layers, found);

    public static int Box(Vector3 center, Vector3 halfSize, Quaternion rotation, Span<Collider> found, int layers = Cast.AllLayers)
        => World.Current.Colliders.Touching(ConvexShape.Box(center, halfSize, rotation), layers, found);
}
