/*
 * Builds area 102: its models, its terrain package, the sound of its spring and the scene template
 * itself. Declare only registers these; Make runs as the recipe for the scene and hangs ground,
 * places, light, sounds and particles under one draft root. Places that block walking give back
 * obstacles, which are gathered in one list and then turned into the walk graph. Everything is
 * laid out in the island's own coordinates, and the root moves to Place as the last step, so
 * whatever the area keeps as a world position has Place added by hand.
 */
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models.Harbour;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Scenes;
using Authoring.Sounds;
using Engine.Particles;
using Engine.Rendering;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>Area 102 as the field loads it: the island of hot springs, where the sun stands low and maple leaves fall.</summary>
sealed class SecondArea : IContent
{
    /// <summary>
    /// The package that Declare fills and the ground that Make adds both go by this path.
    /// </summary>
    public const string Terrain = "terrain/mdl_ter_0102";

    const int AreaId = 102;
    const string Name = "scn_ter_0102";
    const uint Simmer = 20300016;

    /// <summary>Where stories are told: on the lane, with the valley behind.</summary>
    static readonly Vector2 Stage = new(-0.2f, -2.3f);

    static readonly Island Plan = Island.Second;

    /// <summary>
    /// Its middle lies so far north in the world, as it does on the map. Who looks south over the store's counter has the world's
    /// origin ahead, and at home behind: by that the view tells to which side the line may be followed.
    /// </summary>
    static readonly Vector3 Place = new(0, 0, 40);

    public void Declare(ContentList list)
    {
        // The store, the port and the scene may name the same model; Distinct lets equal ones be
        // registered once.
        foreach (var model in SecondScene.Second.Models.Concat(StorePlace.Second.Models).Concat(PortPlace.Models).Distinct())
            list.Model(model);
        list.AddMany(Terrain, static package => Workshop.Pack(package, ContentList.NameOf(Terrain), SecondScene.Second.Lay));
        list.Add($"terrain/{Name}", Make);
        SoundEffects.Declare(list, Simmer, MakeSimmer, 0.2, reach: 12);
    }

    /// <summary>
    /// Sixty rising bubbles at random times over two long, low puffs. The second puff starts at
    /// 3.9, before the first ends at 4, so the bed has no gap, and it lasts beyond the 7 where the
    /// cue is cut.
    /// </summary>
    static Cue MakeSimmer()
    {
        // The fixed seed makes each build sound the same. Every bubble draws four numbers in the
        // order of the arguments, so swapping or adding a draw changes all that follow.
        var (cue, chance) = (new Cue(), new Random(16));
        for (var i = 0; i < 60; i++)
            cue.Glide(420 + chance.Next(200), 760 + chance.Next(440), 0.07, chance.NextDouble() * 7.6, 0.2 + 0.2 * chance.NextDouble());
        return cue.Puff(500, 700, 4, 0, 0.14, 0.4).Puff(700, 500, 4, 3.9, 0.14, 0.4).Until(7);
    }

    static Template Make()
    {
        var root = SceneObject.Draft(Name);
        var area = root.Add<AreaControl>();
        AreaParts.AddGround(root.Transform, Terrain);
        // The list starts with the obstacles of the scenery and grows with each place below. It
        // must be complete before WalkGraph reads it, or paths would lead through what came later.
        var obstacles = AreaParts.AddScenery(new SceneObject("scenery", root.Transform).Transform, SecondScene.Second);
        obstacles.Add(StorePlace.Second.Open(root.Transform, Plan));
        OldPort.Open(root.Transform);
        AddFerry(root.Transform);
        obstacles.Add(AddPool(root.Transform));
        obstacles.Add(new GlassWorks().Open(root.Transform, Plan));
        obstacles.Add(new BellTowerPlace().Open(root.Transform, Plan));
        WelcomerPlace.Open(root.Transform, Plan, new Vector2(1.25f, 0.6f));
        AreaParts.AddParks(root.Transform, Plan, AreaId);
        AddLight(root.Transform);
        Surroundings.Surround(root.Transform, Plan);
        Surroundings.PutCrickets(root.Transform, (-8, -11), (12, 6));
        // With no hours given, from and until stay 0 and the spring simmers all day, unlike the
        // crickets, which sing from 18 until 4.
        Surroundings.Put(root.Transform, Simmer, Plan.Pool.Middle.X, Plan.Pool.Middle.Y);
        DropLeaves(root.Transform);
        AreaParts.SetStage(area, Plan.Place(Stage.X, Stage.Y), ViewAngle - FirstArea.ViewAngle);
        AreaParts.SetStories(area,
            // On the jetty two have room.
            (new(SecondScene.Landing.X - 0.4f, StorePlace.Second.Jetty.Deck, SecondScene.Landing.Y - 1.4f), [5, 8, 12, 18]),
            (Plan.Place(-5.3f, 9f), [7, 15, 20, 21, 25, 28]));
        // The root has not moved yet, so the graph is told where the island will lie.
        area.SetMovePointAsset(new WalkGraph(Plan, obstacles).Lay(Place));
        SetCamera(area, new SceneObject("camera range", root.Transform).Transform);
        area.SetDaytimeBGM(BGM_ID.Scene_DayTime_2);
        area.Music =
        [
            new() { From = 5, Pieces = [IslandDays.Dawn, BGM_ID.Scene_DayTime_2] },
            new() { From = 8, Pieces = [BGM_ID.Scene_DayTime_2, BGM_ID.Scene_DayTime_3, IslandDays.Veranda] },
            new() { From = 14, Pieces = [BGM_ID.Scene_DayTime_3, IslandDays.Errands, BGM_ID.Scene_DayTime_2] },
            new() { From = 18, Pieces = [IslandDays.Dusk, BGM_ID.Scene_DayTime_3] },
            new() { From = 20, Pieces = [BGM_ID.Scene_DayTime_4, IslandDays.Dusk, BGM_ID.Scene_Night_1] },
        ];
        area.WastelandPopMax = 3;
        area.SetClouds(ContentBuild.Get<ProjectorCloudProfile>(CloudShadows.Path));
        // This has to stay behind the building of the store: StorePlace.Chain sets world positions
        // from island coordinates, and these agree only while the root is unmoved. Moved earlier,
        // the customers' line would end up 40 away from its store.
        root.Transform.LocalPosition = Place;
        return Template.From(root);
    }

