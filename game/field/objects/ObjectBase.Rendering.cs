using Engine.Particles;
using Engine.Rendering;

namespace Mewkin2;

// What of the object is seen, and its own copies of the materials.
public abstract partial class ObjectBase
{
    /// <summary>A material of this object alone, and how it looks without tints.</summary>
    sealed class Coat(Renderer renderer, Material material, bool ignoresTints)
    {
        public readonly Renderer Renderer = renderer;
        public readonly Material Material = material;
        public readonly bool IgnoresTints = ignoresTints;
        public readonly bool HasColor = material.Has(ShaderPropertyId._Color);
        public readonly Color Default = material.Has(ShaderPropertyId._Color) ? material.GetColor(ShaderPropertyId._Color) : default;

        /// <summary>Makes a part fainter than the rest.</summary>
        public float Alpha = 1f;
    }

    readonly List<Coat> coats = [];

    /// <summary>Those that take colours and fade.</summary>
    public Renderer[] Renderers { get; private set; } = [];

    public Renderer[] IgnoreChangeColorRenderers { get; private set; } = [];

    /// <summary>Off while the object has faded away.</summary>
    public ParticleRenderer[] ParticleSystemRenderers { get; private set; } = [];

    protected virtual void OnSetEnableRenderer(bool val) { }

    void FindRenderers()
    {
        var found = Model.Owner.FindAll<Renderer>(inactive: true);
        foreach (var root in OptionalModels ?? [])
            root.Owner.FindAll(found, inactive: true);
        IgnoreChangeColorRenderers =
        [
            .. (ignoreChangeColorModels ?? []).SelectMany(static root => root.Owner.FindAll<Renderer>(inactive: true)).Where(IsSolid),
        ];
        Renderers = [.. found.Where(IsSolid)];
        ParticleSystemRenderers = [.. found.OfType<ParticleRenderer>()];
    }

    static bool IsSolid(Renderer renderer) => renderer.Get<ParticleSystem>() is null;

    void TakeMaterials()
    {
        var before = coats.ToDictionary(static coat => coat.Material);
        coats.Clear();
        foreach (var renderer in Renderers)
            foreach (var material in renderer.OrNull()?.Materials ?? [])
                if (material is not null)
                    coats.Add(
                        before.GetValueOrDefault(material) ?? new Coat(renderer, material, IgnoreChangeColorRenderers.Contains(renderer)));
    }

    void ReleaseMaterials()
    {
        foreach (var coat in coats)
            coat.Material.Destroy();
        coats.Clear();
    }

    /// <summary>What was attached later is tinted and fades with the object.</summary>
    public void AddRenderers(SceneObject target)
    {
        var found = target.FindAll<Renderer>(inactive: true);
        Renderers = [.. Renderers, .. found.Where(IsSolid)];
        ParticleSystemRenderers = [.. ParticleSystemRenderers, .. found.OfType<ParticleRenderer>()];
        TakeMaterials();
    }

    public void RemoveRenderers(SceneObject target)
    {
        var found = target.FindAll<Renderer>(inactive: true);
        Renderers = [.. Renderers.Except(found)];
        ParticleSystemRenderers = [.. ParticleSystemRenderers.Except(found.OfType<ParticleRenderer>())];
        coats.RemoveAll(coat => found.Contains(coat.Renderer));
    }

    public void SetEnableRenderer(bool val)
    {
        foreach (var renderer in Renderers)
            renderer.SetEnableCheck(val);
        OnSetEnableRenderer(val);
    }
}
