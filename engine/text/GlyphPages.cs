using System.Numerics;
using Engine.Rendering;
using SkiaSharp;

namespace Engine.Text;

/// <summary>A drawn glyph: its place on a page, and its box around the pen position in pixels, Y up.</summary>
public readonly record struct PageGlyph(Texture? Page, Vector2 UvMin, Vector2 UvMax, Vector2 Min, Vector2 Max);

/// <summary>
/// Glyphs drawn on demand at the very size at which they appear, white with their coverage as alpha. When the pages
/// are full they begin anew and <see cref="Generation"/> grows: texts laid out before must be laid out again.
/// </summary>
public static class GlyphPages
{
    const int PageSize = 1024;
    const int MostPages = 6;
    const int Gap = 1;

    readonly record struct Key(FontFace Face, ushort Id, ushort Size, ushort Outline);

    sealed class Page
    {
        public readonly Texture Texture = new(PageSize, PageSize) { Name = "glyphs", IsCoverage = true };
        public int X = Gap, Y = Gap, RowHeight;

        public bool TryPlace(int width, int height, out int x, out int y)
        {
            if (X + width + Gap > PageSize)
                (X, Y, RowHeight) = (Gap, Y + RowHeight + Gap, 0);
            (x, y) = (X, Y);
            if (X + width + Gap > PageSize || Y + height + Gap > PageSize)
                return false;
            X += width + Gap;
            RowHeight = Math.Max(RowHeight, height);
            return true;
        }
    }

    static readonly Dictionary<Key, PageGlyph> Drawn = [];
    static readonly List<Page> Pages = [];

    static GlyphPages() => GraphicsDevice.Opened += BeginAnew;

    public static int Generation { get; private set; } = 1;

    /// <param name="face">The weight to draw with.</param>
    /// <param name="id">The glyph within that weight.</param>
    /// <param name="size">The em in pixels.</param>
    /// <param name="outline">How far the shape is widened on every side, in pixels; 0 for the glyph itself.</param>
    public static PageGlyph Get(FontFace face, ushort id, float size, float outline = 0)
    {
        // Quarter pixels keep animated sizes from filling the pages, and nobody sees the difference.
        var key = new Key(
            face, id, (ushort)Math.Clamp(MathF.Round(size * 4), 4, 2000), (ushort)Math.Clamp(MathF.Round(outline * 4), 0, 400));
        if (!Drawn.TryGetValue(key, out var glyph))
            Drawn[key] = glyph = Draw(key);
        return glyph;
    }

    static PageGlyph Draw(Key key)
    {
        using var path = GlyphPen.Outline(key.Face, key.Id, key.Size / 4f);
        if (path is null || path.IsEmpty)
            return default;
        var outline = key.Outline / 4f;
        var box = path.TightBounds;
        box.Inflate(outline + 1, outline + 1);
        var bounds = SKRectI.Ceiling(box, true);
        var (width, height) = (bounds.Width, bounds.Height);
        if (width > PageSize - 2 * Gap || height > PageSize - 2 * Gap)
            return default;
        var page = Place(width, height, out var x, out var y);
        page.Texture.Patches.Add(new Patch(x, y, width, height, GlyphPen.Paint(path, outline, bounds)));
        const float texel = 1f / PageSize;
        return new PageGlyph(page.Texture,
            new Vector2(x * texel, 1 - (y + height) * texel), new Vector2((x + width) * texel, 1 - y * texel),
            new Vector2(bounds.Left, -bounds.Bottom), new Vector2(bounds.Right, -bounds.Top));
    }

    static Page Place(int width, int height, out int x, out int y)
    {
        if (Pages.Count > 0 && Pages[^1].TryPlace(width, height, out x, out y))
            return Pages[^1];
        if (Pages.Count == MostPages)
            BeginAnew();
        Pages.Add(new Page());
        Pages[^1].TryPlace(width, height, out x, out y);
        return Pages[^1];
    }

    static void BeginAnew()
    {
        foreach (var page in Pages)
            page.Texture.Destroy();
        Pages.Clear();
        Drawn.Clear();
        Generation++;
    }
}
