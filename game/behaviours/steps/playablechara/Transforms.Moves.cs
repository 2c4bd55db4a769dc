/*
 * Steps that hand one walk or turn to MoveControl and wait for its end, together with a step that
 * stops a movement and a condition on where the Mewkin is. In TransformMove the first update with
 * a Mewkin calls Begin and passes an Arrival; its OnComplete leads through Finish to OnArrived and
 * Terminate. The run number ties an Arrival to the run that started it, so one that comes late is
 * ignored. Begin must see to it that whenDone is invoked in the end, or the step goes on until it
 * is interrupted.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>Begins a movement with its first update and is over when the Mewkin has arrived.</summary>
public abstract class TransformMove<TParam> : PlayableCharaAction<TParam>, ISequenceAction where TParam : PlayableCharaActionParam
{
    /// <summary>
    /// Raised at the start and at the end of a run. A movement begun in run 1 and interrupted finds
    /// 2, or 3 once the step has started again, and no longer counts.
    /// </summary>
    int run;
    /// <summary>
    /// Keeps further updates from starting the movement again.
    /// </summary>
    bool isInvoked;

    /// <summary>One that has told of its movement's end, and is free for the next.</summary>
    Arrival? spare;

    /// <summary>
    /// Made along with the step and used again, so that a run normally needs no new Arrival.
    /// </summary>
    protected TransformMove() => spare = new(this);

    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (run, isInvoked) = (run + 1, false);
    }

    protected sealed override void OnUpdate()
    {
        // Without a Mewkin the step neither begins nor ends, but tries again with the next update.
        if (!isInvoked && Self is { } self)
            Start(self);
    }

    /// <summary>
    /// Takes the spare Arrival, or makes a new one while an earlier movement has yet to report.
    /// Self and Run are filled in before Begin, since Begin may complete at once.
    /// </summary>
    void Start(MewkinBase self)
    {
        isInvoked = true;
        (var arrival, spare) = (spare ?? new Arrival(this), null);
        (arrival.Self, arrival.Run) = (self, run);
        Begin(self, arrival);
    }

    protected abstract void Begin(MewkinBase self, ICompleteAction whenDone);

    /// <summary>
    /// A Mewkin that is gone skips OnArrived, but the step still ends.
    /// </summary>
    void Finish(MewkinBase self)
    {
        if (self.IsAlive())
            OnArrived(self);
        Terminate();
    }

    protected virtual void OnArrived(MewkinBase self) { }
    /// <summary>
    /// Makes the Arrival of a movement still under way out of date.
    /// </summary>
    protected override void OnTerminate() => run++;

    /// <summary>The movement may outlive the step, and come to its end while the next run is under way.</summary>
    sealed class Arrival(TransformMove<TParam> move) : ICompleteAction
    {
        /// <summary>
        /// Set only while a movement is awaited; null means that it has reported.
        /// </summary>
        public MewkinBase? Self;
        public int Run;

        /// <summary>
        /// A second call finds Self null and does nothing. The Arrival becomes the spare again even
        /// when its run is over, and before Finish, so whatever starts from there finds it free.
        /// </summary>
        public void OnComplete()
        {
            if (Self is not { } self)
                return;
            (Self, move.spare) = (null, this);
            // Both tests are needed: Terminate may have been called while OnTerminate, which
            // raises run, is still to come.
            if (Run == move.run && !move.Terminated)
                move.Finish(self);
        }
    }
}

[UniversalAction(PathPrefix.PlayableChara + "移動/指定位置に移動"), Desc("まっすぐ指定の位置まで歩きます。")]
public sealed class MoveToTransform : PlayableCharaActionParam
{
    public enum Type
    {
        Transform = 0,
        Vector3 = 1,
    }

    [Slot("Target"), Desc("Transformの番号")] public int Target;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("IsCheckForward"), Desc("前のキャラを待つ")] public bool IsCheckForward;
    [Slot("VectorTarget"), Desc("目的の位置"), Advanced] public Vector3 VectorTarget;
    [Slot("TargetTrans"), Desc("目的のTransform"), Advanced] public Transform? TargetTrans;
    [Slot("MoveType"), Desc("目的の種類"), Advanced] public Type MoveType;
    [Slot("IgnoreLastRotate"), Desc("到着後に向きを合わせない"), Advanced] public bool IgnoreLastRotate;

    public override string GetReadableString() => $"transform {Target}";
    public override IUniversalAction Derive() => new MoveToTransformImpl();
}

public sealed class MoveToTransformImpl : TransformMove<MoveToTransform>
{
    ParameterBinding<int> m_Target = "Target";
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<bool> m_IsCheckForward = "IsCheckForward";
    ParameterBinding<Vector3> m_VectorTarget = "VectorTarget";
    ParameterBinding<Transform> m_TargetTrans = "TargetTrans";
    ParameterBinding<MoveToTransform.Type> m_MoveType = "MoveType";
    ParameterBinding<bool> m_IgnoreLastRotate = "IgnoreLastRotate";
    /// <summary>
    /// Kept from Begin for OnArrived. Null when walking to a bare position, so that nothing is
    /// aligned at the end.
    /// </summary>
    Transform? goal;

    protected override void Begin(MewkinBase self, ICompleteAction whenDone)
    {
        self.MoveControl.MoveSpeed = m_Speed.Resolve(this);
        // A Transform given directly goes before the holder's numbered one, which is looked up
        // only if there is none.
        goal = m_MoveType.Resolve(this) == MoveToTransform.Type.Vector3
            ? null
            : m_TargetTrans.Resolve(this).OrNull() ?? Holder?.GetTransform(m_Target.Resolve(this));
        // With neither a Transform nor a position to go to, whenDone is invoked right away, so
        // that the step ends instead of waiting.
        if (goal is not null)
            self.MoveControl.MoveToTrans(goal, whenDone, m_IsCheckForward.Resolve(this));
        else if (m_MoveType.Resolve(this) == MoveToTransform.Type.Vector3)
            self.MoveControl.MoveToPosition(m_VectorTarget.Resolve(this), whenDone, m_IsCheckForward.Resolve(this));
        else
            whenDone.Invoke();
    }

    protected override void OnArrived(MewkinBase self)
    {
        // The goal may have gone during the walk, so it is checked again. IgnoreLastRotate leaves
        // out the position too, not just the rotation.
        if (goal.IsAlive() && !m_IgnoreLastRotate.Resolve(this))
            (self.CachedTransform.LocalPosition, self.CachedTransform.LocalRotation) = (goal.Position, goal.Rotation);
    }
}

[UniversalAction(PathPrefix.PlayableChara + "向き/Transformの方を向く"), Desc("指定のTransformの方を向きます。")]
public sealed class RotateToTransform : PlayableCharaActionParam
{
    [Slot("TransformId"), Desc("Transformの番号")] public int TransformId;
    [Slot("Duration"), Desc("秒数")] public float Duration;

    public override string GetReadableString() => $"transform {TransformId}";
    public override IUniversalAction Derive() => new RotateToTransformImpl();
}

public sealed class RotateToTransformImpl : TransformMove<RotateToTransform>
{
    ParameterBinding<int> m_TransformId = "TransformId";
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Begin(MewkinBase self, ICompleteAction whenDone)
    {
        // The position is read once, so a target that moves during the turn is not followed.
        // Without a target the step is over at once.
        if (Holder?.GetTransform(m_TransformId.Resolve(this)) is { } target)
            self.MoveControl.RotationToPosition(target.Position, m_Duration.Resolve(this), whenDone);
        else
            whenDone.Invoke();
    }
}

[UniversalAction(PathPrefix.PlayableChara + "向き/方向の指定"), Desc("デコ施設から見た方向を向きます。")]
public sealed class ChangeDirection : PlayableCharaActionParam
{
    [Slot("Direction"), Desc("方向")] public CharaMoveControl.Direction Direction;
    [Slot("Diagonal"), Desc("斜めを向く")] public bool Diagonal;
    [Slot("Duration"), Desc("秒数")] public float Duration;

    public override string GetReadableString() => $"{Direction}";
    public override IUniversalAction Derive() => new ChangeDirectionImpl();
}

public sealed class ChangeDirectionImpl : TransformMove<ChangeDirection>
{
    ParameterBinding<CharaMoveControl.Direction> m_Direction = "Direction";
    ParameterBinding<bool> m_Diagonal = "Diagonal";
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Begin(MewkinBase self, ICompleteAction whenDone)
    {
        var direction = CharaMoveControl.GetDirection(m_Direction.Resolve(this), m_Diagonal.Resolve(this));
        // The holder's own turn is added, so the direction is relative to it; without a holder it
        // counts as 0. The sum is not wrapped here: an angle of 90 with the holder at 200 gives
        // 470.
        var yaw = CharaMoveControl.GetAngleByNormVec(direction) + (Holder?.CachedTransform.Euler.Y ?? 0f) + 180f;
        // A duration of 0 or less turns at once, by the overload that takes no callback, which is
        // why whenDone is invoked by hand below.
        if (m_Duration.Resolve(this) is > 0f and var duration)
        {
            self.MoveControl.RotationByEulerAngleY(yaw, duration, whenDone);
            return;
        }
        self.MoveControl.RotationByEulerAngleY(yaw);
        whenDone.Invoke();
    }
}

[UniversalAction(PathPrefix.PlayableChara + "移動/移動を止める"), Desc("移動を止めます。")]
public sealed class MoveStop : PlayableCharaActionParam
{
    [Slot("Complete"), Desc("到着した扱いにする")] public bool Complete;

    public override IUniversalAction Derive() => new MoveStopImpl();
}

public sealed class MoveStopImpl : PlayableCharaAction<MoveStop>
{
    ParameterBinding<bool> m_Complete = "Complete";

    /// <summary>
    /// Does its work at the start and is over before any update. Without a Mewkin it just ends.
    /// </summary>
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Self?.MoveControl.MoveStop(m_Complete.Resolve(this));
        Terminate();
    }

    protected override void OnUpdate() { }
}

[UniversalCondition(PathPrefix.PlayableChara + "Transformの位置にいるか"), Desc("指定のTransformの位置にいるかどうか")]
public sealed class IsStayTransform : PlayableCharaConditionParam
{
    [Slot("Target"), Desc("Transformの番号")] public int Target;

    public override IUniversalCondition Derive() => new IsStayTransformImpl();
}

public sealed class IsStayTransformImpl : PlayableCharaCondition<IsStayTransform>
{
    const float Near = 0.1f;

    ParameterBinding<int> m_Target = "Target";

    /// <summary>
    /// False when the Mewkin, the holder or the Transform is missing. Height counts and rotation
    /// doesn't: 0.05 away is there, 0.2 is not.
    /// </summary>
    protected override bool GetCondition()
        => Self is { } self && Holder?.GetTransform(m_Target.Resolve(this)) is { } target
            && Vector3.Distance(self.CachedTransform.Position, target.Position) <= Near;
}
