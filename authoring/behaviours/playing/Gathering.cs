using Authoring.Motions;
using Authoring.Sounds;
using Mewkin2.Sequences.Playable;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Communication;
using Vorneth.BT;
using Vorneth.BT.MethodBehaviours;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

/// <summary>Two who meet: one has brought something, calls a friend, and both enjoy it together.</summary>
static class Gathering
{
    public static PlayDecoRootStateMachine HostPicnic() => Host("host a picnic", "おべんとう、わけるニャ！", "かんぱいニャ！");
    public static PlayDecoRootBehaviourTree JoinPicnic()
        => Guest("join a picnic", Meal.Eat("おいしいニャ〜！", "その エビ、なにエビニャ？", "はんぶんこニャ♪"), "いただきますニャ！");
    public static PlayDecoRootStateMachine HostCampfire() => Host("make a fire", "おさかな、やけたかニャ？", "あったかいニャ〜");
    public static PlayDecoRootBehaviourTree JoinCampfire() => Guest("sit by the fire", Sing(), "まだニャ？ まだニャ？", "こげてるニャ！", "いい におい…");

    /// <summary>Whoever sings sways along, and is out of breath before the song is over.</summary>
    static BehaviourParam Sing() => AtOnce(
        InOrder(Do(Say("♪にゃ〜 にゃにゃ〜", "♪もえろよ にゃ〜")), Do(Sound(LifeSounds.Song))),
        AtMost(4.2f, Again(Do(Play(Acts.Seated("seq_fire_sway", "dance"))))), Do(Feel(EmotionID.Onpu)));

    static PlayDecoRootStateMachine Host(string name, string offer, string cheers)
    {
        var host = new Machine<PlayDecoRootStateMachine>(name);
        var call = host.Start(
            "Who comes?",
            Meal.Tell(isOver: false),
            new FindFriend { Name = "find", Radius = 9f },
            Feel(EmotionID.Onpu),
            Play(Acts.Of("seq_gather_call", "wave")));
        var wait = host.State("Wait", Tell(FriendEvent.Invited), new WaitMewkin { Name = "wait for everybody" });
        var sit = host.State("Sit down", CalmDown(), Say(offer), Pose("SitDown"));
        var enjoy = host.State("Enjoy it", Wait(9f, 3f), Feel(EmotionID.Happy));
        var rise = host.State("Get up", Meal.Tell(isOver: true), CalmDown(), Pose("SitUp"));
        var together = host.State("What friends do", new CommonCommunication { Name = "the same thing" });
        var toast = host.State("Cheers", Say(cheers), Play(Acts.Of("seq_gather_joy", "joy", 2)));
        var end = host.Exit("That was nice");
        call.To(wait, When.Done);
        wait.To(sit, When.Done).To(call, When.After(4f));
        var share = host.State("Have some", Say("はい、あーんニャ"), Play(Acts.Seated("seq_gather_share", "offer").On(
            new CommunicationAnimationTrack { Slot = 1 },
            new CommunicationAnimationClip { Name = "a bite", AnimationClip = Acts.Motion("nibble").Keeping(RestMotions.Seated()) },
            from: 0.6f, fade: 0.2f)));
        sit.To(share, When.Done);
        share.To(enjoy, When.Done);
        enjoy.To(rise, When.Done);
        rise.To(together, When.Done, When.Chance(60)).To(toast, When.Done);
        together.To(toast, When.Done);
        toast.To(end, When.Done);
        return host;
    }

    /// <summary>Stays as long as the host does.</summary>
    static PlayDecoRootBehaviourTree Guest(string name, BehaviourParam meanwhile, params string[] words)
        => Tree<PlayDecoRootBehaviourTree>(name, InOrder(
            Do(Pose("SitDown")), Do(Wait(1.5f)), Do(Say(words)), Do(Wait(2f, 1f)), meanwhile, Do(Pose("SitUp")),
            Again(AsLongAsBothAreHere(
                AnyOf(Do(Play(Acts.Of("seq_gather_clap", "clap", 2))), Do(Play(Acts.Of("seq_gather_nod", "nod", 2))))))));

    static BehaviourParam AsLongAsBothAreHere(BehaviourParam what)
    {
        var here = new MethodConditionalParam
        {
            Name = "both are here",
            Abortable = true,
            Method = new MethodHandle(typeof(StateCommunication), nameof(StateCommunication.IsTogether)),
            Child = what,
        };
        here.Blackboard("Receiver", BlackboardKey.StateCommunication);
        return here;
    }
}
