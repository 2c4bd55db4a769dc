using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Communication;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;
using static Mewkin2.VisualScripting.Chara.LotFreeAction;

namespace Authoring.Behaviours;

/// <summary>What a Mewkin does as long as nobody wants anything: it strolls about, and now and then something comes to its mind.</summary>
sealed class FreeTime : IContent
{
    public const string Path = "bht/free/stm_mk_free", NpcPath = "bht/free/stm_npc_free";

    /// <summary>The game's code sets it.</summary>
    const string StepAside = "MoveImmediate";

    /// <summary>What was drawn.</summary>
    const string Choice = "MoveType";

    public void Declare(ContentList list)
    {
        list.Add(Path, Roam);
        list.Add(NpcPath, StandBy);
    }

    static CommonRootStateMachine Roam()
    {
        var free = new Machine<CommonRootStateMachine>("mewkin-free");
        var rest = free.Start("Look around", Wait(0.6f, 3f));
        var decide = free.State("What now?", new LotFreeAction
        {
            Name = "decide",
            FreeActionDatas =
            [
                new() { Type = FreeActionType.RandomWalk, Value = 46 },
                new() { Type = FreeActionType.RandomAction, Value = 30 },
                new() { Type = FreeActionType.Deco, Value = 11 },
                new() { Type = FreeActionType.Facility, Value = 8 }, new() { Type = FreeActionType.Communication, Value = 3 },
            ],
        });
        var stroll = free.State("Stroll", Stroll(0.8f, 3, 9));
        var hurry = free.State("Hurry", Stroll(1.5f, 4, 8));
        var fancy = free.State("Follow a fancy", new RandomAction { Name = "fancy", Probability = 16, Personality = 4 });
        var meeting = Amuse(free, decide, rest);
        // Everybody wants to be the first to say hello.
        var run = free.State("Run to the player", new VisitSight
        {
            Name = "player", Kind = VisitSight.Sight.Limelight, Radius = 40f, Speed = 2.2f,
        });
        var hello = free.State("Hello", FaceCamera(), Hello, Play(Acts.Of("seq_free_hello", "wave")));
        StateMaker[] idle = [rest, stroll, hurry];
        var meet = MeetFriends(free, idle, rest, meeting);
        Share(free, idle, rest);
        JoinGames(free, idle, rest, meet);
        var after = GiveWay(free, idle, rest);
        // Somebody is watching. It looks back for a moment, over its shoulder if need be.
        var glance = free.State(
            "Look at the player", new LookAtCameraStart { Name = "look", Duration = 0.4f, Axis = Axis.Pitch | Axis.Yaw },
            Wait(1.4f, 2f));
        var away = free.State("Look away", new LookAtCharaEnd { Name = "look away" });
        glance.To(away, When.Done);
        away.To(decide, When.Done);
        after.To(away, When.Done);
        // Each has little ways of its own to pass the time.
        var ways = free.State("Pass the time", new PlayRandomSequence
        {
            Name = "some little thing",
            SequenceGroup = Dressing.AnyOf("free_ways", "nod", "groom", "gaze", "sniff"),
        });
        ways.To(rest, When.Done);
        rest.To(run, new PlayerArrives { Name = "player arrives" })
            .To(glance, When.Done, When.Chance(22))
            .To(ways, When.Done, When.Chance(12))
            .To(decide, When.Done);
        run.To(hello, When.Done);
        hello.To(rest, When.Done);
        // Only visitors do, and only when there are enough of them.
        var home = free.State("Go home", new MoveExit { Name = "leave" });
        home.To(rest, When.Done);
        decide.To(fancy, Is(Choice, (int)FreeActionType.RandomAction)).To(home, When.Chance(8)).To(hurry, When.Chance(15))
            .To(stroll, When.Done);
        // Whoever comes by something that is free to play with can't always resist.
        var look = free.State(
            "What is this?", new SearchDecoAround { Name = "try it", Radius = 2.2f, CantPlayDecoKey = "IsNothingThere" },
            Wait(0.5f));
        look.To(rest, When.Done);
        stroll.To(look, When.Done, When.Chance(12)).To(rest, When.Done);
        hurry.To(rest, When.Done);
        fancy.To(rest, When.Done);
        return free;
    }

