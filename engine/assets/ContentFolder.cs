using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A folder of packages, one for each path, opened when first asked for together with those they link to. An asset's
/// path is its package's; inside, it has the last part of the path as its name.
/// </summary>
public sealed class ContentFolder(string folder)
{
    public const string Extension = ".ab";

    readonly ConcurrentDictionary<string, Lazy<Package?>> packages = new(StringComparer.OrdinalIgnoreCase);

    public string Folder { get; } = folder;

    public static string FileOf(string folder, string path) => Path.Combine(folder, path.ToLowerInvariant() + Extension);

    public Package? Open(string path) => packages.GetOrAdd(path, p => new Lazy<Package?>(() => OpenFile(p))).Value;

    public T? Find<T>(string path) where T : Asset => Open(path)?.Load<T>(path[(path.LastIndexOf('/') + 1)..]);

    Package? OpenFile(string path)
    {
        var file = FileOf(Folder, path);
        if (!File.Exists(file))
            return null;
        var package = Package.Open(file);
        foreach (var needed in package.Needs)
            Assets.OpenNeeded(needed);
        return package;
    }
}
