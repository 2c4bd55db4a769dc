using System.Numerics;

namespace Engine.Rendering;

/// <summary>What a camera can see: six planes that face inwards.</summary>
public readonly struct Frustum
{
    readonly Plane left, right, bottom, top, near, far;

    /// <summary>From the matrix that leads from the world into the picture, with depths from -1 to 1.</summary>
    public Frustum(in Matrix4x4 m)
    {
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (left, right) = (new Plane(w + x), new Plane(w - x));
        (bottom, top) = (new Plane(w + y), new Plane(w - y));
        (near, far) = (new Plane(w + z), new Plane(w - z));
    }

    /// <summary>May say yes to a box that just misses a corner.</summary>
    public bool Sees(in Bounds box)
    {
        var (center, half) = (box.Center, box.Extents);
        return InFront(left, center, half) && InFront(right, center, half) && InFront(bottom, center, half)
            && InFront(top, center, half) && InFront(near, center, half) && InFront(far, center, half);
    }

    static bool InFront(in Plane plane, Vector3 center, Vector3 half)
        => Vector3.Dot(plane.Normal, center) + plane.D + Vector3.Dot(Vector3.Abs(plane.Normal), half) >= 0;
}
