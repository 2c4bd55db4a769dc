using Authoring.Art;
using Engine.Video;
using SkiaSharp;

namespace Authoring.Screens;

/// <summary>A tapped group turns into something that sells for a heap of coins.</summary>
sealed class PuzzleLessonFilm : IContent
{
    public const string Name = "movie_puzzle_0010";
    const int Width = 560, Height = 398, FramesPerSecond = 15, Coins = 9;

    /// <summary>In seconds.</summary>
    const float Tap = 1.1f, Gone = 1.45f, Sold = 2.3f, End = 4.2f;

    public void Declare(ContentList list) => list.Add(TutorialMovieDialog.GetFilePath(Name), Make);

    static VideoClip Make()
    {
        var film = new MemoryStream();
        using (var writer = new VideoWriter(film, Width, Height))
        {
            for (var time = 0f; time < End; time += 1f / FramesPerSecond)
                writer.AddFrame(Painter.Pixels(Width, Height, (float)Width / PuzzleLessonPictures.Width, canvas => Paint(canvas, time)), time);
            writer.Finish(End);
        }
        return new VideoClip(film.ToArray(), Name);
    }

    static void Paint(SKCanvas canvas, float time)
    {
        canvas.Fill(Painter.Round(0, 0, PuzzleLessonPictures.Width, PuzzleLessonPictures.Height + 2, 0), Style.Sky, Style.Grass.Lit(0.5f));
        PuzzleLessonPictures.DrawBoard(canvas, PuzzleLessonPictures.IsInGroup);
        if (time < Gone)
        {
            // The paw comes from below, and presses.
            var way = 1 - Ease(time / Tap);
            PuzzleLessonPictures.DrawPaw(canvas, 2 + way * 1.5f, 1 + way * 2 + (time > Tap ? 0.12f : 0));
            return;
        }
        var light = Ease((time - Gone) / 0.3f);
        canvas.Fill(Painter.Round(0, 0, PuzzleLessonPictures.Width, PuzzleLessonPictures.Height + 2, 0), Style.Ink.WithAlpha(0.45f * light));
        var (x, y) = (PuzzleLessonPictures.Width / 2f, PuzzleLessonPictures.Height / 2f);
        Rays(canvas, x, y, light, time);
        if (time > Sold)
            for (var coin = 0; coin < Coins; coin++)
                Throw(canvas, x, y, coin, time - Sold);
        canvas.At(x, y - 20, (1.9f + 0.25f * MathF.Sin(Math.Min(time - Gone, 0.6f) / 0.6f * MathF.PI)) * light, Dishes.MelonBread);
    }

    static void Rays(SKCanvas canvas, float x, float y, float light, float time)
    {
        for (var ray = 0; ray < 10; ray++)
        {
            var angle = ray * MathF.Tau / 10 + time * 0.5f;
            var (from, to) = (MathF.SinCos(angle), MathF.SinCos(angle + 0.3f));
            canvas.Fill(FormattableString.Invariant($"M{x} {y} L{x + 330 * light * from.Cos} {y + 330 * light * from.Sin} L{x + 330 * light * to.Cos} {y + 330 * light * to.Sin} Z"), Brush.Lemon.Lit(0.4f).WithAlpha(0.5f));
        }
    }

    /// <summary>In a fan to both sides, and down onto the heap below.</summary>
    static void Throw(SKCanvas canvas, float x, float y, int coin, float time)
    {
        var aside = coin - (Coins - 1) / 2f;
        var way = Math.Clamp((time - MathF.Abs(aside) * 0.06f) / 0.7f, 0, 1);
        if (way > 0)
            canvas.At(x + aside * 80 * way, y - 40 + 215 * way * way - 190 * MathF.Sin(way * MathF.PI), 0.85f, Treasures.Coin, aside * 14 * way);
    }

    static float Ease(float part)
    {
        var at = Math.Clamp(part, 0, 1);
        return at * at * (3 - 2 * at);
    }
}
