/*
 * Models what belongs to journeys by balloon: the balloon, its landing place, a map, souvenirs and
 * a balloon that came down flat. Each record is a model of its own, and they share no state. Both
 * balloons first build their cloth as one uncoloured shape and then set the face on it with Onto,
 * so the cloth must exist before the features. The upright one also cuts that shape into coloured
 * gores.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Trips;

/// <summary>A hot-air balloon with the face and the ears of a cat. Its basket stands on y = 0 and looks along +z.</summary>
public sealed record Balloon : ClayModel
{
    static readonly Color Cloth = Color.Hex("#FFC46B"), Stripe = Color.Hex("#FFF3D8"), Wicker = Color.Hex("#D6A568");

    /// <summary>Where one stands in it.</summary>
    public const float Floor = 0.1f;

    /// <summary>
    /// Face and ears are measured from Middle, but the neck at 2.5, its ring at 2.52 and the ropes
    /// are not, so changing Middle alone pulls the balloon apart.
    /// </summary>
    const float Middle = 4.1f, Seam = 0.05f;
    /// <summary>
    /// Gores has to be even: the colours alternate, and with an odd number the first and the last
    /// would be neighbours of the same colour. Strokes counts the limbs in each half of the mouth.
    /// </summary>
    const int Gores = 8, Strokes = 5;

    /// <summary>
    /// The drum cut out of the basket begins at Floor and reaches 0.9, well over the rim at 0.52,
    /// so the basket is open above and keeps a wall of 0.86 - 0.77 = 0.09.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("basket",
        [
            Drum(0, 0, 0, 0.52f, 0.86f, 0.08f)
                .Cut(Drum(0, Floor, 0, 0.8f, 0.77f, 0.04f), 0.02f)
                .In(Wicker)
                .Paint(Bands(Vector3.UnitY, 0.12f, 0.03f), Color.Hex("#B58148"), 0.01f),
            Ring(new(0, 0.53f, 0), 0.81f, 0.055f).In(Palette.Roof),
            .. Corners().Select(static way => Limb(way * 0.78f + new Vector3(0, 0.5f, 0), way * 0.95f + new Vector3(0, 2.75f, 0), 0.03f)
                .In(Palette.Wood)),
            .. Corners().Select(static way => Egg(0, 0, 0, 0.09f, 0.13f, 0.08f).In(Color.Hex("#E3C08A"))
                .Moved(Vector3.Transform(way, Angles.FromEuler(0, 45, 0)) * 0.95f + new Vector3(0, 0.3f, 0))),
        ]) { Triangles = 2200 },
        new("envelope", [.. Envelope()]) { Triangles = 9000, Cell = 0.055f },
    ];

    /// <summary>
    /// Directions at 45, 135, 225 and 315 degrees, which keep the ropes out of the view along +z.
    /// The weights on the basket turn them by another 45 degrees and so hang between the ropes.
    /// </summary>
    static IEnumerable<Vector3> Corners()
        => Enumerable.Range(0, 4).Select(static i => Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, 45 + i * 90, 0)));

    static IEnumerable<Shape> Envelope()
    {
        // Kept whole beside the gores, because Onto is given the full cloth and not a single
        // slice.
        var cloth = Egg(0, Middle, 0, 1.75f, 1.6f, 1.7f).Join(Drum(new(0, 2.5f, 0), 0.8f, 0.72f, 1.35f, 0.1f), 0.5f);
        // Gore i is what remains between two planes through the axis, at i - 0.5 and i + 0.5 steps
        // of 45 degrees; gore 0 spans -22.5 to 22.5. The second normal is negated so that its
        // plane keeps the other side.
        for (var i = 0; i < Gores; i++)
            yield return cloth.Within(Beyond(Vector3.Zero, Edge(i + 0.5f)), Seam)
                .Within(Beyond(Vector3.Zero, -Edge(i - 0.5f)), Seam).In(i % 2 == 0 ? Stripe : Cloth);
        foreach (var side in (float[])[1, -1])
        {
            // A tapering drum makes the ear; the sign of side tilts the two away from each other.
            yield return Drum(Vector3.Zero, 0.75f, 0.46f, 0.06f, 0.05f).In(Cloth)
                .Placed(new(side * 0.95f, Middle + 1.12f, 0), new(0, 0, side * -24));
            // Modelled flat, with y as the thin side, and then set against the cloth near the
            // given place.
            yield return Egg(0, 0, 0, 0.13f, 0.05f, 0.19f).In(Palette.Ink).Onto(cloth, new(side * 0.47f, Middle + 0.02f, 1.7f));
            yield return Egg(0, 0, 0, 0.2f, 0.03f, 0.12f).In(Color.Hex("#FF9BB0")).Onto(cloth, new(side * 0.82f, Middle - 0.35f, 1.6f));
            // Shifted by -0.045 on both sides instead of mirrored, so both eyes catch the light
            // from the same direction.
            yield return Egg(0, 0, 0, 0.045f, 0.075f, 0.06f).In(Color.White).Onto(cloth, new(side * 0.47f - 0.045f, Middle + 0.09f, 1.75f));
            // Each limb ends where the next begins, so the strokes form one line without gaps.
            for (var i = 0; i < Strokes; i++)
                yield return Limb(Lips(side, i), Lips(side, i + 1), 0.032f).In(Palette.Ink);
        }
        yield return Egg(0, 0, 0, 0.1f, 0.05f, 0.07f).In(Palette.Roof).Onto(cloth, new(0, Middle - 0.2f, 1.75f));
        yield return Ring(new(0, 2.52f, 0), 0.74f, 0.07f).In(Palette.Roof);

        // Half a sine wave for each side. Both halves start at x = 0 and y = 3.79, hang lowest at
        // strokes 2 and 3, near 3.695, and end at 3.79 again, 0.23 to the side. The products are
        // floats before they are divided by Strokes, so no integer division rounds them to zero.
        static Vector3 Lips(float side, int stroke) => new(
            side * 0.23f * stroke / Strokes,
            Middle - 0.31f - 0.1f * MathF.Sin(MathF.PI * stroke / Strokes),
            1.715f - 0.015f * stroke / Strokes);

        // To the right, as seen from the middle.
        static Vector3 Edge(float gore) => Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, gore * 360f / Gores, 0));
    }
}

/// <summary>Where the balloon lands: a round of planks with a signpost to everywhere, and a windsock.</summary>
public sealed record BalloonMeadow : ClayModel
{
    /// <summary>
    /// The landing disc reaches from y = -0.08 to 0.06, so its foot is sunk into the ground.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("meadow",
        [
            Drum(0, -0.08f, 0, 0.14f, 1.3f, 0.04f).In(Color.Hex("#EFC58C")).Paint(Bands(Vector3.UnitX, 0.36f, 0.03f), Palette.Wood, 0.01f),
            Ring(new(0, 0.04f, 0), 1.28f, 0.06f).In(Palette.Roof),
            .. Signpost(new(-1.75f, 0, 0.1f)), Limb(new(1.8f, -0.05f, -0.7f), new(1.8f, 2.1f, -0.7f), 0.045f).In(Palette.Cream),
            Limb(new(1.85f, 2f, -0.7f), new(2.5f, 1.9f, -0.6f), 0.17f, 0.1f).In(Palette.Roof)
                .Paint(Bands(Vector3.UnitX, 0.26f, 0.12f), Color.White, 0.01f),
            Block(1.75f, 0.18f, 0.25f, 0.5f, 0.36f, 0.4f, 0.04f).In(Palette.Wood)
                .Paint(Bands(Vector3.UnitY, 0.14f, 0.025f), Palette.Ink, 0.01f),
            Egg(1.72f, 0.47f, 0.25f, 0.24f, 0.13f, 0.17f).In(Palette.Teal),
        ]) { Triangles = 2400 },
    ];

    static IEnumerable<Shape> Signpost(Vector3 foot)
    {
        yield return Limb(foot - new Vector3(0, 0.05f, 0), foot + new Vector3(0, 1.75f, 0), 0.055f).In(Palette.Wood);
        // Every arm is the same outline with its tip at x = 0.58. Each hangs 0.32 below the last,
        // and the turns are 0, 194 and 28 degrees, so the middle one points the other way.
        foreach (var (i, color) in ((int, Color)[])[(0, Palette.Sun), (1, Palette.Teal), (2, Palette.Berry)])
            yield return Slab(
                0, 0.07f, 0.03f, new(-0.12f, -0.12f), new(0.42f, -0.12f), new(0.58f, 0), new(0.42f, 0.12f), new(-0.12f, 0.12f))
                .In(color).Placed(foot + new Vector3(0, 1.52f - i * 0.32f, 0.04f), new(0, (i % 2 == 0 ? 0 : 180) + i * 14, 0));
    }
}

/// <summary>Hangs down from y = 0. What is on it depends.</summary>
public sealed record JourneyMap : ClayModel
{
    /// <summary>
    /// Sheet, inner field and lower rod all follow from this; the sheet's centre at half the length
    /// keeps its upper edge at y = 0.
    /// </summary>
    public const float Length = 0.92f;

    /// <summary>
    /// The painted block is 1 deep against the sheet's 0.05, so the colour covers front and back.
    /// It leaves a border of 0.07 at the sides and 0.08 above and below.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("sheet",
            Block(0, -Length / 2f, 0, 0.96f, Length, 0.05f, 0.02f).In(Color.Hex("#FFF1CF"))
                .Paint(Block(0, -Length / 2f, 0, 0.82f, Length - 0.16f, 1, 0), Palette.Cream, 0.01f),
            Limb(new(-0.52f, -Length, 0), new(0.52f, -Length, 0), 0.05f).In(Palette.Wood)) { Triangles = 400 },
        new(
            "rod", Limb(new(-0.56f, 0, 0), new(0.56f, 0, 0), 0.04f).In(Palette.Wood),
            Limb(new(-0.44f, 0, 0), new(0.44f, 0, 0), 0.085f).In(Color.Hex("#FFF1CF"))) { Triangles = 240 },
    ];
}

/// <summary>What friends bring home.</summary>
public sealed record Souvenirs : ClayModel
{
    /// <summary>
    /// The block in Paint is wider and deeper than the box but only 0.05 high, so it colours a
    /// strap all the way round.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("souvenirs",
            Block(-0.2f, 0.15f, 0, 0.4f, 0.3f, 0.3f, 0.06f).In(Palette.Wood)
                .Paint(Block(-0.2f, 0.2f, 0, 1, 0.05f, 1, 0), Palette.Sun, 0.01f),
            Egg(0.2f, 0.15f, 0.05f, 0.18f, 0.17f, 0.16f).In(Palette.Berry),
            Egg(0.2f, 0.33f, 0.05f, 0.06f, 0.06f, 0.06f).In(Palette.Cream),
            Limb(new(-0.3f, 0.36f, 0.05f), new(0.1f, 0.4f, -0.05f), 0.06f).In(Palette.Cream)) { Triangles = 500 },
    ];
}

/// <summary>It has come down somewhere; at least it was this island.</summary>
public sealed record FlatBalloon : ClayModel
{
    /// <summary>
    /// The basket is hollowed and striped while it stands upright at the origin; Placed comes last
    /// and tips it over with its stripes in line.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("flat",
        [
            .. Cloth(), Block(-0.95f, 0.24f, 0.55f, 0.4f, 0.05f, 0.34f, 0.02f).In(Color.Hex("#8FB7A8")),
            Drum(0, 0, 0, 0.52f, 0.62f, 0.08f)
                .Cut(Drum(0, 0.1f, 0, 0.8f, 0.54f, 0.04f), 0.02f)
                .In(Color.Hex("#C39A64"))
                .Paint(Bands(Vector3.UnitY, 0.12f, 0.03f), Color.Hex("#9B7544"), 0.01f)
                .Placed(new(1.55f, 0.6f, 0), new(72, 24, 0)),
            Limb(new(1.3f, 0.1f, 0.6f), new(0.4f, 0.2f, 0.8f), 0.03f).In(Palette.Wood),
            Limb(new(1.35f, 0.1f, -0.3f), new(0.3f, 0.2f, -0.9f), 0.03f).In(Palette.Wood),
        ]) { Triangles = 3600 },
    ];

    /// <summary>It still has a face, and sleeps.</summary>
    static IEnumerable<Shape> Cloth()
    {
        // Three overlapping eggs melt into one heap. It is kept without colour, since it serves
        // both as the visible cloth and as the ground for the face.
        var cloth = Merge(
            0.3f,
            Egg(-0.4f, 0.05f, -0.15f, 1.35f, 0.42f, 1.05f),
            Egg(0.5f, 0.05f, 0.3f, 0.7f, 0.34f, 0.6f),
            Egg(-1.2f, 0.05f, -0.35f, 0.6f, 0.3f, 0.6f));
        yield return cloth.In(Color.Hex("#F0BE74"));
        foreach (var side in (float[])[1, -1])
        {
            // The face is centred on x = -0.4, the middle of the largest egg, and side puts the
            // eyes 0.36 to either side of it.
            yield return Egg(0, 0, 0, 0.17f, 0.03f, 0.035f).In(Palette.Ink).Onto(cloth, new(-0.4f + side * 0.36f, 0.42f, 0.35f));
            yield return Egg(0, 0, 0, 0.15f, 0.02f, 0.1f).In(Color.Hex("#FF9BB0")).Onto(cloth, new(-0.4f + side * 0.62f, 0.36f, 0.55f));
            yield return Drum(Vector3.Zero, 0.4f, 0.26f, 0.05f, 0.04f).In(Color.Hex("#F0BE74"))
                .Placed(new(-0.4f + side * 0.66f, 0.34f, -0.45f), new(-18, 0, side * -26));
        }
    }
}
