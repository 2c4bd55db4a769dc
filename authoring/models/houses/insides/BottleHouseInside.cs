/*
 * Builds the inside of a glass workshop: the room, its fixed things, and the barrel, tools and
 * product as parts of their own. Oven and Table are public so that other code can find these
 * places, and the things on them are measured from there. One method makes every bottle, for
 * table, shelf, tool and product alike, so a change to its form shows in all of them.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A furnace with a glowing mouth, a pipe to blow into, and a shelf of bottles of which no two are alike.</summary>
public sealed record BottleHouseInside : ClayModel
{
    static readonly Color Glass = Color.Hex("#9ADCCD"),
        Wall = Color.Hex("#CFEDE5"),
        Brick = Color.Hex("#C97B5C"),
        Hot = Color.Hex("#FFB35C");

    public static readonly Vector3 Oven = new(0.6f, Floor, 0.46f);
    public static readonly Vector3 Table = new(-0.6f, Floor, 0.44f);

    /// <summary>
    /// On the shelf, colour goes by i % 2 and size by i % 3, so a pair would only come back at the
    /// seventh bottle; the five get sizes 0.75, 0.93, 1.11, 0.75 and 0.93. The oven is solid, and
    /// its glow is an egg that rises to 0.36, over the rim at 0.32.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Wall),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2f, Wall, Color.Hex("#D9C3A5")),
            .. Furniture.Window(new(0.62f, 0.92f, -0.92f), 0.42f, 0.36f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Oven, 0.32f, 0.28f, 0.24f, 0.06f).In(Brick).Paint(Bands(Vector3.UnitY, 0.12f, 0.02f), Color.Hex("#E9B294"), 0.01f),
            Egg(Oven + new Vector3(0, 0.31f, 0), new(0.17f, 0.05f, 0.17f)).In(Hot),
            .. Furniture.Table(Table, 0.86f, 0.42f, 0.3f, Palette.Wood),
            Bottle(Table + new Vector3(-0.3f, 0.3f, 0.02f), Palette.Sea, 1f),
            Bottle(Table + new Vector3(-0.13f, 0.3f, -0.06f), Glass, 0.8f),
            Shelf(new(-0.5f, 0.6f, -0.86f), 1.2f), .. ((float[])[-0.98f, -0.76f, -0.52f, -0.28f, -0.06f])
                .Select(static (x, i) => Bottle(new(x, 0.62f, -0.86f), i % 2 == 0 ? Glass : Palette.Sun, 0.75f + i % 3 * 0.18f)),
        ]) { Triangles = 3000 },
        new("barrel_in", [.. Barrel(new(1.02f, Floor, -0.5f), 0.34f, 0.15f, Color.Hex("#F1DDB0"))])
        {
            Pivot = new(1.02f, Floor, -0.5f), Triangles = 320,
        },
        new(
            "tool_pipe",
            Limb(new(0.95f, Floor, 0.14f), new(0.95f, 0.6f, 0.1f), 0.016f).In(Palette.Stone)
                .Join(Ball(0.95f, 0.64f, 0.1f, 0.06f).In(Hot), 0.01f))
            {
                Pivot = new(0.95f, 0.24f, 0.12f), Triangles = 130,
            },
        new("tool_bottle", Bottle(Table + new Vector3(0.14f, 0.3f, 0.05f), Palette.Berry, 1f))
        {
            // The pivot is 0.1 above the bottle's foot, about where the body goes over into the
            // neck.
            Pivot = Table + new Vector3(0.14f, 0.4f, 0.05f),
            Triangles = 130,
        },
        new("product_bottle", Bottle(Vector3.Zero, Glass, 0.85f)) { Triangles = 120 },
    ];

    /// <summary>
    /// Made at the origin and scaled as it is placed, so a bottle of any size stands on foot. The
    /// neck starts at 0.11, inside the body of 0.12, and ends at 0.19; the paint's edge at 0.175 is
    /// given before scaling and keeps its proportion.
    /// </summary>
    static Shape Bottle(Vector3 foot, Color color, float size)
        => Drum(Vector3.Zero, 0.12f, 0.055f, 0.055f, 0.02f)
            .Join(Drum(0, 0.11f, 0, 0.08f, 0.022f, 0.01f), 0.03f)
            .In(color)
            .Paint(Beyond(new(0, 0.175f, 0), -Vector3.UnitY), Color.Hex("#D9AE7C"), 0.005f)
            .Placed(foot, default, size);
}
