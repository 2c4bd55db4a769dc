using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

public enum ImageKind
{
    Plain,
    /// <summary>Nine parts: the sprite's borders keep their size, the middle stretches.</summary>
    Sliced,
    /// <summary>The middle repeats instead of stretching.</summary>
    Tiled,
    /// <summary>Only a part shows, as in a gauge.</summary>
    Filled,
}

public enum FillWay { Right, Left, Up, Down, Clockwise, CounterClockwise }

/// <summary>A sprite on the rectangle of its object; without one, a plain area of its colour.</summary>
public sealed class Image : Graphic, ILayoutElement
{
    [Saved] Sprite? sprite;
    [Saved] ImageKind kind;
    [Saved] bool keepAspect;
    [Saved] bool hollow;
    [Saved] FillWay fillWay;
    [Saved] float fill = 1;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value)
                return;
            var resized = sprite?.Size != value?.Size;
            Set(ref sprite, value);
            MarkMaterial();
            if (resized)
                MarkLayout();
        }
    }

    public ImageKind Kind { get => kind; set => Set(ref kind, value); }

    /// <summary>Plain and filled images stay in proportion, centred in the rectangle.</summary>
    public bool KeepAspect { get => keepAspect; set => Set(ref keepAspect, value); }

    /// <summary>Sliced and tiled images leave out their middle.</summary>
    public bool Hollow { get => hollow; set => Set(ref hollow, value); }

    /// <summary>Where a filled image grows to; round ones begin at the top.</summary>
    public FillWay FillWay { get => fillWay; set => Set(ref fillWay, value); }
    public float FillAmount { get => fill; set => Set(ref fill, Math.Clamp(value, 0, 1)); }

    public override Texture? Texture => sprite?.Texture;

    public void SetNativeSize()
    {
        if (sprite is null)
            return;
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeDelta = sprite.Size;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkVertices();
    }

    /// <summary>The rectangle on which the sprite is drawn.</summary>
    public Rect DrawnRect
    {
        get
        {
            var rect = Rect.Rect;
            return keepAspect && sprite is not null ? ImageShapes.Fit(sprite.Size, rect) : rect;
        }
    }

    /// <summary>How wide a sliced image's borders are here: left, bottom, right, top.</summary>
    public Vector4 DrawnBorder => sprite is null ? Vector4.Zero : ImageShapes.GetAdjustedBorders(Rect.Rect, sprite);

    /// <summary>The part of the rectangle through which nothing can be seen; empty when that isn't sure.</summary>
    internal Rect SolidPart
    {
        get
        {
            if (Color.A < 1 || ShownTint.A < 1 || HasEffects)
                return default;
            if (sprite is null)
                return kind == ImageKind.Plain ? Rect.Rect : default;
            return kind == ImageKind.Sliced && !hollow && sprite.IsSolidInside
                ? ImageShapes.Split(Rect.Rect, sprite, new Rect(0, 0, 1, 1)).Inner
                : default;
        }
    }

    protected override void Draw(CanvasMesh mesh)
    {
        var (texture, uv) = FindPicture();
        mesh.Use(texture);
        var color = Color.Packed();
        var rect = DrawnRect;
        switch (kind)
        {
            case ImageKind.Sliced when sprite is { } s && s.Border != Vector4.Zero:
                ImageShapes.Slice(mesh, Rect.Rect, s, uv, color, hollow);
                break;
            case ImageKind.Tiled when sprite is { } s:
                ImageShapes.Tile(mesh, Rect.Rect, s, uv, color, hollow);
                break;
            case ImageKind.Filled when fillWay is FillWay.Clockwise or FillWay.CounterClockwise:
                ImageShapes.FillRound(mesh, rect, uv, color, fill, fillWay == FillWay.Clockwise);
                break;
            case ImageKind.Filled:
                ImageShapes.FillStraight(mesh, rect, uv, color, fill, fillWay);
                break;
            default:
                mesh.AddQuad(rect.Min, rect.Max, uv.Min, uv.Max, color);
                break;
        }
    }

    /// <summary>The shared page, except for effects: those count on the sprite's own texture.</summary>
    (Texture Texture, Rect Uv) FindPicture()
    {
        if (HasEffects)
            return (sprite?.Texture ?? Texture.White, ImageShapes.UvOf(sprite));
        if (sprite is null)
            return (SpriteAtlas.White.Page, SpriteAtlas.White.Uv);
        if (SpriteAtlas.Find(sprite, GetDensity(sprite, DrawnRect) / Sharpness) is { } place)
            return (place.Page, place.Uv);
        return (sprite.Texture, ImageShapes.UvOf(sprite));
    }

    float GetDensity(Sprite sprite, Rect drawn)
        => kind is ImageKind.Sliced or ImageKind.Tiled ? sprite.PixelsPerUnit : sprite.Area.Width / Math.Max(1, drawn.Width);

    /// <summary>Makes a large picture ready in the background, before it is shown here.</summary>
    public Task Prepare(Sprite next)
        => SpriteAtlas.Prepare(
            next,
            GetDensity(next, keepAspect ? ImageShapes.Fit(next.Size, Rect.Rect) : Rect.Rect) / Math.Max(0.05f, Canvas.ScaleAt(Rect)));

    float ILayoutElement.MinLength(int axis) => 0;

    float ILayoutElement.PreferredLength(int axis)
    {
        if (sprite is null)
            return 0;
        if (kind is not (ImageKind.Sliced or ImageKind.Tiled))
            return sprite.Size[axis];
        // A stretchable image needs its borders only.
        var border = sprite.Border / sprite.PixelsPerUnit;
        return axis == 0 ? border.X + border.Z : border.Y + border.W;
    }

    float ILayoutElement.FlexibleLength(int axis) => -1;
}
