/*
 * Makes a short looping film for each costume prize. Declare enters each film under the path that
 * LotteryRecommendation gives for the prize, and Shoot paints it when asked. Step poses the
 * dancer, PaintStage draws the background, and both depend only on the beat within a round, so
 * that every round looks alike and joins the next.
 */
using Authoring.Motions;
using Engine.Video;
using Mewkin2.Net;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>Somebody dances in what the lottery's rainbow balls bring.</summary>
sealed class CostumeFilms : IContent
{
    /// <summary>
    /// Poses times Rounds makes 48 pictures, so that each round has one for each pose.
    /// </summary>
    const int Size = 320, Dancer = 380, Poses = 16, Rounds = 3;
    const float Length = 7.2f;

    /// <summary>The prize comes first; its dancer may need the rest of the costume, too.</summary>
    static readonly (int Prize, int Head, int Body, int Coat)[] dancers =
    [
        (1203, CharaModel.DefaultHeadId, 1203, 2),
        (1205, CharaModel.DefaultHeadId, 1205, 3),
        (1211, 1111, 1211, 4),
        (1111, 1111, CharaModel.DefaultBodyId, 6),
        (1220, 1120, 1220, 3),
        (1224, 1124, 1224, 2),
        (1230, 1130, 1230, 6),
        (1231, 1131, 1231, 4),
        (1234, 1134, 1234, 2),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (prize, head, body, coat) in dancers)
            list.Add(
                new LotteryRecommendation { ObjectId = prize }.GetMoviePath(),
                () => Shoot($"costume_{prize}", new PaintedMewkin(coat, head, body)));
    }

    static VideoClip Shoot(string name, PaintedMewkin dancer)
    {
        // The poses are drawn once and used again in each round, 16 drawings instead of 48.
        SKImage[] steps = [.. Enumerable.Range(0, Poses).Select(i => Step(dancer, (float)i / Poses).Snap(Dancer))];
        return Reel.Shoot(name, Size, Size, Poses * Rounds, Length, (canvas, t) =>
        {
            var beat = t * Rounds % 1f;
            PaintStage(canvas, beat);
            // Two hops a round, highest at beats 0.25 and 0.75, just when Step sways furthest.
            var hop = 18 * MathF.Abs(MathF.Sin(MathF.Tau * beat));
            // Rounding can reach 16, as for beat 0.97, and the remainder brings that back to pose
            // 0. The dancer is 60 wider than the picture, so 30 is cut off at each side.
            canvas.DrawImage(
                steps[(int)MathF.Round(beat * Poses) % Poses],
                SKRect.Create((Size - Dancer) / 2f, 290 - Dancer * ModelPicture.FootHeight - hop, Dancer, Dancer),
                new SKSamplingOptions(SKFilterMode.Linear));
        });
    }

    /// <summary>To the left, to the right, and an arm up on each side.</summary>
    static PaintedMewkin Step(PaintedMewkin dancer, float beat)
    {
        // At beat 0.25 sway is 1: the turn is 34 and the arms are at 115 and 20. At 0.75 all of it
        // is mirrored.
        var sway = MathF.Sin(MathF.Tau * beat);
        return dancer with
        {
            Turn = 34 * sway, Nod = -9 * sway, Arms = (20 + 95 * MathF.Max(sway, 0), 20 + 95 * MathF.Max(-sway, 0)),
            Eyes = MathF.Abs(sway) > 0.8f ? Eyes.Smile : default, Mouth = Mouth.Wide,
        };
    }

    static void PaintStage(SKCanvas canvas, float beat)
    {
        // It lies on a card, whose corners are round.
        canvas.Clear(Style.Card.Ink());
        canvas.Fill(Painter.Round(0, 0, Size, Size, 40), Color.Hex("#BFE8F5"), Color.Hex("#FFE9F0"));
        canvas.Dot(160, 304, 130, Color.Hex("#FFD34D").WithAlpha(0.55f), 10);
        for (var i = 0; i < 10; i++)
        {
            // Each dot falls from -10 to 330, and with a radius of at most 9 it is out of sight at
            // both ends, so its jump back to the top can't be seen.
            var fall = (beat + i * 0.37f) % 1f;
            canvas.Dot(
                16 + i * 67 % 300, 340 * fall - 10, 5 + i % 3 * 2,
                Color.Hex((i % 3) switch { 0 => "#FF8FB0", 1 => "#FFD34D", _ => "#8FD3C8" }));
        }
    }
}
