using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What native libraries take from the system.</summary>
static partial class SystemMemory
{
    const int MapThreshold = -3;
    const int LargePiece = 1 << 18;

    /// <summary>
    /// Large pieces go back to the system as soon as they are free. Without a graphics card all images are such pieces,
    /// and the gaps between them would stay taken.
    /// </summary>
    public static void ReturnAtOnce() => Ask(static () => SetOption(MapThreshold, LargePiece));

    /// <summary>The gaps between small pieces go back too, which takes some milliseconds.</summary>
    public static void ReturnGaps() => Ask(static () => Trim(0));

    static void Ask(Func<int> libraryCall)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = libraryCall();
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
