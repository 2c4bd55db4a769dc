using Engine.Physics;

namespace Mewkin2;

/// <summary>Who looks for a place to stand. Between places equally near, the later one in the asset's order wins.</summary>
public sealed partial class PathControl
{
    const float Below = 1f, ZoneReach = 5f;

    public MovePoint? GetNearPoint(Vector3 start, ICollection<MovePoint>? ignoreList = null)
    {
        var nearest = new Nearest(start);
        foreach (var point in movePoints)
            if (ignoreList?.Contains(point) != true)
                nearest.Offer(point);
        return nearest.Point;
    }

    public MovePoint? GetNearFreePoint(Vector3 start, bool isPassThrough, ICollection<MovePoint>? ignoreList = null)
    {
        var nearest = new Nearest(start);
        foreach (var point in movePoints)
            if (point.IsFree(isPassThrough) && ignoreList?.Contains(point) != true)
                nearest.Offer(point);
        return nearest.Point;
    }

    /// <summary>The nearest one where somebody has room, at least so far away.</summary>
    public MovePoint? GetNearPointFor(CharaMoveControl.IMover mover, Vector3 start, float minRange = 0f)
    {
        var nearest = new Nearest(start);
        foreach (var point in movePoints)
            if (Vector3.Distance(start, point.WorldPos) >= minRange && point.HasRoomFor(mover))
                nearest.Offer(point);
        return nearest.Point;
    }

    /// <summary>The nearest one where somebody has room and that suits, if it isn't farther away than a range.</summary>
    public MovePoint? GetNearPointFor(CharaMoveControl.IMover mover, Vector3 start, float maxRange, Func<MovePoint, bool> suits)
        => movePoints.Where(point => Utility.InDistance(start, point.WorldPos, maxRange) && point.HasRoomFor(mover))
            .OrderBy(point => Vector3.DistanceSquared(start, point.WorldPos)).FirstOrDefault(suits);

    /// <summary>The nearest one that is farther away than a range; whoever stands there doesn't matter.</summary>
    public MovePoint? GetNearWalkablePoint(Vector3 start, bool isPassThrough, float minRange)
    {
        var nearest = new Nearest(start);
        foreach (var point in movePoints)
            if (point.IsWalk(isPassThrough) && !Utility.InDistance(start, point.WorldPos, minRange))
                nearest.Offer(point);
        return nearest.Point;
    }

    public MovePoint? GetRandomFreePoint()
    {
        var count = 0;
        foreach (var point in movePoints)
            if (point.IsFree(false))
                count++;
        var left = GlobalRandom.Range(0, count);
        foreach (var point in movePoints)
            if (point.IsFree(false) && left-- == 0)
                return point;
        return null;
    }

    /// <summary>The points that lie in one of the zones.</summary>
    public List<MovePoint> GetInColliderPath(IReadOnlyList<Collider>? colliders)
    {
        var inside = new List<MovePoint>(8);
        if (colliders is null or [])
            return inside;
        foreach (var point in movePoints)
        {
            var up = new Ray(point.WorldPos - new Vector3(0, Below, 0), Vector3.UnitY);
            foreach (var collider in colliders)
                if (collider.IsAlive() && collider.Bounds.IsMetBy(up, ZoneReach)
                    && (collider.Contains(up.Origin) || collider.Meets(up, ZoneReach, out _)))
                {
                    inside.Add(point);
                    break;
                }
        }
        return inside;
    }

    struct Nearest(Vector3 start)
    {
        float distance = float.MaxValue;

        public MovePoint? Point { get; private set; }

        public void Offer(MovePoint point)
        {
            var candidate = Vector3.DistanceSquared(start, point.WorldPos);
            if (candidate <= distance)
                (distance, Point) = (candidate, point);
        }
    }
}
