using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>Gives a mesh coarse shapes over the same vertices, for when it is small in the picture and for its shadow.</summary>
static class FarShape
{
    /// <summary>How far, in units, a coarse surface may lie off the fine one, and what its turns and colours count beside that.</summary>
    static readonly (float Error, float Scale, bool CastsOnly)[] Steps =
    [
        (0.012f, 0.5f, false), (0.025f, 1f, false), (0.04f, 1.6f, false), (0.05f, 0.05f, true), (0.08f, 0.05f, true),
    ];

    const int WorthIt = 150;

    public static void Add(Mesh mesh)
    {
        if (mesh.CoarseShapes.Length > 0 || mesh.Triangles.Length < WorthIt * 3 || mesh.SlotStarts.Length > 1 || mesh.Normals.Length == 0)
            return;
        var colors = mesh.Colors.Length > 0 ? Array.ConvertAll(mesh.Colors, Unpack) : new Vector3[mesh.Positions.Length];
        var weights = new float[mesh.Positions.Length];
        Array.Fill(weights, 1f);
        var surface = new Surface(mesh.Positions, mesh.Normals, colors, weights, [.. mesh.Triangles]);
        var shapes = new List<CoarseShape>();
        var least = mesh.Triangles.Length;
        foreach (var (error, scale, castsOnly) in Steps)
        {
            var left = new Simplifier(surface, scale).Reduce(mesh.Triangles.Length / 3, error * error);
            if (left.Count > least * 0.9f)
                continue;
            shapes.Add(new CoarseShape { Triangles = Mesh.Pack(left), Error = error, CastsOnly = castsOnly });
            (least, surface) = (left.Count, surface with { Triangles = left });
        }
        mesh.CoarseShapes = [.. shapes];
    }

    static Vector3 Unpack(uint color) => new Vector3(color & 255, color >> 8 & 255, color >> 16 & 255) / 255f;
}
