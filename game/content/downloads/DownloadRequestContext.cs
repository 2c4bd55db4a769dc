namespace Vorneth.FileDownload;

/// <summary>What a download answers with: the path of the cached file.</summary>
public sealed class DownloadRequestContext : Loading<string>
{
    DownloadRequestInfo? m_Info;

    public DownloadRequestContext() { }

    /// <summary>The file is there already.</summary>
    public DownloadRequestContext(string path) => Success(path);

    /// <summary>From 0 to 1.</summary>
    public event Action<float>? Progress;

    public override void Cancel() => Cancel(force: false);

    /// <param name="force">Stops the transfer too, if nobody else waits for it; otherwise it ends and fills the cache.</param>
    public void Cancel(bool force)
    {
        base.Cancel();
        var info = m_Info;
        m_Info = null;
        info?.Cancel(force);
    }

    internal void WaitFor(DownloadRequestInfo info) => m_Info = info;

    internal void NotifyProgress(float progress)
    {
        if (!IsCanceled)
            Progress?.Invoke(progress);
    }
}
