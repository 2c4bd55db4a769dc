/*
 * Plays an island at the highest level through its far places, to prove that the tables and the
 * rules fit together. The constructor raises the level, adds the second island, gives coins to pay
 * with, and repairs the places for ships, expeditions and fishing, on which the later tests build.
 * The tests then walk over the rows of the tables, bring exactly the materials a row asks for,
 * carry out the step and move the clock. A row that can't be paid, reached or finished thus fails
 * its test. Rule objects are mostly made anew for each step, while the player keeps the state.
 */
namespace Server.Tests;

/// <summary>Who has played for long gets everywhere: no place, no level and no fish is there for nothing.</summary>
public sealed class FarPlacesTests : IDisposable
{
    readonly Settled island = new();
    readonly int highest;

    public FarPlacesTests()
    {
        highest = island.Tables.Levels.Max(static level => level.Level);
        island.RiseTo(highest);
        // The second island is added by hand with its own level and coins, because both are kept
        // per island; the coins given next go to the first.
        island.Player.Areas.Add(new UserArea { UserAreaId = "springs", AreaId = 102, Level = highest, Coin = 100_000 });
        island.Give(ItemCategory.Coin, 0, 100_000);
        island.Save();
        var repairs = new Repairs(island.Player);
        repairs.Unlock();
        new Port(island.Player).Open();
        // The type test covers all three kinds before && applies, so the demand for materials
        // holds for each kind and not just for fishing.
        foreach (var place in island.Tables.Places.Where(static place => place.Type is FixedAreaFacilityType.Shipping
            or FixedAreaFacilityType.Expedition or FixedAreaFacilityType.Fishing
            && place.RepairItemAmount.Length > 0))
        {
            Bring(place.RepairItemAmount);
            repairs.Repair(island.Player.Repairs.Find(place.FixedAreaFacilityId)!.UserFixedAreaFacilityId);
        }
        island.Save();
    }

    string[] Crew(int count = 1) => [.. island.Player.Mewkins.TakeLast(count).Select(static mewkin => mewkin.UserCharaId)];

    /// <summary>
    /// Brings items only. Coins come from the constructor's stock, which has to last for a whole
    /// test.
    /// </summary>
    void Bring(IEnumerable<ItemAmount> items)
    {
        foreach (var item in items)
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
    }

    /// <summary>Two weeks of collecting end in a place to be mended, not in an empty list.</summary>
    [Fact]
    public void The_bath_opens_with_the_last_thing_that_the_mayor_collects()
    {
        var bath = island.Tables.Places.Single(static place => place.UnlockConditionType == Mewkin2.Net.ConditionType.MissionAchieved);
        var missions = island.Player.MissionBoard;
        missions.Unlock();
        // ToArray fixes the list before the loop, as receiving a mission works on the same
        // collection that the query reads.
        var wanted = island.Player.Missions.Where(
            state => island.Tables.Mission(state.MissionId) is { Category: MissionCategory.Objective } mission
                && mission.AreaId == bath.AreaId).ToArray();
        Assert.NotEmpty(wanted);
        foreach (var state in wanted)
        {
            // Checked before each receipt, so the bath must stay locked until the last one. With
            // three missions it is seen locked three times and broken after the third.
            Assert.Equal(FixedAreaFacilityStatus.Locked, Bath().Status);
            // Set by hand in place of the collecting itself: what matters here is only what the
            // receipt sets off.
            state.Status = UserMissionStatus.Achieved;
            missions.Receive($"{state.MissionId}");
        }
        Assert.Equal(FixedAreaFacilityStatus.Broken, Bath().Status);
        // An open bath isn't enough: the island counts as cleared only after the repair.
        Assert.False(island.Player.Area(bath.AreaId).Cleared);
        Bring(bath.RepairItemAmount);
        new Repairs(island.Player).Repair(Bath().UserFixedAreaFacilityId);
        Assert.Equal(FixedAreaFacilityStatus.Repaired, Bath().Status);
        Assert.True(island.Player.Area(bath.AreaId).Cleared);

        UserFixedAreaFacility Bath() => island.Player.Repairs.Find(bath.FixedAreaFacilityId)!;
    }

