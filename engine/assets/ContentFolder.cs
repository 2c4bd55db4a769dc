using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A folder of packages, one for each path, opened when first asked for, be it by a link. An asset's
/// path is its package's; inside, it has the last part of the path as its name.
/// </summary>
public sealed class ContentFolder(string folder)
{
    public const string Extension = ".ab";

    readonly ConcurrentDictionary<string, Lazy<Package?>> packages = new(StringComparer.OrdinalIgnoreCase);

    public string Folder { get; } = folder;

    public static string FileOf(string folder, string path) => SafePath.Within(folder, path.ToLowerInvariant() + Extension);

    public Package? Open(string path) => packages.GetOrAdd(path, p => new Lazy<Package?>(() => OpenFile(p))).Value;

    public T? Find<T>(string path) where T : Asset => Open(path)?.Load<T>(path[(path.LastIndexOf('/') + 1)..]);

    Package? OpenFile(string path)
    {
        var file = FileOf(Folder, path);
        return File.Exists(file) ? Package.Open(file) : null;
    }
}
