/*
 * Carries one package from request to open package and tells all who wait for it. StartLoading
 * picks a loading method, Update is called until that has finished, and the result arrives through
 * SetBundle and TriggerSuccess, or through TriggerError. Both triggers first bring the manager's
 * tables up to date and only then call the callbacks.
 */
using System.Collections;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>One package on its way into memory, for however many requests.</summary>
public sealed class BundleRequestInfo
{
    readonly BundleHolderManager m_Parent;
    LoadingMethod? m_Method;

    internal BundleRequestInfo(BundleHolderManager parent, BundleKey key, uint crc, Priority priority, int subPriority)
    {
        // Parent and key must be set first: Loader, Name and Hash, used for the path and the cache
        // check below, read them.
        m_Parent = parent;
        Key = key;
        Crc = crc;
        Priority = priority;
        SubPriority = subPriority;
        Path = Loader.CreateUrl(Name, Hash);
        Cached = Loader.IsCached(Name, Hash);
    }

    internal BundleKey Key { get; }
    internal Action<BundleHolderRoot>? OnLoaded { get; set; }
    internal Action<AssetBundleLoaderException>? OnError { get; set; }

    public AssetBundleLoaderImpl Loader => m_Parent.Loader;
    public string Name => Key.Name;
    public string Hash => Key.Hash;

    /// <summary>Where it is downloaded from.</summary>
    public string Path { get; }

    public uint Crc { get; }
    public Priority Priority { get; private set; }
    public int SubPriority { get; private set; }

    /// <summary>It was on the device when it was asked for.</summary>
    public bool Cached { get; }

    /// <summary>None until it is open, and if that failed.</summary>
    public Package? Bundle { get; private set; }

    public void SetBundle(Package package) => Bundle = package;

    public void TriggerError(AssetBundleLoaderException error)
    {
        // Comes before the callbacks, so that one which asks for the package again gets a new
        // request instead of joining this failed one.
        m_Parent.FailRequest(this);
        OnError?.Invoke(error);
    }

    public override string ToString() => $"BundleRequetsInfo({Name}, {Hash})";

    internal void ResetPriority(Priority priority, int subPriority) => (Priority, SubPriority) = (priority, subPriority);

    internal void StartLoading()
    {
        var create = () => Loader.Config.Method.Create(Name);
        // While there is no manifest, only the manifest can be loading, and it bypasses the proxy.
        var isManifest = Loader.GetManifest() is null;
        m_Method = BundleRequestProxyHolder.IsAvailable && !isManifest ? BundleRequestProxyHolder.WrapRequest(create) : create();
        m_Method.Start(this);
    }

    /// <summary>True once the method has finished.</summary>
    internal bool Update() => m_Method!.Update();

    /// <summary>
    /// None if the request was not started, so there is nothing to wait for.
    /// </summary>
    internal IEnumerator? Abort() => m_Method?.Abort();

    internal void TriggerSuccess()
    {
        // SetBundle must have been called. The root is registered before the callbacks run, so
        // that one which asks for the same key finds it open.
        var root = new BundleHolderRoot(m_Parent, Key, Bundle!);
        m_Parent.SuccessRequest(this, root);
        OnLoaded?.Invoke(root);
        // All who wanted it may have failed meanwhile.
        if (root.RefCount == 0)
            m_Parent.Release(root);
    }
}

/// <summary>
/// Smaller values come first: priority 0 with number 7 goes before priority 1 with number 3, and
/// that before priority 1 with number 4.
/// </summary>
sealed class BundleRequestInfoPriorityComparer : IComparer<BundleRequestInfo>
{
    public int Compare(BundleRequestInfo? x, BundleRequestInfo? y)
    {
        var order = x!.Priority.CompareTo(y!.Priority);
        return order != 0 ? order : x.SubPriority.CompareTo(y.SubPriority);
    }
}
