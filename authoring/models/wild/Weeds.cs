/*
 * Builds five small finds of the wild, each a record of its own that shares nothing with the
 * others. Most of them are one part; the treasure chest is split into four, so that its lid and
 * its gold can be handled apart from the rest.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Wild;

/// <summary>Sleeps the whole day, wherever it has rooted: a heavy head on a thin neck, and eyes that nobody has seen open.</summary>
public sealed record SleepyWeed(string Leaf = "#6FB552", string Head = "#B48AC8") : ClayModel
{
    /// <summary>
    /// The middle of the head. Petals and eyelids are reckoned from it and follow when it moves;
    /// the neck does not, and its upper end at (0.06, 0.6, 0.02) has to be moved by hand.
    /// </summary>
    static readonly Vector3 Face = new(0.1f, 0.62f, 0.1f);

    public override IEnumerable<Part> Parts()
    {
        var (leaf, head) = (Color.Hex(Leaf), Color.Hex(Head));
        yield return new("weed",
        [
            Limb(new(0, 0, 0), new(-0.06f, 0.42f, -0.04f), 0.06f, 0.045f)
                .Join(Limb(new(-0.06f, 0.42f, -0.04f), new(0.06f, 0.6f, 0.02f), 0.045f, 0.035f), 0.05f).In(leaf),
            Ball(Face, 0.23f)
                .Join(Ball(Face + new Vector3(0.1f, -0.08f, 0.06f), 0.16f), 0.08f)
                .In(head)
                .Paint(Ball(Face + new Vector3(0.08f, -0.08f, 0.12f), 0.15f), Color.Lerp(head, Color.White, 0.55f), 0.03f),
            .. Petals(head), .. Eyelids(), .. Leaves(leaf),
        ]) { Triangles = 1100 };
    }

    /// <summary>
    /// Seven petals on an oval, wider (0.2) than deep (0.14), with the front higher than the back.
    /// </summary>
    static IEnumerable<Shape> Petals(Color color)
    {
        for (var i = 0; i < 7; i++)
        {
            // Petal 0 has sin 0 and cos 1, which puts it at (-0.04, 0.15, 0.06) from the face.
            // Each petal is also turned by 51 degrees more than the last, close to a seventh of a
            // circle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7f);
            yield return Egg(0, 0, 0, 0.1f, 0.05f, 0.1f).In(Color.Lerp(color, Palette.Berry, 0.3f))
                .Placed(Face + new Vector3(sin * 0.2f - 0.04f, 0.1f + 0.05f * cos, cos * 0.14f - 0.08f), new(0, i * 51f, -14));
        }
    }

    static IEnumerable<Shape> Eyelids()
    {
        // The further an eyelid lies from x = 0.08, the further back it sits, as the head curves
        // away: at -0.01 that is 0.225 - 0.09 * 0.16, about 0.211. Both ends take the same depth,
        // so the line stays straight.
        foreach (var x in (float[])[-0.01f, 0.18f])
            yield return Limb(
                Face + new Vector3(x - 0.035f, -0.02f, 0.225f - MathF.Abs(x - 0.08f) * 0.16f),
                Face + new Vector3(x + 0.035f, -0.02f, 0.225f - MathF.Abs(x - 0.08f) * 0.16f), 0.013f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Leaves(Color leaf)
    {
        // Each leaf reaches from the stem outwards, as its middle and its half length are both
        // 0.3. Size also sets the tint: 1.05 is mixed with 5 percent white, 0.85 with 1 percent.
        // Keep sizes at 0.8 or more, or the share of white turns negative.
        foreach (var (yaw, size) in ((float, float)[])[(20, 1f), (95, 0.85f), (165, 1f), (235, 0.9f), (305, 1.05f)])
            yield return Egg(0.3f, 0.07f, 0, 0.3f, 0.035f, 0.12f).In(Color.Lerp(leaf, Color.White, 0.2f * (size - 0.8f)))
                .Placed(Vector3.Zero, new(0, yaw, 14), size);
    }
}

/// <summary>Three that have rolled together, with moss where they touch.</summary>
public sealed record RollingStones(string Stone = "#C9BFCB") : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        var stone = Color.Hex(Stone);
        // The second and third stone mix their colour from the first, so another Stone changes all
        // three; the moss and the sandy pebble keep theirs.
        yield return new("stones",
        [
            Egg(-0.2f, 0.22f, 0, 0.32f, 0.26f, 0.29f).In(stone)
                .Paint(Egg(-0.25f, 0.46f, 0.02f, 0.24f, 0.08f, 0.2f), Color.Hex("#9CCB6A"), 0.03f),
            Egg(0.28f, 0.15f, 0.14f, 0.22f, 0.18f, 0.21f).In(Color.Lerp(stone, Palette.Sand, 0.5f)),
            Egg(0.16f, 0.12f, -0.26f, 0.17f, 0.14f, 0.18f).In(Color.Lerp(stone, Color.White, 0.25f)),
            Ball(0.1f, 0.04f, 0.34f, 0.07f).In(stone), Ball(-0.38f, 0.04f, 0.24f, 0.06f).In(Palette.Sand),
        ]) { Triangles = 620 };
    }
}

/// <summary>The sea has brought it, with whoever lived on it.</summary>
public sealed record Driftwood : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        var wood = Color.Hex("#C9A983");
        var log = Limb(new(-0.46f, 0.14f, 0.06f), new(0.42f, 0.18f, -0.06f), 0.14f, 0.11f)
            .Join(Limb(new(0.08f, 0.2f, 0), new(0.22f, 0.5f, 0.1f), 0.065f, 0.04f), 0.05f)
            .Join(Limb(new(-0.2f, 0.2f, 0), new(-0.32f, 0.4f, -0.1f), 0.05f, 0.03f), 0.04f);
        var star = Ball(0, 0, 0, 0.05f);
        // Five arms, 72 degrees apart, close the circle. The star is made lying flat around the
        // origin, and only the finished star is tilted and laid on the log.
        for (var i = 0; i < 5; i++)
            star = star.Join(Limb(Vector3.Zero, new(0.12f, 0, 0), 0.045f, 0.02f).Turned(0, i * 72f, 0), 0.02f);
        yield return new("log", log.In(wood).Paint(Bands(new(0.3f, 1, 0.4f), 0.09f, 0.018f), Color.Hex("#A98662"), 0.01f),
            star.Turned(-52, 0, 0).Moved(-0.12f, 0.26f, 0.13f).In(Color.Hex("#FF8A5C")),
            Egg(0.3f, 0.03f, 0.2f, 0.13f, 0.03f, 0.05f).In(Color.Hex("#5FA98A"))) { Triangles = 820 };
    }
}

/// <summary>Somebody went home on one foot. A flower has moved in since.</summary>
public sealed record LostBoot : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        // The shaft is 0.17 thick and the hollow 0.125, which leaves a wall of about 0.045. The
        // cutting limb runs on up to 0.9, well past the shaft, so the boot is open at the top.
        var boot = Limb(new(0, 0.1f, 0), new(-0.05f, 0.52f, 0), 0.17f, 0.17f)
            .Join(Egg(0.17f, 0.1f, 0, 0.28f, 0.15f, 0.16f), 0.07f)
            .Cut(Limb(new(-0.05f, 0.5f, 0), new(-0.08f, 0.9f, 0), 0.125f), 0.01f);
        // The flower's heart and its six petals share the point (-0.02, 0.88, 0.02), and the stem
        // ends just below it; move them together. Each petal sits 0.085 from the heart, one every
        // 60 degrees.
        yield return new("boot",
        [
            boot.In(Palette.Sun).Paint(Block(0.1f, 0.02f, 0, 1, 0.07f, 1), Color.Hex("#D9622A"), 0.008f)
                .Paint(Block(-0.05f, 0.62f, 0, 1, 0.07f, 1), Palette.Cream, 0.008f),
            Limb(new(-0.05f, 0.4f, 0), new(-0.02f, 0.86f, 0.02f), 0.022f).In(Palette.Leaf),
            Ball(-0.02f, 0.88f, 0.02f, 0.05f).In(Palette.Cream),
            .. Enumerable.Range(0, 6)
                .Select(i => Ball(0.085f, 0, 0, 0.05f).Placed(new(-0.02f, 0.88f, 0.02f), new(0, i * 60f, 10)).In(Palette.Berry)),
            Egg(0.08f, 0.55f, 0.02f, 0.1f, 0.02f, 0.045f).Turned(0, 0, 24).In(Palette.Leaf),
        ]) { Triangles = 820 };
    }
}

/// <summary>A chest that has slept in the ground. Only its lid and a lot of glitter look out.</summary>
public sealed record TreasureChest : ClayModel
{
    static readonly Color Wood = Color.Hex("#B97F4C"), Band = Palette.Sun;

    /// <summary>
    /// Names of the two parts that other code can ask for without spelling them out.
    /// </summary>
    public const string Lid = "lid", Gold = "gold";

    /// <summary>
    /// Chest and lid meet at y = 0.38: the chest is 0.36 high around 0.2, and the block that trims
    /// the lid's round log begins at 0.53 - 0.15. The lid's pivot lies at that height near the back
    /// edge, so it opens like a hinge. Both are painted with the same bands, which makes the straps
    /// run on from one to the other. The hollow goes down to 0.26, and the gold lies in it.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new(
            "mound",
            Egg(0, 0, 0, 0.62f, 0.13f, 0.5f).In(Color.Hex("#C79A6B")),
            Ball(0.46f, 0.07f, 0.24f, 0.09f).In(Color.Hex("#B58A5E")),
            Ball(-0.5f, 0.06f, 0.16f, 0.08f).In(Color.Hex("#D7B184"))) { Triangles = 320 },
        new("chest", Block(0, 0.2f, 0, 0.72f, 0.36f, 0.48f, 0.05f)
            .In(Wood)
            .Paint(Bands(Vector3.UnitX, 0.5f, 0.1f, 0.25f), Band, 0.01f)
            .Cut(Block(0, 0.36f, 0, 0.6f, 0.2f, 0.36f, 0.03f), 0.01f)) { Triangles = 420 },
        new(
            Gold,
            Egg(0, 0.32f, 0, 0.28f, 0.08f, 0.16f).In(Color.Hex("#FFD65C")),
            Ball(0.1f, 0.38f, 0.04f, 0.06f).In(Palette.Berry),
            Ball(-0.12f, 0.38f, 0.02f, 0.055f).In(Color.Hex("#8FDDD8"))) { Triangles = 260 },
        new(Lid,
            Limb(new(-0.3f, 0.38f, 0), new(0.3f, 0.38f, 0), 0.24f)
                .Within(Block(0, 0.53f, 0, 0.74f, 0.3f, 0.5f, 0.03f), 0.03f)
                .In(Wood)
                .Paint(Bands(Vector3.UnitX, 0.5f, 0.1f, 0.25f), Band, 0.01f),
            Block(0, 0.37f, 0.245f, 0.13f, 0.16f, 0.05f, 0.02f).In(Band),
            Ball(0, 0.35f, 0.275f, 0.02f).In(Palette.Ink)) { Pivot = new(0, 0.38f, -0.22f), Triangles = 420 },
    ];
}
