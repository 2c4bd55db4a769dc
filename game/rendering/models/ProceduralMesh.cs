using Engine.Rendering;

namespace Mewkin2;

/// <summary>A disc of rings that lies on a very large sphere, made where content is made.</summary>
public sealed class ProceduralMesh : Component
{
    /// <summary>Vertices in each ring.</summary>
    public int points = 4;

    public int rings = 3;
    public float size = 10f;

    /// <summary>How many times the disc's size the sphere's radius is.</summary>
    public float curvature = 1000f;

    /// <summary>Gives the mesh to the renderer on the same object.</summary>
    public void Rebuild()
    {
        if (points * rings > ushort.MaxValue + 1)
            throw new OverflowException($"{points} × {rings} vertices are too many for one mesh");
        var positions = new Vector3[points * rings];
        var triangles = new List<int>();
        var sphere = size * curvature;
        for (var ring = 0; ring < rings; ring++)
            for (var point = 0; point < points; point++)
            {
                var (radius, angle) = (size * ring / rings, 2 * point * MathF.PI / points);
                var (x, z) = (radius * (float)Math.Cos(angle), radius * (float)Math.Sin(angle));
                var height = MathF.Sqrt(sphere * sphere - x * x - z * z) - sphere;
                positions[ring * points + point] = new Vector3(x, float.IsNaN(height) ? -sphere : height, z);
                if (ring == rings - 1)
                    continue;
                var (inner, outer, next) = (ring * points, (ring + 1) * points, (point + 1) % points);
                triangles.AddRange([inner + point, inner + next, outer + point, outer + next, outer + point, inner + next]);
            }
        var mesh = new Mesh
        {
            Name = $"{positions.Length} {triangles.Count}",
            Positions = positions,
            Triangles = Mesh.Pack(triangles),
            Normals = [.. positions.Select(static _ => Vector3.UnitY)],
        };
        mesh.Changed();
        Get<MeshRenderer>()!.Mesh = mesh;
    }
}
