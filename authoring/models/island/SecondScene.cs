/*
 * Lays out the second island as tables of models and places, and gathers them into one Scenery.
 * Hand-placed things go in with a turn, drifts with a place alone, and wild plants with no place
 * at all. Islets add land beyond the shore, where the last rows of the first table stand. Two
 * tests over ground points go along with the tables and answer from the store, landing, pool,
 * port, glassworks and bell tower. Static fields are filled from top to bottom, so the Scenery has
 * to stay below the tables it reads.
 */
using Authoring.Areas;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Plants;

namespace Authoring.Models.Islands;

/// <summary>The second island: it is always a late afternoon in autumn, and steam rises over the maples.</summary>
public static class SecondScene
{
    /// <summary>
    /// The second number is a Z on the ground, not a height. The jetty and the circle of 2.2 in
    /// Second both follow this point, while the gate, the cat and the lanterns near it have numbers
    /// of their own and must be moved by hand.
    /// </summary>
    public static readonly Vector2 Landing = new(5.5f, -14.2f);

    /// <summary>
    /// Each row is a model, its X and Z, and its yaw. The first row reads Landing, which must
    /// therefore be declared above: further down it would still be zero here, and the jetty would
    /// stand in the middle of the island.
    /// </summary>
    static readonly (ClayModel Model, float X, float Z, float Yaw)[] Things =
    [
        (new Jetty(9), Landing.X, Landing.Y, 0),
        (new RedGate(), 4.8f, -12.2f, 190),
        (new NoticeBoard(), 1.9f, -1.8f, 188),
        (new Mailbox(), -1.35f, -1.7f, 170),

        // Who beckons at the gate, and at the crossing.
        (new StoneCat(), 6.6f, -12.6f, 200),
        (new StoneCat(), -1.5f, -4.7f, 175),

        // Lights along the way up.
        (new LanternString(), -4.2f, -4.6f, 2),
        (new LanternString(), 5.6f, -4.7f, -3),
        (new LanternString(), -9.4f, 7.3f, 4),
        (new LanternString(), 4.4f, 7.3f, -3),
        (new LanternString(), 9.7f, 7.3f, 4),
        (new StoneLantern(), 6.1f, -10.3f, 180),
        (new StoneLantern(), 3f, -10.4f, 180),
        (new StoneLantern(), 1.7f, -5.2f, 180),
        (new StoneLantern(), -1.4f, 7.2f, 180),
        (new StoneLantern(), 1.4f, 7.1f, 180),
        (new StoneLantern(), -2.4f, 10.2f, 180),
        (new StoneLantern(), -8.6f, 10.4f, 180),

        // Maples around the pool and along the terraces.
        (new Maple(), -9f, 13.5f, 20),
        (new LeafHeap("#E2553A", "#C23F35"), -10.7f, 12.6f, 180),
        (new LeafHeap("#E2553A", "#C23F35"), 8.1f, -6.6f, 180),
        (new Maple(Maple.Orange, 1.1f), -7.4f, 15.6f, 120),
        (new Maple(Maple.Gold, 0.95f), -3.2f, 15.3f, 200),
        (new Maple(Maple.Orange), 9.4f, 15f, 60),
        (new Maple(), -15.8f, 5f, 80),
        (new Maple(Maple.Gold), 15.9f, 4.6f, 210),
        (new Maple(Maple.Orange, 0.9f), 6.9f, -6.3f, 30),
        (new Maple(Maple.Red, 0.85f), 9.3f, -8.6f, 170),
        (new Maple(Maple.Red, 1.05f), -11.9f, -6.9f, 250),
        (new Maple(Maple.Gold, 0.9f), -12.3f, -9.9f, 90),
        (new Maple(), 11.3f, 11.7f, 140),
        (new Maple(Maple.Orange), 4.6f, 15.4f, 10),
        (new Maple(Maple.Red, 0.9f), 11.9f, -4.9f, 320),
        (new Maple(Maple.Orange, 0.85f), 12.8f, -7.8f, 200),
        (new Fir("#4F8B6C"), 1.9f, 16.4f, 0),
        (new Fir("#5F9A70"), 7.6f, 15.3f, 40),
        (new Fir("#4F8B6C"), -12.3f, 11.8f, 20),
        (new Fir("#5F9A70"), -13.6f, 9.2f, 60),
        (new Fir("#4F8B6C"), 13.2f, 9.6f, 90),
        (new Fir("#5F9A70"), -1.4f, 16.8f, 10),
        (new Bamboo(), 15.8f, 0.8f, 0),
        (new Bamboo(), 15.9f, 2.4f, 130),
        (new Bamboo(), 14.9f, -2.6f, 220),
        (new Bamboo(), -15.7f, 0.4f, 40),
        (new Bamboo(), -15f, -2.2f, 170),
        (new Bamboo(), 10.9f, 13.8f, 60),
        (new Boulder(1.2f), 8.9f, -10.4f, 20),
        (new Boulder(), -13.4f, -8.4f, 120),
        (new Boulder(0.7f), 11.6f, -10.2f, 60),
        (new Boulder(1.2f), -16f, 2.6f, 200),
        (new Boulder(0.7f), 15.7f, 6.3f, 10),
        (new Stump(), -10.9f, -4.9f, 180),
        (new Toadstools("#F7B55B"), -11f, 13.2f, 150),
        (new Toadstools(), 10.5f, 10.4f, 200),
        (new Bench(), 8.8f, -4.6f, 180),
        (new Bench("#F2785C"), -12f, -11.6f, 180),
        (new PicnicTable(), 6.7f, -8.6f, 205),
        (new Bush("#C08A3C", "#E2553A"), 7f, -5.1f, 0),
        (new Bush("#B5A04A", "#F3BB3F"), -12.5f, 10.2f, 60),
        (new Bush("#C08A3C", "#E2553A"), 10.4f, 9.4f, 20),
        (new Pebbles(), 8.2f, -13.1f, 90),
        (new Pebbles(), 14.4f, -9.2f, 10),

        // Off the shore, low in the south.
        (new Maple(), -14.2f, 26.4f, 0),
        (new Fir("#4F8B6C"), -12.4f, 27.8f, 40),
        (new Boulder(1.2f), -15.4f, 28f, 90),
        (new Maple(Maple.Gold), 6.4f, 30.4f, 120),
        (new Boulder(), 4.8f, 31.6f, 30),
        (new Bamboo(), 30.4f, 11.2f, 0),
        (new Boulder(1.2f), 29f, 9.8f, 140),
        (new Maple(Maple.Orange), -30.6f, 3.4f, 60),
        (new Boulder(0.7f), -29.2f, 2f, 20),
        (new Boulder(1.2f), -14.6f, -26f, 70),
        (new Boulder(), 19.6f, -24.8f, 200),
        (new Boulder(0.7f), 20.8f, -23.9f, 20),
        (new Boulder(1.2f), 25f, 24.4f, 0),
    ];

