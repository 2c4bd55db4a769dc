using System.Numerics;
using Engine.UI;

namespace Engine.Rendering;

/// <summary>A part of a texture, with the borders that stay unstretched (left, bottom, right, top; in pixels).</summary>
[SavedBy(typeof(SpriteCodec))]
public sealed class Sprite(Texture texture, Rect area) : Asset
{
    public Sprite(Texture texture) : this(texture, new Rect(0, 0, texture.Width, texture.Height)) { }

    public Texture Texture { get; } = texture;

    /// <summary>In pixels, from the bottom left of the texture.</summary>
    public Rect Area { get; } = area;

    public Vector4 Border { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>How many pixels make one unit; interface art is drawn at more than one pixel a unit to stay sharp.</summary>
    public float PixelsPerUnit { get; init; } = 1f;

    public Vector2 Size => Area.Size / PixelsPerUnit;

    bool? isSolidInside;

    /// <summary>Nothing can be seen through what lies between its borders.</summary>
    internal bool IsSolidInside => isSolidInside ??= FindSolidInside();

    bool FindSolidInside()
    {
        if (Border == Vector4.Zero || !Texture.HasPixels)
            return false;
        var (left, right) = ((int)(Area.X + Border.X), (int)MathF.Ceiling(Area.Right - Border.Z));
        var (top, bottom) = ((int)(Texture.Height - Area.Top + Border.W), (int)MathF.Ceiling(Texture.Height - Area.Y - Border.Y));
        using var rows = new PixelRows(Texture, top);
        var row = new byte[Texture.Width * 4];
        for (var y = top; y < bottom; y++)
        {
            rows.Read(row);
            for (var x = left; x < right; x++)
                if (row[x * 4 + 3] < 255)
                    return false;
        }
        return right > left && bottom > top;
    }

    /// <summary>Its copies on the pages of the interface, one for each halving.</summary>
    internal AtlasPlace[] Places = [];
}
