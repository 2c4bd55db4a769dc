using System.Buffers.Text;
using System.Globalization;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Code of the program and its libraries that has run and won't any more. It lies in files, and a third of what is in memory
/// of them serves loading alone, most of all the translation of shaders where the processor draws.
/// </summary>
public static partial class IdleCode
{
    const int NotNeeded = 4;

    /// <summary>So many bytes more than before are worth a look: drivers may translate a shader again without a sign.</summary>
    const long MostGrowth = 8 << 20;

    /// <summary>The driver may still be at work then. What comes back each time is needed.</summary>
    const int MostAttempts = 2;

    static readonly SafeFileHandle? sizes = File.Exists("/proc/self/statm") ? File.OpenHandle("/proc/self/statm") : null;
    static long least = long.MaxValue;
    static int attempts;

    /// <summary>
    /// Before and after loading, and when no further shader has come: all code leaves the program's memory, and what runs is
    /// back at once. The system keeps the rest at hand for as long as nobody needs the room.
    /// </summary>
    public static void Leave()
    {
        if (OperatingSystem.IsLinux())
            Task.Run(() =>
            {
                foreach (var (from, to) in Find(File.ReadLines("/proc/self/smaps")))
                    _ = Advise(from, to - from, NotNeeded);
            });
    }

    /// <summary>For every few seconds: it leaves no litter.</summary>
    internal static void LeaveIfGrown()
    {
        var size = Measure();
        least = Math.Min(least, size);
        if (size - least < MostGrowth)
            attempts = 0;
        else if (attempts++ < MostAttempts)
            Leave();
        else
            (least, attempts) = (size, 0);
    }

    /// <summary>What is in memory of files: the third of the numbers, in pages.</summary>
    static long Measure()
    {
        Span<byte> line = stackalloc byte[128];
        if (sizes is null)
            return 0;
        line = line[..RandomAccess.Read(sizes, line, 0)];
        for (var i = 0; i < 2; i++)
            line = line[(line.IndexOf((byte)' ') + 1)..];
        return Utf8Parser.TryParse(line, out long pages, out _) ? pages * Environment.SystemPageSize : 0;
    }

    /// <summary>
    /// Where there is code that is as in its file: some drivers write into theirs, which would be lost. The system tells of
    /// each stretch of memory in a line such as "7f02000-7f0e000 r-xp 00001000 08:01 27 /lib/libc.so.6", and what it holds in
    /// the lines below it.
    /// </summary>
    internal static IEnumerable<(nint From, nint To)> Find(IEnumerable<string> lines)
    {
        (nint, nint) code = default;
        foreach (var line in lines)
            if (!line.Contains(": "))
                code = line.Contains('/') && (line.Contains(" r-xp ") || line.Contains(" r--s ")) ? PlaceOf(line) : default;
            else if (line.StartsWith("Anonymous:", StringComparison.Ordinal) && code != default)
            {
                if (line.EndsWith(" 0 kB", StringComparison.Ordinal))
                    yield return code;
                code = default;
            }
    }

    static (nint, nint) PlaceOf(string line)
    {
        var (dash, end) = (line.IndexOf('-'), line.IndexOf(' '));
        return (nint.Parse(line.AsSpan(0, dash), NumberStyles.HexNumber), nint.Parse(line.AsSpan(dash + 1, end - dash - 1), NumberStyles.HexNumber));
    }

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint from, nint length, int use);
}
