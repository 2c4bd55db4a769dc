using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Plants
{
    public static void TulipHead(SKCanvas canvas, Color color)
    {
        canvas.Solid(
            "M24 24 Q22 12 34 20 L46 30 L60 12 Q64 8 68 12 L82 30 L94 20 Q106 12 104 24 Q110 104 64 106 Q18 104 24 24 Z", color,
            12);
        canvas.Shine("M38 48 Q38 66 46 78", 11);
    }

    public static void SunflowerHead(SKCanvas canvas)
    {
        for (var i = 0; i < 12; i++)
            canvas.At(64, 64, 1, c => c.Dot(64, 24, 12, i % 2 == 0 ? Lemon : Honey, 20), i * 30);
        canvas.Ball(64, 64, 31, 31, Cocoa, 7);
        canvas.Shine("M47 60 Q49 50 58 46", 7, 0.4f);
    }

    public static void Tree(SKCanvas canvas, Color crown)
    {
        canvas.Solid("M54 78 H74 L80 112 Q80 118 72 118 H56 Q48 118 48 112 Z", Wood, 7);
        canvas.Cloud(crown, (36, 60, 27), (92, 60, 27), (64, 38, 31), (64, 64, 28));
        canvas.Shine("M36 42 Q40 28 52 22", 9, 0.5f);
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

    /// <summary>Rows of earth with what grows there, in turn.</summary>
    public static void Field(SKCanvas canvas, params Action<SKCanvas>[] crops)
    {
        canvas.Block(6, 44, 116, 74, 16, Wood, 10);
        canvas.Stroke("M22 66 H106 M22 86 H106 M22 106 H106", Wood.Shaded(), 8);
        (float X, float Y, float Scale)[] places = [(32, 48, 0.34f), (66, 46, 0.34f), (98, 50, 0.34f), (48, 84, 0.36f), (84, 84, 0.36f)];
        foreach (var (i, (x, y, scale)) in places.Index())
            canvas.At(x, y, scale, crops[i % crops.Length]);
    }

    public static void AzukiPods(SKCanvas canvas)
    {
        canvas.Stroke("M64 40 Q62 22 76 10", Leaf, 14);
        foreach (var x in new[] { 30f, 64f, 98f })
            canvas.Ball(x, 74, 17, 42, Berry.Shaded(), 9);
        canvas.Shine("M24 60 V78 M58 60 V78 M92 60 V78", 8, 0.5f);
    }

    public static void TeaBush(SKCanvas canvas)
    {
        canvas.Cloud(Leaf, (34, 78, 30), (94, 78, 30), (64, 62, 34), (64, 86, 30));
        canvas.Solid("M64 50 Q34 44 32 14 Q58 16 64 38 Q70 16 96 14 Q94 44 64 50 Z", Leaf.Lit(0.4f), 6);
    }

    public static void Yuzu(SKCanvas canvas)
    {
        canvas.Ball(64, 74, 50, 44, Lemon, 11);
        canvas.Solid("M62 34 Q70 8 104 14 Q98 40 62 34 Z", Leaf, 6);
        canvas.Shine("M28 66 Q32 52 44 46");
    }
}
