namespace Engine;

/// <summary>What happens to the program as a whole. The window tells it; tests may.</summary>
public static class AppLife
{
    /// <summary>The player left the program: it runs on unseen or not at all.</summary>
    public static event Action? Paused;

    public static event Action? Resumed;

    /// <summary>
    /// The player has had enough. What still waits to be sent is sent now, and the
    /// game goes on for a moment until all of it is done.
    /// </summary>
    public static event Func<Task>? Leaving;

    /// <summary>The program is about to end; everything still stands.</summary>
    public static event Action? Quitting;

    public static bool IsPaused { get; private set; }

    /// <summary>The player's keys reach the program. Others may be in front of it otherwise.</summary>
    public static bool IsInFront { get; set; } = true;

    /// <summary>Set when the player wants to leave: the program ends as soon as nothing is on its way.</summary>
    public static bool QuitWanted { get; set; }

    /// <summary>Why the program can't go on.</summary>
    public static Exception? Failure { get; private set; }

    /// <summary>Nothing is left that could tell the player: the program ends as ever, and says why.</summary>
    public static void Fail(Exception error) => (Failure, QuitWanted) = (error, true);

    public static void SetPaused(bool on)
    {
        if (IsPaused == on)
            return;
        IsPaused = on;
        Faults.Tell(on ? Paused : Resumed, on ? nameof(Paused) : nameof(Resumed));
    }

    /// <summary>Done when nothing is on its way any more.</summary>
    public static Task Leave()
    {
        var farewells = new List<Task>();
        foreach (var listener in Delegate.EnumerateInvocationList(Leaving))
            Faults.Tell(() => farewells.Add(listener()), nameof(Leaving));
        return Task.WhenAll(farewells);
    }

    /// <summary>Each listener gets its chance to save.</summary>
    public static void Quit() => Faults.Tell(Quitting, nameof(Quitting));
}
