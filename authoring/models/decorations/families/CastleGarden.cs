/*
 * Builds a whole family of garden decorations from one record, with What choosing the member.
 * Parts and Spots both switch on it: the first gives the shapes, the second the places to play,
 * and the two have to agree on part names and heights. The shape methods yield their pieces in the
 * model's own space, and Roof and Arch are shared measures that keep stacked or curved pieces
 * together. CastleGardenThings hands over a function that makes the model for a given Thing.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Fit for a lord, who is asleep somewhere in it.</summary>
public sealed record CastleGarden(CastleGarden.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// Keep comes first and so is what a CastleGarden without an argument becomes. A new value
    /// needs an arm in Parts, or it is built as a path, and one in Spots if anybody is to play
    /// there.
    /// </summary>
    public enum Thing { Keep, Pagoda, Bridge, WaterPipe, TeaBench, SandGarden, Bamboo, Path }

    static readonly Color Plaster = Color.Hex("#FFF8EC"),
        Tile = Color.Hex("#6C93A8"),
        Lacquer = Color.Hex("#E2553A"),
        Reed = Color.Hex("#A9C46C"),
        Gold = Color.Hex("#F7C948"),
        Water = Color.Hex("#8FDDD8"),
        Ripple = Color.Hex("#E6C78C");

    /// <summary>
    /// Things with pieces that move or are picked up return several parts. The tipping pipe is a
    /// loose piece set at (0, 0.5, -0.1), on the middle of the basin's cross bar, and the dumplings
    /// are loose so that each guest can have a stick. Path has no arm of its own and comes from the
    /// last one.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Keep => [new("keep", [.. Keep()]) { Triangles = 3600 }],
        Thing.Pagoda => [new("pagoda", [.. Pagoda()]) { Triangles = 3400 }],
        Thing.Bridge => [new("bridge", [.. Bridge()]) { Triangles = 3400 }],
        Thing.WaterPipe => WaterPipe(),
        Thing.TeaBench =>
        [
            new("bench", [.. TeaBench()]) { Triangles = 2200 },
            Dumplings("dumplings_0", -0.06f),
            Dumplings("dumplings_1", 0.06f),
        ],
        Thing.SandGarden => [new("sand", [.. SandGarden()]) { Triangles = 2600 }],
        Thing.Bamboo => Joining.Fence(
            [Drum(0, 0, 0, 0.66f, 0.07f, 0.02f).In(Reed).Paint(Bands(Vector3.UnitY, 0.26f, 0.025f, 0.1f), Plaster, 0.008f)],
            [.. Bamboo()]),
        _ => Joining.Path([Coin(Vector3.Zero, 0.42f)], Coin(new(0.5f, 0, 0), 0.09f)),
    };

    /// <summary>Sloping to all four sides.</summary>
    static Shape Roof(float y, float width, float depth, float height)
    {
        // A beam with a sloping left and right side: full width at y, 60 percent of it at y +
        // height, and upright ends. A width of 1.82 shrinks to 1.09.
        Shape Slope(float across, float along) => Slab(
            0, along, 0.01f, new(-across / 2f, y), new(across / 2f, y), new(across * 0.3f, y + height),
            new(-across * 0.3f, y + height));
        // The second beam has width and depth swapped and is turned by 90 degrees, so it slopes
        // where the first has upright ends. Keeping only what lies in both gives four slopes.
        return Slope(width, depth).Within(Slope(depth, width).Turned(0, 90, 0), 0.02f).Grown(0.02f);
    }

    static IEnumerable<Shape> Keep()
    {
        // The same crossing of two sloping slabs as in Roof, here for a stone base that narrows
        // from 2.2 to 1.68.
        var wall = Slab(0, 2.2f, 0.06f, new(-1.1f, 0), new(1.1f, 0), new(0.84f, 0.62f), new(-0.84f, 0.62f))
            .Within(Slab(0, 2.4f, 0.06f, new(-1.05f, 0), new(1.05f, 0), new(0.78f, 0.62f), new(-0.78f, 0.62f)).Turned(0, 90, 0), 0.04f)
            .In(Palette.Stone);
        // Paints three courses of masonry. Each gets a line along its top and upright joints held
        // within its own height. The joints have a step of 0.46 and shift by 0.23 per course, so
        // they sit at 0, 0.23 and 0.46, which is 0 again, and never line up with the course below.
        // The painted shape has to go back into wall, which is yielded only after the last course.
        foreach (var (i, y) in ((float[])[0.14f, 0.34f, 0.53f]).Index())
            wall = wall.Paint(Block(0, y + 0.09f, 0, 4f, 0.02f, 4f, 0), Color.Hex("#BFB2A8"), 0.01f).Paint(
                Bands(new(1, 0, 0), 0.46f, 0.02f, i * 0.23f).Within(Block(0, y, 0, 4f, 0.18f, 4f, 0), 0), Color.Hex("#BFB2A8"),
                0.01f);
        yield return wall;
        yield return Block(0, 0.2f, 1.0f, 0.46f, 0.4f, 0.2f, 0.03f).In(Palette.Wood)
            .Paint(Bands(Vector3.UnitX, 0.115f, 0.015f), Palette.Ink, 0.006f);
        // A storey's wall runs from y - 0.02 to y + 0.42, while its roof starts at y + 0.38, so
        // the pieces sink into each other and leave no gap. The lowest roof rises to 0.6 + 0.38 +
        // 0.26 = 1.24, above the next wall's foot at 1.16.
        foreach (var (y, width, depth) in ((float, float, float)[])[(0.6f, 1.4f, 1.28f), (1.18f, 1.02f, 0.94f), (1.7f, 0.68f, 0.64f)])
        {
            yield return Block(0, y + 0.2f, 0, width, 0.44f, depth, 0.03f).In(Plaster);
            // Narrower storeys get fewer windows: 1.4 gives three, 1.02 two and 0.68 one. They sit
            // on the front only.
            foreach (var x in width > 1.2f ? (float[])[-0.42f, 0, 0.42f] : width > 0.9f ? [-0.24f, 0.24f] : [0])
                yield return Block(x, y + 0.2f, depth / 2f, 0.16f, 0.16f, 0.05f, 0.02f).In(Palette.Wood);
            yield return Roof(y + 0.38f, width + 0.42f, depth + 0.42f, 0.26f).In(Tile);
        }
        // Two fish watch over the house, and over each other.
        yield return Limb(new(-0.26f, 2.36f, 0), new(0.26f, 2.36f, 0), 0.05f).In(Tile);
        // Doubled after placing, so the second fish is the mirror image at the other end of the
        // ridge.
        yield return Slab(0, 0.1f, 0.04f, Outlines.Fish(0.42f)).Placed(new(0.28f, 2.56f, 0), new(0, 0, -110)).In(Gold).Twice();
        yield return Slab(
            0, 0.08f, 0.03f, new(-0.3f, 0), new(0.3f, 0), new(0.26f, 0.3f), new(0.12f, 0.16f), new(-0.12f, 0.16f),
            new(-0.26f, 0.3f))
            .Moved(0, 1.04f, 0.72f).In(Tile);
    }

    static IEnumerable<Shape> Pagoda()
    {
        yield return Block(0, 0.07f, 0, 1.5f, 0.14f, 1.5f, 0.04f).In(Palette.Stone);
        for (var i = 0; i < 5; i++)
        {
            // Each floor is 0.44 higher and 0.1 narrower than the last. The fifth starts at y =
            // 1.88 with width 0.46, and its roof ends near 2.37, so the spire from 2.3 upwards is
            // rooted in it.
            var (y, width) = (0.12f + i * 0.44f, 0.86f - i * 0.1f);
            // Step and shift are chosen so that stripes fall only at the two edges. With width
            // 0.86 the step is 0.76 and the shift 0.38, which puts them at x = -0.38 and 0.38,
            // like corner posts.
            yield return Block(0, y + 0.15f, 0, width, 0.34f, width, 0.025f).In(Plaster)
                .Paint(Bands(Vector3.UnitX, width - 0.1f, 0.1f, width / 2f - 0.05f), Lacquer, 0.01f);
            yield return Block(0, y + 0.15f, width / 2f, 0.2f, 0.24f, 0.04f, 0.02f).In(Lacquer);
            yield return Roof(y + 0.29f, width + 0.52f, width + 0.52f, 0.2f).In(i % 2 == 0 ? Tile : Color.Lerp(Tile, Palette.Teal, 0.4f));
            // A bell at every corner that one sees.
            yield return Ball((width + 0.44f) / 2f, y + 0.25f, (width + 0.44f) / 2f, 0.045f).In(Gold).Twice();
        }
        yield return Limb(new(0, 2.3f, 0), new(0, 2.86f, 0), 0.03f).In(Gold);
        for (var i = 0; i < 3; i++)
            yield return Ring(new(0, 2.5f + i * 0.1f, 0), 0.08f - i * 0.015f, 0.022f).In(Gold);
        yield return Egg(0, 2.9f, 0, 0.07f, 0.08f, 0.07f).Join(Egg(0.045f, 2.98f, 0, 0.025f, 0.05f, 0.02f).Twice(), 0.01f).In(Gold);
    }

    /// <summary>How high the bridge lies there.</summary>
    static float Arch(float x) => 0.16f + 0.52f * MathF.Cos(x * 1.08f);

    static IEnumerable<Shape> Bridge()
    {
        yield return Drum(Vector3.Zero, 0.06f, 1.36f, 1.32f, 0.02f).In(Palette.Stone);
        // The surface lies at 0.03 + 0.07 = 0.1, and the smaller radius leaves a rim of stone
        // around it. Fish and leaf are set by this height.
        yield return Drum(0, 0.03f, 0, 0.07f, 1.2f, 0.01f).In(Water);
        // Each fish is laid flat first and given its direction afterwards; the other way round,
        // the yaw would tip it.
        foreach (var (x, z, yaw, color) in ((float, float, float, Color)[])[
            (-0.2f, 0.9f, 20, Lacquer),
            (0.44f, 0.7f, 200, Plaster),
            (-0.56f, -0.7f, 120, Gold),
            (0.1f, -0.94f, 300, Lacquer),
        ])
            yield return Slab(0, 0.05f, 0.02f, Outlines.Fish(0.3f)).Turned(90, 0, 0).Placed(new(x, 0.08f, z), new(0, yaw, 0)).In(color);
        yield return Egg(0.66f, 0.08f, -0.62f, 0.2f, 0.02f, 0.18f).In(Palette.Leaf);
        yield return Egg(0.66f, 0.12f, -0.62f, 0.07f, 0.06f, 0.07f).In(Color.Hex("#FFB3C7"));
        const int planks = 12;
        const float length = 2.6f;
        // Planks are set by their middles: the first at 0.5 * 2.6 / 12 - 1.3 = -1.19, the next
        // 0.217 further. At 0.25 wide they overlap a little, which hides gaps where the arch
        // bends.
        for (var i = 0; i < planks; i++)
        {
            var x = (i + 0.5f) * length / planks - length / 2f;
            // Steepness from two heights 0.1 apart; times 10 is the division by 0.1. It is
            // positive on the way up, zero at the crown and negative beyond, so the planks follow
            // the curve.
            var slope = float.RadiansToDegrees(MathF.Atan((Arch(x + 0.05f) - Arch(x - 0.05f)) * 10f));
            yield return Block(0, 0, 0, 0.25f, 0.07f, 0.72f, 0.02f).Placed(new(x, Arch(x), 0), new(0, 0, slope))
                .In(i % 2 == 0 ? Palette.Wood : Color.Lerp(Palette.Wood, Palette.Sand, 0.3f));
        }
        foreach (var z in (float[])[-0.38f, 0.38f])
        {
            // The handrail is six straight pieces. One ends at the x where the next begins, and
            // both take their height from Arch, so they meet.
            for (var i = 0; i < 6; i++)
            {
                var (from, to) = (i * length / 6f - length / 2f, (i + 1) * length / 6f - length / 2f);
                yield return Limb(new(from, Arch(from) + 0.36f, z), new(to, Arch(to) + 0.36f, z), 0.042f).In(Lacquer);
            }
            foreach (var x in (float[])[-1.28f, -0.64f, 0, 0.64f, 1.28f])
            {
                // Posts start a little below the planks' middles, but not lower than 0.04, and end
                // 0.06 above the handrail's line.
                yield return Limb(new(x, MathF.Max(Arch(x) - 0.06f, 0.04f), z), new(x, Arch(x) + 0.42f, z), 0.05f).In(Lacquer);
                yield return Egg(x, Arch(x) + 0.5f, z, 0.06f, 0.075f, 0.06f).In(Gold);
            }
        }
    }

    /// <summary>It fills, it tips, it says "tock". Then everybody breathes again.</summary>
    static IEnumerable<Part> WaterPipe() =>
    [
        new("basin",
            Egg(0, 0.1f, 0.34f, 0.42f, 0.22f, 0.36f).Cut(Egg(0, 0.3f, 0.34f, 0.32f, 0.16f, 0.27f), 0.03f).In(Palette.Stone),
            Egg(0, 0.2f, 0.34f, 0.3f, 0.03f, 0.25f).In(Water),
            Egg(-0.5f, 0.08f, 0.1f, 0.2f, 0.14f, 0.17f).In(Palette.Stone),
            Egg(0.48f, 0.06f, -0.04f, 0.16f, 0.1f, 0.15f).In(Color.Hex("#C8BDB4")),
            Egg(0.52f, 0.14f, 0.3f, 0.15f, 0.12f, 0.14f).In(Palette.Leaf),
            Limb(new(0.17f, 0, -0.1f), new(0.17f, 0.6f, -0.1f), 0.04f).In(Palette.Wood).Twice(),
            Limb(new(0.2f, 0.5f, -0.1f), new(-0.2f, 0.5f, -0.1f), 0.026f).In(Palette.Wood),
            Drum(new(0, 0, -0.62f), 1.12f, 0.08f, 0.08f, 0.02f).In(Reed).Paint(Bands(Vector3.UnitY, 0.36f, 0.03f, 0.1f), Plaster, 0.008f),
            Limb(new(0, 0.98f, -0.62f), new(0, 0.84f, -0.26f), 0.05f).In(Reed)) { Triangles = 2000 },
        Loose.Piece("seat", new(0, 0.5f, -0.1f), 400, Limb(new(0, 0.12f, -0.3f), new(0, -0.1f, 0.42f), 0.075f)
            .Cut(Ball(0, -0.13f, 0.5f, 0.08f), 0.01f)
            .In(Reed)
            .Paint(Bands(Vector3.UnitZ, 0.3f, 0.03f), Plaster, 0.008f)),
    ];

    static IEnumerable<Shape> TeaBench()
    {
        yield return Block(0, 0.34f, 0, 1.7f, 0.08f, 0.72f, 0.02f).In(Palette.Wood);
        yield return Block(0, 0.38f, 0, 1.5f, 0.06f, 0.78f, 0.025f).In(Lacquer);
        foreach (var z in (float[])[-0.26f, 0.26f])
            yield return Limb(new(0.7f, 0, z), new(0.7f, 0.32f, z), 0.05f).In(Palette.Wood).Twice();
        yield return Limb(new(0, 0, -0.56f), new(0, 1.74f, -0.5f), 0.035f).In(Palette.Wood);
        var shade = Drum(new(0, 1.46f, -0.4f), 0.34f, 0.98f, 0.06f, 0.02f);
        // The paint is a tube from y = 1 to 2, taller than the shade, so only the radius counts: a
        // white ring between 0.62 and 0.78.
        yield return shade.In(Lacquer).Paint(Drum(0, 1f, -0.4f, 1f, 0.78f, 0).Cut(Drum(0, 1f, -0.4f, 1f, 0.62f, 0), 0), Plaster, 0.01f);
        yield return Ball(0, 1.84f, -0.4f, 0.06f).In(Gold);
        // The pot for both dumpling sticks; it shares their z of 0.1 and is wide enough for their
        // x of -0.06 and 0.06.
        yield return Drum(0, 0.41f, 0.1f, 0.12f, 0.14f, 0.02f).In(Plaster);
    }

    /// <summary>Three colours on a stick, one stick for each mouth.</summary>
    static Part Dumplings(string name, float x) => Loose.Piece(name, new(x, 0.5f, 0.1f), 260,
    [
        Limb(new(0, -0.08f, 0), new(0, 0.1f, 0), 0.012f).In(Palette.Wood),
        .. ((Color[])[Palette.Grass, Color.White, Color.Hex("#FFB3C7")])
            .Select(static (color, i) => Ball(0, 0.08f + i * 0.085f, 0, 0.05f).In(color)),
    ]);

    /// <summary>Raked every morning; walked through every morning, too.</summary>
    static IEnumerable<Shape> SandGarden()
    {
        (Vector3 Place, float Size)[] rocks = [(new(-0.36f, 0.1f, -0.24f), 0.32f), (new(0.44f, 0.1f, 0.3f), 0.22f)];
        var sand = Block(0, 0.06f, 0, 1.72f, 0.08f, 1.72f, 0.02f).In(Plaster).Paint(Bands(Vector3.UnitZ, 0.13f, 0.035f), Ripple, 0.01f);
        foreach (var (place, size) in rocks)
        {
            // Later paint covers earlier, so the order matters: straight ripples first, then a
            // plain disc that wipes them out around the rock, then the rings. For the larger rock
            // the disc has radius 0.32 + 0.26 = 0.58. The two discs overlap, so the order of the
            // rocks shows as well.
            sand = sand.Paint(Drum(place.X, -1f, place.Z, 2f, size + 0.26f, 0), Plaster, 0.01f);
            // Each ring is 0.035 wide, from 0.4 to 0.435 for the larger rock's inner one. The drum
            // cut out is longer at both ends, so nothing but the ring is left.
            foreach (var ripple in (float[])[0.08f, 0.17f])
                sand = sand.Paint(
                    Drum(place.X, -1f, place.Z, 2f, size + ripple + 0.035f, 0).Cut(Drum(place.X, -2f, place.Z, 4f, size + ripple, 0), 0),
                    Ripple, 0.008f);
        }
        yield return sand;
        // One rail turned about the middle four times. Its outer face, at 0.9 + 0.05 = 0.95, is
        // half its length of 1.9, so the corners close flush.
        foreach (var turn in (float[])[0, 90, 180, 270])
            yield return Block(0, 0.08f, 0.9f, 1.9f, 0.16f, 0.1f, 0.03f).Turned(0, turn, 0).In(Palette.Wood);
        // One of them has been asleep for three hundred years.
        yield return Merge(
            0.08f,
            Egg(-0.36f, 0.22f, -0.24f, 0.32f, 0.2f, 0.24f),
            Ball(-0.12f, 0.34f, -0.16f, 0.15f),
            Egg(-0.05f, 0.47f, -0.1f, 0.04f, 0.07f, 0.04f),
            Egg(-0.18f, 0.48f, -0.16f, 0.04f, 0.07f, 0.04f)).In(Palette.Stone);
        yield return Egg(0.44f, 0.16f, 0.3f, 0.2f, 0.18f, 0.17f).In(Color.Hex("#C8BDB4"))
            .Paint(Egg(0.4f, 0.34f, 0.3f, 0.16f, 0.08f, 0.14f), Palette.Grass, 0.03f);
        yield return Limb(new(0.6f, 0.14f, -0.7f), new(-0.1f, 0.16f, -0.62f), 0.022f).In(Reed);
        yield return Block(0.62f, 0.13f, -0.7f, 0.05f, 0.05f, 0.3f, 0.02f).In(Palette.Wood);
    }

    static IEnumerable<Shape> Bamboo()
    {
        // Canes stand from x = 0.17 to 0.83, evenly about 0.5, the middle of the rails behind the
        // loop below. Every second one is taller, 0.57 instead of 0.5.
        for (var i = 0; i < 5; i++)
            yield return Drum(0.17f + i * 0.165f, 0.02f, 0, 0.5f + i % 2 * 0.07f, 0.045f, 0.015f)
                .In(i % 2 == 0 ? Reed : Color.Lerp(Reed, Palette.Sand, 0.4f));
        foreach (var y in (float[])[0.18f, 0.42f])
            yield return Limb(new(0.04f, y, 0.06f), new(0.96f, y, 0.06f), 0.03f).In(Color.Lerp(Reed, Palette.Wood, 0.5f));
    }

    /// <summary>Worth a lot, but only to look at.</summary>
    static Shape Coin(Vector3 middle, float length)
        => Egg(middle + new Vector3(0, 0.01f, 0), new(length * 0.74f, 0.045f, length)).In(Gold)
            .Paint(
                Bands(Vector3.UnitZ, length * 0.34f, 0.025f).Within(Egg(middle, new(length * 0.5f, 1f, length * 0.8f)), 0),
                Color.Hex("#D99A2B"), 0.01f);

    /// <summary>
    /// The heights follow the shapes. Arch is the same at -x and x, so Arch(0.3) serves both places
    /// on the bridge, and the added 0.03 brings them up to about the top of the planks. On the tea
    /// bench, Tool has to repeat the names given to Dumplings in Parts. Pagoda, Bamboo and Path
    /// offer no place.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Keep => [new(-0.5f, 0, 1.3f, PlayLord), new(0.5f, 0, 1.3f, PlayLord)],
        Thing.Bridge => [new(-0.3f, Arch(0.3f) + 0.03f, 0, WatchWater), new(0.3f, Arch(0.3f) + 0.03f, 0, WatchWater)],
        Thing.WaterPipe => [new(0, 0, 1f, WaitForTock, 180)],
        Thing.TeaBench =>
        [
            new(-0.46f, 0.41f, 0.06f, EatDumplings, Tool: "dumplings_0"),
            new(0.46f, 0.41f, 0.06f, EatDumplings, Tool: "dumplings_1"),
        ],
        Thing.SandGarden => [new(0.1f, 0.1f, 0.5f, RakeSand)],
        _ => [],
    };
}

sealed class CastleGardenThings() : PlacedDecorations(Family(104101, static (CastleGarden.Thing what) => new CastleGarden(what)));
