using System.Collections;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>
/// Downloads a package where the cache lacks it, and opens it only if every byte is right. A damaged file is fetched
/// once more before the load fails.
/// </summary>
public abstract class DownloadAndLoadRequestBase : LoadingMethod
{
    /// <summary>The first or the second try, of a package whose CRC the manifest names or of another one.</summary>
    public enum LoadStatus
    {
        FirstCrc = 0,
        RetryCrc = 1,
        NoneCrc = 2,
        RetryNoneCrc = 3,
        Faild = 4,
    }

    LoadStatus loadStatus;
    DownloadRequestContext? downloadContext;
    Task<Package>? bundleLoadRequest;

    protected string assetBundleFilePath { get; private set; } = "";

    /// <summary>
    /// Opens the package at <see cref="LoadingMethod.Offset"/>; runs in the
    /// background, or at once when the loader must not wait.
    /// </summary>
    protected abstract Package SyncLoad(uint crc);

    protected virtual bool IsRetryableCrcLoad(LoadStatus status) => status is LoadStatus.FirstCrc or LoadStatus.NoneCrc;

    protected sealed override IEnumerator LoadingImpl()
    {
        loadStatus = Info.Crc == 0 ? LoadStatus.NoneCrc : LoadStatus.FirstCrc;
        while (true)
        {
            downloadContext = Downloader.Request(Info.Path, Name, Info.Hash, (int)Info.Priority);
            while (!downloadContext.IsCompleted)
                yield return null;
            if (downloadContext.Error is FileDownloaderException error)
            {
                Info.TriggerError(new AssetBundleDownloadException(Name, error));
                yield break;
            }
            assetBundleFilePath = downloadContext.Value;

            bundleLoadRequest = Loader.ForceSync ? Now(OpenChecked) : Loader.InBackground(OpenChecked);
            while (!bundleLoadRequest.IsCompleted)
                yield return null;
            if (bundleLoadRequest.IsCompletedSuccessfully)
            {
                Info.SetBundle(bundleLoadRequest.Result);
                yield break;
            }
            var damage = bundleLoadRequest.Exception!.InnerException!;
            AssetBundleLoader.Log.Warning("{0} is damaged: {1}", Name, damage.Message);

            // Deleting may wait for the disk.
            var deletion = Loader.InBackground(TryDeleteFile);
            while (!deletion.IsCompleted)
                yield return null;
            if (deletion.Exception is { InnerException: { } reason })
            {
                Info.TriggerError(new DeleteFileException(Name, reason));
                yield break;
            }
            if (!IsRetryableCrcLoad(loadStatus))
            {
                loadStatus = LoadStatus.Faild;
                Info.TriggerError(new FaildLoadFromFileException(Name, damage));
                yield break;
            }
            loadStatus++;
        }
    }

    public sealed override IEnumerator Abort()
    {
        downloadContext?.Cancel(force: true);
        if (bundleLoadRequest is not { } opening)
            yield break;
        while (!opening.IsCompleted)
            yield return null;
        if (opening.IsCompletedSuccessfully)
            opening.Result.Unload(withAssets: true);
    }

    Package OpenChecked()
    {
        var package = SyncLoad(Info.Crc);
        try
        {
            package.Check();
            return package;
        }
        catch
        {
            package.Dispose();
            throw;
        }
    }

    bool TryDeleteFile()
    {
        Downloader.DeleteCacheFile(Name);
        return true;
    }

    static Task<Package> Now(Func<Package> open)
    {
        try
        {
            return Task.FromResult(open());
        }
        catch (Exception error)
        {
            return Task.FromException<Package>(error);
        }
    }
}

public sealed class LoadFromFileMethod : DownloadAndLoadRequestBase
{
    protected override Package SyncLoad(uint crc) => Package.Open(assetBundleFilePath, crc, Offset);
}

/// <summary>For packages whose files must be read in a way of their own.</summary>
public abstract class LoadFromStreamMethod : DownloadAndLoadRequestBase
{
    /// <summary>The package closes the stream, which must allow seeking.</summary>
    protected abstract Stream CreateStream();

    protected override Package SyncLoad(uint crc) => Package.Open(CreateStream(), assetBundleFilePath, crc, Offset);
}
