using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// A convex body in the world: a box, line, point or triangle, grown by a radius. A sphere is a grown point, a capsule
/// a grown line.
/// </summary>
readonly struct ConvexShape
{
    readonly Vector3 center, x, y, z;
    readonly bool isTriangle;

    ConvexShape(Vector3 center, Vector3 x, Vector3 y, Vector3 z, float radius, bool isTriangle = false)
        => (this.center, this.x, this.y, this.z, Radius, this.isTriangle) = (center, x, y, z, radius, isTriangle);

    public float Radius { get; }

    /// <param name="x">From the centre to a side, like <paramref name="y"/> and <paramref name="z"/>; they may stand askew.</param>
    public static ConvexShape Box(Vector3 center, Vector3 x, Vector3 y, Vector3 z) => new(center, x, y, z, 0f);

    public static ConvexShape Box(Vector3 center, Vector3 halfSize, Quaternion rotation) => Box(
        center,
        Vector3.Transform(new(halfSize.X, 0, 0), rotation),
        Vector3.Transform(new(0, halfSize.Y, 0), rotation),
        Vector3.Transform(new(0, 0, halfSize.Z), rotation));

    public static ConvexShape Sphere(Vector3 center, float radius) => new(center, default, default, default, radius);
    public static ConvexShape Capsule(Vector3 from, Vector3 to, float radius)
        => new((from + to) / 2, (to - from) / 2, default, default, radius);
    public static ConvexShape Triangle(Vector3 a, Vector3 b, Vector3 c) => new(a, b - a, c - a, default, 0f, isTriangle: true);

    public Vector3 Center => isTriangle ? center + (x + y) / 3 : center;

    public ConvexShape Moved(Vector3 by) => new(center + by, x, y, z, Radius, isTriangle);

    /// <summary>The outermost point in a direction, without the radius.</summary>
    public Vector3 Support(Vector3 direction)
    {
        var (dx, dy) = (Vector3.Dot(x, direction), Vector3.Dot(y, direction));
        if (isTriangle)
            return dx <= 0 && dy <= 0 ? center : dx > dy ? center + x : center + y;
        var dz = Vector3.Dot(z, direction);
        return center + (dx < 0 ? -x : x) + (dy < 0 ? -y : y) + (dz < 0 ? -z : z);
    }

    public Bounds Bounds
    {
        get
        {
            if (isTriangle)
                return Engine.Bounds.Empty.With(center).With(center + x).With(center + y);
            var half = Vector3.Abs(x) + Vector3.Abs(y) + Vector3.Abs(z) + new Vector3(Radius);
            return new Bounds(center - half, center + half);
        }
    }
}
