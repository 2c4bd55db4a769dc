/*
 * Describes a circle on the XZ plane and answers questions about it: containment, overlap with
 * circles and segments, crossing points, tangents, and circles through two points. Points given in
 * three dimensions are converted with MathXZ, the calculation runs on Vector2, and results are
 * converted back. Methods that yield points or shapes return how many are valid and fill the out
 * parameters from the first on; the rest keep a default. CalculateTangent reduces its task to
 * CalculateIntersect with a helper circle.
 */
namespace Vorneth;

public struct CircleXZ(Vector2 center, float radius)
{
    public static readonly CircleXZ Default = new(Vector2.Zero, 1);

    public Vector2 center = center;
    public float radius = radius;

    public CircleXZ(Vector3 center, float radius) : this(MathXZ.To2D(center), radius) { }

    public readonly Vector3 center3D => MathXZ.To3D(center);

    /// <summary>
    /// The rim belongs to the circle, which is why CalculateTangent finds nothing for a point on
    /// it.
    /// </summary>
    public readonly bool Contains(Vector2 point) => Vector2.Distance(point, center) <= radius;
    public readonly bool Contains(Vector3 point) => Contains(MathXZ.To2D(point));

    /// <summary>The point of the rim towards the given one; the centre when there is no direction.</summary>
    public readonly Vector3 CalculateNearestOuterPoint(Vector3 point)
        => MathXZ.To3D(center + MathXZ.Normalize(MathXZ.To2D(point) - center) * radius);

    /// <summary>
    /// Compares squares to spare the root; circles that just touch count as colliding.
    /// </summary>
    public readonly bool IsCollisionTo(CircleXZ other)
        => Vector2.DistanceSquared(center, other.center) <= (radius + other.radius) * (radius + other.radius);

    public readonly bool IsCollisionTo(SegmentXZ segment)
    {
        var along = segment.end - segment.start;
        var toCenter = center - segment.start;
        // The projection of the centre onto the segment, times the segment's length. Below 0 the
        // start is nearest, above the squared length the end, and in between a point on the
        // segment.
        var t = MathXZ.Dot(along, toCenter);
        if (t < 0)
            return radius >= toCenter.Length();
        var lengthSquared = along.LengthSquared();
        if (t > lengthSquared)
            return Vector2.DistanceSquared(center, segment.end) < radius * radius;
        // Pythagoras gives the squared distance to the line. For a segment from (0, 0) to (4, 0)
        // and a centre at (2, 1), t is 8 and the result 5 - 8 * (8 / 16) = 1.
        return toCenter.LengthSquared() - t * (t / lengthSquared) < radius * radius;
    }

    /// <summary>Where the rims meet.</summary>
    /// <returns>How many of the points are filled.</returns>
    public readonly int CalculateIntersect(CircleXZ other, out Vector3 p1, out Vector3 p2)
    {
        p1 = p2 = default;
        var a = center - other.center;
        var distanceSquared = a.LengthSquared();
        // Circles with one centre have no single crossing, and the division further down needs a
        // distance above 0.
        if (distanceSquared == 0 || distanceSquared > (radius + other.radius) * (radius + other.radius))
            return 0;
        // The distance from this centre to the line through both crossings, times the distance of
        // the centres. With radii of 5 and centres at (0, 0) and (6, 0) it is 18, which puts the
        // foot at (3, 0).
        var k = MathXZ.Dot(center, a)
            + ((radius - other.radius) * (radius + other.radius) - MathXZ.Dot(a, other.center + center)) / 2;
        var d = radius * radius * distanceSquared - k * k;
        // A negative d means that one circle lies within the other. Values close to 0 pass, so
        // that rounding doesn't lose a touching point.
        if (d <= 0 && !MathXZ.AreClose(d, 0))
            return 0;
        var foot = center - a * k / distanceSquared;
        p1 = MathXZ.To3D(foot);
        if (d <= 0)
            return 1;
        // Half the chord, at right angles to the line of centres. In the example d is 576, so half
        // is (0, -4) and the points are (3, -4) and (3, 4).
        var half = new Vector2(-a.Y, a.X) * (MathF.Sqrt(d) / distanceSquared);
        p1 = MathXZ.To3D(foot + half);
        p2 = MathXZ.To3D(foot - half);
        return 2;
    }

