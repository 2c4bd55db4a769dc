/*
 * Builds a bush from four merged balls of leaves and, if there is a colour for them, seven berries
 * on its surface. Bushes offers three kinds, one without berries, and gives each a HedgeControl.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A round bush, with berries or blossoms if a colour is given for them.</summary>
public sealed record Bush(string Leaves = "#74B957", string? Berries = "#FF5C8A") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        var leaf = Color.Hex(Leaves);
        var leaves = Merge(
            0.05f,
            Ball(0, 0.34f, -0.02f, 0.32f).In(Color.Lerp(leaf, Color.White, 0.12f)),
            Ball(0.34f, 0.2f, 0.08f, 0.26f).In(leaf),
            Ball(-0.33f, 0.2f, 0.08f, 0.27f).In(leaf),
            Ball(0.02f, 0.16f, 0.22f, 0.24f).In(leaf));
        // The merged leaves are kept as one shape because berries are set onto it. Their points
        // are stretched by 1.2 to begin outside: (0.1, 0.5, 0.28) becomes (0.12, 0.6, 0.336). With
        // null for Berries the leaves remain alone.
        var lumps = new List<Shape> { leaves };
        if (Berries is not null)
            foreach (var (x, y, z) in ((float, float, float)[])[
                (0.1f, 0.5f, 0.28f), (-0.2f, 0.42f, 0.32f), (0.42f, 0.36f, 0.25f), (-0.46f, 0.3f, 0.24f), (0.18f, 0.28f, 0.4f),
                (0, 0.55f, -0.22f), (0.35f, 0.4f, -0.16f),
            ])
                lumps.Add(Ball(Vector3.Zero, 0.065f).In(Color.Hex(Berries)).Onto(leaves, new Vector3(x, y, z) * 1.2f));
        return [new("bush", [.. lumps]) { Triangles = 1500 }];
    }
}

sealed class Bushes()
    : PlacedDecorations((101019, new Bush()), (101020, new Bush("#74B957", "#FFC93C")), (101021, new Bush("#86C765", null)))
{
    /// <summary>Mewkins hide in them.</summary>
    protected override Func<SceneObject, DecoControl> Control => static root => root.Add<HedgeControl>();
}
