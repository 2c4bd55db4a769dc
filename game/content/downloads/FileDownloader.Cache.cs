using System.Collections.Concurrent;
using System.IO.Enumeration;

namespace Vorneth;

public sealed partial class FileDownloader
{
    const int ListingAttempts = 5;

    /// <summary>
    /// The version of each file that was found in the cache before. Downloads forget what they replace, on other threads.
    /// </summary>
    readonly ConcurrentDictionary<string, string> checkedFileVersion = new();

    public string cacheDirectoryPath { get; }

    /// <summary>Names come from the server: one that leads out of the cache throws.</summary>
    public string GetFullFilePath(string relativeFilePath) => SafePath.Within(cacheDirectoryPath, relativeFilePath);

    public string GetFullFilePathWithVersion(string relativeFilePath, string version)
        => GetFullFilePath(GetFilePathWithVersion(relativeFilePath, version));

    public static string GetFilePathWithVersion(string relativeFilePath, string version) => $"{relativeFilePath}.{version}";

    /// <summary>Whether this version of the file is in the cache.</summary>
    public bool CheckCacheFileVersion(string relativeFilePath, string version)
    {
        if (checkedFileVersion.TryGetValue(relativeFilePath, out var known) && known == version)
            return true;
        try
        {
            if (!Caching.CheckExists(Caching.GetFullPath(relativeFilePath, version), version))
                return false;
        }
        catch (ArgumentException)
        {
            return false;
        }
        checkedFileVersion[relativeFilePath] = version;
        return true;
    }

    /// <summary>Deletes every version of the file. It may wait for the disk, so call it from the background.</summary>
    public void DeleteCacheFile(string relativeFilePath)
    {
        var folder = Path.GetDirectoryName(GetFullFilePath(relativeFilePath))!;
        if (Directory.Exists(folder))
        {
            foreach (var file in GetFiles(folder, Caching.GetFileNamePattern(relativeFilePath)))
                if (Caching.CheckFileName(relativeFilePath, Path.GetFileName(file)))
                    AtomicFile.Delete(file);
        }
        // Even if there was none: somebody else may have emptied the cache.
        checkedFileVersion.TryRemove(relativeFilePath, out _);
    }

    /// <summary>Empties the cache, which stays usable.</summary>
    public void RemoveCache()
    {
        RemoveAllCache();
        InitCacheDirectory();
    }

    public void RemoveCache(string relativePath)
    {
        RemoveDirectory(GetFullFilePath(relativePath));
        checkedFileVersion.Clear();
    }

    public void RemoveAllCache()
    {
        RemoveDirectory(cacheDirectoryPath);
        checkedFileVersion.Clear();
    }

    void InitCacheDirectory()
    {
        Directory.CreateDirectory(cacheDirectoryPath);
        try
        {
            // Galleries stay out of folders with this file.
            File.Open(Path.Combine(cacheDirectoryPath, ".nomedia"), FileMode.OpenOrCreate).Dispose();
            // Backups leave it out with this one.
            File.WriteAllText(Path.Combine(cacheDirectoryPath, "CACHEDIR.TAG"), "Signature: 8a477f597d28d172789f06886806bc55");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The cache works without it.
        }
    }

    /// <summary>Not every system's own search finds names with several dots.</summary>
    static string[] GetFiles(string folder, string pattern)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return Array.FindAll(
                    Directory.GetFiles(folder), file => FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileName(file)));
            }
            catch (IOException) when (attempt < ListingAttempts)
            {
                Thread.Sleep(500);
            }
        }
    }

    /// <summary>Deletes what it can: a file in use doesn't save the others.</summary>
    static void RemoveDirectory(string path)
    {
        if (!Directory.Exists(path))
            return;
        foreach (var file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
            Try(() => File.Delete(file));
        Try(() => Directory.Delete(path, recursive: true));

        static void Try(Action delete)
        {
            try
            {
                delete();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
            }
        }
    }
}
