namespace Vorneth.Logging;

public sealed class LogHandler(ILogFormatter formatter, ILogWriter writer) : ILogHandler
{
    public LogLevel Level { get; set; } = LogLevel.All;

    public void HandleLog(LogContext context, string tag, LogLevel level, string message, Params parameters)
        => writer.Write(level, formatter.Format(context, tag, level, message, parameters));
}
