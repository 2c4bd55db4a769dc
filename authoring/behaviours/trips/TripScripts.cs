using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Authoring.Behaviours.Trips;

/// <summary>A trip, as whoever looks after the place and those who go along see it.</summary>
/// <param name="name">Of the place.</param>
/// <param name="friends">How many go at most.</param>
sealed class TripScripts(string name, int friends)
{
    const int Away = 1, Back = 2, Resting = 3;

    /// <summary>Seconds before the return, from which on one looks out for home.</summary>
    const int NearlyHome = 60;

    /// <summary>Finds from this rank on are worth a dance.</summary>
    const int Rare = 1;

    /// <summary>
    /// Places by number: where the vehicle is steered, where its master waits
    /// for the next trip, and from where friends come.
    /// </summary>
    public const int Helm = 0, MastersPlace = 1, Foot = 2;

    const int FirstPlace = 3;
    const string State = "State",
        StartResult = "StartResult",
        Order = "Order",
        RemainingTime = "RemainingTime",
        Rarity = "RewardRarity",
        CoolTime = "CoolTime",
        Called = "Called_MewkinCount",
        StartDelay = "StartDelay",
        ReturnDelay = "ReturnDelay",
        Destination = "SelectedExpeditionId",
        Collect = "Collect",
        Cancel = "Cancel",
        Seen = "Seen",
        Shout = "Shout";
    static readonly string[] known =
    [
        State, StartResult, Order, Collect, Cancel, "StartExpedition", "SkipReturn", "VehicleState", "IsVisible", RemainingTime,
        Destination, Rarity, CoolTime, Called, StartDelay, ReturnDelay,
    ];

    /// <summary>Where a friend waits, and where it sits on the way.</summary>
    public static int PlaceOf(int friend) => FirstPlace + friend;
    int SeatOf(int friend) => PlaceOf(friends + friend);

    /// <summary>What was brought is unpacked while the player watches.</summary>
    public FacilityConductorRootStateMachine Conduct()
    {
        var place = new Machine<FacilityConductorRootStateMachine>(name).Given(known);
        var rest = place.Start("Rest", new Mewkin2.VisualScripting.InfinityWait { Name = "rest" });
        var unload = place.State("Unload", Steps.Wait(1.8f));
        var done = place.State("Done", Steps.Write(StartResult, false));
        rest.To(unload, When.True(StartResult));
        unload.To(done, When.Done);
        done.To(rest, When.Done);
        return place;
    }

    UniversalActionParam Gesture(string motion, int times = 1) => Steps.Play(Acts.Of($"seq_{name}_{motion}", motion, times));
    static UniversalActionParam Board(int place) => new StartTransformFollow { Name = "board", Target = place };
    static UniversalActionParam Land() => new EndTransformFollow { Name = "land" };
    static UniversalActionParam Appear(int place) => new CopyTransform { Name = "appear", Target = place, IsShow = true };

    /// <summary>Keeps watch, takes the helm, and is proud of each trip.</summary>
    public CommonRootStateMachine Command()
    {
        var master = new Machine<CommonRootStateMachine>($"{name} master").Given(known);
        var stand = master.Start("Stand", Land(), Steps.CalmDown(), Appear(MastersPlace), Steps.Wait(5f, 5f));
        var look = master.State("Look out", Gesture("gaze"));
        var wave = master.State("Wave", Gesture("wave"));
        var map = master.State(
            "Study the map",
            new LoadInt { Name = "where to?", Key = Destination, Target = Seen },
            Steps.Say("ふむふむ… こっちニャ！", "この ほしの したニャ"),
            Gesture("nod", 2));
        var fold = master.State("Put the map away", new LoadInt { Name = "nowhere", Key = Destination, Target = Seen });
        var count = master.State(
            "Count heads",
            new StringFormat { Name = "how many?", Target = Shout, Text = "いち、に… ぜんぶで {0}ニャ！", ArgsKeys = [Called] },
            new Say { Name = "count" }.Reads(static p => p.Text, Shout),
            Gesture("salute"));
        var doze = master.State("Rest from the trip", Steps.Mumble("ひとやすみニャ…", "つぎは いつニャ？"), Gesture("stretch"));
        // Words are not shown under an open screen.
        var welcome = master.State("Somebody comes along", Steps.Write(Collect, false), Steps.Feel(EmotionID.Heart), Gesture("clap", 2));
        var pity = master.State("Another time", Steps.CalmDown(), Steps.Say("またニャ〜"), Gesture("bow"));
        var sail = master.State("Sail", Board(Helm), Steps.CalmDown(), new Mewkin2.VisualScripting.InfinityWait { Name = "sail" });
        // Whoever comes to the island in the last minute of a trip sails only now.
        var home = master.State("Look out for home", Board(Helm), Steps.Say("しまが みえるニャ！", "もうすぐニャ！"), Gesture("gaze", 2), Steps.Wait(4f));
        var arrive = master.State("Arrive", Board(Helm), Gesture("wave", 2));
        stand.To(sail, Steps.Is(State, Away)).To(arrive, Steps.Is(State, Back)).To(pity, When.Event(Cancel)).To(welcome, When.True(Collect))
            .To(fold, IsChosenAnew(), new ConditionInt { Name = "no place", Key = Destination, Value = 0 }).To(map, IsChosenAnew())
            .To(
                doze, When.Done, Steps.Is(State, Resting),
                new IntGreaterThanConditionParam { Name = "not yet", Value2 = NearlyHome }.Reads(static p => p.Value1, CoolTime))
            .To(
                count, When.Done,
                new CompareInt { Name = "a crowd", CompareType = ">=", Value2 = 2 }.Reads(static p => p.Value1, Called),
                When.Chance(50))
            .To(wave, When.Done, When.Chance(40)).To(look, When.Done);
        foreach (var act in (StateMaker[])[look, wave, map, fold, count, doze, welcome])
            act.To(sail, Steps.Is(State, Away)).To(pity, When.Event(Cancel)).To(stand, When.Done);
        pity.To(sail, Steps.Is(State, Away)).To(stand, When.Done);
        sail.To(arrive, Steps.Is(State, Back)).To(stand, When.Not(Steps.Is(State, Away)))
            .To(
                home, new IntGreaterThanConditionParam { Name = "still out" }.Reads(static p => p.Value1, RemainingTime),
                new IntLessThanOrEqualConditionParam { Name = "nearly home", Value2 = NearlyHome }
                    .Reads(static p => p.Value1, RemainingTime));
        home.To(arrive, Steps.Is(State, Back)).To(sail, When.Done);
        arrive.To(stand, When.Not(Steps.Is(State, Back))).To(arrive, When.Done);
        return master;
    }

