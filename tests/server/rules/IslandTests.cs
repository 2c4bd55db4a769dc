/*
 * Checks what can stand or lie on the lawn: decorations, weeds, rubble, tapped objects and
 * visitors, and at the end a second island. Most tests put something down, move the clock and look
 * at what may then be taken. Amounts and waiting times are tied to a fresh island, so they depend
 * on what it starts with and on the order of the calls. Rules are asked through new objects for
 * nearly every step, which shows that their state is kept by the player.
 */
namespace Server.Tests;

/// <summary>What stands, grows and lies about on the island.</summary>
public sealed class IslandTests : IDisposable
{
    const int Bench = 101001, Flowers = 101005;

    readonly Settled island = new();

    UserDeco Deco(int id) => island.Player.Decos.First(deco => deco.DecoId == id);

    [Fact]
    public void Decorations_are_counted_and_teach_once()
    {
        var decorations = new Decorations(island.Player);
        Assert.Single(decorations.Put(Deco(Flowers).UserDecoId, Settled.At(1, 1)));
        Assert.Equal(1, Deco(Flowers).UseAmount);
        // The only one owned is in use, so there is nothing left to put down. UseAmount counts
        // what stands outside.
        island.Refuses(() => new Decorations(island.Player).Put(Deco(Flowers).UserDecoId, Settled.At(3, 1)));

        // Last picks the decoration put down most recently, as All lists it at the end.
        new Field(island.Player).Store([new Places(island.Player).All(AreaPositionObjectType.Deco, 101).Last().Position]);
        Assert.Equal(0, Deco(Flowers).UseAmount);
        Assert.Empty(new Decorations(island.Player).Put(Deco(Flowers).UserDecoId, Settled.At(1, 1)));

        // A second one does so as well, but not in the place of the first. The mark in the storage tells the same.
        island.Give(ItemCategory.Deco, Flowers, 1);
        // The mark tells whether the next one put down would still teach something. Of two owned,
        // with one outside, it is true, since the second never stood; with none or both outside it
        // is false.
        Assert.True(Deco(Flowers).IsNotRecievedPutReward);
        new Field(island.Player).Store([new Places(island.Player).All(AreaPositionObjectType.Deco, 101).Last().Position]);
        Assert.False(Deco(Flowers).IsNotRecievedPutReward);
        Assert.Empty(new Decorations(island.Player).Put(Deco(Flowers).UserDecoId, Settled.At(1, 1)));
        Assert.True(Deco(Flowers).IsNotRecievedPutReward);
        // Now two stand at the same time for the first time, so the second one brings its reward,
        // in a spot of its own.
        Assert.Single(new Decorations(island.Player).Put(Deco(Flowers).UserDecoId, island.RoomFor(island.Tables.Deco(Flowers).ObjectSize)));
        Assert.False(Deco(Flowers).IsNotRecievedPutReward);
    }

    [Fact]
    public void Whoever_comes_back_finds_something_at_each_of_ten_benches()
    {
        island.Give(ItemCategory.Deco, Bench, 10);
        // Nine more make ten, because one bench stands on the island from the start.
        for (var i = 0; i < 9; i++)
            new Decorations(island.Player).Put(Deco(Bench).UserDecoId, island.RoomFor(island.Tables.Deco(Bench).ObjectSize));
        island.Wait(100000);
        var benches = island.Player.Placements.Where(placement => placement.Id == Deco(Bench).UserDecoId).ToArray();
        Assert.Equal(10, benches.Length);
        Assert.All(benches, bench => Assert.InRange(
            new Decorations(island.Player).Search(bench.Position.ParkId, bench.Position.UserAreaPositionId, []).Single().Amount,
            1, 8));
    }

