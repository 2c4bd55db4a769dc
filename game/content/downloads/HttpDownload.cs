using Vorneth.Net;

namespace Vorneth.FileDownload;

/// <summary>Makes room in the cache, asks the server for the file, and tells what went wrong at which step.</summary>
public abstract class HttpDownload : DownloadMethod
{
    /// <summary>Deletions and new folders never get into each other's way.</summary>
    static readonly Lock staticLockObject = new();

    /// <summary>Writes what the server sends to its place in the cache.</summary>
    protected abstract Task Store(Stream body, long length, string fullFilePath, CancellationToken token);

    /// <param name="responseCode">0 when the connection broke.</param>
    protected abstract FileDownloaderException Refused(int responseCode, string error, Exception? inner = null);

    protected sealed override async Task Transfer(CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var path = Prepare();
        var requestUri = Guard(() => new Uri(info.RequestUrl), static e => new CreateRequestException("failed create uri.", e));
        try
        {
            if (requestUri.IsFile)
            {
                await using var file = File.OpenRead(requestUri.LocalPath);
                await Receive(file, file.Length, path, token);
                return;
            }
            using var response = await Downloader.Client.GetAsync(requestUri, HttpCompletionOption.ResponseHeadersRead, token);
            if ((int)response.StatusCode == HttpStatusCode.Accepted)
                throw new StillMadeException(int.Parse(await response.Content.ReadAsStringAsync(token)));
            if (!response.IsSuccessStatusCode)
                throw Refused((int)response.StatusCode, response.ReasonPhrase ?? "");
            await Receive(await response.Content.ReadAsStreamAsync(token), response.Content.Headers.ContentLength ?? 0, path, token);
        }
        catch (Exception error) when (error is HttpRequestException or IOException)
        {
            throw Refused(0, error.Message, error);
        }
    }

    Task Receive(Stream body, long length, string path, CancellationToken token)
    {
        ExpectBytes(length);
        return Store(body, length, path, token);
    }

    /// <summary>Only one version of a file stays in the cache.</summary>
    string Prepare()
    {
        lock (staticLockObject)
        {
            Guard(() => Downloader.DeleteCacheFile(info.RelativeFilePath), static e => new DeleteFileException(e));
            return Guard(() =>
            {
                var path = Downloader.Caching.GetFullPath(info.RelativeFilePath, info.Version);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                return path;
            }, static e => new CreateDirectoryException(e));
        }
    }

    /// <summary>Turns whatever goes wrong in this step into its error.</summary>
    protected static T Guard<T>(Func<T> step, Func<Exception, FileDownloaderException> failure)
    {
        try
        {
            return step();
        }
        catch (Exception error)
        {
            throw failure(error);
        }
    }

    protected static void Guard(Action step, Func<Exception, FileDownloaderException> failure) => Guard(() =>
    {
        step();
        return true;
    }, failure);
}
