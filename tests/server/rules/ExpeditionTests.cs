/*
 * Checks expeditions from the start of a trip to the unpacking of its finds. The constructor earns
 * the experience and gives the materials for the place that trips set out from, and Mend repairs
 * it; without that, Start is refused. Start then takes coins and settles the finds, Receive hands
 * them out once the time is over, and the destination rests before the next start. The tests drive
 * this cycle by moving the island's clock.
 */
namespace Server.Tests;

public sealed class ExpeditionTests : IDisposable
{
    /// <summary>
    /// The times and the price repeat what the game's tables say about destination 1, so they have
    /// to change together with the tables.
    /// </summary>
    const int Place = 3, Meadow = 1, MeadowTime = 600, MeadowRest = 60, Coins = 20;

    readonly Settled island = new();

    public ExpeditionTests()
    {
        new Belongings(island.Player, 101).Learn(12 + 30 + 60);
        foreach (var item in island.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
        island.Save();
    }

    /// <summary>
    /// Kept out of the constructor because one test needs the place still broken, to see that
    /// nobody can leave before it is mended.
    /// </summary>
    void Mend()
    {
        new Repairs(island.Player).Repair(island.Player.Repairs.Find(Place)!.UserFixedAreaFacilityId);
        island.Save();
    }

    Expeditions Expeditions => new(island.Player);
    /// <summary>
    /// Single holds even after several trips, so a new start must reuse the group of the last one
    /// instead of adding another.
    /// </summary>
    UserExpeditionGroup Trip => island.Player.Expeditions.Single();
    /// <summary>
    /// Takes from the end of the list, so Friends(1) is also among Friends(2): whoever asks for
    /// both asks for the same friend.
    /// </summary>
    string[] Friends(int count) => [.. island.Player.Mewkins.TakeLast(count).Select(static mewkin => mewkin.UserCharaId)];

    [Fact]
    public void Finds_are_settled_when_friends_leave_and_unpacked_once()
    {
        island.Refuses(() => Expeditions.Start(Meadow, Friends(2)));
        Mend();
        var coins = island.Area.Coin;
        Expeditions.Start(Meadow, Friends(2));
        Assert.Equal(coins - Coins, island.Area.Coin);
        // One for each friend, and one for the guide.
        Assert.Equal(3, Trip.Rewards!.Length);
        // Works out the stock expected after unpacking, before anything is handed out. With 5 held
        // and two finds of 1 and 2 of the same thing, it expects 8. Finds that aren't items are
        // left out.
        var things = Trip.Rewards.Where(static find => find.Reward.Type == ItemCategory.Item)
            .GroupBy(static find => find.Reward.Id)
            .ToDictionary(static find => find.Key, find => island.Holds(find.Key) + find.Sum(static one => one.Reward.Amount));
        island.Refuses(() => Expeditions.Receive(Trip.UserExpeditionGroupId));
        island.Refuses(() => Expeditions.Start(Meadow, Friends(1)));

        island.Wait(MeadowTime + 1);
        Expeditions.Receive(Trip.UserExpeditionGroupId);
        Assert.All(things, thing => Assert.Equal(thing.Value, island.Holds(thing.Key)));
        island.Refuses(() => Expeditions.Receive(Trip.UserExpeditionGroupId));
        // The friends are back, but the destination still rests: 60 more seconds must pass before
        // the next start is accepted.
        island.Refuses(() => Expeditions.Start(Meadow, Friends(1)));
        island.Wait(MeadowRest);
        Expeditions.Start(Meadow, Friends(1));
    }

    [Fact]
    public void Friends_come_home_with_what_they_found_where_the_game_no_longer_leads()
    {
        Mend();
        Expeditions.Start(Meadow, Friends(2));
        island.Wait(MeadowTime + 1);
        // The destination and its finds vanish from the tables while the trip's time is already
        // over. Receive must therefore rely on what the start has settled, and still set the
        // friends free.
        island.Tables.Fixed.Expedition = Array.FindAll(island.Tables.Destinations, static place => place.ExpeditionId != Meadow);
        island.Tables.Fixed.ExpeditionReward = Array.FindAll(island.Tables.Finds, static find => find.ExpeditionId != Meadow);
        Arrival.Return(island.Player);
        Expeditions.Receive(Trip.UserExpeditionGroupId);
        Assert.Empty(Trip.UserCharaIds!);
    }

    [Fact]
    public void Only_so_many_free_friends_go_only_so_far()
    {
        Mend();
        // Nobody, four at once, the same friend twice, and a destination out of reach. None of
        // these refusals may leave a trip behind, or the start after them would fail.
        island.Refuses(() => Expeditions.Start(Meadow, []));
        island.Refuses(() => Expeditions.Start(Meadow, Friends(4)));
        island.Refuses(() => Expeditions.Start(Meadow, [Friends(1)[0], Friends(1)[0]]));
        island.Refuses(() => Expeditions.Start(8, Friends(1)));
        Expeditions.Start(Meadow, Friends(1));
        island.Give(ItemCategory.Item, 10100002, 1);
        // The friend is on the trip already, and whoever is away there can't board a ship either.
        island.Refuses(() => new Port(island.Player).Depart(1, [1], Friends(1)));
    }

    [Fact]
    public void What_is_found_once_a_day_is_there_again_tomorrow()
    {
        // With a whole day ahead, both first trips belong to it.
        island.Clock.Advance(island.Clock.Tomorrow - island.Clock.Now);
        Mend();
        var once = island.Tables.Finds.Single(static row => row is { ExpeditionId: Meadow, LimitationType: LimitationType.CountPerDay });
        // Makes the daily find all but certain as long as it may be drawn, so that the 0 of the
        // second trip comes from the limit and not from chance.
        foreach (var row in island.Tables.Finds)
            row.Weight = row == once ? 1_000_000 : 1;
        Assert.Equal(1, Found());
        Assert.Equal(0, Found());
        island.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(1, Found());

        int Found()
        {
            Expeditions.Start(Meadow, Friends(2));
            // Counts by type of reward, which works only while no other find of the meadow shares
            // that type. One round takes 601 + 60 seconds, so two of them stay well within a day.
            var count = Trip.Rewards!.Count(find => find.Reward.Type == once.RewardType);
            island.Wait(MeadowTime + 1);
            Expeditions.Receive(Trip.UserExpeditionGroupId);
            island.Wait(MeadowRest);
            return count;
        }
    }

    public void Dispose() => island.Dispose();
}
