using Mewkin2.Sequences.Chara;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayDeco;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Playing.Answers;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

// Things that play along. What they make of it stands in Answers.
static partial class Game
{
    /// <summary>Turns to a place of the thing while the act begins.</summary>
    static Act Facing(this Act act, int place)
        => act.With(new Track(new SelfEventClipTrack(), [new(0, 8, new LookAtTransformClip { Index = place })], []));

    /// <summary>It only meant to play. But the rocket has listened.</summary>
    public static PlayDecoRootStateMachine Countdown()
    {
        const int rocket = 0;
        string[] numbers = ["はっしゃニャ！", "いち…", "に…", "さん…"];
        var count = new Machine<PlayDecoRootStateMachine>("count down");
        var last = count.Start(
            "Ready", Arm(true), Say("ロケット、じゅんび よしニャ", "うちゅうにも ごはん あるかニャ"), Play(Acts.Of("seq_rocket_ready", "salute")),
            Wait(1.6f));
        var stop = count.State("Call it off", Arm(false), Say("ちゅうしニャ！"), Play(Acts.Of("seq_rocket_stop", "wave")));
        for (var left = numbers.Length - 1; left >= 0; left--)
        {
            var next = count.State(
                $"{left}",
                new WriteInt { Name = "tell the rocket", Target = Count, Value = left },
                Say(numbers[left]),
                Wait(1));
            last.To(stop, IsTapped).To(next, When.Done);
            last = next;
        }
        var look = count.State(
            "It really flies",
            Arm(false),
            Feel(EmotionID.Surprise),
            Say("ほんとに とんだニャ！？", "まって、のってないニャ！"),
            Play(Acts.Of("seq_rocket_look", "gaze").Facing(rocket)));
        var joy = count.State(
            "Welcome home", CalmDown(), FaceCamera(), Say("おかえりニャ！ おみやげは？", "うちゅうは ちかいニャ"), Play(Acts.Of("seq_play_joy", "joy")));
        var end = count.Exit("Enough");
        last.To(look, When.Done);
        look.To(joy, When.Done);
        joy.To(end, When.Done);
        stop.To(end, When.Done);
        return count;

        static UniversalActionParam Arm(bool isArmed) => new WriteBool { Name = "armed", Target = IsArmed, Value = isArmed };
    }

    /// <summary>The bells tell where the next one hangs, and it jumps at that, until the tune is due.</summary>
    public static PlayDecoRootStateMachine JumpAtBells()
    {
        const int ground = 0;
        var jump = new Machine<PlayDecoRootStateMachine>("jump at the bells");
        var look = jump.Start("Look up", Say("とどくかニャ…？", "いい おと させるニャ"), Play(Acts.Of("seq_bells_look", "gaze")));
        var aim = jump.State("Aim", new LoadVector3 { Name = "where it hangs", Key = Leap, Target = Leap }, Wait(0.25f));
        var up = new MoveRelativePosClip { IsEnableCharaDirection = true, Overridables = [new("GoalRelativePos", Leap)] };
        var leap = jump.State("Leap", Play(Acts.Of("seq_bells_leap", "hop")
            .With(new Track(new SelfEventClipTrack(), [new(3, 10, up), new(11, 18, new MoveToTransformClip { Index = ground })], []))
            .At(0.33f, new WriteBool { Name = "as good as a tap", Target = BlackboardKey.Deco_Tap, Value = true })));
        var dance = jump.State("The tune", Feel(EmotionID.Onpu), Say("めいきょくニャ〜♪"), Play(Acts.Of("seq_bells_dance", "dance", 2)));
        var bow = jump.State("Applause", CalmDown(), Play(Acts.Of("seq_bells_bow", "bow")));
        look.To(bow, IsTapped).To(aim, When.Done);
        aim.To(bow, IsTapped).To(leap, When.Done);
        leap.To(dance, When.Done, new ConditionInt { Name = "all have rung", Key = Next }).To(aim, When.Done);
        dance.To(bow, When.Done);
        bow.To(jump.Exit("Enough"), When.Done);
        return jump;
    }

