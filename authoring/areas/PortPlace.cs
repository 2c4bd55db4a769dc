using Authoring.Behaviours.Trips;
using Authoring.Clay;
using Authoring.Models.Ports;
using Authoring.Scenes;
using Engine.Physics;

namespace Authoring.Areas;

/// <summary>A port on the east shore: a quay, with the ship beside it.</summary>
/// <param name="Number">Of the place, in the tables.</param>
/// <param name="Spot">The foot of the quay.</param>
sealed record PortPlace(int Number, Vector3 Spot)
{
    public static readonly PortPlace First = new(2, new(15.4f, 0.3f, -6.4f)), Second = new(6, new(15.3f, 0.3f, -6.9f));

    /// <summary>Places count from the foot of the quay, which leads out to -z.</summary>
    public static readonly Vector3 Berth = new(2.5f, -0.36f, -4.6f);

    /// <summary>Its quay leads to the east.</summary>
    public const float Yaw = -90f;

    static readonly Vector3 Hold = new(0, Ship.Deck, -0.35f);

    public ShippingControl Open(Transform root)
    {
        var port = new SceneObject("port", root);
        (port.Transform.LocalPosition, port.Transform.LocalEuler) = (Spot, new Vector3(0, Yaw, 0));
        // The ship points out to the sea, as the quay does.
        var place = TripPlace.Open<ShippingControl, ShippingPlayable, ShippingVehiclePlayableObject>(
            port, new Quay(), new Ship(), new Cargo(), Hold, Berth, yaw: 180);
        PortScripts.Teach(place.Control.vehicleObject);
        place.Seat(
            ContentBuild.Get<ShippingAIHolder>(PortScripts.Path),
            helm: (new(0, Ship.Deck, Ship.Helm), 0),
            master: (new(-0.4f, Quay.Top, -2.5f), 160),
            foot: (new(0, 0.15f, 0.9f), 180),
            waiting: [(new(0.35f, Quay.Top, -3.6f), 35)], seats: [(new(0.1f, Ship.Deck, 0.85f), 120)]);
        var control = (ShippingControl)place.Control;
        control.fixedAreaFacilityId = Number;
        control.levelUpWorkerPosition = place.Mark("builder", new(-0.35f, Quay.Top, -1.3f), 258);
        control.balloonPositionTransform = place.Mark("balloon", Berth with { Y = 3.6f, Z = Berth.Z + 0.4f }, 0);
        control.cameraCenterBasePosition = place.Mark("view", new(1.6f, 0.9f, -4.2f), 0);
        place.Mark(LevelObject.Name_Position_FacilityLevel, new(0.7f, Quay.Top, -2.9f), 270, port.Transform);
        // Over the builder's shoulder lies the ship.
        place.Mark(ShippingControl.Name_Position_LevelBuild, new(-0.3f, 0.3f, -1.6f), 258, port.Transform).LocalEuler = new Vector3(
            20, 258, 0);
        (control.profileTopView, control.profileResultView) = (CameraProfiles.Port(-3.1f, aside: 5.6f), CameraProfiles.Port(0.4f));
        // The quay, the hull and the sail; the beach around them is not the port.
        foreach (var (center, size) in (ReadOnlySpan<(Vector3, Vector3)>)
            [
                (new(0, 0.6f, -Quay.Length / 2f), new(2f, 1.6f, Quay.Length + 0.6f)),
                (Berth with { Y = 0.4f }, new(2.4f, 1.6f, 4.2f)),
                (Berth with { Y = 2.1f }, new(2.2f, 2.4f, 2.2f)),
            ])
        {
            var touch = port.Add<BoxCollider>();
            (touch.Center, touch.Size, touch.IsTrigger) = (center, size, true);
        }
        return control;
    }

    /// <summary>A ship with its cargo that belongs to no port.</summary>
    public static void AddShip(Transform parent)
    {
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Ship())), parent);
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Cargo())), parent).Transform.LocalPosition = Hold;
    }

    /// <summary>Nothing grows where one walks to the ship.</summary>
    public bool Covers(Vector2 p) => Vector2.Distance(p, new Vector2(Spot.X - 0.8f, Spot.Z)) < 1.9f;

    public static IEnumerable<ClayModel> Models => [new Quay(), new Ship(), new Cargo()];
}
