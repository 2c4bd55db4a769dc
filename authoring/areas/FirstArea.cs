using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Models.Ports;
using Authoring.Scenes;
using Authoring.Sounds;
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>
/// Area 101 as the field loads it: the first island with its parks, which the player fills, its light and its walk graph.
/// </summary>
sealed class FirstArea : IContent
{
    const int AreaId = 101;
    const string Name = "scn_ter_0101";

    static readonly Island Plan = Island.First;

    public void Declare(ContentList list)
    {
        list.Add($"terrain/{Name}", Make);
        // The port was never broken, but is told of like the others.
        Sites.DeclareIcon(list, "1302", new Ship());
    }

    static Template Make()
    {
        var root = SceneObject.Draft(Name);
        var area = root.Add<AreaControl>();
        area.IsShowCurb = true;
        AreaParts.AddGround(root.Transform, IslandContent.Terrain);
        var obstacles = AreaParts.AddScenery(new SceneObject("scenery", root.Transform).Transform, IslandScene.First);
        obstacles.Add(StorePlace.First.Open(root.Transform, Plan));
        PortPlace.First.Open(root.Transform);
        obstacles.Add(FerryPlace.Open(root.Transform, Plan));
        obstacles.AddRange(BrookPlace.Open(root.Transform, Plan));
        obstacles.Add(HiddenPlace.Open(root.Transform, Plan));
        obstacles.Add(BridgePlace.Open(root.Transform, Plan));
        obstacles.Add(new BaitHouse().Open(root.Transform, Plan));
        obstacles.Add(BalloonPlace.Open(root.Transform, Plan));
        obstacles.Add(new LighthousePlace().Open(root.Transform, Plan));
        WelcomerPlace.Open(root.Transform, Plan, new Vector2(1.5f, 0.9f));
        AreaParts.AddParks(root.Transform, Plan, AreaId);
        AddLight(root.Transform);
        Surroundings.Surround(root.Transform, Island.First);
        Surroundings.Put(root.Transform, Surroundings.Birds, -8, 12.5f, 5, 18);
        Surroundings.Put(root.Transform, Surroundings.Birds, 12, -5, 5, 18);
        Surroundings.PutCrickets(root.Transform, (-8, 12.5f), (12, -5));
        Traffic.Send(root.Transform, Plan);
        Butterflies.Release(root.Transform, Plan.Place(0, 0) + new Vector3(0, 1.3f, 0), new Vector3(24, 1, 22));
        AreaParts.SetStage(area, Plan.Place(Stage.X, Stage.Y));
        AreaParts.SetStories(area,
            // On the jetty two have room, and by the sunflowers and on the western shore nobody may come from the left.
            (new(-0.25f, StorePlace.First.Jetty.Deck, -18.2f), [5, 8, 12, 18]), (Plan.Place(-14.9f, -2.4f), [7, 15, 21, 23, 28]),
            (Plan.Place(-13.2f, 7.8f), [14, 20, 24, 25, 26]), (Plan.Place(-0.3f, -11.6f), [3, 9, 16, 22, 29]));
        area.LotteryDirectingPoint = new SceneObject("lottery", root.Transform).Transform;
        area.LotteryDirectingPoint.LocalPosition = Plan.Place(Stage.X, Stage.Y);
        area.LotteryDirectingPoint.LocalEuler = new Vector3(0, 180, 0);
        area.SetMovePointAsset(new WalkGraph(Plan, obstacles).Lay());
        SetCamera(area, new SceneObject("camera range", root.Transform).Transform);
        area.SetDaytimeBGM(BGM_ID.Scene_DayTime_1);
        area.Music =
        [
            new() { From = 5, Pieces = [IslandDays.Dawn, IslandDays.Veranda] },
            new() { From = 8, Pieces = [BGM_ID.Scene_DayTime_1, IslandDays.Errands, IslandDays.Veranda] },
            new() { From = 14, Pieces = [IslandDays.Veranda, BGM_ID.Scene_Park, IslandDays.Errands] },
            new() { From = 18, Pieces = [IslandDays.Dusk, IslandDays.Veranda] },
            new() { From = 20, Pieces = [BGM_ID.Scene_Night_1, IslandDays.Dusk, BGM_ID.Scene_DayTime_4] },
        ];
        area.WastelandPopMax = 3;
        area.SetClouds(ContentBuild.Get<ProjectorCloudProfile>(CloudShadows.Path));
        return Template.From(root);
    }

    /// <summary>Where stories are told: open to all sides, with the sea behind.</summary>
    static readonly Vector2 Stage = new(0, -4);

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
            Name = name, rotation = rotation, dayIntensity = 1f, dayAmbient = new Color(shade.X, shade.Y, shade.Z),
            ShadowLightenCameraDistance = Vector2.One,
        };
    }

    /// <summary>From where the player sees the island.</summary>
    public const float ViewAngle = -20;

    static void SetCamera(AreaControl area, Transform markers)
    {
        // The crossing, with the whole bakery behind it and what it has made above.
        area.DefaultLookAt = Plan.Place(-3.1f, 3.4f);
        area.SetCamera(CameraProfiles.Main, ViewAngle, distance: 28f);
        area.SetCameraRanges(
            AreaParts.Around(new Vector2(0, -1.5f), 15.5f, markers, farther),
            AreaParts.Around(new Vector2(0, -2f), 7.5f, markers, farther),
            new CameraMovementRange(new(0, 10, 0), new(200, 9, 200)));
        area.EdgeLineSegments = [new() { areaId = 102, anchor = EdgeLineSegment.Anchor.Top, size = 24 }];
        // Whoever comes for the first time stays with the bakery.
        area.Owner.Add<AreaCameraSubSetting>().dataList =
        [
            new() { bounds = Bounds.Around(new Vector3(-4, 10, 1), new Vector3(18, 9, 16)), maxDistance = 34 },
        ];
        // New things show their faces.
        area.DefaultDecoDirectionType = DecoManager.DirectionType.Backward;
    }

    /// <summary>From near and from far one sees on to the ship at the quay, along the bridge, and to the ferry on the beach.</summary>
    static readonly Vector2[] farther = [new(3f, -2f), new(7f, 0), new(6f, -4.5f), new(-3.5f, -2.5f)];
}
