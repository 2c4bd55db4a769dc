/*
 * Marks everything below its object as spotlit while it is enabled and takes the mark away when
 * disabled. Each change goes to two helpers: one gives graphics an Applier that sets _Spotlight on
 * a twin of their material, the other sets a flag on renderers. Both search anew on each call and
 * keep no list, which is why things added later need SetChildrenDirty.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2;

namespace Vorneth.Rendering;

/// <summary>Keeps everything below its object bright while a spotlight darkens the rest, on screens and on the field.</summary>
public sealed class SpotlightMarker : Component
{
    interface IImpl
    {
        void ShaderPropertySetToChildren(bool on);
    }

    readonly IImpl[] m_Impls;

    /// <summary>
    /// Built here because field initializers can't hand on this.
    /// </summary>
    public SpotlightMarker() => m_Impls = [new SpotlightMarker_UI(this), new SpotlightMarker_3D(this)];

    protected override void OnEnable() => ShaderPropertySetToChildren(true);
    protected override void OnDisable() => ShaderPropertySetToChildren(false);

    /// <summary>For whoever has put further things below it.</summary>
    public void SetChildrenDirty() => ShaderPropertySetToChildren(Enabled);

    void ShaderPropertySetToChildren(bool on)
    {
        foreach (var impl in m_Impls)
            impl.ShaderPropertySetToChildren(on);
    }

    sealed class SpotlightMarker_UI(SpotlightMarker m_Owner) : IImpl
    {
        public void ShaderPropertySetToChildren(bool on)
        {
            // Inactive graphics are included, so that they are already right when they are shown
            // later.
            foreach (var graphic in m_Owner.Owner.FindAll<Graphic>(inactive: true))
            {
                // Repeated calls reuse the same Applier; switching off disables it but leaves it
                // in place.
                graphic.Owner.GetOrAdd<Applier>().Enabled = on;
                // The graphic has to ask for its material again, or the switched Applier would not
                // show.
                graphic.MarkMaterial();
            }
        }
    }

    sealed class SpotlightMarker_3D(SpotlightMarker m_Owner) : IImpl
    {
        public void ShaderPropertySetToChildren(bool on)
        {
            foreach (var renderer in m_Owner.Owner.FindAll<Renderer>(inactive: true))
                renderer.Spotlit = on;
        }
    }

    /// <summary>Lies beside each graphic below a marker.</summary>
    sealed class Applier : Component, IMaterialModifier
    {
        static readonly int _Spotlight = Shader.Id("_Spotlight");

        readonly MaterialTwin m_Material = new();

        Material? IMaterialModifier.GetModifiedMaterial(Material? original) => m_Material.With(original, _Spotlight, 1);
    }
}
