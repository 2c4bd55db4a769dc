using System.Numerics;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>Gives a mesh coarse triangles over the same vertices, for when it is small in the picture and for its shadow.</summary>
static class FarShape
{
    /// <summary>How far, in units, the coarse surface may lie off the fine one.</summary>
    const float Error = 0.012f;

    const int WorthIt = 150;

    public static void Add(Mesh mesh)
    {
        var count = mesh.Triangles.Length / 3;
        if (mesh.CoarseTriangles.Length > 0 || count < WorthIt || mesh.Normals.Length == 0)
            return;
        var colors = mesh.Colors.Length > 0 ? Array.ConvertAll(mesh.Colors, Unpack) : new Vector3[mesh.Positions.Length];
        var weights = new float[mesh.Positions.Length];
        Array.Fill(weights, 1f);
        var surface = new Surface(mesh.Positions, mesh.Normals, colors, weights, [.. mesh.Triangles]);
        var left = new Simplifier(surface, 0.5f, holdRims: true).Reduce(count, Error * Error);
        if (left.Count < mesh.Triangles.Length * 0.8f)
            (mesh.CoarseTriangles, mesh.CoarseError) = ([.. left], Error);
    }

    static Vector3 Unpack(uint color) => new Vector3(color & 255, color >> 8 & 255, color >> 16 & 255) / 255f;
}
