namespace Vorneth.AssetBundles;

/// <summary>The few requests that run at once.</summary>
sealed class LoadingQueue(int m_Length)
{
    readonly BundleRequestInfo?[] m_Requests = new BundleRequestInfo?[m_Length];

    public int NumOfProcessings { get; private set; }
    public bool HasCapacity => NumOfProcessings < m_Length;

    public IEnumerable<BundleRequestInfo> GetAll() => m_Requests.OfType<BundleRequestInfo>();

    public void StartRequest(BundleRequestInfo info)
    {
        m_Requests[Array.IndexOf(m_Requests, null)] = info;
        NumOfProcessings++;
        info.StartLoading();
    }

    public void Update()
    {
        foreach (var request in m_Requests)
            // A request that failed in this step has left already.
            if (request is not null && request.Update() && Remove(request))
                request.TriggerSuccess();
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
        Array.Clear(m_Requests);
        NumOfProcessings = 0;
    }
}
