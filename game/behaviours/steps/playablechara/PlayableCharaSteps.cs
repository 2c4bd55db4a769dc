/*
 * Base classes through which steps and conditions get at their Mewkin and its holder. The param
 * classes name the Blackboard keys to read, OnInitialize attaches an accessor to each, and the
 * properties read through these. A subclass that overrides OnInitialize therefore has to call the
 * base before it uses Self or Holder. InstantPlayableCharaAction narrows an action down to a
 * single Act.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayableChara;

/// <summary>Something that a Mewkin does within the animated world of a house or a decoration.</summary>
public abstract class PlayableCharaActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<PlayableHolder> Holder = Overridable.Const(BlackboardKey.PlayableHolder);
    /// <summary>
    /// Reads the same key as Holder, but as the interface.
    /// </summary>
    [ConstSlot] public Overridable<IPlayableHolder> IHolder = Overridable.Const(BlackboardKey.PlayableHolder);
}

/// <inheritdoc/>
public abstract class PlayableCharaAction<TParam> : UniversalAction<TParam> where TParam : PlayableCharaActionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<PlayableHolder> m_Holder;
    BlackboardAccessor<IPlayableHolder> m_IHolder;

    /// <summary>
    /// Read anew at each use, so it can be null later in a run although it was there at the start;
    /// test it each time.
    /// </summary>
    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected PlayableHolder? Holder => m_Holder.Get(this).OrNull();
    protected IPlayableHolder? IHolder => m_IHolder.Get(this);

    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Holder.Attach(Param.Holder);
        m_IHolder.Attach(Param.IHolder);
    }
}

/// <summary>Done at once, also at a moment of a sequence.</summary>
public abstract class InstantPlayableCharaAction<TParam>
    : PlayableCharaAction<TParam>, ISequenceAction where TParam : PlayableCharaActionParam
{
    /// <summary>
    /// A sequence takes the same way as an update, so Act keeps its null check and the step is
    /// terminated.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        if (Self is { } self)
            Act(self);
        // Also reached without a Mewkin, so that the step doesn't hold up what comes after it.
        Terminate();
    }

    protected abstract void Act(MewkinBase self);
}

/// <summary>A question about a Mewkin there.</summary>
public abstract class PlayableCharaConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<PlayableHolder> Holder = Overridable.Const(BlackboardKey.PlayableHolder);
}

/// <inheritdoc/>
public abstract class PlayableCharaCondition<TParam> : UniversalCondition<TParam> where TParam : PlayableCharaConditionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<PlayableHolder> m_Holder;

    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected PlayableHolder? Holder => m_Holder.Get(this).OrNull();

    /// <summary>
    /// Has to run before GetCondition, as PathWalk.IsMet does it.
    /// </summary>
    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Holder.Attach(Param.Holder);
    }
}