    /// <summary>The segments from a point outside that touch the rim.</summary>
    public readonly int CalculateTangent(Vector3 point, out SegmentXZ s1, out SegmentXZ s2)
    {
        s1 = s2 = SegmentXZ.Default;
        if (Contains(point))
            return 0;
        var from = MathXZ.To2D(point);
        // A circle this small is treated as a point, and its only tangent leads to the centre.
        if (radius < MathXZ.Epsilon)
        {
            s1 = new SegmentXZ(from, center);
            return 1;
        }
        // By Thales, a circle whose diameter runs from the point to the centre meets the rim where
        // radius and tangent form a right angle. From (5, 0) to a radius of 3 around the origin,
        // each tangent is 4 long.
        var between = new CircleXZ((from + center) / 2, Vector2.Distance(from, center) / 2);
        if (CalculateIntersect(between, out var p1, out var p2) == 0)
            return 0;
        s1 = new SegmentXZ(point, p1);
        s2 = new SegmentXZ(point, p2);
        return 2;
    }

    /// <summary>Where the segment crosses the rim, from its start on.</summary>
    public readonly int WhereCollideWith(SegmentXZ segment, out Vector3 p1, out Vector3 p2)
    {
        p1 = p2 = default;
        var (direction, length) = (segment.Direction, segment.Length);
        var fromCenter = segment.start - center;
        var b = MathXZ.Dot(direction, fromCenter);
        var c = fromCenter.LengthSquared() - radius * radius;
        // The crossings solve t * t + 2 * b * t + c = 0, where t is the distance from the start;
        // this needs a direction of length 1.
        var d = b * b - c;
        // Either the start is outside and the segment leads away, or its line misses the circle.
        if ((b > 0 && c > 0) || d < 0)
            return 0;
        // For radius 1 around the origin and a segment from (-3, 0) to (3, 0), b is -3, c is 8 and
        // d is 1, so the crossings lie at 2 and 4.
        var (t1, t2) = (-b - MathF.Sqrt(d), -b + MathF.Sqrt(d));
        var enters = t1 >= 0 && t1 <= length;
        if (enters)
            p1 = MathXZ.To3D(segment.start + direction * t1);
        // The segment ends before it would leave the circle, so at most the entry counts.
        if (t2 > length)
            return enters ? 1 : 0;
        var exit = MathXZ.To3D(segment.start + direction * t2);
        // The segment starts inside, so the exit is its first and only crossing.
        if (!enters)
            p1 = exit;
        else if (!MathXZ.AreSame(p1, exit))
        {
            p2 = exit;
            return 2;
        }
        return 1;
    }

    /// <summary>The circles of that radius through both points.</summary>
    public static int Create(Vector3 a, Vector3 b, float radius, out CircleXZ c1, out CircleXZ c2)
    {
        c1 = c2 = Default;
        if (MathXZ.AreSame(a, b))
            return 0;
        var end = MathXZ.To2D(b);
        var middle = (MathXZ.To2D(a) + end) / 2;
        var half = end - middle;
        var halfSquared = half.LengthSquared();
        // No circle reaches both points if they are further apart than its diameter.
        if (radius * radius < halfSquared || halfSquared <= 0)
            return 0;
        // Both centres lie on the perpendicular through the middle. For (0, 0), (6, 0) and radius
        // 5, aside is (0, -4), which gives the centres (3, -4) and (3, 4).
        var aside = new Vector2(half.Y, -half.X) * MathF.Sqrt(radius * radius / halfSquared - 1);
        c1 = new CircleXZ(middle + aside, radius);
        c2 = new CircleXZ(middle - aside, radius);
        return 2;
    }
}
