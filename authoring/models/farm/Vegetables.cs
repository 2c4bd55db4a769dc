/*
 * Shapes the crops of the fields and the beds they grow in. Vegetables.All maps a kind to a
 * function that makes its shapes; Vegetable shows one of them alone, and Crop sets six on a bed
 * once they are ripe, with plain sprouts before that. GardenBed and BedPond supply the earth, the
 * frame and the water. Crop does not ask the bed for its measures, so the rows at z = -0.37 and
 * 0.37 and the heights must be kept in step by hand.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Farm;

/// <summary>What comes out of the fields, each about as big as a Mewkin's head; 0 is where it sits on the earth.</summary>
public static class Vegetables
{
    static readonly Color Green = Palette.Leaf, Fresh = Color.Hex("#A9D97A"), Deep = Color.Hex("#5E9E4A");

    /// <summary>
    /// Functions and not finished shapes, so nothing is built until a kind is asked for, and each
    /// call builds anew. The keys are case-sensitive, and an unknown one throws. Greenery starts
    /// where the body ends: the carrot runs from y = -0.22 up to 0.1, and its tuft has its foot at
    /// 0.1.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Shape[]>> All = new Dictionary<string, Func<Shape[]>>
    {
        ["carrot"] = static () =>
        [
            Drum(new(0, -0.22f, 0), 0.32f, 0.05f, 0.14f, 0.05f).In(Color.Hex("#FF9248")),
            .. Tuft(0.1f, 0.3f, 0.06f, Green),
        ],
        ["turnip"] = static () =>
        [
            Egg(0, 0.04f, 0, 0.19f, 0.17f, 0.19f).In(Palette.Cream)
                .Paint(Beyond(new(0, 0.1f, 0), -Vector3.UnitY), Color.Hex("#F39ABF"), 0.05f),
            .. Tuft(0.18f, 0.28f, 0.06f, Green),
        ],
        ["tomato"] = static () => [Egg(0, 0.1f, 0, 0.17f, 0.15f, 0.17f).In(Color.Hex("#F2645A")), .. Star(0.24f, 0.11f, Deep)],
        ["cabbage"] = static () => [Ball(0, 0.12f, 0, 0.18f).In(Fresh), .. Leaves(0.2f, 5, Green)],
        ["potato"] = static () =>
        [
            Egg(0, 0.06f, 0, 0.23f, 0.12f, 0.13f).In(Color.Hex("#B4638F")).Turned(0, 20, 14),
            .. Tuft(0.12f, 0.2f, 0.05f, Green),
        ],
        ["strawberry"] = static () =>
        [
            Drum(new(0, -0.06f, 0), 0.26f, 0.06f, 0.14f, 0.06f).In(Color.Hex("#F24F6B"))
                .Paint(Bands(new Vector3(1, 1, 0), 0.09f, 0.02f), Palette.Sun, 0.01f),
            .. Star(0.2f, 0.13f, Green),
        ],
        ["corn"] = static () =>
        [
            Egg(0, 0.16f, 0, 0.11f, 0.22f, 0.11f).In(Palette.Sun).Paint(Bands(Vector3.UnitY, 0.07f, 0.015f), Color.Hex("#F0A94A"), 0.01f),
            .. Husks(),
        ],
        ["pumpkin"] = static () =>
        [
            Merge(0.03f, [.. Ribs()]).In(Color.Hex("#F59A3C")),
            Limb(new(0, 0.2f, 0), new(0.04f, 0.32f, 0), 0.035f).In(Deep),
        ],
        ["azuki"] = static () => [.. Pods(), .. Tuft(0.06f, 0.26f, 0.06f, Green)],
        ["tea"] = static () =>
        [
            Ball(0, 0.1f, 0, 0.17f).In(Deep),
            .. Leaves(0.16f, 6, Color.Hex("#A6C95B")),
            Egg(0, 0.32f, 0, 0.05f, 0.1f, 0.03f).In(Fresh),
        ],
        ["yuzu"] = static () =>
        [
            Egg(0, 0.1f, 0, 0.17f, 0.15f, 0.17f).In(Color.Hex("#FFC62E")),
            Egg(0.08f, 0.27f, 0, 0.1f, 0.025f, 0.05f).In(Deep),
            Limb(new(0, 0.22f, 0), new(-0.02f, 0.3f, 0), 0.025f).In(Deep),
        ],
    };

    /// <summary>
    /// Each pod is made upright at the origin, then leaned and set in place, so the stripes lean
    /// with it. The outer two lean opposite ways.
    /// </summary>
    static IEnumerable<Shape> Pods()
    {
        foreach (var (x, lean) in ((float, float)[])[(-0.1f, 16), (0.02f, -4), (0.13f, -20)])
            yield return Egg(0, 0.13f, 0, 0.055f, 0.17f, 0.05f)
                .In(Color.Hex("#B0404E"))
                .Paint(Bands(Vector3.UnitY, 0.085f, 0.02f), Color.Hex("#D8646B"), 0.01f)
                .Placed(new(x, 0, 0.02f), new(0, 0, lean));
    }

    /// <summary>
    /// Three blades from one foot, twice as wide at the tip as below. The outer two end 0.06 lower
    /// and the middle one bends forward in z; for the carrot the tips lie at y = 0.34, 0.4 and
    /// 0.34.
    /// </summary>
    static IEnumerable<Shape> Tuft(float foot, float height, float width, Color color)
    {
        for (var i = 0; i < 3; i++)
            yield return Limb(
                new(0, foot, 0), new((i - 1) * 0.12f, foot + height - MathF.Abs(i - 1) * 0.06f, (i % 2) * 0.06f), width * 0.5f,
                width).In(color);
    }

    /// <summary>
    /// Five points, 72 degrees apart, whose tips hang 0.05 below the middle so that they hug the
    /// round fruit.
    /// </summary>
    static IEnumerable<Shape> Star(float height, float reach, Color color)
    {
        for (var i = 0; i < 5; i++)
        {
            var way = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, i * 72f, 0));
            yield return Limb(new Vector3(0, height, 0), way * reach + new Vector3(0, height - 0.05f, 0), 0.035f, 0.02f).In(color);
        }
    }

    /// <summary>
    /// The leaf is tipped first and then sent round the stem. The other way about, all would tip
    /// towards the same side instead of each along its own direction. Five leaves stand 72 degrees
    /// apart.
    /// </summary>
    static IEnumerable<Shape> Leaves(float reach, int count, Color color)
    {
        for (var i = 0; i < count; i++)
            yield return Egg(0, 0.07f, reach * 0.75f, 0.13f, 0.11f, 0.04f).In(color).Turned(-18, 0, 0).Turned(0, i * 360f / count, 0);
    }

    /// <summary>
    /// The tilt changes its sign with the side, so the two husks mirror each other.
    /// </summary>
    static IEnumerable<Shape> Husks()
    {
        foreach (var side in (int[])[-1, 1])
            yield return Egg(side * 0.09f, 0.06f, 0.02f, 0.05f, 0.17f, 0.09f).In(Green).Turned(0, 0, side * -12f);
    }

    /// <summary>
    /// Each rib sits 0.1 off the middle but is 0.13 deep, so it reaches past the centre and the six
    /// leave no hole when they are merged.
    /// </summary>
    static IEnumerable<Shape> Ribs()
    {
        for (var i = 0; i < 6; i++)
            yield return Egg(0, 0.08f, 0.1f, 0.09f, 0.15f, 0.13f).Turned(0, i * 60f, 0);
    }
}

/// <summary>One of them alone, for its picture.</summary>
public sealed record Vegetable(string Kind) : ClayModel
{
    /// <summary>
    /// The kind is looked up right here, so an unknown one throws from this call.
    /// </summary>
    public override IEnumerable<Part> Parts() => [new("vegetable", Vegetables.All[Kind]()) { Triangles = 500 }];
}

/// <summary>
/// What stands on a plot at one time of its life: seedlings, young plants,
/// leafy ones, and at last what the player came for.
/// </summary>
public sealed record Crop(string Kind, int Stage) : ClayModel
{
    /// <summary>
    /// Stages run from 0 to 3, and the last one gets the larger scale and triangle budget below.
    /// Another stage needs its own arm in the switch of Parts() too.
    /// </summary>
    public const int Stages = 4;

    /// <summary>Two rows of three.</summary>
    static readonly Vector3[] places =
    [
        .. Enumerable.Range(0, 6).Select(static i => new Vector3((i % 3 - 1) * 0.56f, 0.13f, (i / 3 - 0.5f) * 0.74f)),
    ];

    /// <summary>
    /// Builds one plant and repeats it at the six places. These lie at x = -0.56, 0 and 0.56 in two
    /// rows, and y = 0.13 is just under the crest of the ridges at 0.16, so the plants are rooted
    /// in earth.
    /// </summary>
    public override IEnumerable<Part> Parts()
    {
        // Kind matters only from the last arm on: the sprouts look alike for every vegetable, and
        // an unknown kind goes unnoticed until then.
        Shape[] one = Stage switch
        {
            0 => [.. Sprout(0.1f, 2, 0.05f)],
            1 => [.. Sprout(0.2f, 4, 0.07f)],
            2 => [.. Sprout(0.3f, 6, 0.09f)],
            _ => Vegetables.All[Kind](),
        };
        // A turn of 47 degrees more for each place keeps the six copies from looking alike.
        return
        [
            new("crop", [
                .. places.SelectMany((place, i) => one.Select(
                    shape => shape.Placed(place, new Vector3(0, i * 47f, 0), Stage == Stages - 1 ? 1.15f : 1f))),
            ]) { Triangles = Stage == Stages - 1 ? 1900 : 700 },
        ];
    }

    /// <summary>
    /// Leaves come in opposite pairs. i / 2 is a whole number, the pair: each pair sits 0.06 lower
    /// and is turned 70 degrees further. With height 0.3 and six leaves the pairs are at 0.3, 0.24
    /// and 0.18.
    /// </summary>
    static IEnumerable<Shape> Sprout(float height, int leaves, float size)
    {
        yield return Limb(Vector3.Zero, new(0, height, 0), 0.02f).In(Palette.Leaf);
        for (var i = 0; i < leaves; i++)
            yield return Egg(size * 1.1f, height - i / 2 * 0.06f, 0, size * 1.3f, size * 0.35f, size * 0.7f)
                .In(i % 2 == 0 ? Color.Hex("#A9D97A") : Palette.Leaf).Turned(0, i * 180f + i / 2 * 70f, 0);
    }
}

/// <summary>Water up to the edge of a bed; only the tops of its ridges look out.</summary>
public sealed record BedPond : ClayModel
{
    /// <summary>
    /// The surface is at y = 0.14 and the dry ridges reach 0.16, so 0.02 of them stays visible.
    /// </summary>
    public override IEnumerable<Part> Parts()
        => [new("water", Block(0, 0.09f, 0, 1.78f, 0.1f, 1.72f, 0.03f).In(Palette.Sea)) { Triangles = 260 }];
}

/// <summary>A raised bed of soft earth with a low wooden edge.</summary>
public sealed record GardenBed(bool IsDamp = false) : ClayModel
{
    static readonly Color Earth = Color.Hex("#C08F63"), Damp = Color.Hex("#96694A");

    /// <summary>
    /// The damp bed has no frame and is slightly larger than the dry one. Laid over it at the same
    /// place, it covers the earth without the two surfaces flickering.
    /// </summary>
    public override IEnumerable<Part> Parts()
        => [new("bed", IsDamp ? [.. Ridges(0.012f, Damp)] : [.. Frame(), .. Ridges(0f, Earth)]) { Triangles = IsDamp ? 300 : 900 }];

    /// <summary>
    /// The raise is added to the full size of the block but to the radii of the eggs: 0.012 lifts
    /// the flat earth by 0.006 and the ridges by 0.012.
    /// </summary>
    static IEnumerable<Shape> Ridges(float raise, Color color)
    {
        yield return Block(0, 0.05f, 0, 1.76f + raise, 0.1f + raise, 1.7f + raise, 0.04f).In(color);
        foreach (var z in (float[])[-0.37f, 0.37f])
            yield return Egg(0, 0.09f, z, 0.84f + raise, 0.07f + raise, 0.26f + raise).In(color);
    }

    static IEnumerable<Shape> Frame()
    {
        foreach (var side in (int[])[-1, 1])
        {
            yield return Block(0, 0.07f, side * 0.9f, 1.86f, 0.14f, 0.09f, 0.035f).In(Color.Hex("#EFC58C"));
            yield return Block(side * 0.9f, 0.07f, 0, 0.09f, 0.14f, 1.86f, 0.035f).In(Color.Hex("#E5B478"));
            // Posts at the four corners are thicker and higher than the boards and hide where
            // these meet.
            foreach (var end in (int[])[-1, 1])
                yield return Drum(side * 0.9f, 0, end * 0.9f, 0.2f, 0.075f, 0.03f).In(Palette.Wood);
        }
    }
}
