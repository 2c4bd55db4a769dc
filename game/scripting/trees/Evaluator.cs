using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <summary>
/// Runs a behaviour tree, tick by tick. What was scheduled starts first, then whatever runs is updated; a tree that has
/// ended begins anew with the next tick. An abort that reaches the root stops it for good.
/// </summary>
public class Evaluator : IEvaluator
{
    [ThreadStatic] static Evaluator? s_Current;
    [ThreadStatic] static int running;

    readonly BehaviourParam m_Param;
    readonly Queue<BehaviourInstance> m_CurrentlyRunning = new(8);
    BehaviourInstanceCollection m_ScheduleRunning, m_Running;
    BehaviourInstance? m_Called;
    State m_LastState;
    bool m_IsRunning, isTicking, isEnding;

    public Evaluator(BehaviourTree tree, Context? context = null) : this(tree, tree.Root!, context) { }

    /// <param name="tree">What the nodes belong to.</param>
    /// <param name="param">Where to begin; usually the root of the tree.</param>
    /// <param name="context">What the steps share; a new one when there is none.</param>
    public Evaluator(BehaviourTree tree, BehaviourParam param, Context? context)
    {
        (Tree, m_Param, Context) =
            (tree, param ?? throw new InvalidOperationException($"'{tree.Name}' has no root"), context ?? new Context());
        using var turn = Enter();
        try
        {
            Behaviour = Derive();
        }
        catch (Exception error)
        {
            throw new ScriptException(tree.Name, error);
        }
        ScheduleRun(Behaviour);
    }

    Evaluator(BehaviourTree tree)
    {
        (Tree, m_Param, Context) = (tree, tree.Root ?? throw new InvalidOperationException($"'{tree.Name}' has no root"), Context.Nobody);
        s_Current = this;
        try
        {
            Behaviour = Derive();
        }
        finally
        {
            s_Current = null;
        }
    }

    /// <summary>It begins with <see cref="Reuse"/>. None for what only its first run can make.</summary>
    internal static Evaluator? Ahead(BehaviourTree tree) => new Evaluator(tree) is { IsAtRest: true } made ? made : null;

    /// <summary>Whose nodes are being called, or made. A run within another one gives it back at the end.</summary>
    public static Evaluator? Current { get => s_Current; private set => s_Current = value; }

    public BehaviourTree Tree { get; }
    public Context Context { get; private set; }
    public Blackboard Blackboard => Context.Blackboard;
    public Random Random => Context.Random;
    public Events Events => Context.Events;

    /// <summary>The root.</summary>
    public BehaviourInstance Behaviour { get; private set; }

    public int TickCount { get; set; }

    /// <summary>Which node was called last, for whoever has to tell where it failed.</summary>
    public string Place
    {
        get
        {
            var place = "";
            for (var node = m_Called; node is not null; node = node.Parent)
                place = $" > {node.Param.DisplayName}{place}";
            return Tree.Name + place;
        }
    }

    /// <summary>It was disposed, and nobody calls its nodes any more.</summary>
    internal bool IsAtRest => !isTicking && !IsForOneRun && m_Running.First is null && m_ScheduleRunning.First is null;

    /// <summary>One of its steps is an <see cref="ICalledLater"/>, or a tree within it came from the run's blackboard.</summary>
    internal bool IsForOneRun { get; set; }

    Turn Enter()
    {
        var turn = new Turn(Current, Context.Begin(Context));
        (Current, running) = (this, running + 1);
        return turn;
    }

    readonly struct Turn(Evaluator? outer, Context.Run context) : IDisposable
    {
        public void Dispose()
        {
            if (--running > 0)
                Current = outer;
            context.Dispose();
        }
    }

    BehaviourInstance Derive()
    {
        DerivingContext.Begin();
        try
        {
            DerivingContext.Add(Tree);
            return m_Param.DeriveAndSetParam();
        }
        finally
        {
            DerivingContext.End();
        }
    }

    /// <summary>
    /// <see cref="State.Continue"/> while the tree runs, its result in the tick in which it ends, and
    /// <see cref="State.Abort"/> from then on when it was aborted.
    /// </summary>
    public State Tick()
    {
        TickCount++;
        if (m_LastState == State.Abort)
            return State.Abort;
        using var turn = Enter();
        isTicking = true;
        try
        {
            StartScheduled();
            UpdateRunning();
        }
        catch (Exception error)
        {
            m_CurrentlyRunning.Clear();
            m_IsRunning = false;
            throw new ScriptException(Place, error);
        }
        finally
        {
            isTicking = false;
        }
        if (isEnding)
        {
            Dispose();
            Rest();
        }
        else if (m_Running.First is null && m_ScheduleRunning.First is null)
            ScheduleRun(Behaviour);
        return m_LastState = Behaviour.State;
    }

    /// <summary>A tree has no end of its own; it begins again.</summary>
    bool IEvaluator.Tick()
    {
        Tick();
        return false;
    }

    /// <summary>Whoever is scheduled meanwhile has to wait for the next tick.</summary>
    void StartScheduled()
    {
        while (m_ScheduleRunning.First is { } instance)
        {
            m_ScheduleRunning.Remove(instance);
            m_CurrentlyRunning.Enqueue(instance);
        }
        while (m_CurrentlyRunning.TryDequeue(out var instance))
            if (instance.DispatchingState == DispatchingState.Scheduled)
            {
                instance.DispatchingState = DispatchingState.None;
                Run(instance);
            }
    }

