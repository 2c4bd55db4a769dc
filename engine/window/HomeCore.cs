using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lets the game's thread go on where it was after it has waited for a picture. Where the processor draws, all of its cores are
/// busy meanwhile, and the system would wake the thread wherever there is room first. Nothing that a frame looks at is at hand
/// there, and fetching it takes longer than the work itself.
/// </summary>
public static partial class HomeCore
{
    const int Bits = 64, MostCores = 1024;

    static readonly ulong[] all = new ulong[MostCores / Bits], one = new ulong[MostCores / Bits];
    [ThreadStatic] static bool isHere;

    /// <summary>
    /// Plays in a thread of its own: the runtime lets new threads run only where the program's first one may at that moment.
    /// </summary>
    public static int Play(Func<int> game)
    {
        if (!OperatingSystem.IsLinux() || GetPlaces(0, MostCores / 8, all) < 0)
            return game();
        var result = 0;
        var thread = new Thread(() =>
        {
            isHere = true;
            result = game();
        }) { Name = "game" };
        thread.Start();
        thread.Join();
        return result;
    }

    /// <summary>To be called before it waits. Programs that it starts would have to stay too, so it mustn't do anything else.</summary>
    internal static void Stay()
    {
        if (!isHere || GetCore() is not (>= 0 and < MostCores and var core))
            return;
        one[core / Bits] = 1ul << core % Bits;
        _ = SetPlaces(0, MostCores / 8, one);
        one[core / Bits] = 0;
    }

    internal static void MayLeave()
    {
        if (isHere)
            _ = SetPlaces(0, MostCores / 8, all);
    }

    [LibraryImport("libc", EntryPoint = "sched_getcpu")]
    private static partial int GetCore();

    [LibraryImport("libc", EntryPoint = "sched_getaffinity")]
    private static partial int GetPlaces(int thread, nint size, [In, Out] ulong[] cores);

    [LibraryImport("libc", EntryPoint = "sched_setaffinity")]
    private static partial int SetPlaces(int thread, nint size, ulong[] cores);
}
