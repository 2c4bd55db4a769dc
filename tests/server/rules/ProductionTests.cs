/*
 * Checks how a facility works through its orders: what they cost, how runs queue or grow side by
 * side, and how collecting, hurrying and cancelling change them. Tests order through Production
 * and then inspect the player's runs, whose start and end dates carry the schedule. Most of them
 * use the bakery, where one run starts when the one before it ends; the farm tests use plots, each
 * with a run of its own. Workers in the facility's slots are checked against the same clock.
 */
namespace Server.Tests;

public sealed class ProductionTests : IDisposable
{
    const int Bakery = 1001, Farm = 1012;
    const int Bread = 100101, Strawberries = 101201;
    const int Flour = 10100001, BreadItem = 10100002;

    readonly Settled island = new();

    Production Production => new(island.Player);
    /// <summary>
    /// A fresh array on each access: after a collection or a cancellation the same index may mean
    /// another run, so tests that need a particular run keep it in a variable.
    /// </summary>
    UserFacilityCreation[] Runs => [.. island.Player.Runs];

    void Order(int count) => Production.Order(island.Facility(Bakery).UserFacilityId, [.. Enumerable.Repeat(new CreateData(Bread), count)]);

    /// <summary>
    /// The facility is taken from the first run, so the runs passed in must share one facility, and
    /// there must be at least one.
    /// </summary>
    static CollectData[] Basket(params UserFacilityCreation[] runs)
        => [new CollectData
        {
            UserFacilityId = runs[0].UserFacilityId,
            UserFacilityCreationIds = [.. runs.Select(run => run.UserFacilityCreationId)],
        }];

    [Fact]
    public void Orders_cost_materials_and_follow_one_another()
    {
        Order(2);
        // The second order comes while the first job is still going, so its run must be added
        // behind the two that exist and not start now.
        island.Wait(3);
        Order(1);

        // Three breads at one flour each leave 7 of 10.
        Assert.Equal(7, island.Holds(Flour));
        Assert.Equal(Runs[0].CreationEndDate, Runs[1].CreationStartDate);
        Assert.Equal(Runs[1].CreationEndDate, Runs[2].CreationStartDate);
        Assert.Equal([1, 2, 3], Runs.Select(run => run.GridNo));
        // Flour is left, so it is the full queue of three that refuses the fourth.
        island.Refuses(() => Order(1));
    }

    [Fact]
    public void Products_are_collected_once_and_not_too_early()
    {
        Order(2);
        var (first, second) = (Runs[0], Runs[1]);
        island.Wait(4);
        island.Refuses(() => Production.Collect(Basket(first)));
        island.Wait(5);
        // After 9 in all, the first bread is done and the second is not. One unfinished run makes
        // the whole basket fail, and the first must still be there for the next call.
        island.Refuses(() => Production.Collect(Basket(first, second)));
        Production.Collect(Basket(first));

        Assert.Equal(1, island.Holds(BreadItem));
        Assert.Equal(2, island.Area.Exp);
        island.Refuses(() => Production.Collect(Basket(first)));
    }

    [Fact]
    public void Plots_grow_side_by_side()
    {
        island.RiseTo(9);
        foreach (int x in (int[])[0, 4])
            new Construction(island.Player).Build(Farm, 101, Settled.At(x, 0, 101005));
        var farm = island.Facility(Farm);
        string[] plots = [.. new Places(island.Player).PositionOf(farm).PositionInfo!.Select(plot => plot.UserAreaPositionId!)];
        // The second plot is ordered first, to show that GridNo follows the plot's place and not
        // the order of the requests: 2, then 1.
        Production.Order(farm.UserFacilityId, [new CreateData(Strawberries, plots[1]), new CreateData(Strawberries, plots[0])]);

        Assert.Equal([2, 1], Runs.Select(run => run.GridNo));
        Assert.Equal(Runs[0].CreationStartDate, Runs[1].CreationStartDate);
        island.Refuses(() => Production.Order(farm.UserFacilityId, [new CreateData(Strawberries, plots[0])]));
    }

    [Fact]
    public void A_crop_stays_on_its_plot_when_another_plot_is_put_away()
    {
        island.RiseTo(9);
        island.Give(ItemCategory.Facility, Farm, 3);
        foreach (int x in (int[])[0, 4, 8])
            new Construction(island.Player).Build(Farm, 101, Settled.At(x, 0, 101005));
        var farm = island.Facility(Farm);
        // Read before anything is put away; the position ids in it still name the same plots
        // afterwards.
        var plots = new Places(island.Player).PositionOf(farm).PositionInfo!;
        Production.Order(farm.UserFacilityId, [new CreateData(Strawberries, plots[1].UserAreaPositionId!)]);
        island.Refuses(() => new Field(island.Player).Store([plots[1]]));
        new Field(island.Player).Store([plots[0]]);

        // The crop was on the second of three plots. With the first one gone its plot moves up, so
        // the run's GridNo has to fall from 2 to 1, or the crop would seem to stand on the
        // neighbouring plot.
        Assert.Equal(1, Runs[0].GridNo);
        island.Refuses(() => Production.Order(farm.UserFacilityId, [new CreateData(Strawberries, plots[1].UserAreaPositionId!)]));
        Production.Order(farm.UserFacilityId, [new CreateData(Strawberries, plots[2].UserAreaPositionId!)]);
    }