    /// <summary>The player has another place in mind than the one that was looked up last.</summary>
    static UniversalConditionParam IsChosenAnew()
        => When.Not(new ConditionInt { Name = "the same place", Key = Destination }.Reads(static p => p.Value, Seen));

    /// <summary>Whoever is called comes to its own place, and tells everybody about it afterwards.</summary>
    public CommonRootStateMachine Travel()
    {
        var traveller = new Machine<CommonRootStateMachine>($"{name} traveller").Given(known);
        var called = traveller.Start("Called", Steps.Wait(0.05f));
        for (var friend = 0; friend < friends; friend++)
        {
            var come = traveller.State(
                $"Come {friend}",
                new WaitActionParam { Name = "one after the other" }.Reads(static p => p.Duration, StartDelay),
                Appear(Foot),
                new MoveToTransform { Name = "come", Target = PlaceOf(friend), Speed = 1.5f });
            var wait = traveller.State(
                $"Look forward {friend}",
                Gesture(friend % 2 == 0 ? "joy" : "hop"),
                Steps.Feel(EmotionID.Onpu),
                Steps.Wait(3f, 2f));
            var sail = traveller.State($"Sail {friend}", Board(SeatOf(friend)), Steps.CalmDown(), Gesture("wave", 3));
            var dream = traveller.State($"Dream {friend}", new Mewkin2.VisualScripting.InfinityWait { Name = "dream" });
            var land = traveller.State(
                $"Back {friend}", Board(SeatOf(friend)),
                new WaitActionParam { Name = "one after the other" }.Reads(static p => p.Duration, ReturnDelay));
            var boast = traveller.State(
                $"What a find {friend}", Steps.Feel(EmotionID.Kira), Steps.Say("すごいの みつけたニャ！", "みてみてニャ〜！"), Gesture("joy", 3),
                Steps.Wait(1f, 1f));
            var tell = traveller.State($"Tell {friend}", Steps.Mumble("ただいまニャ", "いい さんぽだったニャ"), Gesture("nod"), Steps.Wait(1f, 1f));
            called.To(come, When.Done, Steps.Is(Order, friend + 1));
            come.To(sail, Steps.Is(State, Away)).To(land, Steps.Is(State, Back)).To(wait, When.Done);
            wait.To(sail, Steps.Is(State, Away)).To(wait, When.Done);
            sail.To(land, Steps.Is(State, Back)).To(dream, When.Done);
            dream.To(land, Steps.Is(State, Back));
            land.To(boast, When.Done, new CompareInt { Name = "rare", CompareType = ">=", Value2 = Rare }
                .Reads(static p => p.Value1, Rarity)).To(tell, When.Done);
            // Everybody has heard it now.
            var linger = traveller.State($"Wait for the player {friend}", Gesture("wave"), Steps.Wait(3f, 4f));
            boast.To(linger, When.Done);
            tell.To(linger, When.Done);
            linger.To(linger, When.Done);
        }
        return traveller;
    }
}
