using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class SeaThings
{
    public static void Fish(SKCanvas canvas, Color color)
    {
        canvas.Solid("M92 64 L114 42 Q122 38 121 48 Q117 64 121 82 Q122 92 114 88 Z", color, 6);
        canvas.Solid("M46 38 Q62 18 80 30 L76 46 Z", color.Shaded(), 0);
        canvas.Solid("M8 68 Q28 34 62 34 Q90 36 104 64 Q90 96 62 98 Q28 100 8 68 Z", color);
        canvas.Fill("M12 74 Q50 88 98 74 Q86 96 62 98 Q30 99 12 74 Z", Cream);
        canvas.Stroke("M46 48 Q54 64 46 80", color.Shaded(), 6);
        canvas.Dot(31, 62, 7, Eye);
        canvas.Dot(29, 59, 2.6f, Color.White);
        canvas.Shine("M58 46 Q70 46 78 52");
    }

    /// <summary>A large fish with proud fins.</summary>
    public static void SeaBream(SKCanvas canvas)
    {
        var red = Color.Hex("#F77F74");
        canvas.Solid("M90 66 L112 38 Q122 32 121 46 Q116 66 121 88 Q122 100 112 94 Z", red, 6);
        canvas.Solid("M26 44 Q40 8 62 18 Q84 12 94 46 Z", red.Shaded(), 0);
        canvas.Solid("M6 72 Q20 28 60 28 Q92 30 104 66 Q90 104 58 106 Q22 106 6 72 Z", red, 11);
        canvas.Fill("M10 80 Q50 96 98 78 Q84 104 58 106 Q26 106 10 80 Z", Cream);
        canvas.Stroke("M46 44 Q56 66 46 86", red.Shaded(), 6);
        canvas.Dot(31, 62, 8, Eye);
        canvas.Dot(28, 58, 3, Color.White);
        foreach (var (x, y) in new[] { (66f, 50f), (80f, 58f), (66f, 70f) })
            canvas.Dot(x, y, 4, Sky.Lit());
        canvas.Dot(36, 78, 6, Petal, 4);
    }

    public static void Shrimp(SKCanvas canvas)
    {
        var coral = Color.Hex("#FF9B7D");
        canvas.Stroke("M34 36 Q14 28 8 12 M40 32 Q28 18 30 6", coral.Shaded(), 6);
        canvas.Solid("M84 96 L112 88 Q120 88 116 98 L104 118 Q98 124 92 116 Z", coral, 5);
        canvas.Solid("M20 44 Q34 18 70 24 Q116 34 112 72 Q108 104 78 106 Q66 104 72 92 Q82 84 80 72 Q74 58 52 62 Q30 68 20 56 Z", coral);
        canvas.Stroke("M70 26 Q72 42 66 58 M94 38 Q88 52 76 62 M111 62 Q98 68 82 70 M106 90 Q94 86 84 80", coral.Shaded(), 6);
        canvas.Dot(39, 44, 6.5f, Eye);
        canvas.Dot(37, 41.5f, 2.4f, Color.White);
        canvas.Shine("M50 34 Q56 32 61 33");
        canvas.Stroke("M46 64 L40 78 M60 62 L58 77", coral.Shaded(), 6);
    }

    public static void Shell(SKCanvas canvas)
    {
        const string fan = "M64 114 Q46 112 40 100 Q2 78 12 48 Q16 34 30 32 Q38 14 54 18 Q64 10 74 18 Q90 14 98 32 Q112 34 116 48 Q126 78 88 100 Q82 112 64 114 Z";
        canvas.Solid(fan, Petal, 10);
        canvas.Save();
        using (var path = Path(fan))
            canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        canvas.Stroke("M58 108 L10 56", Honey.Lit(), 13);
        canvas.Stroke("M64 108 L44 10", Grass.Lit(), 13);
        canvas.Stroke("M64 108 L84 10", Sky, 13);
        canvas.Stroke("M70 108 L118 56", Violet.Lit(0.3f), 13);
        canvas.Restore();
        canvas.Block(46, 98, 36, 18, 8, Petal.Shaded(), 4);
        canvas.Shine("M24 50 Q27 42 34 40", strength: 0.8f);
    }
}
