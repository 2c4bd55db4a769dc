/*
 * Builds a hat and a dress from clay shapes and lists two colourings of them under their numbers.
 * The straw is fixed; ribbon and dress can be chosen.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A straw hat between the ears, and a sundress with dots.</summary>
public sealed record StrawHat(string Ribbon = "#F2785C", string Dress = "#8FD3C4") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (straw, dress) = (Color.Hex("#F3D48A"), Color.Hex(Dress));
        // It starts at 0.12 and is 0.16 high, so it ends at 0.28. The cream belt at 0.278 covers
        // that seam, and must move along with it.
        var skirt = Drum(new(0, 0.12f, 0), 0.16f, 0.222f, 0.165f, 0.03f);
        // Join comes before In, so that vest and skirt take one colour, and Paint comes last to
        // lie over it.
        var gown = Vest(0.2f).Within(Beyond(new(0, 0.395f, 0), Vector3.UnitY), 0.012f).Join(skirt, 0.03f).In(dress)
            .Paint(Beyond(new(0, 0.145f, 0), Vector3.UnitY), Palette.Cream, 0.006f)
            .Paint(Block(0, 0.278f, 0, 0.6f, 0.022f, 0.6f, 0.002f), Palette.Cream, 0.006f);
        return
        [
            OnBody(gown, Vest(0.2f).Within(Block(0.08f, 0.42f, 0, 0.036f, 0.2f, 0.6f, 0.01f).Twice(), 0.008f).In(dress)),
            OnHead(
                Drum(Vector3.Zero, 0.022f, 0.17f, 0.162f, 0.011f)
                    .Join(Drum(new(0, 0.01f, 0), 0.08f, 0.105f, 0.085f, 0.03f), 0.02f).In(straw)
                    .Paint(Block(0, 0.035f, 0, 0.4f, 0.022f, 0.4f, 0.002f), Color.Hex(Ribbon), 0.004f)
                    .Placed(new(0, 0.918f, -0.012f), new(-7, 0, 0))),
        ];
    }
}

sealed class StrawHatOutfits() : Outfits((1109, 1209, new StrawHat()), (1114, 1214, new StrawHat("#5DB5AC", "#FFB7C4")));
