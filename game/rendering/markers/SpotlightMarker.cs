using Engine.Rendering;
using Engine.UI;
using Mewkin2;

namespace Vorneth.Rendering;

/// <summary>Keeps everything below its object bright while a spotlight darkens the rest, on screens and on the field.</summary>
public sealed class SpotlightMarker : Component
{
    /// <summary>Lies beside each graphic below a marker.</summary>
    sealed class Applier : Component, IMaterialModifier
    {
        static readonly int _Spotlight = Shader.Id("_Spotlight");

        readonly MaterialTwin m_Material = new();

        Material? IMaterialModifier.GetModifiedMaterial(Material? original) => m_Material.With(original, _Spotlight, 1);
    }

    protected override void OnEnable() => Apply(true);
    protected override void OnDisable() => Apply(false);

    /// <summary>For whoever has put further things below it.</summary>
    public void SetChildrenDirty() => Apply(Enabled);

    void Apply(bool isBright)
    {
        foreach (var graphic in Owner.FindAll<Graphic>(inactive: true))
        {
            graphic.Owner.GetOrAdd<Applier>().Enabled = isBright;
            graphic.MarkMaterial();
        }
        foreach (var renderer in Owner.FindAll<Renderer>(inactive: true))
            renderer.Spotlit = isBright;
    }
}
