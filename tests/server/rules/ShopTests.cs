namespace Server.Tests;

public sealed class ShopTests : IDisposable
{
    const int Flour = 10100001, Bench = 101001;

    readonly Settled island = new();

    Shop Shop => new(island.Player);

    Good Find(ItemCategory type, int id) => Array.Find(island.Tables.Goods, good => !good.IsSet && good.Type == type && good.ContentId == id)!;

    [Fact]
    public void A_basket_of_flour_costs_the_price_of_each()
    {
        var (flour, coins, held) = (Find(ItemCategory.Item, Flour), island.Area.Coin, island.Holds(Flour));
        Shop.Buy(flour.GoodId, 5);
        Assert.Equal((coins - 5 * flour.Coins, held + 5), (island.Area.Coin, island.Holds(Flour)));
        island.Refuses(() => Shop.Buy(flour.GoodId, island.Area.Coin / flour.Coins + 1));
        island.Refuses(() => Shop.Buy(flour.GoodId, -1));
        island.Refuses(() => Shop.Buy(-1, 1));
    }

    [Fact]
    public void What_there_is_one_of_is_sold_once_for_rubies_to_who_is_far_enough()
    {
        var rare = island.Tables.Goods.First(static good => good is { Type: ItemCategory.Deco, Rubies: > 0, Limit: 1 });
        island.Give(ItemCategory.FreeStarRuby, 0, 2 * rare.Rubies);
        island.Refuses(() => Shop.Buy(rare.GoodId, 1));
        while (island.Area.Level < rare.Level)
            island.Give(ItemCategory.UserExp, 0, island.Area.NextExp);
        var rubies = island.Player.Gold.Sum;
        Assert.True(Shop.Buy(rare.GoodId, 1).Items!.Single().IsSoldOut);
        Assert.Equal(rubies - rare.Rubies, island.Player.Gold.Sum);
        island.Refuses(() => Shop.Buy(rare.GoodId, 1));
    }

    [Fact]
    public void A_friend_comes_in_the_coat_and_under_the_name_that_the_player_chose()
    {
        var friend = island.Tables.Goods.First(static good => good.Type == ItemCategory.Chara);
        island.RiseTo(friend.Level);
        island.Give(ItemCategory.Coin, 0, friend.Coins);
        island.Give(ItemCategory.FreeStarRuby, 0, friend.Rubies);
        island.Refuses(() => Shop.Buy(friend.GoodId, 1, coatId: -1));
        island.Refuses(() => Shop.Buy(friend.GoodId, 1, coatId: 2, new string('ニ', Arrival.LongestName + 1)));
        Shop.Buy(friend.GoodId, 1, coatId: 2, "タマ");
        var joined = island.Player.Mewkins.Single(mewkin => mewkin.CharaId == friend.ContentId);
        Assert.Equal(("タマ", 2), (joined.Name, joined.SkinId));
        Assert.All(joined.Params!, ability => Assert.InRange(ability.Level, 1, joined.GetLimitParam(ability.Id)!.Level));
    }

    [Fact]
    public void A_series_is_cheaper_together_but_not_worth_selling()
    {
        var tables = island.Tables;
        foreach (var set in tables.Goods.Where(static good => good.IsSet))
        {
            var parts = Prices.PartsOf(tables.Fixed.Deco!, set.SeriesId).ToArray();
            Assert.InRange(set.Coins, parts.Sum(static part => part.Deco.GetSellRewardCoins() * part.Amount), parts.Sum(part => Find(ItemCategory.Deco, part.Deco.DecoId).Coins * part.Amount) - 1);
        }
        var party = tables.Goods.First(static good => good.IsSet);
        while (island.Area.Level < party.Level)
            island.Give(ItemCategory.UserExp, 0, island.Area.NextExp);
        island.Give(ItemCategory.Coin, 0, party.Coins);
        int Held() => island.Player.Decos.Where(deco => tables.Deco(deco.DecoId).ThemeId == party.SeriesId).Sum(static deco => deco.Amount);
        var held = Held();
        Shop.Buy(party.GoodId, 1);
        Assert.Equal(held + Prices.PartsOf(tables.Fixed.Deco!, party.SeriesId).Sum(static part => part.Amount), Held());
    }

    [Fact]
    public void Whoever_buys_to_sell_earns_nothing()
    {
        var (tables, prices) = (island.Tables, island.Tables.Goods.Where(static good => good.Type == ItemCategory.Item).ToDictionary(static good => good.ContentId, static good => good.Coins));
        foreach (var deco in tables.Fixed.Deco!.Where(Prices.IsSold))
            Assert.InRange(deco.GetSellRewardCoins(), 0, Find(ItemCategory.Deco, deco.DecoId) is { Coins: > 0 and var price } ? price : int.MaxValue);
        foreach (var offer in tables.Fixed.StoreItem!)
        {
            Assert.True(!prices.TryGetValue(offer.ItemId, out var price) || price >= offer.Coin, $"{offer.ItemId} is bought for {price}");
            foreach (var recipe in tables.Recipes.Where(recipe => recipe.CreateItemId == offer.ItemId && recipe.RecipeMaterial is { Length: > 0 } materials && Array.TrueForAll(materials, material => prices.ContainsKey(material.ItemId))))
                Assert.True(recipe.RecipeMaterial.Sum(material => prices[material.ItemId] * material.UseCount) >= offer.Coin * recipe.CreateItemCount, $"recipe {recipe.RecipeId} makes money");
        }
    }

    [Fact]
    public void Only_what_is_in_storage_can_be_sold()
    {
        var bench = island.Player.Decos.First(static deco => deco.DecoId == Bench);
        DecoSale Of(int amount) => new() { UserDecoId = bench.UserDecoId, Amount = amount };
        island.Refuses(() => new Decorations(island.Player).Sell([Of(1)]));
        island.Give(ItemCategory.Deco, Bench, 1);
        island.Save();
        bench = island.Player.Decos.First(static deco => deco.DecoId == Bench);
        var coins = island.Area.Coin;
        new Decorations(island.Player).Sell([Of(1)]);
        Assert.Equal((coins + island.Tables.Deco(Bench).GetSellRewardCoins(), 1), (island.Area.Coin, bench.Amount));
        island.Refuses(() => new Decorations(island.Player).Sell([Of(-1)]));
    }

    public void Dispose() => island.Dispose();

    [Theory, InlineData(2013, 5, true), InlineData(2013, 6, false)]
    public void From_the_month_of_the_thirteenth_birthday_one_could_spend(int year, int month, bool isOldEnough)
        => Assert.Equal(isOldEnough, AgeLimits.Of(new DateOnly(2026, 5, 20), year, month).Charge);

    [Theory, InlineData(2026, 6), InlineData(1990, 13), InlineData(0, 1), InlineData(-999, 1)]
    public void Nobody_was_born_then(int year, int month) => Assert.Throws<Refusal>(() => AgeLimits.Of(new DateOnly(2026, 5, 20), year, month));
}
