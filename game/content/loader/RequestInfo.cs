using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>A package that somebody asked for, until it has arrived with all it depends on.</summary>
sealed class RequestInfo(
    AssetBundleLoaderImpl m_Loader, BundleKey key, int m_DepCount, Priority priority, int autoRetryCount, bool isManifest)
{
    readonly List<BundleHolder> m_Deps = [];
    HashSet<string>? m_Found;
    readonly List<BundleLoading> contexts = [];
    BundleHolder? m_MainHolder;
    bool m_Completed;

    public BundleKey Key => key;
    public string Name => key.Name;
    public Priority Priority { get; set; } = priority;
    public int AutoRetryCount => autoRetryCount;
    public bool IsManifest => isManifest;

    public void Join(BundleLoading loading) => contexts.Add(loading);

    public void TriggerMainBundle(BundleHolderRoot root)
    {
        if (m_Completed)
            return;
        m_MainHolder = root.Duplicate();
        AskFurther(root);
        CompleteIfAllThere();
    }

    public void TriggerDepBundle(BundleHolderRoot root)
    {
        if (m_Completed)
            return;
        m_Deps.Add(root.Duplicate());
        AskFurther(root);
        CompleteIfAllThere();
    }

    /// <summary>What was only promised when the manifest was written tells itself what it needs.</summary>
    void AskFurther(BundleHolderRoot root)
    {
        if (!m_Loader.IsPromised(root.Key.Name))
            return;
        m_Found ??= [key.Name, .. m_Loader.DependenciesOf(key.Name)];
        string[] further = [.. m_Loader.NeedsOf(root.Bundle!).Where(m_Found.Add)];
        // All are counted first: some may be there at once.
        m_DepCount += further.Length;
        foreach (var name in further)
            m_Loader.LoadNeeded(name, this);
    }

    /// <summary>The first error counts.</summary>
    public void TriggerError(AssetBundleLoaderException error)
    {
        if (m_Completed)
            return;
        m_Completed = true;
        m_Loader.FailRequest(this);
        m_MainHolder?.Release();
        foreach (var dependency in m_Deps)
            dependency.Release();
        if (!m_Loader.ScheduleRetry(error, this))
            ForceFail(error);
    }

    public void ForceFail(Exception error) => TakeContexts().ForEachGuarded(loading => loading.Fail(error));

    /// <summary>Passes on how a new try went. Everyone gets a holder of their own, to release when they like.</summary>
    public void Inherit(Holder holder, Exception? error)
    {
        if (error is not null)
        {
            ForceFail(error);
            return;
        }
        TakeContexts().ForEachGuarded(loading => loading.Success(holder.GetRoot().Duplicate()));
        holder.Release();
    }

    void CompleteIfAllThere()
    {
        if (m_MainHolder is null || m_Deps.Count < m_DepCount)
            return;
        m_Completed = true;
        var root = new HolderRoot(key, m_MainHolder, m_Deps);
        m_Loader.SuccessRequest(this, root);
        TakeContexts().ForEachGuarded(loading => loading.Success(root.Duplicate()));
    }

    BundleLoading[] TakeContexts()
    {
        BundleLoading[] waiting = [.. contexts];
        contexts.Clear();
        return waiting;
    }
}
