using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;

namespace Mewkin2.Native;

/// <summary>
/// A message of the desktop that comes at its time, also when the game has been closed by then: a small process waits for it.
/// It gives up as soon as its mark, a file in the player's folder, is gone.
/// </summary>
public static class LaterNotification
{
    const string MarkPrefix = "reminder-";

    /// <summary>Looks at the clock now and then, since a device that slept doesn't count those hours.</summary>
    const string Script = """
        exec </dev/null >/dev/null 2>&1
        while [ -e "$1" ] && [ "$(date +%s)" -lt "$2" ]; do sleep 5; done
        rm "$1" && exec notify-send --app-name=Mewkin -- "$3" "$4"
        """;

    /// <summary>Plans a message for that time; tests may listen instead.</summary>
    public static Action<DateTimeOffset, string, string> Planner { get; set; } = Start;

    /// <summary>Takes the place of an earlier one.</summary>
    public static void Plan(TimeSpan delay, string title, string body)
    {
        Cancel();
        Planner(DateTimeOffset.UtcNow + delay, title, body);
    }

    public static void Cancel()
    {
        if (!Directory.Exists(AppFolders.Data))
            return;
        foreach (var mark in Directory.GetFiles(AppFolders.Data, MarkPrefix + "*"))
            File.Delete(mark);
    }

    static void Start(DateTimeOffset at, string title, string body)
    {
        try
        {
            var mark = Path.Combine(AppFolders.Data, $"{MarkPrefix}{Guid.NewGuid():N}");
            AtomicFile.Write(mark, "");
            Process.Start(new ProcessStartInfo("setsid", [
                "sh", "-c", Script, "reminder", mark, at.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture), title, body,
            ]))?.Dispose();
        }
        catch (Exception error) when (error is Win32Exception or IOException)
        {
            Faults.Warn($"nobody will be reminded: {error.Message}");
        }
    }
}
