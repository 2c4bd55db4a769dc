/*
 * Checks the rules of trading by ship on a settled test island: what a departure costs, when it is
 * refused and when its cargo can be unloaded. Each test prepares the player's state directly or
 * through the rules, then reads the result back from that same player. Time moves on through
 * island.Wait, so the order of sailing, waiting and unloading is part of what is tested.
 */
namespace Server.Tests;

public sealed class PortTests : IDisposable
{
    const int Nails = 10100026, Loaf = 10100002;

    readonly Settled island = new();

    /// <summary>
    /// Each access makes a new Port, so whatever must outlast a call has to live in the player.
    /// </summary>
    Port Port => new(island.Player);
    UserShipping Ship => island.Player.Ports.Single();
    string[] Crew => [island.Player.Mewkins.Last().UserCharaId];

    void Sail(params int[] loads) => Port.Depart(1, loads, Crew);

    [Fact]
    public void The_cargo_is_settled_at_departure_and_handed_over_once()
    {
        island.Give(ItemCategory.Item, Loaf, 3);
        var (loaves, nails, coins) = (island.Holds(Loaf), island.Holds(Nails), island.Area.Coin);
        Sail(1, 1);
        // Two loads take two loaves and 10 coins, which is one loaf and 5 coins for each load.
        Assert.Equal((loaves - 2, coins - 10), (island.Holds(Loaf), island.Area.Coin));
        // Read before unloading, because the nails that arrive later must match the amount fixed
        // at departure.
        var brought = Ship.Rewards!.Sum(reward => reward.Amount);
        Assert.InRange(brought, 4, 6);

        island.Refuses(() => Port.Unload(Ship.UserShippingId));
        island.Refuses(() => Sail(1));
        island.Wait(301);
        Port.Unload(Ship.UserShippingId);
        Assert.Equal(nails + brought, island.Holds(Nails));
        island.Refuses(() => Port.Unload(Ship.UserShippingId));
        // An unloaded ship cannot leave at once; after a further wait of 21 it can.
        island.Refuses(() => Sail(1));
        island.Wait(21);
        Sail(1);
    }

    [Theory]
    [InlineData(new int[0])]
    [InlineData(new[] { 1, 1, 1 })]
    [InlineData(new[] { 8 })]
    [InlineData(new[] { 99 })]
    public void Only_what_fits_and_is_known_sails(int[] loads)
    {
        island.Give(ItemCategory.Item, Loaf, 9);
        island.Refuses(() => Sail(loads));
        // Null and an empty array both count as no cargo.
        Assert.True(Ship.Rewards is not { Length: > 0 });
    }

    [Fact]
    public void Another_island_s_port_has_a_ship_only_when_it_is_mended()
    {
        const int springs = 102, ruin = 6, ship = 2, destination = 9, trade = 101;
        island.Player.Areas.Add(new UserArea { UserAreaId = "springs", AreaId = springs, Level = 2, NextExp = 999, Coin = 500 });
        new Repairs(island.Player).Unlock();
        Port.Open();
        island.Refuses(() => Port.Depart(destination, [trade], Crew));

        // The repair and the trade ask for materials of their own, so both lists are given.
        foreach (var item in island.Tables.Places.Single(static place => place.FixedAreaFacilityId == ruin).RepairItemAmount
            .Concat(Array.Find(island.Tables.Fixed.ShippingReward!, static row => row.ShippingRewardId == trade)!.RequiredItems))
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
        new Repairs(island.Player).Repair(island.Player.Repairs.Find(ruin)!.UserFixedAreaFacilityId);
        Port.Depart(destination, [trade], Crew);
        Assert.Equal(Crew, island.Player.Ports.Find(ship)!.UserCharaIds);
    }

    [Fact]
    public void Whoever_works_stays_at_home()
    {
        island.Give(ItemCategory.Item, Loaf, 3);
        var slot = island.Player.Facilities.First().Slots![0];
        (slot.UserCharaId, slot.IsWorking) = (Crew[0], true);
        // The run ends an hour from now, so the only crew member is still at work when the ship
        // would leave.
        island.Player.Runs.Add(new UserFacilityCreation
        {
            UserFacilityCreationId = "run",
            UserFacilityId = island.Player.Facilities.First().UserFacilityId,
            RecipeId = 1,
            CreationEndDate = island.Player.Clock.Now.AddHours(1),
        });
        island.Refuses(() => Sail(1));
    }

    public void Dispose() => island.Dispose();
}
