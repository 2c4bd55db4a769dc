using System.Diagnostics;

/// <summary>How long something takes, on a machine that others keep busy too.</summary>
static class Timing
{
    /// <summary>The runtime compiles what runs often anew in the background, on a busy machine after seconds.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>Others may hold it up, but not every time: its best time has to be so short.</summary>
    /// <param name="milliseconds">What it may take.</param>
    /// <param name="work">Is done many times.</param>
    /// <param name="before">Precedes each of them, and doesn't count.</param>
    public static void AssertWithin(double milliseconds, Action work, Action? before = null)
    {
        var best = double.MaxValue;
        for (var begun = Stopwatch.GetTimestamp(); best >= milliseconds && Stopwatch.GetElapsedTime(begun) < Patience;)
        {
            before?.Invoke();
            var started = Stopwatch.GetTimestamp();
            work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }
        Xunit.Assert.True(best < milliseconds, $"it takes {best:0.000} ms, and should take less than {milliseconds}");
    }

    /// <summary>The fewest bytes that a round of frames takes. At first the runtime and growing lists take some, too.</summary>
    public static long BytesOf(int frames, Action frame)
    {
        var least = long.MaxValue;
        for (var begun = Stopwatch.GetTimestamp(); least > 0 && Stopwatch.GetElapsedTime(begun) < Patience;)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < frames; i++)
                frame();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
