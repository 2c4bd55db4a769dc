using Vorneth.BT;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// The running AIs of one object, one upon another: only the topmost one lives, the others wait for it to be taken off.
/// </summary>
public sealed class AIRunner : Component, IBehaviourTreeInstanceProvider, IStateMachineInstanceProvider
{
    /// <summary>What whoever pushed an AI keeps of it.</summary>
    public interface IEvaluatorHandler
    {
        Context Context { get; }
        Blackboard Blackboard { get; }
        Evaluator? BTEvaluator { get; }
        StateMachineEvaluator? SMEvaluator { get; }

        /// <summary>A step failed. The AI has ended and won't go on.</summary>
        bool IsFailed { get; }

        /// <summary>It was taken off, and none of its steps is running any more.</summary>
        bool IsReleased { get; }

        /// <summary>From the start, with everything made anew.</summary>
        void ResetHard();
    }

    const int MostUsed = 48;

    [Saved] bool m_IsAutoRun = true;
    readonly List<AIHandler> m_TreeStack = new(4);

    /// <summary>
    /// Machines that are over and not for everybody, the latest last. What somebody has done is soon done again, and a
    /// machine has many steps to make.
    /// </summary>
    readonly List<StateMachineEvaluator> used = new(4);

    /// <summary>It lives by itself; otherwise its owner calls <see cref="Tick"/>.</summary>
    public bool IsAutoRun { get => m_IsAutoRun; set => m_IsAutoRun = value; }

    public bool IsEmpty => m_TreeStack.Count == 0;

    /// <summary>The topmost first.</summary>
    public IEnumerable<IEvaluatorHandler> StackedHandler => m_TreeStack.AsEnumerable().Reverse();

    /// <summary>Leaves something on the blackboards of all of them, also of those that wait.</summary>
    public void SetForAll<T>(string key, T value)
    {
        foreach (var handler in m_TreeStack)
            handler.Blackboard.Set(key, value);
    }

    /// <summary>An AI failed, and ended. Told within the tick, once; its owner does something else from now on.</summary>
    public event Action<IEvaluatorHandler>? OnFailed;

    /// <param name="rootAI">What to run.</param>
    /// <param name="blackboard">What its steps find there; a new one when there is none.</param>
    /// <param name="interval">Seconds between two ticks; 0 for each time.</param>
    /// <param name="randomizeInterval">The first tick comes by chance within the interval, so that many don't think in the same frame.</param>
    public IEvaluatorHandler Push(IRootAI rootAI, Blackboard? blackboard = null, float interval = 0f, bool randomizeInterval = false)
        => Push(rootAI, new Context(blackboard), interval, randomizeInterval, null);

    /// <param name="over">Of an earlier one, which nobody else knows any more: if that has ended, this one takes it over.</param>
    internal IEvaluatorHandler Push(IRootAI rootAI, Context context, float interval, bool randomizeInterval, IEvaluatorHandler? over)
    {
        var handler = over is AIHandler { IsReleased: true } own && !m_TreeStack.Contains(own) ? own : new AIHandler();
        handler.Begin(rootAI, context, interval, randomizeInterval, TakeUsed(rootAI));
        m_TreeStack.Add(handler);
        return handler;
    }

    /// <summary>Takes off the topmost one.</summary>
    public IEvaluatorHandler? Pop(bool dispose = true) => Peek() is { } top && Pop(top, dispose) ? top : null;

    /// <summary>Takes off the one that <see cref="Push"/> gave, whatever lies upon it by now; false when it is gone already.</summary>
    public bool Pop(IEvaluatorHandler? handler, bool dispose = true)
    {
        if (handler is not AIHandler own || !m_TreeStack.Remove(own))
            return false;
        if (!dispose)
            return true;
        own.Dispose();
        Keep(own);
        return true;
    }

    IEvaluator? TakeUsed(IRootAI rootAI)
    {
        for (var i = used.Count - 1; i >= 0; i--)
        {
            var machine = used[i];
            if (!ReferenceEquals(machine.StateMachine, rootAI))
                continue;
            used.RemoveAt(i);
            return machine;
        }
        return (rootAI as StateMachineAsset)?.Reserve.Take() ?? (IEvaluator?)(rootAI as BehaviourTree)?.Reserve.Take();
    }

    void Keep(AIHandler ended)
    {
        var over = ended.Release();
        if (over is Evaluator tree)
            tree.Tree.Reserve.Return(tree);
        if (over is not StateMachineEvaluator machine)
            return;
        if (machine.IsShared)
        {
            machine.StateMachine.Reserve.Return(machine);
            return;
        }
        if (used.Count == MostUsed)
            used.RemoveAt(0);
        used.Add(machine);
    }

    public IEvaluatorHandler? Peek() => m_TreeStack is [.., var top] ? top : null;

    /// <summary>True when the topmost AI has come to its end.</summary>
    public bool Tick()
    {
        if (m_TreeStack is not [.., var top])
            return false;
        var finished = top.Tick(out var failed);
        Keep(top);
        if (failed)
            OnFailed?.Invoke(top);
        return finished;
    }

    public void Dispose()
    {
        while (Pop() is not null) { }
    }

    protected override void OnUpdate()
    {
        if (m_IsAutoRun)
            Tick();
    }

    protected override void OnDestroy() => Dispose();

    IEnumerable<BehaviourTreeInstance> IBehaviourTreeInstanceProvider.GetInstances()
    {
        if (Peek()?.BTEvaluator is { } evaluator)
            yield return new BehaviourTreeInstance(evaluator, evaluator.Tree);
    }

    IEnumerable<StateMachineInstance> IStateMachineInstanceProvider.GetInstances()
    {
        if (Peek()?.SMEvaluator is { } evaluator)
            yield return new StateMachineInstance(evaluator, evaluator.StateMachine);
    }
}
