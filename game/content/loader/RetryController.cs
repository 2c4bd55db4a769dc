/*
 * Decides what becomes of a failed request: it starts again at once while it has automatic tries
 * left, and otherwise waits with others for one answer from the interception. Each new try is a
 * fresh load, whose outcome the old request inherits.
 */
namespace Vorneth.AssetBundles;

/// <summary>Starts failed requests again, unasked or after an answer that all of them share.</summary>
sealed class RetryController(AssetBundleLoaderImpl m_Loader, Retry m_Config)
{
    readonly List<RequestInfo> m_Retries = [];
    int m_InterceptCurrent;
    bool m_Noticed;

    /// <summary>False when the request has failed for good.</summary>
    public bool ScheduleRetry(AssetBundleLoaderException error, RequestInfo request)
    {
        if (!m_Config.RetryableFunc(error))
            return false;
        if (request.AutoRetryCount < m_Config.AutoMax)
        {
            Retry(request, request.AutoRetryCount + 1);
            return true;
        }
        if (m_InterceptCurrent >= m_Config.InterceptMax || m_Config.Interception is not { } ask)
            return false;
        // Added before asking, because the callback may answer at once and Answer takes only what
        // is listed.
        m_Retries.Add(request);
        if (!m_Noticed)
        {
            m_Noticed = true;
            ask(error, again => Answer(again, error));
        }
        return true;
    }

    void Answer(bool again, AssetBundleLoaderException error)
    {
        if (!m_Noticed)
            return;
        // Flag and list are reset before the loop, so that a request failing again during it can
        // open a new question.
        m_Noticed = false;
        RequestInfo[] waiting = [.. m_Retries];
        m_Retries.Clear();
        if (again)
            m_InterceptCurrent++;
        foreach (var request in waiting)
        {
            // Counting restarts at 0, so with AutoMax 2 a yes grants two more automatic tries.
            if (again)
                Retry(request, 0);
            else
                request.ForceFail(error);
        }
    }

    void Retry(RequestInfo request, int autoRetryCount)
        => m_Loader.LoadImpl(request.IsManifest, request.Name, request.Priority, autoRetryCount).Observe(request.Inherit);
}
