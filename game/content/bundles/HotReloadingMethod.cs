using System.Collections;

namespace Vorneth.AssetBundles;

/// <summary>Asks the proxy for the package, and goes the ordinary way when it has none.</summary>
sealed class HotReloadingMethod(IBundleRequestProxy m_Proxy, Func<LoadingMethod> m_InnerGenerator) : LoadingMethod
{
    const double LongestWait = 60; // real seconds

    LoadingMethod? m_Inner;

    protected override IEnumerator LoadingImpl()
    {
        var answer = m_Proxy.RequestBundle(Name);
        var until = Clock.RealNow + LongestWait;
        while (!answer.Completed && Clock.RealNow < until)
            yield return null;
        if (answer.Succeeded && TryOpen(answer.Value) is { } package)
        {
            Info.SetBundle(package);
            yield break;
        }
        m_Inner = m_InnerGenerator();
        m_Inner.Start(Info);
        while (!m_Inner.Update())
            yield return null;
    }

    public override IEnumerator Abort()
    {
        yield return m_Inner?.Abort();
    }

    Package? TryOpen(byte[] bytes)
    {
        try
        {
            return Package.Open(bytes, Name);
        }
        catch (PackageException error)
        {
            AssetBundleLoader.Log.Warning("the proxy's {0} is no package: {1}", Name, error.Message);
            return null;
        }
    }
}
