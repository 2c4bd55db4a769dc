using System.Globalization;
using System.Text.RegularExpressions;

namespace Server.Tests;

public sealed partial class LotteryTests : IDisposable
{
    const int Everyday = 1, OneTicket = 11, TenTickets = 12, OneRuby = 13;

    readonly Settled island = new();

    Lotteries Lotteries => new(island.Player);

    string Word => island.Player.LotteryWords.First().Token!;
    int Tickets => island.Player.LotteryTickets.FirstOrDefault()?.Amount ?? 0;

    [GeneratedRegex("<li>(.+?)　([0-9.]+)％</li>")]
    private static partial Regex PrizeLine { get; }

    [Fact]
    public void A_hundred_thousand_draws_are_what_the_page_of_the_odds_says()
    {
        const int draws = 100_000;
        var tables = island.Tables;
        foreach (var lottery in tables.Lotteries)
        {
            var told = PrizeLine.Matches(LotteryPages.Odds(tables, lottery)).ToDictionary(
                static line => line.Groups[1].Value,
                static line => double.Parse(line.Groups[2].Value, CultureInfo.InvariantCulture) / 100);
            Assert.Equal(1, told.Values.Sum(), 0.001);
            var (drum, luck) = (new LotteryDrum(tables, lottery), new Random(lottery.LotteryId));
            var drawn = Enumerable.Range(0, draws).Select(_ => drum.Draw(luck))
                .CountBy(prize => tables.NameOf(prize.Type, prize.Id) + (prize.Amount > 1 ? $" ×{prize.Amount}" : "")).ToDictionary();
            Assert.Empty(drawn.Keys.Except(told.Keys));
            foreach (var (name, chance) in told)
                // Five times the usual spread: that much is no chance any more.
                Assert.InRange(
                    drawn.GetValueOrDefault(name), draws * chance - 5 * Math.Sqrt(draws * chance) - 1,
                    draws * chance + 5 * Math.Sqrt(draws * chance) + 1);
        }
    }

    [Fact]
    public void Each_draw_is_paid_once_and_gives_what_it_shows()
    {
        island.Give(ItemCategory.LotteryTicket, 1, 13);
        Lotteries.Look();
        var draw = Lotteries.Draw(TenTickets, 1, Word);
        Assert.Equal((11, 3), (draw.Result!.Items.Length, Tickets));
        Assert.Equal(
            draw.Result.Items.Select(static ball => ball.AppearanceGroup.AssetName),
            draw.Performance!.BallPerformances.Select(static ball => ball.AssetName));
        foreach (var prize in draw.Result.Items.Where(static ball => ball.Item.Content.ObjectType == ItemCategory.Deco)
            .Select(static ball => ball.Item.Content))
            Assert.Contains(island.Player.Decos, deco => deco.DecoId == prize.ObjectId && deco.Amount >= prize.Amount);
        island.Save();

        // Whoever sends it again without having seen the answer pays nothing more.
        var seen = Word;
        Lotteries.Draw(OneTicket, 2, seen);
        island.Save();
        island.Refuses(() => Lotteries.Draw(OneTicket, 1, seen));
        Assert.Equal(1, Tickets);
        island.Refuses(() => Lotteries.Draw(OneTicket, 2, Word));
        island.Refuses(() => Lotteries.Draw(OneTicket, -1, Word));
        island.Refuses(() => Lotteries.Draw(99, 1, Word));
        island.Refuses(() => Lotteries.Draw(OneTicket, 1, null));

        var rubies = island.Player.Gold.Sum;
        var found = Lotteries.Draw(OneRuby, 1, Word).Result!.Items[0].Item.Content;
        Assert.Equal(rubies - 10 + (found.ObjectType == ItemCategory.FreeStarRuby ? found.Amount : 0), island.Player.Gold.Sum);
    }

    [Fact]
    public void The_first_ball_of_all_holds_something_to_wear()
    {
        island.Give(ItemCategory.LotteryTicket, 1, 20);
        Lotteries.Look();
        for (var tries = 0; tries < 3; tries++)
        {
            island.Player.Diary.HasDrawn = false;
            Assert.Equal(ItemCategory.CharaModel, Lotteries.Draw(OneTicket, 1, Word).Result!.Items.Single().Item.Content.ObjectType);
        }
    }

    [Fact]
    public void A_fourth_hat_of_a_kind_is_something_else()
    {
        foreach (var prize in island.Tables.LotteryPrizes.Where(static prize => prize.Type == ItemCategory.CharaModel))
            while (new Belongings(island.Player).HasUseFor(prize.Type, prize.Id, 1))
                island.Give(prize.Type, prize.Id, 1);
        island.Give(ItemCategory.LotteryTicket, 1, 1000);
        for (var i = 0; i < 100; i++)
        {
            Lotteries.Look();
            foreach (var ball in Lotteries.Draw(TenTickets, 1, Word).Result!.Items)
                Assert.NotEqual(ItemCategory.CharaModel, ball.Item.Content.ObjectType);
        }
        Assert.All(island.Player.Costumes, static costume => Assert.True(costume.Amount <= 4));
    }

    [Fact]
    public void Only_clothes_that_the_player_lacks_are_new()
    {
        var shown = Lotteries.Look()[0].Recommendations[0];
        Assert.Equal((LotteryRecommendationType.CharaModel, true), (shown.Type, shown.New));
        island.Give(ItemCategory.CharaModel, shown.ObjectId, 1);
        Assert.Equal([false, true], Lotteries.Look()[0].Recommendations.Take(2).Select(static prize => prize.New));
    }

    [Fact]
    public void Lotteries_take_turns_and_none_can_be_drawn_after_its_week()
    {
        island.Give(ItemCategory.LotteryTicket, 1, 10);
        var seen = new HashSet<int>();
        for (var week = 0; week < 4; week++)
        {
            var open = Lotteries.Look();
            Assert.Equal(Everyday, open[0].LotteryId);
            Assert.True(seen.Add(open[1].LotteryId) && open[1].StartAt <= island.Clock.Now && open[1].EndAt > island.Clock.Now);
            var last = open[1].Handles[0].LotteryHandleId;
            Lotteries.Draw(last, 1, Word);
            island.Save();
            island.Clock.Advance(TimeSpan.FromDays(7));
            island.Refuses(() => Lotteries.Draw(last, 1, Word));
        }
    }

    public void Dispose() => island.Dispose();
}
