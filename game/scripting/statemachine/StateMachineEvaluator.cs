using Vorneth.VisualScripting;

namespace Vorneth.StateMachineAssets;

/// <summary>
/// Runs a state machine, one step of its states a tick. Outer states come before inner ones, and one way is taken in a
/// tick at most.
/// </summary>
public sealed class StateMachineEvaluator : IEvaluator
{
    /// <summary>Only filled while a machine is derived, one at a time on each thread.</summary>
    [ThreadStatic] static Dictionary<StateParam, StateInstance>? states;

    static Dictionary<StateParam, StateInstance> States => states ??= new(64);

    StateInstance? m_Start, m_ActiveChild, m_Any;
    StateInstance? runningState;
    IUniversalElement? runningElement;

    /// <summary>The machine begins at once.</summary>
    public StateMachineEvaluator(StateMachineAsset asset, Context? context = null)
    {
        (StateMachine, Context) = (asset, context ?? new Context());
        Begin(isNew: true);
    }

    StateMachineEvaluator(StateMachineAsset asset)
    {
        (StateMachine, Context) = (asset, Context.Nobody);
        Derive();
    }

    /// <summary>It begins with <see cref="Reuse"/>.</summary>
    internal static StateMachineEvaluator Ahead(StateMachineAsset asset) => new(asset);

    /// <summary>For another run, with the same steps.</summary>
    internal void Reuse(Context context)
    {
        (Context, Finished) = (context, false);
        Begin(isNew: false);
    }

    void Begin(bool isNew)
    {
        using var run = Context.Begin(Context);
        try
        {
            if (isNew)
                Derive();
            Begin();
        }
        catch (Exception error)
        {
            var failure = new ScriptException(Place, error);
            TerminateCurrent();
            throw failure;
        }
    }

    public StateMachineAsset StateMachine { get; }
    public Context Context { get; set; }
    public Blackboard Blackboard => Context.Blackboard;
    public Events Events => Context.Events;
    public Random Random => Context.Random;

    /// <summary>An exit of the machine itself was entered.</summary>
    public bool Finished { get; private set; }

    /// <summary>The outermost active state; each knows the active one within it.</summary>
    public StateInstance? ActiveChild => m_ActiveChild;

    /// <summary>Which step was called last, for whoever has to tell where it failed.</summary>
    public string Place
    {
        get
        {
            var place = runningElement is null ? "" : $" > {runningElement}";
            for (var state = runningState; state is not null; state = state.Parent)
                place = $" > {state.Param.Name}{place}";
            return StateMachine.Name + place;
        }
    }

    /// <summary>True once the machine has finished.</summary>
    public bool Tick()
    {
        if (Finished)
            return true;
        using var run = Context.Begin(Context);
        try
        {
            Step();
        }
        catch (Exception error)
        {
            throw new ScriptException(Place, error);
        }
        return Finished;
    }

    void Step()
    {
        for (var state = m_ActiveChild; state is not null; state = state.ActiveChild)
        {
            var way = state.OnUpdate();
            if (way is null && state.IsRunning)
                way = AnyBeside(state)?.OnUpdate();
            if (way is null)
                continue;
            Follow(way);
            return;
        }
    }

    /// <summary>From the start, with the same steps.</summary>
    public void Reset()
    {
        using var run = Context.Begin(Context);
        TerminateCurrent();
        Finished = false;
        Begin();
    }

    /// <summary>From the start, with everything made anew.</summary>
    public void ResetHard()
    {
        using var run = Context.Begin(Context);
        TerminateCurrent();
        Finished = false;
        Derive();
        Begin();
    }

    public void Dispose() => TerminateCurrent();

    /// <summary>Anybody may run it next: nobody calls its steps any more.</summary>
    internal bool IsShared { get; private set; }

    public void TerminateCurrent()
    {
        using var run = Context.Begin(Context);
        if (m_ActiveChild is not null)
            DoTerminate(m_ActiveChild);
    }

    public bool IsRunning(StateParam asset)
    {
        for (var state = m_ActiveChild; state is not null; state = state.ActiveChild)
            if (state.Param == asset)
                return true;
        return false;
    }

