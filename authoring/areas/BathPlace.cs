/*
 * Sets up a bath around a pool, once as a ruin to be repaired and once whole. Open lays the rim of
 * stones a single time for both, then puts ruin and bath on the same water, tied together by
 * PlaceId. Put gives each its wall and a box to be tapped.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Decorations;
using Authoring.Models.Harbour;
using Authoring.Models.Islands;
using Engine.Physics;

namespace Authoring.Areas;

/// <summary>The bath of the second island, for which the mayor there collects so many things.</summary>
sealed class BathPlace : IContent
{
    const int PlaceId = 7;
    const string Name = "1307";

    public void Declare(ContentList list)
    {
        list.Model(new BathWall(IsWhole: false));
        list.Model(new BathWall(IsWhole: true));
        // Open makes its stones from the radius it is handed, which has to be this one if both are
        // to mean the same model.
        list.Model(new SpringStones(Island.Second.Pool.Radius));
        list.Model(new Crate());
        Sites.DeclareRuin(list, Name, new BathWall(IsWhole: true));
    }

    /// <param name="water">The middle of its surface.</param>
    /// <returns>What nobody walks through.</returns>
    public static WalkGraph.Obstacle Open(Transform root, Vector3 water, float radius)
    {
        var stones = IslandContent.PlaceMoving(new SpringStones(radius), root);
        stones.Transform.LocalPosition = water;
        var (ruin, _) = Put(root, "old_bath", new BathWall(IsWhole: false), water, radius);
        var broken = ruin.Add<FixedAreaFacilityPlaningControl>();
        broken.fixedFacilityId = PlaceId;
        // Reckoned from the rim, so that crate and helper stay outside the water: with a radius of
        // 2 they are 2.95 from the middle.
        broken.carryObject = Sites.AddCrate(ruin, new Vector3(0.2f, 0.1f, radius + 0.95f));
        Sites.AddPlace<FixedAreaFacilityPlayable>(ruin, new Vector3(1.1f, 0.1f, radius + 0.95f));

        var whole = new BathWall(IsWhole: true);
        var (bath, model) = Put(root, "bath", whole, water, radius);
        bath.Add<SharedPlaything>().fixedAreaFacilityId = PlaceId;
        Spot.Mark(whole, bath, model);
        // Read only after SharedPlaything and Spot.Mark have done their work. The access counts on
        // a DecoPlayable being there by then.
        var inviter = bath.Get<DecoPlayable>()!.inviter;
        (inviter.isAutoInvite, inviter.minInvite, inviter.maxInvite) = (true, 2, 4);
        // The yaw is 0 because the stones hang on the root unturned, unlike what Put makes.
        return new WalkGraph.Obstacle(water, 0, Girth.Of(stones).Low);
    }

    /// <summary>Whoever taps the water means the bath.</summary>
    static (SceneObject Place, SceneObject Model) Put(Transform root, string name, BathWall wall, Vector3 water, float radius)
    {
        var place = new SceneObject(name, root);
        (place.Transform.LocalPosition, place.Transform.LocalEuler) = (water, new Vector3(0, 180, 0));
        var model = IslandContent.PlaceMoving(wall, place.Transform);
        model.Name = ObjectBase.ModelPrefix + name;
        // A flat square around the round pool, from 0.15 below the surface to 0.35 above it.
        var touch = place.Add<BoxCollider>();
        (touch.Center, touch.Size, touch.IsTrigger) = (new Vector3(0, 0.1f, 0), new Vector3(2 * radius, 0.5f, 2 * radius), true);
        return (place, model);
    }
}