    /// <summary>The ship that has brought the player lies at the jetty, and takes them on.</summary>
    static void AddFerry(Transform root)
    {
        var ferry = new SceneObject("ferry", root);
        ferry.Transform.LocalPosition = new Vector3(SecondScene.Landing.X + 2.9f, -0.25f, SecondScene.Landing.Y - 3.4f);
        ferry.Transform.LocalEuler = new Vector3(0, 186, 0);
        var model = IslandContent.PlaceMoving(new Ferry(IsWhole: true), ferry.Transform);
        // The ferry is enclosed as impassable here, but gives no obstacle to the walk graph.
        PlacedThings.Finish(ferry, model);
        var way = ferry.Add<MoveAreaTargetControl>();
        (way.fixedAreaFacilityId, way.vessel) = (FerryPlace.Place, model.Transform);
    }

    /// <summary>Milky water in its ring of stones, under a cloud of steam.</summary>
    /// <returns>What nobody walks through.</returns>
    static WalkGraph.Obstacle AddPool(Transform root)
    {
        const int around = 36;
        var (middle, radius) = Plan.Pool;
        // From the outside in: a little beyond the edge, so that the water reaches under the
        // stones, then 0.9 inside it, then almost the middle. The radius must stay above 0.91 for
        // the rings to keep shrinking.
        float[] rings = [radius + 0.15f, radius - 0.9f, 0.01f];
        var water = new Mesh { Name = "pool" };
        var (positions, uvs, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        foreach (var ring in rings)
            for (var side = 0; side <= around; side++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * side / around);
                // Count is the index of the point about to be added. The first ring has nothing
                // outside it to join, and side 0 has no point before it. At side 1 of the second
                // ring Count is 38, which gives the triangles 0, 37, 1 and 1, 37, 38.
                if (positions.Count > around && side > 0)
                    triangles.AddRange([
                        positions.Count - around - 2, positions.Count - 1, positions.Count - around - 1,
                        positions.Count - around - 1, positions.Count - 1, positions.Count,
                    ]);
                positions.Add(new Vector3(cos, 0, sin) * ring);
                // Across, the distance inward from the edge, from -0.15 on; along, the way around.
                // Each ring repeats its first point as a 37th, so that the second value runs on to
                // its end instead of jumping back to 0 within one side.
                uvs.Add(new Vector2(radius - ring, side * MathF.Tau / around * 8f));
            }
        water.Positions = [.. positions];
        water.Uvs = [.. uvs];
        water.Triangles = Mesh.Pack(triangles);
        water.Normals = [.. positions.Select(static _ => Vector3.UnitY)];
        water.Changed();
        // The spring borrows the look of the sea, with its own two colours in a copy of the
        // island's soil.
        var milk = Scenery.Sea(Plan.Soil with { Shallow = Color.Hex("#C9EDE4"), Deep = Color.Hex("#8FD6CF") }, "Spring");
        var pool = Workshop.Add("pool", water, milk, root, far: false);
        pool.CastsShadow = false;
        // The level is measured on the ground 0.7 outside the edge, on the east side only, and
        // lies 0.1 below it.
        pool.Transform.LocalPosition = new Vector3(middle.X, Plan.Height(middle + new Vector2(radius + 0.7f, 0)) - 0.1f, middle.Y);

        var steam = new SceneObject("steam", pool.Transform);
        steam.Transform.LocalPosition = new Vector3(0, 0.2f, 0);
        var system = steam.Add<ParticleSystem>();
        (system.Loop, system.StartsFull, system.Duration) = (true, true, 6);
        // At 3.2 puffs a second, each living 5 seconds on average, about 16 hang over the water at
        // once.
        system.Emitter = new Emitter
        {
            Sprites = Effect.Paper("puff"), Colors = [Color.White.WithAlpha(0.42f), Color.Hex("#FFF1DE").WithAlpha(0.36f)],
            Rate = 3.2f, Shape = EmitterShape.Box(2.6f, 0.1f, 2.6f), Lifetime = (4, 6), Gravity = -0.12f,
            Breeze = new(0.25f, 0.1f, 0.2f),
            Size = (0.7f, 1.3f), Angle = (0, 360), Spin = (-12, 12), SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        };
        steam.Add<ParticleRenderer>();
        return BathPlace.Open(root, pool.Transform.LocalPosition, radius);
    }

