using Authoring.Motions;
using Authoring.Sounds;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Vorneth.BT.BlackboardBehaviours;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

// Games: with whoever is near, or with the player.
sealed partial class Fancies
{
    /// <summary>From lawn to lawn in one leap. Those who have seen it try it, too.</summary>
    static CharaActionStateMachine Leap()
    {
        var leap = new Machine<CharaActionStateMachine>("leap");
        var ready = leap.Start("Ready", Mumble("みててニャ…！", "せーの…"), Play(Acts.Of("seq_leap_ready", "stretch")));
        var over = leap.State("Over", HighJump(times: 2));
        var proud = leap.State(
            "Did you see that?",
            Spread(FriendEvent.Leapt, 6f, most: 2),
            FaceCamera(),
            Feel(EmotionID.Kira),
            Mumble("とんだニャ！", "くもに さわったニャ"),
            Play(Acts.Of("seq_leap_proud", "pause_proud")));
        var tidy = leap.State("Calm down", CalmDown());
        ready.To(over, When.Done);
        over.To(proud, When.Done);
        proud.To(tidy, IsTapped).To(tidy, When.Done);
        tidy.To(leap.Exit("Enough"), When.Done);
        return leap;
    }

    internal static UniversalActionParam HighJump(int times) => new ExecuteBehaviourTreeParam
    {
        Name = "jump high", Tree = Tree<Mewkin2.SubBehaviourTree>("jump high", Again(InOrder(
            new Mewkin2.BT.Chara.RandomJump { DistanceMin = 2, DistanceMax = 3, HeightMin = 1.1f },
            new WaitParam { Duration = 0.5f }), times)),
    };

    /// <summary>One marches and beats time; whoever hears it falls in behind.</summary>
    static CharaActionStateMachine Parade()
    {
        var parade = new Machine<CharaActionStateMachine>("parade");
        var call = parade.Start("Line up", FaceCamera(), Say("ぜんたーい、すすめニャ！"), Play(Acts.Of("seq_parade_salute", "salute")));
        var march = parade.State("March", Spread(FriendEvent.Marched, 6f, most: 3), Feel(EmotionID.Onpu), March(8));
        var halt = parade.State(
            "Halt", new AbortRandomWalk { Name = "halt" }, CalmDown(), Say("とまれニャ！ …だれが？"),
            Play(Acts.Of("seq_parade_bow", "bow")));
        call.To(march, When.Done);
        march.To(halt, IsTapped).To(halt, When.Done);
        halt.To(parade.Exit("Dismissed"), When.Done);
        return parade;
    }

    internal static UniversalActionParam March(int rounds)
        => new RandomWalkWhileSequence { Name = "march", Sequence = Acts.Of("seq_march", "march", 2), LoopCount = rounds, Speed = 0.7f };

    /// <summary>Everybody freezes in the middle of a step. Whoever laughs first has lost, and that is everybody.</summary>
    static CharaActionStateMachine Statues()
    {
        var game = new Machine<CharaActionStateMachine>("statues");
        var walk = game.Start(
            "Sneak",
            Mumble("だるまさんが…"),
            new RandomWalk { Name = "sneak", Speed = 0.8f, PathMin = 6, PathMax = 8, IsImmediate = true },
            Wait(1.6f));
        var freeze = game.State(
            "Freeze", new MovePause { Name = "freeze" }, new PauseSequence { Name = "freeze" }, Say("…ころんだ！"),
            Spread(FriendEvent.Froze, 6f), Wait(2.2f));
        var on = game.State("Go on", new MoveResume { Name = "go on" }, new ResumeSequence { Name = "go on" }, Wait(1.2f));
        var laugh = game.State(
            "Laugh",
            new AbortRandomWalk { Name = "stand" },
            Feel(EmotionID.Happy),
            Say("うごいてないニャ！", "しっぽは べつニャ"),
            Play(Acts.Of("seq_statues_joy", "joy")));
        var tidy = game.State("Calm down", CalmDown());
        walk.To(freeze, When.Done);
        freeze.To(on, IsTapped).To(on, When.Done);
        // Whoever is still on its way has lost.
        var moved = game.State(
            "That was a step",
            new AbortRandomWalk { Name = "stand" },
            Feel(EmotionID.Ase2),
            Say("…うごいちゃったニャ"),
            Play(Acts.Of("seq_statues_lost", "pause_shy")));
        on.To(moved, When.Done, new CompareAnimationBool { Name = "its paws go on", ParamName = "IsMove" }).To(laugh, When.Done);
        moved.To(tidy, When.Done);
        laugh.To(tidy, When.Done);
        tidy.To(game.Exit("Enough"), When.Done);
        return game;
    }

