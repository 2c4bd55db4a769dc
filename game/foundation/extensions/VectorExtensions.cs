public static class VectorExtensions
{
    public static Vector2 Clamp(this Vector2 v, Vector2 min, Vector2 max)
        => new(Clamp(v.X, min.X, max.X), Clamp(v.Y, min.Y, max.Y));

    public static Vector3 Clamp(this Vector3 v, Vector3 min, Vector3 max)
        => new(Clamp(v.X, min.X, max.X), Clamp(v.Y, min.Y, max.Y), Clamp(v.Z, min.Z, max.Z));

    public static Vector4 Clamp(this Vector4 v, Vector4 min, Vector4 max)
        => new(Clamp(v.X, min.X, max.X), Clamp(v.Y, min.Y, max.Y), Clamp(v.Z, min.Z, max.Z), Clamp(v.W, min.W, max.W));

    /// <summary>Bounds in the wrong order are no error here; the lower one is asked first.</summary>
    static float Clamp(float v, float min, float max) => v < min ? min : v > max ? max : v;

    public static Vector3 GetAddValue(this Vector3 v, float n) => v + new Vector3(n);

    /// <summary>The point of the segment from a to b that is nearest to p.</summary>
    public static Vector3 GetNearestPointOnLine(this Vector3 p, Vector3 a, Vector3 b)
    {
        var along = b - a;
        var dot = Vector3.Dot(p - a, along);
        if (dot <= 0)
            return a;
        var lengthSquared = along.LengthSquared();
        return dot >= lengthSquared ? b : a + along * (dot / lengthSquared);
    }
}
