namespace Server.Tests;

/// <summary>Players who never sleep: three weeks of the island, as different people live them.</summary>
public sealed class ThreeWeeksTests(ITestOutputHelper output)
{
    const int Days = 21;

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

    async Task<Journal> Read(Task<Journal> life)
    {
        var journal = await life;
        output.WriteLine(journal.ToString());
        return journal;
    }

    [Fact]
    public async Task Five_minutes_a_day_are_enough_to_get_on()
    {
        var days = (await Read(brief)).Days;
        Assert.InRange(days[^1].Level, 8, 14);
    }

    [Fact]
    public async Task An_hour_a_day_goes_at_the_pace_that_the_island_is_made_for()
    {
        var days = (await Read(steady)).Days;
        Assert.InRange(days[0].Level, 6, 8);
    }

    [Fact]
    public async Task Whoever_does_everything_as_late_as_possible_never_gets_stuck()
    {
        var days = (await Read(late)).Days;
        Assert.True(days[^1].Level > days[6].Level);
    }
}
