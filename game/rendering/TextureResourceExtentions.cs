using System.Runtime.CompilerServices;
using Engine.Rendering;

namespace Mewkin2;

public static class TextureResourceExtentions
{
    /// <summary>Names a texture after who made it, its size and its kind, for whoever looks for memory.</summary>
    public static T WithAutoName<T>(
        this T texture, string? suffix = null, [CallerFilePath] string file = "",
        [CallerMemberName] string member = "") where T : Texture
    {
        var kind = texture is RenderTexture target
            ? $"{target.Format}{(target.HasDepth ? "+DS" : "")}"
            : texture.Pixels.Length > 0 ? "cpu/gpu" : "gpu";
        texture.Name = $"{Path.GetFileNameWithoutExtension(file)}.{member}.{(suffix is null ? "" : suffix + ":")}{texture.Width}x{texture.Height}:{kind}";
        return texture;
    }
}
