/*
 * Keeps one open package per key and counts who uses it. LoadBundle answers at once from
 * m_Loadeds, or attaches its callbacks to the one request for that key, which waits in one of two
 * queues. The request reports back through SuccessRequest or FailRequest. Update runs both queues
 * and then closes the roots that Release has queued and nobody has taken since.
 */
using System.Collections;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>Opens each package only once, however many requests need it, and closes it when none does any more.</summary>
sealed class BundleHolderManager(AssetBundleLoaderImpl loader, int concurrency)
{
    /// <summary>
    /// Holds waiting and running requests alike, until they succeed or fail.
    /// </summary>
    readonly Dictionary<BundleKey, BundleRequestInfo> m_ScheduledForRequest = [];
    readonly Dictionary<BundleKey, BundleHolderRoot> m_Loadeds = [];
    readonly LoadingQueue m_Loadings = new(concurrency);

    /// <summary>What is on the device doesn't queue behind downloads.</summary>
    readonly LoadingQueue m_CachedLoadings = new(concurrency);
    readonly List<BundleHolderRoot> m_Unloadings = [];
    /// <summary>
    /// Grows with each new or raised request and orders those of equal priority: number 5 goes
    /// before number 6.
    /// </summary>
    int m_CurrentSubPriority;

    public AssetBundleLoaderImpl Loader => loader;
    public int NumOfProcessings => Running.Count();

    IEnumerable<BundleRequestInfo> Running => m_Loadings.GetAll().Concat(m_CachedLoadings.GetAll());

    /// <summary>
    /// The schedule still contains the running requests, so the larger count includes the smaller
    /// one.
    /// </summary>
    public int GetNumberOfDownloads(bool includeSchedules)
        => (includeSchedules ? m_ScheduledForRequest.Values : Running).Count(static request => !request.Cached);

    public BundleHolderRoot[] GetAllHolders() => [.. m_Loadeds.Values];

    public void LoadBundle(
        BundleKey key, uint crc, Action<BundleHolderRoot> onLoaded, Action<AssetBundleLoaderException> onError, Priority priority)
    {
        if (m_Loadeds.TryGetValue(key, out var root))
        {
            // Runs inside the caller's call, so the caller must have its own state ready by then.
            onLoaded(root);
            return;
        }
        if (m_ScheduledForRequest.TryGetValue(key, out var request))
            ChangePriority(request, priority);
        else
        {
            request = new BundleRequestInfo(this, key, crc, priority, m_CurrentSubPriority++);
            m_ScheduledForRequest.Add(key, request);
            QueueOf(request).Add(request);
        }
        // Later callers add their callbacks to the same request. Its crc stays that of the first
        // caller.
        request.OnLoaded += onLoaded;
        request.OnError += onError;
    }

    public void ChangePriority(BundleKey key, Priority priority)
    {
        if (m_ScheduledForRequest.TryGetValue(key, out var request))
            ChangePriority(request, priority);
    }

    public void SuccessRequest(BundleRequestInfo request, BundleHolderRoot root)
    {
        m_ScheduledForRequest.Remove(request.Key);
        m_Loadeds[request.Key] = root;
    }

    /// <summary>
    /// With the key gone from the schedule, the next LoadBundle for it makes a new request.
    /// </summary>
    public void FailRequest(BundleRequestInfo request)
    {
        m_ScheduledForRequest.Remove(request.Key);
        QueueOf(request).Remove(request);
    }

    /// <summary>Nobody needs it at the moment. From any thread.</summary>
    public void Release(BundleHolderRoot root)
    {
        lock (m_Unloadings)
            m_Unloadings.Add(root);
    }

    public void Update()
    {
        // Loading comes before unloading, so a root that a callback takes in this pass has a count
        // above zero when Unload looks at it.
        m_Loadings.Update();
        m_CachedLoadings.Update();
        Unload();
    }

    public IEnumerator Abort()
    {
        // Works on a copy, as the queues may change while requests stop. They are awaited one
        // after the other.
        foreach (var request in Running.ToArray())
            yield return request.Abort();
    }

    public void Clear()
    {
        m_Loadeds.Clear();
        m_ScheduledForRequest.Clear();
        m_Loadings.Clear();
        m_CachedLoadings.Clear();
    }

    /// <summary>
    /// Cached is fixed when the request is made, so it is looked for in the queue it was put into,
    /// even if the file has since arrived on the device.
    /// </summary>
    LoadingQueue QueueOf(BundleRequestInfo request) => request.Cached ? m_CachedLoadings : m_Loadings;

    void ChangePriority(BundleRequestInfo request, Priority priority)
    {
        // Only raises: from 2 to 1 is taken, from 1 to 2 is ignored. The fresh number puts it
        // behind those that had the new priority before.
        if (priority < request.Priority)
            QueueOf(request).ChangePriority(request, priority, m_CurrentSubPriority++);
    }

    void Unload()
    {
        lock (m_Unloadings)
        {
            foreach (var root in m_Unloadings)
            {
                if (root.RefCount > 0)
                    continue;
                root.Unload();
                // The key may belong to a newer root by now, which must stay.
                if (m_Loadeds.TryGetValue(root.Key, out var loaded) && loaded == root)
                    m_Loadeds.Remove(root.Key);
            }
            m_Unloadings.Clear();
        }
    }
}
