using Authoring.Areas;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Islands;

namespace Authoring;

/// <summary>
/// A house that belongs to the island: the player finds a ruin and mends it. From
/// then on it works like any other, but can't be moved.
/// </summary>
/// <param name="place">The ruin's number among the broken places.</param>
/// <param name="at">Where both stand, looking south.</param>
abstract class MendedHouse(
    int number, int place, Vector2 at, ClayModel ruin, ClayModel model, Func<Craft> craft) : PlacedHouse(number, model, craft)
{
    protected override bool IsBuilt => false;

    public override void Declare(ContentList list)
    {
        base.Declare(list);
        list.Model(ruin);
        list.Model(new Crate());
        Sites.DeclareRuin(list, $"13{place:D2}", ruin);
    }

    protected override FacilityControl AddControl(SceneObject root)
    {
        var control = root.Add<FixedAreaFacilityTargetControl>();
        control.fixedAreaFacilityId = place;
        return control;
    }

    /// <returns>What nobody walks through.</returns>
    public WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var wreck = Put(root, $"old_{Number}", plan);
        var girth = PlacedThings.Finish(wreck, IslandContent.PlaceMoving(ruin, wreck.Transform));
        var broken = wreck.Add<FixedAreaFacilityPlaningControl>();
        (broken.fixedFacilityId, broken.cameraOffset) = (place, new Vector3(0.5f, 0, 2.5f));
        broken.carryObject = Sites.AddCrate(wreck, new Vector3(-0.9f, 0, 2.1f));
        Sites.AddPlace<FixedAreaFacilityPlayable>(wreck, new Vector3(0.1f, 0, 2.1f));
        Raise(Put(root, $"fct_{Number}", plan));
        return new WalkGraph.Obstacle(wreck.Transform.LocalPosition, 180, girth.Low);
    }

    SceneObject Put(Transform root, string name, Island plan)
    {
        var thing = new SceneObject(name, root);
        (thing.Transform.LocalPosition, thing.Transform.LocalEuler) = (plan.Place(at.X, at.Y), new Vector3(0, 180, 0));
        return thing;
    }

    /// <summary>Nothing grows in it, nor before its door.</summary>
    public bool Covers(Vector2 p) => MathF.Abs(p.X - at.X) < 2.2f && p.Y < at.Y + 1.6f && p.Y > at.Y - 3f;
}
