/*
 * Builds a coop on legs, with roof, ladder and nest in one body, and hands it with its work and
 * sign to PlacedHouse. The door, the lit window and the hen are parts of their own, laid over the
 * body by repeated coordinates. The hen is modelled about Perch, the end of the pole that belongs
 * to the body, so pole and bird stay together only while both are measured from there.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Waits for eggs: a coop on legs with a ladder, a nest that is never empty, and a hen who keeps an eye on the weather.</summary>
public sealed record EggCoop : ClayModel
{
    static readonly Color Board = Color.Hex("#FFE1A8");
    static readonly Color Hay = Color.Hex("#EBC566");
    static readonly Color Shell = Color.Hex("#FFF3E0");
    /// <summary>
    /// The hen's pivot as well as her seat: her body is centred 0.2 higher with a half height of
    /// 0.2, so its underside just touches the pole's end at 3.5.
    /// </summary>
    static readonly Vector3 Perch = new(0, 3.5f, 0.5f);

    /// <summary>
    /// Gables takes the eaves and ridge as heights above the ground, not above its foot: 1.95 and
    /// 3.0 with the foot at 0.55. The walls' front is at -0.2 + 1.1 = 0.9, the z of door and
    /// window. Doorway and FrontDoor need the same width and height, here 0.66 and 1.05 in place of
    /// their defaults.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            Block(0, 0.5f, -0.2f, 3.1f, 0.2f, 2.6f, 0.08f).In(Palette.Wood),
            .. Legs(),
            Gables(new(0, 0.55f, -0.2f), 2.7f, 1.95f, 3.0f, 2.2f)
                .In(Board).Paint(Bands(Vector3.UnitX, 0.36f, 0.03f, 0.18f), Color.Hex("#E2B878"), 0.02f),
            .. Roof(new(0, 1.95f, -0.2f), 3.5f, 1.35f, 2.9f, Color.Hex("#D9694F")),
            .. Doorway(new(-0.5f, 0.58f, 0.9f), 0.66f, 1.05f),
            .. Window(new(0.6f, 1.35f, 0.9f), 0.6f, 0.5f, Palette.Sun),
            .. Ladder(), .. Nest(new(1.05f, 0, 1.55f)),
            Egg(0, 2.3f, 0.95f, 0.36f, 0.34f, 0.1f).In(Color.Hex("#F7B55B")), Egg(0, 2.28f, 1.03f, 0.17f, 0.22f, 0.1f).In(Shell),
            Limb(Perch - new Vector3(0, 0.35f, 0), Perch, 0.035f).In(Palette.Ink),
        ]) { Triangles = 2900 },
        FrontDoor(new(-0.5f, 0.58f, 0.9f), Palette.Leaf, 0.66f, 1.05f),
        Lights((new(0.6f, 1.35f, 0.9f), 0.6f, 0.5f)),
        new("vane", [.. Hen()]) { Pivot = Perch, Triangles = 500 },
    ];

    static IEnumerable<Shape> Legs()
    {
        // Only the legs at x = 1.3 are written out; Twice adds the other side, as it does for the
        // strips of Roof. They end at 0.5, in the middle of the floor slab.
        foreach (var z in (float[])[-1.25f, 0.85f])
            yield return Limb(new(1.3f, 0, z), new(1.3f, 0.5f, z), 0.12f).In(Color.Hex("#9C6C45")).Twice();
    }

    static IEnumerable<Shape> Ladder()
    {
        // Tilted by 33 degrees, the board falls by about 0.54 over its length of 1: from 0.56 at
        // the floor's edge to 0.02 at the front. The rungs are laid out on the level board and
        // then placed with the same position and angles, so a change to one placement must be made
        // to both.
        yield return Block(0, 0, 0, 0.62f, 0.07f, 1.0f, 0.03f).In(Palette.Wood).Placed(new(-0.5f, 0.29f, 1.5f), new(33, 0, 0));
        for (var i = -1; i <= 1; i++)
            yield return Block(0, 0.05f, i * 0.28f, 0.56f, 0.06f, 0.07f, 0.025f).In(Palette.Cream)
                .Placed(new(-0.5f, 0.29f, 1.5f), new(33, 0, 0));
    }

    static IEnumerable<Shape> Nest(Vector3 foot)
    {
        // The eggs are centred at 0.26 and reach down to 0.09, below the top of the hay floor at
        // 0.14, so none seems to float.
        yield return Ring(foot + new Vector3(0, 0.13f, 0), 0.34f, 0.14f).Join(Drum(foot, 0.14f, 0.34f, 0.34f, 0.04f), 0.05f).In(Hay);
        foreach (var (x, z, color) in ((float, float, Color)[])[
            (-0.14f, 0.05f, Shell), (0.13f, 0.08f, Color.Hex("#F4CFA4")), (0, -0.14f, Shell),
        ])
            yield return Egg(0, 0, 0, 0.13f, 0.17f, 0.13f).In(color).Moved(foot + new Vector3(x, 0.26f, z));
    }

    static IEnumerable<Shape> Hen()
    {
        var body = Perch + new Vector3(0, 0.2f, 0);
        // Body, head and tail are joined with soft seams into one shape. She looks along +x and is
        // thin in z, as a weathervane is.
        yield return Egg(body, new(0.26f, 0.2f, 0.15f)).Join(Ball(body + new Vector3(0.2f, 0.22f, 0), 0.12f), 0.1f)
            .Join(Limb(body + new Vector3(-0.18f, 0.05f, 0), body + new Vector3(-0.34f, 0.24f, 0), 0.09f, 0.06f), 0.08f).In(Shell);
        yield return Egg(body + new Vector3(0.2f, 0.37f, 0), new(0.08f, 0.07f, 0.04f)).In(Palette.Roof);
        yield return Egg(body + new Vector3(0.34f, 0.21f, 0), new(0.07f, 0.04f, 0.04f)).In(Palette.Sun);
        yield return Egg(body + new Vector3(0.28f, 0.1f, 0), new(0.04f, 0.06f, 0.04f)).In(Palette.Roof);
    }
}

sealed class EggHouse()
    : PlacedHouse(1010, new EggCoop(), static () => new EggGathering(), Signed(Art.Brush.Brick, Art.Brush.Timber, Art.Foods.Egg));
