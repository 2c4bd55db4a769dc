using System.Collections;

namespace Vorneth.AssetBundles;

/// <summary>Turns one request into an open package, a step each frame.</summary>
public abstract class LoadingMethod
{
    IEnumerator? m_Loading;

    /// <summary>Opens the package from its file in the cache.</summary>
    public static LoadingMethodCreator Default { get; } = LoadingMethodCreator.FromLambda(static _ => new LoadFromFileMethod());

    /// <summary>Where the package begins in its file or stream.</summary>
    public long Offset { get; internal set; }

    protected BundleRequestInfo Info { get; private set; } = null!;
    protected string Name => Info.Name;
    protected AssetBundleLoaderImpl Loader => Info.Loader;
    protected FileDownloader Downloader => Loader.Downloader;

    /// <summary>Hands over the package or reports an error to the request.</summary>
    protected abstract IEnumerator LoadingImpl();

    /// <summary>Ends when nothing of the request is left.</summary>
    public abstract IEnumerator Abort();

    public void Start(BundleRequestInfo info)
    {
        Info = info;
        m_Loading = LoadingImpl();
        Update();
    }

    /// <summary>True once it has finished.</summary>
    public bool Update()
    {
        try
        {
            if (m_Loading is { } steps && !steps.MoveNext())
                m_Loading = null;
        }
        catch (Exception error)
        {
            m_Loading = null;
            Info.TriggerError(new LoadAssetBundleException(Name, error.Message, error));
        }
        return m_Loading is null;
    }
}

/// <summary>Makes the loading method of each package.</summary>
public sealed class LoadingMethodCreator
{
    readonly Func<string, LoadingMethod> m_Func;
    long m_Offset;

    LoadingMethodCreator(Func<string, LoadingMethod> func) => m_Func = func;

    public static LoadingMethodCreator FromLambda(Func<string, LoadingMethod> func) => new(func);

    /// <inheritdoc cref="LoadingMethod.Offset"/>
    public LoadingMethodCreator Offset(long offset)
    {
        m_Offset = offset;
        return this;
    }

    public LoadingMethod Create(string name)
    {
        var method = m_Func(name);
        method.Offset = m_Offset;
        return method;
    }
}
