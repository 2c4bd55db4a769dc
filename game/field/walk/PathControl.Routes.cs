namespace Mewkin2;

/// <summary>Routes from point to point. One search serves everybody, so none may begin within another.</summary>
public sealed partial class PathControl
{
    /// <summary>How a route is made.</summary>
    public struct CalculatePathParam(float minRadius, float maxRadius)
    {
        /// <summary>Leaves out points that a straight walk can skip.</summary>
        public bool isSmoothing = true;

        /// <summary>Rounds the corners off.</summary>
        public bool isCurcularInterpolation = true;

        /// <summary>For whoever walks across others and through what lets some pass.</summary>
        public bool isPassThrough;

        /// <summary>Tighter corners stay corners.</summary>
        public float minRadius = minRadius;

        /// <summary>The radius of going straight on, from which every corner's is scaled.</summary>
        public float maxRadius = maxRadius;
    }

    /// <summary>What stops a straight walk.</summary>
    public readonly record struct RaycastHit(MovePoint point);

    PathFinding pathFinding = new([]);
    readonly List<MovePoint> workMovePointList = new(128);
    readonly List<MovePoint> smoothWorkMovePointList = new(30);
    readonly List<MovePoint> candidates = [];

    /// <summary>The steps after the start up to the goal. Without a way, or without need for one, the output stays as it was.</summary>
    /// <returns>Whether there is a way; a point always has one to itself.</returns>
    public bool GetPath(MovePoint? start, MovePoint goal, CalculatePathParam? param, List<TracePoint> output)
    {
        workMovePointList.Clear();
        if (start == goal)
            return true;
        if (!pathFinding.GetPath(start, goal, workMovePointList, param?.isPassThrough ?? false))
            return false;
        if (param is { isSmoothing: true })
            Smooth(workMovePointList, param.Value.isPassThrough);
        return Lay(param, output);
    }

    /// <summary>The way to the nearest free point that can be reached.</summary>
    public bool GetNearFreePath(MovePoint start, CalculatePathParam? param, List<TracePoint> output)
    {
        var isPassThrough = param?.isPassThrough ?? false;
        candidates.Clear();
        foreach (var point in movePoints)
            if (point != start && point.IsFree(isPassThrough))
                candidates.Add(point);
        while (true)
        {
            var nearest = new Nearest(start.WorldPos);
            foreach (var point in candidates)
                nearest.Offer(point);
            if (nearest.Point is not { } goal)
                return false;
            candidates.Remove(goal);
            workMovePointList.Clear();
            if (!pathFinding.GetPath(start, goal, workMovePointList, isPassThrough))
                continue;
            if (param is { isSmoothing: true })
                Smooth(workMovePointList, false);
            return Lay(param, output);
        }
    }

    /// <summary>Goes straight to the farthest point in sight, again and again.</summary>
    public void Smooth(List<MovePoint>? route, bool isPassThrough)
    {
        if (route is null or [])
            return;
        smoothWorkMovePointList.Clear();
        smoothWorkMovePointList.Add(route[0]);
        var last = route.Count - 1;
        for (var anchor = 0; anchor < last;)
        {
            var end = last;
            // The next one is kept even when nothing is in sight: the route leads there.
            while (end > anchor + 1 && Raycast(route[anchor], route[end], isPassThrough) is not null)
                end--;
            smoothWorkMovePointList.Add(route[end]);
            anchor = end;
        }
        route.Clear();
        route.AddRange(smoothWorkMovePointList);
        smoothWorkMovePointList.Clear();
    }

    public RaycastHit? Raycast(MovePoint start, MovePoint end, bool isPassThrough) => Raycast(start.WorldPos, end.WorldPos, isPassThrough);

    public RaycastHit? Raycast(Vector3 start, Vector3 end, bool isPassThrough)
    {
        var way = end - start;
        return Raycast(new Ray(start, way), way.Length(), isPassThrough);
    }

    /// <summary>The first obstacle that is met with, not the nearest one. None when the way is clear.</summary>
    public RaycastHit? Raycast(Ray ray, float distance, bool isPassThrough)
    {
        var length = ray.Direction.Length();
        var end = length > MathXZ.Epsilon ? ray.Origin + ray.Direction * (distance / length) : ray.Origin;
        var margin = new Vector3(maxMovePointInterval / 2f, 0, maxMovePointInterval / 2f);
        affected.Clear();
        positionToPointMap.Get(Bounds.Around(ray.Origin, Vector3.UnitY).With(end).Grown(margin), affected);
        foreach (var point in affected)
            if (!point.CanCross(ray.Origin, end, maxMovePointInterval * 0.25f, isPassThrough))
                return new RaycastHit(point);
        return null;
    }

    bool Lay(CalculatePathParam? param, List<TracePoint> output)
    {
        if (param is { isCurcularInterpolation: true } curved)
            return CircularInterpolator.CreatePath(
                workMovePointList, curved.maxRadius, curved.minRadius, curvePointInterval, minCurvePointCount, output);
        output.Clear();
        foreach (var point in workMovePointList)
            output.Add(new TracePoint(point, 1f));
        return true;
    }
}
