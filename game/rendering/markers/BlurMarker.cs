using Engine.Rendering;
using Engine.UI;
using Mewkin2;

namespace Vorneth.Rendering;

/// <summary>Lets the graphic beside it show what lies behind it out of focus.</summary>
public sealed class BlurMarker : Component, IMaterialModifier
{
    public enum IntensityMode
    {
        AChannel_Direct,
        Always,

        /// <summary>Where the graphic is more than faintly visible.</summary>
        AChannel_Threshold,
    }

    static readonly int _Depth = Shader.Id("_Depth");

    public IntensityMode m_Mode = IntensityMode.AChannel_Threshold;

    readonly MaterialTwin m_Material = new();

    Material? IMaterialModifier.GetModifiedMaterial(Material? original)
        => m_Material.With(original, _Depth, m_Mode == IntensityMode.Always ? 255 : 1);

    protected override void OnEnable() => Get<Graphic>()?.MarkMaterial();
    protected override void OnDisable() => Get<Graphic>()?.MarkMaterial();
}
