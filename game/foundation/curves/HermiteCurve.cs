/*
 * Joins neighbouring points by cubic Hermite segments. SetPoints refills the list through
 * AddPoint, and Evaluate by time picks a segment and passes its two indices and a local fraction
 * to the other Evaluate. The search walks the list in order, so points must be added by rising
 * time.
 */
namespace Vorneth;

/// <summary>A flat curve through timed points with tangents.</summary>
public sealed class HermiteCurve
{
    public struct Point
    {
        public Vector2 point;
        public Vector2 inTangent;
        public Vector2 outTangent;

        /// <summary>When the curve passes here; the points follow one another in time.</summary>
        public float time;
    }

    readonly List<Point> pointList = [];
    float totalTime;

    public void AddPoint(Vector2 point, Vector2 inTangent, Vector2 outTangent, float time)
    {
        pointList.Add(new Point
        {
            point = point,
            inTangent = MathXZ.Normalize(inTangent),
            outTangent = MathXZ.Normalize(outTangent),
            time = time,
        });
        totalTime += time;
    }

    public bool SetPoints(Vector2[] points, Vector2[] inTangents, Vector2[] outTangents, float[] times)
    {
        // Arrays of unequal length are refused before anything is cleared, so the former points
        // stay.
        if (points.Length != inTangents.Length || points.Length != outTangents.Length || points.Length != times.Length)
            return false;
        pointList.Clear();
        totalTime = 0;
        for (var i = 0; i < points.Length; i++)
            AddPoint(points[i], inTangents[i], outTangents[i], times[i]);
        return true;
    }

    /// <summary>Beyond the last point the curve stays there.</summary>
    public Vector2 Evaluate(float time)
    {
        time = Math.Min(time, totalTime);
        for (var i = 0; i + 1 < pointList.Count; i++)
        {
            // With points at 0, 2 and 4, a time of 3 passes over the first pair and gives (3 - 2)
            // / (4 - 2) = 0.5 in the second.
            var (from, to) = (pointList[i].time, pointList[i + 1].time);
            if (time <= to)
                return Evaluate(i, i + 1, (time - from) / (to - from));
        }
        return pointList.Count > 0 ? pointList[^1].point : Vector2.Zero;
    }

    public Vector2 Evaluate(int i1, int i2, float t)
    {
        var (from, to) = (pointList[i1], pointList[i2]);
        var (t2, t3) = (t * t, t * t * t);
        // At t = 0 only from.point has a weight, at t = 1 only to.point, so segments meet at their
        // points. At 0.5 the weights are 0.5, 0.125, 0.5 and -0.125.
        return (2 * t3 - 3 * t2 + 1) * from.point + (t3 - 2 * t2 + t) * from.outTangent
            + (-2 * t3 + 3 * t2) * to.point + (t3 - t2) * to.inTangent;
    }
}
