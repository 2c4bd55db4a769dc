using Engine;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Clothes
{
    const string Coat = "M44 18 Q64 28 84 18 L112 40 Q118 46 112 54 L102 66 Q98 70 94 66 V108 Q94 116 86 116 H42 Q34 116 34 108 V66 Q30 70 26 66 L16 54 Q10 46 16 40 Z";

    public static void Overalls(SKCanvas canvas)
    {
        var denim = Color.Hex("#6FA6DC");
        canvas.Stroke("M46 14 V44 M82 14 V44", denim.Shaded(), 11);
        canvas.Solid("M46 36 H82 Q90 36 90 44 V52 Q90 60 96 60 Q102 60 102 68 V110 Q102 118 94 118 H74 Q68 118 68 110 V98 Q68 92 64 92 Q60 92 60 98 V110 Q60 118 54 118 H34 Q26 118 26 110 V68 Q26 60 32 60 Q38 60 38 52 V44 Q38 36 46 36 Z", denim);
        canvas.Block(48, 50, 32, 22, 6, denim.Lit(0.3f), 4);
        canvas.Dot(46, 42, 6, Lemon);
        canvas.Dot(82, 42, 6, Lemon);
    }

    public static void Raincoat(SKCanvas canvas)
    {
        canvas.Solid(Coat, Lemon, 10);
        canvas.Stroke("M64 30 V112", Lemon.Shaded(), 6);
        foreach (var y in new[] { 50f, 72f, 94f })
            canvas.Dot(76, y, 6, Cream);
        canvas.Shine("M28 46 L40 36");
    }

    public static void SailorSuit(SKCanvas canvas)
    {
        var navy = Color.Hex("#5C8FD0");
        canvas.Solid(Coat, Milk, 10);
        canvas.Solid("M40 18 Q64 28 88 18 L96 44 L64 70 L32 44 Z", navy, 5);
        canvas.Fill("M52 24 Q64 29 76 24 L64 46 Z", Cream);
        canvas.Solid("M64 62 Q46 52 44 66 Q46 80 64 70 Q82 80 84 66 Q82 52 64 62 Z", Style.Roof, 4);
        canvas.Stroke("M36 102 H92", navy, 8);
    }

    public static void SailorHat(SKCanvas canvas)
    {
        var navy = Color.Hex("#5C8FD0");
        canvas.Stroke("M92 92 Q104 100 100 116 M84 94 Q90 104 84 118", navy, 9);
        canvas.Solid("M10 52 Q14 18 64 18 Q114 18 118 52 Q116 74 96 74 H32 Q12 74 10 52 Z", Milk, 10);
        canvas.Block(22, 68, 84, 26, 12, navy, 6);
        canvas.Ball(64, 18, 11, 10, Style.Roof, 4);
        canvas.Shine("M26 48 Q32 34 46 30", strength: 1);
        canvas.At(64, 81, 0.2f, c => Signs.Star(c, Lemon));
    }
}
