namespace Server.Tests;

/// <summary>
/// The device's clock was wrong for one visit, as it is after an empty
/// battery, or for a child who can't wait for the bread.
/// </summary>
public sealed class WrongClockTests
{
    const int DaysBefore = 2, DaysAfter = 4;

    static readonly GameTables tables = new();
    static readonly string[] deeds =
    [
        "facility/collect", "expedition/start", "wasteland/remove", "spawn-object/tap", "mission/receive-rewards",
    ];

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

    /// <summary>Where no battery keeps the time, it is some other year until the network is found.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(false, 40)]
    public void What_came_while_the_clock_was_behind_lasts_as_long_as_ever(bool isNew, int daysAheadBefore = 0)
    {
        const int passId = 1;
        var right = new DateTime(2026, 4, 5, 22, 0, 0, DateTimeKind.Utc);
        using var island = new Settled(isNew ? new GameClock(new StillTime(right.AddDays(-400))) { Earliest = right } : null);
        void Return()
        {
            island.Save();
            Arrival.Return(island.Player);
        }
        if (daysAheadBefore > 0)
        {
            island.Clock.Advance(TimeSpan.FromDays(daysAheadBefore));
            Return();
            island.Clock.Advance(TimeSpan.FromDays(-daysAheadBefore));
            Return();
        }
        if (!isNew)
            island.Clock.Advance(TimeSpan.FromDays(-400));
        Return();
        var waiting = new PresentBox(island.Player).Summary().PresentCount;
        island.Give(ItemCategory.SubscriptionPass, passId, 1);
        new Passes(island.Player).Begin(passId);
        island.Save();
        island.Clock.Advance(TimeSpan.FromDays(401));
        // Whoever plays on while the clock leaps notices nothing.
        island.Save();
        Return();
        Assert.True(new PresentBox(island.Player).Summary().PresentCount >= waiting && waiting > 0);
        Assert.Equal(PremiumShopPackageStatus.Activated, new Passes(island.Player).Describe(passId).Status);
        // Nor does anybody grow old by it, or young.
        Assert.Equal(isNew ? "1" : "2", Profile.Of(island.Player)[0].Value);
        island.Wait(TimeSpan.FromDays(island.Tables.SubscriptionPass(passId).ValidTerm).TotalSeconds);
        Assert.NotEqual(PremiumShopPackageStatus.Activated, new Passes(island.Player).Describe(passId).Status);
    }

    [Fact]
    public void Nobody_grows_old_while_the_clock_gets_right_step_by_step()
    {
        var begin = new DateTime(2026, 4, 5, 22, 0, 0, DateTimeKind.Utc);
        using var island = new Settled(new GameClock(new StillTime(begin)) { Earliest = begin.AddDays(-60) });
        foreach (var days in (int[])[-4000, 3600, 401])
        {
            island.Clock.Advance(TimeSpan.FromDays(days));
            Arrival.Return(island.Player);
            island.Save();
        }
        Assert.Equal("2", Profile.Of(island.Player)[0].Value);
    }

    /// <summary>As it is without battery and network.</summary>
    [Fact]
    public void Where_every_start_has_the_same_hour_nothing_that_comes_by_is_refused()
    {
        using var player = new IslandPlayer(tables, isLate: false);
        for (var visit = 0; visit < 10; visit++)
        {
            var before = player.Journal.Played;
            player.Visit(TimeSpan.FromMinutes(20));
            player.Wait(before - player.Journal.Played);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void A_clock_that_goes_back_and_forth_brings_each_day_once(int days)
    {
        using var island = new Settled();
        string Look()
        {
            island.Save();
            Arrival.Return(island.Player);
            return string.Join(' ', island.Player.Missions.Where(static state => state.EndAt != default)
                .Select(static state => $"{state.MissionId}:{state.Count}{state.Status}").Order());
        }
        Look();
        foreach (var state in island.Player.Missions.Where(static state => state.EndAt != default))
            (state.Count, state.Status) = (1, UserMissionStatus.Received);
        var today = Look();
        island.Clock.Advance(TimeSpan.FromDays(days));
        var later = Look();
        var (stamps, presents) = (island.Player.Diary.Stamps, island.Player.Presents.Count);
        for (var i = 0; i < 3; i++)
        {
            island.Clock.Advance(TimeSpan.FromDays(-days));
            Assert.Equal(today, Look());
            island.Clock.Advance(TimeSpan.FromDays(days));
            Assert.Equal(later, Look());
        }
        Assert.Equal((stamps, presents), (island.Player.Diary.Stamps, island.Player.Presents.Count));
    }

    [Theory]
    [InlineData(365)]
    [InlineData(2)]
    [InlineData(-2000)]
    public void The_island_goes_on_as_usual_once_the_clock_is_right(int daysAhead)
    {
        var after = Live(TimeSpan.FromDays(daysAhead));
        foreach (var deed in deeds)
            Assert.True(
                after.TimesOf(deed) >= usual.Value.TimesOf(deed) / 2,
                $"{deed}: {after.TimesOf(deed)} times, otherwise {usual.Value.TimesOf(deed)}");
    }
}
