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

    /// <summary>From here on they are whole, on the camera's way from its nearest place, 0, to its farthest, 1.</summary>
    public float WholeFrom = 0.3f;

    public void Apply()
    {
        Shader.Globals.Set("_CloudTex", CloudTex);
        Shader.Globals.Set("_CloudColor", CloudColor);
        Shader.Globals.Set("_CloudScale", CloudScale);
        Shader.Globals.Set("_CloudSpeed", CloudSpeed);
        Follow(cameraRate: 1f);
    }

    /// <summary>Each frame: from close by a cloud would only dull the face that the player looks at.</summary>
    public void Follow(float cameraRate)
        => Shader.Globals.Set("_CloudStrength", CloudStrength * Math.Clamp(cameraRate / WholeFrom, 0f, 1f));
}
