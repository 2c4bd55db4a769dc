/*
 * Tells the failures of package loading apart, by type and by numbers that a caller can read
 * without knowing the type. The base class puts the package name before the message and gives the
 * defaults: unknown code, sub code 0, level high, not retryable. Derived types override just what
 * differs, and take the rest from the class above them.
 */
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

/// <summary>Why a package could not be loaded.</summary>
public class AssetBundleLoaderException(string assetBundleName, string message, Exception? inner = null)
    : Exception($"{assetBundleName} : {message}", inner)
{
    /// <summary>
    /// Ignorable lies below zero, so a test such as level &gt;= ERROR_LEVEL_LOW leaves out aborted
    /// loads and keeps the other levels.
    /// </summary>
    public const int ERROR_LEVEL_IGNORABLE = -1;
    public const int ERROR_LEVEL_LOW = 0;
    public const int ERROR_LEVEL_NORMAL = 1;
    public const int ERROR_LEVEL_HIGH = 5;
    public const int ERROR_LEVEL_FATAL = 10;

    public const int ERROR_CODE_UNKNOWN = 0;
    public const int ERROR_CODE_ABORT = 1;
    public const int ERROR_CODE_DOWNLOAD = 2;
    public const int ERROR_CODE_LOAD = 3;
    public const int ERROR_CODE_IO = 4;

    public string AssetBundleName => assetBundleName;

    public virtual bool IsRetryable => false;
    public virtual int ErrorCode => ERROR_CODE_UNKNOWN;
    public virtual int SubErrorCode => 0;
    public virtual int ErrorLevel => ERROR_LEVEL_HIGH;
}

/// <summary>The loader was aborted meanwhile.</summary>
public sealed class AbortLoadingException(string assetBundleName)
    : AssetBundleLoaderException(assetBundleName, "avort loading request.", new OperationCanceledException())
{
    /// <summary>
    /// The inner OperationCanceledException lets a caller that looks at InnerException treat this
    /// as a cancellation rather than a failure.
    /// </summary>
    public override int ErrorCode => ERROR_CODE_ABORT;
    public override int ErrorLevel => ERROR_LEVEL_IGNORABLE;
}

public sealed class AssetBundleDownloadException(string assetBundleName, FileDownloaderException reason)
    : AssetBundleLoaderException(assetBundleName, reason.Message, reason)
{
    public FileDownloaderException DownloadException => reason;
    /// <summary>
    /// Whether another try makes sense, and how grave it is, is decided by the download error
    /// itself and only passed on here.
    /// </summary>
    public override bool IsRetryable => reason.IsRetryable;
    public override int ErrorCode => ERROR_CODE_DOWNLOAD;
    /// <summary>
    /// Packs both numbers of the download error into one: 2 and 404 become 2 * 10000 + 404 = 20404.
    /// They can be told apart again only while the inner sub code lies between 0 and 9999.
    /// </summary>
    public override int SubErrorCode => reason.ErrorCode * 10000 + reason.SubErrorCode;
    public override int ErrorLevel => reason.ErrorLevel;
}

public class LoadAssetBundleException(string assetBundleName, string message, Exception? inner = null)
    : AssetBundleLoaderException(assetBundleName, message, inner)
{
    /// <summary>
    /// Sub codes count within one error code: 11 means no manifest under ERROR_CODE_LOAD, but a
    /// failed deletion under ERROR_CODE_IO. Compare both numbers together.
    /// </summary>
    public const int SUB_ERROR_CODE_NO_MANIFEST = 11;
    public const int SUB_ERROR_CODE_LOAD_FLOM_FILE_ASYNC = 21;

    public override int ErrorCode => ERROR_CODE_LOAD;
}

/// <summary>Nothing can be loaded before the manifest is there.</summary>
public sealed class NoManifestException(string assetBundleName) : LoadAssetBundleException(assetBundleName, "no manifest.")
{
    public override int SubErrorCode => SUB_ERROR_CODE_NO_MANIFEST;
}

/// <summary>The file is damaged, and fetching it again didn't help.</summary>
public sealed class FaildLoadFromFileException(string assetBundleName, Exception? inner = null)
    : LoadAssetBundleException(assetBundleName, $"faild AssetBundle.LoadFromFileAsync, AssetBundleName - {assetBundleName}", inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_LOAD_FLOM_FILE_ASYNC;
    public override int ErrorLevel => ERROR_LEVEL_FATAL;
}

public class AssetBundleLoaderIOException(string assetBundleName, string message, Exception? inner = null)
    : AssetBundleLoaderException(assetBundleName, message, inner)
{
    public const int SUB_ERROR_CODE_DELETE_FILE = 11;

    public override int ErrorCode => ERROR_CODE_IO;
    public override int ErrorLevel => ERROR_LEVEL_FATAL;
}

/// <summary>A damaged file can't be deleted from the cache.</summary>
public sealed class DeleteFileException(string assetBundleName, Exception inner)
    : AssetBundleLoaderIOException(assetBundleName, inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_DELETE_FILE;
}
