using System.Numerics;
using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Effects;

/// <summary>
/// Cuts little things out of paper and lays them on one sheet. Outlines are SVG paths in a square of 100 × 100 with
/// their middle at (50, 50).
/// </summary>
sealed class Scissors
{
    public const int Cell = 128;
    const int Columns = 8;
    static readonly SKColor Cream = SKColor.Parse("#FFF9EC");

    readonly List<(string Name, Vector2 Pivot, Action<SKCanvas> Paint)> pieces = [];

    /// <summary>Something with a cream edge, a darker lower side and a highlight.</summary>
    public Scissors Cut(string name, string outline, string color, string? shade = null, float edge = 7, Action<SKCanvas>? more = null) => Free(name, canvas =>
    {
        using var path = SKPath.ParseSvgPathData(outline);
        Stroke(canvas, path, Cream, edge * 2);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        Fill(canvas, path, SKColor.Parse(shade ?? Darker(color)));
        using var raised = new SKPath(path);
        raised.Offset(-1.5f, -8);
        Fill(canvas, raised, SKColor.Parse(color));
        canvas.Restore();
        more?.Invoke(canvas);
    });

    /// <summary>A plain white shape, to be coloured by the emitter.</summary>
    public Scissors Plain(string name, string outline, float blur = 0, Vector2? pivot = null) => Free(name, canvas =>
    {
        using var path = SKPath.ParseSvgPathData(outline);
        Fill(canvas, path, SKColors.White, blur);
    }, pivot);

    /// <summary>Anything at all.</summary>
    public Scissors Free(string name, Action<SKCanvas> paint, Vector2? pivot = null)
    {
        pieces.Add((name, pivot ?? new Vector2(0.5f), paint));
        return this;
    }

    public static void Fill(SKCanvas canvas, SKPath path, SKColor color, float blur = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        paint.MaskFilter = soft;
        canvas.DrawPath(path, paint);
    }

    public static void Stroke(SKCanvas canvas, SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        canvas.DrawPath(path, paint);
    }

    public static void Fill(SKCanvas canvas, string outline, string color)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        Fill(canvas, path, SKColor.Parse(color));
    }

    /// <summary>Shadows lean to violet.</summary>
    static string Darker(string color)
    {
        var mixed = Color.Lerp(Color.Hex(color), Color.Hex("#7A5F98"), 0.22f);
        return $"#{(int)(mixed.R * 255):X2}{(int)(mixed.G * 255):X2}{(int)(mixed.B * 255):X2}";
    }

    public SpriteSheet Lay(string name)
    {
        var rows = (int)BitOperations.RoundUpToPowerOf2((uint)((pieces.Count + Columns - 1) / Columns));
        var texture = new Texture(Columns * Cell, rows * Cell, new byte[Columns * Cell * rows * Cell * 4]) { Name = name, Mipmaps = true };
        var sprites = new Sprite[pieces.Count];
        for (var i = 0; i < pieces.Count; i++)
        {
            var (column, row) = (i % Columns, i / Columns);
            Copy(Painter.Pixels(Cell, Cell, Cell / 100f, pieces[i].Paint), texture, column * Cell, row * Cell);
            sprites[i] = new Sprite(texture, new Rect(column * Cell + 1, (rows - 1 - row) * Cell + 1, Cell - 2, Cell - 2)) { Name = pieces[i].Name, Pivot = pieces[i].Pivot, PixelsPerUnit = Cell };
        }
        return new SpriteSheet { Name = name, Sprites = sprites };
    }

    static void Copy(byte[] from, Texture to, int x, int y)
    {
        for (var row = 0; row < Cell; row++)
            from.AsSpan(row * Cell * 4, Cell * 4).CopyTo(to.Pixels.AsSpan(((y + row) * to.Width + x) * 4));
    }
}
