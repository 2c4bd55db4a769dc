using System.Diagnostics;

namespace App;

/// <summary>
/// Runs a show for a while and prints what a frame costs: the main thread's milliseconds up to handing over the
/// picture, the whole frame with the drawing, the time of all processor cores together, the bytes allocated and in how
/// many of the frames, the draw calls, and the memory of the whole program, without the files that it has read. The time of all cores says on a busy machine
/// too what a free one would need.
/// </summary>
static class Bench
{
    const int Measured = 200;

    /// <summary>
    /// So much play goes by first. In the first seconds everybody does something for the first time, which loads it; whoever
    /// plays for longer sees what comes after that.
    /// </summary>
    const int FirstSeconds = 30;

    /// <summary>One picture in so many is drawn meanwhile.</summary>
    const int FramesAPicture = 10;

    /// <summary>Until then the runtime has compiled in earnest what a frame needs, and the show has got going on a busy machine too.</summary>
    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);
    const int LeastFrames = 120;

    /// <summary>A show that has something to get ready first measures nothing before.</summary>
    public static Task Preparation { get; set; } = Task.CompletedTask;

    public static void Run(string name, Action build, GameLoop loop)
    {
        build();
        for (var frame = 0; frame < FirstSeconds * 30; frame++)
            loop.Frame(1f / 30f, isDrawn: frame % FramesAPicture == 0);
        var begun = Stopwatch.GetTimestamp();
        for (var frame = 0; frame < LeastFrames || Stopwatch.GetElapsedTime(begun) < WarmUp || !Preparation.IsCompleted; frame++)
            loop.Frame(1f / 60f);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var started = Stopwatch.GetTimestamp();
        var cores = Environment.CpuUsage.TotalTime;
        var own = TimeSpan.Zero;
        var wasteful = 0;
        for (var i = 0; i < Measured; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            loop.Frame(1f / 60f);
            own += loop.OwnTime;
            wasteful += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }
        var whole = Stopwatch.GetElapsedTime(started);
        cores = Environment.CpuUsage.TotalTime - cores;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        var graphics = loop.Window.Graphics;
        Console.WriteLine($"{name,-24} {own.TotalMilliseconds / Measured,7:0.00} ms CPU {whole.TotalMilliseconds / Measured,7:0.00} ms a frame {cores.TotalMilliseconds / Measured,7:0.00} ms of all cores {bytes / Measured,8} bytes in {100 * wasteful / Measured,3} % {graphics.DrawCalls,5} draw calls {graphics.Triangles,9} triangles {SystemMemory.Own >> 20,5} MB");
    }
}
