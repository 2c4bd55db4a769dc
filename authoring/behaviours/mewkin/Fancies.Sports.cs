/*
 * Builds the games and exercises whose main part is a behaviour tree inside one state. Run wraps
 * the tree as a step; the tree draws, counts and repeats, and the machine goes on when it ends.
 * Results come back through blackboard keys, as when IsSpent or HasLaughed chooses the next state.
 * InOrder stops at a failure, First takes the first branch that succeeds, and AnyOf tries its
 * branches in random order. Counting loops without a fixed number of rounds end by failing, so
 * ForceSuccess stands around them to let the rest follow.
 */
using Authoring.Effects;
using Authoring.Sounds;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Vorneth.BT;
using Vorneth.BT.BlackboardBehaviours;
using Vorneth.BT.Decorators;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.BT.MethodBehaviours;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

// What keeps a Mewkin in shape. Round is a shape.
sealed partial class Fancies
{
    internal static UniversalActionParam Run(string name, BehaviourParam tree)
        => new ExecuteBehaviourTreeParam { Name = name, Tree = Tree<Mewkin2.SubBehaviourTree>(name, tree) };

    /// <summary>Four exercises, none of them twice. Few get to the end.</summary>
    static CharaActionStateMachine Exercise()
    {
        const string done = "Done", count = "Count", breath = "Breath", move = "Move", isSpent = "IsSpent";
        (string Motion, string Call)[] all = [("stretch", "うでを のばして〜"), ("hop", "いち、に、ぴょん！"), ("bow", "まえに まげて〜"), ("twirl", "しっぽの うんどう！")];
        var gym = new Machine<CharaActionStateMachine>("exercise").Given(isSpent);
        var call = gym.Start(
            "Line up",
            FaceCamera(),
            Say("ねこたいそう、だいいちニャ！"),
            new RandomRangeInt { Name = "so much breath", Target = breath, Min = 2, Max = all.Length + 1 },
            Play(Acts.Of("seq_gym_salute", "salute")));
        // Up to four rounds with one exercise in each. Choose fails for one that is done, so AnyOf
        // goes on to another. The sequence loops, so the wait gives it 2.4 seconds and
        // StopSequence ends it. With a Breath of 2, Count reaches it in the second round: IsSpent
        // is written and the abort ends the tree. Count gets no higher than 4, so it takes a
        // Breath of 5 to come through unspent.
        var work = gym.State("One after the other", Run("exercises", Again(InOrder(
            AnyOf([.. all.Select((exercise, i) => Choose(1 << i, exercise.Motion, exercise.Call))]),
            Reads(new Mewkin2.BT.Chara.LoopSequence(), "Sequence", move),
            new WaitParam { Duration = 2.4f },
            new Mewkin2.BT.Chara.StopSequence(),
            Do(Add(count, 1)),
            Perhaps(
                Reads(Reads(new IntGreaterThanOrEqualConditionalParam { Name = "out of breath" }, "Value1", count), "Value2", breath),
                InOrder(Do(Write(isSpent, true)), new AbortParam()))), all.Length)));
        // It lies down here, so the way on leads through Up with its SleepEnd. A tap counts from
        // the doze on.
        var flop = gym.State("That will do", Say("つぎは… ねる うんどうニャ", "つづきは らいねんニャ…"), Pose("SleepStart"));
        var doze = gym.State("The best exercise", Surround(EffectId.Sleeping), Wait(3f));
        var up = gym.State("Up", CalmDown(), Pose("SleepEnd"));
        var proud = gym.State("All of it", Feel(EmotionID.Kira), Say("ぜんぶ できたニャ！ おやつニャ！"), Play(Acts.Of("seq_gym_proud", "pause_proud")));
        var tidy = gym.State("Calm down", CalmDown());
        var end = gym.Exit("Fit");
        call.To(work, When.Done);
        work.To(Caught(gym, end), IsTapped).To(flop, When.Done, When.True(isSpent)).To(proud, When.Done);
        flop.To(doze, When.Done);
        doze.To(up, IsTapped).To(up, When.Done);
        up.To(end, When.Done);
        proud.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return gym;

        // The bits are 1, 2, 4 and 8. Adding one works as setting it because the test has shown
        // that it is missing: after stretch and bow, Done is 1 + 4 = 5, and both are refused from
        // then on. Move hands the chosen sequence to LoopSequence.
        static BehaviourParam Choose(int bit, string motion, string words)
            => If(Reads(new IntHasBitFlagConditionalParam { Name = "not yet", Value2 = bit, Reverse = true }, "Value1", done),
                InOrder(
                    Do(Add(done, bit)),
                    new WriteEngineObjectTaskParam { Target = move, Value = Acts.Of($"seq_gym_{motion}", motion).Make() },
                    Do(Say(words))));
    }

