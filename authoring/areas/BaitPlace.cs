using System.Numerics;
using Authoring.Art;
using Authoring.Behaviours.Building;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Engine;
using Mewkin2;

namespace Authoring.Areas;

/// <summary>Above the beach lies an old boat, keel up. When people fish again, somebody has a use for it.</summary>
sealed class BaitPlace : IContent
{
    /// <summary>The house as a broken place of the island, and what it is when it works.</summary>
    public const int PlaceId = 9, House = 1021;

    const string Name = "1309";

    static readonly Vector2 Spot = new(-3.9f, -12.7f);

    public void Declare(ContentList list)
    {
        list.Model(new BoatHouse(IsWhole: false));
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new BoatHouse(IsWhole: false));
    }

    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var at = plan.Place(Spot.X, Spot.Y);
        var ruin = new SceneObject("old_boat", root);
        Stand(ruin, at);
        var girth = PlacedThings.Finish(ruin, IslandContent.PlaceMoving(new BoatHouse(IsWhole: false), ruin.Transform));
        var broken = ruin.Add<FixedAreaFacilityPlaningControl>();
        (broken.fixedFacilityId, broken.cameraOffset) = (PlaceId, new Vector3(0.5f, 0, 2.5f));
        broken.carryObject = Sites.AddCrate(ruin, new Vector3(-0.9f, 0, 2.1f));
        Sites.AddPlace<FixedAreaFacilityPlayable>(ruin, new Vector3(0.1f, 0, 2.1f));
        var house = new SceneObject("bait_house", root);
        Stand(house, at);
        new BaitHouse().Open(house);
        return new WalkGraph.Obstacle(at, 180, girth.Low);
    }

    static void Stand(SceneObject thing, Vector3 at) => (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (at, new Vector3(0, 180, 0));

    /// <summary>Nothing grows in it, nor before its door.</summary>
    public static bool Covers(Vector2 p) => MathF.Abs(p.X - Spot.X) < 2.2f && p.Y < Spot.Y + 1.6f && p.Y > Spot.Y - 3f;
}