    /// <summary>Islands that were played long before it was there find it, too, and begin at once.</summary>
    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    public void A_great_work_rises_step_by_step_and_each_step_is_paid_once(int areaId)
    {
        // The first step is the place that opens by level and leaves no new object behind; the
        // empty list pattern tells it from others that open by level.
        var first = island.Tables.Places.Single(
            place => place.AreaId == areaId && place is { UnlockConditionType: Mewkin2.Net.ConditionType.UserLevel, AfterObjects: [] });
        var steps = new List<FixedAreaFacility> { first };
        // Follows the chain upwards: the next step is the place whose condition names the id of
        // the last one found. When no place does, FirstOrDefault gives null and the pattern ends
        // the loop.
        while (island.Tables.Places.FirstOrDefault(place => place.UnlockConditionType == Mewkin2.Net.ConditionType.RepairFixedAreaFacility
            && place.UnlockConditionParameter == steps[^1].FixedAreaFacilityId) is { } next)
            steps.Add(next);
        Assert.Equal(4, steps.Count);
        // Without their states the player looks like one who came before these places existed.
        // Arrival.Return has to add them again, or State finds nothing below.
        foreach (var step in steps)
            island.Player.Repairs.Remove(State(step));
        island.Save();
        Arrival.Return(island.Player);

        foreach (var (i, step) in steps.Index())
        {
            // Looks at the steps beyond this one: three in the first round, none in the last,
            // where the check passes on an empty list.
            Assert.All(steps.Skip(i + 1), later => Assert.Equal(FixedAreaFacilityStatus.Locked, State(later).Status));
            Bring(step.RepairItemAmount);
            island.Save();
            var coins = island.Player.Area(areaId).Coin;
            // ToArray reads the stocks now. Left lazy, the query would run after the repair and
            // compare the new stocks with themselves.
            var held = step.RepairItemAmount.Select(price => island.Holds(price.ItemId)).ToArray();
            new Repairs(island.Player).Repair(State(step).UserFixedAreaFacilityId);
            Assert.Equal(coins - step.Coin, island.Player.Area(areaId).Coin);
            Assert.Equal(
                step.RepairItemAmount.Select((price, n) => held[n] - price.Amount),
                step.RepairItemAmount.Select(price => island.Holds(price.ItemId)));
            island.Refuses(() => new Repairs(island.Player).Repair(State(step).UserFixedAreaFacilityId));
        }

        UserFixedAreaFacility State(FixedAreaFacility step) => island.Player.Repairs.Find(step.FixedAreaFacilityId)!;
    }

    /// <summary>
    /// What lies behind a thicket can be mended as soon as that is gone. Where
    /// no chest waits below it, the player may build.
    /// </summary>
    [Fact]
    public void The_hut_comes_to_light_with_the_last_bramble()
    {
        var hut = island.Tables.Places.Single(static place => place.UnlockConditionType == Mewkin2.Net.ConditionType.Dismantled);
        var wild = new Wastelands(island.Player);
        // Sow changes what the thicket reports: no position before it, exactly one after it.
        Assert.Empty(Thicket().UsePositionInfos);
        wild.Sow(101);
        Assert.Single(Thicket().UsePositionInfos);
        // The copy is needed because every Dismantle shortens what RubbleOf returns. Its order
        // counts, too: the thicket has to come last, as the hut is checked to be locked before
        // each heap is cleared.
        foreach (var rubble in wild.RubbleOf(101).Cast<Rubble>().ToArray())
        {
            Assert.Equal(FixedAreaFacilityStatus.Locked, island.Player.Repairs.Find(hut.FixedAreaFacilityId)!.Status);
            Bring(rubble.RequiredItemAmounts);
            wild.Dismantle(101, rubble.PositionInfo);
        }
        Assert.Equal(FixedAreaFacilityStatus.Broken, island.Player.Repairs.Find(hut.FixedAreaFacilityId)!.Status);

        DismantlingObject Thicket() => wild.RubbleOf(101).Single(rubble => rubble.DismantlingObjectId == hut.UnlockConditionParameter);
    }

