using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the shadow below a Mewkin fade from its lower edge to its upper one.</summary>
public sealed class UICharaShadowGradient : Component, IMeshModifier
{
    public Image? shadow;
    public float offset, topAlpha = 1f, bottomAlpha;

    /// <summary>Below 0 both edges look more like the lower one, above 0 like the upper one.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            offset = value;
            shadow?.MarkVertices();
        }
    }

    void IMeshModifier.ModifyMesh(CanvasMesh mesh)
    {
        if (shadow is null)
            return;
        // Its corners: lower left, upper left, upper right, lower right.
        for (var i = 0; i < mesh.VertexCount; i++)
            mesh.Vertices[i].Color = ColorAt(i is 1 or 2 ? 1f : 0f).Packed();
    }

    Color ColorAt(float height)
        => shadow!.Color with { A = float.Lerp(bottomAlpha, topAlpha, Math.Clamp(height + offset, 0f, 1f)) * shadow.Color.A };
}
