namespace Vorneth.Logging;

public static partial class Log
{
    public static LogContext Root { get; } = CreateRoot();

    public static LogLevel Level
    {
        get => Root.Level;
        set => Root.Level = value;
    }

    static LogContext CreateRoot()
    {
        var root = new LogContext(null, "", LogLevel.Debug, LogForwardMode.Mixed);
        root.AddHandler(new LogHandler(new PlainTextLogFormatter(false), new EngineDebugLogWriter()));
        return root;
    }

    public static void AddHandler(ILogHandler handler) => Root.AddHandler(handler);
    public static void RemoveHandler(ILogHandler handler) => Root.RemoveHandler(handler);
    public static void ClearHandlers() => Root.ClearHandlers();
    public static LogContext CreateContext(string tag, LogForwardMode forwardMode) => Root.CreateContext(tag, forwardMode);

    /// <summary>Writes at once, past all contexts.</summary>
    public static void PutLog(string tag, LogLevel level, string text) => Console.WriteLine($"[{tag}:{level}] {text}");

    public static string FormatLog(string format, params object?[] args)
        => args.Length == 0 ? format : string.Format(format, args);
}
