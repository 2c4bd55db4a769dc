using System.Numerics;

namespace Engine.Rendering;

/// <summary>A small, soft copy of a picture.</summary>
sealed class Blur(GraphicsDevice device, FullScreen fullScreen, string name)
{
    static readonly int Step = Shader.Id("_Step"), Threshold = Shader.Id("_Threshold");

    readonly RenderTexture ping = new(8, 8, depth: false) { Name = name + " ping" };
    readonly RenderTexture pong = new(8, 8, depth: false) { Name = name + " pong" };
    readonly Material shrink = new("Blur"), smear = new("Blur");

    /// <param name="source">What to copy.</param>
    /// <param name="height">The copy's height in pixels.</param>
    /// <param name="threshold">Leaves out colours whose red, green and blue sum up to less.</param>
    /// <param name="rounds">How often it is smeared; more is softer.</param>
    public RenderTexture Run(RenderTexture source, int height, float threshold = 0, int rounds = 1)
    {
        var width = Math.Max(1, (int)MathF.Round((float)source.Width / source.Height * height));
        ping.Resize(width, height);
        pong.Resize(width, height);
        shrink.Enable("FIRST");
        shrink.MainTexture = source;
        shrink.Set(Threshold, threshold);
        shrink.Switch("FAR", source.Height > 4 * height);
        Draw(shrink, ping, new Vector2(1f / width, 1f / height));
        for (var i = 0; i < rounds; i++)
        {
            smear.MainTexture = ping;
            Draw(smear, pong, new Vector2(1f / width, 0));
            smear.MainTexture = pong;
            Draw(smear, ping, new Vector2(0, 1f / height));
        }
        return ping;
    }

    void Draw(Material material, RenderTexture into, Vector2 step)
    {
        material.Set(Step, new Vector4(step, 0, 0));
        device.SetTarget(into);
        fullScreen.Draw(material);
    }
}
