namespace Vorneth.AssetBundles;

/// <summary>The load of a package.</summary>
public sealed class BundleLoading : Loading<Holder>;

/// <summary>The load of an asset or a scene out of a package.</summary>
public sealed class AssetLoading<T> : Loading<T>
{
    /// <summary>There was no package to load from.</summary>
    public static AssetLoading<T> Empty
    {
        get
        {
            var loading = new AssetLoading<T>();
            loading.Fail(new InvalidOperationException("empty"));
            return loading;
        }
    }
}
