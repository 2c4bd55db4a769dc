using Mewkin2;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours.Trips;

/// <summary>A trip, as whoever looks after the place and those who go along see it.</summary>
/// <param name="name">Of the place.</param>
/// <param name="friends">How many go at most.</param>
sealed class TripScripts(string name, int friends)
{
    const int Away = 1, Back = 2;

    /// <summary>Places by number: where the vehicle is steered, where its master waits for the next trip, and from where friends come.</summary>
    public const int Helm = 0, MastersPlace = 1, Foot = 2;

    const int FirstPlace = 3;
    const string State = "State", StartResult = "StartResult", Order = "Order";
    static readonly string[] known = [State, StartResult, Order, "Collect", "Cancel", "StartExpedition", "SkipReturn", "VehicleState", "IsVisible", "RemainingTime", "SelectedExpeditionId"];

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
        var stand = master.Start("Stand", Land(), Appear(MastersPlace), Steps.Wait(5f, 5f));
        var look = master.State("Look out", Gesture("gaze"));
        var wave = master.State("Wave", Gesture("wave"));
        var sail = master.State("Sail", Board(Helm), new Mewkin2.VisualScripting.InfinityWait { Name = "sail" });
        var arrive = master.State("Arrive", Board(Helm), Gesture("wave", 2));
        stand.To(sail, Steps.Is(State, Away)).To(arrive, Steps.Is(State, Back)).To(wave, When.Done, When.Chance(40)).To(look, When.Done);
        foreach (var act in (StateMaker[])[look, wave])
            act.To(sail, Steps.Is(State, Away)).To(stand, When.Done);
        sail.To(arrive, Steps.Is(State, Back)).To(stand, When.Not(Steps.Is(State, Away)));
        arrive.To(stand, When.Not(Steps.Is(State, Back))).To(arrive, When.Done);
        return master;
    }

    /// <summary>Whoever is called comes to its own place, and tells everybody about it afterwards.</summary>
    public CommonRootStateMachine Travel()
    {
        var traveller = new Machine<CommonRootStateMachine>($"{name} traveller").Given(known);
        var called = traveller.Start("Called", Steps.Wait(0.05f));
        for (var friend = 0; friend < friends; friend++)
        {
            var come = traveller.State($"Come {friend}", Appear(Foot), new MoveToTransform { Name = "come", Target = PlaceOf(friend), Speed = 1.5f });
            var wait = traveller.State($"Look forward {friend}", Gesture(friend % 2 == 0 ? "joy" : "hop"), Steps.Feel(EmotionID.Onpu), Steps.Wait(3f, 2f));
            var sail = traveller.State($"Sail {friend}", Board(SeatOf(friend)), Steps.CalmDown(), Gesture("wave", 3));
            var dream = traveller.State($"Dream {friend}", new Mewkin2.VisualScripting.InfinityWait { Name = "dream" });
            var tell = traveller.State($"Tell {friend}", Board(SeatOf(friend)), Gesture("joy"), Steps.Wait(1f, 1f));
            called.To(come, When.Done, Steps.Is(Order, friend + 1));
            come.To(sail, Steps.Is(State, Away)).To(tell, Steps.Is(State, Back)).To(wait, When.Done);
            wait.To(sail, Steps.Is(State, Away)).To(wait, When.Done);
            sail.To(tell, Steps.Is(State, Back)).To(dream, When.Done);
            dream.To(tell, Steps.Is(State, Back));
            tell.To(tell, When.Done);
        }
        return traveller;
    }
}
