/*
 * Runs a behaviour tree as one step, in the context of the script that started it. The evaluator
 * is kept after the end, so a later start can use it again.
 */
using Vorneth.BT;

namespace Vorneth.VisualScripting.UniversalActions;

[UniversalAction("基本/タスク/BehaviourTree実行"), Desc("BehaviourTreeを実行します")]
public sealed class ExecuteBehaviourTreeParam : UniversalActionParam
{
    [Saved] BehaviourTree? m_Tree;

    [Slot("Tree")] public BehaviourTree? Tree { get => m_Tree; set => m_Tree = value; }

    public override string GetReadableString() => m_Tree?.Name ?? "";
    public override IUniversalAction Derive() => new ExecuteBehaviourTree();
}

/// <summary>Runs a tree until it has a result. It shares everything with the step.</summary>
public sealed class ExecuteBehaviourTree : UniversalAction<ExecuteBehaviourTreeParam>
{
    ParameterBinding<BehaviourTree> m_Tree = "Tree";
    Evaluator? m_Evaluator;

    protected override void OnInitialize()
    {
        var tree = m_Tree.Resolve(this) ?? throw new InvalidOperationException("there is no tree to run");
        // Its own evaluator serves again only if it is at rest and belongs to the same tree;
        // otherwise the tree's reserve is asked, and a new one is made if that yields null.
        if (m_Evaluator is not { IsAtRest: true } || m_Evaluator.Tree != tree)
            m_Evaluator = tree.Reserve.Take();
        if (m_Evaluator is null)
            m_Evaluator = new Evaluator(tree, Context.Current);
        else
            m_Evaluator.Reuse(Context.Current!);
    }

    protected override void OnUpdate()
    {
        if (m_Evaluator!.Tick() is State.Success or State.Failure or State.Abort)
            Terminate();
    }

    protected override void OnTerminate()
    {
        // Null if the step never got an evaluator, as when no tree was set.
        m_Evaluator?.Dispose();
        m_Evaluator?.Rest();
    }
}
