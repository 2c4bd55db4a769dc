/*
 * Follows newcomers as they float down on balloons, with small state machines built in code for
 * the joining and the welcome. The constructor puts the balloons on the village's shelf and both
 * machines into its resources, which has to happen before anybody calls StartJoin. The tests then
 * watch height, state and the object fall_balloon while time passes. They cover an undisturbed
 * landing, hiding in the air, bursting balloons and a talk that cuts the descent short.
 */
using Engine.Animation;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Characters;

public sealed class ArrivalTests : IDisposable
{
    const float Frame = 1 / 30f;

    readonly Village village = new();

    public ArrivalTests()
    {
        var bunch = SceneObject.Draft("bunch");
        // Two animators make two balloons, which is why the second tap that hits leaves none.
        new SceneObject("red", bunch.Transform).Add<Animator>();
        new SceneObject("blue", bunch.Transform).Add<Animator>();
        village.Shelf["event/evn_0003_fall_balloon"] = Template.From(bunch);
        village.Resource.mewkinJoinAI = Join();
        village.Resource.mewkinWelcomeAI = One(
            "welcome",
            Write("JoinMekwinDistanceMax", 2.2f),
            Write("JoinMekwinDistanceMin", 0.8f),
            new WriteBoolActionParam { Target = "IsInitialized", Value = true });
    }

    public void Dispose() => village.Dispose();

    static WriteFloatActionParam Write(string key, float value) => new() { Target = key, Value = value };

    /// <summary>
    /// A machine with a single start state that carries out the given steps.
    /// </summary>
    static CommonRootStateMachine One(string name, params UniversalActionParam[] steps)
        => new() { Name = name, States = [new StateParam { Name = name, IsStartState = true, Actions = steps }] };

    /// <summary>It is done as soon as it is on the ground.</summary>
    static CommonRootStateMachine Join()
    {
        // Only one Mewkin may welcome, so of the two in the first test the farther one has to stay
        // out of it.
        var join = One(
            "join",
            Write("StartInviteHeight", 3f),
            Write("StartClapHandsHeight", 0.25f),
            new WriteIntActionParam { Target = "WelcomeMewkinNumMax", Value = 1 });
        var done = new StateParam { Name = "done", Actions = [new WriteBoolActionParam { Target = "Finish", Value = true }] };
        // Either flag, for a landing or for a fall, leads to the state that sets Finish.
        join.States[0].Transitions = [.. ((string[])["TouchDown", "Falled"])
            .Select(key => new TransitionParam(done, new BoolConditionParam { Overridables = [new OverridableEntry("Condition", key)] }))];
        // The transitions refer to this state, but it must be listed in the machine as well.
        join.States = [.. join.States, done];
        return join;
    }

    [Fact]
    public void A_newcomer_floats_down_and_is_welcomed_by_who_is_nearest()
    {
        var (near, far) = (village.Settle(3, 0), village.Settle(5, 5));
        var newcomer = village.Settle();
        newcomer.StartJoin(new StateJoin.Param { StartPosY = 2f });
        Assert.Equal(2f, newcomer.CachedTransform.Position.Y);
        village.Meadow.Step(1f);
        // It sinks 0.3 in a second. The remaining 1.7 take under six seconds, so the eight that
        // follow are enough to land and finish.
        Assert.Equal((2f - 0.3f, true, false), (newcomer.CachedTransform.Position.Y, near.IsWelcoming, far.IsWelcoming), Roughly);
        village.Meadow.Step(8f);
        Assert.Equal((0f, true, true), (newcomer.CachedTransform.Position.Y, newcomer.IsFree, near.IsFree), Roughly);
        Assert.Null(newcomer.Owner.FindByName("fall_balloon"));
    }

    [Fact]
    public void A_newcomer_waits_in_the_air_while_the_player_looks_at_something_else()
    {
        var newcomer = village.Settle();
        newcomer.StartJoin(new StateJoin.Param { StartPosY = 8f });
        // The balloons appear only some frames after the start, so the test must wait before it
        // looks for them.
        village.Meadow.Step(Frame * 4);
        var (height, bunch) = (newcomer.CachedTransform.Position.Y, newcomer.Owner.FindByName("fall_balloon")!);
        newcomer.Hide(isImmediate: true);
        village.Meadow.Step(5f);
        // Five seconds would have cost 1.5 in height; hidden, it keeps its height and its balloons
        // are switched off.
        Assert.Equal((height, false), (newcomer.CachedTransform.Position.Y, bunch.Active));
        newcomer.Show(isImmediate: true);
        village.Meadow.Step(1f);
        // The descent goes on from the same height at the same pace, with no catching up.
        Assert.Equal((height - 0.3f, true, true), (newcomer.CachedTransform.Position.Y, bunch.Active, newcomer.IsStateJoin), Roughly);
    }

    [Fact]
    public void Each_tap_bursts_a_balloon_and_without_the_last_one_it_falls()
    {
        var newcomer = village.Settle();
        newcomer.StartJoin(new StateJoin.Param { StartPosY = 8f });
        Village.Tap(newcomer); // the balloons aren't there yet: nothing to burst
        village.Meadow.Step(Frame * 4);
        Assert.Equal(2, newcomer.Owner.FindByName("fall_balloon")!.FindAll<Animator>().Count);
        Village.Tap(newcomer);
        var height = newcomer.CachedTransform.Position.Y;
        village.Meadow.Step(1f);
        // With one balloon left it sinks 0.5 a second instead of 0.3.
        Assert.Equal(height - 0.5f, newcomer.CachedTransform.Position.Y, 0.02f);
        Village.Tap(newcomer);
        Assert.Null(newcomer.Owner.FindByName("fall_balloon"));
        // From more than 7 up, three seconds at 0.5 would cover only 1.5, so reaching the ground
        // proves a real fall.
        village.Meadow.Step(3f);
        Assert.Equal((0f, true), (newcomer.CachedTransform.Position.Y, newcomer.IsFree));
    }

    [Fact]
    public void A_newcomer_who_is_called_to_talk_stands_on_the_ground_without_its_balloons()
    {
        var newcomer = village.Settle();
        newcomer.StartJoin(new StateJoin.Param { StartPosY = 8f });
        village.Meadow.Step(Frame * 4);
        MoodTests.Talk(newcomer);
        // No step lies between the call and this check, so landing and losing the balloons must
        // happen at once.
        Assert.Equal((0f, null), (newcomer.CachedTransform.Position.Y, newcomer.Owner.FindByName("fall_balloon")));
    }

    /// <summary>
    /// Passed to Assert.Equal as its comparer: heights may differ by less than 0.05, the two flags
    /// not at all.
    /// </summary>
    static bool Roughly((float Height, bool, bool) a, (float Height, bool, bool) b)
        => MathF.Abs(a.Height - b.Height) < 0.05f && (a.Item2, a.Item3) == (b.Item2, b.Item3);
}
