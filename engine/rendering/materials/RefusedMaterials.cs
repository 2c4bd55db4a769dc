namespace Engine.Rendering;

/// <summary>Materials that can't be drawn. Each is reported once, and left out until it changes.</summary>
sealed class RefusedMaterials
{
    readonly Dictionary<Material, int> versions = [];

    public bool Has(Material material) => versions.TryGetValue(material, out var version) && version == material.Version;

    public void Add(Material material, ShaderException error)
    {
        versions[material] = material.Version;
        Faults.Report($"material '{material.Name}' can't be drawn: {error.Message}");
    }
}
