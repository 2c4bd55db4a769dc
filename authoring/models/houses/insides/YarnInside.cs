using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A spinning wheel, a scarf that nobody ends, and balls of wool that nobody can resist.</summary>
public sealed record YarnInside : ClayModel
{
    public static readonly Vector3 Wheel = new(0.62f, Floor, 0.38f);
    public static readonly Vector3 Hub = Wheel + new Vector3(0, 0.36f, 0);

    /// <summary>For whoever has finished a scarf.</summary>
    public static readonly Vector3 Glass = new(0.04f, 0.34f, -1.14f);
    public const float GlassWidth = 0.4f, GlassHeight = 0.42f;

    /// <summary>From which a scarf hangs.</summary>
    public static readonly Vector3 Needle = new(0.98f, 0.56f, -0.72f);

    public override IEnumerable<Part> Parts() =>
    [
        new("room_in", [
            .. RoundRoom(new(0, 0, -0.05f), 1.36f, Color.Hex("#E9D7F3"), Color.Hex("#E2BF98")),
            .. Window(new(0, 0.98f, -1.27f), 0.34f, 0.34f),
            Rug(new(-0.5f, Floor, 0.3f), 0.46f, Palette.Berry),
        ])
        {
            Triangles = 2300, Shade = 0.4f,
        },
        new("things_in",
        [
            .. new[] { -0.1f, 0.1f }.Select(z => Limb(Wheel + new Vector3(0, 0, z), Hub + new Vector3(0, 0, z), 0.028f).In(Palette.Wood)),
            Block(Wheel + new Vector3(-0.08f, 0.03f, 0), new(0.5f, 0.06f, 0.3f), 0.025f).In(Palette.Wood),
            Furniture.Shelf(new(0, 0.62f, -1.12f), 1.4f),
            .. new (float X, Color Wool)[]
            {
                (-0.54f, Palette.Sun), (-0.27f, Palette.Teal), (0f, Palette.Roof), (0.27f, Palette.Mint), (0.54f, Palette.Plum),
            }.Select(
                ball => Wool(new(ball.X, 0.74f, -1.12f), ball.Wool, 0.1f)),
            Limb(Needle + new Vector3(-0.2f, 0, 0), Needle + new Vector3(0.16f, 0, 0), 0.02f).In(Palette.Wood),
        ]) { Triangles = 3000 },
        new(
            "mirror_in",
            Block(Glass - new Vector3(0, 0, 0.03f), new(GlassWidth + 0.07f, GlassHeight + 0.07f, 0.04f), 0.018f).In(Palette.Sun),
            Block(Glass - new Vector3(0, 0, 0.016f), new(GlassWidth, GlassHeight, 0.03f), 0.006f).In(Palette.Sky)
                .Paint(Bands(new(1, 0.8f, 0), 0.5f, 0.07f, 0.1f), Color.White, 0.02f))
            {
                Pivot = Glass - new Vector3(0, GlassHeight / 2f, 0),
                Triangles = 160,
            },
        new("basket_in", [
            Basket(new(-1.0f, Floor, -0.46f), 0.24f, 0.22f),
            Wool(new(-1.06f, 0.28f, -0.48f), Palette.Teal, 0.12f),
            Wool(new(-0.92f, 0.28f, -0.42f), Palette.Sun, 0.11f),
        ])
        {
            Pivot = new(-1f, Floor, -0.46f), Triangles = 520,
        },
        new("wheel_in", [
            Ring(Vector3.Zero, 0.25f, 0.026f).Turned(90, 0, 0).In(Palette.Roof).Moved(Hub),
            .. new[] { 0, 60, 120 }.Select(
                turn => Limb(new(0, -0.24f, 0), new(0, 0.24f, 0), 0.014f).In(Palette.Cream).Placed(Hub, new(0, 0, turn))),
            Ball(Hub + new Vector3(0, 0, 0.03f), 0.035f).In(Palette.Sun),
        ])
        {
            Pivot = Hub, Triangles = 500,
        },
        new(
            "toy_in",
            Wool(new(-0.5f, Floor + 0.13f, 0.78f), Palette.Berry, 0.13f)) { Pivot = new(-0.5f, Floor + 0.13f, 0.78f), Triangles = 200 },
        new("tool_knitting", [.. Knitting(new(-0.98f, 0.46f, -0.34f))]) { Pivot = new(-0.98f, 0.46f, -0.34f), Triangles = 420 },
        new("product_wool", Wool(new(0, 0.08f, 0), Palette.Plum, 0.08f)) { Triangles = 140 },
    ];

    static Shape Wool(Vector3 middle, Color color, float radius)
        => Ball(Vector3.Zero, radius)
            .In(color)
            .Paint(Bands(new(1, 1.3f, 0.2f), radius * 0.42f, radius * 0.12f), Color.Lerp(color, Palette.Ink, 0.25f), 0.006f)
            .Moved(middle);

    /// <summary>Two needles and what hangs between them.</summary>
    static IEnumerable<Shape> Knitting(Vector3 grip)
    {
        yield return Limb(grip + new Vector3(-0.05f, -0.02f, 0.02f), grip + new Vector3(0.12f, 0.16f, 0.05f), 0.011f)
            .Join(Ball(grip + new Vector3(0.12f, 0.16f, 0.05f), 0.022f), 0.004f).In(Palette.Roof);
        yield return Limb(grip + new Vector3(0.05f, -0.02f, 0.02f), grip + new Vector3(-0.12f, 0.16f, 0.05f), 0.011f)
            .Join(Ball(grip + new Vector3(-0.12f, 0.16f, 0.05f), 0.022f), 0.004f).In(Palette.Sun);
        yield return Block(grip + new Vector3(0, -0.12f, 0.04f), new(0.18f, 0.24f, 0.035f), 0.015f).In(Palette.Plum)
            .Paint(Bands(Vector3.UnitY, 0.09f, 0.035f), Palette.Cream, 0.005f);
    }
}
