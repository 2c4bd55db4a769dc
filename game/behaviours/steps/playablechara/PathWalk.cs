using System.Collections;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>
/// A walk along the points of a path, read from top to bottom and moved on with each update of its node. It ends with the
/// node: nobody claims a point afterwards.
/// </summary>
sealed class PathWalk(MewkinBase self, IEnumerator first) : IDisposable
{
    const float checkNextPointInterval = 1f;

    readonly Stack<IEnumerator> steps = new([first]);

    public MewkinBase Self => self;

    /// <summary>False once it is over.</summary>
    public bool MoveOn()
    {
        while (steps.TryPeek(out var top))
        {
            if (!top.MoveNext())
                (steps.Pop() as IDisposable)?.Dispose();
            else if (top.Current is IEnumerator nested)
                steps.Push(nested);
            else
                return true;
        }
        return false;
    }

    public void Dispose()
    {
        while (steps.TryPop(out var step))
            (step as IDisposable)?.Dispose();
    }

    /// <summary>Waits as long as somebody else is there, then takes the point.</summary>
    public static IEnumerator Claim(MewkinBase self, MovePathPoint point, Action? before = null)
    {
        while (!point.CanUse(self))
            for (var until = Clock.UnscaledNow + checkNextPointInterval; Clock.UnscaledNow < until;)
                yield return null;
        before?.Invoke();
        point.Use(self);
    }

    public static IEnumerator GoTo(MewkinBase self, Transform place, float speed, bool isCheckForward)
    {
        var hasArrived = false;
        self.MoveControl.MoveSpeed = speed;
        self.MoveControl.MoveToTrans(place, () => hasArrived = true, isCheckForward);
        while (!hasArrived)
            yield return null;
    }

    /// <summary>What is to be done at a point, as far as its conditions hold.</summary>
    public static IEnumerator InvokePathActions(PathAction[] all, Predicate<UniversalActionParam>? isLeftOut = null)
    {
        foreach (var pathAction in all)
        {
            if (!Array.TrueForAll(pathAction.Conditions, IsMet))
                continue;
            var actions = Array.FindAll(pathAction.Actions, action => action.IsAlive() && isLeftOut?.Invoke(action) != true);
            if (pathAction.IsParallel)
                yield return Together(actions);
            else
                foreach (var action in actions)
                    yield return Together([action]);
        }
    }

    static bool IsMet(UniversalConditionParam? param)
    {
        if (!param.IsAlive())
            return true;
        var condition = param.CallDerive();
        condition.OnInitialize();
        return condition.GetCondition();
    }

    static IEnumerator Together(UniversalActionParam[] all)
    {
        var running = new List<IUniversalAction>(all.Length);
        try
        {
            foreach (var param in all)
            {
                var action = param.CallDerive();
                running.Add(action);
                action.OnInitialize();
            }
            while (running.Count > 0)
            {
                for (var i = running.Count - 1; i >= 0; i--)
                    if (IsDone(running[i]))
                        running.RemoveAt(i);
                yield return null;
            }
        }
        finally
        {
            foreach (var action in running)
                action.OnTerminate();
        }
    }

    static bool IsDone(IUniversalAction action)
    {
        if (!action.Terminated)
            action.OnUpdate();
        if (!action.Terminated)
            return false;
        action.OnTerminate();
        return true;
    }
}

/// <summary>Where points lie to each other.</summary>
static class PathPoints
{
    /// <summary>The first of the nearest.</summary>
    public static int GetNearPathPoint(MovePathPoint[] points, Vector3 to)
    {
        var (best, least) = (0, float.MaxValue);
        for (var i = 0; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i].Locator.Position, to) is var distance && distance < least)
                (best, least) = (i, distance);
        return best;
    }

    /// <summary>Where one changes from a path to another.</summary>
    public static (int From, int To) GetNearPointBetweenTwoPath(MovePathPoint[] from, MovePathPoint[] to)
    {
        var (best, least) = ((0, 0), float.MaxValue);
        for (var i = 0; i < from.Length; i++)
            for (var j = 0; j < to.Length; j++)
                if (Vector3.DistanceSquared(from[i].Locator.Position, to[j].Locator.Position) is var distance && distance < least)
                    (best, least) = ((i, j), distance);
        return best;
    }

    public static int Named(MovePathPoint[] points, string? name) => Array.FindIndex(points, point => point.LocatorName == name);

    /// <summary>Round a ring the shorter way, and over its seam when both are as long.</summary>
    public static int Direction(MovePath path, int from, int to)
    {
        var (direct, steps) = (from <= to ? 1 : -1, Math.Abs(from - to));
        return path.Loop == MovePath.LoopType.PingPong || steps < path.Points.Length - steps ? direct : -direct;
    }
}
