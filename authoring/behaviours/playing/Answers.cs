using Authoring.Sounds;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;
using IsTapped = Mewkin2.VisualScripting.Deco.IsTapped;
using PlayAnimation = Mewkin2.VisualScripting.Playable.PlayAnimation;
using PlaySequence = Mewkin2.VisualScripting.Playable.PlaySequence;

namespace Authoring.Behaviours.Playing;

/// <summary>What things say to a tap, or to those who play with them.</summary>
static partial class Answers
{
    /// <summary>How many bells have rung, or records been played.</summary>
    public const string Next = "Next";

    const string Which = "Which", Needle = "Needle";

    /// <summary>One bell after the other; after the third one comes the tune that everybody knows.</summary>
    /// <param name="leaps">To each bell, for whoever stands below them.</param>
    public static DecoConductorRootStateMachine ThreeBells(Vector3[] leaps)
    {
        var bells = new Machine<DecoConductorRootStateMachine>("ring the bells");
        var begin = bells.Start("The first one is next", Point(0));
        var still = bells.State("Hang still");
        var choose = bells.State("Whose turn is it?", new LoadIntAndIncrement
        {
            Name = "next", Key = Next, Target = Which, Delta = 1, Mod = 4,
        });
        begin.To(still, When.Done);
        still.To(choose, Tapped);
        for (var i = 0; i < LifeSounds.ThreeBells.Length; i++)
        {
            var ring = bells.State(
                $"Ring {i + 1}",
                Hear(LifeSounds.ThreeBells[i]),
                new PlayAnimation { Name = "swing", StateName = $"Ring {i + 1}" },
                Point(i + 1 < leaps.Length ? i + 1 : 1),
                Wait(0.5f));
            choose.To(ring, When.Done, Is(Which, i));
            ring.To(choose, Tapped).To(still, When.Done);
        }
        var tune = bells.State(
            "All three",
            Point(0),
            Hear(LifeSounds.Chimes),
            Spread(FriendEvent.Danced, 7f),
            new PlayAnimationWaitEnd { Name = "dance", StateName = "Tune" });
        choose.To(tune, When.Done);
        tune.To(still, When.Done);
        return bells;

        UniversalActionParam Point(int bell) => new WriteVector3 { Name = "the next one", Target = Leap, Value = leaps[bell] };
    }

    /// <summary>It greets whoever comes to sit below it, and the player who taps it.</summary>
    public static DecoConductorRootStateMachine GreatBell()
    {
        var bell = new Machine<DecoConductorRootStateMachine>("ring the great bell");
        var still = bell.Start("Hang still");
        var ring = bell.State("Ring", Hear(LifeSounds.GreatBell), Wait(2.5f));
        var company = bell.State("Somebody sits there");
        still.To(ring, Tapped).To(ring, new IsPlayable { Name = "somebody comes" });
        ring.To(company, When.Done);
        company.To(ring, Tapped).To(still, When.Not(new IsPlayable { Name = "all have gone" }));
        return bell;
    }

    public static DecoConductorRootStateMachine Drum()
    {
        var drum = new Machine<DecoConductorRootStateMachine>("boom");
        var still = drum.Start("Stand there");
        var boom = drum.State("Boom", new PlaySequence
        {
            Name = "boom",
            Sequence = Act.OfObject("seq_drum_boom", 0.5f).Animate(Game.Struck("drum", 0.5f, 0)).At(0, Hear(LifeSounds.Drum)),
        });
        still.To(boom, Tapped);
        boom.To(still, When.Done);
        return drum;
    }

