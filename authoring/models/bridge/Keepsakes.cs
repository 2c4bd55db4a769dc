/*
 * Builds the clay shapes of lures and of finds from expeditions, each under a name. Treasure looks
 * its Kind up in All, calls the function found there and gathers the shapes into the single part
 * of a model. The functions place simple shapes themselves and leave what recurs or needs a loop,
 * such as hooks, sparkles and circles of copies, to the private helpers. Nothing is kept between
 * calls but the read-only colours and the table.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Bridges;

/// <summary>What fish can't resist, and what friends bring home from far away. Each is pictured alone.</summary>
public static class Keepsakes
{
    static readonly Color Gold = Color.Hex("#F2B632"),
        Paper = Color.Hex("#F5E3B5"),
        Glass = Color.Hex("#9FD9D6"),
        Shrimp = Color.Hex("#FFA48F");

    /// <summary>
    /// The values are functions, so filling the table makes no shapes and each call makes its own.
    /// Names are case-sensitive, and since entries are set by index, a second one with the same
    /// name would silently replace the first. The shapes stay within about 0.55 of the origin along
    /// each axis; a new entry should keep to that size to match the others.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<IEnumerable<Shape>>> All = new Dictionary<string, Func<IEnumerable<Shape>>>
    {
        // Lures.
        ["crumbs"] = static () => [Dumpling(Color.Hex("#EBCB85"), Color.Hex("#C99A55")), .. Hook(0.3f)],
        ["yarnworm"] = static () => [.. Worm(), .. Hook(0.42f)],
        ["spoon"] = static () =>
        [
            Egg(0, -0.12f, 0, 0.16f, 0.22f, 0.05f).Cut(Egg(0, -0.12f, 0.07f, 0.12f, 0.17f, 0.05f), 0.01f).In(Color.Hex("#DDE6EE")),
            Limb(new(0, 0.1f, 0), new(0, 0.46f, 0), 0.04f, 0.055f).In(Color.Hex("#C6D3DF")),
            .. Sparkle(new(0.2f, 0.06f, 0.06f)), .. Hook(-0.32f),
        ],
        ["shrimpdumpling"] = static () => [Dumpling(Color.Hex("#FFC4BC"), Shrimp), .. Tail(), .. Hook(0.3f)],
        ["moondrop"] = static () =>
        [
            Egg(0, -0.06f, 0, 0.24f, 0.24f, 0.2f)
                .Join(Limb(new(0, 0.1f, 0), new(0, 0.38f, 0), 0.1f, 0.01f), 0.14f)
                .In(Color.Hex("#BFD4FF"))
                .Paint(Ball(0.06f, -0.12f, 0.2f, 0.15f), Color.Hex("#FFF3B8"), 0.08f),
            .. Sparkle(new(-0.24f, 0.2f, 0.05f)), .. Sparkle(new(0.27f, -0.2f, 0.05f)),
        ],

        // From expeditions.
        ["acorncrown"] = static () =>
        [
            Drum(new(0, -0.1f, 0), 0.17f, 0.29f, 0.31f, 0.03f).Cut(Drum(new(0, -0.2f, 0), 0.5f, 0.25f, 0.27f), 0.01f).In(Gold),
            .. Around(6, 0.29f, static () =>
            [
                Egg(0, 0.17f, 0, 0.07f, 0.1f, 0.07f).In(Color.Hex("#C98B4F")),
                Egg(0, 0.11f, 0, 0.085f, 0.055f, 0.085f).In(Palette.Ink),
            ]),
        ],
        ["glasses"] = static () =>
        [
            .. new[]
            {
                1f, -1f,
            }.SelectMany(static side => (Shape[])[
                Ring(Vector3.Zero, 0.2f, 0.04f).In(Palette.Wood).Placed(new(side * 0.26f, 0, 0), new(90, 0, 0)),
                Egg(side * 0.26f, 0, 0, 0.19f, 0.19f, 0.02f).In(side > 0 ? Glass : Color.Hex("#A9E0B6")),
            ]),
            Limb(new(-0.07f, 0.04f, 0), new(0.07f, 0.04f, 0), 0.03f).In(Palette.Wood),
            Limb(new(0.46f, 0.03f, 0), new(0.5f, 0.05f, -0.4f), 0.026f).In(Palette.Wood).Twice(),
        ],
        ["map"] = static () =>
        [
            Slab(
                0, 0.05f, 0.015f, new(-0.4f, -0.28f), new(0.02f, -0.33f), new(0.1f, -0.24f), new(0.38f, -0.3f),
                new(0.42f, 0.06f), new(0.33f, 0.14f), new(0.4f, 0.3f), new(-0.1f, 0.27f), new(-0.38f, 0.33f)).In(Paper)
                .Paint(Ball(-0.18f, 0.08f, 0.02f, 0.13f), Color.Hex("#A5D66B"), 0.02f)
                .Paint(Ball(0.16f, -0.08f, 0.02f, 0.17f), Color.Hex("#A9DCE8"), 0.02f),
            .. new[]
            {
                45f, -45f,
            }.Select(static turn => Limb(new(-0.08f, 0, 0), new(0.08f, 0, 0), 0.022f).In(Palette.Roof)
                .Placed(new(0.18f, 0.1f, 0.035f), new(0, 0, turn))),
            .. Enumerable.Range(0, 4).Select(static i => Ball(-0.16f + i * 0.08f, -0.12f + i * 0.045f, 0.03f, 0.017f).In(Palette.Ink)),
        ],
        ["stone"] = static () => [.. Stone()],
        ["cloudseed"] = static () =>
        [
            Merge(0.06f, Ball(0, 0, 0, 0.2f), Ball(0.2f, -0.04f, 0, 0.15f), Ball(-0.2f, -0.04f, 0, 0.16f), Ball(0.06f, 0.13f, 0, 0.15f))
                .In(Color.White).Paint(Beyond(new(0, -0.08f, 0), Vector3.UnitY), Color.Hex("#CFE6F7"), 0.08f),
            Limb(new(0, 0.24f, 0), new(0.02f, 0.38f, 0), 0.022f).In(Palette.Leaf),
            Egg(0, 0, 0, 0.1f, 0.035f, 0.05f).In(Palette.Leaf).Placed(new(0.11f, 0.42f, 0), new(0, 0, 24)),
            Egg(0, 0, 0, 0.09f, 0.035f, 0.05f).In(Color.Hex("#A9D97A")).Placed(new(-0.07f, 0.41f, 0), new(0, 0, -28)),
        ],
        ["hourglass"] = static () =>
        [
            Drum(new(0, -0.4f, 0), 0.07f, 0.24f, 0.24f, 0.025f).In(Palette.Wood),
            Drum(new(0, 0.33f, 0), 0.07f, 0.24f, 0.24f, 0.025f).In(Palette.Wood),
            Drum(new(0, -0.34f, 0), 0.34f, 0.19f, 0.04f, 0.03f).In(Color.Hex("#F7D774"))
                .Paint(Beyond(new(0, -0.14f, 0), -Vector3.UnitY), Color.Hex("#DDF2F6"), 0.02f),
            Drum(new(0, -0.01f, 0), 0.34f, 0.04f, 0.19f, 0.03f).In(Color.Hex("#DDF2F6"))
                .Paint(Beyond(new(0, 0.15f, 0), Vector3.UnitY), Color.Hex("#F7D774"), 0.02f),
            .. Around(3, 0.21f, static () => [Limb(new(0, -0.36f, 0), new(0, 0.36f, 0), 0.025f).In(Palette.Wood)]),
            .. Sparkle(new(0.04f, -0.24f, 0.2f)),
        ],
        ["snowball"] = static () =>
        [
            Ball(0, 0, 0, 0.28f).In(Color.White).Paint(Beyond(new(0, -0.06f, 0), Vector3.UnitY), Color.Hex("#CFE6F7"), 0.14f),
            Ball(0.24f, -0.2f, 0.1f, 0.09f).In(Color.White),
            Ball(-0.26f, -0.21f, 0.06f, 0.07f).In(Color.Hex("#E4F2FB")),
            .. Sparkle(new(0.16f, 0.22f, 0.2f)), .. Sparkle(new(-0.2f, 0.08f, 0.22f)),
        ],
        ["book"] = static () =>
        [
            Block(0, 0, 0, 0.56f, 0.13f, 0.42f, 0.03f).In(Palette.Cream),
            Block(0, 0.08f, 0, 0.62f, 0.04f, 0.48f, 0.018f).In(Palette.Plum),
            Block(0, -0.08f, 0, 0.62f, 0.04f, 0.48f, 0.018f).In(Palette.Plum),
            Block(-0.3f, 0, 0, 0.05f, 0.18f, 0.48f, 0.02f).In(Color.Hex("#8F66A6")),
            .. Sparkle(new(0.02f, 0.14f, 0.02f)),
            Block(0.14f, -0.01f, 0.24f, 0.07f, 0.02f, 0.18f, 0.008f).In(Palette.Roof),
            Drum(new(0.02f, 0.09f, 0), 0.025f, 0.12f, 0.12f, 0.01f).In(Gold),
        ],
    };

    static Shape Dumpling(Color color, Color spots)
    {
        var ball = Egg(0, 0, 0, 0.25f, 0.23f, 0.25f).In(color);
        // Each spot is a rod from the middle out to z = 1, so it meets the curved front wherever
        // that lies, and the back stays plain. At (0.18, -0.02) the surface is at z = 0.17, at
        // (0.02, -0.1) at 0.22; the same rod serves both.
        foreach (var (x, y) in ((float, float)[])[(0.08f, 0.1f), (-0.12f, 0.04f), (0.02f, -0.1f), (0.18f, -0.02f), (-0.06f, 0.17f)])
            ball = ball.Paint(Limb(new(x, y, 0), new(x, y, 1), 0.035f), spots, 0.02f);
        return ball;
    }

    /// <summary>Every lure hangs on one.</summary>
    static IEnumerable<Shape> Hook(float top)
    {
        var steel = Color.Hex("#8FA0B3");
        // The wire reaches 0.16 below top, and that end should lie inside the lure: for a
        // dumpling, 0.23 high, top is 0.3 and the wire starts at 0.14.
        yield return Limb(new(0, top - 0.16f, 0), new(0, top, 0), 0.022f).In(steel);
        // Raised by its own radius, so that it rests on the wire's end, and turned upright to face
        // +z.
        yield return Ring(Vector3.Zero, 0.05f, 0.018f).In(steel).Placed(new(0, top + 0.05f, 0), new(90, 0, 0));
    }

    static IEnumerable<Shape> Worm()
    {
        // Seven balls from x = -0.36 to 0.36 along a sine wave. Neighbours are at most about 0.17
        // apart, less than two radii of 0.1, so the body has no gaps; a longer step or a higher
        // wave could tear it.
        for (var i = 0; i < 7; i++)
            yield return Ball((i - 3) * 0.12f, MathF.Sin(i * 1.5f) * 0.1f, 0, 0.1f)
                .In(i % 2 == 0 ? Palette.Berry : Color.Hex("#FFA9C4"))
                .Paint(Bands(new(1, 1, 0.4f), 0.06f, 0.014f), Color.Hex("#D93E6B"), 0.01f);
        // The eyes belong to the last ball: i = 6 gives x = 0.36 and the sine of 6 * 1.5 = 9.
        // Change the loop's numbers and these must follow.
        foreach (var x in (float[])[0.36f, 0.42f])
            yield return Ball(x, MathF.Sin(9f) * 0.1f + 0.05f, 0.085f, 0.02f).In(Palette.Ink);
        // Hook(0.42) starts its wire at 0.26; this piece of the same colour overlaps it and leads
        // on down to 0.05.
        yield return Limb(new(0, 0.05f, 0), new(0, 0.3f, 0), 0.02f).In(Color.Hex("#8FA0B3"));
    }

    static IEnumerable<Shape> Tail()
    {
        // The fins tilt 32 degrees up and down, so their outer ends spread while the inner ones
        // sink into the dumpling.
        foreach (var side in (float[])[1, -1])
            yield return Egg(0, 0, 0, 0.11f, 0.055f, 0.03f).In(Color.Hex("#F47C67"))
                .Placed(new(0.27f, -0.08f + side * 0.05f, 0.05f), new(0, 0, side * 32));
    }

    static IEnumerable<Shape> Stone()
    {
        var stone = Egg(0, 0, 0, 0.32f, 0.25f, 0.24f).Join(Ball(-0.12f, -0.05f, 0.02f, 0.22f), 0.1f).In(Color.Hex("#B9B4C7"));
        yield return stone;
        // Ring and dot share one point on the stone, so move them together. The ring's opening,
        // 0.07 - 0.018 = 0.052, just holds the dot of 0.05.
        yield return Ring(Vector3.Zero, 0.07f, 0.018f).In(Color.Hex("#8E88A3")).Onto(stone, new(0.05f, 0.05f, 0.24f));
        yield return Egg(0, 0, 0, 0.05f, 0.015f, 0.05f).In(Color.Hex("#6B6580")).Onto(stone, new(0.05f, 0.05f, 0.24f));
        // The cut lies at 0.55 of each radius, 0.066 and 0.11, so both arcs span the same angle.
        // It is made before Placed, while the ring still lies flat around the origin.
        foreach (var reach in (float[])[0.12f, 0.2f])
            yield return Ring(Vector3.Zero, reach, 0.016f)
                .In(Palette.Sun)
                .Within(Beyond(new(reach * 0.55f, 0, 0), -Vector3.UnitX))
                .Placed(new(0.24f, 0.12f, 0.18f), new(90, 0, 0));
    }

    /// <summary>A star with four points.</summary>
    static IEnumerable<Shape> Sparkle(Vector3 at)
    {
        // Two thin eggs crossed at a right angle make the points; the ball is thicker than they
        // are, so its white shows in the middle.
        foreach (var turn in (float[])[0f, 90f])
            yield return Egg(0, 0, 0, 0.085f, 0.02f, 0.02f).In(Color.Hex("#FFE27A")).Placed(at, new(0, 0, turn));
        yield return Ball(at, 0.034f).In(Color.White);
    }

    static IEnumerable<Shape> Around(int count, float radius, Func<Shape[]> make)
    {
        // Moving comes before turning, so that each copy swings around the y axis; the other way
        // round, all would end up at the same place. Six copies stand at 0, 60 and so on to 300
        // degrees. What make returns should be centred on that axis, and a count of 0 gives
        // nothing.
        for (var i = 0; i < count; i++)
            foreach (var shape in make())
                yield return shape.Moved(0, 0, radius).Turned(0, i * 360f / count, 0);
    }
}

/// <summary>One of them, for its picture.</summary>
public sealed record Treasure(string Kind) : ClayModel
{
    /// <summary>
    /// An unknown Kind throws here, when the parts are asked for, and not when the record is made.
    /// </summary>
    public override IEnumerable<Part> Parts() => [new("treasure", [.. Keepsakes.All[Kind]()]) { Triangles = 1600 }];
}
