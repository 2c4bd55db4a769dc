using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses.Insides;

/// <summary>
/// What the rooms of all houses are put together from. One looks in from the front, along -z, so the back wall is the
/// highest, and whoever works there stands between it and the eye.
/// </summary>
static class Furniture
{
    /// <summary>Where feet stand.</summary>
    public const float Floor = 0.08f;

    static readonly Color Plank = Color.Hex("#D9AE7C");
    static readonly Color Straw = Color.Hex("#EBCB85");
    static readonly Color Glass = Color.Hex("#BFE8F5");

    /// <summary>A floor of planks and a panelled back wall; <see cref="SideWalls"/> belong to them.</summary>
    public static IEnumerable<Shape> Room(Vector3 middle, float width, float depth, Color wall, Color? floor = null, float height = 1.32f)
    {
        var back = middle.Z - depth / 2f;
        foreach (var plank in Planks(middle, width, _ => depth, floor ?? Plank))
            yield return plank;
        yield return Block(middle.X, height / 2f, back + 0.05f, width, height, 0.1f, 0.04f).In(wall);
        yield return Block(middle.X, 0.22f, back + 0.1f, width - 0.06f, 0.44f, 0.12f, 0.02f).In(Panel(wall));
        yield return Block(middle.X, 0.46f, back + 0.1f, width - 0.04f, 0.07f, 0.17f, 0.025f).In(Palette.Cream);
        yield return Block(middle.X, height, back + 0.05f, width + 0.04f, 0.08f, 0.16f, 0.035f).In(Palette.Cream);
    }

    /// <summary>
    /// They fall off towards the front. Each is a part of its own: it fades where it stands between the eye and the room.
    /// </summary>
    public static IEnumerable<Part> SideWalls(Vector3 middle, float width, float depth, Color wall, float height = 1.32f)
    {
        var back = middle.Z - depth / 2f;
        foreach (var (name, side) in ((string, float)[])[
            (FacilityControlBase.SplitWallPrefix_Left, 1f),
            (FacilityControlBase.SplitWallPrefix_Right, -1f),
        ])
        {
            var x = middle.X + side * (width / 2f - 0.05f);
            yield return new(
                name, SideWall(x, back, depth, height).In(wall),
                Block(x, 0.1f, back + depth * 0.32f, 0.13f, 0.2f, depth * 0.62f, 0.03f).In(Panel(wall))) { Triangles = 240, Shade = 0.4f };
        }
    }

    static Color Panel(Color wall) => Color.Lerp(wall, Palette.Wood, 0.42f);

    /// <summary>Side by side along z, in two tones; each as long as the floor is there.</summary>
    static IEnumerable<Shape> Planks(Vector3 middle, float width, Func<float, float> lengthAt, Color color)
    {
        var (count, dark) = ((int)MathF.Round(width / 0.3f), Color.Lerp(color, Palette.Wood, 0.28f));
        for (var i = 0; i < count; i++)
        {
            var x = width * ((i + 0.5f) / count - 0.5f);
            yield return Block(middle + new Vector3(x, Floor / 2f, 0), new(width / count - 0.004f, Floor, lengthAt(x)), 0.018f)
                .In(i % 2 == 0 ? color : dark);
        }
    }

    /// <summary>Highest at the back, and only a skirting in front.</summary>
    static Shape SideWall(float x, float back, float depth, float height)
        => Slab(
            0, 0.1f, 0.04f, new(0, 0), new(depth * 0.62f, 0), new(depth * 0.62f, 0.16f), new(depth * 0.3f, height * 0.62f),
            new(0, height))
            .Turned(0, -90, 0).Moved(x, 0, back);

    /// <summary>The same in a round house: a round floor and half a wall behind it.</summary>
    public static IEnumerable<Shape> RoundRoom(Vector3 middle, float radius, Color wall, Color? floor = null, float height = 1.32f)
    {
        foreach (var plank in Planks(middle, radius * 2f, x => 2f * MathF.Sqrt(MathF.Max(radius * radius - x * x, 0.02f)), floor ?? Plank))
            yield return plank;
        // The wall is made of staves, the highest in the middle.
        const int staves = 13;
        var width = radius * 2f * MathF.Tan(MathF.PI / 180f * 7.6f);
        for (var i = 0; i < staves; i++)
        {
            var turn = 180f + (i - staves / 2) * 15f;
            var high = height * (1f - 0.62f * MathF.Pow(MathF.Abs(i - staves / 2) / (staves / 2f), 2.2f));
            yield return Block(0, high / 2f, radius - 0.05f, width, high, 0.09f, 0.03f)
                .In(i % 2 == 0 ? wall : Color.Lerp(wall, Color.White, 0.3f)).Placed(middle, new(0, turn, 0));
            yield return Block(0, 0.17f, radius - 0.1f, width - 0.02f, 0.34f, 0.05f, 0.015f).In(Panel(wall))
                .Placed(middle, new(0, turn, 0));
        }
    }

    /// <summary>A window that shows a bit of sky, for a wall that faces the front.</summary>
    public static IEnumerable<Shape> Window(Vector3 middle, float width = 0.42f, float height = 0.42f)
    {
        yield return Block(middle, new(width + 0.1f, height + 0.1f, 0.08f), 0.03f).In(Palette.Cream);
        yield return Block(middle, new(width, height, 0.11f), 0.02f).In(Glass)
            .Paint(Bands(new(1, 1, 0), 0.4f, 0.08f, 0.05f), Color.White, 0.02f);
        yield return Block(middle, new(0.035f, height, 0.14f), 0.01f).In(Palette.Cream);
        yield return Block(middle - new Vector3(0, height / 2f + 0.05f, -0.05f), new(width + 0.16f, 0.05f, 0.14f), 0.02f).In(Palette.Wood);
    }

