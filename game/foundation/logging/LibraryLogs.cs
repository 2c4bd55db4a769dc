namespace Vorneth.Logging;

public static class LibraryLogs
{
    /// <summary>The parent of every library's context.</summary>
    public static LogContext Context { get; } = Log.CreateContext("libs", LogForwardMode.Mixed);
}
