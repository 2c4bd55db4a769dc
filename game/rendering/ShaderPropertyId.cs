/*
 * Looks up shader property ids once, when the class is first used, so that materials are set by
 * number; each string must match the property name in the shader.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>What many features set on the materials of their things.</summary>
public static class ShaderPropertyId
{
    public static readonly int _MainTex = Shader.Id("_MainTex");
    public static readonly int _Color = Shader.Id("_Color");
    public static readonly int _AddColor = Shader.Id("_AddColor");
    public static readonly int _AddColor_ForHightlight = Shader.Id("_AddColor_ForHightlight");
    public static readonly int _RimColor = Shader.Id("_RimColor");
    public static readonly int _Alpha = Shader.Id("_Alpha");
}
