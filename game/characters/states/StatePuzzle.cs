using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>It sits in the puzzle's deck, and does what the puzzle wants of it.</summary>
public sealed class StatePuzzle : MewkinStateBase<MewkinBase>, IRequireParameter<StatePuzzle.Param>
{
    public sealed class Param
    {
        public IRootAI? RootAI;
    }

    AIRunner.IEvaluatorHandler? handler;

    public Param? Parameter { get; set; }

    /// <summary>Nobody ticks the field meanwhile: its behaviour lives by itself.</summary>
    public override void Start()
    {
        if (Parameter?.RootAI is not { } ai)
            return;
        var blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, Owner);
        handler = Runner.Push(ai, blackboard);
        Runner.IsAutoRun = true;
    }

    public override void Finish()
    {
        Runner.Pop(handler);
        Runner.IsAutoRun = false;
        handler = null;
        Parameter?.RootAI = null;
    }
}
