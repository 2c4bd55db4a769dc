/*
 * Lists the fancies in two tables, declares them as content, and builds the machines of many that
 * stay in one place. Declare goes through both tables and adds an entry for each under the path
 * from PathOf. Simply makes the short form: one state of steps, then Calm down and the exit.
 * Longer fancies join their states themselves, often with Caught as the answer to a tap. What a
 * state starts, such as lying down, snoring or a looping sequence, has to be undone on the ways
 * out of it.
 */
using Authoring.Effects;
using Authoring.Sounds;
using Mewkin2.VisualScripting.Chara;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>What comes to a Mewkin's mind in its free time. A tap brings each of them to an early end.</summary>
sealed partial class Fancies : IContent
{
    /// <summary>
    /// The name goes into the path, so it must not occur twice in the two tables. Entries here are
    /// declared with IsOuting false.
    /// </summary>
    static readonly (string Name, Func<CharaActionStateMachine> Make)[] InPlace =
    [
        ("nap", Nap),
        ("dance", Dance),
        ("stretch", Stretch),
        ("groom", Groom),
        ("tail", ChaseTail),
        ("clouds", WatchClouds),
        ("sneeze", Sneeze),
        ("fish", DreamOfFish),
        ("butterfly", FollowButterfly),
        ("sunbathe", Sunbathe),
        ("guess", GuessTheSardine),
        ("fortune", TellFortune),
        ("exercise", Exercise),
        ("stare", Stare),
    ];

    /// <summary>
    /// Standing in this table is what makes a fancy an outing: Declare looks for the pair of name
    /// and method here.
    /// </summary>
    static readonly (string Name, Func<CharaActionStateMachine> Make)[] Outings =
    [
        ("leaf", ChaseLeaf),
        ("shore", SitByTheShore),
        ("flower", SmellFlower),
        ("idea", HaveAnIdea),
        ("greet", GreetThePlayer),
        ("hop", HopAlong),
        ("friend", MeetFriend),
        ("treasure", HuntTreasure),
        ("sailor", PlaySailor),
        ("leap", Leap),
        ("parade", Parade),
        ("statues", Statues),
        ("hide", HideAndSeek),
        ("slide", Slide),
        ("petals", AskTheFlower),
        ("record", JumpForTheRecord),
        ("janken", PlayJanken),
        ("hopscotch", Hopscotch),
        ("tree", ShakeATree),
        ("heights", CompareHeights),
        ("model", PoseForPhotos),
    ];

    static IEnumerable<(string Name, Func<CharaActionStateMachine> Make)> All => [.. InPlace, .. Outings];

    /// <summary>
    /// The errand and the pocket toys add paths that Declare does not fill. The personality is
    /// declared there but not listed here.
    /// </summary>
    public static IEnumerable<string> Paths => [.. All.Select(fancy => PathOf(fancy.Name)), PuddingErrand.Path, .. PocketToys.Paths];

    public static string PathOf(string name) => $"bht/randomaction/ra_{name}";

    public void Declare(ContentList list)
    {
        // The machine is not made in this loop: make() sits in the lambda and runs when that is
        // called.
        foreach (var (name, make) in All)
            list.Add(
                PathOf(name),
                () => new RandomActionData { Name = name, ActionName = name, MainAI = make(), IsOuting = Outings.Contains((name, make)) });
        // This path has mk_ in it, so PathOf("personality") does not lead here.
        list.Add(
            "bht/randomaction/ra_mk_personality",
            static () => new RandomActionData { Name = "personality", ActionName = "personality", MainAI = ShowPersonality() });
    }

    /// <summary>Most fancies: something to do until it is done, and a moment after it.</summary>
    static CharaActionStateMachine Simply(string name, params UniversalActionParam[] steps)
    {
        // Both ways to the exit calm down, since Caught has a CalmDown of its own. Steps passed in
        // may therefore set a feeling or an effect without clearing it. Caught also stops a
        // sequence that is still playing.
        var fancy = new Machine<CharaActionStateMachine>(name);
        var act = fancy.Start("Do it", steps);
        var end = fancy.Exit("Enough");
        var tidy = fancy.State("Calm down", CalmDown()).To(end, When.Done);
        act.To(Caught(fancy, end), IsTapped).To(tidy, When.Done);
        return fancy;
    }

