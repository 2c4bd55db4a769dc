/*
 * Walks a character along the paths of a placed object to a point or a transform. OnInitialize
 * turns path numbers into paths and wraps the subclass's Walk in a PathWalk, OnUpdate moves it on
 * until it is finished, and OnTerminate releases the point still held. Subclasses choose the goal
 * and call WalkTo, which takes the paths in turn and changes over where two come near each other.
 * nextPathStartIndex carries the entry point to the next path, and currentPoint remembers the
 * point to release when the character moves on.
 */
using System.Collections;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>A step that opens or closes a door.</summary>
public interface IDoorStep;

/// <summary>Walks over one or several paths, one after another, and does what is to be done at their points.</summary>
public abstract class MoveToViaPath : PlayableCharaActionParam
{
    [Slot("PathIds"), Desc("経由するパス")] public int[] PathIds = [];
    /// <summary>
    /// Goes before PathIds when it is 0 or more: 3 gives the chain [3], while -1 leaves PathIds in
    /// force.
    /// </summary>
    [Slot("PathId"), Desc("パス(一つだけの場合)")] public int PathId = -1;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("IsKeepPathHold"), Desc("到着後もポイントを確保したままにする"), Advanced] public bool IsKeepPathHold;
    [Slot("IsIgnoreActionNotRelatedToMove"), Desc("ドア以外のアクションを行わない"), Advanced] public bool IsIgnoreActionNotRelatedToMove;
    [Slot("IgnorePathUsed"), Desc("他のキャラがいても進む"), Advanced] public bool IgnorePathUsed;
}

public abstract class MoveToViaPathImpl<TParam> : PlayableCharaAction<TParam> where TParam : MoveToViaPath
{
    ParameterBinding<int[]> m_PathIds = "PathIds";
    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<bool> m_IsKeepPathHold = "IsKeepPathHold";
    ParameterBinding<bool> m_IsIgnoreActionNotRelatedToMove = "IsIgnoreActionNotRelatedToMove";
    ParameterBinding<bool> m_IgnorePathUsed = "IgnorePathUsed";

    PathWalk? walk;
    MovePathPoint? currentPoint;
    /// <summary>
    /// Speed and IgnorePathUsed are resolved once at the start and hold for the whole walk, unlike
    /// IsKeepPathHold, which is resolved at the end of each path.
    /// </summary>
    float moveSpeed;
    bool ignorePathUsed;

    /// <summary>Where the walk over the next path begins.</summary>
    int nextPathStartIndex;

    /// <summary>The numbers of the paths to take, in order.</summary>
    protected int[] Chain { get; private set; } = [];

