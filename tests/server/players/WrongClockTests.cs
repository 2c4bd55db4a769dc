namespace Server.Tests;

/// <summary>The device's clock was wrong for one visit, as it is after an empty battery, or for a child who can't wait for the bread.</summary>
public sealed class WrongClockTests
{
    const int DaysBefore = 2, DaysAfter = 4;

    static readonly GameTables tables = new();
    static readonly string[] deeds = ["facility/collect", "expedition/start", "wasteland/remove", "spawn-object/tap", "mission/receive-rewards"];

    static readonly Lazy<Journal> usual = new(static () => Live(TimeSpan.Zero));

    /// <summary>What was done on the days after it.</summary>
    static Journal Live(TimeSpan ahead)
    {
        using var player = new IslandPlayer(tables, isLate: false);
        void PlayADay()
        {
            player.WaitUntil(TimeSpan.FromHours(18));
            player.Visit(TimeSpan.FromMinutes(20));
        }
        for (var day = 0; day < DaysBefore; day++)
            PlayADay();
        player.Wait(ahead);
        PlayADay();
        player.Wait(-ahead);
        player.Journal.Forget();
        for (var day = 0; day < DaysAfter; day++)
            PlayADay();
        return player.Journal;
    }

    [Theory]
    [InlineData(365)]
    [InlineData(2)]
    [InlineData(-2000)]
    public void The_island_goes_on_as_usual_once_the_clock_is_right(int daysAhead)
    {
        var after = Live(TimeSpan.FromDays(daysAhead));
        foreach (var deed in deeds)
            Assert.True(after.TimesOf(deed) >= usual.Value.TimesOf(deed) / 2, $"{deed}: {after.TimesOf(deed)} times, otherwise {usual.Value.TimesOf(deed)}");
    }
}
