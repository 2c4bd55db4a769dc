/*
 * Turns the names of values that engine code refers to into ids once, so that tables of values can
 * be searched by number instead of by text.
 */
namespace Engine.Rendering;

/// <summary>The names that the engine itself reads.</summary>
static class ShaderIds
{
    public static readonly int MainTexture = Shader.Id("_MainTex");
    public static readonly int MainTextureArea = Shader.Id("_MainTex_ST");
    public static readonly int Color = Shader.Id("_Color");
    public static readonly int Spotlight = Shader.Id("_Spotlight");
    public static readonly int MostTop = Shader.Id("_MostTop");
    public static readonly int RimColor = Shader.Id("_RimColor");
    public static readonly int CloudTexture = Shader.Id("_CloudTex");
}
