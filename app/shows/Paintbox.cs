/*
 * Draws sprites in code with Skia. Draw makes a bitmap, lets the caller paint on it in units, and
 * turns the pixels into a texture with straight alpha. Disc and Cat are pictures made through
 * Draw, and Fill, Moved and Inset help with rounded shapes. Callers need not think of pixels, as
 * Draw applies the density to canvas, border and sprite alike.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace App.Shows;

/// <summary>Paints sprites for shows that need no content package, at two pixels a unit.</summary>
static class Paintbox
{
    /// <summary>
    /// A sprite of 128 units is painted on 256 pixels.
    /// </summary>
    public const int Density = 2;

    public static Sprite Draw(int width, int height, Action<SKCanvas> paint, Vector4 border = default)
    {
        var info = new SKImageInfo(width * Density, height * Density, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            // From here on the painter works in units; without the scale the picture would fill
            // only a quarter of the bitmap.
            canvas.Scale(Density);
            paint(canvas);
        }
        // Skia paints here with premultiplied alpha, and ReadPixels converts it to straight alpha.
        // White at half alpha is stored as 128, 128, 128, 128 and comes out as 255, 255, 255, 128.
        using var straight = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        using (var pixels = bitmap.PeekPixels())
            pixels.ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
        var texture = new Texture(info.Width, info.Height, straight.Bytes) { Name = "painted" };
        // The border comes in units and is stored in pixels, so it has to grow with the density.
        return new Sprite(texture) { Border = border * Density, PixelsPerUnit = Density };
    }

    public static Sprite Disc(int size, string fill, string? ring = null)
        => Draw(size, size, canvas =>
        {
            // The radius is larger than half the inset side, so Skia shrinks it and the shape
            // becomes a circle. With size 64 the outer disc is 62 wide and the inner 52, which
            // leaves a ring of 5. The size has to be above 12 for the inner disc to exist.
            Fill(canvas, new SKRoundRect(new SKRect(1, 1, size - 1, size - 1), size / 2f), ring ?? fill);
            Fill(canvas, new SKRoundRect(new SKRect(6, 6, size - 6, size - 6), size / 2f), fill);
        });

    /// <summary>A cat's face, two tones and a highlight.</summary>
    public static Sprite Cat(string fur, string muzzle) => Draw(128, 128, canvas =>
    {
        // One paint serves the whole face, so colour and style hold until changed, and later
        // shapes cover earlier ones.
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(fur) };
        using var ears = SKPath.ParseSvgPathData("M18 62 L22 14 Q24 8 30 12 L60 32 Z M110 62 L106 14 Q104 8 98 12 L68 32 Z");
        canvas.DrawPath(ears, paint);
        canvas.DrawOval(64, 74, 56, 46, paint);
        paint.Color = SKColor.Parse(muzzle);
        canvas.DrawOval(64, 92, 26, 17, paint);
        paint.Color = SKColor.Parse("#4A2F22");
        canvas.DrawOval(38, 74, 8, 11, paint);
        canvas.DrawOval(90, 74, 8, 11, paint);
        (paint.Style, paint.StrokeWidth, paint.StrokeCap) = (SKPaintStyle.Stroke, 5, SKStrokeCap.Round);
        using var mouth = SKPath.ParseSvgPathData("M52 90 Q58 98 64 90 Q70 98 76 90");
        canvas.DrawPath(mouth, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, SKColors.White);
        canvas.DrawCircle(41, 70, 3, paint);
        canvas.DrawCircle(93, 70, 3, paint);
    });

    /// <summary>
    /// Takes "#RRGGBB" or "#RRGGBBAA". The nine-character form has its last two digits moved to the
    /// front: "#6B4A3280" becomes "#806B4A32".
    /// </summary>
    static void Fill(SKCanvas canvas, SKRoundRect shape, string color, float blur = 0)
    {
        // Skia wants the alpha first.
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(color.Length == 9 ? "#" + color[7..] + color[1..7] : color) };
        if (blur > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        canvas.DrawRoundRect(shape, paint);
    }

    static SKRoundRect Moved(SKRoundRect shape, float x, float y)
    {
        // Offset changes the shape in place, so a copy is moved and the caller's shape stays.
        var moved = new SKRoundRect(shape);
        moved.Offset(x, y);
        return moved;
    }

    static SKRoundRect Inset(SKRoundRect shape, float by)
    {
        var inner = new SKRoundRect(shape);
        inner.Deflate(by, by);
        return inner;
    }
}