    /// <summary>
    /// The whole way as an iterator. The step ends when it does, so a subclass with nowhere to go
    /// simply breaks off.
    /// </summary>
    protected abstract IEnumerator Walk(MewkinBase self, MovePath[] paths);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (walk, currentPoint) = (null, null);
        // walk and currentPoint are already cleared at this point, so a start without a character
        // leaves nothing of an earlier run for OnTerminate to release.
        if (Self is not { } self)
        {
            Terminate();
            return;
        }
        (moveSpeed, ignorePathUsed) = (m_Speed.Resolve(this), m_IgnorePathUsed.Resolve(this));
        Chain = m_PathId.Resolve(this) is >= 0 and var single ? [single] : m_PathIds.Resolve(this) ?? [];
        // Numbers without a path drop out here but stay in Chain, so an index into one may not fit
        // the other.
        MovePath[] paths = [.. Chain.Select(id => Holder?.GetMovePath(id)).OfType<MovePath>()];
        walk = new PathWalk(self, Walk(self, paths));
    }

    protected override void OnUpdate()
    {
        // A missing walk counts as a finished one, since null isn't true either.
        if (walk?.MoveOn() != true)
            Terminate();
    }

    protected override void OnTerminate()
    {
        walk?.Dispose();
        // currentPoint is still set when the walk is cut short on its way; without this release
        // the character would go on holding that point.
        if (walk is not null)
            currentPoint?.Release(walk.Self);
        currentPoint = null;
    }

    /// <summary>Over all paths to a point of the last one.</summary>
    protected IEnumerator WalkTo(MewkinBase self, MovePath[] paths, Func<MovePathPoint[], int> findGoal)
    {
        // Needs at least one path, which the subclasses check before they call. With a single path
        // the walk starts at this nearest point. With more, MoveToLastPathStartPoint overwrites
        // the index, and the line for the last path reads it afterwards.
        nextPathStartIndex = PathPoints.GetNearPathPoint(paths[0].Points, self.CachedTransform.Position);
        if (paths.Length > 1)
            yield return MoveToLastPathStartPoint(self, paths);
        yield return MovePathStartToEnd(self, paths[^1], nextPathStartIndex, findGoal(paths[^1].Points));
    }

    IEnumerator MoveToLastPathStartPoint(MewkinBase self, MovePath[] paths)
    {
        for (var i = 0; i < paths.Length - 1; i++)
        {
            // from takes the old index before the next line overwrites it. If two paths come
            // nearest at point 4 of the one and point 1 of the other, the first is walked up to 4
            // and the second is entered at 1.
            var (from, (exit, entry)) = (nextPathStartIndex, PathPoints.GetNearPointBetweenTwoPath(paths[i].Points, paths[i + 1].Points));
            nextPathStartIndex = entry;
            yield return MovePathStartToEnd(self, paths[i], from, exit);
        }
    }

    IEnumerator MovePathStartToEnd(MewkinBase self, MovePath path, int from, int to)
    {
        var (points, direction) = (path.Points, PathPoints.Direction(path, from, to));
        // Adding the length keeps the index from going below zero: with 5 points, a step back from
        // 0 gives (0 - 1 + 5) % 5 = 4, and a step on from 4 gives 0. The goal is checked only
        // after the visit, so a path whose start is its goal still has that one point visited.
        for (var next = from; ; next = (next + direction + points.Length) % points.Length)
        {
            yield return MoveToPathPoint(self, points[next]);
            // Set only after the point's actions are done, so the key holds the index of the last
            // point that was completed.
            self.Blackboard?.Set(BlackboardKey.CurrentMovePoint, next);
            if (next == to)
                break;
        }
        if (!m_IsKeepPathHold.Resolve(this))
            currentPoint?.Release(self);
        // Cleared in either case, so OnTerminate can't release a point that IsKeepPathHold is
        // meant to keep.
        currentPoint = null;
    }

    IEnumerator MoveToPathPoint(MewkinBase self, MovePathPoint point)
    {
        // With IgnorePathUsed the character goes on without claiming the point. Otherwise it waits
        // for the claim, and the callback releases the point held so far.
        if (ignorePathUsed)
            currentPoint?.Release(self);
        else
            yield return PathWalk.Claim(self, point, before: () => currentPoint?.Release(self));
        currentPoint = point;
        // The pre-actions come before the character sets out for the point, the others once it has
        // arrived.
        yield return InvokePathAction(point.PathPreActions);
        yield return GoTo(self, point.Locator);
        yield return InvokePathAction(point.PathActions);
    }

    IEnumerator InvokePathAction(PathAction[] actions) => PathWalk.InvokePathActions(actions, IsIgnorePathAction);

    protected IEnumerator GoTo(MewkinBase self, Transform place) => PathWalk.GoTo(self, place, moveSpeed, isCheckForward: false);

    /// <summary>Who only wants to get through still needs the doors.</summary>
    bool IsIgnorePathAction(UniversalActionParam action) => m_IsIgnoreActionNotRelatedToMove.Resolve(this) && action is not IDoorStep;
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスを経由してパスのポイントへ"), Desc("パスを経由して、最後のパスの指定のポイントまで歩きます。")]
public sealed class MoveToPathPointViaAnotherPath : MoveToViaPath
{
    [Slot("Point"), Desc("目的のポイント名")] public string Point = "";
    [Slot("ApplyRotation"), Desc("到着後にポイントの向きに合わせる")] public bool ApplyRotation;