    /// <summary>The player has seen it! Whatever it was at, it drops.</summary>
    internal static StateMaker Caught(Machine<CharaActionStateMachine> fancy, StateMaker end)
        => fancy.State(
            "Caught", new StopSequence { Name = "drop it" }, CalmDown(), FaceCamera(0.25f), Mew(),
            Say("ニャッ！？", "みてたのニャ？", "なにかニャ？"), Play(Acts.Of("seq_caught", "surprise"))).To(end, When.Done);

    static CharaActionStateMachine Nap()
    {
        // NowAndThen and Silence must be given the same key, or the snoring is not found again.
        const string Snoring = "Snoring";
        var nap = new Machine<CharaActionStateMachine>("nap");
        var lie = nap.Start(
            "Lie down in the sun",
            Spread(FriendEvent.Yawned, 5f, most: 1),
            Pose("SleepStart"),
            Mumble("ぽかぽかニャ…", "ふわぁ…", "ちょっとだけ…"));
        // A tap and the end of the wait wake it differently, but both states clear the effect,
        // silence the snoring and play SleepEnd. A further way out of Sleep has to do the same
        // three things.
        var sleep = nap.State(
            "Sleep", Surround(EffectId.Sleeping), NowAndThen(LifeSounds.Snore, 3.4f, Snoring), Wait(7f, 9f), SleepLightly());
        var startled = nap.State("Wake with a start", CalmDown(), Silence(Snoring), Pose("SleepEnd"), Say("ニャッ！？ ねてないニャ", "おさかな…あれ？"));
        var wake = nap.State("Wake up", CalmDown(), Silence(Snoring), Pose("SleepEnd"), Mumble("よく ねたニャ〜", "いい ゆめ みたニャ"));
        var end = nap.Exit("Up again");
        lie.To(sleep, When.Done);
        sleep.To(startled, IsTapped).To(wake, When.Done);
        startled.To(end, When.Done);
        wake.To(end, When.Done);
        return nap;
    }

    static CharaActionStateMachine Dance()
        => Simply(
            "dance", FaceCamera(), Feel(EmotionID.Onpu), Mumble("ルンルンニャ♪", "ニャンニャカニャン♪"), Spread(FriendEvent.Danced),
            Play(Acts.Of("seq_dance", "dance", 4)));

    static CharaActionStateMachine Stretch() => Simply("stretch", Mumble("のび〜〜…", "うーん、いい きもち"), Play(Acts.Of("seq_stretch", "stretch")));
    static CharaActionStateMachine Groom()
        => Simply("wash its face", Mumble("みだしなみニャ", "あめ ふるかニャ？"), Play(Acts.Of("seq_groom", "groom", 3)));

    /// <summary>
    /// There is no way for a tap here: the spinning leads to the dizziness, and that to Calm down,
    /// which has its effect to clear.
    /// </summary>
    static CharaActionStateMachine ChaseTail()
    {
        var chase = new Machine<CharaActionStateMachine>("chase its tail");
        var spin = chase.Start("Round and round", Play(Acts.Of("seq_tail_chase", "chase_tail")), Mumble("しっぽ、まつニャ！"));
        var dizzy = chase.State(
            "Dizzy", Surround(FancyEffects.Dizzy), Play(Acts.Of("seq_tail_stumble", "stumble", 2)), Mumble("目が まわるニャ…"));
        var tidy = chase.State("Calm down", CalmDown());
        var end = chase.Exit("Enough");
        spin.To(dizzy, When.Done);
        dizzy.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return chase;
    }

