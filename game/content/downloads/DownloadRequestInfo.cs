namespace Vorneth.FileDownload;

/// <summary>One version of one file that is queued or on its way, with everyone who waits for it.</summary>
public sealed class DownloadRequestInfo
{
    readonly DownloadMethod method;
    readonly List<DownloadRequestContext> contexts = [];
    bool started;
    bool forceCancel;

    internal DownloadRequestInfo(
        FileDownloader downloader, string requestUrl, string relativeFilePath, string version, int priority, int subPriority)
    {
        Downloader = downloader;
        RequestUrl = requestUrl;
        RelativeFilePath = relativeFilePath;
        Version = version;
        Priority = priority;
        SubPriority = subPriority;
        method = downloader.Config.Method();
        method.SetRequestInfo(this);
    }

    public string RequestUrl { get; }
    public string RelativeFilePath { get; }
    public string Version { get; }
    public int Priority { get; internal set; }

    /// <summary>Counts the requests.</summary>
    public int SubPriority { get; }

    public FileDownloader Downloader { get; }

    /// <summary>None while the request may still succeed.</summary>
    public FileDownloaderException? Error { get; private set; }

    internal bool BeginsAnew => method.BeginsAnew;

    internal void Join(DownloadRequestContext context)
    {
        contexts.Add(context);
        context.WaitFor(this);
    }

    internal void Start()
    {
        started = true;
        method.MoveNext();
    }

    /// <summary>True once the transfer ended, well or not.</summary>
    internal bool Step()
    {
        var runs = method.MoveNext();
        var progress = method.GetProgress();
        for (var i = 0; i < contexts.Count; i++)
            contexts[i].NotifyProgress(progress);
        return !runs;
    }

    internal void Failed(FileDownloaderException error)
    {
        error.SetRequestInfo(this);
        Error = error;
    }

    /// <summary>Tells everyone how it went. One who fails at that doesn't keep it from the others.</summary>
    internal void Complete()
    {
        DownloadRequestContext[] waiting = [.. contexts];
        contexts.Clear();
        if (Error is FileDownloaderIOException { IsDiskFull: true })
            Downloader.Config.DiskFull?.Invoke();
        var path = Error is null ? Downloader.Caching.GetFullPath(RelativeFilePath, Version) : "";
        waiting.ForEachGuarded(context =>
        {
            if (Error is null)
                context.Success(path);
            else
                context.Fail(Error);
        });
    }

    internal void Abort() => method.Abort();

    internal void Cancel(bool force)
    {
        forceCancel |= force;
        if (!contexts.TrueForAll(static context => context.IsCanceled) || started && !forceCancel)
            return;
        if (started)
            method.Abort();
        Downloader.Remove(this);
        contexts.Clear();
    }
}

sealed class DownloadRequestInfoPriorityComparer : IComparer<DownloadRequestInfo>
{
    public int Compare(DownloadRequestInfo? x, DownloadRequestInfo? y)
    {
        var order = x!.Priority.CompareTo(y!.Priority);
        return order != 0 ? order : x.SubPriority.CompareTo(y.SubPriority);
    }
}
