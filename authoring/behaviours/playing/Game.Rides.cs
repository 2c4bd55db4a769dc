using Authoring.Effects;
using Authoring.Sounds;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.PlayableChara;
using Mewkin2.VisualScripting.PlayDeco;
using Mewkin2.VisualScripting.PlayDeco.Deco0037;
using Mewkin2.VisualScripting.PlayDeco.Vehicle;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

// Things with a course of their own.
static partial class Game
{
    /// <summary>All around the island, if nobody calls.</summary>
    public static PlayDecoRootStateMachine DriveAround()
    {
        var ride = new Machine<PlayDecoRootStateMachine>("drive around");
        var start = ride.Start("Here it comes", new ShowVehicle { Name = "bring the car" });
        var climb = ride.State("Get on", new GetOnVehicle { Name = "get on" }, Pose("SitDown", wait: false));
        var drive = ride.State("Drive", Mumble("ぶっぶー！", "まえよし、ねこよし！", "かぜが きもちいいニャ"), new RandomWalkVehicle
        {
            Name = "drive", MinTime = 14f, MaxTime = 22f,
        });
        var stop = ride.State(
            "Get off",
            new GetOffVehicle { Name = "get off" },
            new ResetVehicle { Name = "back to its place" },
            new HideVehicle { Name = "put the car away" },
            Pose("SitUp"));
        var end = ride.Exit("Enough");
        start.To(climb, When.Done);
        climb.To(drive, When.Done);
        drive.To(stop, IsTapped).To(stop, When.Done);
        stop.To(end, When.Done);
        return ride;
    }

    /// <summary>Round and round, and then the world goes on turning.</summary>
    public static PlayDecoRootStateMachine BatheInTea()
    {
        var bath = new Machine<PlayDecoRootStateMachine>("bathe in tea");
        var settle = bath.Start("Settle down", Pose("SitDown"));
        var turn = bath.State(
            "Turn",
            new AddSpeed { Name = "push", Speed = 70f, Time = 1.5f },
            Mumble("いい かおりの おふろニャ", "のんじゃ だめニャよ？"),
            Wait(5f, 3f));
        var whirl = bath.State(
            "Faster", new AddSpeed { Name = "push", Speed = 220f, Time = 2f }, Feel(EmotionID.Onpu),
            Say("くるくる まわるニャ〜！", "もっと はやくニャ！"), Wait(5f, 2f));
        var slow = bath.State("Enough", CalmDown(), new Stop { Name = "slow down", Time = 1.6f });
        var rise = bath.State("Get up", Pose("SitUp"));
        // It still turns before its eyes when it has long been on its feet.
        var dizzy = bath.State(
            "Dizzy",
            new Mewkin2.VisualScripting.Chara.FaceOverrideStart
            {
                Name = "eyes",
                EyeId = EyeFacialExpression.No10_Troubled,
                MouthId = MouthFacialExpression.No3_OpenBig,
            },
            Surround(FancyEffects.Dizzy),
            Say("せかいが まわるニャ…", "め、めが…"),
            Play(Acts.Of("seq_play_dizzy", "stumble", 2)));
        var clear = bath.State("Clear again", new Mewkin2.VisualScripting.Chara.FaceOverrideEnd { Name = "eyes" });
        var end = bath.Exit("Never again. Until tomorrow");
        settle.To(turn, When.Done);
        turn.To(slow, IsTapped).To(whirl, When.Done);
        whirl.To(slow, IsTapped).To(slow, When.Done);
        slow.To(rise, new IsStop { Name = "it stands still" });
        rise.To(dizzy, When.Done);
        dizzy.To(clear, When.Done);
        clear.To(end, When.Done);
        return bath;
    }

    /// <summary>Before the number of the place, in the names of the coats that the fair lends.</summary>
    public const string FairCoat = "Coat";

