using System.Diagnostics;

namespace Vorneth.AssetBundles;

/// <summary>
/// Work that the frame doesn't wait for, except for a moment: what takes a millisecond needn't cost a whole frame.
/// </summary>
sealed class BackgroundWork
{
    static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(3);

    readonly SemaphoreSlim ended = new(0);
    int running;
    long frameStart;

    public Task<T> Run<T>(Func<T> work)
    {
        running++;
        var task = Task.Run(work);
        task.ContinueWith(_ => ended.Release(), TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }

    public void BeginFrame()
    {
        frameStart = Stopwatch.GetTimestamp();
        while (running > 0 && ended.Wait(0))
            running--;
    }

    /// <summary>Waits while the frame has time for it; true when something has ended.</summary>
    public bool EndsSoon()
    {
        var left = Patience - Stopwatch.GetElapsedTime(frameStart);
        if (running == 0 || left <= TimeSpan.Zero || !ended.Wait(left))
            return false;
        running--;
        return true;
    }
}
