using System.Numerics;

namespace Engine.Particles;

enum ShapeKind { Point, Ball, Dome, Cone, Ring, Box }

/// <summary>
/// Where particles are born around their emitter, and which way they leave: away from the middle, or upwards, the
/// object's own Y. Turn the object to aim elsewhere.
/// </summary>
public readonly struct EmitterShape
{
    readonly ShapeKind kind;
    readonly float radius, angle, fill;
    readonly Vector3 size;

    EmitterShape(ShapeKind kind, float radius, float angle = 0, float fill = 1, Vector3 size = default)
        => (this.kind, this.radius, this.angle, this.fill, this.size) = (kind, radius, angle, fill, size);

    /// <summary>One point, upwards.</summary>
    public static EmitterShape Point => default;

    /// <summary>Always the same place, upwards.</summary>
    public static EmitterShape At(Vector3 place) => new(ShapeKind.Point, 0, size: place);

    /// <param name="radius">Its size.</param>
    /// <param name="fill">1: anywhere inside; 0: only on the surface.</param>
    public static EmitterShape Ball(float radius, float fill = 1) => new(ShapeKind.Ball, radius, fill: fill);

    /// <summary>The upper half of a ball.</summary>
    public static EmitterShape Dome(float radius, float fill = 1) => new(ShapeKind.Dome, radius, fill: fill);

    /// <summary>From a flat disc upwards, leaning outwards by up to the angle.</summary>
    public static EmitterShape Cone(float angle, float radius = 0) => new(ShapeKind.Cone, radius, angle);

    /// <summary>A flat ring; particles leave it outwards, raised by the angle.</summary>
    public static EmitterShape Ring(float radius, float angle = 0, float fill = 0) => new(ShapeKind.Ring, radius, angle, fill);

    /// <summary>Anywhere in a box, upwards.</summary>
    public static EmitterShape Box(float width, float height, float depth)
        => new(ShapeKind.Box, 0, size: new Vector3(width, height, depth));

    internal void Pick(ref Chance chance, out Vector3 place, out Vector3 direction)
    {
        (place, direction) = (default, Vector3.UnitY);
        switch (kind)
        {
            case ShapeKind.Point:
                place = size;
                break;
            case ShapeKind.Ball or ShapeKind.Dome:
                direction = OnBall(ref chance);
                if (kind == ShapeKind.Dome)
                    direction.Y = Math.Abs(direction.Y);
                place = direction * (radius * MathF.Cbrt(1 - fill * chance.Next()));
                break;
            case ShapeKind.Cone:
                var (out1, share) = (Around(ref chance), MathF.Sqrt(chance.Next()));
                place = out1 * (radius * share);
                direction = Raised(out1, 90 - angle * share);
                break;
            case ShapeKind.Ring:
                var out2 = Around(ref chance);
                place = out2 * (radius * MathF.Sqrt(1 - fill * chance.Next()));
                direction = Raised(out2, angle);
                break;
            case ShapeKind.Box:
                place = new Vector3(chance.Signed(), chance.Signed(), chance.Signed()) * size / 2;
                break;
        }
    }

    static Vector3 OnBall(ref Chance chance)
    {
        var height = chance.Signed();
        return Around(ref chance) * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
    }

    static Vector3 Around(ref Chance chance)
    {
        var (sin, cos) = MathF.SinCos(chance.Next() * MathF.Tau);
        return new Vector3(cos, 0, sin);
    }

    static Vector3 Raised(Vector3 outwards, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return outwards * cos + new Vector3(0, sin, 0);
    }
}
