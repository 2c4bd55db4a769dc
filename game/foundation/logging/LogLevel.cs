namespace Vorneth.Logging;

/// <summary>As a threshold, a higher value lets more talkative messages through.</summary>
public enum LogLevel
{
    None = 0,
    Fatal = 100,
    Error = 200,
    Warning = 300,
    Info = 400,
    Debug = 500,
    Trace = 600,
    All = 1000,
}
