/*
 * Shows one sprite by stretching a unit quad that all sprite renderers share. The mesh stays as it
 * is: texture, area and colour go into the renderer's own values, which come before the shared
 * material's, while pivot and size go into Placement. Changes of sprite or size call MarkMoved,
 * since the transform's version doesn't tell of them and the old placement would be kept.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws a sprite in the world, upright in the object's XY plane.</summary>
public sealed class SpriteRenderer : Renderer
{
    internal static readonly Mesh Quad = MakeQuad();

    [Saved] Sprite? sprite;
    [Saved] Color color = Color.White;
    [Saved] Vector2 size;

    public SpriteRenderer() => CastsShadow = false;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            sprite = value;
            Show();
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            color = value;
            Values.Set(ShaderIds.Color, value);
        }
    }

    /// <summary>The size in units; nothing set stands for the sprite's own.</summary>
    public Vector2 Size
    {
        get => size == default ? sprite?.Size ?? Vector2.One : size;
        set
        {
            size = value;
            MarkMoved();
        }
    }

    protected internal override Mesh? CurrentMesh => sprite is null ? null : Quad;

    protected override Matrix4x4 Placement
    {
        get
        {
            var (pivot, extent) = (sprite?.Pivot ?? new Vector2(0.5f), Size);
            // The leftmost matrix works first: the pivot, a fraction of the quad, moves to the
            // origin, and only then is the quad stretched. With pivot (0.5, 0.5) and size (2, 4),
            // corner (0, 0) lands at (-1, -2) and corner (1, 1) at (1, 2) before the object's own
            // transform.
            return Matrix4x4.CreateTranslation(-pivot.X, -pivot.Y, 0) * Matrix4x4.CreateScale(extent.X, extent.Y, 1)
                * Transform.LocalToWorld;
        }
    }

    protected override void OnCreate()
    {
        if (SharedMaterial is null)
            SharedMaterial = SpriteMaterial.Shared;
        base.OnCreate();
        // The fields can hold values that came past the setters, such as the default white, so
        // they are written to the value table here.
        Show();
    }

    void Show()
    {
        MarkMoved();
        Values.Set(ShaderIds.Color, color);
        // The old texture stays among the values, but CurrentMesh is null now, so nothing is drawn
        // with it.
        if (sprite is null)
            return;
        var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        Values.Set(ShaderIds.MainTexture, sprite.Texture);
        // The area as shares of the texture, first its size and then its corner: 64 by 32 pixels
        // at (128, 0) in a texture of 256 by 256 give (0.25, 0.125, 0.5, 0).
        Values.Set(
            ShaderIds.MainTextureArea,
            new Vector4(sprite.Area.Size / texture, sprite.Area.X / texture.X, sprite.Area.Y / texture.Y));
    }

    static Mesh MakeQuad()
    {
        var quad = new Mesh
        {
            Name = "Quad",
            Positions = [new(0, 0, 0), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)],
            Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Triangles = [0, 1, 2, 2, 3, 0],
        };
        quad.Changed();
        return quad;
    }
}

/// <summary>What sprites and lines wear unless they are given something else.</summary>
public static class SpriteMaterial
{
    public static Material Shared { get; } = new("Sprite");
}
