using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Ports;

/// <summary>Nobody has needed this quay for years. Half of its planks have gone to sea, and a crab has moved in.</summary>
public sealed record BrokenQuay : ClayModel
{
    const float Plank = 0.42f, Height = 0.42f;

    static readonly Color Old = Color.Hex("#B59474"),
        Grey = Color.Hex("#9C8570"),
        Post = Color.Hex("#7E624C"),
        Weed = Color.Hex("#6FA97C"),
        Shell = Color.Hex("#F2785C");

    /// <summary>By their rows, counted from the shore: to the side, lower than they should be, turned and tilted.</summary>
    static readonly (int Row, float Aside, float Sunk, float Turn, float Tilt)[] planks =
    [
        (0, 0, 0, 2, 0), (1, 0.05f, 0.01f, -3, 1), (2, 0, 0, 1, -2), (3, -0.08f, 0.04f, 6, 5), (5, 0.1f, 0.1f, -9, -9),
        (6, -0.35f, 0.34f, 24, 14), (9, 0.5f, 0.4f, -38, -5), (11, -0.1f, 0.42f, 70, 3),
    ];

    public override IEnumerable<Part> Parts() => [new("quay", [.. Boards(), .. Posts(), .. Sign(), .. Crab()]) { Triangles = 2400 }];

    static IEnumerable<Shape> Boards()
    {
        foreach (var (row, aside, sunk, turn, tilt) in planks)
            yield return Block(0, 0, 0, row > 4 ? 1.7f : 2.1f, 0.1f, Plank - 0.06f, 0.035f).In(row % 2 == 0 ? Old : Grey)
                .Placed(new(aside, Height - sunk, -(row + 0.5f) * Plank), new(0, turn, tilt));
        yield return Block(0.7f, Height - 0.1f, -1f, 0.12f, 0.12f, 2.1f, 0.04f).In(Post).Twice();
    }

    /// <summary>Those that still stand lean on nobody.</summary>
    static IEnumerable<Shape> Posts()
    {
        foreach (var (x, z, top, lean) in ((float, float, float, float)[])[
            (1.02f, 0.35f, 0.8f, 0.03f),
            (-1.02f, 0.35f, 0.74f, -0.05f),
            (1f, 2.7f, 0.6f, 0.22f),
            (-1.04f, 2.75f, 0.24f, 0.04f),
            (0.95f, 5.1f, 0.78f, -0.2f),
        ])
        {
            yield return Limb(new(x, -0.7f, -z), new(x + lean, top, -z), 0.11f).In(Post);
            yield return Egg(x + lean * 0.3f, 0.02f, -z, 0.15f, 0.09f, 0.15f).In(Weed);
        }
    }

    /// <summary>It has lain down in the sand.</summary>
    static IEnumerable<Shape> Sign()
    {
        yield return Block(0, 0, 0, 0.1f, 0.62f, 0.78f, 0.06f).In(Color.Hex("#7FA9A2")).Placed(new(-1.55f, 0.2f, 0.55f), new(8, 20, 74));
        yield return Limb(new(-1.5f, 0.08f, 0.3f), new(-0.9f, 0.1f, 1.05f), 0.05f).In(Old);
    }

    /// <summary>Sits on the last good plank and minds its own business.</summary>
    static IEnumerable<Shape> Crab()
    {
        yield return Egg(0.35f, 0.56f, -1.05f, 0.17f, 0.1f, 0.12f).In(Shell);
        foreach (var side in (float[])[-1, 1])
        {
            yield return Ball(0.35f + side * 0.22f, 0.6f, -0.97f, 0.065f).In(Shell);
            yield return Limb(new(0.35f + side * 0.06f, 0.62f, -1f), new(0.35f + side * 0.07f, 0.72f, -0.98f), 0.018f).In(Shell);
            yield return Ball(0.35f + side * 0.07f, 0.74f, -0.98f, 0.035f).In(Palette.Ink);
        }
    }
}
