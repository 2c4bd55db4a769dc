namespace Server.Tests;

public sealed class ShopTests : IDisposable
{
    const int Flour = 10100001, Bench = 101001;

    readonly Settled island = new();

    Shop Shop => new(island.Player);

    Good Find(ItemCategory type, int id)
        => Array.Find(island.Tables.Goods, good => !good.IsSet && good.Type == type && good.ContentId == id)!;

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
    public void A_joke_about_its_own_name_stays_with_the_friend_who_has_that()
    {
        var kind = island.Tables.Mewkin(1017);
        new Belongings(island.Player).Meet(kind.CharaId);
        new Belongings(island.Player).Meet(kind.CharaId, coatId: 2, "タマ");
        Assert.Equal([kind.Phrase, kind.OtherPhrase], island.Player.Mewkins.TakeLast(2).Select(static mewkin => mewkin.Phrase));
    }

    [Fact]
    public void Those_who_live_by_the_springs_are_called_only_there()
    {
        var friend = island.Tables.Goods.First(static good => good is { Type: ItemCategory.Chara, AreaId: 102 });
        island.RiseTo(friend.Level);
        island.Give(ItemCategory.Coin, 0, friend.Coins);
        island.Refuses(() => Shop.Buy(friend.GoodId, 1));
        Assert.Equal(
            [false, true],
            ((int[])[101, 102]).Select(area => Server.Shop.Shelves(island.Tables, static _ => 0, area, island.Player.Clock.Today)
                .Any(shelf => shelf.ShopItemPackageStructs.Any(good => good.ShopItemPackageId == friend.GoodId))));
    }

    [Fact]
    public void A_friend_who_came_on_one_island_is_no_news_on_the_next()
    {
        var friend = island.Tables.Goods.First(static good => good is { Type: ItemCategory.Chara, AreaId: 0, Coins: > 0 });
        island.RiseTo(friend.Level);
        island.Give(ItemCategory.Coin, 0, friend.Coins);
        Shop.Buy(friend.GoodId, 1);
        island.Player.Areas.Add(new UserArea { UserAreaId = "springs", AreaId = 102, Level = friend.Level - 1, NextExp = 1 });
        new Belongings(island.Player, 102).Learn(1);
        Assert.Equal(
            [(101, true), (102, false)],
            island.Player.LevelUps.Where(news => news.Level == friend.Level)
                .Select(news => (news.AreaId, Array.Exists(news.OpenShopItems!, good => good.ShopItemId == friend.GoodId))));
    }

    [Fact]
    public void Whoever_has_no_colour_of_its_own_comes_in_any_that_it_may_have()
    {
        var kinds = island.Tables.Master.Chara!.Where(static kind => kind.UseSkinId == 0).ToArray();
        Assert.NotEmpty(kinds);
        for (var i = 0; i < 40; i++)
            foreach (var kind in kinds)
                island.Give(ItemCategory.Chara, kind.CharaId, 1);
        var coats = island.Player.Mewkins.Where(mewkin => kinds.Any(kind => kind.CharaId == mewkin.CharaId))
            .Select(static mewkin => mewkin.SkinId).Distinct().ToArray();
        Assert.InRange(coats.Length, 5, 40);
        Assert.All(coats, coat => Assert.Contains(island.Tables.Coats, row => row.CharaSkinId == coat && row.Changeable));
    }

