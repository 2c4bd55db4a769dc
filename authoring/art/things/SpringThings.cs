using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What is made on the island of hot springs.</summary>
static class SpringThings
{
    static readonly Color Glaze = Color.Hex("#6FA9B3"), Clay = Color.Hex("#D99B78");

    static void Steam(SKCanvas canvas) => canvas.Shine("M44 34 Q36 24 44 16 M66 30 Q58 18 67 8 M88 34 Q80 24 88 16", 7, 0.9f);

    public static void Bun(SKCanvas canvas)
    {
        Steam(canvas);
        canvas.Ball(64, 78, 50, 37, Color.Hex("#D9A273"), 8);
        canvas.Solid("M52 56 Q52 48 64 48 Q76 48 76 56 Q76 62 64 62 Q52 62 52 56 Z", Color.Hex("#B4553F"), 0);
        canvas.Shine("M27 74 Q32 58 46 52", 8, 0.7f);
    }

    public static void SpringEgg(SKCanvas canvas)
    {
        Steam(canvas);
        canvas.Ball(64, 60, 33, 26, Milk, 6);
        canvas.Dot(64, 56, 15, Honey);
        canvas.Shine("M56 52 Q58 47 64 46", 5, 0.9f);
        canvas.Solid("M16 68 H112 Q110 104 84 112 H44 Q18 104 16 68 Z", Glaze, 9);
    }

    public static void Cup(SKCanvas canvas, Color tea)
    {
        Steam(canvas);
        canvas.Solid("M28 48 H100 L94 108 Q92 118 82 118 H46 Q36 118 34 108 Z", Glaze, 9);
        canvas.Ball(64, 50, 36, 12, Cream, 3);
        canvas.Dot(64, 50, 29, tea, 8);
        canvas.Shine("M42 72 L46 100", 8, 0.6f);
    }

    public static void EmptyCup(SKCanvas canvas)
    {
        canvas.Solid("M26 36 H102 L95 106 Q93 118 82 118 H46 Q35 118 33 106 Z", Clay, 9);
        canvas.Ball(64, 38, 38, 13, Cream, 3);
        canvas.Dot(64, 39, 30, Clay.Shaded(), 9);
        canvas.At(64, 82, 0.36f, Signs.Paw);
    }

    /// <summary>A cat of clay that rings.</summary>
    public static void Bell(SKCanvas canvas)
    {
        canvas.Solid("M24 62 L28 22 Q30 14 38 19 L54 32 H74 L90 19 Q98 14 100 22 L104 62 Q112 112 64 112 Q16 112 24 62 Z", Clay, 9);
        canvas.Dot(46, 62, 6, Eye);
        canvas.Dot(82, 62, 6, Eye);
        canvas.Dot(64, 74, 5, Berry);
        canvas.Fill("M40 98 H88 Q92 98 92 102 Q92 106 88 106 H40 Q36 106 36 102 Q36 98 40 98 Z", Eye);
        canvas.Shine("M34 52 Q36 38 44 34", 7, 0.7f);
    }

    /// <summary>What is paid with there: a coin with a maple leaf.</summary>
    public static void Coin(SKCanvas canvas)
    {
        canvas.Ball(64, 66, 56, 56, Color.Hex("#F0935A"), 7);
        canvas.Dot(62, 63, 43, Color.Hex("#D96E3C"));
        canvas.Dot(64, 65, 41, Color.Hex("#FFB27A"));
        canvas.Solid(
            "M64 32 L72 50 L90 42 L86 60 L98 68 L82 76 L84 92 L69 84 L66 100 H62 L59 84 L44 92 L46 76 L30 68 L42 60 L38 42 L56 50 Z",
            Color.Hex("#D9502F"), 0);
        canvas.Shine("M19 52 Q25 31 43 22", 8, 0.8f);
    }

    public static void Coins(SKCanvas canvas) => Treasures.Three(canvas, Coin);

    public static void Island(SKCanvas canvas)
    {
        canvas.Dot(64, 88, 60, Color.Hex("#86CDBE"), 28);
        canvas.Ball(64, 80, 50, 23, Color.Hex("#CDBBA9"), 6);
        canvas.Solid("M22 74 Q28 52 50 54 Q68 42 84 52 Q104 54 106 74 Q98 88 64 88 Q30 88 22 74 Z", Color.Hex("#CDB75C"), 7);
        canvas.At(42, 44, 0.48f, static c => Plants.Tree(c, Color.Hex("#E2553A")));
        canvas.At(96, 52, 0.34f, static c => Plants.Tree(c, Color.Hex("#F0A33A")));
        canvas.Ball(70, 68, 20, 9, Color.Hex("#C9EDE4"), 3);
        canvas.Shine("M62 58 Q56 48 63 40 M76 56 Q70 46 78 36", 6, 0.9f);
    }
}