    [Fact]
    public void Coins_gather_at_a_bench_with_time()
    {
        // Looked up at each call, since the bench gets a new position when it is stored and put
        // down again.
        PositionInfo Place() => island.Player.Placements.First(placement => placement.Id == Deco(Bench).UserDecoId).Position;
        Reward[] Search(params string[] players)
            => new Decorations(island.Player).Search(Place().ParkId, Place().UserAreaPositionId, players);
        island.Refuses(() => Search());
        island.Wait(33);
        // After 33 seconds there are 5 coins, with a friend named in the search. Below, 100000
        // seconds bring only 8, so the amount has an upper limit.
        Assert.Equal(5, Search(island.Player.Mewkins.First().UserCharaId).Single().Amount);
        // Whoever left the next ones has gone on.
        island.Wait(100000);
        Assert.Equal(8, Search().Single().Amount);
        // The kinds of find follow a fixed turn. Two searches came before these five, so
        // experience is the sixth find. Each element of the query waits and then searches, which
        // keeps the two in step.
        Assert.Equal(
            [ItemCategory.Coin, ItemCategory.Coin, ItemCategory.Coin, ItemCategory.UserExp, ItemCategory.Coin],
            Enumerable.Range(0, 5).Select(_ =>
            {
                island.Wait(100000);
                return Search().Single().Type;
            }));

        // Nobody gets rich by carrying it about.
        new Field(island.Player).Store([Place()]);
        // Putting the bench down again must start its time from zero, whatever had gathered
        // before.
        new Decorations(island.Player).Put(Deco(Bench).UserDecoId, Settled.At(1, 1));
        island.Refuses(() => Search());
    }

    [Fact]
    public void Weeds_need_time_to_grow_and_bread_to_go()
    {
        PositionInfo[] free = [.. Enumerable.Range(0, 20).Select(x => Settled.At(x, 0))];
        var wastelands = new Wastelands(island.Player);
        Assert.Empty(wastelands.Grow(101, free));
        // Five minutes are enough for two weeds, although twenty spots are free: time sets the
        // number, not room.
        island.Wait(5 * 60);
        var weeds = wastelands.Grow(101, free);
        Assert.Equal(2, weeds.Length);
        // Refused for want of item 10100002; with one of them the same weed goes, and one of the
        // two is left.
        island.Refuses(() => new Wastelands(island.Player).Weed(101, weeds[0].PositionInfo));

        island.Give(ItemCategory.Item, 10100002, 1);
        Assert.NotEmpty(new Wastelands(island.Player).Weed(101, weeds[0].PositionInfo));
        Assert.Single(new Wastelands(island.Player).WeedsOf(101));
        Assert.Equal(3, island.Area.Exp);
    }

    [Fact]
    public void Weeds_grow_in_the_corners_where_no_house_would_stand()
    {
        // Between the windmill and the bakery, and on the open lawn before them.
        PositionInfo[] free = [Settled.At(4, 4), Settled.At(14, 4), Settled.At(10, 14), Settled.At(8, 14)];
        island.Wait(5 * 60);
        // Two weeds come in this time, and both take the spots with a PosY of 14, although the
        // others stand first in the list.
        Assert.Equal([14, 14], new Wastelands(island.Player).Grow(101, free).Select(static weed => weed.PositionInfo!.PosY));
    }

    [Fact]
    public void Weeds_grow_on_every_island_by_its_own_time()
    {
        island.Player.Areas.Add(new UserArea { UserAreaId = "springs", AreaId = 102, Level = 1 });
        var wastelands = new Wastelands(island.Player);
        island.Wait(5 * 60);
        // Growing on the first island must not use up the time of the second. Once the second has
        // used its own, it gets nothing more, even for another free spot.
        Assert.NotEmpty(wastelands.Grow(101, [Settled.At(0, 0)]));
        Assert.NotEmpty(wastelands.Grow(102, [Settled.At(0, 0, 102001)]));
        Assert.Empty(wastelands.Grow(102, [Settled.At(4, 0, 102001)]));
    }

