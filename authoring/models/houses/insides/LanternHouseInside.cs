/*
 * Models the inside of a lantern workshop, from bare frame to finished lamp. Bench carries the
 * ribs of an unpapered lantern, and Table carries the paints, the brush and a glowing lamp. Lamp
 * serves both that tool and the product, in different papers. Parts puts the furniture into one
 * part and gives the paper basket and the tools parts with pivots of their own.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>Pots of paint, paper that sticks to everybody, and finished lanterns that wander along the wall.</summary>
public sealed record LanternHouseInside : ClayModel
{
    static readonly Color Paper = Color.Hex("#F2664E"), Frame = Color.Hex("#D9AE7C"), Glow = Color.Hex("#FFD98A");

    /// <summary>
    /// The bench is 0.28 high and the ribs are centred 0.44 above this foot, so a higher bench
    /// needs higher ribs.
    /// </summary>
    public static readonly Vector3 Bench = new(0.52f, Floor, 0.42f);
    public static readonly Vector3 Table = new(-0.6f, Floor, 0.44f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Color.Hex("#F7CFA0")),
        new("room_in", [.. Room(Vector3.Zero, 2.5f, 2f, Color.Hex("#F7CFA0"), Color.Hex("#C99A6B"))]) { Triangles = 1700, Shade = 0.4f },
        new("things_in",
        [
            .. Furniture.Table(Bench, 0.7f, 0.4f, 0.28f, Palette.Wood),
            .. Ribs(Bench + new Vector3(-0.12f, 0.44f, 0)),
            .. Furniture.Table(Table, 0.86f, 0.42f, 0.3f, Palette.Cream),
            .. Jars(Table + new Vector3(-0.33f, 0.3f, -0.06f), 0.13f, Paper, Palette.Sun, Palette.Teal), Shelf(new(0, 0.56f, -0.86f), 1.9f),
        ]) { Triangles = 2600 },
        new("paper_in", [
            Basket(new(1f, Floor, -0.48f), 0.19f, 0.24f),
            Limb(new(0.96f, 0.2f, -0.5f), new(0.9f, 0.62f, -0.56f), 0.035f).In(Palette.Cream),
            Limb(new(1.04f, 0.2f, -0.46f), new(1.1f, 0.56f, -0.5f), 0.035f).In(Paper),
        ])
        {
            // The foot of the basket. Both rolls start inside it at height 0.2 and lean apart, one
            // to x 0.9 and the other to 1.1.
            Pivot = new(1f, Floor, -0.48f), Triangles = 420,
        },
        new(
            "tool_brush",
            Limb(Table + new Vector3(0.14f, 0.5f, 0.06f), Table + new Vector3(0.14f, 0.36f, 0.06f), 0.013f).In(Palette.Wood),
            Egg(Table + new Vector3(0.14f, 0.33f, 0.06f), new(0.022f, 0.04f, 0.022f)).In(Palette.Ink))
            {
                // A point on the handle, which runs from 0.36 to 0.5. The tip reaches up to 0.33 +
                // 0.04 = 0.37 and so overlaps the wood by 0.01.
                Pivot = Table + new Vector3(0.14f, 0.45f, 0.06f),
                Triangles = 100,
            },
        new("tool_lamp", [.. Lamp(Table + new Vector3(0.3f, 0.42f, 0), Glow)])
        {
            // Sits 0.08 above the lamp's middle, inside the cap, so the lamp hangs from this point
            // when it swings.
            Pivot = Table + new Vector3(0.3f, 0.5f, 0),
            Triangles = 180,
        },
        new("product_lamp", [.. Lamp(new(0, 0.1f, 0), Paper)]) { Triangles = 180 },
    ];

    /// <summary>
    /// Takes the middle of the paper, not its foot. The egg is 0.1 high on either side, so the
    /// product's middle at 0.1 sets it on the ground, and the one on the table at 0.42 ends 0.02
    /// above the 0.3 high top.
    /// </summary>
    static IEnumerable<Shape> Lamp(Vector3 middle, Color paper)
    {
        yield return Egg(middle, new(0.09f, 0.1f, 0.09f)).In(paper).Paint(Bands(Vector3.UnitY, 0.045f, 0.008f), Palette.Ink, 0.004f);
        // Starts inside the paper at 0.075 and ends at 0.115, so only the cap's upper part shows
        // above the egg's top at 0.1.
        yield return Drum(middle + new Vector3(0, 0.075f, 0), 0.04f, 0.05f, 0.05f, 0.01f).In(Palette.Ink);
    }

    /// <summary>A frame that still wants its paper.</summary>
    static IEnumerable<Shape> Ribs(Vector3 middle)
    {
        // Heights and radii mirror each other about the middle: narrow at 0.11 above and below,
        // wide at 0.04. That is what makes the loose rings read as a round lantern.
        foreach (var (height, radius) in ((float, float)[])[(-0.11f, 0.08f), (-0.04f, 0.13f), (0.04f, 0.13f), (0.11f, 0.08f)])
            yield return Ring(middle + new Vector3(0, height, 0), radius, 0.012f).In(Frame);
    }
}
