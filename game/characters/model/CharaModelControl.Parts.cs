using Engine.Rendering;

namespace Mewkin2;

// What the Mewkin wears. Parts were made for the same skeleton, and find its bones by their names.
public sealed partial class CharaModelControl
{
    const float HeadDefaultSize = 0.4f;

    Material? skinMaterial;
    int headSkinMaterialIndex = -1, bodySkinMaterialIndex = -1;

    /// <summary>How often somebody has begun to dress it.</summary>
    internal int DressingNumber { get; set; }

    public SkinnedMeshRenderer? Head { get; private set; }
    public SkinnedMeshRenderer? HeadDeco { get; private set; }
    public SkinnedMeshRenderer? HeadDecoShadow { get; private set; }
    public SkinnedMeshRenderer? Body { get; private set; }
    public SkinnedMeshRenderer? BodyDeco { get; private set; }
    public MeshRenderer? FaceAccessory { get; private set; }

    /// <summary>Pieces that came with the head and may move.</summary>
    public CharaModelParts? HeadParts { get; private set; }

    /// <summary>How high the head is, with what is on it.</summary>
    public float HeadSize { get; set; } = HeadDefaultSize;

    public bool HasHeadSkin => headSkinMaterialIndex >= 0;
    public bool HasBodySkin => bodySkinMaterialIndex >= 0;

    public void ChangeSkinMaterial(Material? material)
    {
        skinMaterial = material;
        ApplySkinMaterial();
    }

    public void ApplySkinMaterial()
    {
        ApplySkinMaterial(Head, headSkinMaterialIndex);
        ApplySkinMaterial(Body, bodySkinMaterialIndex);
    }

    void ApplySkinMaterial(Renderer? renderer, int slot)
    {
        if (renderer is null || slot < 0 || skinMaterial is null)
            return;
        Material?[] materials = [.. renderer.SharedMaterials];
        RemoveMaterial(materials[slot], deleteMaterial: materials[slot] != skinMaterial);
        materials[slot] = skinMaterial;
        renderer.SetMaterials(materials);
        AddMaterial(renderer.Materials[slot]!);
    }

    /// <summary>A copy of the template below the model, and what it shows. The model itself may be out of sight meanwhile.</summary>
    (SceneObject Copy, SkinnedMeshRenderer[] Renderers) Unpack(Template template)
    {
        var copy = template.Instantiate(CachedTransform);
        SkinnedMeshRenderer[] renderers =
        [
            .. copy.FindAll<SkinnedMeshRenderer>(inactive: true).Where(static part => part.Owner.ActiveSelf),
        ];
        if (renderers.Length > 0)
            return (copy, renderers);
        copy.DestroyNow();
        throw new InvalidOperationException($"template {template.Name} shows nothing that a Mewkin could wear");
    }

    /// <summary>Hangs new parts below the model, on its bones. What belongs to a decoration stays below that.</summary>
    void PutOn(SkinnedMeshRenderer[] renderers, string decoration)
    {
        foreach (var renderer in renderers)
        {
            if (renderer.Transform.Parent?.Owner.Name != decoration)
                renderer.Transform.SetParent(CachedTransform);
            renderer.Skeleton = CachedTransform;
        }
    }

    /// <summary>The parts have moved out of it.</summary>
    static void DropEmpty(SceneObject copy)
    {
        if (copy.Get<SkinnedMeshRenderer>() is null)
            copy.DestroyNow();
    }

    static SkinnedMeshRenderer? Named(SkinnedMeshRenderer[] renderers, string name)
        => Array.Find(renderers, renderer => renderer.Owner.Name.Contains(name));

    static float HeightOf(SkinnedMeshRenderer? renderer)
        => renderer?.Mesh is { } mesh ? mesh.Bounds.Size.Y * renderer.Transform.LossyScale.Y : 0f;

    void Discard(Renderer? renderer)
    {
        if (!renderer.IsAlive())
            return;
        RemoveRenderer(renderer, deleteMaterial: true);
        renderer.Owner.DestroyNow();
    }

    /// <summary>What hangs below a decoration; itself excluded.</summary>
    static List<T> PiecesOf<T>(T? decoration) where T : Renderer
    {
        if (!decoration.IsAlive())
            return [];
        var pieces = decoration.Owner.FindAll<T>(inactive: true);
        pieces.Remove(decoration);
        return pieces;
    }
}
