using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Something that a Mewkin is busy with.</summary>
/// <typeparam name="TMewkin">The kind of Mewkin that can be.</typeparam>
public abstract class MewkinStateBase<TMewkin> : State<MewkinBase> where TMewkin : MewkinBase
{
    TMewkin? cachedOwnerMewkin;

    public new TMewkin Owner => cachedOwnerMewkin ??= (TMewkin)base.Owner;

    protected AIRunner Runner => Owner.AIRunner;

    /// <summary>The Mewkin's sequences run in this context from now on; those of the behaviour are ready at once.</summary>
    protected void PrepareSequence(Context context, IRootAI tree) => Owner.PrepareSequences(context, tree);

    /// <inheritdoc cref="MewkinBase.PutRight"/>
    public virtual void TerminateAI() => Owner.PutRight();
}

/// <summary>A state in which the Mewkin answers a tap.</summary>
public interface IStateTapHandler
{
    void TapAction();
}

/// <summary>A state that can stand still for a while.</summary>
public interface IPausableState
{
    bool IsPaused { get; }
    void Pause();
    void Resume();
}
