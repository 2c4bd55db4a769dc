/*
 * Builds the inside of a bakery, with whatever may be moved or shown alone split off from the
 * fixed furniture. Most pieces are measured from Oven or Table, which are public so that other
 * code can find these places. Parts that begin with "product" are made at the origin and have no
 * pivot of their own. The tools lie at their place in the room and have a pivot there.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A table white with flour, and a brick oven with a slide, down which the loaves come when they are done.</summary>
public sealed record BakeryInside : ClayModel
{
    static readonly Color Brick = Color.Hex("#E39B7B");
    static readonly Color Crust = Color.Hex("#E2A05A");
    static readonly Color Dough = Color.Hex("#FFF0D2");

    public static readonly Vector3 Oven = new(0.72f, Floor, -0.72f);
    public static readonly Vector3 Table = new(-0.62f, Floor, 0.42f);

    /// <summary>
    /// The pivots of pin and tray repeat the middles used in Pin and Tray and have to change with
    /// them. The dough's pivot is at 0.35, the height of the flour, and not at its middle of 0.4.
    /// The oven door's is near the door's lower edge.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.74f, 2.36f, Color.Hex("#FFE7C2")),
        new("room_in", [.. Room(Vector3.Zero, 2.74f, 2.36f, Color.Hex("#FFE7C2")), .. Window(new(-0.55f, 0.86f, -1.1f))])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Furniture.Table(Table, 1.0f, 0.42f),
            Drum(Table + new Vector3(-0.04f, 0.35f, 0), 0.018f, 0.17f, 0.17f, 0.006f).In(Color.White),
            .. MakeOven(), .. Slide(),
            Shelf(new(-0.55f, 0.52f, -1.02f), 0.95f),
            Loaf(new(-0.85f, 0.6f, -1.02f)),
            Loaf(new(-0.6f, 0.6f, -1.02f)),
            .. Jars(new(-0.34f, 0.54f, -1.02f), 0.16f, Palette.Berry, Palette.Sun),
            .. Sack(new(-1.12f, Floor, -0.78f), Palette.Cream, 1.15f), .. Sack(new(-0.82f, Floor, -0.86f), Color.Hex("#F3DDB3")),
        ]) { Triangles = 3200 },
        new("basket_in", Basket(new(1.05f, Floor, 0.66f), 0.22f, 0.16f)) { Pivot = new(1.05f, Floor, 0.66f), Triangles = 300 },
        new("dough_in", Egg(Table + new Vector3(-0.04f, 0.4f, 0.02f), new(0.17f, 0.085f, 0.12f)).In(Dough))
        {
            Pivot = Table + new Vector3(-0.04f, 0.35f, 0.02f),
            Triangles = 150,
        },
        new("door_oven_in", Door()) { Pivot = Oven + new Vector3(0, 0.26f, 0.36f), Triangles = 200 },
        new("product_dough", Egg(Vector3.Zero, new(0.09f, 0.05f, 0.06f)).In(Dough)) { Triangles = 90 },
        new("product_loaf", Loaf(Vector3.Zero)) { Triangles = 150 },
        new("tool_pin", Pin()) { Pivot = Table + new Vector3(0.36f, 0.4f, 0.05f), Triangles = 150 },
        new("tool_tray", Tray()) { Pivot = new(-0.15f, 0.44f, -0.8f), Triangles = 260 },
    ];

    /// <summary>
    /// Bands gets middle.X, so that the stripes go with the loaf along x.
    /// </summary>
    static Shape Loaf(Vector3 middle) => Egg(middle, new(0.115f, 0.07f, 0.075f)).In(Crust)
        .Paint(Bands(new(1, 0, 0.4f), 0.075f, 0.022f, middle.X), Color.Hex("#FFE3B0"), 0.01f);

    static IEnumerable<Shape> MakeOven()
    {
        var dome = Drum(Oven, 0.24f, 0.5f, 0.5f, 0.05f).Join(Egg(Oven + new Vector3(0, 0.26f, 0), new(0.48f, 0.48f, 0.42f)), 0.05f);
        // The mouth is cut first and then painted with the same egg set 0.12 further back, so the
        // glow reaches the wall of the hollow. It comes after the cream bands and covers them
        // there.
        yield return dome.Cut(Egg(Oven + new Vector3(0, 0.36f, 0.42f), new(0.2f, 0.17f, 0.3f)), 0.03f)
            .In(Brick).Paint(Bands(Vector3.UnitY, 0.15f, 0.016f), Palette.Cream, 0.01f)
            .Paint(Egg(Oven + new Vector3(0, 0.36f, 0.3f), new(0.2f, 0.17f, 0.3f)), Color.Hex("#FF9A4D"), 0.06f);
        // Starts at 0.66, below the dome's top at 0.74, so that no gap shows under the chimney.
        yield return Drum(Oven + new Vector3(0, 0.66f, -0.08f), 0.5f, 0.14f, 0.12f, 0.03f).In(Brick);
    }

    /// <summary>From the oven's side down to the basket.</summary>
    static IEnumerable<Shape> Slide()
    {
        // With a tilt of 16 degrees the board drops by about 0.27 over its length of 0.98, and its
        // front end comes to z = 0.49, over the basket's rim. Its height is absolute, while the
        // post's foot follows Floor.
        yield return Block(0, 0, 0, 0.24f, 0.035f, 0.98f, 0.015f).In(Palette.Wood).Placed(new(1.14f, 0.42f, 0.02f), new(16, 0, 0));
        yield return Limb(new(1.14f, Floor, -0.3f), new(1.14f, 0.48f, -0.3f), 0.03f).In(Palette.Wood);
    }

    static Shape Door()
        => Egg(Oven + new Vector3(0, 0.38f, 0.38f), new(0.2f, 0.17f, 0.035f)).In(Color.Hex("#8FA9B8"))
            .Join(Limb(Oven + new Vector3(-0.06f, 0.42f, 0.43f), Oven + new Vector3(0.06f, 0.42f, 0.43f), 0.018f).In(Palette.Sun), 0.005f);

    static Shape Pin()
    {
        var middle = Table + new Vector3(0.36f, 0.4f, 0.05f);
        // Roller and handles are coloured before the join, so each keeps its own. The handles show
        // for 0.2 - 0.13 = 0.07 at either end.
        return Limb(middle - new Vector3(0.13f, 0, 0), middle + new Vector3(0.13f, 0, 0), 0.04f).In(Color.Hex("#E8BC84"))
            .Join(Limb(middle - new Vector3(0.2f, 0, 0), middle + new Vector3(0.2f, 0, 0), 0.018f).In(Palette.Roof), 0.005f);
    }

    static Shape[] Tray()
    {
        var middle = new Vector3(-0.15f, 0.44f, -0.8f);
        return
        [
            Block(middle, new(0.34f, 0.025f, 0.22f), 0.012f).In(Palette.Wood),
            Loaf(middle + new Vector3(-0.07f, 0.06f, 0)),
            Loaf(middle + new Vector3(0.07f, 0.06f, 0.01f)),
        ];
    }
}
