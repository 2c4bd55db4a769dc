using System.Numerics;
using Authoring.Areas;
using Authoring.Clay;
using Authoring.Models.Costumes;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Plants;
using Engine;
using Engine.Rendering;
using Mewkin2;

namespace Authoring.Models.Islands;

/// <summary>The first island as one sees it on a good day: ground, sea, plants, houses and decorations in their places.</summary>
public static class IslandScene
{
    static readonly (ClayModel Model, float X, float Z, float Yaw)[] Things =
    [
        (new Jetty(), 0.15f, -17f, 0), (new Rowboat(), 2.3f, -20.6f, 25),
        (new Bakery(), -9.2f, 2.6f, 180), (new Cafe(), -4.6f, 2.6f, 180), (new FlowerShop(), 4.8f, 2.6f, 180), (new JamKitchen(), 9.4f, 2.7f, 180),
        (new Woodworks(), -7.6f, -7.4f, 180), (new FishingHut(), 7.4f, -7.6f, 180), (new Windmill(), -2f, 11.8f, 180),
        (new Fountain(), 2.2f, 11.7f, 0), (new Bench(), 2.2f, -4.1f, 180), (new Bench("#F2785C"), -2.55f, -5f, 180),
        (new Lamp(), 1.3f, -1.2f, 200), (new Lamp(), -1.35f, -5.2f, 20), (new Lamp(), 1.5f, 6.9f, 200), (new Mailbox(), -1.5f, -1.3f, 180), (new NoticeBoard(), -2.5f, -3.85f, 172),
        (new FlowerBed(), 1.9f, 0.6f, 90), (new FlowerBed("#B48AC8", "#FFF6E0", "#FF9F5A"), -1.75f, 3.4f, 90),
        (new PicnicTable(), 3.9f, -7.9f, 25), (new Swing(), -3.7f, -8f, 160),
        (new RoundTree(), -11.4f, 10.7f, 0), (new RoundTree(RoundTree.Blossom), 11.6f, 10.6f, 70), (new RoundTree("#7CC05C", 1f, "#F2645A"), -11.7f, -4.5f, 130),
        (new RoundTree(RoundTree.Blossom, 0.85f), -6.2f, 11.8f, 200), (new RoundTree(RoundTree.Autumn, 0.9f), 6.8f, 11.6f, 30), (new RoundTree("#92CF63", 0.85f), 12.6f, -5.4f, 30),
        (new Poplar(), -15.2f, 2.4f, 0), (new Poplar(), -15.1f, 4f, 0), (new Poplar("#A2D468"), 15.2f, 3f, 0), (new Poplar(), 15.2f, 1.4f, 0),
        (new Fir(), -9f, 12.2f, 0), (new Fir("#6DB583"), -7.4f, 13.6f, 40), (new Fir(), 9.4f, 11.8f, 80), (new Fir("#6DB583"), 4.6f, 14.4f, 0),
        (new Palm(), -4.2f, -15.6f, 20), (new Palm(), 12.3f, -11f, 150), (new Palm(), -12.6f, -10.2f, 60),
        (new Bush(), -2.2f, 8f - 1.4f, 0), (new Bush("#74B957", "#FFC93C"), 2.6f, -11.4f, 50), (new Bush("#86C765", null), -12.4f, -1f, 20), (new Bush(), 12.8f, -1f, 160), (new Bush("#86C765", "#FFF6E0"), -2.8f, -11.6f, 90),
        (new Tulips(), 1.2f, -9f, 0), (new Tulips("#FFC93C"), -1.3f, -8f, 60), (new Tulips("#FF9BC0"), 1.4f, -6.9f, 20), (new Tulips(), -2.4f, -1.4f, 60),
        (new Sunflower(), -12.9f, 10.2f, 180), (new Sunflower(), -1.5f, 1.1f, 170), (new Sunflower(), 12.3f, -8.8f, 190),
        (new Toadstools(), -10.2f, 10.4f, 150), (new Toadstools("#F7B55B"), 8f, 10.5f, 200), (new Stump(), -11.9f, -7.4f, 180), (new Boulder(), 13.4f, -2.9f, 20), (new Boulder(0.7f), -13.6f, -8.7f, 190), (new Boulder(1.2f), 3f, 16f, 40),
        (new Pebbles(), 1.7f, -14.6f, 0), (new Pebbles(), -8f, -14f, 90), (new Pebbles(), 15.5f, -7f, 0),
        (new Grass(), 1.6f, -12.3f, 0), (new Grass(), -1.6f, -10.2f, 40), (new Grass("#A2D468"), 12.9f, 5.2f, 90), (new Grass(), -2f, -13f, 90), (new Grass("#A2D468"), 11.7f, 9f, 10),

        // Places to sit by the sea, and a garden of tulips.
        (new Bench("#F2785C"), -6.4f, -13.1f, 180), (new FlowerBed(), -8f, -12.9f, 10), (new PicnicTable(), 7.9f, -13.3f, 205), (new Palm(), -9.9f, -13.7f, 250), (new Palm(), 13.2f, -10f, 40),
        (new Lamp(), 1.75f, -11.6f, 200), (new Boulder(0.7f), 6.4f, -16.4f, 20), (new Pebbles(), 7.3f, -16.1f, 60), (new Pebbles(), -6.9f, -16.3f, 200), (new Pebbles(), -12.2f, -12.9f, 130),
        (new Sunflower(), -15.6f, -1.2f, 150), (new Sunflower(), -15f, -0.4f, 170), (new Sunflower(), -14.2f, -1.1f, 165), (new Bush("#86C765", "#FFF6E0"), 14.9f, -1.4f, 40), (new Bush("#74B957", "#FFC93C"), 14.6f, -0.2f, 170),
        (new Bush(), -3f, 14.6f, 60), (new Bush("#86C765", "#FFF6E0"), -1.7f, 15.2f, 160), (new Bush("#74B957", "#FFC93C"), 1.6f, 14.9f, 220), (new RoundTree(RoundTree.Blossom, 0.85f), -0.2f, 15.6f, 100),

        // Off the shore. To the south only low things, which never stand before the camera.
        (new Palm(), -10.6f, 29.4f, 200), (new Palm(), -8.8f, 28f, 330), (new Boulder(1.2f), -7.4f, 29.6f, 40), (new Bush(), -10.4f, 27.4f, 20),
        (new RoundTree(RoundTree.Blossom), 13.2f, 27.4f, 70), (new Tulips("#FFF6E0"), 14.3f, 26.3f, 0), (new Boulder(0.7f), 11.4f, 26f, 190), (new Boulder(1.2f), 3.2f, 37.4f, 110),
        (new Fir(), -29f, 9.4f, 0), (new Fir("#6DB583"), -27.7f, 8.2f, 40), (new Boulder(), -27.2f, 10.2f, 70), (new Palm(), 28.8f, 6.6f, 150), (new Boulder(0.7f), 27.6f, 5.4f, 20),
        (new Boulder(1.2f), -23.6f, 23.6f, 20), (new Boulder(0.7f), -22.6f, 22.7f, 130), (new Boulder(), 26.4f, 22f, 75), (new Palm(), 27.4f, 21.3f, 320), (new Boulder(1.2f), 9.4f, -26.4f, 40), (new Boulder(0.7f), 10.5f, -27f, 20), (new Boulder(), -18f, -27f, 190),
        (new Boulder(), 32f, -15f, 20), (new Boulder(0.7f), 31f, -14.2f, 75),
    ];