    public override string GetReadableString() => Point;
    public override IUniversalAction Derive() => new MoveToPathPointViaAnotherPathImpl();
}

public sealed class MoveToPathPointViaAnotherPathImpl : MoveToViaPathImpl<MoveToPathPointViaAnotherPath>
{
    ParameterBinding<string> m_Point = "Point";
    ParameterBinding<bool> m_ApplyRotation = "ApplyRotation";

    protected override IEnumerator Walk(MewkinBase self, MovePath[] paths)
    {
        if (paths is not [.., { Points: var last }])
            yield break;
        // A negative result from the search by name becomes 0, so the walk then leads to the first
        // point of the last path.
        var goal = Math.Max(0, PathPoints.Named(last, m_Point.Resolve(this)));
        yield return WalkTo(self, paths, _ => goal);
        if (m_ApplyRotation.Resolve(this))
            self.CachedTransform.LocalRotation = last[goal].Locator.Rotation;
    }
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスを経由してTransformへ"), Desc("パスを経由して、指定のTransformまで歩きます。")]
public sealed class MoveToTransformViaPath : MoveToViaPath
{
    [Slot("Target"), Desc("目的のTransformの番号")] public int Target;
    [Slot("TargetTrans"), Desc("目的のTransform")] public Transform? TargetTrans;
    [Slot("TargetMovePathPointIdx"), Desc("目的のポイントの番号"), Advanced] public int TargetMovePathPointIdx = -1;
    [Slot("TargetMovePathIdx"), Desc("目的のポイントがあるパス"), Advanced] public int TargetMovePathIdx = -1;

    public override IUniversalAction Derive() => new MoveToTransformViaPathImpl();
}

public sealed class MoveToTransformViaPathImpl : MoveToViaPathImpl<MoveToTransformViaPath>
{
    ParameterBinding<int> m_Target = "Target";
    ParameterBinding<Transform> m_TargetTrans = "TargetTrans";
    ParameterBinding<int> m_TargetMovePathPointIdx = "TargetMovePathPointIdx";
    ParameterBinding<int> m_TargetMovePathIdx = "TargetMovePathIdx";

    protected override IEnumerator Walk(MewkinBase self, MovePath[] paths)
    {
        // Asked only once for the whole walk, because it can draw a path at random and a second
        // call might give another goal.
        if (FindGoal() is not { } moveToTrans)
            yield break;
        // Without a path the character goes straight to the goal.
        if (paths.Length > 0)
            yield return WalkTo(self, paths, points => PathPoints.GetNearPathPoint(points, moveToTrans.Position));
        yield return GoTo(self, moveToTrans);
        // The goal may have been destroyed during the walk. If it is still there, the character
        // takes over its exact position and rotation.
        if (moveToTrans.IsAlive())
            (self.CachedTransform.LocalPosition, self.CachedTransform.LocalRotation) = (moveToTrans.Position, moveToTrans.Rotation);
    }

    /// <summary>
    /// Tries the Transform given directly, then a numbered point on a path, then the numbered
    /// Transform of the holder. Null means that none was found, and Walk then ends at once.
    /// </summary>
    Transform? FindGoal()
    {
        if (m_TargetTrans.Resolve(this) is { IsGone: false } target)
            return target;
        var (path, point) = (m_TargetMovePathIdx.Resolve(this), m_TargetMovePathPointIdx.Resolve(this));
        // No path was named, so one of the chain is drawn. With the chain [1, 4] and point 2, the
        // goal is point 2 of path 1 or of path 4.
        if (path < 0 && Chain.Length > 0)
            path = Chain[GlobalRandom.Range(0, Chain.Length)];
        // A point number outside the path falls through to the Transform number. The default of -1
        // does so too, which makes Target the usual goal when no TargetTrans is given.
        return Holder?.GetMovePath(path) is { } way && point >= 0 && point < way.Points.Length
            ? way.Points[point].Locator
            : Holder?.GetTransform(m_Target.Resolve(this));
    }
}
