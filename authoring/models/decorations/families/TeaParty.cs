/*
 * Builds one piece of a tea party out of clay, from the laid table to the fence of biscuits, and
 * tells where one may sit, bathe or stand. Parts picks the builder from What. For the table, the
 * order of Seats runs through everything: it numbers the cups, matches the cushions and, in Spots,
 * gives each guest a direction and the right cup. The cup seat depends on the name "bath", which
 * stands for the part, for what spins and for what the bather belongs to.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>There is always somebody who brings cake.</summary>
public sealed record TeaParty(TeaParty.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// Table is zero and so the default; Path has no arm in Parts and falls to the last one.
    /// </summary>
    public enum Thing { Table, CupSeat, CakeStand, Teapot, Macaron, Lollipops, Fence, Path }

    static readonly Color China = Color.Hex("#FFF4EC"),
        Rose = Color.Hex("#FF9DB3"),
        Tea = Color.Hex("#D98F52"),
        Biscuit = Color.Hex("#E9B872"),
        Choco = Color.Hex("#9A6448"),
        Pistachio = Color.Hex("#BFE3A0");

    /// <summary>Around the table; each has a cup before it.</summary>
    static readonly Vector3[] Seats = [new(-0.78f, 0, 0), new(0.78f, 0, 0), new(0, 0, -0.78f), new(0, 0, 0.78f)];

    /// <summary>
    /// Cups are parts of their own, so that a guest can have one as a tool. Each lies halfway
    /// between the middle and its seat: the seat at x -0.78 has its cup at -0.39.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Table => [new("table", [.. Table()]) { Triangles = 3600 }, .. Seats.Select(static (seat, i) => Cup(i, seat * 0.5f))],
        Thing.CupSeat => [new("bath", [.. CupSeat()]) { Triangles = 1600 }],
        Thing.CakeStand => [new("stand", [.. CakeStand()]) { Triangles = 2200 }],
        Thing.Teapot => [new("pot", [.. Teapot()]) { Triangles = 2000 }],
        Thing.Macaron => [new(
            "macaron",
            Egg(0, 0.11f, 0, 0.36f, 0.13f, 0.36f).In(Pistachio),
            Drum(0, 0.16f, 0, 0.1f, 0.32f, 0.04f).In(China),
            Egg(0, 0.31f, 0, 0.36f, 0.14f, 0.36f).In(Pistachio)) { Triangles = 760 }],
        Thing.Lollipops => [new("lollipops", [.. Lollipops()]) { Triangles = 1800 }],
        Thing.Fence => Joining.Fence([
            Drum(0, 0, 0, 0.58f, 0.075f, 0.05f).In(China).Paint(Bands(new(0.5f, 1, 0), 0.18f, 0.09f), Rose, 0.01f),
            Ball(0, 0.66f, 0, 0.1f).In(Rose),
        ], [.. Biscuits()]),
        _ => Joining.Path(
            [Drum(Vector3.Zero, 0.06f, 0.42f, 0.4f, 0.03f).In(Biscuit), .. Chips()],
            Drum(0.5f, 0, 0, 0.045f, 0.13f, 0.02f).In(Choco)),
    };

    static IEnumerable<Shape> Table()
    {
        yield return Drum(new(0, 0.44f, 0), 0.07f, 0.56f, 0.56f, 0.03f).In(Color.White);
        // The cloth is a ring hollowed from below. The cut begins at 0.2, under its lower edge at
        // 0.3, and ends at 0.4, which leaves the cloth open underneath and closed on top.
        yield return Drum(new(0, 0.3f, 0), 0.18f, 0.6f, 0.54f, 0.03f)
            .Cut(Drum(0, 0.2f, 0, 0.2f, 0.48f), 0.01f)
            .In(Rose)
            .Paint(Bands(Vector3.UnitX, 0.16f, 0.08f), China, 0.01f);
        yield return Drum(Vector3.Zero, 0.42f, 0.26f, 0.08f, 0.06f).In(Palette.Wood);
        yield return Egg(0, 0.62f, -0.08f, 0.17f, 0.14f, 0.17f)
            .Join(Limb(new(0.12f, 0.6f, -0.08f), new(0.28f, 0.72f, -0.08f), 0.035f), 0.04f).In(Palette.Teal);
        yield return Ball(0, 0.78f, -0.08f, 0.04f).In(Palette.Sun);
        // Zip stops at the shorter list, so a fifth seat would need a fifth cushion colour here,
        // or it would have a cup but no stool.
        foreach (var (seat, cushion) in Seats.Zip([Rose, Palette.Teal, Palette.Sun, Pistachio]))
        {
            yield return Drum(seat, 0.26f, 0.2f, 0.17f, 0.04f).In(Palette.Wood);
            yield return Egg(seat + new Vector3(0, 0.28f, 0), new(0.22f, 0.07f, 0.22f)).In(cushion);
            // The saucer lies on the table top at 0.51 and is 0.015 high. The cup's foot comes to
            // 0.565 - 0.045 = 0.52, just inside it, so the cup does not float.
            yield return Drum(seat * 0.5f + new Vector3(0, 0.51f, 0), 0.015f, 0.11f, 0.12f, 0.005f).In(China);
        }
        yield return Block(0.2f, 0.55f, 0.22f, 0.16f, 0.09f, 0.12f, 0.02f).In(Biscuit);
        yield return Ball(0.2f, 0.62f, 0.22f, 0.04f).In(Palette.Berry);
    }

    /// <summary>
    /// The number is the index in Seats. Cup and the table's spots both take the name from here,
    /// which keeps each guest with the cup in front of them.
    /// </summary>
    static string CupOf(int seat) => $"cup_{seat}";

    static Part Cup(int seat, Vector3 place)
        => Loose.Piece(
            CupOf(seat), place + new Vector3(0, 0.565f, 0), 140,
            Drum(new(0, -0.045f, 0), 0.09f, 0.05f, 0.08f, 0.015f).In(China).Paint(Beyond(new(0, 0.03f, 0), -Vector3.UnitY), Tea, 0.004f));

    /// <summary>Big enough to sit in.</summary>
    static IEnumerable<Shape> CupSeat()
    {
        yield return Drum(Vector3.Zero, 0.06f, 0.36f, 0.48f, 0.03f).In(Rose);
        // The hollow starts at 0.2 and goes on past the rim at 0.55, which keeps the cup open
        // above and gives it a thick floor.
        yield return Drum(new(0, 0.05f, 0), 0.5f, 0.25f, 0.42f, 0.05f)
            .Cut(Drum(new(0, 0.2f, 0), 0.5f, 0.24f, 0.4f, 0.03f), 0.03f)
            .In(China)
            .Paint(Bands(Vector3.UnitY, 5f, 0.09f, 0.42f), Palette.Teal, 0.01f);
        // The tea is wider than the hollow at this height but narrower than the outside of the
        // cup, so its edge is hidden in the wall. Its surface is at 0.26, and the bather's spot at
        // 0.24 lies slightly below it.
        yield return Drum(new(0, 0.2f, 0), 0.06f, 0.28f, 0.29f, 0.02f).In(Tea);
        yield return Ring(Vector3.Zero, 0.13f, 0.035f).Placed(new(0.44f, 0.33f, 0), new(90, 0, 0)).In(China);
    }

    static IEnumerable<Shape> CakeStand()
    {
        for (var i = 0; i < 3; i++)
        {
            // From bottom to top the plates have radii 0.46, 0.34 and 0.22, and carry six, five
            // and four cakes.
            var (height, radius) = (0.14f + i * 0.34f, 0.46f - i * 0.12f);
            yield return Drum(new(0, height, 0), 0.04f, radius - 0.02f, radius, 0.015f).In(China);
            for (var cake = 0; cake < 6 - i; cake++)
            {
                // Cakes share the full circle evenly, and each tier is turned by a further 0.4 of
                // its own step so that they do not stand in columns. On the second tier the step
                // is 72 degrees and the first cake stands at 28.8. At 0.11 from the edge, a cake
                // of radius 0.09 stays on its plate.
                var place = Vector3.Transform(
                    new(radius - 0.11f, height + 0.09f, 0), Matrix4x4.CreateRotationY((cake + i * 0.4f) * MathF.Tau / (6 - i)));
                yield return Egg(place, new(0.09f, 0.07f, 0.09f))
                    .In((cake + i) % 3 == 0 ? Rose : (cake + i) % 3 == 1 ? Biscuit : Pistachio);
                yield return Ball(place + new Vector3(0, 0.075f, 0), 0.028f).In(cake % 2 == 0 ? Palette.Berry : Choco);
            }
        }
        yield return Drum(Vector3.Zero, 0.14f, 0.22f, 0.08f, 0.03f).In(Palette.Sun);
        yield return Limb(new(0, 0.1f, 0), new(0, 1.06f, 0), 0.03f).In(Palette.Sun);
        yield return Slab(0, 0.06f, 0.02f, Outlines.Heart(0.1f)).Moved(0, 1.14f, 0).In(Palette.Berry);
    }

    /// <summary>Its lid has ears.</summary>
    static IEnumerable<Shape> Teapot()
    {
        // The spout begins inside the belly, at x 0.34 against a radius of 0.46, so that the join
        // is smooth and leaves no gap.
        yield return Egg(0, 0.42f, 0, 0.46f, 0.4f, 0.44f)
            .Join(Limb(new(0.34f, 0.34f, 0), new(0.72f, 0.72f, 0), 0.12f, 0.06f), 0.08f)
            .In(Palette.Teal)
            .Paint(Bands(Vector3.UnitY, 5f, 0.12f, 0.4f), China, 0.01f);
        yield return Ring(Vector3.Zero, 0.2f, 0.045f).Placed(new(-0.5f, 0.46f, 0), new(90, 0, 0)).In(Palette.Teal);
        yield return Egg(0, 0.76f, 0, 0.27f, 0.12f, 0.26f).In(China);
        yield return Egg(0.13f, 0.9f, 0, 0.07f, 0.12f, 0.05f).In(China).Twice();
        yield return Ball(0, 0.9f, 0, 0.055f).In(Palette.Sun);
        // The face is set by hand on the curve of the belly, which is about 0.42 deep where the
        // eyes are. A change to the belly can swallow the face or leave it hanging in the air.
        yield return Egg(0.14f, 0.46f, 0.42f, 0.035f, 0.05f, 0.02f).In(Palette.Ink).Twice();
        yield return Egg(0.22f, 0.38f, 0.4f, 0.06f, 0.035f, 0.02f).In(Rose).Twice();
        yield return Ball(0, 0.4f, 0.435f, 0.025f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Lollipops()
    {
        foreach (var (x, z, height, size, color) in ((float, float, float, float, Color)[])[
            (0, -0.12f, 1.32f, 0.3f, Rose),
            (-0.28f, 0.14f, 0.86f, 0.21f, Palette.Mint),
            (0.28f, 0.18f, 0.7f, 0.19f, Palette.Sun),
        ])
        {
            // Height means the middle of the candy, so the stick stops at its lower edge: 1.32 -
            // 0.3 = 1.02 for the tallest.
            yield return Limb(new(x, 0, z), new(x, height - size, z), 0.035f).In(China);
            var candy = Slab(0, 0.13f, 0.05f, Outlines.Disc(size)).In(color);
            // Rings at 0.28, 0.56 and 0.84 of the radius stay inside the candy whatever its size.
            // They are drawn around the origin, so the candy must be painted before it is moved to
            // its stick.
            for (var turn = 0; turn < 3; turn++)
                candy = candy.Paint(
                    Ring(Vector3.Zero, size * (0.28f + turn * 0.28f), size * 0.07f).Turned(90, 0, 0).Grown(0.05f), China, 0.01f);
            yield return candy.Moved(x, height, z);
        }
        yield return Egg(0, 0.02f, 0.04f, 0.44f, 0.1f, 0.34f).In(Pistachio);
    }

    static IEnumerable<Shape> Biscuits()
    {
        // The rail runs from 0.03 to 0.97, so its ends vanish in the posts, whose radius is wider
        // than that gap.
        yield return Block(0.5f, 0.2f, 0, 0.94f, 0.07f, 0.06f, 0.02f).In(China);
        for (var i = 0; i < 3; i++)
            yield return Block(0.25f + i * 0.25f, 0.25f, 0, 0.18f, 0.46f, 0.09f, 0.04f).In(i == 1 ? Choco : Biscuit);
    }

    static IEnumerable<Shape> Chips()
    {
        // Each chip has its middle at 0.06, the top of the biscuit, so the lower half is sunk in
        // and the upper half shows.
        foreach (var (x, z) in ((float, float)[])[(0.12f, 0.2f), (-0.2f, 0.1f), (0.06f, -0.08f), (-0.1f, -0.24f), (0.26f, -0.12f)])
            yield return Egg(x, 0.06f, z, 0.05f, 0.025f, 0.045f).In(Choco);
    }

    string? IPlaything.Spinning => What == Thing.CupSeat ? "bath" : null;

    /// <summary>
    /// The angles follow the order of Seats and turn each guest towards the middle: the one at x
    /// -0.78 looks along 90 degrees. Sitting at 0.34, a guest sinks 0.01 into the cushion, whose
    /// top is at 0.35.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Table => Seats.Zip([90f, -90, 0, 180], static (seat, yaw) => (seat, yaw))
            .Select(static (place, i) => new Spot(place.seat.X, 0.34f, place.seat.Z, DrinkTea, place.yaw, Tool: CupOf(i))),
        Thing.CupSeat => [new(0, 0.24f, 0, BatheInTea, Part: "bath")],
        Thing.Macaron => [new(0, 0.43f, 0, DontNibble)],
        _ => [],
    };

    /// <summary>A party begins when everybody is there.</summary>
    void IPlaything.Complete(DecoPlayable playable)
    {
        // At most four are invited because there are four seats; whoever adds a seat should raise
        // this too.
        if (What == Thing.Table)
            playable.inviter = new DecoInviter { minInvite = 2, maxInvite = 4, isWaitAllMewkin = true, isAutoInvite = false };
    }
}

sealed class TeaPartyThings() : PlacedDecorations(Family(102101, static (TeaParty.Thing what) => new TeaParty(what)));
