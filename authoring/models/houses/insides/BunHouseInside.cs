/*
 * Models a bun house as named parts in one coordinate frame, with the top of the floor at y =
 * 0.08. Parts takes its shapes from Forms and Furniture and gives a pivot to pieces such as the
 * lid and the dough. Stove and Board anchor what stands on them, so moving one carries the steamer
 * and lid, or the dough and buns, along. The bun product is modelled around x = z = 0 instead.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>Steamers over the spring, a table white with flour, and buns that walk out along the wall.</summary>
public sealed record BunHouseInside : ClayModel
{
    static readonly Color Cane = Color.Hex("#E3B97E"), Bean = Color.Hex("#8A4552");

    public static readonly Vector3 Stove = new(0.62f, Floor, 0.42f);
    public static readonly Vector3 Board = new(-0.6f, Floor, 0.42f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2.1f, Color.Hex("#F3DEC0")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2.1f, Color.Hex("#F3DEC0"), Color.Hex("#C99A6C")),
            .. Window(new(-0.5f, 0.92f, -0.96f), 0.44f, 0.36f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Stove, 0.22f, 0.33f, 0.36f, 0.05f).In(Color.Hex("#8F8896")),
            Drum(Stove + new Vector3(0, 0.2f, 0), 0.15f, 0.3f, 0.3f, 0.03f).In(Cane),
            .. Table(Board, 0.9f, 0.44f, 0.34f, Palette.Cream),
            .. Sack(new(-1f, Floor, -0.5f), Palette.Cream),
            .. Sack(new(-0.72f, Floor, -0.66f), Color.Hex("#D9B8A8"), 0.85f),
            Shelf(new(0.1f, 0.6f, -0.9f), 1.7f), .. Buns(Board + new Vector3(0.24f, 0.38f, 0.04f)),
        ]) { Triangles = 2700 },
        new("basket_in", Basket(new(0.02f, Floor, 0.72f), 0.2f)) { Pivot = new(0.02f, Floor, 0.72f), Triangles = 300 },
        new(
            "lid_in",
            Drum(Stove + new Vector3(0, 0.35f, 0), 0.16f, 0.31f, 0.31f, 0.03f)
                .Join(Drum(Stove + new Vector3(0, 0.5f, 0), 0.07f, 0.31f, 0.16f, 0.03f), 0.01f).In(Color.Hex("#D3A365")))
            {
                // The rim of the lid: the steamer starts 0.2 above the stove's foot and is 0.15
                // high, so the two meet at 0.35. A change to either height must be carried over
                // here and to the lid's shapes.
                Pivot = Stove + new Vector3(0, 0.35f, 0),
                Triangles = 240,
            },
        new("dough_in", Egg(Board + new Vector3(-0.14f, 0.4f, 0.02f), new(0.17f, 0.09f, 0.14f)).In(Palette.Cream))
        {
            // Level with the table top at 0.34, not with the dough's centre at 0.4. The egg
            // reaches down to 0.31, so no gap shows beneath it.
            Pivot = Board + new Vector3(-0.14f, 0.34f, 0.02f),
            Triangles = 120,
        },
        new(
            "tool_tray",
            Block(1.02f, 0.34f, 0.05f, 0.34f, 0.03f, 0.24f, 0.012f).In(Palette.Wood)) { Pivot = new(1.02f, 0.34f, 0.05f), Triangles = 50 },
        new(
            "product_bun",
            Egg(0, 0.06f, 0, 0.1f, 0.075f, 0.1f).In(Palette.Cream).Paint(Ball(0, 0.14f, 0, 0.035f), Bean, 0.01f)) { Triangles = 90 },
    ];

    static IEnumerable<Shape> Buns(Vector3 middle)
    {
        // Centres stay at least 0.144 apart and a bun is 0.14 wide, so they nearly touch but don't
        // merge.
        foreach (var (x, z) in ((float, float)[])[(-0.07f, 0), (0.08f, 0.04f), (0.01f, -0.12f)])
            yield return Egg(middle + new Vector3(x, 0, z), new(0.07f, 0.055f, 0.07f)).In(Palette.Cream);
    }
}
