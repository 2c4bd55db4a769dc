/*
 * Models the inside of a honey house as named clay parts, each with its own shapes and, where it
 * has one, its own pivot. Parts spreads the small builders (Pot, Comb, Bee, Dipper) and the shared
 * furniture into one list. Vat and Table are the anchors from which their surroundings are
 * measured. The dipper is modelled where it lies in the room, while product_pot is built around
 * the origin and has no pivot.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A tap with golden honey, pots in rows, and the three landladies, who fly their rounds.</summary>
public sealed record HoneyInside : ClayModel
{
    static readonly Color Honey = Color.Hex("#F0A02E");
    static readonly Color Straw = Color.Hex("#F3C45C");

    /// <summary>
    /// The tap, the honey on top and the pot below the tap are all offsets from this foot, so they
    /// move with it.
    /// </summary>
    public static readonly Vector3 Vat = new(-0.58f, Floor, -0.42f);
    public static readonly Vector3 Table = new(0.3f, Floor, 0.5f);

    public override IEnumerable<Part> Parts() =>
    [
        new("room_in", [.. RoundRoom(new(0, 0, -0.05f), 1.3f, Color.Hex("#FFE3A0"), Color.Hex("#DDB27A"))])
        {
            Triangles = 2200, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(Vat, 0.62f, 0.3f, 0.3f, 0.06f).In(Straw).Paint(Bands(Vector3.UnitY, 0.16f, 0.025f), Palette.Wood, 0.01f),
            Egg(Vat + new Vector3(0, 0.62f, 0), new(0.25f, 0.07f, 0.25f)).In(Honey),
            Limb(Vat + new Vector3(0.1f, 0.2f, 0.26f), Vat + new Vector3(0.13f, 0.2f, 0.38f), 0.03f).In(Palette.Wood),
            Ball(Vat + new Vector3(0.13f, 0.26f, 0.34f), 0.035f).In(Palette.Roof),
            .. Pot(Vat + new Vector3(0.15f, 0, 0.45f)),
            .. Furniture.Table(Table, 0.92f, 0.4f, top: Palette.Cream),
            .. Pot(Table + new Vector3(-0.3f, 0.36f, 0)),
            .. Comb(new(0.62f, 0.86f, -1.02f)),
            Furniture.Shelf(new(0.1f, 0.66f, -1.1f), 1.3f),
        ]) { Triangles = 3000 },
        new("pots_in", [.. Pot(new(1.02f, Floor, -0.36f), 1.5f), .. Pot(new(0.84f, Floor, -0.66f), 1.15f)])
        {
            Pivot = new(0.93f, Floor, -0.5f), Triangles = 460,
        },
        new("bees_in", [.. new[] { 0, 1, 2 }.SelectMany(Bee)]) { Pivot = new(0, 1.14f, -0.25f), Triangles = 420 },
        new("tool_dipper", Dipper()) { Pivot = Table + new Vector3(0.28f, 0.46f, 0), Triangles = 220 },
        new("product_pot", [.. Pot(Vector3.Zero, 0.85f)]) { Triangles = 220 },
    ];

    /// <summary>
    /// Shapes the pot at the origin and lets Placed scale and move each piece alike, so one set of
    /// measurements serves the 0.85 product as well as the 1.5 pot on the floor.
    /// </summary>
    static IEnumerable<Shape> Pot(Vector3 foot, float size = 1f)
    {
        // The egg would reach down to 0.07 - 0.08 = -0.01. The block spans 0 to 0.4 in height and
        // trims it there, which gives the pot a flat foot. The trim comes before Placed, so it
        // scales along.
        yield return Egg(0, 0.07f, 0, 0.085f, 0.08f, 0.085f)
            .Within(Block(0, 0.2f, 0, 1, 0.4f, 1, 0), 0.01f)
            .In(Color.Hex("#DE8F63"))
            .Placed(foot, default, size);
        yield return Drum(0, 0.125f, 0, 0.03f, 0.066f, 0.012f).In(Palette.Cream).Placed(foot, default, size);
        yield return Egg(0, 0.155f, 0, 0.05f, 0.018f, 0.05f).In(Honey).Placed(foot, default, size);
    }

    static IEnumerable<Shape> Comb(Vector3 middle)
    {
        yield return Block(middle, new(0.44f, 0.32f, 0.05f), 0.02f).In(Palette.Wood).Turned(0, 0, 0);
        // Rows of four, with every odd row pushed half a cell (0.045) sideways to make a
        // honeycomb. The integer division i / 4 gives the row: cell 5 is column 1 of row 1, at x =
        // 0.09 - 0.14 + 0.045 = -0.005 and y = 0. Eleven cells leave the last row one short.
        for (var i = 0; i < 11; i++)
            yield return Drum(Vector3.Zero, 0.03f, 0.042f, 0.042f, 0.01f)
                .Turned(90, 0, 0)
                .In(i % 3 == 0 ? Straw : Honey)
                .Moved(middle + new Vector3(i % 4 * 0.09f - 0.14f + i / 4 % 2 * 0.045f, i / 4 * 0.085f - 0.085f, 0.02f));
    }

    static IEnumerable<Shape> Bee(int i)
    {
        // Bee 1 gets a turn of 120 degrees, a height of 0.09 and a distance of 0.72, so the three
        // differ in direction, height and radius.
        var (turn, away) = (i * 120f, new Vector3(0, i * 0.09f, 0.62f + i * 0.1f));
        Shape[] bee =
        [
            Egg(0, 0, 0, 0.06f, 0.042f, 0.042f).In(Palette.Sun).Paint(Bands(Vector3.UnitX, 0.046f, 0.018f), Palette.Ink, 0.004f),
            Egg(0, 0.045f, 0.026f, 0.024f, 0.036f, 0.016f).In(Palette.Cream),
            Egg(0, 0.045f, -0.026f, 0.024f, 0.036f, 0.016f).In(Palette.Cream),
        ];
        // Moved must come before Placed: the bee is first pushed out along Z, and the turn then
        // swings it around the hub. The hub is the same point as the Pivot of bees_in, so change
        // both together.
        return bee.Select(shape => shape.Moved(away).Placed(new(0, 1.14f, -0.25f), new(0, turn, 0)));
    }

    static Shape Dipper()
    {
        // Same point as the Pivot of tool_dipper in Parts; keep the two equal.
        var grip = Table + new Vector3(0.28f, 0.46f, 0);
        // The head's centre at 0.22 less its half height of 0.06 is 0.16, just where the stick
        // ends. Each piece is coloured before the Join, so wood and honey stay apart.
        return Limb(grip - new Vector3(0, 0.04f, 0), grip + new Vector3(0, 0.16f, 0), 0.014f).In(Palette.Wood)
            .Join(Egg(grip + new Vector3(0, 0.22f, 0), new(0.045f, 0.06f, 0.045f)).In(Honey)
                .Paint(Bands(Vector3.UnitY, 0.03f, 0.01f), Palette.Wood, 0.004f), 0.01f);
    }
}
