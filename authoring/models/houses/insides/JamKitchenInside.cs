/*
 * Models the inside of a jam kitchen around two anchors, the copper Pot and the Table. Parts keeps
 * the fixed furniture together and gives the jam, the crate, the spoon and a single berry parts of
 * their own, each with a pivot. Berry makes one strawberry, and Berries heaps five of them for
 * both the table and the crate. The pot, the jam and the spoon share heights that have to fit each
 * other.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A copper pot as big as a cat, a table red with strawberries, and jars that wander along the wall.</summary>
public sealed record JamKitchenInside : ClayModel
{
    static readonly Color Copper = Color.Hex("#E8935F");
    static readonly Color Jam = Color.Hex("#E8476A");

    /// <summary>
    /// The bowl is hollowed from 0.3 above this foot up through its rim at 0.42. The jam fills it
    /// from 0.3 to 0.35, so a change to the hollow needs the same change in jam_in.
    /// </summary>
    public static readonly Vector3 Pot = new(0.56f, Floor, 0.34f);
    public static readonly Vector3 Table = new(-0.56f, Floor, 0.42f);

    public override IEnumerable<Part> Parts() =>
    [
        new("room_in", [
            .. RoundRoom(new(0, 0, -0.05f), 1.36f, Color.Hex("#FFD9D6"), Color.Hex("#F0C9A0")),
            .. Window(new(0.12f, 0.98f, -1.27f), 0.34f, 0.34f),
        ])
        {
            Triangles = 2200, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Pot, 0.1f, 0.2f, 0.2f, 0.03f).In(Palette.Ink), Drum(Pot + new Vector3(0, 0.08f, 0), 0.34f, 0.26f, 0.3f, 0.05f)
                .Cut(Drum(Pot + new Vector3(0, 0.3f, 0), 0.3f, 0.25f, 0.27f, 0.02f), 0.02f).In(Copper),
            .. Furniture.Table(Table, 0.78f, 0.4f, top: Color.Hex("#FFF0E6")), .. Berries(Table + new Vector3(-0.14f, 0.36f, 0)),
            Furniture.Shelf(new(0, 0.62f, -1.12f), 1.5f), .. Sack(new(-0.98f, Floor, -0.5f), Palette.Cream),
        ]) { Triangles = 2900 },
        new("crate_in", [.. Crate(new(0.98f, Floor, -0.42f), 0.36f, Palette.Wood), .. Berries(new(0.98f, 0.2f, -0.42f))])
        {
            Pivot = new(0.98f, Floor, -0.42f), Triangles = 420,
        },
        new(
            "jam_in",
            Drum(Pot + new Vector3(0, 0.3f, 0), 0.05f, 0.25f, 0.26f, 0.02f)
                .Join(Ball(Pot + new Vector3(0.08f, 0.34f, 0.06f), 0.06f), 0.05f)
                .Join(Ball(Pot + new Vector3(-0.1f, 0.34f, -0.03f), 0.05f), 0.05f)
                .In(Jam))
            {
                // The floor of the hollow, where the jam begins. The higher of the two bubbles
                // tops out at 0.34 + 0.06 = 0.40, still under the rim.
                Pivot = Pot + new Vector3(0, 0.3f, 0), Triangles = 260,
            },
        new("tool_spoon", Spoon()) { Pivot = Pot + new Vector3(0.1f, 0.72f, 0), Triangles = 200 },
        new(
            "tool_berry",
            Berry(Table + new Vector3(0.22f, 0.4f, 0.05f), 1.25f)) { Pivot = Table + new Vector3(0.22f, 0.4f, 0.05f), Triangles = 120 },
        new("product_jar", [.. Jar(Vector3.Zero, Jam, 1.25f)]) { Triangles = 160 },
    ];

    /// <summary>
    /// Built upright at the origin, thick at the top and narrow at the tip, then laid over by the
    /// same tilt for every berry. Jam is applied before the Join, so the leaf keeps its green.
    /// </summary>
    static Shape Berry(Vector3 middle, float size = 1f)
        => Limb(new(0, 0.02f, 0), new(0, -0.035f, 0), 0.045f, 0.022f)
            .In(Jam)
            .Join(Egg(0, 0.06f, 0, 0.03f, 0.012f, 0.03f).In(Palette.Leaf), 0.004f)
            .Placed(middle, new(-65, 25, 0), size);

    static IEnumerable<Shape> Berries(Vector3 middle)
    {
        // Four berries at 0.04 form the bottom layer, and the fifth rests on them at 0.11. Offsets
        // count from the surface that the caller passes in.
        foreach (var (x, y, z) in ((float, float, float)[])[
            (-0.09f, 0.04f, 0.04f), (0.02f, 0.04f, -0.05f), (0.1f, 0.04f, 0.05f), (0, 0.04f, 0.09f), (0.01f, 0.11f, 0.03f),
        ])
            yield return Berry(middle + new Vector3(x, y, z));
    }

    static Shape Spoon()
    {
        // Equal to the Pivot of tool_spoon in Parts; move both or neither.
        var grip = Pot + new Vector3(0.1f, 0.72f, 0);
        // The spoon's bowl is centred at 0.72 - 0.4 = 0.32 above the pot's foot, which puts it in
        // the jam. Colour comes after the Join here, so handle and bowl are one piece of wood.
        return Limb(grip + new Vector3(0, 0.06f, 0), grip - new Vector3(0, 0.36f, 0), 0.022f)
            .Join(Egg(grip - new Vector3(0, 0.4f, 0), new(0.05f, 0.07f, 0.025f)), 0.02f).In(Palette.Wood);
    }
}
