/*
 * Builds three tulips as one part, each from a stem, a hollowed blossom and a leaf, all derived
 * from one row of x, z and height.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Three tulips, leaning apart.</summary>
public sealed record Tulips(string Petals = "#FF7C6B") : ClayModel
{
    public override IEnumerable<Part> Parts() => [new("flowers", [.. Lumps()]) { Triangles = 900 }];

    IEnumerable<Shape> Lumps()
    {
        foreach (var (x, z, height) in ((float, float, float)[])[(0, 0.04f, 0.5f), (-0.17f, -0.02f, 0.38f), (0.17f, -0.04f, 0.42f)])
        {
            // The top goes further out than the foot, which makes them lean: for x = 0.17 the stem
            // runs from 0.102 to 0.255.
            var top = new Vector3(x * 1.5f, height, z * 1.5f);
            yield return Limb(new(x * 0.6f, 0, z), top, 0.025f).In(Palette.Leaf);
            yield return Egg(top, new(0.085f, 0.12f, 0.085f)).Cut(Ball(top + new Vector3(0, 0.14f, 0), 0.06f), 0.03f).In(Color.Hex(Petals));
            // At x = 0.17 the leaf is turned by 51 degrees and tilted by -27.2; at x = 0 it stays
            // upright.
            yield return Egg(0, 0.12f, 0, 0.035f, 0.14f, 0.06f).In(Color.Hex("#86C765"))
                .Placed(new(x * 0.7f, 0, z), new(0, x * 300f, x * -160f));
        }
    }
}

sealed class TulipBeds() : PlacedDecorations((101022, new Tulips()), (101023, new Tulips("#FFC93C")), (101024, new Tulips("#FF9BC0")));
