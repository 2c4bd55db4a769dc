using Engine.Rendering;

namespace Mewkin2;

// Which renderers and materials belong to the model. Eyes and mouth are not among them.
public sealed partial class CharaModelControl
{
    const string SkinMaterialName = "mat_chr_mk_skin_";
    const string ColorName = "_Color";
    const int RendererListCapacity = 16, MaterialListCapacity = 32;

    readonly HashSet<Renderer> rendererList = new(RendererListCapacity);
    readonly HashSet<Material> materialList = new(MaterialListCapacity);
    readonly Dictionary<Material, Color> defaultColors = [];

    /// <summary>The slot that shows the coat; -1 when there is none.</summary>
    static int SkinMatIndexFinder(Renderer? renderer)
    {
        for (var i = 0; i < (renderer?.SharedMaterials.Count ?? 0); i++)
            if (renderer!.SharedMaterials[i]?.Name.Contains(SkinMaterialName) == true)
                return i;
        return -1;
    }

    static Color ColorOf(Material? material) => material?.Has(ColorName) == true ? material.Color : default;

    /// <summary>What joins a hidden or tinted model looks like the rest of it.</summary>
    public void AddRenderer(Renderer? renderer)
    {
        if (renderer is null)
            return;
        rendererList.Add(renderer);
        renderer.Enabled = IsEnabled;
        AddMaterials(renderer.Materials);
    }

    public void AddMaterials(IEnumerable<Material?> materials)
    {
        foreach (var material in materials)
            if (material is not null)
                AddMaterial(material);
    }

    public void AddMaterial(Material material)
    {
        materialList.Add(material);
        // One that comes again may be tinted.
        if (!defaultColors.ContainsKey(material))
            SetDefaultMaterialColor(material);
        if (tint is { } color)
            Tint(material, color);
        // Lent clothes may have been given back while their last wearer was hidden.
        Vanish(material);
    }

    public void SetDefaultMaterialColor(Material material) => defaultColors[material] = ColorOf(material);

    public void RemoveRenderer(Renderer? renderer, bool deleteMaterial)
    {
        if (renderer is null)
            return;
        rendererList.Remove(renderer);
        RemoveMaterials(renderer.Materials, deleteMaterial);
    }

    public void RemoveMaterials(IEnumerable<Material?> materials, bool deleteMaterial)
    {
        foreach (var material in materials)
            RemoveMaterial(material, deleteMaterial);
    }

    public void RemoveMaterial(Material? material, bool deleteMaterial)
    {
        if (material is null || !materialList.Remove(material) || !deleteMaterial)
            return;
        defaultColors.Remove(material);
        material.Destroy();
    }
}
