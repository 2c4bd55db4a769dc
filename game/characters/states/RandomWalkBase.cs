namespace Mewkin2;

/// <summary>
/// Strolls from point to point, straight on where that is possible. It has had enough when it has to turn back for the
/// second time.
/// </summary>
public abstract class RandomWalkBase(MewkinBase owner) : ICompleteAction
{
    public struct Param
    {
        public float MoveSpeed;

        /// <summary>The number of steps.</summary>
        public int PathCount;

        /// <summary>Called once, however the walk ends.</summary>
        public Action? OnComplete;

        /// <summary>Begins straight ahead instead of anywhere.</summary>
        public bool IsFacingMewkinOrientation;
    }

    /// <param name="MovePoint">None when there is nowhere to go.</param>
    /// <param name="Dir">The way there on the ground.</param>
    /// <param name="Dot">How well it goes on from the step before.</param>
    public readonly record struct PointInfo(MovePoint? MovePoint, Vector2 Dir, float Dot);

    const int MaxReverseCount = 1;
    const float ReverseDot = -0.5f;

    static readonly Vector2[] FirstDirs = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];
    static readonly List<PointInfo> pointInfos = new(8);
    static readonly Comparison<PointInfo> straightFirst = static (a, b) => b.Dot.CompareTo(a.Dot);

    Action? onComplete;
    int pathCnt, pathMax, reverseCount;
    Vector2 prevDir;

    protected MewkinBase Owner => owner;
    protected bool IsEnd { get; private set; }
    public bool IsExecute { get; private set; }

    public void Start(Param walk)
    {
        Stop();
        onComplete = walk.OnComplete;
        IsExecute = true;
        IsEnd = false;
        pathCnt = 0;
        reverseCount = 0;
        pathMax = walk.PathCount;
        if (pathMax == 0)
        {
            End();
            return;
        }
        prevDir = walk.IsFacingMewkinOrientation ? Ahead() : FirstDirs[GlobalRandom.Range(0, FirstDirs.Length)];
        OnStart(walk);
        TakeStep();
    }

    public virtual void Stop()
    {
        if (IsExecute)
            End();
    }

    /// <summary>A step has arrived.</summary>
    public virtual void OnComplete()
    {
        if (!IsEnd)
            TakeStep();
    }

    protected virtual void OnStart(Param walk) { }
    protected abstract MovePoint? GetCurrentMovePoint();
    protected abstract void Move(MovePoint to);

    protected virtual void End()
    {
        if (IsEnd)
            return;
        var tell = onComplete;
        (IsEnd, IsExecute, onComplete) = (true, false, null);
        tell?.Invoke();
    }

    Vector2 Ahead()
    {
        var place = owner.CachedTransform;
        var way = place.Position + Vector3.Transform(Vector3.UnitZ, place.LocalRotation)
            - (GetCurrentMovePoint()?.WorldPos ?? place.Position);
        return new Vector2(way.X, way.Z);
    }

    void TakeStep()
    {
        if (pathCnt >= pathMax || GetCurrentMovePoint() is not { } current)
        {
            End();
            return;
        }
        var next = GetNextPoint(GetPointInfos(current));
        prevDir = next.Dir;
        if (next.MovePoint is null || IsTurnedBackTooOften(next))
        {
            End();
            return;
        }
        pathCnt++;
        Move(next.MovePoint);
    }

    bool IsTurnedBackTooOften(PointInfo next)
    {
        if (next.Dot <= ReverseDot && pathCnt != 0)
            reverseCount++;
        return reverseCount > MaxReverseCount;
    }

    /// <summary>Where a step can lead, straight on first. The list is everyone's: it holds until the next step of any walk.</summary>
    protected virtual List<PointInfo> GetPointInfos(MovePoint current)
    {
        pointInfos.Clear();
        for (var i = 0; i < current.ConnectCount; i++)
        {
            if (!current.IsEnableConnect(i, isPassThrough: false))
                continue;
            var (to, from) = (current.ConnectPoints[i].WorldPos, current.WorldPos);
            var dir = new Vector2(to.X - from.X, to.Z - from.Z);
            var length = dir.Length();
            pointInfos.Add(new PointInfo(current.ConnectPoints[i], dir, length > 1e-5f ? Vector2.Dot(prevDir, dir / length) : 0f));
        }
        pointInfos.Sort(straightFirst);
        return pointInfos;
    }

    PointInfo GetNextPoint(List<PointInfo> candidates)
    {
        foreach (var candidate in candidates)
            if (CanEnter(candidate.MovePoint!))
                return candidate;
        return default;
    }

    protected virtual bool CanEnter(MovePoint point) => point.IsFree(isPassThrough: false);
}

/// <summary>On its own feet.</summary>
public sealed class CharaRandomWalk(CharaMoveControl moveControl, MewkinBase owner) : RandomWalkBase(owner)
{
    protected override void OnStart(Param walk)
    {
        moveControl.MoveStop(false);
        moveControl.MoveSpeed = walk.MoveSpeed;
    }

    protected override MovePoint? GetCurrentMovePoint() => Owner.MovePoint;
    protected override void Move(MovePoint to) => moveControl.MoveByRandomWalk(to, this);
    protected override bool CanEnter(MovePoint point) => point.HasRoomFor(Owner);

    public override void OnComplete()
    {
        if (IsExecute && Owner.IsAlive())
            base.OnComplete();
    }

    protected override void End()
    {
        if (IsEnd)
            return;
        base.End();
        // Whoever heard of the end may have begun another walk.
        if (!IsExecute)
            moveControl.MoveStop(false);
    }
}

/// <summary>On something that it rides, which climbs no steps.</summary>
public sealed class VehicleRandomWalk(CharaMoveControl.IMover vehicle, MewkinBase owner) : RandomWalkBase(owner)
{
    const float Step = 0.1f;

    protected override MovePoint? GetCurrentMovePoint() => vehicle.MovePoint;
    protected override void Move(MovePoint to) => vehicle.MoveControl.MoveByRandomWalk(to, this);
    protected override bool CanEnter(MovePoint point)
        => MathF.Abs(point.WorldPos.Y - vehicle.MovePoint!.WorldPos.Y) <= Step && base.CanEnter(point);
}
