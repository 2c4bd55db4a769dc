/*
 * Answers rays, sweeps and touches by handing them to the mesh's shared MeshTree. Place stores the
 * inverse transform, which the queries read only after Follow; without a mesh they meet nothing.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.Physics;

/// <summary>The surface of a mesh, met from the front only. Meant for what stands still or moves as a whole.</summary>
public sealed class MeshCollider : Collider
{
    [Saved] Mesh? mesh;
    Matrix4x4 inverse;

    public Mesh? Mesh { get => mesh; set => Reshape(ref mesh, value); }

    private protected override Bounds Place()
    {
        inverse = Transform.WorldToLocal;
        return mesh is null ? new Bounds(Transform.Position, Transform.Position) : mesh.Bounds.Transformed(Transform.LocalToWorld);
    }

    internal override Contact? MeetRay(Ray ray, float length)
    {
        Follow();
        // The direction is not normalized, so distances mean the same in both spaces: at scale 2
        // it becomes half as long, and a hit at 10 stays at 10.
        var local = new Ray(Vector3.Transform(ray.Origin, inverse), Vector3.TransformNormal(ray.Direction, inverse));
        if (mesh is null || MeshTree.Of(mesh).MeetRay(local, length) is not { } met)
            return null;
        // The transposed inverse keeps the normal perpendicular on an unevenly scaled surface.
        return new Contact(
            met.Distance, ray.At(met.Distance),
            Vector3.Normalize(Vector3.TransformNormal(met.Normal, Matrix4x4.Transpose(inverse))));
    }

    internal override Contact? MeetSweep(in Sweep sweep)
    {
        Follow();
        return mesh is null ? null : MeshTree.Of(mesh).MeetSweep(sweep, Transform.LocalToWorld, inverse);
    }

    /// <summary>
    /// A sweep of no length finds only what touches at its start, whatever its direction.
    /// </summary>
    internal override bool Touches(in ConvexShape shape) => MeetSweep(new Sweep(shape, Vector3.UnitY, 0f)) is not null;

    /// <summary>Two surfaces are not compared with each other.</summary>
    internal override bool Touches(Collider other) => other is ConvexCollider convex && Touches(convex.Shape);
}