    /// <summary>
    /// These rows have no yaw, unlike those in Things, so a model that must face a certain way
    /// belongs up there.
    /// </summary>
    static readonly (ClayModel Model, float X, float Z)[] Drifts =
    [
        (new PampasGrass(), 12.2f, -8.6f),
        (new PampasGrass(), -13.2f, -5f),
        (new PampasGrass(), 16f, 7.4f),
        (new PampasGrass("#FBEBD0"), 13f, 13f),
        (new PampasGrass(), -15.6f, 7.2f),
        (new PampasGrass(), -11f, 14f),
    ];

    /// <summary>
    /// Four of the seven entries are grass, one colour of it twice, so an even draw would give
    /// grass four times out of seven and tulips once.
    /// </summary>
    static readonly ClayModel[] Wild =
    [
        new Grass("#C9AF55"), new Grass("#B79E4A"), new PampasGrass(), new Grass("#C9AF55"), new Tulips("#F0893A"),
        new Pebbles(), new Grass("#D8BE63"),
    ];

    /// <summary>
    /// The first two numbers of an islet are its X and Z, and the rows at the end of Things stand
    /// around them: (6, 31) has a maple at (6.4, 30.4) and a boulder at (4.8, 31.6). An islet and
    /// its things must be moved together.
    /// </summary>
    static readonly Islets Islets = new(
        Soil.Autumn, (-14f, 27f, 4f), (6f, 31f, 3.4f), (30f, 10.6f, 3.9f), (-30f, 2.8f, 3.6f), (25f, 24.4f, 2.2f),
        (-14.6f, -26f, 2f), (20f, -24.4f, 2.2f));

    /// <summary>
    /// One instance serves for as long as the program runs; the last test in Second asks it, and
    /// the tower, whether a point is covered.
    /// </summary>
    static readonly GlassWorks glass = new();
    static readonly BellTowerPlace tower = new();

    /// <summary>
    /// The first test is true near the landing, around the pool and on the store's ground. The gate
    /// at (4.8, -12.2) is about 2.12 from Landing and so lies just inside 2.2; a point at exactly
    /// 2.2 is outside. The pool's edge is taken 1.3 wider than its radius, and follows the pool if
    /// that changes.
    /// </summary>
    public static readonly Scenery Second = new(
        102, Island.Second, Islets, [.. Things, .. StorePlace.Second.Things], Drifts, Wild,
        static p => StorePlace.Second.Covers(p) || Vector2.Distance(p, Landing) < 2.2f
            || Vector2.Distance(p, Island.Second.Pool.Middle) < Island.Second.Pool.Radius + 1.3f,
        static p => PortPlace.Second.Covers(p) || glass.Covers(p) || tower.Covers(p));
}
