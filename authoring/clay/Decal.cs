using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>A thin picture carrier that hugs the front of a shape, such as the eyes and the mouth of a face.</summary>
public static class Decal
{
    /// <summary>
    /// Covers the width and height around <paramref name="middle"/>, pressed onto the shape from the front.
    /// The picture's cell is the top left of a sheet with so many columns and rows.
    /// </summary>
    /// <param name="gap">How far the picture's halves lie apart.</param>
    public static Mesh On(
        Shape shape, string name, Vector2 middle, Vector2 size, int columns, int rows, Vector3 pivot, int across = 10,
        int up = 5, float lift = 0.003f, float gap = 0f)
    {
        var mesh = new Mesh { Name = name };
        var (positions, uvs, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (var half = 0; half < 2; half++)
            for (var row = 0; row <= up; row++)
                for (var column = 0; column <= across / 2; column++)
                {
                    var at = new Vector2(0.5f * half + column / (float)across, row / (float)up);
                    // Seen from the front, the shape's right side is on the left.
                    positions.Add(Press(
                        shape,
                        new Vector3(middle.X + (0.5f - at.X) * size.X + (0.5f - half) * gap, middle.Y + (at.Y - 0.5f) * size.Y, 0f)));
                    uvs.Add(new Vector2(at.X / columns, 1f - (1f - at.Y) / rows));
                    var (i, next) = (positions.Count - 1, positions.Count + across / 2);
                    if (column < across / 2 && row < up)
                        triangles.AddRange([i, next, next + 1, i, next + 1, i + 1]);
                }
        mesh.Normals = [.. positions.Select(shape.Normal)];
        mesh.Positions = [.. positions.Select((point, i) => point + mesh.Normals[i] * lift - pivot)];
        (mesh.Uvs, mesh.Triangles) = ([.. uvs], Mesh.Pack(triangles));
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
