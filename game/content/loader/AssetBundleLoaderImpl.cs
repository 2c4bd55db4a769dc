/*
 * Turns requests for a package into an open package with its dependencies, sharing the work
 * between requests for the same name and version. LoadImpl settles what needs no loading; Load
 * then answers from m_LoadedAssetBundles, joins a request in m_ScheduledToLoad, or makes a new one
 * and has the holder manager open the package and its dependencies. SuccessRequest and FailRequest
 * take the request out of the schedule again. OnLateUpdate drives the loading and closes what
 * Release has queued. Once m_Aborted is set, new requests fail and the late pass does nothing
 * more.
 */
using System.Collections;
using System.Text;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>
/// Loads packages with all they depend on. Works in the late pass, after the screens have asked for what they need, and
/// waits a moment there for what is on the device already: most of it arrives within the same frame.
/// </summary>
[FrameOrder(0, Late = 901)]
public sealed partial class AssetBundleLoaderImpl : Component
{
    /// <summary>
    /// The key holds name and version, so after a change of manifest two versions of one package
    /// can be loaded side by side.
    /// </summary>
    readonly Dictionary<BundleKey, HolderRoot> m_LoadedAssetBundles = new(512);
    readonly Dictionary<BundleKey, RequestInfo> m_ScheduledToLoad = new(512);
    /// <summary>
    /// Filled by Release from any thread and emptied in the late pass, both under m_LockRoot. A key
    /// in here is only a candidate: Unload checks the count again.
    /// </summary>
    readonly List<BundleKey> m_UnloadList = new(64);
    readonly Lock m_LockRoot = new();
    readonly BackgroundWork background = new();
    BundleHolderManager m_HolderManager = null!;
    RetryController m_Retry = null!;
    /// <summary>
    /// Volatile because Release reads it on other threads. It is set once and not reset.
    /// </summary>
    volatile bool m_Aborted;

    public AssetBundleLoaderConfig Config { get; private set; } = null!;
    public BundleEnvironment Environment { get; private set; } = null!;
    public FileDownloader Downloader { get; private set; } = null!;

    public int TotalLoadCount { get; private set; }
    public int TotalUnloadCount { get; private set; }
    public int LoadedCount => m_LoadedAssetBundles.Count;

    /// <summary>Packages on the device, assets and scenes are loaded at once, however long the frame takes.</summary>
    public bool ForceSync { get; set; }

    public static AssetBundleLoaderImpl Create(AssetBundleLoaderConfig config)
    {
        // Comes first because it throws for an unknown environment type, and then no scene object
        // is left behind.
        var environment = BundleEnvironment.Create(config);
        var loader = new SceneObject(nameof(AssetBundleLoader)) { KeepAcrossScenes = true }.Add<AssetBundleLoaderImpl>();
        loader.Config = config;
        loader.Environment = environment;
        loader.Downloader = new FileDownloader(config.FileDownloaderConfig);
        loader.m_HolderManager = new BundleHolderManager(loader, config.Concurrency);
        loader.m_Retry = new RetryController(loader, config.Retry);
        return loader;
    }

    public BundleLoading LoadBundle(string name, Priority priority) => LoadImpl(isManifest: false, name, priority);

    /// <summary>Whether the device has the package in this version, or in the manifest's.</summary>
    public bool IsCached(string name, string version = "")
        => !Environment.RequireManifest || Downloader.CheckCacheFileVersion(name, version == "" ? GetAssetBundleVersion(name) : version);

    public void DeleteCache(string name) => Downloader.DeleteCacheFile(name);

    /// <summary>
    /// A custom creator may return null for single paths; these get the address of the environment.
    /// </summary>
    public string CreateUrl(string path, string hash)
        => Config.CustomUrlCreator?.Invoke(path, hash) ?? Environment.CreateUrl(this, path, hash);

    public int GetNumberOfProcessings() => m_HolderManager.NumOfProcessings;
    public int GetNumberOfDownloads(bool includeSchedules) => m_HolderManager.GetNumberOfDownloads(includeSchedules);

    /// <summary>Name, version and size of what is loaded, a line each.</summary>
    public void BuildLoadedList(StringBuilder builder)
    {
        foreach (var root in m_LoadedAssetBundles.Values)
            builder.Append($"{root.Name}:{root.Hash}:{m_Manifest?.GetAssetBundleSize(root.Name) ?? 0}\n");
    }

