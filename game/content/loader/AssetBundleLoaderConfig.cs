using Vorneth.AssetBundles.Manifest;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

public sealed class AssetBundleLoaderConfig
{
    AssetBundleLoaderConfig(FileDownloaderConfig downloads) => FileDownloaderConfig = downloads;

    public FileDownloaderConfig FileDownloaderConfig { get; set; }

    /// <summary>Packages that are downloaded or opened at once.</summary>
    public int Concurrency { get; set; } = 5;

    public Retry Retry { get; set; } = Retry.Auto(3);

    /// <summary>Appended to the names of packages that lack it.</summary>
    public string BundleExt { get; set; } = ".ab";
    public string ManifestExt { get; set; } = "";

    public string AssetBaseUrl { get; set; } = "";

    public BundleEnvironmentType BundleEnvironmentType { get; set; } = BundleEnvironmentType.Network;

    /// <summary>The content beside the program, for environments that read it there.</summary>
    public string StreamingAssetsPrefix { get; set; } = "content";
    public string PlatformPrefix { get; set; } = "a/";

    public LoadingMethodCreator Method { get; set; } = LoadingMethod.Default;

    /// <summary>Takes the manifest of that name out of its package.</summary>
    public Func<string, Holder, IManifest?> ManifestCreator { get; set; } = static (name, package)
        => package.LoadAsset(DefaultCustomManifestDataAsset.AssetName) is DefaultCustomManifestDataAsset manifest
            ? manifest.CreateManifest(name)
            : null;

    /// <summary>Reads the manifest of that name from a plain file instead.</summary>
    public Func<string, string, IManifest?>? ManifestLoader { get; set; }

    /// <summary>Makes the address of a package from its name and version, instead of the environment.</summary>
    public Func<string, string, string>? CustomUrlCreator { get; set; }

    public static AssetBundleLoaderConfig CreateDefault(bool useCacheDir = false) => new(FileDownloaderConfig.CreateDefault(useCacheDir));
}
