using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What native libraries take from the system.</summary>
public static partial class SystemMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;
    const int LargePiece = 1 << 18, Block = 30_000, FrameRoom = 1 << 24;

    /// <summary>A sign in front of a piece that comes from no gap: it has memory of its own.</summary>
    const nuint OwnMemory = 2;

    /// <summary>More than pictures leave.</summary>
    const int MostGaps = 2000;

    /// <summary>So many new bytes are worth a look at what nobody uses any more.</summary>
    const long Litter = 1 << 24;

    static long lastMade;

    /// <summary>Whoever starts the program may have switched it off that pieces get memory of their own.</summary>
    static bool givesOwnMemory = true;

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
    internal static bool TakeOnlyWhatIsFilled(bool on) => Ask(() => SetOption(MapThreshold, on ? Block : LargePiece));

    /// <summary>
    /// For work that takes such blocks. Each would still go into any gap that is large enough, and keep all of it in memory:
    /// so the gaps are taken first, and given back afterwards.
    /// </summary>
    internal static unsafe T WithoutGaps<T>(Func<T> work)
    {
        var gaps = new List<nint>();
        if (TakeOnlyWhatIsFilled(true) && givesOwnMemory)
        {
            do
                gaps.Add((nint)NativeMemory.Alloc(Block));
            while ((((nuint*)gaps[^1])[-1] & OwnMemory) == 0 && gaps.Count < MostGaps);
            givesOwnMemory = gaps.Count < MostGaps;
        }
        try
        {
            return work();
        }
        finally
        {
            gaps.ForEach(static gap => NativeMemory.Free((void*)gap));
        }
    }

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
        IdleCode.LeaveIfGrown();
    }

    /// <summary>The gaps between small pieces go back too, which takes some milliseconds.</summary>
    internal static void ReturnGaps() => Ask(static () => Trim(0));

    /// <returns>Whether it did what it was asked.</returns>
    static bool Ask(Func<int> libraryCall)
    {
        if (!OperatingSystem.IsLinux())
            return false;
        try
        {
            return libraryCall() != 0;
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which has nothing of the kind.
            return false;
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
