namespace Server.Tests;

/// <summary>A device whose clock stands still: only the test moves the game's time, however long the machine takes.</summary>
sealed class StillTime(DateTimeOffset now) : TimeProvider
{
    /// <summary>Seven in the morning where the players live, on a day without gifts of the season.</summary>
    static readonly DateTimeOffset usualStart = new(2026, 4, 5, 22, 0, 0, TimeSpan.Zero);

    public static GameClock Clock(DateTimeOffset? start = null) => new(new StillTime(start ?? usualStart));

    public override DateTimeOffset GetUtcNow() => now;
}
