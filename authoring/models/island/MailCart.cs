/*
 * Shapes a cart as one body and four separate wheels, so that each wheel can turn by itself.
 * IsMilk changes the body's colour and swaps the parcels for churns. Parts takes the wheels from
 * Axles in order, so the first axle becomes "wheel 1" and reordering them changes which wheel
 * bears which name.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Islands;

/// <summary>Brings what others send: a cart that knows its way, with parcels or churns of milk, and a flag.</summary>
public sealed record MailCart(bool IsMilk = false) : ClayModel
{
    /// <summary>Where the right wheels turn; the left ones mirror them.</summary>
    public static readonly Vector3[] Axles =
    [
        new(0.3f, 0.15f, 0.3f), new(0.3f, 0.15f, -0.3f), new(-0.3f, 0.15f, 0.3f), new(-0.3f, 0.15f, -0.3f),
    ];

    public override IEnumerable<Part> Parts() =>
    [
        new("cart",
        [
            Block(0, 0.3f, 0, 0.5f, 0.22f, 0.92f, 0.08f).Cut(Block(0, 0.4f, -0.08f, 0.38f, 0.2f, 0.58f, 0.04f), 0.02f)
                .In(IsMilk ? Palette.Teal : Palette.Roof), Block(0, 0.21f, 0, 0.54f, 0.06f, 0.96f, 0.03f).In(Palette.Cream),
            Egg(0, 0.34f, 0.44f, 0.17f, 0.09f, 0.07f).In(Palette.Cream),
            .. new[] { -0.07f, 0.07f }.Select(x => Ball(x, 0.36f, 0.5f, 0.026f).In(Palette.Ink)),
            .. IsMilk ? Churns() : Parcels(),
            Limb(new(0.2f, 0.4f, -0.42f), new(0.2f, 0.86f, -0.42f), 0.016f).In(Palette.Wood),
            Block(0.2f, 0.78f, -0.52f, 0.02f, 0.13f, 0.2f, 0.008f).In(Palette.Sun),
        ]) { Triangles = 1300 },
        .. Axles.Select((axle, i) => new Part($"wheel {i + 1}", Wheel(axle)) { Pivot = axle, Triangles = 320 }),
    ];

    /// <summary>
    /// The last number of Bands repeats the first parcel's own X, -0.06, so its ribbon has to be
    /// moved along with it.
    /// </summary>
    static IEnumerable<Shape> Parcels() =>
    [
        Block(-0.06f, 0.42f, 0.02f, 0.22f, 0.2f, 0.2f, 0.03f).In(Color.Hex("#E8BC84"))
            .Paint(Bands(Vector3.UnitX, 0.5f, 0.05f, -0.06f), Palette.Sun, 0.01f),
        Block(0.08f, 0.4f, -0.2f, 0.18f, 0.15f, 0.22f, 0.03f).In(Palette.Teal),
        Block(-0.08f, 0.38f, -0.24f, 0.14f, 0.12f, 0.12f, 0.03f).In(Palette.Cream),
    ];

    static IEnumerable<Shape> Churns()
    {
        // The hollow is 0.38 wide, so 0.19 to each side: a churn at 0.09 with radius 0.08 reaches
        // 0.17 and just fits. Its neck starts at 0.52, where the body ends (0.32 + 0.2).
        foreach (var (x, z) in ((float, float)[])[(-0.09f, 0.1f), (0.09f, -0.02f), (-0.08f, -0.2f)])
            yield return Drum(new(x, 0.32f, z), 0.2f, 0.08f, 0.06f, 0.02f)
                .Join(Drum(new(x, 0.52f, z), 0.05f, 0.05f, 0.055f, 0.01f), 0.02f)
                .In(Palette.Cream)
                .Paint(Bands(Vector3.UnitY, 1f, 0.03f, 0.4f), Palette.Teal, 0.01f);
    }

    /// <summary>
    /// Made lying around the origin, then turned so that its axis runs along X, and moved to the
    /// axle last; moved earlier, it would swing around the cart's origin. The painting drums are
    /// longer than the wheel is thick, so they mark both faces.
    /// </summary>
    static Shape Wheel(Vector3 axle)
        => Drum(new(0, -0.035f, 0), 0.07f, 0.15f, 0.15f, 0.025f)
            .Turned(0, 0, 90)
            .In(Palette.Ink)
            .Paint(Drum(new(0, -0.1f, 0), 0.2f, 0.1f, 0.1f, 0.01f).Turned(0, 0, 90), Palette.Cream, 0.01f)
            .Paint(Bands(Vector3.UnitY, 0.4f, 0.034f), Palette.Sun, 0.01f)
            .Paint(Bands(Vector3.UnitZ, 0.4f, 0.034f), Palette.Sun, 0.01f)
            .Paint(Drum(new(0, -0.1f, 0), 0.2f, 0.04f, 0.04f, 0.01f).Turned(0, 0, 90), Palette.Roof, 0.01f)
            .Moved(axle);
}
