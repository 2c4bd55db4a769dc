using System.Diagnostics;
using Engine;

namespace App;

/// <summary>
/// Runs a show for a while and prints what a frame costs: the main thread's milliseconds up to handing over the
/// picture, the whole frame with the drawing, the bytes allocated, the draw calls.
/// </summary>
static class Bench
{
    const int WarmUp = 60, Measured = 200;

    public static void Run(string name, Action build, GameLoop loop)
    {
        build();
        for (var i = 0; i < WarmUp; i++)
            loop.Frame(1f / 60f);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var started = Stopwatch.GetTimestamp();
        var own = TimeSpan.Zero;
        for (var i = 0; i < Measured; i++)
        {
            loop.Frame(1f / 60f);
            own += loop.OwnTime;
        }
        var whole = Stopwatch.GetElapsedTime(started);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        var graphics = loop.Window.Graphics;
        Console.WriteLine($"{name,-24} {own.TotalMilliseconds / Measured,7:0.00} ms own {whole.TotalMilliseconds / Measured,7:0.00} ms whole {bytes / Measured,8} bytes {graphics.DrawCalls,5} draw calls {graphics.Triangles,9} triangles");
    }
}
