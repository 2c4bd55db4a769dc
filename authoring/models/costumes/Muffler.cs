/*
 * Models a scarf with one hanging end and a knitted cap, and registers them in two colourings. The
 * scarf is joined into one form before it is dyed, so its colour has no seam, and the stripes are
 * then held to the hanging end by a block. The cap is stacked from separate pieces on the head.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>Nothing but a long soft scarf, and sometimes a knitted cap with a bobble.</summary>
public sealed record Muffler(string Wool = "#F2785C", string Stripe = "#FFF6E0") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var wool = Color.Hex(Wool);
        var round = Ring(new(0, 0.452f, 0.005f), 0.128f, 0.042f).Join(Ring(new(0, 0.43f, 0.01f), 0.14f, 0.034f), 0.02f);
        // The block reaches down to y = 0.23, while the limb's round tip would reach 0.22, so the
        // end is trimmed straight like woven cloth.
        var end = Limb(new(0.075f, 0.42f, 0.15f), new(0.1f, 0.26f, 0.175f), 0.034f, 0.04f)
            .Within(Block(0.09f, 0.33f, 0.165f, 0.2f, 0.2f, 0.05f, 0.02f), 0.012f);
        // The stripes are kept to heights between 0.235 and 0.365, below the loops around the
        // neck. Cap and cuff share the tilt of -5 degrees, so they stay parallel.
        return
        [
            OnBody(round.Join(end, 0.02f).In(wool)
                .Paint(Bands(System.Numerics.Vector3.UnitY, 0.052f, 0.02f, 0.012f)
                    .Within(Block(0.09f, 0.3f, 0.17f, 0.2f, 0.13f, 0.1f, 0.01f), 0.001f), Color.Hex(Stripe), 0.006f)),
            OnHead(
                Drum(System.Numerics.Vector3.Zero, 0.075f, 0.125f, 0.1f, 0.035f).In(wool).Placed(new(0, 0.91f, -0.01f), new(-5, 0, 0)),
                Drum(System.Numerics.Vector3.Zero, 0.032f, 0.132f, 0.13f, 0.016f).In(Color.Hex(Stripe))
                    .Placed(new(0, 0.897f, -0.01f), new(-5, 0, 0)),
                Ball(0, 1.0f, -0.02f, 0.036f).In(Color.Hex(Stripe))),
        ];
    }
}

sealed class MufflerOutfits() : Outfits((1108, 1208, new Muffler()), (1113, 1213, new Muffler("#6FA9D8", "#FFE08A")));
