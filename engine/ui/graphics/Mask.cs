using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

public enum MaskShape
{
    /// <summary>Its corners may be round.</summary>
    Rectangle,
    /// <summary>A circle, or a pill where the rectangle is longer than high.</summary>
    Circle,
    /// <summary>Where the sprite is opaque.</summary>
    Sprite,
}

/// <summary>
/// Shows what lies below its object only within a shape, or only outside of it. It can also cut the shape out of one
/// graphic elsewhere: a hole through which the player sees and touches what is underneath.
/// </summary>
public sealed class Mask : Component, IClip
{
    [Saved] Graphic? cutsOnly;

    public MaskShape Shape;
    public float CornerRadius;
    public Sprite? Sprite;

    /// <summary>The sprite's borders keep their size, its middle stretches.</summary>
    public bool IsSliced;

    /// <summary>Hides the shape instead of what surrounds it.</summary>
    public bool Inverse;

    /// <summary>Touches reach only what the mask leaves visible; off, they ignore it.</summary>
    public bool FiltersTouches = true;

    /// <summary>The only graphic that the mask works on; none means everything below its object.</summary>
    public Graphic? CutsOnly
    {
        get => cutsOnly;
        set
        {
            Mark();
            cutsOnly = value;
            Mark();
        }
    }

    public RectTransform Rect => Owner.RectTransform;
    bool IClip.HoldsBelow => cutsOnly is null;

    Rect IClip.Area => Inverse ? new Rect(-1e9f, -1e9f, 2e9f, 2e9f) : Rect.WorldRect;

    bool IClip.LetsThrough(Vector2 world) => !FiltersTouches || Covers(world) != Inverse;

    /// <summary>Whether a point of the world's plane lies in the shape.</summary>
    public bool Covers(Vector2 world)
    {
        var rect = Rect.Rect;
        var local = Rect.ToLocal(world);
        if (!rect.Contains(local))
            return false;
        if (Shape == MaskShape.Sprite)
            return Sprite is null || IsOpaque(Sprite, PartAt(local, Sprite));
        var radius = Radius;
        var corner = Vector2.Max(Vector2.Abs(local - rect.Center) - rect.Size / 2 + new Vector2(radius), Vector2.Zero);
        return corner.Length() <= radius;
    }

    internal float Radius => Shape switch
    {
        MaskShape.Circle => Math.Min(Rect.Size.X, Rect.Size.Y) / 2,
        MaskShape.Rectangle => Math.Min(CornerRadius, Math.Min(Rect.Size.X, Rect.Size.Y) / 2),
        _ => 0,
    };

    /// <summary>The place in the sprite, as fractions of it.</summary>
    Vector2 PartAt(Vector2 local, Sprite sprite)
    {
        var rect = Rect.Rect;
        if (!IsSliced)
            return (local - rect.Min) / rect.Size;
        var (inner, innerPart) = ImageShapes.Split(rect, sprite, new Rect(0, 0, 1, 1));
        return new Vector2(Along(0), Along(1));

        float Along(int axis)
            => local[axis] < inner.Min[axis] ? innerPart.Min[axis] * (local[axis] - rect.Min[axis]) / (inner.Min[axis] - rect.Min[axis])
                : local[axis] > inner.Max[axis]
                ? 1 - (1 - innerPart.Max[axis]) * (rect.Max[axis] - local[axis]) / (rect.Max[axis] - inner.Max[axis])
                : innerPart.Min[axis] + innerPart.Size[axis] * (local[axis] - inner.Min[axis]) / Math.Max(inner.Size[axis], 1e-4f);
    }

    static bool IsOpaque(Sprite sprite, Vector2 part)
    {
        var (texture, pixel) = (sprite.Texture, sprite.Area.Min + sprite.Area.Size * part);
        if (!texture.HasPixels)
            return true;
        var row = new byte[texture.Width * 4];
        using var rows = new PixelRows(texture, texture.Height - 1 - (int)pixel.Y);
        rows.Read(row);
        return row[(int)pixel.X * 4 + 3] >= 128;
    }

    protected override void OnEnable()
    {
        UiWorld.Current.Masks.Add(this);
        Mark();
    }

    protected override void OnDisable()
    {
        UiWorld.Current.Masks.Remove(this);
        Mark();
    }

    void Mark()
    {
        Canvas.MarkOrder(Transform);
        if (cutsOnly.IsAlive())
            Canvas.MarkOrder(cutsOnly.Transform);
    }
}