    [Fact]
    public void Rubble_is_cleared_once_and_in_its_order()
    {
        // The id serves as PosX and as part of the position's name, so Dismantle finds a heap by
        // its number and "heap1" can be named as standing before another.
        Rubble Heap(int id, params string[] behind) => new()
        {
            DismantlingObjectId = id, AreaId = 101,
            PositionInfo = new PositionInfo { PosX = id, ParkId = 101001, UserAreaPositionId = $"heap{id}" },
            RequiredCoin = 50, RequiredUserLevel = 1, PreviousUserAreaPositionIds = behind, Exp = 5,
            Rewards = [new Reward(ItemCategory.Item, 10100027, 1)],
        };
        island.Tables.Rubble = [Heap(1), Heap(2, "heap1")];
        Reward[] Dismantle(int heap) => new Wastelands(island.Player).Dismantle(101, Settled.At(heap, 0));

        // The second heap names the first as one that has to go before it, so it is refused until
        // then.
        island.Refuses(() => Dismantle(2));
        Assert.Single(Dismantle(1));
        island.Refuses(() => Dismantle(1));
        Dismantle(2);
        // Two heaps at 50 each take 100 of the 300 coins at hand. Had a refused attempt been
        // charged, fewer would be left.
        Assert.Equal(200, island.Area.Coin);
        Assert.Empty(new Wastelands(island.Player).RubbleOf(101));
    }

    [Fact]
    public void Tapped_objects_give_no_more_than_they_hold()
    {
        // The claimed reward of 1000 must have no effect: the stock checked below stays between 1
        // and 3.
        SpawnObjectTapRequest Balloon(string id, int taps)
            => new() { SpawnObjectInstanceId = id, SpawnObjectId = 3, TapCount = taps, RewardAmount = 1000 };
        void Tap(SpawnObjectTapRequest request) => new SpawnObjects(island.Player).Tap(request);

        Tap(Balloon("a", 6));
        // Taps add up over requests for the same instance. 6 and 5 use this one up, so ten more
        // are refused.
        Tap(Balloon("a", 5));
        Assert.InRange(island.Holds(10100027), 1, 3);
        island.Refuses(() => Tap(Balloon("a", 10)));
        // Four were there, and three more came as soon as those were gone.
        foreach (string id in (string[])["b", "c", "d", "e", "f", "g"])
            Tap(Balloon(id, 1));
        // "a" and the six after it make seven, which is 4 + 3. The eighth is refused until a
        // minute has passed.
        island.Refuses(() => Tap(Balloon("h", 1)));
        island.Wait(61);
        Tap(Balloon("h", 1));
    }

    [Fact]
    public void Whoever_asks_for_the_best_all_the_time_gets_little_more_than_others()
    {
        const int Minutes = 60;
        // The kind that yields the most experience if it is tapped to the end, which a greedy
        // player would ask for each time.
        var best = island.Tables.SpawnObjects.MaxBy(static kind => kind.ExpPerTap * kind.MaxTapCount)!;
        island.Give(ItemCategory.Deco, Bench, 5);
        for (var i = 0; i < 5; i++)
            new Decorations(island.Player).Put(Deco(Bench).UserDecoId, island.RoomFor(island.Tables.Deco(Bench).ObjectSize));
        var (taps, coins) = (0, 0);
        for (var minute = 0; minute < Minutes; minute++)
        {
            island.Wait(60);
            // Seven requests a minute make 420 in the hour, of which only 5 to 30 may succeed.
            for (var i = 0; i < 7; i++)
                taps += Try(() => new SpawnObjects(island.Player).Tap(new SpawnObjectTapRequest
                {
                    SpawnObjectInstanceId = $"{minute}.{i}",
                    SpawnObjectId = best.SpawnObjectId,
                    TapCount = best.MaxTapCount,
                }));
            // Friends are named in every search and all decorations are tried each minute. The sum
            // takes in the amount of whatever is found, experience as well as coins.
            foreach (var toy in island.Player.Placements.Where(static place => place.Type == AreaPositionObjectType.Deco).ToArray())
                Try(() => coins += new Decorations(island.Player)
                    .Search(toy.Position.ParkId, toy.Position.UserAreaPositionId, [island.Player.Mewkins.First().UserCharaId])
                    .Sum(static found => found.Amount));
        }
        Assert.InRange(taps, 5, 30);
        Assert.InRange(coins, 600, 1500);

        // Plays one request as a whole: it is saved if it succeeds and forgotten if it is refused,
        // so that half-done changes don't reach the next one. Other exceptions pass through and
        // fail the test. A refused search adds no coins, since it throws before the sum is
        // assigned.
        int Try(Action request)
        {
            try
            {
                request();
                island.Save();
                return 1;
            }
            catch (Refusal)
            {
                island.Forget();
                return 0;
            }
        }
    }

