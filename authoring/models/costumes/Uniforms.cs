/*
 * Builds five costumes for work and weather from clay shapes, and lists each under a pair of
 * numbers in its default colours. Each Parts first prepares the garment, then returns one part for
 * the body and one for the head. Shapes joined before In share a colour, while shapes passed side
 * by side keep their own. Paint goes over the colour beneath it, so it comes after In.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A tall white hat, a jacket with two rows of buttons, and a neckerchief.</summary>
public sealed record Chef(string Scarf = "#F2645A") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        // The lower drum is joined before the colour is given, so the jacket is one white cloth.
        // Button is told x and y but no depth, and gets the jacket to sit on instead: hand it the
        // finished shape.
        var jacket = Shirt(0.15f).Join(Drum(new(0, 0.13f, 0), 0.1f, 0.2f, 0.175f, 0.03f), 0.03f).In(Color.White);
        // Grown from the belly itself, so the scarf follows the body's form. The slanted direction
        // is about 1.016 long and is normalised to 1. The knot is joined below, before the colour,
        // so that both match.
        var scarf = Mewkin.Belly.Grown(0.028f).Within(Beyond(new(0, 0.468f, 0), Vector3.Normalize(new(0, -1, -0.18f))), 0.012f);
        // The hat is modelled around zero and then lifted by OnTop. Both of its shapes get the
        // same 5, or they would part. The band ends at 0.1 and the lowest puff begins at 0.15 -
        // 0.075 = 0.075, so they overlap.
        return
        [
            OnBody(jacket,
                scarf.Join(Egg(0, 0.425f, 0.16f, 0.036f, 0.032f, 0.026f), 0.012f).In(Color.Hex(Scarf)),
                Button(jacket, 0.045f, 0.33f, Palette.Sun),
                Button(jacket, -0.045f, 0.33f, Palette.Sun),
                Button(jacket, 0.045f, 0.26f, Palette.Sun),
                Button(jacket, -0.045f, 0.26f, Palette.Sun)),
            OnHead(OnTop(Drum(Vector3.Zero, 0.1f, 0.1f, 0.108f, 0.015f), 5).In(Color.White),
                OnTop(Merge(
                    0.03f,
                    Ball(0.05f, 0.15f, 0.04f, 0.075f).Twice(),
                    Ball(0.05f, 0.15f, -0.05f, 0.07f).Twice(),
                    Ball(0, 0.17f, 0, 0.08f)), 5).In(Color.Hex("#FFFDF6"))) with { Triangles = 900 },
        ];
    }
}

/// <summary>A cap with a badge, a jacket with brass buttons, and a bag for letters.</summary>
public sealed record Postman(string Cloth = "#4E82C2", string Bag = "#B9713F") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var blue = Color.Hex(Cloth);
        // Bands repeat along the axis, but a step of 9 is far larger than the body, so a single
        // stripe shows, at 0.19.
        var jacket = Shirt(0.16f).In(blue).Paint(Bands(Vector3.UnitY, 9f, 0.016f, 0.19f), Palette.Sun, 0.006f);
        // The vest follows the body, and the slab keeps only a slanting strip of it, from x -0.17
        // at y 0.46 down to x 0.2 at y 0.2. There it meets the bag, whose middle is at x 0.17, y
        // 0.17.
        var strap = Vest(0.17f, 0.026f)
            .Within(Slab(0, 0.8f, 0.004f, new(-0.17f, 0.46f), new(-0.12f, 0.48f), new(0.2f, 0.2f), new(0.16f, 0.17f)), 0.006f);
        // The cap is lifted by OnTop before it is painted, so the 0.945 of its dark band is a
        // height on the head, like those of the peak and the badge. If the cap is raised, these
        // three numbers must follow.
        return
        [
            OnBody(jacket, strap.In(Color.Hex(Bag)), Block(0.17f, 0.17f, 0.07f, 0.07f, 0.12f, 0.16f, 0.03f).In(Color.Hex(Bag))
                .Paint(Beyond(new(0, 0.19f, 0), -Vector3.UnitY), Color.Lerp(Color.Hex(Bag), Color.White, 0.2f), 0.004f),
                Button(jacket, 0, 0.35f, Palette.Sun), Button(jacket, 0, 0.27f, Palette.Sun)),
            OnHead(
                OnTop(Drum(Vector3.Zero, 0.05f, 0.125f, 0.13f, 0.012f).Join(Drum(new(0, 0.05f, 0), 0.045f, 0.13f, 0.155f, 0.02f), 0.01f), 4)
                    .In(blue).Paint(Beyond(new(0, 0.945f, 0), Vector3.UnitY), Palette.Ink, 0.005f),
                Egg(0, 0.925f, 0.125f, 0.095f, 0.014f, 0.06f).In(Palette.Ink),
                Egg(0, 0.975f, 0.13f, 0.024f, 0.024f, 0.014f).In(Palette.Sun)),
        ];
    }
}

/// <summary>Two peaks, one before and one behind, and a coat with a cape, for whoever notices everything.</summary>
public sealed record Detective(string Tweed = "#C79A63", string Check = "#9A6E45") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (tweed, check) = (Color.Hex(Tweed), Color.Hex(Check));
        // Stripes across y and then across x make the check: 0.014 of every 0.07 is dark, which
        // leaves 0.056 of tweed between. Coat and hat both go through here, so their patterns
        // match.
        Shape Checked(Shape cloth) => cloth.In(tweed).Paint(Bands(Vector3.UnitY, 0.07f, 0.014f), check, 0.006f)
            .Paint(Bands(Vector3.UnitX, 0.07f, 0.014f), check, 0.006f);
        var coat = Shirt(0.14f).Join(Drum(new(0, 0.1f, 0), 0.2f, 0.215f, 0.17f, 0.03f), 0.03f);
        // The cape's drum is written twice, once to be seen and once for the button to sit on, so
        // change both together. It spans 0.3 to 0.45, and the button at 0.39 therefore lies on the
        // cape and not on the coat.
        return
        [
            OnBody(
                Checked(coat),
                Drum(new(0, 0.3f, 0), 0.15f, 0.235f, 0.15f, 0.03f).In(check).Paint(Beyond(new(0, 0.32f, 0), Vector3.UnitY), tweed, 0.006f),
                Button(Drum(new(0, 0.3f, 0), 0.15f, 0.235f, 0.15f, 0.03f), 0, 0.39f, Palette.Cream)),
            OnHead(
                Checked(OnTop(Egg(0, 0.03f, 0, 0.135f, 0.085f, 0.135f).Within(Beyond(Vector3.Zero, -Vector3.UnitY), 0.01f))),
                Egg(0, 0.915f, 0.13f, 0.08f, 0.013f, 0.07f).In(check), Egg(0, 0.935f, -0.15f, 0.08f, 0.013f, 0.07f).In(check),
                Egg(0, 1.005f, -0.02f, 0.03f, 0.02f, 0.03f)
                    .Join(Egg(0.035f, 1.012f, -0.02f, 0.035f, 0.02f, 0.018f).Twice(), 0.01f).In(check)),
        ];
    }
}

/// <summary>A beret, and a smock that shows every colour of the picture.</summary>
public sealed record PaintersSmock(string Beret = "#F2645A") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var smock = Shirt(0.15f).Join(Drum(new(0, 0.11f, 0), 0.22f, 0.22f, 0.17f, 0.03f), 0.03f).In(Palette.Cream);
        // Each round paints on the result of the round before, so where splashes meet, the later
        // one lies on top. The balls only mark where colour goes. Five have a positive z, and the
        // last, at -0.2, is for the back.
        foreach (var (x, y, z, r, color) in ((float, float, float, float, Color)[])
            [
                (0.1f, 0.22f, 0.2f, 0.035f, Palette.Teal),
                (-0.08f, 0.17f, 0.21f, 0.04f, Palette.Sun),
                (0.02f, 0.3f, 0.19f, 0.026f, Palette.Berry),
                (-0.15f, 0.26f, 0.1f, 0.035f, Palette.Plum),
                (0.16f, 0.15f, 0.09f, 0.04f, Palette.Roof),
                (0, 0.2f, -0.2f, 0.05f, Palette.Sky),
            ])
            smock = smock.Paint(Ball(x, y, z, r), color, 0.006f);
        // The beret sits 0.05 off the middle and its stalk starts at the same x, so they move
        // together. The stalk begins at 0.98, inside the beret, whose top is at 0.995.
        return
        [
            OnBody(smock, Merge(0.012f, Ball(0, 0.41f, 0.165f, 0.02f), Egg(0.045f, 0.41f, 0.16f, 0.036f, 0.024f, 0.016f).Twice())
                .In(Color.Hex(Beret))),
            OnHead(Egg(0.05f, 0.945f, -0.02f, 0.185f, 0.05f, 0.17f)
                .Join(Limb(new(0.05f, 0.98f, -0.02f), new(0.06f, 1.03f, -0.02f), 0.014f), 0.015f).In(Color.Hex(Beret))),
        ];
    }
}

/// <summary>A yellow hat with a broad brim behind, and an oilskin for the high sea.</summary>
public sealed record Souwester(string Oilskin = "#FFC93C", string Lining = "#5C9FD6") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var yellow = Color.Hex(Oilskin);
        var coat = Shirt(0.13f).Join(Drum(new(0, 0.09f, 0), 0.2f, 0.222f, 0.17f, 0.03f), 0.04f);
        // The dark seam is 0.4 deep around z 0.2, so it runs from 0 to 0.4 and leaves the back
        // alone. The cream fastenings step outwards, z 0.17, 0.185 and 0.2, as they go down,
        // because the coat widens below.
        return
        [
            OnBody(coat.In(yellow).Paint(Beyond(new(0, 0.115f, 0), Vector3.UnitY), Color.Hex(Lining), 0.006f)
                .Paint(Block(0, 0.3f, 0.2f, 0.012f, 0.5f, 0.4f, 0.004f), Color.Lerp(yellow, Palette.Ink, 0.3f), 0.006f),
                Block(0.04f, 0.36f, 0.17f, 0.07f, 0.016f, 0.04f, 0.007f).In(Palette.Cream),
                Block(0.04f, 0.28f, 0.185f, 0.07f, 0.016f, 0.04f, 0.007f).In(Palette.Cream),
                Block(0.04f, 0.2f, 0.2f, 0.07f, 0.016f, 0.04f, 0.007f).In(Palette.Cream)),
            OnHead(OnTop(Egg(0, 0.02f, 0, 0.13f, 0.095f, 0.13f).Within(Beyond(Vector3.Zero, -Vector3.UnitY), 0.01f)
                .Join(Egg(0, 0.005f, -0.035f, 0.175f, 0.014f, 0.2f), 0.015f))
                .In(yellow).Paint(Ring(new(0, 0.925f, -0.01f), 0.135f, 0.014f), Color.Hex(Lining), 0.004f)),
        ];
    }
}

/// <summary>
/// In each entry the second number is the first plus 100, as in 1116 and 1216.
/// </summary>
sealed class UniformOutfits() : Outfits(
    (1116, 1216, new Chef()),
    (1128, 1228, new Postman()),
    (1125, 1225, new Detective()),
    (1129, 1229, new PaintersSmock()),
    (1133, 1233, new Souwester()));
