using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A log on a sawhorse, a stool that is still missing a leg, and boards that come off the big saw.</summary>
public sealed record WoodworksInside : ClayModel
{
    static readonly Color Fresh = Color.Hex("#F0CB9B");
    static readonly Color Bark = Color.Hex("#A9744A");
    static readonly Color Steel = Color.Hex("#C5DCE4");

    public static readonly Vector3 Horse = new(0.62f, Floor, 0.42f);
    public static readonly Vector3 Bench = new(-0.62f, Floor, 0.44f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.66f, 2.3f, Color.Hex("#EFD3A8")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.66f, 2.3f, Color.Hex("#EFD3A8"), Color.Hex("#D9B27E")),
            .. Window(new(-0.62f, 0.9f, -1.06f), 0.4f, 0.36f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Cross(Horse - new Vector3(0.24f, 0, 0)),
            .. Cross(Horse + new Vector3(0.24f, 0, 0)),
            .. Table(Bench, 0.9f, 0.42f, 0.34f, Fresh),
            .. Rack(new(-0.62f, 0.56f, -1.02f)),
            Block(0.66f, 0.3f, -0.78f, 1.16f, 0.44f, 0.42f, 0.05f).In(Palette.Leaf),
            Block(0.66f, 0.53f, -0.78f, 1.2f, 0.05f, 0.46f, 0.02f).In(Palette.Cream),
            .. Shavings(),
        ]) { Triangles = 3000 },
        new("planks_in", [.. new[] { 0, 1, 2 }.Select(
            i => Block(0.04f, 0.12f + i * 0.08f, 0.84f, 0.56f - i * 0.08f, 0.07f, 0.26f, 0.02f).In(i % 2 == 0 ? Fresh : Palette.Wood))])
        {
            Pivot = new(0.04f, Floor, 0.84f), Triangles = 160,
        },
        new(
            "blade_in",
            Drum(Vector3.Zero, 0.02f, 0.17f, 0.17f, 0.008f)
                .Turned(90, 0, 0)
                .Moved(0.66f, 0.58f, -0.77f)
                .In(Steel)
                .Paint(Bands(Vector3.UnitX, 0.12f, 0.02f), Color.White, 0.01f))
            {
                Pivot = new(0.66f, 0.58f, -0.77f), Triangles = 160,
            },
        new(
            "log_in",
            Limb(Horse + new Vector3(-0.42f, 0.37f, 0), Horse + new Vector3(0.42f, 0.37f, 0), 0.085f).In(Bark)
                .Paint(Block(Horse + new Vector3(0, 0.37f, 0), new(0.68f, 1, 1), 0).Grown(0.09f)
                    .Cut(Block(Horse + new Vector3(0, 0.37f, 0), new(0.9f, 1, 1), 0)), Fresh, 0.01f))
            {
                Pivot = Horse + new Vector3(0, 0.3f, 0),
                Triangles = 160,
            },
        new("stool_in", [.. HalfStool(Bench + new Vector3(0.05f, 0.34f, 0.02f))])
        {
            Pivot = Bench + new Vector3(0.05f, 0.34f, 0.02f),
            Triangles = 220,
        },
        new("tool_saw", Saw()) { Pivot = new(1.12f, 0.3f, 0.05f), Triangles = 200 },
        new("tool_hammer", Hammer()) { Pivot = Bench + new Vector3(-0.3f, 0.42f, 0.05f), Triangles = 180 },
        new("product_plank", Block(0, 0.02f, 0, 0.3f, 0.035f, 0.16f, 0.012f).In(Fresh)) { Triangles = 40 },
    ];

    static IEnumerable<Shape> Cross(Vector3 foot)
    {
        yield return Limb(foot + new Vector3(0, 0, -0.16f), foot + new Vector3(0, 0.42f, 0.12f), 0.03f).In(Palette.Wood);
        yield return Limb(foot + new Vector3(0, 0, 0.16f), foot + new Vector3(0, 0.42f, -0.12f), 0.03f).In(Palette.Wood);
    }

    /// <summary>What one needs and never finds.</summary>
    static IEnumerable<Shape> Rack(Vector3 middle)
    {
        yield return Block(middle, new(0.84f, 0.05f, 0.06f), 0.02f).In(Palette.Wood);
        foreach (var (x, color) in ((float, Color)[])[
            (-0.3f, Palette.Roof), (-0.1f, Palette.Teal), (0.1f, Palette.Sun), (0.3f, Palette.Berry),
        ])
        {
            yield return Limb(middle + new Vector3(x, 0.03f, 0.04f), middle + new Vector3(x, -0.1f, 0.04f), 0.02f).In(color);
            yield return Limb(middle + new Vector3(x, -0.1f, 0.04f), middle + new Vector3(x, -0.2f, 0.04f), 0.011f).In(Steel);
        }
    }

    static IEnumerable<Shape> HalfStool(Vector3 foot)
    {
        yield return Drum(foot + new Vector3(0, 0.13f, 0), 0.05f, 0.14f, 0.14f, 0.02f).In(Palette.Sun);
        foreach (var x in (float[])[-0.08f, 0.08f])
            yield return Limb(foot + new Vector3(x, 0.02f, 0.04f), foot + new Vector3(x * 0.8f, 0.14f, 0.02f), 0.02f).In(Fresh);
    }

    static IEnumerable<Shape> Shavings()
    {
        foreach (var (x, z) in ((float, float)[])[(0.4f, 0.86f), (0.86f, 0.78f), (0.6f, 0.95f), (0.3f, 0.1f), (-0.2f, 0.8f)])
            yield return Ring(new(x, Floor + 0.02f, z), 0.035f, 0.012f).In(Fresh);
    }

    static Shape Saw()
    {
        var grip = new Vector3(1.12f, 0.3f, 0.05f);
        return Block(grip + new Vector3(0, 0.0f, 0.26f), new(0.014f, 0.1f, 0.4f), 0.005f).In(Steel)
            .Join(Ring(Vector3.Zero, 0.05f, 0.022f).Turned(0, 0, 90).Moved(grip).In(Palette.Roof), 0.004f);
    }

    static Shape Hammer()
    {
        var grip = Bench + new Vector3(-0.3f, 0.42f, 0.05f);
        return Limb(grip - new Vector3(0, 0.07f, 0), grip + new Vector3(0, 0.16f, 0), 0.018f).In(Palette.Wood)
            .Join(Block(grip + new Vector3(0, 0.2f, 0), new(0.08f, 0.09f, 0.2f), 0.025f).In(Palette.Roof), 0.004f);
    }
}
