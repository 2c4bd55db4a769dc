/*
 * Describes a box in its object's own space and gives the collider base two forms of it. Sweeps
 * and overlaps use the world shape from ShapeInWorld, which is rebuilt on the next query after
 * Reshape marks it stale or the object moves; rays are met in local space instead, straight from
 * center and size.
 */
using System.Numerics;

namespace Engine.Physics;

public sealed class BoxCollider : ConvexCollider
{
    [Saved] Vector3 center;
    [Saved] Vector3 size = Vector3.One;

    public Vector3 Center { get => center; set => Reshape(ref center, value); }
    public Vector3 Size { get => size; set => Reshape(ref size, value); }

    private protected override ConvexShape ShapeInWorld()
    {
        var place = Transform.LocalToWorld;
        var half = size / 2;
        return ConvexShape.Box(
            Vector3.Transform(center, place),
            Vector3.TransformNormal(new Vector3(half.X, 0, 0), place),
            Vector3.TransformNormal(new Vector3(0, half.Y, 0), place),
            Vector3.TransformNormal(new Vector3(0, 0, half.Z), place));
    }

    /// <summary>Straight through the three pairs of sides, in the box's own space.</summary>
    internal override Contact? MeetRay(Ray ray, float length)
    {
        var inverse = Transform.WorldToLocal;
        var origin = Vector3.Transform(ray.Origin, inverse) - center;
        // Not normalized on purpose: distances along the local ray then equal those along the
        // world ray, so length and enter need no conversion.
        var direction = Vector3.TransformNormal(ray.Direction, inverse);
        var (enter, leave, side) = (float.MinValue, length, 0);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Math.Abs(size[axis]) / 2;
            // A ray parallel to this pair of sides never crosses them: it misses if it starts
            // outside, and otherwise they set no limit.
            if (Math.Abs(direction[axis]) < 1e-9f)
            {
                if (Math.Abs(origin[axis]) > half)
                    return null;
                continue;
            }
            // For a size of 2, an origin at -5 and a direction of 1, the near side is at 4 and the
            // far one at 6.
            var near = (-half * MathF.Sign(direction[axis]) - origin[axis]) / direction[axis];
            if (near > enter)
                (enter, side) = (near, axis);
            leave = Math.Min(leave, (half * MathF.Sign(direction[axis]) - origin[axis]) / direction[axis]);
        }
        // Rejects a start inside or on the box, a box behind, a miss, and an entry beyond length,
        // since leave began as length.
        if (enter <= 0f || enter > leave)
            return null;
        var normal = Vector3.Zero;
        normal[side] = -MathF.Sign(direction[side]);
        // The transposed inverse keeps the normal at right angles to the side under uneven scale.
        return new Contact(enter, ray.At(enter), Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(inverse))));
    }
}
