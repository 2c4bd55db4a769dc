/*
 * Models the sea animals as lists of clay shapes, looked up by a string key. SeaCreature.Parts
 * calls the function that SeaCreatures.All holds for its Kind and gathers the result into one
 * part. Many of the animals go through Fish, which shapes and paints a body and then has Face add
 * the one eye on the +z side; several that look straight ahead use Front, which runs Face twice
 * and adds a mouth. Bodies come first in each method, because Onto needs a finished body to set
 * eyes, cheeks and spines on. The static fields are only read, so calls don't affect each other.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Bridges;

/// <summary>Whoever bites at the bridge. They swim along the x axis and look at the player with one eye, and most are surprised.</summary>
public static class SeaCreatures
{
    static readonly Color Blush = Color.Hex("#FF9BB0"),
        Silver = Color.Hex("#DCEBF2"),
        Deep = Color.Hex("#3F6E9E"),
        Coral = Color.Hex("#F47C67"),
        Night = Color.Hex("#5A5480");

    /// <summary>
    /// Filling this table models nothing: each value is a function, and its shapes are made when
    /// the result is enumerated. SeaCreature.Kind has to match a key exactly, case included. The
    /// stripe blocks measure 2 in the directions where they must pass right through a fish, so only
    /// their narrow size shows: the clownfish's first stripe covers x from 0.045 to 0.155 on both
    /// flanks.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<IEnumerable<Shape>>> All = new Dictionary<string, Func<IEnumerable<Shape>>>
    {
        ["sardine"] = static () => Fish(
            Color.Hex("#6FA8D6"), Silver, 0.5f, 0.17f, Color.Hex("#5790C0"),
            static body => Dots(body, Deep, 0.05f, (0.1f, 0.05f), (-0.06f, 0.05f), (-0.22f, 0.045f))),
        ["puffer"] = Puffer,
        ["clownfish"] = static () => Fish(Color.Hex("#FF9248"), Color.Hex("#FFAA66"), 0.42f, 0.27f, Color.Hex("#E9742C"),
            static body => body.Paint(Block(0.1f, 0, 0, 0.11f, 2, 2), Color.White, 0.02f)
                .Paint(Block(-0.2f, 0, 0, 0.1f, 2, 2), Color.White, 0.02f)),
        ["goby"] = static () => Fish(
            Color.Hex("#C9A36E"), Palette.Cream, 0.46f, 0.2f, Color.Hex("#A98050"),
            static body => Dots(body, Color.Hex("#A98050"), 0.07f, (0.05f, 0.12f), (-0.12f, 0.1f), (-0.28f, 0.08f)),
            asleep: true),
        ["trout"] = static () => Fish(
            Color.Hex("#7FB08A"), Silver, 0.52f, 0.23f, Color.Hex("#5F9470"),
            static body => body.Paint(Block(0, 0, 0, 2, 0.1f, 2), Color.Hex("#F39ABF"), 0.05f), blush: 0.085f),
        ["crab"] = Crab,
        ["mackerel"] = static () => Fish(
            Color.Hex("#3E8FA8"), Silver, 0.56f, 0.2f, Color.Hex("#2F7389"),
            static body => body.Paint(Bands(new(1, 0.5f, 0), 0.13f, 0.035f).Within(Beyond(new(0, 0.05f, 0), -Vector3.UnitY)), Deep, 0.02f)),
        ["ray"] = Ray,
        ["jellyfish"] = Jellyfish,
        ["octopus"] = Octopus,
        ["bream"] = static () =>
        [
            .. Fish(
                Coral, Color.Hex("#FFD2C4"), 0.46f, 0.32f, Color.Hex("#DB5A4A"),
                static body => Dots(body, Palette.Sky, 0.035f, (0.02f, 0.13f), (-0.1f, 0.06f), (-0.2f, 0.14f))),
            .. Ribbon(new(0.06f, 0.36f, 0.05f)),
        ],
        ["squid"] = Squid,
        ["anglerfish"] = Anglerfish,
        ["sunfish"] = Sunfish,
        ["lord"] = Lord,
    };

    /// <param name="back">Its colour above; <paramref name="belly"/> that below.</param>
    /// <param name="belly">See there.</param>
    /// <param name="length">From its middle to its nose.</param>
    /// <param name="height">From its middle to its back.</param>
    /// <param name="fins">Their colour.</param>
    /// <param name="pattern">What else is painted on it.</param>
    /// <param name="blush">How large its cheeks are.</param>
    /// <param name="asleep">Its eye is shut.</param>
    static IEnumerable<Shape> Fish(
        Color back, Color belly, float length, float height, Color fins, Func<Shape, Shape>? pattern = null, float blush = 0.05f,
        bool asleep = false)
    {
        // Both follow from the height alone, so a taller fish is also thicker and has a larger
        // tail. The sardine's height of 0.17 gives a thickness of 0.119 and tail lobes of 0.185.
        var (thick, tail) = (height * 0.7f, 0.1f + height * 0.5f);
        // The limb narrows backwards into the root of the tail. Beyond takes in the side its
        // normal points away from, so the belly colour covers what lies below -0.22 of the height,
        // about -0.037 for the sardine.
        var body = Egg(0, 0, 0, length, height, thick)
            .Join(Limb(new(-length * 0.6f, 0, 0), new(-length * 1.08f, 0, 0), height * 0.4f, height * 0.17f), 0.12f)
            .In(back)
            .Paint(Beyond(new(0, -height * 0.22f, 0), Vector3.UnitY), belly, 0.05f);
        // The pattern comes after the belly so that its marks lie on top of it. Without a pattern
        // the body stays as it is. Face below gets this same finished body.
        body = pattern?.Invoke(body) ?? body;
        yield return body;
        // Opposite tilts turn two equal lobes into a fork. Their centres lie 0.62 of a lobe behind
        // the root's end, close enough to overlap it: for the sardine the root ends at x = -0.54
        // and the lobes are centred at about -0.655.
        foreach (var up in (float[])[1, -1])
            yield return Egg(0, 0, 0, tail, tail * 0.45f, 0.035f).In(fins)
                .Placed(new(-length * 1.08f - tail * 0.62f, up * tail * 0.45f, 0), new(0, 0, up * -36));
        yield return Egg(-length * 0.08f, height * 0.93f, 0, length * 0.4f, height * 0.32f, 0.035f).In(fins);
        // Only the +z flank gets this fin, as that is the side turned to the player. The extra
        // 0.01 keeps it from sinking into the body.
        yield return Egg(0, 0, 0, length * 0.19f, height * 0.24f, 0.025f).In(fins)
            .Placed(new(-length * 0.02f, -height * 0.28f, thick + 0.01f), new(0, -14, 24));
        // The eye is given at the body's full thickness, though the flank is already thinner that
        // far forward; Onto brings it to the surface. For the sardine the point is (0.28, 0.027,
        // 0.119) and the eye's size 0.062.
        foreach (var part in Face(body, new(length * 0.56f, height * 0.16f, thick), 0.045f + height * 0.1f, blush, asleep))
            yield return part;
    }

    /// <summary>An eye with a light in it, and a cheek below.</summary>
    static IEnumerable<Shape> Face(Shape body, Vector3 eye, float size, float blush = 0.05f, bool asleep = false)
    {
        // A shut eye is the same ink egg pressed to a line, 0.22 of the size high, and it gets no
        // light. The cheek below is added either way.
        if (asleep)
            yield return Egg(0, 0, 0, size * 1.15f, 0.014f, size * 0.22f).In(Palette.Ink).Onto(body, eye);
        else
        {
            // Face parts are modelled lying down, thin along y, and Onto turns that axis outwards
            // from the body. So the third radius is the height of the eye as one sees it.
            yield return Egg(0, 0, 0, size, 0.022f, size * 1.15f).In(Palette.Ink).Onto(body, eye);
            // Raised by 0.014 so that the light stands out of the ink: at size 0.062 its ball
            // reaches 0.035, while the eye ends at 0.022.
            yield return Ball(0, 0.014f, 0, size * 0.34f).In(Color.White).Onto(body, eye + new Vector3(size * 0.3f, size * 0.4f, 0));
        }
        yield return Egg(0, 0, 0, blush * 1.3f, 0.012f, blush * 0.85f).In(Blush)
            .Onto(body, eye + new Vector3(-size * 0.4f, -size * 1.9f, 0));
    }

    /// <summary>Both eyes, for those who face the player, and a mouth between them.</summary>
    static IEnumerable<Shape> Front(Shape body, float height, float apart, float size, float front = 1f)
    {
        // The default front of 1 lies well outside the bodies given here and only says from where
        // to come; Onto finds the surface. Mirroring moves the eyes but not the lights in them,
        // which both stay on the +x side, as from one lamp.
        foreach (var side in (float[])[1, -1])
            foreach (var part in Face(body, new(side * apart, height, front), size, size * 0.85f))
                yield return part;
        // It hangs 0.9 of an eye's size below the eyes, so it moves along when they are resized:
        // for the puffer 0.07 - 0.0495 puts it at y = 0.0205.
        yield return Egg(0, 0, 0, size * 0.5f, 0.014f, size * 0.3f).In(Palette.Ink).Onto(body, new(0, height - size * 0.9f, front));
    }

    /// <summary>
    /// Each dot is a rod along z from -1 to 1 that colours whatever it passes through, so it shows
    /// on both flanks and needs no depth. Every step paints the result of the one before; without
    /// places the body comes back unchanged. A place outside the outline of the body leaves no
    /// mark.
    /// </summary>
    static Shape Dots(Shape body, Color color, float radius, params (float X, float Y)[] places)
        => places.Aggregate(
            body,
            (painted, place) => painted.Paint(Limb(new(place.X, place.Y, -1), new(place.X, place.Y, 1), radius), color, 0.015f));

    static IEnumerable<Shape> Ribbon(Vector3 knot)
    {
        // The loops lean opposite ways around the knot, which is added last to cover the gap
        // between them. Everything is relative to the knot, so moving that moves the whole bow.
        foreach (var side in (float[])[1, -1])
            yield return Egg(0, 0, 0, 0.1f, 0.065f, 0.04f).In(Palette.Berry)
                .Placed(knot + new Vector3(side * 0.09f, 0.02f, 0), new(0, 0, side * 22));
        yield return Ball(knot, 0.045f).In(Color.Hex("#D93E6B"));
    }

    static IEnumerable<Shape> Puffer()
    {
        var body = Egg(0, 0, 0, 0.4f, 0.37f, 0.36f).In(Palette.Sun).Paint(Beyond(new(0, -0.08f, 0), Vector3.UnitY), Palette.Cream, 0.06f);
        yield return body;
        // Heights fall in equal steps from 0.96 to -0.96, and 2.4 radians, close to the golden
        // angle, between neighbours keeps the spines from lining up in columns. The half step
        // keeps y away from 1 and -1, so no spine sits on a pole.
        for (var i = 0; i < 26; i++)
        {
            // Evenly over the whole ball.
            var (y, turn) = (1f - (i + 0.5f) / 13f, i * 2.4f);
            // Scaling the circle by the root of 1 - y * y makes this a direction of length 1,
            // which the limit on Z below relies on.
            var way = new Vector3(MathF.Cos(turn) * MathF.Sqrt(1 - y * y), y, MathF.Sin(turn) * MathF.Sqrt(1 - y * y));
            // Directions that point mostly forwards are left out, or spines would grow through the
            // face. A spine starts 0.02 below its own origin, so its foot is sunk into the skin.
            if (way.Z < 0.72f)
                yield return Drum(new Vector3(0, -0.02f, 0), 0.1f, 0.035f, 0.008f, 0.006f).In(Color.Hex("#EFA52E")).Onto(body, way * 0.4f);
        }
        foreach (var side in (float[])[1, -1])
            yield return Egg(0, 0, 0, 0.1f, 0.06f, 0.03f).In(Color.Hex("#EFA52E"))
                .Placed(new(side * 0.43f, -0.05f, 0.05f), new(0, 0, side * 20));
        foreach (var part in Front(body, 0.07f, 0.15f, 0.055f))
            yield return part;
        // It is very angry, as far as one can tell.
        foreach (var side in (float[])[1, -1])
            yield return Limb(new(side * 0.09f, 0.155f, 0.335f), new(side * 0.2f, 0.2f, 0.3f), 0.014f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Crab()
    {
        var body = Egg(0, 0, 0, 0.36f, 0.22f, 0.24f).In(Coral).Paint(Beyond(new(0, -0.06f, 0), Vector3.UnitY), Color.Hex("#FFC4AE"), 0.05f);
        yield return body;
        foreach (var side in (float[])[1, -1])
        {
            // Stalk, white and pupil are placed by hand and not with Onto, since they stand above
            // the shell. The pupil lies 0.045 further forward than the white, so that it shows;
            // whoever moves one has to move all three.
            yield return Limb(new(side * 0.12f, 0.15f, 0.08f), new(side * 0.14f, 0.32f, 0.1f), 0.03f).In(Coral);
            yield return Ball(side * 0.14f, 0.35f, 0.11f, 0.065f).In(Color.White);
            yield return Ball(side * 0.135f, 0.355f, 0.155f, 0.038f).In(Palette.Ink);
            yield return Limb(new(side * 0.3f, 0.02f, 0.12f), new(side * 0.5f, 0.12f, 0.2f), 0.05f).In(Coral);
            // The wedge cut out of the claw has its point at y = 0.26, near the middle, and is
            // widest at 0.5, above the claw's top at 0.43. So the pincer opens upwards.
            yield return Egg(side * 0.56f, 0.27f, 0.22f, 0.13f, 0.16f, 0.08f)
                .Cut(Slab(0.22f, 0.4f, 0, new(side * 0.56f, 0.26f), new(side * 0.5f, 0.5f), new(side * 0.63f, 0.5f)), 0.02f)
                .In(Color.Hex("#E55F4C"));
            // Going backwards, the feet spread more than the hips: hips at z 0.08, -0.02 and
            // -0.12, feet at 0.14, 0 and -0.14. That fans the legs out.
            for (var leg = 0; leg < 3; leg++)
                yield return Limb(
                    new(side * 0.28f, -0.08f, 0.08f - leg * 0.1f),
                    new(side * (0.46f - leg * 0.02f), -0.24f, 0.14f - leg * 0.14f), 0.035f, 0.018f).In(Coral);
            yield return Egg(0, 0, 0, 0.05f, 0.012f, 0.032f).In(Blush).Onto(body, new(side * 0.2f, 0.02f, 0.24f));
        }
        yield return Egg(0, 0, 0, 0.045f, 0.014f, 0.02f).In(Palette.Ink).Onto(body, new(0, 0.03f, 0.25f));
    }

    /// <summary>Its other side.</summary>
    static IEnumerable<Shape> Ray()
    {
        var body = Egg(0, 0, 0, 0.34f, 0.38f, 0.1f).Join(Egg(0, 0.02f, 0, 0.62f, 0.2f, 0.05f), 0.2f).In(Color.Hex("#F4F1FA"));
        // Everything behind z = -0.005 turns plum, so the pale side with the face looks at the
        // player. The variable keeps the plain body, which is enough for Onto, as paint does not
        // change the shape.
        yield return body.Paint(Beyond(new(0, 0, -0.005f), Vector3.UnitZ), Palette.Plum, 0.02f);
        yield return Limb(new(0, -0.34f, 0), new(0.12f, -0.62f, 0), 0.035f, 0.02f).In(Palette.Plum);
        // It starts where the limb before it ends, and with the same radius of 0.02, so the bend
        // in the tail shows no step.
        yield return Limb(new(0.12f, -0.62f, 0), new(0.02f, -0.84f, 0), 0.02f, 0.01f).In(Palette.Plum);
        foreach (var side in (float[])[1, -1])
        {
            yield return Egg(0, 0, 0, 0.032f, 0.02f, 0.042f).In(Palette.Ink).Onto(body, new(side * 0.1f, 0.14f, 0.1f));
            yield return Egg(0, 0, 0, 0.055f, 0.012f, 0.035f).In(Blush).Onto(body, new(side * 0.2f, 0.05f, 0.1f));
            // The two halves of the smile share their lower end at x = 0 and rise by 0.045 to the
            // sides.
            yield return Limb(new(0, 0.0f, 0.1f), new(side * 0.09f, 0.045f, 0.1f), 0.014f).In(Coral);
        }
    }

    static IEnumerable<Shape> Jellyfish()
    {
        // Cut off flat below y = 0.04, which makes a bell of the egg. The tentacles start at 0.05,
        // just inside it, so their upper ends are hidden.
        var hood = Egg(0, 0.12f, 0, 0.36f, 0.34f, 0.36f)
            .Within(Beyond(new(0, 0.04f, 0), -Vector3.UnitY), 0.05f)
            .In(Color.Hex("#C9B7EE"))
            .Paint(Ring(new(0, 0.07f, 0), 0.36f, 0.05f), Color.Hex("#F6C9E4"), 0.04f);
        yield return hood;
        // Seven steps of 0.9 radians make 6.3, almost exactly one full turn, so the tentacles are
        // evenly spread. Another count needs another angle.
        for (var i = 0; i < 7; i++)
        {
            var (x, z) = (MathF.Cos(i * 0.9f) * 0.22f, MathF.Sin(i * 0.9f) * 0.2f);
            // Knees bend by 0.05 to alternating sides, and the lower half swings back to the same
            // x, which gives each tentacle its wave. Both halves meet here with radius 0.034.
            var knee = new Vector3(x + (i % 2 == 0 ? 0.05f : -0.05f), -0.18f, z);
            yield return Limb(new(x, 0.05f, z), knee, 0.04f, 0.034f).In(i % 2 == 0 ? Color.Hex("#F6C9E4") : Color.Hex("#D9CBF5"));
            // The ends hang at -0.38, -0.43 and -0.48 in turn, so that the hem looks loose.
            yield return Limb(knee, new(x, -0.38f - i % 3 * 0.05f, z), 0.034f, 0.018f)
                .In(i % 2 == 0 ? Color.Hex("#F6C9E4") : Color.Hex("#D9CBF5"));
        }
        foreach (var part in Front(hood, 0.22f, 0.13f, 0.06f))
            yield return part;
    }

    /// <summary>Well brought up: all eight feet side by side, and a small hat.</summary>
    static IEnumerable<Shape> Octopus()
    {
        var red = Color.Hex("#EE6F73");
        var head = Egg(0, 0.2f, 0, 0.27f, 0.29f, 0.25f).Join(Egg(0, -0.06f, 0, 0.2f, 0.12f, 0.19f), 0.1f).In(red);
        yield return head;
        for (var i = 0; i < 8; i++)
        {
            // Half a step of 22.5 degrees leaves the front free: two feet stand to either side of
            // it, and none points straight at the player.
            var way = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, i * 45f + 22.5f, 0));
            // Each leg runs down and out to y = -0.23, and its second piece curls up again to
            // -0.16. The joint is written out twice and has to stay the same in both.
            yield return Limb(way * 0.12f + new Vector3(0, -0.08f, 0), way * 0.34f + new Vector3(0, -0.23f, 0), 0.07f, 0.055f).In(red);
            yield return Limb(way * 0.34f + new Vector3(0, -0.23f, 0), way * 0.46f + new Vector3(0, -0.16f, 0), 0.055f, 0.03f)
                .In(Color.Hex("#FF9C96"));
        }
        yield return Drum(new(0.03f, 0.44f, 0), 0.035f, 0.17f, 0.17f, 0.015f).In(Palette.Ink);
        // The crown starts at 0.46, inside the brim, which reaches up to 0.475. The yellow band
        // covers 0.48 to 0.52 and so lies just above the brim.
        yield return Drum(new(0.03f, 0.46f, 0), 0.16f, 0.1f, 0.11f, 0.02f).In(Palette.Ink)
            .Paint(Block(0.03f, 0.5f, 0, 1, 0.04f, 1, 0), Palette.Sun, 0.01f);
        foreach (var part in Front(head, 0.2f, 0.11f, 0.06f))
            yield return part;
    }

    static IEnumerable<Shape> Squid()
    {
        var white = Color.Hex("#FDF3EE");
        var body = Drum(new(0, -0.08f, 0), 0.56f, 0.2f, 0.05f, 0.05f).In(white)
            .Paint(Bands(Vector3.UnitY, 0.14f, 0.02f), Color.Hex("#F5B7A6"), 0.02f);
        yield return body;
        yield return Slab(-0.02f, 0.05f, 0.02f, new(0, 0.56f), new(0.3f, 0.22f), new(-0.3f, 0.22f)).In(Color.Hex("#F5B7A6"));
        var head = Egg(0, -0.12f, 0.02f, 0.18f, 0.13f, 0.17f).In(white);
        yield return head;
        for (var i = 0; i < 6; i++)
        {
            // Counting from 2.5 centres six arms on x = 0, from -0.175 to 0.175. Below, 1.6 times
            // that spreads their tips to 0.28, and every second arm is 0.08 longer.
            var x = (i - 2.5f) * 0.07f;
            yield return Limb(new(x, -0.2f, 0.02f), new(x * 1.6f, -0.42f - i % 2 * 0.08f, 0.05f), 0.036f, 0.026f).In(white);
        }
        foreach (var part in Front(head, -0.1f, 0.08f, 0.048f))
            yield return part;
    }

    static IEnumerable<Shape> Anglerfish()
    {
        var body = Egg(0, 0, 0, 0.42f, 0.34f, 0.3f).In(Night).Paint(Beyond(new(0, -0.14f, 0), Vector3.UnitY), Color.Hex("#8A84B2"), 0.05f);
        yield return body;
        foreach (var up in (float[])[1, -1])
            yield return Egg(0, 0, 0, 0.17f, 0.075f, 0.035f).In(Color.Hex("#7A73A4"))
                .Placed(new(-0.5f, up * 0.07f, 0), new(0, 0, up * -30));
        yield return Limb(new(0.1f, 0.3f, 0), new(0.28f, 0.56f, 0), 0.025f, 0.018f).In(Color.Hex("#7A73A4"));
        // Second half of the rod, from the bend to above the lamp. The lamp's top at 0.485 reaches
        // past the rod's end at 0.47, so it hangs on without a gap.
        yield return Limb(new(0.28f, 0.56f, 0), new(0.5f, 0.47f, 0.05f), 0.018f).In(Color.Hex("#7A73A4"));
        yield return Ball(0.52f, 0.4f, 0.06f, 0.085f).In(Palette.Sun).Paint(Ball(0.5f, 0.42f, 0.14f, 0.05f), Color.White, 0.03f);
        yield return Egg(0, 0, 0, 0.15f, 0.02f, 0.028f).In(Color.Hex("#2F2B4A")).Onto(body, new(0.24f, -0.1f, 0.26f));
        // The teeth stand a little above the middle of the mouth and are thicker than it, 0.026
        // against 0.02, so they stick out of the dark. Their places have to stay within the mouth,
        // which spans x from 0.09 to 0.39.
        foreach (var x in (float[])[0.14f, 0.23f, 0.32f])
            yield return Egg(0, 0, 0, 0.018f, 0.026f, 0.03f).In(Color.White).Onto(body, new(x, -0.075f, 0.27f));
        foreach (var part in Face(body, new(0.2f, 0.1f, 0.28f), 0.058f, 0.03f))
            yield return part;
    }

    /// <summary>Mostly face, and fast asleep.</summary>
    static IEnumerable<Shape> Sunfish()
    {
        var grey = Color.Hex("#A9BFD2");
        var body = Egg(0, 0, 0, 0.4f, 0.36f, 0.14f).In(grey).Paint(Ball(0.24f, -0.1f, 0, 0.28f), Color.Hex("#DCE7EF"), 0.12f);
        yield return body;
        foreach (var up in (float[])[1, -1])
            yield return Egg(0, 0, 0, 0.09f, 0.24f, 0.04f).In(Color.Hex("#8FA8BF")).Placed(new(-0.2f, up * 0.42f, 0), new(0, 0, up * 14));
        // Five balls make the scalloped rear edge. The middle one lies furthest back, at x = -0.4,
        // and the outer ones at -0.33, which follows the round of the body.
        for (var i = -2; i <= 2; i++)
            yield return Ball(-0.4f + MathF.Abs(i) * 0.035f, i * 0.11f, 0, 0.075f).In(Color.Hex("#8FA8BF"));
        foreach (var part in Face(body, new(0.2f, 0.08f, 0.13f), 0.06f, 0.06f, asleep: true))
            yield return part;
        yield return Ball(0.4f, -0.02f, 0, 0.05f).In(Blush);
    }

    /// <summary>He has been here longer than the island.</summary>
    static IEnumerable<Shape> Lord()
    {
        var blue = Color.Hex("#4A6FA5");
        foreach (var part in Fish(
            blue, Color.Hex("#F7E9C4"), 0.56f, 0.32f, Color.Hex("#385986"),
            static body => Dots(body, Palette.Sun, 0.03f, (-0.05f, 0.14f), (-0.2f, 0.1f), (-0.33f, 0.13f)), blush: 0.07f))
            yield return part;
        // Each pair is one barbel: the height at which it leaves the mouth and how far it reaches
        // forward. The first rises from y = -0.04 to 0.04 at x = 0.73 and then drops to -0.16.
        foreach (var (height, reach) in ((float, float)[])[(-0.04f, 0.26f), (-0.11f, 0.2f)])
        {
            yield return Limb(new(0.47f, height, 0.12f), new(0.47f + reach, height + 0.08f, 0.2f), 0.022f, 0.016f).In(Palette.Cream);
            yield return Limb(new(0.47f + reach, height + 0.08f, 0.2f), new(0.5f + reach, height - 0.12f, 0.22f), 0.016f, 0.008f)
                .In(Palette.Cream);
        }
        // The back is about 0.307 high at x = 0.16, so a crown that starts at 0.3 sits on it
        // without a gap.
        yield return Drum(new(0.16f, 0.3f, 0), 0.1f, 0.15f, 0.16f, 0.02f).In(Palette.Sun);
        for (var i = 0; i < 6; i++)
        {
            // Six points, 60 degrees apart, on a circle of 0.14, just inside the rim. Each starts
            // at 0.38, within the band, and ends at 0.49, where its berry at 0.5 covers the tip.
            var way = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, i * 60f, 0)) * 0.14f;
            yield return Drum(new Vector3(0.16f, 0.38f, 0) + way, 0.11f, 0.05f, 0.01f, 0.008f).In(Palette.Sun);
            yield return Ball(new Vector3(0.16f, 0.5f, 0) + way, 0.026f).In(Palette.Berry);
        }
    }
}

/// <summary>One of them, for its picture.</summary>
public sealed record SeaCreature(string Kind) : ClayModel
{
    /// <summary>
    /// A Kind that is no key of the table throws a KeyNotFoundException here, not when the record
    /// is created. Every call models the animal anew.
    /// </summary>
    public override IEnumerable<Part> Parts() => [new("creature", [.. SeaCreatures.All[Kind]()]) { Triangles = 2200 }];
}