    static UniversalActionParam Hello => new Greet
    {
        Name = "greet",
        Always =
        [
            "やっほーニャ！", "まってたニャ〜！", "あそぼニャ！", "あしおとで わかったニャ", "ちょうど ひまに なったニャ", "なにも してないニャ！", "いま、うわさしてたニャ", "となり、あたためといたニャ",
            "ぼくが いちばんニャ！", "しっぽが さきに きづいたニャ", "てを ふったの、みえたニャ？", "いい ところに きたニャ！",
        ],
        Morning = ["おはようニャ！ …ねぐせニャ？", "あさから いい日ニャ", "パンと どっちが はやいニャ？", "おはようの 1ばんのりニャ！"],
        Noon = ["おひさまも きてるニャ", "おやつに まにあったニャ！", "おはようニャ。…おひるニャ？"],
        Evening = ["おはようニャ。…ゆうがたニャ？", "かげが ながい じかんニャ", "ゆうひ、まだ あるニャ！"],
        Night = ["しーっ…うれしいニャ", "まだ おきてたニャ？", "あくび、がまんしてたニャ", "もう すこし おきてるニャ", "ゆめかと おもったニャ"],
        Missed = ["ひさしぶりニャ！ おぼえてるニャ！", "おかえりニャ〜〜！", "ひげが のびちゃったニャ", "ずっと てを ふってたニャ"],
    };

    /// <summary>A friend calls, comes over, and both are happy about it.</summary>
    /// <param name="invited">Where it follows an invitation.</param>
    /// <returns>Where they meet.</returns>
    static StateMaker MeetFriends(Machine<CommonRootStateMachine> free, StateMaker[] idle, StateMaker rest, StateMaker invited)
    {
        var wait = free.State(
            "Wait for a friend",
            FaceFriend(),
            new ChangeLoopAnimation { Name = "tap a foot", Clip = Acts.Motion("wait") },
            Mumble("ニャ？", "なになに？"),
            Wait(8f));
        var meet = free.State(
            "Meet", FaceFriend(), LookAt(BlackboardKey.Target), Feel(EmotionID.Heart), Play(Acts.Of("seq_free_meet", "joy", 2)));
        var tidy = free.State("See you", CalmDown(), LookAway(), new ResetLoopAnimation { Name = "stand as usual" });

        // Whoever is called again is still needed.
        var stay = free.State("Called again", FaceFriend());
        var bide = free.State("Stay a little longer", Wait(8f));
        wait.To(meet, When.Event(FriendEvent.Met)).To(stay, When.Event(FriendEvent.Called)).To(tidy, When.Done);
        stay.To(bide, When.Done);
        bide.To(meet, When.Event(FriendEvent.Met)).To(stay, When.Event(FriendEvent.Called)).To(tidy, When.Done);
        meet.To(tidy, When.Done);
        tidy.To(rest, When.Done);
        foreach (var state in idle)
            state.To(wait, When.Event(FriendEvent.Called)).To(invited, When.Event(FriendEvent.Invited));
        return meet;
    }

    /// <summary>Something big comes along the path, and has right of way.</summary>
    /// <returns>Where it looks after the mail.</returns>
    static StateMaker GiveWay(Machine<CommonRootStateMachine> free, StateMaker[] idle, StateMaker rest)
    {
        var aside = free.State("Step aside", Write(StepAside, false), Mumble("おっとニャ", "どうぞニャ〜"), Stroll(1.7f, 2, 3));
        var after = free.State(
            "Look after it", new RotationToTransform { Name = "turn round" }.Reads(static p => p.Target, BlackboardKey.Passer),
            new LookAtTransformStart { Name = "look after it", Axis = Axis.Pitch | Axis.Yaw }
                .Reads(static p => p.Target, BlackboardKey.Passer),
            Mumble("おてがみ、あるニャ？", "いってらっしゃいニャ！", "のせてほしいニャ〜"), Play(Acts.Of("seq_free_mail", "wave")), Wait(1));
        aside.To(after, When.Done, When.Exists(BlackboardKey.Passer), When.Chance(60)).To(rest, When.Done);
        foreach (var state in idle)
            state.To(aside, When.True(StepAside));
        return after;
    }

