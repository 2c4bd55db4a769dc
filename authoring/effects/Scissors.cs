using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Effects;

/// <summary>
/// Cuts little things out of paper and lays them on one sheet. Outlines are SVG paths in a square of 100 × 100 with
/// their middle at (50, 50).
/// </summary>
sealed class Scissors
{
    const int Cell = 128;
    const int Columns = 8;
    public static readonly Color Cream = Color.Hex("#FFF9EC");

    readonly List<(string Name, Vector2 Pivot, Action<SKCanvas> Paint)> pieces = [];

    /// <summary>Something with a cream edge, a darker lower side and a highlight.</summary>
    public Scissors Cut(string name, string outline, string color, string shade, float edge = 7, Action<SKCanvas>? more = null)
        => Free(name, canvas =>
        {
            canvas.Stroke(outline, Cream, edge * 2);
            canvas.Save();
            using (var path = SKPath.ParseSvgPathData(outline))
                canvas.ClipPath(path, antialias: true);
            canvas.Fill(outline, Color.Hex(shade));
            canvas.Translate(-1.5f, -8);
            canvas.Fill(outline, Color.Hex(color));
            canvas.Restore();
            more?.Invoke(canvas);
        });

    /// <summary>A plain white shape, to be coloured by the emitter.</summary>
    public Scissors Plain(string name, string outline) => Free(name, canvas => canvas.Fill(outline, Color.White));

    /// <summary>Anything at all.</summary>
    public Scissors Free(string name, Action<SKCanvas> paint, Vector2? pivot = null)
    {
        pieces.Add((name, pivot ?? new Vector2(0.5f), paint));
        return this;
    }

    /// <summary>One of them on a picture of its own.</summary>
    public Sprite Single(string name)
    {
        var texture = new Texture(
            Cell, Cell,
            Painter.Pixels(Cell, Cell, Cell / 100f, pieces.Single(piece => piece.Name == name).Paint)) { Name = name, Mipmaps = true };
        return new Sprite(texture, new Rect(0, 0, Cell, Cell)) { Name = name, Pivot = new Vector2(0.5f), PixelsPerUnit = Cell };
    }

    public SpriteSheet Lay(string name)
    {
        var rows = (pieces.Count + Columns - 1) / Columns;
        var texture = new Texture(Columns * Cell, rows * Cell, new byte[Columns * Cell * rows * Cell * 4]) { Name = name, Mipmaps = true };
        var sprites = new Sprite[pieces.Count];
        for (var i = 0; i < pieces.Count; i++)
        {
            var (column, row) = (i % Columns, i / Columns);
            Copy(Painter.Pixels(Cell, Cell, Cell / 100f, pieces[i].Paint), texture, column * Cell, row * Cell);
            sprites[i] = new Sprite(texture, new Rect(column * Cell + 1, (rows - 1 - row) * Cell + 1, Cell - 2, Cell - 2))
            {
                Name = pieces[i].Name, Pivot = pieces[i].Pivot, PixelsPerUnit = Cell,
            };
        }
        return new SpriteSheet { Name = name, Sprites = sprites };
    }

    static void Copy(byte[] from, Texture to, int x, int y)
    {
        for (var row = 0; row < Cell; row++)
            from.AsSpan(row * Cell * 4, Cell * 4).CopyTo(to.Pixels.AsSpan(((y + row) * to.Width + x) * 4));
    }
}
