using Vorneth.AssetBundles;
using Vorneth.FileDownload;

namespace Mewkin2;

/// <summary>The names of content packages.</summary>
public sealed class PackageNames : DataAsset
{
    public string[] Names = [];
}

/// <summary>The packages that must be on the device before the first steps on the island.</summary>
public static class PreDownloader
{
    public const string preDownloadNamesPath = "Data/PreDownloadNames";

    static string[]? names;

    public static IReadOnlyList<string> GetPreDownloadNames() => names ??= Assets.Find<PackageNames>(preDownloadNamesPath)?.Names ?? [];

    public static PreDownloadContext PreDownload(Priority priority = Priority.Normal)
        => AssetBundleLoader.PreDownload(GetPreDownloadNames(), priority);

    /// <summary>What was still being made comes while somebody plays, so that the next start has nothing to ask.</summary>
    public static void FetchPromised() => _ = AssetBundleLoader.PreDownload(GetPreDownloadNames(), Priority.Low, promised: true);

    /// <summary>A download that fails is offered again: only what is on the device counts as done.</summary>
    public static async Task Complete(Action<PreDownloadContext> show, CancellationToken token)
    {
        for (var context = await Download(); context is not { Exception: null, IsCanceled: false }; context = await Download())
            await CommonUI.I.AskForRetry(context.Exception);

        async Task<PreDownloadContext> Download()
        {
            var context = PreDownload();
            while (!context.IsCompleted)
            {
                show(context);
                await Wait.NextFrame(token);
            }
            return context;
        }
    }

    /// <summary>Bytes that are not on the device yet, with all that the packages depend on.</summary>
    public static long GetPreDownloadSize() => AssetBundleLoader.GetPreDownloadSize(GetPreDownloadNames());

    public static bool IsNeedPredownload => GetPreDownloadSize() > 0;
}
