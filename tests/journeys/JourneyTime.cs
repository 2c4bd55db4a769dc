using Engine;

namespace Journeys.Tests;

/// <summary>
/// Client and server count the time that has been played: a loaf takes as many frames to bake on a slow machine as on a
/// fast one. It begins on a Tuesday in May, at noon in Japan, so that no journey meets the change of days, a new week or a feast of the year.
/// </summary>
sealed class JourneyTime : TimeProvider
{
    public static JourneyTime Shared { get; } = new();

    readonly DateTimeOffset start = new(2026, 5, 12, 3, 0, 0, TimeSpan.Zero);

    TimeSpan slept;

    JourneyTime() { }

    /// <summary>The device sleeps for a day while the game is open.</summary>
    public void SleepADay() => slept += TimeSpan.FromDays(1);

    /// <summary>The next journey begins on the first day again: nobody else's device has slept.</summary>
    public void BeginAnew() => slept = TimeSpan.Zero;

    public override DateTimeOffset GetUtcNow() => start + slept + Journey.Played;
}
