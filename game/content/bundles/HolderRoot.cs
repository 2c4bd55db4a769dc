namespace Vorneth.AssetBundles;

/// <summary>A loaded package with all it depends on, shared by everyone who asked for it.</summary>
public sealed class HolderRoot
{
    readonly BundleKey key;
    readonly ReferenceCount refCount = new();
    readonly BundleHolder? MainHolder;
    readonly List<BundleHolder> DepHolders;
    readonly List<WeakReference<Holder>> m_HotReloadTargets = [];
    bool m_UnloadAll;
    bool m_UnloadAllDepend;

    internal HolderRoot(BundleKey key, BundleHolder? mainHolder, List<BundleHolder> depHolders)
        => (this.key, MainHolder, DepHolders) = (key, mainHolder, depHolders);

    public string Name => key.Name;
    public string Hash => key.Hash;
    public int RefCount => refCount.Count;

    internal BundleKey Key => key;

    /// <summary>None once it was unloaded.</summary>
    public Package? Bundle => MainHolder?.Bundle;

    public Holder Duplicate()
    {
        var holder = new Holder(this);
        if (BundleRequestProxyHolder.IsAvailable)
            m_HotReloadTargets.Add(new WeakReference<Holder>(holder));
        return holder;
    }

    internal void HotReload(IBundleRequestProxy proxy) => MainHolder?.GetRoot().HotReload(proxy, () =>
    {
        foreach (var target in m_HotReloadTargets)
            if (target.TryGetTarget(out var holder))
                holder.HandleReload();
    });

    /// <summary>Reads all of them, which takes a while.</summary>
    internal BundleHolderRoot[] FindDamaged()
        => [.. DepHolders.Append(MainHolder).OfType<BundleHolder>().Select(static holder => holder.GetRoot())
            .Where(static package => package.IsDamaged())];

    internal void AddRef() => refCount.AddRef();

    /// <summary>From any thread.</summary>
    internal void Release(bool unloadAll = false, bool unloadAllDepend = false)
    {
        m_UnloadAll |= unloadAll;
        m_UnloadAllDepend |= unloadAllDepend;
        if (refCount.Release())
            AssetBundleLoader.Impl?.Release(key);
    }

    internal void Clear()
    {
        MainHolder?.Release(m_UnloadAll);
        foreach (var dependency in DepHolders)
            dependency.Release(m_UnloadAll && m_UnloadAllDepend);
        DepHolders.Clear();
    }
}
