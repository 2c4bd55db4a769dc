using Authoring.Areas;
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Building;
using Authoring.Models.Islands;

namespace Authoring;

/// <summary>
/// What an island builds together for weeks. It rises step by step beside the parks, where
/// nothing else can stand, and in the end everybody plays there.
/// </summary>
/// <param name="places">The numbers of its steps among the broken places.</param>
/// <param name="at">Where it stands, looking south.</param>
/// <param name="look">What is to be seen after so many steps.</param>
abstract class GreatWork(int[] places, Vector2 at, Func<int, ClayModel> look) : IContent
{
    /// <summary>Before it, the carpenter and the crate.</summary>
    const float Front = 2.4f;

    /// <summary>From where one sees all of it.</summary>
    const float ViewDistance = 27f;

    public void Declare(ContentList list)
    {
        list.Model(new Crate());
        for (var done = 0; done <= places.Length; done++)
            list.Model(look(done));
        for (var step = 0; step < places.Length; step++)
            Sites.DeclareRuin(list, $"13{places[step]:D2}", look(step + 1));
    }

    /// <returns>What nobody walks through.</returns>
    public WalkGraph.Obstacle Open(Transform root, Island plan)
    {
        var low = Bounds.Empty;
        for (var step = 0; step < places.Length; step++)
        {
            var (site, _, room) = Put(root, $"great_work_{places[step]}", look(step), plan);
            low = low.With(room.Low);
            var control = site.Add<GreatWorkStep>();
            control.fixedFacilityId = places[step];
            control.earlierFacilityId = step == 0 ? 0 : places[step - 1];
            control.cameraOffset = new Vector3(0, 0, 2.5f + 1.5f * step);
            control.viewDistance = ViewDistance;
            control.carryObject = Sites.AddCrate(site, new Vector3(-0.9f, 0, Front));
            Sites.AddPlace<FixedAreaFacilityPlayable>(site, new Vector3(0.2f, 0, Front));
        }
        var whole = look(places.Length);
        var (work, model, girth) = Put(root, "great_work", whole, plan);
        var shared = work.Add<SharedPlaything>();
        (shared.fixedAreaFacilityId, shared.viewDistance) = (places[^1], ViewDistance);
        if (whole is IPlaything toy)
        {
            Spot.Mark(toy, work, model);
            var playable = work.Get<DecoPlayable>()!;
            toy.Complete(playable);
            (playable.inviter.isAutoInvite, playable.inviter.minInvite, playable.inviter.maxInvite) = (true, 1, 3);
        }
        return new WalkGraph.Obstacle(work.Transform.LocalPosition, 180, low.With(girth.Low));
    }

    (SceneObject Place, SceneObject Model, Girth Girth) Put(Transform root, string name, ClayModel shape, Island plan)
    {
        var place = new SceneObject(name, root);
        (place.Transform.LocalPosition, place.Transform.LocalEuler) = (plan.Place(at.X, at.Y), new Vector3(0, 180, 0));
        var model = IslandContent.PlaceMoving(shape, place.Transform);
        return (place, model, PlacedThings.Finish(place, model));
    }

    /// <summary>Nothing grows in it, nor where the carpenter stands.</summary>
    public bool Covers(Vector2 p) => MathF.Abs(p.X - at.X) < 2.3f && p.Y < at.Y + 1.9f && p.Y > at.Y - 3f;
}