    /// <summary>A loud sneeze, a dance and a yawn are never one Mewkin's own affair.</summary>
    static void Share(Machine<CommonRootStateMachine> free, StateMaker[] idle, StateMaker rest)
    {
        var startled = free.State("What was that?", Feel(EmotionID.Surprise), Play(Acts.Of("seq_free_startled", "surprise")));
        var bless = free.State("Bless you", FaceFriend(), CalmDown(), Mumble("おだいじにニャ", "びっくりしたニャ！"), Wait(1.2f));
        var dance = free.State("Dance along", FaceCamera(), Feel(EmotionID.Onpu), Play(Acts.Of("seq_free_dance", "dance", 3)));
        var breathless = free.State("What a dance", CalmDown(), Mumble("たのしいニャ！", "もう いっかいニャ！"), Wait(1.2f));

        // Nobody stands about after a dance: there is something to play with, or it thinks of something.
        var mood = free.State("Still in the mood", Fancies.Run(
            "go on playing",
            Branch.First(new Mewkin2.BT.Chara.SearchDecoAround { Radius = 3 }, new Mewkin2.BT.Chara.RandomSleep { Probability = 40 })));
        // It goes on from one to the next, until somebody can hold it back.
        var yawn = free.State("Yawn", Say("ふわぁ…", "ふわわぁ…"), Play(Acts.Of("seq_free_yawn", "stretch")));
        var pass = free.State("It is catching", Spread(FriendEvent.Yawned, 5f, most: 1));
        // From above, friends fall as well.
        var above = free.State("Where from?", FaceFriend(), Feel(EmotionID.Surprise), Play(Acts.Of("seq_free_above", "surprise")));
        var welcome = free.State(
            "Nice to see you",
            CalmDown(),
            Say("わっ、とんできたニャ！", "そらから ともだちニャ！", "だいじょうぶニャ？"),
            Play(Acts.Of("seq_free_welcome", "clap", 2)));
        above.To(welcome, When.Done);
        welcome.To(rest, When.Done);
        startled.To(bless, When.Done);
        bless.To(rest, When.Done);
        dance.To(breathless, When.Done);
        breathless.To(mood, When.Done);
        mood.To(rest, When.Done);
        yawn.To(pass, When.Done, When.Chance(70)).To(rest, When.Done);
        pass.To(rest, When.Done);
        foreach (var state in idle)
            state.To(above, When.Event(FriendEvent.Landed))
                .To(startled, When.Event(FriendEvent.Startled))
                .To(dance, When.Event(FriendEvent.Danced))
                .To(yawn, When.Event(FriendEvent.Yawned));
    }

