using System.Diagnostics;

namespace Authoring;

/// <summary>Tells whoever waits how far it is: in a terminal on one line, which goes in the end, elsewhere every minute.</summary>
sealed class Progress(int all) : IDisposable
{
    static readonly bool IsTerminal = !Console.IsOutputRedirected;
    static readonly TimeSpan Pause = IsTerminal ? TimeSpan.FromSeconds(0.5) : TimeSpan.FromMinutes(1);

    readonly Lock telling = new();
    long toldAt = Stopwatch.GetTimestamp();
    int done;

    public void Step()
    {
        lock (telling)
        {
            done++;
            if (Stopwatch.GetElapsedTime(toldAt) < Pause)
                return;
            toldAt = Stopwatch.GetTimestamp();
            Console.Write($"{done:N0} of {all:N0} pictures, models and sounds{(IsTerminal ? '\r' : '\n')}");
        }
    }

    public void Dispose()
    {
        if (IsTerminal)
            Console.Write("\e[K");
    }
}
