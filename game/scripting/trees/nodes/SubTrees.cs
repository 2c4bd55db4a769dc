/*
 * Tasks that run another tree, or another node of the same tree, as their child. The param finds
 * the root, from its slot or the blackboard, and derives it together with its own node, handing it
 * over through ISubBehaviourTree.SetRoot. DerivingContext records the roots being derived, so that
 * a tree that leads back to itself gets an Error node there. At run time SubBehaviourTreeBase
 * starts that child, ends with its result, and passes its own end and reset down to it.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.FoundationBehaviours;

public interface ISubBehaviourTree
{
    void SetRoot(BehaviourParam? root);
}

/// <summary>A tree within a tree. It is derived along with the one around it.</summary>
public abstract class SubBehaviourTreeBaseParam : TaskParam
{
    /// <summary>The prefix of all keys when it was derived last.</summary>
    public string LastDerivingPrefix { get; private set; } = "";

    public override string DisplayName => IsNamed ? Name : DoGetSubBehaviourParam()?.DisplayName ?? base.DisplayName;

    /// <summary>The other tree, if it isn't a part of this one.</summary>
    public virtual BehaviourTree? GetRawBehaviourTree() => null;

    protected virtual BehaviourParam? DoGetSubBehaviourParam() => GetRawBehaviourTree()?.Root;

    /// <summary>What its slot holds, or the blackboard in its place.</summary>
    protected T? Resolve<T>(ParameterBinding<T> binding)
    {
        // A slot bound to the blackboard makes the derived tree depend on what the key holds now,
        // so the evaluator is marked.
        if (binding.UseBlackboard(this, out _))
            Evaluator.Current?.IsForOneRun = true;
        // Outside a derivation there may be no current prefix. A node derived under "a" then still
        // looks its key up under "a", for example when only DisplayName is asked for.
        return ((IParameterResolvable<T>)binding).Resolve(
            this, Evaluator.Current?.Blackboard,
            DerivingContext.CurrentPrefix is { Length: > 0 } prefix ? prefix : LastDerivingPrefix);
    }

    public override BehaviourInstance DeriveAndSetParam()
    {
        // Has to be set before the root is looked up: Resolve falls back to it when the current
        // prefix is empty, and would otherwise use one left from an earlier derivation.
        LastDerivingPrefix = DerivingContext.CurrentPrefix;
        var root = DoGetSubBehaviourParam();
        if (root is null)
            return base.DeriveAndSetParam();
        // If a node below R runs R, deriving R comes back here while R is registered, and Error
        // cuts the recursion. The finally removes R, so two sibling nodes may both run it.
        if (DerivingContext.Contains(root))
            return new Error { Param = this };
        DerivingContext.Add(root);
        try
        {
            // Derive must give an ISubBehaviourTree, or the cast below throws. SetRoot derives the
            // inner tree, so it is called while the root is still registered.
            var instance = base.DeriveAndSetParam();
            ((ISubBehaviourTree)instance).SetRoot(root);
            return instance;
        }
        finally
        {
            DerivingContext.Remove(root);
        }
    }

    public override ConditionalParam? ResolveConditional() => DoGetSubBehaviourParam()?.ResolveConditional();
}

[Behaviour("基本/タスク/BehaviourTreeを実行")]
public sealed class SubBehaviourTreeParam : SubBehaviourTreeBaseParam
{
    [Saved] BehaviourTree? m_BehaviourTree;

    [Slot("BehaviourTree"),
    Desc("実行するBehaviourTree")] public BehaviourTree? BehaviourTree { get => m_BehaviourTree; set => m_BehaviourTree = value; }

    public override BehaviourTree? GetRawBehaviourTree() => Resolve(new ParameterBinding<BehaviourTree>("BehaviourTree")).OrNull();
    public override BehaviourInstance Derive() => new SubBehaviourTree();
}

public sealed class SubBehaviourTree : SubBehaviourTreeBase<SubBehaviourTreeParam>;

/// <summary>Another node of the same tree, as often as it is needed.</summary>
[Behaviour("基本/タスク/BehaviourParamを実行")]
public sealed class InFileSubBehaviourTreeParam : SubBehaviourTreeBaseParam
{
    [Saved] BehaviourParam? m_SubBehaviourParam;

    [Slot("SubBehaviourParam"),
    Desc("実行するBehaviourParam")] public BehaviourParam? SubBehaviourParam { get => m_SubBehaviourParam; set => m_SubBehaviourParam = value; }

    protected override BehaviourParam? DoGetSubBehaviourParam()
        => Resolve(new ParameterBinding<BehaviourParam>("SubBehaviourParam")).OrNull();
    public override BehaviourInstance Derive() => new InFileSubBehaviourTree();
}

public sealed class InFileSubBehaviourTree : SubBehaviourTreeBase<InFileSubBehaviourTreeParam>;

/// <summary>Ends as the tree within does; without one it waits until somebody ends it.</summary>
public abstract class SubBehaviourTreeBase<T> : Task<T>, ISubBehaviourTree where T : SubBehaviourTreeBaseParam
{
    BehaviourInstance? m_Child;

    void ISubBehaviourTree.SetRoot(BehaviourParam? root)
    {
        m_Child = root?.DeriveAndSetParam();
        m_Child?.Parent = this;
    }

    public override IEnumerable<BehaviourInstance> GetChildren() => m_Child is null ? [] : [m_Child];
    public override IConditional? ResolveConditional() => m_Child?.ResolveConditional();

    protected override void InitializeTask()
    {
        // Comes before RunChild, as the child may end at once and terminate this node from within
        // that call.
        Wait();
        if (m_Child is not null)
            RunChild(m_Child, immediate: true);
    }

    protected override void OnTerminateChild(BehaviourInstance child, State reason) => Terminate(reason);
    protected override void TerminateTask(State reason) => m_Child?.ForceTerminate(reason);

    protected internal override void Reset()
    {
        m_Child?.Reset();
        base.Reset();
    }
}

/// <summary>In place of a tree that would contain itself.</summary>
public sealed class Error : BehaviourInstance
{
    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        Terminate(State.Failure);
    }
}
