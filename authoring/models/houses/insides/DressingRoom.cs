/*
 * Models a dressing room as parts around Spot, where the visitor stands on the rug. Mirror, Rack
 * and Trunk build their shapes around an origin at their own foot; Parts then turns, scales or
 * moves them into the room. Room and SideWalls must get the same Middle, Width, Depth, Wall and
 * height, or the walls no longer meet the floor. The furniture's places are plain numbers that
 * don't follow a change to Depth.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>A tall mirror, a rack full of hats, a trunk and a window: where Mewkins change their clothes.</summary>
public sealed record DressingRoom : ClayModel
{
    /// <summary>Where one stands to be seen from all sides.</summary>
    public static readonly Vector3 Spot = new(0, Floor + 0.02f, 0.1f);

    /// <summary>Wide windows show neither its sides nor where the floor ends.</summary>
    const float Width = 9f, Depth = 5f;
    /// <summary>
    /// Shifted forward so that the back of a room 5 deep stays close, at 1 - 5 / 2 = -1.5. The face
    /// of the back wall is 0.1 in front of that, which the window and the bunting rely on.
    /// </summary>
    static readonly Vector3 Middle = new(0, 0, 1);

    static readonly Color Wall = Color.Hex("#F9CFC4"), Frame = Color.Hex("#E6B25E");

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Middle, Width, Depth, Wall, height: 3.1f),
        new("room", [
            .. Room(Middle, Width, Depth, Wall, Color.Hex("#E4BE92"), height: 3.1f),
            .. Window(new(0.1f, 1.62f, -1.42f), 0.66f, 0.72f),
        ])
        {
            Triangles = 3400, Cell = 0.08f, Shade = 0.4f,
        },
        new("rug", Rug(Spot - new Vector3(0, 0.016f, 0), 0.86f, Palette.Teal)) { Triangles = 1500, Cell = 0.03f },
        new("bunting", [.. Bunting()]) { Triangles = 1500, Shade = 0.3f },
        new("mirror", [
            .. Mirror().Select(static part => part.Placed(new(-0.8f, Floor, -0.92f), new(0, 18, 0), 0.86f)),
        ]) { Triangles = 1500 },
        new("rack", [.. Rack().Select(static part => part.Placed(new(0.74f, Floor, -0.78f), default, 0.76f))]) { Triangles = 2400 },
        new("trunk", [.. Trunk().Select(static part => part.Turned(0, 18, 0).Moved(-0.3f, Floor, -1.12f))]) { Triangles = 1400 },
    ];

    static IEnumerable<Shape> Bunting()
    {
        Color[] colors = [Palette.Sun, Palette.Teal, Palette.Berry, Palette.Sky];
        const int flags = 15;
        for (var i = 0; i < flags; i++)
        {
            // x runs from -2.1 to 2.1 with the eighth flag in the middle. The sine is zero at i =
            // 0, 7 and 14, which gives two swags; at i = 3 the flag hangs about 0.117 lower.
            var (x, sag) = ((i - (flags - 1) / 2f) * 0.3f, MathF.Abs(MathF.Sin(i * MathF.PI / 7f)) * 0.12f);
            yield return Slab(0, 0.03f, 0.008f, new(-0.11f, 0), new(0.11f, 0), new(0, -0.24f)).Moved(x, 2.62f - sag, -1.36f)
                .In(colors[i % colors.Length]);
        }
        yield return Limb(new(-2.3f, 2.62f, -1.37f), new(2.3f, 2.62f, -1.37f), 0.012f).In(Palette.Cream);
    }

    /// <summary>It shows a bit of sky, whoever stands before it.</summary>
    static IEnumerable<Shape> Mirror()
    {
        yield return Egg(0, 0.92f, 0, 0.43f, 0.78f, 0.07f).In(Frame);
        // The glass reaches z = 0.09 and the frame only 0.07, so the sky stands proud of the
        // frame, which shows as a rim around it.
        yield return Egg(0, 0.92f, 0.03f, 0.35f, 0.69f, 0.06f).In(Palette.Sky)
            .Paint(Bands(new(1, 0.8f, 0), 0.9f, 0.12f, 0.1f), Color.White, 0.03f);
        yield return Ball(0, 1.72f, 0, 0.075f).In(Palette.Berry);
        yield return Merge(
            0.02f, Limb(new(0.34f, 0.02f, 0.2f), new(0.4f, 0.9f, 0), 0.035f).Twice(),
            Limb(new(0.38f, 0.02f, -0.2f), new(0.4f, 0.9f, 0), 0.035f).Twice()).In(Palette.Wood);
    }

    static IEnumerable<Shape> Rack()
    {
        yield return Drum(Vector3.Zero, 0.05f, 0.26f, 0.24f, 0.02f).Join(Limb(new(0, 0, 0), new(0, 1.62f, 0), 0.035f), 0.03f)
            .In(Palette.Wood);
        // Twice adds the matching arm on the other side of x = 0, so the stand has to be built
        // around the origin. The arms end at x = 0.3 and 0.26, and hats and coats hang at those
        // places by number.
        yield return Merge(
            0.02f, Limb(new(0, 1.5f, 0), new(0.3f, 1.62f, 0.05f), 0.026f).Twice(),
            Limb(new(0, 1.12f, 0), new(0.26f, 1.24f, 0.12f), 0.026f).Twice()).In(Palette.Wood);
        // A straw hat, a cap with a bobble, and a coat.
        yield return Drum(new(0.3f, 1.62f, 0.05f), 0.03f, 0.24f, 0.23f, 0.012f)
            .Join(Drum(new(0.3f, 1.63f, 0.05f), 0.11f, 0.14f, 0.11f, 0.04f), 0.02f).In(Color.Hex("#F3D48A"));
        yield return Ring(new(0.3f, 1.67f, 0.05f), 0.135f, 0.018f).In(Palette.Roof);
        // The egg spans y = 1.53 to 1.79, and the plane at 1.6 trims it to a cap. The bobble
        // reaches down to 1.77, so it stays attached.
        yield return Egg(-0.3f, 1.66f, 0.05f, 0.15f, 0.13f, 0.15f).Within(Beyond(new(0, 1.6f, 0), -Vector3.UnitY), 0.02f).In(Palette.Sea);
        yield return Ball(-0.3f, 1.82f, 0.05f, 0.05f).In(Palette.Cream);
        // The painting block starts at z = 0.19, in front of the coat's axis at 0.14, so the seam
        // shows on the front and not on the back.
        yield return Drum(new(0.26f, 0.56f, 0.14f), 0.66f, 0.17f, 0.08f, 0.04f).In(Palette.Sun)
            .Paint(Block(0.26f, 0.9f, 0.34f, 0.014f, 0.9f, 0.3f, 0.004f), Color.Hex("#D99A1E"), 0.008f);
        yield return Drum(new(-0.26f, 0.74f, 0.14f), 0.48f, 0.14f, 0.07f, 0.04f).In(Palette.Mint)
            .Paint(Bands(Vector3.UnitY, 0.1f, 0.04f), Palette.Cream, 0.008f);
    }

    static IEnumerable<Shape> Trunk()
    {
        yield return Block(0, 0.17f, 0, 0.66f, 0.34f, 0.4f, 0.04f).In(Color.Hex("#C98B5A"))
            .Paint(Bands(Vector3.UnitX, 0.44f, 0.06f, 0.22f), Palette.Wood, 0.01f);
        // Turned on its side, the drum runs from x = 0 to -0.68, and the move by 0.34 centres it
        // over the trunk. The tilt comes last and so swings the lid about the x axis through the
        // trunk's foot; tilting before the move would put it elsewhere.
        yield return Drum(0, 0, 0, 0.68f, 0.21f, 0.03f).Turned(0, 0, 90).Moved(0.34f, 0.36f, -0.16f).Turned(-24, 0, 0)
            .In(Color.Hex("#DDA06B"));
        yield return Egg(-0.14f, 0.37f, 0.08f, 0.16f, 0.08f, 0.13f).In(Palette.Berry);
        yield return Egg(0.16f, 0.37f, 0.1f, 0.15f, 0.07f, 0.12f).In(Palette.Sky);
    }
}
