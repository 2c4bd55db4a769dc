/*
 * Builds the balloon's meadow, both as a wreck to be patched and as a place from which trips
 * start. Declare lists the models to be made, and Open sets up the site from them. The wreck and
 * the working balloon are two separate objects on the same spot, and both carry PlaceId, by which
 * they belong to one broken place. Open returns the ground they take up, and Covers keeps plants
 * away from it.
 */
using Authoring.Behaviours.Trips;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Islands;
using Authoring.Models.Trips;
using Authoring.Scenes;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>On a meadow in the west a balloon waits for friends. At first somebody has to patch it.</summary>
sealed class BalloonPlace : IContent
{
    const int PlaceId = 3;
    const string Name = "1303";

    /// <summary>
    /// Both numbers lie in the plane of the ground. Open turns them into a place on the island, and
    /// Covers measures from them, so moving the spot moves both.
    /// </summary>
    static readonly Vector2 Spot = new(-14.9f, -4.6f);

    public void Declare(ContentList list)
    {
        foreach (var model in Models)
            list.Model(model);
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new Balloon());
    }

    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var at = plan.Place(Spot.X, Spot.Y);
        OpenWreck(Put(root, "old_balloon", at));
        var site = Put(root, "balloon", at);
        // The type arguments settle which control and playable the place gets. The cast of
        // place.Control further down relies on ExpeditionControl being named here.
        var place = TripPlace.Open<ExpeditionControl, ExpeditionPlayable, TripVehicle>(
            site, new BalloonMeadow(), new Balloon(), new Souvenirs(), new Vector3(0, 0.56f, 0.82f), new Vector3(0, 0.06f, 0),
            yaw: 0);
        BalloonScripts.Teach(place.Control.vehicleObject);
        place.Seat(
            ContentBuild.Get<ExpeditionAIHolder>(BalloonScripts.Path),
            helm: (new(0, Balloon.Floor, -0.42f), 0),
            master: (new(1.1f, 0.06f, 0.95f), 10),
            foot: (new(-0.3f, 0, 3.4f), 180),
            waiting: [(new(-1.15f, 0.02f, 1.15f), 20), (new(-0.5f, 0.02f, 1.65f), 8), (new(0.3f, 0.02f, 1.6f), -6)],
            seats: [(new(-0.44f, Balloon.Floor, 0.06f), 20), (new(0.44f, Balloon.Floor, 0.06f), -20), (new(0, Balloon.Floor, 0.46f), 0)]);
        var control = (ExpeditionControl)place.Control;
        control.fixedAreaFacilityId = PlaceId;
        // Between the basket and the balloon, where it is seen together with both.
        control.balloonPositionTransform = place.Mark("balloon", new(0, 1.6f, 0), 0);
        control.cameraCenterBasePosition = place.Mark("view", new(0, 2.4f, 0), 0);
        // Both views share one transform, so whatever moves the centre of one moves the other.
        control.viewModeCameraCenterBasePosition = control.cameraCenterBasePosition;
        control.profileTopView = CameraProfiles.Expedition(-3.6f, aside: 6.5f);
        control.profileResultView = CameraProfiles.Expedition(0.2f);
        control.dissolutionArea = AddWayHome(root, at);
        control.map = HangMap(place.Vessel);
        // Takes in basket and balloon together: 2.9 up and 5.9 high, it reaches from just below
        // the ground, -0.05, to 5.85. As a trigger it notices touches without pushing anything
        // away.
        var touch = site.Add<BoxCollider>();
        (touch.Center, touch.Size, touch.IsTrigger) = (new Vector3(0, 2.9f, 0.2f), new Vector3(3.4f, 5.9f, 3.2f), true);
        // The yaw repeats the half turn that Put gives the site. The bounds run from corner to
        // corner, 4 wide and 3 deep, with the spot in the middle.
        return new WalkGraph.Obstacle(at, 180, new Bounds(new Vector3(-2f, 0, -1.5f), new Vector3(2f, 1f, 1.5f)));
    }

    /// <summary>Between the two ropes in front.</summary>
    static ExpeditionMap HangMap(Transform vessel)
    {
        // The map is a child of the vessel, so it goes along when the balloon moves.
        var map = new SceneObject("map", vessel).Add<ExpeditionMap>();
        map.Transform.LocalPosition = new Vector3(0, 2.32f, 0.66f);
        var model = ContentBuild.Get<Template>(ModelPackages.PathOf(new JourneyMap()));
        // Rod and sheet come from one model but are placed separately, which gives the sheet a
        // transform of its own to be moved while the rod stays.
        Workshop.Place(model, map.Transform, only: "rod");
        map.sheet = Workshop.Place(model, map.Transform, only: "sheet").Transform;
        // The picture hangs on the sheet and follows it. It sits half of JourneyMap.Length down
        // and 0.05 off the surface, so that the two don't coincide, and is turned half round.
        map.picture = new SceneObject("picture", map.sheet).Add<SpriteRenderer>();
        map.picture.Size = new Vector2(0.74f);
        map.picture.Transform.LocalPosition = new Vector3(0, -JourneyMap.Length / 2f, 0.05f);
        map.picture.Transform.LocalEuler = new Vector3(0, 180, 0);
        return map;
    }

    /// <summary>
    /// Turns the thing half round, so local positions with a positive z, such as that of the crate,
    /// lie towards negative z on the island.
    /// </summary>
    static SceneObject Put(Transform root, string name, Vector3 at)
    {
        var thing = new SceneObject(name, root);
        (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (at, new Vector3(0, 180, 0));
        return thing;
    }

    /// <summary>
    /// The crate and the place to stand are both 1.75 out from the wreck and 0.95 apart, so that
    /// one can be reached from the other.
    /// </summary>
    static void OpenWreck(SceneObject wreck)
    {
        PlacedThings.Finish(wreck, IslandContent.PlaceMoving(new FlatBalloon(), wreck.Transform));
        var broken = wreck.Add<ExpeditionBroken>();
        broken.fixedFacilityId = PlaceId;
        broken.carryObject = Sites.AddCrate(wreck, new Vector3(-0.75f, 0, 1.75f));
        Sites.AddPlace<FixedAreaFacilityPlayable>(wreck, new Vector3(0.2f, 0, 1.75f));
    }

    /// <summary>Around the meadow everybody goes their own way again.</summary>
    static BoxCollider AddWayHome(Transform root, Vector3 at)
    {
        // Hangs on the root and not on the site, so it isn't turned. It is 11 by 9 around the spot
        // and a trigger, through which one can walk.
        var area = new SceneObject("way home", root) { Layer = LayerDefine.WaitPointZone }.Add<BoxCollider>();
        area.Transform.LocalPosition = at;
        (area.Size, area.IsTrigger) = (new Vector3(11, 3, 9), true);
        return area;
    }

    /// <summary>Nothing grows where the balloon lands.</summary>
    public static bool Covers(Vector2 p) => Vector2.Distance(p, Spot) < 2.9f;

    /// <summary>
    /// Declare makes packages from this list, and HangMap gets the journey map by its path. A model
    /// that Open starts to use must be added here as well. Each call makes new instances.
    /// </summary>
    public static IEnumerable<ClayModel> Models
        => [new BalloonMeadow(), new Balloon(), new Souvenirs(), new FlatBalloon(), new JourneyMap()];
}
