namespace Vorneth.FileDownload;

/// <summary>Takes the whole body into memory before it writes the file.</summary>
public sealed class WWWCacheFileDownload : HttpDownload
{
    protected override FileDownloaderException Refused(int responseCode, string error, Exception? inner)
        => new WWWException(responseCode, error, inner);

    protected override async Task Store(Stream body, long length, string fullFilePath, CancellationToken token)
    {
        var bytes = new MemoryStream((int)length);
        await body.CopyToAsync(bytes, token);
        ReportDownloadBytes((int)bytes.Length);
        Guard(() => Downloader.Caching.WriteFile(fullFilePath, info.Version, bytes.ToArray()), static e => new CreateFileException(e));
    }
}
