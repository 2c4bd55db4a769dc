/*
 * Turns a list of middles and radii into small Islands without further features, and builds a
 * single mesh for them. Height and Ground both ask the same plans, in coordinates relative to each
 * islet's middle, so things placed by Height agree with the ground that is drawn. Ground works
 * inward from the sea, ring by ring, and closes each islet with a fan.
 */
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>Small islands and sandbanks off an island's shore: wherever the player looks, there is more than water.</summary>
public sealed class Islets(Soil soil, params (float X, float Z, float Radius)[] places)
{
    /// <summary>
    /// At least one place is needed, since Height takes the Max over this array and that throws on
    /// an empty one.
    /// </summary>
    public (Vector2 Middle, Island Plan)[] All { get; } = Array.ConvertAll(
        places, static place => (new Vector2(place.X, place.Z), new Island(place.Radius, [], [], [])));

    /// <summary>From the bottom of the sea to the middle: how far inland, and what is there.</summary>
    readonly (float Inland, Color Color)[] rings =
        [
            (-2.2f, soil.WetSand), (-1f, soil.WetSand), (0.2f, soil.WetSand), (0.7f, soil.Sand), (1.3f, soil.Sand),
            (1.9f, soil.Sand), (2f, soil.Grass), (2.6f, soil.Grass),
        ];

    /// <summary>The ground of whichever islet is there; far below the water elsewhere.</summary>
    public float Height(Vector2 p) => All.Max(islet => islet.Plan.Height(p - islet.Middle));

    public Mesh Ground()
    {
        const int around = 24;
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var colors = new List<uint>();
        var triangles = new List<int>();
        foreach (var (middle, plan) in All)
        {
            foreach (var (inland, color) in rings)
                for (var side = 0; side < around; side++)
                {
                    var angle = MathF.Tau * side / around;
                    Add(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * MathF.Max(plan.Shore(angle) - inland, 0f), color);
                    // The outermost ring has none before it to join. It is known by its Inland
                    // value, so no other ring may share -2.2.
                    if (inland == rings[0].Inland)
                        continue;
                    // The next corner wraps round within the ring: at side 23 it is at - 23, the
                    // ring's first corner.
                    var (at, next) = (positions.Count - 1, positions.Count - 1 - side + (side + 1) % around);
                    triangles.AddRange([at - around, at, next - around, next - around, at, next]);
                }
            // The last ring closes over the middle.
            var rim = positions.Count - around;
            Add(Vector2.Zero, plan.Radius > 2.5f ? soil.Grass : soil.Sand);
            for (var side = 0; side < around; side++)
                triangles.AddRange([rim + side, positions.Count - 1, rim + (side + 1) % around]);

            void Add(Vector2 p, Color color)
            {
                positions.Add(new Vector3(middle.X + p.X, plan.Height(p), middle.Y + p.Y));
                // The slope is measured across 0.2, from 0.1 on either side, which is why Y is
                // 0.2: level ground gives straight up, and a rise of 1 in 1 leans 45 degrees.
                normals.Add(Vector3.Normalize(new Vector3(
                    plan.Height(p - Vector2.UnitX * 0.1f) - plan.Height(p + Vector2.UnitX * 0.1f), 0.2f,
                    plan.Height(p - Vector2.UnitY * 0.1f) - plan.Height(p + Vector2.UnitY * 0.1f))));
                colors.Add(color.Packed());
            }
        }
        var mesh = new Mesh
        {
            Name = "islets", Positions = [.. positions], Normals = [.. normals], Colors = [.. colors],
            Triangles = Mesh.Pack(triangles),
        };
        mesh.Changed();
        return mesh;
    }
}
