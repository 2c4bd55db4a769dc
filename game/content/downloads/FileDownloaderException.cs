namespace Vorneth.FileDownload;

/// <summary>Why a download failed.</summary>
public class FileDownloaderException(string message, Exception? inner = null) : Exception(message, inner)
{
    public const int ERROR_LEVEL_IGNORABLE = -1;
    public const int ERROR_LEVEL_LOW = 0;
    public const int ERROR_LEVEL_NORMAL = 1;
    public const int ERROR_LEVEL_HIGH = 5;
    public const int ERROR_LEVEL_FATAL = 10;

    public const int ERROR_CODE_UNKNOWN = 0;
    public const int ERROR_CODE_ABORT = 1;
    public const int ERROR_CODE_TIMEOUT = 2;
    public const int ERROR_CODE_HTTP = 3;
    public const int ERROR_CODE_IO = 4;
    public const int ERROR_CODE_REQUEST = 5;

    public string RelativeFilePath { get; private set; } = "";
    public string RequestUrl { get; private set; } = "";

    public virtual bool IsRetryable => false;
    public virtual int ErrorCode => ERROR_CODE_UNKNOWN;
    public virtual int SubErrorCode => 0;
    public virtual int ErrorLevel => ERROR_LEVEL_HIGH;

    public void SetRequestInfo(DownloadRequestInfo request)
        => (RelativeFilePath, RequestUrl) = (request.RelativeFilePath, request.RequestUrl);
}

/// <summary>The downloader was aborted before the request's turn came.</summary>
public sealed class AbortRequestException() : FileDownloaderException(ErrorMessage, new OperationCanceledException())
{
    public const string ErrorMessage = "Abort Download Request";
    public override int ErrorCode => ERROR_CODE_ABORT;
    public override int ErrorLevel => ERROR_LEVEL_IGNORABLE;
}

public sealed class DownloadTimeOutException() : FileDownloaderException(ErrorMessage)
{
    public const string ErrorMessage = "Time Out";
    public override bool IsRetryable => true;
    public override int ErrorCode => ERROR_CODE_TIMEOUT;
    public override int ErrorLevel => ERROR_LEVEL_LOW;
}

/// <summary>The server is still making the file. It is asked again for as long as it says so.</summary>
public sealed class StillMadeException(int made) : FileDownloaderException("still being made")
{
    /// <summary>How many files the server has made by now.</summary>
    public int Made => made;
}

/// <summary>The server refused, or the connection broke: then the status is 0.</summary>
public class WebRequestException(int responseCode, string error, Exception? inner = null)
    : FileDownloaderException($"responseCode({responseCode}), {error}", inner)
{
    public override bool IsRetryable => true;
    public override int ErrorCode => ERROR_CODE_HTTP;
    public override int SubErrorCode => responseCode;
    public override int ErrorLevel => ERROR_LEVEL_NORMAL;
}

/// <summary>The same, where the whole body is taken at once.</summary>
public sealed class WWWException(int responseCode, string error, Exception? inner = null) : FileDownloaderException(error, inner)
{
    public override bool IsRetryable => true;
    public override int ErrorCode => ERROR_CODE_HTTP;
    public override int SubErrorCode => responseCode;
    public override int ErrorLevel => ERROR_LEVEL_NORMAL;
}

public sealed class CreateRequestException(string message, Exception inner) : FileDownloaderException(message, inner)
{
    public override int ErrorCode => ERROR_CODE_REQUEST;
}
