using Engine.Rendering;

namespace Engine.UI;

/// <summary>Changes what the graphic on the same object draws, in the order of the components.</summary>
public interface IMeshModifier
{
    void ModifyMesh(CanvasMesh mesh);
}

/// <summary>Gives the graphic on the same object another material; mark the graphic's material when the answer changes.</summary>
public interface IMaterialModifier
{
    Material? GetModifiedMaterial(Material? original);
}
