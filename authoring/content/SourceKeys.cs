using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Authoring;

/// <summary>
/// Tells from the source files whether a piece of content would come out as before. A file that declares content counts
/// for that content alone; every other file is a tool and counts for all content made with its folder. A recipe stands
/// for the files of its own folder.
/// </summary>
sealed class SourceKeys(string sources, ContentList list)
{
    /// <summary>To be raised when the engine writes an asset in another form.</summary>
    const string Format = "4";

    readonly HashSet<string> declaring = [.. list.Items.Select(i => i.File)];
    readonly ConcurrentDictionary<string, string> folders = new();
    readonly ConcurrentDictionary<string, bool> styled = new();
    readonly ConcurrentDictionary<string, string> files = new();

    public string KeyOf(ContentItem item)
    {
        var own = Path.GetRelativePath(sources, item.File).Split(Path.DirectorySeparatorChar)[0];
        var parts = new List<string> { Format, item.Path, KeyOfFile(item.File), item.Recipe?.Invoke() ?? "" };
        // Who names parts of the own folder means only those.
        var isPrecise = item.MadeWith.Any(folder => folder.StartsWith(own + "/", StringComparison.Ordinal));
        string[] around = item.Recipe is not null || isPrecise ? [] : styled.GetOrAdd(own, NamesStyle) ? [own, "style"] : [own];
        foreach (var folder in item.MadeWith.Concat(around).Distinct().Order(StringComparer.Ordinal))
            parts.Add(folders.GetOrAdd(folder, KeyOfTools));
        return Hash(string.Join('\n', parts));
    }

    /// <summary>A new colour of the interface is no reason to make all models anew.</summary>
    bool NamesStyle(string folder) => Directory.Exists(Path.Combine(sources, folder))
        && Directory.EnumerateFiles(Path.Combine(sources, folder), "*.cs", SearchOption.AllDirectories).Any(static f => File.ReadAllText(f).Contains("Style."));

    string KeyOfTools(string folder)
    {
        var alone = folder.EndsWith("/*", StringComparison.Ordinal);
        var path = Path.Combine(sources, alone ? folder[..^2] : folder);
        if (!Directory.Exists(path))
            return "";
        var tools = Directory.GetFiles(path, "*", alone ? SearchOption.TopDirectoryOnly : SearchOption.AllDirectories).Where(f => !declaring.Contains(f)).Order(StringComparer.Ordinal);
        return Hash(string.Join('\n', tools.Select(KeyOfFile)));
    }

    string KeyOfFile(string file) => files.GetOrAdd(file, static f => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(f))));

    public static string Hash(string text) => Hash(Encoding.UTF8.GetBytes(text));

    public static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));
}