    /// <summary>Whoever came before the chest was hidden finds it, too, as soon as its place is free; and nobody finds it twice.</summary>
    [Fact]
    public void The_chest_behind_the_thicket_is_there_once_for_everybody()
    {
        // The chest is the one kind of weed with a weight of 0, and its place is fixed in the
        // table by First.
        var chest = island.Tables.Weeds.Single(static kind => kind.Weight == 0);
        var (field, wild, at) = (new Field(island.Player), new Wastelands(island.Player), chest.First[0]);
        island.Give(ItemCategory.Deco, 101003, 1);
        // The pot stands exactly on the chest's spot, so entering the island must leave the chest
        // out for now.
        var pot = new Places(island.Player).Put(
            AreaPositionObjectType.Deco, 101, island.Player.Decos.Single(static deco => deco.DecoId == 101003).UserDecoId,
            new PositionInfo(at.Point, 0, at.ParkId));
        field.Enter(101);
        Assert.Empty(Chests());
        island.Player.Placements.Remove(pot);
        field.Enter(101);
        // Taking the chest's placement away stands for having collected it. Assert.Single also
        // proves that there was just one. Entering again must not bring it back, although the spot
        // is free.
        island.Player.Placements.Remove(island.Player.Placements.Find(Assert.Single(Chests()).PositionInfo!.UserAreaPositionId!)!);
        field.Enter(101);
        Assert.Empty(Chests());

        WastelandInfo[] Chests() => Array.FindAll(wild.WeedsOf(101), weed => weed.RemovalObjectId == chest.RemovalObjectId);
    }

    /// <summary>A house of the island itself works like any other, and stands nowhere on the lawns.</summary>
    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    public void A_mended_place_brings_a_house_that_works(int areaId)
    {
        // Picks the place that opens with the repair of another one and leaves an object behind.
        // The repairs in the constructor must have opened it, which the check for Broken confirms.
        var place = island.Tables.Places.Single(place => place.AreaId == areaId
            && place is { UnlockConditionType: Mewkin2.Net.ConditionType.RepairFixedAreaFacility, AfterObjects.Length: > 0 });
        var state = island.Player.Repairs.Find(place.FixedAreaFacilityId)!;
        Assert.Equal(FixedAreaFacilityStatus.Broken, state.Status);
        Bring(place.RepairItemAmount);
        new Repairs(island.Player).Repair(state.UserFixedAreaFacilityId);
        var house = island.Player.Facilities.Single(house => house.FacilityId == place.AfterObjects[0].AfterObjectId);
        // The house exists as a facility but has no position on the lawn, so code that reads a
        // position must cope with an empty list.
        Assert.Empty(new Places(island.Player).PositionOf(house).PositionInfo!);
        foreach (var recipe in island.Tables.Recipes.Where(recipe => recipe.FacilityId == house.FacilityId))
        {
            Bring(recipe.RecipeMaterial!.Select(
                static material => new ItemAmount { ItemId = material.ItemId, Amount = material.UseCount }));
            // Finished goods are never collected here, so each recipe leaves one run behind. The
            // comparison at the end counts on that, and the house must hold them all at once.
            new Production(island.Player).Order(house.UserFacilityId, [new CreateData { RecipeId = recipe.RecipeId }]);
            island.Wait(recipe.UseTime + 1);
        }
        Assert.Equal(
            island.Tables.Recipes.Count(recipe => recipe.FacilityId == house.FacilityId),
            island.Player.Runs.Count(run => run.UserFacilityId == house.UserFacilityId));
    }

