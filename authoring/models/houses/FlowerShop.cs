/*
 * Builds a two-storey flower shop from the pieces of Carpentry, adds its own pots and blossom, and
 * hands it with its work and sign to PlacedHouse. The body holds what stays put, including the
 * blossom's stem; door, lights, shutter and blossom are parts of their own. Window, Lights and
 * Shutter share one position and size, and stem and petals share Blossom, so each group has to be
 * moved as a whole.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Ties bunches of flowers: pots under a striped awning, and a great flower on the roof that turns.</summary>
public sealed record FlowerShop : ClayModel
{
    static readonly Vector3 Blossom = new(0, 3.15f, 0.95f);

    /// <summary>
    /// The lower front is at z = 1.15 and the upper one at -0.1 + 0.85 = 0.75, which place the
    /// doors and windows. The upper walls start at 1.9, sunk 0.05 into the lower ones, and Take(1)
    /// leaves out their plinth.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Walls(Vector3.Zero, 3f, 1.95f, 2.3f, Color.Hex("#FFE3EC")),
            .. Walls(new(0, 1.9f, -0.1f), 2.1f, 0.95f, 1.7f, Color.Hex("#FFF3E4")).Take(1),
            Block(0, 1.98f, 0, 3.3f, 0.22f, 2.6f, 0.1f).In(Palette.Plum),
            Block(0, 2.92f, -0.1f, 2.5f, 0.24f, 2.1f, 0.11f).In(Palette.Plum),
            .. Awning(new(0, 1.82f, 1.15f), 2.9f, Palette.Berry),
            .. Doorway(new(0.75f, 0.05f, 1.15f)),
            .. Window(new(-0.55f, 0.98f, 1.15f), 1.05f, 0.7f),
            .. Window(new(0, 2.42f, 0.75f), 0.9f, 0.38f),
            .. Outlook(new(0, 1f, 0), 3f, 2.3f),
            .. Pot(new(-1.3f, 0, 1.38f), Palette.Sun),
            .. Pot(new(-0.74f, 0, 1.38f), Palette.Berry),
            .. Pot(new(-0.18f, 0, 1.38f), Color.Hex("#FF9F5A")),
            Limb(Blossom - new Vector3(0, 0.3f, 0.35f), Blossom - new Vector3(0, 0, 0.1f), 0.06f).In(Palette.Leaf),
        ]) { Triangles = 3000 },
        FrontDoor(new(0.75f, 0.05f, 1.15f), Palette.Leaf),
        Lights((new(-0.55f, 0.98f, 1.15f), 1.05f, 0.7f)), Shutter(new(-0.55f, 0.98f, 1.15f), 1.05f, 0.7f, Palette.Berry),
        new("blossom", [.. Petals()]) { Pivot = Blossom, Triangles = 300 },
    ];

    static IEnumerable<Shape> Pot(Vector3 foot, Color color)
    {
        yield return Drum(foot, 0.28f, 0.14f, 0.19f, 0.04f).In(Color.Hex("#DE8F63"));
        // Reaches from 0.2 to 0.56, so the leaves begin inside the pot, which is 0.28 high, and
        // the three blooms sit around their top.
        yield return Ball(foot + new Vector3(0, 0.38f, 0), 0.18f).In(Palette.Leaf);
        foreach (var (x, y, z) in ((float, float, float)[])[(-0.1f, 0.5f, 0.08f), (0.1f, 0.47f, 0.1f), (0, 0.57f, -0.02f)])
            yield return Ball(foot + new Vector3(x, y, z), 0.085f).In(color);
    }

    static IEnumerable<Shape> Petals()
    {
        // Each petal is built upright, 0.32 from the origin, then turned by i * 60 degrees and
        // moved to Blossom. Neighbours are thus 0.32 apart but 0.38 wide, so they overlap without
        // gaps. The yellow middle, 0.2 in radius, covers their inner ends at 0.08.
        for (var i = 0; i < 6; i++)
            yield return Egg(0, 0.32f, 0, 0.19f, 0.24f, 0.07f).In(Palette.Berry).Placed(Blossom, new(0, 0, i * 60f));
        yield return Egg(Blossom + new Vector3(0, 0, 0.04f), new(0.2f, 0.2f, 0.12f)).In(Palette.Sun);
    }
}

sealed class FlowerHouse() : PlacedHouse(
    1004, new FlowerShop(), static () => new Floristry(),
    Signed(Art.Brush.Petal, Art.Brush.Cream, static canvas => Art.Plants.TulipHead(canvas, Art.Brush.Berry)))
{
    protected override Treat? Sells => new("sniff", "いい においニャ〜", "だれに あげるニャ？");
}
