/*
 * Builds a round tub with foam heaped over its rim and hands it to PlacedHouse with a factory for
 * the work done there. Tub, foam and door are parts of their own, while the doorway, windows and
 * duck share one. Heights depend on each other: the foam has to dip below the tub's rim at 1.62,
 * and the duck has to meet the foam.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Soap from the springs, in a tub that somebody has filled too well.</summary>
public sealed record SoapHouse : ClayModel
{
    static readonly Color Wood = Color.Hex("#D6A46C"),
        Foam = Color.Hex("#FBFDFF"),
        Bubble = Color.Hex("#C9E9F6"),
        Rose = Color.Hex("#F8CFE0");

    /// <summary>
    /// The tub's middle is at z = -0.15, so the side windows are moved back by the same amount once
    /// they are made. Its hoops are about 0.04 wider than the tub at their height, or they would
    /// vanish in the wood.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("tub",
            Drum(new Vector3(0, 0, -0.15f), 1.62f, 1.34f, 1.42f, 0.08f).In(Wood)
                .Paint(Bands(Vector3.UnitX, 0.3f, 0.025f, 0.15f), Color.Hex("#A97645"), 0.01f),
            Drum(new Vector3(0, 0.22f, -0.15f), 0.14f, 1.39f, 1.4f, 0.04f).In(Palette.Teal),
            Drum(new Vector3(0, 1.36f, -0.15f), 0.14f, 1.45f, 1.46f, 0.04f).In(Palette.Teal)) { Triangles = 1000 },
        new("foam", [.. Lather()]) { Triangles = 1300 },
        new("house", [
            .. Doorway(new(0, 0.05f, 1.22f)),
            .. SideWindows(new(0, 0.85f, 1.42f), 0.42f, 0.42f, 44).Select(static shape => shape.Moved(0, 0, -0.15f)),
            .. Duck(new(0.5f, 2.36f, 0.35f)),
        ]) { Triangles = 1600 },
        FrontDoor(new(0, 0.05f, 1.22f), Palette.Sea),
    ];

    /// <summary>
    /// Foam puffs reach below the rim, the largest down to 1.8 - 0.95 = 0.85, which leaves no gap.
    /// The topmost rose one starts at 2.78, just clear of the largest puff's top at 2.75.
    /// </summary>
    static IEnumerable<Shape> Lather()
    {
        (float X, float Y, float Z, float Size, Color Color)[] puffs =
        [
            (0, 1.8f, -0.2f, 0.95f, Foam),
            (-0.85f, 1.72f, 0.1f, 0.55f, Foam),
            (0.85f, 1.72f, 0.15f, 0.56f, Foam),
            (0.1f, 1.7f, 0.75f, 0.55f, Foam),
            (-0.6f, 1.9f, -0.8f, 0.5f, Foam),
            (0.7f, 1.85f, -0.75f, 0.5f, Foam),
            (-0.42f, 2.62f, -0.2f, 0.3f, Bubble),
            (-0.95f, 2.36f, 0.2f, 0.2f, Rose),
            (0.05f, 2.98f, -0.35f, 0.2f, Rose),
            (1.2f, 2.2f, -0.3f, 0.17f, Bubble),
        ];
        return puffs.Select(static puff => Ball(puff.X, puff.Y, puff.Z, puff.Size).In(puff.Color));
    }

    static IEnumerable<Shape> Duck(Vector3 middle)
    {
        // At the duck's place the largest puff's surface is at about y = 2.39, a little over the
        // duck's middle of 2.36, so it sits half sunk in foam.
        yield return Egg(middle, new(0.26f, 0.19f, 0.32f)).Join(Ball(middle + new Vector3(0, 0.27f, 0.14f), 0.17f), 0.05f).In(Palette.Sun);
        yield return Egg(middle + new Vector3(0, 0.25f, 0.33f), new(0.08f, 0.035f, 0.08f)).In(Palette.Roof);
        foreach (var x in (float[])[-0.08f, 0.08f])
            yield return Ball(middle + new Vector3(x, 0.32f, 0.27f), 0.028f).In(Palette.Ink);
    }
}

sealed class SoapMaker()
    : PlacedHouse(1123, new SoapHouse(), static () => new SoapMaking(), Signed(Art.Brush.Sky, Art.Brush.Milk, Art.Evenings.Soap));
