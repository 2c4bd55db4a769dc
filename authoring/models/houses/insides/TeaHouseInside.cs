using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A kettle on a trivet over the embers, mats of straw, and cups in a row.</summary>
public sealed record TeaHouseInside : ClayModel
{
    static readonly Color Iron = Color.Hex("#5D5768"), Green = Color.Hex("#6FA06A");

    public static readonly Vector3 Hearth = new(0.52f, Floor, 0.4f);
    public static readonly Vector3 Table = new(-0.6f, Floor, 0.44f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.5f, 2f, Color.Hex("#F6E7CB")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.5f, 2f, Color.Hex("#F6E7CB"), Color.Hex("#D3C07F")),
            .. Window(new(0.5f, 0.9f, -0.92f), 0.6f, 0.4f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            Block(Hearth + new Vector3(0, 0.05f, 0), new(0.62f, 0.12f, 0.52f), 0.03f).In(Palette.Wood),
            Block(Hearth + new Vector3(0, 0.09f, 0), new(0.48f, 0.08f, 0.38f), 0.02f).In(Color.Hex("#A79FA8")),
            .. Embers(), .. Trivet(),
            .. Furniture.Table(Table, 0.86f, 0.42f, 0.3f, Color.Hex("#B9784F")),
            .. Cups(Table + new Vector3(-0.24f, 0.31f, 0.04f)),
            Shelf(new(-0.5f, 0.62f, -0.86f), 0.9f),
            .. Cups(new(-0.76f, 0.65f, -0.86f)),
            Basket(new(-1f, Floor, -0.46f), 0.2f), Egg(-1f, 0.25f, -0.46f, 0.16f, 0.07f, 0.16f).In(Green),
        ]) { Triangles = 2700 },
        new("sack_in", [.. Sack(new(1f, Floor, -0.5f), Color.Hex("#CFE0B0"))]) { Pivot = new(1f, Floor, -0.5f), Triangles = 240 },
        new("kettle_in",
            Egg(Hearth + new Vector3(0, 0.34f, 0), new(0.17f, 0.13f, 0.17f))
                .Join(Limb(Hearth + new Vector3(0.13f, 0.34f, 0), Hearth + new Vector3(0.26f, 0.44f, 0), 0.035f, 0.02f), 0.03f)
                .In(Iron),
            Ball(Hearth + new Vector3(0, 0.48f, 0), 0.035f).In(Palette.Roof))
            {
                Pivot = Hearth + new Vector3(0, 0.21f, 0),
                Triangles = 380,
            },
        new("tool_cup", Drum(Table + new Vector3(0.26f, 0.31f, 0.06f), 0.13f, 0.05f, 0.065f, 0.015f).In(Green))
        {
            Pivot = Table + new Vector3(0.26f, 0.37f, 0.06f),
            Triangles = 90,
        },
        new(
            "tool_whisk",
            Limb(Table + new Vector3(0.06f, 0.5f, 0.08f), Table + new Vector3(0.06f, 0.36f, 0.08f), 0.018f, 0.04f).In(Color.Hex("#E3B97E")))
            {
                Pivot = Table + new Vector3(0.06f, 0.46f, 0.08f),
                Triangles = 80,
            },
    ];

    static IEnumerable<Shape> Embers()
    {
        foreach (var (x, z) in ((float, float)[])[(-0.08f, 0.03f), (0.07f, -0.04f), (0.02f, 0.08f)])
            yield return Ball(Hearth + new Vector3(x, 0.13f, z), 0.05f).In(Color.Hex("#F2703C"));
    }

    static IEnumerable<Shape> Trivet()
    {
        const float top = 0.225f, radius = 0.15f;
        yield return Ring(Hearth + new Vector3(0, top, 0), radius, 0.016f).In(Iron);
        foreach (var turn in (float[])[0, 120, 240])
        {
            var leg = Vector3.Transform(new(0, 0, radius), Angles.FromEuler(0, turn, 0));
            yield return Limb(Hearth + leg + new Vector3(0, top, 0), Hearth + leg * 1.15f + new Vector3(0, 0.12f, 0), 0.016f).In(Iron);
        }
    }

    static IEnumerable<Shape> Cups(Vector3 first)
    {
        foreach (var (i, color) in ((Color[])[Palette.Cream, Palette.Roof, Palette.Teal]).Index())
            yield return Drum(first + new Vector3(i * 0.16f, 0, 0), 0.11f, 0.045f, 0.06f, 0.015f).In(color);
    }
}
