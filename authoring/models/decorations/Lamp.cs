/*
 * Builds a street lamp as two parts, post and globe, and lists it under its number.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A lantern on a bent post; its globe is a part of its own, to glow at night.</summary>
public sealed record Lamp : ClayModel
{
    /// <summary>
    /// The arm ends 0.3 above this point, the shade begins 0.12 above it, and the globe turns on
    /// it, so moving it moves them all. The upright and its bend are fixed and do not follow.
    /// </summary>
    static readonly Vector3 Globe = new(0.34f, 1.42f, 0);

    public override IEnumerable<Part> Parts() =>
    [
        new("lamp",
            Drum(0, 0, 0, 0.14f, 0.17f, 0.05f).Join(Limb(new(0, 0.1f, 0), new(0, 1.55f, 0), 0.06f, 0.045f), 0.08f)
                .Join(Limb(new(0, 1.55f, 0), new(0.12f, 1.74f, 0), 0.045f), 0.05f)
                .Join(Limb(new(0.12f, 1.74f, 0), Globe + new Vector3(0, 0.3f, 0), 0.045f, 0.04f), 0.05f).In(Palette.Teal),
            Ring(new(0, 0.42f, 0), 0.05f, 0.03f).In(Palette.Sun),
            Drum(Globe + new Vector3(0, 0.12f, 0), 0.14f, 0.2f, 0.07f, 0.03f).In(Palette.Teal)) { Triangles = 1000 },
        new("globe", Ball(Globe, 0.16f).In(Color.Hex("#FFEFB8"))) { Pivot = Globe, Triangles = 300, Shade = 0.2f },
    ];
}

sealed class Lamps() : PlacedDecorations((101003, new Lamp()));
