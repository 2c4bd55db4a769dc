/*
 * Walks from point to point of one path, as an enumerator that PathWalk moves on with each update.
 * OnInitialize finds the path, recalls point and direction from the Blackboard, gives the subclass
 * a say in Initialize and only then creates the walk. Each round of Walk picks the next point,
 * waits for it, gives up the old one, goes there and runs the point's actions before and after.
 * CurrentPathId, CurrentMovePoint and CurrentMoveDir are kept up to date on the Blackboard, which
 * is how a later step resumes. The subclasses differ mainly in ExitCondition, asked after each
 * point.
 */
using System.Collections;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>Walks on along one path, point by point. The next such step goes on from where this one ended.</summary>
public abstract class PathMove : PlayableCharaActionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("IsCheckForward"), Desc("前のキャラを待つ")] public bool IsCheckForward;

    public override string GetReadableString() => $"path {PathId}";
}

public abstract class PathMoveImpl<TParam> : PlayableCharaAction<TParam> where TParam : PathMove
{
    /// <summary>
    /// Lies just before the path, so that a first step forwards gives -1 + 1 = 0.
    /// </summary>
    const int NotYet = -1;

    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<bool> m_IsCheckForward = "IsCheckForward";
    ParameterBinding<float> m_Speed = "Speed";

    PathWalk? walk;
    MovePath.LoopType loop;
    /// <summary>
    /// Set through Turn alone, so that it agrees with CurrentMoveDir on the Blackboard.
    /// </summary>
    int dir;

    protected MovePathPoint[] Path { get; private set; } = [];

    /// <summary>Where the Mewkin stands, or is on its way to.</summary>
    protected int currentMovePoint { get; private set; }

    /// <summary>
    /// False for NotYet and for a remembered index beyond this path's end. Test it before indexing
    /// Path with currentMovePoint.
    /// </summary>
    protected bool IsOnLine => currentMovePoint >= 0 && currentMovePoint < Path.Length;

    /// <summary>In the end it is turned as the point is.</summary>
    protected virtual bool ApplyRotation => false;

    /// <summary>Whether the point just reached is the last one.</summary>
    protected abstract bool ExitCondition { get; }

    protected virtual void Initialize(MewkinBase self) { }

    protected sealed override void OnInitialize()
    {
        base.OnInitialize();
        // Drops the walk of an earlier run, so that after a failed start OnUpdate and OnTerminate
        // find none.
        walk = null;
        var pathId = m_PathId.Resolve(this);
        if (Self is not { Blackboard: { } memory } self || Holder?.GetMovePath(pathId) is not { Points.Length: > 0 } way)
        {
            Terminate();
            return;
        }
        (Path, loop) = (way.Points, way.Loop);
        Recall(memory, pathId);
        Initialize(self);
        // Initialize may have terminated the step already. The body of Walk doesn't run before the
        // first MoveOn, so no point is claimed here yet.
        walk = Terminated ? null : new PathWalk(self, Walk(self, memory));
    }

    /// <summary>
    /// Takes up the remembered place only if it belongs to this path. With path 2 and point 3
    /// stored, a step on path 2 goes on from 3, while one on path 5 starts at NotYet with direction
    /// 1.
    /// </summary>
    void Recall(Vorneth.VisualScripting.Blackboard memory, int pathId)
    {
        // Has to be worked out before the next line overwrites the id it compares with.
        var isSame = memory.Contains(BlackboardKey.CurrentPathId) && memory.Get<int>(BlackboardKey.CurrentPathId) == pathId;
        memory.Set(BlackboardKey.CurrentPathId, pathId);
        currentMovePoint = isSame && memory.Contains(BlackboardKey.CurrentMovePoint)
            ? memory.Get<int>(BlackboardKey.CurrentMovePoint)
            : NotYet;
        memory.Set(BlackboardKey.CurrentMovePoint, currentMovePoint);
        // A direction of 0 would choose the same point again and again, so it counts as none and
        // becomes 1.
        Turn(memory, isSame && memory.Get<int>(BlackboardKey.CurrentMoveDir) is not 0 and var before ? before : 1);
    }

    protected void Turn(Vorneth.VisualScripting.Blackboard memory, int direction)
        => memory.Set(BlackboardKey.CurrentMoveDir, dir = direction);

    protected int Direction => dir;

    protected sealed override void OnUpdate()
    {
        if (walk?.MoveOn() != true)
            Terminate();
    }

    /// <summary>
    /// Disposing also unwinds the nested steps, so that point actions still running get their
    /// OnTerminate.
    /// </summary>
    protected sealed override void OnTerminate() => walk?.Dispose();

