/*
 * Models a jam kitchen shaped like a jar and registers it as a house with its craft and sign. Lid
 * is built twice, once as the part itself and once in Dots, which needs its surface to lay the
 * dots on.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Cooks jam, and looks like a jar of it: a cloth lid for a roof, and a spoon that stirs the pot at the door.</summary>
public sealed record JamKitchen : ClayModel
{
    static readonly Color Jam = Color.Hex("#F0798F");
    /// <summary>
    /// Pot, jam and spoon are all measured from here, and the spoon also has its pivot here, so it
    /// stirs about the middle of the pot even if that is moved.
    /// </summary>
    static readonly Vector3 Pot = new(1.25f, 0, 1.35f);

    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            Drum(0, 0, -0.1f, 1.95f, 1.42f, 0.22f).In(Color.Hex("#FFE9E0"))
                .Paint(Block(0, 0.3f, 0, 4, 1.3f, 4), Color.Hex("#FFC7C4"), 0.05f),
            Drum(0, 0, -0.1f, 0.26f, 1.5f, 0.06f).In(Palette.Wood),
            Drum(new(0, 1.8f, -0.1f), 0.2f, 1.32f, 1.32f, 0.08f).In(Palette.Cream),
            .. Doorway(new(0, 0.05f, 1.3f)),
            .. SideWindows(new(0, 0.95f, 1.34f), 0.5f, 0.55f, 44),
            .. Strawberry(new(0, 1.78f, 1.42f)),
            Drum(Pot, 0.42f, 0.3f, 0.36f, 0.08f).In(Palette.Sun),
            Drum(Pot + new Vector3(0, 0.3f, 0), 0.14f, 0.3f, 0.3f, 0.03f).In(Jam),
        ]) { Triangles = 1700 },
        FrontDoor(new(0, 0.05f, 1.3f), Color.Hex("#C2566B")),
        new("lid", Lid()) { Triangles = 1600 },
        new("dots", [.. Dots()]) { Triangles = 560, Shade = 0f },
        new("spoon",
            Limb(Pot + new Vector3(0, 0.3f, 0), Pot + new Vector3(0.16f, 0.95f, 0), 0.045f).In(Palette.Wood),
            Egg(Pot + new Vector3(0.18f, 1.0f, 0), new(0.1f, 0.12f, 0.06f)).In(Palette.Wood)) { Pivot = Pot, Triangles = 200 },
    ];

    /// <summary>Gathered cloth with white dots, its hem in folds, and a bow of string.</summary>
    static Shape Lid()
    {
        var cloth = Drum(new(0, 2.25f, -0.1f), 0.55f, 1.62f, 0.85f, 0.22f).Join(Egg(0, 2.65f, -0.1f, 0.95f, 0.32f, 0.95f), 0.15f);
        // Twelve folds, 30 degrees apart. Each is made at z 1.56, turned about the origin and only
        // then moved by -0.1 onto the lid's axis; moved first, the ring would be off centre.
        for (var i = 0; i < 12; i++)
            cloth = cloth.Join(Egg(0, 2.14f, 1.56f, 0.32f, 0.2f, 0.16f).Turned(0, i * 30f, 0).Moved(0, 0, -0.1f), 0.1f);
        return cloth.In(Jam);
    }

    static IEnumerable<Shape> Dots()
    {
        var (lid, dot) = (Lid(), Egg(0, -0.004f, 0, 0.14f, 0.035f, 0.14f).In(Palette.Cream));
        for (var i = 0; i < 14; i++)
        {
            // Nine dots go round at radius 1.3 in steps of 0.7, the last at 5.6 and so about 0.68
            // short of a full turn. The other five use 1.26, nearly a fifth of a turn, at radius
            // 0.6 higher up.
            var (sin, cos) = MathF.SinCos(i < 9 ? i * 0.7f : i * 1.26f);
            yield return dot.Onto(
                lid, i < 9 ? new Vector3(sin * 1.3f, 2.6f, cos * 1.3f - 0.1f) : new Vector3(sin * 0.6f, 3f, cos * 0.6f - 0.1f));
        }
    }

    static IEnumerable<Shape> Strawberry(Vector3 middle)
    {
        yield return Egg(middle, new(0.44f, 0.4f, 0.1f)).In(Palette.Cream);
        var berry = Limb(middle + new Vector3(0, 0.06f, 0.06f), middle + new Vector3(0, -0.16f, 0.06f), 0.17f, 0.08f)
            .In(Color.Hex("#EE4F66"));
        // Each pass paints one more seed onto the berry so far, so it may be yielded only after
        // the loop.
        foreach (var (x, y) in ((float, float)[])[(-0.08f, 0.08f), (0.08f, 0.08f), (0, -0.02f), (-0.06f, -0.12f), (0.06f, -0.12f)])
            berry = berry.Paint(Ball(middle + new Vector3(x, y, 0.22f), 0.035f), Palette.Sun, 0.02f);
        yield return berry;
        yield return Egg(middle + new Vector3(0, 0.2f, 0.12f), new(0.15f, 0.045f, 0.1f)).In(Palette.Leaf);
    }
}

sealed class JamHouse() : PlacedHouse(1002, new JamKitchen(), static () => new JamMaking(), Signed(
    Art.Brush.Berry, Art.Brush.Cream,
    static canvas => Art.Foods.Jar(canvas, Art.Brush.Berry, Art.Brush.Lemon, Art.Foods.Strawberry)));