    /// <summary>
    /// The order of the checks matters: an environment that hands out empty holders has no
    /// manifest, so it must be asked before the manifest is missed. The extension is added first,
    /// so that a name with and without it leads to the same key.
    /// </summary>
    internal BundleLoading LoadImpl(bool isManifest, string name, Priority priority, int autoRetryCount = 0)
    {
        var loading = new BundleLoading();
        name = WithExtension(name, isManifest ? Config.ManifestExt : Config.BundleExt);
        if (m_Aborted)
            loading.Fail(new AbortLoadingException(name));
        else if (Environment.RequestEmptyHolder(name) is { } holder)
            loading.Success(holder);
        else if (m_Manifest is null && !isManifest)
            loading.Fail(new NoManifestException(name));
        else
            Load(
                loading, isManifest, new BundleKey(name, isManifest ? m_CurrentManifestVersion : GetAssetBundleVersion(name)),
                priority, autoRetryCount);
        return loading;
    }

    /// <summary>
    /// Expects a full name with extension. The loading is answered at once if the package is
    /// loaded, and otherwise when the request it joins ends.
    /// </summary>
    void Load(BundleLoading loading, bool isManifest, BundleKey key, Priority priority, int autoRetryCount)
    {
        if (m_LoadedAssetBundles.TryGetValue(key, out var root))
        {
            // Whoever receives the holder may release it at once.
            root.AddRef();
            loading.Success(root.Duplicate());
            root.Release();
            return;
        }
        // A smaller priority value is more urgent. A late joiner can only speed the shared request
        // up, never slow it down for those who came before.
        if (m_ScheduledToLoad.TryGetValue(key, out var request))
        {
            request.Join(loading);
            if (priority < request.Priority)
                ChangePriority(request, priority);
            return;
        }
        var dependencies = DependenciesOf(key.Name);
        request = new RequestInfo(this, key, dependencies.Length, priority, autoRetryCount, isManifest);
        request.Join(loading);
        // Must be in the table, with its loading joined, before the manager is called: for
        // packages that are open already it calls back within LoadBundle.
        m_ScheduledToLoad.Add(key, request);
        // Only the manifest itself gets this far without a manifest. It then has no dependencies,
        // and its checksum is the one given to SetManifestVersion.
        m_HolderManager.LoadBundle(
            key, m_Manifest?.GetAssetBundleCrc(key.Name) ?? m_CurrentManifestCrc, request.TriggerMainBundle,
            request.TriggerError, priority);
        foreach (var name in dependencies)
            LoadNeeded(name, request);
    }

    /// <summary>
    /// Needs a manifest. The package reports to TriggerDepBundle instead of TriggerMainBundle,
    /// while an error of either kind goes to the same TriggerError.
    /// </summary>
    internal void LoadNeeded(string name, RequestInfo request)
        => m_HolderManager.LoadBundle(
            KeyOf(name), m_Manifest!.GetAssetBundleCrc(name), request.TriggerDepBundle, request.TriggerError, request.Priority);

    /// <summary>Whether the package was still to be made when the manifest was written.</summary>
    internal bool IsPromised(string name) => m_Manifest is { } manifest && manifest.Has(name) && manifest.GetAssetBundleSize(name) == 0;

    /// <summary>The packages of the content server that a package links to, with all that the manifest knows these to need.</summary>
    internal IEnumerable<string> NeedsOf(Package package)
        => package.Needs.Select(path => WithExtension(path, Config.BundleExt)).Where(m_Manifest!.Has)
            .SelectMany(name => DependenciesOf(name).Prepend(name));

    /// <summary>
    /// Passed on to the dependencies too, since an urgent package would otherwise wait for less
    /// urgent ones. The manager ignores those that are open already or at least as urgent.
    /// </summary>
    void ChangePriority(RequestInfo request, Priority priority)
    {
        request.Priority = priority;
        m_HolderManager.ChangePriority(request.Key, priority);
        foreach (var name in DependenciesOf(request.Name))
            m_HolderManager.ChangePriority(KeyOf(name), priority);
    }

    BundleKey KeyOf(string name) => new(name, GetAssetBundleVersion(name));

    /// <summary>Packages that need each other each count themselves among what they need.</summary>
    internal string[] DependenciesOf(string name)
        => m_Manifest is null ? [] : [.. m_Manifest.GetAllDependencies(name).Where(other => other != name)];

