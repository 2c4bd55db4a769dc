/*
 * Builds a broad tree as one part from a trunk, a crown merged out of the balls in Clouds and, if
 * Fruit is set, small balls put onto that crown. Parts works at full size and scales each lump
 * only at the end, so the tables hold unscaled coordinates.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A broad tree of leafy clouds; in another colour it blossoms or turns to autumn.</summary>
public sealed record RoundTree(string Leaves = "#7CC05C", float Size = 1f, string? Fruit = null) : ClayModel
{
    /// <summary>Colours of the leaves in spring and in autumn.</summary>
    public const string Blossom = "#FFB3C7", Autumn = "#F7B55B";

    static readonly (Vector3 Middle, float Radius)[] Clouds =
    [
        (new(0, 1.95f, 0.05f), 0.72f),
        (new(0.05f, 2.36f, 0.02f), 0.62f),
        (new(0.56f, 1.82f, 0.3f), 0.52f),
        (new(-0.5f, 1.86f, 0.38f), 0.55f),
        (new(0.04f, 1.58f, 0.52f), 0.48f), (new(0.42f, 1.78f, -0.48f), 0.54f), (new(-0.48f, 1.7f, -0.42f), 0.52f),
    ];

    /// <summary>
    /// Passed to Onto with the crown, so they belong to the same unscaled space as Clouds.
    /// </summary>
    static readonly Vector3[] FruitPlaces =
        [
            new(0.6f, 1.75f, 0.85f), new(-0.35f, 2.1f, 0.95f), new(0.08f, 1.45f, 1.05f), new(-1.02f, 1.75f, 0.48f),
            new(0.3f, 2.65f, 0.55f), new(1.05f, 1.65f, -0.4f), new(-0.6f, 1.9f, -0.95f), new(0.2f, 2.2f, -0.9f),
        ];

    public override IEnumerable<Part> Parts()
    {
        var trunk = Limb(new(0, 0.05f, 0), new(0.03f, 1.35f, 0), 0.2f, 0.12f).Join(Drum(0, -0.05f, 0, 0.12f, 0.3f, 0.05f), 0.16f)
            .Join(Limb(new(0.02f, 0.85f, 0), new(0.4f, 1.35f, 0.05f), 0.08f, 0.06f), 0.08f);
        // The height of a ball's middle sets its colour: the lowest, at 1.58, stays close to
        // Leaves, while the one at 2.36 gets nearly the full 28 percent of the pale sun tone.
        var crown = Merge(0.09f, [.. Clouds.Select(cloud => Ball(cloud.Middle, cloud.Radius).In(Leaf(cloud.Middle.Y)))]);
        Shape[] lumps = [trunk.In(Palette.Wood), crown];
        // Fruit needs the crown before it is scaled, so this comes before the return; null leaves
        // only trunk and crown.
        if (Fruit is not null)
            lumps = [.. lumps, .. FruitPlaces.Select(place => Ball(Vector3.Zero, 0.12f).In(Color.Hex(Fruit)).Onto(crown, place))];
        return [new("tree", [.. lumps.Select(lump => lump.Placed(Vector3.Zero, Vector3.Zero, Size))]) { Triangles = 2000 }];
    }

    /// <summary>Lighter towards the top.</summary>
    Color Leaf(float height)
        => Color.Lerp(Color.Hex(Leaves), Color.Lerp(Palette.Sun, Color.White, 0.6f), 0.28f * Soft.Step(1.5f, 2.4f, height));
}

sealed class RoundTrees() : PlacedDecorations(
    (101010, new RoundTree()),
    (101011, new RoundTree(RoundTree.Blossom)),
    (101012, new RoundTree("#7CC05C", 1f, "#F2645A")),
    (101013, new RoundTree(RoundTree.Autumn, 0.9f)));
