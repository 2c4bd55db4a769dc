namespace Mewkin2;

/// <summary>
/// The folder of built content: <c>packages/</c> with one file for each package, the manifest among them, and
/// <c>manifest.hash</c>, which names that manifest.
/// </summary>
public sealed class BuiltContent(string folder)
{
    const string HashFile = "manifest.hash";

    /// <summary><c>MEWKIN_CONTENT</c> names the folder; otherwise it is build/content next to the program or further up.</summary>
    public static string? FindFolder()
    {
        if (AppSettings.Get("CONTENT", "") is { Length: > 0 } named)
            return named;
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Path.Combine(at.FullName, "build", "content") is var folder && Directory.Exists(folder))
                return folder;
        return null;
    }

    public string PackagesFolder { get; } = Path.Combine(folder, "packages");

    /// <summary>What the server tells its clients; it changes whenever any package does. Fails while nothing was built.</summary>
    public string ManifestHash => File.ReadAllText(Path.Combine(folder, HashFile));

    /// <param name="packageName">As in the manifest and in addresses, with its extension. A name that leads elsewhere throws.</param>
    public string FileOf(string packageName) => ContentFolder.FileOf(PackagesFolder, Path.ChangeExtension(packageName, null));

    public void WriteManifestHash(string hash) => AtomicFile.Write(Path.Combine(folder, HashFile), hash);
}
