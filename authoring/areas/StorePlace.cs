using Authoring.Clay;
using Authoring.Models.Islands;
using Authoring.Models.Stores;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>
/// A store above the beach. Customers come by ship, walk up from the jetty, and stand along the shore; who looks out over
/// the counter sees them in front of the sea.
/// </summary>
/// <param name="Spot">Of the house, which looks south.</param>
/// <param name="House">As it looks from outside.</param>
/// <param name="Room">As it looks from behind the counter.</param>
/// <param name="Jetty">Where it begins, and how high its deck lies above the sea.</param>
/// <param name="Front">From there to there nothing grows on the beach.</param>
sealed record StorePlace(Vector2 Spot, StoreHouse House, StoreRoom Room, (float Begins, float Deck) Jetty, (float West, float East) Front)
{
    public static readonly StorePlace First = new(new(5f, -12f), new(), new(), (-16.9f, 0.8f), (-0.6f, 5.5f))
    {
        Line =
        [
            new(5f, -13.75f), new(4.1f, -13.9f), new(3.25f, -13.95f), new(2.4f, -14f), new(1.55f, -14.1f), new(0.75f, -14.4f),
            new(0.3f, -15.1f), new(0.2f, -15.95f),
        ],
        Way = [new(0.1f, -17.2f), new(0.1f, -18.8f), new(0.1f, -20.6f)],
        Home =
        [
            new(4.2f, -14.75f), new(2.6f, -14.95f), new(1.1f, -15.3f), new(0.55f, -16.2f), new(0.5f, -17.2f), new(0.5f, -18.8f),
            new(0.5f, -20.8f),
        ],
    };

    /// <summary>Its customers come from the ferry's jetty, past the red gate.</summary>
    public static readonly StorePlace Second = new(
        new(0.7f, -12f), new("#5B6FA8", "#B5533C"), new("#5B6FA8"), (-14.15f, 0.47f), (-6.6f, 5.6f))
    {
        Line =
        [
            new(0.7f, -13.75f), new(1.55f, -13.7f), new(2.35f, -13.55f), new(3.1f, -13.35f), new(3.85f, -13.2f),
            new(4.6f, -13.3f), new(5.2f, -13.75f), new(5.35f, -14.5f),
        ],
        Way = [new(5.4f, -15.4f), new(5.4f, -16.5f), new(5.4f, -17.6f)],
        Home =
        [
            new(1.5f, -14.65f), new(2.7f, -14.35f), new(3.8f, -13.95f), new(4.7f, -14f), new(5.75f, -14.6f), new(5.8f, -16f),
            new(5.8f, -17.7f),
        ],
    };

    /// <summary>Where the line stands, from the counter to the jetty.</summary>
    public required Vector2[] Line { get; init; }

    /// <summary>Beyond the end of the line: how customers come, and how they leave.</summary>
    public required Vector2[] Way { get; init; }

    /// <inheritdoc cref="Way"/>
    public required Vector2[] Home { get; init; }

    // Inside, as seen from behind the counter: ahead is where the customers are, and to the right the line goes on.
    static readonly Vector3 Eye = new(0, 1.32f, -2.35f);
    static readonly Vector3[] Waiting =
    [
        new(0.62f, 0, 2.3f), new(1.44f, 0, 2.5f), new(2.48f, 0, 2.6f), new(3.3f, 0, 2.6f), new(4.2f, 0, 2.6f),
        new(5.1f, 0, 2.6f), new(6f, 0, 2.6f), new(6.9f, 0, 2.6f),
    ];

    /// <summary>The number of the way from the counter to the end of the line.</summary>
    public const int WayBehind = 1;

    /// <summary>The first step of that way, and how far behind the others it goes on.</summary>
    static readonly Vector3 Aside = new(-0.75f, 0, 2.3f);
    const float Behind = 0.8f;

