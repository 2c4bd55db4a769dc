namespace Vorneth;

/// <summary>A slice of a circle, its angles counted from the forward direction towards the left.</summary>
public readonly struct SectorXZ
{
    public readonly Vector2 center;
    public readonly Vector2 forward;
    public readonly float radius;
    public readonly float startAngle;
    public readonly float endAngle;
    public readonly Vector2 startDirection;
    public readonly Vector2 endDirection;

    /// <param name="startAngle">In degrees, as the end angle; the fields hold radians.</param>
    public SectorXZ(Vector2 center, Vector2 forward, float radius, float startAngle, float endAngle)
    {
        this.center = center;
        this.forward = MathXZ.Normalize(forward);
        this.radius = radius;
        this.startAngle = startAngle * Angles.ToRadians;
        this.endAngle = endAngle * Angles.ToRadians;
        startDirection = Rotate(this.forward, this.startAngle);
        endDirection = Rotate(this.forward, this.endAngle);
    }

    public SectorXZ(Vector3 center, Vector3 forward, float radius, float startAngle, float endAngle)
        : this(MathXZ.To2D(center), MathXZ.To2D(forward), radius, startAngle, endAngle) { }

    static Vector2 Rotate(Vector2 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return MathXZ.Normalize(new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos));
    }

    public bool Contains(Vector3 point) => Contains(MathXZ.To2D(point));

    public bool Contains(Vector2 point)
    {
        if (!new CircleXZ(center, radius).Contains(point))
            return false;
        var v = point - center;
        if (MathXZ.Cross(startDirection, endDirection) > 0)
            return IsBetween(startDirection, v, endDirection);
        // From a half turn on, the two sides of the forward direction are asked one by one.
        return IsBetween(startDirection, v, forward) || IsBetween(forward, v, endDirection);
    }

    static bool IsBetween(Vector2 start, Vector2 v, Vector2 end) => MathXZ.Cross(start, v) >= 0 && MathXZ.Cross(end, v) <= 0;
}
