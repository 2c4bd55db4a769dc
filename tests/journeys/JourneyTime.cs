namespace Journeys.Tests;

/// <summary>
/// Client and server count the time that has been played: a loaf takes as many frames to bake on a slow machine as on a
/// fast one. It begins on a Tuesday in May, at noon in Japan, so that no journey meets
/// the change of days, a new week or a feast of the year.
/// </summary>
sealed class JourneyTime : TimeProvider
{
    public static JourneyTime Shared { get; } = new();

    readonly DateTimeOffset start = new(2026, 5, 12, 3, 0, 0, TimeSpan.Zero);

    /// <summary>What is added to the time that all journeys have played.</summary>
    TimeSpan ahead;

    JourneyTime() { }

    /// <summary>The device sleeps for a day while the game is open.</summary>
    public void SleepADay() => ahead += TimeSpan.FromDays(1);

    /// <summary>A journey begins so long after that noon, whatever was played before it.</summary>
    public void BeginAt(TimeSpan later) => ahead = later - Journey.Played;

    public override DateTimeOffset GetUtcNow() => start + ahead + Journey.Played;
}