    [Fact]
    public void Nothing_stands_beyond_the_end_of_the_lawn()
    {
        var bench = island.Player.Placements.First(static place => place.Type == AreaPositionObjectType.Deco);
        // The largest integer catches checks that add the size of the bench to its position: the
        // sum can wrap round to a negative number and seem to lie within the lawn.
        foreach (var (x, y) in ((int, int)[])[(int.MaxValue, 1), (1, int.MaxValue), (-1, 1)])
            Assert.Throws<Refusal>(() => new Decorations(island.Player).Move(bench.Position, Settled.At(x, y)));
    }

    [Fact]
    public void Visitors_stay_where_they_were_led()
    {
        new Field(island.Player).Lead(18, Settled.At(4, 5, 101002));
        // Leading the same visitor twice must replace the first position. Single below would fail
        // if both were kept.
        new Field(island.Player).Lead(18, Settled.At(6, 7, 101002));
        island.Save();
        var mayor = new Field(island.Player).Enter(101).NpcPositionInfo!.Single(visitor => visitor.NpcId == 18);
        Assert.Equal((6, 7), (mayor.PositionInfo.PosX, mayor.PositionInfo.PosY));
        // Number 77 isn't a visitor who can be led here.
        island.Refuses(() => new Field(island.Player).Lead(77, Settled.At(1, 1)));
    }

    [Fact]
    public void Another_island_has_houses_neighbours_and_levels_of_its_own()
    {
        // Led about on the first island only. On the second the same visitor must stand in park
        // 102001, so positions are kept per island.
        new Field(island.Player).Lead(18, Settled.At(4, 5, 101002));
        island.Player.Areas.Add(new UserArea { UserAreaId = "springs", AreaId = 102, Level = 1, NextExp = 12 });
        var first = new Field(island.Player).Enter(102);
        // Entering one island leaves the other: the first gets the present second as its exit
        // time, while the second has none as long as the player is there.
        Assert.Equal((island.Clock.Second, null), (island.Area.ExitAt, island.Player.Area(102).ExitAt));
        Assert.Contains(first.FacilityPositionInfo!, place => island.Player.Facilities.Get(place.UserFacilityId!).FacilityId == 1101);
        Assert.Equal(102001, first.NpcPositionInfo!.Single(static visitor => visitor.NpcId == 18).PositionInfo.ParkId);
        Assert.Contains(island.Save().UserStorage!.UserStore!, static store => store.StoreId == 102);
        // Both are noted before the learning, which may change levels and bring more friends.
        var (neighbours, home) = (island.Player.Mewkins.Count(static mewkin => mewkin.AreaId == 102), island.Area.Level);
        Assert.True(neighbours > 0, "nobody lives there");

        // With the place for expeditions mended at home, news of new destinations would be
        // possible, yet the levels of the second island must not carry any.
        island.Player.Repairs.Find(3)!.Status = FixedAreaFacilityStatus.Repaired;
        new Belongings(island.Player, 102).Learn(1000);
        Assert.Equal(home, island.Area.Level);
        Assert.All(island.Player.LevelUps.Where(static news => news.AreaId == 102), static news => Assert.Null(news.OpenExpeditionIds));
        Assert.DoesNotContain(island.Player.LevelUps.Where(static news => news.AreaId == 102).SelectMany(static news => news.Reward!),
            reward => reward.Type == ItemCategory.Facility && island.Tables.Facility(reward.Id).AreaId == 101);
        new Field(island.Player).Enter(101);
        new Field(island.Player).Enter(102);
        // Coming back must not let the first neighbours move in again. The limit of 1103 leaves
        // out others who may have come with the levels.
        Assert.Equal(neighbours, island.Player.Mewkins.Count(static mewkin => mewkin.AreaId == 102 && mewkin.CharaId <= 1103));
    }

    public void Dispose() => island.Dispose();
}
