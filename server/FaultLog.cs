using System.Security.Authentication;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// Passes on what the web server reports as an error, and why no encrypted connection comes about: it thinks little of that,
/// and without one nobody can play.
/// </summary>
sealed class FaultLog(Action<string> onFault) : ILoggerProvider, ILogger
{
    public static bool Hears(string? category, LogLevel level)
        => level >= LogLevel.Error || category?.Contains("Https", StringComparison.Ordinal) == true;

    public ILogger CreateLogger(string categoryName) => this;
    public bool IsEnabled(LogLevel level) => true;
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public void Dispose() { }

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
    {
        if (level >= LogLevel.Error)
            onFault($"the server: {format(state, error)}\n{error}");
        else if (error is AuthenticationException)
            Faults.Warn($"the server: {format(state, error)}\n{error}");
    }
}
