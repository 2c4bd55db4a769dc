/*
 * Paints frames one after another on a single bitmap, encodes them in memory and wraps the bytes
 * as a clip.
 */
using Engine.Video;
using SkiaSharp;

namespace Authoring.Art;

/// <summary>Takes short films of whatever can be painted.</summary>
static class Reel
{
    /// <param name="paint">Is given each moment, from 0 to 1.</param>
    public static VideoClip Shoot(string name, int width, int height, int frames, float seconds, Action<SKCanvas, float> paint)
    {
        using var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        using var film = new MemoryStream();
        var writer = new VideoWriter(film, width, height);
        for (var i = 0; i < frames; i++)
        {
            // Nothing is cleared between frames, so paint must cover the last one itself. Four
            // frames get 0, 0.25, 0.5 and 0.75; 1 is not reached.
            paint(canvas, (float)i / frames);
            canvas.Flush();
            writer.AddFrame(sheet.GetPixelSpan(), i * seconds / frames);
        }
        writer.Finish(seconds);
        return new VideoClip(film.ToArray(), name);
    }
}
