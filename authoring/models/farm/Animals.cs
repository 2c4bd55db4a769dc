/*
 * Shapes farm animals, a beehive, a honey jar, a bee and a fenced pen as clay models. Parts()
 * names the parts of a model and fills them with shapes, for the animals and the pen from private
 * iterators. Nothing is kept between calls, so equal records yield equal shapes. Y points up with
 * the ground near 0, and Twice() supplies the partner on the other side of x = 0. Some figures
 * depend on one another across methods, above all the fence, its curb and the opening in front.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Farm;

/// <summary>What lives in the barn. Each has a body and a head that turns on its neck, and looks along its z axis.</summary>
public sealed record FarmAnimal(string Kind) : ClayModel
{
    static readonly Color White = Color.Hex("#FFFAF0"),
        Patch = Color.Hex("#C99A78"),
        Nose = Color.Hex("#FFB9B0"),
        Dark = Color.Hex("#7A6257");

    /// <summary>
    /// The head is modelled around the origin and carried here afterwards. Kind is matched exactly,
    /// and any string but hen and sheep ends as a cow, so a new kind needs an arm here and in both
    /// switches of Parts().
    /// </summary>
    public Vector3 Neck => Kind switch { "hen" => new(0, 0.3f, 0.08f), "sheep" => new(0, 0.48f, 0.3f), _ => new(0, 0.5f, 0.36f) };

    public override IEnumerable<Part> Parts() =>
    [
        new("body", Kind switch { "hen" => [.. HenBody()], "sheep" => [.. SheepBody()], _ => [.. CowBody()] }) { Triangles = 900 },
        new("head", [.. (Kind switch { "hen" => HenHead(), "sheep" => SheepHead(), _ => CowHead() }).Select(shape => shape.Moved(Neck))])
        {
            // The same point by which the head shapes were moved. If the two differed, the head
            // would swing off the body when it turns.
            Pivot = Neck, Triangles = 500,
        },
    ];

    /// <summary>
    /// Two passes make four legs, since Twice() adds the other side. The limb ends at y = 0.05,
    /// about one radius above the ground, and the block paints everything below y = 0.07 in the
    /// foot colour.
    /// </summary>
    static IEnumerable<Shape> Legs(float side, float front, float back, float top, float radius, Color color, Color foot)
    {
        foreach (var z in (float[])[front, back])
            yield return Limb(new(side, top, z), new(side, 0.05f, z), radius).In(color)
                .Paint(Block(side, 0, z, 0.4f, 0.14f, 0.3f, 0), foot, 0.01f).Twice();
    }

    static IEnumerable<Shape> Eyes(float apart, float y, float z, float size)
    {
        foreach (var side in (int[])[-1, 1])
            yield return Ball(side * apart, y, z, size).In(Palette.Ink);
    }

    static IEnumerable<Shape> HenBody()
    {
        // The second egg is the tail; the wide blend of 0.08 lets it grow out of the body without
        // a crease.
        yield return Egg(0, 0.24f, -0.02f, 0.18f, 0.16f, 0.22f).Join(Egg(0, 0.34f, -0.2f, 0.08f, 0.1f, 0.09f), 0.08f).In(White);
        yield return Egg(0.17f, 0.25f, -0.03f, 0.035f, 0.09f, 0.13f).In(Color.Hex("#F3DFC6")).Twice();
        yield return Limb(new(0.07f, 0.12f, 0), new(0.07f, 0.02f, 0.02f), 0.02f).In(Palette.Sun).Twice();
    }

    static IEnumerable<Shape> HenHead()
    {
        yield return Egg(0, 0.1f, 0.04f, 0.11f, 0.12f, 0.11f).In(White);
        yield return Egg(0, 0.23f, 0.03f, 0.025f, 0.05f, 0.07f).In(Palette.Roof);
        yield return Limb(new(0, 0.09f, 0.13f), new(0, 0.08f, 0.2f), 0.035f, 0.008f).In(Palette.Sun);
        yield return Ball(0, 0.02f, 0.14f, 0.03f).In(Palette.Roof);
        foreach (var eye in Eyes(0.07f, 0.12f, 0.125f, 0.018f))
            yield return eye;
    }

    static IEnumerable<Shape> SheepBody()
    {
        // Sine and cosine with unrelated steps scatter the curls without chance, so the wool is
        // the same each time. Z runs evenly from -0.3 to 0.3; for i = 4 the ball lies at about
        // (-0.03, 0.52, 0).
        Shape[] curls = [.. Enumerable.Range(0, 9)
            .Select(static i => Ball(MathF.Sin(i * 2.4f) * 0.17f, 0.44f + MathF.Cos(i * 1.7f) * 0.09f, (i - 4) * 0.075f, 0.18f))];
        yield return Merge(0.04f, curls).In(White);
        foreach (var leg in Legs(0.12f, 0.17f, -0.17f, 0.32f, 0.05f, Dark, Dark))
            yield return leg;
    }

    static IEnumerable<Shape> SheepHead()
    {
        yield return Egg(0, 0.03f, 0.1f, 0.11f, 0.13f, 0.12f).In(Dark);
        yield return Merge(0.03f, Ball(0, 0.15f, 0.04f, 0.09f), Ball(0.07f, 0.13f, 0.03f, 0.07f), Ball(-0.07f, 0.13f, 0.03f, 0.07f))
            .In(White);
        yield return Egg(0.15f, 0.05f, 0.06f, 0.07f, 0.03f, 0.04f).In(Dark).Twice();
        // Ink alone would be lost on the dark face, so Eyes() is not used here. The pupil reaches
        // z = 0.241 and the white only 0.23, which lets it show in front.
        foreach (var side in (int[])[-1, 1])
        {
            yield return Ball(side * 0.055f, 0.06f, 0.2f, 0.03f).In(White);
            yield return Ball(side * 0.055f, 0.06f, 0.226f, 0.015f).In(Palette.Ink);
        }
    }

    static IEnumerable<Shape> CowBody()
    {
        // The two patches are painted singly and at different places, so the flanks do not mirror
        // each other.
        yield return Egg(0, 0.46f, 0, 0.23f, 0.22f, 0.38f)
            .In(White)
            .Paint(Ball(0.15f, 0.56f, 0.12f, 0.14f), Patch, 0.02f)
            .Paint(Ball(-0.16f, 0.5f, -0.16f, 0.16f), Patch, 0.02f);
        foreach (var leg in Legs(0.12f, 0.22f, -0.22f, 0.34f, 0.06f, White, Patch))
            yield return leg;
        yield return Limb(new(0, 0.58f, -0.36f), new(0.03f, 0.3f, -0.44f), 0.02f).In(White)
            .Join(Ball(0.03f, 0.27f, -0.44f, 0.045f).In(Patch), 0.01f);
    }

    static IEnumerable<Shape> CowHead()
    {
        // Both paints come after the join and so run over skull and muzzle alike. The patch lies
        // on the +x side only and is large enough to surround the eye there.
        yield return Egg(0, 0.08f, 0.08f, 0.14f, 0.15f, 0.14f)
            .Join(Egg(0, 0, 0.18f, 0.11f, 0.08f, 0.08f), 0.05f)
            .In(White)
            .Paint(Egg(0, -0.01f, 0.22f, 0.12f, 0.075f, 0.09f), Nose, 0.02f)
            .Paint(Ball(0.1f, 0.16f, 0.14f, 0.09f), Patch, 0.01f);
        yield return Egg(0.17f, 0.14f, 0.04f, 0.08f, 0.035f, 0.045f).In(Patch).Twice();
        // The horns start inside the skull, lean outwards and taper, so no gap shows at the root.
        yield return Limb(new(0.07f, 0.2f, 0.06f), new(0.1f, 0.28f, 0.06f), 0.025f, 0.014f).In(Palette.Sand).Twice();
        foreach (var eye in Eyes(0.07f, 0.12f, 0.205f, 0.022f))
            yield return eye;
    }
}

/// <summary>A straw hive on a little table, and the jars that fill beside it.</summary>
public sealed record Hive : ClayModel
{
    /// <summary>
    /// The small blend of 0.02 keeps the grooves between the straw rings. The hive begins at y =
    /// 0.23, a little under the table top at 0.255, and the legs end inside the board, so nothing
    /// floats.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("hive",
            Merge(
                0.02f,
                Egg(0, 0.33f, 0, 0.27f, 0.1f, 0.27f),
                Egg(0, 0.45f, 0, 0.24f, 0.1f, 0.24f),
                Egg(0, 0.56f, 0, 0.18f, 0.09f, 0.18f),
                Ball(0, 0.64f, 0, 0.09f)).In(Color.Hex("#EBC566")),
            Ball(0, 0.36f, 0.26f, 0.05f).In(Palette.Ink),
            Block(0, 0.22f, 0, 0.7f, 0.07f, 0.5f, 0.03f).In(Palette.Wood),
            Limb(new(0.27f, 0, 0.17f), new(0.27f, 0.22f, 0.17f), 0.035f).In(Palette.Wood).Twice(),
            Limb(new(0.27f, 0, -0.17f), new(0.27f, 0.22f, -0.17f), 0.035f).In(Palette.Wood).Twice()) { Triangles = 1100 },
    ];
}

/// <summary>
/// Stacks a lid on a jar: the lid starts at y = 0.15, which is the height of the jar, so both
/// numbers must change together.
/// </summary>
public sealed record HoneyJar : ClayModel
{
    public override IEnumerable<Part> Parts() => [new(
        "jar", Drum(0, 0, 0, 0.15f, 0.075f, 0.03f).In(Color.Hex("#F7B13C")),
        Drum(0, 0.15f, 0, 0.03f, 0.065f, 0.01f).In(Palette.Cream)) { Triangles = 200 }];
}

/// <summary>One of those that come and go.</summary>
public sealed record Bee : ClayModel
{
    /// <summary>
    /// Modelled around its own middle and not standing on the ground, so whoever places it decides
    /// how high it flies. The bands follow z, which puts the stripes across the body.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new(
            "bee",
            Egg(0, 0, 0, 0.05f, 0.05f, 0.075f).In(Palette.Sun).Paint(Bands(Vector3.UnitZ, 0.05f, 0.012f), Palette.Ink, 0.005f),
            Egg(0.05f, 0.05f, 0, 0.05f, 0.012f, 0.03f).In(Color.White).Twice()) { Triangles = 260 },
    ];
}

/// <summary>Soft grass within a white fence, a trough, and a shelter with a red roof for rainy days.</summary>
public sealed record Pen : ClayModel
{
    public const string Curb = "curb";

    /// <summary>
    /// From the middle to the fence; ground, fence and curb all measure from it, but trough and
    /// shelter stand at fixed places.
    /// </summary>
    const float Half = 1.86f;

    public override IEnumerable<Part> Parts() =>
    [
        new("pen", [.. Ground(), .. Fence()]) { Triangles = 3000, Shade = 0 },
        new("shelter", [.. Shelter()]) { Triangles = 1300 },
        new(Curb, [.. Stones()]) { Triangles = 1000 },
    ];

    /// <summary>Below the fence, and flat where one comes in.</summary>
    static IEnumerable<Shape> Stones()
    {
        const int each = 6;
        for (var i = 0; i < each; i++)
        {
            // Centres of six equal stretches of 0.62: -1.55, -0.93, -0.31 and the same on the plus
            // side. The 1f keeps the division from being cut to whole numbers.
            var (along, color) = (Half * ((2 * i + 1f) / each - 1), Color.Hex(i % 2 == 0 ? "#E3D5BE" : "#D2C2AC"));
            yield return Egg(Half, 0.03f, along, 0.12f, 0.09f, 0.25f).In(color).Twice();
            yield return Egg(along, 0.03f, -Half, 0.25f, 0.09f, 0.12f).In(color);
            // Only the stones at -0.31 and 0.31 pass the test and stay low, with their tops at
            // 0.07 instead of 0.12. The 0.55 is the edge of the gap in Fence(), so change both
            // together.
            yield return Egg(along, 0.03f, Half, 0.25f, MathF.Abs(along) < 0.55f ? 0.04f : 0.09f, 0.12f).In(color);
        }
    }

    static IEnumerable<Shape> Ground()
    {
        // A thin slab would lie in its own shadow.
        yield return Block(0, -0.09f, 0, 2 * Half, 0.25f, 2 * Half, 0.02f).In(Color.Hex("#A9D97A"))
            .Paint(Bands(Vector3.Normalize(new(1, 0, 0.4f)), 0.9f, 0.2f), Color.Hex("#B9E38C"), 0.1f);
        // The inner block starts at y = 0.14 and rises past the rim at 0.23, so the trough is open
        // above and keeps a floor.
        yield return Block(1.2f, 0.13f, 1.35f, 0.8f, 0.2f, 0.3f, 0.06f).Cut(Block(1.2f, 0.24f, 1.35f, 0.66f, 0.2f, 0.18f, 0.04f))
            .In(Palette.Wood);
        yield return Egg(1.2f, 0.18f, 1.35f, 0.32f, 0.06f, 0.08f).In(Color.Hex("#EBC566"));
    }

    /// <summary>Open in front, where one comes in.</summary>
    static IEnumerable<Shape> Fence()
    {
        foreach (var (from, to) in ((Vector2, Vector2)[])[
            (new(-Half, -Half), new(Half, -Half)),
            (new(-Half, -Half), new(-Half, Half)),
            (new(Half, -Half), new(Half, Half)),
            (new(-Half, Half), new(-0.55f, Half)),
            (new(0.55f, Half), new(Half, Half)),
        ])
        {
            // Counts the spaces, not the posts: a full side of 3.72 has 6 spaces and 7 posts, a
            // front piece of 1.31 has 2 and 3. At least one space is kept, or the division below
            // would fail for a very short run.
            var posts = Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / 0.62f));
            // Both ends get a post, so where two runs meet the corner post comes twice at the same
            // spot.
            for (var i = 0; i <= posts; i++)
            {
                var at = Vector2.Lerp(from, to, i / (float)posts);
                yield return Limb(new(at.X, 0, at.Y), new(at.X, 0.42f, at.Y), 0.05f).In(Palette.Cream);
            }
            foreach (var y in (float[])[0.17f, 0.33f])
                yield return Limb(new(from.X, y, from.Y), new(to.X, y, to.Y), 0.03f).In(Palette.Cream);
        }
    }

    static IEnumerable<Shape> Shelter()
    {
        // The back posts are 0.27 higher over a depth of 0.9, close to the 16 degrees by which the
        // roof is tilted.
        foreach (var (x, z, height) in ((float, float, float)[])[
            (-1.62f, -1.62f, 1.25f), (-0.3f, -1.62f, 1.25f), (-1.62f, -0.72f, 0.98f), (-0.3f, -0.72f, 0.98f),
        ])
            yield return Limb(new(x, 0, z), new(x, height, z), 0.06f).In(Palette.Wood);
        yield return Block(-0.96f, 0.5f, -1.66f, 1.4f, 0.9f, 0.07f, 0.03f).In(Color.Hex("#EFC58C"))
            .Paint(Bands(Vector3.UnitX, 0.28f, 0.03f), Color.Hex("#D3A06C"), 0.01f);
        // Made flat at the origin and painted before it is placed, so that the stripes tilt along
        // with the roof.
        yield return Block(0, 0, 0, 1.72f, 0.1f, 1.3f, 0.05f)
            .In(Palette.Roof)
            .Paint(Bands(Vector3.UnitX, 0.3f, 0.12f), Palette.Cream, 0.01f)
            .Placed(new(-0.96f, 1.2f, -1.16f), new(16, 0, 0));
        yield return Egg(-1.1f, 0.12f, -1.25f, 0.34f, 0.14f, 0.26f).In(Color.Hex("#EBC566"));
    }
}
