using Mewkin2.Net;

namespace Game.Tests.Data;

public sealed class MasterRecordTests : IDisposable
{
    const int AreaId = 101;

    readonly GameData game = new();

    ServerDataManager Data => game.Manager;

    public MasterRecordTests()
    {
        Data.User = new User { CurrentAreaId = AreaId, MaxAreaLevel = 10 };
        Data.UserArea.Save([new UserArea { UserAreaId = "here", AreaId = AreaId, Level = 5 }]);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(7, 9, FacilitySize.SS)]
    [InlineData(8, 8, FacilitySize.S)]
    [InlineData(9, 11, FacilitySize.S)]
    [InlineData(10, 10, FacilitySize.M)]
    public void Footprints_have_a_size(int x, int y, FacilitySize size) =>
        Assert.Equal(size, new ObjectSize { X = x, Y = y }.ToFacilitySize());

    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(3, 25, 2)]
    [InlineData(5, 50, 2)]
    [InlineData(7, 50, 4)]
    public void Production_time_is_rounded_to_the_even_second(int seconds, int percentSaved, int result) =>
        Assert.Equal(result, new Recipe { UseTime = seconds }.GetCreationTime(percentSaved));

    [Theory]
    [InlineData(2, 5, 10)]
    [InlineData(2, 6, 0)]
    [InlineData(3, 5, 20)]
    [InlineData(3, 6, 20)]
    public void The_best_skill_of_the_levels_so_far_saves_time(int level, int recipeId, int percent)
    {
        Data.FacilityLevel.Save([
            new FacilityLevel
            {
                FacilityLevelId = 1,
                FacilityId = 7,
                Level = 1,
                FacilitySkill = [new FacilitySkill(FacilitySkillType.SpeedUpRecipe, 10, 5)],
            },
            new FacilityLevel { FacilityLevelId = 2, FacilityId = 7, Level = 2 },
            new FacilityLevel
            {
                FacilityLevelId = 3,
                FacilityId = 7,
                Level = 3,
                FacilitySkill = [new FacilitySkill(FacilitySkillType.SpeedUpAllRecipe, 20, 0)],
            },
            new FacilityLevel
            {
                FacilityLevelId = 4,
                FacilityId = 8,
                Level = 1,
                FacilitySkill = [new FacilitySkill(FacilitySkillType.SpeedUpAllRecipe, 90, 0)],
            }]);

        Assert.Equal(percent, Data.FacilityLevel.GetCreationTimeValue(TypeOfIFacility.Facility, 7, level, recipeId));
    }

    [Fact]
    public void A_fishing_spot_has_the_places_of_its_level()
    {
        Data.Facility.Save([new Fishing { FishingId = 1, SpotCount = 2 }]);
        Data.FacilityLevel.Save([new FishingLevel { FishingLevelId = 9, FishingId = 1, Level = 3, SpotCount = 5 }]);
        var spot = Data.Facility.GetFishingFacility()!;
        Assert.Equal((2, 2), (spot.AssignCount, spot.GetSlotInfo().Length));

        Data.UserFacility.Save([new UserFishing { UserFishingId = "spot", FishingId = 1, Level = 3 }]);
        Assert.Equal((5, 5), (spot.AssignCount, spot.GetSlotInfo().Length));
    }

    [Fact]
    public void Facilities_list_their_recipes_by_level_and_their_places()
    {
        Data.Recipe.Save([
            new Recipe { RecipeId = 3, FacilityId = 7, OpenUserLevel = 2, CreateItemId = 30 },
            new Recipe { RecipeId = 2, FacilityId = 7, OpenUserLevel = 9 },
            new Recipe { RecipeId = 1, FacilityId = 8 },
            new Recipe { RecipeId = 4, FacilityId = 7, OpenUserLevel = 1 }]);
        IFacility mill = new Facility { FacilityId = 7, AssignCount = 2, SkinId = 3, FacilityType = (int)FacilityType.Building };

        Assert.Equal([4, 3, 2], mill.Recipes.Select(recipe => recipe.RecipeId));
        Assert.True(mill.CanCreate(30));
        Assert.Equal([0, 1], mill.GetSlotInfo().Select(slot => slot.idx));
        Assert.Equal(0, mill.SkinId);
    }

    [Theory]
    [InlineData(2, null)]
    [InlineData(3, 3)]
    [InlineData(4, 3)]
    [InlineData(5, 5)]
    [InlineData(7, 5)]
    [InlineData(50, 8)]
    public void A_group_of_pieces_earns_the_step_that_it_reaches(int linked, int? step)
    {
        var steps = new PuzzlePieceRewardInfo
        {
            PuzzlePieceRewards = [.. new[] { 3, 5, 8 }.Select(count => new PuzzlePieceReward { PieceCount = count })],
        };

        Assert.Equal(step, steps.GetPieceReward(linked)?.PieceCount);
    }

    [Fact]
    public void The_best_ticket_is_one_that_the_player_holds_here()
    {
        Data.PuzzlePiece.Save([new PuzzlePiece { PuzzlePieceId = 1, RewardType = ItemCategory.Item, RewardId = 50 }]);
        Data.PuzzlePass.Save([
            new PuzzlePass { PuzzlePassId = 1, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Normal },
            new PuzzlePass { PuzzlePassId = 2, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Gold, AreaId = AreaId + 1 },
            new PuzzlePass { PuzzlePassId = 3, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Silver, AreaId = AreaId },
            new PuzzlePass
            {
                PuzzlePassId = 4, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Rainbow, PuzzlePassType = PuzzlePassType.ComboProblem,
            }]);
        Data.UserPuzzlePass.Save([
            new UserPuzzlePass { UserPuzzlePassId = "a", PuzzlePassId = 1, Amount = 1 },
            new UserPuzzlePass { UserPuzzlePassId = "b", PuzzlePassId = 2, Amount = 1 },
            new UserPuzzlePass { UserPuzzlePassId = "c", PuzzlePassId = 3 },
            new UserPuzzlePass { UserPuzzlePassId = "d", PuzzlePassId = 4, Amount = 1 }]);

        Assert.Equal(2, PuzzlePass.GetPuzzlePassByMainReward(ItemCategory.Item, 50, checkUserItem: false)!.PuzzlePassId);
        Assert.Equal(1, PuzzlePass.GetPuzzlePassByMainReward(ItemCategory.Item, 50, checkUserItem: true)!.PuzzlePassId);
        Assert.Null(PuzzlePass.GetPuzzlePassByMainReward(ItemCategory.Item, 51, checkUserItem: false));
    }

    [Fact]
    public void A_lottery_ends_by_the_servers_clock()
    {
        Data.Time.SetServerTime(new DateTime(2001, 1, 1)); // the device is far ahead
        Assert.InRange(new Lottery { EndAt = new DateTime(2001, 1, 3) }.LimitTime.TotalHours, 47, 48);
        Assert.Equal(TimeSpan.MaxValue, new Lottery().LimitTime);
    }

    [Fact]
    public void Rewards_tell_what_the_player_holds_of_them()
    {
        Data.UserLotteryTicket =
        [
            new UserLotteryTicket { LotteryTicketId = 1, Amount = 4 },
            new UserLotteryTicket { LotteryTicketId = 2, Amount = 7 },
        ];
        Data.Facility.Save([new Facility { FacilityId = 7, Name = "mill" }, new Facility { FacilityId = 30, Name = "inn" }]);
        Data.FacilityPlan.Save([new FacilityPlan { FacilityPlanId = 30, FacilityId = 8, CreateFacilityId = 7 }]);
        Data.UserFacility.Save([new UserFacility { UserFacilityId = "mine", FacilityId = 7 }]);

        Assert.Equal(7, new Reward(ItemCategory.LotteryTicket, 2, 1).GetUserAmount());
        var plan = new Reward(ItemCategory.FacilityPlan, 30, 1);
        Assert.Equal(("mill", 1), (plan.GetName(), plan.GetUserAmount()));
    }

    [Theory]
    [InlineData(ItemCategory.Coin, 1, ItemCategory.Coin, 2, true)]
    [InlineData(ItemCategory.Item, 1, ItemCategory.Item, 1, true)]
    [InlineData(ItemCategory.Item, 1, ItemCategory.Item, 2, false)]
    [InlineData(ItemCategory.Item, 1, ItemCategory.Deco, 1, false)]
    public void Currencies_are_the_same_whatever_their_id(ItemCategory type, int id, ItemCategory otherType, int otherId, bool isEqual) =>
        Assert.Equal(isEqual, new Reward(type, id, 5).IsEqualItem(new Reward(otherType, otherId, 9)));

    [Theory]
    [InlineData(0, 12, 12)]
    [InlineData(0, 8, 0)]
    [InlineData(AreaId, 8, 8)]
    [InlineData(AreaId, 5, 0)]
    public void Packages_above_the_players_level_sort_by_it(int areaId, int neededLevel, int order) =>
        Assert.Equal(order, new ShopItemPackage { AreaId = areaId, PurchaseLimitLevel = neededLevel }.SortParam(0));

    [Theory]
    [InlineData(ItemCategory.StarRuby, 30, false)]
    [InlineData(ItemCategory.FreeStarRuby, 30, true)]
    [InlineData(ItemCategory.Coin, 30, false)]
    public void Free_premium_currency_pays_only_where_it_may(ItemCategory currency, int price, bool isEnough)
    {
        Data.UserGold = new UserGold { PaidGold = 20, FreeGold = 20 };

        var package = new ShopItemPackage { Costs = [new ObjectAmount { ObjectType = currency, Amount = price }] };

        Assert.Equal(isEnough, package.IsEnoughCurrencyAmount);
    }

    [Fact]
    public void A_Mewkin_never_wears_a_coat_that_it_may_not()
    {
        Data.CharaSkin.Save([.. new[] { 1, 2, 3 }.Select(id => new CharaSkin { CharaSkinId = id })]);

        var chosen = Enumerable.Range(0, 100).Select(_ => new Chara { NoUseSkinIds = [2, 9] }.SelectSkinId()).Distinct().Order();

        Assert.Equal([1, 3], chosen);
        Assert.Equal(0, new Chara { NoUseSkinIds = [1, 2, 3] }.SelectSkinId());
    }

    [Fact]
    public void Decorations_show_the_marks_that_exist_once()
    {
        Assert.Equal([DecoMark.Note, DecoMark.Mewkin], new Deco { MarkList = [2, 2, 7, 1] }.GetMarks()!);
        Assert.Empty(new Deco { MarkList = [7] }.GetMarks()!);
        Assert.Null(new Deco { MarkList = [] }.GetMarks());
    }

    [Fact]
    public void Mewkins_on_the_island_open_their_events()
    {
        Data.CommuMstTbl = new CommunicationMstTbl
        {
            items =
            [
                new CommunicationMst { event_id = 1, inviter_mewkin_id = 5, mewkin_id = 10, is_repeat = true },
                new CommunicationMst { event_id = 2, inviter_mewkin_id = 5, mewkin_id = 10 },
                new CommunicationMst { event_id = 3, inviter_mewkin_id = 6, mewkin_id = 10 },
            ],
        };
        var events = Data.UserCommuData;

        Assert.Equal(3, events.OpenCommunication(new UserChara { CharaId = 5 }));
        Assert.Equal(2, events.OpenCommunication(new UserChara { CharaId = 6 }));
        Assert.Equal(1, events.OpenCommunication(new UserChara { CharaId = 5 }));
        Assert.Equal(0, events.OpenCommunication(new UserChara { CharaId = 7 }));

        events.SetTalked(1);
        Assert.Equal(2, events.GetCommunicationMst(10)!.event_id);
        events.SetTalked(2);
        events.SetTalked(3);
        Assert.Equal(1, events.GetCommunicationMst(10)!.event_id);
        Assert.False(events.HasCommunication(11));
    }
}
