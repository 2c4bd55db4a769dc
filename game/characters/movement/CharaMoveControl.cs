namespace Mewkin2;

/// <summary>
/// Moves one character or vehicle across the field: along routes of the walk graph, straight to a place, in jumps, warps
/// and curves. It claims the points that it goes by and gives them back, however the way ends.
/// </summary>
public sealed partial class CharaMoveControl(CharaBase? owner, CharaMoveControl.IMover mover)
{
    const float NearPosition = 0.05f;
    const float NearRotationEuler = 1f;
    const float MoveSpeedToRotation = 50f; // degrees a second for each unit of speed

    readonly List<TracePoint> movePath = new(50);
    readonly Arrival arrival = new();
    MoveType moveType;
    Vector3 moveVec, prevPosition, nextPosition;
    float arriveDistance;
    MovePoint? goalPoint, prevPoint, changedGoalPoint;
    Vector3? goalPosition;
    Transform? goalTrans;
    ICompleteAction? onCompleteMove, onStartAdvanceRoute;
    bool isCheckForward;

    public bool IsMove => moveType != MoveType.Stop;
    public bool IsMoveTypeStop => moveType == MoveType.Stop;
    public bool IsMovePause { get; set; }

    /// <summary>Units a second; at 0 nothing advances.</summary>
    public float MoveSpeed
    {
        get;
        set
        {
            field = value;
            ApplyMoveSpeedToAnimation();
        }
    }

    public MovePoint? GoalPoint => goalPoint;
    public Vector3? GetGoalPointPosition => goalPoint?.WorldPos;
    public List<TracePoint> MovePath => movePath;

    /// <summary>Where the whole way ends.</summary>
    public Vector3 Destination => moveType == MoveType.Path ? goalPosition ?? goalPoint?.WorldPos ?? nextPosition : nextPosition;

    /// <summary>The point of the route to take next.</summary>
    public int MovePathIndex { get; private set; }

    /// <summary>The point of the route that was reached last.</summary>
    public MovePoint? PrevPoint => prevPoint;

    /// <summary>Where exactly the route ends, in place of its last point.</summary>
    public void SetGoalPosition(Vector3 position) => goalPosition = position;

    Transform Place => mover.CachedTransform;

    Vector3 Position
    {
        get => Place.LocalPosition;
        set => Place.LocalPosition = value;
    }

    public void Update()
    {
        ApplyAnimation();
        TakeSharedPoint();
        if (moveType is MoveType.Stop or MoveType.Curve || IsMovePause)
            return;
        if (mover.IsRotateByTransform)
            TurnLikeGoal();
        if (!Advance(out var arrived))
            return;
        if (moveType == MoveType.Jump)
            RiseAndFall();
        if (IsMove && (arrived || CheckGoal()))
            MoveStop(true);
    }

    /// <summary>Walks this frame's distance, over as many segments as it takes. False when somebody is in the way.</summary>
    bool Advance(out bool arrived)
    {
        arrived = false;
        var distance = MoveSpeed * Time.deltaTime;
        while (distance > 0f && IsMove)
        {
            var delta = nextPosition - Position;
            var length = delta.Length();
            if (length <= 0f)
            {
                arrived = true;
                break;
            }
            if (IsBlocked(delta / length, distance))
                return false;
            if (length >= distance)
            {
                Position += moveVec * distance;
                break;
            }
            Position = nextPosition;
            if (CheckGoal())
            {
                MoveStop(true);
                break;
            }
            distance -= length;
        }
        return true;
    }

    /// <summary>Whether the move is complete. Where a segment of a route ends, the next one begins.</summary>
    public bool CheckGoal()
    {
        if (!Place.IsAlive() || !IsAtSegmentEnd || !IsMatchRotation())
            return false;
        if (moveType != MoveType.Path || MovePathIndex >= movePath.Count)
            return true;
        if (nextPoint.HasPoint)
            prevPoint = nextPoint.MovePoint;
        AdvanceRoute();
        return false;
    }

    bool IsAtSegmentEnd => arriveDistance <= NearPosition
        || Vector3.Distance(prevPosition, Position) >= arriveDistance
        || Vector3.Distance(Position, nextPosition) <= NearPosition;

    /// <summary>The next segment leads from here to there.</summary>
    void SetSegment(Vector3 to)
    {
        (prevPosition, nextPosition) = (Position, to);
        var way = to - prevPosition;
        arriveDistance = way.Length();
        moveVec = arriveDistance > 1e-5f ? way / arriveDistance : Vector3.Zero;
    }

    /// <summary>Ends the move where it stands. What it reserved is free again.</summary>
    /// <param name="isComplete">Whether whoever waits for the arrival hears of it.</param>
    public void MoveStop(bool isComplete)
    {
        Unpark();
        (changedGoalPoint, onStartAdvanceRoute) = (null, null);
        movePath.Clear();
        MovePathIndex = 0;
        EndCurve();
        (IsMovePause, forwardHitTime, waitsFor) = (false, 0f, null);
        if (moveType == MoveType.Path)
            goalPoint?.ReserveEndGoal(mover);
        var (ended, completed) = (moveType, onCompleteMove);
        onCompleteMove = null;
        if (ended == MoveType.Stop)
            return;
        (goalPosition, moveType) = (null, MoveType.Stop);
        if (ended == MoveType.Jump)
            EndJumpAnimation();
        if (isComplete)
            completed.Invoke();
        ApplyAnimation();
    }

    public void MovePause()
    {
        if (!IsMove)
            return;
        IsMovePause = true;
        ApplyAnimation();
    }

    /// <summary>Goes on from where it stands now, which may be elsewhere than where it paused.</summary>
    public void MoveResume()
    {
        if (!IsMove || !IsMovePause)
            return;
        IsMovePause = false;
        if (moveType == MoveType.Path && !TakeUpRoute())
            return;
        if (moveType == MoveType.Transform)
        {
            if (!goalTrans.IsAlive())
            {
                MoveStop(false);
                return;
            }
            nextPosition = goalTrans.Position;
        }
        SetSegment(nextPosition);
        if (CheckGoal())
            MoveStop(true);
        if (IsMove)
            RotationToPosition(nextPosition);
        ApplyAnimation();
    }

    /// <summary>One move takes the place of the other, and so do those who wait for its end.</summary>
    Arrival Tell(Action? onComplete)
    {
        arrival.Next = onComplete;
        return arrival;
    }

    sealed class Arrival : ICompleteAction
    {
        public Action? Next;

        public void OnComplete()
        {
            var next = Next;
            Next = null;
            next?.Invoke();
        }
    }

    /// <summary>
    /// For the end of the mover itself: nothing on the walk graph remembers it, nor does it remember the graph. It may wait
    /// for another visit while the player leaves the island.
    /// </summary>
    public void Release()
    {
        MoveStop(false);
        goalPoint?.ReserveEndGoal(mover);
        mover.SetMovePoint(null, true);
        (goalPoint, prevPoint, nextPoint) = (null, null, default);
    }
}
