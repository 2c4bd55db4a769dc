using System.Numerics;

namespace Engine.Rendering;

/// <summary>Blurs the world towards the top and the bottom of the picture, as in photographs of small models.</summary>
sealed class MewTiltShift(GraphicsDevice device, FullScreen fullScreen)
{
    const int Height = 320;

    /// <summary>Up to this height a picture is blurred in one go, into one half as fine.</summary>
    const int QuickBlurHeight = 720;

    /// <summary>How far from the sharp height, of the whole picture.</summary>
    const float BlurBegins = 0.2f, BlurComplete = 0.6f;

    static readonly int BlurTexture = Shader.Id("_BlurTex"), Values = Shader.Id("_TiltShift");

    readonly Blur softWorld = new(device, fullScreen, "Tilt shift");

    public static bool IsActive => Effects.Now.TiltShift > 0.001f;

    /// <summary>Lets a material show it when it brings the world onto the display.</summary>
    public void Dress(Material compose, RenderTexture world)
    {
        compose.Switch("TILTSHIFT", IsActive);
        if (!IsActive)
            return;
        var effects = Effects.Now;
        compose.Set(BlurTexture, world.Height <= QuickBlurHeight ? softWorld.RunAtOnce(world, Height / 2) : softWorld.Run(world, Height));
        compose.Set(Values, new Vector4(effects.Focus, BlurBegins, 1 / (BlurComplete - BlurBegins), effects.TiltShift));
    }
}
