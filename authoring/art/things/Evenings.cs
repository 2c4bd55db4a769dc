using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>For after the bath: something cold, something that shines, something that foams.</summary>
static class Evenings
{
    static readonly Color yuzu = Color.Hex("#FFE27D"),
        paper = Color.Hex("#F2664E"),
        wafer = Color.Hex("#E9B872"),
        lacquer = Color.Hex("#7A4A3E");

    static void Cone(SKCanvas canvas, Color ice, Action<SKCanvas> top)
    {
        canvas.Solid("M34 66 H94 L68 120 Q64 124 60 120 Z", wafer);
        canvas.Stroke("M46 70 L72 108 M64 70 L80 92 M82 70 L56 108 M64 70 L48 92", wafer.Shaded(), 4);
        canvas.Cloud(ice, (44, 50, 20), (84, 50, 20), (64, 38, 26));
        top(canvas);
        canvas.Shine("M48 32 Q52 24 60 21");
    }

    public static void MilkIce(SKCanvas canvas) => Cone(canvas, Milk, static canvas =>
    {
        canvas.Solid("M44 26 L42 8 Q43 4 47 7 L60 18 Z M84 26 L86 8 Q85 4 81 7 L68 18 Z", Milk, 4);
        canvas.Dot(54, 42, 4, Eye, 6);
        canvas.Dot(74, 42, 4, Eye, 6);
        canvas.Dot(64, 49, 3.5f, Berry, 3);
    });

    public static void Sherbet(SKCanvas canvas)
    {
        canvas.Block(58, 92, 12, 20, 4, Glass, 3);
        canvas.Block(40, 108, 48, 11, 5.5f, Glass, 4);
        canvas.Solid("M18 56 H110 Q106 96 64 96 Q22 96 18 56 Z", Glass, 9);
        canvas.Cloud(yuzu, (42, 48, 20), (86, 48, 20), (64, 34, 23));
        canvas.At(92, 26, 0.32f, Foods.LemonHalf);
        canvas.Shine("M46 32 Q50 22 60 19");
    }

    public static void IceBun(SKCanvas canvas)
    {
        canvas.Ball(64, 96, 56, 16, Sky, 6);
        canvas.Ball(44, 72, 34, 29, Milk, 10);
        canvas.Ball(88, 76, 30, 25, Petal.Lit(0.5f), 9);
        canvas.Dot(34, 70, 3.5f, Eye, 5);
        canvas.Dot(52, 70, 3.5f, Eye, 5);
        canvas.Stroke("M39 78 Q43 82 47 78", Eye, 3.5f);
        canvas.Shine("M20 64 Q23 54 32 50");
    }

    public static void Lantern(SKCanvas canvas)
    {
        canvas.Stroke("M64 4 V18", lacquer, 6);
        canvas.Solid("M64 22 Q114 26 112 66 Q114 104 64 108 Q14 104 16 66 Q14 26 64 22 Z", paper, 11);
        canvas.Stroke("M24 46 Q64 56 104 46 M18 66 Q64 76 110 66 M24 86 Q64 96 104 86", paper.Shaded(), 5);
        canvas.Block(42, 14, 44, 14, 6, lacquer, 4);
        canvas.Block(44, 102, 40, 13, 6, lacquer, 4);
        canvas.At(64, 65, 0.42f, static c => Signs.Star(c, Lemon));
        canvas.Shine("M28 52 Q32 38 42 33");
    }

    /// <summary>A lamp of paper with somebody's shadow in it.</summary>
    public static void NightLamp(SKCanvas canvas)
    {
        canvas.Block(24, 12, 80, 92, 9, lacquer, 7);
        canvas.Block(33, 21, 62, 72, 5, Lemon.Lit(0.45f), 0);
        canvas.At(64, 64, 0.5f, static c => c.Fill("M24 112 Q20 50 36 26 L50 44 H78 L92 26 Q108 50 104 112 Z", Honey.Shaded()));
        canvas.Block(18, 102, 92, 15, 7, Wood, 5);
    }

    public static void FestivalLantern(SKCanvas canvas)
    {
        canvas.Stroke("M6 22 Q64 40 122 22", lacquer, 5);
        canvas.At(26, 62, 0.42f, static c => Lantern(c));
        canvas.At(102, 62, 0.42f, static c => Lantern(c));
        canvas.At(64, 80, 0.72f, static c => Lantern(c));
    }

    public static void Soap(SKCanvas canvas)
    {
        canvas.Block(14, 62, 100, 48, 20, yuzu, 10);
        canvas.At(64, 84, 0.36f, Signs.Paw);
        foreach (var (x, y, size) in new[] { (34f, 52f, 17f), (60f, 42f, 21f), (88f, 52f, 16f), (78f, 24f, 9f) })
            canvas.Ball(x, y, size, size, Milk, 5);
        canvas.Shine("M50 36 Q53 30 59 28", 6, 1);
    }

    public static void Bubbles(SKCanvas canvas)
    {
        canvas.Solid("M20 74 H68 L62 112 Q60 118 54 118 H34 Q28 118 26 112 Z", Petal);
        canvas.Stroke("M56 80 L78 46", Leaf, 7);
        canvas.Stroke("M78 46 A13 13 0 1 1 90 28 A13 13 0 1 1 78 46", Leaf, 6);
        foreach (var (x, y, size, color) in new[]
        {
            (28f, 38f, 21f, Sky),
            (108f, 72f, 15f, Violet.Lit(0.5f)),
            (58f, 18f, 11f, Petal.Lit(0.5f)),
            (96f, 104f, 10f, Sky),
        })
        {
            canvas.Ball(x, y, size, size, color, 4);
            canvas.Dot(x - size * 0.35f, y - size * 0.4f, size * 0.2f, Color.White);
        }
    }

    public static void BathBasket(SKCanvas canvas)
    {
        canvas.At(36, 48, 0.5f, Soap, -10);
        canvas.At(88, 44, 0.5f, Goods.GlassBottle, 12);
        canvas.Solid("M48 58 Q44 26 64 26 Q84 26 80 58 Z", Petal, 6);
        canvas.Solid("M12 68 H116 L106 112 Q104 118 96 118 H32 Q24 118 22 112 Z", wafer);
        canvas.Stroke("M26 84 H102 M30 100 H98", wafer.Shaded(), 5);
        canvas.Block(6, 60, 116, 14, 7, wafer.Lit(0.25f), 5);
    }
}
