using Vorneth.StateMachine;

namespace Game.Tests.Scripting;

public sealed class StateManagerTests
{
    enum Event { Go, Back, Again }

    class Part(string name, List<string> diary) : State<List<string>>, IRequireParameter<string>
    {
        public Action? Started, Finished;
        public string? Parameter { get; set; }

        public override void Start()
        {
            diary.Add($"+{name}{Parameter}");
            Started?.Invoke();
        }

        public override void Finish()
        {
            diary.Add($"-{name}");
            Finished?.Invoke();
        }

        public override void Update() => diary.Add(name);
        public override string ToString() => name;
    }

    sealed class Beside(string name, List<string> diary) : Part(name, diary), IOrthoState
    {
        public Beside() : this("beside", Diary.Lines) { }
    }

    readonly List<string> diary = Diary.Lines;
    readonly StateManager<List<string>> machine;
    readonly Part house, road;

    public StateManagerTests()
    {
        diary.Clear();
        machine = new StateManager<List<string>>(diary);
        house = machine.Add(new Part("house", diary));
        road = machine.Add(new Part("road", diary));
        machine.Transition(house, road, Event.Go);
        machine.Transition(road, house, Event.Back);
    }

    [Fact]
    public void States_are_entered_from_outside_and_left_from_inside_with_those_beside()
    {
        var bed = house.Add(new Part("bed", diary));
        var bath = house.Add(new Part("bath", diary));
        house.AddOrtho<Beside>();
        machine.Transition(bed, bath, Event.Again);
        machine.Start();
        machine.Update();
        Assert.Equal("+house +bed +beside house bed beside", Diary.Read());
        machine.Dispatch(Event.Again, "!");
        Assert.Equal("-bed +bath!", Diary.Read());
        machine.Dispatch(Event.Go, 5);
        Assert.Equal("-bath -beside -house +road", Diary.Read());
        Assert.Null(machine.FindActive<Beside>());
        Assert.Equal("+ house\n  + bed\n  + bath\n  + beside\n+ road\n", machine.Dump());
    }

    [Fact]
    public void Events_from_within_a_change_follow_it_one_by_one()
    {
        machine.Start();
        Diary.Read();
        house.Finished = () => machine.Dispatch(Event.Back, "1");
        road.Started = () => machine.Dispatch(Event.Go, road.Parameter == "" ? "2" : "3");
        machine.OnChanged += change => diary.Add($"({change.To})");
        road.Finished = () => (house.Finished, road.Started) = (null, null);
        machine.Dispatch(Event.Go, "");
        Assert.Equal("-house +road (road) -road +house1 (house) -house +road2 (road)", Diary.Read());
    }

    [Theory]
    [InlineData(true, "-house +road")]
    [InlineData(false, "-house +road")]
    public void A_state_that_fails_leaves_the_machine_ready_for_the_next_event(bool ending, string change)
    {
        machine.Start();
        Diary.Read();
        if (ending)
            house.Finished = () => throw new InvalidOperationException("as asked");
        else
            road.Started = () => throw new InvalidOperationException("as asked");
        Assert.Throws<InvalidOperationException>(() => machine.Dispatch(Event.Go));
        Assert.Equal(change, Diary.Read());
        Assert.Same(road, machine.ActiveChild);
        machine.Dispatch(Event.Back);
        Assert.Equal("-road +house", Diary.Read());
    }

    [Fact]
    public void The_latest_of_two_ways_counts_and_codes_of_other_kinds_fit()
    {
        machine.Start();
        var called = "";
        machine.Transition(house, house, Event.Go).Action<string>(argument => called += argument ?? "none");
        machine.Dispatch(DayOfWeek.Sunday, 3);
        machine.Dispatch(Event.Go, "!");
        Assert.Same(house, machine.ActiveChild);
        Assert.Equal("none!", called);
    }
}
