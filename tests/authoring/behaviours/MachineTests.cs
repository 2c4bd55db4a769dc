/*
 * Tests the makers that write state machines and acts in code, and the checks that refuse what
 * could not run. Day gives two states with no way between them; one test joins them and ticks the
 * machine to its end, another spoils them differently for each row and expects Make to throw.
 * StageCheck is tried on a thing whose scripts first ask for what it has, and then for something
 * it lacks. The last tests look at how seconds become the frames of an act.
 */
using Authoring.Behaviours;
using Engine;
using Engine.Animation;
using Mewkin2;
using Mewkin2.Sequences;
using Mewkin2.VisualScripting;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Xunit;

namespace Authoring.Tests.Behaviours;

public sealed class MachineTests
{
    /// <summary>
    /// Makes a new machine at each call, so a test may add to it or spoil it without touching
    /// another's. The states are handed out because the ways between them are still to be written.
    /// </summary>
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
        // Both conditions must hold. The double negative comes to "Awake is true", and tries Not
        // and False along the way.
        bed.To(road, When.Event("Bell"), When.Not(When.False("Awake")));
        road.To(day.Exit("Evening"), When.Done);
        // Given declares a key that is set from outside. Without it Awake would be a key that
        // nobody writes, which is refused like Sleepy in the rows below.
        var machine = new StateMachineEvaluator(day.Given("Awake"));
        machine.Tick();
        machine.Events.Emit("Bell");
        machine.Tick();
        // Bell has been emitted, but Awake isn't set yet, so the machine stays in Bed.
        Assert.Equal("Bed", machine.ActiveChild!.Param.Name);
        machine.Blackboard.Set("Awake", true);
        // Tick returns true once the machine has reached its exit. Bell was emitted only once,
        // before Awake was set, so it must still count when the other condition comes true later.
        Assert.Equal([false, false, true], [machine.Tick(), machine.Tick(), machine.Tick()]);
    }

    /// <summary>
    /// Each row has a part of the expected message and the one change to Day's machine that should
    /// bring it about.
    /// </summary>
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

    /// <summary>
    /// Delegates can't be serialized when tests are discovered, so the rows are only enumerated
    /// when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void A_machine_that_could_not_run_is_refused(
        string message, Action<Machine<CommonRootStateMachine>, StateMaker, StateMaker> spoil)
    {
        var day = Day(out var bed, out var road);
        // Stands outside Assert.Throws: the makers have to accept the mistake, and only Make may
        // refuse it.
        spoil(day, bed, road);
        Assert.Contains(message, Assert.Throws<InvalidOperationException>(() => day.Make()).Message);
    }

    /// <summary>
    /// Each step asks for something that the thing in the test lacks. Slots count from 0, so the
    /// prop 1 would be its second. The last row hides the lamp inside a sequence, which the check
    /// has to look into as well.
    /// </summary>
    public static readonly TheoryData<string, UniversalActionParam> Strangers = new()
    {
        { "the part 'lamp'", new ChangeVisible { Key = "lamp" } },
        { "the prop 1", new RunObject { Slot = 1 } },
        { "the place 3", new StartTransformFollow { Target = 3 } },
        { "the state 'Jump'", new Mewkin2.VisualScripting.Playable.PlayAnimation { StateName = "Jump" } },
        { "the part 'lamp'", new PlaySequence { Sequence = Act.OfObject("shine", 1f).At(0, new ChangeVisible { Key = "lamp" }) } },
    };

    /// <summary>A thing with one part, one prop, one place and one state; a key may name what is only known later.</summary>
    [Theory]
    [MemberData(nameof(Strangers), DisableDiscoveryEnumeration = true)]
    public void A_thing_has_what_its_scripts_look_for(string message, UniversalActionParam step)
    {
        var thing = SceneObject.Draft("thing").Add<DecoPlayable>();
        thing.NamedObjects = [new() { Key = "bell", Object = thing.Owner }];
        thing.PlayableObjects.Add(thing.Owner.Add<PlayableLoopEffect>());
        thing.ActionTransforms.Add(thing.Transform);
        var animator = thing.Owner.Add<Animator>();
        animator.Controller = new ControllerMaker("thing").Layer("Base Layer").State("Ring");
        thing.AddAnimator(animator);
        // This run must not throw, which shows that the refusal below is due to the step alone.
        // Slot 9 doesn't exist either, but it passes because its value is read from a key.
        StageCheck.Run(thing, Conduct(
            new ChangeVisible { Key = "bell" },
            new RunObject(),
            new StartTransformFollow(),
            new Mewkin2.VisualScripting.Playable.PlayAnimation { StateName = "Ring" },
            new RunObject { Slot = 9 }.Reads(static run => run.Slot, "Known later")));
        Assert.Contains(message, Assert.Throws<InvalidOperationException>(() => StageCheck.Run(thing, Conduct(step))).Message);

        static StateMachineAsset Conduct(params UniversalActionParam[] steps)
        {
            // The key must be declared, or making the machine would fail before StageCheck sees
            // it.
            var machine = new Machine<DecoConductorRootStateMachine>("conduct").Given("Known later");
            machine.Start("Play", steps);
            return machine;
        }
    }

    static readonly AnimationClip Wave = Engine.Animation.Clip.Make("wave", 1f).Bone("arm").Roll((0, 0), (1, 90));

    /// <summary>
    /// An act has 30 frames a second, so one of 2 seconds has the frames 0 to 59, and a key at 2
    /// seconds falls on 60, just past the end. A clip from second 1 that lasts 2 would end at 90.
    /// </summary>
    public static readonly TheoryData<string, Func<Sequence>> Misfits = new()
    {
        { "nothing happens at frame 60", () => Act.OfChara("greet", 2f).At(2f, new DebugLog()) },
        { "a clip from 30 to 90", () => Act.OfChara("greet", 2f).Animate(Wave, 1f, 2f) },
        { "can't run WaitActionParam at a moment", () => Act.OfChara("greet", 2f).At(1f, new WaitActionParam()) },
        {
            "needs a TimelineSequence around it",
            () => Act.OfChara("greet", 2f).With(new Track(new Mewkin2.Sequences.Timeline.TimelineAnimationTrack(), [], [])) },
    };

    /// <summary>
    /// Here the act is refused while it is being put together, so the whole chain runs inside
    /// Assert.Throws.
    /// </summary>
    [Theory]
    [MemberData(nameof(Misfits), DisableDiscoveryEnumeration = true)]
    public void An_act_with_parts_that_could_not_play_is_refused(string message, Func<Sequence> make)
        => Assert.Contains(message, Assert.Throws<InvalidOperationException>(make).Message);

    [Fact]
    public void An_animation_comes_in_and_goes_out_over_the_animators_own()
    {
        Sequence greet = Act.OfChara("greet", 2f).Animate(Wave, 0.5f, fade: 0.2f).At(1f, new DebugLog { Message = "Hello" });
        // The clip starts at 0.5 * 30 = 15 and, with no length given, lasts until the act ends at
        // 60, though Wave itself takes one second. The fades take 0.2 * 30 = 6 frames at either
        // end: 15 to 21 and 54 to 60.
        Assert.Equal([(15, 21), (15, 60), (54, 60)], greet.Tracks[0].Clips.Select(clip => (clip.StartFrame, clip.EndFrame)));
        Assert.IsType<UniversalActionKey>(Assert.Single(greet.Tracks[1].Keys).BehaviourTemplate);
    }
}
