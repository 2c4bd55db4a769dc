/*
 * Builds a hut on a deck of boards, with a barrel, a life belt and a mast in its body, and hands
 * it with its work and sign to PlacedHouse. Door, lit window and flag are separate parts that must
 * meet the body by position. The mast stands in the body while the flag flies from it, so both are
 * measured from Mast.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Sells fish, fresh from the jetty: boards, a life belt, and a fish of cloth that swims in the wind.</summary>
public sealed record FishingHut : ClayModel
{
    static readonly Color Board = Color.Hex("#BFE3EA");
    /// <summary>
    /// Foot of the mast. The flag hangs 3.05 above it, a height written both as the pivot in Parts
    /// and as the top in Flag; if the two differ, the flag no longer turns about its own fastening.
    /// </summary>
    static readonly Vector3 Mast = new(-1.55f, 0, 1.1f);

    /// <summary>
    /// Window, Doorway and FrontDoor use their default sizes here, but Lights has none and must
    /// repeat the window's 0.6 by 0.6. The walls' front is at -0.25 + 1.1 = 0.85, which door and
    /// window share.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. Deck(),
            Limb(new(1.65f, -0.1f, 1.65f), new(1.65f, 0.5f, 1.65f), 0.12f).In(Color.Hex("#9C6C45")).Twice(),
            Gables(new(0, 0.2f, -0.25f), 2.6f, 1.9f, 2.9f, 2.2f)
                .In(Board).Paint(Bands(Vector3.UnitY, 0.34f, 0.03f), Color.Hex("#93C6D3"), 0.02f),
            .. Roof(new(0, 1.85f, -0.25f), 3.3f, 1.25f, 2.9f, Color.Hex("#4E94B8")),
            .. Doorway(new(-0.45f, 0.2f, 0.85f)),
            .. Window(new(0.62f, 1.15f, 0.85f)),
            .. Behind(new(0, 1.2f, -0.25f), 2.2f),
            .. Fish(new(0, 2.2f, 0.95f)),
            LifeBelt(),
            Drum(1.05f, 0.22f, 1.25f, 0.55f, 0.24f, 0.06f).In(Color.Hex("#C08A58"))
                .Paint(Bands(Vector3.UnitY, 0.3f, 0.06f, 0.36f), Palette.Ink, 0.02f),
            Egg(1.0f, 0.8f, 1.25f, 0.12f, 0.06f, 0.2f).In(Palette.Sea),
            Egg(1.12f, 0.83f, 1.2f, 0.06f, 0.05f, 0.2f).In(Palette.Roof),
            Limb(Mast + new Vector3(0, 0.2f, 0), Mast + new Vector3(0, 3.3f, 0), 0.05f).In(Palette.Cream),
            Ball(Mast + new Vector3(0, 3.35f, 0), 0.09f).In(Palette.Sun),
        ]) { Triangles = 2850 },
        FrontDoor(new(-0.45f, 0.2f, 0.85f), Palette.Sun),
        Lights((new(0.62f, 1.15f, 0.85f), 0.6f, 0.6f)),
        new("flag", Flag()) { Pivot = Mast + new Vector3(0, 3.05f, 0), Triangles = 300 },
    ];

    static IEnumerable<Shape> Deck()
    {
        // Boards 0.5 wide lie 0.53 apart, which leaves gaps of 0.03, and i - 3 centres the seven
        // on x = 0. Odd ones are 0.08 longer, for an uneven edge; boards 1 and 4 get the other
        // brown.
        for (var i = 0; i < 7; i++)
            yield return Block((i - 3) * 0.53f, 0.16f, 0.1f, 0.5f, 0.15f, 3.5f + i % 2 * 0.08f, 0.05f)
                .In(i % 3 == 1 ? Color.Hex("#D3A06C") : Palette.Wood);
    }

    /// <summary>
    /// The sign over the door, swimming towards -x. Each layer lies further forward than the one
    /// beneath: the cream ground ends 0.1 before the middle, the fish 0.17, and there the eye is
    /// painted.
    /// </summary>
    static IEnumerable<Shape> Fish(Vector3 middle) =>
    [
        Egg(middle, new(0.5f, 0.3f, 0.1f)).In(Palette.Cream),
        Egg(middle + new Vector3(-0.04f, 0, 0.07f), new(0.24f, 0.13f, 0.1f))
            .Join(Egg(middle + new Vector3(0.26f, 0, 0.07f), new(0.07f, 0.13f, 0.06f)), 0.08f).In(Palette.Roof)
            .Paint(Ball(middle + new Vector3(-0.16f, 0.03f, 0.17f), 0.035f), Palette.Ink, 0.01f),
    ];

    static Shape LifeBelt()
    {
        var belt = Ring(Vector3.Zero, 0.24f, 0.08f).In(Palette.Cream);
        // The ring still lies flat about the origin, so a turn about y spaces the four red patches
        // evenly, at 45, 135, 225 and 315 degrees. Each block reaches from 0.05 to 0.45 outwards
        // and so crosses the ring on one side only.
        for (var i = 0; i < 4; i++)
            belt = belt.Paint(Block(0, 0, 0.25f, 0.16f, 1, 0.4f).Turned(0, i * 90f + 45f, 0), Palette.Roof, 0.02f);
        // Stood upright against the side wall: the wall ends at x = 1.3, and the ring, 0.08 thick
        // to either side of 1.38, just touches it.
        return belt.Placed(new(1.38f, 1.2f, -0.3f), new(0, 0, 90));
    }

    static Shape[] Flag()
    {
        var top = Mast + new Vector3(0, 3.05f, 0);
        // Kept without colour, because the eyes below are set onto this same shape.
        var fish = Limb(top + new Vector3(-0.08f, 0, 0), top + new Vector3(-0.75f, -0.06f, 0), 0.17f, 0.08f)
            .Join(Egg(top + new Vector3(-0.92f, -0.07f, 0), new(0.12f, 0.2f, 0.05f)), 0.08f);
        return
        [
            fish.In(Palette.Berry).Paint(Bands(Vector3.UnitX, 0.22f, 0.07f), Palette.Cream, 0.02f),
            .. new[] { 1, -1 }.Select(
                side => Egg(0, 0, 0, 0.05f, 0.02f, 0.05f).In(Palette.Ink).Onto(fish, top + new Vector3(-0.12f, 0.05f, 0.2f * side))),
        ];
    }
}

sealed class FishingHouse() : PlacedHouse(
    1003, new FishingHut(), static () => new Fishing(),
    Signed(Art.Brush.Sea, Art.Brush.Timber, static canvas => Art.SeaThings.Fish(canvas, Art.Brush.Sky)));
