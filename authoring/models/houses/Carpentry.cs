using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses;

/// <summary>What all houses are put together from. Fronts look along +z.</summary>
static class Carpentry
{
    static readonly Color Glass = Color.Hex("#A9E3E6");
    static readonly Color Shine = Color.Hex("#DDF6F3");
    static readonly Color Timber = Color.Hex("#C79262");

    /// <summary>A felt-covered box on a wooden plinth.</summary>
    public static IEnumerable<Shape> Walls(Vector3 foot, float width, float height, float depth, Color color) =>
    [
        Block(foot + new Vector3(0, height / 2f, 0), new(width, height, depth), 0.12f).In(color),
        Plinth(foot, width, depth),
    ];

    /// <summary>The same with a gable in front and behind, for a pitched roof.</summary>
    public static IEnumerable<Shape> GabledWalls(Vector3 foot, float width, float height, float rise, float depth, Color color)
    {
        var eaves = foot.Y + height;
        yield return Gables(foot, width, eaves, eaves + rise, depth).In(color);
        yield return Plinth(foot, width, depth);
    }

    /// <summary>Such walls alone, up to the heights of the eaves and the ridge.</summary>
    public static Shape Gables(Vector3 foot, float width, float eaves, float ridge, float depth)
    {
        var (left, right) = (foot.X - width / 2f, foot.X + width / 2f);
        return Slab(foot.Z, depth, 0.08f, new(left, foot.Y), new(right, foot.Y), new(right, eaves), new(foot.X, ridge), new(left, eaves));
    }

    static Shape Plinth(Vector3 foot, float width, float depth)
        => Block(foot + new Vector3(0, 0.11f, 0), new(width + 0.12f, 0.26f, depth + 0.12f), 0.06f).In(Timber);

    /// <summary>A pitched roof of thick overlapping felt strips, its ridge along z. Width and depth are those of the eaves.</summary>
    public static IEnumerable<Shape> Roof(Vector3 eaves, float width, float rise, float depth, Color color, int rows = 3)
    {
        var half = width / 2f;
        var slope = MathF.Atan2(rise, half) * Angles.ToDegrees;
        var length = MathF.Sqrt(rise * rise + half * half);
        var strip = length / rows;
        for (var i = 0; i < rows; i++)
        {
            var t = (i + 0.5f) / rows;
            var tone = i % 2 == 0 ? color : Color.Lerp(color, Color.White, 0.16f);
            // Each strip lies a little steeper than the slope, so that it covers the next lower one.
            yield return Block(Vector3.Zero, new(strip * 1.3f, 0.2f, depth + i * 0.02f), 0.09f).In(tone)
                .Placed(eaves + new Vector3(half * (1f - t), rise * t + 0.02f * i, 0), new(0, 0, -slope + 5f)).Twice();
        }
        yield return Limb(
            eaves + new Vector3(0, rise + 0.1f, -depth / 2f - 0.02f), eaves + new Vector3(0, rise + 0.1f, depth / 2f + 0.02f),
            0.13f).In(Color.Lerp(color, Color.White, 0.25f));
    }

    /// <summary>
    /// The names of parts that live along with the house: its front door, its
    /// shutters, and its windows when there is light behind them.
    /// </summary>
    public const string Leaf = "front_door", Shut = "shutter", Lit = "lights";

    /// <summary>
    /// A frame with a round top, a step before it, and warm light behind. <paramref
    /// name="foot"/> lies on the wall; <see cref="FrontDoor"/> belongs to it.
    /// </summary>
    public static IEnumerable<Shape> Doorway(Vector3 foot, float width = 0.72f, float height = 1.2f)
    {
        yield return Arch(foot, width + 0.2f, height + 0.1f, 0.16f).In(Palette.Cream);
        yield return Arch(foot, width - 0.02f, height, 0.18f).In(Color.Hex("#E9B878"))
            .Paint(Arch(foot + new Vector3(0, 0.1f, 0), width - 0.2f, height - 0.2f, 0.4f), Color.Hex("#FFD98E"), 0.1f);
        yield return Block(foot + new Vector3(0, 0.05f, 0.18f), new(width + 0.3f, 0.12f, 0.42f), 0.05f).In(Palette.Stone);
    }

    /// <summary>With a small window and a knob. It turns about its left side.</summary>
    public static Part FrontDoor(Vector3 foot, Color color, float width = 0.72f, float height = 1.2f)
    {
        var (sill, round) = (foot + new Vector3(0, 0.12f, 0.05f), height - width / 2f);
        var glass = foot + new Vector3(0, round - 0.02f, 0.09f);
        return new(Leaf,
            Arch(sill, width, height - 0.12f, 0.14f).In(color)
                .Paint(Bands(Vector3.UnitX, width / 3f, 0.025f, foot.X + width / 6f), Color.Lerp(color, Palette.Ink, 0.3f), 0.02f),
            Drum(Vector3.Zero, 0.08f, 0.17f, 0.17f, 0.03f).In(Palette.Cream).Placed(glass, new(90, 0, 0)),
            Drum(Vector3.Zero, 0.1f, 0.115f, 0.115f, 0.02f).In(Glass).Placed(glass, new(90, 0, 0)),
            Ball(foot + new Vector3(width * 0.33f, height * 0.4f, 0.15f), 0.05f).In(Palette.Sun))
            {
                Pivot = foot + new Vector3(-width / 2f, 0, 0.08f),
                Triangles = 420,
            };
    }