    /// <returns>What nobody walks through.</returns>
    public WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var store = new SceneObject("store", root);
        (store.Transform.LocalPosition, store.Transform.LocalEuler) = (plan.Place(Spot.X, Spot.Y), new Vector3(0, 180, 0));
        var control = store.Add<StoreControl>();
        store.Add<ObjectBaseMarker>().key = MarkerName.Store_Object;
        var house = IslandContent.PlaceMoving(House, store.Transform);
        house.Name = ObjectBase.ModelPrefix + store.Name;
        var girth = Girth.Of(house);
        girth.Enclose(store, isPassable: false);
        control.fieldModel = house;
        control.uiInRoomModel = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(Room)), store.Transform);
        control.uiInRoomModel.Name = "inside";
        // Whoever looks along the line doesn't see what would darken the grass there.
        foreach (var part in control.uiInRoomModel.FindAll<MeshRenderer>(inactive: true))
            part.CastsShadow = false;
        control.isVanish = true;

        var places = new SceneObject("places", store.Transform);
        places.Add<StorePlayable>();
        SetPlaces(control, places);
        SetLine(places.Get<StoreAreaData>()!, places.Transform, plan);
        return new WalkGraph.Obstacle(store.Transform.LocalPosition, 180, girth.Low);
    }

    static void SetPlaces(StoreControl control, SceneObject places)
    {
        var data = places.Add<StoreAreaData>();
        control.workerNormalPos = Mark("clerk", new(0, 0.1f, 0.42f), 0);
        // Beside whom she serves: a narrow window shows the customer alone.
        control.workerUIPos = Mark("clerk inside", new(-1.08f, 0.08f, 0.02f), 36);
        control.workerNoCustomerPos = Mark("clerk alone", new(0, 0.08f, 0.02f), 180);
        control.uiCounterTransform = Mark("counter", new(0, 0.6f, 0.5f), 0);
        control.uiCounterEndTransform = Mark("catch", new(0, 0.55f, 1.5f), 0);
        data.cameraPosition = Mark("eye", Eye, 0);
        data.cameraPosition.LocalEuler = new Vector3(1.5f, 0, 0);
        data.mainPos = Mark("counter place", new(-0.12f, 0, 1.35f), 180);
        data.linePos = [.. Waiting.Select((at, i) => Mark($"waiting {i}", at, 200))];
        var way = new SceneObject("way behind", (data.replacePathRoot = new SceneObject("ways", places.Transform).Transform)).Transform;
        foreach (var (i, at) in Waiting.Prepend(Aside).Index())
            new SceneObject($"{i}", way).Transform.LocalPosition = at + new Vector3(0, 0, i == 0 ? 0 : Behind);
        data.fromListStartPos = Mark("arrival", new(6.2f, 0, 2.6f), 270);
        var area = places.Add<BoxCollider>();
        (area.Center, area.Size, area.IsTrigger) = (new Vector3(0.8f, 0.5f, 2.2f), new Vector3(5f, 2f, 3.6f), true);

        // The eye is above the lawn behind the store: on its last squares, things would stand before the customers' faces.
        var view = new SceneObject("view", places.Transform).Add<BoxCollider>();
        (view.Center, view.Size, view.IsTrigger) = (new Vector3(3.25f, 1, -2.25f), new Vector3(9.5f, 4, 4.5f), true);
        data.hideObjectNearLineArea = view;

        Transform Mark(string name, Vector3 at, float yaw)
        {
            var mark = new SceneObject(name, places.Transform).Transform;
            (mark.LocalPosition, mark.LocalEuler) = (at, new Vector3(0, yaw, 0));
            return mark;
        }
    }

    void SetLine(StoreAreaData data, Transform places, Island plan)
    {
        data.entryPathRoot = new MovePathParam
        {
            root = Chain("line", places, plan, [.. Line, .. Way], ahead: -1),
            Loop = MovePath.LoopType.PingPong,
        };
        data.exitPathRoot = new MovePathParam { root = Chain("home", places, plan, Home, ahead: 1), Loop = MovePath.LoopType.PingPong };
        // Whoever is first looks at the counter.
        data.entryPathRoot.root.Child(0).Rotation = Quaternion.Identity;
    }

    /// <param name="ahead">Each point looks at the next one, or at the one before.</param>
    Transform Chain(string name, Transform parent, Island plan, Vector2[] points, int ahead)
    {
        var chain = new SceneObject(name, parent).Transform;
        Vector3[] places = [.. points.Select(p => p.Y < Jetty.Begins ? new Vector3(p.X, Jetty.Deck, p.Y) : plan.Place(p.X, p.Y))];
        for (var i = 0; i < places.Length; i++)
        {
            var point = new SceneObject($"{i}", chain).Transform;
            var to = Math.Clamp(i + ahead, 0, places.Length - 1);
            var way = to == i ? places[i] - places[i - ahead] : places[to] - places[i];
            (point.Position, point.Rotation) = (places[i], Angles.LookAlong(way with { Y = 0 }));
        }
        return chain;
    }

    /// <summary>Things that belong to the store wherever the island is shown.</summary>
    public IEnumerable<(ClayModel Model, float X, float Z, float Yaw)> Things => [(House, Spot.X, Spot.Y, 180)];

    /// <summary>Nothing grows in the house, nor where customers stand.</summary>
    public bool Covers(Vector2 p)
        => MathF.Abs(p.X - Spot.X) < 2.3f && p.Y < Spot.Y + 1.8f || p.X > Front.West && p.X < Front.East && p.Y < Spot.Y - 1.2f;

    public IEnumerable<ClayModel> Models => [House, Room];
}
