using Engine.Rendering;
using SkiaSharp;

namespace Engine.Text;

/// <summary>Draws single glyphs, all of them on the same small sheet.</summary>
static class GlyphPen
{
    static readonly SKFont Font = new() { Hinting = SKFontHinting.None };
    static readonly SKPaint Filling = new() { IsAntialias = true, Color = SKColors.White };
    static readonly SKPaint Widening = new()
    {
        IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round,
    };
    static SKBitmap sheet = Sheet(64, 64);
    static SKCanvas canvas = new(sheet);

    /// <summary>The shape around the pen position, Y down, or null when the glyph has none.</summary>
    public static SKPath? Outline(FontFace face, ushort id, float size)
    {
        (Font.Typeface, Font.Size) = (face.Typeface, size);
        return Font.GetGlyphPath(id);
    }

    /// <summary>How much of each pixel the shape covers, in an array lent by <see cref="LentPixels.Take"/>.</summary>
    public static byte[] Paint(SKPath shape, float widened, SKRectI bounds)
    {
        MakeRoom(bounds.Width, bounds.Height);
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-bounds.Left, -bounds.Top);
        canvas.DrawPath(shape, Filling);
        if (widened > 0)
        {
            Widening.StrokeWidth = widened * 2;
            canvas.DrawPath(shape, Widening);
        }
        var coverage = sheet.GetPixelSpan();
        var pixels = LentPixels.Take(bounds.Width * bounds.Height);
        for (var row = 0; row < bounds.Height; row++)
            coverage.Slice(row * sheet.RowBytes, bounds.Width).CopyTo(pixels.AsSpan(row * bounds.Width));
        return pixels;
    }

    static void MakeRoom(int width, int height)
    {
        if (width <= sheet.Width && height <= sheet.Height)
            return;
        var larger = Sheet(Math.Max(width, sheet.Width), Math.Max(height, sheet.Height));
        canvas.Dispose();
        sheet.Dispose();
        (sheet, canvas) = (larger, new SKCanvas(larger));
    }

    static SKBitmap Sheet(int width, int height) => new(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
}
