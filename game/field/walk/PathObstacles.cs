using Engine.Physics;

namespace Mewkin2;

/// <summary>
/// The colliders that close paths. Only they count when the walk graph looks for what stands somewhere: neither a Mewkin
/// nor anything else that happens to be there. Where they are counts at the moment of asking; one that is switched off,
/// such as that of a house that has faded for the camera, closes its path all the same.
/// </summary>
sealed class PathObstacles
{
    const float Below = 1f, ProbeLength = 2f;

    /// <summary>Links are looked along a little above the ground, on which the obstacles stand.</summary>
    const float Knee = 0.1f;

    readonly record struct Obstacle(object Owner, Collider Collider, bool IsPassThrough);

    readonly List<Obstacle> all = [];
    readonly List<Obstacle> near = [];

    public void Put(object owner, Collider[] colliders, bool isPassThrough)
    {
        Remove(owner);
        foreach (var collider in colliders)
            all.Add(new Obstacle(owner, collider, isPassThrough));
    }

    /// <summary>Those of destroyed objects go, too.</summary>
    public void Remove(object owner)
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i].Owner == owner || !all[i].Collider.IsAlive())
            {
                all[i] = all[^1];
                all.RemoveAt(all.Count - 1);
            }
    }

    /// <summary>Limits the following questions to a part of the area.</summary>
    public void Focus(Bounds box, int layers)
    {
        near.Clear();
        foreach (var obstacle in all)
            if (obstacle.Collider is { IsGone: false, IsTrigger: false, Owner.Active: true } collider
                && (layers & 1 << collider.Owner.Layer) != 0 && collider.Bounds.Overlaps(box))
                near.Add(obstacle);
    }

    /// <summary>What stands at a place: something solid, and something that some walk through.</summary>
    public (bool Solid, bool PassThrough) At(Vector3 position)
    {
        var foot = position - new Vector3(0, Below, 0);
        return Meet(new Ray(foot, Vector3.UnitY), ProbeLength);
    }

    /// <summary>What stands between two neighbours.</summary>
    public (bool Solid, bool PassThrough) Between(Vector3 from, Vector3 to, float distance)
        => Meet(new Ray(from + new Vector3(0, Knee, 0), (to - from) / distance), distance);

    (bool Solid, bool PassThrough) Meet(Ray ray, float length)
    {
        var (solid, passThrough) = (false, false);
        foreach (var obstacle in near)
        {
            if (obstacle.IsPassThrough ? passThrough : solid)
                continue;
            var isMet = obstacle.Collider.Bounds.IsMetBy(ray, length)
                && (obstacle.Collider.Meets(ray, length, out _) || obstacle.Collider.Contains(ray.Origin));
            if (obstacle.IsPassThrough)
                passThrough = isMet;
            else
                solid = isMet;
        }
        return (solid, passThrough);
    }
}
