/*
 * Makes the content of the map view and the scene objects that show it. Declare registers a
 * factory for each template and for the profile, and all of them draw on the islands table, so a
 * changed place or landmark reaches sea, islands and profile alike. MakeIsland and MakeGlow give
 * each island its small land, clouds, clips and ring, and MakeOcean lays one sea around both.
 * Clips find their targets by object name, so the names given while building and those in the
 * clips must agree. Add is separate: it sets up the camera, the empty roots and the patterns for
 * copies in a scene.
 */
using Authoring.Areas;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;

namespace Authoring.Scenes;

/// <summary>The map of the islands: each is its own land made small, with a few of its houses and trees grown large.</summary>
sealed class SeaMap : IContent
{
    /// <summary>Of the islands, and how much larger the things on them are.</summary>
    const float Scale = 0.11f, Grown = 2.4f;

    /// <summary>How much coarser the ground is than for those who walk on it.</summary>
    const int LandCoarseness = 2;

    /// <summary>So far below the field that neither sees the other.</summary>
    const float Depth = -150f;

    /// <summary>
    /// Plan gives the coast and the height of the ground, Terrain the path of the built land, and
    /// Place the spot on the map. Landmarks stand in the coordinates of the full-sized land, before
    /// Scale.
    /// </summary>
    sealed record Miniature(
        int AreaId, Island Plan, string Terrain, Vector3 Place, (ClayModel Model, float X, float Z, float Yaw)[] Landmarks);

    /// <summary>
    /// The order counts: MakeOcean and MakeProfile take the first and second entry by index, and
    /// the profile repeats the area ids by hand.
    /// </summary>
    static readonly Miniature[] islands =
    [
        new(101, Island.First, IslandContent.Terrain, new(-1.5f, 0, -3.5f),
        [
            (new Windmill(), -3f, 11f, 180),
            (new Bakery(), -8f, 2f, 170),
            (new FlowerShop(), 7.4f, 2.4f, 190),
            (new RoundTree(), -12f, 9f, 0),
            (new RoundTree(RoundTree.Blossom), 7f, 10.6f, 40),
            (new Palm(), 9.6f, -11f, 20),
            (new RoundTree("#92CF63"), 12.4f, -3f, 0),
            (new Fir(), 1.8f, 13.6f, 0),
            (new FishingHut(), -4.6f, -8.4f, 185),
        ]),
        new(102, Island.Second, SecondArea.Terrain, new(1.6f, 0, 3.6f),
        [
            (new TeaHouse(), 6.2f, 2f, 190),
            (new BunHouse(), -6.8f, 1.4f, 172),
            (new Maple(), -9.6f, 11f, 0),
            (new Maple(Maple.Orange), -0.6f, 12.6f, 70),
            (new Maple(Maple.Gold), 11f, 8.4f, 150),
            (new Maple(), 11f, -6f, 200),
            (new RedGate(), 4.6f, -11.4f, 185),
            (new Maple(Maple.Orange), -11f, -7f, 20),
            (new Fir("#4F8B6C"), 5.6f, 12.4f, 0),
        ]),
    ];

    /// <summary>The clouds over an island that nobody has been to.</summary>
    static readonly (float X, float Y, float Z, float Size)[] clouds =
    [
        (0, 0.75f, 0.1f, 1.5f), (-1.25f, 0.35f, -0.5f, 1.25f), (1.25f, 0.4f, -0.45f, 1.3f), (-0.95f, 0.45f, 0.95f, 1.25f),
        (1f, 0.42f, 0.95f, 1.2f), (0, 0.3f, -1.25f, 1.25f),
    ];

    public void Declare(ContentList list)
    {
        // The path that comes back is handed to the factories, which fetch the built cloud through
        // it.
        var cloud = list.Model(new Cloudlet());
        // Models that compare equal are listed once, though both islands may use them.
        foreach (var model in islands.SelectMany(static island => island.Landmarks).Select(static thing => thing.Model).Distinct())
            list.Model(model);
        list.Add(MapViewUIManager.OceanObjectPath, () => MakeOcean(cloud));
        list.Add(MapViewUIManager.MapViewProfilePath, MakeProfile);
        // The id is padded to four digits, so area 101 becomes terrain/ter_0101_icon. Each pass
        // has its own loop variable, so a factory that runs later still makes its own island.
        foreach (var island in islands)
        {
            list.Add($"terrain/ter_{island.AreaId:D4}_icon", () => MakeIsland(island, cloud));
            list.Add($"terrain/ter_{island.AreaId:D4}_icon_flat", () => MakeGlow(island));
        }
    }

