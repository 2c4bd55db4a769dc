using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>Puts fired models together as objects: one for the model, and one for each of its parts below it.</summary>
public static class Workshop
{
    public static readonly Material Plain = new("Toon") { Name = "mat_clay" };

    public static SceneObject Build(ClayModel model, Transform? parent = null) => Build(model.GetType().Name, Kiln.Fire(model), parent);

    public static SceneObject Build(string name, FiredPart[] parts, Transform? parent)
    {
        var root = new SceneObject(name, parent);
        foreach (var (part, mesh) in parts)
            Add(part.Name, mesh, Plain, root.Transform).Transform.LocalPosition = part.Pivot;
        return root;
    }

    public static MeshRenderer Add(string name, Mesh mesh, Material material, Transform parent)
    {
        var renderer = new SceneObject(name, parent).Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, material);
        return renderer;
    }

    /// <summary>The joints are looked for below the parent.</summary>
    public static SkinnedMeshRenderer AddSkinned(string name, Mesh mesh, Material material, Transform parent)
    {
        var renderer = new SceneObject(name, parent).Add<SkinnedMeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, material);
        return renderer;
    }

    /// <summary>Sets the renderers of a finished model up again in another tree; they go on sharing its meshes and materials.</summary>
    public static SceneObject Place(Template model, Transform parent)
    {
        var root = new SceneObject(model.Name, parent);
        foreach (var part in model.Root.Transform.Children)
            if (part.Owner.Get<MeshRenderer>() is { Mesh: { } mesh, SharedMaterial: { } material } renderer)
            {
                var copy = Add(part.Owner.Name, mesh, material, root.Transform);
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
