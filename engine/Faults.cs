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
    public static void Report(Exception error, Component component, string hook)
        => Report($"{hook} of {component.GetType().Name} on {component.Owner.Path}: {error}");
}
