using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the program takes from the system, its native libraries included.</summary>
public static partial class SystemMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;
    const int LargePiece = 1 << 18, FrameRoom = 1 << 24;

    /// <summary>
    /// The program's own memory, in bytes. Files that it has read lie in memory too, but the system takes that back when it
    /// needs the room.
    /// </summary>
    public static long Own
        => OperatingSystem.IsLinux()
            ? File.ReadLines("/proc/self/status")
                .Where(static line => line.StartsWith("RssAnon:", StringComparison.Ordinal)
                    || line.StartsWith("RssShmem:", StringComparison.Ordinal))
                .Sum(KilobytesIn) << 10
            : Environment.WorkingSet;

    /// <summary>The number in a line such as "RssAnon:	  204800 kB".</summary>
    static long KilobytesIn(string line)
        => long.Parse(line.AsSpan(line.IndexOf(':') + 1, line.Length - line.IndexOf(':') - " kB".Length - 1));

    /// <summary>
    /// Threads that begin from now on share the places that small pieces come from, in place of one for each, which
    /// leaves fewer gaps. It has to be the program's very first step.
    /// </summary>
    public static void ShareArenas() => Ask(static () => SetOption(MostArenas, 2));

    /// <summary>
    /// Large pieces go back to the system as soon as they are free. Without a graphics card all images are such pieces,
    /// and the gaps between them would stay taken. What each frame takes anew in small ones is kept for the next.
    /// </summary>
    internal static void ReturnAtOnce() => Ask(static () => SetOption(MapThreshold, LargePiece) & SetOption(TrimThreshold, FrameRoom));

    internal static void Tidy()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        ReturnGaps();
    }

    /// <summary>Those between small pieces. While that takes some milliseconds, few others get memory.</summary>
    internal static void ReturnGaps() => Ask(static () => Trim(0));

    static void Ask(Func<int> libraryCall)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            libraryCall();
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which has nothing of the kind.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
