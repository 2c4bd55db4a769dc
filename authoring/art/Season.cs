using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What the pictures of a time of the year have in common.</summary>
/// <param name="Name">Of its pictures.</param>
/// <param name="Top">The sky; below it is paler.</param>
/// <param name="Bottom">Where the sky meets the ground.</param>
/// <param name="Ground">On which everything stands.</param>
/// <param name="Flakes">What drifts through the air.</param>
/// <param name="Sign">Hangs above a card.</param>
/// <param name="Pile">Sits beside its title.</param>
/// <param name="Wrap">What a cat that comes out has on.</param>
sealed record Season(
    string Name, Color Top, Color Bottom, Color Ground, Color Flakes, Action<SKCanvas> Sign, Action<SKCanvas> Pile,
    Action<SKCanvas> Wrap)
{
    static readonly Color Snow = Color.Hex("#F4F9FF"), Maple = Color.Hex("#E8713C");

    public static readonly Season[] All =
    [
        new(
            "spring", Color.Hex("#F08FAE"), Color.Hex("#FFE0EA"), Color.Hex("#D3ECB4"), Color.Hex("#FFF0F5"), Blossom,
            static canvas => canvas.At(64, 64, 1, tree => Plants.Tree(tree, Petal)),
            static canvas => canvas.At(98, 26, 0.36f, Blossom)),
        new(
            "summer", Color.Hex("#3F9FD8"), Color.Hex("#BDEBF5"), Color.Hex("#FBE8BE"), Color.White, SeaThings.Shell,
            SeaThings.SeaBream, PaintSwimRing),
        new(
            "autumn", Color.Hex("#D9763F"), Color.Hex("#FFE2B0"), Color.Hex("#F3CF8E"), Color.Hex("#FFD27A"), Leaf,
            Foods.PumpkinGhost, static canvas => canvas.At(64, 14, 0.36f, Leaf, 14)),
        new(
            "winter", Color.Hex("#5C7FC2"), Color.Hex("#A9C6EE"), Snow, Color.White, static canvas => Signs.Star(canvas, Lemon),
            PaintSnowman, PaintScarf),
    ];

    /// <summary>Spread by the golden ratio, which leaves neither rows nor holes.</summary>
    public void PaintFlakes(SKCanvas canvas, int width, int height, int count)
    {
        for (var i = 1; i <= count; i++)
            canvas.Dot(i * 0.618034f % 1 * width, (float)i / count * height, 3 + i % 3 * 2, Flakes.WithAlpha(0.85f));
    }

    static void Blossom(SKCanvas canvas)
    {
        for (var i = 0; i < 5; i++)
            canvas.At(64, 64, 1, static petal => petal.Ball(64, 34, 23, 27, Petal, 6), i * 72);
        canvas.Ball(64, 64, 13, 13, Lemon, 4);
    }

    static void Leaf(SKCanvas canvas)
    {
        canvas.Stroke("M64 84 Q66 104 74 118", Maple.Shaded(), 8);
        canvas.Solid("M64 8 L78 38 L104 28 L98 56 L120 68 L92 78 L88 98 L64 88 L40 98 L36 78 L8 68 L30 56 L24 28 L50 38 Z", Maple, 8);
        canvas.Stroke("M64 34 V84 M64 70 L90 54 M64 70 L38 54", Maple.Lit(), 4);
    }

    static void PaintScarf(SKCanvas canvas)
    {
        canvas.Stroke("M26 96 Q64 116 102 96", Berry.Shaded(), 20);
        canvas.Stroke("M26 94 Q64 114 102 94", Berry, 16);
        canvas.Solid("M78 100 L98 98 L104 124 L84 126 Z", Berry, 4);
    }

    static void PaintSwimRing(SKCanvas canvas)
    {
        canvas.Stroke("M14 100 Q64 128 114 100", Berry.Shaded(), 24);
        canvas.Stroke("M14 98 Q64 126 114 98", Color.White, 20);
        foreach (var part in (string[])["M16 99 Q24 104 32 107", "M54 111 Q64 113 74 111", "M96 107 Q104 104 112 99"])
            canvas.Stroke(part, Berry, 20);
    }

    static void PaintSnowman(SKCanvas canvas)
    {
        canvas.Ball(64, 82, 42, 38, Snow, 9);
        canvas.Ball(64, 40, 28, 26, Snow, 7);
        foreach (var x in new[] { 55f, 73f })
            canvas.Dot(x, 38, 4, Eye, 5);
        canvas.Solid("M62 46 L82 50 L62 54 Z", Pumpkin, 2);
    }
}
