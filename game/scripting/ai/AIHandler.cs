using Vorneth.BT;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>One AI on an <see cref="AIRunner"/>.</summary>
sealed class AIHandler : AIRunner.IEvaluatorHandler
{
    float interval;
    IEvaluator? evaluator;
    double nextTickTime;
    bool isFailureTold, isTicking, isDisposed = true;

    /// <summary>An AI that fails to begin is reported here, and to its owner with the first tick.</summary>
    /// <param name="used">The same AI from an earlier run, if there is one.</param>
    public void Begin(IRootAI rootAI, Context context, float interval, bool randomizeInterval, IEvaluator? used)
    {
        (Context, this.interval) = (context, interval);
        IsFailed = isFailureTold = isDisposed = false;
        nextTickTime = Time.time + (HasInterval && randomizeInterval ? GlobalRandom.Range(0f, interval) : 0f);
        try
        {
            (used as StateMachineEvaluator)?.Reuse(context);
            (used as Evaluator)?.Reuse(context);
            evaluator = used ?? MakeEvaluator(rootAI, context);
        }
        catch (ScriptException error)
        {
            Fail(error);
        }
    }

    bool HasInterval => interval > 0f;

    public Context Context { get; private set; } = Context.Nobody;
    public Blackboard Blackboard => Context.Blackboard;
    public Evaluator? BTEvaluator => evaluator as Evaluator;
    public StateMachineEvaluator? SMEvaluator => evaluator as StateMachineEvaluator;
    public bool IsFailed { get; private set; }
    public bool IsReleased => isDisposed && !isTicking && evaluator is null;

    static IEvaluator MakeEvaluator(IRootAI rootAI, Context context) => rootAI switch
    {
        StateMachineAsset machine => new StateMachineEvaluator(machine, context),
        BehaviourTree tree => new Evaluator(tree, context),
        _ => throw new ArgumentException($"{rootAI} is no AI that can be run", nameof(rootAI)),
    };

    /// <summary>True once the AI has come to its end.</summary>
    /// <param name="failed">It has failed, and nobody was told yet.</param>
    public bool Tick(out bool failed)
    {
        var finished = false;
        if (!IsFailed && nextTickTime <= Time.time)
        {
            nextTickTime = Time.time + Math.Max(interval, 0f);
            isTicking = true;
            finished = TryTick();
            isTicking = false;
        }
        failed = IsFailed && !isFailureTold;
        isFailureTold |= failed;
        return finished;
    }

    bool TryTick()
    {
        try
        {
            return evaluator!.Tick();
        }
        catch (ScriptException error)
        {
            Fail(error);
            return false;
        }
    }

    void Fail(ScriptException error)
    {
        IsFailed = true;
        Faults.Report($"an AI ends: {error}");
        Dispose();
    }

    public void ResetHard()
    {
        IsFailed = isFailureTold = false;
        try
        {
            evaluator?.ResetHard();
        }
        catch (ScriptException error)
        {
            Fail(error);
        }
    }

    public void Dispose()
    {
        isDisposed = true;
        evaluator?.Dispose();
    }

    /// <summary>
    /// Hands on the machine or tree of an AI that is over. One that is ended by its own step has to come out of it first.
    /// </summary>
    public IEvaluator? Release()
    {
        if (!isDisposed || isTicking || IsFailed || evaluator is not (StateMachineEvaluator or Evaluator { IsAtRest: true }))
            return null;
        var ended = evaluator;
        evaluator = null;
        // Until its next run it holds on to none of those whom it met in this one.
        (ended as StateMachineEvaluator)?.Context = Context.Nobody;
        (ended as Evaluator)?.Rest();
        return ended;
    }
}
