using System.Text;

namespace Mewkin2;

/// <summary>
/// The folder of built content: <c>packages/</c> with one file for each package, the manifest among them, and
/// <c>manifest.hash</c>, which names that manifest. While a part of it is still being made, <c>wanted</c> lists the packages
/// that somebody waits for.
/// </summary>
public sealed class BuiltContent(string folder)
{
    const string HashFile = "manifest.hash";

    readonly string wanted = Path.Combine(folder, "wanted");
    readonly Lock asking = new();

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

    /// <summary>Whether the manifest tells of packages that are still to be made.</summary>
    public bool IsUnfinished => File.Exists(wanted);

    /// <summary>Whoever makes content holds this file. The system frees it when they are killed.</summary>
    public string LockFile { get; } = Path.Combine(folder, ".lock");

    /// <summary>Whether somebody is at it right now.</summary>
    public bool IsBeingMade
    {
        get
        {
            try
            {
                using var free = new FileStream(LockFile, FileMode.Open, FileAccess.Read, FileShare.Read);
                return false;
            }
            catch (IOException error)
            {
                return error is not FileNotFoundException;
            }
        }
    }

    /// <summary>How many packages are there by now.</summary>
    public int CountMade() => Directory.EnumerateFiles(PackagesFolder, "*", SearchOption.AllDirectories).Count();

    public void BeginRest() => File.WriteAllText(wanted, "");

    public void EndRest() => File.Delete(wanted);

    /// <summary>Asks whoever makes the rest for this package before all others.</summary>
    public void Want(string packageName)
    {
        var path = Path.ChangeExtension(packageName, null);
        lock (asking)
            try
            {
                if (ReadWanted().Contains(path))
                    return;
                using var list = new FileStream(wanted, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
                list.Seek(0, SeekOrigin.End);
                list.Write(Encoding.UTF8.GetBytes(path + "\n"));
            }
            catch (FileNotFoundException)
            {
                // Everything has just been made.
            }
    }

    /// <summary>The paths that were asked for so far.</summary>
    public string[] ReadWanted() => IsUnfinished ? File.ReadAllLines(wanted) : [];

    public void WriteManifestHash(string hash) => AtomicFile.Write(Path.Combine(folder, HashFile), hash);
}
