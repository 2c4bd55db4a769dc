namespace Vorneth.Logging;

/// <summary>Writes to the engine's error, warning or information console.</summary>
public sealed class EngineDebugLogWriter : ILogWriter
{
    public void Write(LogLevel level, string text)
    {
        if (level <= LogLevel.Error)
            Faults.Report(text);
        else if (level <= LogLevel.Warning)
            Faults.Warn(text);
        else
            Console.WriteLine(text);
    }
}

public sealed class SystemConsoleLogWriter : ILogWriter
{
    public void Write(LogLevel level, string text) => Console.WriteLine(text);
}
