/*
 * Gives the common ground for a script's actions and questions about a Mewkin in a house, and
 * three such questions. OnInitialize attaches the accessors to the param's slots, and Self and
 * Facility then look up their objects at each use. The three questions go from Mewkin and house to
 * the detail they need and answer false as soon as something is missing. A false may therefore
 * also mean that there was nothing to ask.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.FacilityChara;

/// <summary>Something that a Mewkin does in a house.</summary>
public abstract class FacilityCharaActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<FacilityControlBase> Facility = Overridable.Const(BlackboardKey.Facility);
}

/// <inheritdoc/>
public abstract class FacilityCharaAction<T> : UniversalAction<T>, ISequenceAction where T : FacilityCharaActionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<FacilityControlBase> m_Facility;

    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected FacilityControlBase? Facility => m_Facility.Get(this).OrNull();

    /// <summary>
    /// Must run before Self or Facility is used, so a subclass that overrides it has to call the
    /// base.
    /// </summary>
    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Facility.Attach(Param.Facility);
    }

    /// <summary>
    /// At a moment of a sequence the step does what it would do in an update. An action used there
    /// has to get its work done in this one call.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();
}

/// <summary>A question about a Mewkin in a house.</summary>
public abstract class FacilityCharaConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<FacilityControlBase> Facility = Overridable.Const(BlackboardKey.Facility);
}

/// <inheritdoc/>
public abstract class FacilityCharaCondition<T> : UniversalCondition<T> where T : FacilityCharaConditionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<FacilityControlBase> m_Facility;

    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected FacilityControlBase? Facility => m_Facility.Get(this).OrNull();

    /// <summary>
    /// The same rule as for the actions: the accessors are attached here, before GetCondition can
    /// use them.
    /// </summary>
    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Facility.Attach(Param.Facility);
    }
}

[UniversalCondition(PathPrefix.FacilityChara + "仕事の姿勢"), Desc("自分の仕事が指定の姿勢かどうか")]
public sealed class CheckWorkerStyleType : FacilityCharaConditionParam
{
    [Slot("WorkStyleType"), Desc("姿勢")] public WorkStylePostureType WorkStyleType;

    public override IUniversalCondition Derive() => new CheckWorkerStyleTypeImpl();
}

public sealed class CheckWorkerStyleTypeImpl : FacilityCharaCondition<CheckWorkerStyleType>
{
    ParameterBinding<WorkStylePostureType> m_WorkStyleType = "WorkStyleType";

    /// <summary>
    /// Mewkin, playable and slot are found one after the other, and the script of that slot is
    /// asked last. Slot 0 is a valid one, while a negative slot means that this Mewkin has none
    /// here and gives false. A script that isn't an IWorkerAI gives false too, whatever posture was
    /// asked for.
    /// </summary>
    protected override bool GetCondition()
        => Self is PlayerMewkin mewkin && (Facility as FacilityControl)?.Playable is { AIHolder: { } scripts } playable
            && playable.GetSlotByChara(mewkin.Data.UserCharaId) is >= 0 and var slot
            && scripts.GetWorkerAI(slot, mewkin.Data) is IWorkerAI worker && worker.WorkStyleType == m_WorkStyleType.Resolve(this);
}

[UniversalCondition(PathPrefix.FacilityChara + "仕事の段階"), Desc("仕事が指定の段階かどうか")]
public sealed class CheckWorkeState : FacilityCharaConditionParam
{
    [Slot("WorkerState"), Desc("段階")] public StateWork.State WorkerState;

    public override IUniversalCondition Derive() => new CheckWorkeStateImpl();
}

public sealed class CheckWorkeStateImpl : FacilityCharaCondition<CheckWorkeState>
{
    ParameterBinding<StateWork.State> m_WorkerState = "WorkerState";

    /// <summary>
    /// Without a StateWork the answer is false for any state, so this can't be used to find a
    /// Mewkin that has no work.
    /// </summary>
    protected override bool GetCondition()
        => Self is PlayerMewkin { StateWork: { } work } && work.CurrentWorkState == m_WorkerState.Resolve(this);
}

[UniversalCondition(PathPrefix.FacilityChara + "衣装アクションがあるかどうか"), Desc("施設の衣装を着ているかどうか")]
public sealed class IsExistClothAction : FacilityCharaConditionParam
{
    public override IUniversalCondition Derive() => new IsExistClothActionImpl();
}

public sealed class IsExistClothActionImpl : FacilityCharaCondition<IsExistClothAction>
{
    /// <summary>
    /// The pattern tests Data and Facility for null on its way to the series id, so a house without
    /// them gives false and the lookup isn't made.
    /// </summary>
    protected override bool GetCondition()
        => Self is PlayerMewkin mewkin && Facility is FacilityControl { Data.Facility.FacilityCharaModelSeriesId: var series }
            && Net.FacilityCharaModelSeries.IsExistClothAction(series, mewkin);
}
