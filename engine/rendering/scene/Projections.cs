using System.Numerics;

namespace Engine.Rendering;

/// <summary>Matrices from a camera's space, which looks along +Z, into the picture, with depths from -1 to 1.</summary>
public static class Projections
{
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var height = 1f / MathF.Tan(fieldOfView * Angles.ToRadians / 2);
        return new Matrix4x4(
            height / aspect, 0, 0, 0,
            0, height, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    /// <summary>Shows a box with these halves of its width and height.</summary>
    public static Matrix4x4 Orthographic(float halfWidth, float halfHeight, float near, float far) => new(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);

    /// <summary>The point at a place in the picture (each part from -1 to 1), by the inverse of what leads there.</summary>
    public static Vector3 Unproject(float x, float y, float depth, in Matrix4x4 back)
    {
        var point = Vector4.Transform(new Vector4(x, y, depth, 1), back);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }

    /// <summary>The sum of the differences between all their numbers.</summary>
    internal static float Difference(in Matrix4x4 a, in Matrix4x4 b)
    {
        var sum = 0f;
        for (var i = 0; i < 16; i++)
            sum += Math.Abs(a[i / 4, i % 4] - b[i / 4, i % 4]);
        return sum;
    }
}
