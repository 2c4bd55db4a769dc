/*
 * Models the inside of a soap house: a foaming cauldron, a table with bars of soap, a basket and a
 * shelf. Cauldron anchors the kettle, its rim and the foam, and Table anchors the bars that lie on
 * it. The foam and one bar are parts of their own, with pivots, so they can move apart from the
 * furniture. Bar makes every piece of soap, from those on the table to the product.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A cauldron that foams, moulds in the shape of paws, and bars of soap that dry in a row.</summary>
public sealed record SoapHouseInside : ClayModel
{
    static readonly Color Foam = Color.Hex("#FBFDFF"),
        Yuzu = Color.Hex("#FFE27D"),
        Rose = Color.Hex("#F8B9D0"),
        Copper = Color.Hex("#D98F63");

    /// <summary>
    /// The kettle is 0.34 high; its rim, the foam and the pivot of foam_in are set by that number,
    /// so a taller kettle means raising all three.
    /// </summary>
    public static readonly Vector3 Cauldron = new(0.52f, Floor, 0.4f);
    public static readonly Vector3 Table = new(-0.6f, Floor, 0.44f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Color.Hex("#D5E9F3")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2f, Color.Hex("#D5E9F3"), Color.Hex("#D9C3A5")),
            .. Furniture.Window(new(0.62f, 0.92f, -0.92f), 0.44f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Cauldron, 0.34f, 0.24f, 0.3f, 0.05f).In(Copper),
            Ring(Cauldron + new Vector3(0, 0.34f, 0), 0.29f, 0.025f).In(Palette.Wood),
            .. Furniture.Table(Table, 0.86f, 0.42f, 0.3f, Palette.Cream),
            Bar(Table + new Vector3(-0.3f, 0.33f, 0.04f), Yuzu),
            Bar(Table + new Vector3(-0.12f, 0.33f, -0.04f), Rose),
            Shelf(new(-0.3f, 0.56f, -0.86f), 1.3f),
        ]) { Triangles = 2300 },
        new("basket_in", [Basket(new(1f, Floor, -0.48f), 0.2f), Egg(1f, 0.26f, -0.48f, 0.15f, 0.08f, 0.15f).In(Yuzu)])
        {
            Pivot = new(1f, Floor, -0.48f), Triangles = 300,
        },
        new("foam_in", [.. Lather()]) { Pivot = Cauldron + new Vector3(0, 0.34f, 0), Triangles = 420 },
        new(
            "tool_soap",
            Bar(Table + new Vector3(0.1f, 0.33f, 0.08f), Palette.Mint)) { Pivot = Table + new Vector3(0.1f, 0.34f, 0.08f), Triangles = 90 },
        new("product_soap", Bar(new(0, 0.035f, 0), Rose)) { Triangles = 90 },
    ];

    static IEnumerable<Shape> Lather()
    {
        // Each row is x, z and radius. The bubbles stay inside the rim at 0.29: the one that
        // reaches farthest, at (0.13, 0.07), gets to about 0.148 + 0.11 = 0.258. Keep that in mind
        // when adding or enlarging one.
        foreach (var (x, z, size) in ((float, float, float)[])[
            (0, 0, 0.15f), (-0.14f, 0.05f, 0.1f), (0.13f, 0.07f, 0.11f), (0.04f, -0.14f, 0.1f),
        ])
            yield return Ball(Cauldron + new Vector3(x, 0.36f, z), size).In(Foam);
    }

    /// <summary>
    /// Takes the middle of the bar, which is 0.06 high. On the 0.3 high table the middle therefore
    /// belongs at 0.33. The white spot is an egg centred on the top face, so it marks the upper
    /// side only.
    /// </summary>
    static Shape Bar(Vector3 middle, Color color) => Block(middle, new(0.13f, 0.06f, 0.09f), 0.028f).In(color)
        .Paint(Egg(middle + new Vector3(0, 0.03f, 0), new(0.03f, 0.02f, 0.025f)), Color.White, 0.006f);
}