    /// <summary>Makes everything ready for a call of a step.</summary>
    internal T Enter<T>(StateInstance state, T element) where T : class, IUniversalElement
    {
        (runningState, runningElement) = (state, element);
        Context.Current = Context;
        return element;
    }

    /// <summary>A step that fails to end keeps none of the others from ending.</summary>
    internal void End(StateInstance state, IUniversalElement element)
    {
        Enter(state, element);
        try
        {
            element.OnTerminate();
        }
        catch (Exception error)
        {
            Faults.Report($"{Place} failed to end: {error}");
        }
    }

    void Derive()
    {
        m_Start = m_Any = runningState = null;
        runningElement = null;
        IsShared = true;
        DerivingContext.Begin();
        try
        {
            DerivingContext.Add(StateMachine);
            Collect(StateMachine, null);
            foreach (var state in States.Values)
            {
                state.Derive(States);
                IsShared &= !state.IsCalledLater;
            }
        }
        finally
        {
            DerivingContext.End();
            States.Clear();
        }
    }

    void Collect(StateMachineAsset machine, StateInstance? parent)
    {
        foreach (var param in machine.States)
        {
            if (param.IsParentState)
                continue;
            var state = new StateInstance(this, param, parent);
            if (!States.TryAdd(param, state))
                throw new InvalidOperationException($"the state '{param.Name}' occurs twice in '{StateMachine.Name}'");
            if (param.IsStartState)
                SetStart(state);
            if (param.IsAnyState)
                SetAny(state);
            if (param is SubStateParam sub)
                Collect(sub.InnerStateMachine, state);
        }
    }

    void SetStart(StateInstance state)
    {
        if (state.Parent is { } parent)
            parent.Start = state;
        else
            m_Start = state;
    }

    void SetAny(StateInstance state)
    {
        if (state.Parent is { } parent)
            parent.Any = state;
        else
            m_Any = state;
    }

    void SetActive(StateInstance place, StateInstance? state)
    {
        if (place.Parent is { } parent)
            parent.ActiveChild = state;
        else
            m_ActiveChild = state;
    }

    StateInstance? AnyBeside(StateInstance state) => state.Parent is { } parent ? parent.Any : m_Any;

    void Begin() => Start(m_Start ?? throw new InvalidOperationException($"'{StateMachine.Name}' has no state to start with"), null);

    void Follow(TransitionInstance way)
    {
        var root = way.SharedRoot;
        if ((root is null ? m_ActiveChild : root.ActiveChild) is { } left)
            DoTerminate(left);
        if (way.NextState.Param.IsExitState)
            TellExit(way.NextState);
        Start(way.NextState, root);
    }

    void TellExit(StateInstance exit)
    {
        if (exit.Parent is not { } parent)
        {
            Finished = true;
            return;
        }
        foreach (var way in parent.Transitions)
            foreach (var condition in way.Conditions)
                (condition as ISubStateFinishReceiver)?.Finish();
    }

    /// <summary>Enters a state and those it begins with, down from the one that stayed active.</summary>
    void Start(StateInstance next, StateInstance? root)
    {
        while (next.Start is not null)
            next = next.Start;
        for (SetActive(next, next); next.Parent is { } parent && parent != root; SetActive(next, next))
            next = parent;
        for (StateInstance? state = next; state is not null; state = state.ActiveChild)
        {
            state.OnInitialize();
            if (state.IsRunning)
                AnyBeside(state)?.OnInitialize();
        }
    }

    void DoTerminate(StateInstance top)
    {
        for (StateInstance? state = top; state is not null;)
        {
            var inner = state.ActiveChild;
            state.OnTerminate();
            AnyBeside(state)?.OnTerminate();
            SetActive(state, null);
            state = inner;
        }
    }
}

/// <summary>A running machine, for whoever wants to look at it.</summary>
public sealed class StateMachineInstance(StateMachineEvaluator evaluator, StateMachineAsset stateMachine)
{
    public StateMachineEvaluator Evaluator { get; } = evaluator;
    public StateMachineAsset StateMachine { get; } = stateMachine;
}

public interface IStateMachineInstanceProvider
{
    IEnumerable<StateMachineInstance> GetInstances();
}
