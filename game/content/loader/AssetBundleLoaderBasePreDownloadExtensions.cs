using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

public static class AssetBundleLoaderBasePreDownloadExtensions
{
    /// <summary>
    /// Fetches what the device lacks of these packages and of all they depend on, without opening any. A transfer that
    /// breaks is tried again as often as a load would be, before all others: a server that is gone is known after a moment.
    /// What the server is still making comes when somebody needs it, or with <paramref name="promised"/>.
    /// </summary>
    public static PreDownloadContext PreDownload(
        this AssetBundleLoaderImpl loader, IEnumerable<string> names, Priority priority = Priority.Normal, bool promised = false)
    {
        var missing = Missing(loader, names, promised);
        var context = new PreDownloadContext(Array.ConvertAll(missing, SizeOf(loader)));
        for (var i = 0; i < missing.Length; i++)
            Fetch(loader, context, missing[i], i, (int)priority, loader.Config.Retry.AutoMax);
        if (missing.Length == 0)
            context.Success(true);
        return context;
    }

    /// <summary>The bytes that <see cref="PreDownload"/> would fetch.</summary>
    public static long GetPreDownloadSize(this AssetBundleLoaderImpl loader, IEnumerable<string> names)
        => Missing(loader, names).Sum(name => (long)SizeOf(loader)(name));

    static Converter<string, int> SizeOf(AssetBundleLoaderImpl loader) => name => loader.GetManifest()?.GetAssetBundleSize(name) ?? 0;

    static string[] Missing(AssetBundleLoaderImpl loader, IEnumerable<string> names, bool promised = false)
        => [.. RemoveCached(loader, ExpandBundles(loader, [.. names])).Where(name => promised || !loader.IsPromised(name))];

    static IEnumerable<string> ExpandBundles(AssetBundleLoaderImpl loader, string[] names)
        => names.Concat(names.SelectMany(name => loader.GetManifest()?.GetAllDependencies(name) ?? [])).Distinct();

    static IEnumerable<string> RemoveCached(AssetBundleLoaderImpl loader, IEnumerable<string> names)
        => names.Where(name => !loader.IsCached(name));

    static void Fetch(AssetBundleLoaderImpl loader, PreDownloadContext context, string name, int index, int priority, int retries)
    {
        var version = loader.GetAssetBundleVersion(name);
        var request = loader.Downloader.Request(loader.CreateUrl(name, version), name, version, priority);
        context.Request(index, request);
        request.Progress += progress => context.Progress(index, progress);
        request.Completed += (_, error) =>
        {
            if (context.Exception is not null)
                return;
            if (error is null)
            {
                context.Complete(index);
                if (context.CurrentCount == context.TotalCount)
                    context.Success(true);
            }
            else if (retries > 0 && error is FileDownloaderException { IsRetryable: true })
                Fetch(loader, context, name, index, priority - 1, retries - 1);
            else
                context.ReportError(error as FileDownloaderException ?? new FileDownloaderException(error.Message, error));
        };
    }
}
