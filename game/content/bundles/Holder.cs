namespace Vorneth.AssetBundles;

/// <summary>
/// Keeps a package open, together with all it depends on, until it is released. What was taken out of the package stays
/// usable afterwards.
/// </summary>
public sealed class Holder
{
    readonly HolderRoot m_Root;
    int m_Released;

    internal Holder(HolderRoot root)
    {
        m_Root = root;
        root.AddRef();
    }

    /// <summary>Whoever forgets to release a holder only keeps the package longer.</summary>
    ~Holder() => ReleaseImpl(false, false);

    /// <summary>The package has changed while the game runs, which only happens in development.</summary>
    public event Action? OnReload;

    public string Hash => m_Root.Hash;

    public HolderRoot GetRoot() => m_Root;
    public int GetRefCount() => m_Root.RefCount;
    public bool CheckAssetBundle() => m_Root.Bundle is not null;
    public string[] GetAllAssetNames() => m_Root.Bundle is { } package ? [.. package.Paths] : [];

    /// <summary>The asset of that name, or none.</summary>
    public Asset? LoadAsset(string name, Type? type = null)
        => Loader is { } loader ? loader.Environment.LoadAsset(m_Root.Bundle, m_Root.Name, name, type ?? typeof(Asset)) : null;

    public AssetLoading<Asset?> LoadAssetAsync(string name, Type? type = null)
        => Loader is { } loader ? loader.LoadAssetAsync(this, name, type ?? typeof(Asset)) : AssetLoading<Asset?>.Empty;

    public AssetLoading<T?> LoadAssetAsync<T>(string name) where T : Asset
    {
        var loading = new AssetLoading<T?>();
        LoadAssetAsync(name, typeof(T)).Observe((asset, error) =>
        {
            if (error is null)
                loading.Success(asset as T);
            else
                loading.Fail(error);
        });
        return loading;
    }

    public bool LoadScene(string name, LoadSceneMode mode)
        => Loader is { } loader && loader.Environment.LoadScene(m_Root.Bundle, m_Root.Name, name, mode);

    public AssetLoading<bool> LoadSceneAsync(string name, LoadSceneMode mode)
        => Loader is { } loader ? loader.LoadSceneAsync(this, name, mode) : AssetLoading<bool>.Empty;

    /// <param name="unloadAll">Destroys what was taken out of the package.</param>
    /// <param name="unloadAllDepend">And what was taken out of those it depends on.</param>
    public void Release(bool unloadAll = false, bool unloadAllDepend = false)
    {
        ReleaseImpl(unloadAll, unloadAllDepend);
        GC.SuppressFinalize(this);
    }

    internal void HandleReload() => OnReload?.Invoke();

    public override string ToString() => $"{nameof(Holder)}({Hash})";

    AssetBundleLoaderImpl? Loader => m_Released == 0 ? AssetBundleLoader.Impl : null;

    void ReleaseImpl(bool unloadAll, bool unloadAllDepend)
    {
        if (Interlocked.Exchange(ref m_Released, 1) == 0)
            m_Root.Release(unloadAll, unloadAllDepend);
    }
}
