/*
 * Checks what a player owns and what can be afforded with it: rubies, coins, items, lures, tokens,
 * shop packages, shipping and passes. Most tests save master and user records into the stores of
 * one PlayerData and then read a derived value back. Several save twice, because the way a store
 * merges new records into those it already holds is the point of the test.
 */
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests;

public class PossessionTests
{
    readonly PlayerData player = new(level: 5);

    /// <summary>
    /// The player holds 30 paid and 50 free rubies. StarRuby counts the paid ones, so 100 - 30 = 70
    /// are missing; AnyStarRuby counts both, so 100 - 80 = 20 are missing and exactly 80 is enough.
    /// Rubies do not cover coins at all, so the whole price of 10 is missing.
    /// </summary>
    [Theory]
    [InlineData(ItemCategory.StarRuby, 100, false, 70)]
    [InlineData(ItemCategory.AnyStarRuby, 100, false, 20)]
    [InlineData(ItemCategory.AnyStarRuby, 80, true, 0)]
    [InlineData(ItemCategory.Coin, 10, false, 10)]
    public void Prices_in_rubies_tell_what_is_missing(ItemCategory kind, int price, bool isEnough, int shortage)
    {
        var gold = new UserGold { PaidGold = 30, FreeGold = 50 };

        Assert.Equal((isEnough, shortage), gold.CheckGoldAmount(kind, price));
        Assert.Equal((isEnough, shortage), gold.CheckGoldAmount(new ObjectAmount { ObjectType = kind, Amount = price }));
    }

    /// <summary>
    /// ThrowsAny also accepts exceptions derived from ArgumentException, such as
    /// ArgumentOutOfRangeException.
    /// </summary>
    [Fact]
    public void Negative_prices_are_refused() =>
        Assert.ThrowsAny<ArgumentException>(() => new UserGold { FreeGold = 10 }.CheckGoldAmount(LotteryCostType.Gold, -1));

    [Fact]
    public void Coins_and_level_are_those_of_the_current_area()
    {
        player.Data.UserArea.Save(new UserArea { UserAreaId = "harbour", AreaId = 102, Level = 2, Coin = 700 }, single: true);
        var user = player.Data.User!;
        Assert.Equal((5, 0), (user.Level, user.Coin));

        // Nothing is saved here: changing the area id alone switches both values, because the user
        // reads them from the area record.
        user.CurrentAreaId = 102;
        Assert.Equal((2, 700), (user.Level, user.Coin));
    }

    [Fact]
    public void Only_a_change_of_level_is_announced()
    {
        var announced = 0;
        // The handler is added after the constructor has saved level 5, so that first save is not
        // counted.
        player.Data.UserArea.OnChangeUserLevel += () => announced++;

        // Of these saves only the step from 5 to 6 is a change. The harbour saved afterwards has
        // another level but is not the current area, so it must stay silent.
        foreach (var level in new[] { 5, 6, 6 })
            player.Data.UserArea.Save(new UserArea { UserAreaId = "area", AreaId = PlayerData.AreaId, Level = level }, single: true);
        player.Data.UserArea.Save(new UserArea { UserAreaId = "harbour", AreaId = 102, Level = 1 }, single: true);

        Assert.Equal(1, announced);
    }

    [Fact]
    public void A_reservation_outlives_a_response_and_never_passes_what_is_held()
    {
        Reports.Expect("使おうとしているアイテム");
        var items = player.Data.UserItem;
        items.Save([new UserItem { ItemId = 7, Amount = 5 }]);
        var fish = items.Get(7)!;
        fish.AddUseReserveAmount(3);
        // Another 3 would make 6 of 5 held, so this reservation does not count and 5 - 3 = 2 stay
        // usable.
        fish.AddUseReserveAmount(3);
        Assert.Equal(2, fish.UsableAmount);

        items.Save([new UserItem { ItemId = 7, Amount = 9 }]);
        // The record fetched before the save shows the new amount, less the kept reservation: 9 -
        // 3 = 6. The sum uses that usable amount too, and the ids -1 and 8, which are not held,
        // add nothing.
        Assert.Equal((6, 6), (fish.UsableAmount, items.CalculateCount([7, -1, 8])));
    }

    [Fact]
    public void Lures_lie_in_the_inventory_too()
    {
        // Saving a lure must also create an item under the same id, which the inventory then
        // finds.
        player.Data.UserLure.Save([new UserLure { LureId = 40, Amount = 5, ObtainedLureRewardIds = [3] }]);

        Assert.Equal(5, player.Data.UserItem.Get(40)!.Amount);
        Assert.True(player.Data.UserLure.IsObtainedByLure(3));
    }

