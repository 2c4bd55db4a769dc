/*
 * Draws garments and a hanger in a 128-unit square. Raincoat and SailorSuit fill the same Coat
 * outline and add details at fixed coordinates, so a change to the outline calls for a check of
 * both.
 */
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Clothes
{
    const string Coat = "M44 18 Q64 28 84 18 L112 40 Q118 46 112 54 L102 66 Q98 70 94 66 V108 Q94 116 86 116 H42 Q34 116 34 108 V66 Q30 70 26 66 L16 54 Q10 46 16 40 Z";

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
        // The bow comes after the collar and covers its tip at 64, 70.
        canvas.Solid("M64 62 Q46 52 44 66 Q46 80 64 70 Q82 80 84 66 Q82 52 64 62 Z", Style.Roof, 4);
        canvas.Stroke("M36 102 H92", navy, 8);
    }

    public static void Hanger(SKCanvas canvas)
    {
        canvas.Stroke("M50 32 Q48 14 64 14 Q80 14 80 30 Q80 42 64 46 V58", Iron.Shaded(), 9);
        // The thick bar is stroked after the hook and hides the hook's lower end.
        canvas.Stroke("M64 60 L18 94 Q12 104 24 106 H104 Q116 104 110 94 Z", Wood, 15);
        canvas.Stroke("M62 58 L22 88", Timber.Lit(), 6);
    }
}
