using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How long the current thread has really worked, whoever else keeps the machine busy.</summary>
static partial class ThreadTime
{
    const int OfThread = 3;

    readonly record struct Moment(nint Seconds, nint Nanoseconds);

    /// <summary>Elsewhere than on Linux, the time on the clock.</summary>
    public static TimeSpan Used
        => OperatingSystem.IsLinux() && GetTime(OfThread, out var now) == 0
            ? TimeSpan.FromSeconds(now.Seconds) + TimeSpan.FromTicks(now.Nanoseconds / TimeSpan.NanosecondsPerTick)
            : Stopwatch.GetElapsedTime(0);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment now);
}