    /// <summary>One counts; the other one is suddenly elsewhere, in a tuft of felt.</summary>
    static CharaActionStateMachine HideAndSeek()
    {
        var game = new Machine<CharaActionStateMachine>("hide and seek");
        var ask = game.Start("Who plays?", new FindFriend { Name = "find" });
        var count = game.State(
            "Count",
            Tell(FriendEvent.Hid),
            Say("いーち、にーい、さーん…"),
            new FaceOverrideStart
            {
                Name = "eyes shut",
                EyeId = EyeFacialExpression.No04_Sleep,
                MouthId = MouthFacialExpression.No2_OpenSmall,
            },
            new PlayCountSequence { Name = "count", Sequence = Acts.Of("seq_hide_count", "nod"), Count = 4 });
        var look = game.State(
            "Ready or not",
            new FaceOverrideEnd { Name = "eyes open" },
            Say("もう いいかーいニャ！"),
            new ChangeDirection { Name = "there?", Direction = CharaMoveControl.Direction.Left },
            Wait(0.8f));
        var other = game.State(
            "Or there?",
            new ChangeDirection { Name = "there?", Direction = CharaMoveControl.Direction.Right },
            Feel(EmotionID.Question),
            Wait(0.9f));
        var seek = game.State("Seek", CalmDown(), new VisitSight { Name = "friend", Kind = VisitSight.Sight.Friend, Speed = 1.4f });
        var found = game.State(
            "Found", FaceFriend(), LookAt(BlackboardKey.Target), Tell(FriendEvent.Met), Feel(EmotionID.Kira),
            Say("みーつけたニャ！", "しっぽが みえてたニャ"), Play(Acts.Of("seq_hide_found", "joy")));
        var tidy = game.State("Calm down", new FaceOverrideEnd { Name = "eyes open" }, CalmDown(), LookAway());
        var end = game.Exit("Enough");
        ask.To(count, When.Exists(BlackboardKey.Target)).To(end, When.Done);
        count.To(tidy, IsTapped).To(look, When.Done);
        look.To(other, When.Done);
        other.To(seek, When.Done);
        seek.To(tidy, IsTapped).To(found, When.Done);
        found.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return game;
    }

    /// <summary>In a tuft of felt, and elsewhere.</summary>
    internal static UniversalActionParam SlipAway() => new ExecuteBehaviourTreeParam
    {
        Name = "slip away",
        Tree = Tree<Mewkin2.SubBehaviourTree>("slip away", new Mewkin2.BT.Chara.RandomWarp()),
    };

    /// <summary>Two paws, one dried sardine. A tap is a guess; after three of them it has had enough.</summary>
    static CharaActionStateMachine GuessTheSardine()
    {
        const string right = "IsRight", rounds = "Rounds", score = "Score", hits = "Hits";
        var game = new Machine<CharaActionStateMachine>("guess the sardine").Given(rounds, hits);
        var offer = game.Start(
            "Which paw?",
            CalmDown(),
            FaceCamera(),
            Say("どっちの てニャ？", "にぼしは どっちニャ？"),
            new RandomBool { Name = "hide it", Target = right },
            Play(Acts.Of("seq_guess_offer", "offer")));
        var wait = game.State(
            "Wait for a guess",
            new LoopSequence { Name = "hold them out", Sequence = Acts.Of("seq_guess_hold", "hold_out") },
            Feel(EmotionID.Question),
            Wait(5f));
        var count = game.State("A guess", new StopSequence { Name = "paws down" }, CalmDown(), new OperationCalcInt
        {
            Name = "one more round", Target = rounds, Operator = "+", Value2 = 1,
        }.Reads(static p => p.Value1, rounds));
        var hit = game.State(
            "Right",
            new OperationCalcInt { Name = "one more hit", Target = hits, Operator = "+", Value2 = 1 }.Reads(static p => p.Value1, hits),
            Feel(EmotionID.Surprise),
            Mew(),
            Say("あたりニャ！ …みえてた？"),
            Play(Acts.Of("seq_guess_hit", "surprise")));
        var miss = game.State("Wrong", Feel(EmotionID.Onpu), Say("はずれニャ〜♪", "ざんねん、もう たべたニャ"), Play(Acts.Of("seq_guess_miss", "joy")));
        var tell = game.State(
            "The score",
            CalmDown(),
            new StringFormat { Name = "score", Target = score, Text = "{1}かいで {0}てんニャ！", ArgsKeys = [hits, rounds] },
            new Say { Name = "score" }.Reads(static p => p.Text, score),
            Play(Acts.Of("seq_guess_bow", "bow")));
        // For a while it doesn't even look at who has found all of them.
        var sulk = game.State(
            "Enough of that",
            new IgnoreAimStart { Name = "don't look" },
            Say("もう いいニャ！"),
            new RotationDegree { Name = "turn away", degree = 160, Duration = 0.3f },
            Wait(3.5f));
        var forgive = game.State("Never mind", new IgnoreAimEnd { Name = "look again" }, FaceCamera(), Mumble("…また やるニャ？"), Wait(1.4f));
        var tidy = game.State("Calm down", new StopSequence { Name = "paws down" }, CalmDown());
        offer.To(wait, When.Done);
        wait.To(count, new Mewkin2.VisualScripting.RandomAction.IsTapped { Name = "a guess", CheckDelay = 0.3f }).To(tidy, When.Done);
        count.To(hit, When.Done, When.True(right)).To(miss, When.Done);
        foreach (var result in (StateMaker[])[hit, miss])
            result.To(tell, When.Done, new CompareInt { Name = "three rounds", CompareType = ">=", Value2 = 3 }
                .Reads(static p => p.Value1, rounds)).To(offer, When.Done);
        tell.To(sulk, When.Done, new CompareInt { Name = "all of them", CompareType = ">=", Value2 = 3 }.Reads(static p => p.Value1, hits))
            .To(tidy, When.Done);
        sulk.To(forgive, When.Done);
        forgive.To(tidy, When.Done);
        tidy.To(game.Exit("Enough"), When.Done);
        return game;
    }

