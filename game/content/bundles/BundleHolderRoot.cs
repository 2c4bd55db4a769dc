namespace Vorneth.AssetBundles;

/// <summary>One open package, used by every request that needs it.</summary>
sealed class BundleHolderRoot(BundleHolderManager m_Parent, BundleKey key, Package bundle)
{
    readonly ReferenceCount m_RefCount = new();

    public BundleKey Key => key;

    /// <summary>None once it was unloaded.</summary>
    public Package? Bundle { get; private set; } = bundle;

    /// <summary>Its assets go with it.</summary>
    public bool UnloadAll { get; private set; }

    public int RefCount => m_RefCount.Count;

    public BundleHolder Duplicate() => new(this);

    public void AddRef() => m_RefCount.AddRef();

    public void Release(bool unloadAll)
    {
        UnloadAll |= unloadAll;
        if (m_RefCount.Release())
            m_Parent.Release(this);
    }

    public void Unload(bool forceUnloadAll = false)
    {
        if (Bundle is not { } package)
            return;
        Bundle = null;
        if (UnloadAll || forceUnloadAll)
            package.Unload(withAssets: true);
        else
            // Closing waits for whatever is being read at the moment; the frame doesn't.
            Task.Run(package.Dispose);
    }

    /// <summary>Takes the package's new form from the proxy. What was taken out of the old one stays as it is.</summary>
    public void HotReload(IBundleRequestProxy proxy, Action onReloaded) => proxy.RequestBundle(key.Name).ObserveSuccess(bytes =>
    {
        if (bytes.Length == 0 || Bundle is null)
            return;
        Replace(Package.Open(bytes, key.Name));
        onReloaded();
    });

    /// <summary>What was taken out of the old one stays as it is.</summary>
    public void Replace(Package package)
    {
        // Nobody may need either of them by now.
        if (Bundle is not { } old)
        {
            package.Dispose();
            return;
        }
        Bundle = package;
        old.Dispose();
    }

    /// <summary>Reads all of it.</summary>
    public bool IsDamaged()
    {
        try
        {
            Bundle?.Check();
            return false;
        }
        catch (PackageException)
        {
            return true;
        }
    }

    public override string ToString() => $"{nameof(BundleHolderRoot)}({key.Hash})";
}

/// <summary>One request's hold on an open package.</summary>
sealed class BundleHolder
{
    readonly BundleHolderRoot m_Root;
    bool m_Released;

    public BundleHolder(BundleHolderRoot root)
    {
        m_Root = root;
        root.AddRef();
    }

    public Package? Bundle => m_Root.Bundle;

    public BundleHolderRoot GetRoot() => m_Root;

    public void Release(bool unloadAll = false)
    {
        if (m_Released)
            return;
        m_Released = true;
        m_Root.Release(unloadAll);
    }
}