    /// <summary>It plays as long as somebody dances, and some bars for whoever only taps it.</summary>
    public static DecoConductorRootStateMachine Gramophone()
    {
        var records = new Machine<DecoConductorRootStateMachine>("play records");
        var still = records.Start("Silent");
        var choose = records.State("Which record?", new LoadIntAndIncrement
        {
            Name = "the next one", Key = Next, Target = Which, Delta = 1, Mod = 2,
        });
        var waltz = Record("Waltz", LifeSounds.Waltz, "はるの ワルツニャ♪", 0.7f, Game.Turning("seq_dance_waltz", "dance", 6));
        var rag = Record("Ragtime", LifeSounds.Ragtime, "にくきゅう ラグニャ♪", 0.3f, Game.Turning("seq_dance_rag", "hop", 5));
        var stop = records.State(
            "Lift the needle",
            new PlayPlayableSE { Name = "silence", AudioHandlerKey = Needle },
            new WriteBool { Name = "silence", Target = "HasMusic" },
            Wait(1));
        // Those who dance there turn to each other once the record is well on its way.
        var turn = records.State("All turn", new Transfer { Name = "the first dancer", Slot = 0 }, new RotationDegree
        {
            Name = "turn", degree = 180, Duration = 0.5f,
        });
        var others = records.State(
            "And the other one", new Transfer { Name = "the second dancer", Slot = 1 },
            new RotationDegree { Name = "turn", degree = -180, Duration = 0.5f });
        var play = records.State("Play on", Wait(5));
        still.To(choose, Tapped).To(choose, new IsPlayable { Name = "somebody dances" });
        choose.To(waltz, When.Done, Is(Which, 0)).To(rag, When.Done);
        foreach (var record in (StateMaker[])[waltz, rag])
            record.To(turn, When.Done, new IsPlayable { Name = "somebody dances" }).To(stop, When.Done);
        turn.To(others, When.Done);
        others.To(play, When.Done);
        play.To(stop, When.Done, When.Not(new IsPlayable { Name = "somebody dances" }));
        stop.To(still, When.Done);
        return records;

        StateMaker Record(string name, uint sound, string title, float beat, Act dance) => records.State(name,
            new PlayPlayableSE { Name = "play", AudioData = Audio(sound), IsLoop = true, AudioHandlerKey = Needle },
            new WriteString { Name = "title", Target = "Title", Value = title },
            new WriteFloat { Name = "beat", Target = "Beat", Value = beat },
            new WriteEngineObject { Name = "dance", Target = "Dance", Value = dance.Make() },
            new WriteBool { Name = "music", Target = "HasMusic", Value = true },
            Wait(5.8f));
    }

    /// <summary>Once on, once off.</summary>
    public static DecoConductorRootStateMachine Lamp()
    {
        const string isOn = "IsOn";
        var lamp = new Machine<DecoConductorRootStateMachine>("switch the lamp");
        var wait = lamp.Start("Wait");
        var press = lamp.State(
            "Click", new LoadBoolAndReverse { Name = "was it on?", Key = isOn, Target = "WasOn" },
            new Mewkin2.VisualScripting.Playable.Object.PlaySE { Name = "click", SE = Audio(SE_ID.UI_TabSwitching) });
        var on = lamp.State("Shine", new Mewkin2.VisualScripting.Playable.Object.ChangeVisible
        {
            Name = "light", Key = "glow", IsVisible = true,
        });
        var off = lamp.State("Dark", new Mewkin2.VisualScripting.Playable.Object.ChangeVisible { Name = "dark", Key = "glow" });
        wait.To(press, Tapped);
        press.To(off, When.Done, When.True("WasOn")).To(on, When.Done);
        on.To(wait, When.Done);
        off.To(wait, When.Done);
        return lamp;
    }

    /// <summary>The goldfish were asleep.</summary>
    public static DecoConductorRootStateMachine Tub()
    {
        var tub = new Machine<DecoConductorRootStateMachine>("splash");
        var still = tub.Start("Still water");
        var splash = tub.State("Splash", Hear(LifeSounds.Splash), Wait(0.4f));
        still.To(splash, Tapped);
        splash.To(still, When.Done);
        return tub;
    }

    static UniversalConditionParam Tapped => new IsTapped { Name = "tapped" };
    static UniversalActionParam Hear(uint sound) => new PlayPlayableSE { Name = $"sound {sound}", AudioData = Audio(sound) };
}
