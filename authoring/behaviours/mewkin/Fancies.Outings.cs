/*
 * Builds state machines for fancies in which a Mewkin goes to a place, a friend or the player, or
 * runs after something. A method adds states with Start, State and Exit, and joins them with To,
 * which hands back the state it was called on, so chained ways leave from the same state. Guarded
 * ways are written before the plain When.Done, which takes what is left. A tap mostly leads to the
 * state made by Caught, which calms the Mewkin and goes to the exit. Steps and ways share
 * blackboard keys, such as the flag that VisitSight writes when it has found something.
 */
using Authoring.Effects;
using Mewkin2.VisualScripting.Chara;
using Vorneth.BT.Decorators;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

// Those that lead a Mewkin somewhere.
sealed partial class Fancies
{
    /// <summary>
    /// A tap counts during the run and nowhere else; the start, the jump and both endings play
    /// through. Catching and missing meet again in Calm down, because a miss has just set a
    /// feeling.
    /// </summary>
    static CharaActionStateMachine ChaseLeaf()
    {
        var chase = new Machine<CharaActionStateMachine>("chase a leaf");
        var spot = chase.Start("There it flies", Feel(EmotionID.Surprise), Pose("Excited", wait: false), Wait(0.9f));
        var run = chase.State("Run after it", Surround(FancyEffects.LeafAhead), Mumble("まってニャ〜！", "はっぱさ〜ん！"), Stroll(1.9f, 5, 9));
        var jump = chase.State("Jump", CalmDown(), Pose("Jump"));
        var joy = chase.State("Got it", Play(Acts.Of("seq_leaf_joy", "joy")), Mumble("つかまえたニャ！", "えへへ♪"));
        var miss = chase.State("Gone", FaceCamera(), Feel(EmotionID.Gakkari), Pose("Down", wait: false), Wait(2f), Mumble("にげられたニャ…"));
        var tidy = chase.State("Calm down", CalmDown());
        var end = chase.Exit("Enough");
        spot.To(run, When.Done);
        run.To(Caught(chase, end), IsTapped).To(jump, When.Done);
        // The first way needs luck as well as the end of the jump: with Chance(60), about 60 jumps
        // in 100 lead to joy, and the plain way takes the others to the miss.
        jump.To(joy, When.Done, When.Chance(60)).To(miss, When.Done);
        joy.To(tidy, When.Done);
        miss.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return chase;
    }

    /// <summary>
    /// Once it has sat down, the way out is through Get up, even after a tap while it watches.
    /// Caught has no SitUp pose, so it is used for the walk alone.
    /// </summary>
    static CharaActionStateMachine SitByTheShore()
    {
        const string found = "ShoreFound";
        var shore = new Machine<CharaActionStateMachine>("sit by the shore");
        var go = shore.Start("Go to the water", new VisitSight
        {
            Name = "shore", Kind = VisitSight.Sight.Shore, Radius = 10f, Speed = 1f, Found = found,
        });
        // The pose is started without waiting for it. The wait for SitLoop holds the state
        // instead, so that the watching begins when the Mewkin is seated.
        var sit = shore.State("Sit down", Pose("SitDown", wait: false), Mumble("どっこいしょ…ニャ"), new WaitAnimationStateName
        {
            Name = "seated", StateName = "SitLoop",
        });
        var watch = shore.State("Watch the waves", Wait(6f, 6f), Mumble("なみの おと、すきニャ", "ざざーん…", "うみは ひろいニャ〜"));
        var up = shore.State("Get up", Pose("SitUp"));
        var end = shore.Exit("On we go");
        // A finished walk need not have found water. VisitSight reports that in ShoreFound, and
        // unless it is true the last way goes to the exit without sitting down.
        go.To(Caught(shore, end), IsTapped).To(sit, When.Done, When.True(found)).To(end, When.Done);
        sit.To(watch, When.Done);
        watch.To(up, IsTapped).To(up, When.Done);
        up.To(end, When.Done);
        return shore;
    }

