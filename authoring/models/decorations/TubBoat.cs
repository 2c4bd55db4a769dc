/*
 * Builds a tub with mast, yard and sail as one part, and tells through Seat where a passenger
 * belongs.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A wooden tub, a broom for a mast, and a towel for a sail.</summary>
public sealed record TubBoat : ClayModel
{
    /// <summary>
    /// Just above the floor of the hollow, which starts at y = 0.08; raise one and the other has to
    /// follow.
    /// </summary>
    public static readonly Vector3 Seat = new(0, 0.1f, 0.02f);

    static readonly Color Staves = Color.Hex("#E2B27A");

    /// <summary>
    /// The hollow reaches y = 0.48, past the rim at 0.36, so the tub is open at the top. The hoops
    /// follow the widening wall: at y = 0.27 its radius is 0.4 + 0.06 * 0.27 / 0.36 = 0.445.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("tub",
            Drum(Vector3.Zero, 0.36f, 0.4f, 0.46f, 0.04f)
                .Cut(Drum(new(0, 0.08f, 0), 0.4f, 0.33f, 0.41f, 0.03f), 0.02f)
                .In(Staves)
                .Paint(Bands(Vector3.UnitX, 0.14f, 0.015f), Palette.Wood, 0.01f),
            Ring(new(0, 0.1f, 0), 0.42f, 0.022f).In(Palette.Roof), Ring(new(0, 0.27f, 0), 0.445f, 0.022f).In(Palette.Roof),
            Limb(new(0, 0.1f, -0.4f), new(0, 1.5f, -0.46f), 0.028f).In(Palette.Wood),
            Limb(new(-0.34f, 1.3f, -0.45f), new(0.34f, 1.3f, -0.45f), 0.02f).In(Palette.Wood),
            Slab(0, 0.03f, 0.012f, new(-0.32f, 0), new(0.32f, 0), new(0.27f, -0.62f), new(-0.27f, -0.62f))
                .Moved(0, 1.28f, -0.42f)
                .In(Palette.Cream)
                .Paint(Bands(Vector3.UnitY, 0.2f, 0.05f, 1.1f), Palette.Sky, 0.01f),
            Egg(0, 1.54f, -0.46f, 0.05f, 0.1f, 0.05f).In(Palette.Sun)) { Triangles = 2200 },
    ];
}
