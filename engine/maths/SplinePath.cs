using System.Numerics;

namespace Engine;

/// <summary>A Catmull-Rom curve through all its points, measured so that it can be followed at an even pace.</summary>
public sealed class SplinePath
{
    const int SamplesASegment = 10;

    readonly Vector3[] points;
    readonly float[] lengths;

    /// <param name="points">At least two.</param>
    public SplinePath(params ReadOnlySpan<Vector3> points)
    {
        if (points.Length < 2)
            throw new ArgumentException("a path needs two points at least");
        this.points = points.ToArray();
        lengths = new float[(points.Length - 1) * SamplesASegment + 1];
        var last = points[0];
        for (var i = 1; i < lengths.Length; i++)
        {
            var next = PointOf(i / (float)SamplesASegment);
            lengths[i] = lengths[i - 1] + Vector3.Distance(last, next);
            last = next;
        }
    }

    public float Length => lengths[^1];

    /// <summary>The point after a share of the length.</summary>
    public Vector3 PointAt(float share) => PointOf(PlaceOf(share));

    /// <summary>Where the path leads at a share of the length; zero where all points are one.</summary>
    public Vector3 DirectionAt(float share)
    {
        var place = Math.Min(PlaceOf(share), points.Length - 1.01f);
        var way = PointOf(place + 0.01f) - PointOf(place);
        return way.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(way);
    }

    float PlaceOf(float share)
    {
        var length = Math.Clamp(share, 0f, 1f) * Length;
        var sample = Math.Clamp(Array.BinarySearch(lengths, length) is var found && found < 0 ? ~found : found, 1, lengths.Length - 1);
        var (from, to) = (lengths[sample - 1], lengths[sample]);
        return (sample - 1 + (to > from ? (length - from) / (to - from) : 0f)) / SamplesASegment;
    }

    /// <param name="place">In segments from the first point.</param>
    Vector3 PointOf(float place)
    {
        var segment = Math.Clamp((int)place, 0, points.Length - 2);
        var t = place - segment;
        var (b, c) = (points[segment], points[segment + 1]);
        var a = segment > 0 ? points[segment - 1] : b * 2 - c;
        var d = segment + 2 < points.Length ? points[segment + 2] : c * 2 - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}
