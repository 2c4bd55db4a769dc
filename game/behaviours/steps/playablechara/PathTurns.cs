/*
 * Turns a Mewkin where it stands, over a number of seconds, towards a direction taken from its
 * path. OnInitialize of PathTurn fixes the start and, through the subclass's FindForward, the end,
 * both passed through FlatTurn.Flat. OnUpdate then turns by the share of time gone. The place on
 * the path comes from CurrentMovePoint on the Blackboard, so these steps rely on what an earlier
 * step has stored there.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>Turns a Mewkin on its path.</summary>
public abstract class PathTurnParam : PlayableCharaActionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
    [Slot("Duration"), Desc("秒数")] public float Duration;
}

public abstract class PathTurn<TParam> : PlayableCharaAction<TParam> where TParam : PathTurnParam
{
    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<float> m_Duration = "Duration";
    /// <summary>
    /// Taken once, so that the share of the turn is not applied to a direction already turned.
    /// </summary>
    Vector3 m_StartForward;
    float m_Time;

    protected Vector3 EndForward { get; private set; }

    /// <summary>Where to look, from the point of the path where it stands.</summary>
    protected abstract Vector3 FindForward(MewkinBase self, MovePathPoint[] points, int current);

    protected sealed override void OnInitialize()
    {
        base.OnInitialize();
        m_Time = 0f;
        if (Self is not { } self || Holder?.GetMovePath(m_PathId.Resolve(this)) is not { Points: { Length: > 0 } points })
        {
            Terminate();
            return;
        }
        // The stored index may lie outside: -1 before the first point becomes 0, and one past the
        // end becomes the last point.
        var current = self.Blackboard?.Get<int>(BlackboardKey.CurrentMovePoint) ?? 0;
        m_StartForward = FlatTurn.Flat(self.CachedTransform.Forward);
        EndForward = FlatTurn.Flat(FindForward(self, points, Math.Clamp(current, 0, points.Length - 1)));
    }

    protected sealed override void OnUpdate()
    {
        var duration = m_Duration.Resolve(this);
        // With a duration of 2, 0.5 seconds gone give 0.25. The test keeps a duration of 0 out of
        // the division.
        if (Self is { } self)
            FlatTurn.Turn(self.CachedTransform, m_StartForward, EndForward, duration > 0f ? m_Time / duration : 0f);
        m_Time += Time.deltaTime;
        if (duration <= m_Time)
            Terminate();
    }
}

[UniversalAction(PathPrefix.PlayableChara + "向き/パスのポイントの向き"), Desc("現在のポイントの向きに合わせます。")]
public sealed class PathApplyRotate : PathTurnParam
{
    public override IUniversalAction Derive() => new PathApplyRotateImpl();
}

/// <summary>Interrupted, it still ends up as the point is turned.</summary>
public sealed class PathApplyRotateImpl : PathTurn<PathApplyRotate>
{
    protected override Vector3 FindForward(MewkinBase self, MovePathPoint[] points, int current) => points[current].Locator.Forward;

    protected override void OnTerminate()
    {
        // The updates stop short of the full turn, as time is added only after turning; this sets
        // the end exactly.
        if (Self is { } self)
            FlatTurn.Turn(self.CachedTransform, EndForward, EndForward, 1f);
    }
}

[UniversalAction(PathPrefix.PlayableChara + "向き/パスの次のポイントを向く"), Desc("次のポイントの方を向きます。")]
public sealed class PathRotateNext : PathTurnParam
{
    public override IUniversalAction Derive() => new PathRotateNextImpl();
}

public sealed class PathRotateNextImpl : PathTurn<PathRotateNext>
{
    protected override Vector3 FindForward(MewkinBase self, MovePathPoint[] points, int current)
    {
        var step = self.Blackboard?.Get<int>(BlackboardKey.CurrentMoveDir) is { } dir and not 0 ? dir : 1;
        // The length is added because % keeps the sign in C#: with 4 points, current 0 and step -1
        // give 3 % 4 = 3, not -1.
        return points[(current + step + points.Length) % points.Length].Locator.Position - self.CachedTransform.Position;
    }
}