    /// <summary>Over squares that only the Mewkin sees. Each bit of a number is one of them: on one foot, or on both.</summary>
    static CharaActionStateMachine Hopscotch()
    {
        // Numbers from 16 to 31 have five binary digits, so there are five squares. The lowest bit
        // is hopped first, then halving brings up the next: 22, or 10110, goes to 11, 5, 2, 1 and
        // 0, which makes one foot, both, both, one, both. The top bit is set, so the last square
        // is for both feet. At 0 the If fails and ends the loop.
        const string squares = "Squares";
        return Simply(
            "hopscotch", new RandomRangeInt { Name = "draw the squares", Target = squares, Min = 0b10000, Max = 0b11111 },
            Run("hop through", InOrder(
                Do(Say("けんけんぱ、するニャ")), new WaitParam { Duration = 1.2f },
                new ForceSuccessParam
                {
                    Child = Again(If(Reads(new IntNotEqualConditionalParam { Name = "squares left" }, "Value1", squares), InOrder(
                        First(If(
                            Reads(new IntHasBitFlagConditionalParam { Name = "both feet", Value2 = 1 }, "Value1", squares),
                            Square("ぱっ！", 0.55f)), Square("けん", 0.2f)),
                        Do(new OperationCalcInt { Name = "the next one", Target = squares, Operator = "/", Value2 = 2 }
                            .Reads(static p => p.Value1, squares))))),
                },
                Do(FaceCamera()), Do(Say("あがりニャ！", "あしが 4ほんで よかったニャ")), Do(Play(Acts.Of("seq_hopscotch_home", "joy"))))));

        static BehaviourParam Square(string word, float height) => InOrder(
            Do(Say(word)),
            new Mewkin2.BT.Chara.RandomJump { DistanceMin = 1, DistanceMax = 1, HeightMin = height },
            new WaitParam { Duration = 0.25f });
    }

    /// <summary>There might be something up there. There are leaves.</summary>
    static CharaActionStateMachine ShakeATree()
    {
        // Pushes counts from zero and is compared with less than or equal, so there is one push
        // more than Will says: a Will of 1 gives two, a Will of 2 gives three.
        const string tree = "Tree", pushes = "Pushes", will = "Will";
        // Which tree to shake is not known until one is found, so the receiver is bound to the
        // Tree key where this is used.
        var shake = new MethodTaskParam
        {
            Name = "it sways",
            Method = new MethodHandle(typeof(SkinObjectTapAction), nameof(SkinObjectTapAction.Shake)),
        };
        // Without a tree the If fails and the behaviour ends with nothing said; Simply still calms
        // down afterwards. The push and its result start together, but swaying and rustling wait
        // half a second, so that they come during the push and not before it.
        return Simply("shake a tree", Run("shake it", InOrder(
            Do(new VisitSight { Name = "tree", Names = ["roundtree", "maple"], Radius = 10, Speed = 1.1f, Thing = tree }),
            If(new ExistsKeyConditionalParam { Name = "there is one", Key = tree }, InOrder(
                Do(Say("なにか おちてくるかニャ？", "おさかなの 木かも…")), Do(new RandomRangeInt { Name = "so often", Target = will, Min = 1, Max = 2 }),
                new ForceSuccessParam
                {
                    Child = Again(If(
                        Reads(Reads(new IntLessThanOrEqualConditionalParam { Name = "once more" }, "Value1", pushes), "Value2", will),
                        InOrder(
                            AtOnce(
                                Do(Play(Acts.Of("seq_shake_push", "pull"))),
                                InOrder(new WaitParam { Duration = 0.5f }, Reads(shake, "Receiver", tree), Do(Sound(LifeSounds.Leaves)))),
                            Do(Add(pushes, 1))))),
                },
                Do(FaceCamera()),
                Do(Surround(FancyEffects.LeafAhead)),
                Do(Say("…はっぱニャ", "きょうも はっぱニャ")),
                Do(Play(Acts.Of("seq_shake_off", "shake_dry"))))))));
    }

