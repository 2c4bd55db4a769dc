namespace Vorneth.FileDownload;

/// <summary>Streams the body into a file beside its place in the cache and moves it there when it is complete.</summary>
public sealed class WebRequestCacheFileDownload : HttpDownload
{
    const int BufferSize = 1 << 16;

    protected override FileDownloaderException Refused(int responseCode, string error, Exception? inner)
        => new WebRequestException(responseCode, error, inner);

    protected override async Task Store(Stream body, long length, string fullFilePath, CancellationToken token)
    {
        var tempCachePath = fullFilePath + "__tmp";
        try
        {
            await using (var file = Guard(() => Create(tempCachePath, length), static e => new CreateFileException(e)))
                await Copy(body, file, token);
            Guard(() => Commit(tempCachePath, fullFilePath), static e => new MoveFileException(e));
        }
        finally
        {
            Guard(() => AtomicFile.Delete(tempCachePath), static e => new DeleteFileException(e));
        }
    }

    /// <summary>A full disk shows before the transfer.</summary>
    static FileStream Create(string path, long length)
    {
        var free = GetFreeSpace(Path.GetDirectoryName(path)!);
        return free >= length
            ? new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0)
            : throw FileDownloaderIOException.NoRoomFor(length, path, free);
    }

    static long GetFreeSpace(string folder)
    {
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace;
        }
        catch (ArgumentException)
        {
            // Windows doesn't tell for a network folder without a letter. There, a full disk shows while the file is written.
            return long.MaxValue;
        }
    }

    async Task Copy(Stream body, FileStream file, CancellationToken token)
    {
        var buffer = new byte[BufferSize];
        while (await body.ReadAsync(buffer, token) is > 0 and var count)
        {
            Guard(() => file.Write(buffer, 0, count), static e => new CreateFileException(e));
            ReportDownloadBytes(count);
        }
    }

    void Commit(string tempCachePath, string fullFilePath)
    {
        if (Downloader.Caching.HeaderSize < 1)
            AtomicFile.Move(tempCachePath, fullFilePath);
        else
            Downloader.Caching.WriteFile(fullFilePath, info.Version, File.ReadAllBytes(tempCachePath));
    }
}
