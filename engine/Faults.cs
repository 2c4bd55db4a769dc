namespace Engine;

/// <summary>Where the engine reports what went wrong. Tests and the program decide who listens.</summary>
public static class Faults
{
    /// <summary>Receives every line; the default writes to standard error.</summary>
    public static Action<string> Sink { get; set; } = Console.Error.WriteLine;

    public static int Count { get; private set; }

    public static void Warn(string message) => Sink("warning: " + message);

    public static void Report(string message)
    {
        Count++;
        Sink("error: " + message);
    }

    /// <summary>One broken hook costs its own component that call, never the frame.</summary>
    public static void Report(Exception error, object? source, string hook)
        => Report(
            $"{hook} of {source?.GetType().Name ?? "nobody"}{(source is Component component ? " on " + component.Owner.Path : "")}: {error}");

    /// <summary>Each listener hears of it, whatever happens to the others.</summary>
    internal static void Tell(Action? listeners, string what)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Report(error, listener.Target, what);
            }
        }
    }
}
