/*
 * Hands four light values to all shaders as globals whenever rendering begins. Each comes from its
 * nullable property, or from a fixed value while that is null. Setting a property or calling Clear
 * touches no shader by itself; the next Publish carries the change.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Light that all shaders can ask for. Where no area says anything, fixed values hold.</summary>
public static class MWRPLightingConstant
{
    static readonly int ambient = Shader.Id("_AmbientColor"),
        important = Shader.Id("_ImpotantLightingColor"),
        lighten = Shader.Id("_ShadowLightenIntensity"),
        baked = Shader.Id("_BakedShadowColor");

    /// <summary>
    /// Runs at the first use of a member of this class, and nothing is published before that. These
    /// three values are set just once.
    /// </summary>
    static MWRPLightingConstant()
    {
        Shader.Globals.Set("_ShadowDistanceGradationWidth", 0.02f);
        Shader.Globals.Set("_ShadowIntensity", 1f);
        Shader.Globals.Set("_ShadowExtraIntensity", 1f);
        MWExt_RenderingHookPoint.Beginning += Publish;
    }

    public static float? ShadowLightenIntensity { get; set; }
    public static Color? BakedShadowColor { get; set; }
    public static Color? Ambient { get; set; }
    public static Color? ImpotantLightingColor { get; set; }

    public static void Clear()
    {
        ShadowLightenIntensity = null;
        BakedShadowColor = null;
        Ambient = null;
        ImpotantLightingColor = null;
    }

    static void Publish()
    {
        // Only null falls back, so black or an intensity of 0 goes out as it was set.
        Shader.Globals.Set(ambient, Ambient ?? Color.White);
        Shader.Globals.Set(important, ImpotantLightingColor ?? Color.White);
        Shader.Globals.Set(lighten, ShadowLightenIntensity ?? 0.54f);
        Shader.Globals.Set(baked, BakedShadowColor ?? new Color(0.04f, 0.15f, 0.2f));
    }
}
