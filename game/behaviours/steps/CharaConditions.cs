/*
 * Does for conditions what the character actions do for steps: slots on the parameter class,
 * accessors on the condition class, joined in OnInitialize. A derived condition reads Self or
 * Target in its own test, and gets null when the lookup finds no character, so it has to handle
 * that case.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A question about a character.</summary>
public abstract class CharaConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
}

/// <inheritdoc/>
public abstract class CharaCondition<T> : UniversalCondition<T> where T : CharaConditionParam
{
    BlackboardAccessor<CharaBase> m_Self;

    protected CharaBase? Self => m_Self.Get(this);

    protected override void OnInitialize() => m_Self.Attach(Param.Self);
}

/// <summary>A question about a character and another one.</summary>
public abstract class TargetConditionParam : CharaConditionParam
{
    [ConstSlot] public Overridable<CharaBase> Target = Overridable.Const(BlackboardKey.Target);
}

/// <inheritdoc/>
public abstract class TargetCondition<T> : CharaCondition<T> where T : TargetConditionParam
{
    BlackboardAccessor<CharaBase> m_Target;

    protected CharaBase? Target => m_Target.Get(this);

    protected override void OnInitialize()
    {
        // Without this call Target would work but Self would not, since the base class attaches
        // its own accessor here.
        base.OnInitialize();
        m_Target.Attach(Param.Target);
    }
}

/// <inheritdoc cref="RandomActionBase"/>
public abstract class RandomActionConditionBase : UniversalConditionParam, IRandomActionStep;

/// <inheritdoc/>
public abstract class RandomActionConditionBaseImpl<T> : UniversalCondition<T> where T : RandomActionConditionBase;