    [Fact]
    public void A_series_is_cheaper_together_but_not_worth_selling()
    {
        var tables = island.Tables;
        foreach (var set in tables.Goods.Where(static good => good.IsSet))
        {
            var parts = Prices.PartsOf(tables.Fixed.Deco!, set.SeriesId).ToArray();
            Assert.InRange(
                set.Coins, parts.Sum(static part => part.Deco.GetSellRewardCoins() * part.Amount),
                parts.Sum(part => Find(ItemCategory.Deco, part.Deco.DecoId).Coins * part.Amount) - 1);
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
        var tables = island.Tables;
        var prices = island.Tables.Goods.Where(static good => good.Type == ItemCategory.Item)
            .ToDictionary(static good => good.ContentId, static good => good.Coins);
        foreach (var deco in tables.Fixed.Deco!.Where(Prices.IsSold))
            Assert.InRange(
                deco.GetSellRewardCoins(), 0,
                Find(ItemCategory.Deco, deco.DecoId) is { Coins: > 0 and var price } ? price : int.MaxValue);
        foreach (var offer in tables.Fixed.StoreItem!)
        {
            Assert.True(!prices.TryGetValue(offer.ItemId, out var price) || price >= offer.Coin, $"{offer.ItemId} is bought for {price}");
            foreach (var recipe in tables.Recipes.Where(recipe => recipe.CreateItemId == offer.ItemId
                && recipe.RecipeMaterial is { Length: > 0 } materials
                && Array.TrueForAll(materials, material => prices.ContainsKey(material.ItemId))))
                Assert.True(recipe.RecipeMaterial.Sum(material => prices[material.ItemId] * material.UseCount) >= offer.Coin
                    * recipe.CreateItemCount, $"recipe {recipe.RecipeId} makes money");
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

    [Fact]
    public void Nobody_pays_for_what_the_basket_has_no_room_for()
    {
        const int lure = 10100201;
        island.RiseTo(8);
        island.Give(ItemCategory.Coin, 0, 100_000);
        foreach (var item in (int[])[Flour, lure])
        {
            Shop.Buy(Find(ItemCategory.Item, item).GoodId, Item.ItemAmountMax - Held(item) - 5);
            var coins = island.Area.Coin;
            island.Refuses(() => Shop.Buy(Find(ItemCategory.Item, item).GoodId, 6));
            Assert.Equal(coins, island.Area.Coin);
            Shop.Buy(Find(ItemCategory.Item, item).GoodId, 5);
            Assert.Equal(Item.ItemAmountMax, Held(item));
        }

        int Held(int item) => item == lure ? island.Player.Lures.Find(lure)?.Amount ?? 0 : island.Holds(item);
    }

    [Fact]
    public void A_reward_that_does_not_fit_waits_in_the_letter_box()
    {
        island.Give(ItemCategory.Item, Flour, Item.ItemAmountMax - island.Holds(Flour) - 1);
        for (var loaf = 0; loaf < 3; loaf++)
            island.Give(ItemCategory.Item, Flour, 2);
        Assert.Equal(Item.ItemAmountMax, island.Holds(Flour));
        var parcel = Assert.Single(island.Player.Presents, static present => present.Reward.Id == Flour);
        Assert.Equal(5, parcel.Reward.Amount);
        var others = new PresentBox(island.Player).Summary().PresentCount;
        Assert.Equal(island.Player.Presents.Count - 1, others);
        Assert.Same(parcel, new PresentBox(island.Player).Page(1, isHistory: false).Presents[^1]);
        string[] ids = [parcel.UserPresentId];
        Assert.Single(new PresentBox(island.Player).Receive(ids).UnreceivedUserPresents!);
        island.Save();
        new Belongings(island.Player).Pay([new ItemAmount { ItemId = Flour, Amount = 5 }], 0);
        Assert.Equal(others + 1, island.Save().UserStorage!.UserPresentSummary!.PresentCount);
        new PresentBox(island.Player).Receive(ids);
        Assert.Equal(Item.ItemAmountMax, island.Holds(Flour));

        island.Give(ItemCategory.Item, Flour, 1);
        island.Wait(13 * 24 * 3600);
        island.Give(ItemCategory.Item, Flour, 60);
        island.Wait(2 * 24 * 3600);
        Assert.Equal(61, new PresentBox(island.Player).Page(1, isHistory: false).Presents.Single().Reward.Amount);
    }

    [Fact]
    public void Animals_move_into_the_barn_one_after_the_other()
    {
        const int barn = 1013, cow = 3, bees = 4;
        island.RiseTo(12);
        island.Give(ItemCategory.Coin, 0, 10_000);
        island.Refuses(() => Shop.Buy(Find(ItemCategory.FacilityAnimal, cow).GoodId, 1));
        new Construction(island.Player).Build(barn, 101, island.RoomFor(barn));
        Assert.Equal(2, island.Facility(barn).CreationCount);
        island.Refuses(() => Shop.Buy(Find(ItemCategory.FacilityAnimal, bees).GoodId, 1));
        Shop.Buy(Find(ItemCategory.FacilityAnimal, cow).GoodId, 1);
        island.Refuses(() => Shop.Buy(Find(ItemCategory.FacilityAnimal, cow).GoodId, 1));
        Shop.Buy(Find(ItemCategory.FacilityAnimal, bees).GoodId, 1);
        Assert.Equal(4, island.Facility(barn).CreationCount);

        // They wait for a barn that is put away, and those of old barns were never counted.
        new Construction(island.Player)
            .Store(island.Player.Placements.First(placement => placement.Id == island.Facility(barn).UserFacilityId));
        foreach (var animal in island.Player.Animals.ToArray())
            island.Player.Animals.Remove(animal);
        Arrival.Return(island.Player);
        Assert.Equal(4, new Construction(island.Player).Build(barn, 101, island.RoomFor(barn)).CreationCount);
    }

    [Fact]
    public void A_week_s_offer_is_gone_with_the_week_and_comes_again()
    {
        var offers = Offers();
        var id = offers[0].ShopItemPackageId;
        Assert.All(
            Shop.Shelves().SelectMany(static shelf => shelf.ShopItemPackageStructs).Except(offers),
            static good => Assert.True(good.EndAt is null || good.Category == ShopItemCategory.Event));
        Assert.Equal(TimeSpan.FromDays(7), offers[0].EndAt - offers[0].StartAt);
        island.RiseTo(12);
        island.Give(ItemCategory.Coin, 0, 10_000);
        Shop.Buy(id, 1);
        island.Wait(TimeSpan.FromDays(7).TotalSeconds);
        Assert.DoesNotContain(Offers(), offer => offer.ShopItemPackageId == id);
        island.Refuses(() => Shop.Buy(id, 1));
        island.Wait(TimeSpan.FromDays(21).TotalSeconds);
        Assert.Contains(Offers(), offer => offer.ShopItemPackageId == id);

        ShopItemPackage[] Offers()
            => Shop.Shelves().First(static shelf => shelf.ShopItemCategory == (int)ShopItemCategory.Event).ShopItemPackageStructs;
    }

    [Theory, InlineData(SubscriptionPassType.TokenAmountUp), InlineData(SubscriptionPassType.LoginBonus)]
    public void A_pass_is_bought_begun_and_over_after_two_weeks(SubscriptionPassType type)
    {
        var pass = Array.Find(island.Tables.Fixed.SubscriptionPass!, pass => pass.Type == type)!.SubscriptionPassId;
        var package = Array.Find(
            island.Tables.PremiumGoods,
            package => package.Contents[0] is { ObjectType: ItemCategory.SubscriptionPass } content
                && content.ObjectId == pass)!.PremiumShopPackageId;
        island.Give(ItemCategory.StarRuby, 0, 100);
        island.Refuses(() => new PremiumShop(island.Player).Use(package));
        new PremiumShop(island.Player).Buy(package, 1);
        Assert.Equal((PremiumShopPackageStatus.Activatable, false), (Status(), new Passes(island.Player).Has(type)));
        island.Refuses(() => new PremiumShop(island.Player).Buy(package, 1));
        new PremiumShop(island.Player).Use(package);
        Assert.Equal((PremiumShopPackageStatus.Activated, true), (Status(), new Passes(island.Player).Has(type)));
        var cards = island.Player.Stamps.Count;
        for (var day = 1; day < 14; day++)
        {
            island.Save();
            island.Wait(TimeSpan.FromDays(1).TotalSeconds);
            Arrival.StartDay(island.Player);
            cards += island.Player.Stamps.Count(static stamp => stamp.LoginBonus.LoginBonusId != 1);
        }
        Assert.Equal(type == SubscriptionPassType.LoginBonus ? 14 : 0, cards);
        island.Wait(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal((PremiumShopPackageStatus.Available, false), (Status(), new Passes(island.Player).Has(type)));

        PremiumShopPackageStatus Status()
            => Array.Find(new PremiumShop(island.Player).Shelf(), offer => offer.PremiumShopPackageId == package)!.Status;
    }

    [Fact]
    public void A_pass_that_begins_before_the_day_was_noticed_brings_one_gift_on_it()
    {
        var pass = Array.Find(island.Tables.Fixed.SubscriptionPass!, static pass => pass.Type == SubscriptionPassType.LoginBonus)!;
        island.Give(ItemCategory.SubscriptionPass, pass.SubscriptionPassId, 1);
        island.Wait(TimeSpan.FromDays(1).TotalSeconds);
        new Passes(island.Player).Begin(pass.SubscriptionPassId);
        Arrival.StartDay(island.Player);
        Assert.Single(island.Player.Stamps, static stamp => stamp.LoginBonus.LoginBonusId != 1);
    }

    [Fact]
    public void What_a_pass_costs_in_its_cheap_week_is_what_the_player_pays()
    {
        var package = Array.Find(island.Tables.PremiumGoods, static package => package.CheapWeek > 0)!;
        island.Give(ItemCategory.StarRuby, 0, 100);
        var costs = new List<PremiumShopPackageCost>();
        for (var week = 0; week < 4; week++, island.Wait(TimeSpan.FromDays(7).TotalSeconds))
        {
            var shop = new PremiumShop(island.Player);
            costs.Add(Array.Find(shop.Shelf(), offer => offer.PremiumShopPackageId == package.PremiumShopPackageId)!.Costs[0]);
            if (costs[^1].OriginalAmount is null)
                continue;
            var before = island.Player.Gold.Sum;
            shop.Buy(package.PremiumShopPackageId, 1);
            Assert.Equal(costs[^1].Amount, before - island.Player.Gold.Sum);
        }
        var cheap = Assert.Single(costs, static cost => cost.OriginalAmount is not null);
        Assert.All(costs.Except([cheap]), usual => Assert.Equal(cheap.OriginalAmount, usual.Amount));
        Assert.True(cheap.Amount < cheap.OriginalAmount);
    }

    [Fact]
    public void With_a_family_password_each_purchase_for_rubies_needs_it_once()
    {
        var rubies = island.Player.Gold.Sum;
        island.Player.FamilyLocks.Add(FamilyLock.Of("1234"));
        island.Refuses(() => new Belongings(island.Player).PayRubies(5));
        island.Player.FamilyLocks.First().IsOpen = true;
        new Belongings(island.Player).PayRubies(5);
        island.Refuses(() => new Belongings(island.Player).PayRubies(5));
        Assert.Equal(rubies - 5, island.Player.Gold.Sum);
    }

    [Fact]
    public void Ten_days_with_a_little_time_for_it_win_a_Mewkin()
    {
        for (var day = 0; day < 10; day++)
        {
            var mewkin = island.Player.Mewkins.First();
            Assert.False(mewkin.IsFullFriendry);
            for (var talk = 0; talk < 3; talk++)
                new Talks(island.Player).Hear(mewkin, hasCalled: false);
            island.Save();
            island.Wait(TimeSpan.FromDays(1).TotalSeconds);
        }
        Assert.True(island.Player.Mewkins.First().IsFullFriendry);
    }

    public void Dispose() => island.Dispose();

    [Theory, InlineData(2013, 5, true), InlineData(2013, 6, false)]
    public void From_the_month_of_the_thirteenth_birthday_one_could_spend(int year, int month, bool isOldEnough)
        => Assert.Equal(isOldEnough, AgeLimits.Of(new DateOnly(2026, 5, 20), year, month).Charge);

    [Theory, InlineData(2026, 6), InlineData(1990, 13), InlineData(0, 1), InlineData(-999, 1)]
    public void Nobody_was_born_then(int year, int month)
        => Assert.Throws<Refusal>(() => AgeLimits.Of(new DateOnly(2026, 5, 20), year, month));
}
