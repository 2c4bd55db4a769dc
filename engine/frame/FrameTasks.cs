using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Lets async code go on within the frame: what was finished elsewhere (loads, requests) and the waits of
/// <see cref="Wait"/> resume at their fixed places, always on the main thread.
/// </summary>
sealed class FrameTasks : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();
    readonly List<FrameWait> waits = [];
    readonly List<FrameWait> endWaits = [];

    public override SynchronizationContext CreateCopy() => this;

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
        {
            d(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public void Add(FrameWait wait) => (wait.AtEnd ? endWaits : waits).Add(wait);

    /// <summary>Those that come in meanwhile wait for the next frame, so that none can hold it up.</summary>
    public void Run()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
        {
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                Faults.Report($"a resumed task: {error}");
            }
        }
        Resume(waits);
    }

    public void RunAtEnd() => Resume(endWaits);

    static void Resume(List<FrameWait> list)
    {
        var count = list.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = list[i];
            if (!wait.Check())
                list[kept++] = wait;
        }
        list.RemoveRange(kept, count - kept);
    }
}
