using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Vorneth.BT;
using Vorneth.BT.BlackboardBehaviours;
using Vorneth.BT.CompositeConditionalBehaviours;
using Vorneth.BT.Decorators;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

// Those in which chance has a word.
sealed partial class Fancies
{
    /// <summary>"It likes me, it likes me not." Should the flower say no, there was one more petal.</summary>
    static CharaActionStateMachine AskTheFlower()
    {
        const string found = "FlowerFound", petals = "Petals", likes = "IsLiked", fresh = "Fresh";
        var ask = new Machine<CharaActionStateMachine>("ask the flower").Given(petals, likes);
        var look = ask.Start("Which one knows?", new VisitSight
        {
            Name = "flower", Names = ["tulips", "sunflower"], Radius = 7f, Found = found,
        });
        var count = ask.State(
            "Begin",
            new RandomRangeInt { Name = "petals", Target = petals, Min = 3, Max = 5 },
            Write(likes, false),
            Say("おはなさん、おしえてニャ…"),
            Play(Acts.Of("seq_petals_bow", "bow")));
        var remember = ask.State("So many", new Save { Name = "as it was", Target = fresh });
        var pluck = ask.State(
            "One petal",
            new OperationReverseBool { Name = "the other answer", Target = likes }.Reads(static p => p.Value, likes),
            Add(petals, -1),
            Play(Acts.Of("seq_petals_pluck", "offer")));
        var yes = ask.State("Yes", Say("…すき"), Wait(0.7f));
        var no = ask.State("No", Say("…きらい"), Wait(0.7f));
        var joy = ask.State(
            "I knew it", Feel(EmotionID.Heart), Mew(), Say("すきニャ〜〜！！", "しってたニャ♪"), Play(Acts.Of("seq_petals_joy", "joy", 2)));
        var cheat = ask.State(
            "That didn't count",
            FaceCamera(),
            Say("…いまの なしニャ", "もう いちまい あったニャ"),
            Play(Acts.Of("seq_petals_cheat", "pause_shy")));
        var anew = ask.State("From the start", new Load { Name = "as it was", Target = fresh });
        var more = ask.State("And one more", Add(petals, 1));
        var tidy = ask.State("Calm down", CalmDown());
        var end = ask.Exit("Thank you, flower");
        look.To(count, When.Done, When.True(found)).To(end, When.Done);
        count.To(remember, When.Done);
        remember.To(pluck, When.Done);
        pluck.To(yes, When.Done, When.True(likes)).To(no, When.Done);
        yes.To(tidy, IsTapped).To(pluck, When.Done, Left()).To(joy, When.Done);
        no.To(tidy, IsTapped).To(pluck, When.Done, Left()).To(cheat, When.Done);
        cheat.To(anew, When.Done);
        anew.To(more, When.Done);
        more.To(pluck, When.Done);
        joy.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return ask;

        static UniversalConditionParam Left()
            => new IntGreaterThanConditionParam { Name = "petals left" }.Reads(static p => p.Value1, petals);
    }

    /// <summary>The whiskers know what the day will bring. They have never been wrong about lunch.</summary>
    static CharaActionStateMachine TellFortune()
    {
        const string luck = "Luck", pause = "Pause", lucky = "Lucky", shout = "Shout", fish = "おさかな", nap = "おひるね", pudding = "プリン";
        const int great = 2, good = 1;
        var tell = new Machine<CharaActionStateMachine>("tell the fortune").Given(lucky);
        var feel = tell.Start(
            "Feel the whiskers",
            FaceCamera(),
            Say("ひげで うらなうニャ…", "きょうの うんせいニャ…"),
            Write(fish, true),
            Write(nap, true),
            new RandomBoolPercent { Name = "a rare thing", Target = pudding, TruePercent = 35 },
            new RandomIntPercent
            {
                Name = "how lucky?",
                Target = luck,
                Table = [new() { Num = great, Percent = 20 }, new() { Num = good, Percent = 60 }, new() { Num = 0, Percent = 20 }],
            },
            new RandomFloatPercent
            {
                Name = "clear or cloudy?",
                Target = pause,
                Table = [new() { Num = 0.3f, Percent = 70 }, new() { Num = 1.8f, Percent = 30 }],
            }, Play(Acts.Of("seq_fortune_feel", "groom", 2)));
        var see = tell.State(
            "It comes",
            Feel(EmotionID.Hirameki),
            new RandomStringKey { Name = "what helps today", KeyList = [fish, nap, pudding], Target = lucky },
            new WaitActionParam { Name = "clearer" }.Reads(static p => p.Duration, pause));
        var best = tell.State("The best", CalmDown(), Say("だいきちニャ〜！！"), Play(Acts.Of("seq_fortune_best", "joy", 2)));
        var fine = tell.State("Fine", CalmDown(), Say("きちニャ！ いい日ニャ"), Play(Acts.Of("seq_fortune_fine", "nod", 2)));
        var odd = tell.State("Hm", CalmDown(), Say("…ひげが ねてるニャ"), Play(Acts.Of("seq_fortune_odd", "pause_curious")));
        var hint = tell.State(
            "What helps",
            new StringFormat { Name = "what helps", Target = shout, Text = "ラッキーは {0}ニャ！", ArgsKeys = [lucky] },
            new Say { Name = "what helps" }.Reads(static p => p.Text, shout),
            Play(Acts.Of("seq_fortune_hint", "salute")));
        var hungry = tell.State(
            "Now it wants one",
            Feel(EmotionID.Heart),
            Say("…たべたく なってきたニャ"),
            Play(Acts.Of("seq_fortune_hungry", "pause_dreamy")));
        var tidy = tell.State("Calm down", CalmDown());
        feel.To(tidy, IsTapped).To(see, When.Done);
        see.To(best, When.Done, Is(luck, great)).To(fine, When.Done, Is(luck, good)).To(odd, When.Done);
        foreach (var answer in (StateMaker[])[best, fine, odd])
            answer.To(tidy, IsTapped).To(hint, When.Done);
        hint.To(hungry, When.Done, new Mewkin2.VisualScripting.Common.Conditinal.EqualString { Name = "pudding", Value2 = pudding }
            .Reads(static p => p.Value1, lucky)).To(tidy, When.Done);
        hungry.To(tidy, When.Done);
        tidy.To(tell.Exit("So it is"), When.Done);
        return tell;
    }

