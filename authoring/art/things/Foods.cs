using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

static class Foods
{
    public static void Sack(SKCanvas canvas, Color cloth, Color ribbon, Action<SKCanvas> sign)
    {
        canvas.Solid("M38 12 Q64 24 90 12 Q96 24 88 40 H40 Q32 24 38 12 Z", cloth);
        canvas.Solid("M38 38 Q16 76 22 106 Q24 118 38 118 H90 Q104 118 106 106 Q112 76 90 38 Z", cloth);
        canvas.Block(34, 32, 60, 13, 6.5f, ribbon, 4);
        sign(canvas);
    }

    public static void Flour(SKCanvas canvas) => Sack(canvas, Cream, Style.Roof, static canvas =>
    {
        canvas.Stroke("M64 108 V72", Honey.Shaded(), 6);
        foreach (var (x, y, angle) in new[] { (64f, 62f, 0f), (53f, 74f, -35f), (75f, 74f, 35f), (53f, 90f, -35f), (75f, 90f, 35f) })
            canvas.At(x, y, 1, c => c.Dot(64, 64, 6, Honey, 10), angle);
    });

    public static void Bun(SKCanvas canvas)
    {
        canvas.Ball(64, 70, 54, 42, Bread, 12);
        canvas.Stroke("M44 48 Q52 62 46 78 M68 44 Q76 60 70 80 M90 52 Q96 64 90 78", Cream, 9);
        canvas.Shine("M22 62 Q26 48 36 42");
    }

    public static void MilkBread(SKCanvas canvas)
    {
        const string slice = "M64 26 Q84 10 100 20 Q120 32 108 56 V102 Q108 112 98 112 H30 Q20 112 20 102 V56 Q8 32 28 20 Q44 10 64 26 Z";
        canvas.Solid(slice, Crust);
        canvas.At(64, 67, 0.82f, c => c.Solid(slice, Cream, 0));
        canvas.Shine("M36 40 Q38 34 46 33", strength: 0.9f);
        canvas.Dot(50, 68, 5, Crust, 7);
        canvas.Dot(78, 68, 5, Crust, 7);
        canvas.Stroke("M57 80 Q60.5 85 64 80 Q67.5 85 71 80", Crust, 5);
    }

    public static void JamBread(SKCanvas canvas)
    {
        canvas.Ball(64, 74, 54, 40, Bread, 12);
        canvas.Solid(
            "M26 58 Q34 34 64 34 Q94 34 102 58 Q104 74 92 72 Q86 70 82 78 Q76 90 68 78 Q62 70 56 76 Q48 84 42 74 Q38 68 34 70 Q24 70 26 58 Z",
            Berry, 6);
        canvas.Shine("M42 52 Q50 44 62 43");
    }

    /// <summary>A pie with the face of a little ghost.</summary>
    public static void PumpkinPie(SKCanvas canvas)
    {
        canvas.Solid("M22 74 H106 L98 106 Q96 114 88 114 H40 Q32 114 30 106 Z", Stone);
        canvas.Solid("M16 78 Q14 32 64 30 Q114 32 112 78 Z", Pumpkin);
        for (var i = 0; i < 7; i++)
            canvas.Ball(17 + i * 15.7f, 78, 10.5f, 10, Bread, 4);
        canvas.Dot(48, 54, 6, Eye, 8);
        canvas.Dot(80, 54, 6, Eye, 8);
        canvas.Fill("M54 63 Q64 70 74 63 Q72 74 64 74 Q56 74 54 63 Z", Eye);
        canvas.Shine("M28 56 Q32 44 44 40");
    }

    public static void Jar(SKCanvas canvas, Color content, Color lid, Action<SKCanvas> label)
    {
        canvas.Block(24, 34, 80, 84, 22, content, 10);
        canvas.Block(30, 12, 68, 24, 9, lid, 6);
        canvas.Block(36, 58, 56, 44, 10, Cream, 0);
        canvas.At(64, 80, 0.32f, label);
        canvas.Shine("M34 50 V46 Q34 42 42 42");
    }

    public static void Butter(SKCanvas canvas)
    {
        canvas.Block(8, 94, 112, 16, 8, Sky, 5);
        canvas.Block(20, 48, 88, 48, 12, Lemon, 10);
        canvas.Block(20, 40, 88, 26, 12, Lemon.Lit(0.55f), 0);
        canvas.Stroke("M76 46 V90", Lemon.Shaded(), 6);
        canvas.Shine("M32 52 H48", strength: 0.95f);
    }

    public static void Honeypot(SKCanvas canvas)
    {
        canvas.Stroke("M86 28 L100 8", Timber, 9);
        canvas.Solid("M30 38 Q10 76 28 108 Q32 118 44 118 H84 Q96 118 100 108 Q118 76 98 38 Z", Color.Hex("#E58B5B"), 11);
        canvas.Solid(
            "M30 24 H98 Q110 24 108 40 Q106 60 96 58 Q88 56 88 68 Q86 82 78 80 Q70 78 70 66 Q70 56 62 58 Q56 60 52 66 Q44 72 40 60 Q36 54 30 54 Q20 52 20 38 Q20 24 30 24 Z",
            Honey, 5);
        canvas.Shine("M32 36 H52", strength: 0.75f);
    }

    public static void Egg(SKCanvas canvas)
    {
        canvas.Solid("M64 12 Q98 26 102 70 Q102 108 64 108 Q26 108 26 70 Q30 26 64 12 Z", Color.Hex("#FFEBD2"), 12);
        canvas.Solid("M12 84 Q24 92 36 86 Q50 96 64 88 Q78 96 92 86 Q104 92 116 84 Q114 118 64 118 Q14 118 12 84 Z", Timber);
        canvas.Stroke("M30 102 L46 98 M56 108 L74 101 M84 106 L98 98", Timber.Lit(), 6);
        canvas.Dot(43, 66, 8, Petal.WithAlpha(0.7f), 5);
        canvas.Dot(85, 66, 8, Petal.WithAlpha(0.7f), 5);
        canvas.Shine("M42 46 Q46 34 56 27", strength: 0.95f);
    }