    /// <summary>Nobody has to be asked twice.</summary>
    /// <param name="meet">How one is found.</param>
    static void JoinGames(Machine<CommonRootStateMachine> free, StateMaker[] idle, StateMaker rest, StateMaker meet)
    {
        var leap = free.State("I can do that", Say("ぼくもニャ！", "みててニャ！"), Fancies.HighJump(times: 1));
        var line = free.State("Fall in", FaceFriend(), Mumble("ぼくもニャ！"), new WaitCheckForward
        {
            Name = "keep distance", Distance = 0.9f, TimeOut = 2.5f,
        });
        var march = free.State("March along", Feel(EmotionID.Onpu), Fancies.March(6));
        var halt = free.State("Halt", new AbortRandomWalk { Name = "halt" }, CalmDown());
        var freeze = free.State("Freeze", new MovePause { Name = "freeze" }, new PauseSequence { Name = "freeze" }, Wait(2.2f));
        var laugh = free.State(
            "Go on",
            new MoveResume { Name = "go on" },
            new ResumeSequence { Name = "go on" },
            Mumble("うごいちゃったニャ…", "セーフニャ！"),
            Play(Acts.Of("seq_free_thaw", "joy")));
        var hide = free.State("Hide", Say("かくれるニャ！"), Surround(EffectId.MewkinWarp), Fancies.SlipAway());
        var wait = free.State("Not a sound", CalmDown(), Mumble("しーっ…"), Wait(9f));
        leap.To(rest, When.Done);
        line.To(march, When.Done);
        march.To(halt, When.Done);
        halt.To(rest, When.Done);
        freeze.To(laugh, When.Done);
        laugh.To(rest, When.Done);
        hide.To(wait, When.Done);
        wait.To(meet, When.Event(FriendEvent.Met)).To(rest, When.Done);
        foreach (var state in idle)
            state.To(leap, When.Event(FriendEvent.Leapt))
                .To(line, When.Event(FriendEvent.Marched))
                .To(freeze, When.Event(FriendEvent.Froze))
                .To(hide, When.Event(FriendEvent.Hid));
    }

    /// <summary>What there is on the island to do: things to play with, houses to cheer at, friends to sit down with.</summary>
    /// <returns>Where it meets a friend.</returns>
    static StateMaker Amuse(Machine<CommonRootStateMachine> free, StateMaker decide, StateMaker rest)
    {
        const string next = "NextAction", over = "IsOver", pace = "Pace";
        const int goThere = 1, waitThere = 2;
        var toy = free.State("Something to play with?", Write(pace, 1.5f), new LotteryPlayDeco
        {
            Name = "choose", NextAction = next, WaitPercent = 60,
        });
        var play = free.State("Off to play", Wait(2f));
        var queue = free.State("Wait in line", Mumble("つぎ、ぼくの ばんニャ", "まだかニャ〜？", "じゅんばん、じゅんばん"), new WaitPlayDeco
        {
            Name = "wait", IsEndWait = over, MoveSpeed = pace,
        });
        var house = free.State("Who is working?", Write(pace, 1.2f), new LotteryMoveToFacility { Name = "choose", NextAction = next });
        var cheer = free.State("Cheer", new RootingFacility { Name = "cheer", IsEndRooting = over, MoveSpeed = pace });
        var meet = free.State("Sit down with a friend", new StartCommunication
        {
            Name = "meet", SpecialPercent = 40f, CommonActionPercent = 60f,
        });
        decide.To(toy, Is(Choice, (int)FreeActionType.Deco)).To(house, Is(Choice, (int)FreeActionType.Facility))
            .To(meet, Is(Choice, (int)FreeActionType.Communication));
        toy.To(play, When.Done, Is(next, goThere)).To(queue, When.Done, Is(next, waitThere)).To(rest, When.Done);
        house.To(cheer, When.Done, Is(next, goThere)).To(rest, When.Done);
        foreach (var end in (StateMaker[])[play, queue, cheer, meet])
            end.To(rest, When.Done);
        return meet;
    }

    /// <summary>Those who have a place of their own greet from there.</summary>
    static CommonRootStateMachine StandBy()
    {
        var free = new Machine<CommonRootStateMachine>("npc-free");
        var stand = free.Start("Stand by", Wait(7f, 9f));
        var wave = free.State("Wave", Play(Acts.Of("seq_npc_wave", "wave")));
        var gaze = free.State("Watch the clouds", Play(Acts.Of("seq_npc_gaze", "gaze")));
        var stretch = free.State("Stretch", Play(Acts.Of("seq_npc_stretch", "stretch")));
        stand.To(wave, When.Done, When.Chance(40)).To(gaze, When.Done, When.Chance(50)).To(stretch, When.Done);
        wave.To(stand, When.Done);
        gaze.To(stand, When.Done);
        stretch.To(stand, When.Done);
        return free;
    }
}