    public static IEnumerable<Shape> Table(Vector3 foot, float width, float depth, float height = 0.36f, Color? top = null)
    {
        yield return Block(foot + new Vector3(0, height - 0.035f, 0), new(width, 0.07f, depth), 0.03f).In(top ?? Palette.Cream);
        foreach (var (x, z) in ((float, float)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
            yield return Limb(
                foot + new Vector3(x * (width / 2f - 0.07f), 0, z * (depth / 2f - 0.06f)),
                foot + new Vector3(x * (width / 2f - 0.07f), height - 0.05f, z * (depth / 2f - 0.06f)), 0.032f).In(Palette.Wood);
    }

    /// <summary>A closed counter with two drawers in front.</summary>
    public static IEnumerable<Shape> Counter(Vector3 foot, float width, float depth, float height, Color color)
    {
        yield return Block(foot + new Vector3(0, height / 2f, 0), new(width, height, depth), 0.04f).In(color);
        yield return Block(foot + new Vector3(0, height, 0), new(width + 0.06f, 0.06f, depth + 0.06f), 0.025f).In(Palette.Cream);
        foreach (var x in (float[])[-width / 4f, width / 4f])
        {
            yield return Block(foot + new Vector3(x, height * 0.6f, depth / 2f), new(width / 2f - 0.08f, height * 0.4f, 0.03f), 0.012f)
                .In(Color.Lerp(color, Color.White, 0.3f));
            yield return Ball(foot + new Vector3(x, height * 0.6f, depth / 2f + 0.02f), 0.022f).In(Palette.Sun);
        }
    }

    /// <summary>A board on the wall, to put small things on.</summary>
    public static Shape Shelf(Vector3 middle, float width) => Block(middle, new(width, 0.045f, 0.2f), 0.018f).In(Palette.Wood);

    public static IEnumerable<Shape> Crate(Vector3 foot, float width, Color color, float depth = 0.3f, float height = 0.2f)
    {
        var box = Block(foot + new Vector3(0, height / 2f, 0), new(width, height, depth), 0.025f)
            .Cut(Block(foot + new Vector3(0, height * 0.7f, 0), new(width - 0.07f, height, depth - 0.07f), 0.01f), 0.01f);
        yield return box.In(color).Paint(Bands(Vector3.UnitY, 0.09f, 0.012f, foot.Y + 0.05f), Color.Lerp(color, Palette.Ink, 0.3f), 0.01f);
    }

    public static Shape Basket(Vector3 foot, float radius, float height = 0.18f)
        => Drum(foot, height, radius * 0.82f, radius, 0.03f)
            .Cut(Drum(foot + new Vector3(0, 0.05f, 0), height, radius * 0.74f, radius * 0.9f, 0.02f), 0.02f)
            .In(Straw).Paint(Bands(Vector3.UnitY, 0.06f, 0.016f, foot.Y), Color.Lerp(Straw, Palette.Wood, 0.6f), 0.01f);

    public static IEnumerable<Shape> Sack(Vector3 foot, Color color, float size = 1f)
    {
        yield return Egg(0, 0.15f, 0, 0.15f, 0.17f, 0.13f)
            .Join(Drum(0, 0.27f, 0, 0.1f, 0.07f, 0.03f), 0.06f)
            .Within(Block(0, 0.4f, 0, 1, 0.8f, 1), 0.03f)
            .In(color)
            .Placed(foot, default, size);
        yield return Ring(new(0, 0.29f, 0), 0.06f, 0.016f).In(Palette.Roof).Placed(foot, default, size);
    }

    public static IEnumerable<Shape> Jar(Vector3 foot, Color content, float size = 1f)
    {
        yield return Drum(0, 0, 0, 0.13f, 0.062f, 0.025f).In(content).Placed(foot, default, size);
        yield return Drum(0, 0.12f, 0, 0.035f, 0.055f, 0.012f).In(Palette.Cream).Placed(foot, default, size);
    }

    /// <summary>Some jars in a row, each with something else in it.</summary>
    public static IEnumerable<Shape> Jars(Vector3 first, float step, params Color[] contents)
        => contents.SelectMany((content, i) => Jar(first + new Vector3(i * step, 0, 0), content));

    public static IEnumerable<Shape> Barrel(Vector3 foot, float height = 0.4f, float radius = 0.17f, Color? content = null)
    {
        yield return Drum(foot, height, radius, radius, 0.04f)
            .Join(Egg(foot + new Vector3(0, height / 2f, 0), new(radius * 1.12f, height * 0.42f, radius * 1.12f)), 0.06f)
            .In(Color.Hex("#C08A58")).Paint(Bands(Vector3.UnitY, height * 0.5f, 0.04f, foot.Y + height * 0.25f), Palette.Ink, 0.01f);
        if (content is { } color)
            yield return Drum(foot + new Vector3(0, height - 0.03f, 0), 0.045f, radius * 0.82f, radius * 0.82f, 0.015f).In(color);
    }

    public static Shape Stool(Vector3 foot, Color color, float height = 0.2f) => Drum(foot, height, 0.1f, 0.13f, 0.04f).In(color);
    public static Shape Rug(Vector3 middle, float radius, Color color) => Drum(middle, 0.018f, radius, radius, 0.008f).In(color)
        .Paint(Ring(middle, radius * 0.75f, 0.03f).Grown(0.01f), Palette.Cream, 0.01f);
}
