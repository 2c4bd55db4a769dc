using Authoring.Characters;
using Authoring.Models;
using Authoring.Models.Costumes;
using Engine.Animation;
using Mewkin2;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.Sequences;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Clip = Engine.Animation.Clip;

namespace Authoring.Behaviours.Ports;

/// <summary>A trip with the ship, as the captain, the traveller and the ship itself see it.</summary>
sealed class PortScripts : IContent
{
    const int PortId = 1, Away = 1, Back = 2;

    /// <summary>Places of the port, by number.</summary>
    public const int OnDeck = 0, AtQuay = 1, AtHelm = 2, CaptainsPlace = 3, FootOfQuay = 4;

    const string State = "State", StartResult = "StartResult";
    static readonly string[] Known = [State, StartResult, "Collect", "Cancel", "StartExpedition", "SkipReturn", "VehicleState", "IsVisible", "state"];

    public void Declare(ContentList list)
    {
        list.Add(ShippingAIHolder.GetAssetPath(PortId), static () =>
        {
            var scripts = new ShippingAIHolder();
            scripts.Set(Conduct(), Command(), Travel());
            return scripts;
        });
        list.Add("chara/chr_20015", static () => CharaContent.Somebody<UniqueNPC>("chara/chr_20015", MewkinFur.Socks, new SailorSuit()));
    }

    /// <summary>The cargo is unloaded while the player watches.</summary>
    static FacilityConductorRootStateMachine Conduct()
    {
        var port = new Machine<FacilityConductorRootStateMachine>("port").Given(Known);
        var rest = port.Start("Rest", new Mewkin2.VisualScripting.InfinityWait { Name = "rest" });
        var unload = port.State("Unload", Steps.Wait(1.8f));
        var done = port.State("Done", Steps.Write(StartResult, false));
        rest.To(unload, When.True(StartResult));
        unload.To(done, When.Done);
        done.To(rest, When.Done);
        return port;
    }

    static UniversalActionParam Gesture(string name, int times = 1) => Steps.Play(Acts.Of($"seq_port_{name}", name, times));
    static UniversalActionParam Board(int place) => new StartTransformFollow { Name = "board", Target = place };
    static UniversalActionParam Land() => new EndTransformFollow { Name = "land" };
    static UniversalActionParam Appear(int place) => new CopyTransform { Name = "appear", Target = place, IsShow = true };

    /// <summary>The captain keeps watch, takes the helm, and is proud of each trip.</summary>
    static CommonRootStateMachine Command()
    {
        var captain = new Machine<CommonRootStateMachine>("captain").Given(Known);
        var stand = captain.Start("Stand", Land(), Appear(CaptainsPlace), Steps.Wait(5f, 5f));
        var look = captain.State("Look out", Gesture("gaze"));
        var wave = captain.State("Wave", Gesture("wave"));
        var sail = captain.State("Sail", Board(AtHelm), new Mewkin2.VisualScripting.InfinityWait { Name = "sail" });
        var arrive = captain.State("Arrive", Board(AtHelm), Gesture("wave", 2));
        stand.To(sail, Steps.Is(State, Away)).To(arrive, Steps.Is(State, Back)).To(wave, When.Done, When.Chance(40)).To(look, When.Done);
        foreach (var act in (StateMaker[])[look, wave])
            act.To(sail, Steps.Is(State, Away)).To(stand, When.Done);
        sail.To(arrive, Steps.Is(State, Back)).To(stand, When.Not(Steps.Is(State, Away)));
        arrive.To(stand, When.Not(Steps.Is(State, Back))).To(arrive, When.Done);
        return captain;
    }

    /// <summary>Whoever is called comes along the quay, and tells everybody about it afterwards.</summary>
    static CommonRootStateMachine Travel()
    {
        var traveller = new Machine<CommonRootStateMachine>("traveller").Given(Known);
        var come = traveller.Start("Come", Appear(FootOfQuay), new MoveToTransform { Name = "come", Target = AtQuay, Speed = 1.5f });
        var wait = traveller.State("Look forward", Gesture("joy"), Steps.Feel(EmotionID.Onpu), Steps.Wait(3f, 2f));
        var sail = traveller.State("Sail", Board(OnDeck), Steps.CalmDown(), Gesture("wave", 3));
        var dream = traveller.State("Dream", new Mewkin2.VisualScripting.InfinityWait { Name = "dream" });
        var tell = traveller.State("Tell", Board(OnDeck), Gesture("joy"), Steps.Wait(1f, 1f));
        come.To(sail, Steps.Is(State, Away)).To(tell, Steps.Is(State, Back)).To(wait, When.Done);
        wait.To(sail, Steps.Is(State, Away)).To(wait, When.Done);
        sail.To(tell, Steps.Is(State, Back)).To(dream, When.Done);
        dream.To(tell, Steps.Is(State, Back));
        tell.To(tell, When.Done);
        return traveller;
    }

    static Sequence Sail(string name, AnimationClip way) => Act.OfObject(name, way.Length).Animate(way);

    /// <summary>All that the ship does, from the rest at the quay to the open sea.</summary>
    public static void Teach(ShippingVehiclePlayableObject ship)
    {
        const float far = 34f;
        ship.idleSequence = Sail("seq_ship_idle", Bob(Clip.Make("ship idle", 4f)).Active("cargo", (0, false)).Loop());
        ship.arriveSequence = Sail("seq_ship_arrive", Bob(Clip.Make("ship arrive", 4f)).Active("cargo", (0, true)).Loop());
        ship.startSequence = Sail("seq_ship_start", Clip.Make("ship start", 9f).Active("cargo", (0, true))
            .Bone("vessel").Move((0, 0, 0, 0), (1.2f, 0, 0.05f, 0.15f), (4f, 0.6f, 0, 6f), (9f, 5f, 0, far)).Yaw((0, 0), (2f, 0), (5f, 10), (9f, 12)).Roll((0, 0), (1.5f, 3), (3f, -3), (5f, 2), (9f, 0)));
        ship.returnSequence = Sail("seq_ship_return", Clip.Make("ship return", 9f).Active("cargo", (0, true))
            .Bone("vessel").Move((0, 5f, 0, far), (5f, 0.6f, 0, 6f), (8f, 0, 0.05f, 0.2f), (9f, 0, 0, 0)).Yaw((0, 192), (5f, 185), (7.6f, 30), (9f, 0)).Roll((0, 0), (3f, 3), (6f, -3), (9f, 0)));
        ship.skipSequence = Sail("seq_ship_skip", Clip.Make("ship skip", 2.2f).Active("cargo", (0, true))
            .Bone("vessel").Move((0, 0.6f, 0, 9f), (1.6f, 0, 0.06f, -0.1f), (2.2f, 0, 0, 0)).Roll((0, 0), (1.6f, 5), (2.2f, 0)));
        ship.flipSequence = Sail("seq_ship_flip", Clip.Make("ship flip", 1.4f).Active("cargo", (0, true), (0.5f, false)).Bone("vessel").Lift((0, 0), (0.35f, -0.1f), (0.8f, 0.12f), (1.4f, 0)).Roll((0, 0), (0.5f, 4), (1.4f, 0)));
    }

    static ClipMaker Bob(ClipMaker clip)
    {
        clip.Bone("vessel").Sway(y: 0.05f).Swing(x: 1.2f, z: 2f, late: 0.25f);
        return clip;
    }
}
