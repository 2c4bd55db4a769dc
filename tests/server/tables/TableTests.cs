namespace Server.Tests;

public sealed class TableTests
{
    static readonly GameTables tables = new();

    /// <summary>Every id that a table names, with where it stands.</summary>
    internal static IEnumerable<(string Where, ItemCategory Type, int Id)> References()
    {
        static (string, ItemCategory, int) Of(string where, Reward reward) => (where, reward.Type, reward.Id);
        static (string, ItemCategory, int) Item(string where, int id) => (where, ItemCategory.Item, id);

        return
        [
            .. tables.Gifts.Select(gift => Of("a gift", gift)),
            .. tables.Levels.SelectMany(level => level.Rewards.Select(reward => Of($"level {level.Level}", reward))),
            .. tables.Missions.SelectMany(mission => mission.Rewards.Select(reward => Of($"mission {mission.MissionId}", reward))),
            .. tables.Weeds.SelectMany(weed => weed.Rewards.Select(reward => Of($"weed {weed.RemovalObjectId}", reward))
                .Append(Item($"weed {weed.RemovalObjectId}", weed.ItemId))),
            .. tables.SpawnObjects.Select(
                spawned => ($"spawned {spawned.SpawnObjectId}", spawned.RewardObjectType, spawned.RewardObjectId)),
            .. tables.Recipes.SelectMany(
                recipe => recipe.RecipeMaterial.Select(material => Item($"recipe {recipe.RecipeId}", material.ItemId))
                    .Append(Item($"recipe {recipe.RecipeId}", recipe.CreateItemId))
                    .Append(($"recipe {recipe.RecipeId}", ItemCategory.Facility, recipe.FacilityId))),
            .. tables.Fixed.FacilityLevel!.SelectMany(
                level => level.NeedItems.Select(need => Item($"level {level.FacilityLevelId}", need.ItemId))),
            .. tables.Plans.SelectMany(plan => plan.RequiredItemForBuild.Select(need => Item($"plan {plan.FacilityPlanId}", need.ItemId))
                .Append(($"plan {plan.FacilityPlanId}", ItemCategory.Facility, plan.FacilityId))
                .Append(($"plan {plan.FacilityPlanId}", ItemCategory.Facility, plan.CreateFacilityId))),
            .. tables.Fixed.StoreItem!.Select(offer => Item($"offer {offer.StoreItemId}", offer.ItemId)),
            .. tables.LotteryPrizes.Select(prize => ($"lottery {prize.LotteryId}", prize.Type, prize.Id)),
            .. tables.LotteryPrizes.Where(static prize => prize.With != 0)
                .Select(static prize => ($"what goes with {prize.Id}", ItemCategory.CharaModel, prize.With)),
        ];
    }

    /// <summary>Any other would be fetched anew at every start.</summary>
    [Fact]
    public void Clients_keep_each_table_that_they_are_to_fetch()
    {
        var fetched = new FixedTables(tables.Fixed);
        Assert.All(fetched.Summaries, table => Assert.True(ServerDataManager.HasFixedData(fetched.Find(table.Hash))));
    }

    [Fact]
    public void What_the_tables_name_exists_and_can_be_given()
    {
        using var island = new Settled();
        foreach (var (where, type, id) in References().Concat(MissionTargets()))
        {
            bool exists = type switch
            {
                ItemCategory.Item => tables.Fixed.Items!.Any(item => item.ItemId == id),
                ItemCategory.Facility => tables.Fixed.Facilities!.Any(facility => facility.FacilityId == id),
                ItemCategory.Deco => tables.Fixed.Deco!.Any(deco => deco.DecoId == id),
                ItemCategory.CharaModel => tables.Fixed.CharaModel!.Any(costume => costume.CharaModelId == id),
                _ => true,
            };
            Assert.True(exists, $"{where} names {type} {id}, which does not exist");
            island.Give(type, id, 1);
        }
    }

