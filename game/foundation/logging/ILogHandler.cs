namespace Vorneth.Logging;

public interface IHasTag
{
    string Tag { get; }
}

public interface ILogHandler
{
    LogLevel Level { get; }

    /// <param name="tag">The tag of the context where the message started.</param>
    void HandleLog(LogContext context, string tag, LogLevel level, string message, Params parameters);
}

public interface ILogFormatter
{
    string Format(LogContext context, string tag, LogLevel level, string message, Params parameters);
}

public interface ILogWriter
{
    void Write(LogLevel level, string text);
}
