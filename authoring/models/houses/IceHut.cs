/*
 * Models an ice cream hut from named parts and registers it as a house with its craft and sign.
 * Parts lists bowl, scoops, face and door, and Face builds the top scoop around one middle point.
 * The door's position is written twice, for Doorway and for FrontDoor, and both must agree.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Ice cream for after the bath: a bowl with a door, and three scoops, of which one looks down at you.</summary>
public sealed record IceHut : ClayModel
{
    static readonly Color Vanilla = Color.Hex("#FFF3D6"),
        Strawberry = Color.Hex("#FFB3C4"),
        Yuzu = Color.Hex("#FFE27D"),
        Wafer = Color.Hex("#E9B872");

    /// <summary>
    /// The side windows are shifted by -0.15, the same z as the bowl's axis, so the two numbers
    /// have to change together.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("bowl",
            Drum(new Vector3(0, 0.1f, -0.15f), 1.4f, 1.36f, 1.34f, 0.1f).In(Palette.Mint)
                .Paint(Bands(Vector3.UnitX, 0.36f, 0.05f, 0.18f), Vanilla, 0.02f),
            Drum(new Vector3(0, 1.4f, -0.15f), 0.18f, 1.48f, 1.5f, 0.08f).In(Palette.Cream),
            Drum(new Vector3(0, 0, -0.15f), 0.22f, 1.46f, 1.44f, 0.06f).In(Palette.Wood)) { Triangles = 900 },
        new("scoops",
            Ball(-0.66f, 1.78f, -0.2f, 0.74f).In(Strawberry),
            Ball(0.66f, 1.78f, -0.2f, 0.74f).In(Yuzu),
            Limb(new(0.95f, 2.0f, -0.5f), new(1.35f, 3.05f, -0.6f), 0.13f).In(Wafer)
                .Paint(Bands(Vector3.UnitY, 0.2f, 0.03f), Palette.Wood, 0.01f)) { Triangles = 900 },
        new("face", [.. Face(new(0, 2.5f, -0.05f))]) { Triangles = 1100 },
        new("house", [
            .. Doorway(new(0, 0.05f, 1.2f)),
            .. SideWindows(new(0, 0.85f, 1.37f), 0.42f, 0.42f, 44).Select(static shape => shape.Moved(0, 0, -0.15f)),
        ]) { Triangles = 1300 },
        FrontDoor(new(0, 0.05f, 1.2f), Palette.Berry),
    ];

    static IEnumerable<Shape> Face(Vector3 middle)
    {
        // The ears are joined before the colour is given, so head and ears become one vanilla
        // shape.
        yield return Ball(middle, 0.72f)
            .Join(Limb(middle + new Vector3(0.34f, 0.5f, 0), middle + new Vector3(0.5f, 0.86f, 0), 0.2f, 0.06f).Twice(), 0.06f)
            .In(Vanilla);
        // The eye's centre lies about 0.709 from the middle, just under the surface at 0.72, so
        // only its front half stands out.
        yield return Egg(middle + new Vector3(0.23f, 0.02f, 0.67f), new(0.055f, 0.09f, 0.05f)).In(Palette.Ink).Twice();
        yield return Egg(middle + new Vector3(0, -0.12f, 0.71f), new(0.06f, 0.045f, 0.04f)).In(Palette.Berry);
        yield return Egg(middle + new Vector3(0.4f, -0.13f, 0.58f), new(0.1f, 0.06f, 0.05f)).In(Strawberry).Twice();
        // Its lowest point is 0.82 - 0.15 = 0.67 above the middle, so it sinks 0.05 into the head.
        yield return Ball(middle + new Vector3(0, 0.82f, 0), 0.15f).In(Palette.Berry);
    }
}

sealed class IceParlour()
    : PlacedHouse(1121, new IceHut(), static () => new IceMaking(), Signed(Art.Brush.Petal, Art.Brush.Glass, Art.Evenings.MilkIce))
{
    protected override Treat? Sells => new("nibble", "ひんやりニャ〜", "とけちゃうニャ！");
}
