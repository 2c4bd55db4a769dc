using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What the player collects and pays with.</summary>
static class Treasures
{
    public static void Coin(SKCanvas canvas)
    {
        canvas.Ball(64, 66, 56, 56, Style.Coin, 7);
        canvas.Dot(62, 63, 43, Color.Hex("#F2AC22"));
        canvas.Dot(64, 65, 41, Color.Hex("#FFD768"));
        canvas.Solid(
            "M36 60 L38 36 Q40 31 45 34 L58 43 H70 L83 34 Q88 31 90 36 L92 60 Q96 92 64 92 Q32 92 36 60 Z", Color.Hex("#F2AC22"),
            0);
        canvas.Shine("M19 52 Q25 31 43 22", 8, 0.8f);
    }

    public static void Coins(SKCanvas canvas) => Three(canvas, Coin);

    public static void Three(SKCanvas canvas, Action<SKCanvas> coin)
    {
        canvas.At(88, 44, 0.56f, coin);
        canvas.At(38, 58, 0.56f, coin);
        canvas.At(74, 86, 0.62f, coin);
    }

    public static void Ruby(SKCanvas canvas)
    {
        canvas.Solid(
            "M34 16 H94 Q98 16 100 19 L119 47 Q121 51 118 55 L69 113 Q64 118 59 113 L10 55 Q7 51 9 47 L28 19 Q30 16 34 16 Z",
            Style.Ruby, 0);
        canvas.Fill("M9 48 H119 Q121 51 118 55 L69 113 Q64 118 59 113 L10 55 Q7 51 9 48 Z", Color.Hex("#E23E72"));
        canvas.Fill("M42 48 H86 L64 116 Z", Color.Hex("#FF7BA2"));
        canvas.Fill("M42 48 L54 16 H74 L86 48 Z", Color.Hex("#FFB3C9"));
        canvas.Shine("M26 38 L35 26", 7, 0.8f);
    }

    /// <summary>Found, not bought: it lies in a leaf.</summary>
    public static void FreeRuby(SKCanvas canvas)
    {
        canvas.Solid("M10 66 Q10 112 64 120 Q118 112 118 66 Q90 84 64 84 Q38 84 10 66 Z", Leaf);
        canvas.At(64, 54, 0.8f, Ruby);
        canvas.Solid("M12 72 Q18 112 64 118 Q40 102 30 82 Z", Grass, 4);
    }

    public static void Rubies(SKCanvas canvas)
    {
        canvas.At(82, 46, 0.62f, Ruby);
        canvas.At(46, 78, 0.72f, Ruby);
    }

    /// <summary>Stands before a number.</summary>
    public static void ExperienceCount(SKCanvas canvas) => Signs.Star(canvas, Style.Exp);

    /// <summary>A card that lasts for days.</summary>
    public static void Pass(SKCanvas canvas, Color color, Action<SKCanvas> sign)
    {
        canvas.Block(18, 12, 92, 108, 16, color, 9);
        canvas.Block(46, 4, 36, 20, 10, Honey, 5);
        canvas.Dot(64, 66, 32, Cream);
        canvas.At(64, 66, 0.42f, sign);
        canvas.Shine("M30 34 V30 Q30 25 36 24", 7);
    }

    /// <summary>As many stars as a Mewkin is rare.</summary>
    public static void Rarity(SKCanvas canvas, int stars, Color ground)
    {
        canvas.Solid("M8 46 Q8 30 24 30 H104 Q120 30 120 46 V82 Q120 98 104 98 H24 Q8 98 8 82 Z", ground, 7);
        var (size, step) = (stars == 1 ? 0.5f : stars == 4 ? 0.27f : 0.35f, stars == 4 ? 25f : 33f);
        for (var i = 0; i < stars; i++)
            canvas.At(64 + (i - (stars - 1) / 2f) * step, 63, size, static c => Signs.Star(c, Lemon));
    }

    public static void Experience(SKCanvas canvas)
    {
        canvas.Ball(64, 64, 56, 56, Style.Exp, 8);
        canvas.At(64, 63, 0.62f, static c => Signs.Star(c, Lemon.Lit(0.35f)));
        canvas.Shine("M18 52 Q24 32 40 22", 7);
    }

    /// <param name="canvas">Where to.</param>
    /// <param name="color">Of the paper.</param>
    /// <param name="sign">Tells what it is good for.</param>
    public static void Ticket(SKCanvas canvas, Color color, Action<SKCanvas> sign)
        => canvas.At(64, 64, 1, c =>
        {
            c.Solid(
                "M14 30 H114 Q122 30 122 38 V52 A12 12 0 0 0 122 76 V90 Q122 98 114 98 H14 Q6 98 6 90 V76 A12 12 0 0 0 6 52 V38 Q6 30 14 30 Z",
                color, 7);
            c.Stroke("M92 42 V46 M92 60 V64 M92 78 V82", Color.White.WithAlpha(0.8f), 6);
            c.Dot(52, 64, 27, Cream);
            c.At(52, 64, 0.34f, sign);
        }, -10);
}
