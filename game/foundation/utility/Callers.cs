using System.Diagnostics;

/// <summary>Who has asked for something, for the log.</summary>
public static class Callers
{
    const int Most = 12;

    /// <summary>The nearest ones. The runtime's own steps in between would hide them.</summary>
    public static string Tell(StackTrace trace)
        => string.Join(
            '\n',
            trace.ToString().Split('\n').Where(static step => !step.StartsWith("   at System.", StringComparison.Ordinal)).Take(Most));
}
