/*
 * Turns walk points into a denser list of trace points, each with a rate that shrinks with the
 * radius of its corner. For each inner point CreateCircle lays a circle through the corner,
 * GetIntersectPosition finds where to join and leave it, and AddArc fills in the steps between. A
 * corner is computed from the last point already written to output, so the points have to be
 * handled in order.
 */
namespace Mewkin2;

/// <summary>Rounds the corners of a route off. The walk still touches every point, the slower the tighter the corner there.</summary>
public static class CircularInterpolator
{
    /// <summary>
    /// Compared with squared distances: as a distance it is about 0.22.
    /// </summary>
    const float NearSquared = 0.05f;

    public static bool CreatePath(
        IReadOnlyList<MovePoint> points, float maxRadius, float minRadius, float curvePointInterval, int minCurvePoint,
        List<TracePoint>? output)
    {
        if (output is null)
            return false;
        output.Clear();
        for (var i = 0; i < points.Count; i++)
        {
            // The ends have no corner to round and keep the full rate. The first one also ensures
            // that output[^1] exists for all that follows.
            if (i == 0 || i == points.Count - 1)
            {
                output.Add(new TracePoint(points[i], 1f));
                continue;
            }
            var (from, corner, to) = (output[^1].Position, points[i].WorldPos, points[i + 1].WorldPos);
            var circle = CreateCircle(from, corner, to, maxRadius);
            var rate = circle.radius / maxRadius;
            // Outside these limits no arc is drawn: the corner alone is written, though still with
            // its rate.
            if (circle.radius >= maxRadius || circle.radius <= minRadius)
            {
                output.Add(new TracePoint(points[i], rate));
                continue;
            }
            var enter = GetIntersectPosition(circle, from, corner);
            Add(output, enter, rate);
            AddArc(output, circle, rate, enter, corner, CalculateSeparateCount(circle, curvePointInterval, minCurvePoint, enter, corner));
            // Written directly, as Add would drop the corner when the last arc point lies close to
            // it.
            output.Add(new TracePoint(points[i], rate));
            var leave = GetIntersectPosition(circle, to, corner);
            AddArc(output, circle, rate, corner, leave, CalculateSeparateCount(circle, curvePointInterval, minCurvePoint, corner, leave));
            // When the arc ends on the next point, that point is left to its own turn in the loop.
            // Written here too, it would make the next corner start from itself, without a
            // direction.
            if (!MathXZ.AreSame(leave, to))
                Add(output, leave, rate);
        }
        return true;
    }

    /// <summary>The circle within a corner that touches its point: wide when the way hardly turns, none when it turns back.</summary>
    public static CircleXZ CreateCircle(Vector3 p1, Vector3 p2, Vector3 p3, float maxRadius)
    {
        var (back, on) = (Direction(p1 - p2), Direction(p3 - p2));
        // The dot product is mapped from -1..1 to 0..1 and turned round. With a maxRadius of 2,
        // straight on (-1) gives 2, a right angle (0) gives 1 and turning back (1) gives 0.
        var radius = (1f - (Vector3.Dot(back, on) * 0.5f + 0.5f)) * maxRadius;
        var circle = new CircleXZ(p2 + Direction(back + on) * radius, radius);
        // Both neighbours are checked, the second against the circle that the first check may have
        // replaced.
        return CorrectCircleIfNeed(CorrectCircleIfNeed(circle, p1, p2, p3), p3, p2, p1);
    }

    /// <summary>Keeps a neighbour of the corner out of the circle.</summary>
    public static CircleXZ CorrectCircleIfNeed(CircleXZ circle, Vector3 check, Vector3 next, Vector3 select)
    {
        if (!circle.Contains(check))
            return circle;
        // Looks for circles through neighbour and corner with the neighbour's distance from the
        // old centre as radius. When the two lie too far apart for that, their own distance serves
        // as radius; if that fails as well, the circle stays as it was.
        if (CircleXZ.Create(check, next, Vector3.Distance(circle.center3D, check), out var c1, out var c2) == 0
            && CircleXZ.Create(check, next, Vector2.Distance(MathXZ.To2D(check), MathXZ.To2D(next)), out c1, out c2) == 0)
            return circle;
        // Of the two sides, the one nearer the other neighbour is the inside of the corner.
        return Vector3.DistanceSquared(c2.center3D, select) < Vector3.DistanceSquared(c1.center3D, select) ? c2 : c1;
    }

    /// <summary>Where the straight way from a neighbour meets the arc.</summary>
    public static Vector3 GetIntersectPosition(CircleXZ circle, Vector3 start, Vector3 basePosition)
    {
        // Uses the tangents from the neighbour, so that the straight way runs into the arc
        // smoothly, and takes the touching point nearer the corner. Without a tangent the nearest
        // point on the circle has to do.
        var count = circle.CalculateTangent(start, out var s1, out var s2);
        if (count == 0)
            return circle.CalculateNearestOuterPoint(start);
        var (t1, t2) = (MathXZ.To3D(s1.end), MathXZ.To3D(s2.end));
        return count == 2 && Vector3.DistanceSquared(t2, basePosition) < Vector3.DistanceSquared(t1, basePosition) ? t2 : t1;
    }

    public static int CalculateSeparateCount(CircleXZ circle, float interval, int minCount, Vector3 start, Vector3 end)
    {
        var cosine = Vector3.Dot(Direction(start - circle.center3D), Direction(end - circle.center3D));
        return Math.Max(minCount, (int)MathF.Ceiling(circle.radius * MathF.Abs(cosine) / interval));
    }

    /// <summary>A part of the way around the circle.</summary>
    public static Vector3 CreateSLerpPosition(CircleXZ circle, float t, Vector3 start, Vector3 end)
    {
        var (from, to) = (start - circle.center3D, end - circle.center3D);
        // Turning the radius, not mixing the positions, keeps each step as far from the centre as
        // the start is.
        var turn = Quaternion.Lerp(Quaternion.Identity, Turn(Direction(from), Direction(to)), t);
        return circle.center3D + Vector3.Transform(from, turn);
    }

    static void AddArc(List<TracePoint> output, CircleXZ circle, float rate, Vector3 start, Vector3 end, int count)
    {
        // Both ends are left to the caller: a count of 4 gives the steps 0.25, 0.5 and 0.75, a
        // count of 1 none.
        for (var i = 1; i < count; i++)
            Add(output, CreateSLerpPosition(circle, (float)i / count, start, end), rate);
    }

    static void Add(List<TracePoint> output, Vector3 position, float rate)
    {
        if (Vector3.DistanceSquared(output[^1].Position, position) > NearSquared)
            output.Add(new TracePoint(position, rate));
    }

    /// <summary>
    /// Too short a vector gives zero, where a division would give huge or invalid numbers.
    /// </summary>
    static Vector3 Direction(Vector3 v) => v.Length() is > MathXZ.Epsilon and var length ? v / length : Vector3.Zero;

    /// <summary>
    /// Expects unit vectors. Cross product and 1 + cosine, normalized, give the turn between them:
    /// at a right angle both parts have length 1 and become 0.707, which is a turn of 90 degrees.
    /// Near half a turn both vanish and can't be normalized.
    /// </summary>
    static Quaternion Turn(Vector3 from, Vector3 to)
    {
        var cosine = Vector3.Dot(from, to);
        // Half a turn has no axis of its own; on the ground it is the vertical one.
        return cosine < -0.99999f ? new Quaternion(0, 1, 0, 0) : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1f + cosine));
    }
}
