/*
 * Stacks three tapering skirts on a short trunk to make a fir, which Firs offers in two greens.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Three felt skirts, one above the other.</summary>
public sealed record Fir(string Needles = "#5AA573") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        var green = Color.Hex(Needles);
        // Skirts start at 0.45, 1.07 and 1.69, with radii of 0.95, 0.71 and 0.47. Each is taller
        // than the step of 0.62, so they overlap and hide the trunk between them.
        var lumps = new List<Shape> { Limb(new(0, 0, 0), new(0, 0.7f, 0), 0.17f, 0.14f).In(Palette.Wood) };
        for (var i = 0; i < 3; i++)
            lumps.Add(Drum(new(0, 0.45f + i * 0.62f, 0), 1.0f - i * 0.08f, 0.95f - i * 0.24f, 0.12f, 0.1f)
                .In(Color.Lerp(green, Color.White, i * 0.1f)));
        return [new("tree", [.. lumps]) { Triangles = 1200 }];
    }
}

sealed class Firs() : PlacedDecorations((101016, new Fir()), (101017, new Fir("#6DB583")));
