/*
 * Builds a great rock in two halves that can be moved apart, and a painted board on a pole. The
 * rock is modelled whole, moss and crack included, and then divided along the crack, so both
 * halves match.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Wild;

/// <summary>Too large for one Mewkin, and in the way. Where it will break, a line can be seen already.</summary>
public sealed record GreatRock(float Size = 1f) : ClayModel
{
    public const string Left = "left", Right = "right";

    static readonly Color Moss = Color.Hex("#9CCB6A"), Crack = Color.Hex("#A99C92");

    public override IEnumerable<Part> Parts()
    {
        var rock = Block(0, 0.7f, 0, 2f, 1.5f, 1.6f, 0.5f)
            .Turned(3, 8, -4)
            .Join(Block(0.75f, 0.4f, 0.25f, 1.1f, 1f, 1f, 0.36f).Turned(0, 24, 6), 0.12f)
            .Join(Ball(-0.7f, 0.3f, 0.4f, 0.5f), 0.14f)
            .In(Palette.Stone).Paint(Egg(-0.1f, 1.5f, -0.05f, 0.9f, 0.34f, 0.75f), Moss, 0.06f)
            .Paint(Block(0.08f, 0.7f, 0, 0.05f, 1.5f, 2f, 0.01f).Turned(0, 0, 12), Crack, 0.03f);
        // The same point as the middle of the crack's block. The crack leans by 12 degrees, whose
        // tangent is about 0.21, hence the direction below; change all of them together.
        var seam = new Vector3(0.08f, 0.7f, 0);
        var way = Vector3.Normalize(new Vector3(1, 0.21f, 0));
        yield return new(Left, rock.Within(Beyond(seam, way), 0.03f).Placed(Vector3.Zero, Vector3.Zero, Size))
        {
            // The pivot is not scaled by Placed, so it takes Size itself.
            Pivot = new(-0.6f * Size, 0, 0), Triangles = 620,
        };
        yield return new(Right, rock.Within(Beyond(seam, -way), 0.03f).Placed(Vector3.Zero, Vector3.Zero, Size))
        {
            Pivot = new(0.7f * Size, 0, 0), Triangles = 620,
        };
    }
}

/// <summary>A board on a pole: somebody means to do something about it.</summary>
public sealed record WorkBoard : ClayModel
{
    /// <summary>
    /// Each layer stands a little before the last: the fronts lie at z = 0.08, 0.1 and 0.11.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("board", Limb(new(0, 0, 0), new(0, 0.8f, 0), 0.045f).In(Palette.Wood), Block(0, 0.78f, 0.05f, 0.62f, 0.42f, 0.06f, 0.04f)
            .In(Palette.Sun).Paint(Bands(new(1, 1, 0), 0.22f, 0.09f), Palette.Ink, 0.008f),
            Block(0, 0.78f, 0.085f, 0.46f, 0.26f, 0.03f, 0.03f).In(Palette.Cream),
            Block(0, 0.8f, 0.1f, 0.26f, 0.045f, 0.02f, 0.01f).Turned(0, 0, 0).In(Palette.Roof)) { Triangles = 420 },
    ];
}
