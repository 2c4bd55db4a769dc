namespace Engine;

/// <summary>
/// How quickly pictures follow each other while somebody plays. Tests and films choose the lengths of their frames, so nothing
/// is measured there.
/// </summary>
public static class FramePace
{
    /// <summary>Pictures a second that an ordinary display shows.</summary>
    internal const double Usual = 60;

    static float passed, owed;
    static int frames;

    /// <summary>Seconds between two pictures where none is late: the display asks for no more.</summary>
    public static float Wanted { get; internal set; } = 1 / 60f;

    /// <summary>How long a frame took in the mean of the last second of play.</summary>
    public static float Length { get; private set; }

    /// <summary>Another second of play has passed.</summary>
    public static event Action? Measured;

    /// <summary>For how many refreshes of a display each picture stays, so that there are no fewer of them than usual.</summary>
    /// <param name="rate">Its refreshes a second; one of 120 may really have 119.88.</param>
    internal static int RefreshesAPicture(double rate) => Math.Max(1, (int)(rate / Usual + 0.05));

    /// <summary>
    /// The display shows pictures evenly, though the system lets the game begin them a little sooner or later. What a frame has
    /// too much or too little by that goes to the next ones bit by bit, and nothing that moves trembles.
    /// </summary>
    /// <param name="seconds">How much time has passed.</param>
    /// <returns>How long the frame is for the world.</returns>
    internal static float Even(float seconds)
    {
        owed += seconds;
        var length = Math.Abs(seconds - Wanted) < Wanted / 2 ? Wanted + (owed - Wanted) / 8 : owed;
        owed -= length;
        return length;
    }

    internal static void Count(float seconds)
    {
        (passed, frames) = (passed + seconds, frames + 1);
        if (passed < 1)
            return;
        Length = passed / frames;
        Pause();
        Faults.Tell(Measured, nameof(Measured));
    }

    /// <summary>The game loads, or lies behind other windows, and takes its time.</summary>
    internal static void Pause() => (passed, frames) = (0, 0);
}
