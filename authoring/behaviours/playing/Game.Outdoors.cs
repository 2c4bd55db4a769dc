using Authoring.Models.Plants;
using Authoring.Sounds;
using Mewkin2.Sequences.Chara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.Sequences;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

// With what grows and stands on the island.
static partial class Game
{
    /// <summary>It gives way, and that is the best of it.</summary>
    public static PlayDecoRootStateMachine SitOnBranch()
    {
        const int seat = 0, branch = 1, ground = 2;
        var perch = new Machine<PlayDecoRootStateMachine>("sit on a branch");
        var aim = perch.Start(
            "Aim",
            new RotateToTransform { Name = "look up", TransformId = seat, Duration = 0.25f },
            Mumble("あの えだ、あいてるニャ", "とどくかニャ…？"),
            Play(Acts.Of("seq_branch_aim", "gaze")));
        var leap = perch.State("Leap", Play(Fly("seq_branch_leap", seat)));
        var up = perch.State(
            "Up", new CopyTransform { Name = "onto it", Target = seat }, Weigh(1), Sound(LifeSounds.Leaves), Pose("SitDown"));
        // Wherever the branch goes, it goes along.
        var hold = perch.State(
            "Hold on",
            new ChangeParentTransform { Name = "hold on", Target = branch },
            Mumble("みんな ちいさいニャ！", "ゆ〜ら、ゆ〜ら…", "はっぱの にかいニャ"),
            Wait(6, 6));
        var rock = perch.State(
            "Rock",
            Swing(2.2f),
            Feel(EmotionID.Onpu),
            NowAndThen(LifeSounds.Squeak, 1.4f, "Squeak"),
            Say("それっ、ゆ〜らゆ〜ら！", "もっと ゆれるニャ〜！"),
            Play(Acts.Seated("seq_branch_rock", "joy", 3)));
        var rest = perch.State("That will do", CalmDown(), Silence("Squeak"), Swing(1), Wait(3, 3));
        var off = perch.State(
            "Off", CalmDown(), Silence("Squeak"), new EndChangeParent { Name = "let go" },
            new StopAnimation { Name = "it is free again" }, Play(Fly("seq_branch_down", ground)));
        var wait = perch.State(
            "Wait until it is still",
            new RotateToTransform { Name = "look up", TransformId = seat, Duration = 0.2f },
            new AnimationStateWait { Name = "still", StateName = "Still" },
            Mumble("りんご、おちてこないニャ…", "またニャ、えだくん"));
        aim.To(leap, When.Done);
        leap.To(up, When.Done);
        up.To(hold, When.Done);
        hold.To(off, IsTapped).To(rock, When.Done, When.Chance(70)).To(off, When.Done);
        rock.To(off, IsTapped).To(rest, When.Done);
        rest.To(off, IsTapped).To(off, When.Done);
        off.To(wait, When.Done);
        wait.To(perch.Exit("On we go"), When.Done);
        return perch;

        // On its way while the feet are off the ground.
        static Act Fly(string name, int to)
            => Acts.Of(name, "hop").With(new Track(new SelfEventClipTrack(), [new(5, 15, new MoveToTransformClip { Index = to })], []));
        static Vorneth.VisualScripting.UniversalActionParam Weigh(int guests)
            => new SetAnimationInt { Name = "it gives way", ParamName = PerchTree.Guests, Value = guests };
        static Vorneth.VisualScripting.UniversalActionParam Swing(float pace)
            => new SetAnimationFloat { Name = "swing", ParamName = PerchTree.Pace, Value = pace };
    }
}
