using System.Numerics;

namespace Engine;

/// <summary>A half line; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it meets a plane through a point, or null when it runs along or away from it.</summary>
    public Vector3? Meet(Vector3 point, Vector3 normal)
    {
        var approach = Vector3.Dot(Direction, normal);
        if (Math.Abs(approach) < 1e-6f)
            return null;
        var distance = Vector3.Dot(point - Origin, normal) / approach;
        return distance < 0 ? null : At(distance);
    }
}
