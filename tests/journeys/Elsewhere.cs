using System.Diagnostics;
using System.Diagnostics.Metrics;

namespace Journeys.Tests;

/// <summary>
/// What goes on beside the frames: requests, the server's work, loads, saves. Journeys play much faster than anybody, and
/// on a busy machine minutes of the game would pass over one answer. So the frames wait, and a journey takes the same
/// course on every machine.
/// </summary>
static class Elsewhere
{
    /// <summary>Some work ends only when the game goes on.</summary>
    static readonly TimeSpan PatienceOfFrame = TimeSpan.FromSeconds(0.25), PatienceAtEnd = TimeSpan.FromSeconds(20);

    static readonly MeterListener listener = new();
    static long requests;

    static Elsewhere()
    {
        listener.InstrumentPublished = static (instrument, self) =>
        {
            if (instrument.Name == "http.client.active_requests")
                self.EnableMeasurementEvents(instrument);
        };
        listener.SetMeasurementEventCallback<long>(static (_, change, _, _) => Interlocked.Add(ref requests, change));
        listener.Start();
    }

    public static void LetCatchUp() => Await(PatienceOfFrame);

    public static void AwaitEnd() => Await(PatienceAtEnd);

    static void Await(TimeSpan patience)
    {
        for (var started = Stopwatch.GetTimestamp(); IsBusy && Stopwatch.GetElapsedTime(started) < patience;)
            Thread.Sleep(1);
    }

    static bool IsBusy => Interlocked.Read(ref requests) > 0 || ThreadPool.PendingWorkItemCount > 0 || Workers > (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);

    static int Workers
    {
        get
        {
            ThreadPool.GetMaxThreads(out var all, out _);
            ThreadPool.GetAvailableThreads(out var idle, out _);
            return all - idle;
        }
    }
}
