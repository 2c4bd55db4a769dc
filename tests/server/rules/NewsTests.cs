namespace Server.Tests;

/// <summary>What the server tells without being asked.</summary>
public sealed class NewsTests : IDisposable
{
    const int Day = 24 * 3600;

    readonly Settled island = new();

    AppResponse Return()
    {
        Arrival.Return(island.Player);
        return island.Save();
    }

    [Fact]
    public void A_card_of_the_season_is_counted_by_itself_ends_with_its_last_gift_and_begins_anew_next_year()
    {
        var today = island.Clock.Today;
        LoginBonusReward Gift(int day) => new() { DayCount = day, Reward = new Reward(ItemCategory.Coin, 0, 1) };
        island.Tables.SeasonCards = [new SeasonCard
        {
            Month = today.Month,
            Day = Math.Min(today.Day, 28),
            Days = 20,
            Card = new LoginBonus { LoginBonusId = 9, Rewards = [Gift(1), Gift(2)] },
        }];
        int[] ReturnAfter(int days)
        {
            island.Wait(days * Day);
            return [.. Return().LoginBonusPopUps!.Where(static stamp => !stamp.LoginBonus.IsDaily).Select(static stamp => stamp.Day)];
        }

        Assert.Equal([1], ReturnAfter(1));
        Assert.Equal([2], ReturnAfter(1));
        Assert.Equal([], ReturnAfter(1));
        Assert.Equal([], ReturnAfter(30));
        Assert.Equal([1], ReturnAfter(365 - 30));
    }

    [Fact]
    public void What_one_saves_for_is_announced_from_its_level_on_until_the_first_piece_is_there()
    {
        bool IsAnnounced() => Array.Exists(Billboard.Of(island.Player), static banner => banner.AssetName == "series-funfair");
        var level = island.Tables.Goods.First(static good => good is { IsSet: true, SeriesId: 13 }).Level;
        island.RiseTo(level - 1);
        Assert.False(IsAnnounced());
        island.Give(ItemCategory.UserExp, 0, island.Area.NextExp);
        Assert.True(IsAnnounced());
        island.Give(ItemCategory.Deco, 104007, 1);
        Assert.False(IsAnnounced());
    }

    [Fact]
    public void A_new_week_has_its_news_and_its_banner_and_both_are_told_once()
    {
        island.Player.User.IsTutorialEnd = true;
        Assert.Null(Return().GeneralPurposePopups);
        var old = Assert.Single(Billboard.Of(island.Player), static banner => banner.Type == BannerType.Event);

        island.Wait(island.Clock.SecondsUntil(GameClock.StartOfWeek(GameClock.WeekOf(island.Clock.Today) + 1)) + 1);
        var monday = Return();
        Assert.Equal(GeneralPurposePopupType.NewsWebView, monday.GeneralPurposePopups!.Single().Type);
        Assert.NotEqual(
            old.AssetName,
            Assert.Single(monday.UserStorage!.UserBanner!, static banner => banner.Type == BannerType.Event).AssetName);
        Assert.Null(Return().GeneralPurposePopups);
    }

    [Fact]
    public void That_a_card_of_the_season_is_over_is_no_news()
    {
        island.Player.User.IsTutorialEnd = true;
        var monday = GameClock.StartOfWeek(GameClock.WeekOf(island.Clock.Today) + 1);
        island.Wait(island.Clock.SecondsUntil(monday) + 1);
        var today = island.Clock.Today;
        island.Tables.SeasonCards =
        [
            new SeasonCard
            {
                Month = today.Month,
                Day = today.Day,
                Days = 2,
                Card = new LoginBonus
                {
                    LoginBonusId = 9,
                    Rewards = [new LoginBonusReward { DayCount = 1, Reward = new Reward(ItemCategory.Coin, 0, 1) }],
                },
            },
        ];
        Assert.NotNull(Return().GeneralPurposePopups);
        island.Wait(3 * Day);
        Assert.Null(Return().GeneralPurposePopups);
    }

    [Fact]
    public void A_level_tells_what_ships_can_bring_from_now_on()
    {
        new Port(island.Player).Open(1);
        island.RiseTo(3);
        var told = island.Player.LevelUps.ToDictionary(static news => news.Level, static news => news.OpenShippingRewardIds ?? []);
        Assert.Equal([5, 6, 23, 31, 32, 33], told[3]);
        Assert.Equal([4, 21, 22], told[2]);
    }

    public void Dispose() => island.Dispose();
}
