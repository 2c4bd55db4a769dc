using System.Runtime.InteropServices;

namespace Mewkin2;

/// <summary>
/// Looks for a way from point to point. What it opens first tends to stay: a later point is only preferred when both
/// the way behind it is shorter and the whole way promises to be no longer. So many a walk keeps to the same routes.
/// </summary>
public sealed class PathFinding
{
    struct Node
    {
        public int Search; // the search that this is about; older ones count as nothing
        public bool IsOpen;
        public bool IsMovable;
        public MovePoint? Parent; // none at the start
    }

    Node[] nodes = [];
    int search;
    bool isPassThrough;
    MovePoint goal = null!;

    // What is open and not yet expanded, in the order it was opened. Side by side, for speed.
    readonly List<MovePoint> openList = new(256);
    readonly List<float> costs = new(256);
    readonly List<float> scores = new(256);

    /// <summary>Appends the points after the start, up to the goal, to an empty list. False when there is no way, or none to go.</summary>
    public bool GetPath(MovePoint? start, MovePoint goal, List<MovePoint> result, bool isPassThrough)
    {
        if (start is null)
            return false;
        Begin(goal, isPassThrough);
        // Whoever stands at either end is no obstacle.
        NodeOf(start).IsMovable = NodeOf(goal).IsMovable = true;
        Open(start, null, 0f);
        while (openList.Count > 0)
        {
            var best = ChooseBest();
            var (point, cost) = (openList[best], costs[best]);
            if (point == goal)
            {
                Trace(point, result);
                return result.Count > 0;
            }
            openList.RemoveAt(best);
            costs.RemoveAt(best);
            scores.RemoveAt(best);
            for (var i = 0; i < point.ConnectPoints.Length; i++)
                if (point.IsEnableConnect(i, isPassThrough))
                    Open(point.ConnectPoints[i], point, cost + point.ConnectCosts[i]);
        }
        return false;
    }

    void Begin(MovePoint goal, bool isPassThrough)
    {
        (this.goal, this.isPassThrough) = (goal, isPassThrough);
        search++;
        openList.Clear();
        costs.Clear();
        scores.Clear();
    }

    ref Node NodeOf(MovePoint point)
    {
        if (point.Id >= nodes.Length)
            Array.Resize(ref nodes, Math.Max(256, (point.Id + 1) * 2));
        ref var node = ref nodes[point.Id];
        if (node.Search != search)
            node = new Node { Search = search };
        return ref node;
    }

    void Open(MovePoint point, MovePoint? parent, float cost)
    {
        ref var node = ref NodeOf(point);
        if (node.IsOpen || !node.IsMovable && !point.IsPass(isPassThrough))
            return;
        (node.IsMovable, node.IsOpen, node.Parent) = (true, true, parent);
        openList.Add(point);
        costs.Add(cost);
        scores.Add(cost + Vector3.Distance(point.WorldPos, goal.WorldPos));
    }

    int ChooseBest()
    {
        var costs = CollectionsMarshal.AsSpan(this.costs);
        var scores = CollectionsMarshal.AsSpan(this.scores);
        var best = 0;
        for (var i = 1; i < costs.Length; i++)
            if (costs[i] < costs[best] && scores[i] <= scores[best])
                best = i;
        return best;
    }

    void Trace(MovePoint end, List<MovePoint> result)
    {
        for (var point = end; nodes[point.Id].Parent is { } parent; point = parent)
            result.Add(point);
        result.Reverse();
    }
}
