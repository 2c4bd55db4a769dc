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

    /// <summary>The same view, cut down to a part of the picture, which reaches from 0 to 1.</summary>
    public static Frustum Through(Rect part, in Matrix4x4 viewProjection)
    {
        var (size, center) = (Vector2.One / part.Size, 2 * part.Center - Vector2.One);
        var cut = new Matrix4x4(size.X, 0, 0, 0, 0, size.Y, 0, 0, 0, 0, 1, 0, -center.X * size.X, -center.Y * size.Y, 0, 1);
        return new Frustum(viewProjection * cut);
    }

    /// <summary>Whether nothing of the box shows beside it.</summary>
    public bool Covers(in Bounds box)
    {
        var (center, half) = (box.Center, -box.Extents);
        return InFront(left, center, half) && InFront(right, center, half) && InFront(bottom, center, half) && InFront(top, center, half);
    }

    /// <summary>May say yes to a box that just misses a corner.</summary>
    public bool Sees(in Bounds box)
    {
        var (center, half) = (box.Center, box.Extents);
        return InFront(left, center, half) && InFront(right, center, half) && InFront(bottom, center, half)
            && InFront(top, center, half) && InFront(near, center, half) && InFront(far, center, half);
    }

    /// <summary>The same for all that the box passes on a way.</summary>
    public bool Sees(in Bounds box, Vector3 way)
    {
        var (center, half) = (box.Center, box.Extents);
        return Passes(left, center, half, way) && Passes(right, center, half, way) && Passes(bottom, center, half, way)
            && Passes(top, center, half, way) && Passes(near, center, half, way) && Passes(far, center, half, way);
    }

    static bool Passes(in Plane plane, Vector3 center, Vector3 half, Vector3 way)
        => InFront(plane, Vector3.Dot(plane.Normal, way) > 0 ? center + way : center, half);

    static bool InFront(in Plane plane, Vector3 center, Vector3 half)
        => Vector3.Dot(plane.Normal, center) + plane.D + Vector3.Dot(Vector3.Abs(plane.Normal), half) >= 0;
}
