using System.Security.Cryptography;
using System.Text;
using Engine.Sound;

namespace Authoring;

/// <summary>Short marks by which builds tell whether something is as before.</summary>
static class Marks
{
    /// <summary>The libraries that draw and compress. The system's own ones change together.</summary>
    public static readonly string Tools = Of(
        string.Join('\n', new[] { typeof(Marks), typeof(SoundClip) }.SelectMany(type => type.Assembly.GetReferencedAssemblies())
            .Select(name => name.FullName)
            .Where(name => !name.StartsWith("System.", StringComparison.Ordinal))
            .Append(typeof(object).Assembly.FullName)
            .Order(StringComparer.Ordinal)));

    /// <summary>Authoring, game and engine as they were compiled.</summary>
    public static string Program => string.Join(
        ' ',
        new[] { typeof(Marks), typeof(AssetBundleResources), typeof(SoundClip) }.Select(type => type.Module.ModuleVersionId));

    public static string Of(string text) => Of(Encoding.UTF8.GetBytes(text));

    public static string Of(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));
}
