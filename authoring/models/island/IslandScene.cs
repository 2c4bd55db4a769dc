/*
 * Lays out the first island as tables of models with coordinates and joins them into one Scenery,
 * First. Scenery adds four flowers for every drift and scatters the Wild models by a seeded
 * chance, then takes heights from the island and its islets, so the tables carry no height. Models
 * gathers the distinct models of the island, its store and its port, while Visit sets a few
 * walkers on the ground apart from the Scenery. The static fields are filled from top to bottom,
 * so the tables and Islets have to stay above First, which reads them as it is built.
 */
using Authoring.Areas;
using Authoring.Clay;
using Authoring.Models.Costumes;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Plants;

namespace Authoring.Models.Islands;

/// <summary>The first island as one sees it on a good day: plants, houses and decorations in their places.</summary>
public static class IslandScene
{
    /// <summary>
    /// X and Z are measured from the middle of the island and the last number is a turn in degrees.
    /// Scenery.Places looks up the height, never less than 0, so a row over open water stands at
    /// water level. Wild plants keep more than 1.1 from each point here, so moving a row clears or
    /// frees only the ground near it. Equal models may repeat: Scenery.Models passes them through
    /// Distinct.
    /// </summary>
    static readonly (ClayModel Model, float X, float Z, float Yaw)[] Things =
    [
        (new Jetty(), 0.15f, -17f, 0),
        (new Rowboat(), 2.3f, -20.6f, 25),
        (new Bakery(), -9.2f, 2.6f, 180),
        (new Cafe(), -4.6f, 2.6f, 180),
        (new FlowerShop(), 4.8f, 2.6f, 180),
        (new JamKitchen(), 9.4f, 2.7f, 180),
        (new Woodworks(), -7.6f, -7.4f, 180),
        (new FishingHut(), 7.4f, -7.6f, 180),
        (new Windmill(), -2f, 11.8f, 180),
        (new Fountain(), 2.2f, 11.7f, 0),
        (new Bench(), 2.2f, -4.1f, 180),
        (new Bench("#F2785C"), -2.55f, -5f, 180),
        (new Lamp(), 2.1f, -1.2f, 200),
        (new Lamp(), -1.7f, -9.4f, 20),
        (new Lamp(), -1.4f, 6.9f, 160),
        (new Mailbox(), -1.5f, -1.3f, 180),
        (new NoticeBoard(), -2.5f, -3.85f, 172),
        (new FlowerBed(), 1.9f, 0.6f, 90),
        (new FlowerBed("#B48AC8", "#FFF6E0", "#FF9F5A"), -1.75f, 3.4f, 90),
        (new PicnicTable(), 3.9f, -7.9f, 25),
        (new Swing(), -3.7f, -8f, 160),
        (new RoundTree(), -11.4f, 10.7f, 0),
        (new RoundTree(RoundTree.Blossom), 11.6f, 10.6f, 70),
        (new LeafHeap(RoundTree.Blossom, "#FFA3BB"), 10.2f, 11.2f, 180),
        (new PerchTree(), -11.7f, -4.5f, 180),
        (new RoundTree(RoundTree.Blossom, 0.85f), -8.7f, 10.7f, 200),
        (new RoundTree(RoundTree.Autumn, 0.9f), 6.8f, 11.6f, 30),
        (new RoundTree("#92CF63", 0.85f), 12.6f, -5.4f, 30),
        (new Poplar(), -15.2f, 2.4f, 0),
        (new Poplar(), -15.1f, 4f, 0),
        (new Poplar("#A2D468"), 15.2f, 3f, 0),
        (new Poplar(), 15.2f, 1.4f, 0),
        (new Fir(), -9f, 12.2f, 0),
        (new Fir("#6DB583"), -7f, 14.15f, 40),
        (new Fir(), 9.4f, 11.8f, 80),
        (new Fir("#6DB583"), 4.6f, 14.4f, 0),
        (new Palm(), -16.8f, 5.6f, 20),
        (new Palm(), 16.9f, 0.3f, 150),
        (new Bush(), -2.2f, 8f - 1.4f, 0),
        (new Bush("#74B957", "#FFC93C"), 2.6f, -11.4f, 50),
        (new Bush("#86C765", null), -12.4f, -1f, 20),
        (new Bush(), 12.8f, -1f, 160),
        (new Bush("#86C765", "#FFF6E0"), -6.6f, -11.6f, 90),
        (new Tulips(), 1.2f, -9f, 0),
        (new Tulips("#FFC93C"), -1.3f, -8f, 60),
        (new Tulips("#FF9BC0"), 1.4f, -6.9f, 20),
        (new Tulips(), -2.4f, -1.4f, 60),
        (new Sunflower(), -14.9f, 0.7f, 180),
        (new Sunflower(), -1.5f, 1.1f, 170),
        (new Sunflower(), 11.3f, -4.2f, 190),
        (new Toadstools(), -12.9f, 10.2f, 150),
        (new Toadstools("#F7B55B"), 8f, 10.5f, 200),
        (new Stump(), -15.3f, -10.4f, 180),
        (new Boulder(), 13.4f, -2.9f, 20),
        (new Boulder(0.7f), -15.8f, -8f, 190),
        (new Boulder(1.2f), 3f, 16f, 40),
        (new Pebbles(), -8f, -14f, 90),
        (new Pebbles(), 15.9f, -5f, 0),
        (new Grass(), 1.6f, -12.3f, 0),
        (new Grass(), -1.6f, -10.2f, 40),
        (new Grass("#A2D468"), 12.9f, 5.2f, 90),
        (new Grass(), -1.65f, -13f, 90),
        (new Grass("#A2D468"), 11.7f, 9f, 10),

        // Places to sit by the sea, and a garden of tulips.
        (new Bench("#F2785C"), -7.9f, -12.7f, 180),
        (new FlowerBed(), -9.6f, -12.2f, 10),
        (new PicnicTable(), 7.9f, -13.3f, 205),
        (new Palm(), 16.8f, 5.6f, 40),
        (new Lamp(), 1.5f, -8f, 20),
        (new Boulder(0.7f), 6.4f, -16.4f, 20),
        (new Pebbles(), 7.3f, -16.1f, 60),
        (new Pebbles(), -6.9f, -16.3f, 200),
        (new Pebbles(), -11.2f, -13.8f, 130),
        (new Sunflower(), -15.7f, -0.7f, 150),
        (new Sunflower(), -15f, -0.4f, 170),
        (new Sunflower(), -14.2f, -1.1f, 165),
        (new Bush("#86C765", "#FFF6E0"), 14.9f, -1.4f, 40),
        (new Bush("#74B957", "#FFC93C"), 14.6f, -0.2f, 170),
        (new Bush(), -3f, 14.6f, 60),
        (new Bush("#86C765", "#FFF6E0"), -1.7f, 15.2f, 160),
        (new Bush("#74B957", "#FFC93C"), 1.6f, 14.9f, 220),
        (new RoundTree(RoundTree.Blossom, 0.85f), -0.2f, 15.6f, 100),

        // Off the shore. To the south only low things, which never stand before the camera.
        (new Palm(), -10.6f, 29.4f, 200),
        (new Palm(), -8.8f, 28f, 330),
        (new Boulder(1.2f), -7.4f, 29.6f, 40),
        (new Bush(), -10.4f, 27.4f, 20),
        (new RoundTree(RoundTree.Blossom), 13.2f, 27.4f, 70),
        (new Tulips("#FFF6E0"), 14.3f, 26.3f, 0),
        (new Boulder(0.7f), 11.4f, 26f, 190),
        (new Boulder(1.2f), 3.2f, 37.4f, 110),
        (new Fir(), -29f, 9.4f, 0),
        (new Fir("#6DB583"), -27.7f, 8.2f, 40),
        (new Boulder(), -27.2f, 10.2f, 70),
        (new Palm(), 28.8f, 6.6f, 150),
        (new Boulder(0.7f), 27.6f, 5.4f, 20),
        (new Boulder(1.2f), -23.6f, 23.6f, 20),
        (new Boulder(0.7f), -22.6f, 22.7f, 130),
        (new Boulder(), 26.4f, 22f, 75),
        (new Palm(), 27.4f, 21.3f, 320),
        (new Boulder(1.2f), 9.4f, -26.4f, 40),
        (new Boulder(0.7f), 10.5f, -27f, 20),
        (new Boulder(), -18f, -27f, 190),
        (new Boulder(), 32f, -15f, 20),
        (new Boulder(0.7f), 31f, -14.2f, 75),
    ];

