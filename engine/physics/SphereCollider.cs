using System.Numerics;

namespace Engine.Physics;

/// <summary>Stays round on an unevenly scaled object, as large as its largest scale.</summary>
public sealed class SphereCollider : ConvexCollider
{
    [Saved] Vector3 center;
    [Saved] float radius = 0.5f;

    public Vector3 Center { get => center; set => Reshape(ref center, value); }
    public float Radius { get => radius; set => Reshape(ref radius, value); }

    private protected override ConvexShape ShapeInWorld()
    {
        var scale = Vector3.Abs(Transform.LossyScale);
        return ConvexShape.Sphere(Transform.TransformPoint(center), radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
    }
}
