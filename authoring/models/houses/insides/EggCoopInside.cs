/*
 * Models a hen house in which one table, Hens, drives both the nests and the hens, so a new row
 * yields a nest in the furniture and a numbered hen part. Part names come from the order of the
 * rows, from hen1_in on, so reordering them changes which hen bears which name. Dial plays the
 * same role for the clock: its face goes into the room part, while the two hands are parts of
 * their own that pivot on it. The gutter slopes by 4 degrees, down to the basket on the right.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>Three hens with opinions, a gutter for eggs, and a clock, since waiting is the work here.</summary>
public sealed record EggCoopInside : ClayModel
{
    static readonly Color Hay = Color.Hex("#EBC566");
    static readonly Color Shell = Color.Hex("#FFF3E0");

    /// <summary>Where each hen sits, and what she wears.</summary>
    static readonly (float X, Color Feathers)[] Hens =
    [
        (-0.86f, Color.Hex("#FFFAF0")),
        (-0.12f, Color.Hex("#E7A15E")),
        (0.62f, Color.Hex("#F5D9C0")),
    ];

    /// <summary>
    /// The face of the back wall is at z = -2.3 / 2 + 0.1 = -1.05, so the clock sits 0.02 in front
    /// of it. A change to the room's depth needs a new z here.
    /// </summary>
    static readonly Vector3 Dial = new(0.95f, 0.98f, -1.03f);

    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.7f, 2.3f, Color.Hex("#FFE9BE")),
        new("room_in", [.. Room(Vector3.Zero, 2.7f, 2.3f, Color.Hex("#FFE9BE"), Color.Hex("#DBB27C")), .. Clock(Dial)])
        {
            Triangles = 2500, Shade = 0.4f,
        },
        new("things_in",
        [
            Block(-0.12f, 0.2f, -0.8f, 2.2f, 0.26f, 0.5f, 0.04f).In(Palette.Wood),
            .. Hens.SelectMany(hen => Nest(new(hen.X, 0.33f, -0.78f))),
            Block(0, 0, 0, 2.1f, 0.03f, 0.14f, 0.012f).In(Palette.Cream).Placed(new(-0.08f, 0.28f, -0.48f), new(0, 0, -4)),
            Basket(new(1.08f, Floor, -0.36f), 0.2f, 0.16f),
            Basket(new(0.62f, Floor, 0.62f), 0.22f, 0.16f),
            .. new (float X, float Z)[] { (-0.07f, 0.05f), (0.08f, 0.02f), (0, -0.08f) }.Select(
                at => Egg(0.62f + at.X, 0.2f, 0.62f + at.Z, 0.055f, 0.07f, 0.055f).In(Shell)),
        ]) { Triangles = 3100 },
        new("feed_in", [
            Drum(-0.86f, Floor, 0.66f, 0.06f, 0.2f, 0.02f).In(Palette.Roof),
            Egg(-0.86f, 0.14f, 0.66f, 0.16f, 0.03f, 0.16f).In(Palette.Sun),
        ])
        {
            Pivot = new(-0.86f, Floor, 0.66f), Triangles = 260,
        },
        .. Hens.Select((hen, i) => new Part($"hen{i + 1}_in", [.. Hen(new(hen.X, 0.44f, -0.76f), hen.Feathers)])
        {
            // Below the middle of the hen at 0.44 and near the ring of straw at 0.37, so that she
            // would rock on the nest and not spin about her centre.
            Pivot = new(hen.X, 0.36f, -0.76f), Triangles = 380,
        }),
        Hand("hour_in", 0.058f, 0.014f), Hand("minute_in", 0.092f, 0.01f),
        new("tool_egg", Egg(0.62f, 0.32f, 0.62f, 0.06f, 0.08f, 0.06f).In(Shell)) { Pivot = new(0.62f, 0.26f, 0.62f), Triangles = 90 },
        new(
            "product_chick", Egg(0, 0.07f, 0, 0.085f, 0.075f, 0.085f).Join(Ball(0, 0.17f, 0.03f, 0.06f), 0.02f).In(Palette.Sun),
            Egg(0, 0.165f, 0.095f, 0.02f, 0.014f, 0.026f).In(Palette.Roof),
            Ball(0.03f, 0.19f, 0.078f, 0.012f).In(Palette.Ink).Twice()) { Triangles = 240, Shade = 0 },
        new("product_egg", Egg(0, 0.05f, 0, 0.062f, 0.048f, 0.048f).In(Shell)) { Triangles = 90 },
    ];

    static IEnumerable<Shape> Nest(Vector3 foot)
    {
        // The foot is at 0.33, the top of the bench (0.2 + 0.26 / 2). The drum closes the hole in
        // the ring, so no wood shows through the nest.
        yield return Ring(foot + new Vector3(0, 0.04f, 0), 0.2f, 0.055f).Join(Drum(foot, 0.05f, 0.19f, 0.19f, 0.02f), 0.03f).In(Hay);
    }

    static IEnumerable<Shape> Hen(Vector3 middle, Color feathers)
    {
        yield return Egg(middle, new(0.15f, 0.13f, 0.16f)).Join(Ball(middle + new Vector3(0, 0.16f, 0.08f), 0.085f), 0.08f).In(feathers);
        yield return Egg(middle + new Vector3(0, 0.25f, 0.08f), new(0.018f, 0.04f, 0.055f)).In(Palette.Roof);
        yield return Limb(middle + new Vector3(0, 0.155f, 0.15f), middle + new Vector3(0, 0.145f, 0.2f), 0.024f, 0.006f).In(Palette.Sun);
        // Both sides are counted from the hen's own middle. The chick can use Twice for its eyes
        // because it is built around x = 0, which the hens are not.
        foreach (var side in (float[])[-1, 1])
        {
            yield return Ball(middle + new Vector3(side * 0.05f, 0.18f, 0.15f), 0.014f).In(Palette.Ink);
            // Mixed from the hen's own colour, so the wings stand out a little from the body
            // whatever her feathers are.
            yield return Egg(middle + new Vector3(side * 0.14f, 0.01f, -0.01f), new(0.03f, 0.07f, 0.1f))
                .In(Color.Lerp(feathers, Palette.Wood, 0.18f));
        }
    }

    static IEnumerable<Shape> Clock(Vector3 middle)
    {
        yield return Drum(Vector3.Zero, 0.05f, 0.16f, 0.16f, 0.02f).Turned(90, 0, 0).In(Palette.Teal)
            .Moved(middle - new Vector3(0, 0, 0.02f));
        // The rim ends 0.03 in front of the dial's middle and this face at 0.04, so it shows. The
        // turn by 90 degrees points both drums at the viewer and has to come before the move.
        yield return Drum(Vector3.Zero, 0.02f, 0.125f, 0.125f, 0.008f).Turned(90, 0, 0).In(Palette.Cream)
            .Moved(middle + new Vector3(0, 0, 0.02f));
    }

    /// <summary>Points at twelve.</summary>
    static Part Hand(string name, float length, float width)
    {
        // The inner end of the hand is also its pivot, so it stays on the dial's centre when
        // turned. Being 0.05 in front, the hands lie on the face, which ends at 0.04. The longer
        // one reaches 0.092 + 0.01 = 0.102, inside the face's radius of 0.125.
        var axis = Dial + new Vector3(0, 0, 0.05f);
        return new(name, Limb(axis, axis + new Vector3(0, length, 0), width).In(Palette.Ink)) { Pivot = axis, Triangles = 60 };
    }
}
