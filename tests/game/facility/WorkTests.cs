namespace Game.Tests.Facilities;

public sealed class WorkTests : IDisposable
{
    readonly Bakery bakery = new();

    public void Dispose() => bakery.Dispose();

    [Fact]
    public void Loaves_are_done_one_after_another_and_then_the_bakers_go_home()
    {
        var mike = bakery.Settle("mike");
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.2f);
        bakery.Bake("first", 3);
        bakery.Bake("second", 2);
        bakery.House.PrepareWork(isForce: false);
        bakery.Step(2f);
        Assert.Equal((0, true), (bakery.House.ReceivableItemCount, mike.StateWork!.IsWorking));
        bakery.Step(1f);
        Assert.Equal((1, true), (bakery.House.ReceivableItemCount, mike.StateWork!.IsWorking));
        bakery.Step(3f);
        Assert.Equal((2, false, null), (bakery.House.ReceivableItemCount, bakery.House.IsWorking, mike.WorkingFacility));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_is_called_while_the_house_gets_ready_stays_for_the_first_order(bool isCalledFirst)
    {
        var mike = bakery.Settle("mike");
        if (isCalledFirst)
            bakery.House.TryAutoAssign();
        bakery.House.PrepareWork(isForce: false);
        if (!isCalledFirst)
            bakery.House.TryAutoAssign();
        bakery.Step(1f);
        Assert.Same(bakery.House, mike.WorkingFacility);
    }

    [Fact]
    public void However_often_the_house_is_tapped_each_loaf_is_collected_once()
    {
        bakery.Bake("first", 1);
        bakery.Bake("second", 1);
        bakery.House.PrepareWork(isForce: false);
        bakery.Step(3.5f);
        for (var tap = 0; tap < 3; tap++)
        {
            bakery.House.CollectCreationAll();
            bakery.Step(0.1f);
        }
        bakery.Step(1f);
        Assert.Equal(["first", "second"], bakery.Collected);
        Assert.Equal((0, false), (bakery.House.ReceivableItemCount, bakery.House.IsCollecting));
    }

    [Fact]
    public void A_Mewkin_that_is_put_into_two_places_works_in_the_last()
    {
        var mike = bakery.Settle("mike");
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.House.SetMewkinToSlot(1, mike, isStartWork: false);
        bakery.Step(0.2f);
        Assert.Equal([null, mike], bakery.House.MewkinWorks.Select(static work => work?.Worker));
        Assert.Equal([null, "mike"], bakery.Record.AssignSlots!.Select(static place => place!.AssignUserCharaId));
    }

    /// <summary>First only put there, as by hand, or sent to work at once.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_joins_in_works_and_is_free_when_the_work_is_over(bool isSeatedFirst)
    {
        var (mike, tama) = (bakery.Settle("mike"), bakery.Settle("tama"));
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.2f);
        bakery.Bake("loaf", 3);
        bakery.House.PrepareWork(isForce: false);
        bakery.Step(0.5f);
        if (isSeatedFirst)
            bakery.House.SetMewkinToSlot(1, tama, isStartWork: false);
        bakery.Step(0.2f);
        bakery.House.SetMewkinToSlot(1, tama, isStartWork: true);
        bakery.Step(0.2f);
        Assert.True(tama.StateWork!.IsWorking);
        bakery.Step(4f);
        Assert.Equal((true, true), (mike.IsFree, tama.IsFree));
    }

    [Fact]
    public void Whoever_arrives_when_the_work_is_over_stays_outside_unless_the_player_looks_in()
    {
        var mike = bakery.Settle("mike");
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: true);
        bakery.Step(0.5f);
        Assert.Equal((true, null), (mike.IsFree, bakery.Record.AssignSlots![0].AssignUserCharaId));
        bakery.House.StartViewMode();
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: true);
        bakery.Step(0.5f);
        Assert.True(mike.IsWaitingWorkStart);
    }

    [Fact]
    public void Whoever_comes_takes_the_place_of_who_was_there()
    {
        var (mike, tama) = (bakery.Settle("mike"), bakery.Settle("tama"));
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.2f);
        bakery.House.SetMewkinToSlot(0, tama, isStartWork: false);
        bakery.Step(0.2f);
        Assert.Equal(tama, bakery.House.MewkinWorks[0]!.Worker);
        Assert.True(mike.IsFree);
    }

    [Fact]
    public void Whoever_makes_room_takes_up_the_work_that_the_newcomer_leaves_and_the_server_hears_of_it()
    {
        var (mike, tama, mill) = (bakery.Settle("mike"), bakery.Settle("tama"), bakery.MakeHouse("mill"));
        mill.SetMewkinToSlot(1, mike, isStartWork: false);
        bakery.House.SetMewkinToSlot(0, tama, isStartWork: false);
        bakery.Step(0.2f);
        bakery.Bake("flour", 600, "mill");
        mill.PrepareWork(isForce: false);
        bakery.Step(0.2f);
        bakery.House.StartPlaceMewkin(0, mike);
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.5f);
        Assert.Equal((tama, mike), (mill.MewkinWorks[1]?.Worker, bakery.House.MewkinWorks[0]?.Worker));
        Assert.Equal([("mill", "tama")], bakery.Assigned);
    }

    [Fact]
    public void Whoever_is_held_still_during_a_break_stays_so_until_let_go()
    {
        var mike = bakery.Settle("mike");
        bakery.House.SetMewkinToSlot(0, mike, isStartWork: false);
        bakery.Step(0.2f);
        bakery.Bake("first", 600);
        bakery.House.PrepareWork(isForce: false);
        bakery.Step(0.5f);
        mike.PlayBreak();
        mike.Pause();
        bakery.Step(1f);
        Assert.True(mike.IsPaused);
    }

    [Fact]
    public void A_house_at_work_allocates_nothing()
    {
        bakery.House.SetMewkinToSlot(0, bakery.Settle("mike"), isStartWork: false);
        bakery.House.SetMewkinToSlot(1, bakery.Settle("tama"), isStartWork: false);
        bakery.Step(0.2f);
        for (var loaf = 0; loaf < 8; loaf++)
            bakery.Bake($"{loaf}", 600);
        bakery.House.PrepareWork(isForce: false);
        bakery.Step(1f);
        Assert.Equal(0, Timing.BytesOf(100, bakery.House.Execute));
    }
}
