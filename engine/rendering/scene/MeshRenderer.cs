namespace Engine.Rendering;

/// <summary>Draws a rigid mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    protected internal override Mesh? CurrentMesh => Mesh;
}
