/*
 * Common base of the steps for playing with a decoration. The parameter class binds two constant
 * slots to blackboard keys, and the action attaches accessors to them so that subclasses can read
 * Self and StatePlayDecoParts, either of which may be null.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

/// <summary>Something that a Mewkin does while it plays with a decoration.</summary>
public abstract class PlayDecoActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<StatePlayDeco> StatePlayDecoParts = Overridable.Const(BlackboardKey.StatePlayDecoParts);
}

/// <inheritdoc/>
public abstract class PlayDecoAction<T> : UniversalAction<T> where T : PlayDecoActionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<StatePlayDeco> m_StatePlayDecoParts;

    protected MewkinBase? Self => m_Self.Get(this);
    protected StatePlayDeco? StatePlayDecoParts => m_StatePlayDecoParts.Get(this);

    protected override void OnInitialize()
    {
        // An override of OnInitialize must call this first if it reads Self or StatePlayDecoParts.
        m_Self.Attach(Param.Self);
        m_StatePlayDecoParts.Attach(Param.StatePlayDecoParts);
    }
}
