using System.Diagnostics;

namespace Vorneth.AssetBundles;

/// <summary>
/// Work that the frame doesn't wait for, except for a moment: what takes a millisecond needn't cost a whole frame.
/// </summary>
sealed class BackgroundWork
{
    static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(2);

    readonly Action<Task> countEnd;
    int started;
    int ended;
    int seen;
    long frameStart;
    bool isNew;

    public BackgroundWork() => countEnd = _ => Interlocked.Increment(ref ended);

    public Task<T> Run<T>(Func<T> work)
    {
        started++;
        isNew = true;
        var task = Task.Run(work);
        task.ContinueWith(countEnd, TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }

    public void BeginFrame()
    {
        frameStart = Stopwatch.GetTimestamp();
        seen = Volatile.Read(ref ended);
    }

    /// <summary>
    /// Whether something has ended while the frame still had time. Only new work is worth waiting for: what took longer
    /// before is large. It spins, since a busy system may let a sleeper wait for long.
    /// </summary>
    public bool EndsSoon()
    {
        while (isNew && seen != started && Stopwatch.GetElapsedTime(frameStart) < Patience)
        {
            if (Volatile.Read(ref ended) is var now && now != seen)
            {
                seen = now;
                return true;
            }
            Thread.SpinWait(20);
        }
        isNew = false;
        return false;
    }
}
