/*
 * Builds a barn out of clay shapes and hands it to PlacedHouse together with a factory for its
 * work. Parts gathers whatever stands still into one part and keeps the door, the lights and the
 * cow as parts of their own. The helpers hold no state and work from the points that they are
 * given, or from Perch in the cow's case. Parts runs through their sequences as it builds its
 * lists.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>
/// Bottles milk: a barn as patchy as its cow, with cans at the door and a cow on the roof that looks where the wind goes.
/// </summary>
public sealed record MilkBarn : ClayModel
{
    static readonly Color Milk = Color.Hex("#FFFAF0");
    static readonly Color Patch = Color.Hex("#C99A78");
    static readonly Color Tin = Color.Hex("#CFE3EA");
    /// <summary>
    /// The pole runs from y = 3.0 to 3.6 through this point. Cow adds Perch to its own coordinates,
    /// so the pivot and the shapes shift together when it changes.
    /// </summary>
    static readonly Vector3 Perch = new(0, 3.45f, 0.7f);

    /// <summary>
    /// Door and windows are given twice, once within the house and once to FrontDoor or Lights, so
    /// a new place or size has to be entered in both.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. GabledWalls(Vector3.Zero, 2.9f, 1.75f, 1.3f, 2.5f, Milk),
            .. Patches(),
            .. Roof(new(0, 1.7f, 0), 3.7f, 1.5f, 3.1f, Color.Hex("#7DB8D8")),
            .. Doorway(new(0, 0.05f, 1.25f), 0.95f, 1.3f),
            .. Window(new(-1.0f, 1.0f, 1.25f), 0.46f, 0.5f),
            .. Window(new(1.0f, 1.0f, 1.25f), 0.46f, 0.5f),
            .. Outlook(new(0, 1f, 0), 2.9f, 2.5f),
            .. Bottle(new(0, 2.12f, 1.3f)),
            .. Can(new(1.15f, 0, 1.68f), 1f), .. Can(new(0.72f, 0, 1.82f), 0.8f),
            Limb(Perch - new Vector3(0, 0.45f, 0), Perch + new Vector3(0, 0.15f, 0), 0.035f).In(Palette.Ink),
        ]) { Triangles = 3000 },
        FrontDoor(new(0, 0.05f, 1.25f), Palette.Roof, 0.95f, 1.3f),
        Lights((new(-1, 1, 1.25f), 0.46f, 0.5f), (new(1, 1, 1.25f), 0.46f, 0.5f)),
        new("vane", [.. Cow()]) { Pivot = Perch, Triangles = 500 },
    ];

    /// <summary>Sewn onto the walls, around their corners too.</summary>
    static IEnumerable<Shape> Patches()
    {
        // The box is 0.06 wider and deeper than the walls of 2.9 by 2.5, so a patch cut to it
        // stands out 0.03 from each wall.
        var coat = Block(0, 1.1f, 0, 2.96f, 2.2f, 2.56f, 0.1f);
        // The first patch shows the corner case: its middle is at z = 1.2 with a radius of 0.42,
        // so it passes the corner at 1.25 and appears on the front too.
        foreach (var (x, y, z, width, height) in ((float, float, float, float, float)[])
            [
                (-1.45f, 1.5f, 1.2f, 0.42f, 0.3f),
                (1.4f, 0.55f, 1.25f, 0.4f, 0.24f),
                (0.52f, 1.72f, 1.25f, 0.26f, 0.18f),
                (-1.45f, 0.8f, -0.5f, 0.5f, 0.4f),
                (1.45f, 1.25f, -0.3f, 0.5f, 0.36f),
                (0.2f, 1.2f, -1.25f, 0.6f, 0.45f),
            ])
            yield return Egg(x, y, z, width, height, width).Within(coat).In(Patch);
    }

    static IEnumerable<Shape> Bottle(Vector3 middle)
    {
        yield return Egg(middle, new(0.4f, 0.42f, 0.1f)).In(Palette.Sky);
        // Body and neck are joined before they are coloured, so both take the one colour and the
        // gap between them closes in a soft shoulder.
        yield return Limb(middle + new Vector3(0, -0.14f, 0.08f), middle + new Vector3(0, 0.02f, 0.08f), 0.13f)
            .Join(Limb(middle + new Vector3(0, 0.1f, 0.08f), middle + new Vector3(0, 0.2f, 0.08f), 0.07f), 0.08f).In(Milk);
        yield return Ball(middle + new Vector3(0, 0.27f, 0.08f), 0.08f).In(Palette.Roof);
    }

    /// <summary>
    /// Built at the origin and scaled only when placed, so foot stays on the ground at any scale;
    /// at 0.8 the lid starts at 0.43 instead of 0.54.
    /// </summary>
    static IEnumerable<Shape> Can(Vector3 foot, float scale) =>
        new[]
        {
            Drum(0, 0, 0, 0.42f, 0.19f, 0.05f).Join(Drum(new(0, 0.36f, 0), 0.22f, 0.17f, 0.1f), 0.06f).In(Tin),
            Drum(0, 0.54f, 0, 0.09f, 0.14f, 0.03f).In(Color.Hex("#9FC3D1")),
        }.Select(shape => shape.Placed(foot, Vector3.Zero, scale));

    static IEnumerable<Shape> Cow()
    {
        var body = Perch + new Vector3(0, 0.24f, 0);
        yield return Egg(body, new(0.3f, 0.17f, 0.13f)).Join(Ball(body + new Vector3(0.3f, 0.12f, 0), 0.13f), 0.06f).In(Milk)
            .Paint(Ball(body + new Vector3(-0.1f, 0.1f, 0), 0.13f), Patch)
            .Paint(Ball(body + new Vector3(0.42f, 0.08f, 0), 0.07f), Color.Hex("#FFB9B0"));
        foreach (var x in (float[])[-0.17f, 0.15f])
            yield return Limb(body + new Vector3(x, -0.08f, 0), body + new Vector3(x, -0.22f, 0), 0.055f).In(Patch);
        yield return Ball(0, 0, 0.1f, 0.045f).In(Palette.Sun).Moved(body + new Vector3(0.25f, 0.25f, 0));
        yield return Limb(body + new Vector3(-0.28f, 0.06f, 0), body + new Vector3(-0.42f, -0.06f, 0), 0.025f, 0.045f).In(Patch);
    }
}

sealed class MilkHouse()
    : PlacedHouse(1008, new MilkBarn(), static () => new Dairying(), Signed(Art.Brush.Sky, Art.Brush.Milk, Art.Foods.MilkBottle));