    public static void Strawberry(SKCanvas canvas)
    {
        canvas.Solid("M64 120 Q12 88 16 52 Q20 30 44 32 Q56 32 64 40 Q72 32 84 32 Q108 30 112 52 Q116 88 64 120 Z", Berry, 11);
        foreach (var (x, y) in new[] { (40f, 60f), (64f, 58f), (88f, 60f), (50f, 78f), (78f, 78f), (64f, 97f) })
            canvas.Dot(x, y, 3.6f, Lemon.Lit(0.3f), 5);
        canvas.Solid(
            "M64 42 Q50 52 36 44 Q42 32 54 28 Q50 18 54 8 Q64 10 66 22 Q74 12 84 14 Q84 24 76 28 Q88 32 92 44 Q78 52 64 42 Z",
            Leaf, 5);
        canvas.Shine("M26 58 Q27 46 36 42");
    }

    public static void PumpkinGhost(SKCanvas canvas)
    {
        canvas.Stroke("M64 36 Q64 20 76 14", Leaf, 12);
        canvas.Ball(34, 76, 28, 36, Pumpkin);
        canvas.Ball(94, 76, 28, 36, Pumpkin);
        canvas.Ball(64, 76, 32, 42, Pumpkin.Lit(0.12f), 11);
        canvas.Fill("M40 74 L50 58 L58 74 Z M70 74 L78 58 L88 74 Z", Eye);
        canvas.Fill("M44 86 Q64 94 84 86 Q80 104 64 104 Q48 104 44 86 Z", Eye);
        canvas.Fill("M58 90 H68 V97 H58 Z", Pumpkin);
        canvas.Shine("M16 66 Q19 54 27 49");
    }

    public static void LemonHalf(SKCanvas canvas)
    {
        canvas.Ball(64, 64, 52, 52, Honey, 0);
        canvas.Dot(64, 64, 43, Cream);
        for (var i = 0; i < 6; i++)
            canvas.At(64, 64, 1, c => c.Fill("M64 58 Q48 38 54 28 Q64 24 74 28 Q80 38 64 58 Z", Lemon), i * 60);
    }

    public static void Cocoa(SKCanvas canvas)
    {
        canvas.Stroke("M90 62 Q118 58 114 78 Q110 94 88 90", Style.Calm.Bottom, 11);
        canvas.Solid("M18 48 H96 V90 Q96 114 72 114 H42 Q18 114 18 90 Z", Style.Calm.Top, 10);
        canvas.Dot(57, 48, 39, Style.Calm.Top.Lit(), 14);
        canvas.Dot(57, 49, 32, Brush.Cocoa, 10);
        canvas.Block(40, 34, 22, 18, 7, Milk, 4);
        canvas.Block(58, 38, 20, 16, 7, Milk, 4);
        canvas.At(57, 85, 0.36f, Signs.Paw);
    }

    public static void FishSandwich(SKCanvas canvas)
    {
        canvas.Block(14, 86, 100, 28, 14, Bread);
        canvas.Solid("M10 82 Q18 96 28 86 Q38 98 48 87 Q58 98 68 87 Q78 98 88 87 Q98 98 118 82 L110 74 H18 Z", Grass, 4);
        canvas.At(64, 70, 1.02f, c => SeaThings.Fish(c, Sky));
        canvas.Solid("M16 62 Q18 18 64 18 Q110 18 112 62 Q112 70 104 70 H24 Q16 70 16 62 Z", Bread);
        canvas.Stroke("M50 34 L54 30 M72 30 L77 33 M88 44 L92 48 M62 46 L67 44", Cream, 7);
        canvas.Shine("M27 52 Q29 38 38 32");
    }

    public static void Parfait(SKCanvas canvas)
    {
        canvas.Block(58, 94, 12, 18, 4, Glass);
        canvas.Block(38, 108, 52, 12, 6, Glass, 4);
        canvas.Solid("M28 50 H100 L90 90 Q87 102 64 102 Q41 102 38 90 Z", Milk);
        canvas.Fill("M32 66 H96 L92.5 80 H35.5 Z", Berry);
        canvas.Solid("M34 26 L38 8 Q40 4 45 7 L58 20 Z M94 26 L90 8 Q88 4 83 7 L70 20 Z", Bread, 4);
        canvas.Cloud(Cream, (42, 44, 17), (86, 44, 17), (64, 34, 22), (64, 48, 16));
        canvas.At(64, 26, 0.34f, Strawberry);
        canvas.Dot(50, 45, 4, Eye, 5);
        canvas.Dot(78, 45, 4, Eye, 5);
        canvas.Shine("M42 66 L46 84");
    }

    public static void MilkBottle(SKCanvas canvas)
    {
        canvas.Solid(
            "M48 24 H80 V36 Q80 44 88 52 Q94 58 94 68 V104 Q94 118 80 118 H48 Q34 118 34 104 V68 Q34 58 40 52 Q48 44 48 36 Z",
            Milk, 10);
        canvas.Block(43, 10, 42, 18, 8, Sea.Lit(0.2f), 5);
        canvas.Fill("M34 72 H94 V100 H34 Z", Sky);
        canvas.At(64, 86, 0.26f, Cats.Plain);
        canvas.Shine("M44 66 Q45 60 50 56", strength: 1);
    }
}
