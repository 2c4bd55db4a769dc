/*
 * Two ways of sending a Mewkin along a path by callbacks of its MoveControl, without a walk that
 * is moved on by updates. PathMoveAroundImpl starts the first leg and terminates in the same
 * update; from then on each arrival starts the next leg through WalkOn. PathMoveCurveImpl hands
 * the whole path over once and keeps running until MoveControl calls its Terminate. Both leave
 * CurrentMovePoint on the Blackboard for later steps, and the curve leaves CurrentPathId as well.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

[UniversalAction(PathPrefix.PlayableChara + "移動/パスを回り始める"), Desc("パスを回り始めます。歩き続ける間に次へ進みます。")]
public sealed class PathMoveAround : PlayableCharaActionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("IsCheckForward"), Desc("前のキャラを待つ")] public bool IsCheckForward;

    public override IUniversalAction Derive() => new PathMoveAroundImpl();
}

/// <summary>The walk goes on without the step, until the Mewkin is sent elsewhere.</summary>
public sealed class PathMoveAroundImpl : PlayableCharaAction<PathMoveAround>
{
    /// <summary>
    /// Bound by the Slot's name, so the string has to change together with the Slot in the param
    /// class.
    /// </summary>
    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<bool> m_IsCheckForward = "IsCheckForward";

    protected override void OnUpdate()
    {
        if (Self is { Blackboard: { } memory } self && Holder?.GetMovePath(m_PathId.Resolve(this)) is { Points: { Length: > 0 } points })
        {
            self.MoveControl.MoveSpeed = m_Speed.Resolve(this);
            WalkOn(self, memory, points, memory.Get<int>(BlackboardKey.CurrentMovePoint), m_IsCheckForward.Resolve(this));
        }
        Terminate();
    }

    /// <summary>
    /// Starts one leg and returns. The arrival callback calls it again a frame later, so the calls
    /// don't pile up on the stack.
    /// </summary>
    static void WalkOn(MewkinBase self, Vorneth.VisualScripting.Blackboard memory, MovePathPoint[] points, int next, bool isCheckForward)
    {
        // Closes the ring: with 4 points, arriving at 3 stores 4, and the next call turns that
        // into 0. A stored -1, as PathMove leaves before its first point, also becomes 0.
        if (next < 0 || next >= points.Length)
            memory.Set(BlackboardKey.CurrentMovePoint, next = 0);
        self.MoveControl.MoveToTrans(points[next].Locator, () =>
        {
            // Names the point still to come, not the one reached, and may equal points.Length
            // until WalkOn wraps it.
            memory.Set(BlackboardKey.CurrentMovePoint, next + 1);
            // In the next frame, so that a ring without length doesn't go round for ever in this one.
            self.CallWaitForOneFrame(() =>
            {
                // The chain ends here once another movement is under way or the Mewkin has got
                // another Blackboard.
                if (!self.MoveControl.IsMove && self.Blackboard == memory)
                    WalkOn(self, memory, points, next + 1, isCheckForward);
            });
        }, isCheckForward);
    }
}

[UniversalAction(PathPrefix.PlayableChara + "移動/パスを曲線で進む"), Desc("パスの全てのポイントを曲線で通ります。")]
public sealed class PathMoveCurve : PlayableCharaActionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("Sequence"), Desc("移動中のシーケンス")] public Sequence? Sequence;
    [Slot("IsApplyRotation"), Desc("到着後にポイントの向きに合わせる")] public bool IsApplyRotation;

    public override IUniversalAction Derive() => new PathMoveCurveImpl();
}

public sealed class PathMoveCurveImpl : PlayableCharaAction<PathMoveCurve>, ICalledLater
{
    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<bool> m_IsApplyRotation = "IsApplyRotation";
    MewkinBase? owner;
    MovePath? path;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (owner, path) = (Self, Holder?.GetMovePath(m_PathId.Resolve(this)));
        if (owner is null || path is not { Points.Length: > 0 })
        {
            // Tells OnTerminate that nothing was walked; for a path without points it would
            // otherwise store 0 - 1 = -1.
            path = null;
            Terminate();
            return;
        }
        owner.MoveControl.MovePathCurve(path, m_Speed.Resolve(this), m_IsApplyRotation.Resolve(this), m_Sequence.Resolve(this), Terminate);
    }

    protected override void OnUpdate() { }

    protected override void OnTerminate()
    {
        if (path is null || owner?.Blackboard is not { } memory)
            return;
        // With the last point and the path's id stored together, a PathMove on the same path goes
        // on from its end.
        memory.Set(BlackboardKey.CurrentMovePoint, path.Points.Length - 1);
        memory.Set(BlackboardKey.CurrentPathId, m_PathId.Resolve(this));
    }
}