    /// <summary>Fish are shy of crowds: while one tries, the others clap.</summary>
    public static PlayDecoRootStateMachine CatchGoldfish()
    {
        const string caught = "Caught", cheer = "Cheer", coat = "Coat";
        var game = new Machine<PlayDecoRootStateMachine>("catch goldfish").Given(caught);
        // Nobody goes to a fair in everyday clothes.
        var choose = game.Start("Which coat?", new StringFormat
        {
            Name = "which coat?", Target = coat, Text = FairCoat + "{0}", ArgsKeys = [BlackboardKey.Slot],
        });
        var dress = game.State(
            "Dress up",
            new ChangeModel { Name = "borrow it", Type = CharaBase.Parts.Body }.Reads(static p => p.BlackboardKey, coat),
            Surround(EffectId.MewkinWarp),
            Wait(0.7f));
        var wait = game.State(
            "Whose turn is it?",
            new WaitOpenTire { Name = "wait for the net" },
            Mumble("がんばれニャ！", "つぎ、ぼくの ばんニャ"),
            Play(Acts.Of("seq_fish_cheer", "clap", 2)));
        var scoop = game.State(
            "Scoop",
            new HoldObjectByPlayable { Name = "take a scoop", Joint = Paw }.Reads(static p => p.ObjectNo, BlackboardKey.Slot),
            Say("そーっと…そーっと…", "いまニャ！"),
            Play(Acts.Of("seq_fish_scoop", "follow", 2)));
        var got = game.State("Got one", new ReleaseTire { Name = "pass the net on" }, Feel(EmotionID.Kira), Sound(LifeSounds.Splash),
            new OperationCalcInt { Name = "one more", Target = caught, Operator = "+", Value2 = 1 }.Reads(static p => p.Value1, caught),
            new StringFormat { Name = "count", Target = cheer, Text = "{0}かい すくえたニャ！", ArgsKeys = [caught] },
            new Mewkin2.VisualScripting.Chara.Say { Name = "tell" }.Reads(static p => p.Text, cheer),
            Play(Acts.Of("seq_fish_joy", "joy")));
        var lost = game.State(
            "It got away",
            new ReleaseTire { Name = "pass the net on" },
            Feel(EmotionID.Gakkari),
            Say("また にげたニャ…"),
            Play(Acts.Of("seq_fish_lost", "pause_shy")));
        var calm = game.State("Calm down", new Mewkin2.VisualScripting.Chara.RestoreHoldingObject { Name = "put it back", Joint = Paw }, CalmDown());
        var undress = game.State("Give the coat back", new ResetModel { Name = "give it back", Type = CharaBase.Parts.Body });
        var end = game.Exit("Enough");
        choose.To(dress, When.Done);
        dress.To(wait, When.Done);
        undress.To(end, When.Done);
        wait.To(calm, IsTapped).To(scoop, When.Done);
        scoop.To(calm, IsTapped).To(got, When.Done, When.Chance(50)).To(lost, When.Done);
        got.To(calm, When.Done);
        lost.To(calm, When.Done);
        calm.To(undress, IsTapped).To(wait, When.Done, When.Chance(65)).To(undress, When.Done);
        return game;
    }

    /// <summary>Just one. And one more.</summary>
    public static PlayDecoRootStateMachine EatTreat()
    {
        var meal = new Machine<PlayDecoRootStateMachine>("eat a treat");
        var choose = meal.Start("Which one?", Mumble("どれに しようかニャ…", "くんくん…やきたてニャ！"), Play(Acts.Of("seq_treat_choose", "sniff")));
        var eat = meal.State("Eat", Eat());
        var more = meal.State("One more", Feel(EmotionID.Kira), Say("もう ひとつだけニャ！", "ここからは べつばらニャ"), Eat());
        var joy = meal.State("That was good", FaceCamera(), CalmDown(), Play(Acts.Of("seq_treat_joy", "joy")));
        var end = meal.Exit("Full");
        choose.To(joy, IsTapped).To(eat, When.Done);
        eat.To(joy, IsTapped).To(more, When.Done, When.Chance(60)).To(joy, When.Done);
        more.To(joy, IsTapped).To(joy, When.Done);
        joy.To(end, When.Done);
        return meal;

        static EatDeco Eat() => new() { Name = "eat" };
    }

