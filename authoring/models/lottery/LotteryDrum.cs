/*
 * Shapes the lottery's drum, table and bell, and the ball that goes with them. The table stays one
 * part, while drum and bell are parts of their own with a pivot, so that each can turn by itself.
 * Both are modelled around zero and then moved to the point that is also their pivot. The table's
 * posts and arms are measured from the same points.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>The drum of the lottery on its table, with a bell, and a tray for what comes out.</summary>
public sealed record LotteryDrum : ClayModel
{
    /// <summary>
    /// These are the names the moving parts get in Parts, so code that looks for them should use
    /// the constants.
    /// </summary>
    public const string Drum = "drum", Bell = "bell";

    /// <summary>Where the drum turns.</summary>
    public static readonly Vector3 Middle = new(0, 1.12f, 0);

    /// <summary>
    /// The post and arm in Table take their X and the arm's reach from here, but their heights,
    /// 1.56 and 1.54, are written out. Raise the bell and they must be raised too.
    /// </summary>
    public static readonly Vector3 BellPlace = new(0.74f, 1.5f, 0.05f);

    /// <summary>The tray's ground, where balls come to rest.</summary>
    public static readonly Vector3 Tray = new(0, 0.63f, 0.52f);

    /// <summary>
    /// Radius reaches to the corners of the octagon; its flat sides lie nearer, at about 0.434.
    /// </summary>
    const float Radius = 0.47f, Depth = 0.42f;

    static readonly Color Red = Color.Hex("#E4574C"),
        Gold = Color.Hex("#FFC93C"),
        Cedar = Color.Hex("#C2895A"),
        Pale = Color.Hex("#F1D9AE");

    /// <summary>
    /// Moved and Pivot must name the same point for drum and bell. If they differed, the drum would
    /// swing around its axle instead of turning on it.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("table", [.. Table()]) { Triangles = 1800 },
        new(Drum, [.. Barrel().Select(static shape => shape.Moved(Middle))]) { Pivot = Middle, Triangles = 1600 },
        new(
            Bell,
            Egg(0, -0.09f, 0, 0.085f, 0.1f, 0.085f)
                .Within(Beyond(new(0, -0.15f, 0), Vector3.UnitY), 0.01f)
                .Join(Drum0(0, -0.17f, 0, 0.03f, 0.105f), 0.02f)
                .In(Gold)
                .Moved(BellPlace),
            Ball(0, -0.18f, 0, 0.03f).In(Red).Moved(BellPlace)) { Pivot = BellPlace, Triangles = 500 },
    ];

    static Shape Drum0(float x, float y, float z, float height, float radius) => Forms.Drum(x, y, z, height, radius, 0.01f);

    static IEnumerable<Shape> Table()
    {
        yield return Block(0, 0.28f, 0.12f, 1.5f, 0.54f, 0.86f, 0.05f).In(Red)
            .Paint(Bands(Vector3.UnitX, 0.25f, 0.125f), Palette.Cream, 0.01f);
        yield return Block(0, 0.57f, 0.14f, 1.62f, 0.08f, 1f, 0.03f).In(Cedar);
        // Two posts carry the axle behind the drum.
        foreach (var x in (float[])[-0.3f, 0.3f])
            yield return Limb(new(x, 0.6f, -0.3f), new(0, Middle.Y, -0.3f), 0.05f).In(Cedar);
        // The axle runs from behind the posts at Z -0.3 into the drum, whose back is at -0.21, so
        // the posts, 0.05 thick in radius, stay clear of it.
        yield return Limb(new(0, Middle.Y, -0.34f), new(0, Middle.Y, 0.1f), 0.05f).In(Cedar);
        // A rim keeps the balls on the tray.
        yield return Block(0, 0.64f, 0.64f, 1.3f, 0.09f, 0.05f, 0.02f).In(Gold);
        yield return Block(0.64f, 0.64f, 0.5f, 0.05f, 0.09f, 0.3f, 0.02f).In(Gold).Twice();
        yield return Limb(new(BellPlace.X, 0.6f, -0.1f), new(BellPlace.X, 1.56f, -0.1f), 0.035f).In(Cedar);
        yield return Limb(new(BellPlace.X, 1.54f, -0.12f), new(BellPlace.X, 1.54f, BellPlace.Z), 0.03f).In(Cedar);
    }

    /// <summary>Eight sides, and a crank that hangs down in front.</summary>
    static IEnumerable<Shape> Barrel()
    {
        // Everything here is around zero, with the front at Depth / 2, or 0.21; Parts lifts it to
        // Middle afterwards.
        yield return Slab(0, Depth, 0.03f, Octagon(Radius)).In(Red).Paint(Block(0, 0, 0, 2, 2, Depth * 0.5f, 0.01f), Palette.Cream, 0.01f);
        yield return Slab(Depth / 2 + 0.01f, 0.03f, 0.012f, Octagon(Radius * 0.72f)).In(Gold);
        yield return Slab(Depth / 2 + 0.03f, 0.03f, 0.012f, Octagon(Radius * 0.6f)).In(Pale);
        yield return Ball(0, 0, Depth / 2 + 0.06f, 0.075f).In(Red);
        // The crank reaches 0.34 down from the axle. At its lowest the knob's middle is at 1.12 -
        // 0.34 = 0.78 and its underside at 0.705, above the tray at 0.63.
        yield return Limb(new(0, 0, Depth / 2 + 0.09f), new(0, -0.34f, Depth / 2 + 0.09f), 0.04f).In(Cedar);
        yield return Limb(new(0, -0.34f, Depth / 2 + 0.09f), new(0, -0.34f, Depth / 2 + 0.24f), 0.035f).In(Cedar);
        yield return Ball(0, -0.34f, Depth / 2 + 0.27f, 0.075f).In(Gold);
        // Where balls fall out.
        yield return Block(0.2f, -Radius * 0.9f, 0.06f, 0.16f, 0.1f, 0.16f, 0.02f).In(Palette.Ink);
    }

    /// <summary>
    /// Half a step of turn puts the first corner at 22.5 degrees, so that a flat side, not a
    /// corner, points down, where the opening for the balls sits.
    /// </summary>
    static Vector2[] Octagon(float radius) => [.. Enumerable.Range(0, 8).Select(i => (i + 0.5f) * MathF.Tau / 8)
        .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius)];
}

/// <summary>A ball of the lottery; its colour is that of its material.</summary>
public sealed record LotteryBall : ClayModel
{
    public const float Radius = 0.062f;

    /// <summary>
    /// Its middle is at zero, so a ball set at a point reaches 0.062 below it.
    /// </summary>
    public override IEnumerable<Part> Parts() => [new("ball", Ball(0, 0, 0, Radius).In(Color.White)) { Triangles = 160, Shade = 0 }];
}
