using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// The coarse triangles of a skinned mesh that cast its shadow. A crowd's shadows would otherwise cost as much as the
/// crowd; at this size nobody sees the difference.
/// </summary>
static class CasterShape
{
    const int CellsAcross = 9, WorthIt = 400;

    /// <summary>How many pixels of the shadow map a cell may cover.</summary>
    const float Unseen = 3f;

    public static bool IsEnough(Mesh mesh, float pixelsPerUnit) => CellOf(mesh) * pixelsPerUnit < Unseen;

    static float CellOf(Mesh mesh)
    {
        var size = mesh.Bounds.Size;
        return Math.Max(size.X, Math.Max(size.Y, size.Z)) / CellsAcross;
    }

    /// <summary>All vertices within a small cell become one of them, and triangles without an area vanish.</summary>
    public static int[] Thin(Mesh mesh)
    {
        if (!mesh.IsSkinned || mesh.Triangles.Length < WorthIt * 3)
            return [];
        var cell = CellOf(mesh);
        var chosen = new Dictionary<(int, int, int), int>();
        var stands = new int[mesh.Positions.Length];
        for (var i = 0; i < stands.Length; i++)
        {
            var at = (mesh.Positions[i] - mesh.Bounds.Min) / cell;
            var key = ((int)at.X, (int)at.Y, (int)at.Z);
            if (!chosen.TryGetValue(key, out stands[i]))
                chosen[key] = stands[i] = i;
        }
        var left = new List<int>();
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (stands[mesh.Triangles[i]], stands[mesh.Triangles[i + 1]], stands[mesh.Triangles[i + 2]]);
            if (a != b && b != c && c != a)
                left.AddRange([a, b, c]);
        }
        return [.. left];
    }
}
