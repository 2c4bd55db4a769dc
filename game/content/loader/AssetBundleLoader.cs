using System.Text;
using Vorneth.FileDownload;
using Vorneth.Logging;

namespace Vorneth.AssetBundles;

/// <summary>The way to the process's one loader of packages.</summary>
public static class AssetBundleLoader
{
    static AssetBundleLoaderImpl? impl;

    /// <summary>None before <see cref="Initialize"/> and after an abort.</summary>
    public static AssetBundleLoaderImpl? Impl => impl is { IsGone: false } ? impl : null;

    public static LogContext Log { get; } = LibraryLogs.Context.CreateContext("assetbundle", LogForwardMode.Mixed);

    public static bool Initialized => Impl is not null;

    public static bool ForceSync
    {
        get => Impl is { ForceSync: true };
        set
        {
            if (Impl is { } loader)
                loader.ForceSync = value;
        }
    }

    static AssetBundleLoaderImpl Loader => Impl ?? throw new InvalidOperationException("there is no content loader");

    public static void Initialize(AssetBundleLoaderConfig config) => impl = Impl ?? AssetBundleLoaderImpl.Create(config);

    public static bool SetManifestVersion(string manifestVersion, uint crc = 0)
        => SetManifestVersion(manifestVersion, manifestVersion, crc);

    /// <inheritdoc cref="AssetBundleLoaderImpl.SetManifestVersion"/>
    public static bool SetManifestVersion(string manifestName, string manifestVersion, uint crc = 0)
        => Loader.SetManifestVersion(manifestName, manifestVersion, crc);

    public static AssetLoading<IManifest?> LoadManifest() => Loader.LoadManifest();

    public static BundleLoading Load(string name, Priority priority = Priority.Normal) => Loader.LoadBundle(name, priority);

    /// <param name="hashString">The version; the manifest's when it is left out.</param>
    public static bool IsCached(string assetbundleName, string hashString = "") => Loader.IsCached(assetbundleName, hashString);

    public static void RemoveCache() => Loader.Downloader.RemoveCache();

    /// <summary>Fails what is pending, closes all packages, and ends the loader.</summary>
    public static IFuture<bool> Abort(bool unloadAll = true) => Loader.Abort(unloadAll);

    public static IFuture<bool> SafeRemoveCache(bool unloadAll = true)
    {
        var downloader = Loader.Downloader;
        return Loader.Abort(unloadAll).ObserveSuccess(_ => downloader.RemoveAllCache());
    }

    /// <inheritdoc cref="AssetBundleLoaderBasePreDownloadExtensions.PreDownload"/>
    public static PreDownloadContext PreDownload(IEnumerable<string> names, Priority priority = Priority.Normal, bool promised = false)
        => Loader.PreDownload(names, priority, promised);

    /// <inheritdoc cref="AssetBundleLoaderBasePreDownloadExtensions.GetPreDownloadSize"/>
    public static long GetPreDownloadSize(IEnumerable<string> names) => Loader.GetPreDownloadSize(names);

    public static int GetNumberOfProcessings() => Impl?.GetNumberOfProcessings() ?? 0;
    public static int GetNumberOfDownloads(bool includeSchedules = true) => Impl?.GetNumberOfDownloads(includeSchedules) ?? 0;

    [PerfSnapshot("asset-bundle-loader", "CurrentLoadeds", "ロード済みバンドル数")]
    public static int GetLoadeds() => Impl?.LoadedCount ?? -1;

    [PerfSnapshot("asset-bundle-loader", "TotalLoadCount", "総ロード回数")]
    public static int GetTotalLoadCount() => Impl?.TotalLoadCount ?? -1;

    [PerfSnapshot("asset-bundle-loader", "TotalUnloadCount", "総アンロード回数")]
    public static int GetTotalUnloadCount() => Impl?.TotalUnloadCount ?? -1;

    public static void BuildLoadedList(StringBuilder builder) => Impl?.BuildLoadedList(builder);
}
