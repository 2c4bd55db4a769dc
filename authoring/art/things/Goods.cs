using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Goods
{
    public static void Planks(SKCanvas canvas)
    {
        canvas.At(64, 64, 1, static c =>
        {
            foreach (var (x, y, color) in new[] { (10f, 78f, Wood), (16f, 52f, Timber), (8f, 26f, Timber.Lit(0.2f)) })
            {
                c.Block(x, y, 106, 25, 8, color, 6);
                c.Stroke($"M{x + 16} {y + 11} H{x + 48} M{x + 64} {y + 14} H{x + 88}", color.Shaded(), 6);
            }
        }, -12);
    }

    public static void Bowl(SKCanvas canvas)
    {
        canvas.Block(44, 100, 40, 16, 7, Wood.Shaded());
        canvas.Solid("M10 50 H118 Q118 106 78 108 H50 Q10 106 10 50 Z", Timber, 11);
        canvas.Dot(64, 50, 54, Timber.Lit(), 16);
        canvas.Dot(64, 51, 45, Wood, 11);
        canvas.Shine("M24 74 Q28 86 36 92");
    }

    public static void CatTeaser(SKCanvas canvas)
    {
        canvas.Stroke("M18 114 Q50 92 72 58", Leaf, 9);
        canvas.Solid("M36 100 Q24 78 36 62 Q46 80 44 94 Z", Grass, 5);
        canvas.At(88, 38, 1, static c =>
        {
            for (var i = 0; i < 5; i++)
                c.Stroke(
                    $"M{64 - 15 + i % 2 * 2} {40 + i * 12} L{64 - 24} {32 + i * 12} M{64 + 15} {40 + i * 12} L{64 + 24} {32 + i * 12}",
                    Honey.Lit(0.2f), 6);
            c.Ball(64, 62, 18, 36, Honey.Lit(0.15f), 8);
            c.Shine("M56 50 Q57 42 61 38");
        }, 38);
    }

    public static void Nails(SKCanvas canvas)
    {
        static void Nail(SKCanvas c)
        {
            c.Solid("M54 18 H74 V92 L66 114 Q64 118 62 114 L54 92 Z", Iron, 6);
            c.Block(36, 4, 56, 19, 9, Iron.Lit(0.3f), 6);
            c.Shine("M60 34 V60", 6, 0.8f);
        }
        canvas.At(38, 70, 0.92f, Nail, -14);
        canvas.At(88, 62, 0.92f, Nail, 16);
    }

    public static void Bricks(SKCanvas canvas)
    {
        foreach (var (x, y, color) in new[] { (6f, 76f, Brick), (66f, 76f, Brick.Lit(0.15f)), (36f, 38f, Brick.Lit(0.08f)) })
        {
            canvas.Block(x, y, 56, 35, 9, color);
            canvas.Shine($"M{x + 12} {y + 11} H{x + 26}", 7, 0.5f);
        }
    }

    public static void Rope(SKCanvas canvas)
    {
        var hemp = Color.Hex("#E8BE7C");
        canvas.Stroke("M94 84 Q110 96 104 112", hemp.Shaded(), 15);
        foreach (var y in new[] { 84f, 66f, 48f })
        {
            canvas.Stroke($"M20 {y} A44 22 0 0 0 108 {y}", hemp.Shaded(), 19);
            canvas.Stroke($"M20 {y - 2} A44 22 0 0 0 108 {y - 2}", hemp, 14);
            canvas.Stroke($"M34 {y + 11} L40 {y + 18} M58 {y + 16} L64 {y + 23} M82 {y + 12} L90 {y + 18}", hemp.Shaded(), 6);
        }
        canvas.Stroke("M20 46 A44 22 0 0 1 108 46 A44 22 0 0 1 20 46", hemp, 15);
        canvas.Shine("M34 34 Q44 28 56 27");
    }

    public static void GlassBottle(SKCanvas canvas)
    {
        canvas.Block(52, 6, 24, 24, 6, Timber, 5);
        canvas.Solid(
            "M50 24 H78 V42 Q78 50 86 56 Q98 66 98 80 V102 Q98 118 82 118 H46 Q30 118 30 102 V80 Q30 66 42 56 Q50 50 50 42 Z",
            Style.Shallow, 11);
        canvas.Fill("M38 88 Q48 80 58 88 Q70 96 90 86 V102 Q90 110 82 110 H46 Q38 110 38 102 Z", Sea.Lit(0.25f));
        canvas.Shine("M42 78 Q43 68 50 64", strength: 0.9f);
    }

    public static void YarnBall(SKCanvas canvas)
    {
        canvas.Stroke("M74 104 Q96 120 118 108", Petal.Shaded(), 8);
        canvas.Ball(60, 62, 50, 50, Petal, 11);
        canvas.Stroke("M22 42 Q52 44 78 104 M34 26 Q72 34 96 90 M54 16 Q90 28 106 66", Petal.Lit(0.5f), 7);
        canvas.Stroke("M16 78 Q36 62 62 64 M28 96 Q42 82 58 80", Petal.Shaded(), 7);
        canvas.Shine("M24 56 Q25 50 28 45");
    }

    public static void Bouquet(SKCanvas canvas)
    {
        canvas.Stroke("M64 84 L40 44 M64 84 L88 44 M64 84 V36", Leaf, 7);
        canvas.At(34, 40, 0.52f, c => Plants.TulipHead(c, Lemon), -22);
        canvas.At(94, 40, 0.52f, c => Plants.TulipHead(c, Petal), 22);
        canvas.At(64, 30, 0.6f, c => Plants.TulipHead(c, Berry));
        canvas.Solid("M26 62 Q44 70 64 62 Q84 70 102 62 L74 116 Q64 124 54 116 Z", Cream);
        canvas.Solid("M64 92 Q40 70 32 86 Q32 106 64 92 Q96 106 96 86 Q88 70 64 92 Z", Style.Calm.Top, 5);
        canvas.Ball(64, 91, 8, 8, Style.Calm.Bottom, 3);
    }

    public static void FlowerCrown(SKCanvas canvas)
    {
        canvas.Stroke("M64 24 A44 40 0 1 1 63.9 24 Z", Leaf, 13);
        canvas.Stroke("M64 22 A44 40 0 1 1 63.9 22 Z", Grass, 6);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            canvas.At(64 + sin * 44, 64 - cos * 40, 0.4f, Plants.SunflowerHead);
        }
    }

    public static void Pan(SKCanvas canvas)
    {
        canvas.Stroke("M88 40 L116 12", Wood, 20);
        canvas.Ball(54, 74, 52, 50, Iron.Shaded(), 8);
        canvas.Dot(54, 72, 41, Iron.Shaded().Lit(0.15f));
        canvas.Cloud(Milk, (38, 70, 21), (64, 60, 20), (64, 84, 20), (42, 88, 16));
        canvas.Ball(53, 74, 15, 15, Honey, 5);
    }

    /// <summary>Rings for whoever serves.</summary>
    public static void CounterBell(SKCanvas canvas)
    {
        canvas.Block(56, 16, 16, 26, 7, Honey.Shaded(), 4);
        canvas.Block(46, 10, 36, 16, 8, Honey, 5);
        canvas.Solid("M14 90 Q16 36 64 36 Q112 36 114 90 Z", Honey, 10);
        canvas.Block(6, 88, 116, 24, 12, Style.Roof, 7);
        canvas.Shine("M28 76 Q32 56 46 49", 9);
    }

    public static void Dumbbell(SKCanvas canvas) => canvas.At(64, 64, 1, static c =>
    {
        c.Block(20, 56, 88, 16, 6, Timber, 5);
        foreach (var (x, height) in new[] { (2f, 48f), (18f, 76f), (92f, 76f), (108f, 48f) })
            c.Block(x, 64 - height / 2, 18, height, 8, x is 18 or 92 ? Style.Roof : Style.Roof.Lit(0.25f), 6);
    }, -24);

    /// <summary>Stands for anything without a picture of its own.</summary>
    public static void Parcel(SKCanvas canvas)
    {
        canvas.Block(14, 44, 100, 72, 12, Timber, 10);
        canvas.Block(8, 28, 112, 30, 10, Timber.Lit(0.25f), 6);
        canvas.Fill("M54 28 H74 V116 H54 Z", Style.Roof);
        canvas.Solid("M64 30 Q40 4 32 18 Q30 32 64 30 Q98 32 96 18 Q88 4 64 30 Z", Style.Roof, 4);
        canvas.Shine("M22 40 H36");
    }

}
