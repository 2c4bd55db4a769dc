/*
 * Renders a five-second lesson clip out of drawn frames. Make steps through the time at 15 frames
 * a second, and Paint draws the complete picture for that moment, so a frame depends on its time
 * alone. The paw taps first, then one kind after the other vanishes, and at last rays and a glad
 * figure grow. Board, group and paw come from PuzzleLessonPictures, in whose units Paint works.
 */
using Authoring.Art;
using Engine.Video;
using SkiaSharp;

namespace Authoring.Screens;

/// <summary>One group after the other is tapped away, until the board is empty and somebody is glad.</summary>
sealed class PuzzleLessonFilm : IContent
{
    public const string Name = "movie_puzzle_0010";
    const int Width = 560, Height = 398, FramesPerSecond = 15, Kinds = 4;

    /// <summary>In seconds.</summary>
    const float Tap = 1.1f, Gone = 1.45f, Turn = 0.45f, Empty = Gone + Kinds * Turn, End = 5f;

    public void Declare(ContentList list) => list.Add(TutorialMovieDialog.GetFilePath(Name), Make);

    static VideoClip Make()
    {
        var film = new MemoryStream();
        using (var writer = new VideoWriter(film, Width, Height))
        {
            for (var time = 0f; time < End; time += 1f / FramesPerSecond)
                writer.AddFrame(
                    Painter.Pixels(Width, Height, (float)Width / PuzzleLessonPictures.Width, canvas => Paint(canvas, time)),
                    time);
            writer.Finish(End);
        }
        // Read after the writer is disposed; ToArray works on a MemoryStream even once it is
        // closed.
        return new VideoClip(film.ToArray(), Name);
    }

    static void Paint(SKCanvas canvas, float time)
    {
        // 398 pixels at a scale of 560 / 840 are 597 units, one more than the picture's 596.
        // Without the 2 extra a strip would stay bare.
        canvas.Fill(Painter.Round(0, 0, PuzzleLessonPictures.Width, PuzzleLessonPictures.Height + 2, 0), Style.Sky, Style.Grass.Lit(0.5f));
        if (time < Gone)
        {
            PuzzleLessonPictures.DrawBoard(canvas, PuzzleLessonPictures.IsInGroup);
            // The paw comes from below, and presses.
            var way = 1 - Ease(time / Tap);
            PuzzleLessonPictures.DrawPaw(canvas, 2 + way * 1.5f, 1 + way * 2 + (time > Tap ? 0.12f : 0));
            return;
        }
        var gone = (int)((time - Gone) / Turn);
        // The tapped group goes at once. Adding Kinds - 1 ranks the kinds 1, 2, 3 as 0, 1, 2, so
        // each turn takes one more: at 2 s gone is 1 and kind 1 is missing, and from 2.8 s on the
        // board is bare.
        PuzzleLessonPictures.DrawBoard(canvas, static (_, _) => true, (column, row) => !PuzzleLessonPictures.IsInGroup(column, row)
            && (PuzzleLessonPictures.KindAt(column, row) + Kinds - 1) % Kinds >= gone);
        if (time < Empty)
            return;
        var (x, y, joy) = (PuzzleLessonPictures.Width / 2f, PuzzleLessonPictures.Height / 2f, Ease((time - Empty) / 0.3f));
        Rays(canvas, x, y, joy, time);
        canvas.At(x, y + 20, 3.4f * joy, PaintedMewkin.Host.Glad.Draw);
    }

    static void Rays(SKCanvas canvas, float x, float y, float light, float time)
    {
        for (var ray = 0; ray < 10; ray++)
        {
            var angle = ray * MathF.Tau / 10 + time * 0.5f;
            var (from, to) = (MathF.SinCos(angle), MathF.SinCos(angle + 0.3f));
            // Path data needs a point as its decimal mark, whatever the culture of the machine.
            canvas.Fill(
                FormattableString.Invariant(
                    $"M{x} {y} L{x + 330 * light * from.Cos} {y + 330 * light * from.Sin} L{x + 330 * light * to.Cos} {y + 330 * light * to.Sin} Z"),
                Brush.Lemon.Lit(0.4f).WithAlpha(0.5f));
        }
    }

    static float Ease(float part)
    {
        var at = Math.Clamp(part, 0, 1);
        return at * at * (3 - 2 * at);
    }
}
