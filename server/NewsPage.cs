namespace Server;

/// <summary>What is new on the islands: the feast of this week, the next one, and below them what everybody knows.</summary>
static class NewsPage
{
    static readonly Lazy<string> rest = new(static () => WebPages.Read("news"));

    public static void AddTo(Routes routes, Island island)
        => routes.AddPage("news/release", context => WebPages.Show(context, Write(island.Tables, island.Clock.Today)));

    public static string Write(GameTables tables, DateOnly today) => "<h1>おしらせ</h1>" + string.Concat(PartsOf(tables, today));

    public static string[] PartsOf(GameTables tables, DateOnly today)
    {
        var week = GameClock.WeekOf(today);
        var (feast, next) = (Feast.Of(tables, week), Feast.Of(tables, week + 1));
        return
        [
            $"<h2>こんしゅうは「{feast.Name}」</h2><p><small>{GameClock.Tell(GameClock.StartOfWeek(week))} から</small></p><p>{feast.Story}</p>"
                + "<p>にぎやかな 島には、おねがいの「おまつり」に みんなの おねがいが とどいています。</p>",
            .. tables.SeasonCards.Select(season => Tell(season, today)).Where(static words => words != ""),
            $"<h2>つぎは「{next.Name}」</h2><p><small>{GameClock.Tell(GameClock.StartOfWeek(week + 1))} から</small></p>",
            rest.Value,
        ];
    }

    static string Tell(SeasonCard season, DateOnly today) => season.On(today) is not { } card ? ""
        : $"<h2>「{card.Name}」</h2><p><small>{GameClock.Tell(card.StartAt)} から {GameClock.TellLastDay(card.EndAt)} まで</small></p><p>{season.Words}</p><p>まい日 1こずつ、ぜんぶで {card.Rewards.Length}こです。</p>";
}
