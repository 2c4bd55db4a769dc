using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>Where the buttons of the island lead.</summary>
static class MenuThings
{
    public static void Cottage(SKCanvas canvas)
    {
        canvas.Block(22, 54, 84, 64, 12, Cream, 9);
        canvas.Solid("M4 58 Q6 50 14 44 L54 12 Q64 4 74 12 L114 44 Q122 50 124 58 Q124 68 112 68 H16 Q4 68 4 58 Z", Style.Roof, 10);
        canvas.Block(50, 76, 30, 42, 14, Wood, 5);
        canvas.Dot(72, 98, 4, Lemon);
        canvas.Shine("M26 48 L48 31", 8, 0.5f);
    }

    public static void Hammer(SKCanvas canvas) => canvas.At(64, 64, 1, static c =>
    {
        c.Block(54, 40, 20, 82, 9, Timber, 6);
        c.Solid("M22 16 Q24 8 34 8 H92 Q116 10 118 40 Q100 34 92 46 H34 Q24 46 22 38 Z", Iron, 8);
        c.Shine("M34 20 H56", strength: 0.8f);
    }, 32);

    public static void Bag(SKCanvas canvas)
    {
        canvas.Stroke("M46 34 V26 Q46 10 64 10 Q82 10 82 26 V34", Wood, 10);
        canvas.Block(14, 32, 100, 86, 26, Style.Calm.Top, 10);
        canvas.Solid("M14 58 Q14 32 40 32 H88 Q114 32 114 58 Q114 74 98 74 H30 Q14 74 14 58 Z", Style.Calm.Top.Lit(0.3f), 5);
        canvas.Block(52, 62, 24, 26, 9, Lemon, 5);
        canvas.Shine("M26 52 Q28 43 38 42");
    }

    public static void Wishes(SKCanvas canvas)
    {
        canvas.Block(22, 14, 84, 104, 14, Cream, 8);
        canvas.Block(14, 8, 100, 27, 13.5f, Style.Go.Top, 6);
        canvas.Stroke("M60 56 H88 M60 76 H88 M60 96 H78", Timber, 8);
        canvas.Stroke("M36 56 L41 61 L49 51 M36 76 L41 81 L49 71", Leaf, 6.5f);
        canvas.Dot(42, 96, 5.5f, Style.Mark);
        canvas.Shine("M28 18 H48");
    }

    /// <summary>Who somebody is: a card with a portrait.</summary>
    public static void Passport(SKCanvas canvas)
    {
        canvas.Block(6, 20, 116, 92, 16, Cream, 8);
        canvas.Block(6, 20, 116, 24, 12, Style.Calm.Top, 5);
        canvas.Block(16, 52, 46, 46, 10, Sky, 0);
        canvas.At(39, 76, 0.36f, Cats.Plain);
        canvas.Stroke("M74 60 H108 M74 76 H108 M74 92 H94", Timber, 8);
        canvas.Shine("M20 29 H40");
    }

    public static void Map(SKCanvas canvas)
    {
        canvas.Solid("M8 28 Q8 20 16 22 L46 32 V116 L14 106 Q8 104 8 98 Z", Grass, 0);
        canvas.Solid("M46 32 L82 20 V104 L46 116 Z", Grass.Lit(0.45f), 0);
        canvas.Solid("M82 20 L114 30 Q120 32 120 38 V108 Q120 116 112 114 L82 104 Z", Style.Shallow, 0);
        canvas.Stroke("M22 88 L28 84 M40 80 L46 76 M56 84 L63 85 M76 78 L80 70", Color.White, 7);
        canvas.Solid("M92 74 Q72 50 76 34 Q80 20 94 20 Q110 20 112 36 Q112 52 92 74 Z", Style.Mark, 5);
        canvas.Dot(94, 38, 7, Color.White);
    }

    public static void Stall(SKCanvas canvas)
    {
        canvas.Block(18, 58, 92, 60, 10, Cream, 8);
        canvas.Block(28, 70, 34, 26, 7, Sky, 0);
        canvas.Block(72, 70, 26, 48, 8, Wood, 5);
        for (var i = 0; i < 5; i++)
            canvas.Solid(
                $"M{8 + i * 22.4f} 20 H{30.4f + i * 22.4f} V52 A11.2 12 0 0 1 {8 + i * 22.4f} 52 Z",
                i % 2 == 0 ? Style.Roof : Cream, 4);
        canvas.Block(6, 10, 116, 17, 8, Style.Roof, 5);
    }

    public static void Gear(SKCanvas canvas)
    {
        var teeth = Enumerable.Range(0, 8).Select(static i =>
        {
            var tooth = RoundBox(-13, -58, 26, 60, 9);
            tooth.Transform(SKMatrix.CreateRotationDegrees(i * 45).PostConcat(SKMatrix.CreateTranslation(64, 64)));
            return tooth;
        });
        using (var whole = Joined(teeth.Prepend(RoundBox(24, 24, 80, 80, 40))))
            canvas.Solid(whole, Iron);
        canvas.Dot(64, 64, 18, Cream);
        canvas.Shine("M34 56 Q38 42 50 36");
    }

