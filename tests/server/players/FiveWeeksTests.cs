namespace Server.Tests;

/// <summary>Players who never sleep: five weeks of the island, as different people live them.</summary>
public sealed class FiveWeeksTests(ITestOutputHelper output)
{
    const int Days = 35;

    static readonly GameTables tables = new();

    // They live at the same time, each on an island and a clock of its own.
    static readonly Task<Journal>
        brief = Live(isLate: false, (18, 5)),
        steady = Live(isLate: false, (8, 20), (19, 40)),
        late = Live(isLate: true, (22, 20));

    /// <param name="isLate">Does everything as late as possible.</param>
    /// <param name="visits">The hours of the day, and for how many minutes.</param>
    static Task<Journal> Live(bool isLate, params (int Hour, int Minutes)[] visits) => Task.Run(() =>
    {
        using var player = new IslandPlayer(tables, isLate);
        for (var day = 0; day < Days; day++)
        {
            foreach (var (hour, minutes) in visits)
            {
                player.WaitUntil(TimeSpan.FromHours(hour));
                player.Visit(TimeSpan.FromMinutes(minutes));
            }
            player.Journal.EndDay();
        }
        return player.Journal;
    });

    /// <summary>Prints the days, and checks what holds for everybody: there is always something to do, and soon something new.</summary>
    async Task<Journal> Read(Task<Journal> life)
    {
        var journal = await life;
        output.WriteLine(journal.ToString());
        Assert.All(journal.Days, static day => Assert.NotEmpty(day.Told));
        foreach (var (today, tomorrow) in journal.Days.Zip(journal.Days.Skip(1)))
        {
            Assert.True(today.New.Length + tomorrow.New.Length > 0, $"nothing new on days {today.Number} and {tomorrow.Number}");
            Assert.True(today.LongestRest < TimeSpan.FromMinutes(3), $"day {today.Number} has empty minutes");
        }
        Assert.False(journal.FirstRepeat is > 0 and < 12, $"an old story on day {journal.FirstRepeat}");
        return journal;
    }

    [Fact]
    public async Task Five_minutes_a_day_are_enough_to_get_on()
    {
        var days = (await Read(brief)).Days;
        Assert.InRange(days[6].Levels[0], 5, 8);
        Assert.InRange(days[20].Levels[0], 8, 14);
    }

    [Fact]
    public async Task An_hour_a_day_goes_at_the_pace_that_the_island_is_made_for()
    {
        var journal = await Read(steady);
        Assert.InRange(journal.Levels[2].TotalMinutes, 1, 5);
        Assert.InRange(journal.Levels[4].TotalMinutes, 5, 20);
        Assert.InRange(journal.Days[0].Levels[0], 6, 7);
        Assert.InRange(journal.Days[6].Levels[0], 11, 13);
        Assert.InRange(journal.Days[20].Levels[0], 18, 20);
        // There is still something to save for.
        Assert.All(journal.Days[^1].Coins, static coins => Assert.InRange(coins, 0, 25_000));
        Assert.InRange(journal.Days[^1].Rubies, 0, 250);
        // The second island is for the second week.
        Assert.InRange(journal.Days.First(static day => day.Levels.Length > 1).Number, 5, 10);
    }

    [Fact]
    public async Task Whoever_does_everything_as_late_as_possible_never_gets_stuck()
    {
        var days = (await Read(late)).Days;
        Assert.InRange(days[20].Levels[0], 8, 20);
    }
}
