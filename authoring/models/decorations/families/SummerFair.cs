/*
 * Builds one piece of a summer fair out of clay and sets up the games for the goldfish tub and the
 * ice stand. Parts chooses the builder from What, and Spots says where players stand. The two are
 * tied by shared values: ScoopOf names a scoop both as a part and as a player's tool, and
 * SellersBox is both the height of the box and that of the seller on it. Complete then gives the
 * ice stand its rule for inviting and the tub one hidden coat for each slot.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Costumes;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Paper, wind and goldfish.</summary>
public sealed record SummerFair(SummerFair.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// GoldfishTub comes first and is therefore the default. Path is built by the last arm of
    /// Parts, which also takes whatever value has no arm.
    /// </summary>
    public enum Thing { GoldfishTub, Pinwheels, Streamers, Masks, IceStand, Lanterns, Path }

    /// <summary>So high stands who sells ice.</summary>
    const float SellersBox = 0.22f;

    static readonly Color Paper = Color.Hex("#FFF3DC"),
        Red = Color.Hex("#EE5F52"),
        Indigo = Color.Hex("#5673B8"),
        Bamboo = Color.Hex("#A9C46C"),
        Cedar = Color.Hex("#C2895A");

    /// <summary>
    /// Fence and path hand over two groups of shapes: the first stands around the origin, the
    /// second reaches out along x towards a neighbour.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.GoldfishTub => GoldfishTub(),
        Thing.Pinwheels => Pinwheels(),
        Thing.Streamers => Streamers(),
        Thing.Masks => [new("masks", [.. Masks()]) { Triangles = 2600 }],
        Thing.IceStand => [new("stand", [.. IceStand()]) { Triangles = 2800 }],
        Thing.Lanterns => Joining.Fence([
            Limb(new(0, 0, 0), new(0, 1.02f, 0), 0.05f).In(Bamboo),
            Ring(new(0, 0.4f, 0), 0.045f, 0.02f).In(Palette.Leaf),
            Ring(new(0, 0.74f, 0), 0.045f, 0.02f).In(Palette.Leaf),
        ], [.. Lanterns()]),
        _ => Joining.Path([
            Egg(-0.2f, 0.01f, 0.18f, 0.26f, 0.05f, 0.24f).In(Palette.Stone),
            Egg(0.24f, 0.01f, 0.22f, 0.2f, 0.05f, 0.19f).In(Color.Hex("#C9BFCB")),
            Egg(0.16f, 0.01f, -0.2f, 0.28f, 0.05f, 0.23f).In(Color.Hex("#E8D9C8")),
            Egg(-0.27f, 0.01f, -0.24f, 0.18f, 0.05f, 0.18f).In(Color.Hex("#C9BFCB")),
        ],
            Egg(0.5f, 0.01f, 0.02f, 0.12f, 0.04f, 0.16f).In(Palette.Stone)),
    };

    /// <summary>
    /// The water is a disc from 0.08 to 0.2 with radius 0.5, a little wider than the hollow of
    /// 0.48, so its edge disappears in the wall. The fish are one loose piece set at 0.2, right on
    /// the surface, and move together. If the water level changes, that height must follow.
    /// </summary>
    static IEnumerable<Part> GoldfishTub() =>
    [
        new(
            "tub",
            Drum(Vector3.Zero, 0.3f, 0.54f, 0.6f, 0.04f)
                .Cut(Drum(0, 0.1f, 0, 0.5f, 0.48f), 0.02f)
                .In(Cedar)
                .Paint(Bands(Vector3.UnitY, 5f, 0.05f, 0.18f), Palette.Sun, 0.01f),
            Drum(0, 0.08f, 0, 0.12f, 0.5f, 0.01f).In(Color.Hex("#9BE3EA")),
            Drum(new(0.44f, 0.31f, 0.34f), 0.09f, 0.07f, 0.1f, 0.02f).In(Paper)) { Triangles = 1200 },
        Scoop(0, -0.24f),
        Scoop(1, 0.24f),
        Loose.Piece(
            "cup", new(0, 0.2f, 0), 420, Goldfish(0.3f, 0, 0, Red), Goldfish(-0.12f, 0.28f, 120, Color.Hex("#F7A24B")),
            Goldfish(-0.16f, -0.26f, 240, Red)),
    ];

    /// <summary>Of paper, and gone as soon as somebody is in a hurry. It lies on the rim, one for each place.</summary>
    static Part Scoop(int place, float x) => Loose.Piece(
        ScoopOf(place), new(x, 0.33f, -0.58f), 140,
        Limb(new(0, 0, -0.04f), new(0, 0, 0.16f), 0.02f).In(Indigo),
        Ring(new(0, 0, 0.26f), 0.1f, 0.02f).In(Indigo),
        Drum(new(0, -0.005f, 0.26f), 0.01f, 0.09f, 0.09f).In(Paper));

    /// <summary>
    /// Parts and spots both ask here for the name, so a tool cannot miss its scoop through a
    /// different spelling. Places count from 0, in the order of the tub's spots.
    /// </summary>
    static string ScoopOf(int place) => $"scoop_{place}";

    /// <summary>
    /// The fish is shaped around the origin and placed last, so yaw turns it where it swims. Its
    /// middle is 0.015 above the water and its belly reaches 0.045 down, so 0.03 of it is under the
    /// surface.
    /// </summary>
    static Shape Goldfish(float x, float z, float yaw, Color color)
        => Egg(0, 0, 0, 0.05f, 0.045f, 0.1f)
            .Join(Egg(0, 0.01f, -0.12f, 0.07f, 0.015f, 0.05f), 0.02f)
            .In(color)
            .Placed(new(x, 0.015f, z), new(0, yaw, 0));

    static IEnumerable<Part> Pinwheels()
    {
        yield return new(
            "stand",
            Block(0, 0.1f, 0, 0.8f, 0.2f, 0.26f, 0.04f).In(Cedar),
            Limb(new(-0.26f, 0.1f, 0), new(-0.26f, 0.72f, 0), 0.02f).In(Bamboo),
            Limb(new(0.04f, 0.1f, 0), new(0.04f, 1.06f, 0), 0.02f).In(Bamboo),
            Limb(new(0.3f, 0.1f, 0), new(0.3f, 0.56f, 0), 0.02f).In(Bamboo)) { Triangles = 260 };
        // Each x and y repeats the upper end of a stick in the stand, so move them as a pair. The
        // blades are drawn around the piece's own origin, six of them 60 degrees apart in
        // alternating colours, which puts the hub where the wheel turns.
        foreach (var (name, x, y, color, second) in ((string, float, float, Color, Color)[])[
            ("blossom_1", -0.26f, 0.72f, Red, Paper),
            ("blossom_2", 0.04f, 1.06f, Indigo, Palette.Sun),
            ("blossom_3", 0.3f, 0.56f, Palette.Leaf, Paper),
        ])
            yield return Loose.Piece(name, new(x, y, 0.05f), 220, [
                .. Enumerable.Range(0, 6).Select(i => Slab(0, 0.03f, 0.01f, new(0, 0), new(0.02f, 0.2f), new(0.13f, 0.13f))
                    .In(i % 2 == 0 ? color : second).Turned(0, 0, i * 60f)),
                Ball(0, 0, 0.03f, 0.035f).In(Palette.Sun),
            ]);
    }

    /// <summary>Fish that swim in the wind.</summary>
    static IEnumerable<Part> Streamers()
    {
        yield return new(
            "pole",
            Drum(Vector3.Zero, 0.12f, 0.24f, 0.18f, 0.04f).In(Palette.Stone),
            Limb(new(0, 0.05f, 0), new(0, 2.1f, 0), 0.045f, 0.03f).In(Bamboo),
            Ball(0, 2.14f, 0, 0.08f).In(Palette.Sun)) { Triangles = 220 };
        // The fish shrink from top to bottom, and their details are given as shares of the length
        // so that they keep their proportions. Each is shifted by 0.52 of its length, 0.43 for the
        // longest, so it streams to one side of the pole, with its eye near the pole at 0.2.
        foreach (var (name, y, length, color) in ((string, float, float, Color)[])[
            ("flag_1", 1.86f, 0.82f, Indigo),
            ("flag_2", 1.5f, 0.7f, Red),
            ("flag_3", 1.2f, 0.54f, Color.Hex("#F7A24B")),
        ])
            yield return Loose.Piece(name, new(0, y, 0), 260, Slab(0, 0.16f, 0.06f, Outlines.Fish(length))
                .In(color)
                .Paint(Bands(Vector3.UnitX, length * 0.2f, length * 0.07f), Paper, 0.01f)
                .Placed(new(length * 0.52f, 0, 0), new(0, 180, 0)),
                Ball(length * 0.2f, 0.03f, 0.08f, 0.035f).In(Color.White), Ball(length * 0.19f, 0.03f, 0.1f, 0.02f).In(Palette.Ink));
    }

    static IEnumerable<Shape> Masks()
    {
        yield return Limb(new(0.42f, 0, -0.04f), new(0.42f, 1.2f, -0.04f), 0.045f).In(Cedar).Twice();
        foreach (var height in (float[])[0.42f, 0.78f, 1.12f])
            yield return Limb(new(-0.46f, height, -0.04f), new(0.46f, height, -0.04f), 0.025f).In(Bamboo);
        // One colour for each of the six masks; the loop below reads them by index, so a shorter
        // list would throw.
        Color[] faces = [Color.White, Red, Color.Hex("#F7C56B"), Indigo, Color.Hex("#FFB3C7"), Paper];
        for (var i = 0; i < 6; i++)
        {
            // The remainder gives the column and the whole-number division the row. Mask 3 has
            // column 1 and row 1, which puts it at x 0.22 and y 0.4 + 0.36 = 0.76, near the middle
            // rail at 0.78.
            var place = new Vector3((i % 2 - 0.5f) * 0.44f, 0.4f + i / 2 * 0.36f, 0.02f);
            yield return Slab(0, 0.09f, 0.035f, Outlines.Cat(0.32f)).Moved(place).In(faces[i]);
            // The mask is 0.09 thick, so its front is 0.045 from its middle. Eyes and nose sit at
            // 0.05 to stand out from it.
            foreach (var side in (float[])[-0.07f, 0.07f])
                yield return Egg(place + new Vector3(side, 0.01f, 0.05f), new(0.022f, 0.03f, 0.015f)).In(Palette.Ink);
            yield return Egg(place + new Vector3(0, -0.045f, 0.05f), new(0.025f, 0.016f, 0.015f)).In(Palette.Berry);
        }
    }

    static IEnumerable<Shape> IceStand()
    {
        yield return Block(0, 0.3f, 0, 1.4f, 0.58f, 0.5f, 0.04f).In(Palette.Sky)
            .Paint(Bands(Vector3.UnitX, 0.28f, 0.14f), Color.White, 0.01f);
        yield return Block(0, 0.62f, 0, 1.52f, 0.07f, 0.62f, 0.03f).In(Cedar);
        yield return Limb(new(0.68f, 0.6f, -0.2f), new(0.68f, 1.5f, -0.2f), 0.035f).In(Cedar).Twice();
        // Slats are 0.225 wide but only 0.22 apart, so neighbours overlap and no light shows
        // between them. With seven of them, both ends are red.
        for (var i = 0; i < 7; i++)
            yield return Block(0, 0, 0, 0.225f, 0.05f, 0.72f, 0.02f).Placed(new((i - 3) * 0.22f, 1.5f, 0), new(18, 0, 0))
                .In(i % 2 == 0 ? Red : Paper);
        Color[] tastes = [Palette.Berry, Palette.Sun, Palette.Leaf];
        for (var i = 0; i < 3; i++)
        {
            yield return Drum(new((i - 1) * 0.38f, 0.65f, 0.08f), 0.1f, 0.05f, 0.12f, 0.02f).In(Palette.Sea);
            // The colours part at 0.84, just above the middle of the scoop at 0.82, so syrup and
            // ice each keep about half.
            yield return Egg((i - 1) * 0.38f, 0.82f, 0.08f, 0.12f, 0.13f, 0.12f).In(Color.White)
                .Paint(Beyond(new(0, 0.84f, 0), -Vector3.UnitY), tastes[i], 0.03f);
        }
        yield return Slab(0, 0.05f, 0.015f, Outlines.Cat(0.3f)).Moved(0, 0.32f, 0.27f).In(Red);
        // Who sells looks over the cups.
        yield return Block(-0.2f, SellersBox / 2f, -0.62f, 0.6f, SellersBox, 0.5f, 0.03f).In(Cedar);
    }

    /// <summary>Two between each pair of poles.</summary>
    static IEnumerable<Shape> Lanterns()
    {
        // The cord hangs from 0.98 to 0.88 and rises to 0.98 again at x = 1. Equal ends let one
        // stretch meet the next at the pole.
        yield return Limb(new(0, 0.98f, 0), new(0.5f, 0.88f, 0), 0.014f)
            .Join(Limb(new(0.5f, 0.88f, 0), new(1f, 0.98f, 0), 0.014f), 0.02f).In(Palette.Ink);
        yield return Block(0.5f, 0.16f, 0, 0.92f, 0.06f, 0.06f, 0.02f).In(Bamboo);
        // Each lantern reaches from 0.60 to 0.88, and the dark caps at 0.59 and 0.86 close over
        // those ends. A lantern of another size needs its caps moved.
        foreach (var (x, color) in ((float, Color)[])[(0.3f, Red), (0.7f, Paper)])
        {
            yield return Egg(x, 0.74f, 0, 0.13f, 0.14f, 0.13f).In(color)
                .Paint(Bands(Vector3.UnitY, 0.07f, 0.012f), Color.Lerp(color, Palette.Ink, 0.25f), 0.005f);
            yield return Drum(x, 0.86f, 0, 0.03f, 0.06f, 0.01f).In(Palette.Ink);
            yield return Drum(x, 0.59f, 0, 0.03f, 0.06f, 0.01f).In(Palette.Ink);
        }
    }

    /// <summary>
    /// Yaw 180 turns those at positive z round, so that players on both sides face the tub or the
    /// counter. The seller stands behind the counter at the height of the box.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.GoldfishTub =>
        [
            new(0, 0, 0.86f, CatchGoldfish, 180, Tool: ScoopOf(0)), new(0, 0, -0.86f, CatchGoldfish, Tool: ScoopOf(1)),
        ],
        Thing.IceStand => [new(-0.2f, SellersBox, -0.62f, SellIce, Priority: 1), new(0.3f, 0, 0.7f, WaitForIce, 180)],
        _ => [],
    };

    DecoConductorRootStateMachine? IPlaything.Conductor => What == Thing.GoldfishTub ? Answers.Tub() : null;

    /// <summary>
    /// The ice stand has one seller and one customer, so the least and the most invited are both
    /// two.
    /// </summary>
    void IPlaything.Complete(DecoPlayable playable)
    {
        // Nobody chooses between lemon and strawberry before an empty counter.
        if (What == Thing.IceStand)
            playable.inviter = new DecoInviter { minInvite = 2, maxInvite = 2, isWaitAllMewkin = true, isAutoInvite = false };
        // The slots must be there before this runs, because it makes one coat for each of them.
        // The key is FairCoat followed by the slot's index, starting at 0, and the spread makes
        // the coats at once and only once.
        if (What == Thing.GoldfishTub)
            playable.NamedObjects = [.. playable.slotInfos.Select(
                (_, place) => new PlayableHolder.WriteBlackboardData { Key = $"{FairCoat}{place}", Object = Lend(playable.Transform) })];
    }

    /// <summary>Until somebody wears it, the coat lies where nobody sees it.</summary>
    static SceneObject Lend(Transform fair)
    {
        var coat = new SceneObject("coat", fair);
        // Three units below the fair's own origin, and still its child, so the coat goes wherever
        // the fair is put.
        coat.Transform.LocalPosition = new Vector3(0, -3, 0);
        // The body is added before Dress is called on the same transform, and the parts are shared
        // once both are on. The test given to Dress is true only for parts named BodyDecoName.
        MewkinContent.Wardrobe.Value.AddBody(coat.Transform, MewkinContent.BareSkin());
        MewkinWardrobe.Dress(coat.Transform, new Yukata(), static part => part.Name == CharaModelControl.BodyDecoName);
        MewkinContent.ShareParts(coat);
        return coat;
    }
}

sealed class SummerFairThings() : PlacedDecorations(Family(102501, static (SummerFair.Thing what) => new SummerFair(what)));
