/*
 * Builds what stands around at a harvest feast, from the scarecrow to the brick path, out of
 * simple shapes. What picks the kind: Parts collects the shapes of one drawing method into a named
 * part, or gives a post and its pickets, or a few bricks, to Joining. Spots adds something to do
 * at the bed, the straw cat and the well, with positions that have to follow the drawings. Nothing
 * here is animated or completed later, so IPlaything's own defaults apply for the rest.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>What the fields have left over.</summary>
public sealed record HarvestFair(HarvestFair.Thing What = default) : ClayModel, IPlaything
{
    public enum Thing { Scarecrow, HayBed, HayCat, Cart, Well, Crate, Fence, Path }

    static readonly Color Straw = Color.Hex("#F2CE72"),
        Pumpkin = Color.Hex("#F79A4B"),
        Barn = Color.Hex("#D9694F"),
        Plank = Color.Hex("#C08B5C"),
        Brick = Color.Hex("#DB8A6C");

    /// <summary>
    /// A fence consists of a post around x 0 and the pickets beside it, a path of its bricks and
    /// two more at x 0.5. Path is the fallback, so a Thing without an arm turns into bricks.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Scarecrow => [new("scarecrow", [.. Scarecrow()]) { Triangles = 1800 }],
        Thing.HayBed => [new("bed", [.. HayBed()]) { Triangles = 1400 }],
        Thing.HayCat => [new("cat", [.. HayCat()]) { Triangles = 2200 }],
        Thing.Cart => [new("cart", [.. Cart()]) { Triangles = 2800 }],
        Thing.Well => [new("well", [.. Well()]) { Triangles = 2400 }],
        Thing.Crate => [new("crate", [.. Crate()]) { Triangles = 1600 }],
        Thing.Fence => Joining.Fence(
            [Block(0, 0.34f, 0, 0.15f, 0.7f, 0.15f, 0.04f).In(Color.White), Egg(0, 0.72f, 0, 0.1f, 0.07f, 0.1f).In(Color.White)],
            [.. Pickets()]),
        _ => Joining.Path(
            [.. Bricks()], Block(0.5f, 0.02f, 0.22f, 0.22f, 0.04f, 0.2f, 0.02f).In(Brick),
            Block(0.5f, 0.02f, -0.22f, 0.22f, 0.04f, 0.2f, 0.02f).In(Barn)),
    };

    /// <summary>No bird has ever been afraid of it.</summary>
    static IEnumerable<Shape> Scarecrow()
    {
        yield return Limb(new(0, 0, 0), new(0, 1.2f, 0), 0.04f).In(Plank);
        yield return Limb(new(-0.46f, 0.74f, 0), new(0.46f, 0.74f, 0), 0.035f).In(Plank);
        // The sleeves are joined to the coat before it is coloured, so the slanting stripes run
        // across both without a break. They end at 0.32, and the pole sticks out as hands.
        yield return Drum(new(0, 0.38f, 0), 0.42f, 0.24f, 0.15f, 0.05f)
            .Join(Limb(new(0, 0.74f, 0), new(0.32f, 0.74f, 0), 0.1f, 0.09f).Twice(), 0.06f)
            .In(Palette.Teal)
            .Paint(Bands(new(1, 1, 0), 0.16f, 0.03f), Palette.Cream, 0.01f);
        yield return Egg(0, 1.04f, 0, 0.23f, 0.2f, 0.2f).In(Color.Hex("#F6E2B3"));
        yield return Drum(new(0, 1.16f, 0), 0.03f, 0.32f, 0.3f, 0.01f).In(Straw);
        // The bands are 5 apart, so the hat gets a single ribbon, near 1.21.
        yield return Drum(new(0, 1.17f, 0), 0.22f, 0.19f, 0.1f, 0.05f).In(Straw).Paint(Bands(Vector3.UnitY, 5f, 0.05f, 1.21f), Barn, 0.01f);
        yield return Egg(0.09f, 1.05f, 0.185f, 0.025f, 0.035f, 0.02f).In(Palette.Ink).Twice();
        yield return Ball(0, 0.99f, 0.2f, 0.03f).In(Pumpkin);
        yield return Egg(0.42f, 0.85f, 0, 0.1f, 0.08f, 0.07f).In(Palette.Sky);
        yield return Ball(0.5f, 0.92f, 0.01f, 0.055f).In(Palette.Sky);
    }

    static IEnumerable<Shape> HayBed()
    {
        yield return Block(0, 0.17f, 0, 1.5f, 0.36f, 0.76f, 0.1f).In(Straw).Paint(Bands(Vector3.UnitX, 0.6f, 0.05f, 0.3f), Barn, 0.01f);
        // Two sets of bands, one along each side, cross to make a check. The blanket ends at
        // 0.395, and the sleeper's spot at 0.4 lies right on it.
        yield return Block(0.02f, 0.36f, 0.02f, 1f, 0.07f, 0.82f, 0.03f)
            .In(Palette.Roof)
            .Paint(Bands(Vector3.UnitX, 0.25f, 0.06f), Palette.Cream, 0.01f)
            .Paint(Bands(Vector3.UnitZ, 0.25f, 0.06f), Palette.Cream, 0.01f);
        yield return Egg(-0.56f, 0.42f, 0, 0.15f, 0.09f, 0.26f).In(Color.White);
        for (var i = 0; i < 6; i++)
            yield return Limb(new(-0.7f + i * 0.28f, 0.02f, 0.4f), new(-0.6f + i * 0.28f, 0.06f, 0.48f), 0.015f).In(Straw);
    }

    /// <summary>Rolled up by somebody with a model before their eyes.</summary>
    static IEnumerable<Shape> HayCat()
    {
        // The roll is centred on its origin, then laid down with its ends facing front and back;
        // at 0.5, its radius, it rests on the ground. The ring is no shape of its own but marks
        // where to paint: it lies on the rear end, at -0.14 - 0.4 = -0.54, and is grown a little
        // to reach the surface.
        yield return Drum(new(0, -0.4f, 0), 0.8f, 0.5f, 0.5f, 0.08f)
            .Placed(new(0, 0.5f, -0.14f), new(90, 0, 0))
            .In(Straw)
            .Paint(Ring(Vector3.Zero, 0.3f, 0.03f).Placed(new(0, 0.5f, -0.54f), new(90, 0, 0)).Grown(0.02f), Plank, 0.01f);
        yield return Egg(0, 0.66f, 0.42f, 0.4f, 0.33f, 0.28f).Join(Egg(0.25f, 0.96f, 0.4f, 0.1f, 0.17f, 0.08f).Twice(), 0.05f)
            .In(Color.Lerp(Straw, Color.White, 0.2f));
        yield return Egg(0.15f, 0.7f, 0.66f, 0.035f, 0.05f, 0.025f).In(Palette.Ink).Twice();
        yield return Egg(0, 0.6f, 0.7f, 0.04f, 0.03f, 0.025f).In(Palette.Berry);
        yield return Ring(new(0, 0.36f, 0.36f), 0.28f, 0.05f).In(Barn);
        yield return Ball(0, 0.3f, 0.66f, 0.07f).In(Palette.Sun);
        yield return Limb(new(0.1f, 0.5f, -0.56f), new(0.4f, 0.92f, -0.72f), 0.07f, 0.05f).In(Plank);
    }

    static IEnumerable<Shape> Cart()
    {
        // Hollowed down to 0.38, which is the floor on which the pumpkins lie.
        yield return Block(0, 0.42f, 0, 1.1f, 0.3f, 0.62f, 0.04f).Cut(Block(0, 0.58f, 0, 0.98f, 0.4f, 0.5f, 0.03f), 0.02f).In(Barn);
        foreach (var z in (float[])[-0.38f, 0.38f])
        {
            yield return Ring(Vector3.Zero, 0.24f, 0.045f).Placed(new(0.16f, 0.27f, z), new(90, 0, 0)).In(Plank);
            // Each bar goes right through the hub, so three of them, 60 degrees apart, make six
            // spokes. They are turned around the origin before they are moved to the wheel.
            for (var i = 0; i < 3; i++)
                yield return Limb(new(-0.22f, 0, 0), new(0.22f, 0, 0), 0.022f).Turned(0, 0, i * 60f).Moved(0.16f, 0.27f, z).In(Plank);
            yield return Limb(new(-0.5f, 0.34f, z * 0.7f), new(-0.86f, 0.44f, z * 0.7f), 0.03f).In(Plank);
        }
        // Position and size of each pumpkin. The biggest is 0.25 * 0.8 = 0.2 high to each side, so
        // from its middle at 0.58 it just reaches the floor.
        foreach (var (x, z, size) in ((float, float, float)[])[
            (-0.3f, 0.06f, 0.22f), (0.1f, -0.08f, 0.25f), (0.38f, 0.1f, 0.17f), (-0.08f, 0.14f, 0.16f),
        ])
        {
            yield return Ribbed(size).Moved(x, 0.58f, z);
            yield return Limb(new(x, 0.56f + size, z), new(x + 0.03f, 0.64f + size, z), 0.025f).In(Palette.Leaf);
        }
    }

    /// <summary>
    /// Six ribs around the origin, merged into one. Every measure is a share of the size, even the
    /// blend, so small and big ones have the same form; a size of 0.25 is about 0.26 wide to each
    /// side.
    /// </summary>
    static Shape Ribbed(float size) => Merge(size * 0.12f, [.. Enumerable.Range(0, 6)
        .Select(i => Egg(size * 0.42f, 0, 0, size * 0.62f, size * 0.8f, size * 0.46f).Turned(0, i * 60f, 0).In(Pumpkin))]);

    /// <summary>Two coins lie at its bottom, and a fish.</summary>
    static IEnumerable<Shape> Well()
    {
        // The shaft is cut from 0.24 upwards and open at the top.
        yield return Drum(Vector3.Zero, 0.46f, 0.52f, 0.5f, 0.06f)
            .Cut(Drum(0, 0.24f, 0, 0.5f, 0.38f), 0.03f)
            .In(Palette.Stone)
            .Paint(Bands(Vector3.UnitY, 0.17f, 0.02f), Color.Hex("#B9ACA2"), 0.01f);
        // The water ends at 0.26, just above the floor of the shaft, and is wider than the shaft,
        // 0.4 against 0.38, so that its edge is hidden in the wall.
        yield return Drum(0, 0.2f, 0, 0.06f, 0.4f, 0.01f).In(Palette.Sea);
        yield return Limb(new(0.48f, 0.3f, 0), new(0.48f, 1.24f, 0), 0.05f).In(Plank).Twice();
        yield return Limb(new(-0.48f, 0.96f, 0), new(0.58f, 0.96f, 0), 0.04f).In(Plank);
        // The two boards lean against each other. Their inner edges pass the middle by about 0.02,
        // so the ridge is closed; another angle or depth would need another distance than 0.2.
        yield return Block(0, 0, 0, 1.2f, 0.06f, 0.56f, 0.02f).Placed(new(0, 1.28f, 0.2f), new(38, 0, 0)).In(Barn);
        yield return Block(0, 0, 0, 1.2f, 0.06f, 0.56f, 0.02f).Placed(new(0, 1.28f, -0.2f), new(-38, 0, 0)).In(Barn);
        // Ends at 0.66, inside the bucket, whose rim is at 0.68.
        yield return Limb(new(0, 0.94f, 0), new(0, 0.66f, 0), 0.016f).In(Palette.Cream);
        yield return Drum(new(0, 0.5f, 0), 0.18f, 0.09f, 0.12f, 0.02f).In(Plank)
            .Paint(Bands(Vector3.UnitY, 5f, 0.03f, 0.6f), Palette.Sun, 0.005f);
    }

    static IEnumerable<Shape> Crate()
    {
        yield return Block(0, 0.2f, 0, 0.84f, 0.38f, 0.6f, 0.03f)
            .Cut(Block(0, 0.34f, 0, 0.74f, 0.4f, 0.5f, 0.02f), 0.01f)
            .In(Plank)
            .Paint(Bands(Vector3.UnitY, 0.13f, 0.015f), Palette.Ink, 0.008f);
        // Four columns and three rows, by remainder and whole division. The height jumps between
        // three steps, 0.34, 0.39 and 0.365, so the apples look tipped in and not laid out.
        // Numbers 0, 5 and 10 get the other colour.
        for (var i = 0; i < 12; i++)
            yield return Ball((i % 4 - 1.5f) * 0.18f, 0.34f + i * 5 % 3 * 0.025f, (i / 4 - 1) * 0.16f, 0.095f)
                .In(i % 5 == 0 ? Palette.Grass : Palette.Roof);
        yield return Egg(0.3f, 0.47f, 0.1f, 0.07f, 0.02f, 0.04f).Turned(0, 0, 10).In(Palette.Leaf);
    }

    static IEnumerable<Shape> Pickets()
    {
        yield return Block(0.5f, 0.2f, -0.03f, 0.94f, 0.07f, 0.05f, 0.015f).In(Palette.Cream);
        yield return Block(0.5f, 0.44f, -0.03f, 0.94f, 0.07f, 0.05f, 0.015f).In(Palette.Cream);
        // Three pickets at 0.25, 0.5 and 0.75, evenly between a post at 0 and the next one at 1.
        // The points go around the outline, with the tip at 0.62.
        for (var i = 0; i < 3; i++)
            yield return Slab(0, 0.06f, 0.02f, new(-0.07f, 0.04f), new(0.07f, 0.04f), new(0.07f, 0.52f), new(0, 0.62f), new(-0.07f, 0.52f))
                .Moved(0.25f + i * 0.25f, 0, 0.02f).In(Color.White);
    }

    static IEnumerable<Shape> Bricks()
    {
        // Two bricks in each of four rows; i / 2 has to stay a whole division, as it is the row.
        // Every other row is shifted by 0.06, from -0.03 to 0.03. Numbers 0 and 4 are red, 3 and 6
        // are pale, and the rest have the usual colour.
        for (var i = 0; i < 8; i++)
            yield return Block(
                (i % 2 - 0.5f) * 0.44f + (i / 2 % 2 - 0.5f) * 0.06f, 0.025f, (i / 2 - 1.5f) * 0.22f, 0.4f, 0.05f, 0.19f,
                0.02f).In(i * 3 % 4 == 0 ? Barn : i % 3 == 0 ? Color.Hex("#E9A889") : Brick);
    }

    /// <summary>
    /// The spots at the cat and the well lie in front of them and are turned by 180, to face them.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.HayBed => [new(0.1f, 0.4f, 0, SleepInHay, 90)],
        Thing.HayCat => [new(0, 0, 0.94f, HugHayCat, 180)],
        Thing.Well => [new(0, 0, 0.82f, SmellFish, 180)],
        _ => [],
    };
}

/// <summary>
/// Makes one model for each Thing it is given; the lambda is static, so it can't depend on anything
/// around it.
/// </summary>
sealed class HarvestFairThings() : PlacedDecorations(Family(102401, static (HarvestFair.Thing what) => new HarvestFair(what)));