    [Fact]
    public void Hurry_costs_rubies_for_the_time_that_is_left_and_the_next_run_starts_at_once()
    {
        Order(3);
        Production.Hurry(Runs[0].UserFacilityId, [Runs[0].UserFacilityCreationId]);

        Assert.Equal(29, island.Player.Gold.Sum);
        Assert.True(island.Clock.HasPassed(Runs[0].CreationEndDate));
        Assert.True(island.Clock.HasPassed(Runs[1].CreationStartDate));
        Assert.Equal(Runs[1].CreationEndDate, Runs[2].CreationStartDate);

        // The two remaining runs cost 2 rubies together, from 29 to 27.
        Production.Hurry(Runs[0].UserFacilityId, [Runs[1].UserFacilityCreationId, Runs[2].UserFacilityCreationId]);
        Assert.Equal(27, island.Player.Gold.Sum);
    }

    [Fact]
    public void Cancelled_work_gives_its_materials_back()
    {
        Order(3);
        island.Wait(9);
        // With null for the position, every unfinished run is cancelled. The first is done after 9
        // and stays; the other two give back their flour, 7 + 2 = 9, and count as one
        // cancellation.
        var allowance = Production.Cancel(Runs[0].UserFacilityId, null);

        Assert.Single(Runs);
        Assert.Equal(9, island.Holds(Flour));
        Assert.Equal(1, allowance.CancelCount);
    }

    [Fact]
    public void One_job_is_cancelled_alone_and_the_next_ones_come_sooner()
    {
        Order(3);
        Production.Cancel(Runs[1].UserFacilityId, Runs[1].UserAreaPositionId);

        Assert.Equal(8, island.Holds(Flour));
        // Runs[1] is now the former third run, which has moved up to follow the first directly.
        Assert.Equal(Runs[0].CreationEndDate, Runs[1].CreationStartDate);
    }

    [Fact]
    public void Workers_are_free_when_their_job_is_done_and_stay_for_the_next_one_only_as_long_as_somebody_plays()
    {
        var construction = new Construction(island.Player);
        string[] mewkins = [.. island.Player.Mewkins.Take(2).Select(mewkin => mewkin.UserCharaId)];
        Assign(0);
        Order(1);
        island.Wait(5);
        Assign(1);
        // The second worker joined in the middle of the job.
        AssertWorkers(mewkins);
        island.Wait(5);
        Order(1);
        // The first job is over by now, but a new order came before the workers were let go, so
        // both stay.
        AssertWorkers(mewkins);
        island.Wait(10);
        Production.LetWorkersGo();
        AssertWorkers("", "");
        Assign(1);
        // The second worker has just been assigned and has had no job since, so LetWorkersGo
        // leaves it in place; only Arrival.Return clears the slot.
        Production.LetWorkersGo();
        AssertWorkers("", mewkins[1]);
        Arrival.Return(island.Player);
        AssertWorkers("", "");

        void AssertWorkers(params string[] expected)
            => Assert.Equal(expected, island.Facility(Bakery).Slots!.Select(slot => slot.UserCharaId));

        void Assign(int place) => construction.Assign(101, [new UserFacilitySlot
        {
            UserFacilityId = island.Facility(Bakery).UserFacilityId,
            FacilitySlotIndex = place,
            UserCharaId = mewkins[place],
        }]);
    }

    [Fact]
    public void A_new_player_finds_bakers_at_work_whose_loaf_can_be_collected()
    {
        new Field(island.Player).Enter(101);
        // Entering a second time must not bring a second loaf.
        new Field(island.Player).Enter(101);
        var loaf = Assert.Single(Runs);
        Assert.All(island.Facility(Bakery).Slots!, slot => Assert.NotNull(island.Player.Mewkins.Get(slot.UserCharaId)));
        island.Wait(loaf.UseTime);
        Production.Collect(Basket(loaf));
        // The flour is still 10, so this first loaf was not paid for with materials.
        Assert.Equal((1, 10), (island.Holds(BreadItem), island.Holds(Flour)));
    }

    [Fact]
    public void Facilities_of_a_higher_level_work_faster()
    {
        island.Facility(Bakery).Level = 5;
        Order(1);
        Assert.Equal(6, Runs[0].UseTime);
    }

    public void Dispose() => island.Dispose();
}
