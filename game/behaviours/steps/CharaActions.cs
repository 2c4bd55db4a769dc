/*
 * Gives steps about characters their common ground: a parameter class holds the slots, and the
 * matching action class reads them through accessors. OnInitialize attaches each accessor to its
 * slot, and the Self and Target properties look the character up through it whenever they are
 * read. They therefore depend on OnInitialize having run.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>Something that a character does.</summary>
public abstract class CharaActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
}

/// <inheritdoc/>
public abstract class CharaAction<T> : UniversalAction<T> where T : CharaActionParam
{
    BlackboardAccessor<CharaBase> m_Self;

    protected CharaBase? Self => m_Self.Get(this);

    protected override void OnInitialize() => m_Self.Attach(Param.Self);
}

/// <summary>Something that a character does to another one.</summary>
public abstract class TargetActionParam : CharaActionParam
{
    [ConstSlot] public Overridable<CharaBase> Target = Overridable.Const(BlackboardKey.Target);
}

/// <inheritdoc/>
public abstract class TargetAction<T> : CharaAction<T> where T : TargetActionParam
{
    BlackboardAccessor<CharaBase> m_Target;

    protected CharaBase? Target => m_Target.Get(this);

    protected override void OnInitialize()
    {
        // Attaches Self. An override further down has to call its base too, or both Self and
        // Target stay unattached.
        base.OnInitialize();
        m_Target.Attach(Param.Target);
    }
}

/// <summary>A step for what Mewkins do now and then; other machines don't know it.</summary>
public abstract class RandomActionBase : UniversalActionParam, IRandomActionStep
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
}

/// <inheritdoc/>
public abstract class RandomActionBaseImpl<T> : UniversalAction<T> where T : RandomActionBase
{
    /// <summary>
    /// Repeats what CharaAction has, because RandomActionBase doesn't derive from CharaActionParam
    /// and so can't satisfy that class's constraint.
    /// </summary>
    BlackboardAccessor<CharaBase> m_Self;

    protected CharaBase? Self => m_Self.Get(this);

    protected override void OnInitialize() => m_Self.Attach(Param.Self);
}