    static Template MakeIsland(Miniature island, string cloud)
    {
        var root = SceneObject.Draft($"ter_{island.AreaId:D4}_icon");
        var data = root.Add<MapViewAreaObjectData>();
        var land = new SceneObject("land", root.Transform);
        // Two nested objects, because the clips stretch "land" around 1: the fixed scale of 0.11
        // sits on "small", where no clip overwrites it.
        var small = new SceneObject("small", land.Transform).Transform;
        small.LocalScale = new Vector3(Scale);
        // Only the ground is taken from the full land. Its mesh is swapped for a trimmed copy and
        // its material for a picture drawn from the same plan.
        var ground = Workshop.Place(ContentBuild.Get<Template>(island.Terrain), small, only: "ground").Find<MeshRenderer>(inactive: true)!;
        ground.Mesh = Ashore(ground.Mesh!);
        ground.SharedMaterial = Workshop.Printed($"mat_map_{island.AreaId:D4}", new IslandGround(island.Plan).Picture(LandCoarseness));
        // The landmarks hang below "small" but apart from the ground, so that they can be switched
        // as one.
        data.unlockObject = new SceneObject("things", small);
        foreach (var (model, x, z, yaw) in island.Landmarks)
        {
            var thing = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(model)), data.unlockObject.Transform).Transform;
            // Place and scale both pass through the parent: 10 units on the land are 1.1 on the
            // map, and a house ends at 2.4 × 0.11 = 0.264 of its full size.
            thing.LocalPosition = island.Plan.Place(x, z);
            thing.LocalEuler = new Vector3(0, yaw, 0);
            thing.LocalScale = new Vector3(Grown);
        }
        // The clouds hang on the root and not on "land", so squeezing the island leaves them in
        // shape.
        data.capsule = new SceneObject("clouds", root.Transform);
        foreach (var (i, (x, y, z, size)) in clouds.Index())
        {
            // The number in the name is the index in the clouds table; Drift and Part look for
            // cloud_0 to cloud_5 by it.
            var puff = Workshop.Place(ContentBuild.Get<Template>(cloud), data.capsule.Transform);
            (puff.Name, puff.Transform.LocalPosition, puff.Transform.LocalScale) = ($"cloud_{i}", new Vector3(x, y, z), new Vector3(size));
        }
        data.objectAnimator = root.Add<Animator>();
        data.objectAnimator.Controller = Moves(island.AreaId);
        // One box catches the touches for the whole island, clouds included: from 0.2 below the
        // root to 1.2 above it, and 1.85 to either side.
        var touch = root.Add<BoxCollider>();
        (touch.Center, touch.Size) = (new Vector3(0, 0.5f, 0), new Vector3(3.7f, 1.4f, 3.5f));
        return Template.From(root);
    }

    /// <summary>Without the slope below the water, which would lie around the island like a plate.</summary>
    static Mesh Ashore(Mesh ground)
    {
        // In the units of the mesh, before the island is made small.
        const float shallows = -0.2f;
        var land = ground.Copy();
        // Indices come in threes, one triangle each. A triangle stays if at least one corner is
        // above the limit: heights of -0.1, -0.3 and -0.5 stay, three corners at exactly -0.2 go.
        // The shore thus keeps a closed rim that dips a little under the water.
        land.Triangles = [.. ground.Triangles.Chunk(3)
            .Where(corners => Array.Exists(corners, corner => ground.Positions[corner].Y > shallows))
            .SelectMany(static corners => corners)];
        // Only Triangles was cut, so the coarser shapes are dropped rather than left to disagree
        // with it. Changed comes last, after all edits.
        land.CoarseShapes = [];
        land.Changed();
        return land;
    }

    /// <summary>
    /// Two halves: Idle and Tap for an open island, IdleForLock and TapForLock for a clouded one.
    /// Unlock is heard in both clouded states, so it also works in the middle of a tap, and leads
    /// through Open to Idle; no transition leads back under the clouds.
    /// </summary>
    static AnimationController Moves(int areaId)
        => new ControllerMaker($"ctl_map_{areaId}").Bool("IsLock").Trigger("IsTap").Trigger("Unlock").Layer("Base Layer")
            .State("Idle", Float()).When("IsTap").Go("Tap", 0.03f)
            .State("IdleForLock", Drift()).When("Unlock").Go("Open", 0.05f).When("IsTap").Go("TapForLock", 0.03f)
            .State("Tap", Squeeze("tap")).After().Go("Idle", 0.1f)
            .State("TapForLock", Squeeze("tap_clouds")).When("Unlock").Go("Open", 0.05f).After().Go("IdleForLock", 0.1f)
            .State("Open", Part()).After().Go("Idle", 0.2f);

    static AnimationClip Float()
    {
        var clip = Clip.Make("float", 4f).Loop();
        clip.Bone("land").Sway(y: 0.025f);
        return clip;
    }

    /// <summary>
    /// Each cloud lags 0.17 behind the one before, the sixth by 0.85, so they don't bob in step.
    /// </summary>
    static AnimationClip Drift()
    {
        var clip = Clip.Make("drift", 5f).Loop();
        for (var i = 0; i < clouds.Length; i++)
            clip.Bone($"cloud_{i}").Sway(x: 0.07f, y: 0.03f, late: i * 0.17f);
        return clip;
    }

    /// <summary>
    /// Starts and ends at scale 1, so the idle states take over without a jump. Both tap states use
    /// this curve, each under its own clip name.
    /// </summary>
    static AnimationClip Squeeze(string name)
    {
        var clip = Clip.Make(name, 0.34f);
        clip.Bone("land").Stretch((0, 1), (0.08f, 0.8f), (0.2f, 1.14f), (0.34f, 1));
        return clip;
    }

    /// <summary>The clouds leave to all sides, and the island comes up like bread.</summary>
    static AnimationClip Part()
    {
        var clip = Clip.Make("part", 2.3f);
        foreach (var (i, (x, _, z, _)) in clouds.Index())
        {
            // The first cloud floats almost over the middle and has no clear side to leave to, so
            // its way is fixed. The others go 3.2 outward from the centre: the one at (-1.25,
            // -0.5) moves by about (-2.97, -1.19).
            var way = i == 0 ? new Vector2(0.3f, 2.4f) : Vector2.Normalize(new Vector2(x, z)) * 3.2f;
            // Move counts from where each cloud rests, hence the zero at the start. They first
            // draw in by a twentieth of their way, then are out and half as large at 1.2 seconds.
            clip.Bone($"cloud_{i}")
                .Move((0, 0, 0, 0), (0.2f, -way.X * 0.05f, 0, -way.Y * 0.05f), (1.2f, way.X, 0.5f, way.Y), (2.3f, way.X, 0.5f, way.Y))
                .Stretch((0, 1), (0.2f, 0.85f), (0.7f, 1.1f), (1.2f, 0.5f), (2.3f, 0.5f));
        }
        // Stays low at 0.7 until 0.9 seconds, when the clouds are well on their way, then
        // overshoots to 1.25 and settles at 1.
        clip.Bone("land").Stretch((0, 0.7f), (0.9f, 0.7f), (1.35f, 1.25f), (1.7f, 0.92f), (2f, 1.04f), (2.3f, 1));
        return clip;
    }

    /// <summary>Rings that widen over the water around an island that can be reached.</summary>
    static Template MakeGlow(Miniature island)
    {
        var root = SceneObject.Draft($"ter_{island.AreaId:D4}_icon_flat");
        var ring = new SceneObject("ring", root.Transform).Add<SpriteRenderer>();
        (ring.Sprite, ring.Size, ring.Color) =
            (Authoring.Effects.Effect.Paper("ripple")[0], new Vector2(6.4f), Color.White.WithAlpha(0.3f));
        (ring.Transform.LocalPosition, ring.Transform.LocalEuler) = (new Vector3(0, 0.04f, 0), new Vector3(90, 0, 0));
        // Nothing plays by itself; one of the three clips has to be started by name. Each sets the
        // ring on or off at time 0, so any may follow any other.
        var flat = root.Add<MapViewAreaObjectFlat>();
        flat.animator = root.Add<ClipPlayer>();
        flat.animator.PlayOnEnable = false;
        flat.animator.Add(Clip.Make("Locked", 1f).Active("ring", (0, false)));
        // Ends at scale 1, where the loop of Unlocked begins.
        flat.animator.Add(Clip.Make("Unlock", 1.2f)
            .Active("ring", (0, true))
            .On<Transform>("ring")
            .Set(static ring => ring.LocalScale, (0, new Vector3(0.3f)), (0.8f, new Vector3(1.15f)), (1.2f, Vector3.One)).Done());
        flat.animator.Add(Clip.Make("Unlocked", 3f)
            .Loop().Active("ring", (0, true))
            .On<Transform>("ring")
            .Set(static ring => ring.LocalScale, (0, Vector3.One), (1.5f, new Vector3(1.05f)), (3f, Vector3.One)).Done());
        return Template.From(root);
    }

    /// <summary>
    /// Only the radius is made small; Coast is taken over as it is, and the three lists stay empty.
    /// For the sea the outline is enough.
    /// </summary>
    static Island Small(Miniature island) => new(island.Plan.Radius * Scale, [], [], []) { Coast = island.Plan.Coast };

    /// <summary>One sea for all, with clouds above it.</summary>
    static Template MakeOcean(string cloud)
    {
        var root = SceneObject.Draft("ter_mapview_ocean");
        root.Add<MapViewOcean>();
        // Exactly these two entries shape the sea; a further island in the table would get no
        // shore here without another entry in the list passed to Sea.
        var (home, other) = (islands[0], islands[1]);
        var middle = new SceneObject("middle", root.Transform).Transform;
        middle.LocalPosition = home.Place;
        // The sea is built around the first island, and "middle" moves it to that island's place.
        // The other is therefore given as an offset: from (-1.5, -3.5) to (1.6, 3.6) is (3.1,
        // 7.1).
        var sea = new IslandGround(Small(home));
        var way = other.Place - home.Place;
        Workshop.Add(
            "sea", sea.Sea([(new Vector2(way.X, way.Z), Small(other))], waves: 10), Scenery.Sea(Soil.Spring, "MapSea"), middle,
            far: false).CastsShadow = false;
        Workshop.Add("open_sea", sea.OpenSea(), Scenery.Sea(Soil.Spring, "MapOpenSea"), middle, far: false).CastsShadow = false;
        foreach (var (x, y, z, size) in ((float, float, float, float)[])[
            (-6.5f, 2.2f, 2.6f, 0.9f), (6.8f, 2.4f, -1.8f, 1f), (-1.6f, 2.6f, 8.6f, 1.1f), (5.6f, 2.2f, 9.4f, 0.8f),
        ])
        {
            var puff = Workshop.Place(ContentBuild.Get<Template>(cloud), root.Transform).Transform;
            (puff.LocalPosition, puff.LocalScale) = (new Vector3(x, y, z), new Vector3(size));
        }
        return Template.From(root);
    }

    /// <summary>
    /// The corners of the range carry Depth as their height, while the islands' places are taken
    /// from the table with height 0.
    /// </summary>
    static MapViewProfile MakeProfile() => new()
    {
        Name = "ter_mapview_profile",
        ShipSprites = [Icons.Get("ship")],
        // Hardly wider than a phone's view, whose nearer corner is the first and whose
        // farther one the second: no island is ever left out of it.
        MinRangePos = new Vector3(-3.95f, Depth, -11), MaxRangePos = new Vector3(6f, Depth, 12),
        InitDistance = 11, MinDistance = 0, MaxDistance = 22, ZoomInDistance = 21,
        AreaObjectProfiles =
        [
            new()
            {
                // NextAreaId here and PrevAreaId in the second entry link the two areas and have
                // to be changed together.
                Name = "map_0101", AreaID = 101, InitPosition = islands[0].Place, NextAreaId = 102,
                DeparturePointOffset = new(0.9f, 0.2f, 2.5f), ArrivalPointOffset = new(0.9f, 0.2f, 2.5f),
                ShipPositionOffset = new(2.6f, 0, -0.9f), DotCount = 6, NotClearShipSprites = [Icons.Get("ship-patched")],
                MewkinSprites = [Icons.Get("cat-happy"), Icons.Get("cat")],
            },
            new()
            {
                Name = "map_0102", AreaID = 102, InitPosition = islands[1].Place, PrevAreaId = 101,
                DeparturePointOffset = new(1.9f, 0.2f, 1.6f), ArrivalPointOffset = new(-1f, 0.2f, -2.5f),
                ShipPositionOffset = new(-2.6f, 0, -0.9f), DotCount = 4,
                DotEndPointOffset = new(3.8f, 0.2f, 3.4f), ShipSprites = [Icons.Get("ship-festive")],
                MewkinSprites = [Icons.Get("cat-happy"), Icons.Get("cat")],
            },
        ],
    };

    /// <summary>Below the field, with everything that is copied for each island.</summary>
    public static void Add(SceneObject scene)
    {
        // The pitch of the view in degrees, and how far the camera stands back from the middle of
        // the map.
        const float pitch = 54f, far = 42f;
        var map = new SceneObject("Map", scene.Transform).Add<MapViewUIManager>();
        map.Transform.LocalPosition = new Vector3(0, Depth, 0);
        map.contentsRoot = new SceneObject("Contents", map.Transform);
        map.oceanRoot = new SceneObject("Ocean", map.contentsRoot.Transform).Transform;
        map.areaObjectRoot = new SceneObject("Islands", map.contentsRoot.Transform).Transform;
        var rig = new SceneObject("Rig", map.Transform).Transform;
        rig.LocalEuler = new Vector3(pitch, 0, 0);
        // Needs the rotation set just before. Stepping back 42 along its own line of sight puts
        // the rig about 34 above and 24.7 in front of the map's origin, which stays in the centre
        // of the picture.
        rig.LocalPosition = -Vector3.Transform(Vector3.UnitZ, rig.LocalRotation) * far;
        map.oceanCamera = new SceneObject("OceanCamera", rig).Add<Camera>();
        // The layer is a number, the mask a set of bits: the shift picks that one layer, so
        // nothing else in the scene is drawn by this camera.
        map.oceanCamera.LayerMask = 1 << LayerDefine.MapView;
        map.oceanCamera.FieldOfView = 30;
        map.oceanCamera.Far = 160;
        map.oceanCamera.Enabled = false;
        // What lies upon the water stays apart from it, also from up there.
        map.oceanCamera.Near = 8;

        // Holds the patterns for islands and dots. It is switched off at the end, so the patterns
        // themselves don't show; copies belong under another parent.
        var templates = new SceneObject("Templates", map.Transform);
        var island = map.areaObjectTemplate = new SceneObject("Island", templates.Transform).Add<MapViewAreaObject>();
        island.areaObjectDataRoot = new SceneObject("Data", island.Transform).Transform;
        island.dotRoot = new SceneObject("Dots", island.Transform).Transform;
        island.flatRoot = new SceneObject("Flat", island.Transform).Transform;
        island.areaInfoOffset = new(0, 0, -2.75f);
        island.lockIconOffset = new(0, 1.1f, -0.4f);
        island.unlockArrowOffset = new(0, 2.2f, 0);
        (island.alertOffset, island.clearOffset) = (new(0, 1f, 0), new(1.7f, 1.5f, 0.4f));
        // The arc ends at 19.9 instead of 20, because an arc that ends where it starts draws
        // nothing. The gap of 0.1 closes with Z.
        var dot = new SceneObject("Dot", templates.Transform).Add<SpriteRenderer>();
        (dot.Sprite, dot.Size, dot.Color) = (Painter.Draw(
            40, 40,
            static canvas => canvas.Fill("M20 4 A16 16 0 1 1 19.9 4 Z", Color.White)), new Vector2(0.3f), Color.White.WithAlpha(0.9f));
        map.dotTemplate = dot.Owner.Add<Billboard>();
        templates.SetActive(false);
    }
}
