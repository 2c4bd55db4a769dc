using System.Numerics;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Authoring.Models.Stores;
using Authoring.Scenes;
using Engine.Physics;
using Engine.Rendering;
using Engine;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>
/// Area 101 as the field loads it: the first island with its parks, which the player fills, its light and its walk graph.
/// </summary>
sealed class FirstArea : IContent
{
    const int AreaId = 101;
    const string Name = "scn_ter_0101";

    static readonly Island Plan = Island.First;

    public void Declare(ContentList list) => list.Add($"terrain/{Name}", Make);

    static Template Make()
    {
        var root = SceneObject.Draft(Name);
        var area = root.Add<AreaControl>();
        AddGround(root.Transform);
        var obstacles = AddScenery(new SceneObject("scenery", root.Transform).Transform);
        obstacles.Add(StorePlace.Open(root.Transform, Plan));
        PortPlace.Open(root.Transform);
        obstacles.Add(FerryPlace.Open(root.Transform, Plan));
        obstacles.Add(BridgePlace.Open(root.Transform, Plan));
        obstacles.Add(BalloonPlace.Open(root.Transform, Plan));
        foreach (var park in Plan.Parks)
            AddPark(park, root.Transform);
        AddLight(root.Transform);
        Surroundings.Surround(root.Transform);
        Traffic.Send(root.Transform, Plan);
        Butterflies.Release(root.Transform, Plan.Place(0, 0) + new Vector3(0, 1.3f, 0), new Vector3(24, 1, 22));
        area.MissionAchievedTalkData = new AreaControl.MissionTalkData { Point = new SceneObject("stage", root.Transform).Transform };
        area.MissionAchievedTalkData.Point.LocalPosition = Plan.Place(Stage.X, Stage.Y);
        area.SetMovePointAsset(new WalkGraph(Plan, obstacles).Lay());
        SetCamera(area, new SceneObject("camera range", root.Transform).Transform);
        area.SetDaytimeBGM(BGM_ID.Scene_DayTime_1);
        area.SetClouds(ContentBuild.Get<ProjectorCloudProfile>(CloudShadows.Path));
        return Template.From(root);
    }

    /// <summary>Where stories are told: open to all sides, with the sea behind.</summary>
    static readonly Vector2 Stage = new(0, -4);

    static void AddGround(Transform root)
    {
        var ground = Workshop.Place(ContentBuild.Get<Template>(IslandContent.Terrain), root);
        ground.Add<AreaGroundControl>();
        IslandScene.Clear(ground);
        AddLand(root, ground.FindByName("ground")!.Get<MeshRenderer>()!.Mesh!);
    }

    /// <summary>What the player's fingers hold on to: the ground, and the surface of the sea around it.</summary>
    static void AddLand(Transform root, Mesh ground)
    {
        var land = new SceneObject("land", root) { Layer = LayerDefine.FieldDragTarget };
        land.Add<MeshCollider>().Mesh = ground;
        var sea = land.Add<BoxCollider>();
        (sea.Center, sea.Size) = (new Vector3(0, -0.5f, 0), new Vector3(600, 1, 600));
    }

