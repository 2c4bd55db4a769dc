namespace Mewkin2;

static class AimMath
{
    const float Shortest = 1e-5f;

    public static Vector3 Direction(Vector3 way) => way.Length() is > Shortest and var length ? way / length : Vector3.Zero;

    /// <summary>The shortest turn that brings one direction to another. None for what has no direction.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (from == Vector3.Zero || to == Vector3.Zero)
            return Quaternion.Identity;
        var cosine = Vector3.Dot(from, to);
        if (cosine > -0.99999f)
            return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1f + cosine));
        var axis = Vector3.Cross(from, Math.Abs(from.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
    }

    /// <summary>The same turn, but no further than this.</summary>
    public static Quaternion Limited(Quaternion turn, float degrees)
    {
        if (turn.W < 0f)
            turn = -turn;
        var angle = 2f * MathF.Acos(Math.Min(turn.W, 1f)) * Angles.ToDegrees;
        return angle <= degrees ? turn : Quaternion.Slerp(Quaternion.Identity, turn, degrees / angle);
    }

    /// <summary>The direction within the plane that stands on this axis; unchanged where there is no axis.</summary>
    public static Vector3 OnPlane(Vector3 direction, Vector3 axis)
    {
        var square = axis.LengthSquared();
        return Direction(square < float.Epsilon ? direction : direction - axis * (Vector3.Dot(direction, axis) / square));
    }
}