    public static void Camera(SKCanvas canvas)
    {
        canvas.Solid("M42 34 L48 18 Q50 14 56 14 H72 Q78 14 80 18 L86 34 Z", Style.Roof, 5);
        canvas.Block(8, 30, 112, 82, 20, Style.Roof, 10);
        canvas.Ball(64, 70, 31, 31, Cream, 5);
        canvas.Dot(64, 70, 21, Sea);
        canvas.Dot(57, 62, 7, Color.White.WithAlpha(0.85f));
        canvas.Dot(101, 47, 6, Lemon);
        canvas.Shine("M20 54 V50 Q20 42 30 42");
    }

    public static void FilmCamera(SKCanvas canvas)
    {
        canvas.Ball(34, 32, 22, 22, Cream, 5);
        canvas.Ball(76, 28, 18, 18, Cream, 5);
        canvas.Dot(34, 32, 7, Sea);
        canvas.Dot(76, 28, 6, Sea);
        canvas.Solid("M88 74 L116 58 Q122 56 122 62 V104 Q122 110 116 108 L88 92 Z", Sea, 5);
        canvas.Block(8, 46, 88, 68, 18, Style.Roof, 10);
        canvas.Dot(28, 66, 7, Lemon);
        canvas.Shine("M20 90 V94 Q20 102 30 102");
    }

    public static void Letter(SKCanvas canvas)
    {
        canvas.Block(6, 24, 116, 86, 16, Cream, 9);
        canvas.Solid("M10 34 Q14 24 26 24 H102 Q114 24 118 34 L72 70 Q64 76 56 70 Z", Bread.Lit(0.45f), 0);
        canvas.Stroke("M12 36 L56 71 Q64 77 72 71 L116 36", Bread, 7);
        canvas.At(64, 74, 0.3f, Signs.Heart);
    }

    public static void Book(SKCanvas canvas)
    {
        canvas.Block(6, 22, 116, 92, 12, Sea, 7);
        canvas.Solid("M64 30 Q44 14 16 22 V98 Q44 92 64 106 Q84 92 112 98 V22 Q84 14 64 30 Z", Cream, 6);
        canvas.Stroke("M64 32 V102", Bread, 6);
        canvas.At(38, 58, 0.3f, c => SeaThings.Fish(c, Sky));
        canvas.Stroke("M78 44 H98 M78 60 H98 M78 76 H92", Timber, 7);
    }

    public static void Capsules(SKCanvas canvas)
    {
        canvas.Block(22, 70, 84, 48, 12, Style.Roof, 8);
        canvas.Ball(64, 46, 42, 40, Glass, 7);
        foreach (var (x, y, color) in new[] { (44f, 58f, Lemon), (66f, 62f, Berry), (84f, 52f, Grass), (60f, 42f, Violet) })
        {
            canvas.Ball(x, y, 12.5f, 12.5f, color, 5);
            canvas.Shine($"M{x - 5} {y - 3} L{x - 2} {y - 6}", 5, 0.8f);
        }
        canvas.Block(30, 78, 68, 10, 5, Style.Roof.Lit(0.35f), 0);
        canvas.Ball(50, 101, 9, 9, Cream, 4);
        canvas.Block(70, 94, 26, 18, 6, Eye, 0);
        canvas.Shine("M34 38 Q38 24 50 18", strength: 0.9f);
    }

    public static void PuzzlePiece(SKCanvas canvas)
    {
        canvas.Solid(
            "M16 42 Q16 34 24 34 H44 Q40 28 40 22 Q40 8 55 8 Q70 8 70 22 Q70 28 66 34 H86 Q94 34 94 42 V60 Q100 56 106 56 Q120 56 120 71 Q120 86 106 86 Q100 86 94 82 V110 Q94 118 86 118 H66 Q70 112 70 106 Q70 94 55 94 Q40 94 40 106 Q40 112 44 118 H24 Q16 118 16 110 Z",
            Violet, 9);
        canvas.Shine("M28 56 V50 Q28 46 34 46");
    }

    public static void Ship(SKCanvas canvas) => Ship(canvas, Cream, Style.Roof);

    /// <summary>As long as the great voyage is still to come, it has to do with patches.</summary>
    public static void PatchedShip(SKCanvas canvas)
    {
        Ship(canvas, Cream, Style.Roof.Lit(0.35f));
        canvas.Block(78, 40, 20, 18, 4, Sky, 3);
        canvas.Block(40, 90, 26, 13, 4, Honey, 3);
    }

    /// <summary>Dressed up for the voyage to the hot springs.</summary>
    public static void FestiveShip(SKCanvas canvas)
    {
        Ship(canvas, Honey.Lit(0.3f), Style.Mark);
        canvas.Stroke("M62 14 Q92 10 114 30", Wood, 3);
        foreach (var (x, y, color) in ((float, float, Color)[])[(78, 17, Style.Mark), (95, 21, Lemon), (110, 31, Sea)])
            canvas.Dot(x, y, 6.5f, color);
    }

