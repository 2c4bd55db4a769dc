using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A whole texture, or a movable part of it: for pictures of cameras, videos and scrolling backgrounds.</summary>
public sealed class RawImage : Graphic
{
    [Saved] Texture? source;
    [Saved] Rect uvRect = new(0, 0, 1, 1);
    [Saved] bool keepAspect;

    public Texture? Source
    {
        get => source;
        set
        {
            if (source == value)
                return;
            source = value;
            MarkVertices();
            MarkMaterial();
        }
    }

    /// <summary>The part that shows, as fractions of the texture; it may lie beyond it where the texture repeats.</summary>
    public Rect UvRect
    {
        get => uvRect;
        set
        {
            if (uvRect == value)
                return;
            uvRect = value;
            MarkVertices();
        }
    }

    /// <summary>The texture stays in proportion, centred in the rectangle.</summary>
    public bool KeepAspect
    {
        get => keepAspect;
        set
        {
            if (keepAspect == value)
                return;
            keepAspect = value;
            MarkVertices();
        }
    }

    public override Texture? Texture => source;

    protected override void Draw(CanvasMesh mesh)
    {
        var rect = keepAspect && source is not null
            ? ImageShapes.Fit(new Vector2(source.Width, source.Height) * uvRect.Size, Rect.Rect)
            : Rect.Rect;
        mesh.Use(source);
        mesh.AddQuad(rect.Min, rect.Max, uvRect.Min, uvRect.Max, Color.Packed());
    }
}