    static IEnumerable<(string, ItemCategory, int)> MissionTargets()
    {
        foreach (var mission in tables.Missions)
        {
            string where = $"mission {mission.MissionId}";
            if (mission.After != 0)
                Assert.Contains(tables.Missions, other => other.MissionId == mission.After);
            if (mission.Target != 0 && mission.Goal is MissionGoal.Make)
                yield return (where, ItemCategory.Item, mission.Target);
            // There is work at the fishing bridge too, which is no house.
            if (mission.Way == TransitionDestinationType.Fishing)
                Assert.Contains(tables.Fixed.Fishing!, bridge => bridge.FishingId == mission.Target);
            else if (mission.Target != 0 && mission.Goal is MissionGoal.Build or MissionGoal.LevelUp or MissionGoal.Work)
                yield return (where, ItemCategory.Facility, mission.Target == 0 ? 1001 : mission.Target);
            if (mission.Way == TransitionDestinationType.Facility)
                yield return (where, ItemCategory.Facility, int.Parse(mission.WayTo));
            if (mission.Way == TransitionDestinationType.DecoList && mission.WayTo != "")
                yield return (where, ItemCategory.Deco, int.Parse(mission.WayTo));
        }
    }

    [Fact]
    public void The_last_wish_of_an_area_wants_all_the_others_and_every_day_has_five_for_beginners()
    {
        foreach (var last in tables.Missions.Where(mission => mission.Category == MissionCategory.FixedComplete))
            Assert.Equal(tables.Missions.Count(
                mission => mission is { Category: MissionCategory.Fixed, IsTold: false } && mission.AreaId == last.AreaId), last.Count);
        var daily = tables.Missions.Where(mission => mission.Category == MissionCategory.Daily).ToArray();
        Assert.Equal(
            [1, 2, 3, 4, 5],
            daily.Where(mission => mission.OpenLevel == 1).Select(mission => mission.DailyPlace).Distinct().Order());
    }

    [Fact]
    public void Ids_are_unique_and_levels_have_no_gaps()
    {
        Assert.Equal(Enumerable.Range(1, 20), tables.Levels.Select(level => level.Level));
        Assert.Equal(tables.Missions.Length, tables.Missions.Select(mission => mission.MissionId).Distinct().Count());
        Assert.Equal(tables.Recipes.Length, tables.Recipes.Select(recipe => recipe.RecipeId).Distinct().Count());
        foreach (var facility in tables.Fixed.Facilities!.Where(facility => facility.FacilityType is not ((int)FacilityType.Building
            or (int)FacilityType.AnimalFarm or (int)FacilityType.Farmland)))
            Assert.Equal([1, 2, 3, 4, 5], tables.LevelsOf(facility.FacilityId).Select(level => level.Level));
    }

    /// <summary>Nothing else tells of them.</summary>
    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    public void All_gifts_of_a_level_fit_on_its_card(int areaId)
        => Assert.All(tables.Levels, level => Assert.InRange(tables.RewardsOf(level, areaId).Length, 0, UILevelUp.DefaultMaxReward));

    [Fact]
    public void Time_prices_leave_no_gap()
    {
        var rows = tables.Fixed.ReduceTimeCost!;
        Assert.Equal(rows.Skip(1).Select(row => row.RangeFrom), rows.SkipLast(1).Select(row => row.RangeTo + 1));
    }

    /// <summary>By its first recipe the player is told when a house will come.</summary>
    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    public void A_house_comes_with_its_first_recipe(int areaId)
    {
        int[] fromTheStart = [.. tables.Gifts.Where(gift => gift.AreaId == areaId && gift is { Type: ItemCategory.Facility, Level: 0 })
            .Select(static gift => gift.Id)];
        (int House, int Level)[] coming =
        [
            .. tables.Levels.SelectMany(level => tables.RewardsOf(level, areaId)
                .Where(static reward => reward.Type == ItemCategory.Facility).Select(reward => (House: reward.Id, level.Level)))
                .DistinctBy(static house => house.House).Where(house => !fromTheStart.Contains(house.House)),
        ];
        Assert.NotEmpty(coming);
        Assert.All(coming, static house => Assert.Equal(
            house.Level,
            tables.Recipes.Where(recipe => recipe.FacilityId == HouseOf(house.House)).Min(static recipe => recipe.OpenUserLevel)));

        static int HouseOf(int id) => Array.Find(tables.Plans, plan => plan.FacilityId == id)?.CreateFacilityId ?? id;
    }
}
