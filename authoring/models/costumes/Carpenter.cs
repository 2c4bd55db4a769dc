/*
 * Models a carpenter's coat, trousers and head towel. Parts cuts each garment from the Mewkin's
 * shape and then joins coat and trousers, already coloured, into the body part.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A happi coat with a belt over work trousers, and a twisted towel around the head.</summary>
public sealed record Carpenter(string Coat = "#3F7FB5", string Belt = "#FFF6E0") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var coat = Color.Hex(Coat);
        // Wide at the neck and narrow at the hem, and only in front. The belt is painted after it
        // and so runs across it.
        var collar = Slab(0.2f, 0.4f, 0.008f, new(-0.075f, 0.47f), new(0.075f, 0.47f), new(0.022f, 0.16f), new(-0.022f, 0.16f));
        var tunic = Shirt(0.16f).In(coat).Paint(collar, Palette.Cream, 0.006f)
            .Paint(Block(0, 0.235f, 0, 0.6f, 0.034f, 0.6f, 0.002f), Color.Hex(Belt), 0.006f);
        // Two cuts leave a ring of the enlarged head between y = 0.812 and 0.855. Slanted bands
        // make it look twisted.
        var towel = Mewkin.Head.Grown(0.016f).Within(Beyond(new(0, 0.855f, 0), Vector3.UnitY), 0.012f)
            .Within(Beyond(new(0, 0.812f, 0), -Vector3.UnitY), 0.012f);
        return
        [
            OnBody(tunic.Join(Trousers(0.2f).In(Color.Hex("#6F6A86")), 0.004f)),
            OnHead(
                towel.In(Palette.Cream).Paint(Bands(new(1, 1.2f, 0), 0.06f, 0.018f), coat, 0.005f),
                Merge(0.012f, Ball(0.11f, 0.85f, 0.2f, 0.024f), Egg(0.145f, 0.875f, 0.18f, 0.026f, 0.034f, 0.016f)).In(Palette.Cream)),
        ];
    }
}

sealed class CarpenterOutfits() : Outfits((1115, 1215, new Carpenter()));
