using Vorneth.Logging;

namespace Mewkin2;

public enum LogTag
{
    AppRoot = 0,
    Default = 1,
    Net = 2,
    VisualScripting = 3,
    Async = 4,
}

/// <summary>The game's own log contexts.</summary>
public static class AppLog
{
    public static readonly LogContext AppRoot = Log.CreateContext(nameof(LogTag.AppRoot), LogForwardMode.Mixed);
    public static readonly LogContext Default = CreateContext(LogTag.Default, LogForwardMode.Mixed);
    public static readonly LogContext Net = CreateContext(LogTag.Net, LogForwardMode.Mixed);
    public static readonly LogContext VS = CreateContext(LogTag.VisualScripting, LogForwardMode.Mixed);
    public static readonly LogContext Async = CreateContext(LogTag.Async, LogForwardMode.Mixed);

    public static bool Initialized { get; private set; }

    public static LogContext CreateContext(LogTag tag, LogForwardMode forwardMode)
        => AppRoot.CreateContext(tag.ToString(), forwardMode);

    public static void Init()
    {
        if (Initialized)
            return;
        Initialized = true;
        LibraryLogs.Context.Level = LogLevel.Warning;
    }
}
