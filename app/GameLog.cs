using System.Runtime.InteropServices;
using Vorneth.Net;

namespace App;

/// <summary>
/// What went wrong since the game was started, in the player's folder: most players see no terminal. That of the start
/// before stays beside it.
/// </summary>
static class GameLog
{
    /// <summary>A fault that comes back with each frame must not fill the disk.</summary>
    const long Longest = 1 << 22;

    static StreamWriter? log;

    public static string Place { get; } = Path.Combine(AppFolders.Data, "log.txt");

    /// <summary>This start writes it. Otherwise what lies there is of an earlier one.</summary>
    public static bool IsKept => log is not null;

    static string PlaceBefore => Path.Combine(AppFolders.Data, "log-before.txt");

    public static void Begin()
    {
        try
        {
            if (File.Exists(Place))
                AtomicFile.Move(Place, PlaceBefore);
            log = new StreamWriter(Place) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game itself tells what is wrong with the folder.
            return;
        }
        var terminal = Faults.Sink;
        Faults.Sink = line =>
        {
            terminal(line);
            Write(line);
        };
        Write($"{DateTime.Now:yyyy-MM-dd}, Mewkin {AppInfo.Version}, {AppInfo.OperatingSystem}, {RuntimeInformation.ProcessArchitecture}");
    }

    /// <summary>For whoever helps the player. The terminal doesn't show it.</summary>
    public static void Write(string line)
    {
        if (log is null)
            return;
        try
        {
            lock (log)
                if (log.BaseStream.Length < Longest)
                    log.WriteLine($"{DateTime.Now:HH:mm:ss} {line}");
        }
        catch (IOException)
        {
            // The disk is full, which the game tells.
        }
    }
}
