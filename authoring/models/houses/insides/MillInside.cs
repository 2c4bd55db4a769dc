/*
 * Models the inside of a mill, with the millstones at the centre of a round room. The lower stone
 * belongs to the fixed furniture. The upper one, the grain and the beam form stone_in, whose pivot
 * lies on the room's axis, so they turn as one. There are no named anchors here: positions are
 * written out in room coordinates, and those that belong together have to be changed together.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>Two millstones and a beam. When the wind sleeps, somebody has to walk around them.</summary>
public sealed record MillInside : ClayModel
{
    static readonly Color Stone = Color.Hex("#E3D8CC");
    static readonly Color Grain = Color.Hex("#F0C869");

    /// <summary>
    /// In stone_in everything but the beam and its knob is centred on x = z = 0, which keeps the
    /// stone in place as it turns. The knob goes round at a radius of 0.62, outside the stones (0.4
    /// and 0.37) and the white ring on the floor (0.46). The grain ends at 0.38 + 0.12 = 0.5, where
    /// the beam begins.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("room_in", [
            .. RoundRoom(Vector3.Zero, 1.3f, Color.Hex("#FBEBCB"), Color.Hex("#DDB98B")),
            .. Window(new(0, 0.94f, -1.2f), 0.3f, 0.34f),
        ])
        {
            Triangles = 2200, Shade = 0.4f,
        },
        new("things_in",
        [
            Drum(0, Floor, 0, 0.16f, 0.4f, 0.03f).In(Stone), .. Sack(new(0.96f, Floor, -0.56f), Palette.Cream),
            Basket(new(0.7f, Floor, -0.9f), 0.17f, 0.18f),
            Drum(0.7f, 0.2f, -0.9f, 0.05f, 0.14f, 0.02f).In(Grain),
            Ring(new(0, Floor + 0.012f, 0), 0.46f, 0.02f).In(Color.White),
        ]) { Triangles = 2600 },
        new("sacks_in", [
            .. Sack(new(-0.92f, Floor, -0.62f), Palette.Cream, 1.1f),
            .. Sack(new(-0.66f, Floor, -0.88f), Color.Hex("#F3DDB3")),
        ])
        {
            // About midway between the two sacks, so they move as a pair.
            Pivot = new(-0.8f, Floor, -0.75f), Triangles = 420,
        },
        new("stone_in",
            Drum(0, 0.25f, 0, 0.14f, 0.37f, 0.03f).In(Color.Lerp(Stone, Palette.Plum, 0.12f))
                .Paint(Bands(Vector3.UnitX, 0.18f, 0.015f), Palette.Ink.WithAlpha(0.35f), 0.01f),
            Drum(0, 0.38f, 0, 0.12f, 0.1f, 0.03f).In(Grain),
            Limb(new(0, 0.5f, 0), new(0, 0.52f, 0.62f), 0.032f).In(Palette.Wood),
            Ball(0, 0.52f, 0.62f, 0.045f).In(Palette.Roof)) { Pivot = new(0, 0.25f, 0), Triangles = 600 },
        new("tool_scoop", Scoop()) { Pivot = new(0.64f, 0.34f, -0.84f), Triangles = 160 },
        new("product_flour", [.. Sack(new(0, -0.02f, 0), Color.White, 0.7f)]) { Triangles = 200 },
    ];

    static Shape Scoop()
    {
        var grip = new Vector3(0.55f, 0.4f, -0.78f);
        // The handle ends at 0.08 and the filled scoop begins at 0.16 - 0.09 = 0.07, so they
        // overlap by 0.01 and join into one piece.
        return Limb(grip - new Vector3(0, 0, 0.04f), grip + new Vector3(0, 0, 0.08f), 0.018f).In(Palette.Wood)
            .Join(Egg(grip + new Vector3(0, 0, 0.16f), new(0.07f, 0.035f, 0.09f)).In(Grain), 0.01f);
    }
}
