/*
 * Declares how a newcomer arrives by balloon, how others welcome it, and the sequence that
 * announces it on screen. Join hangs and swings until an outside key reports a touchdown or a
 * fall, then leads by a soft or a hard landing to the greeting, and sets Finish at the end.
 * Welcome runs as a machine of its own: it hands over its distances and cheers once the clapping
 * is over.
 */
using Engine.Animation;
using Mewkin2.Sequences.Playable;
using Mewkin2.VisualScripting;
using Mewkin2.VisualScripting.Chara;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>A newcomer comes down on balloons, and others receive it.</summary>
sealed class Arrival : IContent
{
    public const string JoinPath = "bht/join/stm_mk_join", WelcomePath = "bht/join/stm_mk_welcome";
    public const uint Jingle = 16010;

    public void Declare(ContentList list)
    {
        list.Add(JoinPath, Join);
        list.Add(WelcomePath, Welcome);
        // Long enough to read who has come: a tap that ends it too late would fall on the island.
        list.Add("ui/mewkinshop/seq_ui_mewkin_joined", static () => Tug(Acts.Of("seq_ui_mewkin_joined", "wave", 5))
            .At(0, new PlaySystemSE { Name = "jingle", AudioData = ContentBuild.Get<AudioData>(Sounds.Effects.PathOf(Jingle)) }).Make());
    }

    /// <summary>Once it has stopped, one balloon after the other hops for joy.</summary>
    static Act Tug(Act act)
    {
        var hop = Clip.Make("balloon_hop", 0.9f);
        hop.Bone("joint1").Stretch((0, 1), (0.2f, 0.8f), (0.45f, 1.3f), (0.7f, 0.94f), (0.9f, 1)).Swing(z: 12);
        // The hops start 0.5 seconds apart but last 0.9, so each balloon is still moving when the
        // next begins: the second hops from 2.2 to 3.1. The key is the balloon's number, counted
        // from 0.
        for (var i = 0; i < FallBalloons.Count; i++)
            act.On(
                new UIObjectAnimationTrack { StackerType = StackerType.CommonUI, Key = $"{i}" },
                new UIObjectAnimationClip { Name = "hop", AnimationClip = hop }, from: 1.7f + 0.5f * i, length: hop.Length,
                fade: 0.1f);
        return act;
    }

    static CommonRootStateMachine Join()
    {
        // These three keys are only read here; their values have to come from outside the machine.
        var join = new Machine<CommonRootStateMachine>("join").Given("TouchDown", "Falled", "FallTime");
        var hang = join.Start(
            "Hang on the balloons",
            Dangle(true),
            Write("StartInviteHeight", 3f),
            Write("StartClapHandsHeight", 0.25f),
            Write("WelcomeMewkinNumMax", 5));
        // The length of the fall is read from the key when the state runs, so the bump comes after
        // a longer time for a greater height.
        var fall = join.State(
            "Fall", Say("ニャーーッ！"), new WaitActionParam { Name = "as high as it was" }.Reads(static p => p.Duration, "FallTime"));
        // Both ways of landing must end the dangling that hang switched on, since greet does not.
        var bump = join.State("Bump", Dangle(false), Play(Acts.Of("seq_join_bump", "stumble")), Say("いたた…ニャ"));
        var land = join.State("Land", Dangle(false), Wait(0.6f));
        var greet = join.State("Introduce itself", Play(Acts.Of("seq_join_greet", "joy", 2)), Say("はじめましてニャ！", "よろしくニャ〜！"));
        var done = join.State("Done", Write("Finish", true));
        // The breeze has its own mind.
        var left = join.State("Swing to the left", Swing(0.2f), Wait(0.7f));
        var right = join.State("Swing to the right", Swing(0.8f), Wait(0.7f));
        hang.To(left, When.Done);
        left.To(right, When.Done);
        right.To(left, When.Done);
        // The swinging goes round without an end of its own, so each state in the air needs both
        // ways out.
        foreach (var air in (StateMaker[])[hang, left, right])
            air.Before(land, When.True("TouchDown")).Before(fall, When.True("Falled"));
        fall.To(bump, When.Done);
        bump.To(greet, When.Done);
        land.To(greet, When.Done);
        greet.To(done, When.Done);
        return join;
    }

    static UniversalActionParam Dangle(bool on) => new SetAnimationBool { Name = "dangle", ParamName = "Assign", Value = on };

    static UniversalActionParam Swing(float to) => new SetAnimationFloat { Name = $"swing {to}", ParamName = "Shake", Value = to };

    static CommonRootStateMachine Welcome()
    {
        var welcome = new Machine<CommonRootStateMachine>("welcome").Given("IsEndClapHands");
        // The distances are listed before IsInitialized, so that they are set by the time it turns
        // true.
        var come = welcome.Start(
            "Come closer",
            Write("JoinMekwinDistanceMax", 2.6f),
            Write("JoinMekwinDistanceMin", 1.1f),
            Write("IsInitialized", true));
        var cheer = welcome.State("Cheer", Mumble("ようこそニャ！", "なかよく しようニャ"), Play(Acts.Of("seq_welcome_joy", "joy")));
        come.To(cheer, When.True("IsEndClapHands"));
        return welcome;
    }
}
