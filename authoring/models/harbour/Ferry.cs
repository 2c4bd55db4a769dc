/*
 * Shapes a ferry in two states, chosen by IsWhole. Body() makes hull, seats and mast for both and
 * changes colours, holes and mast height itself; Parts() then tilts the wreck as one piece and
 * adds either the sail or the scattered rubbish.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Harbour;

/// <summary>The old ferry, bow along its z axis: on the beach with a hole and a broken mast, or afloat with a proud sail.</summary>
public sealed record Ferry(bool IsWhole) : ClayModel
{
    static readonly Color Hull = Color.Hex("#F2785C"),
        Faded = Color.Hex("#B98F7C"),
        Deck = Color.Hex("#EFC58C"),
        Old = Color.Hex("#A98A6B");

    /// <summary>
    /// Every shape of the wreck gets the same tilt of 13 degrees, so they stay together. The
    /// rubbish is left out of it, as it lies on the beach.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("hull", [
            .. IsWhole ? Body() : Body().Select(static shape => shape.Placed(new(0, 0.05f, 0), new(0, 0, 13))),
        ]) { Triangles = 4200 },
        IsWhole ? new("sail", [.. Sail()]) { Triangles = 1200 } : new("rubbish", [.. Rubbish()]) { Triangles = 900 },
    ];

    IEnumerable<Shape> Body()
    {
        var (paint, planks) = IsWhole ? (Hull, Deck) : (Faded, Old);
        // The egg is kept only below y = 0.66 and then hollowed down to 0.4. Paint from 0.57
        // upwards leaves a cream stripe along the rim.
        var hull = Egg(0, 0.68f, 0, 0.85f, 0.66f, 1.75f)
            .Within(Beyond(new(0, 0.66f, 0), Vector3.UnitY), 0.05f)
            .Cut(Egg(0, 0.78f, 0, 0.66f, 0.38f, 1.5f), 0.06f)
            .In(paint)
            .Paint(Beyond(new(0, 0.57f, 0), -Vector3.UnitY), Palette.Cream, 0.04f);
        // Two overlapping balls make one ragged hole on the +x side.
        if (!IsWhole)
            hull = hull.Cut(Ball(0.8f, 0.42f, 0.5f, 0.28f), 0.03f).Cut(Ball(0.74f, 0.3f, 0.72f, 0.2f), 0.03f);
        yield return hull;
        // Seats get shorter towards the ends as the hull narrows: 1.25 in the middle, 1.09 at z =
        // -0.8.
        foreach (var z in (float[])[-0.8f, 0f, 0.75f])
            yield return Block(0, 0.5f, z, 1.25f - MathF.Abs(z) * 0.2f, 0.06f, 0.26f, 0.025f).In(planks);
        yield return Limb(new(0, 0.3f, 0.25f), new(0, IsWhole ? 2.9f : 1.15f, 0.25f), 0.06f).In(Palette.Wood);
    }

    static IEnumerable<Shape> Sail()
    {
        // Drawn flat with x as the distance from the mast, then turned to run along the keel. The
        // turn carries the slab's own 0.25 over to x, and the move cancels it, so the sail stands
        // in line with the mast.
        yield return Slab(0.25f, 0.05f, 0.03f, new(0.06f, 0.85f), new(1.35f, 0.95f), new(0.08f, 2.75f))
            .Turned(0, -90, 0)
            .Moved(0.25f, 0, 0.25f)
            .In(Palette.Cream)
            .Paint(Bands(Vector3.UnitY, 0.62f, 0.2f), Palette.Sky, 0.01f);
        yield return Slab(0, 0.03f, 0.02f, new(0.05f, 2.95f), new(0.5f, 2.84f), new(0.05f, 2.72f)).Turned(0, -90, 0)
            .Moved(0, 0, 0.25f).In(Palette.Berry);
        yield return Ball(0, 2.95f, 0.25f, 0.08f).In(Palette.Sun);
        yield return Ring(new(0.78f, 0.5f, -0.5f), 0.16f, 0.05f).In(Color.White);
    }

    /// <summary>What fell off.</summary>
    static IEnumerable<Shape> Rubbish()
    {
        yield return Limb(new(-1.05f, 0.08f, -0.9f), new(-1.5f, 0.1f, 0.7f), 0.06f).In(Palette.Wood);
        yield return Egg(-1.35f, 0.06f, 0.1f, 0.5f, 0.06f, 0.42f).In(Color.Hex("#E8DCC6"));
        // Turned first and moved afterwards, or the planks would swing around the boat instead of
        // about their own middle.
        foreach (var (x, z, turn) in ((float, float, float)[])[(1.15f, 0.95f, 30), (1.35f, 0.55f, -40)])
            yield return Block(0, 0.05f, 0, 0.62f, 0.06f, 0.15f, 0.02f).In(Old).Turned(0, turn, 0).Moved(x, 0, z);
    }
}
