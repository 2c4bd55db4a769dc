using Engine;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Plants
{
    public static void TulipHead(SKCanvas canvas, Color color)
    {
        canvas.Solid("M24 24 Q22 12 34 20 L46 30 L60 12 Q64 8 68 12 L82 30 L94 20 Q106 12 104 24 Q110 104 64 106 Q18 104 24 24 Z", color, 12);
        canvas.Shine("M38 48 Q38 66 46 78", 11);
    }

    public static void Tulips(SKCanvas canvas, Color color)
    {
        canvas.Stroke("M64 108 V54 M36 110 Q36 84 28 70 M92 110 Q92 84 100 70", Leaf, 8);
        canvas.Solid("M64 112 Q40 104 40 72 Q58 80 64 112 Z M64 112 Q88 104 88 72 Q70 80 64 112 Z", Grass, 5);
        Mound(canvas);
        canvas.At(26, 54, 0.38f, c => TulipHead(c, color), -10);
        canvas.At(102, 54, 0.38f, c => TulipHead(c, color), 10);
        canvas.At(64, 36, 0.48f, c => TulipHead(c, color));
    }

    static void Mound(SKCanvas canvas) => canvas.Solid("M12 114 Q14 102 32 102 Q48 94 64 102 Q80 94 96 102 Q114 102 116 114 Q116 120 108 120 H20 Q12 120 12 114 Z", Grass, 5);

    public static void SunflowerHead(SKCanvas canvas)
    {
        for (var i = 0; i < 12; i++)
            canvas.At(64, 64, 1, c => c.Dot(64, 24, 12, i % 2 == 0 ? Lemon : Honey, 20), i * 30);
        canvas.Ball(64, 64, 31, 31, Cocoa, 7);
        canvas.Shine("M47 60 Q49 50 58 46", 7, 0.4f);
    }

    public static void Sunflower(SKCanvas canvas)
    {
        canvas.Stroke("M64 112 V60", Leaf, 10);
        canvas.Solid("M64 104 Q34 104 28 82 Q54 78 64 104 Z M64 96 Q94 96 100 74 Q74 70 64 96 Z", Grass, 5);
        Mound(canvas);
        canvas.At(64, 44, 0.68f, SunflowerHead);
    }

    public static void Tree(SKCanvas canvas, Color crown, Color? dots = null)
    {
        canvas.Solid("M54 78 H74 L80 112 Q80 118 72 118 H56 Q48 118 48 112 Z", Wood, 7);
        canvas.Cloud(crown, (36, 60, 27), (92, 60, 27), (64, 38, 31), (64, 64, 28));
        if (dots is { } color)
            foreach (var (x, y) in new[] { (40f, 62f), (64f, 36f), (88f, 56f), (62f, 72f) })
                canvas.Ball(x, y, 9, 9, color, 4);
        canvas.Shine("M36 42 Q40 28 52 22", 9, 0.5f);
    }

    public static void Poplar(SKCanvas canvas, Color crown)
    {
        canvas.Block(56, 88, 16, 30, 6, Wood, 5);
        canvas.Solid("M64 6 Q98 44 94 76 Q90 102 64 102 Q38 102 34 76 Q30 44 64 6 Z", crown, 12);
        canvas.Stroke("M66 60 L76 50 M62 80 L74 70", crown.Shaded(), 7);
        canvas.Shine("M46 56 Q50 40 57 31", 9, 0.5f);
    }

    public static void Fir(SKCanvas canvas, Color crown)
    {
        canvas.Block(54, 94, 20, 26, 6, Wood, 5);
        foreach (var (y, width) in new[] { (62f, 52f), (36f, 43f), (10f, 33f) })
            canvas.Solid($"M64 {y} Q{64 + width * 0.5f} {y + 26} {64 + width} {y + 38} Q{64 + width * 0.9f} {y + 46} 64 {y + 46} Q{64 - width * 0.9f} {y + 46} {64 - width} {y + 38} Q{64 - width * 0.5f} {y + 26} 64 {y} Z", crown, 8);
        canvas.Shine("M50 40 Q55 34 58 28", 8, 0.5f);
    }

    public static void Palm(SKCanvas canvas)
    {
        canvas.Stroke("M74 116 Q54 84 64 46", Wood, 15);
        canvas.Stroke("M72 114 Q54 84 62 46", Timber, 8);
        canvas.Solid("M62 42 Q30 22 8 52 Q6 62 16 60 Q36 46 62 46 Z", Leaf);
        canvas.Solid("M62 42 Q94 20 118 50 Q122 60 112 60 Q92 46 62 46 Z", Leaf);
        canvas.Solid("M62 44 Q30 44 24 76 Q26 86 34 80 Q44 60 64 46 Z", Grass);
        canvas.Solid("M62 44 Q94 42 104 74 Q102 86 94 80 Q84 60 62 46 Z", Grass);
        canvas.Solid("M62 44 Q44 14 64 8 Q86 12 66 44 Z", Grass);
        canvas.Ball(56, 52, 9, 9, Cocoa, 4);
        canvas.Ball(72, 54, 9, 9, Cocoa, 4);
    }

    public static void Bush(SKCanvas canvas, Color color, Color? berries = null)
    {
        canvas.Cloud(color, (32, 80, 26), (96, 80, 26), (64, 62, 34), (64, 86, 26));
        if (berries is { } berry)
            foreach (var (x, y) in new[] { (34f, 78f), (58f, 58f), (86f, 66f), (66f, 90f), (98f, 88f) })
                canvas.Ball(x, y, 9, 9, berry, 4);
        canvas.Shine("M38 54 Q44 42 56 38", 9, 0.5f);
    }

    public static void Mushroom(SKCanvas canvas, Color cap)
    {
        canvas.Solid("M46 64 H82 Q80 88 88 106 Q88 116 78 116 H50 Q40 116 40 106 Q48 88 46 64 Z", Cream);
        canvas.Solid("M8 64 Q12 14 64 14 Q116 14 120 64 Q120 76 108 76 H20 Q8 76 8 64 Z", cap, 11);
        canvas.Dot(42, 48, 11, Cream);
        canvas.Dot(76, 34, 9, Cream);
        canvas.Dot(94, 58, 8, Cream);
        canvas.Dot(56, 94, 3.6f, Eye, 5);
        canvas.Dot(73, 94, 3.6f, Eye, 5);
        canvas.Shine("M20 50 Q24 36 33 30");
    }

    public static void Stump(SKCanvas canvas)
    {
        canvas.Solid("M20 46 H108 V92 Q118 102 118 110 Q106 116 92 108 Q78 118 64 110 Q50 118 36 108 Q22 116 10 110 Q10 102 20 92 Z", Wood, 10);
        canvas.Dot(64, 46, 44, Timber.Lit(0.3f), 20);
        canvas.Stroke("M36 46 A28 11 0 1 0 92 46 A28 11 0 1 0 36 46 M54 46 A10 4 0 1 0 74 46 A10 4 0 1 0 54 46", Timber, 6);
        canvas.Solid("M84 74 Q104 62 112 76 Q104 90 84 74 Z", Grass, 4);
    }

    public static void Rock(SKCanvas canvas)
    {
        canvas.Solid("M10 96 Q8 66 34 54 Q44 22 74 26 Q98 30 102 58 Q122 72 118 98 Q116 114 98 114 H28 Q12 114 10 96 Z", Stone, 14);
        canvas.Stroke("M74 62 Q84 66 88 76", Stone.Shaded(), 7);
        canvas.Shine("M48 48 Q54 38 64 37", 9);
        canvas.Solid("M14 108 Q24 92 38 104 Q50 96 58 114 H24 Q14 114 14 108 Z", Grass, 4);
    }

    public static void Pebbles(SKCanvas canvas)
    {
        foreach (var (x, y, width, color) in new[] { (36f, 34f, 24f, Stone.Lit(0.25f)), (88f, 46f, 27f, Stone), (42f, 76f, 28f, Stone), (94f, 96f, 24f, Stone.Lit(0.3f)) })
        {
            canvas.Ball(x, y, width, width * 0.66f, color, 7);
            canvas.Shine($"M{x - width * 0.5f} {y - 4} L{x - width * 0.2f} {y - 8}", 6, 0.7f);
        }
    }

    public static void FlowerBed(SKCanvas canvas, params Color[] colors)
    {
        canvas.Cloud(Leaf, (30, 66, 20), (64, 60, 24), (98, 66, 20), (64, 76, 22));
        var places = new[] { (28f, 54f), (64f, 42f), (100f, 54f), (46f, 66f), (82f, 66f) };
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y) = places[i];
            for (var petal = 0; petal < 5; petal++)
            {
                var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 5);
                canvas.Dot(x + sin * 8, y - cos * 8, 7.5f, colors[i % colors.Length]);
            }
            canvas.Dot(x, y, 6, Lemon);
        }
        canvas.Block(10, 80, 108, 34, 10, Brick);
        canvas.Stroke("M12 97 H116 M46 82 V96 M82 82 V96 M64 98 V112", Brick.Lit(), 5);
    }

    /// <summary>Rows of earth with what grows there.</summary>
    public static void Field(SKCanvas canvas)
    {
        canvas.Block(6, 44, 116, 74, 16, Wood, 10);
        canvas.Stroke("M22 66 H106 M22 86 H106 M22 106 H106", Wood.Shaded(), 8);
        foreach (var (x, y, scale) in new[] { (32f, 48f, 0.34f), (66f, 46f, 0.34f), (98f, 50f, 0.34f), (48f, 84f, 0.36f), (84f, 84f, 0.36f) })
            canvas.At(x, y, scale, Foods.Strawberry);
    }
}
