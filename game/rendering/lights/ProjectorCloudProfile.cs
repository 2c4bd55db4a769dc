using Engine.Rendering;

namespace Mewkin2;

/// <summary>The shadows of clouds that drift over an area.</summary>
public sealed class ProjectorCloudProfile : DataAsset
{
    public Texture? CloudTex;
    public Color CloudColor = new(0.73f, 0.70f, 0.87f);
    public float CloudScale = 0.03f;
    public float CloudStrength = 0.55f;
    public float CloudSpeed = 0.02f;

    public void Apply()
    {
        Shader.Globals.Set("_CloudTex", CloudTex);
        Shader.Globals.Set("_CloudColor", CloudColor);
        Shader.Globals.Set("_CloudScale", CloudScale);
        Shader.Globals.Set("_CloudStrength", CloudStrength);
        Shader.Globals.Set("_CloudSpeed", CloudSpeed);
    }
}
