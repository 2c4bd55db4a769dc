using System.Numerics;
using Authoring.Behaviours.Ports;
using Authoring.Clay;
using Authoring.Models.Islands;
using Authoring.Models.Ports;
using Engine.Animation;
using Engine.Physics;
using Authoring.Scenes;
using Engine;
using Mewkin2;
using Vorneth.Sequences;

namespace Authoring.Areas;

/// <summary>The port on the east shore: a quay, with the ship beside it.</summary>
static class PortPlace
{
    static readonly Vector3 Spot = new(15.4f, 0.3f, -6.4f);

    /// <summary>Places count from the foot of the quay, which leads out to -z.</summary>
    static readonly Vector3 Berth = new(2.5f, -0.36f, -4.6f);

    public static void Open(Transform root)
    {
        var port = new SceneObject("port", root);
        (port.Transform.LocalPosition, port.Transform.LocalEuler) = (Spot, new Vector3(0, -90, 0));
        var control = port.Add<ShippingControl>();
        control.fixedAreaFacilityId = 2;
        var quay = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Quay())), port.Transform);
        quay.Name = ObjectBase.ModelPrefix + port.Name;
        var places = new SceneObject("places", port.Transform);
        var playable = places.Add<ShippingPlayable>();
        var ship = AddShip(port.Transform);
        control.vehicleObject = ship;
        playable.PlayableObjects.Add(ship);
        playable.AddAnimator(ship.Get<Animator>()!);
        var vessel = ship.Transform.Child(0);
        var deck = Mark("deck", new(0.1f, Ship.Deck, 0.85f), 120, vessel);
        var quayside = Mark("traveller", new(0.35f, Quay.Top, -3.6f), 35);
        var helm = Mark("helm", new(0, Ship.Deck, Ship.Helm), 0, vessel);
        var captain = Mark("captain", new(-0.4f, Quay.Top, -2.5f), 160);
        var foot = Mark("foot", new(0, 0.15f, 0.9f), 180);
        playable.ActionTransforms.AddRange([deck, quayside, helm, captain, foot]);
        (playable.npcStartAnchor, playable.npcFinishAnchor, playable.calledAnchor, playable.briefingAnchor) = (captain, captain, foot, quayside);
        (playable.returnAnchor, playable.hidePositionAnchor, playable.appearPositionAnchor) = (foot, deck, deck);
        control.npcMewkinTransform = captain;
        control.balloonPositionTransform = Mark("balloon", new(2.2f, 3.4f, -3.4f), 0);
        control.cameraCenterBasePosition = Mark("view", new(1.6f, 0.9f, -3.6f), 0);
        (control.profileTopView, control.profileResultView) = (CameraProfiles.Port(-2.7f), CameraProfiles.Port(0.4f));
        var touch = port.Add<BoxCollider>();
        (touch.Center, touch.Size, touch.IsTrigger) = (new Vector3(1.4f, 1.4f, -3.4f), new Vector3(5f, 3.4f, 6.8f), true);

        Transform Mark(string name, Vector3 at, float yaw, Transform? parent = null)
        {
            var mark = new SceneObject(name, parent ?? places.Transform).Transform;
            (mark.LocalPosition, mark.LocalEuler) = (at, new Vector3(0, yaw, 0));
            return mark;
        }
    }

    static ShippingVehiclePlayableObject AddShip(Transform port)
    {
        var berth = new SceneObject("ship", port);
        // It points out to the sea, as the quay does.
        (berth.Transform.LocalPosition, berth.Transform.LocalEuler) = (Berth, new Vector3(0, 180, 0));
        var vessel = new SceneObject("vessel", berth.Transform).Transform;
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Ship())), vessel);
        var cargo = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Cargo())), vessel);
        (cargo.Name, cargo.Transform.LocalPosition) = ("cargo", new Vector3(0, Ship.Deck, -0.35f));
        berth.Add<Animator>();
        var ship = berth.Add<ShippingVehiclePlayableObject>();
        ship.director = berth.Add<Director>();
        PortScripts.Teach(ship);
        return ship;
    }

    /// <summary>Nothing grows where one walks to the ship.</summary>
    public static bool Covers(Vector2 p) => Vector2.Distance(p, new Vector2(14.6f, -6.4f)) < 1.9f;

    public static IEnumerable<ClayModel> Models => [new Quay(), new Ship(), new Cargo()];
}
