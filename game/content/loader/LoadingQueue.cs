using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>The few requests that run at once, and those that wait for their turn.</summary>
sealed class LoadingQueue(int m_Length)
{
    readonly SortedSet<BundleRequestInfo> m_RequestQueue = new(new BundleRequestInfoPriorityComparer());
    readonly BundleRequestInfo?[] m_Requests = new BundleRequestInfo?[m_Length];

    public int NumOfProcessings { get; private set; }
    public bool HasCapacity => NumOfProcessings < m_Length;

    public IEnumerable<BundleRequestInfo> GetAll() => m_Requests.OfType<BundleRequestInfo>();

    public void Add(BundleRequestInfo info) => m_RequestQueue.Add(info);

    /// <summary>A request that waits moves up, behind those that are as urgent already.</summary>
    public void ChangePriority(BundleRequestInfo info, Priority priority, int subPriority)
    {
        if (!m_RequestQueue.Remove(info))
            return;
        info.ResetPriority(priority, subPriority);
        m_RequestQueue.Add(info);
    }

    public void Update()
    {
        Step();
        while (HasCapacity && m_RequestQueue.Min is { } next)
            StartRequest(next);
        Step();
    }

    void StartRequest(BundleRequestInfo info)
    {
        m_RequestQueue.Remove(info);
        m_Requests[Array.IndexOf(m_Requests, null)] = info;
        NumOfProcessings++;
        info.StartLoading();
    }

    public bool Remove(BundleRequestInfo info)
    {
        var slot = Array.IndexOf(m_Requests, info);
        if (slot < 0)
            return false;
        m_Requests[slot] = null;
        NumOfProcessings--;
        return true;
    }

    public void Clear()
    {
        m_RequestQueue.Clear();
        Array.Clear(m_Requests);
        NumOfProcessings = 0;
    }

    void Step()
    {
        foreach (var request in m_Requests)
            // A request that failed in this step has left already.
            if (request is not null && request.Update() && Remove(request))
                request.TriggerSuccess();
    }
}
