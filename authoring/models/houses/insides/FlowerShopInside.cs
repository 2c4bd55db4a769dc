/*
 * Models a flower shop whose plants come from two helpers: Flower for stems that grow in buckets
 * and the bed, and Bunch for flowers wrapped in paper. Parts places them from Table and Bed, so
 * moving either takes the bunch being tied, or the sprouts and their soil, along. Grip lies on the
 * table top and is where the tool bunch is placed and pivots. Bunch is built near the origin and
 * scaled afterwards, to 1.25 for the tool and 0.8 for the product.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>Buckets full of flowers, a table for bunches, and a bed of sprouts that can't wait.</summary>
public sealed record FlowerShopInside : ClayModel
{
    static readonly Color Clay = Color.Hex("#DE8F63");

    public static readonly Vector3 Table = new(-0.6f, Floor, 0.46f);
    public static readonly Vector3 Bed = new(0.66f, Floor, 0.52f);

    /// <summary>The end of the stems of the bunch that is being tied.</summary>
    static readonly Vector3 Grip = Table + new Vector3(0.24f, 0.36f, 0);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.74f, 2.26f, Color.Hex("#FFE6EE")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.74f, 2.26f, Color.Hex("#FFE6EE"), Color.Hex("#E7C7A3")),
            .. Window(new(0.05f, 0.88f, -1.05f), 0.56f, 0.42f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Furniture.Table(Table, 0.96f, 0.42f, top: Palette.Mint),
            .. Bucket(new(1.08f, Floor, -0.8f), Palette.Roof),
            .. Bucket(new(-0.72f, Floor, -0.86f), Palette.Sun),
            .. Bucket(new(-0.38f, Floor, -0.8f), Palette.Plum),
            .. Crate(Bed, 0.9f, Palette.Wood, 0.36f, 0.18f),
            Block(Bed + new Vector3(0, 0.13f, 0), new(0.8f, 0.08f, 0.28f), 0.03f).In(Color.Hex("#9C6C45")),
            Rug(new(0.1f, Floor, -0.2f), 0.3f, Palette.Leaf),
            Block(new(-0.86f, 0.45f, 0.46f), new(0.2f, 0.012f, 0.26f), 0.004f).In(Color.White),
        ]) { Triangles = 3000 },
        new("bucket_in", [.. Bucket(new(-1.06f, Floor, -0.78f), Palette.Berry)]) { Pivot = new(-1.06f, Floor, -0.78f), Triangles = 420 },
        new("sprouts_in", [.. new[] { -0.3f, -0.1f, 0.1f, 0.3f }.SelectMany(
            (x, i) => Flower(Bed + new Vector3(x, 0.15f, 0), i % 2 == 0 ? Palette.Berry : Palette.Sun, 0.2f))])
        {
            // Just under the top of the soil, which is 0.13 + 0.08 / 2 = 0.17 above the foot.
            // Scaled about this point, the sprouts rise out of the bed and don't shrink towards
            // their middle in the air.
            Pivot = Bed + new Vector3(0, 0.14f, 0),
            Triangles = 700,
        },
        new("tool_can", Can()) { Pivot = new(0.9f, 0.42f, -0.2f), Triangles = 300 },
        new("tool_bunch", [.. Bunch(new(0, 0.13f, 0)).Append(Limb(Vector3.Zero, new(0, 0.1f, 0), 0.018f).In(Palette.Leaf))
            .Select(static shape => shape.Placed(Grip, default, 1.25f))])
        {
            // Works because the added stem starts at zero, so after placing, its lower end is
            // exactly at Grip whatever the scale. The product bunch has no stem; its grip of 0.06
            // cancels the 0.06 that the paper reaches down, and it stands on y = 0.
            Pivot = Grip, Triangles = 460,
        },
        new("product_bunch", [.. Bunch(new(0, 0.06f, 0)).Select(shape => shape.Placed(default, default, 0.8f))]) { Triangles = 320 },
    ];

    /// <summary>
    /// Height sets the length of the stem and lifts the leaf and the head; their sizes stay the
    /// same. A short sprout therefore has a head as large as a tall flower's.
    /// </summary>
    static IEnumerable<Shape> Flower(Vector3 foot, Color color, float height)
    {
        yield return Limb(foot, foot + new Vector3(0, height, 0), 0.012f).In(Palette.Leaf);
        yield return Egg(foot + new Vector3(0.035f, height * 0.45f, 0), new(0.035f, 0.014f, 0.02f)).In(Palette.Leaf);
        yield return Egg(foot + new Vector3(0, height, 0), new(0.06f, 0.045f, 0.06f)).In(color);
        yield return Ball(foot + new Vector3(0, height + 0.035f, 0.02f), 0.022f).In(Palette.Cream);
    }

    static IEnumerable<Shape> Bucket(Vector3 foot, Color color)
    {
        yield return Drum(foot, 0.22f, 0.1f, 0.135f, 0.025f).In(Clay);
        // The tallest stands at the back, where the two in front don't hide it. Stems start at
        // 0.18, below the rim at 0.22, so their ends are out of sight.
        foreach (var (x, z, height) in ((float, float, float)[])[(-0.06f, 0.03f, 0.2f), (0.06f, 0.04f, 0.17f), (0, -0.05f, 0.27f)])
            foreach (var shape in Flower(foot + new Vector3(x, 0.18f, z), color, height))
                yield return shape;
    }

    /// <summary>Flowers in paper, with a bow.</summary>
    static IEnumerable<Shape> Bunch(Vector3 grip)
    {
        yield return Drum(grip - new Vector3(0, 0.06f, 0), 0.16f, 0.025f, 0.1f, 0.01f).In(Palette.Cream);
        yield return Egg(grip + new Vector3(0, 0, 0.05f), new(0.05f, 0.025f, 0.02f)).In(Palette.Teal);
        // The two flowers on the middle line sit 0.03 higher, which rounds the bunch. Comparing x
        // with zero is exact here, since the values are literals. The lowest blooms reach down to
        // 0.08, inside the paper that ends at 0.1.
        foreach (var (x, z, color) in ((float, float, Color)[])[
            (-0.055f, 0.03f, Palette.Berry),
            (0.055f, 0.03f, Palette.Sun),
            (0, -0.045f, Palette.Plum),
            (0, 0.02f, Palette.Roof),
        ])
            yield return Ball(grip + new Vector3(x, 0.13f + (x == 0 ? 0.03f : 0), z), 0.05f).In(color);
    }

    static Shape Can()
    {
        // The same numbers stand as the pivot of the can in Parts, so change both together. The
        // body hangs from 0.2 to 0.05 below this point, and the handle rises around it.
        var grip = new Vector3(0.9f, 0.42f, -0.2f);
        return Drum(grip - new Vector3(0, 0.2f, 0), 0.15f, 0.08f, 0.07f, 0.02f)
            .Join(Limb(grip + new Vector3(0, -0.14f, 0.06f), grip + new Vector3(0, -0.03f, 0.2f), 0.018f, 0.03f), 0.02f)
            .Join(Ring(Vector3.Zero, 0.06f, 0.014f).Turned(0, 0, 90).Moved(grip - new Vector3(0, 0.03f, 0)), 0.01f).In(Palette.Teal);
    }
}
