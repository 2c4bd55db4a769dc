/*
 * Builds a slim tree as a single part: a wooden trunk, and a tapering crown joined to an egg at
 * its foot. The crown and the lighter streak painted on it both take their colour from Leaves, so
 * a variant needs only another hex value.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A slim tree like a green flame, for the rims of paths.</summary>
public sealed record Poplar(string Leaves = "#8CC85F") : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("tree",
            Limb(new(0, 0, 0), new(0, 1f, 0), 0.14f, 0.1f).In(Palette.Wood),
            Limb(new(0, 1.15f, 0), new(0.02f, 2.75f, 0), 0.5f, 0.16f).Join(Egg(0, 1.0f, 0, 0.45f, 0.35f, 0.45f), 0.2f).In(Color.Hex(Leaves))
                .Paint(
                    Limb(new(0.2f, 1.4f, 0.35f), new(0.1f, 2.5f, 0.25f), 0.1f, 0.05f),
                    Color.Lerp(Color.Hex(Leaves), Color.White, 0.25f), 0.1f)) { Triangles = 450 },
    ];
}

sealed class Poplars() : PlacedDecorations((101014, new Poplar()), (101015, new Poplar("#A2D468")));
