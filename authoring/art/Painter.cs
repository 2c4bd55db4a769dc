using System.Runtime.InteropServices;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring;

/// <summary>Paints the art of the interface with shapes that are measured in units of the layout.</summary>
public static class Painter
{
    /// <summary>Pixels a unit, so that the art stays sharp on large screens.</summary>
    const int Density = 2;

    /// <param name="border">What stays unstretched: left, bottom, right, top.</param>
    /// <param name="density">Pixels for each unit along a side.</param>
    public static Sprite Draw(int width, int height, Action<SKCanvas> paint, Vector4 border = default, int density = Density)
        => new(new Texture(width * density, height * density, Pixels(width * density, height * density, density, paint)))
        {
            Border = border * density, PixelsPerUnit = density,
        };

    /// <summary>What a texture is made of: straight alpha, the top row first.</summary>
    public static byte[] Pixels(int width, int height, float scale, Action<SKCanvas> paint)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(scale);
            paint(canvas);
        }
        using var straight = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        using (var pixels = bitmap.PeekPixels())
            pixels.ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
        var bytes = straight.Bytes;
        Bleed(MemoryMarshal.Cast<byte, uint>(bytes.AsSpan()), width, kept: 0x00FFFFFF);
        return bytes;
    }

    /// <summary>
    /// Bare pixels take the colour beside them: seen small or from the side, a
    /// picture takes in some of what lies around it.
    /// </summary>
    /// <param name="kept">The bits of the colour that spread; without alpha, clear pixels stay clear.</param>
    public static void Bleed(Span<uint> pixels, int width, uint kept)
    {
        var painted = new Queue<int>();
        for (var at = 0; at < pixels.Length; at++)
            if (pixels[at] != 0)
                painted.Enqueue(at);
        while (painted.TryDequeue(out var at))
        {
            var column = at % width;
            foreach (var next in (ReadOnlySpan<int>)[column > 0 ? at - 1 : at, column < width - 1 ? at + 1 : at, at - width, at + width])
                if ((uint)next < (uint)pixels.Length && pixels[next] == 0)
                {
                    // Black must not look bare again.
                    pixels[next] = Math.Max(pixels[at] & kept, 1);
                    painted.Enqueue(next);
                }
        }
    }

    public static SKColor Ink(this Color color)
        => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));

    public static SKRoundRect Round(float x, float y, float width, float height, float corner)
        => new(SKRect.Create(x, y, width, height), corner);

    public static void Fill(this SKCanvas canvas, SKRoundRect shape, Color color, float blur = 0)
    {
        using var paint = PaintOf(color, blur);
        canvas.DrawRoundRect(shape, paint);
    }

    /// <summary>From the top colour to the bottom one.</summary>
    public static void Fill(this SKCanvas canvas, SKRoundRect shape, Color top, Color bottom)
    {
        using var paint = PaintOf(top);
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, shape.Rect.Top), new SKPoint(0, shape.Rect.Bottom), [top.Ink(), bottom.Ink()], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(shape, paint);
    }

    /// <summary>An outline in the notation of SVG.</summary>
    public static void Fill(this SKCanvas canvas, string outline, Color color, float blur = 0)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = PaintOf(color, blur);
        canvas.DrawPath(path, paint);
    }

    public static void Stroke(this SKCanvas canvas, string outline, Color color, float width)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = PaintOf(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
    }

    static SKPaint PaintOf(Color color, float blur = 0)
    {
        var paint = new SKPaint { IsAntialias = true, Color = color.Ink() };
        if (blur > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return paint;
    }
}
