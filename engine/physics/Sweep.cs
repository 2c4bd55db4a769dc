using System.Numerics;

namespace Engine.Physics;

/// <summary>A body on its way along a straight line; a point makes it a ray.</summary>
readonly struct Sweep(ConvexShape shape, Vector3 direction, float length)
{
    public readonly ConvexShape Shape = shape;
    public readonly Vector3 Direction = direction;
    public readonly float Length = length;

    /// <summary>The box around the whole way.</summary>
    public readonly Bounds Bounds = shape.Bounds.With(shape.Moved(direction * length).Bounds);

    /// <summary>
    /// Goes on by the gap that is left until the gap is closed. A body that touches at the start is met after no way.
    /// </summary>
    public Contact? Meet(in ConvexShape other)
    {
        var way = 0f;
        for (var step = 0; step < 64; step++)
        {
            var gap = Gap.Between(Shape.Moved(Direction * way), other);
            if (gap.Distance <= Gap.Touching)
                return new Contact(way, gap.Point, way == 0f || gap.Direction == default ? -Direction : -gap.Direction);
            var approach = Vector3.Dot(Direction, gap.Direction);
            if (approach <= 0f)
                return null;
            way += gap.Distance / approach;
            if (way > Length)
                return null;
        }
        return null;
    }
}
