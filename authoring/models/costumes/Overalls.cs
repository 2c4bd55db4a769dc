/*
 * Models a striped shirt under trousers with a bib and straps, as a single body part with nothing
 * for the head. Shirt and trousers are coloured separately and joined last, so the stripes stay
 * off the denim.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A striped shirt and trousers with a bib: for gardens, jetties and workshops.</summary>
public sealed record Overalls(string Trouser = "#5C9FD6", string Stripe = "#F2785C") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var denim = Color.Hex(Trouser);
        // Bib and straps are both cut from the same vest, so they lie at one depth over the shirt;
        // change its two numbers in both lines.
        var bib = Vest(0.2f, 0.023f).Within(Block(0, 0.29f, 0.15f, 0.2f, 0.26f, 0.3f, 0.05f), 0.012f);
        var straps = Vest(0.2f, 0.023f).Within(Block(0.085f, 0.4f, 0, 0.042f, 0.5f, 0.6f, 0.01f).Twice(), 0.008f);
        var shirt = Shirt(0.2f).In(Palette.Cream).Paint(Bands(Vector3.UnitY, 0.056f, 0.026f, 0.01f), Color.Hex(Stripe), 0.008f);
        // The buttons' x of 0.085 is the middle of the strap, which is 0.042 wide; they move
        // together.
        return
        [
            OnBody(
                shirt.Join(Trousers(0.27f)
                    .Join(bib, 0.01f)
                    .Join(straps, 0.01f)
                    .In(denim)
                    .Paint(Block(0, 0.31f, 0.2f, 0.1f, 0.07f, 0.2f, 0.02f), Color.Lerp(denim, Color.White, 0.3f), 0.008f), 0.004f),
                Button(straps, 0.085f, 0.385f, Palette.Sun), Button(straps, -0.085f, 0.385f, Palette.Sun)),
        ];
    }
}

sealed class OverallsOutfits() : Outfits((0, 1201, new Overalls()), (0, 1204, new Overalls("#E9776B", "#7CCBC0")));
