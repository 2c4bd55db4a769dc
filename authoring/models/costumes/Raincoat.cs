/*
 * Models a raincoat with a folded hood, pockets and buttons, as a single body part in two
 * colourings. The plain coat is shaped first, then serves both as the dyed garment and as the
 * surface its pockets and buttons are set on.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A sunny coat that widens towards its hem, its hood folded back.</summary>
public sealed record Raincoat(string Coat = "#FFCB45") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var color = Color.Hex(Coat);
        var skirt = Drum(new(0, 0.1f, 0), 0.24f, 0.225f, 0.165f, 0.03f);
        var coat = Shirt(0.13f).Join(skirt, 0.04f);
        // The front seam is a strip only 0.012 wide, painted after the hem so that it runs through
        // it. The buttons sit beside it at x = 0.035.
        return
        [
            OnBody(
                coat.In(color).Paint(Beyond(new(0, 0.128f, 0), Vector3.UnitY), Color.Lerp(color, Color.White, 0.45f), 0.008f)
                    .Paint(Block(0, 0.3f, 0.2f, 0.012f, 0.5f, 0.4f, 0.004f), Color.Lerp(color, Palette.Ink, 0.3f), 0.006f),
                Egg(0, 0.46f, -0.125f, 0.13f, 0.055f, 0.075f).In(Color.Lerp(color, Color.White, 0.15f)),
                Pocket(coat, 0.1f, color), Pocket(coat, -0.1f, color),
                Button(coat, 0.035f, 0.37f, Palette.Teal),
                Button(coat, 0.035f, 0.31f, Palette.Teal),
                Button(coat, 0.035f, 0.25f, Palette.Teal)),
        ];
    }

    /// <summary>
    /// The pocket is made around the origin because Onto brings it to the coat near the given
    /// point; x alone decides the side.
    /// </summary>
    static Shape Pocket(Shape coat, float x, Color color)
        => Block(0, 0, 0, 0.075f, 0.024f, 0.055f, 0.011f).In(Color.Lerp(color, Color.White, 0.3f)).Onto(coat, new Vector3(x, 0.2f, 0.2f));
}

sealed class RaincoatOutfits() : Outfits((0, 1203, new Raincoat()), (0, 1205, new Raincoat("#7CCBC0")));
