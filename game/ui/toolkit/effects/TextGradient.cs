using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Colours the characters of the label on the same object from top to bottom.</summary>
public sealed class TextGradient : Component, IMeshModifier
{
    [Saved] Label? cachedText;
    [Saved] float offset;
    [Saved] Color topColor = Color.White;
    [Saved] Color bottomColor = Color.White;

    public float Offset { get => offset; set => Set(ref offset, value); }
    public Color TopColor { get => topColor; set => Set(ref topColor, value); }
    public Color BottomColor { get => bottomColor; set => Set(ref bottomColor, value); }

    protected override void OnCreate() => cachedText ??= Get<Label>();
    protected override void OnEnable() => cachedText?.MarkVertices();
    protected override void OnDisable() => cachedText?.MarkVertices();

    void Set<T>(ref T field, T value)
    {
        field = value;
        cachedText?.MarkVertices();
    }

    void IMeshModifier.ModifyMesh(CanvasMesh mesh)
    {
        var (top, bottom) = (ColorAt(1f), ColorAt(0f));
        // A character's corners: lower left, upper left, upper right, lower right.
        for (var i = 0; i < mesh.VertexCount; i++)
            if (!IsTrimming(mesh.Vertices[i].Color))
                mesh.Vertices[i].Color = i % 4 is 1 or 2 ? top : bottom;
    }

    /// <summary>The outline and the shadow around the characters keep their colours.</summary>
    bool IsTrimming(uint color)
        => cachedText is { Style: var style }
            && (style.Outline > 0 && color == style.OutlineColor.Packed()
                || style.ShadowColor.A > 0 && color == style.ShadowColor.Packed());

    uint ColorAt(float height) => Color.Lerp(bottomColor, topColor, Math.Clamp(height + offset, 0f, 1f)).Packed();
}
