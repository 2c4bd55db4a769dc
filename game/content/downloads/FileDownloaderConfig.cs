using Vorneth.Net;

namespace Vorneth.FileDownload;

public sealed class FileDownloaderConfig
{
    const string CachePathSuffix = "cache";

    FileDownloaderConfig() { }

    /// <summary>Called once for each downloader.</summary>
    public Func<CachingStrategy> Caching { get; set; } = CachingStrategy.EmbeddedVersionToName;

    /// <summary>Called once for each file.</summary>
    public Func<DownloadMethod> Method { get; set; } = DownloadMethod.WebRequestCacheFileDownload;

    /// <summary>The cache's folder below <see cref="RootDirectory"/>.</summary>
    public string Directory { get; set; } = "caches";

    public string RootDirectory { get; set; } = "";

    /// <summary>Transfers at once.</summary>
    public int Concurrency { get; set; } = 5;

    /// <summary>How often a file is tried again before its request fails.</summary>
    public int AutoRetry { get; set; }

    /// <summary>Seconds without any progress after which a transfer fails.</summary>
    public float Timeout { get; set; } = 30;

    public bool UseCacheDir { get; private init; }

    /// <summary>Which servers to trust; none for the standard.</summary>
    public CertificateHandler? CertificateHandler { get; set; }

    /// <summary>Told how many files the server has made, while it is asked for one that it is still making.</summary>
    public Action<int>? StillMade { get; set; }

    /// <summary>Told of every file that didn't fit on this device any more.</summary>
    public Action? DiskFull { get; set; }

    /// <param name="useCacheDir">The system may delete the cache when it needs room.</param>
    public static FileDownloaderConfig CreateDefault(bool useCacheDir = false) => new()
    {
        UseCacheDir = useCacheDir,
        RootDirectory = Path.Combine(useCacheDir ? Path.GetTempPath() : AppFolders.Data, CachePathSuffix),
    };
}