    /// <summary>Flowers of one colour that came up together, around a place.</summary>
    static readonly (ClayModel Model, float X, float Z)[] Drifts =
    [
        (new Tulips("#FF9BC0"), 7.6f, -11.3f), (new Tulips("#FF9BC0"), -3.9f, -12.6f), (new Tulips("#FFF6E0"), -10.3f, -11.8f),
        (new Tulips("#FF9BC0"), -14.6f, 6.4f), (new Tulips(), 14.9f, 5.2f), (new Tulips("#FFC93C"), -5.3f, 14f), (new Tulips("#FF9BC0"), 3.2f, 14.3f),
        (new Tulips("#FFC93C"), 13.9f, -4.6f), (new Tulips(), -12.6f, -5.9f), (new Tulips("#FFF6E0"), 5.8f, -4f), (new Tulips("#FFC93C"), -1.7f, 7.1f),
    ];

    /// <summary>What grows wild between the parks and the paths.</summary>
    static readonly ClayModel[] Wild = [new Grass(), new Grass("#A2D468"), new Grass(), new Tulips("#FFF6E0"), new Grass("#A2D468"), new Tulips("#FFC93C"), new Pebbles()];

    /// <summary>All that stands here.</summary>
    public static IEnumerable<ClayModel> Models => Things.Select(thing => thing.Model).Concat(StorePlace.Models).Concat(PortPlace.Models).Concat(Drifts.Select(drift => drift.Model)).Concat(Wild).Distinct();

    /// <summary>Puts each thing in its place; the caller makes it.</summary>
    public static void Furnish(Transform parent, Func<ClayModel, Transform, SceneObject> make)
    {
        foreach (var (model, place, yaw) in Places())
        {
            var thing = make(model, parent).Transform;
            (thing.LocalPosition, thing.LocalEuler) = (place, new Vector3(0, yaw, 0));
        }
    }

