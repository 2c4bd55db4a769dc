using SkiaSharp;

namespace Authoring.Art;

/// <summary>A white sign in strokes, which stands on a coloured button.</summary>
sealed class Sign(string strokes, float width)
{
    public static Action<SKCanvas> Of(string strokes, float width = 18) => new Sign(strokes, width).Draw;

    void Draw(SKCanvas canvas) => canvas.Stroke(strokes, Color.White, width);
}