    /// <summary>Somebody is at work: one sees it from everywhere.</summary>
    public static Part Lights(params (Vector3 Middle, float Width, float Height)[] windows)
        => new(Lit, [.. windows.Select(static window => Block(
            window.Middle + new Vector3(0, 0, 0.01f), new(window.Width, window.Height, 0.2f), 0.02f).In(Color.Hex("#FFE08A")))])
        {
            Triangles = 40 * windows.Length, Shade = 0.1f,
        };

    /// <summary>Rolled down while nobody serves.</summary>
    public static Part Shutter(Vector3 middle, float width, float height, Color color)
        => new(Shut, Block(middle + new Vector3(0, 0, 0.05f), new(width + 0.06f, height + 0.06f, 0.22f), 0.03f).In(color)
            .Paint(Bands(Vector3.UnitY, 0.11f, 0.03f), Color.Lerp(color, Color.White, 0.45f), 0.01f)) { Triangles = 60 };

    static Shape Arch(Vector3 foot, float width, float height, float depth)
    {
        var radius = width / 2f;
        return Block(foot + new Vector3(0, (height - radius) / 2f, 0), new(width, height - radius, depth), 0.03f)
            .Join(
                Drum(Vector3.Zero, depth, radius, radius, 0.03f).Placed(foot + new Vector3(0, height - radius, -depth / 2f), new(90, 0, 0)),
                0f);
    }

    /// <summary>A window with bars, a sill and, if wanted, a box of flowers.</summary>
    public static IEnumerable<Shape> Window(Vector3 middle, float width = 0.6f, float height = 0.6f, Color? flowers = null)
    {
        yield return Block(middle, new(width + 0.18f, height + 0.18f, 0.16f), 0.06f).In(Palette.Cream);
        yield return Block(middle, new(width, height, 0.2f), 0.03f).In(Glass).Paint(Bands(new(1, 1, 0), 0.5f, 0.12f, 0.1f), Shine, 0.02f);
        yield return Block(middle + new Vector3(0, 0, 0.02f), new(0.05f, height, 0.2f), 0.02f).In(Palette.Cream);
        yield return Block(middle + new Vector3(0, 0, 0.02f), new(width, 0.05f, 0.2f), 0.02f).In(Palette.Cream);
        if (flowers is not { } color)
            yield break;
        var box = middle + new Vector3(0, -height / 2f - 0.1f, 0.16f);
        yield return Block(box, new(width + 0.24f, 0.17f, 0.24f), 0.05f).In(Palette.Wood);
        for (var i = -1; i <= 1; i++)
        {
            yield return Ball(box + new Vector3(i * width * 0.36f, 0.12f, 0), 0.12f).In(Palette.Leaf);
            yield return Ball(box + new Vector3(i * width * 0.36f + 0.02f, 0.2f, 0.06f), 0.07f).In(color);
        }
    }

    /// <summary>A window behind and one to either side, for whoever looks at a house from there.</summary>
    /// <param name="middle">Between the walls, as high as the windows.</param>
    /// <param name="width">From side to side.</param>
    /// <param name="depth">From front to back.</param>
    public static IEnumerable<Shape> Outlook(Vector3 middle, float width, float depth)
        => [.. Behind(middle, depth), .. new[] { 90f, -90f }.SelectMany(turn => Facing(turn, middle, width))];

    /// <summary>That behind alone.</summary>
    public static IEnumerable<Shape> Behind(Vector3 middle, float depth) => Facing(180, middle, depth);

    static IEnumerable<Shape> Facing(float turn, Vector3 middle, float size)
        => Window(new(0, 0, size / 2f), 0.56f, 0.56f).Select(shape => shape.Turned(0, turn, 0).Moved(middle));

    /// <summary>Two windows in a round wall, so many degrees to the left and to the right of the door.</summary>
    public static IEnumerable<Shape> SideWindows(Vector3 middle, float width, float height, float degrees)
        => new[] { degrees, -degrees }.SelectMany(turn => Window(middle, width, height).Select(shape => shape.Turned(0, turn, 0)));

    /// <summary>A cloth roof over a shop window, in stripes with a wavy hem. <paramref name="top"/> lies on the wall.</summary>
    public static IEnumerable<Shape> Awning(Vector3 top, float width, Color color, float reach = 0.7f, int stripes = 7)
    {
        var stripe = width / stripes;
        for (var i = 0; i < stripes; i++)
        {
            var (x, cloth) = (top.X - width / 2f + stripe * (i + 0.5f), i % 2 == 0 ? color : Palette.Cream);
            yield return Block(0, 0, reach / 2f, stripe + 0.01f, 0.07f, reach, 0.03f).In(cloth).Placed(new(x, top.Y, top.Z), new(28, 0, 0));
            yield return Drum(Vector3.Zero, 0.06f, stripe / 2f, stripe / 2f, 0.02f).In(cloth)
                .Placed(new(x, top.Y - reach * 0.47f, top.Z + reach * 0.86f), new(90, 0, 0));
        }
    }
}
