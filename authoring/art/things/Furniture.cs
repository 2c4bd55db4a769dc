using Engine;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What people put on an island to make it theirs.</summary>
static class Furniture
{
    public static void Bench(SKCanvas canvas, Color color)
    {
        canvas.Stroke("M26 84 V112 M102 84 V112", Wood.Shaded(), 11);
        canvas.Stroke("M26 36 V84 M102 36 V84", Wood, 9);
        canvas.Block(10, 28, 108, 18, 9, color, 5);
        canvas.Block(10, 50, 108, 18, 9, color, 5);
        canvas.Block(6, 76, 116, 20, 10, color.Lit(0.15f), 6);
        canvas.Shine("M22 36 H44");
    }

    public static void Lamp(SKCanvas canvas)
    {
        canvas.Dot(64, 40, 40, Lemon.WithAlpha(0.35f));
        canvas.Block(58, 58, 12, 56, 5, Wood, 5);
        canvas.Block(40, 106, 48, 13, 6.5f, Wood, 5);
        canvas.Block(40, 20, 48, 46, 16, Lemon.Lit(0.3f), 7);
        canvas.Solid("M34 26 Q38 6 64 6 Q90 6 94 26 Q94 30 88 30 H40 Q34 30 34 26 Z", Style.Calm.Bottom, 6);
        canvas.Shine("M50 40 V50", strength: 0.95f);
    }

    public static void Mailbox(SKCanvas canvas)
    {
        canvas.Block(56, 74, 16, 44, 6, Wood, 5);
        canvas.Solid("M14 84 V46 Q14 18 42 18 H88 Q114 18 114 46 V84 Q114 90 108 90 H20 Q14 90 14 84 Z", Style.Roof, 9);
        canvas.Fill("M22 82 V46 Q22 26 42 26 Q62 26 62 46 V82 Z", Style.Roof.Lit(0.35f));
        canvas.Block(30, 48, 24, 9, 4.5f, Eye, 0);
        canvas.Stroke("M94 58 V34", Lemon, 8);
        canvas.Block(92, 26, 24, 16, 5, Lemon, 4);
    }

    public static void PicnicTable(SKCanvas canvas)
    {
        canvas.Stroke("M40 58 L26 112 M88 58 L102 112", Wood, 11);
        canvas.Block(6, 82, 116, 15, 7.5f, Timber, 5);
        canvas.Block(10, 46, 108, 20, 9, Timber.Lit(0.2f), 6);
        canvas.Solid("M44 46 H84 V70 L74 62 L64 70 L54 62 L44 70 Z", Style.Roof, 0);
        canvas.At(64, 30, 0.36f, c => Goods.Basket(c, Foods.Bun));
    }

    public static void Swing(SKCanvas canvas)
    {
        canvas.Stroke("M22 114 L36 18 M106 114 L92 18", Wood, 11);
        canvas.Block(16, 10, 96, 16, 8, Timber, 5);
        canvas.Stroke("M48 26 V82 M80 26 V82", Honey.Lit(0.3f), 6);
        canvas.Block(38, 78, 52, 15, 7.5f, Style.Roof, 5);
    }

    public static void Fountain(SKCanvas canvas)
    {
        canvas.Stroke("M64 56 Q62 14 34 24 Q24 32 24 54 M64 56 Q66 14 94 24 Q104 32 104 54 M64 56 V14", Sky, 9);
        canvas.Block(54, 50, 20, 44, 8, Stone, 6);
        canvas.Solid("M30 56 H98 Q94 78 64 78 Q34 78 30 56 Z", Stone.Lit(0.25f), 7);
        canvas.Solid("M6 86 H122 V100 Q122 118 102 118 H26 Q6 118 6 100 Z", Stone, 9);
        canvas.Dot(64, 87, 58, Stone.Lit(0.4f), 12);
        canvas.Dot(64, 88, 48, Style.Shallow, 8);
        canvas.Shine("M34 87 H52 M76 91 H88", 6, 0.8f);
    }
}
