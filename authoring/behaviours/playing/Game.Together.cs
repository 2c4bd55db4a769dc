using Authoring.Sounds;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.PlayableChara;
using Mewkin2.VisualScripting.PlayDeco;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

// Most games: one begins, sees who else is there and what lies around, and enjoys it until it is enough.
static partial class Game
{
    const string IsFriendNear = "IsFriendNear", OtherSlot = "OtherSlot", Friend = "Friend";

    const CharaBase.JointType Paw = CharaBase.JointType.RightGrip;

    /// <summary>So far one calls.</summary>
    const float Earshot = 8;

    static PlayDecoRootStateMachine Sit(string name, params string[] words)
        => Rest(name, "SitDown", "SitUp", [Wait(6f, 7f), Mumble(words)], Wait(6f, 7f));

    /// <summary>Nobody only looks at what lies ready on the table.</summary>
    static PlayDecoRootStateMachine Feast(string name, string first, string then, params string[] words)
    {
        return Rest(name, "SitDown", "SitUp", [
            new HoldObjectByPlayable { Name = "take it", Joint = Paw }.Reads(static p => p.ObjectNo, BlackboardKey.Slot),
            Mumble(words),
            Enjoy(first, 2),
        ], Enjoy(then, 3));

        UniversalActionParam Enjoy(string motion, int times)
            => Play(Acts.Seated($"seq_play_{name.Replace(' ', '_')}_{motion}_{times}", motion, times));
    }

    static PlayDecoRootStateMachine Nap(string name, params string[] words)
    {
        const string snoring = "Snoring";
        var nap = new Machine<PlayDecoRootStateMachine>(name);
        var lie = nap.Start("Lie down", Pose("SleepStart"));
        var sleep = nap.State(
            "Sleep", Wait(14f, 16f), Surround(EffectId.Sleeping), NowAndThen(LifeSounds.Snore, 3.4f, snoring), Mumble(words));
        var rise = nap.State("Get up", CalmDown(), Silence(snoring), Pose("SleepEnd"));
        lie.To(sleep, When.Done);
        sleep.To(rise, IsTapped).To(rise, When.Done);
        rise.To(nap.Exit("Enough"), When.Done);
        return nap;
    }

    static PlayDecoRootStateMachine Rest(string name, string down, string up, UniversalActionParam[] meanwhile, UniversalActionParam then)
    {
        var rest = new Machine<PlayDecoRootStateMachine>(name);
        var settle = rest.Start("Settle down", Pose(down));
        var look = rest.State("Look around", [.. LookForOthers(), .. meanwhile]);
        var stay = rest.State("Stay", then);
        var rise = rest.State("Get up", CalmDown(), LookAway(), new RestoreHoldingObject { Name = "put it back", Joint = Paw }, Pose(up));
        var bye = rest.State("See you", Mumble("またニャ〜", "おさきニャ"), Play(Acts.Of("seq_play_bye", "wave")));
        var end = rest.Exit("Enough");
        settle.To(look, When.Done);
        look.To(rise, IsTapped);
        foreach (var (surprise, when) in Surprises(rest))
        {
            look.To(surprise, [When.Done, .. when]);
            surprise.To(rise, IsTapped).To(stay, When.Done);
        }
        look.To(stay, When.Done);
        stay.To(rise, IsTapped).To(rise, When.Done);
        // Whoever stays behind is not simply left.
        rise.To(bye, When.Done, new IsExistSlotMewkin { Name = "somebody stays" }.Reads(static p => p.Slot, OtherSlot), When.Chance(60))
            .To(end, When.Done);
        bye.To(end, When.Done);
        return rest;
    }

    /// <summary>Two share most things: the places are called 0 and 1.</summary>
    static UniversalActionParam[] LookForOthers() =>
    [
        new CheckFreeMewkinNearby { Name = "anybody near?", Key = IsFriendNear, Radius = Earshot },
        new OperationCalcInt { Name = "the other place", Target = OtherSlot, Value1 = 1, Operator = "-" }
            .Reads(static p => p.Value2, BlackboardKey.Slot),
        new GetSlotChara { Name = "who is there?", Target = Friend }.Reads(static p => p.Slot, OtherSlot),
    ];

    static IEnumerable<(StateMaker, UniversalConditionParam[])> Surprises(Machine<PlayDecoRootStateMachine> game)
    {
        yield return (
            game.State("Something floats there", Say("あっ、なにか あるニャ！", "あれ、とってニャ〜"), Play(Acts.Seated("seq_play_point", "gaze"))),
            [new IsDecoBonus { Name = "a find" }]);
        yield return (
            game.State(
                "Call a friend",
                Say("こっちニャ！", "いっしょに どうニャ？"),
                new InviteMewkin { Name = "call" },
                Play(Acts.Seated("seq_play_call", "wave"))),
            [new IsMatchMewkinCount { Name = "alone", Count = 1 }, When.True(IsFriendNear), When.Chance(60)]);
        yield return (
            game.State(
                "Cheers", LookAt(Friend), Say("かんぱいニャ！", "なかよしニャ♪", "ねえ、きいてニャ"), Feel(EmotionID.Onpu),
                Play(Acts.Seated("seq_play_cheers", "joy", 2))),
            [new IsMatchMewkinCount { Name = "two", Count = 2 }, When.Exists(Friend), When.Chance(70)]);
        yield return (
            game.State("What a view", Say("いい ながめニャ〜", "ここは とくとうせきニャ"), Feel(EmotionID.Kira), Play(Acts.Seated("seq_play_view", "nod", 2))),
            [new IsExistDecoInFront { Name = "something to look at", Distance = 3 }, When.Chance(60)]);
    }

    static PlayDecoRootStateMachine Do(string name, string motion, int times, EmotionID mood, params string[] words)
        => Do(name, motion, times, mood, null, words);

    /// <summary>Hard at it for a while, and then very pleased.</summary>
    static PlayDecoRootStateMachine Do(string name, string motion, int times, EmotionID mood, Func<Act, Act>? with, params string[] words)
    {
        var play = new Machine<PlayDecoRootStateMachine>(name);
        var act = play.Start("Play", [Mumble(words), .. LookForOthers(), Round("")]);
        var call = play.State(
            "Come and try",
            Say("こっちニャ！", "おもしろいニャよ！"),
            new InviteMewkin { Name = "call" },
            Play(Acts.Of("seq_play_beckon", "wave")));
        var again = play.State("Play on", Feel(mood), Round("_on"));
        var joy = play.State("What fun", CalmDown(), FaceCamera(), Play(Acts.Of("seq_play_joy", "joy")));
        var end = play.Exit("Enough");
        act.To(joy, IsTapped)
            .To(call, When.Done, new IsMatchMewkinCount { Name = "alone", Count = 1 }, When.True(IsFriendNear), When.Chance(40))
            .To(again, When.Done);
        call.To(joy, IsTapped).To(again, When.Done);
        again.To(joy, IsTapped).To(joy, When.Done);
        joy.To(end, When.Done);
        return play;

        UniversalActionParam Round(string which)
        {
            var acted = Acts.Of($"seq_play_{name.Replace(' ', '_')}{which}", motion, times);
            return Play(with?.Invoke(acted) ?? acted);
        }
    }
}
