namespace Vorneth.FileDownload;

/// <summary>The cache on this device can't be written. Trying again doesn't help.</summary>
public class FileDownloaderIOException(string message, Exception? inner = null) : FileDownloaderException(message, inner)
{
    public const int SUB_ERROR_CODE_DELETE_FILE = 11;
    public const int SUB_ERROR_CODE_DELETE_DIRECTORY = 12;
    public const int SUB_ERROR_CODE_CREATE_FILE = 21;
    public const int SUB_ERROR_CODE_CREATE_DIRECTORY = 22;
    public const int SUB_ERROR_CODE_MOVE = 31;

    public override int ErrorCode => ERROR_CODE_IO;
    public override int ErrorLevel => ERROR_LEVEL_FATAL;

    /// <summary>The player has to make room.</summary>
    public bool IsDiskFull => StorageException.IsNoSpace(InnerException);

    internal static IOException NoRoomFor(long bytes, string path, long free)
        => StorageException.NoSpace($"there is no room for the {bytes:#,0} bytes of {path}: only {free:#,0} are free");
}

public sealed class DeleteFileException(Exception inner) : FileDownloaderIOException(inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_DELETE_FILE;
}

public sealed class DeleteDirectoryException(Exception inner) : FileDownloaderIOException(inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_DELETE_DIRECTORY;
}

public sealed class CreateFileException(Exception inner) : FileDownloaderIOException(inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_CREATE_FILE;
}

public sealed class CreateDirectoryException(Exception inner) : FileDownloaderIOException(inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_CREATE_DIRECTORY;
}

public sealed class MoveFileException(Exception inner) : FileDownloaderIOException(inner.Message, inner)
{
    public override int SubErrorCode => SUB_ERROR_CODE_MOVE;
}