    static void DropLeaves(Transform root)
    {
        var trees = new SceneObject("falling leaves", root);
        trees.Transform.LocalPosition = Plan.Place(0, 3) + new Vector3(0, 4.2f, 0);
        var system = trees.Add<ParticleSystem>();
        (system.Loop, system.StartsFull, system.Duration) = (true, true, 8);
        // Five leaves a second that last about 7 seconds keep some 35 in the air, over a box of 26
        // by 24.
        system.Emitter = new Emitter
        {
            Sprites = Effect.Paper("leaf-red", "leaf-gold"), Facing = Facing.Tumbling, Rate = 5,
            Shape = EmitterShape.Box(26, 1, 24), Lifetime = (6, 8), Gravity = 0.45f, Drag = 0.9f, Force = new(0.25f, 0, 0),
            Breeze = new(0.6f, 0.7f, 0.4f),
            Size = (0.16f, 0.26f), Angle = (0, 360), Spin = (40, 140), SizeOverLife = Over.Pop,
        };
        trees.Add<ParticleRenderer>();
    }

    /// <summary>From the west, just above the sea.</summary>
    static readonly Quaternion SunLight = Angles.LookAlong(new Vector3(0.74f, -0.54f, 0.5f));

    static void AddLight(Transform root)
    {
        var sun = new SceneObject("light", root);
        sun.Add<Light>();
        var control = sun.Add<AreaLightControl>();
        // The profile wants angles, not a quaternion. The direction drops 0.54 for every 0.89
        // along the ground, so the light falls at about 31 degrees.
        control.lightProfile = Evening("late afternoon", Angles.ToEuler(SunLight));
        control.storeProfile = Evening("over the counter in the evening", new Vector3(28, 205, 0));
        var sky = new SceneObject("sky", root).Add<SkyLook>();
        sky.top = Color.Hex("#8FA9D6");
        sky.horizon = Color.Hex("#FFD9B0");
        sky.cloud = Color.Hex("#FFF0DC");
        sky.cloudShade = Color.Hex("#E9B7A8");
        sky.haze = Color.Hex("#FFDDBD").WithAlpha(0.72f);

        // Both profiles share all colours and differ only in name and direction, so a change here
        // shows in the field and over the counter alike.
        static AreaLightProfile Evening(string name, Vector3 rotation) => new()
        {
            Name = name, rotation = rotation, dayIntensity = 1f, dayColor = new Color(1.14f, 1f, 0.82f),
            dayAmbient = new Color(0.62f, 0.52f, 0.74f), ShadowLightenCameraDistance = Vector2.One,
        };
    }

    /// <summary>From where the player sees the island.</summary>
    const float ViewAngle = 16;

    static void SetCamera(AreaControl area, Transform markers)
    {
        // The lane, with the steaming bun house behind it.
        area.DefaultLookAt = Place + Plan.Place(-3.6f, 0.2f);
        area.SetCamera(CameraProfiles.Main, ViewAngle, distance: 28f);
        // The red gate, with the store beside it and the maples behind.
        area.SetWelcome(Place + Plan.Place(3.5f, -9), distance: 45f);
        // The first two ranges are in island coordinates, with markers that hang below the root
        // and move with it; the last has no marker and therefore carries Place itself.
        area.SetCameraRanges(
            AreaParts.Around(new Vector2(0, 0), 16.5f, markers, farther),
            AreaParts.Around(new Vector2(0, -0.5f), 8.5f, markers, farther),
            new CameraMovementRange(Place with { Y = 10 }, new(200, 9, 200)));
        area.EdgeLineSegments = [new() { areaId = 101, anchor = EdgeLineSegment.Anchor.Bottom, size = 24 }];
        area.DefaultDecoDirectionType = DecoManager.DirectionType.Backward;
    }

    /// <summary>From near and from far one sees on to the ship at the quay, and to the glass works.</summary>
    static readonly Vector2[] farther = [new(3f, -2f), new(7f, 0), new(3f, -1.5f), new(-4.5f, -3.5f)];
}
