/*
 * Builds a two-storey café from the walls, windows and door of Carpentry and hands it, with its
 * work and its sign, to PlacedHouse. Parts gives one large body and, beside it, the pieces with
 * names of their own: door, lights, shutter and cup. These fit the body by position alone, so the
 * shop window's place and size are written out three times, for Window, Lights and Shutter, and
 * have to change together.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Serves milk coffee: two floors like stacked boxes, a table in the sun, and a great cup turning on the roof.</summary>
public sealed record Cafe : ClayModel
{
    /// <summary>
    /// Place and pivot of the cup in one, so that it turns on the spot. The saucer starts at 3.2 -
    /// 0.2 = 3.0 and sinks 0.03 into the roof slab, whose top is at 2.9 + 0.13 = 3.03.
    /// </summary>
    static readonly Vector3 Cup = new(0.1f, 3.2f, -0.1f);

    /// <summary>
    /// The ground floor is 2.3 deep about z = -0.15, so its front lies at z = 1, where door, window
    /// and awning sit; the upper front lies at 0.7. Take(1) keeps the upper walls and drops the
    /// plinth, which Walls yields second.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Walls(new(0, 0, -0.15f), 2.9f, 1.75f, 2.3f, Palette.Mint),
            .. Walls(new(0.1f, 1.75f, -0.2f), 2.2f, 1.05f, 1.8f, Palette.Cream).Take(1),
            Block(0, 1.78f, -0.1f, 3.15f, 0.2f, 2.6f, 0.09f).In(Palette.Wood),
            Block(0.1f, 2.9f, -0.2f, 2.75f, 0.26f, 2.3f, 0.12f).In(Palette.Roof),
            .. Awning(new(0, 1.62f, 1f), 2.7f, Palette.Teal, 0.6f),
            .. Doorway(new(-0.72f, 0.05f, 1f)),
            .. Window(new(0.55f, 0.92f, 1f), 1.1f, 0.66f),
            .. Window(new(-0.4f, 2.32f, 0.7f), 0.5f, 0.48f, Palette.Berry),
            .. Window(new(0.6f, 2.32f, 0.7f), 0.5f, 0.48f, Palette.Berry),
            .. Outlook(new(0, 0.95f, -0.15f), 2.9f, 2.3f), .. Behind(new(0.1f, 2.32f, -0.2f), 1.8f),
            .. Table(new(0.95f, 0, 1.72f)),
        ]) { Triangles = 3000 },
        FrontDoor(new(-0.72f, 0.05f, 1f), Palette.Roof),
        Lights((new(0.55f, 0.92f, 1), 1.1f, 0.66f)), Shutter(new(0.55f, 0.92f, 1), 1.1f, 0.66f, Palette.Teal),
        new("cup",
            Drum(Cup - new Vector3(0, 0.2f, 0), 0.08f, 0.5f, 0.56f, 0.035f).In(Palette.Cream),
            Drum(Cup - new Vector3(0, 0.12f, 0), 0.58f, 0.26f, 0.42f, 0.08f)
                .Join(Ring(Vector3.Zero, 0.15f, 0.045f).Placed(Cup + new Vector3(0.42f, 0.16f, 0), new(90, 0, 0)), 0.03f)
                .In(Palette.Cream).Paint(Bands(Vector3.UnitY, 2f, 0.14f, Cup.Y + 0.14f), Palette.Roof, 0.02f),
            Drum(Cup + new Vector3(0, 0.36f, 0), 0.12f, 0.36f, 0.36f, 0.03f).In(Color.Hex("#B07A50")),
            Egg(Cup + new Vector3(0, 0.48f, 0), new(0.19f, 0.06f, 0.19f)).In(Palette.Cream)) { Pivot = Cup, Triangles = 500 },
    ];

    static IEnumerable<Shape> Table(Vector3 foot)
    {
        yield return Drum(foot, 0.4f, 0.05f, 0.05f).In(Palette.Wood);
        // Spans 0.38 to 0.46 and so hides the end of the 0.4 high leg; the cup, from 0.45 up,
        // sinks into it by 0.01.
        yield return Drum(foot + new Vector3(0, 0.38f, 0), 0.08f, 0.32f, 0.32f, 0.035f).In(Palette.Cream);
        yield return Drum(foot + new Vector3(0.06f, 0.45f, 0.05f), 0.1f, 0.05f, 0.07f, 0.02f).In(Palette.Roof);
        yield return Drum(foot + new Vector3(0.5f, 0, 0), 0.24f, 0.13f, 0.15f, 0.04f).In(Palette.Teal);
        yield return Drum(foot + new Vector3(-0.5f, 0, 0), 0.24f, 0.13f, 0.15f, 0.04f).In(Palette.Sun);
    }
}

sealed class CafeHouse()
    : PlacedHouse(1006, new Cafe(), static () => new CoffeeMaking(), Signed(Style.Calm.Bottom, Art.Brush.Cream, Art.Foods.Cocoa))
{
    protected override Treat? Sells => new("nibble", "いい においニャ〜", "ひとくちだけ…");
}
