/*
 * Runs children in sequence, by selection or in parallel. Each node starts children through
 * RunChild and learns of their end in OnTerminateChild, which starts the next one or ends the
 * node. Sequence and selector keep the running child in m_InExecute and its place in ActiveChild,
 * while the parallel node counts successes and failures. When a node ends, it forces its children
 * to end before the base class finishes.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.FoundationBehaviours;

[Behaviour("基本/コンポジション/順次実行"), Desc("子ノードを1度に1つずつ実行します。いずれか1つの子ノードが失敗すると失敗を返します。")]
public sealed class SequenceParam : CompositeParam
{
    public override BehaviourInstance Derive() => new Sequence();
}

/// <summary>One child after the other; each later one starts a tick after the one before.</summary>
public sealed class Sequence : Composite<SequenceParam>
{
    BehaviourInstance? m_InExecute;

    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        Wait();
        // With nothing to do a sequence succeeds, whereas a selector without children fails.
        if (Children.Length == 0)
            Terminate(State.Success);
        else
            RunChild(m_InExecute = GetCurrentActive(), immediate: true);
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason)
    {
        // Forgotten before anything else, so that OnTerminate doesn't force the ended child to end
        // again.
        m_InExecute = null;
        ActiveChild++;
        // If the second of three children fails, the third isn't started. Success comes only when
        // ActiveChild has moved past the last one.
        if (reason == State.Failure)
            Terminate(State.Failure);
        else if (ActiveChild == Children.Length)
            Terminate(State.Success);
        else
            RunChild(m_InExecute = GetCurrentActive(), immediate: false);
    }

    protected internal override void OnTerminate(State reason)
    {
        m_InExecute?.ForceTerminate(reason);
        m_InExecute = null;
        base.OnTerminate(reason);
    }

    protected internal override void Reset()
    {
        m_InExecute = null;
        base.Reset();
    }
}

public abstract class SelectorBaseParam : CompositeParam;

[Behaviour("基本/コンポジション/選択"), Desc("子ノードを1度に1つずつ実行し、最初に成功したところで停止します。全ての子ノードが失敗すると失敗を返します。")]
public sealed class SelectorParam : SelectorBaseParam
{
    public override BehaviourInstance Derive() => new Selector();
}

/// <summary>Tries one child after the other. One that wants to take over from those behind it may do so in every tick.</summary>
public abstract class SelectorBase<T> : Composite<T> where T : SelectorBaseParam
{
    BehaviourInstance? m_InExecute;

    /// <summary>
    /// Called before the first child is picked, and also when there are no children.
    /// </summary>
    protected virtual void OnBeforeRunFirstChild() { }

    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        OnBeforeRunFirstChild();
        if (Children.Length == 0)
            Terminate(State.Failure);
        else
            RunCurrent(immediate: true);
    }

    /// <summary>
    /// The field is set before RunChild starts the child. A child that ends within the call can
    /// thus clear it, and the old value isn't written back afterwards.
    /// </summary>
    void RunCurrent(bool immediate) => RunChild(m_InExecute = GetCurrentActive(), immediate);

    protected internal override void OnUpdate()
    {
        // Without a running child there is nothing to take over from; -1 means nobody wants to.
        if (m_InExecute is null || ChoosePreempt() is not (>= 0 and var better))
            return;
        m_InExecute.ForceTerminate(State.Abort);
        // ChoosePreempt gives an index into Children, but ActiveChild is a place in the running
        // order, so it is translated before RunCurrent reads it.
        ActiveChild = OrderOf(better);
        RunCurrent(immediate: true);
    }

    int ChoosePreempt()
    {
        var current = ChildAt(ActiveChild);
        // Only children in front of the current one in Children are asked, whatever the running
        // order. With the current one at 2, 0 is asked before 1 and the first yes wins; a child
        // without a condition is passed over.
        for (var i = 0; i < current; i++)
            if (Children[i].ResolveConditional()?.PreemptiveCondition() == true)
                return i;
        return -1;
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason)
    {
        m_InExecute = null;
        ActiveChild++;
        // Success ends the search at once; any other reason moves on to the next child.
        if (reason == State.Success)
            Terminate(State.Success);
        else if (ActiveChild == Children.Length)
            OnLastChildFailed(child, reason);
        else
            OnChildFailed(child, reason);
    }

    protected virtual void OnChildFailed(BehaviourInstance instance, State reason) => RunCurrent(immediate: false);
    protected virtual void OnLastChildFailed(BehaviourInstance instance, State reason) => Terminate(State.Failure);

    protected internal override void OnTerminate(State reason)
    {
        m_InExecute?.ForceTerminate(reason);
        m_InExecute = null;
        base.OnTerminate(reason);
    }

    protected internal override void Reset()
    {
        m_InExecute = null;
        base.Reset();
    }
}

public sealed class Selector : SelectorBase<SelectorParam>;

/// <summary>How many children it takes.</summary>
public enum ParallelPolicy
{
    RequireOne = 0,
    RequireAll = 1,
}

[Behaviour("基本/コンポジション/並列実行"), Desc("子ノード同時に実行します")]
public sealed class ParallelParam : CompositeParam
{
    /// <summary>
    /// Both policies start as RequireOne, the zero value, so unless set otherwise the first child
    /// to end decides.
    /// </summary>
    [Saved] ParallelPolicy m_SuccessPolicy;
    [Saved] ParallelPolicy m_FailurePolicy;

    [Slot("SuccessPolicy"), Desc("成功ポリシー")] public ParallelPolicy SuccessPolicy { get => m_SuccessPolicy; set => m_SuccessPolicy = value; }
    [Slot("FailurePolicy"), Desc("失敗ポリシー")] public ParallelPolicy FailurePolicy { get => m_FailurePolicy; set => m_FailurePolicy = value; }

    public override BehaviourInstance Derive() => new Parallel();
}

/// <summary>All children at once.</summary>
public sealed class Parallel : Composite<ParallelParam>
{
    ParameterBinding<ParallelPolicy> m_SuccessPolicy = "SuccessPolicy";
    ParameterBinding<ParallelPolicy> m_FailurePolicy = "FailurePolicy";
    /// <summary>
    /// Set back to zero at each start, before any child runs, since a child may end and be counted
    /// during the start.
    /// </summary>
    int m_Success, m_Failure;

    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        (m_Success, m_Failure) = (0, 0);
        Wait();
        foreach (var child in Children)
        {
            RunChild(child, immediate: true);
            // A child that ends at once may have settled the result already; those behind it must
            // not start then.
            if (IsTerminated)
                return;
        }
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason)
    {
        var isSuccess = reason == State.Success;
        if (isSuccess)
            m_Success++;
        else
            m_Failure++;
        // Only the policy for the way this child ended is asked, at the moment it ends. With
        // RequireAll for both and three children, two successes and one failure end the node at
        // the third, as a failure.
        if ((isSuccess ? m_SuccessPolicy.Resolve(this) : m_FailurePolicy.Resolve(this)) == ParallelPolicy.RequireOne)
            Terminate(reason);
        else if (m_Success + m_Failure == Children.Length)
            Terminate(m_Failure > 0 ? State.Failure : State.Success);
    }

    protected internal override void OnTerminate(State reason)
    {
        // Goes over all children, since several may still be running.
        foreach (var child in Children)
            child.ForceTerminate(reason);
        base.OnTerminate(reason);
    }
}
