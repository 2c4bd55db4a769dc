using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Code of the program and its libraries that has run and won't any more. It lies in files, and a third of what is in memory
/// of them serves loading alone, most of all the translation of shaders where the processor draws.
/// </summary>
public static partial class IdleCode
{
    const int NotNeeded = 4;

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