    /// <summary>Each adds a sand pie or two to those that the others have left there.</summary>
    public static PlayDecoRootStateMachine BuildSand()
    {
        const string which = "Which", before = "Before";
        var build = new Machine<PlayDecoRootStateMachine>("build with sand").Given(which);
        var think = build.Start("What is missing?", CalmDown(), new RandomKey
        {
            Name = "one that isn't there",
            KeyList = [.. Pies.Select(static pie => Has(pie.Part))],
            IsReverse = true,
            Target = which,
        });
        var full = build.State(
            "All there", FaceCamera(), Feel(EmotionID.Kira), Say("おしろの ごちそう、かんせいニャ！", "ここが ぼくの へやニャ"),
            Play(Acts.Of("seq_sand_joy", "joy", 2)));
        var tidy = build.State("Calm down", CalmDown());
        think.To(full, When.Done, AllPies());
        foreach (var (place, (part, words)) in Pies.Index())
        {
            var pat = build.State(
                $"Pat the {part}", Mumble("ぺたぺた…", "ぎゅっ、ぎゅっ…"), Play(Acts.Of($"seq_sand_{part}", "knead", 3).Facing(place)));
            var lift = build.State(
                $"A {part}",
                FaceCamera(),
                new ChangeVisible { Name = part, Key = part, IsVisible = true },
                new WriteBool { Name = "it is there", Target = Has(part), Value = true },
                new LoadIntAndIncrement { Name = "one more", Key = Count, Target = before, Delta = 1 },
                Say(words),
                Play(Acts.Of("seq_sand_clap", "clap")),
                Wait(1.6f));
            think.To(pat, When.Done, new EqualString { Name = part, Value2 = Has(part) }.Reads(static p => p.Value1, which));
            pat.To(tidy, IsTapped).To(lift, When.Done);
            lift.To(tidy, IsTapped).To(full, When.Done, AllPies()).To(think, When.Done, When.Chance(70)).To(tidy, When.Done);
        }
        full.To(tidy, When.Done);
        tidy.To(build.Exit("Enough"), When.Done);
        return build;
    }

    /// <summary>Whoever sits in front has the whistle, and makes use of it.</summary>
    public static PlayDecoRootStateMachine DriveTrain()
    {
        var drive = new Machine<PlayDecoRootStateMachine>("drive the train");
        var board = drive.Start("Get on", Pose("SitDown"), new CheckFreeMewkinNearby
        {
            Name = "anybody near?", Key = IsFriendNear, Radius = Earshot,
        });
        var call = drive.State(
            "All aboard",
            Say("おのりの かたは どうぞニャ〜"),
            new InviteMewkin { Name = "call" },
            Play(Acts.Seated("seq_play_call", "wave")));
        var whistle = drive.State("Pull the cord", Mumble("しゅっぱつ しんこうニャ！", "つぎは〜、ここニャ〜"),
            Play(Acts.Seated("seq_train_cord", "salute").At(0.4f, new LoadBoolAndReverse { Name = "pull", Key = Cord, Target = Cord })));
        var ride = drive.State("Ride", Wait(4f, 3f));
        var off = drive.State("Get off", Say("しゅうてん、ここニャ〜"), Pose("SitUp"));
        board.To(call, When.Done, new IsMatchMewkinCount { Name = "alone", Count = 1 }, When.True(IsFriendNear)).To(whistle, When.Done);
        call.To(off, IsTapped).To(whistle, When.Done);
        whistle.To(off, IsTapped).To(ride, When.Done);
        ride.To(off, IsTapped).To(whistle, When.Done, When.Chance(60)).To(off, When.Done);
        off.To(drive.Exit("Enough"), When.Done);
        return drive;
    }
}
