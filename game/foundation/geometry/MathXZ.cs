namespace Vorneth;

/// <summary>Geometry on the ground: the pair (x, y) is the world's x and z.</summary>
public static class MathXZ
{
    /// <summary>A shorter vector has no direction.</summary>
    public const float Epsilon = 0.00001f;

    const float SamePointSquared = 1e-10f;

    public static Vector2 To2D(Vector3 point) => new(point.X, point.Z);
    public static Vector3 To3D(Vector2 point) => new(point.X, 0, point.Y);
    public static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The foot of the perpendicular from p to the line through a and b.</summary>
    public static Vector2 CalcPerp(Vector2 a, Vector2 b, Vector2 p)
    {
        if (a.X == b.X)
            return new Vector2(a.X, p.Y);
        if (a.Y == b.Y)
            return new Vector2(p.X, a.Y);
        var m = (b.Y - a.Y) / (b.X - a.X);
        var n = -1 / m;
        var c1 = a.Y - a.X * m;
        var c2 = p.Y - p.X * n;
        return new Vector2((c2 - c1) / (m - n), (m * c2 - n * c1) / (m - n));
    }

    /// <summary>The unit vector, or the zero vector where there is no direction.</summary>
    public static Vector2 Normalize(Vector2 v)
    {
        var length = v.Length();
        return length > Epsilon ? v / length : Vector2.Zero;
    }

    public static bool AreSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SamePointSquared;
    public static bool AreSame(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SamePointSquared;

    public static bool AreClose(float a, float b)
    {
        const float smallestNormal = 1.17549435e-38f;
        return Math.Abs(b - a) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * smallestNormal);
    }
}
