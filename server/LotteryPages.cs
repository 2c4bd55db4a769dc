using System.Globalization;
using System.Text;

namespace Server;

/// <summary>What there is to read about the lotteries. The odds come from the drums themselves.</summary>
public static class LotteryPages
{
    public static string NewsOf(LotteryRow lottery) => $"lottery/news/{lottery.LotteryId}";

    internal static void AddTo(Routes routes, Island island)
    {
        var tables = island.Tables;
        foreach (var lottery in tables.Lotteries)
        {
            Add(new Lottery { LotteryId = lottery.LotteryId }.OfferRateUrl, () => Odds(tables, lottery));
            Add(NewsOf(lottery), () => $"<h1>{lottery.Name}</h1><p>{lottery.Words}</p><p>ふくびきチケットは、レベルアップや スタンプ、おねがいの おれいで もらえます。</p>"
                + $"<p><a href=\"goTo:{(int)TransitionDestinationType.LotteryLineup}:{lottery.LotteryId}\">あたるものを 見る</a></p>");
        }
        Add(WebPageUrls.LotterySchedule, () => Schedule(tables, island.Clock.Today));

        void Add(string address, Func<string> write) => routes.AddPage(address, context => WebPages.Show(context, write()));
    }

    /// <summary>Every prize with its percentage, the rarest colour first.</summary>
    public static string Odds(GameTables tables, LotteryRow lottery)
    {
        var page = new StringBuilder($"<h1>{lottery.Name}</h1>");
        foreach (var colour in new LotteryDrum(tables, lottery).Prizes.GroupBy(static ball => ball.Prize.Ball)
            .OrderByDescending(static colour => colour.Key))
        {
            var ball = tables.LotteryBall(colour.Key);
            page.Append($"<h2>{ball.Name}　{ball.Percent}％</h2><ul>");
            foreach (var (prize, chance) in colour)
                page.Append(
                    CultureInfo.InvariantCulture,
                    $"<li>{NameOf(tables, prize.Type, prize.Id, prize.Amount)}　{chance * 100:0.000}％</li>");
            page.Append(
                $"</ul><p><small>もう いらない ものは「{NameOf(tables, ball.Instead.Type, ball.Instead.Id, ball.Instead.Amount)}」に かわります。</small></p>");
        }
        return page.ToString();
    }

    static string NameOf(GameTables tables, ItemCategory type, int id, int amount)
        => tables.NameOf(type, id) + (amount > 1 ? $" ×{amount}" : "");

    static string Schedule(GameTables tables, DateOnly today)
    {
        var page = new StringBuilder("<h1>ふくびきの よてい</h1>");
        foreach (var week in LotteryWeek.Coming(tables, today))
            page.Append(
                $"<h2>{week.Lottery.Name}</h2><p><small>{GameClock.Tell(week.StartAt!.Value)} から {GameClock.TellLastDay(week.EndAt!.Value)} まで</small></p><p>{week.Lottery.Words}</p>");
        return page.ToString();
    }
}
