/*
 * Builds a festive float: a frame that is the same for every kind, and an emblem on its cushion
 * that What decides. Parts asks Frame for the one and Emblem for the other, and Emblem passes on
 * to one drawing method per kind. All emblems measure their height from Top, so they follow when
 * it changes, whereas the frame has its own fixed numbers. Three of the methods and the star
 * borrow their eyes and mouth from Face.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>What is carried around the island at a feast, and what the feast is about sits on top.</summary>
public sealed record FeastFloat(FeastFloat.Thing What = default) : ClayModel, IPlaything
{
    public enum Thing { Loaf, Fish, Blossom, Pumpkin, Star, Yarn, Milk, Nap }

    static readonly Color Red = Color.Hex("#E2553A"),
        Cedar = Color.Hex("#C2895A"),
        Crust = Color.Hex("#E0A05A"),
        Pumpkin = Color.Hex("#F59B42");

    /// <summary>Of the cushion on which it sits.</summary>
    const float Top = 0.86f;

    /// <summary>
    /// Both spots are in front of the float and turned by 180, back towards it. They don't depend
    /// on What, so every kind can be cheered at.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(-0.4f, 0, 1.12f, CheerFloat, 180), new(0.4f, 0, 1.12f, CheerFloat, 180)];

    /// <summary>
    /// Frame is static as it knows nothing of the kind, while Emblem has to read What.
    /// </summary>
    public override IEnumerable<Part> Parts()
        => [new("frame", [.. Frame()]) { Triangles = 2200 }, new("top", [.. Emblem()]) { Triangles = 1400 }];

    static IEnumerable<Shape> Frame()
    {
        // It rests on two trestles until somebody is strong enough.
        foreach (var z in (float[])[-0.34f, 0.34f])
        {
            // The pole ends at 0.96 and the knob sits at 0.97, so that it swallows the end.
            yield return Limb(new(-0.96f, 0.42f, z), new(0.96f, 0.42f, z), 0.055f).In(Cedar);
            yield return Ball(0.97f, 0.42f, z, 0.075f).In(Palette.Sun).Twice();
        }
        // The feet stand wider than the tops: a leg that meets the pole at 0.5 and 0.34 touches
        // the ground at 0.6 and 0.391.
        foreach (var x in (float[])[-0.5f, 0.5f])
            foreach (var z in (float[])[-0.34f, 0.34f])
                yield return Limb(new(x * 1.2f, 0.02f, z * 1.15f), new(x, 0.42f, z), 0.045f).In(Palette.Wood);
        // The bands are 5 apart, far more than the block is high, so just one stripe shows, near a
        // height of 0.5.
        yield return Block(0, 0.54f, 0, 1.12f, 0.16f, 0.96f, 0.04f).In(Red)
            .Paint(Bands(Vector3.UnitY, 5f, 0.035f, 0.5f), Palette.Sun, 0.005f);
        yield return Block(0, 0.68f, 0, 0.9f, 0.12f, 0.76f, 0.03f).In(Palette.Ink);
        // Its crown is at 0.78 + 0.1 = 0.88, while Top is 0.86: emblems that start at Top are sunk
        // in by 0.02 and don't seem to float. Whoever changes the cushion has to adjust Top too.
        yield return Egg(0, 0.78f, 0, 0.46f, 0.1f, 0.38f).In(Color.Hex("#8F6BB0"));
        foreach (var x in (float[])[-0.5f, 0.5f])
            foreach (var z in (float[])[-0.42f, 0.42f])
            {
                yield return Limb(new(x, 0.6f, z), new(x, 0.84f, z), 0.035f).In(Red);
                yield return Ball(x, 0.88f, z, 0.055f).In(Palette.Sun);
            }
        // A thick cord with tassels, and a bell that never keeps time.
        yield return Limb(new(-0.5f, 0.76f, 0.46f), new(0, 0.62f, 0.52f), 0.035f)
            .Join(Limb(new(0, 0.62f, 0.52f), new(0.5f, 0.76f, 0.46f), 0.035f), 0.02f).In(Palette.Cream);
        // Hangs right below the lowest point of the cord, where its two halves meet at 0.62.
        yield return Ball(0, 0.56f, 0.54f, 0.075f).In(Palette.Sun);
        yield return Limb(new(0.5f, 0.72f, 0.47f), new(0.5f, 0.5f, 0.49f), 0.03f, 0.055f).In(Palette.Cream).Twice();
    }

    /// <summary>
    /// The pumpkin is drawn by Lantern, because Pumpkin is already the name of a colour in this
    /// record. Nap is the fallback, so a new Thing without an arm would fall asleep.
    /// </summary>
    IEnumerable<Shape> Emblem() => What switch
    {
        Thing.Loaf => Loaf(),
        Thing.Fish => Fish(),
        Thing.Blossom => Blossom(),
        Thing.Pumpkin => Lantern(),
        Thing.Star =>
        [
            Slab(0, 0.2f, 0.07f, Outlines.Star(0.46f)).Moved(0, Top + 0.4f, 0).In(Palette.Sun),
            .. Face(new(0, Top + 0.38f, 0.12f), 0.1f),
        ],
        Thing.Yarn => Yarn(),
        Thing.Milk => Milk(),
        _ => Nap(),
    };

    /// <summary>
    /// The middle has to lie on the front surface of the emblem, or the face sinks in: the loaf
    /// passes 0.36, which is its own depth. The eyes are apart to either side, so 0.12 puts 0.24
    /// between them.
    /// </summary>
    static IEnumerable<Shape> Face(Vector3 middle, float apart)
    {
        yield return Egg(middle + new Vector3(apart, 0.02f, 0), new(0.032f, 0.044f, 0.02f)).In(Palette.Ink);
        yield return Egg(middle + new Vector3(-apart, 0.02f, 0), new(0.032f, 0.044f, 0.02f)).In(Palette.Ink);
        yield return Egg(middle + new Vector3(0, -0.05f, 0.004f), new(0.028f, 0.018f, 0.02f)).In(Palette.Berry);
    }

    static IEnumerable<Shape> Loaf()
    {
        // The paint is a second, lower egg: where it overlaps the loaf, the crust turns pale,
        // which is up to Top + 0.14 in the middle.
        yield return Egg(0, Top + 0.2f, 0, 0.46f, 0.3f, 0.36f).In(Crust)
            .Paint(Egg(0, Top - 0.02f, 0, 0.5f, 0.16f, 0.4f), Color.Hex("#F6D6A0"), 0.06f);
        foreach (var x in (float[])[-0.2f, 0, 0.2f])
            yield return Limb(new(x - 0.05f, Top + 0.43f, -0.14f), new(x + 0.05f, Top + 0.43f, 0.14f), 0.045f).In(Color.Hex("#F6D6A0"));
        foreach (var shape in Face(new(0, Top + 0.2f, 0.36f), 0.12f))
            yield return shape;
    }

    static IEnumerable<Shape> Fish()
    {
        // The paint comes after the tilt of 12 degrees, so its border stays level while the fish
        // leans.
        yield return Slab(0, 0.26f, 0.11f, Outlines.Fish(1.02f))
            .Placed(new(0, Top + 0.3f, 0), new(0, 0, 12))
            .In(Color.Hex("#F2785C"))
            .Paint(Beyond(new(0, Top + 0.2f, 0), Vector3.UnitY), Palette.Cream, 0.05f);
        yield return Ball(0.28f, Top + 0.42f, 0.13f, 0.06f).In(Color.White);
        yield return Ball(0.29f, Top + 0.42f, 0.175f, 0.034f).In(Palette.Ink);
        yield return Egg(0, Top + 0.32f, 0.14f, 0.11f, 0.07f, 0.03f).In(Palette.Sun);
    }

    static IEnumerable<Shape> Blossom()
    {
        // Six petals at 60 degrees close the circle, and as their number is even, two of the same
        // colour never touch.
        for (var i = 0; i < 6; i++)
            yield return Egg(0, 0.26f, 0, 0.15f, 0.19f, 0.07f).Placed(new(0, Top + 0.42f, 0), new(0, 0, i * 60))
                .In(i % 2 == 0 ? Color.Hex("#FF9AB8") : Color.Hex("#FFC2D4"));
        yield return Egg(0, Top + 0.42f, 0.04f, 0.17f, 0.17f, 0.1f).In(Palette.Sun);
        yield return Egg(0.3f, Top + 0.03f, 0.06f, 0.17f, 0.05f, 0.1f).Turned(0, 0, 8).In(Palette.Leaf).Twice();
        foreach (var shape in Face(new(0, Top + 0.42f, 0.135f), 0.07f))
            yield return shape;
    }

    static IEnumerable<Shape> Lantern()
    {
        // Seven ribs, about 51.4 degrees apart, each pushed out by 0.17 before it is turned.
        // Merging them softly keeps the grooves but hides the seams.
        yield return Merge(0.05f, [
            .. Enumerable.Range(0, 7).Select(static i => Egg(0.17f, 0, 0, 0.24f, 0.3f, 0.17f).Turned(0, i * 360f / 7f, 0)),
        ])
            .Moved(0, Top + 0.26f, 0).In(Pumpkin);
        yield return Limb(new(0, Top + 0.5f, 0), new(0.06f, Top + 0.68f, 0), 0.05f, 0.035f).In(Palette.Leaf);
        foreach (var side in (float[])[-0.14f, 0.14f])
            yield return Egg(side, Top + 0.31f, 0.36f, 0.055f, 0.065f, 0.05f).In(Palette.Ink);
        yield return Egg(0, Top + 0.17f, 0.37f, 0.11f, 0.035f, 0.05f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Yarn()
    {
        var ball = Ball(0, Top + 0.32f, 0, 0.36f);
        yield return ball.In(Color.Hex("#E9799B"));
        // The three numbers are angles. Rings of 0.352 with a thickness of 0.026 reach 0.378, so
        // they stand out from the ball of 0.36 by 0.018.
        foreach (var (x, y, z) in ((float, float, float)[])[(20, 0, 10), (62, 0, -14), (98, 0, 24), (50, 0, 70), (130, 0, 60)])
            yield return Ring(Vector3.Zero, 0.352f, 0.026f).Placed(new(0, Top + 0.32f, 0), new(x, y, z)).In(Color.Hex("#F7A9BF"));
        yield return Limb(new(0.26f, Top + 0.08f, 0.2f), new(0.56f, 0.66f, 0.4f), 0.026f).In(Color.Hex("#F7A9BF"));
    }

    static IEnumerable<Shape> Milk()
    {
        // The neck starts 0.02 below the top of the body, and the wide blend of 0.12 turns the
        // step between them into a shoulder.
        yield return Drum(new(0, Top - 0.06f, 0), 0.5f, 0.25f, 0.25f, 0.06f)
            .Join(Drum(new(0, Top + 0.42f, 0), 0.24f, 0.13f, 0.15f, 0.03f), 0.12f)
            .In(Color.White)
            .Paint(Egg(0.16f, Top + 0.34f, 0.14f, 0.12f, 0.1f, 0.14f), Palette.Ink, 0.01f)
            .Paint(Egg(-0.2f, Top + 0.02f, 0.16f, 0.1f, 0.09f, 0.14f), Palette.Ink, 0.01f);
        // Begins at Top + 0.66, just where the neck ends: 0.42 + 0.24.
        yield return Drum(new(0, Top + 0.66f, 0), 0.08f, 0.17f, 0.16f, 0.02f).In(Palette.Sea);
        foreach (var shape in Face(new(0, Top + 0.17f, 0.255f), 0.09f))
            yield return shape;
    }

    /// <summary>Whoever carries it sleeps, too.</summary>
    static IEnumerable<Shape> Nap()
    {
        yield return Egg(0, Top + 0.06f, 0, 0.48f, 0.13f, 0.36f).In(Palette.Sky);
        // Body, head and ears become one shape before they are coloured, so no seams show between
        // them.
        yield return Merge(
            0.06f,
            Egg(0.06f, Top + 0.24f, 0, 0.32f, 0.17f, 0.24f),
            Ball(-0.24f, Top + 0.28f, 0.1f, 0.17f),
            Limb(new(-0.33f, Top + 0.38f, 0.08f), new(-0.37f, Top + 0.49f, 0.08f), 0.05f, 0.02f),
            Limb(new(-0.17f, Top + 0.4f, 0.08f), new(-0.13f, Top + 0.5f, 0.08f), 0.05f, 0.02f)).In(Palette.Cream);
        yield return Limb(new(0.34f, Top + 0.18f, 0.1f), new(0.04f, Top + 0.15f, 0.3f), 0.07f).In(Palette.Sand);
        // Short level strokes make closed eyes. They lie 0.07 to either side of the middle of the
        // head at -0.24, and have to move along with it.
        foreach (var x in (float[])[-0.31f, -0.17f])
            yield return Limb(new(x - 0.03f, Top + 0.28f, 0.265f), new(x + 0.03f, Top + 0.28f, 0.265f), 0.012f).In(Palette.Ink);
    }
}

sealed class FeastFloats() : PlacedDecorations(Family(103001, static (FeastFloat.Thing what) => new FeastFloat(what)));
