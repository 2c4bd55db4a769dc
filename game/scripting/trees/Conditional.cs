/*
 * Guards a child with a condition that composites can also ask without running the node. Two users
 * may need the condition at once: the parent, through AcquireConditional, and the node itself,
 * from OnInitialize until OnTerminate or Reset. Both go through Use, which prepares the condition
 * for the first and ends it after the last.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <summary>What composites ask their children before they reach them.</summary>
public interface IConditional
{
    /// <summary>It holds, and wants to take over.</summary>
    bool PreemptiveCondition();

    /// <summary>Before yes is turned into no.</summary>
    bool Condition();

    bool GetFinalCondition();

    /// <summary>From the first who needs the condition to the last, it is kept ready.</summary>
    void AcquireConditional(bool fromParent);

    void ReleaseConditional(bool fromParent);
}

/// <inheritdoc cref="ConditionalParam"/>
public abstract class Conditional<T> : Decorator<T>, IConditional where T : ConditionalParam
{
    ParameterBinding<bool> m_Abortable = "Abortable";
    ParameterBinding<bool> m_Preemptive = "Preemptive";
    ParameterBinding<bool> m_Reverse = "Reverse";
    bool m_UsedByParent, m_UsedBySelf;

    bool IsUsed => m_UsedByParent || m_UsedBySelf;

    protected virtual void OnInitializeCondition() { }
    protected virtual void OnTerminateCondition() { }
    protected abstract bool Condition();

    /// <summary>
    /// Reverse flips the answer: a condition that is false with Reverse set counts as true.
    /// </summary>
    bool GetCondition() => Condition() ^ m_Reverse.Resolve(this);

    bool IConditional.Condition() => Condition();
    bool IConditional.GetFinalCondition() => GetCondition();
    bool IConditional.PreemptiveCondition() => m_Preemptive.Resolve(this) && GetCondition();

    void IConditional.AcquireConditional(bool fromParent) => Use(ref fromParent ? ref m_UsedByParent : ref m_UsedBySelf, true);
    void IConditional.ReleaseConditional(bool fromParent) => Use(ref fromParent ? ref m_UsedByParent : ref m_UsedBySelf, false);

    /// <summary>
    /// A repeated claim or release changes nothing. If the parent claims first and the node second,
    /// only the parent's claim initializes; when the node lets go, the parent still holds it, so
    /// nothing is terminated yet.
    /// </summary>
    void Use(ref bool user, bool uses)
    {
        var wasUsed = IsUsed;
        user = uses;
        if (IsUsed == wasUsed)
            return;
        if (uses)
            OnInitializeCondition();
        else
            OnTerminateCondition();
    }

    public sealed override IConditional ResolveConditional() => this;

    protected internal sealed override void OnInitialize()
    {
        base.OnInitialize();
        Use(ref m_UsedBySelf, true);
        if (!GetCondition())
        {
            Terminate(State.Failure);
            return;
        }
        // Without Abortable the condition counts only at the start: a waiting node isn't updated,
        // so OnUpdate never asks again.
        if (!m_Abortable.Resolve(this))
            Wait();
        RunDecoratorChild(immediate: true);
    }

    protected internal sealed override void OnUpdate()
    {
        if (GetCondition())
            return;
        // Forced, so the child doesn't report its Abort to this node, which ends with Failure
        // instead.
        Child?.ForceTerminate(State.Abort);
        Terminate(State.Failure);
    }

    protected internal sealed override void OnTerminate(State reason)
    {
        Use(ref m_UsedBySelf, false);
        base.OnTerminate(reason);
    }

    protected internal sealed override void Reset()
    {
        Use(ref m_UsedBySelf, false);
        base.Reset();
    }
}
