/*
 * Turns a local centre, radius and height into a world capsule for the convex base, which answers
 * rays, sweeps and overlaps with it.
 */
using System.Numerics;

namespace Engine.Physics;

/// <summary>Stands along the object's Y axis; the height includes both round ends.</summary>
public sealed class CapsuleCollider : ConvexCollider
{
    [Saved] Vector3 center;
    [Saved] float radius = 0.5f;
    [Saved] float height = 2f;

    public Vector3 Center { get => center; set => Reshape(ref center, value); }
    public float Radius { get => radius; set => Reshape(ref radius, value); }
    public float Height { get => height; set => Reshape(ref height, value); }

    private protected override ConvexShape ShapeInWorld()
    {
        var scale = Vector3.Abs(Transform.LossyScale);
        // The cross-section stays round, so the larger of the two scales counts.
        var wide = radius * Math.Max(scale.X, scale.Z);
        // Reaches to the centre of a round end: height 2 and radius 0.5 give 0.5. When the radius
        // uses up the height, it is 0 and a sphere remains.
        var half = Transform.Up * Math.Max(0f, height * scale.Y / 2 - wide);
        var middle = Transform.TransformPoint(center);
        return ConvexShape.Capsule(middle - half, middle + half, wide);
    }
}
