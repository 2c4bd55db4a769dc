/*
 * Builds story pictures by layering: a backdrop is painted first, then each Thing in the order
 * given, so the array order alone decides what hides what. Paint makes a full square with rounded
 * corners, Cut a strip without backdrop, and both end in Draw. Sea and Meadow return delayed
 * painters in page units, sharing PaintSky and Horizon. Island, Steam and Rain work in the
 * 128-unit square that Draw scales for a Thing, so they belong in Thing.Drawing and not in the
 * backdrop.
 */
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>The pictures that stories are told with: things of clay before a painted land or sea.</summary>
static class StoryScene
{
    public const int Size = 880;
    const float Horizon = 380;

    /// <summary>Something that stands with its foot at this point, nearer things after those behind them.</summary>
    public readonly record struct Thing(float X, float Foot, float Size, Action<SKCanvas> Drawing, bool Floats = false);

    static readonly Color Deep = Color.Hex("#4FB0CC"), Foam = Color.White.WithAlpha(0.8f);

    /// <param name="backdrop">Is painted first.</param>
    /// <param name="things">From back to front.</param>
    public static Sprite Paint(Action<SKCanvas> backdrop, params Thing[] things) => Painter.Draw(Size, Size, canvas =>
    {
        // The clip must come before the backdrop, since it cuts only what is painted after it.
        canvas.ClipRoundRect(Painter.Round(0, 0, Size, Size, Style.CardCorner), antialias: true);
        backdrop(canvas);
        Draw(canvas, things);
    });

    /// <summary>Things alone, as wide as a page.</summary>
    /// <param name="top">Where the picture begins on the page.</param>
    /// <param name="height">Of the picture.</param>
    /// <param name="things">From back to front.</param>
    public static Sprite Cut(int top, int height, params Thing[] things) => Painter.Draw(Size, height, canvas =>
    {
        // Shifting the canvas lets things keep their page coordinates: with top 300, a foot at 500
        // lands at 200 in the strip.
        canvas.Translate(0, -top);
        Draw(canvas, things);
    });

    static void Draw(SKCanvas canvas, Thing[] things)
    {
        foreach (var (x, foot, size, drawing, floats) in things)
        {
            // Two half arcs close a flat ellipse as the shadow. It spans x - 0.26 to x + 0.32 of
            // the size, so it falls slightly to the right of the foot.
            if (!floats)
                canvas.Fill(
                    $"M{x - size * 0.26f} {foot} a{size * 0.29f} {size * 0.05f} 0 1 0 {size * 0.58f} 0 a{size * 0.29f} {size * 0.05f} 0 1 0 {-size * 0.58f} 0 Z",
                    Style.Shadow.WithAlpha(0.34f), size * 0.012f);
            // Drawings are 128 units wide, so a size of 256 doubles them. Subtracting 0.5 turns
            // the foot's height within the picture into its distance from the middle, which puts
            // the foot at the given point.
            canvas.At(x, foot - size * (ModelPicture.FootHeight - 0.5f), size / 128, drawing);
        }
    }

    /// <summary>Open water below this sky.</summary>
    public static Action<SKCanvas> Sea(Color sky, float gloom = 0) => canvas =>
    {
        PaintSky(canvas, sky, gloom);
        var veil = Color.Hex("#4E5A86");
        // The water covers the 40 units of sky that reach below the horizon. Gloom 0 keeps both
        // colours, while gloom 1 veils the far water wholly and the near water by 0.7.
        canvas.Fill(
            Painter.Round(0, Horizon, Size, Size - Horizon, 0),
            Color.Lerp(Deep, veil, gloom),
            Color.Lerp(Style.Shallow, veil, gloom * 0.7f));
        for (var i = 0; i < 16; i++)
        {
            // Stepping by 223 modulo 880 scatters the waves without chance, so every build gives
            // the same sea: 0, 223, 446, 669, then 12. Rows run from 402 down to 837.
            var (x, y) = (i * 223 % Size, Horizon + 22 + i * 29f);
            var wide = 26 + i * 5;
            // Nearer waves are wider and thicker. The control point rises from 4 to 26 units as
            // gloom goes from 0 to 1.
            canvas.Stroke($"M{x} {y} q{wide / 2f} {-4 - gloom * 22} {wide} 0", Color.White.WithAlpha(0.45f), 3 + i * 0.2f);
        }
    };

