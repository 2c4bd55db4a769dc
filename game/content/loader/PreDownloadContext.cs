/*
 * Tracks the download of several packages, each known by its index in the sizes array. Progress
 * and Complete write a package's share and mark the totals stale; CurrentSize and CurrentCount
 * work them out again on the next read. An error fails the future, while Cancel only raises a flag
 * and passes the wish on to the registered requests.
 */
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>Packages on their way into the cache; it succeeds when all are there.</summary>
public sealed class PreDownloadContext : Future<bool>
{
    const float Done = 2; // more than any progress can report

    readonly int[] m_Sizes;
    readonly float[] m_Progresses;
    readonly DownloadRequestContext?[] m_Requests;
    long m_CurrentSize;
    int m_CurrentCount;
    bool m_IsDirty = true;

    public PreDownloadContext(int[] sizes)
    {
        (m_Sizes, m_Progresses, m_Requests) = (sizes, new float[sizes.Length], new DownloadRequestContext?[sizes.Length]);
        // Summed as long, because a sum of ints throws once it passes 2 GB.
        TotalSize = sizes.Sum(static size => (long)size);
    }

    public long TotalSize { get; } // bytes
    public int TotalCount => m_Sizes.Length;

    /// <summary>Why it ended early.</summary>
    public FileDownloaderException? Exception { get; private set; }

    public bool IsCanceled { get; private set; }
    /// <summary>
    /// Also true after an error or a cancellation, and at once for an empty list, where 0 equals 0.
    /// </summary>
    public bool IsCompleted => IsCanceled || Exception is not null || CurrentCount == TotalCount;

    public long CurrentSize
    {
        get
        {
            Recount();
            return m_CurrentSize;
        }
    }

    public int CurrentCount
    {
        get
        {
            Recount();
            return m_CurrentCount;
        }
    }

    public void Request(int index, DownloadRequestContext request) => m_Requests[index] = request;

    public void Progress(int index, float progress)
    {
        // Once Complete has stored 2, a late report of 0.9 is dropped and cannot reopen the
        // package.
        if (m_Progresses[index] < 1)
            Set(index, progress);
    }

    public void Complete(int index) => Set(index, Done);

    public void ReportError(FileDownloaderException error)
    {
        // Set before Fail, so that whoever hears of the failure can already read the reason.
        Exception = error;
        Fail(error);
    }

    /// <summary>The future stays open.</summary>
    /// <param name="force">Stops running transfers too.</param>
    public void Cancel(bool force = false)
    {
        IsCanceled = true;
        foreach (var request in m_Requests)
            request?.Cancel(force);
    }

    public override string ToString() => $"Size = {CurrentSize}/{TotalSize}, Count = {CurrentCount}/{TotalCount}";

    void Set(int index, float progress)
    {
        m_Progresses[index] = progress;
        m_IsDirty = true;
    }

    void Recount()
    {
        if (!m_IsDirty)
            return;
        (m_CurrentSize, m_CurrentCount, m_IsDirty) = (0, 0, false);
        for (var i = 0; i < m_Sizes.Length; i++)
        {
            // The cap turns Done into 1: a finished package of 500 bytes adds 500, not 1000, and
            // one at 0.5 adds 250.
            m_CurrentSize += (long)((double)Math.Min(m_Progresses[i], 1) * m_Sizes[i]);
            m_CurrentCount += m_Progresses[i] >= 1 ? 1 : 0;
        }
    }
}
