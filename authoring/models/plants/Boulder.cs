/*
 * Joins two rounded, tilted blocks into one stone and paints moss over its top; Boulders offers it
 * as a decoration at its usual size.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A big soft stone with moss on its head.</summary>
public sealed record Boulder(float Size = 1f) : ClayModel
{
    /// <summary>
    /// Size is applied last, to stone and moss together, so a boulder of 0.7 keeps its proportions.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("rock",
            Block(0, 0.3f, 0, 1.05f, 0.75f, 0.85f, 0.28f)
                .Turned(4, 10, -5)
                .Join(Block(0.5f, 0.15f, 0.15f, 0.6f, 0.5f, 0.55f, 0.2f).Turned(0, 30, 6), 0.08f)
                .In(Palette.Stone)
                .Paint(Egg(-0.08f, 0.75f, 0, 0.5f, 0.2f, 0.42f), Color.Hex("#9CCB6A"), 0.05f)
                .Placed(Vector3.Zero, Vector3.Zero, Size)) { Triangles = 900 },
    ];
}

sealed class Boulders() : PlacedDecorations((101029, new Boulder()));