    /// <summary>Nobody jumps off in full swing.</summary>
    public static PlayDecoRootStateMachine SwingHigh()
    {
        var swing = new Machine<PlayDecoRootStateMachine>("swing");
        var settle = swing.Start("Settle down", Pose("SitDown"));
        var fly = swing.State(
            "Fly",
            Mumble("もっと たかくニャ！", "くもに さわれそうニャ", "ゆら〜ん、ゆら〜ん"),
            NowAndThen(LifeSounds.Squeak, 1.9f, "Squeak"),
            Wait(11f, 12f));
        var enough = swing.State("That will do", new PrepareEnd { Name = "enough" });
        var slow = swing.State("Come to rest", Mumble("とまるまで まつニャ…"), Wait(1.6f));
        var off = swing.State("Get off", Silence("Squeak"), Pose("SitUp"));
        var done = swing.State("Done", new SafeEnd { Name = "off it" });
        settle.To(fly, When.Done);
        fly.To(slow, new IsPrepareEnd { Name = "called" }).To(enough, When.Done);
        enough.To(slow, new IsPrepareEnd { Name = "called" });
        slow.To(off, When.Done);
        off.To(done, When.Done);
        done.To(swing.Exit("Enough"), When.Done);
        return swing;
    }

    /// <summary>Below the top, where there is room for one only.</summary>
    public static PlayDecoRootStateMachine SitBelowTheTop()
    {
        var below = new Machine<PlayDecoRootStateMachine>("sit below the top");
        var look = below.Start("Is somebody up there?", Wait(0.3f));
        var taken = below.State("Taken", Say("うえは いっぱいニャ…", "つぎは うえニャ！"), Feel(EmotionID.Ase2), Pose("SitDown"));
        var settle = below.State("Not yet", Pose("SitDown"));
        var sit = below.State("Sit below", CalmDown(), Wait(8f, 8f), Mumble("したも わるくないニャ", "うえの しっぽ、じゃまニャ"));
        var up = below.State("Next time", Pose("SitUp"));
        look.To(taken, When.Done, new Mewkin2.VisualScripting.PlayDeco.Deco0036.IsStand { Name = "somebody is up there" })
            .To(settle, When.Done);
        taken.To(sit, When.Done);
        settle.To(sit, When.Done);
        sit.To(up, IsTapped).To(up, When.Done);
        up.To(below.Exit("Down again"), When.Done);
        return below;
    }

    /// <summary>Everybody hears who has the top.</summary>
    public static PlayDecoRootStateMachine KeepWatch()
    {
        var watch = new Machine<PlayDecoRootStateMachine>("keep watch");
        var top = watch.Start(
            "The top!",
            new Mewkin2.VisualScripting.PlayDeco.Deco0036.Stand { Name = "mine", IsStand = true },
            Say("いちばん うえニャ！"),
            Pose("SitDown"));
        var stay = watch.State("Keep watch", CalmDown(), Wait(10f, 8f), Mumble("いじょうなしニャ", "ここは ぼくの ばしょニャ", "みんな ちいさいニャ"));
        var down = watch.State(
            "Leave it to others", new Mewkin2.VisualScripting.PlayDeco.Deco0036.Stand { Name = "free again" }, Pose("SitUp"));
        top.To(stay, When.Done);
        stay.To(down, IsTapped).To(down, When.Done);
        down.To(watch.Exit("Down again"), When.Done);
        return watch;
    }

