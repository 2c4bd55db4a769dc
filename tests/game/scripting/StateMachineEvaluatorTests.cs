using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Scripting;

public sealed class StateMachineEvaluatorTests
{
    readonly Context context = new();

    public StateMachineEvaluatorTests() => Diary.Lines.Clear();

    static T State<T>(string name, params UniversalActionParam[] actions) where T : StateParam, new()
        => new() { Name = name, Actions = [new Note(name), .. actions] };

    static StateMachineAsset Machine(params StateParam[] states)
    {
        states[0].IsStartState = true;
        return new StateMachineAsset { Name = "machine", States = states };
    }

    static void Way(StateParam from, StateParam to, params UniversalConditionParam[] conditions)
        => from.Transitions = [.. from.Transitions, new(to, conditions)];

    static EventConditionParam On(string name) => new() { Event = name };

    string Tick(StateMachineEvaluator machine, string? signal = null)
    {
        if (signal is not null)
            context.Events.Emit(signal);
        machine.Tick();
        return Diary.Read();
    }

    [Fact]
    public void Ways_end_and_start_only_what_lies_below_the_state_that_both_ends_share()
    {
        var (home, road, any) = (State<SubStateParam>("home"), State<StateParam>("road"), State<AnyStateParam>("any"));
        var (bed, bath, inner) = (State<StateParam>("bed"), State<StateParam>("bath"), State<AnyStateParam>("inner"));
        home.InnerStateMachine = Machine(bed, bath, inner);
        Way(bed, bath, On("wash"));
        Way(inner, road, On("fire"));
        Way(any, home, On("night"));
        var machine = new StateMachineEvaluator(Machine(home, road, any), context);
        Assert.Equal("+home +any +bed +inner", Diary.Read());
        Assert.Equal("home any bed inner", Tick(machine));
        Assert.Equal("home any -bed -inner +bath +inner", Tick(machine, "wash"));
        Assert.True(machine.IsRunning(bath) && machine.IsRunning(home) && !machine.IsRunning(any));
        Assert.Equal("home any bath -home -any -bath -inner +road +any", Tick(machine, "fire"));
        Assert.Equal("road -road -any +home +any +bed +inner", Tick(machine, "night"));
        machine.Dispose();
        Assert.Equal("-home -any -bed -inner", Diary.Read());
    }

    [Fact]
    public void A_finished_inner_machine_opens_the_way_out_in_the_next_tick()
    {
        var (home, road) = (State<SubStateParam>("home"), State<StateParam>("road"));
        var (bed, door) = (State<StateParam>("bed"), State<StateParam>("door"));
        (door.IsExitState, road.IsExitState) = (true, true);
        home.InnerStateMachine = Machine(bed, door);
        ((Note)bed.Actions[0]).Ticks = 2;
        Way(bed, door, new FinishAllActionsConditionParam());
        Way(home, road, new FinishSubStateParam());
        var machine = new StateMachineEvaluator(Machine(home, road), context);
        Diary.Read();
        Assert.Equal([
            "home bed", "home bed", "home -bed +door", "-home -door +road",
        ], [Tick(machine), Tick(machine), Tick(machine), Tick(machine)]);
        Assert.True(machine.Finished);
        Assert.Equal("", Tick(machine));
        machine.ResetHard();
        Assert.Equal("-road +home +bed", Diary.Read());
        Assert.False(machine.Finished);
    }

    [Fact]
    public void A_way_without_conditions_is_never_taken_and_every_condition_counts()
    {
        var (bed, road) = (State<StateParam>("bed"), State<StateParam>("road"));
        Way(bed, road);
        Way(bed, road, On("day"), new BoolConditionParam { Overridables = [new("Condition", "awake")] });
        var machine = new StateMachineEvaluator(Machine(bed, road), context);
        Diary.Read();
        Assert.Equal("bed", Tick(machine, "day"));
        context.Blackboard.Set("awake", true);
        Assert.Equal("-bed +road", Tick(machine));
    }

    [Fact]
    public void A_failure_tells_its_place()
    {
        var (home, bed) = (State<SubStateParam>("home"), State<StateParam>("bed", new Note("snore") { FailsAt = "snore" }));
        home.InnerStateMachine = Machine(bed);
        var machine = new StateMachineEvaluator(Machine(home), context);
        Assert.StartsWith(
            "machine > home > bed > NoteImpl (snore) failed: as asked",
            Assert.Throws<ScriptException>(() => machine.Tick()).Message);
    }

    [Fact]
    public void A_script_that_runs_within_another_gives_its_context_back()
    {
        var nap = new Note("nap");
        Context? after = null;
        nap.Meanwhile = () =>
        {
            new StateMachineEvaluator(Machine(State<StateParam>("dream"))).Tick();
            after = Context.Current;
        };
        new StateMachineEvaluator(Machine(State<StateParam>("bed", nap)), context).Tick();
        Assert.Same(context, after);
    }

    [Fact]
    public void A_machine_survives_its_package()
    {
        var (bed, road) = (State<StateParam>("bed", new WaitActionParam { Duration = 2f }), State<StateParam>("road"));
        Way(bed, road, On("day"));
        Way(road, bed, new WaitConditionParam { Duration = 3f, Overridables = [new("Duration", "long")] });
        var builder = new PackageBuilder("scripts");
        builder.Add("day", Machine(bed, road));
        var stream = new MemoryStream();
        builder.Save(stream);
        using var package = Package.Open(stream.ToArray(), "scripts");
        var machine = new StateMachineEvaluator(package.Load<StateMachineAsset>("day")!, context);
        var states = machine.StateMachine.States;
        Assert.Equal(2f, ((WaitActionParam)states[0].Actions[1]).Duration);
        Assert.Same(states[0], states[1].Transitions[0].NextState);
        Diary.Read();
        Assert.Equal("-bed +road", Tick(machine, "day"));
    }
}
