namespace Vorneth.Logging;

/// <summary>One call's message. Its text is composed only when a handler takes it, and only once.</summary>
public sealed class LogArgs(string format, params object?[] trail)
{
    string? Str;

    public override string ToString() => Str ??= Log.FormatLog(format, trail);
}
