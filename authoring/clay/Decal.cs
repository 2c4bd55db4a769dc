using System.Numerics;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>A thin picture carrier that hugs the front of a shape, such as the eyes and the mouth of a face.</summary>
public static class Decal
{
    /// <summary>
    /// Covers the width and height around <paramref name="middle"/>, pressed onto the shape from the front.
    /// The picture's cell is the top left of a sheet with so many columns and rows.
    /// </summary>
    public static Mesh On(Shape shape, string name, Vector2 middle, Vector2 size, int columns, int rows, Vector3 pivot, int across = 10, int up = 5, float lift = 0.003f)
    {
        var mesh = new Mesh { Name = name };
        var count = (across + 1) * (up + 1);
        (mesh.Positions, mesh.Normals, mesh.Uvs) = (new Vector3[count], new Vector3[count], new Vector2[count]);
        var triangles = new List<int>();
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(i % (across + 1) / (float)across, i / (across + 1) / (float)up);
            // Seen from the front, the shape's right side is on the left.
            var point = Press(shape, new Vector3(middle.X + (0.5f - at.X) * size.X, middle.Y + (at.Y - 0.5f) * size.Y, 0f));
            mesh.Normals[i] = shape.Normal(point);
            mesh.Positions[i] = point + mesh.Normals[i] * lift - pivot;
            mesh.Uvs[i] = new Vector2(at.X / columns, 1f - (1f - at.Y) / rows);
            if (i % (across + 1) < across && i / (across + 1) < up)
                triangles.AddRange([i, i + across + 1, i + across + 2, i, i + across + 2, i + 1]);
        }
        mesh.Triangles = [.. triangles];
        mesh.Changed();
        return mesh;
    }

    static Vector3 Press(Shape shape, Vector3 from)
    {
        from.Z = shape.Extent().Max.Z + 0.01f;
        for (var step = 0; step < 60; step++)
        {
            var distance = shape.Distance(from);
            if (distance < 0.0002f)
                break;
            from.Z -= distance * 0.8f;
        }
        return from;
    }
}
