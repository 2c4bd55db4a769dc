namespace Mewkin2;

/// <summary>Things that stand on the field close the points below them and the ways through them.</summary>
public sealed partial class PathControl
{
    /// <summary>Higher than anything that stands on the field.</summary>
    const float Sky = 100f;

    readonly PathObstacles obstacles = new();
    readonly List<MovePoint> affected = [];

    /// <summary>Looks anew at the points within the object's boxes.</summary>
    public void UpdateConnection(ObjectBase target, bool isForce, int targetLayer = DefaultLayers)
    {
        if (!isForce && IsLockPath)
            return;
        obstacles.Put(target, target.Colliders, target.IsPassThrough);
        foreach (var box in target.Bounds)
            UpdateEnableConnection(box, targetLayer);
    }

    public void UpdateConnection(IGridObject target, bool isForce, int targetLayer = DefaultLayers)
    {
        if (!isForce && IsLockPath)
            return;
        obstacles.Put(target, target.Colliders, target.IsPassThrough);
        foreach (var collider in target.Colliders)
            if (collider.IsAlive())
                UpdateEnableConnection(collider.Bounds, targetLayer);
    }

    /// <summary>The object closes nothing any more, wherever its colliders are. What else stands there still does.</summary>
    public void OpenPath(ObjectBase target, bool isForce)
    {
        if (!isForce && IsLockPath)
            return;
        obstacles.Remove(target);
        foreach (var box in target.Bounds)
            UpdateEnableConnection(box);
    }

    public void OpenPath(IGridObject target, bool isForce)
    {
        if (!isForce && IsLockPath)
            return;
        obstacles.Remove(target);
        foreach (var collider in target.Colliders)
            if (collider.IsAlive())
                UpdateEnableConnection(collider.Bounds);
    }

    public void UpdateEnableConnection(Bounds box, int targetLayer = DefaultLayers)
    {
        // Neighbours outside the box may see each other across one of its corners.
        var reach = new Vector3(maxMovePointInterval, 0, maxMovePointInterval);
        affected.Clear();
        positionToPointMap.Get(box.Grown(reach), affected);
        if (affected.Count == 0)
            return;
        // Below a roof there are the walls.
        obstacles.Focus(box.Grown(2f * reach + new Vector3(0, Sky, 0)), MaskOf(targetLayer));
        foreach (var point in affected)
            Update(point);
    }

    /// <summary>Whether something that closes paths stands there.</summary>
    public bool IsHitObject(Vector3 position, int targetLayer = DefaultLayers)
    {
        obstacles.Focus(Bounds.Around(position, new Vector3(0, 4f, 0)), MaskOf(targetLayer));
        return obstacles.At(position) != (false, false);
    }

    /// <summary>Whether something that closes paths stands on the way.</summary>
    public bool IntersectRay(Vector3 from, Vector3 to, float distance, int targetLayer = DefaultLayers)
    {
        obstacles.Focus(Bounds.Around(from, Vector3.Zero).With(to).Grown(Vector3.One), MaskOf(targetLayer));
        return obstacles.Between(from, to, distance) != (false, false);
    }

    void Update(MovePoint point)
    {
        var (solid, passThrough) = obstacles.At(point.WorldPos);
        (point.HitObjectCount, point.HitPassThroughObjectCount) = (solid ? 1 : 0, passThrough ? 1 : 0);
        for (var i = 0; i < point.ConnectCount; i++)
        {
            // No way leads out of what stands on the point itself.
            var (cut, cutForSome) = (solid, passThrough);
            if (!solid || !passThrough)
            {
                var between = obstacles.Between(point.WorldPos, point.ConnectPoints[i].WorldPos, point.ConnectCosts[i]);
                (cut, cutForSome) = (cut || between.Solid, cutForSome || between.PassThrough);
            }
            (point.ConnectHitCount[i], point.ConnectHitPassThroughCount[i]) = (cut ? 1 : 0, cutForSome ? 1 : 0);
        }
    }

    int MaskOf(int targetLayer) => targetLayer == DefaultLayers ? CheckMovePointHitLayer : targetLayer;
}
