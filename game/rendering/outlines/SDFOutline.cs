using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The line around an image of the interface.</summary>
public sealed class SDFOutline : SDFOutlineBase, IMeshModifier, IMaterialModifier
{
    Material? m_ReplaceMaterial;

    protected override void OnEnable() => MarkGraphic();
    protected override void OnDisable() => MarkGraphic();

    void MarkGraphic()
    {
        Get<Graphic>()?.MarkVertices();
        Get<Graphic>()?.MarkMaterial();
    }

    void IMeshModifier.ModifyMesh(CanvasMesh mesh)
    {
        foreach (ref var vertex in mesh.Vertices)
            vertex.Position = ModifyPosition(vertex.Position);
    }

    Material? IMaterialModifier.GetModifiedMaterial(Material? original)
    {
        if (Get<Graphic>()?.Texture is not { } texture)
            return original;
        m_ReplaceMaterial ??= new Material("Canvas");
        if (original is not null)
            m_ReplaceMaterial.CopyFrom(original);
        ApplyShaderProperties(m_ReplaceMaterial, texture);
        return m_ReplaceMaterial;
    }
}
