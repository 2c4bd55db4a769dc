/*
 * Models a café as named parts in one coordinate frame: walls, room, furniture, and pieces with
 * pivots such as the crank, a stool and the tray. Parts puts them together from Furniture and from
 * the helpers below, which build a thing upwards from its foot or around its middle. Counter and
 * Table are floor positions, and the heights added to them are those of the tops: 0.43 for the
 * counter and 0.37 for the table. Cup serves the table, the shelf, the tray, the tool and the
 * product, so a change to it shows in them all.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A counter with a machine that makes coffee cold, a table for guests with cat tongues, and a cake.</summary>
public sealed record CafeInside : ClayModel
{
    static readonly Color Coffee = Color.Hex("#B07A50");

    public static readonly Vector3 Counter = new(0.5f, Floor, -0.32f);
    public static readonly Vector3 Table = new(-0.72f, Floor, 0.36f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.76f, 2.36f, Color.Hex("#CFEBDD")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.76f, 2.36f, Color.Hex("#CFEBDD"), Color.Hex("#E4C29A")),
            .. Window(new(-0.78f, 0.86f, -1.1f), 0.5f, 0.44f),
            .. Menu(new(0.2f, 0.98f, -1.07f)),
        ])
        {
            Triangles = 2700, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Furniture.Counter(Counter, 1.36f, 0.34f, 0.4f, Palette.Teal),
            .. Machine(Counter + new Vector3(0.4f, 0.43f, 0)),
            .. Cake(Table + new Vector3(0.06f, 0.37f, -0.08f)),
            Drum(Table, 0.34f, 0.05f, 0.04f, 0.015f).In(Palette.Wood),
            Drum(Table + new Vector3(0, 0.32f, 0), 0.05f, 0.3f, 0.3f, 0.02f).In(Palette.Cream),
            Drum(Table, 0.03f, 0.16f, 0.16f, 0.01f).In(Palette.Wood),
            Stool(Table + new Vector3(0.1f, 0, 0.44f), Palette.Roof), .. Cup(Table + new Vector3(-0.16f, 0.37f, 0.12f)),
            Furniture.Shelf(new(0.86f, 0.72f, -1.03f), 0.7f),
            .. new[] { 0.62f, 0.8f, 0.98f, 1.14f }.SelectMany(x => Cup(new(x, 0.745f, -1.03f))),
        ]) { Triangles = 5400 },
        new(
            "stool_in",
            Stool(Table + new Vector3(-0.42f, 0, 0.1f), Palette.Sun)) { Pivot = Table + new Vector3(-0.42f, 0, 0.1f), Triangles = 260 },
        new(
            "crank_in",
            Limb(Counter + new Vector3(0.4f, 0.76f, 0), Counter + new Vector3(0.52f, 0.76f, 0), 0.014f)
                .Join(Ball(Counter + new Vector3(0.52f, 0.79f, 0), 0.03f), 0.01f).In(Palette.Ink))
            {
                // The inner end of the crank, on the machine's axis. The hopper's top is at 0.43 +
                // 0.27 + 0.08 = 0.78, so the arm at 0.76 starts inside it and stays attached when
                // it turns about this point.
                Pivot = Counter + new Vector3(0.4f, 0.76f, 0),
                Triangles = 120,
            },
        new("tool_tray", [.. Tray(new(-0.02f, 0.54f, -0.3f))]) { Pivot = new(-0.02f, 0.54f, -0.3f), Triangles = 320 },
        new("tool_cup", [.. Cup(Counter + new Vector3(0.05f, 0.43f, 0))])
        {
            // 0.04 above the cup's foot, the height at which Cup puts the middle of the handle.
            Pivot = Counter + new Vector3(0.05f, 0.47f, 0),
            Triangles = 160,
        },
        new("product_cup", [.. Cup(Vector3.Zero)]) { Triangles = 160 },
    ];

    static IEnumerable<Shape> Cup(Vector3 foot)
    {
        // A ring lies flat until it is turned, so it is stood up at the origin first and moved to
        // the side of the cup after that.
        yield return Drum(foot, 0.075f, 0.036f, 0.05f, 0.012f)
            .Join(Ring(Vector3.Zero, 0.025f, 0.009f).Turned(90, 0, 0).Moved(foot + new Vector3(0.055f, 0.04f, 0)), 0.008f)
            .In(Palette.Cream);
        // The coffee ends at 0.08, just above the rim at 0.075, or the solid cup would hide it.
        // Its radius of 0.042 against 0.05 leaves a cream edge.
        yield return Drum(foot + new Vector3(0, 0.06f, 0), 0.02f, 0.04f, 0.042f, 0.005f).In(Coffee);
    }

    static IEnumerable<Shape> Tray(Vector3 middle) =>
    [
        Drum(middle - new Vector3(0, 0.01f, 0), 0.02f, 0.15f, 0.16f, 0.008f).In(Palette.Roof),
        .. Cup(middle + new Vector3(-0.06f, 0.01f, 0)),
        .. Cup(middle + new Vector3(0.06f, 0.01f, 0.02f)),
    ];

    static IEnumerable<Shape> Machine(Vector3 foot)
    {
        yield return Block(foot + new Vector3(0, 0.14f, 0), new(0.3f, 0.28f, 0.26f), 0.05f).In(Palette.Roof);
        yield return Drum(foot + new Vector3(0, 0.27f, 0), 0.08f, 0.06f, 0.1f, 0.02f).In(Color.Hex("#BFE0E8"));
        yield return Block(foot + new Vector3(0, 0.09f, 0.1f), new(0.2f, 0.12f, 0.1f), 0.02f).In(Palette.Cream);
        yield return Ball(foot + new Vector3(0.08f, 0.21f, 0.13f), 0.02f).In(Palette.Sun);
    }

    static IEnumerable<Shape> Cake(Vector3 foot)
    {
        yield return Drum(foot, 0.02f, 0.16f, 0.16f, 0.008f).In(Palette.Cream);
        // Bands are measured from the world's zero, hence foot.Y in the offset. They repeat every
        // 0.2, more than the cake's height of 0.1, so only the one at 0.07 above the foot falls on
        // it.
        yield return Drum(foot + new Vector3(0, 0.02f, 0), 0.1f, 0.12f, 0.12f, 0.02f).In(Color.Hex("#F7C98B"))
            .Paint(Bands(Vector3.UnitY, 0.2f, 0.025f, foot.Y + 0.07f), Palette.Cream, 0.005f);
        yield return Drum(foot + new Vector3(0, 0.11f, 0), 0.03f, 0.125f, 0.125f, 0.012f).In(Palette.Cream);
        yield return Ball(foot + new Vector3(0, 0.16f, 0), 0.03f).In(Palette.Berry);
    }

    /// <summary>Everything is cold.</summary>
    static IEnumerable<Shape> Menu(Vector3 middle)
    {
        yield return Block(middle, new(0.5f, 0.34f, 0.05f), 0.02f).In(Palette.Wood);
        yield return Block(middle + new Vector3(0, 0, 0.03f), new(0.42f, 0.26f, 0.06f), 0.012f).In(Color.Hex("#6E9C8F"));
        // Lines of writing, as height and length. They share a left end at -0.15 and lie partly
        // sunk in the board, whose face is at 0.06.
        foreach (var (y, width) in ((float, float)[])[(0.07f, 0.28f), (0, 0.2f), (-0.07f, 0.25f)])
            yield return Limb(middle + new Vector3(-0.15f, y, 0.065f), middle + new Vector3(width - 0.15f, y, 0.065f), 0.013f)
                .In(Palette.Cream);
    }
}
