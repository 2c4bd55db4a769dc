using Authoring.Behaviours;
using Engine.Animation;
using Mewkin2;
using Mewkin2.Sequences;
using Mewkin2.VisualScripting;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Xunit;

namespace Authoring.Tests.Behaviours;

public sealed class MachineTests
{
    static Machine<CommonRootStateMachine> Day(out StateMaker bed, out StateMaker road)
    {
        var day = new Machine<CommonRootStateMachine>("day");
        bed = day.Start("Bed", new WaitActionParam { Duration = 2f });
        road = day.State("Road", new EventActionParam { Event = "Bell" });
        return day;
    }

    [Fact]
    public void A_machine_runs_as_it_was_written()
    {
        var day = Day(out var bed, out var road);
        bed.To(road, When.Event("Bell"), When.Not(When.False("Awake")));
        road.To(day.Exit("Evening"), When.Done);
        var machine = new StateMachineEvaluator(day.Given("Awake"));
        machine.Tick();
        machine.Events.Emit("Bell");
        machine.Tick();
        Assert.Equal("Bed", machine.ActiveChild!.Param.Name);
        machine.Blackboard.Set("Awake", true);
        Assert.Equal([false, false, true], [machine.Tick(), machine.Tick(), machine.Tick()]);
    }

    public static readonly TheoryData<string, Action<Machine<CommonRootStateMachine>, StateMaker, StateMaker>> Faults = new()
    {
        { "never taken", (_, bed, road) => bed.To(road) },
        { "reads the key \"Sleepy\", which nobody writes", (_, bed, road) => bed.To(road, When.True("Sleepy")) },
        { "reads the key \"Naps\"", (day, _, _) => day.State("Nap", new WaitActionParam().Reads(wait => wait.Duration, "Naps")) },
        { "waits for the event \"Rain\", which nobody emits", (_, bed, road) => bed.To(road, When.Event("Rain")) },
        { "waits for a machine within it", (_, bed, road) => bed.To(road, When.InnerDone) },
        { "one state to start with", (day, _, _) => day.Start("Other") },
        { "isn't in the machine", (_, bed, _) => { Day(out _, out var other); bed.To(other, When.Done); } },
    };

    [Theory]
    [MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void A_machine_that_could_not_run_is_refused(string message, Action<Machine<CommonRootStateMachine>, StateMaker, StateMaker> spoil)
    {
        var day = Day(out var bed, out var road);
        spoil(day, bed, road);
        Assert.Contains(message, Assert.Throws<InvalidOperationException>(() => day.Make()).Message);
    }

    static readonly AnimationClip Wave = Engine.Animation.Clip.Make("wave", 1f).Bone("arm").Roll((0, 0), (1, 90));

    public static readonly TheoryData<string, Func<Sequence>> Misfits = new()
    {
        { "nothing happens at frame 60", () => Act.OfChara("greet", 2f).At(2f, new DebugLog()) },
        { "a clip from 30 to 90", () => Act.OfChara("greet", 2f).Animate(Wave, 1f, 2f) },
        { "can't run WaitActionParam at a moment", () => Act.OfChara("greet", 2f).At(1f, new WaitActionParam()) },
        { "needs a TimelineSequence around it", () => Act.OfChara("greet", 2f).With(new Track(new Mewkin2.Sequences.Timeline.TimelineAnimationTrack(), [], [])) },
    };

    [Theory]
    [MemberData(nameof(Misfits), DisableDiscoveryEnumeration = true)]
    public void An_act_with_parts_that_could_not_play_is_refused(string message, Func<Sequence> make)
        => Assert.Contains(message, Assert.Throws<InvalidOperationException>(make).Message);

    [Fact]
    public void An_animation_comes_in_and_goes_out_over_the_animators_own()
    {
        Sequence greet = Act.OfChara("greet", 2f).Animate(Wave, 0.5f, fade: 0.2f).At(1f, new DebugLog { Message = "Hello" });
        Assert.Equal([(15, 21), (15, 60), (54, 60)], greet.Tracks[0].Clips.Select(clip => (clip.StartFrame, clip.EndFrame)));
        Assert.IsType<UniversalActionKey>(Assert.Single(greet.Tracks[1].Keys).BehaviourTemplate);
    }
}
