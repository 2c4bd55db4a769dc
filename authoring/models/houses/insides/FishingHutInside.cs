/*
 * Models a fishing hut as parts in one coordinate frame, with Pool as the anchor for the rim, the
 * water and the float. Fish builds the catch around the origin and then places it, so it serves
 * the hanging line, the tool and the product at different sizes. Grip is both the pivot of the rod
 * and the point its shape is measured from, which keeps the two together. The crate, its ice and
 * the fish on top are placed by separate numbers and must be moved together.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A hut with a hole in its floor, to fish in the dry, and a line to hang up what was caught.</summary>
public sealed record FishingHutInside : ClayModel
{
    static readonly Color Water = Color.Hex("#63BFD6");

    public static readonly Vector3 Pool = new(0.55f, Floor, 0.5f);

    /// <summary>Where the rod is held.</summary>
    static readonly Vector3 Grip = new(0.98f, 0.57f, -0.5f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.7f, 2.34f, Color.Hex("#CBE9EE")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.7f, 2.34f, Color.Hex("#CBE9EE"), Color.Hex("#D3A874")),
            .. Window(new(0.1f, 0.9f, -1.08f), 0.5f, 0.4f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Ring(Pool, 0.44f, 0.055f).In(Palette.Cream),
            Drum(Pool, 0.03f, 0.42f, 0.42f, 0.01f).In(Water).Paint(Ring(Pool + new Vector3(0, 0.03f, 0), 0.25f, 0.02f), Color.White, 0.02f),
            Stool(new(0.55f, Floor, -0.14f), Palette.Roof, 0.1f),
            .. Crate(new(-0.62f, Floor, 0.56f), 0.62f, Palette.Sea, 0.4f, 0.24f),
            .. Ice(new(-0.62f, 0.26f, 0.56f)),
            Limb(new(-1.2f, 1.02f, -0.62f), new(-0.1f, 0.98f, -0.95f), 0.012f).In(Palette.Ink),
            .. new[] { 0.2f, 0.45f, 0.7f }.Select(t => Hung(Vector3.Lerp(new(-1.2f, 1.0f, -0.62f), new(-0.1f, 0.97f, -0.95f), t), t)),
            LifeBelt(new(0.75f, 0.9f, -1.04f)),
        ]) { Triangles = 3000 },
        new("barrel_in", [.. Barrel(new(1.1f, Floor, -0.85f), content: Water)]) { Pivot = new(1.1f, Floor, -0.85f), Triangles = 360 },
        new(
            "float_in",
            Ball(Pool + new Vector3(0.05f, 0.06f, 0.02f), 0.045f).In(Palette.Roof)
                .Paint(Beyond(Pool + new Vector3(0, 0.06f, 0), Vector3.UnitY), Color.White, 0.01f))
            {
                // 0.04 below the float's centre and just under the water, whose surface is 0.03
                // above the pool's foot. Tilting about this point makes the float bob instead of
                // spin.
                Pivot = Pool + new Vector3(0.05f, 0.02f, 0.02f),
                Triangles = 90,
            },
        new("tool_rod", Rod()) { Pivot = Grip, Triangles = 160 },
        new("tool_fish", Fish(new(-0.62f, 0.36f, 0.5f), Palette.Roof, 1.25f)) { Pivot = new(-0.62f, 0.36f, 0.5f), Triangles = 200 },
        new("tool_boot", Boot(new(1.12f, 0.16f, -0.45f))) { Pivot = new(1.12f, 0.26f, -0.45f), Triangles = 160 },
        new("product_fish", Fish(Vector3.Zero, Color.Hex("#4E94B8"), 0.85f, lies: true)) { Triangles = 150 },
    ];

    /// <summary>
    /// Nose towards +z: the body ends at 0.13, the tail at -0.19. At z = 0.09 the flanks are about
    /// 0.036 from the middle, out of reach of a ball of 0.016, so it is grown to colour both sides,
    /// and the planes keep the ink from spreading. Placing comes last, so the paint moves and
    /// scales with the fish.
    /// </summary>
    static Shape Fish(Vector3 middle, Color color, float size = 1f, bool lies = false)
        => Egg(0, 0, 0, 0.05f, 0.06f, 0.13f)
            .Join(Slab(0, 0.02f, 0.01f, new(0, 0), new(0.09f, 0.065f), new(0.09f, -0.065f)).Turned(0, 90, 0).Moved(0, 0, -0.1f), 0.02f)
            .In(color).Paint(Egg(0, -0.05f, 0.02f, 0.06f, 0.05f, 0.12f), Palette.Cream, 0.02f)
            .Paint(Ball(0, 0.015f, 0.09f, 0.016f)
                .Grown(0.05f)
                .Within(Beyond(new(0, 0, 0.075f), -Vector3.UnitZ))
                .Within(Beyond(new(0, 0.005f, 0), -Vector3.UnitY)), Palette.Ink, 0.005f)
            .Placed(middle, new(0, 0, lies ? 0 : 0), size);

    /// <summary>
    /// The turn by -90 degrees stands the fish upright. Half its length is 0.13 * 0.95 = 0.12, so a
    /// drop of 0.14 keeps its end just below the line.
    /// </summary>
    static Shape Hung(Vector3 at, float t)
        => Fish(Vector3.Zero, Color.Lerp(Palette.Plum, Palette.Sea, t), 0.95f).Placed(at - new Vector3(0, 0.14f, 0), new(-90, 30, 0));

    static IEnumerable<Shape> Ice(Vector3 middle)
    {
        // Offsets from the middle, and a turn of its own for each block, so that blocks of one
        // size look like loose ice. The tilt is the same for them all.
        foreach (var (x, z, turn) in ((float, float, float)[])[
            (-0.18f, 0.05f, 20), (0.02f, -0.06f, 50), (0.18f, 0.06f, 5), (0.02f, 0.1f, 70),
        ])
            yield return Block(0, 0, 0, 0.14f, 0.1f, 0.14f, 0.025f).In(Color.Hex("#E6F8FB"))
                .Placed(middle + new Vector3(x, 0, z), new(12, turn, 8));
    }

    /// <summary>
    /// It leans on the barrel, tip down. In the paw of whoever fishes it reaches out over the
    /// pool, below the face, and the line hangs down to the float.
    /// </summary>
    static Shape Rod()
    {
        // As drawn, the tip is at floor height and the line runs back to a point below the grip.
        // Raise the rod by 62 degrees about Grip and it points about 5 degrees above level, while
        // the line hangs straight down. The line's slope and the tip belong together: change one
        // and the line no longer hangs plumb in that pose.
        var tip = Grip + new Vector3(0, -0.49f, 0.32f);
        return Limb(Grip + new Vector3(0, 0.09f, -0.06f), tip, 0.022f, 0.01f).In(Palette.Wood)
            .Join(Ball(Grip + new Vector3(0.03f, 0.01f, 0.06f), 0.035f).In(Palette.Sun), 0.004f)
            .Join(Limb(tip, tip - new Vector3(0, 0.17f, 0.32f), 0.012f).In(Palette.Cream), 0.002f);
    }

    /// <summary>
    /// The block that paints the sole is centred on the foot, so its lower half is below the boot
    /// and 0.025 of ink shows. It is far wider than the boot and colours the toe as well.
    /// </summary>
    static Shape Boot(Vector3 foot)
        => Drum(foot, 0.2f, 0.065f, 0.07f, 0.03f)
            .Join(Egg(foot + new Vector3(0, 0.045f, 0.07f), new(0.06f, 0.045f, 0.1f)), 0.03f)
            .In(Color.Hex("#7FAE6A"))
            .Paint(Block(foot, new(1, 0.05f, 1), 0), Palette.Ink, 0.01f);

    /// <summary>
    /// Painted before the move, so the band is centred on the belt. With bands every 0.3 from zero,
    /// painting it at x = 0.75 would put them at 0.6 and 0.9 instead.
    /// </summary>
    static Shape LifeBelt(Vector3 middle) => Ring(Vector3.Zero, 0.16f, 0.05f)
        .Turned(90, 0, 0)
        .In(Palette.Roof)
        .Paint(Bands(Vector3.UnitX, 0.3f, 0.09f), Palette.Cream, 0.01f)
        .Moved(middle);
}
