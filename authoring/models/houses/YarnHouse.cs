/*
 * Builds a house from a ball of wool, with a small ball beside it that is a part of its own so
 * that it can turn. Strands and needles are made round the origin, tilted and then moved to
 * Middle, so they follow the large ball. The thread does not follow: its points are fixed and have
 * to be changed by hand when Reel or the doorway moves.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>Knits: a ball of wool with a door, two needles in its top, and a smaller ball that unwinds all day.</summary>
public sealed record YarnHouse : ClayModel
{
    static readonly Color Wool = Color.Hex("#C9A3DC");
    static readonly Color Strand = Color.Hex("#A97DC4");
    static readonly Vector3 Middle = new(0, 1.45f, -0.15f);
    static readonly Vector3 Reel = new(1.45f, 0.42f, 1.35f);

    public override IEnumerable<Part> Parts() =>
    [
        new("wool", Ball(Middle, 1.52f).In(Wool).Paint(Bands(new(1, 1.3f, 0.2f), 0.24f, 0.06f), Strand, 0.03f)) { Triangles = 500 },
        new("strands", [.. Strands()]) { Triangles = 900 },
        new("house",
        [
            Drum(0, 0, -0.15f, 0.28f, 1.3f, 0.07f).In(Palette.Wood),
            Block(0, 0.62f, 0.85f, 1.0f, 1.34f, 0.95f, 0.3f).In(Color.Lerp(Wool, Color.White, 0.25f)),
            .. Doorway(new(0, 0.05f, 1.34f)),
            .. SideWindows(new(0, 1.35f, 1.42f), 0.5f, 0.5f, 42).Select(shape => shape.Moved(0, 0, -0.15f)),
            .. Needle(-28, Palette.Sun), .. Needle(28, Palette.Teal),
            .. Thread(), Drum(Reel with { Y = 0 }, 0.08f, 0.4f, 0.4f, 0.03f).In(Palette.Wood),
        ]) { Triangles = 1500 },
        FrontDoor(new(0, 0.05f, 1.34f), Palette.Berry),
        new(
            "cup",
            Ball(Reel, 0.36f).In(Palette.Berry)
                .Paint(Bands(Vector3.Normalize(new Vector3(1, 1.2f, 0)), 0.15f, 0.05f), Color.Hex("#D93F6F"), 0.02f))
            {
                // The pivot is the ball's own middle, so it turns on the spot.
                Pivot = Reel, Triangles = 300,
            },
    ];

    /// <summary>Thick turns of wool that lie across the others.</summary>
    static IEnumerable<Shape> Strands()
    {
        // A ring shifted off the middle has to shrink to stay on the ball: at 0.28 the radius is
        // √(1.53² - 0.28²) ≈ 1.50, at 0 it is 1.53. A shift beyond 1.53 would give NaN. The shift
        // comes before the tilt and so runs along the ring's own axis.
        foreach (var (tilt, turn, shift) in ((float, float, float)[])[
            (62, 20, 0.28f), (62, 20, 0), (62, 20, -0.28f), (-58, -35, 0.16f), (-58, -35, -0.14f),
        ])
            yield return Ring(new(0, shift, 0), MathF.Sqrt(1.53f * 1.53f - shift * shift), 0.1f)
                .In(Color.Lerp(Wool, Color.White, 0.25f)).Placed(Middle, new(tilt, turn, 0));
    }

    static IEnumerable<Shape> Needle(float lean, Color knob)
    {
        // Starts at 1.2, well inside the wool's radius of 1.52, so the needle looks stuck in. Knob
        // and needle take the same lean about Middle and stay in line.
        yield return Limb(new(0, 1.2f, 0), new(0, 2.3f, 0), 0.06f).In(Color.Hex("#E8C08A")).Placed(Middle, new(0, 0, lean));
        yield return Ball(0, 2.36f, 0, 0.15f).In(knob).Placed(Middle, new(0, 0, lean));
    }

    /// <summary>From the house to the little ball, not by the shortest way.</summary>
    static IEnumerable<Shape> Thread()
    {
        // The last point is about 0.36 from Reel, which is the small ball's radius, so the thread
        // ends on its surface.
        Vector3[] way =
        [
            new(0.62f, 0.05f, 1.2f), new(0.7f, 0.05f, 1.6f), new(1.0f, 0.05f, 1.78f), new(1.3f, 0.05f, 1.7f),
            new(1.4f, 0.12f, 1.55f),
        ];
        // Starts at 1 because each piece joins a point to the one before it: five points give four
        // pieces.
        for (var i = 1; i < way.Length; i++)
            yield return Limb(way[i - 1], way[i], 0.045f).In(Palette.Berry);
    }
}

sealed class WoolHouse()
    : PlacedHouse(1011, new YarnHouse(), static () => new WoolWorking(), Signed(Art.Brush.Violet, Art.Brush.Cream, Art.Goods.YarnBall));
