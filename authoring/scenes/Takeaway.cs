using Authoring.Clay;
using Engine.Rendering;

namespace Authoring.Scenes;

/// <summary>
/// Models of their own for what comes with the program: it must be seen before the content packages, in which the same
/// models lie, are on the device.
/// </summary>
sealed class Takeaway
{
    readonly Dictionary<Asset, Asset> copies = new(ReferenceEqualityComparer.Instance);

    public SceneObject Place(Template model, Transform parent)
    {
        var placed = Workshop.Place(model, parent);
        foreach (var part in placed.Transform.Children)
            if (part.Owner.Get<MeshRenderer>() is { Mesh: { } mesh, SharedMaterial: { } material } renderer)
                (renderer.Mesh, renderer.SharedMaterial) = (Take(mesh), Take(material));
        return placed;
    }

    public Mesh Take(Mesh mesh) => Own(mesh, mesh.Copy);

    public Material Take(Material material) => Own(material, () => Copy(material));

    Material Copy(Material material)
    {
        var copy = new Material(material);
        if (material.MainTexture is { } texture)
            copy.MainTexture = Own(texture, () => new Texture(texture.Width, texture.Height, texture.Pixels)
            {
                Name = texture.Name, Filter = texture.Filter, Wrap = texture.Wrap, Mipmaps = texture.Mipmaps,
            });
        return copy;
    }

    /// <summary>What several models share stays shared.</summary>
    T Own<T>(T asset, Func<T> copy) where T : Asset => (T)(copies.TryGetValue(asset, out var known) ? known : copies[asset] = copy());
}