    static string WithExtension(string name, string extension)
        => name.EndsWith(extension, StringComparison.Ordinal) ? name : name + extension;

    internal void SuccessRequest(RequestInfo request, HolderRoot root)
    {
        TotalLoadCount++;
        m_ScheduledToLoad.Remove(request.Key);
        m_LoadedAssetBundles[request.Key] = root;
    }

    internal void FailRequest(RequestInfo request) => m_ScheduledToLoad.Remove(request.Key);

    /// <summary>
    /// After an abort no retry is scheduled, as no late pass would carry it out.
    /// </summary>
    internal bool ScheduleRetry(AssetBundleLoaderException error, RequestInfo request)
        => !m_Aborted && m_Retry.ScheduleRetry(error, request);

    /// <summary>Nobody holds this package any more. From any thread.</summary>
    internal void Release(BundleKey key)
    {
        // The abort unloads all open packages itself, so nothing needs to be queued any more.
        if (m_Aborted)
            return;
        lock (m_LockRoot)
            m_UnloadList.Add(key);
    }

    protected override void OnLateUpdate()
    {
        HotReload();
        background.BeginFrame();
        // Each pass may start background work, and EndsSoon asks for another pass if some of it
        // ends within 2 ms of BeginFrame. Reading that is done after 1 ms is thus finished in this
        // frame; what takes 5 ms waits for a later one.
        do
        {
            // Checked in each pass, since a callback in the pass before may have called Abort.
            if (m_Aborted)
                return;
            Unload();
            m_HolderManager.Update();
            StepAssetLoads();
        }
        while (background.EndsSoon());
    }

    /// <summary>
    /// Only loaded packages are reloaded; a dirty one that isn't loaded is skipped.
    /// </summary>
    void HotReload()
    {
        if (!BundleRequestProxyHolder.IsAvailable)
            return;
        var proxy = BundleRequestProxyHolder.Proxy;
        foreach (var name in proxy.GetDirtyBundles())
            if (m_LoadedAssetBundles.TryGetValue(KeyOf(WithExtension(name, Config.BundleExt)), out var root))
                root.HotReload(proxy);
    }

    void Unload()
    {
        lock (m_LockRoot)
        {
            foreach (var key in m_UnloadList)
            {
                // Between Release and this pass someone may have taken the package again, and then
                // it stays. A key that was queued twice is no longer found the second time, so it
                // is cleared and counted once.
                if (!m_LoadedAssetBundles.TryGetValue(key, out var root) || root.RefCount > 0)
                    continue;
                root.Clear();
                m_LoadedAssetBundles.Remove(key);
                TotalUnloadCount++;
            }
            m_UnloadList.Clear();
        }
    }

    /// <summary>
    /// The flag is set before the routine starts, so requests made from now on fail at once. The
    /// future succeeds when all is unloaded.
    /// </summary>
    public IFuture<bool> Abort(bool unloadAll)
    {
        m_Aborted = true;
        return Future.StartRoutine<bool>(this, future => AbortRoutine(future, unloadAll));
    }

    IEnumerator AbortRoutine(IFuture<bool> future, bool unloadAll)
    {
        Downloader.Abort();
        // Copied and cleared first, because the error callbacks may reach the table through
        // FailRequest, and changing it while it is enumerated would throw.
        RequestInfo[] pending = [.. m_ScheduledToLoad.Values];
        m_ScheduledToLoad.Clear();
        foreach (var request in pending)
            request.TriggerError(new AbortLoadingException(request.Name));
        FailAssetLoads();
        // Running requests must have stopped before the open packages are collected, or one that
        // opens late would be missed.
        yield return m_HolderManager.Abort();
        m_LoadedAssetBundles.Clear();
        // Taken before Clear, which empties the table these come from.
        var loaded = m_HolderManager.GetAllHolders();
        m_HolderManager.Clear();
        foreach (var root in loaded)
            root.Unload(unloadAll);
        lock (m_LockRoot)
            m_UnloadList.Clear();
        // The manager is empty by now, so OnDestroy finds nothing to unload a second time.
        Owner.Destroy();
        future.Success(true);
    }

    /// <summary>
    /// Covers destruction without Abort: packages are closed right away, without waiting for
    /// running requests or telling those who asked.
    /// </summary>
    protected override void OnDestroy()
    {
        m_Aborted = true;
        Downloader.Abort();
        foreach (var root in m_HolderManager.GetAllHolders())
            root.Unload();
    }
}
