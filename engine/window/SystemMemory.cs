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
    public static void ReturnAtOnce()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(MapThreshold, LargePiece);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which has no such option.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
