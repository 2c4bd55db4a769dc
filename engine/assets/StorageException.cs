namespace Engine;

/// <summary>A file that the program needs can't be read or written at present. What it holds may be whole.</summary>
public sealed class StorageException(string path, Exception reason, bool isFull = false) : IOException($"{path}: {reason.Message}", reason)
{
    const int PosixNoSpace = 28;
    const int WindowsNoSpace = unchecked((int)0x80070070);

    public string Name => AppFolders.NameOf(path);

    /// <summary>The player has to make room.</summary>
    public bool IsFull => isFull || IsNoSpace(InnerException);

    public static bool IsNoSpace(Exception? error) => error is IOException { HResult: PosixNoSpace or WindowsNoSpace };

    public static IOException NoSpace(string message) => new(message, PosixNoSpace);

    /// <summary>Whatever keeps the work from reading or writing the file is told with its name.</summary>
    public static T Guard<T>(string path, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is (IOException or UnauthorizedAccessException) and not StorageException)
        {
            throw new StorageException(path, error);
        }
    }
}
