/*
 * Models a house shaped like a paper lantern, with a string of lamps, and registers it with its
 * craft and sign. Parts gathers the shapes, while Ribs and String work out theirs from a few
 * shared points.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Makes lanterns inside a lantern, with little ones on a string for the way home.</summary>
public sealed record LanternHouse : ClayModel
{
    static readonly Color Paper = Color.Hex("#F2664E"), Glow = Color.Hex("#FFD98A"), Lacquer = Color.Hex("#7A4A3E");

    /// <summary>
    /// Body and ribs both come from these, so a change of size carries the ribs along.
    /// </summary>
    static readonly Vector3 Middle = new(0, 1.5f, -0.2f), Size = new(1.42f, 1.3f, 1.36f);

    public override IEnumerable<Part> Parts() =>
    [
        new("lantern", Egg(Middle, Size).Within(Block(Middle, new(4, 2.3f, 4), 0.1f), 0.06f).In(Paper)) { Triangles = 500 },
        new("ribs", [.. Ribs()]) { Triangles = 1300 },
        new("rims",
            Drum(new Vector3(0, 0, -0.2f), 0.36f, 1.02f, 0.98f, 0.06f).In(Lacquer),
            Drum(new Vector3(0, 2.56f, -0.2f), 0.24f, 0.86f, 0.82f, 0.06f).In(Lacquer),
            Ring(Vector3.Zero, 0.24f, 0.05f).Placed(new(0, 2.98f, -0.2f), new(90, 0, 0)).In(Palette.Sun)) { Triangles = 700 },
        new("house", [
            Block(0, 0.64f, 0.75f, 1.04f, 1.36f, 0.9f, 0.28f).In(Glow),
            .. Doorway(new(0, 0.05f, 1.2f)),
            .. SideWindows(new(0, 1.5f, 1.36f), 0.46f, 0.46f, 42).Select(static shape => shape.Moved(0, 0, -0.2f)),
        ]) { Triangles = 1600 },
        FrontDoor(new(0, 0.05f, 1.2f), Lacquer),
        new("string", [.. String()]) { Triangles = 900 },
    ];

    /// <summary>What keeps the paper round.</summary>
    static IEnumerable<Shape> Ribs()
    {
        // Follows the outline of the egg: at height 0.78 the root is 0.8, so the radius is 1.42 *
        // 0.8 - 0.01 = 1.126, against 1.41 in the middle. Heights must stay within Size.Y, or the
        // root of a negative number gives NaN.
        foreach (var height in (float[])[-0.78f, -0.4f, 0, 0.4f, 0.78f])
            yield return Ring(
                Middle + new Vector3(0, height, 0), Size.X * MathF.Sqrt(1 - height * height / (Size.Y * Size.Y)) - 0.01f,
                0.045f).In(Color.Hex("#D34A3A"));
    }

    /// <summary>From a pole to the house, with a lamp in each colour.</summary>
    static IEnumerable<Shape> String()
    {
        Vector3 pole = new(1.55f, 0, 1.3f), wall = new(0.75f, 2.35f, 0.75f);
        yield return Limb(pole, pole with { Y = 1.95f }, 0.055f).In(Palette.Wood);
        // The cord starts at height 1.92, and the lamps below are spread along the same two
        // points, so both must change together.
        yield return Limb(pole with { Y = 1.92f }, wall, 0.018f).In(Palette.Ink);
        foreach (var (i, color) in ((Color[])[Palette.Sun, Palette.Teal, Palette.Cream]).Index())
        {
            // Lamps hang at 0.16, 0.43 and 0.70 of the cord, each 0.19 below it. The second comes
            // to about (1.21, 1.91, 1.06). A fourth would sit at 0.97, almost at the wall, so more
            // colours need a smaller step.
            var at = Vector3.Lerp(pole with { Y = 1.92f }, wall, 0.16f + i * 0.27f) - new Vector3(0, 0.19f, 0);
            yield return Egg(at, new(0.13f, 0.15f, 0.13f)).In(color).Paint(Bands(Vector3.UnitY, 0.07f, 0.012f), Palette.Roof, 0.006f);
            yield return Drum(at + new Vector3(0, 0.11f, 0), 0.05f, 0.06f, 0.06f, 0.015f).In(Lacquer);
        }
    }
}

sealed class LanternMaker() : PlacedHouse(
    1122, new LanternHouse(), static () => new LanternMaking(),
    Signed(Color.Hex("#7A4A3E"), Color.Hex("#F2664E"), Art.Evenings.Lantern));