    /// <summary>Everything that the player can't move. What stands in a park belongs to the player.</summary>
    static List<WalkGraph.Obstacle> AddScenery(Transform scenery)
    {
        var obstacles = new List<WalkGraph.Obstacle>();
        foreach (var (model, place, yaw) in IslandScene.Places())
        {
            if (model is StoreHouse || Plan.Parks.Any(park => park.Distance(new Vector2(place.X, place.Z)) < 0.2f))
                continue;
            var thing = IslandContent.PlaceMoving(model, scenery);
            (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (place, new Vector3(0, yaw, 0));
            if (model is Grass or Tulips or Pebbles or Jetty)
                continue;
            var girth = Girth.Of(thing);
            obstacles.Add(new WalkGraph.Obstacle(place, yaw, girth.Low));
            if (model is RoundTree or Fir or Poplar or Palm or Bush)
                Foliage.Loosen(thing, model, girth);
            else if (model is Rowboat)
            {
                thing.Add<AreaChangeObject>();
                girth.Enclose(thing, isPassable: false);
            }
            else if (model is NoticeBoard)
            {
                thing.Add<BBSControl>().notificationObjectParams =
                [
                    new() { Type = BBSControl.NotificationType.Achieved, Object = thing.FindByName(NoticeBoard.Ribbon)! }, new() { Type = BBSControl.NotificationType.New, Object = thing.FindByName(NoticeBoard.Letter)! },
                ];
                girth.Enclose(thing, isPassable: false);
            }
        }
        return obstacles;
    }

    static void AddPark(Park plan, Transform root)
    {
        var park = new SceneObject($"park_{AreaId}_{plan.Id}", root).Add<ParkControl>();
        park.Transform.LocalPosition = Plan.Place(plan.Middle.X, plan.Middle.Y);
        (park.ParkId, park.Width, park.Height) = (plan.Id, plan.Columns, plan.Rows);
    }

    /// <summary>Low enough to shine on the fronts of houses, which look south, and on the faces of who looks at the player.</summary>
    static readonly Quaternion SunLight = Angles.LookAlong(new Vector3(0.42f, -0.66f, 0.62f));

    static void AddLight(Transform root)
    {
        var sun = new SceneObject("light", root);
        var shade = sun.Add<Light>().Shade;
        var control = sun.Add<AreaLightControl>();
        control.lightProfile = Day("late morning", Angles.ToEuler(SunLight));
        // Out there everybody looks at the counter, with the sea behind them.
        control.storeProfile = Day("over the counter", new Vector3(32, 205, 0));

        AreaLightProfile Day(string name, Vector3 rotation) => new()
        {
            Name = name, rotation = rotation, dayIntensity = 1f, dayAmbient = new Color(shade.X, shade.Y, shade.Z), ShadowLightenCameraDistance = Vector2.One,
        };
    }

    static void SetCamera(AreaControl area, Transform markers)
    {
        // The crossing, with the whole bakery behind it.
        area.DefaultLookAt = Plan.Place(-1.2f, -1.8f);
        area.SetCamera(CameraProfiles.Main, eulerY: -20f, distance: 28f);
        area.SetCameraRanges(
            Around(new Vector2(0, -1.5f), 15.5f, markers, farther), Around(new Vector2(0, -2f), 7.5f, markers), new CameraMovementRange(new(0, 10, 0), new(200, 9, 200)));
        // New things show their faces.
        area.DefaultDecoDirectionType = DecoManager.DirectionType.Backward;
    }

    /// <summary>One sees on along the quay of the port, and along the bridge.</summary>
    static readonly Vector2[] farther = [new(4f, -1f), new(6f, -4.5f)];

    /// <summary>An island is round: the corners of a box would show nothing but sea.</summary>
    /// <param name="middle">Of the island.</param>
    /// <param name="radius">How far from there one sees.</param>
    /// <param name="markers">Holds the corners.</param>
    /// <param name="farther">How much farther, from the east clockwise.</param>
    static CameraMovementRange Around(Vector2 middle, float radius, Transform markers, params Vector2[] farther)
    {
        const int corners = 8;
        var more = farther.Aggregate(Vector2.Zero, static (most, corner) => Vector2.Max(most, Vector2.Abs(corner)));
        var range = new CameraMovementRange(new Vector3(middle.X, 10, middle.Y), new Vector3(2 * (radius + more.X), 9, 2 * (radius + more.Y))) { PointObjects = new SceneObject[corners] };
        for (var i = 0; i < corners; i++)
        {
            // Clockwise, as seen from above.
            var (sin, cos) = MathF.SinCos(-MathF.Tau * (i + 0.5f) / corners);
            range.PointObjects[i] = new SceneObject($"corner {i}", markers);
            var corner = middle + new Vector2(cos, sin) * radius + farther.ElementAtOrDefault(i);
            range.PointObjects[i].Transform.LocalPosition = new Vector3(corner.X, 0, corner.Y);
        }
        return range;
    }
}
