/*
 * Models the inside of a pottery: a wheel with a fresh pot on it, shelves of finished ones, a tub
 * of clay and a bench. Wheel and Bench are the anchors, and Pot makes the glazed pots for shelves,
 * bench and product alike. What lies on the wheel is a part apart from the wheel's base, so it can
 * turn while the base stands still. The cup and its paw are separate products that share one
 * origin.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A wheel that turns, a shelf of pots that are nearly round, and one that is proudly not.</summary>
public sealed record KilnHouseInside : ClayModel
{
    static readonly Color Clay = Color.Hex("#C99A7C"), Glaze = Color.Hex("#5F8F9C");

    public static readonly Vector3 Wheel = new(0.56f, Floor, 0.4f);
    public static readonly Vector3 Bench = new(-0.6f, Floor, 0.42f);

    /// <summary>
    /// Each x in the shelf row yields two pots, one per board, with the upper one shifted by 0.08.
    /// The index i switches the glaze, so neighbours on a board differ. The pots' heights, 0.64 and
    /// 0.97, follow the boards at 0.62 and 0.95. The paw's pads lie at z 0.075 to 0.08 because the
    /// cup's wall is about 0.074 from its axis at height 0.08 and 0.083 at 0.13; reshape Pot and
    /// the pads must follow.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.6f, 2f, Color.Hex("#E6CDB4")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.6f, 2f, Color.Hex("#E6CDB4"), Color.Hex("#B99478")),
            .. Window(new(0.62f, 0.92f, -0.92f), 0.44f, 0.36f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Wheel, 0.2f, 0.24f, 0.12f, 0.04f).In(Palette.Wood),
            .. Table(Bench, 0.9f, 0.42f, 0.34f, Color.Hex("#DDB98F")),
            Shelf(new(-0.5f, 0.62f, -0.86f), 1.1f),
            Shelf(new(-0.5f, 0.95f, -0.86f), 1.1f),
            .. ((float[])[-0.9f, -0.62f, -0.34f, -0.06f])
                .SelectMany(static (x, i) => new[]
                {
                    Pot(new(x, 0.64f, -0.86f), i % 2 == 0 ? Glaze : Palette.Roof),
                    Pot(new(x + 0.08f, 0.97f, -0.86f), i % 2 == 0 ? Palette.Cream : Color.Hex("#8AA77F")),
                }),
            Pot(Bench + new Vector3(0.26f, 0.34f, 0.02f), Glaze),
        ]) { Triangles = 3000 },
        new("clay_in", [
            Drum(new(1.02f, Floor, -0.44f), 0.26f, 0.2f, 0.23f, 0.04f).In(Palette.Wood),
            Egg(1.02f, 0.34f, -0.44f, 0.19f, 0.08f, 0.19f).In(Clay),
        ])
        {
            Pivot = new(1.02f, Floor, -0.44f), Triangles = 300,
        },
        new("pot_in",
            Drum(Wheel + new Vector3(0, 0.2f, 0), 0.04f, 0.23f, 0.23f, 0.015f).In(Color.Hex("#A98A6B")),
            Drum(Wheel + new Vector3(0.012f, 0.24f, 0), 0.2f, 0.09f, 0.13f, 0.04f)
                .Cut(Drum(Wheel + new Vector3(0.012f, 0.32f, 0), 0.2f, 0.07f, 0.1f), 0.02f).In(Clay))
            {
                // The wheel's axis, at the top of its base. The clay pot stands 0.012 beside it,
                // so it wobbles when the part turns. Its hollow has the same offset, which keeps
                // the wall even, and starts at 0.32, leaving a floor 0.08 thick.
                Pivot = Wheel + new Vector3(0, 0.2f, 0),
                Triangles = 320,
            },
        new(
            "tool_brush",
            Limb(Bench + new Vector3(-0.2f, 0.36f, 0.05f), Bench + new Vector3(-0.2f, 0.56f, 0.05f), 0.03f, 0.014f).In(Palette.Wood))
            {
                Pivot = Bench + new Vector3(-0.2f, 0.46f, 0.05f),
                Triangles = 80,
            },
        new("product_cup", Pot(Vector3.Zero, Glaze)) { Triangles = 110 },
        new(
            "product_paw",
            Egg(0, 0.08f, 0.075f, 0.035f, 0.03f, 0.02f).In(Palette.Berry),
            Ball(-0.03f, 0.12f, 0.078f, 0.014f).In(Palette.Berry),
            Ball(0, 0.13f, 0.08f, 0.014f).In(Palette.Berry),
            Ball(0.03f, 0.12f, 0.078f, 0.014f).In(Palette.Berry)) { Triangles = 90 },
    ];

    /// <summary>
    /// The block colours only what it overlaps. It spans 0.125 to 0.195 above the foot, so the top
    /// 0.045 of the 0.17 high pot turns cream all round.
    /// </summary>
    static Shape Pot(Vector3 foot, Color color) => Drum(foot, 0.17f, 0.06f, 0.09f, 0.03f).In(color)
        .Paint(Block(foot + new Vector3(0, 0.16f, 0), new(0.4f, 0.07f, 0.4f), 0), Palette.Cream, 0.015f);
}