    /// <summary>Whoever joins meanwhile has its turn in the same tick.</summary>
    void UpdateRunning()
    {
        for (var instance = m_Running.First; instance is not null; instance = instance.Next)
            m_CurrentlyRunning.Enqueue(instance);
        m_IsRunning = true;
        while (m_CurrentlyRunning.TryDequeue(out var instance))
            if (instance.State == State.Initialized)
            {
                m_Called = instance;
                instance.OnUpdate();
            }
        m_IsRunning = false;
    }

    internal void Run(BehaviourInstance instance)
    {
        Resume(instance);
        m_Called = instance;
        OnInitializeBehaviour(instance.Param, instance);
        instance.OnInitialize();
    }

    internal void ScheduleRun(BehaviourInstance instance)
    {
        if (instance.DispatchingState == DispatchingState.Scheduled)
            return;
        m_ScheduleRunning.Add(instance);
        instance.DispatchingState = DispatchingState.Scheduled;
    }

    internal void Wait(BehaviourInstance instance) => m_Running.Remove(instance);

    internal void Resume(BehaviourInstance instance)
    {
        m_Running.Remove(instance);
        m_Running.Add(instance);
        if (m_IsRunning)
            m_CurrentlyRunning.Enqueue(instance);
    }

    internal void Terminate(BehaviourInstance instance, State reason, bool forced)
    {
        if (forced)
            CancelStart(instance);
        if (instance.IsTerminated)
            return;
        m_Running.Remove(instance);
        instance.End(reason);
        OnTerminateBehaviour(instance.Param, instance, reason);
        if (!forced)
            instance.Parent?.CallOnTerminateChild(instance, reason);
    }

    void CancelStart(BehaviourInstance instance)
    {
        if (instance.DispatchingState != DispatchingState.Scheduled)
            return;
        m_ScheduleRunning.Remove(instance);
        instance.DispatchingState = DispatchingState.None;
    }

    /// <summary>Whatever runs or is about to ends by abort.</summary>
    public void FinishRunning()
    {
        using var turn = Enter();
        while (m_Running.First is { } instance)
            Terminate(instance, State.Abort, forced: false);
        while (m_ScheduleRunning.First is { } instance)
        {
            CancelStart(instance);
            if (instance.Parent is { IsTerminated: false } parent)
                Terminate(parent, State.Abort, forced: false);
        }
    }

    /// <summary>One that is ended by its own step comes to rest when it is out of it.</summary>
    public void Dispose()
    {
        isEnding = isTicking;
        FinishRunning();
    }

    /// <summary>Until its next run it holds on to none of those whom it met in this one.</summary>
    internal void Rest()
    {
        if (IsAtRest)
            Context = Context.Nobody;
    }

    /// <summary>For another run, with the same nodes.</summary>
    internal void Reuse(Context context)
    {
        Behaviour.Reset();
        (Context, TickCount) = (context, 0);
        BeginAnew(Behaviour);
    }

    /// <summary>From the start, with the same nodes.</summary>
    public void Restart()
    {
        using var turn = Enter();
        Terminate(Behaviour, State.Abort, forced: false);
        BeginAnew(Behaviour);
    }

    /// <summary>From the start, with nothing left of this run. The blackboard is emptied unless another one takes its place.</summary>
    public void Reset(Blackboard? blackboard, Random? random, Events? events)
        => Reset(new Context(blackboard ?? Context.Blackboard, random ?? Context.Random, events ?? Context.Events));

    /// <inheritdoc cref="Reset(Blackboard?, Random?, Events?)"/>
    public void Reset(Context? newContext)
    {
        OnBeforeReset();
        FinishRunning();
        Behaviour.Reset();
        OnAfterReset();
        newContext ??= new Context();
        if (newContext.Blackboard == Context.Blackboard)
            Context.Blackboard.Clear();
        Context = newContext;
        BeginAnew(Behaviour);
    }

    /// <summary>Goes on with that node, which is the root's child from now on.</summary>
    public void Jump(BehaviourInstance instance)
    {
        var root = (Root)Behaviour;
        FinishRunning();
        root.Reset();
        root.SwapChild(instance);
        BeginAnew(instance);
    }

    /// <summary>From the start, with everything made anew. It begins a tick later than otherwise.</summary>
    public void ResetHard()
    {
        FinishRunning();
        m_LastState = State.Invalid;
        using var turn = Enter();
        try
        {
            Behaviour = Derive();
        }
        catch (Exception error)
        {
            throw new ScriptException(Tree.Name, error);
        }
    }

    void BeginAnew(BehaviourInstance first)
    {
        while (m_Running.First is { } instance)
            m_Running.Remove(instance);
        while (m_ScheduleRunning.First is { } instance)
            CancelStart(instance);
        m_LastState = State.Invalid;
        ScheduleRun(first);
    }

    // For those who watch a run.
    protected virtual void OnBeforeReset() { }
    protected virtual void OnAfterReset() { }
    protected virtual void OnInitializeBehaviour(BehaviourParam param, BehaviourInstance instance) { }
    protected virtual void OnTerminateBehaviour(BehaviourParam param, BehaviourInstance instance, State reason) { }
}

/// <summary>A running tree, for whoever wants to look at it.</summary>
public sealed class BehaviourTreeInstance(Evaluator evaluator, BehaviourTree tree, BehaviourInstance? instance = null)
{
    public BehaviourTree Tree { get; } = tree;
    public Evaluator Evaluator { get; } = evaluator;
    public BehaviourInstance Instance { get; } = instance ?? evaluator.Behaviour;
}

public interface IBehaviourTreeInstanceProvider
{
    IEnumerable<BehaviourTreeInstance> GetInstances();
}