    [Fact]
    public void Ships_grow_to_their_fifth_level_and_bring_something_from_every_island()
    {
        Assert.Equal(island.Tables.Fixed.Shipping!.Length, island.Player.Ports.Count);
        foreach (var id in island.Player.Ports.Select(static ship => ship.ShippingId).ToArray())
        {
            // Levels are climbed one at a time, each paid with the materials of its own row.
            for (var level = 2; level <= 5; level++)
            {
                Bring(island.Tables.Fixed.ShippingLevel!.Single(row => row.ShippingId == id && row.Level == level).RequiredItems);
                new Port(island.Player).Raise(Ship().UserShippingId, level);
            }
            foreach (var destination in island.Tables.Fixed.ShippingDestination!.Where(row => row.ShippingId == id))
                foreach (var trade in island.Tables.Fixed.ShippingReward!.Where(
                    row => row.ShippingDestinationId == destination.ShippingDestinationId))
                {
                    Bring(trade.RequiredItems);
                    // The same friend sails every time, which works only because the ship is
                    // unloaded, and its pause waited out, before the next departure.
                    new Port(island.Player).Depart(destination.ShippingDestinationId, [trade.ShippingRewardId], Crew());
                    island.Wait(destination.UseTime);
                    Assert.NotEmpty(Ship().Rewards!);
                    new Port(island.Player).Unload(Ship().UserShippingId);
                    island.Wait(destination.DepartureInterval + 1);
                }

            // Looked up by id at each use, so the checks see the present state of the ship.
            UserShipping Ship() => island.Player.Ports.Find(id)!;
        }
    }

    [Fact]
    public void Friends_find_something_at_every_place()
    {
        foreach (var place in island.Tables.Destinations)
        {
            var trip = new Expeditions(island.Player).Start(place.ExpeditionId, Crew(3));
            island.Wait(place.Seconds + 1);
            new Expeditions(island.Player).Receive(trip.UserExpeditionGroupId);
            // The same three friends go everywhere, so a trip has to be received before the next;
            // the rest time of the place is waited out as well.
            island.Wait(place.IntervalSeconds);
        }
    }

    [Fact]
    public void The_bridge_grows_to_its_fifth_level_and_every_fish_bites()
    {
        var bridge = island.Player.Bridges.Single();
        for (var level = 2; level <= 5; level++)
        {
            Bring(island.Tables.Fixed.FishingLevel!.Single(row => row.Level == level).RequiredItems);
            new Bridge(island.Player).Raise(bridge.UserFishingId, level);
        }
        // Read after the last raise, so that the spots of the fifth level are counted.
        var spots = Enumerable.Range(0, bridge.UserCharaAssignment!.Length).ToArray();
        foreach (var lure in island.Tables.Fixed.Lure!)
        {
            var fish = island.Tables.Catches.Where(row => row.LureId == lure.LureId).Select(static row => row.Reward.Id).ToArray();
            // Ends as soon as each fish of this lure has been caught, and after 30 rounds at the
            // latest. A round lasts one fishing time, not a day.
            for (var day = 0; day < 30 && !fish.All(id => island.Holds(id) > 0); day++)
            {
                island.Give(ItemCategory.Item, lure.LureId, spots.Length);
                // Pairs spots with friends in order. Zip stops at the shorter list, so there must
                // be at least as many friends as spots, or some spots stay unused.
                new Bridge(island.Player).Start(bridge.UserFishingId, [.. spots.Zip(
                    Crew(spots.Length),
                    (spot, angler) => new FishingStart { SpotNo = spot, LureId = lure.LureId, UserCharaId = angler })]);
                island.Wait(lure.UseTime + 1);
                new Bridge(island.Player).Receive(bridge.UserFishingId, spots);
                // Needed in each round, as the next one sends the same friends out again.
                new Bridge(island.Player).LetAnglersGo();
            }
            Assert.All(fish, id => Assert.True(island.Holds(id) > 0));
        }
    }

    public void Dispose() => island.Dispose();
}
