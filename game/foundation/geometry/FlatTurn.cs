namespace Mewkin2;

/// <summary>Turning on the ground, whatever else an object's rotation holds.</summary>
public static class FlatTurn
{
    const float Nothing = 1e-5f;

    /// <summary>As on a map, 1 long; nothing for what points straight up.</summary>
    public static Vector3 Flat(Vector3 direction)
    {
        direction.Y = 0f;
        return direction.Length() is > Nothing and var length ? direction / length : Vector3.Zero;
    }

    /// <summary>Shares out the turn from one flat direction to another.</summary>
    public static void Turn(Transform place, Vector3 from, Vector3 to, float share)
    {
        var now = Flat(place.Forward);
        if (now == Vector3.Zero || from == Vector3.Zero || to == Vector3.Zero)
            return;
        var wanted = YawOf(from) + Angles.Delta(YawOf(from), YawOf(to)) * Math.Clamp(share, 0f, 1f);
        place.Rotation = Angles.FromEuler(0, Angles.Delta(YawOf(now), wanted), 0) * place.Rotation;
    }

    static float YawOf(Vector3 flat) => MathF.Atan2(flat.X, flat.Z) * Angles.ToDegrees;
}
