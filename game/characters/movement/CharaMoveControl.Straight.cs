namespace Mewkin2;

// Straight to a place, whatever the walk graph says.
public sealed partial class CharaMoveControl
{
    public void MoveToPosition(Vector3 goal, Action? onComplete, bool isCheckForward = true)
        => MoveToPosition(goal, Tell(onComplete), isCheckForward);

    public void MoveToPosition(Vector3 goal, ICompleteAction? onComplete, bool isCheckForward = true)
    {
        MoveStop(false);
        if (Begin(MoveType.Straight, goal, onComplete, isCheckForward))
            RotationToPosition(goal);
    }

    public void MoveToTrans(Transform goalTrans, Action? onComplete, bool isCheckForward = true)
        => MoveToTrans(goalTrans, Tell(onComplete), isCheckForward);

    /// <summary>To where the transform is now; if it moves on, it is not followed.</summary>
    public void MoveToTrans(Transform goalTrans, ICompleteAction? onComplete, bool isCheckForward = true)
    {
        MoveStop(false);
        this.goalTrans = goalTrans;
        if (Begin(MoveType.Transform, goalTrans.Position, onComplete, isCheckForward) && !mover.IsRotateByTransform)
            RotationToPosition(nextPosition);
    }

    /// <summary>One step to a point, which is taken at once.</summary>
    public void MoveByRandomWalk(MovePoint goalPoint, ICompleteAction? onComplete)
    {
        MoveStop(false);
        mover.SetMovePoint(goalPoint, true);
        if (Begin(MoveType.RandomWalk, goalPoint.WorldPos, onComplete, false))
            RotationToPosition(nextPosition);
    }

    /// <summary>False when it is there already; then it is complete.</summary>
    bool Begin(MoveType type, Vector3 goal, ICompleteAction? onComplete, bool isCheckForward)
    {
        moveType = type;
        SetSegment(goal);
        if (arriveDistance <= NearPosition && IsMatchRotation())
        {
            moveType = MoveType.Stop;
            onComplete.Invoke();
            return false;
        }
        (this.isCheckForward, forwardHitTime, onCompleteMove) = (isCheckForward, 0f, onComplete);
        return true;
    }

    public bool IsMatchRotation()
        => !mover.IsRotateByTransform || moveType != MoveType.Transform || !goalTrans.IsAlive()
            || Math.Abs(TurnToGoal) <= NearRotationEuler;

    float TurnToGoal => Angles.Delta(Place.LocalEuler.Y, goalTrans!.Euler.Y);

    void TurnLikeGoal()
    {
        if (!goalTrans.IsAlive())
            return;
        var step = MoveSpeed * MoveSpeedToRotation * Time.deltaTime;
        var turn = TurnToGoal;
        if (Math.Abs(turn) <= step)
            RotationByEulerAngleY(goalTrans.Euler.Y);
        else
            Place.AddEulerAngleY(MathF.CopySign(step, turn));
    }
}