    /// <summary>Three tries, a tape measure that only the Mewkin can see, and a record.</summary>
    static CharaActionStateMachine JumpForTheRecord()
    {
        const string tries = "Tries", best = "Best", height = "Height", inches = "Centimetres", shout = "Shout";
        const float Low = 0.7f, Great = 1.25f;
        var jump = new Machine<CharaActionStateMachine>("jump for the record").Given(tries, best);
        var ready = jump.Start(
            "Ready", FaceCamera(), Write(best, 0f), Write(tries, 0), Say("しんきろくに ちょうせんニャ！", "みんな、みててニャ！"),
            Play(Acts.Of("seq_record_ready", "stretch")));
        var off = jump.State(
            "Off",
            Add(tries, 1),
            new RandomRangeFloat { Name = "as high as it goes", Target = height, Min = 0.5f, Max = 1.5f },
            Mumble("それっ！", "とりゃっ！"));
        var fly = jump.State("Fly", new ExecuteBehaviourTreeParam
        {
            Name = "jump",
            Tree = Tree<Mewkin2.SubBehaviourTree>(
                "one jump",
                First(Reads(new Mewkin2.BT.Chara.RandomJump { DistanceMin = 2, DistanceMax = 3 }, "HeightMin", height), Do(Pose("Jump")))),
        });
        var measure = jump.State("Measure", new OperationCalcFloat
        {
            Name = "in centimetres", Target = inches, Operator = "*", Value2 = 100,
        }.Reads(static p => p.Value1, height), Wait(0.1f));
        var read = jump.State("Read the tape", new CastFloatToInt { Name = "without the rest", Target = inches }, Wait(0.1f));
        var tell = jump.State(
            "Tell",
            new StringFormat { Name = "so high", Target = shout, Text = "{0}センチニャ！", ArgsKeys = [inches] },
            new Say { Name = "so high" }.Reads(static p => p.Text, shout),
            Play(Acts.Of("seq_record_nod", "nod")));
        var record = jump.State(
            "A record",
            new WriteFloatActionParam { Name = "best", Target = best }.Reads(static p => p.Value, height),
            Feel(EmotionID.Kira),
            Say("しんきろくニャ！"),
            Play(Acts.Of("seq_record_joy", "joy")));
        var flop = jump.State(
            "Hardly off the ground",
            Feel(EmotionID.Ase2),
            Say("…いまのは じゅんびうんどうニャ"),
            Play(Acts.Of("seq_record_flop", "stumble")));
        var next = jump.State("Next try", CalmDown());
        var proud = jump.State(
            "A hero", FaceCamera(), Spread(FriendEvent.Leapt, 6f, most: 2), Say("しまの チャンピオンニャ！"),
            Play(Acts.Of("seq_record_proud", "pause_proud", 2)));
        var modest = jump.State(
            "Tomorrow, then", FaceCamera(), Say("あしたは もっと とぶニャ", "しっぽが おもかったニャ"), Play(Acts.Of("seq_record_bow", "bow")));
        var end = jump.Exit("Enough");
        ready.To(off, When.Done);
        off.To(fly, When.Done);
        fly.To(measure, When.Done);
        measure.To(read, When.Done);
        read.To(tell, When.Done);
        tell.To(flop, When.Done, new FloatLessThanConditionParam { Name = "too low", Value2 = Low }.Reads(static p => p.Value1, height))
            .To(record, When.Done, new FloatGreaterThanConditionParam { Name = "better than before" }
                .Reads(static p => p.Value1, height).Reads(static p => p.Value2, best)).To(next, When.Done);
        foreach (var result in (StateMaker[])[record, flop])
            result.To(next, When.Done);
        next.To(end, IsTapped)
            .To(off, When.Done, new IntLessThanConditionParam { Name = "not the last try", Value2 = 3 }.Reads(static p => p.Value1, tries))
            .To(proud, When.Done, new FloatGreaterThanOrEqualConditionParam { Name = "great", Value2 = Great }
                .Reads(static p => p.Value1, best)).To(modest, When.Done);
        proud.To(end, When.Done);
        modest.To(end, When.Done);
        return jump;
    }

