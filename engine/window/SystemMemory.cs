using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What native libraries take from the system.</summary>
public static partial class SystemMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;
    const int LargePiece = 1 << 18, Block = 30_000, FrameRoom = 1 << 24;

    /// <summary>So many new bytes are worth a look at what nobody uses any more.</summary>
    const long Litter = 1 << 24;

    static long lastMade;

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

    /// <summary>
    /// For moments in which libraries take many blocks that they will keep but hardly fill: only what is filled is taken
    /// from the system then. Blocks that come and go with every picture would cost time that way.
    /// </summary>
    internal static void TakeOnlyWhatIsFilled(bool on) => Ask(() => SetOption(MapThreshold, on ? Block : LargePiece));

    /// <summary>
    /// What loading has left behind goes back while the game plays on. By itself the runtime lets large pieces lie for
    /// minutes, until there are as many of them again.
    /// </summary>
    internal static void Tidy()
    {
        var made = GC.GetTotalAllocatedBytes();
        if (made - lastMade > Litter)
        {
            lastMade = made;
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
        ReturnGaps();
    }

    /// <summary>The gaps between small pieces go back too, which takes some milliseconds.</summary>
    internal static void ReturnGaps() => Ask(static () => Trim(0));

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