    static CharaActionStateMachine WatchClouds()
    {
        var clouds = new Machine<CharaActionStateMachine>("watch the clouds");
        // The loop goes on after this state is done and lasts through Drift along. Calm down
        // therefore begins with StopSequence, and a tap while drifting goes there. From this state
        // a tap goes to Caught, which stops it as well.
        var watch = clouds.Start(
            "Watch",
            Surround(FancyEffects.FishInTheSky),
            Mumble("あの くも、おさかなニャ", "ゆっくり ながれるニャ…"),
            new StartAndLoopSequence
            {
                Name = "stretch, and look up",
                Start = Acts.Of("seq_clouds_begin", "stretch"),
                Loop = Acts.Of("seq_clouds", "gaze"),
            });
        var drift = clouds.State("Drift along", Wait(6f, 5f));
        var tidy = clouds.State("Calm down", new StopSequence { Name = "down again" }, CalmDown());
        var end = clouds.Exit("Enough");
        watch.To(Caught(clouds, end), IsTapped).To(drift, When.Done);
        drift.To(tidy, IsTapped).To(tidy, When.Done);
        tidy.To(end, When.Done);
        return clouds;
    }

    static CharaActionStateMachine Sneeze()
    {
        var sneeze = new Machine<CharaActionStateMachine>("sneeze");
        // The sequence carries the timing. Sound, effect and word belong together at 1.05 seconds,
        // and friends are startled just after, at 1.1. If the sneeze moves within the motion,
        // these four have to move with it.
        var tickle = sneeze.Start("It tickles", Play(Acts.Of("seq_sneeze", "sneeze")
            .At(0.2f, Say("は…は…"))
            .At(1.05f, new PlaySpatialRandomSE { Name = "achoo", RandomSet = ContentBuild.Get<SESet>(LifeSounds.Sneezes) })
            .At(1.05f, Surround(FancyEffects.Achoo))
            .At(1.05f, Say("くしゅんっ！"))
            .At(1.1f, Spread(FriendEvent.Startled, 3.5f))));
        var tidy = sneeze.State("Calm down", CalmDown());
        var end = sneeze.Exit("Better");
        tickle.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return sneeze;
    }

    /// <summary>
    /// It sits while it dreams, so a tap leads to Get up, just as the end of the wait does, and not
    /// to Caught, which has no SitUp.
    /// </summary>
    static CharaActionStateMachine DreamOfFish()
    {
        var dream = new Machine<CharaActionStateMachine>("dream of fish");
        var sit = dream.Start("Sit down", Pose("SitDown"));
        var think = dream.State("Dream", Surround(FancyEffects.ThoughtOfFish), Wait(5f, 4f), Mumble("おさかな…たべたいニャ", "おやつ、まだかニャ"));
        var up = dream.State("Get up", CalmDown(), Pose("SitUp"));
        var end = dream.Exit("Let's see");
        sit.To(think, When.Done);
        think.To(up, IsTapped).To(up, When.Done);
        up.To(end, When.Done);
        return dream;
    }

    /// <summary>
    /// The butterfly stays for the jump, and CalmDown clears it before the wave. A tap counts
    /// during the watching alone.
    /// </summary>
    static CharaActionStateMachine FollowButterfly()
    {
        var follow = new Machine<CharaActionStateMachine>("follow a butterfly");
        var watch = follow.Start(
            "Watch it",
            Surround(FancyEffects.Butterfly),
            Play(Acts.Of("seq_butterfly", "follow", 2)),
            Mumble("ちょうちょニャ！", "ひらひら〜"));
        var grab = follow.State("Got it?", Pose("Jump"));
        var wave = follow.State("Goodbye", CalmDown(), Play(Acts.Of("seq_butterfly_bye", "wave")), Mumble("また きてニャ〜"));
        var end = follow.Exit("There it goes");
        watch.To(Caught(follow, end), IsTapped).To(grab, When.Done);
        grab.To(wave, When.Done);
        wave.To(end, When.Done);
        return follow;
    }

    /// <summary>What exactly, only the Mewkin's own temper knows.</summary>
    static CharaActionStateMachine ShowPersonality()
    {
        // Nothing in this machine writes the key. PlaySequence reads it when the first state runs,
        // so the sequence has to be put there before that.
        const string act = "Seq";
        var show = new Machine<CharaActionStateMachine>("show its personality").Given(act);
        var play = show.Start("Be itself", new PlaySequence { Name = "itself" }.Reads(p => p.Sequence, act));
        var tidy = show.State("Calm down", CalmDown());
        var end = show.Exit("Enough");
        play.To(Caught(show, end), IsTapped).To(tidy, When.Done);
        tidy.To(end, When.Done);
        return show;
    }
}
