/*
 * Models the things of a building site: a crate, a hammer, a board with a nail, and a workplace.
 * Each record returns a single part whose shapes overlap a little where they touch, so that no gap
 * shows. Only the crate and the planks are made in loops, in iterators which Parts spreads into
 * its list.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Building;

/// <summary>An open box of slats, for whatever a builder is thrown.</summary>
public sealed record Crate : ClayModel
{
    static readonly Color Slat = Color.Hex("#EFC58C");

    public override IEnumerable<Part> Parts() => [new("crate", [.. Slats()]) { Triangles = 500 }];

    static IEnumerable<Shape> Slats()
    {
        yield return Block(0, 0.03f, 0, 0.7f, 0.06f, 0.5f, 0.02f).In(Palette.Wood);
        // Two rows, from 0.065 to 0.175 and from 0.205 to 0.315, leave a slit of 0.03 between
        // them. The slats are centred on the floor's edges, so they also meet at the corners.
        foreach (var y in (float[])[0.12f, 0.26f])
        {
            yield return Block(0, y, 0.25f, 0.74f, 0.11f, 0.05f, 0.02f).In(Slat);
            yield return Block(0, y, -0.25f, 0.74f, 0.11f, 0.05f, 0.02f).In(Slat);
            yield return Block(0.35f, y, 0, 0.05f, 0.11f, 0.5f, 0.02f).In(Slat);
            yield return Block(-0.35f, y, 0, 0.05f, 0.11f, 0.5f, 0.02f).In(Slat);
        }
    }
}

/// <summary>The carpenter's best friend.</summary>
public sealed record Hammer : ClayModel
{
    /// <summary>
    /// The handle ends at 0.3, inside the head, which spans 0.27 to 0.37.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("hammer",
            Limb(new(0, -0.04f, 0), new(0, 0.3f, 0), 0.028f).In(Palette.Wood),
            Block(0, 0.32f, 0, 0.2f, 0.1f, 0.1f, 0.035f).In(Palette.Roof)) { Triangles = 220 },
    ];
}

/// <summary>A board on a block, and a nail that nobody has hit so far.</summary>
public sealed record NailedBoard : ClayModel
{
    /// <summary>
    /// The nail starts at 0.28, just below the board's top at 0.285. Shaft and head are joined
    /// before they are coloured, so one ink covers both.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("board",
            Block(0, 0.12f, 0, 0.34f, 0.24f, 0.24f, 0.03f).In(Palette.Wood),
            Block(0, 0.26f, 0, 0.7f, 0.05f, 0.22f, 0.015f).In(Color.Hex("#E9B97A")),
            Limb(new(0, 0.28f, 0), new(0, 0.36f, 0), 0.012f).Join(Drum(new(0, 0.355f, 0), 0.015f, 0.03f, 0.03f, 0.004f), 0.004f)
                .In(Palette.Ink)) { Triangles = 260 },
    ];
}

/// <summary>A corner to build in: a cloth on the ground, planks, and a pot of paint.</summary>
public sealed record Workplace : ClayModel
{
    /// <summary>
    /// The pot stands on the cloth at 0.03 and reaches 0.19; the paint in it goes up to 0.2 and so
    /// shows above the rim.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("workplace",
        [
            Block(0, 0.015f, 0, 1.9f, 0.03f, 1.1f, 0.015f).In(Palette.Sky)
                .Paint(Bands(System.Numerics.Vector3.UnitX, 0.3f, 0.1f), Palette.Cream, 0.02f),
            .. Planks(),
            Drum(0.78f, 0.03f, 0.3f, 0.16f, 0.1f, 0.03f).In(Palette.Teal),
            Drum(0.78f, 0.17f, 0.3f, 0.03f, 0.085f, 0.01f).In(Palette.Sun),
        ]) { Triangles = 900 },
    ];

    static IEnumerable<Shape> Planks()
    {
        // Going up, the planks get shorter, 0.62, 0.56 and 0.5, and lie at 12, 3 and -6 degrees.
        // Turning has to come before moving, or they would swing around the middle of the cloth.
        for (var i = 0; i < 3; i++)
            yield return Block(0, 0.07f + i * 0.07f, 0, 0.62f - i * 0.06f, 0.06f, 0.16f, 0.02f)
                .In(i % 2 == 0 ? Color.Hex("#EFC58C") : Palette.Wood)
                .Turned(0, 12f - i * 9f, 0)
                .Moved(0.62f, 0, -0.28f);
    }
}
