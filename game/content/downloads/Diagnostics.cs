namespace Vorneth.FileDownload;

/// <summary>What was downloaded since the program began.</summary>
public static class Diagnostics
{
    static long count;
    static long bytes;

    [PerfSnapshot("file-downloader", "TotalDownloadCount", "総ダウンロード数")]
    public static long GetTotalDownloadCount() => Volatile.Read(ref count);

    [PerfSnapshot("file-downloader", "TotalDownloadBytes", "総ダウンロードバイト")]
    public static long GetTotalDownloadBytes() => Volatile.Read(ref bytes);

    internal static void CountDownload() => Interlocked.Increment(ref count);
    internal static void CountBytes(long received) => Interlocked.Add(ref bytes, received);
}