    public static IEnumerable<(ClayModel Model, Vector3 Place, float Yaw)> Places()
    {
        foreach (var (model, x, z, yaw) in Things.Concat(StorePlace.Things).Concat(Drifts.SelectMany(Spread)).Concat(Scatter()))
        {
            // What stands in the water keeps to its level.
            var land = MathF.Max(Island.First.Height(new(x, z)), Islets.Height(new(x, z)));
            yield return (model, new Vector3(x, MathF.Max(land, 0f), z), yaw);
        }
    }

    static IEnumerable<(ClayModel Model, float X, float Z, float Yaw)> Spread((ClayModel Model, float X, float Z) drift)
    {
        foreach (var (x, z, yaw) in ((float, float, float)[])[(0, 0, 0), (0.5f, 0.22f, 77), (-0.48f, 0.18f, 154), (0.05f, -0.45f, 231)])
            yield return (drift.Model, drift.X + x, drift.Z + z, yaw + drift.X * 50f);
    }

    static IEnumerable<(ClayModel Model, float X, float Z, float Yaw)> Scatter()
    {
        var chance = new Random(101);
        for (var z = -16f; z < 16f; z += 1.6f)
            for (var x = -16f; x < 16f; x += 1.6f)
            {
                var p = new Vector2(x + chance.NextSingle() * 1.3f, z + chance.NextSingle() * 1.3f);
                var (model, yaw) = (Wild[chance.Next(Wild.Length)], chance.Next(360));
                var free = Island.First.Inland(p) > 2.7f && Island.First.FromPath(p) > 0.35f && Island.First.Parks.All(park => park.Distance(p) > 0.5f)
                    && Things.All(thing => Vector2.Distance(new Vector2(thing.X, thing.Z), p) > 1.1f) && !StorePlace.Covers(p) && !PortPlace.Covers(p) && !BridgePlace.Covers(p) && !BalloonPlace.Covers(p) && Array.TrueForAll(Drifts, drift => Vector2.Distance(new Vector2(drift.X, drift.Z), p) > 1.3f);
                if (free && chance.NextSingle() < 0.62f)
                    yield return (model, p.X, p.Y, yaw);
            }
    }

    /// <summary>The ground and the sea.</summary>
    public static void Lay(Transform parent)
    {
        var ground = new IslandGround(Island.First);
        Workshop.Add("ground", ground.Ground(), Workshop.Printed("mat_ter_0101", ground.Picture()), parent);
        Workshop.Add("islets", Islets.Ground(), Workshop.Plain(), parent, far: false).CastsShadow = false;
        Workshop.Add("sea", ground.Sea(Islets.All), new Material("Sea"), parent, far: false).CastsShadow = false;
        Workshop.Add("open_sea", ground.OpenSea(), new Material("Sea") { Name = "OpenSea" }, parent, far: false).CastsShadow = false;
        var seabed = new Seabed(Island.First);
        Workshop.Add("seabed", seabed.Ground(), Workshop.Printed("mat_seabed", seabed.Picture()), parent, far: false).CastsShadow = false;
    }

    /// <summary>Lets the water show what lies in it.</summary>
    public static void Clear(SceneObject terrain)
    {
        var water = terrain.FindByName("sea")!.Add<Water>();
        (water.m_Resolution, water.m_StaticObjectsInWater) = (Water.POT._1024, [terrain.FindByName("ground"), terrain.FindByName("islets"), terrain.FindByName("seabed")]);
        // Only the water's own picture shows it.
        terrain.FindByName("seabed")!.Layer = LayerDefine.Water;
    }

    /// <summary>Mewkins out for a walk.</summary>
    public static void Visit(Transform parent, Func<MewkinFur, Costume?, Transform, SceneObject> make)
    {
        (MewkinFur, Costume?, float, float, float)[] walkers =
        [
            (MewkinFur.Tabby, new Overalls(), 0.4f, -4.3f, 190), (MewkinFur.Socks, new Raincoat(), -0.7f, -2.4f, 160), (MewkinFur.Patches, null, 3f, -2.7f, 210),
            (MewkinFur.Points, new Overalls("#F2785C", "#5DB5AC"), -3.4f, -2.6f, 175), (MewkinFur.Plain, new SailorSuit(), 0.3f, -9f, 170),
        ];
        foreach (var (fur, costume, x, z, yaw) in walkers)
        {
            var mewkin = make(fur, costume, parent).Transform;
            (mewkin.LocalPosition, mewkin.LocalEuler) = (Island.First.Place(x, z), new Vector3(0, yaw, 0));
        }
    }
}
