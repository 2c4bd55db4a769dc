/*
 * Models a bakery as a fixed list of parts and sets it up as a placed house with its work, its
 * sign and a treat. Walls, roof, door and windows come from the shared carpentry, while Loaf and
 * Croissant add what is the bakery's own. The vane is a part by itself, with its own pivot, so
 * that it can turn while the house stands still.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Bakes bread: a loaf over the door, an oven's chimney, and a croissant that turns with the wind.</summary>
public sealed record Bakery : ClayModel
{
    static readonly Color Crust = Color.Hex("#E2A05A");
    static readonly Color Wall = Color.Hex("#FFF0D6");
    /// <summary>
    /// A point in the middle of the chimney, not its foot: the shaft begins 0.8 below it, at 1.8,
    /// and the cap 0.4 above it, at 3.0, while the shaft ends at 3.1 inside the cap.
    /// </summary>
    static readonly Vector3 Chimney = new(-0.95f, 2.6f, -0.45f);

    /// <summary>
    /// Door and windows are placed twice: once for their frames in the house, once for the door or
    /// the lights. Both places must change together, or a light shines beside its window.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. GabledWalls(Vector3.Zero, 2.9f, 1.75f, 1.3f, 2.5f, Wall),
            .. Roof(new(0, 1.7f, 0), 3.7f, 1.5f, 3.1f, Palette.Roof),
            .. Doorway(new(0, 0.05f, 1.25f)),
            .. Window(new(-0.92f, 0.95f, 1.25f), flowers: Palette.Berry),
            .. Window(new(0.92f, 0.95f, 1.25f), flowers: Palette.Sun),
            .. Outlook(new(0, 0.95f, 0), 2.9f, 2.5f),
            .. Loaf(new(0, 2.05f, 1.3f)),
            Drum(Chimney - new Vector3(0, 0.8f, 0), 1.3f, 0.27f, 0.24f, 0.05f).In(Color.Hex("#E9B48C")),
            Drum(Chimney + new Vector3(0, 0.4f, 0), 0.2f, 0.33f, 0.33f, 0.07f).In(Palette.Cream),
        ]) { Triangles = 3000 },
        FrontDoor(new(0, 0.05f, 1.25f), Palette.Teal),
        Lights((new(-0.92f, 0.95f, 1.25f), 0.6f, 0.6f), (new(0.92f, 0.95f, 1.25f), 0.6f, 0.6f)),
        new("vane", Croissant()) { Pivot = new(0, 3.6f, 0.9f), Triangles = 300 },
    ];

    /// <summary>
    /// The loaf sits 0.08 in front of the board and is thicker, so it reaches 0.24 forward where
    /// the board ends at 0.12.
    /// </summary>
    static IEnumerable<Shape> Loaf(Vector3 middle) =>
    [
        Egg(middle, new(0.62f, 0.42f, 0.12f)).In(Palette.Cream),
        Egg(middle + new Vector3(0, -0.02f, 0.08f), new(0.44f, 0.24f, 0.16f)).In(Crust)
            .Paint(Bands(new(1, 0.35f, 0), 0.24f, 0.06f), Color.Hex("#FFE3B0"), 0.02f),
    ];

    static Shape[] Croissant()
    {
        // Has the same x and z as the rod and the vane's pivot in Parts; if one of them moves
        // alone, the croissant swings around the rod instead of turning on it. The arm is taken to
        // the origin for Twice and brought back afterwards.
        var middle = new Vector3(0, 3.75f, 0.9f);
        return
        [
            Limb(new(0, 3.2f, 0.9f), new(0, 3.62f, 0.9f), 0.035f).In(Palette.Ink),
            Merge(
                0.05f, Ball(middle, 0.15f),
                Limb(middle + new Vector3(0.08f, 0.01f, 0), middle + new Vector3(0.27f, -0.1f, 0), 0.13f, 0.06f).Moved(-middle)
                    .Twice().Moved(middle))
                .In(Crust).Paint(Bands(Vector3.UnitX, 0.12f, 0.03f), Color.Hex("#B9713A"), 0.02f),
        ];
    }
}

/// <summary>
/// The work is handed over as a function, which makes a new Baking whenever it is called.
/// </summary>
sealed class BakeryHouse()
    : PlacedHouse(1001, new Bakery(), static () => new Baking(), Signed(Palette.Roof, Art.Brush.Cream, Art.Foods.Bun))
{
    protected override Treat? Sells => new("nibble", "あつあつニャ〜", "ひとくちだけ…");
}
