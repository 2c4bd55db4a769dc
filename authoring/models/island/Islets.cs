using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>Small islands and sandbanks off the shore: wherever the player looks, there is more than water.</summary>
static class Islets
{
    public static readonly (Vector2 Middle, Island Plan)[] All =
    [
        Islet(-9.4f, 28.6f, 4.3f), Islet(13.2f, 27f, 3.7f), Islet(3f, 37.6f, 2.7f), Islet(-28.3f, 9.2f, 4f), Islet(29f, 6f, 4.1f), Islet(-23.3f, 23.3f, 2f), Islet(27f, 21.5f, 2.4f),
        Islet(9.7f, -26.6f, 2.1f), Islet(-18f, -27f, 1.8f), Islet(31.7f, -14.7f, 2.1f),
    ];

    /// <summary>From the bottom of the sea to the middle: how far inland, and what is there.</summary>
    static readonly (float Inland, Color Color)[] Rings =
    [
        (-2.2f, IslandGround.WetSand), (-1f, IslandGround.WetSand), (0.2f, IslandGround.WetSand), (0.7f, Palette.Sand), (1.3f, Palette.Sand), (1.9f, Palette.Sand), (2f, Palette.Grass), (2.6f, Palette.Grass),
    ];

    static (Vector2, Island) Islet(float x, float z, float radius) => (new(x, z), new Island(radius, [], [], []));

    /// <summary>The ground of whichever islet is there; far below the water elsewhere.</summary>
    public static float Height(Vector2 p) => All.Max(islet => islet.Plan.Height(p - islet.Middle));

    public static Mesh Ground()
    {
        const int around = 24;
        var (positions, normals, colors, triangles) = (new List<Vector3>(), new List<Vector3>(), new List<uint>(), new List<int>());
        foreach (var (middle, plan) in All)
        {
            foreach (var (inland, color) in Rings)
                for (var side = 0; side < around; side++)
                {
                    var angle = MathF.Tau * side / around;
                    Add(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * MathF.Max(plan.Shore(angle) - inland, 0f), color);
                    if (inland == Rings[0].Inland)
                        continue;
                    var (at, next) = (positions.Count - 1, positions.Count - 1 - side + (side + 1) % around);
                    triangles.AddRange([at - around, at, next - around, next - around, at, next]);
                }
            // The last ring closes over the middle.
            var rim = positions.Count - around;
            Add(Vector2.Zero, plan.Radius > 2.5f ? Palette.Grass : Palette.Sand);
            for (var side = 0; side < around; side++)
                triangles.AddRange([rim + side, positions.Count - 1, rim + (side + 1) % around]);

            void Add(Vector2 p, Color color)
            {
                positions.Add(new Vector3(middle.X + p.X, plan.Height(p), middle.Y + p.Y));
                normals.Add(Vector3.Normalize(new Vector3(plan.Height(p - Vector2.UnitX * 0.1f) - plan.Height(p + Vector2.UnitX * 0.1f), 0.2f, plan.Height(p - Vector2.UnitY * 0.1f) - plan.Height(p + Vector2.UnitY * 0.1f))));
                colors.Add(color.Packed());
            }
        }
        var mesh = new Mesh { Name = "islets", Positions = [.. positions], Normals = [.. normals], Colors = [.. colors], Triangles = [.. triangles] };
        mesh.Changed();
        return mesh;
    }
}
