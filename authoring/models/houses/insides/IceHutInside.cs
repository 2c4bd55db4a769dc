/*
 * Models the inside of an ice-cream hut: a churn in a tub of ice, a table with scoops and a cone,
 * and a frozen patch on the floor. Parts lists them by name, with the things that have a pivot of
 * their own kept out of the fixed furniture. Tub anchors the churn, the ice and the rink, and
 * Table anchors the cups and both tools. All of it is laid out in room coordinates.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A churn in a tub of ice, and a table on which nothing stays for long.</summary>
public sealed record IceHutInside : ClayModel
{
    static readonly Color Vanilla = Color.Hex("#FFF3D6"),
        Strawberry = Color.Hex("#FFB3C4"),
        Yuzu = Color.Hex("#FFE27D"),
        Frost = Color.Hex("#DDF3F7"),
        Wafer = Color.Hex("#E9B872");

    public static readonly Vector3 Tub = new(0.52f, Floor, 0.4f);
    public static readonly Vector3 Table = new(-0.6f, Floor, 0.44f);

    /// <summary>
    /// SideWalls yields whole parts and Room only shapes, which is why one stands in the list
    /// itself and the other inside room_in. Both are given the same size and wall colour, and must
    /// keep them to meet without a seam.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Color.Hex("#CFEDE6")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2f, Color.Hex("#CFEDE6"), Color.Hex("#E7D9C0")),
            .. Furniture.Window(new(0.5f, 0.9f, -0.92f), 0.5f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Tub, 0.26f, 0.27f, 0.3f, 0.04f).In(Palette.Wood), .. Ice(), .. Furniture.Table(Table, 0.86f, 0.42f, 0.3f, Palette.Cream),
            Scoop(Table + new Vector3(-0.28f, 0.31f, 0.02f), Strawberry),
            Scoop(Table + new Vector3(-0.08f, 0.31f, 0.08f), Yuzu),
            Shelf(new(-0.5f, 0.62f, -0.86f), 0.9f),
            .. Jars(new(-0.84f, 0.65f, -0.86f), 0.17f, Strawberry, Yuzu, Palette.Mint, Vanilla, Palette.Plum),
        ]) { Triangles = 2600 },
        new("rink_in", Rink()) { Triangles = 420 },
        new("barrel_in", [.. Barrel(new(1f, Floor, -0.5f), 0.36f, 0.16f, Vanilla)]) { Pivot = new(1f, Floor, -0.5f), Triangles = 320 },
        new(
            "churn_in",
            Drum(Tub + new Vector3(0, 0.14f, 0), 0.3f, 0.14f, 0.14f, 0.03f).In(Color.Hex("#B9CBDB"))
                .Paint(Bands(Vector3.UnitX, 0.1f, 0.02f), Color.White, 0.01f),
            Limb(Tub + new Vector3(-0.12f, 0.5f, 0), Tub + new Vector3(0.12f, 0.5f, 0), 0.024f).In(Palette.Roof))
            {
                // On the tub's axis, so a turn about the upright keeps the churn in its place. The
                // drum starts at 0.14 and the tub is 0.26 high, so its lowest 0.12 is sunk in the
                // wood.
                Pivot = Tub + new Vector3(0, 0.3f, 0), Triangles = 300,
            },
        new(
            "tool_scoop",
            Limb(Table + new Vector3(0.2f, 0.33f, 0.08f), Table + new Vector3(0.2f, 0.47f, 0.08f), 0.016f).In(Palette.Roof),
            Ball(Table + new Vector3(0.2f, 0.5f, 0.08f), 0.045f).In(Vanilla))
            {
                Pivot = Table + new Vector3(0.2f, 0.38f, 0.08f),
                Triangles = 140,
            },
        new(
            "tool_cone", Drum(Table + new Vector3(0.33f, 0.31f, -0.02f), 0.13f, 0.012f, 0.05f, 0.008f).In(Wafer),
            Ball(Table + new Vector3(0.33f, 0.47f, -0.02f), 0.06f).In(Strawberry))
            {
                // Halfway up the wafer, which runs from 0.31 to 0.44. The ball reaches down to
                // 0.41 and so sits in the cone, not on its edge.
                Pivot = Table + new Vector3(0.33f, 0.37f, -0.02f),
                Triangles = 160,
            },
    ];

    /// <summary>
    /// The disc would run through the walls: 0.52 + 0.74 = 1.26 in x, where the block ends at 1.18.
    /// Within trims it to the room. Its top lies at -0.01 + 0.035 = 0.025 above the tub's foot, the
    /// height at which both white rings are painted.
    /// </summary>
    static Shape Rink()
        => Drum(Tub - new Vector3(0, 0.01f, 0), 0.035f, 0.74f, 0.7f, 0.012f)
            .Within(Block(0, Floor, 0, 2.36f, 0.3f, 1.98f), 0.01f)
            .In(Frost)
            .Paint(Ring(Tub + new Vector3(0, 0.025f, 0), 0.5f, 0.014f), Color.White, 0.01f)
            .Paint(Ring(Tub + new Vector3(0.03f, 0.025f, 0.01f), 0.58f, 0.01f), Color.White, 0.01f);

    /// <summary>
    /// The ball's lowest point, 0.08 - 0.058 = 0.022, lies below the cup's rim at 0.05, so the ice
    /// cream sits inside.
    /// </summary>
    static Shape Scoop(Vector3 foot, Color color)
        => Drum(foot, 0.05f, 0.05f, 0.07f, 0.012f).In(Color.White).Join(Ball(foot + new Vector3(0, 0.08f, 0), 0.058f).In(color), 0.005f);

    static IEnumerable<Shape> Ice()
    {
        // Seven steps of 51 degrees end at 306 and leave 54 to close the ring, so the gaps look
        // even; another count needs another step. The radius of 0.21 keeps the lumps between the
        // churn (0.14) and the tub's rim (0.3). The tilt grows by 17 degrees a lump, so no two lie
        // alike.
        for (var i = 0; i < 7; i++)
            yield return Block(Vector3.Zero, new(0.09f, 0.07f, 0.08f), 0.015f).In(Frost)
                .Placed(Tub + Vector3.Transform(new Vector3(0, 0.27f, 0.21f), Angles.FromEuler(0, i * 51, 0)), new(i * 17, i * 51, 12));
    }
}
