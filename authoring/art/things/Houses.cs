using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>Houses with oversized roofs; the sign tells what they make.</summary>
static class Houses
{
    public static void House(SKCanvas canvas, Color roof, Color wall, Action<SKCanvas> sign)
    {
        canvas.Block(86, 14, 17, 34, 5, wall.Shaded(), 5);
        canvas.Block(20, 52, 88, 66, 12, wall, 9);
        canvas.Solid("M6 58 Q8 50 16 44 L54 14 Q64 6 74 14 L112 44 Q120 50 122 58 Q122 68 110 68 H18 Q6 68 6 58 Z", roof, 10);
        canvas.Shine("M26 50 L48 32", 8, 0.45f);
        canvas.Ball(64, 86, 27, 27, Wood, 5);
        canvas.Dot(64, 86, 21.5f, Cream);
        canvas.At(64, 86, 0.28f, sign);
    }

    public static void WindmillHouse(SKCanvas canvas)
    {
        canvas.Solid("M42 44 H86 L96 110 Q96 118 88 118 H40 Q32 118 32 110 Z", Cream, 9);
        canvas.Solid("M34 48 Q36 14 64 12 Q92 14 94 48 Q94 54 86 54 H42 Q34 54 34 48 Z", Style.Roof, 8);
        canvas.Block(54, 90, 20, 28, 9, Wood, 4);
        for (var i = 0; i < 4; i++)
            canvas.At(64, 48, 1, static c =>
            {
                c.Stroke("M64 64 V14", Wood, 7);
                c.Block(67, 10, 18, 38, 5, Timber.Lit(0.45f), 4);
            }, 20 + i * 90);
        canvas.Ball(64, 48, 9, 9, Wood, 3);
    }

    public static void BuildingSite(SKCanvas canvas)
    {
        canvas.Stroke("M24 116 V50 L64 20 L104 50 V116 M24 54 H104 M26 108 L100 62", Timber, 11);
        canvas.Block(30, 74, 68, 42, 8, Lemon, 6);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(34, 78, 60, 10));
        canvas.Stroke("M34 92 L50 74 M52 92 L68 74 M70 92 L86 74 M88 92 L104 74", Eye, 8);
        canvas.Restore();
        canvas.At(64, 101, 0.22f, MenuThings.Hammer);
        canvas.Stroke("M8 118 H120", Grass, 9);
    }

    /// <summary>Water that has found its way again.</summary>
    public static void Brook(SKCanvas canvas)
    {
        canvas.Solid("M8 84 Q14 44 48 42 Q66 20 92 36 Q120 44 122 84 Q118 108 64 110 Q12 108 8 84 Z", Grass, 9);
        canvas.Solid("M74 34 Q60 52 76 64 Q92 76 66 86 Q44 94 52 110 L86 109 Q80 98 96 88 Q116 74 96 60 Q84 50 94 36 Z", Style.Shallow, 6);
        canvas.Ball(66, 34, 15, 12, Stone, 5);
        canvas.Ball(104, 40, 10, 8, Stone, 4);
        canvas.At(30, 58, 0.42f, c => Plants.Tree(c, Leaf));
        canvas.Shine("M84 56 Q94 66 90 76 M66 94 Q62 100 66 104", 5, 0.85f);
    }

    public static void Island(SKCanvas canvas)
    {
        canvas.Dot(64, 88, 60, Style.Shallow, 28);
        canvas.Ball(64, 80, 50, 23, Style.Sand, 6);
        canvas.Solid("M22 74 Q28 52 50 54 Q68 42 84 52 Q104 54 106 74 Q98 88 64 88 Q30 88 22 74 Z", Grass, 7);
        canvas.At(44, 46, 0.46f, c => Plants.Tree(c, Leaf));
        canvas.At(84, 48, 0.42f, c => House(c, Style.Roof, Cream, Signs.Paw));
        canvas.Shine("M14 102 Q26 110 42 112 M92 110 Q104 107 112 100", 6, 0.8f);
    }
}
