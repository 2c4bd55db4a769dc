using Engine.Rendering;

namespace Authoring.Models;

/// <summary>Flat things with a picture on them.</summary>
static class Sheets
{
    /// <summary>Sheets one before the other, each with a material of its own.</summary>
    /// <param name="name">Of the mesh.</param>
    /// <param name="sheets">Half of each one's size, and how far before the first it lies.</param>
    public static Mesh Make(string name, params (float Width, float Height, float Z)[] sheets)
    {
        var mesh = new Mesh
        {
            Name = name, Normals = [.. Enumerable.Repeat(Vector3.UnitZ, 4 * sheets.Length)],
            Positions = [.. sheets.SelectMany(static sheet => (Vector3[])[
                new(sheet.Width, -sheet.Height, sheet.Z),
                new(sheet.Width, sheet.Height, sheet.Z),
                new(-sheet.Width, sheet.Height, sheet.Z),
                new(-sheet.Width, -sheet.Height, sheet.Z),
            ])],
            Uvs = [.. sheets.SelectMany(static _ => (Vector2[])[new(0, 0), new(0, 1), new(1, 1), new(1, 0)])],
            Triangles = Mesh.Pack(sheets.SelectMany(static (_, i) => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => 4 * i + corner))),
            SlotStarts = [.. sheets.Select(static (_, i) => 6 * i)],
        };
        mesh.Changed();
        return mesh;
    }
}