    /// <summary>A lawn by the sea, with a path and flowers.</summary>
    public static Action<SKCanvas> Meadow(Color sky, Color grass) => canvas =>
    {
        PaintSky(canvas, sky, 0);
        canvas.Fill(Painter.Round(0, Horizon, Size, 120, 0), Deep, Style.Shallow);
        // The sand hides the lower edge of the sea strip at 500, and the lawn starts about 16
        // units lower, which leaves a beach between them.
        canvas.Fill($"M0 470 Q260 396 560 440 T880 426 V880 H0 Z", Style.Sand);
        canvas.Fill($"M0 486 Q260 414 560 456 T880 444 V880 H0 Z", grass.Lit(0.22f));
        canvas.Fill($"M0 640 Q330 560 620 610 T880 590 V880 H0 Z", grass);
        canvas.Fill("M470 452 Q410 560 500 640 Q600 740 420 880 H640 Q760 740 620 630 Q520 560 530 454 Z", Style.Sand.Lit(0.2f));
        foreach (var (x, y, petals) in ((float, float, Color)[])[
            (70, 560, Color.White), (835, 640, Style.Coin), (120, 800, Color.Hex("#FFB0C6")), (790, 790, Color.White),
            (360, 700, Style.Coin), (690, 700, Color.Hex("#FFB0C6")),
        ])
        {
            // A step of 1.257 is a fifth of a turn in radians. The heart follows the petals to
            // cover where they meet.
            for (var i = 0; i < 5; i++)
                canvas.Dot(x + 9 * MathF.Cos(i * 1.257f), y + 7 * MathF.Sin(i * 1.257f), 7, petals, 5.5f);
            canvas.Dot(x, y, 5, Style.Coin.Lit(0.2f), 4);
        }
    };

    /// <summary>An island as wide as its picture, to put things on.</summary>
    public static Action<SKCanvas> Island(Color grass) => canvas =>
    {
        // Rings go from widest to narrowest, as each covers the middle of the one before. A half
        // width of 64 reaches both sides of the 128 units.
        Ring(64, 47, Foam.WithAlpha(0.5f));
        Ring(62.5f, 45.5f, Style.Shallow.Lit(0.35f));
        Ring(57, 40, Foam);
        canvas.Ball(64, 95, 55.5f, 20, Style.Sand, 4);
        canvas.Ball(64, 92, 48, 16, grass, 3.5f);

        void Ring(float wide, float high, Color color) => canvas.Dot(64, 97, wide, color, high * 0.5f);
    };

    /// <summary>Rises from hot springs.</summary>
    public static void Steam(SKCanvas canvas)
    {
        for (var i = 0; i < 9; i++)
        {
            // Puffs climb from 112 to 24 while they grow from 9 to 19.4 and fade from 0.6 to 0.2.
            var (x, y, size) = (64 + 16 * MathF.Sin(i * 2.4f) - i * 2, 112 - i * 11, 9 + i * 1.3f);
            canvas.Fill(Painter.Round(x - size, y - size, size * 2, size * 2, size), Color.White.WithAlpha(0.6f - i * 0.05f), 4);
        }
    }

    /// <summary>What a storm throws about.</summary>
    public static void Rain(SKCanvas canvas)
    {
        for (var i = 0; i < 60; i++)
        {
            // Fixed steps scatter the drops repeatably, from -4 up to 131 across, so some are cut
            // by the edge.
            var (x, y) = (i * 37 % 136 - 4f, i * 53 % 132 - 4f);
            canvas.Stroke($"M{x} {y} l-2.4 7", Color.White.WithAlpha(0.35f), 0.6f);
        }
    }

    static void PaintSky(SKCanvas canvas, Color sky, float gloom)
    {
        // At gloom 0 the sky lightens by 0.7 towards the horizon; at gloom 1 it stays one colour.
        canvas.Fill(Painter.Round(0, 0, Size, Horizon + 40, 0), sky, sky.Lit(0.7f * (1 - gloom)));
        var cloud = Color.Lerp(Color.White, Color.Hex("#8E9AC0"), gloom);
        Puffs(150, 150, 1.1f, 0.95f);
        Puffs(690, 110, 0.85f, 0.85f);
        Puffs(500, 250, 0.55f, 0.7f);
        Puffs(30, 300, 0.6f, 0.6f);

        void Puffs(float x, float y, float size, float strength)
            => canvas.Cloud(
                cloud.WithAlpha(strength),
                (x - 78 * size, y + 16 * size, 34 * size),
                (x - 30 * size, y - 6 * size, 50 * size),
                (x + 34 * size, y + 2 * size, 42 * size),
                (x + 80 * size, y + 20 * size, 28 * size));
    }
}
