namespace Engine;

/// <summary>
/// How quickly pictures follow each other while somebody plays. Tests and films choose the lengths of their frames, so nothing
/// is measured there.
/// </summary>
public static class FramePace
{
    static float passed;
    static int frames;

    /// <summary>Seconds between two pictures where none is late: the display asks for no more.</summary>
    public static float Wanted { get; internal set; } = 1 / 60f;

    /// <summary>How long a frame took in the mean of the last second of play.</summary>
    public static float Length { get; private set; }

    /// <summary>Another second of play has passed.</summary>
    public static event Action? Measured;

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