    /// <summary>Flowers of one colour that came up together, around a place.</summary>
    static readonly (ClayModel Model, float X, float Z)[] Drifts =
    [
        (new Tulips("#FF9BC0"), -6.9f, -12f),
        (new Tulips("#FFF6E0"), -10.3f, -11.8f),
        (new Tulips("#FF9BC0"), -14.6f, 6.4f),
        (new Tulips(), 14.9f, 5.2f),
        (new Tulips("#FFC93C"), -5.3f, 14.6f),
        (new Tulips("#FF9BC0"), 3.2f, 14.3f),
        (new Tulips("#FFC93C"), 13.8f, -4.2f),
        (new Tulips(), -11.2f, -5.9f),
        (new Tulips("#FFF6E0"), 5.8f, -4f),
        (new Tulips("#FFC93C"), -1.7f, 7.1f),
    ];

    /// <summary>What grows wild between the parks and the paths.</summary>
    static readonly ClayModel[] Wild =
    [
        new Grass(), new Grass("#A2D468"), new Grass(), new Tulips("#FFF6E0"), new Grass("#A2D468"), new Tulips("#FFC93C"),
        new Pebbles(),
    ];

    /// <summary>
    /// Middle X, middle Z and radius of each islet. The rows under "Off the shore" in Things are
    /// placed to match: the palm at 28.8, 6.6 stands about 0.6 from the middle of the islet at 29,
    /// 6. Move an islet without its rows and they stay behind, held at height 0 over the water.
    /// </summary>
    static readonly Islets Islets = new(Soil.Spring,
        (-9.4f, 28.6f, 4.3f), (13.2f, 27f, 3.7f), (3f, 37.6f, 2.7f), (-28.3f, 9.2f, 4f), (29f, 6f, 4.1f), (-23.3f, 23.3f, 2f),
        (27f, 21.5f, 2.4f), (9.7f, -26.6f, 2.1f), (-18f, -27f, 1.8f), (31.7f, -14.7f, 2.1f));