    static CharaActionStateMachine SmellFlower()
    {
        const string found = "FlowerFound";
        var flower = new Machine<CharaActionStateMachine>("smell a flower");
        var look = flower.Start("Look for one", new VisitSight
        {
            Name = "flower", Names = ["tulips", "sunflower"], Radius = 7f, Found = found,
        });
        var smell = flower.State("Smell it", Play(Acts.Of("seq_flower_sniff", "sniff")), Mumble("いい においニャ〜", "きれいニャ…", "くんくん…"));
        var happy = flower.State("What a scent", Feel(EmotionID.Happy), FaceCamera(), Play(Acts.Of("seq_flower_joy", "pause_dreamy")));
        var tidy = flower.State("Calm down", CalmDown());
        var end = flower.Exit("Enough");
        // Caught adds a new state with each call, so the two states that need it share this one.
        var caught = Caught(flower, end);
        look.To(caught, IsTapped).To(smell, When.Done, When.True(found)).To(end, When.Done);
        smell.To(caught, IsTapped).To(happy, When.Done);
        happy.To(tidy, IsTapped).To(tidy, When.Done);
        tidy.To(end, When.Done);
        return flower;
    }

    /// <summary>Wherever the player looks, somebody comes by.</summary>
    static CharaActionStateMachine GreetThePlayer()
    {
        var greet = new Machine<CharaActionStateMachine>("greet the player");
        // No Found key is asked for, so the greeting follows when the walk is over, however it
        // ended.
        var come = greet.Start("Come closer", new VisitSight
        {
            Name = "player", Kind = VisitSight.Sight.Limelight, Radius = 16f, Speed = 1.2f,
        });
        // Hats are taken off for that.
        var wave = greet.State(
            "Hello", FaceCamera(), Hat(isOn: false), Mumble("やっほーニャ！", "きょうも いい 天気！", "げんきかニャ？"),
            Play(Acts.Of("seq_greet", "wave")));
        var pose = greet.State("Look at me", Hat(isOn: true), new PlayPersonalitySequence { Name = "in its own way" });
        // Look at me puts the hat back on, but a tap skips it, and so does a Hello whose
        // Chance(40) fails. Those ways end here too, so the exit shows the hat again. Another exit
        // would need the same step.
        var end = greet.Exit("See you", Hat(isOn: true));
        var caught = Caught(greet, end);
        come.To(caught, IsTapped).To(wave, When.Done);
        wave.To(caught, IsTapped).To(pose, When.Done, When.Chance(40)).To(end, When.Done);
        pose.To(caught, IsTapped).To(end, When.Done);
        return greet;
    }

    /// <summary>
    /// Changes what is visible of the head part and nothing else, so whoever hides the hat has to
    /// show it again.
    /// </summary>
    static UniversalActionParam Hat(bool isOn) => new Mewkin2.VisualScripting.PlayableChara.ChangeVisibleCharaModel
    {
        Name = isOn ? "hat on" : "hat off", Type = CharaBase.Parts.Head, IsVisible = isOn,
    };

    static CharaActionStateMachine HopAlong()
    {
        var hop = new Machine<CharaActionStateMachine>("hop along");
        var first = hop.Start("Hop", Mumble("ぴょんぴょんニャ！"), Play(Acts.Of("seq_hop", "hop")));
        var on = hop.State("On", Stroll(1.4f, 2, 4));
        var again = hop.State("And again", Play(Acts.Of("seq_hop_again", "hop")));
        var end = hop.Exit("Enough");
        var caught = Caught(hop, end);
        first.To(caught, IsTapped).To(on, When.Done);
        on.To(caught, IsTapped).To(again, When.Done);
        again.To(end, When.Done);
        return hop;
    }

    /// <summary>
    /// Thinking and running can be interrupted, the idea itself cannot. The two calls of Caught
    /// make two states of the same name, both leading to the one exit.
    /// </summary>
    static CharaActionStateMachine HaveAnIdea()
    {
        var idea = new Machine<CharaActionStateMachine>("have an idea");
        var think = idea.Start("Think", Feel(EmotionID.Question), Play(Acts.Of("seq_think", "pause_curious")));
        var shine = idea.State("That's it", Feel(EmotionID.Hirameki), Pose("Jump"), Mumble("そうだニャ！", "いいこと おもいついた！"));
        var run = idea.State("At once", CalmDown(), Stroll(1.7f, 4, 7));
        var end = idea.Exit("What was it again?");
        think.To(Caught(idea, end), IsTapped).To(shine, When.Done);
        shine.To(run, When.Done);
        run.To(Caught(idea, end), IsTapped).To(end, When.Done);
        return idea;
    }

