/*
 * Models a house for steaming buns and sets it up as a placed house with its work and its sign.
 * Parts puts walls, roof, door and window from the shared carpentry together with a curtain and a
 * sign in the shape of a bun. The pile of steamers beside the door is a part of its own, built
 * upwards from one foot point.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Steams buns over the hot spring: dark boards, a curtain at the door, and steamers piled as high as the roof.</summary>
public sealed record BunHouse : ClayModel
{
    static readonly Color Board = Color.Hex("#9A6B50"), Tile = Color.Hex("#6F6A86"), Cane = Color.Hex("#E3B97E");
    /// <summary>
    /// The foot of the pile, on the ground before the house's left corner. Pile reckons each piece
    /// from here.
    /// </summary>
    static readonly Vector3 Steamers = new(-1.35f, 0, 1.05f);

    /// <summary>
    /// The boarding is a block 0.06 wider and deeper than the walls, so it stands out by 0.03 on
    /// each side and covers them from 0.15 to 0.85. Door and window are given twice, for the frame
    /// and for the door or light, and must be moved in both places.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("house",
        [
            .. GabledWalls(new(0.15f, 0, -0.15f), 2.5f, 1.5f, 0.95f, 2.1f, Palette.Cream),
            Block(0.15f, 0.5f, -0.15f, 2.56f, 0.7f, 2.16f, 0.08f).In(Board).Paint(Bands(Vector3.UnitX, 0.3f, 0.03f), Palette.Ink, 0.01f),
            .. Roof(new(0.15f, 1.42f, -0.15f), 3.3f, 1.2f, 2.7f, Tile, rows: 4),
            .. Doorway(new(0.45f, 0.05f, 0.92f)),
            .. Curtain(new(0.45f, 1.27f, 1.06f)),
            .. Window(new(-0.5f, 1.02f, 0.92f), 0.5f, 0.46f),
            .. Bun(new(0.15f, 2.02f, 1f)),
        ]) { Triangles = 2700 },
        FrontDoor(new(0.45f, 0.05f, 0.92f), Board),
        Lights((new(-0.5f, 1.02f, 0.92f), 0.5f, 0.46f)),
        new("steamers", [.. Pile(Steamers)]) { Triangles = 1100 },
    ];

    /// <summary>Three strips of red cloth, so short that one sees who comes.</summary>
    static IEnumerable<Shape> Curtain(Vector3 top)
    {
        yield return Limb(top - new Vector3(0.5f, 0, 0), top + new Vector3(0.5f, 0, 0), 0.03f).In(Palette.Wood);
        // The strips are 0.31 apart and 0.29 wide, which leaves slits of 0.02. They hang from 0.01
        // to 0.37 below the rod, and the spot is painted by a ball that touches each strip's
        // front.
        for (var i = -1; i <= 1; i++)
            yield return Block(top + new Vector3(i * 0.31f, -0.19f, 0), new(0.29f, 0.36f, 0.05f), 0.02f).In(Palette.Roof)
                .Paint(Ball(top + new Vector3(i * 0.31f, -0.17f, 0.03f), 0.075f), Palette.Cream, 0.01f);
    }

    /// <summary>
    /// The bun lies 0.1 before the dark board, as far as the board itself reaches, so its front
    /// half is seen. The red dab is painted by an egg near its top and adds no shape.
    /// </summary>
    static IEnumerable<Shape> Bun(Vector3 middle) =>
    [
        Egg(middle, new(0.42f, 0.36f, 0.1f)).In(Board), Egg(middle + new Vector3(0, -0.03f, 0.1f), new(0.25f, 0.19f, 0.1f))
            .In(Palette.Cream)
            .Paint(Egg(middle + new Vector3(0, 0.1f, 0.16f), new(0.1f, 0.05f, 0.1f)), Color.Hex("#C8403F"), 0.02f),
    ];

    static IEnumerable<Shape> Pile(Vector3 foot)
    {
        yield return Drum(foot, 0.34f, 0.42f, 0.45f, 0.05f).In(Tile);
        // Each steamer is 0.27 high and sits 0.28 above the last. The sine pushes them aside by 0,
        // 0.027, -0.023 and -0.008, so the pile looks stacked by hand but is the same each time.
        for (var i = 0; i < 4; i++)
            yield return Drum(foot + new Vector3(MathF.Sin(i * 2f) * 0.03f, 0.34f + i * 0.28f, 0), 0.27f, 0.4f, 0.4f, 0.04f)
                .In(i % 2 == 0 ? Cane : Color.Hex("#D3A365"))
                .Paint(Bands(Vector3.UnitY, 0.27f, 0.04f, 0.4f), Color.Hex("#A97448"), 0.01f);
        // Set for just four steamers, the last of which ends at 0.34 + 3 * 0.28 + 0.27 = 1.45.
        // With another number of them the lid and its knob have to be moved by hand.
        yield return Drum(foot + new Vector3(0, 1.46f, 0), 0.12f, 0.41f, 0.2f, 0.04f).In(Cane);
        yield return Ball(foot + new Vector3(0, 1.62f, 0), 0.07f).In(Palette.Roof);
    }
}

/// <summary>
/// The sign's colour is that of the roof tiles, written out again because Tile is private to the
/// model; a new colour for the roof has to be entered here as well.
/// </summary>
sealed class SteamedBuns()
    : PlacedHouse(1101, new BunHouse(), static () => new Steaming(), Signed(Color.Hex("#6F6A86"), Art.Brush.Cream, Art.SpringThings.Bun));
