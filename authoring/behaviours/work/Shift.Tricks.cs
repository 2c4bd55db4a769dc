using Mewkin2.Sequences.Chara;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours.Work;

// What isn't quite work, and what takes two.
sealed partial class Shift
{
    /// <summary>The places of those with whom it does something together.</summary>
    public SortedSet<int> Colleagues { get; } = [];

    /// <summary>Only when all of that holds.</summary>
    Shift If(string question, UniversalConditionParam[] when, Action<Shift> detour)
    {
        var fork = Add(question);
        open.Clear();
        open.Add((fork, [When.Done, .. when]));
        detour(this);
        open.Add((fork, [When.Done]));
        return this;
    }

    /// <summary>The tool stays where the stroke has brought it, and is back in its place after so many seconds.</summary>
    public Shift Stick(int tool, string motion, float seconds)
    {
        var stroke = Acts.Beats(motion, 1).First();
        return Then("too hard", Steps.Play(Acts.Of($"seq_{name}_stick".Replace(' ', '_'), motion)
            .At(stroke, new PutHoldingObject { Name = "it sticks", Joint = CharaBase.JointType.RightGrip })),
            new RestoreNotHoldHoldingObject { Name = "for a while", ObjectNo = tool, LifeTime = Acts.Motion(motion).Length + seconds });
    }

    /// <summary>In the middle of the room, for everybody to see.</summary>
    public Shift Exhibit(int tool, float seconds, CharaBase.JointType hand = CharaBase.JointType.RightGrip) =>
        Then(
            "exhibit it", new IdentityHoldObjectTransform { Name = "into the middle", Joint = hand },
            new RestoreNotHoldHoldingObject { Name = "for a while", ObjectNo = tool, LifeTime = seconds });

    /// <summary>If the player looks in, what the paw holds has never left its place.</summary>
    public Shift Deny(CharaBase.JointType hand, params string[] words)
        => If("is anybody looking?", [When.Not(new IsDisplayedUpperNow { Name = "closed" })], s => s
            .Then("caught", Steps.FaceCamera(0.15f), Steps.Feel(EmotionID.Surprise), Steps.Wait(0.6f))
            .Then(
                "never touched it",
                new ResetTransformHoldingObject { Name = "back in a flash", Joint = hand },
                Steps.Feel(EmotionID.Ase2),
                Steps.Say(words)).Do("pause_shy")
            .Then("back to work", Steps.CalmDown(), new Mewkin2.VisualScripting.Work.ResetRotation { Name = "back to work" }));

    /// <summary>In a tuft of felt the first worker is back where it began, as if it had never been away.</summary>
    public Shift Reappear(params string[] words)
    {
        var back = Add("never away", new ResetTransformToSlot { Name = "back" }, Steps.Surround(EffectId.MewkinWarp), Steps.Say(words));
        open.Clear();
        open.Add((back, [When.After(0.8f)]));
        at = craft.Starts[0];
        return Then("calm down", Steps.CalmDown());
    }

    /// <summary>Waits for the rare one among the products of a line, but not for ever.</summary>
    public Shift Await(ProductLine line, string key, float atMost, Action<Shift> then)
    {
        var wait = Add("will it come?", Steps.Play(Acts.Of($"seq_{name}_await".Replace(' ', '_'), "follow", 4)));
        open.Clear();
        open.Add((wait, [new ConditionInt { Name = "the rare one", Key = key, Value = line.RareNumber }]));
        then(this);
        open.Add((wait, [When.After(atMost)]));
        return this;
    }

    /// <summary>With a colleague at the same moment, if there is one at work. Whoever sits stays seated.</summary>
    public Shift Together(string motion, int times, int colleague, string call, string answer)
    {
        Colleagues.Add(colleague);
        foreach (var how in (HouseScripts.Presence[])[HouseScripts.Presence.Standing, HouseScripts.Presence.Seated])
        {
            var isSeated = how == HouseScripts.Presence.Seated;
            var clip = isSeated ? Acts.Motion(motion).Keeping(Motions.RestMotions.Seated()) : Acts.Motion(motion);
            var act = Acts.Of($"seq_{name}_{motion}_together_{how}".Replace(' ', '_').ToLowerInvariant(), motion, times)
                .On(
                    new PlayableSlotCharaAnimationTrack { SlotId = colleague },
                    new PlayableCharaAnimationClip { Name = motion, AnimationClip = clip }, fade: 0.2f)
                .Hop(new SelfEventClipTrack(), 0.3f, 2).At(0, Steps.Say(call))
                .By(new UniversalSlotCharaActionTrack { SlotId = colleague }, 0.8f, Steps.Say(answer), Steps.Mew());
            If("anybody else?", [new ConditionInt { Name = $"{how}", Key = HouseScripts.PresenceOf(colleague), Value = (int)how }],
                s => s.Then(
                    $"{motion} together",
                    Steps.Play(isSeated ? act : act.Hop(new SlotCharaEventClipTrack { SlotId = colleague }, 0.3f, 2))));
        }
        return this;
    }
}
