namespace Server.Tests;

/// <summary>
/// What things cost, what they bring and for how much they are sold, all of it in
/// coins: whoever knows one price isn't cheated by another.
/// </summary>
public sealed class PriceTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>Nothing is a bad bargain by more than a third.</summary>
    const double Least = 2 / 3.0;

    const int Games = 20, Orders = 1000;

    /// <summary>Of a ticket for the ship, to whoever makes another ticket better with it. They come with customers, too.</summary>
    const int WorthInUpgrade = 100;

    sealed record Bargain(string Name, double Costs, double Brings);

    readonly Settled island = new();
    readonly Dictionary<int, (Reward Reward, double Amount)[]> won = [];

    GameTables Tables => island.Tables;

    /// <summary>Rubies buy coins, and never the other way round.</summary>
    double Ruby => Tables.PremiumGoods.Max(static pack => pack.Contents is [{ ObjectType: ItemCategory.Coin, Amount: var coins }]
        ? (double)coins / pack.Costs[0].Amount
        : 0);

    [Fact]
    public void Nothing_costs_much_more_than_it_brings()
    {
        Bargain[] all = [.. Tickets(), .. Upgrades(), .. Offers(), .. Packs(), .. Feedings(), .. Ships(), .. Tips()];
        foreach (var bargain in all)
            output.WriteLine($"{bargain.Name}: costs {bargain.Costs:0}, brings {bargain.Brings:0}");
        Assert.DoesNotContain(all, static bargain => bargain.Brings < bargain.Costs * Least);
    }

    [Fact]
    public void Nobody_gets_rich_by_selling_what_a_ticket_brings()
        => Assert.All(
            Tables.Goods.Where(static good => good.Type == ItemCategory.PuzzlePass),
            good => Assert.InRange(
                Win(good.ContentId).Sum(win => win.Amount * (win.Reward.Type == ItemCategory.Coin ? 1 : SaleOf(win.Reward.Id))),
                0, good.Coins));

    double SaleOf(int itemId) => Array.Find(Tables.Fixed.StoreItem!, offer => offer.ItemId == itemId)?.Coin ?? 0;

    /// <summary>What the cheapest other way to it costs; 0 where there is none.</summary>
    double WorthOf(ItemCategory type, int id) => type switch
    {
        ItemCategory.Coin => 1,
        ItemCategory.StarRuby or ItemCategory.FreeStarRuby => Ruby,
        ItemCategory.LotteryTicket => Ruby * Tables.LotteryHandles.Where(
            static handle => handle.Costs[0].ObjectType == ItemCategory.AnyStarRuby).Min(static handle => handle.Costs[0].Amount),
        ItemCategory.Token => Ruby
            * Tables.PremiumGoods.Where(pack => pack.Contents is [{ ObjectType: ItemCategory.Token, ObjectId: var token }] && token == id)
                .Min(static pack => (double)pack.Costs[0].Amount / pack.Contents[0].Amount),
        ItemCategory.SubscriptionPass => Array.Find(
            Tables.Fixed.SubscriptionPassLoginBonus!,
            card => card.SubscriptionPassId == id)?.LoginBonus.Rewards.Sum(day => WorthOf(day.Reward))
            ?? 0,
        _ when Array.Find(Tables.Goods, good => good.Type == type && good.ContentId == id
            && good is { IsSet: false, Week: 0 }) is { } good => good.Rubies * Ruby + good.Coins,
        ItemCategory.PuzzlePass => ValueOf(id),
        ItemCategory.Item => SaleOf(id),
        _ => 0,
    };

    double WorthOf(Reward reward) => reward.Amount * WorthOf(reward.Type, reward.Id);

    /// <summary>What somebody gets who gathers the pieces that the ticket is about.</summary>
    (Reward Reward, double Amount)[] Win(int ticketId)
    {
        if (won.TryGetValue(ticketId, out var known))
            return known;
        var main = Tables.PuzzlePass(ticketId).MainPuzzlePieceId;
        var rewards = new List<Reward>();
        for (var i = 0; i < Games; i++)
        {
            island.Give(ItemCategory.PuzzlePass, ticketId, 1);
            var games = new PuzzleGames(island.Player);
            var game = games.Start(island.Player.PuzzlePasses.First(held => held.PuzzlePassId == ticketId).UserPuzzlePassId);
            var moves = PuzzleMoves.Play(game.PuzzleBoard, (id, group) => id == main ? -1 : group.Count);
            rewards.AddRange(
                games.Finish(new PuzzleFinishRequest { UserPuzzleId = game.UserPuzzleId, PuzzleProcess = moves }).GetAllRewards());
        }
        return won[ticketId] = [.. rewards.GroupBy(
            static reward => (reward.Type, reward.Id),
            static (_, alike) => (alike.First(), (double)alike.Sum(static reward => reward.Amount) / Games))];
    }

    double ValueOf(int ticketId) => Win(ticketId).Sum(win => win.Amount * WorthOf(win.Reward.Type, win.Reward.Id));

    IEnumerable<Bargain> Tickets() => Tables.Goods.Where(static good => good.Type == ItemCategory.PuzzlePass)
        .Select(good => new Bargain(Tables.NameOf(good), good.Coins, ValueOf(good.ContentId)));

    IEnumerable<Bargain> Upgrades() => Tables.Fixed.PuzzlePass!.Where(static pass => pass.UpgradePuzzlePassId != 0).Select(pass
        => new Bargain(
            $"{pass.Name}, made better", pass.UpgradeCosts[0].Amount * WorthInUpgrade,
            ValueOf(pass.UpgradePuzzlePassId) - ValueOf(pass.PuzzlePassId)));

    /// <summary>What the clerk sells for coins, and others for rubies.</summary>
    IEnumerable<Bargain> Offers() => Tables.Goods.Where(static good => good.Type == ItemCategory.LotteryTicket)
        .Select(good => new Bargain("ふくびきチケット", good.Coins, WorthOf(good.Type, good.ContentId)));

    IEnumerable<Bargain> Packs()
        => Tables.PremiumGoods.Where(pack => pack.Contents.All(content => WorthOf(content.ObjectType, content.ObjectId) > 0))
            .Select(pack => new Bargain(
                pack.Name, pack.Costs[0].Amount * Ruby,
                pack.Contents.Sum(content => content.Amount * WorthOf(content.ObjectType, content.ObjectId))));

    /// <summary>An animal eats, and makes what a house makes for nothing in the same time.</summary>
    IEnumerable<Bargain> Feedings()
        => Tables.Recipes.Where(recipe => Tables.Facility(recipe.FacilityId).FacilityType == (int)FacilityType.AnimalFarm)
            .Select(recipe => new Bargain($"{Tables.Item(recipe.CreateItemId).Name}, from an animal",
                recipe.UseTime / Tables.Recipes.Where(other => other.CreateItemId == recipe.CreateItemId && other.RecipeMaterial is [])
                    .Min(static house => house.UseTime), recipe.CreateItemCount));

    IEnumerable<Bargain> Ships() => Tables.Fixed.ShippingReward!.Select(trade => new Bargain(
        $"{Tables.NameOf(trade.Reward.Type, trade.Reward.Id)}, by ship",
        trade.RequiredItems.Sum(item => item.Amount * SaleOf(item.ItemId)), WorthOf(trade.Reward)));

    /// <summary>Some customers give a ticket instead of coins.</summary>
    IEnumerable<Bargain> Tips()
    {
        island.RiseTo(16);
        island.Player.Diary.Served = 1;
        foreach (var house in Tables.Fixed.Facilities!.Where(static house => house.AreaId is 0 or Arrival.FirstArea))
            island.Player.Facilities.Add(new UserFacility
            {
                UserFacilityId = Belongings.NewId(),
                FacilityId = house.FacilityId,
                AreaId = Arrival.FirstArea,
            });
        var (customers, store) = (new Customers(island.Player), island.Player.Stores.First());
        for (var i = 0; i < Orders; i++)
        {
            var next = store.OrderReserves![0];
            next.StartAt = island.Clock.Now;
            var order = customers.LetIn(store.UserStoreId, [next.UserStoreOrderReserveId])[0];
            if (order.ExtraRewards is [var ticket])
                yield return new Bargain($"a {ticket.Type}, from a customer", order.OriginRewardCoin, WorthOf(ticket));
            customers.SendAway(store.UserStoreId, order.UserStoreOrderId);
        }
    }

    public void Dispose() => island.Dispose();
}
