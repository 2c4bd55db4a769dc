/*
 * Builds a sailor's costume from clay shapes and lists it in two colourings, each under a pair of
 * numbers. Parts makes the collar first, since the striped shirt then takes it in. One blue serves
 * the collar, the stripe and the lower drum of the cap, while the bow's colour comes back in the
 * small ball on top.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A white blouse with a broad collar, a red bow, and a small round cap between the ears.</summary>
public sealed record SailorSuit(string Collar = "#4E82C2", string Bow = "#F2645A") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var blue = Color.Hex(Collar);
        // No In follows the Join below, so the collar must get its blue here, before it meets the
        // cream shirt.
        var collar = Vest(0.3f, 0.026f).Within(Beyond(new(0, 0.355f, 0), new(0.3f, -1f, 0)).Twice(), 0.01f).In(blue);
        return
        [
            OnBody(
                Shirt(0.16f).In(Palette.Cream).Paint(Bands(Vector3.UnitY, 9f, 0.018f, 0.185f), blue, 0.008f).Join(collar, 0.004f),
                Merge(
                    0.012f,
                    Ball(0, 0.375f, 0.168f, 0.022f),
                    Egg(0.045f, 0.38f, 0.162f, 0.038f, 0.026f, 0.016f).Twice(),
                    Limb(new(0.01f, 0.37f, 0.17f), new(0.03f, 0.32f, 0.178f), 0.014f, 0.017f).Twice()).In(Color.Hex(Bow))),
            OnHead(
                Drum(Vector3.Zero, 0.056f, 0.124f, 0.14f, 0.026f).In(Palette.Cream).Placed(new(0.022f, 0.928f, -0.012f), new(-6, 0, -6)),
                Drum(Vector3.Zero, 0.05f, 0.118f, 0.118f, 0.01f).In(blue).Placed(new(0.019f, 0.884f, -0.008f), new(-6, 0, -6)),
                Ball(0.03f, 0.974f, -0.016f, 0.024f).In(Color.Hex(Bow))) with { Triangles = 700 },
        ];
    }
}

sealed class SailorSuitOutfits() : Outfits((1102, 1202, new SailorSuit()), (1106, 1206, new SailorSuit("#E58CA0", "#FFC93C")));
