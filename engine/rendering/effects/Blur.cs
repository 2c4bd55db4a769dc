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
        Shrink(source, height, threshold, isFar: source.Height > 4 * height, reach: 1);
        var width = ping.Width;
        pong.Resize(width, height);
        for (var i = 0; i < rounds; i++)
        {
            smear.MainTexture = ping;
            Draw(smear, pong, new Vector2(1f / width, 0));
            smear.MainTexture = pong;
            Draw(smear, ping, new Vector2(0, 1f / height));
        }
        return ping;
    }

    /// <summary>
    /// Each pixel of the copy takes in some of its neighbours' share, and nothing is
    /// smeared. For a source at most five times as high.
    /// </summary>
    public RenderTexture RunAtOnce(RenderTexture source, int height)
    {
        Shrink(source, height, 0, isFar: true, reach: 2.4f);
        return ping;
    }

    void Shrink(RenderTexture source, int height, float threshold, bool isFar, float reach)
    {
        ping.Resize(Math.Max(1, (int)MathF.Round((float)source.Width / source.Height * height)), height);
        shrink.Enable("FIRST");
        shrink.MainTexture = source;
        shrink.Set(Threshold, threshold);
        shrink.Switch("FAR", isFar);
        Draw(shrink, ping, new Vector2(reach / ping.Width, reach / height));
    }

    void Draw(Material material, RenderTexture into, Vector2 step)
    {
        material.Set(Step, new Vector4(step, 0, 0));
        device.SetTarget(into);
        fullScreen.Draw(material);
    }
}