    /// <summary>Down on the warm grass, a doze, and up again.</summary>
    static CharaActionStateMachine Sunbathe()
        => Simply("sunbathe", Mumble("おひさま、いいニャ…", "こんがり したら、うらがえるニャ"), new StartLoopEndSequence
        {
            Name = "sunbathe", Start = Acts.Of("seq_sun_down", MewkinMotions.Fitting(RestMotions.FallAsleep()), 1),
            Loop = Acts.Of("seq_sun_doze", MewkinMotions.Fitting(RestMotions.Sleep()), 1), LoopCount = 3,
            End = Acts.Of("seq_sun_up", MewkinMotions.Fitting(RestMotions.WakeUp()), 1),
        });

    /// <summary>The grass is wet. It didn't know.</summary>
    static CharaActionStateMachine Slide()
    {
        var slide = new Machine<CharaActionStateMachine>("slide");
        var run = slide.Start(
            "A run-up",
            Mumble("とっとっと…"),
            new RandomWalk { Name = "run", Speed = 1.8f, PathMin = 8, PathMax = 10, IsImmediate = true },
            Wait(0.9f));
        var slip = slide.State(
            "Whoa",
            new StopAutoMoveAnimation { Name = "paws together" },
            new SetMoveSpeed { Name = "faster", Speed = 2.6f },
            Sound(LifeSounds.Squeak),
            Say("つるーーーっ！"),
            Feel(EmotionID.Surprise),
            new LoopSequence { Name = "row with the arms", Sequence = Acts.Of("seq_slide", "stumble") },
            Wait(1.4f));
        var stop = slide.State(
            "Stand",
            new MoveStop { Name = "stand" },
            new AbortRandomWalk { Name = "stand" },
            new StartAutoMoveAnimation { Name = "as usual" },
            new StopSequence { Name = "stand" },
            CalmDown(),
            FaceCamera(),
            Say("…わざとニャ"),
            Play(Acts.Of("seq_slide_cool", "pause_cool")));
        run.To(slip, When.Done);
        slip.To(stop, When.Done);
        stop.To(slide.Exit("As if nothing had happened"), When.Done);
        return slide;
    }

    /// <summary>Whoever sleeps in the open wakes by itself when somebody comes by.</summary>
    static UniversalActionParam SleepLightly() => new ExecuteBehaviourTreeParam
    {
        Name = "sleep lightly",
        Tree = Tree<Mewkin2.SubBehaviourTree>("sleep lightly", InOrder(
            new WaitParam { Duration = 9 },
            Do(new CheckFreeMewkinNearby { Name = "steps?", Key = Visitor, Radius = 1.3f }),
            Woken())),
    };

    const string Visitor = "IsVisitorNear";

    static Vorneth.BT.BehaviourParam Woken()
    {
        var woken = new BoolConditionalParam { Name = "somebody is here", Child = new Mewkin2.BT.Chara.WakeUpMewkin() };
        woken.Blackboard("Condition", Visitor);
        return woken;
    }
}
