using Authoring.Sounds;
using Engine.Animation;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

// Things that watch what a Mewkin tells them, and play along.
static partial class Answers
{
    /// <summary>What both sides know.</summary>
    public const string Count = "Count", IsArmed = "IsArmed", Cord = "Cord", Leap = "Leap";

    /// <summary>States of the things' animators.</summary>
    public const string Shiver = "Shiver", Fly = "Fly";

    /// <summary>What can be baked of sand, in the order of its places.</summary>
    public static readonly (string Part, string Words)[] Pies =
    [
        ("fish", "おさかなニャ！ …すなあじニャ"), ("star", "ほしが できたニャ！"), ("cat", "ぼくニャ！ にてるニャ？"),
    ];

    public static string Has(string pie) => $"Has {pie}";
    public static UniversalConditionParam AllPies() => new ConditionInt { Name = "all are there", Key = Count, Value = Pies.Length };

    /// <summary>It shivers at each number, and at nothing it goes up.</summary>
    public static DecoConductorRootStateMachine Rocket()
    {
        var rocket = new Machine<DecoConductorRootStateMachine>("lift off").Given(Count, IsArmed);
        var rest = rocket.Start("Stand there", new WaitValueEqualBool
        {
            Name = "until somebody means it", Targt = IsArmed, CompareBool = true,
        });
        var listen = rocket.State("Listen", new WaitValueChangedInt { Name = "the next number", Targt = Count });
        var shiver = rocket.State("Shiver", Hear(LifeSounds.Clink), new PlayAnimationWaitEnd { Name = "shiver", StateName = Shiver });
        var fly = rocket.State("Fly", Hear(LifeSounds.Rocket), new RunObject { Name = "smoke" }, new PlayAnimationWaitEnd
        {
            Name = "fly", StateName = Fly,
        });
        var land = rocket.State("Back again", Hear(LifeSounds.Sack), new StopObject { Name = "smoke" });
        rest.To(listen, When.Done);
        listen.To(rest, new ValueChangedBool { Name = "called off", Targt = IsArmed })
            .To(fly, When.Done, new IntEqualConditionParam { Name = "nothing left" }.Reads(static p => p.Value1, Count))
            .To(shiver, When.Done);
        shiver.To(listen, When.Done, When.True(IsArmed)).To(rest, When.Done);
        fly.To(land, When.Done);
        land.To(rest, When.Done);
        return rocket;
    }

    /// <summary>It is proud of each new pie. When all have stood there for a while, the wind takes them.</summary>
    public static DecoConductorRootStateMachine Sandcastle()
    {
        var castle = new Machine<DecoConductorRootStateMachine>("keep the pies").Given(Count);
        var watch = castle.Start("Watch");
        var proud = castle.State("One more", new PlayAnimationWaitEnd { Name = "proud", StateName = Shiver });
        var feast = castle.State("All of them", Hear(LifeSounds.Cheers), Wait(90, 30));
        var wind = castle.State("The wind", [
            Write(Count, 0),
            .. Pies.SelectMany(static pie => (UniversalActionParam[])[
                Write(Has(pie.Part), false),
                new ChangeVisible { Name = pie.Part, Key = pie.Part },
            ]),
        ]);
        watch.To(proud, new ValueChangedInt { Name = "another pie", Targt = Count });
        proud.To(feast, When.Done, AllPies()).To(watch, When.Done);
        feast.To(wind, When.Done);
        wind.To(watch, When.Done);
        return castle;
    }

    /// <summary>It chugs as long as somebody sits in it, and whistles whenever the cord is pulled.</summary>
    public static DecoConductorRootStateMachine Train(AnimationController standing, AnimationController running)
    {
        var train = new Machine<DecoConductorRootStateMachine>("chug").Given(Cord);
        var stand = train.Start("Stand", new ChangeController { Name = "stand", Controller = standing }, new StopObject { Name = "steam" });
        var start = train.State("Set out", new ChangeController { Name = "chug", Controller = running });
        var run = train.State("Run", new StopObject { Name = "steam" }, new WaitValueChangedBool { Name = "the cord", Targt = Cord });
        var whistle = train.State("Whistle", Hear(LifeSounds.Whistle), new RunObject { Name = "steam" }, Wait(1.3f));
        stand.To(start, new IsPlayable { Name = "somebody comes" });
        start.To(run, When.Done);
        run.To(stand, When.Not(new IsPlayable { Name = "somebody rides" })).To(whistle, When.Done);
        whistle.To(run, When.Done);
        return train;
    }
}
