/*
 * Checks fields, the barn and the ferry on an island raised to level 12. Houses are built through
 * Construction and worked through Production, while the player's items, missions, runs and tokens
 * show the outcome. Several tests set amounts directly, to reach the edge between a refusal and a
 * success in one step.
 */
namespace Server.Tests;

public sealed class FarmTests : IDisposable
{
    /// <summary>
    /// Carrot and Turnip are items, while Carrots and Eggs are what is ordered from Production.
    /// Field is a facility number here, yet "new Field" still means the type, since C# looks only
    /// for types in that position.
    /// </summary>
    const int Field = 1012, Barn = 1013, Carrot = 10100101, Carrots = 101203, Turnip = 10100102, Eggs = 101301, Ferry = 1, Ticket = 1;

    readonly Settled island = new();

    UserFixedAreaFacility Way => island.Player.Repairs.First(place => place.FixedAreaFacilityId == Ferry);

    public FarmTests() => island.RiseTo(12);

    /// <summary>A crop is its own seed: the last one of a kind can be eaten, and yet it isn't lost for ever.</summary>
    [Fact]
    public void Whoever_has_no_seed_left_gets_one()
    {
        new Construction(island.Player).Build(Field, 101, Settled.At(0, 0, 101005));
        var farm = island.Facility(Field);
        string plot = new Places(island.Player).PositionOf(farm).PositionInfo![0].UserAreaPositionId!;
        // A seed is granted only if none is held and none is growing. The steps rule these out in
        // turn: carrots in stock, then the last one in the ground, then neither, which gives
        // exactly one.
        island.Refuses(() => new Production(island.Player).GrantSeed(Carrot));
        island.Player.Items.Find(Carrot)!.Amount = 1;
        new Production(island.Player).Order(farm.UserFacilityId, [new CreateData(Carrots, plot)]);
        island.Refuses(() => new Production(island.Player).GrantSeed(Carrot));
        new Production(island.Player).Cancel(farm.UserFacilityId, plot);
        // Set to zero after the cancelling, so that a carrot given back by it can't stand in the
        // way of the grant.
        island.Player.Items.Find(Carrot)!.Amount = 0;
        new Production(island.Player).GrantSeed(Carrot);

        Assert.Equal(1, island.Holds(Carrot));
    }

    [Fact]
    public void A_wish_for_four_plots_is_not_fulfilled_by_one_that_is_set_up_again()
    {
        const int FourPlots = 31;
        PositionInfo Build()
        {
            var farm = new Construction(island.Player).Build(Field, 101, island.RoomFor(Field));
            return new Places(island.Player).PositionOf(farm).PositionInfo![^1];
        }

        // Builds and stores a field four times over. The mission must count 1, not 4, because a
        // stored field that is set up again is no new one.
        for (var time = 0; time < 4; time++)
            new Field(island.Player).Store([Build()]);
        Assert.Equal(1, island.Player.Missions.Find(FourPlots)!.Count);
        // These four stay where they are, and only with four fields standing at once is the
        // mission achieved.
        for (var plot = 0; plot < 4; plot++)
            Build();
        Assert.Equal(UserMissionStatus.Achieved, island.Player.Missions.Find(FourPlots)!.Status);
    }

    [Fact]
    public void Each_animal_takes_what_it_likes()
    {
        new Construction(island.Player).Build(Barn, 101, Settled.At(0, 0, 101005));
        var barn = island.Facility(Barn);
        island.Give(ItemCategory.Item, Turnip, 10);
        // Both orders have the same turnips at hand and differ only in the grid number, so the
        // refusal can only come from the animal at place 2.
        island.Refuses(() => new Production(island.Player).Order(barn.UserFacilityId, [new CreateData(Eggs, 2)]));
        new Production(island.Player).Order(barn.UserFacilityId, [new CreateData(Eggs, 1)]);

        Assert.Equal(1, island.Player.Runs.Single(run => run.UserFacilityId == barn.UserFacilityId).GridNo);
    }

    [Fact]
    public void The_ferry_is_mended_once_and_for_tickets()
    {
        island.Save();
        Assert.Equal(FixedAreaFacilityStatus.Broken, Way.Status);
        foreach (var item in island.Tables.Places.Single(place => place.FixedAreaFacilityId == Ferry).RepairItemAmount)
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
        // Read before the amount is overwritten, to check below that the levels up to 12 alone
        // bring the price of three tickets.
        var held = island.Player.Tokens.Find(Ticket)!.Amount;
        island.Player.Tokens.Find(Ticket)!.Amount = 2;
        island.Refuses(() => new Repairs(island.Player).Repair(Way.UserFixedAreaFacilityId));
        // Two tickets were too few; four are enough and leave 4 - 3 = 1. The refused attempt must
        // have taken nothing, or the materials would be missing now.
        island.Player.Tokens.Find(Ticket)!.Amount = 4;
        new Repairs(island.Player).Repair(Way.UserFixedAreaFacilityId);

        Assert.True(held >= 3, "the levels bring enough tickets");
        Assert.Equal((FixedAreaFacilityStatus.Repaired, 1), (Way.Status, island.Player.Tokens.Find(Ticket)!.Amount));
        island.Refuses(() => new Repairs(island.Player).Repair(Way.UserFixedAreaFacilityId));
    }

    public void Dispose() => island.Dispose();
}