    [Fact]
    public void Tokens_are_counted_by_type_and_by_kind()
    {
        player.Data.Token.Save([
            new Token { TokenId = 1, Type = TokenType.AreaOpenToken },
            new Token { TokenId = 2, Type = TokenType.AreaOpenToken, IsPaid = true }]);
        var tokens = player.Data.UserToken;
        tokens.Save([new UserToken { TokenId = 1, Amount = 3 }, new UserToken { TokenId = 2, Amount = 4 }]);

        Assert.Equal(3, tokens.GetTokenCount(TokenType.AreaOpenToken, isPaid: false));
        Assert.Equal(4, tokens.GetTokenCount(TokenType.AreaOpenToken, isPaid: true));
        // The unpaid count is asked for again after the paid one, so a result remembered by type
        // alone would show up here.
        Assert.Equal(3, tokens.GetTokenCount(TokenType.AreaOpenToken, isPaid: false));
        Assert.Equal(7, tokens.GetSum(TokenType.AreaOpenToken));
    }

    [Fact]
    public void Shop_packages_are_merged_by_their_ids()
    {
        static ShopItemPackage Package(int id, string name) => new() { ShopItemPackageId = id, PackageName = name };
        var shop = player.Data.UserShopItemPackages;
        shop.Save([new ShopItemPackages { ShopItemCategory = 3, ShopItemPackageStructs = [Package(1, "fence"), Package(2, "bench")] }]);
        shop.Save([new ShopItemPackages { ShopItemCategory = 3, ShopItemPackageStructs = [Package(2, "swing"), Package(3, "tree")] }]);
        // A record without packages must leave the merged list as it is. Before that, package 2
        // was replaced in its place and package 3 added at the end.
        shop.Save([new ShopItemPackages { ShopItemCategory = 3 }]);

        Assert.Equal(["fence", "swing", "tree"], shop.Get(3)!.ShopItemPackageStructs.Select(package => package.PackageName));
    }

    [Fact]
    public void Houses_of_another_island_lie_behind_all_others()
    {
        player.Data.Facility.Save([
            new Facility { FacilityId = 1, AreaId = PlayerData.AreaId },
            new Facility { FacilityId = 2, AreaId = 102 },
        ]);
        // Each package itself belongs to the current area, so only the area of the house it
        // contains can set one apart.
        static ShopItemPackage House(int id, int house, int level) => new()
        {
            ShopItemPackageId = id, AreaId = PlayerData.AreaId, PurchaseLimitLevel = level, Category = ShopItemCategory.Facility,
            Content = [new ShopItem { ItemCategory = (int)ItemCategory.Facility, ContentId = house }],
        };
        ShopItemPackage[] shelf =
        [
            House(1, house: 2, level: 1),
            House(2, house: 1, level: 9),
            House(3, house: 1, level: 7),
            House(4, house: 1, level: 5),
        ];

        // Package 1 has the lowest level but holds house 2 of area 102, so it goes last. The
        // others follow by level 5, 7 and 9, which is ids 4, 3 and 2.
        Assert.Equal(
            [4, 3, 2, 1],
            UIShopTop.SortShopItemPackages(shelf, ShopItemCategory.Facility).Select(static package => package.ShopItemPackageId));
        Assert.Equal(shelf, UIShopTop.SortShopItemPackages(shelf, ShopItemCategory.Material));
    }

    [Theory]
    [InlineData(3600, 10, 3240)]
    [InlineData(600, 33, 401)] // single precision, cut off
    [InlineData(3600, 0, 3600)]
    public void A_port_shortens_its_trips(int useTime, int speedUp, int expected)
    {
        // The trip is shortened by a percentage: 3600 less 10 percent is 3240. For 600 and 33 the
        // exact result is 402, but the computed one falls just below and is cut to 401.
        player.Data.ShippingDestination.Save([new ShippingDestination { ShippingDestinationId = 1, ShippingId = 8, UseTime = useTime }]);
        player.Data.ShippingLevel.Save([new ShippingLevel { ShippingLevelId = 1, ShippingId = 8, Level = 2,
            ShippingSkill = [new ShippingSkill { ShippingSkillType = ShippingSkillType.SpeedUp, Value = speedUp }] }]);

        Assert.Equal(expected, new UserShipping { ShippingId = 8, Level = 2 }.UseTime);
        // No level record exists for level 9, so the time of the destination stays unshortened.
        Assert.Equal(useTime, new UserShipping { ShippingId = 8, Level = 9 }.UseTime);
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(86400, 1, true)]
    [InlineData(86401, 2, true)]
    [InlineData(0, 0, false)]
    public void A_pass_counts_its_last_day_whole(int secondsLeft, int days, bool isActive)
    {
        player.Data.SubscriptionPass.Save([new SubscriptionPass { SubscriptionPassId = 1, ValidTerm = 30 }]);
        // Setting the activation back by the 30 days of the term makes the pass end exactly
        // secondsLeft after the stopped clock. Days are rounded up, so 86400 seconds are 1 day and
        // 86401 are 2, and at 0 the pass is over.
        var pass = new UserSubscriptionPass
        {
            SubscriptionPassId = 1,
            ActivatedAt = player.GetUtcNow().UtcDateTime.AddSeconds(secondsLeft).AddDays(-30),
        };

        Assert.Equal((days, isActive), (pass.RemainDays, pass.IsActive));
    }
}
