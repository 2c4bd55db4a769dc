using System.Diagnostics;

namespace Vorneth.Logging;

/// <inheritdoc cref="LogContext"/>
public static partial class Log
{
    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_FATAL"), Conditional("VORNETH_LOG_FATAL_OR_HIGHER"),
     Conditional("VORNETH_LOG_ERROR_OR_HIGHER"), Conditional("VORNETH_LOG_WARNING_OR_HIGHER"),
     Conditional("VORNETH_LOG_INFO_OR_HIGHER"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Fatal(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Fatal, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_ERROR"), Conditional("VORNETH_LOG_ERROR_OR_HIGHER"),
     Conditional("VORNETH_LOG_WARNING_OR_HIGHER"), Conditional("VORNETH_LOG_INFO_OR_HIGHER"),
     Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Error(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Error, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_WARNING"), Conditional("VORNETH_LOG_WARNING_OR_HIGHER"),
     Conditional("VORNETH_LOG_INFO_OR_HIGHER"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Warning(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Warning, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_INFO"), Conditional("VORNETH_LOG_INFO_OR_HIGHER"),
     Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Info(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Info, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_DEBUG"), Conditional("VORNETH_LOG_DEBUG_OR_HIGHER"),
     Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Debug(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Debug, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_TRACE"), Conditional("VORNETH_LOG_TRACE_OR_HIGHER")]
    public static void Trace(string format, params object?[] args)
        => Root.ProcessLog(LogLevel.Trace, new LogArgs(format, args));

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public static void AddParam(string key, object? value) => Root.AddParam(key, value);

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public static void AddParamOnce(string key, object? value) => Root.AddParamOnce(key, value);

    [Conditional("VORNETH_LOG"), Conditional("VORNETH_LOG_PARAM")]
    public static void RemoveParam(string key) => Root.RemoveParam(key);
}