    /// <summary>
    /// The ride takes its template and its length from ToyBoats, and landing follows when it is
    /// done. A tap during the ride goes to Caught and skips the salute.
    /// </summary>
    static CharaActionStateMachine PlaySailor()
    {
        var sail = new Machine<CharaActionStateMachine>("play sailor");
        var aboard = sail.Start("All aboard", Mumble("しゅっぱつ しんこうニャ！", "おおなみニャ〜！", "おもかじ いっぱいニャ！"), new RideToy
        {
            Name = "sail",
            Toy = ContentBuild.Get<Engine.Template>(ToyBoats.Tub),
            Seconds = ToyBoats.Voyage,
        });
        var land = sail.State(
            "Land in sight",
            FaceCamera(),
            Mumble("りくが みえたニャ！", "しばふの うみ、さいこうニャ"),
            Play(Acts.Of("seq_sailor_salute", "salute")));
        var end = sail.Exit("Home from the sea");
        aboard.To(Caught(sail, end), IsTapped).To(land, When.Done);
        land.To(end, When.Done);
        return sail;
    }

    /// <summary>Its nose leads it on, until there is something to pull out of the ground.</summary>
    static CharaActionStateMachine HuntTreasure()
    {
        var sniff = Do(Play(Acts.Of("seq_treasure_sniff", "sniff")));
        var hunt = new Machine<CharaActionStateMachine>("hunt for treasure");
        // Two rounds of a short walk and then a sniff or a look around, picked by chance. A failed
        // walk is turned into a success; otherwise InOrder would stop there and leave out the act
        // that follows it.
        var search = hunt.Start(
            "Follow the nose",
            Feel(EmotionID.Question),
            Mumble("おたからの においニャ…", "くんくん…こっちニャ！"),
            new ExecuteBehaviourTreeParam
            {
                Name = "search",
                Tree = Tree<SubBehaviourTree>("search here and there", Again(InOrder(
                    new ForceSuccessParam { Child = new Mewkin2.BT.Chara.RandomWalk { Speed = 1.2f, PathMin = 1, PathMax = 3 } },
                    AnyOf(sniff, Do(Play(Acts.Of("seq_treasure_look", "pause_curious"))))), times: 2)),
            });
        var pull = hunt.State("Pull it out", CalmDown(), Say("ここニャ！ うーん…！"), Play(Acts.Of("seq_treasure_pull", "pull", 2)));
        var rich = hunt.State(
            "Treasure!",
            Feel(EmotionID.Kira),
            Say("おたからニャ〜！", "キラキラの ボタンニャ！"),
            Play(Acts.Of("seq_treasure_joy", "joy", 2)));
        var stone = hunt.State(
            "A stone", FaceCamera(), Feel(EmotionID.Gakkari), Say("…いしニャ", "…だいこんの はっぱニャ"), Pose("Down", wait: false),
            Wait(2.4f));
        var tidy = hunt.State("Calm down", CalmDown());
        var end = hunt.Exit("Next time");
        search.To(Caught(hunt, end), IsTapped).To(pull, When.Done);
        pull.To(rich, When.Done, When.Chance(45)).To(stone, When.Done);
        rich.To(tidy, When.Done);
        stone.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return hunt;
    }

    /// <summary>The other one's side of it is part of its free time.</summary>
    static CharaActionStateMachine MeetFriend()
    {
        var meet = new Machine<CharaActionStateMachine>("meet a friend");
        // Whom it finds is expected in the Target key. If that key does not exist, the plain way
        // leads to the exit before a step needs a friend to face or to tell something.
        var look = meet.Start("Who is there?", new FindFriend { Name = "find" });
        var call = meet.State(
            "Call", FaceFriend(), Tell(FriendEvent.Called), Say("おーいニャ！", "ねえねえ！"), Play(Acts.Of("seq_friend_call", "wave")));
        var go = meet.State("Go there", new VisitSight { Name = "friend", Kind = VisitSight.Sight.Friend, Speed = 1.3f });
        // LookAt is taken back by LookAway in Calm down, the one way out of here. A way to Caught
        // would leave the gaze on the friend, since Caught does not look away.
        var greet = meet.State(
            "Together", FaceFriend(), LookAt(BlackboardKey.Target), Tell(FriendEvent.Met), Feel(EmotionID.Onpu),
            Mumble("あそぼニャ！", "なかよしニャ♪"), Play(Acts.Of("seq_friend_joy", "joy", 2)));
        var tidy = meet.State("Calm down", CalmDown(), LookAway());
        var end = meet.Exit("See you");
        var caught = Caught(meet, end);
        look.To(call, When.Exists(BlackboardKey.Target)).To(end, When.Done);
        call.To(caught, IsTapped).To(go, When.Done);
        go.To(caught, IsTapped).To(greet, When.Done);
        greet.To(tidy, When.Done);
        tidy.To(end, When.Done);
        return meet;
    }
}
