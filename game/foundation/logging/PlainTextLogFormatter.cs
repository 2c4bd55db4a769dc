using System.Text;

namespace Vorneth.Logging;

public sealed class PlainTextLogFormatter(bool includeCallStack) : ILogFormatter
{
    readonly StringBuilder text = new();

    public string Format(LogContext context, string tag, LogLevel level, string message, Params parameters)
    {
        lock (text)
        {
            text.Clear().Append('[').Append(level);
            if (tag.Length > 0)
                text.Append(':').Append(tag);
            text.Append("] ").Append(message);
            if (parameters.Count > 0)
                text.Append('\n');
            for (var i = 0; i < parameters.Count; i++)
                text.Append(parameters[i]).Append(" = ").Append(parameters[parameters[i]]).Append('\n');
            if (includeCallStack)
                text.Append("\n----\n").Append(Environment.StackTrace);
            return text.ToString();
        }
    }
}
