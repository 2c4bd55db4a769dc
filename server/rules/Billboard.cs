namespace Server;

/// <summary>The banners that pass by on the main screen: what is worth a look today. There is always a feast.</summary>
public static class Billboard
{
    const int FirstDays = 3;

    public static UserBanner[] Of(Player player)
        => [.. player.Tables.Banners.Where(row => IsNews(player, row)).Select(static row => row.Banner)];

    static bool IsNews(Player player, BannerRow row)
    {
        var (tables, today) = (player.Tables, player.Clock.Today);
        return row.When switch
        {
            BannerRow.Time.FirstDays => today < GameClock.DayOf(player.Diary.RegisteredAt).AddDays(FirstDays),
            BannerRow.Time.SomethingToBuild => player.Possessions.Any(static own => own.BuildCount < own.PossessionCount),
            BannerRow.Time.Series => Array.Exists(
                tables.Goods,
                good => good.IsSet && good.SeriesId == row.Id && good.Level <= player.Area(player.User.CurrentAreaId).Level)
                && player.Decos.All(owned => tables.Deco(owned.DecoId).ThemeId != row.Id),
            BannerRow.Time.Feast => Feast.Of(tables, GameClock.WeekOf(today)).FeastId == row.Id,
            BannerRow.Time.Season => Array.Exists(
                tables.SeasonCards, season => season.Card.LoginBonusId == row.Id && season.On(today) is not null),
            _ => player.Features.Find((int)GameFeature.Lottery) is not null
                && LotteryWeek.Open(tables, today).Any(week => week.Lottery.LotteryId == row.Id),
        };
    }
}
