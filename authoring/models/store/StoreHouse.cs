/*
 * Builds an island's store in two parts: the house with walls, roof, awning, counter, shelves and
 * sign, and the goods in and before it. Only coordinates tie the pieces together. Basket, loaves
 * and big jar follow Counter and CounterHeight, but the jars on the shelves and the heaps in the
 * crates repeat their heights as plain numbers, so whoever moves a shelf or a crate has to move
 * its goods too.
 */
using Authoring.Clay;
using Authoring.Models.Houses.Insides;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Stores;

/// <summary>An island's store: open to the front, with a counter, full crates, and a bag with a cat's face over the awning.</summary>
public sealed record StoreHouse(string Cloth = "#F2785C", string Tiles = "#5DB5AC") : ClayModel
{
    static readonly Color Wall = Color.Hex("#FFE7C2");

    /// <summary>Where the counter is, and how high.</summary>
    public static readonly Vector3 Counter = new(0, 0.1f, 1.02f);
    /// <summary>
    /// Counted from Counter.Y, so the top lies at 0.1 + 0.42 = 0.52, where Goods puts its basket
    /// and jar.
    /// </summary>
    public const float CounterHeight = 0.42f;

    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            Block(0, 0.05f, 0, 3.5f, 0.1f, 2.6f, 0.04f).In(Palette.Wood)
                .Paint(Bands(Vector3.UnitX, 0.3f, 0.02f), Color.Hex("#9C6C45"), 0.01f),
            Block(0, 0.95f, -1.16f, 3.3f, 1.8f, 0.2f, 0.08f).In(Wall),
            Slab(-1.16f, 0.18f, 0.05f, new(-1.6f, 1.78f), new(1.6f, 1.78f), new(0, 2.82f)).In(Wall),
            .. Behind(new(-0.8f, 1.05f, 0), 2.52f), .. Behind(new(0.8f, 1.05f, 0), 2.52f),
            .. Sides(),
            .. Roof(new(0, 1.95f, -0.05f), 4.1f, 1.05f, 3.0f, Color.Hex(Tiles)),
            .. Awning(new(0, 1.96f, 1.22f), 3.4f, Color.Hex(Cloth), 0.62f, 9),
            .. Furniture.Counter(Counter, 2.5f, 0.34f, CounterHeight, Color.Hex("#E9A66B")),
            .. Shelves(),
            .. Sign(new(0, 2.5f, 1.42f)),
        ]) { Triangles = 4400 },
        new("goods", [.. Goods()]) { Triangles = 1700 },
    ];

    static IEnumerable<Shape> Sides()
    {
        // Twice adds the mirror image at x = -1.62, so only the right side is written out.
        yield return Block(1.62f, 0.95f, -0.35f, 0.16f, 1.8f, 1.7f, 0.06f).In(Wall).Twice();
        yield return Limb(new(1.62f, 0.1f, 1.14f), new(1.62f, 1.95f, 1.14f), 0.075f).In(Palette.Cream).Twice();
    }

    static IEnumerable<Shape> Shelves()
    {
        yield return Furniture.Shelf(new(0, 1.0f, -0.98f), 2.6f);
        yield return Furniture.Shelf(new(0, 1.42f, -0.98f), 2.6f);
    }

    /// <summary>
    /// Jars stand 0.02 above the heights in Shelves. The lower row has ten at steps of 0.24, from
    /// -1.1 to 1.06, the upper six at 0.4, from -1 to 1; both stay within the 2.6 of the boards.
    /// </summary>
    static IEnumerable<Shape> Goods() =>
    [
        .. Furniture.Jars(
            new(-1.1f, 1.02f, -0.98f), 0.24f, Palette.Berry, Palette.Sun, Palette.Leaf, Palette.Teal, Palette.Berry, Palette.Sun,
            Palette.Leaf, Palette.Berry, Palette.Teal, Palette.Sun),
        .. Furniture.Jars(
            new(-1.0f, 1.44f, -0.98f), 0.4f, Palette.Sun, Palette.Berry, Palette.Teal, Palette.Leaf, Palette.Sun, Palette.Berry),
        .. Furniture.Crate(new(-1.36f, 0f, 1.62f), 0.5f, Palette.Wood, 0.4f, 0.26f),
        .. Heap(new(-1.36f, 0.26f, 1.62f), Color.Hex("#F2645A")),
        .. Furniture.Crate(new(1.36f, 0f, 1.62f), 0.5f, Palette.Wood, 0.4f, 0.26f), .. Heap(new(1.36f, 0.26f, 1.62f), Palette.Sun),
        Furniture.Basket(new(-0.95f, Counter.Y + CounterHeight, 1.02f), 0.17f, 0.13f),
        .. Loaves(new(-0.95f, Counter.Y + CounterHeight + 0.13f, 1.02f)),
        .. Furniture.Jar(new(0.98f, Counter.Y + CounterHeight, 1.0f), Palette.Berry, 1.3f),
    ];

    static IEnumerable<Shape> Heap(Vector3 middle, Color color)
    {
        // Integer division makes rows of three, each shifted by 0.03: ball 4 lies at (0.03, 0,
        // 0.048) from the middle. Only ball 6 has i / 6 = 1, so it alone is raised, to (-0.07,
        // 0.09, 0.168).
        for (var i = 0; i < 7; i++)
            yield return Ball(middle + new Vector3((i % 3 - 1) * 0.13f + i / 3 * 0.03f, i / 6 * 0.09f, (i / 3 - 0.6f) * 0.12f), 0.078f)
                .In(color);
    }

    /// <summary>
    /// The middle comes in already lifted by the basket's 0.13, so the loaves look out over its
    /// rim.
    /// </summary>
    static IEnumerable<Shape> Loaves(Vector3 middle)
    {
        foreach (var (x, z) in ((float, float)[])[(-0.06f, 0.03f), (0.07f, 0.02f), (0, -0.06f)])
            yield return Egg(middle + new Vector3(x, 0, z), new(0.085f, 0.055f, 0.06f)).In(Color.Hex("#E2A05A"));
    }

    /// <summary>A shopping bag that looks at you.</summary>
    static IEnumerable<Shape> Sign(Vector3 middle)
    {
        // The layers step forward: this block ends 0.08 before the middle, the bag at 0.07 + 0.06
        // = 0.13, and the face sits at about that depth so that it shows.
        yield return Block(middle, new(0.86f, 0.74f, 0.16f), 0.12f).In(Palette.Cream);
        yield return Block(middle + new Vector3(0, -0.03f, 0.07f), new(0.54f, 0.46f, 0.12f), 0.08f).In(Palette.Sun);
        // The other eye is mirrored at x = 0, not at the sign's middle, so this works only while
        // the sign hangs in the centre.
        yield return Ball(middle + new Vector3(0.11f, 0.02f, 0.125f), 0.04f).In(Palette.Ink).Twice();
        yield return Egg(middle + new Vector3(0, -0.07f, 0.13f), new(0.035f, 0.024f, 0.02f)).In(Palette.Berry);
        // The ring is modelled flat around the origin, and the turn of 90 degrees stands it up as
        // a handle.
        yield return Ring(Vector3.Zero, 0.12f, 0.026f).In(Color.Hex("#D9622A"))
            .Placed(middle + new Vector3(0, 0.22f, 0.07f), new(90, 0, 0));
    }
}
