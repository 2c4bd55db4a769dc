/*
 * Builds a tea house with a thatched roof, and a bench under an umbrella in front of it, and hands
 * both to PlacedHouse as one model. The house is centred on x = 0.2 and z = -0.2, and walls, beams
 * and thatch repeat these numbers, so they have to be moved together. Whatever belongs to the
 * bench is measured from the foot of the umbrella instead.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Tea under a thatched roof, with a bench and a great red umbrella for whoever stays.</summary>
public sealed record TeaHouse : ClayModel
{
    static readonly Color Straw = Color.Hex("#D9B56F"), Beam = Color.Hex("#8A6350");
    static readonly Vector3 Umbrella = new(-1.15f, 0, 1.35f);

    /// <summary>
    /// The two drums of the thatch overlap between 1.8 and 1.86 and are joined before painting, so
    /// the bands run on across the seam. The leaf sign needs its z of 1.52, as the thatch would
    /// swallow it at the front wall, z = 0.8.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Walls(new(0.2f, 0, -0.2f), 2.5f, 1.4f, 2f, Color.Hex("#F6E7CB")),
            Block(0.2f, 1.36f, -0.2f, 2.66f, 0.16f, 2.16f, 0.05f).In(Beam),
            .. ((float[])[-0.98f, 0.2f, 1.38f]).Select(static x => Block(x, 0.72f, 0.82f, 0.13f, 1.3f, 0.1f, 0.03f).In(Beam)),
            .. Doorway(new(0.8f, 0.05f, 0.82f), 0.66f, 1.12f),
            .. Window(new(-0.4f, 0.82f, 0.82f), 0.72f, 0.5f),
            .. Leaf(new(0.2f, 1.72f, 1.52f)),
        ]) { Triangles = 2200 },
        FrontDoor(new(0.8f, 0.05f, 0.82f), Color.Hex("#6FA06A"), 0.66f, 1.12f),
        Lights((new(-0.4f, 0.82f, 0.82f), 0.72f, 0.5f)),
        new("thatch",
            Drum(new(0.2f, 1.36f, -0.2f), 0.5f, 1.78f, 1.42f, 0.16f)
                .Join(Drum(new(0.2f, 1.8f, -0.2f), 0.85f, 1.42f, 0.34f, 0.14f), 0.1f)
                .In(Straw)
                .Paint(Bands(Vector3.UnitY, 0.28f, 0.035f), Color.Hex("#B98F4C"), 0.02f),
            Limb(new(-0.1f, 2.66f, -0.2f), new(0.5f, 2.66f, -0.2f), 0.15f).In(Beam)) { Triangles = 900 },
        new("bench", [.. Seat(Umbrella)]) { Triangles = 1000 },
    ];

    static IEnumerable<Shape> Leaf(Vector3 middle) =>
        [
            Egg(middle, new(0.36f, 0.32f, 0.1f)).In(Palette.Cream),
            Egg(middle + new Vector3(0, 0, 0.08f), new(0.12f, 0.22f, 0.05f))
                .Turned(0, 0, 0)
                .In(Color.Hex("#6FA06A"))
                .Paint(Block(middle + new Vector3(0, 0, 0.12f), new(0.02f, 0.4f, 0.1f), 0), Palette.Cream, 0.01f),
        ];

    static IEnumerable<Shape> Seat(Vector3 foot)
    {
        yield return Limb(foot, foot + new Vector3(0, 2.05f, 0), 0.045f).In(Beam);
        // The painted drum is wider than the umbrella, 1 against 0.92, and ends at 1.84, so it
        // colours the whole rim and leaves the upper part red.
        yield return Drum(foot + new Vector3(0, 1.74f, 0), 0.3f, 0.92f, 0.1f, 0.04f).In(Palette.Roof)
            .Paint(Drum(foot + new Vector3(0, 1.7f, 0), 0.14f, 1f, 1f), Palette.Cream, 0.02f);
        // The seat's top is at 0.3 + 0.05 = 0.35, the height on which cup and plate stand. The
        // legs end at 0.28, inside the seat, whose underside is at 0.25.
        yield return Block(foot + new Vector3(0.5f, 0.3f, 0.08f), new(0.95f, 0.1f, 0.42f), 0.04f).In(Color.Hex("#C8403F"));
        foreach (var x in (float[])[0.14f, 0.86f])
            yield return Block(foot + new Vector3(x, 0.14f, 0.08f), new(0.09f, 0.28f, 0.34f), 0.03f).In(Beam);
        yield return Drum(foot + new Vector3(0.66f, 0.35f, 0.05f), 0.11f, 0.055f, 0.07f, 0.02f).In(Color.Hex("#6FA06A"));
        yield return Drum(foot + new Vector3(0.36f, 0.35f, 0.08f), 0.03f, 0.11f, 0.12f, 0.012f).In(Palette.Cream);
        yield return Egg(foot + new Vector3(0.36f, 0.42f, 0.08f), new(0.06f, 0.05f, 0.06f)).In(Color.Hex("#F2B5A8"));
    }
}

sealed class TeaRoom() : PlacedHouse(
    1102, new TeaHouse(), static () => new TeaMaking(),
    Signed(Color.Hex("#D9B56F"), Art.Brush.Cream, static canvas => Art.SpringThings.Cup(canvas, Color.Hex("#B9CC6B"))))
{
    /// <summary>
    /// Made anew on each read, as this is an expression body and not a stored value.
    /// </summary>
    protected override Treat? Sells => new("nibble", "ほっと するニャ〜", "ひとくちだけ…");
}
