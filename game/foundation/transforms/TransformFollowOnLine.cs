/*
 * Reads the transforms below the root once, at creation, as the corners of a line, and in each
 * late update moves the object to the nearest of the points that neighbouring pairs offer.
 */
namespace Mewkin2;

/// <summary>Stays on a line through the objects below a root, as near to its target as the line allows.</summary>
public class TransformFollowOnLine : Component
{
    public Transform? Target;
    public Transform? root;

    Transform[] points = [];

    protected override void OnCreate()
    {
        if (root.IsAlive())
            points = root.GetComponentsInChildrenWithoutSelf<Transform>();
    }

    protected override void OnLateUpdate()
    {
        if (!Target.IsAlive())
            return;
        var wanted = Target.Position;
        // Stays put when no pair is usable, as with fewer than two points.
        var nearest = Transform.Position;
        var best = float.MaxValue;
        for (var i = 0; i + 1 < points.Length; i++)
        {
            if (!points[i].IsAlive() || !points[i + 1].IsAlive())
                continue;
            var point = wanted.GetNearestPointOnLine(points[i].Position, points[i + 1].Position);
            var distance = Vector3.DistanceSquared(point, wanted);
            // On a tie the earlier pair wins.
            if (distance < best)
                (best, nearest) = (distance, point);
        }
        Transform.Position = nearest;
    }
}
