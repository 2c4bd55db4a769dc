/*
 * Builds a log house with a wheel at its side and hands it to PlacedHouse with a factory for the
 * work. The wheel is a part of its own with Hub as its pivot, while its axle belongs to the house
 * and ends at Hub. Signs, logs and wheel pieces are made round the origin first and placed
 * afterwards, so that turning and cutting happen about their own middle.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Saws and planes: a log house with a mallet for a sign and a wheel that drives the saw.</summary>
public sealed record Woodworks : ClayModel
{
    static readonly Color Log = Color.Hex("#D9A873");
    /// <summary>
    /// The axle's other end in Parts repeats y = 0.95 and z = -0.1, so a change here has to be made
    /// there too. A paddle reaches 0.86 from the hub and so clears the ground by 0.09.
    /// </summary>
    static readonly Vector3 Hub = new(1.72f, 0.95f, -0.1f);

    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Logs(),
            Slab(-0.1f, 2.2f, 0.06f, new(-1.25f, 1.7f), new(1.25f, 1.7f), new(0, 2.95f)).In(Color.Hex("#F0CB9B")),
            .. Roof(new(0, 1.75f, -0.1f), 3.5f, 1.4f, 2.95f, Palette.Leaf),
            Drum(0.7f, 2.3f, -0.5f, 0.65f, 0.2f, 0.05f).In(Palette.Stone),
            Drum(0.7f, 2.92f, -0.5f, 0.14f, 0.26f, 0.05f).In(Palette.Ink),
            .. Doorway(new(0.5f, 0.05f, 1.05f)),
            .. Window(new(-0.6f, 1.0f, 1.05f), flowers: Palette.Sun),
            .. Behind(new(0, 1f, -0.1f), 2.3f),
            .. Mallet(new(0, 2.18f, 1.08f)),
            Limb(new(1.2f, 0.95f, -0.1f), Hub, 0.08f).In(Palette.Ink),
            .. Timber(new(-1.25f, 0, 1.55f)),
        ]) { Triangles = 2850 },
        FrontDoor(new(0.5f, 0.05f, 1.05f), Palette.Roof),
        Lights((new(-0.6f, 1, 1.05f), 0.6f, 0.6f)),
        new("wheel", [.. Wheel()]) { Pivot = Hub, Triangles = 500 },
    ];

    static IEnumerable<Shape> Logs()
    {
        // Each log is 0.37 high but only 0.35 above the last, and this overlap of 0.02 closes the
        // seams. The fifth ends at 1.765, above the gable's foot at 1.7.
        for (var i = 0; i < 5; i++)
        {
            var tone = i % 2 == 0 ? Log : Color.Lerp(Log, Color.White, 0.14f);
            yield return Block(0, 0.18f + i * 0.35f, -0.1f, 2.75f, 0.37f, 2.35f, 0.16f).In(tone);
        }
        yield return Limb(new(1.32f, 0.1f, 1.02f), new(1.32f, 1.8f, 1.02f), 0.13f).In(Color.Hex("#B97F4C")).Twice();
    }

    static IEnumerable<Shape> Mallet(Vector3 middle) =>
    [
        Egg(middle, new(0.42f, 0.36f, 0.1f)).In(Palette.Cream),
        Block(0, 0.1f, 0, 0.34f, 0.17f, 0.16f, 0.05f).In(Palette.Wood).Placed(middle + new Vector3(0, 0, 0.1f), new(0, 0, 30)),
        Block(0, -0.1f, 0, 0.07f, 0.3f, 0.08f, 0.03f).In(Palette.Ink).Placed(middle + new Vector3(0, 0, 0.1f), new(0, 0, 30)),
    ];

    /// <summary>Three logs in a pile, their cut ends to the front.</summary>
    static IEnumerable<Shape> Timber(Vector3 foot)
    {
        // The lower two touch the ground and the third lies in the dip between them. A limb has
        // round ends, so the block trims it to z = 0 and -0.9 for flat cuts; this and the paint
        // come before the move because both use the log's own coordinates.
        foreach (var (x, y) in ((float, float)[])[(-0.19f, 0.18f), (0.19f, 0.18f), (0, 0.5f)])
            yield return Limb(Vector3.Zero, new(0, 0, -0.9f), 0.18f).In(Palette.Wood).Within(Block(0, 0, -0.45f, 1, 1, 0.9f))
                .Paint(Beyond(new(0, 0, -0.03f), -Vector3.UnitZ), Color.Hex("#F3D6A8"), 0.02f).Moved(foot + new Vector3(x, y, 0.3f));
    }

    static IEnumerable<Shape> Wheel()
    {
        // A ring lies flat when made; turned by 90 degrees about z, it faces sideways and its axis
        // runs along the axle.
        yield return Ring(Vector3.Zero, 0.72f, 0.07f).In(Palette.Wood).Placed(Hub, new(0, 0, 90));
        yield return Ball(Hub, 0.15f).In(Palette.Sun);
        for (var i = 0; i < 8; i++)
        {
            yield return Block(0, 0.76f, 0, 0.32f, 0.2f, 0.06f, 0.025f).In(Color.Hex("#E3B784")).Placed(Hub, new(i * 45f, 0, 0));
            // A spoke of 1.4 crosses the whole wheel, so four give eight arms midway between the
            // paddles. A fifth, at 202.5 degrees, would cover the first at 22.5.
            if (i < 4)
                yield return Block(0, 0, 0, 0.07f, 1.4f, 0.07f, 0.03f).In(Color.Hex("#A97448")).Placed(Hub, new(i * 45f + 22.5f, 0, 0));
        }
    }
}

sealed class WoodHouse()
    : PlacedHouse(1005, new Woodworks(), static () => new Woodworking(), Signed(Art.Brush.Leaf, Art.Brush.Timber, Art.MenuThings.Hammer));
