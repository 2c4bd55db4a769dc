namespace Vorneth;

public struct SegmentXZ(Vector2 start, Vector2 end)
{
    public static readonly SegmentXZ Default = new(Vector2.Zero, Vector2.One);

    public Vector2 start = start;
    public Vector2 end = end;

    public SegmentXZ(Vector3 start, Vector3 end) : this(MathXZ.To2D(start), MathXZ.To2D(end)) { }

    public readonly Vector2 Direction => MathXZ.Normalize(end - start);
    public readonly float Length => Vector2.Distance(start, end);

    /// <summary>Touching counts, and so do segments of the same line, even apart from each other.</summary>
    public readonly bool IsCross(SegmentXZ other)
        => other.Side(start) * other.Side(end) <= 0 && Side(other.start) * Side(other.end) <= 0;

    readonly float Side(Vector2 point) => MathXZ.Cross(end - start, point - start);

    public readonly bool Contains(Vector3 point) => Contains(MathXZ.To2D(point));

    public readonly bool Contains(Vector2 point)
    {
        if (MathXZ.AreSame(point, start) || MathXZ.AreSame(point, end))
            return true;
        var alignment = MathXZ.Dot(Direction, MathXZ.Normalize(point - start));
        return MathXZ.AreClose(Math.Abs(alignment), 1)
            && point.X >= Math.Min(start.X, end.X) && point.X <= Math.Max(start.X, end.X)
            && point.Y >= Math.Min(start.Y, end.Y) && point.Y <= Math.Max(start.Y, end.Y);
    }
}
