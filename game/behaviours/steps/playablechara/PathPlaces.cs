/*
 * Instant steps that claim, release, look up or remember points of a path while the Mewkin stays
 * where it is. Control comes down from InstantPlayableCharaAction to PathStep, which finds the
 * path, and for the steps with a name on to PathPointStep, which finds the point. A missing path
 * or an unknown name means that nothing is done, yet the step ends as usual. The claims are the
 * ones PathWalk.Claim waits for, and the remembered place is the one PathMove resumes from.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>Something with the points of one path, without a walk.</summary>
public abstract class PathStepParam : PlayableCharaActionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
}

public abstract class PathStep<TParam> : InstantPlayableCharaAction<TParam> where TParam : PathStepParam
{
    ParameterBinding<int> m_PathId = "PathId";

    protected int PathId => m_PathId.Resolve(this);

    protected sealed override void Act(MewkinBase self)
    {
        if (Holder?.GetMovePath(PathId) is { } path)
            Act(self, path.Points);
    }

    /// <summary>
    /// The array may be empty, since only the path itself has been checked.
    /// </summary>
    protected abstract void Act(MewkinBase self, MovePathPoint[] points);
}

[UniversalAction(PathPrefix.PlayableChara + "パス/ポイントを解放"), Desc("確保しているポイントを解放します。")]
public sealed class PathRelease : PathStepParam
{
    [Slot("IsForceAll"), Desc("他のキャラのポイントも解放する")] public bool IsForceAll;

    public override IUniversalAction Derive() => new PathReleaseImpl();
}

public sealed class PathReleaseImpl : PathStep<PathRelease>
{
    ParameterBinding<bool> m_IsForceAll = "IsForceAll";

    protected override void Act(MewkinBase self, MovePathPoint[] points)
    {
        // Resolved once, so that all the points are treated alike.
        var isForceAll = m_IsForceAll.Resolve(this);
        foreach (var point in points)
            if (isForceAll)
                point.ForceRelease();
            else
                point.Release(self);
    }
}

/// <summary>Something with one point, by its name.</summary>
public abstract class PathPointStepParam : PathStepParam
{
    [Slot("Point"), Desc("ポイント名")] public string Point = "";

    public override string GetReadableString() => Point;
}

public abstract class PathPointStep<TParam> : PathStep<TParam> where TParam : PathPointStepParam
{
    ParameterBinding<string> m_Point = "Point";

    protected sealed override void Act(MewkinBase self, MovePathPoint[] points)
    {
        // Named gives the first match, or -1 for none, which the pattern rejects. With points A,
        // B, B the name B gives 1.
        if (PathPoints.Named(points, m_Point.Resolve(this)) is >= 0 and var index)
            Act(self, points[index]);
    }

    protected abstract void Act(MewkinBase self, MovePathPoint point);
}

[UniversalAction(PathPrefix.PlayableChara + "パス/ポイントを確保"), Desc("ポイントを確保します。")]
public sealed class UseMovePoint : PathPointStepParam
{
    public override IUniversalAction Derive() => new UseMovePointImpl();
}

public sealed class UseMovePointImpl : PathPointStep<UseMovePoint>
{
    /// <summary>
    /// Takes the point at once, without the wait for CanUse that PathWalk.Claim has.
    /// </summary>
    protected override void Act(MewkinBase self, MovePathPoint point) => point.Use(self);
}

[UniversalAction(PathPrefix.PlayableChara + "パス/ポイントをBlackboardへ"), Desc("ポイントのTransformを書き込みます。")]
public sealed class PathToBlackBoard : PathPointStepParam
{
    [Slot("Key"), Desc("書き込むキー"), BlackboardKey] public string Key = "";

    public override IUniversalAction Derive() => new PathToBlackBoardImpl();
}

public sealed class PathToBlackBoardImpl : PathPointStep<PathToBlackBoard>
{
    /// <summary>
    /// Stores the Locator itself, not its position. The key comes straight from Param, not through
    /// a binding.
    /// </summary>
    protected override void Act(MewkinBase self, MovePathPoint point) => self.Blackboard?.Set(Param.Key, point.Locator);
}

[UniversalAction(PathPrefix.PlayableChara + "パス/一番近いポイントを現在地にする"), Desc("一番近いポイントを現在地として覚えます。")]
public sealed class GetNearMovePoint : PathStepParam
{
    public override IUniversalAction Derive() => new GetNearMovePointImpl();
}

public sealed class GetNearMovePointImpl : PathStep<GetNearMovePoint>
{
    protected override void Act(MewkinBase self, MovePathPoint[] points)
    {
        // Without any points the index is 0. The direction is left as it was.
        Blackboard.Set(BlackboardKey.CurrentMovePoint, PathPoints.GetNearPathPoint(points, self.CachedTransform.Position));
        // PathMove trusts the remembered point only if this id is its own path's; without it, the
        // walk would begin at the start of the path.
        Blackboard.Set(BlackboardKey.CurrentPathId, PathId);
    }
}
