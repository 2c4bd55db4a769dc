using Vorneth.FileDownload;
using Vorneth.Logging;
using Vorneth.Net;

namespace Vorneth;

/// <summary>
/// Fetches files into the cache on this device: several at once, the urgent ones first, and each version of a file only
/// once, however many ask for it.
/// </summary>
public sealed partial class FileDownloader
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("filedownload", LogForwardMode.Mixed);

    /// <summary>A transfer that was cut off has only its unfinished file to delete.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    readonly FileDownloadManager m_Manager;
    readonly SortedSet<DownloadRequestInfo> requestQueue = new(new DownloadRequestInfoPriorityComparer());
    readonly Dictionary<(string Path, string Version), DownloadRequestInfo> scheduledToDownload = new(512);
    readonly DownloadRequestInfo?[] currentDownloads;
    readonly Dictionary<string, Task> transfers = [];
    readonly Lazy<HttpClient> client;
    int currentSubPriority;
    bool m_Aborted;

    public FileDownloader(FileDownloaderConfig config)
    {
        Config = config;
        cacheDirectoryPath = Path.Combine(config.RootDirectory, config.Directory);
        client = new Lazy<HttpClient>(() => WebRequestMessenger.MakeClient(config.CertificateHandler));
        currentDownloads = new DownloadRequestInfo?[config.Concurrency];
        Caching = config.Caching();
        Caching.SetDownloader(this);
        InitCacheDirectory();
        m_Manager = FileDownloadManager.Acquire(this);
    }

    public FileDownloaderConfig Config { get; }
    public CachingStrategy Caching { get; }

    internal HttpClient Client => client.Value;

    /// <param name="relativeFilePath">Where the file belongs in the cache.</param>
    /// <param name="ignoreCacheCheck">Fetches the file even if this version is there.</param>
    public DownloadRequestContext Request(
        string requestUrl, string relativeFilePath, string version, int priority, bool ignoreCacheCheck = false)
    {
        if (!ignoreCacheCheck && CheckCacheFileVersion(relativeFilePath, version))
            return new DownloadRequestContext(Caching.GetFullPath(relativeFilePath, version));
        var key = (relativeFilePath, version);
        if (scheduledToDownload.TryGetValue(key, out var request))
            TryReplacePriority(request, priority);
        else
            scheduledToDownload.Add(key, request = CreateRequestInfo(requestUrl, relativeFilePath, version, priority));
        var context = new DownloadRequestContext();
        request.Join(context);
        return context;
    }

    DownloadRequestInfo CreateRequestInfo(string requestUrl, string relativeFilePath, string version, int priority)
    {
        var request = new DownloadRequestInfo(this, requestUrl, relativeFilePath, version, priority, currentSubPriority++);
        requestQueue.Add(request);
        return request;
    }

    /// <summary>Ends all work for good. Afterwards nothing more is written to the cache.</summary>
    public void Abort()
    {
        if (m_Aborted)
            return;
        m_Aborted = true;
        m_Manager.Release(this);
        DownloadRequestInfo[] waiting = [.. requestQueue];
        requestQueue.Clear();
        for (var i = 0; i < currentDownloads.Length; i++)
        {
            currentDownloads[i]?.Abort();
            currentDownloads[i] = null;
        }
        Task.WhenAll(transfers.Values).ContinueWith(static _ => { }, TaskScheduler.Default).Wait(Patience);
        if (client.IsValueCreated)
            client.Value.Dispose();
        var error = new AbortRequestException();
        foreach (var request in waiting)
        {
            request.Failed(error);
            request.Complete();
        }
    }

    internal void Step()
    {
        ProcessDownloading();
        TryProcessNewRequest();
    }

    internal void Remove(DownloadRequestInfo request)
    {
        requestQueue.Remove(request);
        scheduledToDownload.Remove((request.RelativeFilePath, request.Version));
        var slot = Array.IndexOf(currentDownloads, request);
        if (slot >= 0)
            currentDownloads[slot] = null;
        if (transfers.TryGetValue(request.RelativeFilePath, out var last) && last.IsCompleted)
            transfers.Remove(request.RelativeFilePath);
    }

    /// <summary>Transfers of one file take turns, so that none deletes or overwrites what another is writing.</summary>
    internal Task InTurn(string relativeFilePath, Func<Task> transfer)
    {
        var before = transfers.GetValueOrDefault(relativeFilePath, Task.CompletedTask);
        return transfers[relativeFilePath] = Task.Run(async () =>
        {
            await before.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            await transfer();
        });
    }

    void ProcessDownloading()
    {
        for (var i = 0; i < currentDownloads.Length; i++)
        {
            if (currentDownloads[i] is not { } request)
                continue;
            var isOver = request.Step();
            if (currentDownloads[i] != request)
                continue;
            if (isOver)
            {
                Remove(request);
                request.Complete();
            }
            else if (request.BeginsAnew)
            {
                // The server may take long to make it. Something more urgent goes first.
                currentDownloads[i] = null;
                requestQueue.Add(request);
            }
        }
    }

    void TryProcessNewRequest()
    {
        for (var i = 0; i < currentDownloads.Length && requestQueue.Min is { } next; i++)
            if (currentDownloads[i] is null)
                ProcessNewRequest(i, next);
    }

    void ProcessNewRequest(int slot, DownloadRequestInfo request)
    {
        requestQueue.Remove(request);
        currentDownloads[slot] = request;
        request.Start();
    }

    void TryReplacePriority(DownloadRequestInfo request, int priority)
    {
        if (priority >= request.Priority)
            return;
        var isWaiting = requestQueue.Remove(request);
        request.Priority = priority;
        if (isWaiting)
            requestQueue.Add(request);
    }
}
