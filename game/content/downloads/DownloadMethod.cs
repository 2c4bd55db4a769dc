namespace Vorneth.FileDownload;

/// <summary>Carries out one request: transfers the file in the background and watches over it frame by frame.</summary>
public abstract class DownloadMethod
{
    CancellationTokenSource? attempt;
    Task? transfer;
    int retryNum;
    double timeOutAt;
    long receivedBytes;
    long lastBytes;
    long totalBytes;
    bool aborted;

    protected DownloadMethod() => Diagnostics.CountDownload();

    public static Func<DownloadMethod> WebRequestCacheFileDownload { get; } = static () => new WebRequestCacheFileDownload();
    public static Func<DownloadMethod> WWWCacheFileDownload { get; } = static () => new WWWCacheFileDownload();

    protected DownloadRequestInfo info { get; private set; } = null!;
    protected FileDownloader Downloader => info.Downloader;

    internal bool BeginsAnew => transfer is null;

    internal void SetRequestInfo(DownloadRequestInfo request) => info = request;

    /// <summary>Leaves the file in the cache or throws. Runs in the background.</summary>
    protected abstract Task Transfer(CancellationToken token);

    /// <summary>False once the request succeeded or failed for good.</summary>
    public bool MoveNext()
    {
        if (aborted)
            return false;
        if (transfer is null)
        {
            Start();
            return true;
        }
        // It may end between two looks at it.
        if (transfer.IsCompleted)
            return !transfer.IsCompletedSuccessfully && Retry(transfer.Exception!.InnerException!);
        return !CheckTimeOut() || Retry(new DownloadTimeOutException());
    }

    public float GetProgress()
    {
        if (transfer is { IsCompletedSuccessfully: true })
            return 1;
        // Only what lies in the cache is complete: it may still fail on its way there.
        var total = Volatile.Read(ref totalBytes);
        return total > 0 ? Math.Min(MathF.BitDecrement(1), (float)Volatile.Read(ref receivedBytes) / total) : 0;
    }

    public void Abort()
    {
        aborted = true;
        attempt?.Cancel();
    }

    protected void ExpectBytes(long total) => Volatile.Write(ref totalBytes, total);

    protected void ReportDownloadBytes(int bytes)
    {
        Interlocked.Add(ref receivedBytes, bytes);
        Diagnostics.CountBytes(bytes);
    }

    void Start()
    {
        (receivedBytes, lastBytes, totalBytes) = (0, 0, 0);
        PostponeTimeOut();
        var token = (attempt = new CancellationTokenSource()).Token;
        transfer = Downloader.InTurn(info.RelativeFilePath, () => Transfer(token));
    }

    void PostponeTimeOut() => timeOutAt = GetTimeOutAt();
    double GetTimeOutAt() => Clock.UnscaledNow + Downloader.Config.Timeout;

    bool CheckTimeOut()
    {
        var received = Volatile.Read(ref receivedBytes);
        if (received > lastBytes)
            PostponeTimeOut();
        lastBytes = received;
        return Clock.UnscaledNow > timeOutAt;
    }

    /// <summary>Begins anew if that may help, and otherwise lets the request fail.</summary>
    bool Retry(Exception reason)
    {
        attempt!.Cancel();
        if (reason is StillMadeException { Made: var made })
        {
            Downloader.Config.StillMade?.Invoke(made);
            transfer = null;
            return true;
        }
        var error = reason as FileDownloaderException ?? new FileDownloaderException(reason.Message, reason);
        if (error.IsRetryable && retryNum < Downloader.Config.AutoRetry)
        {
            retryNum++;
            transfer = null;
            return true;
        }
        aborted = true;
        FileDownloader.Log.Warning("{0} could not be fetched: {1}", info.RelativeFilePath, error.Message);
        info.Failed(error);
        return false;
    }
}
