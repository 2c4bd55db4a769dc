using System.Diagnostics;

namespace Vorneth.Logging;

/// <summary>
/// The calls that write to the log. The build decides which of them exist: without its switch a call compiles to
/// nothing, its arguments included.
/// </summary>
public sealed partial class LogContext
{
    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_FATAL"), Conditional("VORNETH_LOG_FATAL_OR_HIGHER"),
     Conditional("VORNETH_LOG_ERROR_OR_HIGHER"), Conditional("VORNETH_LOG_WARNING_OR_HIGHER"),
     Conditional("VORNETH_LOG_INFO_OR_HIGHER"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Fatal(string format, params object?[] args)
        => ProcessLog(LogLevel.Fatal, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_ERROR"), Conditional("VORNETH_LOG_ERROR_OR_HIGHER"),
     Conditional("VORNETH_LOG_WARNING_OR_HIGHER"), Conditional("VORNETH_LOG_INFO_OR_HIGHER"),
     Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Error(string format, params object?[] args)
        => ProcessLog(LogLevel.Error, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_WARNING"), Conditional("VORNETH_LOG_WARNING_OR_HIGHER"),
     Conditional("VORNETH_LOG_INFO_OR_HIGHER"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Warning(string format, params object?[] args)
        => ProcessLog(LogLevel.Warning, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_INFO"), Conditional("VORNETH_LOG_INFO_OR_HIGHER"),
     Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Info(string format, params object?[] args)
        => ProcessLog(LogLevel.Info, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_DEBUG"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Debug(string format, params object?[] args)
        => ProcessLog(LogLevel.Debug, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_TRACE"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public void Trace(string format, params object?[] args)
        => ProcessLog(LogLevel.Trace, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public void AddParam(string key, object? value)
    {
        lock (root)
            Params[key] = value;
    }

    /// <summary>For the next message only.</summary>
    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public void AddParamOnce(string key, object? value)
    {
        lock (root)
            TempParams[key] = value;
    }

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public void RemoveParam(string key)
    {
        lock (root)
        {
            Params.Remove(key);
            TempParams.Remove(key);
        }
    }
}
