namespace Vorneth.AssetBundles;

/// <summary>Serves packages from a developer's tools while the game runs.</summary>
public interface IBundleRequestProxy
{
    bool IsAvailable { get; }

    /// <summary>The package's bytes.</summary>
    IFuture<byte[]> RequestBundle(string name);

    /// <summary>The packages that changed since the last call.</summary>
    string[] GetDirtyBundles();
}

/// <summary>While a proxy is set, it is asked before the content server, and what changes is loaded anew.</summary>
public static class BundleRequestProxyHolder
{
    public static IBundleRequestProxy? Proxy { get; private set; }

    [MemberNotNullWhen(true, nameof(Proxy))]
    public static bool IsAvailable => Proxy is { IsAvailable: true };

    /// <summary>While a proxy is there, it is asked first.</summary>
    internal static LoadingMethod WrapRequest(Func<LoadingMethod> inner) => new HotReloadingMethod(Proxy!, inner);

    public static void Set(IBundleRequestProxy proxy) => Proxy = proxy;

    /// <summary>Does nothing when another proxy is set by now.</summary>
    public static void Unset(IBundleRequestProxy proxy)
    {
        if (Proxy == proxy)
            Proxy = null;
    }
}