    /// <summary>Whoever laughs has lost. The player may tickle, but has only so much time for it.</summary>
    static CharaActionStateMachine Stare()
    {
        // Each tickle adds 0.4 and the limit is 1, so Grin goes 0.4, 0.8, 1.2 and the third one
        // makes it laugh.
        const string grin = "Grin", hasLaughed = "HasLaughed";
        var stare = new Machine<CharaActionStateMachine>("staring contest").Given(hasLaughed);
        var call = stare.Start("Challenge", FaceCamera(), Say("にらめっこニャ。あっぷっぷ！"), Play(Acts.Of("seq_stare_bow", "bow")));
        // The clock, the circle of faces and the watch for taps run side by side. The watch fails
        // without a tap or below the limit, and is repeated until it succeeds. HasLaughed is
        // written after them in order, so only if they end in success; otherwise the machine takes
        // the win. Taps belong to the game, so there is no way to Caught.
        var hold = stare.State("Don't laugh", Run("keep a straight face", InOrder(
            new ParallelParam
            {
                Children =
                [
                    new Vorneth.BT.FoundationBehaviours.TimeoutParam { Duration = 6, Error = 2 },
                    Again(InOrder(
                        Face(EyeFacialExpression.No09_Angry, MouthFacialExpression.No1_Default),
                        Face(EyeFacialExpression.No06_Surprised, MouthFacialExpression.No3_OpenBig),
                        Face(EyeFacialExpression.No02_HalfClosed, MouthFacialExpression.No2_OpenSmall))),
                    new RepeatUntilSuccessParam
                    {
                        Child = If(Ask(TappedOnce()), InOrder(
                            Do(new OperationCalcFloat { Name = "it tickles", Target = grin, Operator = "+", Value2 = 0.4f }
                                .Reads(static p => p.Value1, grin)),
                            Do(Feel(EmotionID.Ase2)), Do(Say("ぷっ…", "くくっ… ずるいニャ")),
                            Reads(new FloatGreaterThanOrEqualConditionalParam { Name = "it can't any more", Value2 = 1 }, "Value1", grin))),
                    },
                ],
            },
            Do(Write(hasLaughed, true)))));
        // Both endings start by giving back its own face. Another way out of the contest would
        // need OwnFace too, or the last grimace could stay.
        var laugh = stare.State(
            "Lost", OwnFace(), Feel(EmotionID.Happy), Mew(), Say("ニャハハ！ まけたニャ〜！"), Play(Acts.Of("seq_stare_laugh", "joy", 2)));
        var win = stare.State(
            "Won", OwnFace(), Feel(EmotionID.Kira), Say("いま わらったニャ？ かちニャ！", "くすぐられたら まけてたニャ"),
            Play(Acts.Of("seq_stare_win", "pause_proud")));
        var tidy = stare.State("Calm down", CalmDown());
        call.To(hold, When.Done);
        hold.To(laugh, When.Done, When.True(hasLaughed)).To(win, When.Done);
        laugh.To(tidy, When.Done);
        win.To(tidy, When.Done);
        tidy.To(stare.Exit("Until next time"), When.Done);
        return stare;

        static BehaviourParam Face(EyeFacialExpression eyes, MouthFacialExpression mouth)
            => InOrder(Do(new FaceOverrideStart { Name = "a face", EyeId = eyes, MouthId = mouth }), new WaitParam { Duration = 1.3f });
        static UniversalActionParam OwnFace() => new FaceOverrideEnd { Name = "its own face" };
    }

