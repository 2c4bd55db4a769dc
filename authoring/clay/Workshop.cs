using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>Puts fired models together as objects: one for the model, and one for each of its parts below it.</summary>
public static class Workshop
{
    public static SceneObject Build(string name, FiredPart[] parts, Transform? parent)
    {
        var root = new SceneObject(name, parent);
        Fill(root.Transform, parts);
        return root;
    }

    public static void Fill(Transform root, FiredPart[] parts)
    {
        var clay = Plain();
        foreach (var (part, mesh) in parts)
            Add(part.Name, mesh, clay, root).Transform.LocalPosition = part.Pivot;
    }

    public static Material Plain() => new("Toon") { Name = "mat_clay" };

    /// <param name="far">Whether fewer triangles do from afar; not so where texture coordinates carry more than a picture.</param>
    public static MeshRenderer Add(string name, Mesh mesh, Material material, Transform parent, bool far = true)
    {
        if (far)
            FarShape.Add(mesh);
        var renderer = new SceneObject(name, parent).Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, material);
        return renderer;
    }

    /// <summary>The joints are looked for below the parent.</summary>
    public static SkinnedMeshRenderer AddSkinned(string name, Mesh mesh, Material material, Transform parent)
    {
        FarShape.Add(mesh);
        var renderer = new SceneObject(name, parent).Add<SkinnedMeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, material);
        return renderer;
    }

    /// <summary>Saves a model so that other packages can use its meshes and materials too.</summary>
    public static void Pack(PackageBuilder package, string name, Action<Transform> fill)
    {
        var root = SceneObject.Draft(name);
        fill(root.Transform);
        package.Add(name, Template.From(root));
        var renderers = new List<MeshRenderer>();
        root.FindAll(renderers, inactive: true);
        foreach (var asset in renderers.SelectMany(r => (Asset?[])[r.Mesh, r.SharedMaterial]).OfType<Asset>().Distinct())
            package.Add(asset.Name, asset);
    }

    /// <summary>Sets the renderers of a finished model up again in another tree; they go on sharing its meshes and materials.</summary>
    /// <param name="only">Leaves out all parts but the one of this name.</param>
    public static SceneObject Place(Template model, Transform parent, string? only = null)
    {
        var root = new SceneObject(model.Name, parent);
        foreach (var part in model.Root.Transform.Children)
            if ((only is null || part.Owner.Name == only)
                && part.Owner.Get<MeshRenderer>() is { Mesh: { } mesh, SharedMaterial: { } material } renderer)
            {
                var copy = Add(part.Owner.Name, mesh, material, root.Transform, far: false);
                (copy.Transform.LocalPosition, copy.CastsShadow) = (part.LocalPosition, renderer.CastsShadow);
            }
        return root;
    }

    /// <summary>A surface wrapped in a picture or, with clear places, one that lies on it.</summary>
    public static Material Printed(string name, Texture picture, bool clear = false)
    {
        var material = new Material("Toon") { Name = name, MainTexture = picture };
        material.Enable("TEXTURED");
        if (clear)
            (material.State, material.Queue) = (DrawState.Transparent, RenderQueue.Transparent);
        return material;
    }
}
