namespace Engine;

/// <summary>What happens to the program as a whole. The window tells it; tests may.</summary>
public static class AppLife
{
    /// <summary>The player left the program: it runs on unseen or not at all.</summary>
    public static event Action? Paused;

    public static event Action? Resumed;

    /// <summary>The program is about to end; everything still stands.</summary>
    public static event Action? Quitting;

    public static bool IsPaused { get; private set; }

    /// <summary>Set when the player wants to leave: the program ends after this frame.</summary>
    public static bool QuitWanted { get; set; }

    public static void SetPaused(bool on)
    {
        if (IsPaused == on)
            return;
        IsPaused = on;
        Tell(on ? Paused : Resumed);
    }

    public static void Quit() => Tell(Quitting);

    /// <summary>Each listener gets its chance to save, whatever happens to the others.</summary>
    static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Faults.Report($"pause, resume or quit: {error}");
            }
        }
    }
}
