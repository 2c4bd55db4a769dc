using Game.Tests.Scripting;

namespace Game.Tests.Characters;

public sealed class FreeTimeTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    [Fact]
    public void A_behaviour_lives_ten_times_a_second_and_only_while_its_Mewkin_stands_somewhere()
    {
        var doll = village.Settle();
        Diary.Read();
        village.Meadow.Step(1f);
        Assert.InRange(Diary.Lines.Count, 7, 10);
        using (doll.Claims.Take())
        {
            Diary.Read();
            village.Meadow.Step(0.5f);
        }
        doll.SetMovePoint(null, true);
        village.Meadow.Step(0.5f);
        Assert.Equal("", Diary.Read());
    }

    [Fact]
    public void A_behaviour_that_fails_is_logged_with_its_place_and_begins_anew_after_a_rest()
    {
        village.Resource.mewkinFreeAI = Village.Will<CommonRootStateMachine>("free", failsAt: "free");
        var doll = village.Settle();
        village.Meadow.Step(0.5f);
        Assert.Equal("+free free -free", Diary.Read());
        Assert.Contains("free > free", Assert.Single(village.Told));
        Assert.True(doll.IsFree);
        village.Meadow.Step(5.5f);
        Assert.StartsWith("+free free", Diary.Read());
    }

    [Fact]
    public void A_fancy_runs_over_the_free_time_and_gives_it_back()
    {
        village.Resource.randomActions = [Village.Fancy("dance", 8)];
        var (doll, ended) = (village.Settle(), 0);
        doll.StartRandomAction(0, 0, () => ended++);
        Assert.Equal("dance", doll.CurrentRandomActionType);
        doll.StartRandomAction(0, 0, () => ended += 10);
        Assert.Equal(10, ended);
        village.Meadow.Step(0.5f);
        Assert.Equal((11, false), (ended, doll.IsRandomAction));
        Diary.Read();
        village.Meadow.Step(0.5f);
        Assert.Contains("free", Diary.Read());
        Assert.Single(doll.AIRunner.StackedHandler);
    }

    [Fact]
    public void A_fancy_that_fails_is_over_and_the_free_time_goes_on()
    {
        village.Resource.randomActions = [Village.Fancy("dance", 8, failsAt: "dance")];
        var (doll, ended) = (village.Settle(), 0);
        doll.StartRandomAction(0, 0, () => ended++);
        Diary.Read();
        village.Meadow.Step(0.5f);
        Assert.Equal((1, false), (ended, doll.IsRandomAction));
        Assert.Contains("dance > dance", Assert.Single(village.Told));
        Assert.Contains("free", Diary.Read());
        Assert.Single(doll.AIRunner.StackedHandler);
    }

    [Fact]
    public void A_state_that_fails_to_begin_leaves_its_Mewkin_free()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [null!] };
        var doll = village.Settle();
        Village.Tap(doll);
        Assert.True(doll.IsFree);
        Assert.Single(village.Told);
    }

    [Fact]
    public void Whoever_is_called_away_from_a_fancy_leaves_no_behaviour_behind()
    {
        village.Resource.randomActions = [Village.Fancy("dance", int.MaxValue)];
        var (doll, ended) = (village.Settle(), 0);
        doll.StartRandomAction(0, 0, () => ended++);
        doll.WaitFreeDispatch(MewkinBase.Event.ToTap, new StateTap.Param(false));
        village.Meadow.Step(0.2f);
        Assert.Equal((1, false, true), (ended, doll.IsRandomAction, doll.IsFree));
        Assert.Same(village.Resource.mewkinFreeAI, Assert.Single(doll.AIRunner.StackedHandler).SMEvaluator!.StateMachine);
    }

    [Fact]
    public void The_end_of_a_fancy_leaves_the_one_after_it_alone()
    {
        village.Resource.randomActions = [Village.Fancy("dance", int.MaxValue)];
        var (doll, ended) = (village.Settle(), 0);
        doll.StartRandomAction(0, 0, () => ended++);
        village.Meadow.Step(0.2f);
        doll.ForceEndRandomAction();
        doll.StartRandomAction(0, 0, () => ended += 10);
        village.Meadow.Step(0.5f);
        Assert.Equal((1, true), (ended, doll.IsRandomAction));
        Assert.Equal(2, doll.AIRunner.StackedHandler.Count());
    }

    /// <summary>As when the player picks it up.</summary>
    [Fact]
    public void Whoever_is_called_away_from_a_fancy_can_live_by_itself_at_once()
    {
        village.Resource.randomActions = [Village.Fancy("dance", int.MaxValue)];
        var doll = village.Settle();
        doll.StartRandomAction(0, 0, null);
        village.Meadow.Step(0.2f);
        doll.ForceEndRandomAction();
        using var claim = doll.Claims.Take();
        doll.AIRunner.Push(Village.Will<CommonRootStateMachine>("dangle"));
        doll.AIRunner.IsAutoRun = true;
        village.Meadow.Step(0.2f);
        Diary.Read();
        village.Meadow.Step(0.2f);
        Assert.StartsWith("dangle", Diary.Read());
    }

    [Fact]
    public void Of_several_who_wait_for_a_free_Mewkin_the_latest_gets_it()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [new() { MainSequence = Village.Act(1f) }] };
        var doll = village.Settle();
        Village.Tap(doll);
        doll.WaitFreeDispatch(MewkinBase.Event.ToJoin, null);
        doll.WaitFreeDispatch(MewkinBase.Event.ToTap, new StateTap.Param(false));
        village.Meadow.Step(1.5f);
        Assert.False(doll.IsStateJoin);
        doll.WaitFreeDispatch(MewkinBase.Event.ToJoin, null);
        doll.ForceFree();
        village.Meadow.Step(1.5f);
        Assert.True(doll.IsFree);
    }

    [Fact]
    public void A_tap_that_ends_one_of_several_fancies_ends_them_all()
    {
        var (doll, begun) = (village.Settle(), 0);
        doll.PlayRandomActionData([Village.Fancy("a", 5), Village.Fancy("b", 5)], blackboard =>
        {
            begun++;
            return blackboard;
        }, doll.DestroyToken).Forget();
        doll.TappedWhileRandomAction();
        village.Meadow.Step(1f);
        Assert.Equal((1, false), (begun, doll.IsRandomAction));
    }

    [Fact]
    public void Several_fancies_in_a_row_know_which_is_first_and_last()
    {
        var (doll, seen) = (village.Settle(), new List<string>());
        var fancies = ((string[])["a", "b", "c"]).Select(name => Village.Fancy(name, 2)).ToArray();
        doll.PlayRandomActionData(fancies, blackboard =>
        {
            seen.Add($"{blackboard.Get<bool>(BlackboardKey.UniqueClothesStart)} {blackboard.Get<bool>(BlackboardKey.UniqueClothesEnd)}");
            return blackboard;
        }, doll.DestroyToken).Forget();
        village.Meadow.Step(0.5f);
        Assert.Equal(["True False", "False False", "False True"], seen);
    }
}