    IEnumerator Walk(MewkinBase self, Vorneth.VisualScripting.Blackboard memory)
    {
        do
        {
            var next = loop == MovePath.LoopType.Loop
                ? MoveNextPointLoop(currentMovePoint)
                : MoveNextPointPingPong(memory, currentMovePoint);
            // The old point is kept during the wait and released just before the new one is taken.
            // The callback still sees the old currentMovePoint, which changes only after the
            // claim; at the start of a path there is none to release.
            yield return PathWalk.Claim(self, Path[next], before: () =>
            {
                if (IsOnLine)
                    Path[currentMovePoint].Release(self);
            });
            // Stored before setting out, so a step interrupted on the way counts as being at the
            // point it was heading for.
            memory.Set(BlackboardKey.CurrentMovePoint, currentMovePoint = next);
            yield return PathWalk.InvokePathActions(Path[next].PathPreActions);
            // Speed and waiting are resolved anew for each leg, so a changed value takes effect
            // from the next point on.
            yield return PathWalk.GoTo(self, Path[next].Locator, m_Speed.Resolve(this), m_IsCheckForward.Resolve(this));
            yield return PathWalk.InvokePathActions(Path[next].PathActions);
        }
        while (!ExitCondition);
        if (ApplyRotation)
            self.CachedTransform.LocalRotation = Path[currentMovePoint].Locator.Rotation;
        Path[currentMovePoint].Release(self);
    }

    /// <summary>Round and round.</summary>
    int MoveNextPointLoop(int from)
    {
        // With 4 points, 3 + 1 = 4 becomes 0, and 0 - 1 = -1 becomes 3.
        var next = from + dir;
        return next < 0 ? Path.Length - 1 : next >= Path.Length ? 0 : next;
    }

    /// <summary>To and fro.</summary>
    int MoveNextPointPingPong(Vorneth.VisualScripting.Blackboard memory, int from)
    {
        var (next, last) = (from + dir, Path.Length - 1);
        // A path of one point has nowhere to turn to: the index is clamped to 0, where the lines
        // below would give -1 or 1.
        if (next >= 0 && next <= last || last == 0)
            return Math.Clamp(next, 0, last);
        // With 4 points, going from 3 to 4 turns the direction to -1 and gives 2; going from 0 to
        // -1 turns it to 1 and gives 1. The end point is not visited twice in a row.
        Turn(memory, next > last ? -1 : 1);
        return next > last ? last - 1 : 1;
    }
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスを歩き続ける"), Desc("中断されるまで、パスを歩き続けます。")]
public sealed class PathMoveLoop : PathMove
{
    public override IUniversalAction Derive() => new PathMoveLoopImpl();
}

public sealed class PathMoveLoopImpl : PathMoveImpl<PathMoveLoop>
{
    protected override bool ExitCondition => false;
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスの次のポイントへ"), Desc("パスの次のポイントまで歩きます。")]
public sealed class PathMoveNext : PathMove
{
    public override IUniversalAction Derive() => new PathMoveNextImpl();
}

public sealed class PathMoveNextImpl : PathMoveImpl<PathMoveNext>
{
    /// <summary>
    /// Asked only after a whole leg, so the walk covers exactly one point.
    /// </summary>
    protected override bool ExitCondition => true;
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスの指定のポイントへ"), Desc("パスの指定のポイントまで歩きます。")]
public sealed class PathMoveTo : PathMove
{
    public enum PathMoveType
    {
        /// <summary>On in the same direction.</summary>
        Keep = 0,

        /// <summary>The shorter way, turning round if need be.</summary>
        Near = 1,
    }

    [Slot("Point"), Desc("目的のポイント名")] public string Point = "";
    [Slot("MoveType"), Desc("進む向き")] public PathMoveType MoveType;
    [Slot("ApplyRotation"), Desc("到着後にポイントの向きに合わせる")] public bool ApplyRotation;

    public override string GetReadableString() => Point;
    public override IUniversalAction Derive() => new PathMoveToImpl();
}

public sealed class PathMoveToImpl : PathMoveImpl<PathMoveTo>
{
    ParameterBinding<string> m_Point = "Point";
    ParameterBinding<PathMoveTo.PathMoveType> m_MoveType = "MoveType";
    ParameterBinding<bool> m_ApplyRotation = "ApplyRotation";
    string point = "";

    protected override bool ApplyRotation => m_ApplyRotation.Resolve(this);
    /// <summary>
    /// Indexes Path directly, so currentMovePoint must be on the path. In Walk it is, as it has
    /// just been set.
    /// </summary>
    protected override bool ExitCondition => Path[currentMovePoint].LocatorName == point;

    protected override void Initialize(MewkinBase self)
    {
        point = m_Point.Resolve(this) ?? "";
        // IsOnLine comes first because ExitCondition would fail at NotYet. If the Mewkin is
        // already at the goal, terminating here keeps OnInitialize from creating a walk.
        if (IsOnLine && ExitCondition)
            Terminate();
        else if (m_MoveType.Resolve(this) == PathMoveTo.PathMoveType.Near)
            TakeShorterWay(self);
    }

    /// <summary>Counted from the point before the one where it stands.</summary>
    void TakeShorterWay(MewkinBase self)
    {
        var from = currentMovePoint - Direction;
        var goal = 0;
        for (var i = 0; i < Path.Length; i++)
            if (Path[i].LocatorName == point && Math.Abs(from - i) <= Math.Abs(from - goal))
                goal = i;
        var wanted = goal < from ? -1 : 1;
        if (wanted != Direction)
            Turn(self.Blackboard!, wanted);
    }
}