    /// <summary>Who is taller? The shorter one counts the ears, too.</summary>
    static CharaActionStateMachine CompareHeights()
    {
        const string me = "My", you = "Your", height = "Height", friend = "Friend", shout = "Shout";
        var compare = new Machine<CharaActionStateMachine>("compare heights");
        var ask = compare.Start("Who is there?", new FindFriend { Name = "find" });
        var call = compare.State(
            "Come on", FaceFriend(), Tell(FriendEvent.Called), Say("せいくらべ するニャ！"), Play(Acts.Of("seq_heights_call", "wave")));
        var go = compare.State("Go there", new VisitSight { Name = "friend", Kind = VisitSight.Sight.Friend, Speed = 1.4f });
        // The friend's blackboard is saved and given its Self first, because the answers are
        // played on it. After the tests for equal and taller, the Mewkin can only be shorter, by 1
        // or 2. The ears add 1: 61 against 62 becomes equal and gets the surprise, 60 against 62
        // stays shorter and gets the salute.
        var measure = compare.State("Measure", FaceFriend(), Tell(FriendEvent.Called), Run("who is taller?", InOrder(
            // A second blackboard, on which the friend is the one who acts.
            Do(new Save { Name = "the friend's side", Target = friend }),
            AsFriend(Reads(new WriteObjectTaskParam { Target = BlackboardKey.Self }, "Value", BlackboardKey.Target)),
            Measure(me), Measure(you),
            Do(new StringFormat { Name = "so tall", Target = shout, Text = "ぼく、{0}センチニャ！", ArgsKeys = [me + height] }),
            Do(new Say { Name = "so tall" }.Reads(static p => p.Text, shout)),
            Do(Play(Acts.Of("seq_heights_tall", "stretch"))),
            Do(Tell(FriendEvent.Called)),
            First(
                If(Both(new FloatEqualConditionalParam()), Answer("joy", "おんなじニャ！")),
                If(Both(new FloatGreaterThanConditionalParam()), Answer("pause_shy", "…よこなら かつニャ")),
                InOrder(
                    Answer("pause_proud", "ぼくの ほうが たかいニャ"), Do(Tell(FriendEvent.Called)),
                    Do(new OperationCalcFloat { Name = "with the ears", Target = me + height, Operator = "+", Value2 = 1 }
                        .Reads(static p => p.Value1, me + height)),
                    Do(Say("耳も いれるニャ！")), Do(Play(Acts.Of("seq_heights_ears", "hop", 2))),
                    First(
                        If(Both(new FloatNotEqualConditionalParam()), Answer("salute", "それでも ぼくニャ")),
                        Answer("surprise", "おんなじに なったニャ！")))))));
        var joy = compare.State("Friends anyway", Tell(FriendEvent.Met), Play(Acts.Of("seq_heights_joy", "joy")));
        var end = compare.Exit("Enough");
        var caught = Caught(compare, end);
        ask.To(call, When.Exists(BlackboardKey.Target)).To(end, When.Done);
        call.To(caught, IsTapped).To(go, When.Done);
        go.To(caught, IsTapped).To(measure, When.Done);
        measure.To(caught, IsTapped).To(joy, When.Done);
        joy.To(end, When.Done);
        return compare;

        // Draws 60, 61 or 62 rather than measuring. The prefix turns Height into MyHeight or
        // YourHeight, the keys that Both compares.
        static BehaviourParam Measure(string whose) => new BlackboardKeyPrefixParam
        {
            Prefix = whose,
            Child = AnyOf([.. Enumerable.Range(60, 3).Select(static size => new WriteFloatTaskParam { Target = height, Value = size })]),
        };
        // Value1 is its own height and Value2 the friend's, so greater than means that the Mewkin
        // is taller. Comparing floats for equality works here because they are small whole
        // numbers.
        static ConditionalParam Both(BlackboardBinaryConditionalParam<float> how)
            => Reads(Reads(how, "Value1", me + height), "Value2", you + height);
        // On this blackboard Self is the friend, so the friend plays what is run here. Answer
        // wraps it in Perhaps, which passes even if the friend is gone, so that First does not
        // slide on to the next branch and give a wrong answer.
        static BehaviourParam AsFriend(BehaviourParam what) => new BlackboardPushChildParam { Key = friend, Child = what };

        // The player may have carried the friend off by now.
        static BehaviourParam Answer(string motion, string words) => Perhaps(
            Reads(new MethodConditionalParam
            {
                Name = "still there",
                Abortable = true,
                Method = new MethodHandle(typeof(MewkinBase), nameof(MewkinBase.HasTime)),
            }, "Receiver", BlackboardKey.Target),
            AsFriend(new Mewkin2.BT.Chara.PlaySequence
            {
                Name = words,
                Sequence = Acts.Of($"seq_heights_{motion}", motion).At(0, Say(words)),
            }));
    }
}
