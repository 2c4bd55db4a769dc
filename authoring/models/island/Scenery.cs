using Authoring.Clay;
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>An island to look at: its ground, the sea around it, and all that grows and stands there from the start.</summary>
/// <param name="number">Of the area.</param>
/// <param name="plan">The island's.</param>
/// <param name="islets">Off the shore.</param>
/// <param name="things">Where somebody has put them.</param>
/// <param name="drifts">Flowers of one colour that came up together, around a place.</param>
/// <param name="wild">What grows by chance between the parks and the paths.</param>
/// <param name="isTrodden">Where nothing grows by chance, though somebody may put a gate or a lantern there.</param>
/// <param name="isKept">Where a house, a bridge or a ship stands or will stand one day: nothing else may.</param>
public sealed class Scenery(
    int number, Island plan, Islets islets, (ClayModel Model, float X, float Z, float Yaw)[] things,
    (ClayModel Model, float X, float Z)[] drifts, ClayModel[] wild, Predicate<Vector2> isTrodden, Predicate<Vector2> isKept)
{
    public Island Plan => plan;

    public IEnumerable<ClayModel> Models
        => things.Select(static thing => thing.Model).Concat(drifts.Select(static drift => drift.Model)).Concat(wild).Distinct();

    /// <summary>What would stand in the way of something else, and where.</summary>
    public string Misplaced => string.Join(", ", things.Concat(drifts.SelectMany(Spread))
        .Where(thing => isKept(new Vector2(thing.X, thing.Z)))
        .Select(static thing => $"{thing.Model.GetType().Name} at {thing.X}, {thing.Z}"));

    /// <summary>Puts each thing in its place; the caller makes it.</summary>
    public void Furnish(Transform parent, Func<ClayModel, Transform, SceneObject> make)
    {
        foreach (var (model, place, yaw) in Places())
        {
            var thing = make(model, parent).Transform;
            (thing.LocalPosition, thing.LocalEuler) = (place, new Vector3(0, yaw, 0));
        }
    }

    public IEnumerable<(ClayModel Model, Vector3 Place, float Yaw)> Places()
    {
        foreach (var (model, x, z, yaw) in things.Concat(drifts.SelectMany(Spread)).Concat(Scatter()))
        {
            // What stands in the water keeps to its level.
            var land = MathF.Max(plan.Height(new(x, z)), islets.Height(new(x, z)));
            yield return (model, new Vector3(x, MathF.Max(land, 0f), z), yaw);
        }
    }

    static IEnumerable<(ClayModel Model, float X, float Z, float Yaw)> Spread((ClayModel Model, float X, float Z) drift)
    {
        foreach (var (x, z, yaw) in ((float, float, float)[])[(0, 0, 0), (0.5f, 0.22f, 77), (-0.48f, 0.18f, 154), (0.05f, -0.45f, 231)])
            yield return (drift.Model, drift.X + x, drift.Z + z, yaw + drift.X * 50f);
    }

    IEnumerable<(ClayModel Model, float X, float Z, float Yaw)> Scatter()
    {
        var chance = new Random(number);
        for (var z = -16f; z < plan.Radius; z += 1.6f)
            for (var x = -16f; x < 16f; x += 1.6f)
            {
                var p = new Vector2(x + chance.NextSingle() * 1.3f, z + chance.NextSingle() * 1.3f);
                // All of it is drawn for every place: what is put elsewhere moves nothing but its neighbours.
                var (model, yaw, grows) = (wild[chance.Next(wild.Length)], chance.Next(360), chance.NextSingle() < 0.62f);
                var free = plan.Inland(p) > 2.7f && plan.FromPath(p) > 0.35f && plan.Parks.All(park => park.Distance(p) > 0.5f)
                    && Array.TrueForAll(things, thing => Vector2.Distance(new Vector2(thing.X, thing.Z), p) > 1.1f)
                    && !isTrodden(p) && !isKept(p)
                    && Array.TrueForAll(drifts, drift => Vector2.Distance(new Vector2(drift.X, drift.Z), p) > 1.3f);
                if (free && grows)
                    yield return (model, p.X, p.Y, yaw);
            }
    }

    /// <summary>The ground and the sea.</summary>
    public void Lay(Transform parent)
    {
        var ground = new IslandGround(plan);
        Workshop.Add("ground", ground.Ground(), Workshop.Printed($"mat_ter_{number:D4}", ground.Picture()), parent);
        Workshop.Add("islets", islets.Ground(), Workshop.Plain(), parent, far: false).CastsShadow = false;
        Workshop.Add("sea", ground.Sea(islets.All), Sea(plan.Soil, "Sea"), parent, far: false).CastsShadow = false;
        Workshop.Add("open_sea", ground.OpenSea(), Sea(plan.Soil, "OpenSea"), parent, far: false).CastsShadow = false;
        var seabed = new Seabed(plan);
        Workshop.Add("seabed", seabed.Ground(), Workshop.Printed("mat_seabed", seabed.Picture()), parent, far: false).CastsShadow = false;
    }

    /// <summary>The sea as it looks around ground of that kind.</summary>
    public static Material Sea(Soil soil, string name)
    {
        var water = new Material("Sea") { Name = name };
        water.Set("_Shallow", soil.Shallow);
        water.Set("_Deep", soil.Deep);
        water.Set("_Foam", soil.Foam);
        return water;
    }

    /// <summary>Lets the water show what lies in it.</summary>
    public static void Clear(SceneObject terrain)
    {
        var water = terrain.FindByName("sea")!.Add<Water>();
        water.m_Resolution = Water.POT._1024;
        water.m_StaticObjectsInWater = [terrain.FindByName("ground"), terrain.FindByName("islets"), terrain.FindByName("seabed")];
        // Only the water's own picture shows it.
        terrain.FindByName("seabed")!.Layer = LayerDefine.Water;
    }
}
