/*
 * Builds a tree stump that is also a plaything: its one spot, just below the top of the wood,
 * hands CountRings to the game. The model is a single part of wood with two roots, and a twig with
 * a leaf.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>What is left of a tree: rings to count, and a new twig.</summary>
public sealed record Stump : ClayModel, IPlaything
{
    IEnumerable<Spot> IPlaything.Spots => [new(0, 0.4f, 0, CountRings)];

    public override IEnumerable<Part> Parts()
    {
        var wood = Drum(0, 0, 0, 0.42f, 0.32f, 0.05f)
            .Join(Limb(new(0.2f, 0.08f, 0.1f), new(0.48f, -0.02f, 0.2f), 0.12f, 0.07f), 0.1f)
            .Join(Limb(new(-0.2f, 0.08f, 0.1f), new(-0.42f, -0.02f, 0.28f), 0.12f, 0.07f), 0.1f)
            .In(Palette.Wood).Paint(Beyond(new(0, 0.395f, 0), -Vector3.UnitY), Color.Hex("#F3D6A8"), 0.02f);
        // Only a region for Paint, not clay. Cutting radius 0.15 out of 0.19 leaves a tube; the
        // cutter overruns it at both ends, so the tube crosses the top at 0.42 as an open ring.
        var ring = Drum(0, 0.3f, 0, 0.3f, 0.19f).Cut(Drum(0, 0.2f, 0, 0.5f, 0.15f), 0f);
        return
        [
            new("stump", wood.Paint(ring, Color.Hex("#D9AE78"), 0.02f),
                Limb(new(-0.26f, 0.2f, 0.1f), new(-0.36f, 0.5f, 0.12f), 0.03f, 0.02f).In(Palette.Leaf),
                Egg(-0.3f, 0.55f, 0.12f, 0.1f, 0.05f, 0.06f).In(Color.Hex("#86C765"))) { Triangles = 900 },
        ];
    }
}

sealed class Stumps() : PlacedDecorations((101028, new Stump()));
