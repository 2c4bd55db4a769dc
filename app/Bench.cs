using System.Diagnostics;
using System.Runtime;

namespace App;

/// <summary>
/// Runs a show for a while and prints what a frame costs: the main thread's milliseconds up to handing over the
/// picture, the whole frame with the drawing, the time of all processor cores together, the bytes allocated and in how
/// many of the frames, the draw calls, and the memory of the whole program, without the files that it has read. The time of
/// all cores says on a busy machine too what a free one would need.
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

    /// <summary>The show has got going then on a busy machine too.</summary>
    const int LeastFrames = 120;

    /// <summary>
    /// The runtime compiles in earnest what runs often, and until then a frame takes up to twice as long. It is done when no
    /// more than so many methods come within a second.
    /// </summary>
    const int FewMethods = 50;

    /// <summary>A show that has something to get ready first measures nothing before.</summary>
    public static Task Preparation { get; set; } = Task.CompletedTask;

    public static void Run(string name, Action build, GameLoop loop)
    {
        build();
        for (var frame = 0; frame < FirstSeconds * 30; frame++)
            loop.Frame(1f / 30f, isDrawn: frame % FramesAPicture == 0);
        WarmUp(loop);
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
        Console.WriteLine(
            $"{name,-24} {own.TotalMilliseconds / Measured,7:0.00} ms CPU {whole.TotalMilliseconds / Measured,7:0.00} ms a frame {cores.TotalMilliseconds / Measured,7:0.00} ms of all cores {bytes / Measured,8} bytes in {100 * wasteful / Measured,3} % {graphics.DrawCalls,5} draw calls {graphics.Triangles,9} triangles {SystemMemory.Own >> 20,5} MB");
    }

    static void WarmUp(GameLoop loop)
    {
        var (frames, compiled) = (0, 0L);
        do
        {
            compiled = JitInfo.GetCompiledMethodCount();
            for (var begun = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begun) < TimeSpan.FromSeconds(1); frames++)
                loop.Frame(1f / 60f);
        }
        while (frames < LeastFrames || !Preparation.IsCompleted || JitInfo.GetCompiledMethodCount() - compiled > FewMethods);
    }
}
