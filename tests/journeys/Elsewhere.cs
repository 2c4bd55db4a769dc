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
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10), Frame = TimeSpan.FromSeconds(1 / 30.0);

    static readonly MeterListener listener = new();
    static long requests;
    static bool isOverdue;

    static Elsewhere()
    {
        listener.InstrumentPublished = static (instrument, self) =>
        {
            if (instrument.Name is "http.client.active_requests" or "http.client.open_connections" or "http.server.active_requests")
                self.EnableMeasurementEvents(instrument);
        };
        listener.SetMeasurementEventCallback<long>(static (instrument, change, tags, _) =>
        {
            // A connection that rests stays open.
            foreach (var (name, value) in tags)
                if (name == "http.connection.state" && value is "idle")
                    return;
            Interlocked.Add(ref requests, change);
        });
        listener.Start();
    }

    /// <summary>Some work ends only when the game goes on: then it does, at a player's pace.</summary>
    public static void LetCatchUp() => isOverdue = !Await(isOverdue ? Frame : Patience);

    public static void AwaitEnd() => Await(Patience * 6);

    static bool Await(TimeSpan patience)
    {
        var started = Stopwatch.GetTimestamp();
        for (var looks = 0; IsBusy; looks++)
        {
            if (Stopwatch.GetElapsedTime(started) > patience)
                return false;
            // What has taken long is looked at less often.
            Thread.Sleep(1 + looks / 8);
        }
        return true;
    }

    static bool IsBusy => Interlocked.Read(ref requests) > 0 || ThreadPool.PendingWorkItemCount > 0
        || Workers > (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);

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