    /// <summary>Rock, paper, scissors with a friend. After each draw it goes faster, until nobody can follow.</summary>
    static CharaActionStateMachine PlayJanken()
    {
        const string won = "HasWon";
        var game = new Machine<CharaActionStateMachine>("rock, paper, scissors").Given(won);
        var ask = game.Start("Who plays?", new FindFriend { Name = "find" });
        var call = game.State(
            "Come on", FaceFriend(), Tell(FriendEvent.Called), Say("じゃんけん するニャ！"), Play(Acts.Of("seq_janken_call", "wave")));
        var go = game.State("Go there", new VisitSight { Name = "friend", Kind = VisitSight.Sight.Friend, Speed = 1.4f });
        var play = game.State(
            "Play",
            FaceFriend(),
            Tell(FriendEvent.Called),
            LookAt(BlackboardKey.Target),
            new ExecuteBehaviourTreeParam { Name = "until somebody wins", Tree = UntilSomebodyWins(won) });
        var joy = game.State(
            "Won", Tell(FriendEvent.Met), Feel(EmotionID.Kira), Say("かったニャ！ おやつ もらうニャ", "つよいニャ！"),
            Play(Acts.Of("seq_janken_joy", "joy", 2)));
        var lost = game.State(
            "Lost",
            Tell(FriendEvent.Met),
            Feel(EmotionID.Gakkari),
            Say("まけたニャ… もう いっかい！", "いまのは れんしゅうニャ"),
            Play(Acts.Of("seq_janken_lost", "pause_shy")));
        var tidy = game.State("Calm down", CalmDown(), LookAway());
        var end = game.Exit("Enough");
        ask.To(call, When.Exists(BlackboardKey.Target)).To(end, When.Done);
        call.To(tidy, IsTapped).To(go, When.Done);
        go.To(tidy, IsTapped).To(play, When.Done);
        play.To(tidy, IsTapped).To(joy, When.Done, When.True(won)).To(lost, When.Done);
        joy.To(tidy, When.Done);
        lost.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return game;
    }

    static Mewkin2.SubBehaviourTree UntilSomebodyWins(string won)
    {
        const string hand = "Hand", theirs = "Theirs", lead = "Lead", call = "Call", pause = "Pause";
        const int rock = 0, scissors = 1;
        var draw = InOrder(
            new WriteStringTaskParam { Target = call, Value = "あいこで しょっ！" },
            Do(new OperationCalcFloat { Name = "faster", Target = pause, Operator = "*", Value2 = 0.7f }
                .Reads(static p => p.Value1, pause)));
        return Tree<Mewkin2.SubBehaviourTree>("rock, paper, scissors", InOrder(
            new WriteBoolTaskParam { Target = won, Value = false },
            new WriteFloatTaskParam { Target = pause, Value = 1.1f },
            new WriteStringTaskParam { Target = call, Value = "さいしょは ぐー！" },
            new RepeatUntilSuccessParam
            {
                Child = InOrder(
                    Do(new Say { Name = "call" }.Reads(static p => p.Text, call)), Do(Play(Acts.Of("seq_janken_shake", "nod"))),
                    Do(new RandomRangeInt { Name = "mine", Target = hand, Max = 2 }),
                    Do(new RandomRangeInt { Name = "yours", Target = theirs, Max = 2 }),
                    First(If(Equal(hand, rock), Do(Say("グーニャ！"))), If(Equal(hand, scissors), Do(Say("チョキニャ！"))), Do(Say("パーニャ！"))),
                    Do(Play(Acts.Of("seq_janken_show", "offer"))),
                    Do(new WaitActionParam { Name = "who has won?" }.Reads(static p => p.Duration, pause)),
                    Do(new OperationCalcInt { Name = "who leads?", Target = lead, Operator = "-" }
                        .Reads(static p => p.Value1, hand).Reads(static p => p.Value2, theirs)),
                    First(
                        If(
                            Reads(new FloatLessThanConditionalParam { Name = "too fast", Value2 = 0.45f }, "Value1", pause),
                            Do(Say("はやすぎて みえないニャ〜！"))),
                        If(Equal(lead, 0), new ForceFailureParam { Child = draw }),
                        // Each hand beats the one after it, and the last one beats the first.
                        If(new OrConditionParam { Children = [Equal(lead, -1), Equal(lead, 2)] }, new WriteBoolTaskParam
                        {
                            Target = won, Value = true,
                        }),
                        new WriteBoolTaskParam { Target = won, Value = false })),
            }));

        static ConditionalParam Equal(string key, int value) => Reads(new IntEqualConditionalParam { Value2 = value }, "Value1", key);
    }
}