    /// <summary>Somebody has swept them up so neatly.</summary>
    public static PlayDecoRootStateMachine JumpIntoLeaves()
    {
        var leap = new Machine<PlayDecoRootStateMachine>("jump into the leaves");
        var aim = leap.Start(
            "Aim", new RotateToTransform { Name = "look there", Duration = 0.3f }, Say("ふかふかの おやまニャ…", "せーの…"), Wait(0.9f));
        var run = leap.State("Jump", new MoveToTransform { Name = "run", Speed = 3.2f, IgnoreLastRotate = true });
        var missed = leap.State("Missed it", new MoveStop { Name = "stop" }, Say("…とどかなかったニャ"));
        var splash = leap.State(
            "Splash",
            new IdentityCharaTransform { Name = "right into the middle" },
            new Mewkin2.VisualScripting.Playable.Object.RunObject { Name = "leaves fly" },
            Sound(LifeSounds.Leaves),
            Feel(EmotionID.Kira),
            Say("ばっさ〜ん！"),
            Play(Acts.Of("seq_leaves_joy", "joy")));
        var roll = leap.State(
            "Roll about",
            new ChangeDirection { Name = "that way", Direction = CharaMoveControl.Direction.Left, Diagonal = true, Duration = 0.5f },
            Mumble("かさかさ、かさかさ♪", "木の においニャ"),
            Play(Acts.Of("seq_leaves_roll", "dance", 2)));
        var again = leap.State(
            "Once more",
            new ChangeDirection { Name = "this way", Direction = CharaMoveControl.Direction.Down, Duration = 0.5f },
            new Mewkin2.VisualScripting.Playable.Object.RunObject { Name = "leaves fly" },
            Sound(LifeSounds.Leaves),
            Play(Acts.Of("seq_leaves_again", "joy")));
        var off = leap.State("Out again", CalmDown(), new MoveToTransform { Name = "climb out", Target = 1, Speed = 1.4f });
        var tidy = leap.State(
            "As if nothing had happened",
            new IdentityPositionY { Name = "on the ground" },
            Say("…かたづけるの、だれニャ？", "ぼくじゃ ないニャ"),
            Play(Acts.Of("seq_leaves_innocent", "pause_shy")));
        aim.To(run, When.Done);
        run.To(splash, When.Done, new IsStayTransform { Name = "there" }).To(missed, When.Done);
        missed.To(off, When.Done);
        splash.To(off, IsTapped).To(roll, When.Done);
        roll.To(off, IsTapped).To(again, When.Done, When.Chance(60)).To(off, When.Done);
        again.To(off, When.Done);
        off.To(tidy, When.Done);
        tidy.To(leap.Exit("That was nice"), When.Done);
        return leap;
    }

    /// <summary>Whoever crawls in comes out of the last one that stands in a row.</summary>
    public static PlayDecoRootStateMachine CrawlThrough()
    {
        var crawl = new Machine<PlayDecoRootStateMachine>("crawl through the tunnel");
        var into = crawl.Start("In", Mumble("だれにも みえないニャ", "ひみつの みちニャ…"), Wait(1.2f));
        var gone = crawl.State("Gone", new Mewkin2.VisualScripting.Chara.Hide { Name = "nobody sees it", IsImmediate = false });
        var hide = crawl.State("Hide", Wait(3f, 3f), Mumble("かくれんぼニャ", "しーっ…"));
        var next = crawl.State("On to the next one", new MoveToTransform { Name = "crawl", Target = 0, Speed = 0.9f }, Mumble("まだ つづくニャ！"));
        var leave = crawl.State("Out", new CopyTransform { Name = "crawl out", Target = 1, IsShow = true });
        var there = crawl.State("Here I am", Say("ばあっ！", "でぐちニャ！"), Play(Acts.Of("seq_tunnel_joy", "surprise")));
        into.To(gone, When.Done);
        gone.To(hide, When.Done);
        hide.To(leave, IsTapped)
            .To(next, When.Done, new Mewkin2.VisualScripting.PlayDeco.Deco0046.CheckNext { Name = "another one" })
            .To(leave, When.Done);
        next.To(leave, IsTapped).To(hide, When.Done);
        leave.To(there, When.Done);
        there.To(crawl.Exit("That was the way"), When.Done);
        return crawl;
    }
}