    /// <summary>
    /// An instance, because its Covers is asked of an object, unlike that of BridgePlace or
    /// BrookPlace. The lambda in First reads this field when it is called, not when First is built.
    /// </summary>
    static readonly BaitHouse baits = new();
    /// <summary>
    /// Asked last in First's chain of places, so only for points that the others leave free.
    /// </summary>
    static readonly LighthousePlace lighthouse = new();

    /// <summary>
    /// The number 101 seeds the scatter and names the ground's material mat_ter_0101, so another
    /// number would shuffle the wild plants. The two tests differ in strength: where the store's
    /// Covers holds, only chance growth is kept away, but where the second holds, rows of Things
    /// and Drifts are unwelcome too and Scenery.Misplaced lists them. A new building place has to
    /// join that second chain, or plants may grow where it stands.
    /// </summary>
    public static readonly Scenery First = new(
        101, Island.First, Islets, [.. Things, .. StorePlace.First.Things], Drifts, Wild,
        StorePlace.First.Covers,
        static p => PortPlace.First.Covers(p) || BridgePlace.Covers(p) || BalloonPlace.Covers(p) || BrookPlace.Covers(p)
            || HiddenPlace.Covers(p) || baits.Covers(p) || lighthouse.Covers(p));

    /// <summary>All that stands here.</summary>
    public static IEnumerable<ClayModel> Models => First.Models.Concat(StorePlace.First.Models).Concat(PortPlace.Models).Distinct();

    /// <summary>Mewkins out for a walk.</summary>
    public static void Visit(Transform parent, Func<MewkinFur, Costume?, Transform, SceneObject> make)
    {
        (MewkinFur, Costume?, float, float, float)[] walkers =
        [
            (MewkinFur.Tabby, new Overalls(), 0.4f, -4.3f, 190),
            (MewkinFur.Socks, new Raincoat(), -0.7f, -2.4f, 160),
            (MewkinFur.Patches, null, 3f, -2.7f, 210),
            (MewkinFur.Points, new Overalls("#F2785C", "#5DB5AC"), -3.4f, -2.6f, 175),
            (MewkinFur.Plain, new SailorSuit(), 0.3f, -9f, 170),
        ];
        // The walkers are not part of Things, so Misplaced does not check them and wild plants do
        // not make room for them. Patches wears nothing, so make has to accept a null costume.
        foreach (var (fur, costume, x, z, yaw) in walkers)
        {
            // The place is set after make returns and replaces whatever position and turn it gave.
            // It is local to parent and comes from the main island alone, so a walker on an islet
            // would not get that islet's height.
            var mewkin = make(fur, costume, parent).Transform;
            (mewkin.LocalPosition, mewkin.LocalEuler) = (Island.First.Place(x, z), new Vector3(0, yaw, 0));
        }
    }
}
