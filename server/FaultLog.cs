using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>Passes on what the web server reports as an error.</summary>
sealed class FaultLog(Action<string> onFault) : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;
    public bool IsEnabled(LogLevel level) => level >= LogLevel.Error;
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public void Dispose() { }

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
    {
        if (IsEnabled(level))
            onFault($"the server: {format(state, error)}\n{error}");
    }
}
