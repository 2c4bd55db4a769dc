/*
 * Builds a palm from a bent trunk, seven leaves and two coconuts, and Palms offers it as a
 * decoration.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Leans over the beach, with two coconuts.</summary>
public sealed record Palm : ClayModel
{
    /// <summary>
    /// The trunk ends here, and leaves and coconuts are measured from it, so the crown follows if
    /// it is moved.
    /// </summary>
    static readonly Vector3 Top = new(0.55f, 2.45f, 0);

    public override IEnumerable<Part> Parts() => [new("tree", [.. Lumps()]) { Triangles = 1700 }];

    static IEnumerable<Shape> Lumps()
    {
        yield return Merge(
            0.08f,
            Limb(new(0, 0, 0), new(0.1f, 0.9f, 0), 0.2f, 0.15f),
            Limb(new(0.1f, 0.9f, 0), new(0.28f, 1.7f, 0), 0.15f, 0.13f),
            Limb(new(0.28f, 1.7f, 0), Top, 0.13f, 0.12f))
            .In(Color.Hex("#D3A56F")).Paint(Bands(new(0.2f, 1, 0), 0.28f, 0.06f), Palette.Wood, 0.03f);
        for (var i = 0; i < 7; i++)
        {
            // One leaf is shaped along X, rising and then drooping, and trimmed to a width of 0.34
            // before it is turned into place.
            var leaf = Limb(new(0.05f, 0.05f, 0), new(0.55f, 0.2f, 0), 0.07f, 0.16f)
                .Join(Limb(new(0.55f, 0.2f, 0), new(1.1f, -0.2f, 0), 0.16f, 0.04f), 0.12f)
                .Within(Block(0.6f, 0.02f, 0, 1.5f, 1f, 0.34f, 0.1f), 0.05f);
            // Leaves stand about 51.4 degrees apart, starting at 12. Seven is odd, so the last and
            // the first are neighbours of the same green.
            yield return leaf.In(i % 2 == 0 ? Palette.Leaf : Color.Hex("#86C765"))
                .Placed(Top + new Vector3(0, 0.06f, 0), new(0, i * 360f / 7f + 12f, 0));
        }
        yield return Ball(Top + new Vector3(0.14f, -0.1f, 0.14f), 0.13f).In(Color.Hex("#9A6A45"));
        yield return Ball(Top + new Vector3(-0.08f, -0.12f, 0.16f), 0.12f).In(Color.Hex("#8A5C3B"));
    }
}

sealed class Palms() : PlacedDecorations((101018, new Palm()));
