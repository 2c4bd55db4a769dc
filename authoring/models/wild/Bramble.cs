/*
 * Builds a bramble as a single part: a merged heap of four balls, two thorny twigs that arch over
 * it, and berries set on its surface. The heap comes first because the berries are placed against
 * it.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Wild;

/// <summary>A heap of thorny twigs that has had years to grow. It looks fiercer than it is: the berries give it away.</summary>
public sealed record Bramble : ClayModel
{
    static readonly Color Leaf = Color.Hex("#5F9E63"), Twig = Color.Hex("#3F7F5C"), Berry = Color.Hex("#7B4B94");

    public override IEnumerable<Part> Parts()
    {
        var heap = Merge(
            0.06f,
            Ball(0, 0.36f, 0, 0.38f).In(Leaf),
            Ball(0.36f, 0.22f, 0.06f, 0.28f).In(Color.Lerp(Leaf, Color.White, 0.14f)),
            Ball(-0.35f, 0.24f, 0.05f, 0.3f).In(Color.Lerp(Leaf, Palette.Ink, 0.1f)),
            Ball(0.03f, 0.18f, 0.28f, 0.26f).In(Leaf));
        yield return new("bramble", [heap, .. Twigs(), .. Berries(heap)]) { Triangles = 2200 };
    }

    /// <summary>Each comes out of the heap, and goes back into it.</summary>
    static IEnumerable<Shape> Twigs()
    {
        foreach (var (yaw, x, high) in ((float, float, float)[])[(24, 0, 0.84f), (-38, 0.2f, 0.66f)])
        {
            // Both ends lie low, at 0.36 and 0.3, so that they vanish in the heap; only the middle
            // rises to the full height.
            Vector3[] bow =
            [
                new(x - 0.42f, 0.36f, 0.1f),
                new(x - 0.3f, high * 0.86f, 0.08f),
                new(x, high, 0.02f),
                new(x + 0.28f, high * 0.82f, 0),
                new(x + 0.4f, 0.3f, 0),
            ];
            for (var i = 1; i < bow.Length; i++)
                yield return Limb(bow[i - 1], bow[i], 0.045f).In(Twig).Placed(Vector3.Zero, new(0, yaw, 0));
            // Thorns grow on the three inner points only. The factor i - 2 leans them by -0.07, 0
            // and 0.07, fanning them outwards.
            for (var i = 1; i < bow.Length - 1; i++)
                yield return Limb(bow[i], bow[i] + new Vector3((i - 2) * 0.07f, 0.09f, 0.02f), 0.035f, 0.01f).In(Palette.Cream)
                    .Placed(Vector3.Zero, new(0, yaw, 0));
        }
    }

    static IEnumerable<Shape> Berries(Shape heap)
    {
        // These points only give directions: stretched by 1.2, they are handed to Onto together
        // with the heap.
        foreach (var (x, y, z) in ((float, float, float)[])[
            (0.14f, 0.5f, 0.34f), (-0.24f, 0.44f, 0.36f), (0.46f, 0.34f, 0.26f), (-0.5f, 0.32f, 0.22f), (0.02f, 0.28f, 0.5f),
            (0.3f, 0.56f, -0.1f),
        ])
            yield return Ball(Vector3.Zero, 0.065f).In(Berry).Onto(heap, new Vector3(x, y, z) * 1.2f);
    }
}
