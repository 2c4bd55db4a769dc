namespace Mewkin2;

// Along the walk graph, from point to point.
public sealed partial class CharaMoveControl
{
    TracePoint nextPoint;

    /// <summary>The mover's own point while somebody else stands there too.</summary>
    MovePoint? sharedPoint;

    public void MoveToPoint(MovePoint? goalPoint, Vector3? goalPosition, Action? onComplete, bool isCheckForward = true)
        => MoveToPoint(goalPoint, goalPosition, Tell(onComplete), isCheckForward);

    /// <summary>Complete at once when there is nowhere to go. Without a way, it warps.</summary>
    /// <param name="goalPosition">Where exactly the way ends, if not on the goal itself.</param>
    public void MoveToPoint(MovePoint? goalPoint, Vector3? goalPosition, ICompleteAction? onComplete, bool isCheckForward = true)
    {
        MoveStop(false);
        (this.goalPoint, prevPoint) = (goalPoint, mover.MovePoint);
        if (goalPoint is null || !goalPoint.IsWalk(mover.IsPassThrough) || (goalPosition is null && goalPoint == mover.MovePoint))
        {
            onComplete.Invoke();
            return;
        }
        if (goalPoint.Chara is not null && !goalPoint.IsOn(mover))
            goalPoint.Release();
        goalPoint.ReserveGoal(mover);
        (moveType, forwardHitTime) = (MoveType.Path, 0f);
        (this.goalPosition, this.isCheckForward, onCompleteMove) = (goalPosition, isCheckForward, onComplete);
        if (SearchPath())
            AdvanceRoute();
        else
            WarpToGoal();
    }

    /// <summary>From the point reached last to the goal; without a step when it is there.</summary>
    public bool SearchPath()
    {
        var param = new PathControl.CalculatePathParam(mover.MinRadius, mover.MaxRadius)
        {
            isPassThrough = mover.IsPassThrough, isSmoothing = false, isCurcularInterpolation = false,
        };
        movePath.Clear();
        if (prevPoint is null || goalPoint is null || !FieldManager.IsValid
            || !FieldManager.I.Path.GetPath(prevPoint, goalPoint, param, movePath))
            return false;
        MovePathIndex = 0;
        return true;
    }

    /// <summary>Begins the next segment: the point ahead is taken, the one behind is free.</summary>
    void AdvanceRoute()
    {
        onStartAdvanceRoute.Invoke();
        if (changedGoalPoint is not null)
        {
            changedGoalPoint = null;
            if (!SearchPath())
            {
                WarpToGoal();
                return;
            }
        }
        prevPosition = Position;
        if (!TakePointAhead())
        {
            WarpToGoal();
            return;
        }
        // On the goal's own point, only the last steps to the exact place are left.
        nextPoint = MovePathIndex < movePath.Count ? movePath[MovePathIndex++] : new TracePoint(goalPoint!, 1f);
        SetSegment(MovePathIndex == movePath.Count && goalPosition is { } end ? end : nextPoint.Position);
        RotationToPosition(nextPosition);
        if (CheckGoal())
            MoveStop(true);
    }

    bool TakePointAhead()
    {
        if (FindNextMovePoint(MovePathIndex) is not { } point)
            return true;
        if (!IsOpen(point))
        {
            if (!SearchPath())
                return false;
            // The way round begins with another point.
            point = FindNextMovePoint(MovePathIndex) ?? point;
        }
        sharedPoint = point.Chara is null || point.IsOn(mover) ? null : point;
        mover.SetMovePoint(point, sharedPoint is null);
        return true;
    }

    /// <summary>Once the other one has left.</summary>
    void TakeSharedPoint()
    {
        if (sharedPoint is not { Chara: null } point)
            return;
        if (mover.MovePoint == point)
            point.Lock(mover);
        sharedPoint = null;
    }

    bool IsOpen(MovePoint point) => point.IsPass(mover.IsPassThrough) || point.IsOn(mover);

    MovePoint? FindNextMovePoint(int from)
    {
        for (var i = from; i < movePath.Count; i++)
            if (movePath[i].HasPoint)
                return movePath[i].MovePoint;
        return null;
    }

    /// <summary>After a pause: looks for a way round where the point ahead was closed. False when the move has ended.</summary>
    bool TakeUpRoute()
    {
        if (FindNextMovePoint(Math.Max(0, MovePathIndex - 1)) is not { } point || IsOpen(point) || SearchPath())
            return true;
        WarpToGoal();
        return false;
    }

    /// <summary>Where no way leads. Where warps are off, the walk is over too, so that nobody waits for it forever.</summary>
    void WarpToGoal()
    {
        if (goalPoint is not null)
            Warp(goalPoint, true, true);
        if (!CanWarp)
            MoveStop(true);
    }

    /// <summary>Takes effect where the next segment begins.</summary>
    public void ChangeGoalPointOnMove(MovePoint point)
    {
        if (goalPoint is null)
            return;
        goalPoint?.ReserveEndGoal(mover);
        (changedGoalPoint, goalPoint) = (point, point);
        if (moveType == MoveType.Path)
            point.ReserveGoal(mover);
    }

    /// <summary>On its way to somewhere else it will soon have left the point.</summary>
    internal bool IsPassing(MovePoint point) => moveType == MoveType.Path && goalPoint != point;

    public void SetStartAdvanceRoute(ICompleteAction action) => onStartAdvanceRoute = action;
    public void RemoveStartAdvanceRoute() => onStartAdvanceRoute = null;

    /// <summary>From the end of the present segment to the end of the route.</summary>
    public float CalculateTotalRemainPathDistance()
    {
        var length = 0f;
        for (var i = Math.Max(0, MovePathIndex - 1) + 1; i < movePath.Count; i++)
            length += Vector3.Distance(movePath[i - 1].Position, movePath[i].Position);
        return length;
    }
}
