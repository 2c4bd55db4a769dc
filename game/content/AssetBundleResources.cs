using System.Diagnostics;
using Mewkin2;
using Vorneth.AssetBundles;
using Vorneth.AssetBundles.Manifest;
using Vorneth.FileDownload;

/// <summary>The game's way to all content: any asset by its path, from the cache or the content server.</summary>
public static class AssetBundleResources
{
    public const string ASSETBUNDLE_EXT = ".ab";
    public const string ASSETBUNDLE_VERSION = "01"; // the layout of the server's folders

    const string ContentPath = $"/assets/{ASSETBUNDLE_VERSION}/a/";

    static readonly Action<Holder, Exception?> completedGlobal = static (_, _) => ServiceLocator<IDownloadIndicator>.Instance?.SubShowCount();

    /// <summary>A folder of built content, to develop without downloads: <c>MEWKIN_LOCAL_CONTENT=build/content</c>.</summary>
    public static string LocalContent { get; set; } = AppSettings.Get("LOCAL_CONTENT", "");

    static AssetBundleResources() => SaveDataManager.DeletingCache += static () =>
    {
        if (Initialized)
            RemoveCache();
    };

    public static bool Initialized => AssetBundleLoader.Initialized;

    /// <summary>For moments when a long frame does no harm: everything on the device is loaded at once.</summary>
    public static bool ForceSync
    {
        get => AssetBundleLoader.ForceSync;
        set => AssetBundleLoader.ForceSync = value;
    }

    public static void Initialize()
    {
        if (Initialized)
            return;
        AssetBundleLoader.Initialize(CreateConfig());
        ServiceLocator<IContentLoader>.Bind(new ContentLoader());
    }

    /// <summary>Loads the manifest that the server named last.</summary>
    public static async Task<IManifest?> LoadManifest()
    {
        if (ServiceLocator<INetworkManager>.Instance?.ManifestHash is { } hash)
            AssetBundleLoader.SetManifestVersion(GetCustomManifestAssetName(hash), hash);
        return await AssetBundleLoader.LoadManifest();
    }

    /// <summary>
    /// The asset is taken out of its package within a frame, so that it is there as soon as the package is. Fails when
    /// there is no such asset.
    /// </summary>
    /// <param name="onCacheHolder">Receives the path and the package's holder, to keep it and release it.</param>
    public static async IFuture<T> Load<T>(
        string assetPath, Priority priority = Priority.Normal, Action<string, Holder>? onCacheHolder = null) where T : Asset
    {
        var holder = await LoadPackage(assetPath, priority);
        onCacheHolder?.Invoke(assetPath, holder);
        return holder.LoadAsset(PathToAssetName(assetPath), typeof(T)) as T ?? throw Missing<T>(assetPath);
    }

    /// <summary>As <see cref="Load{T}"/>, but the asset is read in the background.</summary>
    public static IFuture<T> LoadAsync<T>(
        string assetPath, Priority priority = Priority.Normal, Action<string, Holder>? onCacheHolder = null) where T : Asset
        => TakeAsync<T>(assetPath, priority, onCacheHolder).Concat(asset => asset ?? throw Missing<T>(assetPath));

    /// <summary>For what may be missing: gives none then, and still fails for what can't be fetched or read.</summary>
    public static IFuture<T?> FindAsync<T>(string assetPath, Priority priority = Priority.Normal) where T : Asset
        => !Has(assetPath) ? Future.From<T?>(null) : TakeAsync<T>(assetPath, priority, null);

    /// <summary>False when the manifest knows no such asset, or the folder that takes its place.</summary>
    public static bool Has(string assetPath) => AssetBundleLoader.Impl?.GetManifest() is { } manifest
        ? manifest.Has(assetPath + ASSETBUNDLE_EXT)
        : LocalContent == "" || File.Exists(new BuiltContent(LocalContent).FileOf(assetPath + ASSETBUNDLE_EXT));

    /// <summary>Whether the device has the asset's package as it is now.</summary>
    public static bool IsCached(string assetPath) => AssetBundleLoader.IsCached(assetPath + ASSETBUNDLE_EXT);

    public static void RemoveCache() => AssetBundleLoader.RemoveCache();

    /// <summary>Ends all loads and closes all packages. <see cref="Initialize"/> begins anew.</summary>
    /// <param name="unloadAll">Destroys what was loaded, too.</param>
    public static IFuture<bool> Abort(bool unloadAll) => AssetBundleLoader.Abort(unloadAll);

    /// <summary>An asset is called like its package: the last part of the path.</summary>
    public static string PathToAssetName(string assetPath) => Path.GetFileNameWithoutExtension(assetPath);

    public static string GetCustomManifestAssetName(string hash) => $"custom_manifest/{hash}_custom_manifest";

    public static string GetCustomManifestName() => DefaultCustomManifestDataAsset.AssetName;

    static async IFuture<T?> TakeAsync<T>(string assetPath, Priority priority, Action<string, Holder>? onCacheHolder) where T : Asset
    {
        var holder = await LoadPackage(assetPath, priority);
        onCacheHolder?.Invoke(assetPath, holder);
        return await holder.LoadAssetAsync<T>(PathToAssetName(assetPath));
    }

    static BundleLoading LoadPackage(string assetPath, Priority priority)
    {
        if (!Initialized)
            throw new NoManifestException(assetPath);
        // Whoever asks makes do without it, so that nobody would notice.
        if (!Has(assetPath))
            Faults.Report($"there is no '{assetPath}':\n{Callers.Tell(new StackTrace(1))}");
        var loading = AssetBundleLoader.Load(assetPath, priority);
        if (AssetBundleLoader.Impl!.GetManifest() is not null && !IsCached(assetPath)
            && ServiceLocator<IDownloadIndicator>.Instance is { } indicator)
        {
            indicator.AddShowCount();
            loading.Completed += completedGlobal;
        }
        return loading;
    }

    static FileNotFoundException Missing<T>(string assetPath) => new($"there is no {typeof(T).Name} '{assetPath}'");

    static AssetBundleLoaderConfig CreateConfig()
    {
        var config = AssetBundleLoaderConfig.CreateDefault();
        config.BundleExt = config.ManifestExt = ASSETBUNDLE_EXT;
        config.FileDownloaderConfig.StillMade = static made =>
        {
            if (AssetBundleLoader.Impl?.GetManifest() is { } manifest)
                ServiceLocator<IDownloadIndicator>.Instance?.ShowMaking(made, manifest.GetAllAssetBundles().Length);
        };
        config.FileDownloaderConfig.DiskFull = static () => ServiceLocator<IDownloadIndicator>.Instance?.ShowDiskFull();
        if (LocalContent != "")
        {
            config.BundleEnvironmentType = BundleEnvironmentType.Editor;
            config.StreamingAssetsPrefix = new BuiltContent(LocalContent).PackagesFolder;
        }
        else if (ServiceLocator<INetworkManager>.Instance?.Settings is { } settings)
            config.AssetBaseUrl = (settings.ImageHost == "" ? settings.AssetBaseUri : DevelopmentHost + settings.ImageHost) + ContentPath;
        return config;
    }

    static string DevelopmentHost => AppSettings.Get("CONTENT_HOSTS", "https://");

    sealed class ContentLoader : IContentLoader
    {
        bool IContentLoader.Has(string path) => Has(path);
        IFuture<T> IContentLoader.LoadAsync<T>(string path) => AssetBundleResources.LoadAsync<T>(path);
        IFuture<T?> IContentLoader.FindAsync<T>(string path) where T : class => AssetBundleResources.FindAsync<T>(path);
    }
}
