namespace Engine.Rendering;

/// <summary>
/// The blurred picture behind a screen. Graphics whose material has a "_Depth" above 0 show it in place of what lies
/// beneath them.
/// </summary>
sealed class Backdrop(GraphicsDevice device)
{
    const int Height = 130;

    static readonly int Depth = Shader.Id("_Depth");

    readonly Blur blur = new(device, new FullScreen(device), "Backdrop");

    public static readonly int Texture = Shader.Id("_BackdropTex");
    public static readonly ulong Keyword = Keywords.Bit("BACKDROP");

    public static bool IsWanted(Material material) => material.GetVector(Depth).X > 0;

    /// <summary>What a picture shows so far; it stays the target.</summary>
    public RenderTexture Take(RenderTexture picture)
    {
        var taken = blur.Run(picture, Height, rounds: 2);
        device.SetTarget(picture);
        return taken;
    }
}
