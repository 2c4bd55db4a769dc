using Engine.Rendering;

namespace Engine.UI;

/// <summary>Where a sprite stands on a page.</summary>
readonly record struct AtlasPlace(int Generation, Texture Page, Rect Uv);

/// <summary>
/// Copies sprites onto shared pages when they are first shown, so that most images of a canvas fit into one draw call.
/// They are halved until their pixels are about as large as the screen's, which keeps fine lines smooth. When the
/// pages are full they begin anew, with what is still shown, and <see cref="Generation"/> grows.
/// </summary>
static class SpriteAtlas
{
    const int PageSize = 1024;
    const int MostPages = 16;

    /// <summary>So many hold what is shown at a time, unless they were filled within some frames.</summary>
    const int UsualPages = 4, QuicklyFilled = 300;

    const int LargestSide = 600;

    /// <summary>Each sprite gets a rim of its own edge pixels, and so never shows its neighbour's.</summary>
    const int Rim = 1;

    static readonly List<AtlasPage> Pages = [];
    static readonly Sprite WhiteSprite = new(Texture.White);
    static int begun;

    static SpriteAtlas()
    {
        GraphicsDevice.Opened += BeginAnew;
        GraphicsDevice.ImagesRested += DropFurtherPages;
    }

    public static int Generation { get; private set; } = 1;

    /// <summary>A white spot, for areas of plain colour.</summary>
    public static AtlasPlace White
    {
        get
        {
            var place = Find(WhiteSprite, 0)!.Value;
            return place with { Uv = new Rect(place.Uv.Center.X, place.Uv.Center.Y, 0, 0) };
        }
    }

    /// <summary>Null for sprites that are too large or whose pixels are not in memory: those keep their own texture.</summary>
    /// <param name="sprite">What to show.</param>
    /// <param name="density">How many of its pixels fall on one of the screen.</param>
    public static AtlasPlace? Find(Sprite sprite, float density)
    {
        var halvings = HalvingsFor(density);
        if (HasPlace(sprite, halvings))
            return sprite.Places[halvings];
        if (!CanBeCut(sprite))
            return null;
        if (IsTooLarge(sprite, halvings))
        {
            // Once at most: while a screen grows into view, it would be unpacked anew at each step.
            sprite.Texture.Show(Math.Min(halvings, 1));
            return null;
        }
        return Place(sprite, halvings, Cut(sprite, halvings));
    }

    /// <summary>Cuts it to size in the background. The first frame that shows a large sprite would wait for that.</summary>
    public static async Task Prepare(Sprite sprite, float density)
    {
        var halvings = HalvingsFor(density);
        if (HasPlace(sprite, halvings) || !CanBeCut(sprite) || IsTooLarge(sprite, halvings))
            return;
        var image = await Task.Run(() => Cut(sprite, halvings));
        if (HasPlace(sprite, halvings))
            image.Dispose();
        else
            Place(sprite, halvings, image);
    }

    static int HalvingsFor(float density) => density <= 1.5f ? 0 : Math.Min(5, (int)MathF.Ceiling(MathF.Log2(density / 1.5f)));

    static bool HasPlace(Sprite sprite, int halvings)
        => halvings < sprite.Places.Length && sprite.Places[halvings].Generation == Generation;

    static bool CanBeCut(Sprite sprite)
        => sprite.Texture is not RenderTexture && sprite.Texture.HasPixels && sprite.Texture.Wrap != TextureWrap.Repeat;

    static bool IsTooLarge(Sprite sprite, int halvings) => Math.Max(sprite.Area.Width, sprite.Area.Height) > LargestSide << halvings;

    static PixelBlock Cut(Sprite sprite, int halvings)
    {
        var image = PixelBlock.Cut(sprite.Texture, sprite.Area, isHalved: halvings > 0);
        for (var i = 1; i < halvings; i++)
        {
            using var whole = image;
            image = whole.Halve();
        }
        image.SpreadColors();
        return image;
    }

    static AtlasPlace Place(Sprite sprite, int halvings, PixelBlock image)
    {
        var (x, y, page) = MakeRoom(image.Width + 2 * Rim, image.Height + 2 * Rim);
        image.PaintOn(page.Texture, x + Rim, y + Rim, Rim);
        image.Dispose();
        var size = sprite.Area.Size / (1 << halvings);
        if (halvings >= sprite.Places.Length)
            Array.Resize(ref sprite.Places, halvings + 1);
        return sprite.Places[halvings] = new AtlasPlace(
            Generation, page.Texture,
            new Rect((x + Rim) / (float)PageSize, 1 - (y + Rim + size.Y) / PageSize, size.X / PageSize, size.Y / PageSize));
    }

    static (int X, int Y, AtlasPage Page) MakeRoom(int width, int height)
    {
        foreach (var page in Pages)
            if (page.TryPlace(width, height, out var x, out var y))
                return (x, y, page);
        if (Pages.Count == MostPages || (Pages.Count >= UsualPages && Clock.Frame - begun > QuicklyFilled))
            BeginAnew();
        Pages.Add(new AtlasPage(PageSize));
        Pages[^1].TryPlace(width, height, out var left, out var top);
        return (left, top, Pages[^1]);
    }

    /// <summary>Many screens leave more than the next scene shows; that finds room on the first page again.</summary>
    static void DropFurtherPages()
    {
        if (Pages.Count > 1)
            BeginAnew();
    }

    static void BeginAnew()
    {
        foreach (var page in Pages)
            page.Texture.Destroy();
        Pages.Clear();
        Generation++;
        begun = Clock.Frame;
    }
}