    static void Ship(SKCanvas canvas, Color front, Color back)
    {
        canvas.Stroke("M62 14 V84", Wood, 9);
        canvas.Solid("M70 16 Q108 36 110 72 H70 Z", front, 8);
        canvas.Solid("M54 30 Q28 46 24 72 H54 Z", back, 6);
        canvas.Solid("M8 82 H120 Q114 112 92 114 H36 Q14 112 8 82 Z", Timber, 9);
        canvas.Stroke("M6 114 Q20 104 34 114 Q48 122 62 114 Q76 104 92 114 Q106 122 122 112", Sea.Lit(0.2f), 10);
    }

    public static void Compass(SKCanvas canvas)
    {
        canvas.Ball(64, 66, 54, 54, Honey, 8);
        canvas.Dot(64, 65, 41, Cream);
        canvas.At(64, 65, 1, static c =>
        {
            c.Fill("M64 28 L77 64 H51 Z", Style.Mark);
            c.Fill("M64 100 L77 64 H51 Z", Sea);
            c.Dot(64, 64, 6, Cream);
        }, 35);
        canvas.Shine("M18 56 Q22 36 38 25", 7, 0.8f);
    }

    /// <summary>Somebody who shops, with the smiling bag of the store's sign. With a loaf in it nobody takes it for a lock.</summary>
    public static void Customer(SKCanvas canvas)
    {
        canvas.At(53, 49, 0.84f, Cats.Calico);
        canvas.Stroke("M92 86 L82 60", Petal, 13);
        canvas.Stroke("M104 86 L116 54", Honey, 16);
        canvas.Stroke("M108 70 L115 73", Cream, 4);
        canvas.Stroke("M112 60 L119 63", Cream, 4);
        canvas.Block(69, 79, 56, 47, 13, Lemon, 7);
        canvas.Dot(84, 98, 4.5f, Eye, 6);
        canvas.Dot(110, 98, 4.5f, Eye, 6);
        canvas.Stroke("M91 105 Q97 112 103 105", Eye, 4.5f);
    }

    public static void Pencil(SKCanvas canvas) => canvas.At(64, 64, 1, static c =>
    {
        c.Block(48, 2, 32, 22, 9, Petal, 5);
        c.Fill("M48 18 H80 V28 H48 Z", Iron);
        c.Solid("M48 28 H80 V92 H48 Z", Lemon, 0);
        c.Fill("M69 28 H80 V92 H69 Z", Honey);
        c.Solid("M48 92 H80 L67 122 Q64 127 61 122 Z", Cream, 4);
        c.Fill("M57 113 H71 L67 122 Q64 127 61 122 Z", Eye);
        c.Shine("M56 40 V64", 6);
    }, 40);

    public static void Bell(SKCanvas canvas)
    {
        canvas.Ball(64, 104, 14, 14, Honey.Shaded(), 4);
        canvas.Solid(
            "M64 10 Q76 10 76 20 Q102 30 102 66 Q102 84 114 92 Q116 102 106 102 H22 Q12 102 14 92 Q26 84 26 66 Q26 30 52 20 Q52 10 64 10 Z",
            Honey, 10);
        canvas.Shine("M38 64 Q38 44 50 35", 9);
    }

    public static void Magnifier(SKCanvas canvas)
    {
        canvas.Stroke("M84 84 L112 112", Wood, 19);
        canvas.Ball(54, 54, 46, 46, Honey, 6);
        canvas.Dot(54, 54, 33, Glass);
        canvas.Shine("M33 54 Q34 40 46 34", 9, 0.95f);
    }

    public static void Rod(SKCanvas canvas)
    {
        canvas.Stroke("M14 116 Q66 78 100 14", Timber, 10);
        canvas.Stroke("M14 116 L36 99", Wood, 17);
        canvas.Stroke("M100 14 Q116 40 106 70", Iron.Lit(), 6);
        canvas.Ball(106, 84, 14, 16, Cream, 5);
        canvas.Fill("M92 84 A14 16 0 0 1 120 84 Z", Style.Roof);
    }

    public static void Crown(SKCanvas canvas)
    {
        canvas.Solid(
            "M18 104 L8 42 Q8 34 16 38 L40 56 L58 20 Q64 12 70 20 L88 56 L112 38 Q120 34 120 42 L110 104 Q108 112 100 112 H28 Q20 112 18 104 Z",
            Honey, 9);
        canvas.Dot(64, 82, 10, Style.Ruby);
        canvas.Dot(38, 86, 7, Sea.Lit(0.3f));
        canvas.Dot(90, 86, 7, Sea.Lit(0.3f));
        canvas.Shine("M26 74 L23 60");
    }

    public static void Bin(SKCanvas canvas)
    {
        canvas.Solid("M24 40 H104 L96 110 Q94 118 86 118 H42 Q34 118 32 110 Z", Iron, 9);
        canvas.Stroke("M50 58 L53 100 M78 58 L75 100", Iron.Shaded(), 8);
        canvas.Stroke("M50 24 Q50 12 64 12 Q78 12 78 24", Iron.Shaded(), 9);
        canvas.Block(14, 24, 100, 20, 10, Iron.Lit(0.25f), 6);
    }
}
