/*
 * Gives the action and condition steps of a placed object their access to it. The param says where
 * to look, under BlackboardKey.PlayableHolder unless overridden; OnInitialize attaches the
 * accessor to that, and Holder reads through it.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable;

/// <summary>Something with the animated world of a placed object.</summary>
public abstract class PlayableActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<IPlayableHolder> Holder = Overridable.Const(BlackboardKey.PlayableHolder);
}

/// <inheritdoc/>
public abstract class PlayableAction<T> : UniversalAction<T> where T : PlayableActionParam
{
    BlackboardAccessor<IPlayableHolder> m_Holder;

    /// <summary>
    /// Read anew at each use and possibly null, so callers check it each time.
    /// </summary>
    protected IPlayableHolder? Holder => m_Holder.Get(this);

    /// <summary>
    /// An override has to call this base before it uses Holder.
    /// </summary>
    protected override void OnInitialize() => m_Holder.Attach(Param.Holder);
}

/// <summary>A question about it.</summary>
public abstract class PlayableConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<IPlayableHolder> Holder = Overridable.Const(BlackboardKey.PlayableHolder);
}

/// <inheritdoc/>
public abstract class PlayableCondition<T> : UniversalCondition<T> where T : PlayableConditionParam
{
    BlackboardAccessor<IPlayableHolder> m_Holder;

    protected IPlayableHolder? Holder => m_Holder.Get(this);

    protected override void OnInitialize() => m_Holder.Attach(Param.Holder);
}
