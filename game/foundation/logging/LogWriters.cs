namespace Vorneth.Logging;

/// <summary>Writes to the engine's error, warning or information console.</summary>
public sealed class EngineDebugLogWriter : ILogWriter
{
    public void Write(LogLevel level, string text)
        => (level <= LogLevel.Warning ? Console.Error : Console.Out).WriteLine(text);
}

public sealed class SystemConsoleLogWriter : ILogWriter
{
    public void Write(LogLevel level, string text) => Console.WriteLine(text);
}
