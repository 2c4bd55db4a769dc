/*
 * Builds the things around a hot spring: a stone lantern, a string of paper lanterns, a stone cat,
 * a gate, and a ring of stones with bathing things. Each record works alone and yields its parts
 * from fixed numbers, except the ring, which grows with its Radius. Lights are parts apart from
 * what holds them. The class at the end gives numbers to the stone lantern and the gate only.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A lantern of stone with a small hat; its light is a part of its own.</summary>
public sealed record StoneLantern : ClayModel
{
    static readonly Color Stone = Color.Hex("#B9B2BC"), Dark = Color.Hex("#8F8896");

    /// <summary>
    /// Four posts take two calls, one for z 0.15 and one for z -0.15, as Twice only doubles across
    /// x. They stand between the plate that ends at 0.7 and the roof that begins at 0.96, and the
    /// globe fits between them.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("lamp",
            Drum(0, 0, 0, 0.14f, 0.3f, 0.05f).In(Dark),
            Drum(new(0, 0.12f, 0), 0.5f, 0.13f, 0.1f, 0.04f).In(Stone),
            Drum(0, 0.6f, 0, 0.1f, 0.25f, 0.04f).In(Dark),
            Block(0.15f, 0.83f, 0.15f, 0.07f, 0.3f, 0.07f, 0.02f).In(Stone).Twice(),
            Block(0.15f, 0.83f, -0.15f, 0.07f, 0.3f, 0.07f, 0.02f).In(Stone).Twice(),
            Drum(new(0, 0.96f, 0), 0.2f, 0.37f, 0.1f, 0.05f).In(Dark)
                .Paint(Egg(0, 1.14f, 0, 0.3f, 0.08f, 0.3f), Color.Hex("#9CB062"), 0.05f),
            Ball(0, 1.2f, 0, 0.08f).In(Stone)) { Triangles = 1240 },
        new("globe", Block(0, 0.83f, 0, 0.24f, 0.24f, 0.24f, 0.05f).In(Color.Hex("#FFDE9A")))
        {
            // The same point as the middle of the block above; move both together.
            Pivot = new(0, 0.83f, 0), Triangles = 60, Shade = 0.1f,
        },
    ];
}

/// <summary>Paper lanterns on a cord between two bamboo poles, along x.</summary>
public sealed record LanternString : ClayModel
{
    const float Half = 1.7f, Top = 1.75f;
    /// <summary>
    /// Five lanterns divide the cord into six stretches, so its points run from 0 to 6.
    /// </summary>
    const int Lanterns = 5;

    /// <summary>
    /// The cord uses all seven points, and its ends meet the poles. Lanterns hang from points 1 to
    /// 5, so that none hangs at a pole. Lantern and cord both ask Along, and so they stay together
    /// when the sag changes.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("poles",
        [
            Limb(new(Half, 0, 0), new(Half, Top + 0.12f, 0), 0.055f).In(Color.Hex("#B9B65E"))
                .Paint(Bands(Vector3.UnitY, 0.42f, 0.03f), Color.Hex("#8D8C45"), 0.01f).Twice(),
            .. Enumerable.Range(0, Lanterns + 1).Select(static i => Limb(Along(i), Along(i + 1), 0.016f).In(Palette.Ink)),
        ]) { Triangles = 320 },
        new("lanterns", [.. Enumerable.Range(1, Lanterns).SelectMany(Lantern)]) { Triangles = 640, Shade = 0.15f },
    ];

    /// <summary>The cord sags in the middle.</summary>
    static Vector3 Along(int i)
    {
        // Runs from -1 to 1: point 0 gives -1, point 3 gives 0, point 6 gives 1.
        var x = i * 2f / (Lanterns + 1) - 1;
        // A parabola: full height, 1.75, at the poles and 1.41 in the middle. Point 1 has x =
        // -2/3, so it sinks by 0.34 * 5/9, about 0.19, to 1.56.
        return new(x * Half, Top - 0.34f * (1 - x * x), 0);
    }

    static IEnumerable<Shape> Lantern(int i)
    {
        // The upper cap ends 0.2 above this middle, which leaves 0.02 to the cord.
        var middle = Along(i) - new Vector3(0, 0.22f, 0);
        // The bands are counted from the lantern's own middle. Without that, the sag would shift
        // the stripes from one lantern to the next.
        yield return Egg(middle, new(0.16f, 0.18f, 0.16f)).In(i % 2 == 0 ? Palette.Cream : Color.Hex("#F0604A"))
            .Paint(Bands(Vector3.UnitY, 0.09f, 0.014f, middle.Y), Color.Hex(i % 2 == 0 ? "#F3D9B0" : "#D9472F"), 0.01f);
        yield return Drum(middle + new Vector3(0, 0.14f, 0), 0.06f, 0.08f, 0.08f, 0.015f).In(Palette.Ink);
        yield return Drum(middle - new Vector3(0, 0.2f, 0), 0.06f, 0.08f, 0.08f, 0.015f).In(Palette.Ink);
    }
}

/// <summary>A cat of stone that beckons to whoever comes, with a bib against the cold.</summary>
public sealed record StoneCat : ClayModel
{
    static readonly Color Stone = Color.Hex("#C6BFC8"), Moss = Color.Hex("#9CB062");

    /// <summary>
    /// Merge makes body, paws and the raised arm one soft stone. The arm has no Twice, since only
    /// one paw beckons, while ears and eyes come in pairs. Moss is painted after the stone colour
    /// with wide, flat eggs laid across the tops, so it stays off the sides.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("cat",
            Block(0, 0.14f, 0, 0.86f, 0.28f, 0.74f, 0.07f).In(Color.Hex("#9A92A1"))
                .Paint(Egg(-0.3f, 0.26f, 0.25f, 0.26f, 0.1f, 0.2f), Moss, 0.06f),
            Merge(
                0.08f,
                Egg(0, 0.56f, -0.02f, 0.27f, 0.32f, 0.25f),
                Ball(0.16f, 0.36f, 0.17f, 0.11f),
                Ball(-0.16f, 0.36f, 0.17f, 0.11f),
                Limb(new(0.2f, 0.6f, 0.1f), new(0.36f, 0.98f, 0.16f), 0.09f, 0.1f)).In(Stone),
            Merge(0.05f, Egg(0, 1.02f, 0.02f, 0.34f, 0.28f, 0.28f), Limb(new(0.2f, 1.2f, 0), new(0.27f, 1.39f, 0), 0.1f, 0.03f).Twice())
                .In(Stone).Paint(Egg(0, 1.3f, -0.05f, 0.2f, 0.06f, 0.2f), Moss, 0.05f),
            Ring(new(0, 0.8f, 0.02f), 0.2f, 0.06f).In(Color.Hex("#E2553A")),
            Egg(0, 0.68f, 0.2f, 0.17f, 0.15f, 0.07f).In(Color.Hex("#E2553A")),
            Ball(0, 0.77f, 0.27f, 0.05f).In(Palette.Sun),
            Limb(new(0.09f, 1.04f, 0.285f), new(0.18f, 1.04f, 0.26f), 0.018f).In(Palette.Ink).Twice(),
            Ball(0, 0.97f, 0.3f, 0.024f).In(Color.Hex("#8A5148"))) { Triangles = 1500 },
    ];
}

/// <summary>A gate of red beams, through which one comes from the beach.</summary>
public sealed record RedGate : ClayModel
{
    static readonly Color Red = Color.Hex("#DB5238"), Cap = Color.Hex("#5D5260");

    /// <summary>
    /// The posts lean in, from 1.2 at the foot to 1.1 at the top. The upper edge of the red roof
    /// beam, 2.98 at its ends and 2.8 in the middle, is also the lower edge of the dark cap; change
    /// both or a gap opens. The ring on the sign is turned upright while still at the origin, and
    /// only then moved to the sign's front at z 0.1.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("gate",
            Limb(new(1.2f, 0, 0), new(1.1f, 2.7f, 0), 0.14f, 0.12f).In(Red).Twice(), Drum(1.2f, 0, 0, 0.24f, 0.2f, 0.04f).In(Cap).Twice(),
            Block(0, 2.12f, 0, 2.9f, 0.18f, 0.17f, 0.05f).In(Red), Slab(
                0, 0.3f, 0.05f, new(-1.75f, 2.78f), new(0, 2.62f), new(1.75f, 2.78f), new(1.8f, 2.98f), new(0, 2.8f),
                new(-1.8f, 2.98f)).In(Red),
            Slab(0, 0.42f, 0.04f, new(-1.84f, 2.98f), new(0, 2.8f), new(1.84f, 2.98f), new(1.9f, 3.12f), new(0, 2.93f), new(-1.9f, 3.12f))
                .In(Cap),
            Block(0, 2.4f, 0.03f, 0.42f, 0.42f, 0.14f, 0.05f).In(Palette.Cream)
                .Paint(Ring(Vector3.Zero, 0.08f, 0.03f).Turned(90, 0, 0).Moved(0, 2.38f, 0.1f), Red, 0.01f)) { Triangles = 3000 },
    ];
}

/// <summary>Round stones around a basin, with a bucket and towels for whoever comes.</summary>
public sealed record SpringStones(float Radius) : ClayModel
{
    static readonly Color[] Tones = [Color.Hex("#A49DAA"), Color.Hex("#B9B1B8"), Color.Hex("#938C9B"), Color.Hex("#AFA4A6")];

    public override IEnumerable<Part> Parts()
    {
        // The fraction is dropped: a Radius of 2 gives 14.4 and so 14 stones. Below about 0.139
        // there are none, and both halves are empty.
        var count = (int)(Radius * 7.2f);
        // Whole-number division splits the ring: of 14 stones, 0 to 6 go to the first half and 7
        // to 13 to the second. With an odd count the first half gets one more. The spread runs the
        // query at once, so it sees the half of its own round.
        for (var half = 0; half < 2; half++)
            yield return new($"stones_{half}", [
                .. Enumerable.Range(0, count).Where(i => i * 2 / count == half).Select(i => Stone(i, count)),
            ]) { Triangles = 3000 };
        // Both are measured from the Radius, so they move out with the ring. Everything in the
        // bath part is built from these two points.
        var (bucket, stool) = (new Vector3(Radius + 0.75f, 0, 0.5f), new Vector3(Radius + 0.7f, 0, -0.35f));
        // The hollow starts 0.1 above the ground and is taller than the bucket, so it opens the
        // top and leaves a floor. The stool stands off the middle, so its second leg is written
        // out: minus (0.15, -0.09, 0) puts it on the other side at the same height.
        yield return new("bath",
            Drum(bucket, 0.3f, 0.19f, 0.23f, 0.03f)
                .Cut(Drum(bucket + new Vector3(0, 0.1f, 0), 0.4f, 0.16f, 0.2f))
                .In(Color.Hex("#DDAF78"))
                .Paint(Bands(Vector3.UnitY, 0.2f, 0.035f, 0.08f), Color.Hex("#9C6C45")),
            Block(stool + new Vector3(0, 0.2f, 0), new(0.44f, 0.07f, 0.3f), 0.03f).In(Color.Hex("#DDAF78")),
            Block(stool + new Vector3(0.15f, 0.09f, 0), new(0.06f, 0.2f, 0.26f), 0.02f).In(Color.Hex("#C4925F")),
            Block(stool - new Vector3(0.15f, -0.09f, 0), new(0.06f, 0.2f, 0.26f), 0.02f).In(Color.Hex("#C4925F")),
            Block(stool + new Vector3(0, 0.27f, 0), new(0.3f, 0.08f, 0.2f), 0.035f).In(Palette.Cream)
                .Paint(Bands(Vector3.UnitX, 0.1f, 0.03f), Color.Hex("#E2553A"))) { Triangles = 1400 };
    }

    Shape Stone(int i, int count)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
        // The sine makes sizes from 0.24 to 0.44 that look random, yet stone i comes out the same
        // every time.
        var size = 0.34f + 0.1f * MathF.Sin(i * 2.4f);
        // Made at the origin and then placed, so that each stone turns around its own middle and
        // not around the basin.
        return Egg(Vector3.Zero, new(size, 0.24f + 0.07f * MathF.Sin(i * 1.7f), size * 0.85f)).In(Tones[i % Tones.Length])
            .Placed(new Vector3(sin, 0, cos) * (Radius + 0.16f) + new Vector3(0, 0.08f, 0), new(0, i * 77, 0));
    }
}

sealed class HotSprings() : PlacedDecorations((101035, new StoneLantern()), (101036, new RedGate()));
