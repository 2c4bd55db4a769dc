namespace Mewkin2;

/// <summary>
/// Looks for a way from point to point. What it opens first tends to stay: a later point is only preferred when both
/// the way behind it is shorter and the whole way promises to be no longer. So many a walk keeps to the same routes.
/// </summary>
/// <param name="movePoints">The whole graph; ids are places in it.</param>
public sealed class PathFinding(IReadOnlyList<MovePoint> movePoints)
{
    const int None = -1;

    // By id: the latest search that opened the point, and from where.
    int[] openedBy = [];
    int[] openedFrom = [];

    // What was opened, in this order; from the head on, it is still to be expanded. Side by side, for speed.
    int[] openList = [];
    float[] costs = [];
    float[] scores = [];
    int head, end;
    int search;

    /// <summary>Appends the points after the start, up to the goal, to an empty list. False when there is no way, or none to go.</summary>
    public bool GetPath(MovePoint? start, MovePoint goal, List<MovePoint> result, bool isPassThrough)
    {
        if (start is null)
            return false;
        Begin();
        Open(start, None, 0f, goal);
        while (head < end)
        {
            var (id, cost) = Take(ChooseBest());
            if (id == goal.Id)
            {
                Trace(id, result);
                return result.Count > 0;
            }
            var point = movePoints[id];
            var neighbours = point.ConnectPointIds;
            for (var i = 0; i < neighbours.Length; i++)
            {
                if (openedBy[neighbours[i]] == search || !point.IsEnableConnect(i, isPassThrough))
                    continue;
                var next = point.ConnectPoints[i];
                // Whoever stands on the goal is no obstacle.
                if (next == goal || next.IsPass(isPassThrough))
                    Open(next, id, cost + point.ConnectCosts[i], goal);
            }
        }
        return false;
    }

    void Begin()
    {
        (head, end) = (0, 0);
        search++;
        if (openedBy.Length < movePoints.Count)
        {
            var count = movePoints.Count + Vector<float>.Count;
            openedBy = new int[count];
            openedFrom = new int[count];
            openList = new int[count];
            costs = new float[count];
            scores = new float[count];
        }
        // What lies beyond the end is never chosen.
        Array.Fill(costs, float.MaxValue);
    }

    void Open(MovePoint point, int from, float cost, MovePoint goal)
    {
        (openedBy[point.Id], openedFrom[point.Id]) = (search, from);
        (openList[end], costs[end], scores[end]) = (point.Id, cost, cost + Heuristic(point, goal));
        end++;
    }

    /// <summary>No way to the goal is shorter.</summary>
    static float Heuristic(MovePoint point, MovePoint goal) => Vector3.Distance(point.WorldPos, goal.WorldPos);

    int ChooseBest()
    {
        var best = head;
        // Hardly any open point beats the best one so far: the others are passed over many at a time.
        for (var i = head + 1; i < end; i += Vector<float>.Count)
        {
            var isShorter = Vector.LessThan(new Vector<float>(costs, i), new Vector<float>(costs[best]));
            var isPromising = Vector.LessThanOrEqual(new Vector<float>(scores, i), new Vector<float>(scores[best]));
            if ((isShorter & isPromising) == Vector<int>.Zero)
                continue;
            for (var j = i; j < i + Vector<float>.Count; j++)
                if (costs[j] < costs[best] && scores[j] <= scores[best])
                    best = j;
        }
        return best;
    }

    /// <summary>The best one is mostly among the oldest: those before it move up.</summary>
    (int Id, float Cost) Take(int index)
    {
        var taken = (openList[index], costs[index]);
        for (; index > head; index--)
            (openList[index], costs[index], scores[index]) = (openList[index - 1], costs[index - 1], scores[index - 1]);
        head++;
        return taken;
    }

    void Trace(int id, List<MovePoint> result)
    {
        for (; openedFrom[id] != None; id = openedFrom[id])
            result.Add(movePoints[id]);
        result.Reverse();
    }
}
