/*
 * Builds a small open hut in two states, chosen by IsWhole. Whole, it has cushions, a separate
 * roof part with a face, and three spots to hide in; as found, it has broken posts, the fallen
 * roof within the hut part, and no spots. Frame serves both states and adapts its wall and posts,
 * while Furniture, Gable and Ruins belong to one state each. The constants below tie them
 * together, so floor, walls and roof move along when one is changed.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Houses;

/// <summary>
/// Somebody's secret hut from long ago: open to the front, with a roof that has ears.
/// Three fit in; a fourth would have to be told the password.
/// </summary>
/// <param name="IsWhole">Or as it was found.</param>
public sealed record HiddenHut(bool IsWhole = true) : ClayModel, IPlaything
{
    /// <summary>
    /// Half the width, then heights above the ground, then the z of back and front. Back and Front
    /// must stay opposite numbers, since floor, rails and roof are centred on z = 0.
    /// </summary>
    const float Half = 1.15f, Eaves = 1.55f, Ridge = 2.3f, Back = -0.8f, Front = 0.8f, Floor = 0.2f;

    /// <summary>
    /// Roof is a colour in this record, which is why the builder of the same name is called as
    /// Carpentry.Roof.
    /// </summary>
    static readonly Color Wood = Color.Hex("#C79262"),
        Pale = Color.Hex("#E3BE8E"),
        Roof = Color.Hex("#5FA8A0"),
        Face = Color.Hex("#FFE9C4");

    /// <summary>
    /// The x and z of each spot are those of a cushion in Furniture; move them together. The outer
    /// two get opposite turns of 14.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots
        => IsWhole
            ?
            [
                new(-0.7f, Floor + 0.08f, 0.2f, HideAway, 14),
                new(0, Floor + 0.08f, -0.05f, HideAway),
                new(0.7f, Floor + 0.08f, 0.2f, HideAway, -14),
            ]
            : [];

    public override IEnumerable<Part> Parts()
    {
        yield return new("hut", [.. Frame(), .. IsWhole ? Furniture() : Ruins()]) { Triangles = 2600 };
        if (IsWhole)
            yield return new("roof", [
                .. Gable(),
                .. Carpentry.Roof(new(0, Eaves, 0), 2 * Half + 0.7f, Ridge - Eaves, Front - Back + 0.5f, Roof),
            ]) { Triangles = 2200 };
    }

    /// <summary>The ground falls away behind it.</summary>
    IEnumerable<Shape> Frame()
    {
        // Its top is level with Floor and its bottom at 0.2 - 0.9 = -0.7, deep enough to show no
        // gap where the ground drops.
        yield return Block(0, Floor - 0.45f, 0, 2 * Half + 0.2f, 0.9f, Front - Back + 0.2f, 0.05f).In(Wood)
            .Paint(Bands(Vector3.UnitX, 0.42f, 0.03f), Color.Lerp(Wood, Palette.Ink, 0.25f), 0.01f);
        // Centre and height below both follow from this, so the wall always stands on the floor:
        // 0.2 to 1.55 when whole, 0.2 to 0.85 when not.
        var wall = IsWhole ? Eaves : 0.85f;
        yield return Block(0, (Floor + wall) / 2, Back, 2 * Half, wall - Floor, 0.12f, 0.04f).In(Pale)
            .Paint(Bands(Vector3.UnitX, 0.36f, 0.025f), Wood, 0.01f);
        // The lean counts only in the ruin. There the left posts keep their full height, while the
        // right ones end at 0.75.
        foreach (var (x, z, lean) in ((float, float, float)[])[
            (-Half, Back, 0), (Half, Back, 0.1f), (-Half, Front, -0.16f), (Half, Front, 0),
        ])
            yield return Limb(new(x, Floor, z), new(x + (IsWhole ? 0 : lean), IsWhole || x < 0 ? Eaves : 0.75f, z), 0.08f).In(Wood);
        foreach (var side in (float[])[-Half, Half])
            yield return Block(side, Floor + 0.3f, 0, 0.09f, 0.5f, Front - Back, 0.04f).In(Pale);
    }

    /// <summary>Whoever built it wanted to be looked at.</summary>
    static IEnumerable<Shape> Gable()
    {
        const float z = Front + 0.2f;
        yield return Slab(z, 0.1f, 0.03f, new(-Half - 0.1f, Eaves - 0.04f), new(Half + 0.1f, Eaves - 0.04f), new(0, Ridge)).In(Face);
        foreach (var side in (float[])[-1, 1])
        {
            // The lower corners follow the slope of the roof, which falls 0.75 over 1.5: at x =
            // 0.42 it is at 2.09 and the corner at 2.1, at 1.02 it is at 1.79 and the corner at
            // 1.82.
            yield return Slab(
                z - 0.1f, 0.22f, 0.05f, new(side * 0.42f, Ridge - 0.2f), new(side * 0.78f, Ridge + 0.34f),
                new(side * 1.02f, Ridge - 0.48f)).In(Roof);
            yield return Egg(side * 0.27f, Eaves + 0.24f, z + 0.05f, 0.05f, 0.07f, 0.03f).In(Palette.Ink);
        }
        yield return Egg(0, Eaves + 0.13f, z + 0.05f, 0.05f, 0.035f, 0.03f).In(Palette.Berry);
    }

    static IEnumerable<Shape> Furniture()
    {
        foreach (var (x, z, color) in ((float, float, Color)[])[
            (-0.7f, 0.2f, Palette.Berry), (0, -0.05f, Palette.Sun), (0.7f, 0.2f, Palette.Mint),
        ])
            yield return Egg(x, Floor + 0.05f, z, 0.3f, 0.08f, 0.27f).In(color);
        // The map of all naps.
        yield return Block(0, 1.1f, Back + 0.09f, 0.7f, 0.46f, 0.04f, 0.02f).In(Palette.Cream)
            .Paint(Ball(0.12f, 1.14f, Back + 0.12f, 0.1f), Palette.Mint, 0.02f);
        // A cord of 0.22 for the lamp, whose ball, centred 0.33 below the eaves with a radius of
        // 0.12, just meets its end.
        yield return Limb(new(0.78f, Eaves, Front - 0.1f), new(0.78f, Eaves - 0.22f, Front - 0.1f), 0.015f).In(Palette.Ink);
        yield return Ball(0.78f, Eaves - 0.33f, Front - 0.1f, 0.12f).In(Palette.Sun);
    }

    /// <summary>The roof came down, and has been asleep since.</summary>
    static IEnumerable<Shape> Ruins()
    {
        yield return Block(0, 0, 0, 2.5f, 0.14f, 1.1f, 0.05f)
            .In(Roof)
            .Paint(Bands(Vector3.UnitX, 0.5f, 0.04f), Color.Lerp(Roof, Color.White, 0.3f), 0.01f)
            .Placed(new(0.15f, 0.95f, -0.25f), new(-24, 6, -17));
        // The same triangle as in Gable, but with its base on the origin, so that it tilts about
        // the middle of its lower edge.
        yield return Slab(0, 0.1f, 0.03f, new(-Half, 0), new(Half, 0), new(0, Ridge - Eaves)).In(Face)
            .Placed(new(0.35f, Floor + 0.02f, Front + 0.05f), new(-14, 8, 9));
        // Flat bars make closed eyes. They take the angles of the fallen face, and x * 0.15 raises
        // them along its slant, since the tangent of 9 degrees is about 0.16.
        foreach (var x in (float[])[-0.22f, 0.28f])
            yield return Block(0, 0, 0, 0.13f, 0.035f, 0.03f, 0.01f).In(Palette.Ink)
                .Placed(new(0.35f + x, Floor + 0.3f + x * 0.15f, Front + 0.07f), new(-14, 8, 9));
        yield return Block(0, 0, 0, 1.5f, 0.08f, 0.2f, 0.03f).In(Pale).Placed(new(-0.75f, Floor + 0.3f, 0.5f), new(0, 38, 24));
        yield return Ball(-0.85f, Floor + 0.08f, 0.1f, 0.2f).Join(Ball(-0.6f, Floor + 0.05f, 0.25f, 0.16f), 0.08f).In(Color.Hex("#7FB96A"));
    }
}
