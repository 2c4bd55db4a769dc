using Authoring.Characters;
using Authoring.Models;
using Authoring.Models.Costumes;
using Engine.Animation;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;

namespace Authoring.Behaviours.Trips;

/// <summary>A trip with the ship.</summary>
sealed class PortScripts : IContent
{
    static readonly int[] ports = [1, 2];

    /// <summary>One for all: what is done at one port is done at each.</summary>
    public static string Path => ShippingAIHolder.GetAssetPath(ports[0]);

    public void Declare(ContentList list)
    {
        foreach (var number in ports)
            list.Add(ShippingAIHolder.GetAssetPath(number), static () =>
            {
                var (scripts, port) = (new ShippingAIHolder(), new TripScripts("port", friends: 1));
                scripts.Set(port.Conduct(), port.Command(), port.Travel());
                return scripts;
            });
        list.Add("chara/chr_20015", static () => CharaContent.Somebody<UniqueNPC>("chara/chr_20015", MewkinFur.Socks, new SailorSuit()));
    }

    static Sequence Sail(string name, AnimationClip way) => Act.OfObject(name, way.Length).Animate(way);

    /// <summary>All that the ship does, from the rest at the quay to the open sea.</summary>
    public static void Teach(TripVehicle ship)
    {
        const float far = 34f;
        ship.idleSequence = Sail("seq_ship_idle", Bob(Clip.Make("ship idle", 4f)).Active("cargo", (0, false)).Loop());
        ship.arriveSequence = Sail("seq_ship_arrive", Bob(Clip.Make("ship arrive", 4f)).Active("cargo", (0, true)).Loop());
        ship.startSequence = Sail("seq_ship_start", Clip.Make("ship start", 9f).Active("cargo", (0, true))
            .Bone("vessel")
            .Move((0, 0, 0, 0), (1.2f, 0, 0.05f, 0.15f), (4f, 0.6f, 0, 6f), (9f, 5f, 0, far))
            .Yaw((0, 0), (2f, 0), (5f, 10), (9f, 12))
            .Roll((0, 0), (1.5f, 3), (3f, -3), (5f, 2), (9f, 0)));
        ship.returnSequence = Sail("seq_ship_return", Clip.Make("ship return", 9f).Active("cargo", (0, true))
            .Bone("vessel")
            .Move((0, 5f, 0, far), (5f, 0.6f, 0, 6f), (8f, 0, 0.05f, 0.2f), (9f, 0, 0, 0))
            .Yaw((0, 192), (5f, 185), (7.6f, 30), (9f, 0))
            .Roll((0, 0), (3f, 3), (6f, -3), (9f, 0)));
        ship.skipSequence = Sail("seq_ship_skip", Clip.Make("ship skip", 2.2f).Active("cargo", (0, true))
            .Bone("vessel").Move((0, 0.6f, 0, 9f), (1.6f, 0, 0.06f, -0.1f), (2.2f, 0, 0, 0)).Roll((0, 0), (1.6f, 5), (2.2f, 0)));
        ship.flipSequence = Sail("seq_ship_flip", Clip.Make("ship flip", 1.4f)
            .Active("cargo", (0, true), (0.5f, false))
            .Bone("vessel")
            .Lift((0, 0), (0.35f, -0.1f), (0.8f, 0.12f), (1.4f, 0))
            .Roll((0, 0), (0.5f, 4), (1.4f, 0)));
    }

    static ClipMaker Bob(ClipMaker clip)
    {
        clip.Bone("vessel").Sway(y: 0.05f).Swing(x: 1.2f, z: 2f, late: 0.25f);
        return clip;
    }
}
