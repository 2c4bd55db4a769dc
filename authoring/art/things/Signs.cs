using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>Shapes that mean something.</summary>
static class Signs
{
    public static void Paw(SKCanvas canvas)
    {
        canvas.Solid("M64 56 Q88 58 98 84 Q102 108 80 108 Q64 100 48 108 Q26 108 30 84 Q40 58 64 56 Z", Style.Roof, 7);
        foreach (var (x, y) in new[] { (22f, 58f), (47f, 34f), (81f, 34f), (106f, 58f) })
            canvas.Ball(x, y, 13, 16, Style.Roof, 5);
    }

    public static void Star(SKCanvas canvas, Color color)
    {
        const string star = "M64 14 L79 46 L114 51 L88 75 L95 110 L64 93 L33 110 L40 75 L14 51 L49 46 Z";
        canvas.Stroke(star, color.Shaded(), 16);
        canvas.Save();
        canvas.Translate(-2.5f, -4);
        canvas.Stroke(star, color, 12);
        canvas.Fill(star, color);
        canvas.Restore();
        canvas.Shine("M32 56 L48 53", 7);
    }

    public static void Heart(SKCanvas canvas)
    {
        canvas.Solid(
            "M64 114 Q8 78 12 46 Q16 18 42 18 Q58 20 64 34 Q70 20 86 18 Q112 18 116 46 Q120 78 64 114 Z", Style.Mark.Lit(0.12f),
            11);
        canvas.Shine("M25 50 Q27 36 38 32", 9);
    }

    public static void Moon(SKCanvas canvas)
    {
        canvas.Solid("M78 12 Q22 10 14 62 Q14 114 66 116 Q96 116 110 88 Q62 92 56 54 Q56 28 78 12 Z", Lemon, 9);
        canvas.At(92, 42, 0.42f, static c => Star(c, Lemon.Lit()));
        canvas.Shine("M27 56 Q30 38 42 29", 8);
    }

    public static void Lock(SKCanvas canvas)
    {
        canvas.Stroke("M40 62 V40 Q40 16 64 16 Q88 16 88 40 V62", Iron.Shaded(), 14);
        canvas.Block(20, 54, 88, 64, 18, Honey, 10);
        canvas.Dot(64, 80, 10, Eye);
        canvas.Stroke("M64 82 V98", Eye, 9);
        canvas.Shine("M32 74 V69 Q32 66 38 66");
    }

    public static void Done(SKCanvas canvas)
    {
        canvas.Ball(64, 64, 54, 54, Style.Exp, 8);
        canvas.Stroke("M38 66 L56 84 L90 46", Color.White, 16);
    }

    public static void Warning(SKCanvas canvas)
    {
        canvas.Solid("M52 20 Q64 2 76 20 L118 96 Q126 114 106 116 H22 Q2 114 10 96 Z", Lemon, 9);
        canvas.Stroke("M64 46 V74 M64 94 V95", Style.Ink, 14);
        canvas.Shine("M30 88 L46 60");
    }

    public static void Clock(SKCanvas canvas)
    {
        canvas.Ball(64, 64, 54, 54, Style.Calm.Bottom, 7);
        canvas.Dot(64, 64, 41, Cream);
        canvas.Stroke("M64 38 V66 L82 76", Style.Ink, 10);
        canvas.Shine("M22 52 Q26 36 40 26", 7);
    }

    public static void Note(SKCanvas canvas)
    {
        canvas.Stroke("M46 94 V28 L100 18 V82", Violet.Shaded(), 12);
        canvas.Stroke("M46 34 L100 24", Violet, 16);
        canvas.Ball(34, 96, 19, 15, Violet, 6);
        canvas.Ball(88, 84, 19, 15, Violet, 6);
    }
}
